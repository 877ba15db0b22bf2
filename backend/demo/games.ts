/*
 * Turns calendar entries into demo games with teams, lineups, recorded actions and scores. One
 * builder makes the account's copy: for a game that is over, it collects lineups and actions while
 * it builds the two team sheets, then counts the points from those actions. A second step strips
 * such a copy down to the official one. Draws go through `choose` with texts made of ids and a
 * purpose, so changing a text can change the game. Squads are built once at load and shared
 * between games, hence they are copied before players are taken out.
 */
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import type { GameLineup, GamePlayer, GameStaff, GameTeamSheet, GameV2 } from '#/club/games/gameRecords'
import {
  CalendarEventTypes,
  GameContext,
  GameStaffRole,
  LineupType,
  OfficialSource,
  PitchSurface,
  PlayerCompositionStatus,
  PlayerConvocationStatus,
  ScoutingReportType,
  WeatherId,
} from '#/model/enums'
import { getPositionGroupOfPosition } from '#/model/positions'
import { drawCrest } from '../crests'
import { countPoints, createPeriods } from '../gamePeriods'
import { shift } from '../shift'
import { lineupDefinitions } from './account'
import { firstTeamId, people, youthTeamId } from './club'
import { type ClubEvent, choose, getGenericId } from './clubEvents'
import { toCountryId } from './countries'
import { footballDescriptor } from './footballEvents'
import { opponents, scoutedPlayers } from './opponents'
import { players } from './players'

type Address = Partial<
  Record<'address' | 'additionalAddress' | 'city' | 'zipCode' | 'mapsLink' | 'country', string | null>
>

/** A game as one context of an account has it. */
export type GameCopy = {
  /** The generic event, on which the actions hang. */
  id: string
  accountSubscriptionId: string
  game: GameV2 & {
    info: GameV2['info'] & {
      refereeName?: string | null
      stadium?: string | null
      location?: { location: Address } | null
    }
  }
  lineups: GameLineup[]
  actions: GenericEventAction[]
}

/**
 * The first team has to stay in front: league.ts drops the youth team and takes the first entry
 * left as the club's own.
 */
export const teams = [
  { teamId: firstTeamId, name: 'First team' },
  { teamId: youthTeamId, name: 'Under 19' },
  ...opponents,
].map((team) => ({ ...team, logoUrl: drawCrest(team.name) }))

/** Kinds of competitions. The app proposes the second one for a new game. */
export const competitions = ['Friendly', 'League', 'Cup'].map((name, index) => ({
  id: String(index + 1),
  name,
  sportId: 'football',
}))

/**
 * The common shape of club players and scouted ones, so that a single `lineUp` serves both sides
 * of a game.
 */
type Candidate = {
  userId: string
  firstName: string
  lastName: string | null
  shirtNumber?: number | null
  positionGroupId?: string | null
  positionId?: string
}

/**
 * By team id. A club player may have several positions, of which the first one counts here; a
 * player in both teams is in both squads. Scouted players have their `id` renamed to `userId`.
 */
const squads = new Map<string, Candidate[]>([
  ...[firstTeamId, youthTeamId].map((teamId): [string, Candidate[]] => [
    teamId,
    players
      .filter((player) => player.teams.some((team) => team.teamId === teamId))
      .map(({ positionIds: [positionId], ...player }) => ({ ...player, positionId })),
  ]),
  ...opponents.map(({ teamId }): [string, Candidate[]] => [
    teamId,
    scoutedPlayers.filter((player) => player.teamId === teamId).map(({ id, ...player }) => ({ ...player, userId: id })),
  ]),
])

const { Starter, Substitute, Convened, OffGameSheet } = PlayerCompositionStatus
const benchSize = 7
/**
 * Taken by place in the list: the first definition is for the first team, the second for the youth
 * team and opponents.
 */
const [ownFormation, opponentFormation] = lineupDefinitions
/** The centre back leads the team, and is the one whom staff have evaluated. */
const captain = 3
/**
 * Play times are in seconds: 5400 is the full 90 minutes, 3360 is 56.
 */
const evaluation = { rating: 7, comment: 'Won nearly every duel.', estimatedPlayTime: 5400, effectivePlayTime: 3360 }
const goalkeeperGroup = '1'

