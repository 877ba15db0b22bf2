/*
 * Keeps each player in two records under the same id, one in the squad and one with the profile:
 * save splits the input between them and describe joins them again for the response. What a user
 * may use is a third record, kept by user id. Most routes that concern one person ask whether the
 * caller may see them before they answer. The career is put together on each request from game
 * copies and calendar events, and pictures have routes of their own that work without a session.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type { convertStateToCreatePlayerInput } from '#/features/players/wizard/playerForm'
import { AclModule, PlayerStatus } from '#/model/enums'
import { positionRows } from '#/model/positionTables'
import { clubId, people, profileOf } from './demo/club'
import type { ClubEvent } from './demo/clubEvents'
import type { GameCopy } from './demo/games'
import { scoutedPlayers } from './demo/opponents'
import { type PlayerProfile, playerProfiles } from './demo/playerProfiles'
import { type Player, players } from './demo/players'
import { openLegacyGames } from './legacyGames'
import { createMembers } from './members'
import { readCareer } from './playerCareers'
import { drawPortrait } from './portraits'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

/**
 * Takes the variant with positions from the union that the form's converter returns, so a change
 * to the form shows up here as a type error.
 */
type PlayerInput = Extract<ReturnType<typeof convertStateToCreatePlayerInput>, { positions: unknown }>
/**
 * The id is the user's id, not the player's, because the module routes look people up by user.
 */
type Modules = { id: string; teamAcls: { teamId: string; modules: string[] }[] }

const account = '/product/account-subscriptions/:account'
/**
 * The braces limit the sport to these four words; a path with another one doesn't match the route
 * at all.
 */
const playersOfSport = `${account}/:sport{football|common|handball|judo}/players`
const requiredOfUser = ['principal', 'firstName', 'lastName'] as const

/**
 * The order matters: the first two are what a player has until somebody stores a choice.
 */
const availableModules: string[] = [
  AclModule.PlayerSession,
  AclModule.PlayerStats,
  AclModule.PlayerAnalytics,
  AclModule.PlayerMediaCenter,
]

/** Every position as a linked record that holds its group. */
const positions = {
  _embedded: {
    'kv:pitchPosition': positionRows.map(([, id, sportId, groupId]) => ({
      isForLineup: true,
      _links: { self: { href: `/positions/${id}` } },
      _embedded: { 'kv:pitchPositionGroup': [{ sportId, _links: { self: { href: `/groups/${groupId}` } } }] },
    })),
  },
}

/**
 * Several values change shape on the way out. An empty birth date becomes null, "en_GB" becomes
 * "en-GB", and the index of a position in the list becomes its order, so the first one has order
 * 0. The licence status is keyed by the licence number and stays empty without one.
 */
const describe = (player: Player, profile: PlayerProfile) => {
  const { playerId, userId, firstName, lastName, birthDate, locale, teams, status, positionGroupId, positionIds } =
    player
  const { principal, nickname, lastLogin, address, city, zipCode, international = false } = profile
  return {
    playerId,
    userId,
    principal,
    firstName,
    lastName,
    nickname,
    locale: locale.replace('_', '-'),
    lastLogin,
    hasProfilePicture: true,
    international,
    address,
    city,
    zipCode,
    additionalData: { status },
    userProfile: {
      dateOfBirth: birthDate || null,
      birthplace: profile.birthplace,
      gender: profile.gender,
      email: profile.email,
      mobileTel: profile.mobileTel,
      landlineTel: profile.landlineTel,
      citizenship: profile.citizenship,
      licenceNumber: profile.licenceNumber,
    },
    playerInfo: { previousClub: profile.previousClub, height: profile.height },
    teams,
    footballData: {
      positionGroupId,
      positions: positionIds.map((positionId, order) => ({ positionId, order })),
      preferredFoot: profile.preferredFoot,
      transferredClub: profile.transferredClub,
      licenceStatus: profile.licenceNumber ? { [profile.licenceNumber]: 'OK' } : {},
    },
    xRFData: null,
  }
}

/** Without an upload everybody has a drawn face. An address elsewhere leaves the picture as it is. */
const readPicture = (picture: PlayerInput['user']['picture'], former?: PlayerProfile) =>
  picture && 'attachment' in picture && picture.attachment ? picture.attachment : former?.picture

