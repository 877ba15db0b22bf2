import type { AssignationData } from '#/club/events/eventRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type { ExtraEventRecord } from '#/features/extra-events/extraEventRecords'
import { formatDate, getDayNumber } from '#/model/calendarDates'
import {
  BookingStatus,
  CalendarEventTypes,
  GameContext,
  GameSide,
  OfficialSource,
  PlayerConvocationStatus,
  QuestionnairePhase,
  ScoutingEventLevel,
  ScoutingReportType,
  TaskStatus,
  ValidationStatus,
} from '#/model/enums'
import { joinNames } from '../joinNames'
import { firstTeamId, footballAccount, people, scoutingAccount, youthTeamId } from './club'
import { opponents } from './opponents'
import { type Player, players } from './players'

/** Whatever stands in a calendar. What only a few events have is optional. */
export type ClubEvent = {
  id: string
  type: CalendarEventTypes
  label: string
  startDate: string
  endDate: string
  accountSubscriptionId: string
  teamId?: string
  sessionType?: string
  /** What happens every week. */
  seriesId?: string
  /** Players don't see it. */
  isHidden?: boolean
  /** Who takes part, unless it is the whole team. */
  playerIds?: string[]
  /** Who was asked to come, by user id, and what each has answered. */
  answers: Record<string, PlayerConvocationStatus>
  questionnaire?: { id: string; phases: QuestionnairePhase[] }
  /** Who has answered which phases, by user id. */
  participation: Record<string, QuestionnairePhase[]>
  /** The player of a player session or a birthday. */
  playerId?: string
  game?: {
    context?: GameContext
    side: GameSide
    isAnalyzed?: boolean
    /** Home, then away. */
    teamIds?: [string, string]
  }
  /** Of a scout. */
  assignment?: AssignationData & {
    scoutId: string
    observedUserIds?: string[]
    parent?: { id: string; groupingId: string; label: string }
    /** What the calendar doesn't tell. */
    details?: Pick<ScoutEvent, 'level' | 'playersAssignmentMode' | 'eventLocation' | 'travelInformations' | 'links'>
  }
  /** Of an event that somebody entered. */
  custom?: { ownerId: string } & Pick<ExtraEventRecord, 'location' | 'visioUrl' | 'desc'>
}

/** Who was a guest and has deleted his account. */
export const formerUserId = 'u-190'

/** The id on which a calendar event's details hang. A game has one in each of its contexts. */
export const getGenericId = (id: string, context?: GameContext) => ['ge', context, id].filter(Boolean).join('-')

/** Start and end; an event may end some days later. */
type Times = [start: string, end: string, laterDays?: number]
type Details = Partial<ClubEvent> & { called?: string[] }

const { Pre, Post } = QuestionnairePhase
const { Pending, Confirmed, Denined } = PlayerConvocationStatus
const DAY_IN_MS = 24 * 60 * 60 * 1000

const themes = ['Pressing', 'Build-up play', 'Finishing', 'Set pieces', 'Transitions', 'Crossing']
const questionnaires = {
  wellness: { id: 'q-wellness', phases: [Pre] },
  effort: { id: 'q-effort', phases: [Post] },
  game: { id: 'q-game', phases: [Pre, Post] },
  youthGame: { id: 'q-game-youth', phases: [Post] },
  stadium: { id: 'q-scout-stadium', phases: [Post] },
  video: { id: 'q-scout-video', phases: [Post] },
}

const stadiumVisit = {
  level: ScoutingEventLevel.Senior,
  eventLocation: { address: '12 Station Road', city: 'Northshore', zipCode: 'NS2 7AB', country: 'United Kingdom' },
  travelInformations: {
    ticketInformations: 'Main stand, row F. The ticket is at the visitors desk.',
    travelInformations: 'Train at 15:12, back at 22:40.',
    parking: 'Gate 3, ask for the scouts list.',
  },
}

/** The same text always gives the same number below the limit: the club looks the same after each start. */
export const choose = (text: string, limit: number) => {
  let hash = 7
  for (const letter of text) hash = (hash * 31 + letter.charCodeAt(0)) % 1_000_003
  return hash % limit
}

export const getUsersOfTeam = (teamId: string) =>
  players.filter(({ teams }) => teams.some((team) => team.teamId === teamId)).map(({ userId }) => userId)

