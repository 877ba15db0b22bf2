/*
 * Serves the clubs, teams and competitions that accounts keep beside the shared ones, plus the
 * national teams of a country. Requests under the account path first pass refuseStrangers, then
 * the handlers look records up in two collections and check with isSeenBy that the account may
 * have them. Teams have no collection of their own: they live inside their club, so changing one
 * means writing the whole club again. Records are replaced by put with a complete copy, which is
 * why former values are spread in first.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type { ClubInput, ClubTeamInput, CompetitionFilter } from '#/api/services/clubDatabase'
import { foldText } from '#/forms/convertDiacritics'
import type { ImageInput } from '#/forms/convertImageToPlayerInput'
import {
  accountCompetitions,
  type Club,
  type ClubTeam,
  type Competition,
  clubs,
  getTeamType,
} from './demo/clubDatabase'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

const account = '/game/account-subscriptions/:account'

/** A logo lies in its own address, so that it needs no storage. */
const toLogoUrl = (logo: unknown): string | null => {
  // The logo comes either as a new upload with an attachment or as the address of an existing one.
  // Mime type image/png with content QUJD gives data:image/png;base64,QUJD. Without either the
  // result is null.
  const image = (logo ?? {}) as Partial<Extract<ImageInput, { attachment: unknown }> & { attachmentUrl: string }>
  const { attachment, attachmentUrl = null } = image
  return attachment ? `data:${attachment.mimeType};base64,${attachment.content}` : attachmentUrl
}

/**
 * The default id applies whenever the caller passes undefined, so a team without an id gets a new
 * one. Id and isOfficial stand after the input and win over it.
 */
const toTeam = (input: ClubTeamInput, id: string = randomUUID()): ClubTeam => ({ ...input, id, isOfficial: false })

type CompetitionInput = Omit<Competition, 'id' | 'logoUrl' | 'tournaments' | 'officialLinks'> & {
  logo?: unknown
  tournaments?: object[]
  officialLinks?: object[]
}

const requiredOfTeam = ['name', 'competitionType', 'ageCategory', 'gender']
const requiredOfCompetition = ['name', 'countryId', 'participantType', 'competitionType', 'competitionFormat']

/** Nobody enters tournaments and links; an old competition keeps its own. */
const toCompetition = ({ logo, tournaments, officialLinks, ...input }: CompetitionInput, former?: Competition) => ({
  id: randomUUID(),
  tournaments: [],
  officialLinks: [],
  ...former,
  ...input,
  logoUrl: toLogoUrl(logo),
})

/**
 * No list, or an empty one, means no restriction. A record that lacks the value is treated as '',
 * so it fails as soon as something specific is wanted: wanted ['a'] rejects undefined, wanted []
 * accepts it.
 */
const includes = (wanted: string[] | null | undefined, value: string | null | undefined) =>
  !wanted?.length || wanted.includes(value ?? '')

