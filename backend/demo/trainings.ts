/*
 * Derives what a training has beyond its calendar entry: plan, places, staff, attendance, comments
 * and periods. Nothing is stored here; each function computes its answer from the event, with the
 * session type choosing the plan and the team or single player deciding who takes part.
 * createTrainingDetails and createComments both go through enterAttendance, so a comment agrees
 * with the attendance list as long as choose gives the same value for the same key.
 */
import type { SelectedExercise, TrainingPeriod, TrainingPlayer, TrainingSession } from '#/club/training/trainingRecords'
import { AttendanceStatus, PlayerConvocationStatus, PlayerStatus } from '#/model/enums'
import { shift } from '../shift'
import { firstTeamId } from './club'
import { type ClubEvent, choose } from './clubEvents'
import { type Player, players } from './players'

/** What a training has besides its place in the calendar. */
export type TrainingDetails = Pick<
  TrainingSession,
  | 'id'
  | 'comment'
  | 'playerInstructions'
  | 'location'
  | 'visioUrl'
  | 'booking'
  | 'templateId'
  | 'rpePre'
  | 'rpePost'
  | 'exerciseVisibility'
> & {
  players: TrainingPlayer[]
  exercises: SelectedExercise[]
  tagIds: string[]
  staffIds: string[]
}

/**
 * The French text follows the English one, and taxonomies.ts reads them by that position.
 */
const matchDay = (daysBefore: number) => ({
  taxonomy: { taxonomyId: `match-day-${daysBefore}`, taxonomyGroupId: 'training-context' },
  taxonomyTranslations: [
    { locale: 'en-GB', value: `Match day -${daysBefore}` },
    { locale: 'fr-FR', value: `J-${daysBefore}` },
  ],
})
/**
 * Gives the ids "match-day-1" to "match-day-5". map also passes an index, which matchDay ignores.
 */
export const trainingTags = [1, 2, 3, 4, 5].map(matchDay)

export const staffRoles: Record<string, string> = {
  'u-100': 'Head coach',
  'u-400': 'Doctor',
  'u-500': 'Assistant coach',
}

/**
 * Minutes go in, seconds come out: 12 becomes 720. The id is the title in lower case with dashes,
 * so "Rondo 5 v 2" gives "ex-rondo-5-v-2", and a changed title changes the id as well.
 */
const exercise = (title: string, minutes: number, playerCount: number) => ({
  id: `ex-${title.toLowerCase().replaceAll(' ', '-')}`,
  title,
  duration: minutes * 60,
  base: { title, duration: minutes * 60 },
  parameters: [{ parameter: { id: 'par-players', name: 'Players' }, value: playerCount }],
})

type Plan = { rpePost: number; instructions: string; comment: string; exercises: ReturnType<typeof exercise>[] }

/** By session type. */
const plans: Record<string, Plan | undefined> = {
  tactical: {
    rpePost: 6,
    instructions: 'Moulded boots, the ground is soft.',
    comment: 'Press from the goal kick on. Stop the game when the lines are too far apart.',
    exercises: [
      exercise('Rondo 5 v 2', 12, 7),
      exercise('Build-up against a press', 25, 16),
      exercise('Game 8 v 8', 25, 16),
    ],
  },
  technical: {
    rpePost: 5,
    instructions: 'Be on the pitch ten minutes early.',
    comment: 'Both feet. Watch the first touch.',
    exercises: [exercise('Passing square', 15, 8), exercise('Crossing and finishing', 30, 12)],
  },
  strength: { rpePost: 7, instructions: 'Indoor shoes and a towel.', comment: 'No jumps for Luka.', exercises: [] },
  recovery: {
    rpePost: 2,
    instructions: 'Who played more than an hour goes to the pool.',
    comment: 'Keep it light.',
    exercises: [exercise('Mobility circuit', 20, 20)],
  },
  individual: {
    rpePost: 6,
    instructions: 'Warm up on the bike for ten minutes.',
    comment: 'Add weight only once all repetitions are clean.',
    exercises: [exercise('Core circuit', 15, 1), exercise('Squats and lunges', 25, 1)],
  },
}
/**
 * Stands in for a missing or unlisted session type, so that callers can read the plan's fields
 * without a check.
 */
const noPlan: Plan = { rpePost: 5, instructions: '', comment: '', exercises: [] }

/**
 * The order of the checks matters: a single player's session has no place whatever its type, and
 * strength work goes to the same place for every team.
 */
const findPlaces = ({ teamId, playerId, sessionType }: ClubEvent) => {
  if (playerId) return []
  if (sessionType === 'strength') return ['loc-14']
  return teamId === firstTeamId ? ['loc-11', 'loc-13'] : ['loc-21']
}

/**
 * A single player's session has no staff; the doctor and the assistant coach are listed for the
 * first team only.
 */