/** Pictures can't send a header, so anybody may ask. */
export const pictureRoutes = (open: OpenCollection) => {
  const squad = open('players', players)
  const profiles = open('playerProfiles', playerProfiles)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  /** Of somebody whom a scout has entered. */
  const findEntered = (id: string) => {
    // Only a data address in base64 is understood: "data:image/png;base64,abcd" gives the type
    // image/png and the content abcd. With any other address, or none, the content is undefined
    // and a face is drawn instead.
    const [, mimeType, content] = scouted.get(id)?.pictureUrl?.match(/^data:(.*);base64,(.*)$/) ?? []
    return content ? { mimeType, content } : undefined
  }
  return new Hono().get('/images/account-subscriptions/:account/:kind{users|players}/:id', (c) => {
    const { id } = c.req.param()
    // The id is compared with both the user id and the player id, whichever kind the path names.
    const player = squad.all().find(({ userId, playerId }) => userId === id || playerId === id)
    // Scouted players are searched only if nobody in the squad has the id. A squad player without
    // an upload goes straight to the drawn face.
    const picture = player ? profiles.get(player.playerId)?.picture : findEntered(id)
    // The face is drawn from the user id whenever the player is known, so asking by player id
    // gives the same face as asking by user id.
    return picture
      ? c.body(Buffer.from(picture.content, 'base64'), 200, { 'content-type': picture.mimeType ?? 'image/jpeg' })
      : c.body(drawPortrait(player?.userId ?? id), 200, { 'content-type': 'image/svg+xml' })
  })
}

