/*
 * Searches players, teams, clubs and competitions held in separate collections. Each kind has a
 * function that turns its records into entries of one shape: the entity to send back plus what
 * decides whether it may be found. A request breaks its query into words, builds the entries of
 * the kinds asked for, drops those of other accounts or sports, and keeps the ones whose words
 * begin with those of the query. Entries are built afresh for each search, so newly entered
 * records are found at once.
 */
import { Hono } from 'hono'
import type { ScoutingSearch } from '#/api/services/scouting'
import type { SearchEntity } from '#/club/search/SearchContext'
import { foldText } from '#/forms/convertDiacritics'
import { FullTextUnifiedDataType, Gender } from '#/model/enums'
import { accountCompetitions, clubs } from './demo/clubDatabase'
import { scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { joinNames } from './joinNames'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'

/** Letters that are no letter with an accent. */
const plainLetters: Record<string, string> = { ø: 'o', đ: 'd', ł: 'l', ı: 'i', ß: 'ss', æ: 'ae', œ: 'oe' }
/**
 * Query and names both go through here, which is what makes them comparable. Folding comes first
 * because the table has lower-case letters alone. 'Ørjan Sæther' becomes `orjan` and `saether`,
 * and the apostrophe in "l'Été" splits it into `l` and `ete`. Text without letters or digits gives
 * an empty array.
 */
const toWords = (text: string) =>
  foldText(text)
    .replace(/[øđłıßæœ]/g, (letter) => plainLetters[letter])
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)

/**
 * Everything beside `entity` is for matching and filtering and isn't sent.
 */
type Entry = {
  entity: SearchEntity
  /** What else it is found by. */
  alias?: string | null
  /** Whoever isn't of this account doesn't find it. */
  accountSubscriptionId?: string
  /**
   * Without one, the entry is found whatever sports are asked for.
   */
  sportId?: string | null
}

const countryNames = new Intl.DisplayNames(['en-GB'], { type: 'region' })

/** Finds players, teams, clubs and competitions by the beginnings of their words. */
export const searchRoutes = (open: OpenCollection) => {
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const allClubs = open('clubs', clubs)
  const competitions = open('accountCompetitions', accountCompetitions)

  // Brings both kinds of player into one shape. Squad players go by their `userId` and have no
  // nickname, while scouted ones have one as alias. Scouted players are given no account, so
  // everybody can find them.
  const listPlayers = (): Entry[] => {
    const own = squad.all().map((player) => ({ ...player, id: player.userId, nickName: null }))
    const others = scouted.all().map((player) => ({ ...player, accountSubscriptionId: undefined }))
    return [...own, ...others].map(({ id, nickName, accountSubscriptionId, ...player }) => ({
      alias: nickName,
      accountSubscriptionId,
      entity: {
        id,
        type: FullTextUnifiedDataType.Player,
        label: joinNames(player.firstName, player.lastName),
        playerData: {
          userId: id,
          firstName: player.firstName,
          lastName: player.lastName,
          nickName,
          birthDate: player.birthDate,
          nationalityCountryCode: player.nationalityCountryCode,
          gender: Gender.Male,
          shirtNumber: player.shirtNumber,
          positionGroupId: player.positionGroupId,
        },
      },
    }))
  }

  // The club's name is the alias, so a team is found by it too: 'old' finds the team Pier Reserves
  // of the club Old Pier. The account comes from the club, as teams are stored inside it.
  const listTeams = (): Entry[] =>
    allClubs.all().flatMap((club) =>
      club.teams.map(({ id, name, sportId, ...team }) => ({
        alias: club.name,
        accountSubscriptionId: club.accountSubscriptionId,
        sportId,
        entity: {
          id,
          type: FullTextUnifiedDataType.Team,
          label: name,
          teamData: { ...team, id, name, countryCode: club.countryCode, logoUrl: club.logo },
        },
      })),
    )

  // A missing country code is passed on as it is, because `Intl.DisplayNames` throws on a value
  // that isn't a region code.
  const listClubs = (): Entry[] =>
    allClubs.all().map(({ id, name, countryCode, logo: logoUrl, isOfficial, accountSubscriptionId }) => ({
      accountSubscriptionId,
      entity: {
        id,
        type: FullTextUnifiedDataType.Club,
        label: name,
        clubData: { name, countryCode, countryLabel: countryCode && countryNames.of(countryCode), logoUrl, isOfficial },
      },
    }))

  const listCompetitions = (): Entry[] =>
    competitions.all().map(({ id, name, countryId, logoUrl, accountSubscriptionId, sportId, ...competition }) => ({
      accountSubscriptionId,
      sportId,
      entity: {
        id,
        type: FullTextUnifiedDataType.Competition,
        label: name,
        competitionData: {
          id,
          name,
          countryId,
          logoUrl,
          format: competition.competitionFormat,
          type: competition.competitionType,
          isOfficial: competition.officialLinks.length > 0,
        },
      },
    }))

  // The record type demands a function for each kind, so a new member of the enum fails to compile
  // until it is added. Both competition kinds read the same collection, and asking for both would
  // list each match twice.
  const lists: Record<FullTextUnifiedDataType, () => Entry[]> = {
    player: listPlayers,
    team: listTeams,
    club: listClubs,
    competition: listCompetitions,
    competition_v2: listCompetitions,
  }

  return new Hono<SignedIn>().post('/fulltext/unified/search', async (c) => {
    const body = await readBody<ScoutingSearch & { query: string }>(c, ['query', 'types'])
    const { types, includeAccountData, sources = [], sportIds = [] } = body
    const words = toWords(body.query)
    // The kinds are checked before `lists[type]()` is called below, where an unknown one would
    // throw. A query without words must stop here as well, since `every` on an empty array is true
    // and would match every entry.
    if (words.length === 0 || !types.every((type) => type in lists)) return c.json({ code: 'BAD_QUERY' }, 400)

    const accounts = members.get(c.var.userId)?.accountSubscriptionIds ?? []
    // An entry of an account needs both the caller's wish for account data and membership of that
    // account; one without an account passes. No sports in the request means any sport.
    const isSearched = ({ accountSubscriptionId, sportId }: Entry) =>
      (accountSubscriptionId ? includeAccountData && accounts.includes(accountSubscriptionId) : true) &&
      (!sportId || sportIds.length === 0 || sportIds.some((id) => id === sportId))
    // Each word of the query must begin some word of the label or alias, in any order. 'hill cas'
    // finds 'Castle Hill', but 'astle' doesn't, as it begins neither word.
    const isFound = ({ entity, alias }: Entry) => {
      const names = toWords(`${entity.label} ${alias ?? ''}`)
      return words.every((word) => names.some((name) => name.startsWith(word)))
    }
    // The official sources hold what everybody knows, and accounts keep copies of it.
    const hasSource = includeAccountData || sources.length > 0
    // Results follow the order of `types`, then that of the collection; nothing ranks them by how
    // well they match.
    const found = hasSource ? types.flatMap((type) => lists[type]().filter(isSearched).filter(isFound)) : []
    const results = found.map(({ entity }) => entity)
    // `total` counts the matches before the cut: with 40 of them and no limit in the address, 25
    // are sent and the total is 40.
    return c.json({ results: results.slice(0, Number(c.req.query('limit') ?? 25)), total: results.length })
  })
}