/** Writes down the events of one day. Ids hold the date, so that what people changed is found again on another day. */
export const createDiary = (date: Date, now: Date) => {
  const day = formatDate(date)
  const dayNumber = getDayNumber(date)
  const week = Math.floor((dayNumber + 3) / 7)
  const hasPassed = date < now
  const events: ClubEvent[] = []

  const at = (time: string, laterDays = 0) => {
    const [hours, minutes] = time.split(':').map(Number)
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + laterDays, hours, minutes)
  }
  const answer = (userId: string, id: string) => {
    const choice = choose(userId + id, 10)
    if (choice === 0) return Denined
    return date.getTime() > now.getTime() + DAY_IN_MS && choice < 6 ? Pending : Confirmed
  }
  /** After two days nearly all have answered. Before, half have, and nobody who can sign in and do it. */
  const participate = (id: string, { teamId, questionnaire }: Details, end: Date) => {
    if (!questionnaire || !teamId) return {}
    const isLongAgo = date.getTime() <= now.getTime() - 2 * DAY_IN_MS
    const phases = questionnaire.phases.filter((phase) => (phase === Pre ? date : end) < now)
    const answering = getUsersOfTeam(teamId).filter((userId) =>
      isLongAgo
        ? choose(id + userId, 8) > 0
        : choose(id + userId, 2) > 0 && !people.some((person) => person.id === userId),
    )
    return phases.length > 0 ? Object.fromEntries(answering.map((userId) => [userId, phases])) : {}
  }

  const add = (type: CalendarEventTypes, label: string, [start, end, laterDays]: Times, details: Details) => {
    const { called = [], ...rest } = details
    const whose = rest.playerId ?? rest.teamId ?? rest.assignment?.scoutId ?? 'club'
    const id = [type, whose, day, start.replace(':', '')].join('-')
    const event: ClubEvent = {
      id,
      type,
      label,
      startDate: at(start).toISOString(),
      endDate: at(end, laterDays).toISOString(),
      accountSubscriptionId: footballAccount,
      answers: Object.fromEntries(called.map((userId) => [userId, answer(userId, id)])),
      participation: participate(id, rest, at(end, laterDays)),
      ...rest,
    }
    events.push(event)
    return event
  }

  return {
    day,
    week,
    events,

    train: (teamId: string, times: Times, sessionType: string, label = themes[dayNumber % themes.length]) =>
      add(CalendarEventTypes.Training, label, times, {
        teamId,
        sessionType,
        seriesId: ['series', teamId, date.getDay(), times[0].replace(':', '')].join('-'),
        questionnaire: questionnaires.effort,
        called: dayNumber % 2 ? getUsersOfTeam(teamId) : [],
      }),

    play: (type: 'game' | 'gamev2', teamId: string, times: Times, teamName: string) => {
      const opponent = opponents[(week + Number(teamId)) % opponents.length]
      const isHome = (week + dayNumber) % 2 === 0
      add(type, isHome ? `${teamName} - ${opponent.name}` : `${opponent.name} - ${teamName}`, times, {
        teamId,
        questionnaire: teamId === youthTeamId ? questionnaires.youthGame : questionnaires.game,
        called: getUsersOfTeam(teamId),
        game: {
          side: isHome ? GameSide.Home : GameSide.Away,
          context: type === CalendarEventTypes.GameV2 ? GameContext.Performance : undefined,
          isAnalyzed: type === CalendarEventTypes.Game && hasPassed,
          teamIds: isHome ? [teamId, opponent.teamId] : [opponent.teamId, teamId],
        },
      })
    },

    check: (teamId: string, times: Times) =>
      add(CalendarEventTypes.PlayerMonitoring, 'Morning check', times, {
        teamId,
        sessionType: 'wellness',
        seriesId: ['checks', teamId].join('-'),
        questionnaire: questionnaires.wellness,
      }),

    workOut: ({ playerId }: Player, times: Times) =>
      add(CalendarEventTypes.PlayerSession, 'Gym', times, {
        teamId: firstTeamId,
        playerId,
        sessionType: 'individual',
        questionnaire: questionnaires.effort,
      }),

    celebrate: ({ playerId, firstName, lastName }: Player) =>
      add(CalendarEventTypes.Birthday, joinNames(firstName, lastName), ['00:00', '23:59'], { playerId }),

    invite: (label: string, times: Times, called: string[], custom: NonNullable<ClubEvent['custom']>) =>
      add(CalendarEventTypes.Event, label, times, { called, custom }),

    /** Sends a scout to a game, or has him watch a player on video. */
    scout: (scoutId: string, isGame: boolean) => {
      const isOver = at('20:00') < now
      // The home team played as a guest three weeks before.
      const lastSaturday = new Date(
        date.getFullYear(),
        date.getMonth(),
        date.getDate() - ((date.getDay() + 1) % 7) - 14,
      )
      const lastGameId = [CalendarEventTypes.GameV2, 'club', formatDate(lastSaturday), '1800'].join('-')
      const [home, away] = [opponents[week % 8], opponents[(week + 3) % 8]]
      const shirtNumber = choose(scoutId + day, 10) + 2
      const label = isGame ? `${home.name} - ${away.name}` : `Watch no. ${shirtNumber} of ${home.name}`
      const game =
        isGame &&
        add(CalendarEventTypes.GameV2, label, ['18:00', '19:30'], {
          accountSubscriptionId: scoutingAccount,
          game: { context: GameContext.Scouting, side: GameSide.Home, teamIds: [home.teamId, away.teamId] },
        })
      const observedUserIds = isGame
        ? [`u-${home.teamId}11`, `u-${home.teamId}08`, `u-${away.teamId}10`]
        : [`u-${home.teamId}${String(shirtNumber).padStart(2, '0')}`]
      add(CalendarEventTypes.ScoutingEvent, label, ['18:00', '20:00'], {
        accountSubscriptionId: scoutingAccount,
        questionnaire: isGame ? questionnaires.stadium : questionnaires.video,
        participation: isOver ? Object.fromEntries(observedUserIds.map((userId) => [userId, [Post]])) : {},
        assignment: {
          scoutId,
          reportType: isGame ? ScoutingReportType.Stadium : ScoutingReportType.Video,
          taskStatus: isOver ? TaskStatus.Done : TaskStatus.Todo,
          validationStatus: isOver || isGame ? ValidationStatus.Approved : null,
          ticketStatus: isGame ? BookingStatus.Booked : null,
          accommodationStatus: null,
          travelStatus: isGame ? BookingStatus.OwnArrangement : null,
          observedUserIds,
          parent: game ? { id: getGenericId(game.id, GameContext.Scouting), groupingId: game.id, label } : undefined,
          details: isGame ? stadiumVisit : { links: [{ source: OfficialSource.Tallyx, officialEventId: lastGameId }] },
        },
      })
    },
  }
}

export type Diary = ReturnType<typeof createDiary>
