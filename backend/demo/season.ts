import type { AssignationData } from '#/features/calendar/calendarRecords'
import {
  CalendarEventTypes,
  GameContext,
  GameSide,
  PlayerConvocationStatus,
  QuestionnairePhase,
  ScoutingReportType,
  TaskStatus,
  ValidationStatus,
} from '#/model/enums'
import { firstTeamId, footballAccount, scoutingAccount, youthTeamId } from './club'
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
  /** Who was asked to come, by user id, and what each has answered. */
  answers: Record<string, PlayerConvocationStatus>
  questionnaire?: { id: string; phases: QuestionnairePhase[] }
  /** Who has answered which phases, by user id. */
  participation: Record<string, QuestionnairePhase[]>
  /** The player of a player session or a birthday. */
  playerId?: string
  game?: { context?: GameContext; side: GameSide; isAnalyzed?: boolean }
  /** Of a scout. */
  assignment?: AssignationData & { scoutId: string; parent?: { id: string; groupingId: string; label: string } }
  /** Of an event that somebody entered. */
  custom?: { ownerId: string; location?: string; visioUrl?: string | null; desc?: string }
}

const { Pre, Post } = QuestionnairePhase
const { Pending, Confirmed, Denined } = PlayerConvocationStatus
const coachId = 'u-100'
const doctorId = 'u-400'
const scoutIds = ['u-300', 'u-500']
const staffIds = [coachId, doctorId, 'u-500']

const [MONDAY, TUESDAY, WEDNESDAY, THURSDAY, FRIDAY, SATURDAY, SUNDAY] = [1, 2, 3, 4, 5, 6, 0]
const daysBack = 455
const daysAhead = 270

/** The same text always gives the same number below the limit: the club looks the same after each start. */
const choose = (text: string, limit: number) => {
  let hash = 7
  for (const letter of text) hash = (hash * 31 + letter.charCodeAt(0)) % 1_000_003
  return hash % limit
}

const opponents = [
  'Northshore',
  'Riverside',
  'Old Mill',
  'Castle Hill',
  'Lakeview',
  'Station Road',
  'Greenfield',
  'Eastgate',
]
const themes = ['Pressing', 'Build-up play', 'Finishing', 'Set pieces', 'Transitions', 'Crossing']

const pad = (value: number) => String(value).padStart(2, '0')

