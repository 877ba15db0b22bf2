/*
 * Surrounds the calendar's games with the rest of their league and cup, so that rankings have
 * results to work on. Calendar games are first placed in a competition; the official ones of the
 * football account then seed the other fixtures of each league Saturday, and two cups are added,
 * one current and one a year back. Finally each official game is copied to the other account. Cup
 * rounds depend on each other: group games are ranked to find the semi-finalists, whose winners
 * make the final.
 */
import type { GameTeamInfo } from '#/club/games/gameRecords'
import { formatDate } from '#/model/calendarDates'
import { CalendarEventTypes, EventVideoType, GameContext, GamePeriodType, GameSide } from '#/model/enums'
import { createPeriods, toPeriod } from '../gamePeriods'
import { getScore, rankTeams } from '../rankings'
import { firstTeamId, footballAccount, scoutingAccount, seasons, youthTeamId } from './club'
import { accountCompetitions } from './clubDatabase'
import type { ClubEvent } from './clubEvents'
import { createGames, createOfficialGame, type GameCopy, teams } from './games'

type Pair = [home: GameTeamInfo, away: GameTeamInfo]
type Stage = { groupName?: string; phase?: string; teams: GameTeamInfo[] }

const [leagueId, cupId, trophyId] = ['c-1', 'c-3', 'c-4']
const [groupStage, semiFinal, final] = ['Group stage', 'Semi-final', 'Final']
const day = 24 * 60 * 60 * 1000
const week = 7 * day
const saturday = 6
const leagueWeeks = 38

/** Outside its club, the first team goes by the name of the town. */
const toPublic = <Team extends GameTeamInfo>(team: Team): Team =>
  team.teamId === firstTeamId ? { ...team, name: 'Harbour Town' } : team
/**
 * Relies on the first team being the first entry of `teams`. `others` keeps the order of the
 * opponents, on which the cup groups and the league pairings depend.
 */
const [harbourTown, ...others] = teams.filter(({ teamId }) => teamId !== youthTeamId).map(toPublic)

/** Whom the competitions rank. The others have no ranking. */
export const competitionStages: Record<string, Stage[] | undefined> = {
  [leagueId]: [{ teams: [harbourTown, ...others] }],
  [cupId]: [
    { groupName: 'Group B', phase: groupStage, teams: others.slice(4) },
    { groupName: 'Group A', phase: groupStage, teams: others.slice(0, 4) },
  ],
}

const getDate = ({ game }: GameCopy) => new Date(game.event.startDate ?? '')

/**
 * Returns a new copy and leaves the given one alone. An unknown id falls back to the first
 * competition, and leaving out the phase clears one set earlier.
 */
export const placeIn = (copy: GameCopy, competitionId: string, phase?: string): GameCopy => {
  const { id, name, logoUrl, countryId } =
    accountCompetitions.find((competition) => competition.id === competitionId) ?? accountCompetitions[0]
  return { ...copy, game: { ...copy.game, competition: { id, name, logo: logoUrl, countryId }, phase } }
}

const createFixture = ([home, away]: Pair, start: Date, now: Date) => {
  // The id is made of the home team, the day and the hour, without the away team, so a team can
  // host just one fixture within an hour. No `teamId` is set, which leaves the game without owner,
  // booking and instructions.
  const event: ClubEvent = {
    id: [CalendarEventTypes.GameV2, home.teamId, formatDate(start), start.getHours()].join('-'),
    type: CalendarEventTypes.GameV2,
    label: `${home.name} - ${away.name}`,
    startDate: start.toISOString(),
    endDate: new Date(start.getTime() + 90 * 60_000).toISOString(),
    accountSubscriptionId: scoutingAccount,
    answers: {},
    participation: {},
    game: { context: GameContext.Official, side: GameSide.Home, teamIds: [home.teamId ?? '', away.teamId ?? ''] },
  }
  return createOfficialGame(event, now)
}