/** Puts whoever plays a position there, else somebody of its group, else anybody; the next ones sit on the bench. */
const lineUp = (candidates: Candidate[], teamId: string) => {
  const definition = teamId === firstTeamId ? ownFormation : opponentFormation
  // A copy, because `take` removes players and the array passed in may be a shared squad.
  const free = [...candidates]
  // Finds and removes in one go, so nobody can fill two positions.
  const take = (isFit: (candidate: Candidate) => boolean) => {
    const index = free.findIndex(isFit)
    return index < 0 ? undefined : free.splice(index, 1)[0]
  }
  const playerPositions = definition.positions.flatMap(({ positionId }) => {
    // Positions are filled in the order of the formation, so an early one may take a player by
    // group whose exact position comes later.
    const chosen =
      take((candidate) => candidate.positionId === positionId) ??
      take((candidate) => candidate.positionGroupId === getPositionGroupOfPosition(positionId)) ??
      free.shift()
    // Once nobody is free, the position is left out rather than filled with a blank, and the list
    // of starters gets shorter. A bench therefore exists only when the whole formation is filled.
    return chosen ? { userId: chosen.userId, positionId } : []
  })
  const lineup: GameLineup = {
    id: `lineup-${teamId}`,
    lineupDefinitionId: definition.id,
    teamId,
    playerPositions,
    type: LineupType.Offensive,
    second: 0,
  }
  return {
    lineup,
    starters: playerPositions.map(({ userId }) => userId),
    bench: free.slice(0, benchSize),
  }
}

/**
 * Nobody is captain at this stage; `createGame` overrides that for one starter.
 */
const toPlayer = (
  { userId, firstName, lastName, shirtNumber, positionGroupId }: Candidate,
  teamId: string,
  status: PlayerCompositionStatus,
): GamePlayer => ({
  participant: { id: `pa-${userId}`, userInfo: { id: userId, firstName, lastName, nickname: null } },
  teamId,
  status,
  positionGroupId,
  isCaptain: false,
  shirtNumber,
  collectAnswers: true,
})

/** What happens in a game: goals, cards, changes, a corner and a shot for each team. */
const play = (event: ClubEvent, id: string, teamId: string, starters: string[], bench: Candidate[]) => {
  // Goalkeepers are left out, since the changes below replace midfielders.
  const fresh = bench.filter(({ positionGroupId }) => positionGroupId !== goalkeeperGroup)
  // These slices rely on the order of positions in the formation: index 0 is left out of the card
  // draw, 1 to 4 can be booked, 5 to 7 are replaced, and those from 8 on score and shoot.
  const midfield = starters.slice(5, 8)
  /** Those who are never taken off. */
  const attackers = starters.slice(8)
  const actions: GenericEventAction[] = []
  const add = (type: string, minute: number, details: Partial<GenericEventAction>) => {
    // Numbering starts anew for each team, so the team id is needed to keep the ids of both sides
    // apart.
    const actionId = `${id}-${teamId}-${actions.length + 1}`
    // Just the first child is kept. It is rebuilt below, after the details are spread, so that its
    // id derives from the action's and its team is set.
    const [child] = details.children ?? []
    actions.push({
      id: actionId,
      type,
      periodId: `${id}-half-${minute < 45 ? 1 : 2}`,
      timeInSec: minute * 60 + choose(actionId, 60),
      teamId,
      props: {},
      ...details,
      children: child ? [{ ...child, id: `${actionId}-1`, teamId, props: {} }] : [],
    })
  }
  // Minutes are drawn separately for each purpose, so actions are not in order of time.
  const at = (text: string) => 3 + choose(event.id + teamId + text, 86)
  const pick = (text: string, from: string[]) => from[choose(event.id + teamId + text, from.length)]

  // Counts down, and the number doubles as a key for the draws. A draw of 2 adds goal 2, a header,
  // then goal 1 with the right foot; a comment needs a third goal.
  for (let goal = choose(event.id + teamId, 4); goal > 0; goal--) {
    // Scorer and assistant are drawn from the same players and may turn out to be the same one.
    // The goal then has no assist.
    const [userId, assistant] = [pick(`scorer${goal}`, attackers), pick(`assist${goal}`, attackers)]
    add('goal', at(`goal${goal}`), {
      userId,
      props: { body_part: goal === 2 ? 'head' : 'right_foot' },
      comment: goal === 3 ? 'After a corner' : null,
      children: assistant === userId ? [] : [{ id: '', type: 'assist', userId: assistant }],
    })
  }
  add('yellow_card', at('card'), { userId: pick('card', starters.slice(1, 5)) })
  add('corner', at('corner'), { userId: pick('corner', attackers), props: { side: 'left' } })
  add('shot', at('shot'), { userId: pick('shot', attackers), successful: true, props: { body_part: 'left_foot' } })
  // Up to three changes, in minutes 58, 70 and 82. Each replaces the midfielder with the same
  // index, who exists because a bench implies a full formation. Scorers are drawn from other
  // players, so no goal falls to somebody who has left.
  for (const [index, { userId }] of fresh.slice(0, 3).entries()) {
    add('substitution', 58 + index * 12, {
      userId,
      children: [{ id: '', type: 'substituted', userId: midfield[index] }],
    })
  }
  return actions
}