/** One day of the club's life. Ids hold the date, so that what people changed is found again on another day. */
const createDay = (date: Date, now: Date) => {
  const key = `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`
  const weekday = date.getDay()
  const week = Math.floor((Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000 + 3) / 7)
  const events: ClubEvent[] = []

  const at = (time: string, dayOffset = 0) => {
    const [hours, minutes] = time.split(':').map(Number)
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + dayOffset, hours, minutes)
  }

  const answer = (userId: string, id: string, end: Date): PlayerConvocationStatus => {
    const choice = choose(userId + id, 10)
    if (choice === 0) return Denined
    const isFarAhead = end.getTime() > now.getTime() + 2 * 86_400_000
    return isFarAhead && choice < 6 ? Pending : Confirmed
  }

  const add = (
    type: CalendarEventTypes,
    label: string,
    [start, end, lastDay = 0]: [start: string, end: string, lastDay?: number],
    { called = [], ...details }: Partial<ClubEvent> & { called?: string[] } = {},
  ) => {
    const id = [type, details.playerId ?? details.teamId ?? 'club', key, start.replace(':', '')].join('-')
    const [startDate, endDate] = [at(start), at(end, lastDay)]
    const hasPassed = endDate.getTime() < now.getTime() - 86_400_000
    const { questionnaire, teamId } = details
    const squad = players.filter(({ teams }) => teams.some((team) => team.teamId === teamId))
    const answered = hasPassed && questionnaire ? squad.filter(({ userId }) => choose(id + userId, 8) > 0) : []
    events.push({
      id,
      type,
      label,
      startDate: startDate.toISOString(),
      endDate: endDate.toISOString(),
      accountSubscriptionId: footballAccount,
      answers: Object.fromEntries(called.map((userId) => [userId, answer(userId, id, endDate)])),
      participation: Object.fromEntries(answered.map(({ userId }) => [userId, questionnaire?.phases ?? []])),
      ...details,
    })
  }

  const usersOf = (teamId: string) =>
    players.filter(({ teams }) => teams.some((team) => team.teamId === teamId)).map(({ userId }) => userId)
  const effort = { id: 'q-effort', phases: [Post] }
  const matchday = { id: 'q-game', phases: [Pre, Post] }
  const train = (
    teamId: string,
    start: string,
    end: string,
    sessionType: string,
    label = themes[(week + weekday) % 6],
  ) =>
    add(CalendarEventTypes.Training, label, [start, end], {
      teamId,
      sessionType,
      questionnaire: effort,
      called: weekday === TUESDAY || weekday === THURSDAY ? usersOf(teamId) : [],
    })
  const play = (type: CalendarEventTypes, teamId: string, start: string, end: string, teamName: string, shift = 0) => {
    const opponent = opponents[(week + shift) % opponents.length]
    const isHome = (week + shift) % 2 === 0
    add(type, isHome ? `${teamName} - ${opponent}` : `${opponent} - ${teamName}`, [start, end], {
      teamId,
      questionnaire: matchday,
      called: usersOf(teamId),
      game: {
        side: isHome ? GameSide.Home : GameSide.Away,
        ...(type === CalendarEventTypes.GameV2 && { context: GameContext.Performance }),
        isAnalyzed: type === CalendarEventTypes.Game && date < now,
      },
    })
  }
  const invite = (
    label: string,
    times: [string, string, number?],
    called: string[],
    custom: Partial<NonNullable<ClubEvent['custom']>> = {},
  ) => add(CalendarEventTypes.Event, label, times, { called, custom: { ownerId: coachId, ...custom } })
  const work = (player: Player) =>
    add(CalendarEventTypes.PlayerSession, 'Gym', ['16:00', '17:00'], {
      teamId: firstTeamId,
      playerId: player.playerId,
      sessionType: 'individual',
      questionnaire: effort,
    })

  for (const player of players) {
    if (player.birthDate.slice(5) !== key.slice(5)) continue
    const name = `${player.firstName} ${player.lastName}`
    add(CalendarEventTypes.Birthday, name, ['00:00', '23:59'], { playerId: player.playerId })
  }
  // Everybody is at home then.
  if (['12-24', '12-25', '01-01'].includes(key.slice(5))) return events

  if (weekday !== SUNDAY && weekday !== SATURDAY) {
    add(CalendarEventTypes.PlayerMonitoring, 'Morning check', ['07:30', '08:00'], {
      teamId: firstTeamId,
      sessionType: 'wellness',
      questionnaire: { id: 'q-wellness', phases: [Pre] },
    })
  }
  if (weekday === MONDAY) {
    invite('Staff meeting', ['09:00', '09:45'], staffIds, { location: 'Meeting room' })
    train(firstTeamId, '10:00', '11:15', 'recovery', 'Recovery')
    train(youthTeamId, '17:30', '19:00', 'technical')
    if (week % 4 === 1) {
      invite('Training camp', ['14:00', '12:00', 2], [...usersOf(firstTeamId), ...staffIds], {
        location: 'Lakeside hotel',
        desc: 'Bring swimming things and two pairs of boots.',
      })
    }
  }
  if (weekday === TUESDAY) {
    train(firstTeamId, '10:00', '11:45', 'tactical')
    train(firstTeamId, '15:00', '16:00', 'strength', 'Gym')
  }
  if (weekday === WEDNESDAY) {
    if (week % 3 === 0) play(CalendarEventTypes.Game, firstTeamId, '19:30', '21:15', 'First team', 3)
    else train(firstTeamId, '10:00', '11:30', 'technical')
    players
      .filter(({ teams }) => teams[0].teamId === firstTeamId)
      .slice(week % 4, (week % 4) + 2)
      .forEach(work)
    train(youthTeamId, '17:30', '19:00', 'tactical')
  }
  if (weekday === THURSDAY) {
    train(firstTeamId, '10:00', '11:30', 'tactical')
    // Runs into the youth team's evening.
    invite('Medical round', ['16:30', '18:00'], [coachId, doctorId], { ownerId: doctorId, location: 'Medical room' })
  }
  if (weekday === FRIDAY) {
    train(firstTeamId, '10:30', '11:30', 'tactical', 'Set pieces')
    train(youthTeamId, '17:30', '18:45', 'technical')
  }
  if (weekday === SATURDAY) play(CalendarEventTypes.GameV2, firstTeamId, '15:00', '16:45', 'First team')
  if (weekday === SUNDAY) {
    play(CalendarEventTypes.Game, youthTeamId, '11:00', '12:45', 'Under 19', 5)
    if (week % 2 === 0)
      invite('Sponsor lunch', ['12:00', '14:30'], [coachId, 'u-200', 'u-202', 'u-204'], { location: 'Club house' })
  }

  // The scouts of the other account.
  if (weekday === WEDNESDAY || weekday === SATURDAY) {
    const [home, away] = [opponents[week % 8], opponents[(week + 3) % 8]]
    const hasPassed = date < now
    const isGame = weekday === SATURDAY
    add(
      CalendarEventTypes.ScoutingEvent,
      isGame ? `${home} - ${away}` : `Watch no. ${(week % 10) + 2} of ${home}`,
      ['18:00', '20:00'],
      {
        accountSubscriptionId: scoutingAccount,
        assignment: {
          scoutId: scoutIds[isGame ? week % 2 : 0],
          reportType: isGame ? ScoutingReportType.Stadium : ScoutingReportType.Video,
          taskStatus: hasPassed ? TaskStatus.Done : TaskStatus.Todo,
          validationStatus: hasPassed ? ValidationStatus.Approved : null,
          ticketStatus: null,
          accommodationStatus: null,
          travelStatus: null,
          ...(isGame && { parent: { id: `ge-${key}`, groupingId: `g-${key}`, label: `${home} - ${away}` } }),
        },
      },
    )
  }
  return events
}

/** Last season and this one, around the given day. */
export const createSeasons = (now: Date): ClubEvent[] =>
  Array.from({ length: daysBack + daysAhead }, (_, index) => {
    const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysBack + index)
    return createDay(date, now)
  }).flat()