/** The clubs, teams and competitions that an account enters itself. */
export const clubDatabaseRoutes = (open: OpenCollection) => {
  const allClubs = open('clubs', clubs)
  const allCompetitions = open('accountCompetitions', accountCompetitions)
  // A record without an account belongs to everybody, because the fallback makes it equal to
  // whichever account asks. A record of another account and a missing record both give false, so
  // callers answer 404 in either case.
  const isSeenBy = (accountId: string, record: Club | Competition | undefined) =>
    Boolean(record && (record.accountSubscriptionId ?? accountId) === accountId)

  // The check has to be registered before the routes, as Hono runs matching handlers in that
  // order.
  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/clubs`, (c) => {
      const { limit = 50, offset = 0, countryCode } = c.req.query()
      // Lists just what the account has entered itself; shared clubs are missing here although
      // they can be opened by id. Filtering makes a new array, so sorting doesn't touch the
      // collection's own.
      const found = allClubs
        .all()
        .filter((club) => club.accountSubscriptionId === c.req.param('account'))
        .filter((club) => !countryCode || club.countryCode === countryCode)
        .sort((one, other) => one.name.localeCompare(other.name))
      // Values from the query are strings and must be converted before adding: '50' + '50' would
      // be '5050', not 100. The total is counted before cutting, so the client can tell how many
      // pages there are.
      const page = found.slice(Number(offset), Number(offset) + Number(limit))
      return c.json({ clubs: page, pagination: { total: found.length } })
    })
    .get(`${account}/clubs/:club`, (c) => {
      const club = allClubs.get(c.req.param('club'))
      return isSeenBy(c.req.param('account'), club) ? c.json(club) : c.notFound()
    })
    .post(`${account}/clubs`, async (c) => {
      const { name, countryCode = null, logo, teams } = await readBody<ClubInput>(c, ['name', 'countryCode', 'teams'])
      // A new club is stored at once with its teams, each of which gets a fresh id.
      const club = allClubs.put({
        id: randomUUID(),
        accountSubscriptionId: c.req.param('account'),
        name,
        logo: toLogoUrl(logo),
        countryCode,
        isOfficial: false,
        teams: teams.map((team) => toTeam(team)),
      })
      return c.json(club, 201)
    })
    .put(`${account}/clubs/:club`, async (c) => {
      const { name, countryCode = null, logo, teams } = await readBody<ClubInput>(c, ['name', 'countryCode', 'teams'])
      const club = allClubs.get(c.req.param('club'))
      // Testing club separately looks redundant next to isSeenBy, but that returns a plain boolean
      // and doesn't tell the type checker that the club exists.
      if (!club || !isSeenBy(c.req.param('account'), club)) return c.notFound()
      // The sent list replaces the former one. Teams that carry an id keep it, those without get a
      // new one, and teams left out are gone. A request without a logo removes the logo.
      const changes = { name, countryCode, logo: toLogoUrl(logo), teams: teams.map((team) => toTeam(team, team.id)) }
      return c.json(allClubs.put({ ...club, ...changes }))
    })
    .post(`${account}/clubs/:club/teams`, async (c) => {
      const team = toTeam(await readBody<ClubTeamInput>(c, requiredOfTeam))
      const club = allClubs.get(c.req.param('club'))
      if (!club || !isSeenBy(c.req.param('account'), club)) return c.notFound()
      // The team goes to the end of a new list, and the answer holds the team alone, not the club.
      allClubs.put({ ...club, teams: [...club.teams, team] })
      return c.json(team, 201)
    })
    .put(`${account}/clubs/:club/teams/:team`, async (c) => {
      // The id is taken from the path, whatever the body says.
      const changed = toTeam(await readBody<ClubTeamInput>(c, requiredOfTeam), c.req.param('team'))
      const club = allClubs.get(c.req.param('club'))
      // The team must already be in this very club; a PUT never adds one.
      const isThere = club?.teams.some(({ id }) => id === changed.id) && isSeenBy(c.req.param('account'), club)
      if (!club || !isThere) return c.notFound()
      // Mapping keeps the team's place in the list.
      allClubs.put({ ...club, teams: club.teams.map((team) => (team.id === changed.id ? changed : team)) })
      return c.json(changed)
    })
    .get(`${account}/competitions/:competition`, (c) => {
      const competition = allCompetitions.get(c.req.param('competition'))
      return isSeenBy(c.req.param('account'), competition) ? c.json(competition) : c.notFound()
    })
    .post(`${account}/competitions/list`, async (c) => {
      const { pagination, sources, ...filter } = await readBody<CompetitionFilter>(c, ['pagination'])
      const accountId = c.req.param('account')
      // With sources missing or filled, the comparison is with undefined, which selects the shared
      // competitions that belong to no account. Names are folded on both sides, so that accents in
      // either don't prevent a match. The remaining conditions all have to hold together.
      const found = allCompetitions.all().filter(
        (competition) =>
          // An empty list of sources asks for what the account has entered itself.
          competition.accountSubscriptionId === (sources?.length === 0 ? accountId : undefined) &&
          foldText(competition.name).includes(foldText(filter.name?.trim() ?? '')) &&
          (!filter.competitionType || filter.competitionType === competition.competitionType) &&
          includes(filter.competitionFormats, competition.competitionFormat) &&
          includes(filter.confederations, competition.confederation) &&
          includes(filter.countryIds, competition.countryId) &&
          includes(filter.userIds, competition.creatorId) &&
          includes(filter.sportIds, competition.sportId),
      )
      // These come from a JSON body as numbers, so they can be added without the conversion that
      // the club list needs.
      const { offset, limit } = pagination
      return c.json({ competitions: found.slice(offset, offset + limit), pagination: { total: found.length } })
    })
    .post(`${account}/competitions`, async (c) => {
      const input = await readBody<CompetitionInput>(c, requiredOfCompetition)
      const [accountSubscriptionId, creatorId] = [c.req.param('account'), c.var.userId]
      // Account and creator are set after the input and so can't be chosen by the sender. The
      // creator stored here later decides who may delete the competition.
      return c.json(allCompetitions.put({ ...toCompetition(input), accountSubscriptionId, creatorId }), 201)
    })
    .put(`${account}/competitions/:competition`, async (c) => {
      const input = await readBody<CompetitionInput>(c, requiredOfCompetition)
      const former = allCompetitions.get(c.req.param('competition'))
      if (!former || !isSeenBy(c.req.param('account'), former)) return c.notFound()
      // Passing the former competition keeps its id, tournaments and links, since its fields are
      // spread over the new defaults. The logo always follows the request and becomes null if none
      // is sent.
      return c.json(allCompetitions.put(toCompetition(input, former)))
    })
    .delete(`${account}/competitions/:competition`, (c) => {
      const competition = allCompetitions.get(c.req.param('competition'))
      if (!competition || !isSeenBy(c.req.param('account'), competition)) return c.notFound()
      // Seeing a competition is not enough to delete it: a colleague from the same account gets
      // 403, while an account that can't see it has already got 404.
      if (competition.creatorId !== c.var.userId) return c.json({ code: 'NOT_THE_CREATOR' }, 403)
      allCompetitions.remove(competition.id)
      return c.body(null, 204)
    })
    .get(`${account}/national-teams/:country`, (c) => {
      // National teams are stored as the teams of one club per country, under an id such as
      // nt-826. An unknown country gives an empty list, not a 404, and the teams share that club's
      // logo.
      const { teams = [], logo: logoUrl } = allClubs.get(`nt-${c.req.param('country')}`) ?? {}
      return c.json({
        teams: teams.map((team) => ({ id: team.id, name: team.name, type: getTeamType(team), logoUrl })),
      })
    })
}