const findStaff = ({ teamId, playerId }: ClubEvent) => {
  if (playerId) return []
  return teamId === firstTeamId ? ['u-100', 'u-500', 'u-400'] : ['u-100']
}

const { Present, JustifiedAbsence, UnjustifiedAbsence } = AttendanceStatus

/** What a coach entered afterwards, in step with what the player had answered. */
const enterAttendance = (event: ClubEvent, { playerId, userId, status }: Player): TrainingPlayer => {
  const isUnfit = status === PlayerStatus.Injured || status === PlayerStatus.Sick
  // Comes before the draw, so a player who is unfit or has declined is never entered as present.
  if (isUnfit || event.answers[userId] === PlayerConvocationStatus.Denined)
    return { playerId, status: { status: JustifiedAbsence } }
  // One draw out of 30 settles the rest. 0 is an unexcused absence, 1 to 11 bring a rating, and 1
  // also limits the time to 30. The rating runs from 3 to 5 in steps of a half: a draw of 7 gives
  // 3 + 2 / 2 = 4. From 12 on, rating and duration are null.
  const chance = choose(userId + event.id, 30)
  if (chance === 0) return { playerId, status: { status: UnjustifiedAbsence } }
  return {
    playerId,
    status: { status: Present },
    rating: chance < 12 ? 3 + (chance % 5) / 2 : null,
    duration: chance === 1 ? 30 : null,
  }
}

/**
 * Before the training has ended, everybody in the squad is listed as present; only afterwards are
 * attendance and ratings worked out. The booking starts 30 minutes before the session and ends 15
 * minutes after it.
 */
export const createTrainingDetails = (event: ClubEvent): TrainingDetails => {
  const plan = plans[event.sessionType ?? ''] ?? noPlan
  // Compared as text, which gives the order in time only while both are ISO strings in UTC of the
  // same form.
  const hasPassed = event.endDate < new Date().toISOString()
  // A session for one player has just that player as its squad; otherwise everyone who has the
  // team among his teams belongs to it.
  const squad = players.filter(({ playerId, teams }) =>
    event.playerId ? playerId === event.playerId : teams.some(({ teamId }) => teamId === event.teamId),
  )
  const daysToGame = 6 - new Date(event.startDate).getDay()
  return {
    id: event.id,
    comment: plan.comment,
    playerInstructions: plan.instructions,
    rpePost: plan.rpePost,
    exerciseVisibility: 'all',
    booking: {
      locationIds: findPlaces(event),
      startDate: shift(event.startDate, -30),
      endDate: shift(event.endDate, 15),
    },
    players: squad.map((player) =>
      hasPassed ? enterAttendance(event, player) : { playerId: player.playerId, status: { status: Present } },
    ),
    exercises: plan.exercises.map((entry, order) => ({ ...entry, order })),
    tagIds: event.teamId === firstTeamId && !event.playerId ? [`match-day-${daysToGame}`] : [],
    staffIds: findStaff(event),
  }
}

const remarks = ['Heavy legs today.', 'Felt sharp.', 'A good session, more of that.']

/** What was said after a training about who was there. */
export const createComments = (event: ClubEvent) => {
  const { id, teamId, endDate } = event
  // Nobody comments before the end. Afterwards a draw of 0 out of 4 picks who speaks, and the
  // second filter drops those who were absent.
  if (endDate > new Date().toISOString()) return []
  return players
    .filter((player) => player.teams.some((team) => team.teamId === teamId) && choose(player.userId + id, 4) === 0)
    .filter((player) => enterAttendance(event, player).status?.status === Present)
    .map(({ userId }) => ({ userId, content: remarks[choose(userId + id, remarks.length)] }))
}

/** A training is the whole of it, then its three parts. */
export const createPeriods = ({ id, startDate, endDate }: ClubEvent): TrainingPeriod[] => {
  // A session of 90 minutes has its warm-up from 0 to 15, the main part from 15 to 80 and the
  // cool-down from 80 to 90. The parts join without gaps, and their 900, 3900 and 600 seconds add
  // up to the 5400 of the whole. The main part has a positive length only if the session lasts
  // more than 25 minutes.
  const minutes = (Date.parse(endDate) - Date.parse(startDate)) / 60_000
  const parts: [groupingKey: string, title: string, from: number, to: number][] = [
    ['full', 'Whole session', 0, minutes],
    ['warm-up', 'Warm-up', 0, 15],
    ['main', 'Main part', 15, minutes - 10],
    ['cool-down', 'Cool-down', minutes - 10, minutes],
  ]
  // The position in the list becomes the order, so the whole session comes first with 0. Limits
  // are in minutes from the start, durations in seconds.
  return parts.map(([groupingKey, title, from, to], order) => ({
    id: `${id}-${groupingKey}`,
    title,
    groupingKey,
    order,
    startDate: shift(startDate, from),
    endDate: shift(startDate, to),
    duration: (to - from) * 60,
  }))
}