/** By number, while the season's league lasts. */
export const findLeagueWeek = (date: Date) => {
  // Takes the first season that has begun, so the list must run from newest to oldest. A date
  // before them all is counted from the oldest.
  const season = seasons.find(({ startDate }) => Date.parse(startDate) <= date.getTime()) ?? seasons[seasons.length - 1]
  // Weeks count from 1: ten days after the start gives floor(10 / 7) + 1 = 2. From day 266 on the
  // number is 39, past the last week, and the result is undefined.
  const number = Math.floor((date.getTime() - Date.parse(season.startDate)) / week) + 1
  return number <= leagueWeeks ? String(number) : undefined
}

/** On Saturdays the first team plays one opponent, and scouts watch two others; four more meet, and one rests. */
const createOtherGames = (copy: GameCopy, now: Date): GameCopy[] => {
  const { home, away } = copy.game.teams
  const index = others.findIndex(({ teamId }) => teamId === home?.team?.teamId || teamId === away?.team?.teamId)
  // Counts on from the first team's opponent and wraps around. With eight others, index 6 and
  // distance 3 give 9 % 8 = 1. Distances must differ within a round, or a team would play twice.
  const at = (distance: number) => others[(index + distance) % others.length]
  // Two separate dates, because `setHours` changes its date in place and would otherwise move the
  // early game as well.
  const [early, late] = [getDate(copy), getDate(copy)]
  late.setHours(18)
  return [createFixture([at(5), at(6)], early, now), createFixture([at(3), at(1)], late, now)]
}

const isOver = ({ game }: GameCopy, now: Date) => (game.event.endDate ?? '') < now.toISOString()

/** A cup game needs a winner: a draw is settled by a shoot-out. The first semi-final always is one. */
const settle = (copy: GameCopy, isGoalless: boolean, now: Date): GameCopy => {
  const { game, id } = copy
  const { startDate } = game.event
  // A game still to come keeps its periods and gets no shoot-out.
  if (!startDate || !isOver(copy, now)) return { ...copy, game: { ...game, videoType: EventVideoType.Upcoming } }
  // Removing the goals isn't enough, because the points are already counted into the periods.
  // These are made afresh so that score and actions agree.
  const played = isGoalless
    ? {
        ...copy,
        actions: copy.actions.filter(({ type }) => type !== 'goal'),
        game: { ...game, info: { ...game.info, periods: createPeriods(id, startDate, 90 * 60) } },
      }
    : copy
  const score = getScore(played)
  const shootout = toPeriod(`${id}-shootout`, {
    type: GamePeriodType.PenaltyShootout,
    order: 1,
    duration: 0,
    title: '',
    groupingKey: 'penalty_shootout_1',
    startDate,
    score: { home: 4, away: 3 },
  })
  // Equal scores add the shoot-out, and so do two missing ones. It ends 4 to 3, hence the home
  // team wins each draw.
  const periods = [...(played.game.info.periods ?? []), ...(score?.home === score?.away ? [shootout] : [])]
  return {
    ...played,
    game: { ...played.game, videoType: EventVideoType.Recording, info: { ...played.game.info, periods } },
  }
}

const getWinner = (copy: GameCopy): GameTeamInfo => {
  const { home, away } = copy.game.teams
  // The shoot-out decides if there was one, otherwise the normal score. Without any score the
  // comparison is 0 > 0, which makes the away team the winner.
  const score = getScore(copy, GamePeriodType.PenaltyShootout) ?? getScore(copy)
  return ((score?.home ?? 0) > (score?.away ?? 0) ? home : away)?.team ?? {}
}

