/*
 * Plans a day of filmed games around the moment this module loaded and answers who films them. The
 * games table is the one source: createTodaysGames turns its rows into calendar games for two
 * accounts, while findBroadcasters and findCameraFile read the cameras from the same rows. A
 * game's id ties both halves together, as it also goes out in the game's official links. A client
 * can go from game to broadcasters to file.
 */
import type { Broadcaster } from '#/api/services/scouting'
import { formatDate } from '#/model/calendarDates'
import { CalendarEventTypes, EventVideoType, GameContext, GameSide, OfficialSource } from '#/model/enums'
import { footballAccount, scoutingAccount } from './club'
import { createOfficialGame, type GameCopy } from './games'
import { copyTo, findLeagueWeek, placeIn } from './league'
import { opponents } from './opponents'

/** A file of the media center stands in for a stream, which a browser doesn't play. */
type Camera = Broadcaster & { file: string; isLate?: boolean }

const minute = 60_000
const quarter = 15 * minute
const lateBy = 2 * minute
/**
 * Read once, so that kick-offs and ids stay the same however late the functions below are called.
 */
const startedAt = Date.now()

const [coastTv, behindTheGoal, roofCamera, sportOuest, courtTwo]: Camera[] = [
  { id: 'br-1', name: 'Coast TV', countryName: 'United Kingdom', file: 'passing-square.mp4' },
  { id: 'br-2', name: 'Behind the goal', countryName: null, file: 'behind-the-goal.mp4' },
  // Its address leads nowhere.
  { id: 'br-3', name: 'Roof camera', countryName: null, file: 'roof-camera.mp4' },
  { id: 'br-4', name: 'Sport Ouest', countryName: 'France', file: 'behind-the-goal.mp4' },
  { id: 'br-5', name: 'Court two', countryName: 'France', file: 'passing-square.mp4', isLate: true },
]

type FilmedGame = {
  /** Minutes from the club's start to the kick-off. */
  inMinutes: number
  /**
   * Indexes into opponents, not team ids.
   */
  teams: [home: number, away: number]
  competitionId: string
  videoType: EventVideoType | null
  cameras?: Camera[]
}

const [league, youthLeague, cup, tournament] = ['c-1', 'c-2', 'c-3', 'c-5']
const { Live, Upcoming } = EventVideoType

/** Today's games. The first one is over and has no recording yet. */
const games: FilmedGame[] = [
  { inMinutes: -180, teams: [5, 7], competitionId: tournament, videoType: null },
  {
    inMinutes: -40,
    teams: [0, 1],
    competitionId: league,
    videoType: Live,
    cameras: [coastTv, behindTheGoal, roofCamera],
  },
  { inMinutes: -25, teams: [4, 5], competitionId: tournament, videoType: Live, cameras: [sportOuest] },
  { inMinutes: -5, teams: [6, 7], competitionId: tournament, videoType: Live, cameras: [courtTwo] },
  { inMinutes: 60, teams: [2, 3], competitionId: cup, videoType: Upcoming },
  { inMinutes: 90, teams: [4, 6], competitionId: tournament, videoType: Upcoming },
  { inMinutes: 105, teams: [5, 7], competitionId: tournament, videoType: Upcoming },
  { inMinutes: -50, teams: [0, 7], competitionId: youthLeague, videoType: Live, cameras: [behindTheGoal] },
  { inMinutes: -50, teams: [1, 6], competitionId: youthLeague, videoType: Live },
  { inMinutes: -65, teams: [2, 5], competitionId: youthLeague, videoType: Live },
  { inMinutes: -65, teams: [3, 4], competitionId: youthLeague, videoType: Live },
]

/**
 * The position in games is part of the id, so a row put in the middle renames the ones after it.
 * The date is that of startedAt and doesn't change at midnight.
 */
const getId = (index: number) => `today-${index + 1}-${formatDate(new Date(startedAt))}`

/**
 * Gives two entries for each row: one for the scouting account and its copy for the football
 * account.
 */
export const createTodaysGames = (now: Date): GameCopy[] =>
  games.flatMap(({ inMinutes, teams, competitionId, videoType }, index) => {
    const id = getId(index)
    const [home, away] = teams.map((team) => opponents[team])
    // Rounds down to a full quarter of an hour. Loaded at 14:07, the row with -40 comes to 13:27
    // and kicks off at 13:15. A game thus starts up to 15 minutes earlier than its row says, and
    // one at -65 still has at least 10 of its 90 minutes left.
    const start = Math.floor((startedAt + inMinutes * minute) / quarter) * quarter
    // Takes game out of the result because it is rebuilt below with the video type and the links.
    const { game, ...copy } = createOfficialGame(
      {
        id,
        type: CalendarEventTypes.GameV2,
        label: `${home.name} - ${away.name}`,
        startDate: new Date(start).toISOString(),
        endDate: new Date(start + 90 * minute).toISOString(),
        accountSubscriptionId: scoutingAccount,
        answers: {},
        participation: {},
        game: { context: GameContext.Official, side: GameSide.Home, teamIds: [home.teamId, away.teamId] },
      },
      now,
    )
    const links = [{ source: OfficialSource.Tallyx, officialEventId: id }]
    // Just the two leagues have weeks; the cup and the tournament are placed without one.
    const leagueWeek = [league, youthLeague].includes(competitionId) ? findLeagueWeek(now) : undefined
    const official = { ...copy, game: { ...game, videoType, info: { ...game.info, links } } }
    const placed = placeIn(official, competitionId, leagueWeek)
    return [placed, copyTo(footballAccount, placed)]
  })

/** Who films a game by now. */
export const findBroadcasters = (fixtureId: string): Broadcaster[] => {
  // An unknown id and a game without cameras both end in an empty list.
  const cameras = games.find((_, index) => getId(index) === fixtureId)?.cameras ?? []
  // A late camera shows up once two minutes have passed since startedAt. The last step leaves out
  // file and isLate, which aren't part of a Broadcaster.
  return cameras
    .filter(({ isLate }) => !isLate || Date.now() > startedAt + lateBy)
    .map(({ id, name, countryName }) => ({ id, name, countryName }))
}

/**
 * Undefined for an id that no game's cameras have. A camera that films two games is the same
 * object in both, so the first match will do.
 */
export const findCameraFile = (broadcasterId: string) =>
  games.flatMap(({ cameras = [] }) => cameras).find(({ id }) => id === broadcasterId)?.file