/**
 * Gives a list of one, or an empty list for an unknown id, so callers can spread the result
 * without a check.
 */
const toStaff = (userId: string, staffRole: GameStaffRole, reportType?: ScoutingReportType): GameStaff[] =>
  people
    .filter(({ id }) => id === userId)
    .map(({ id, firstName, lastName }) => ({
      participant: { userInfo: { id, firstName, lastName } },
      staffRole,
      reportType: reportType ?? null,
    }))

const referee: GameStaff = {
  participant: { userInfo: { id: 'u-900', firstName: 'Martin', lastName: 'Hale' } },
  staffRole: GameStaffRole.Referee,
  reportType: null,
}

const homeGround = {
  stadium: 'Harbour Park',
  location: {
    location: {
      address: '1 Quayside Road',
      city: 'Harbour Town',
      zipCode: 'HT1 4QR',
      country: 'United Kingdom',
      mapsLink: 'https://maps.example.com/?q=Harbour%20Park',
    },
  },
}

/** The demo's game behind an entry of the calendar. Once played, it has lineups and events. */
const createGame = (event: ClubEvent, scoutId: string | undefined, now: string): GameCopy => {
  const { startDate, endDate, answers, teamId: owningTeamId } = event
  // An entry without details of a game is played by the first team at home against the first
  // opponent.
  const { context = GameContext.Performance, teamIds = [firstTeamId, opponents[0].teamId] } = event.game ?? {}
  const id = getGenericId(event.id, context)
  // This compares texts, which works while both are ISO times in UTC, as `toISOString` gives. A
  // game that ends at this very moment isn't played yet.
  const isPlayed = endDate < now
  const lineups: GameLineup[] = []
  const actions: GenericEventAction[] = []

  // Besides returning the sheets, this adds to `lineups` and `actions`, home side first. Both have
  // to be filled before the points are counted further down.
  const [home, away] = teamIds.map((teamId): GameTeamSheet => {
    const isOwn = teamId === owningTeamId
    const squad = squads.get(teamId) ?? []
    const team = teams.find((candidate) => candidate.teamId === teamId)
    const staffs = { staffs: isOwn ? toStaff('u-100', GameStaffRole.Staff) : [] }
    if (!isPlayed) {
      // Before the game the whole own squad is listed, whatever the answers, and the opponent's
      // sheet stays empty.
      const convened = isOwn ? squad.map((candidate) => toPlayer(candidate, teamId, Convened)) : []
      return { team, players: { players: convened }, staffs }
    }
    // Whoever declined can't be lined up but stays in `squad`, and so ends up off the sheet below.
    // A missing answer is no refusal.
    const { lineup, starters, bench } = lineUp(
      squad.filter(({ userId }) => answers[userId] !== PlayerConvocationStatus.Denined),
      teamId,
    )
    lineups.push(lineup)
    actions.push(...play(event, id, teamId, starters, bench))
    const listed = squad.map((candidate): GamePlayer => {
      const { userId } = candidate
      // The bench is searched by object, not by id. That works because filtering and slicing hand
      // on the very objects of `squad`; copying candidates on the way would put substitutes off
      // the sheet.
      const status = starters.includes(userId) ? Starter : bench.includes(candidate) ? Substitute : OffGameSheet
      const isCaptain = userId === starters[captain]
      // Spreading `false` adds nothing, so opponents' captains and other players get no
      // evaluation.
      return { ...toPlayer(candidate, teamId, status), isCaptain, ...(isCaptain && isOwn && evaluation) }
    })
    return { team, players: { players: listed }, staffs }
  })

  const isAtHome = home.team?.teamId === owningTeamId
  const periods = createPeriods(id, startDate, 90 * 60)
  return {
    id,
    accountSubscriptionId: event.accountSubscriptionId,
    lineups,
    actions,
    game: {
      event: { id: event.id, title: event.label, startDate, endDate, invitePlayers: Boolean(owningTeamId) },
      eventId: id,
      context,
      sportId: 'football',
      competition: { id: 'c-1', name: 'Coast League', logo: null, countryId: toCountryId('GB') },
      competitionType: null,
      owningTeam: owningTeamId ? { teamId: owningTeamId, name: teams[0].name } : null,
      creator: { id: scoutId ?? 'u-100' },
      questionnaireId: event.questionnaire?.id ?? null,
      visibleToPlayers: true,
      videoType: null,
      teams: { home, away },
      staffs: {
        staffs: scoutId ? [...toStaff(scoutId, GameStaffRole.Scout, ScoutingReportType.Stadium), referee] : [],
      },
      staffInstructions: owningTeamId ? 'Warm-up starts 45 minutes before.' : null,
      playerInstructions: owningTeamId ? 'Meet in the locker room 90 minutes before.' : null,
      booking: isAtHome
        ? {
            bookingId: `booking-${event.id}`,
            locationIds: ['loc-11', 'loc-13'],
            startDate: shift(startDate, -60),
            endDate: shift(endDate, 30),
          }
        : null,
      info: {
        periods: isPlayed ? countPoints(periods, actions, home.team?.teamId, footballDescriptor.pointActions) : periods,
        // The feed of sports data knows the games that scouts watch.
        links: isPlayed && scoutId ? [{ source: OfficialSource.Tallyx, officialEventId: event.id }] : [],
        refereeName: 'Martin Hale',
        pitchSurfaceId: PitchSurface.GenericGrass,
        weatherId: isPlayed ? WeatherId.Good : null,
        ...(isAtHome && homeGround),
      },
    },
  }
}