/** The players of the club's teams: what is known of each, what each may use, and every game that each has played. */
export const playerRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const squad = open('players', players)
  const profiles = open('playerProfiles', playerProfiles)
  const modules = open<Modules>('playerModules')
  const events = open('events', season)
  const members = createMembers(open)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const forAccount = refuseStrangers(open)

  // Built once from the teams of all people. A team that nobody belongs to is missing here, and no
  // player can be created in it.
  const teamNames = new Map(people.flatMap((person) => person.teams).map(({ teamId, fullName }) => [teamId, fullName]))
  const clubName = profileOf(people[0]).clubs.find((club) => club.clubId === clubId)?.fullName ?? ''

  const checkInput = ({ user }: PlayerInput, playerId?: string) => {
    // A field that holds nothing but spaces counts as missing.
    if (requiredOfUser.some((field) => !user[field]?.trim())) throw refuse(400, 'MISSING_FIELDS')
    // A principal must be unique among people and profiles alike. The player's own profile is
    // skipped, since saving a player with an unchanged principal would otherwise end in 409. For a
    // new player the id is undefined, so every profile is compared.
    const isTaken =
      people.some(({ principal }) => principal === user.principal) ||
      profiles.all().some(({ id, principal }) => id !== playerId && principal === user.principal)
    if (isTaken) throw refuse(409, 'PRINCIPAL_IN_USE')
  }
  // Writes both records and returns the joined description. The callers run checkInput first,
  // because nothing is validated here.
  const save = (input: PlayerInput, player: Player) => {
    const { user, positions: chosen = [], ...facts } = input
    // These fields are named to keep them out of the contact data, which is spread into the
    // profile below. That way the credential isn't stored, and the names, birth date and locale go
    // to the squad record.
    const {
      picture,
      address,
      credential: _secret,
      principal,
      firstName,
      lastName,
      birthDate,
      locale,
      ...contact
    } = user
    // Has to be read before the profile is written, because it supplies the picture to keep when
    // none is uploaded.
    const former = profiles.get(player.playerId)
    // Later entries win: input replaces former values, and fields that the input lacks stay as
    // they were. The id follows the spreads so that nothing in the input can change it.
    const profile = profiles.put({
      ...former,
      ...contact,
      ...address,
      ...facts,
      id: player.playerId,
      principal,
      citizenship: user.citizenship,
      birthplace: user.birthPlace,
      picture: readPicture(picture, former),
    })
    // Omitted values are treated in two ways. Without a birth date or positions the old ones are
    // cleared, but a missing locale or position group keeps the player's present one. Teams,
    // status and ids come from the player unchanged.
    const saved = squad.put({
      ...player,
      firstName,
      lastName,
      birthDate: birthDate ?? '',
      locale: locale ?? player.locale,
      positionGroupId: input.positionGroupId ?? player.positionGroupId,
      positionIds: chosen.map(({ positionId }) => positionId),
    })
    return describe(saved, profile)
  }

  return new Hono<SignedIn>()
    .use(`${playersOfSport}/*`, forAccount)
    .use('/admin/account-subscriptions/:account/*', forAccount)
    .get(`${account}/positions`, (c) => c.json(positions))
    .get(`${playersOfSport}/:player`, (c) => {
      const player = squad.get(c.req.param('player'))
      // An unknown player and one whom the caller may not see get the same 404, so the answer
      // doesn't tell which it was.
      if (!player || !members.maySee(c.var.userId, player.userId)) return c.notFound()
      // A squad player without a profile can still be shown, with an empty principal and no
      // contact data.
      return c.json(describe(player, profiles.get(player.playerId) ?? { id: player.playerId, principal: '' }))
    })
    .post(`${playersOfSport}/teams/:team/seasons/:season`, async (c) => {
      const input = await readBody<PlayerInput>(c, ['user'])
      const teamId = c.req.param('team')
      const teamName = teamNames.get(teamId)
      // Both this and the check of the input come before save, so a refused request leaves no
      // half-made player behind.
      if (!teamName) return c.notFound()
      checkInput(input)
      const playerId = `p-${randomUUID()}`
      // The blank names and birth date just complete the type, since save replaces them with the
      // input. The team, status, account and the two ids stay as given here, and the locale
      // applies only if the input has none.
      const created = save(input, {
        id: playerId,
        playerId,
        userId: `u-${randomUUID()}`,
        firstName: '',
        lastName: '',
        birthDate: '',
        nationalityCountryCode: '',
        shirtNumber: 0,
        status: PlayerStatus.Ok,
        positionIds: [],
        positionGroupId: '',
        teams: [{ teamId, teamName, clubName }],
        groups: [],
        accountSubscriptionId: c.req.param('account'),
        hasProfilePicture: true,
        locale: 'en-GB',
      })
      return c.json(created, 201)
    })
    .put(`${playersOfSport}/:player`, async (c) => {
      const input = await readBody<PlayerInput>(c, ['user'])
      const player = squad.get(c.req.param('player'))
      if (!player || !members.maySee(c.var.userId, player.userId)) return c.notFound()
      // The player's own id goes along so that their current principal doesn't count as taken.
      checkInput(input, player.playerId)
      return c.json(save(input, player))
    })

    .get('/admin/account-subscriptions/:account/playermodules', (c) => c.json(availableModules))
    .get('/admin/account-subscriptions/:account/users/:user/modules', (c) => {
      const userId = c.req.param('user')
      if (!members.maySee(c.var.userId, userId)) return c.notFound()
      const player = squad.all().find((candidate) => candidate.userId === userId)
      // These are the session and statistics modules, granted in each of the player's teams. A
      // user without a squad record gets an empty list of teams.
      const granted = availableModules.slice(0, 2)
      const teamAcls = (player?.teams ?? []).map(({ teamId }) => ({ teamId, modules: granted }))
      // A stored choice replaces the defaults as a whole; the two aren't merged. A team that the
      // stored list doesn't name therefore doesn't appear in the answer.
      return c.json({ teamAcls: modules.get(userId)?.teamAcls ?? teamAcls })
    })
    .put('/admin/account-subscriptions/:account/users/:user/modules', async (c) => {
      const { teamAcls } = await readBody<Modules>(c, ['teamAcls'])
      const userId = c.req.param('user')
      if (!members.maySee(c.var.userId, userId)) return c.notFound()
      // The entry is stored under the user id, so a second request overwrites the first and has to
      // name every team that should keep its modules.
      modules.put({ id: userId, teamAcls })
      return c.json({ teamAcls })
    })

    .get('/game/account-subscriptions/:account/users/:user/career', (c) => {
      const { account: accountId, user } = c.req.param()
      // A scouted player's career is open to members of the account in the path, even if the usual
      // check would refuse them. For everybody else that check decides.
      const isScouted = scouted.get(user) && members.get(c.var.userId)?.accountSubscriptionIds.includes(accountId)
      if (!isScouted && !members.maySee(c.var.userId, user)) return c.json({ code: 'FORBIDDEN' }, 403)
      // The game routes fill the collection.
      const { describe } = openLegacyGames(open)
      // Inside this handler, describe is the function that turns an event into a legacy game, and
      // it hides the one above that describes players. Games and events are read afresh on each
      // request, so a career includes what has changed since the last one.
      return c.json(readCareer(user, accountId, open<GameCopy>('games').all(), events.all(), describe))
    })
}