/** Wednesday evenings: two groups, then the best two of each. The final is still to come. */
const createCup = (now: Date, weeksAgo: number): GameCopy[] => {
  // Wednesday is day 3, so (3 + 4) % 7 = 0; Sunday gives 4 and Tuesday 6.
  const daysSinceWednesday = (now.getDay() + 4) % 7
  const inWeeks = (weeks: number) => {
    // May be zero, negative or beyond the end of the month; the `Date` constructor carries it over
    // into the right month.
    const days = now.getDate() - daysSinceWednesday + 7 * (weeks - weeksAgo)
    return new Date(now.getFullYear(), now.getMonth(), days, 19, 30)
  }
  const groups = (competitionStages[cupId] ?? []).map((stage) => {
    const [a, b, c, d] = stage.teams
    // Each team plays once per round and meets the three others once. The groups must have at
    // least four teams, and a fifth would not play.
    const rounds: Pair[][] = [
      [
        [a, b],
        [c, d],
      ],
      [
        [c, a],
        [d, b],
      ],
      [
        [a, d],
        [b, c],
      ],
    ]
    // Rounds fall 8, 6 and 4 weeks before the reference week, which leaves time for the
    // semi-finals one week before it.
    const games = rounds.flatMap((pairs, round) =>
      pairs.map((pair) => placeIn(createFixture(pair, inWeeks(2 * round - 8), now), cupId, groupStage)),
    )
    return {
      games,
      ranking: rankTeams(stage.teams, games).map(({ id }) => stage.teams.find(({ teamId }) => teamId === id) ?? a),
    }
  })
  // The order follows `competitionStages`: first and second come from Group B, third and fourth
  // from Group A. Each group winner then hosts the runner-up of the other group.
  const [[first, second], [third, fourth]] = groups.map(({ ranking }) => ranking)
  const semiFinals = [[first, fourth] as Pair, [third, second] as Pair].map((pair, index) =>
    settle(placeIn(createFixture(pair, inWeeks(-1), now), cupId, semiFinal), index === 0, now),
  )
  const finalists = semiFinals.map(getWinner) as Pair
  // Two weeks ahead for the current cup. With `weeksAgo` at 52 this is 50 weeks back, so that
  // final is over and gets settled.
  const lastGame = settle(placeIn(createFixture(finalists, inWeeks(2), now), cupId, final), false, now)
  return [...groups.flatMap(({ games }) => games), ...semiFinals, lastGame]
}

/** The same official game in another account. */
export const copyTo = (accountSubscriptionId: string, copy: GameCopy): GameCopy => {
  const { game } = copy
  // The suffix keeps the copy's id apart from the original's. The id of the event, the lineups and
  // the actions stay the same in both accounts.
  const id = `${copy.id}-${accountSubscriptionId.slice(0, 1)}`
  const [home, away] = [game.teams.home, game.teams.away].map((side) => ({ ...side, team: toPublic(side?.team ?? {}) }))
  const title = `${home.team.name} - ${away.team.name}`
  return {
    ...copy,
    id,
    accountSubscriptionId,
    game: { ...game, eventId: id, event: { ...game.event, title }, teams: { home, away } },
  }
}

/** The games of the calendar and all others of their league and cup. Both accounts know the official ones. */
export const createLeagueGames = (season: ClubEvent[], now: Date): GameCopy[] => {
  const calendar = createGames(season, now).map((copy) => {
    // The league plays on Saturdays; other games are friendlies.
    const leagueWeek = getDate(copy).getDay() === saturday ? findLeagueWeek(getDate(copy)) : undefined
    // The league week doubles as the phase, and the filter below recognises league games by it.
    return placeIn(copy, leagueWeek ? leagueId : trophyId, leagueWeek)
  })
  const official = calendar.filter(({ game }) => game.context === GameContext.Official)
  // One account's games are enough as seeds; games watched by scouts would otherwise create the
  // same round again.
  const rounds = official
    .filter(({ game, accountSubscriptionId }) => accountSubscriptionId === footballAccount && game.phase)
    .flatMap((copy) => createOtherGames(copy, now))
    .map((copy) => placeIn(copy, leagueId, findLeagueWeek(getDate(copy))))
  const onlyOfficial = [...rounds, ...createCup(now, 0), ...createCup(now, 52)]
  // Fixtures are created in the scouting account, so their copies go to the football account.
  // Official calendar games go whichever way they are missing.
  const shared = [...official, ...onlyOfficial].map((copy) =>
    copyTo(copy.accountSubscriptionId === scoutingAccount ? footballAccount : scoutingAccount, copy),
  )
  return [...calendar, ...onlyOfficial, ...shared]
}