/** What the federation has of a game. */
const toOfficial = ({ game, ...copy }: GameCopy): GameCopy => {
  // Lineups and actions are handed on as they are, with their ids, so both copies share these
  // arrays. Changing one in place would change the other.
  const id = getGenericId(game.event.id, GameContext.Official)
  // Takes the evaluation out of each player by leaving four fields out of the rest. A private
  // field added to players later has to be named here too, or it will reach the official copy. A
  // missing side becomes one without players.
  const keep = (side: GameTeamSheet | undefined): GameTeamSheet => ({
    ...side,
    players: {
      players: (side?.players?.players ?? []).map(
        ({ rating, comment, estimatedPlayTime, effectivePlayTime, ...player }) => player,
      ),
    },
    staffs: { staffs: [] },
  })
  return {
    ...copy,
    id,
    game: {
      ...game,
      eventId: id,
      context: GameContext.Official,
      event: { ...game.event, invitePlayers: false },
      owningTeam: null,
      creator: { id: 'federation' },
      questionnaireId: null,
      staffInstructions: null,
      playerInstructions: null,
      booking: null,
      teams: { home: keep(game.teams.home), away: keep(game.teams.away) },
      staffs: { staffs: [referee] },
    },
  }
}

/** A game that only the federation has. */
export const createOfficialGame = (event: ClubEvent, now: Date) =>
  toOfficial(createGame(event, undefined, now.toISOString()))

/** The games of the calendar, each as the account has it and as the federation has it. */
export const createGames = (events: ClubEvent[], now: Date): GameCopy[] => {
  // From the id of a game to its scout. Entries without an assignment end up under `undefined`,
  // which matches no event id; if several name the same game, the last one counts.
  const scouts = new Map(events.map(({ assignment }) => [assignment?.parent?.groupingId, assignment?.scoutId]))
  return events
    .filter(({ type }) => type === CalendarEventTypes.GameV2)
    .flatMap((event) => {
      // The official copy is derived from the account's instead of being built anew, so goals and
      // lineups agree. The two stand next to each other in the result.
      const copy = createGame(event, scouts.get(event.id), now.toISOString())
      return [copy, toOfficial(copy)]
    })
}
