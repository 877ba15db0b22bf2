/*
 * Joins two records that share an id: the calendar event with times, people and answers, and the
 * training details with booking, exercises and notes. Reading merges both into the session that
 * the app expects, and details that were never saved are created from the event. Saving first
 * checks that the place is free, then writes the details and after them the event. Removing takes
 * both away.
 */
import { randomUUID } from 'node:crypto'
import type { TrainingExerciseInput } from '#/api/services/exercises'
import type {
  PlayerSessionInput,
  SelectedExercise,
  TrainingInput,
  TrainingSession,
  TrainingUpdateInput,
} from '#/club/training/trainingRecords'
import { CalendarEventTypes, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import { footballAccount } from './demo/club'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import { players } from './demo/players'
import { describeTag, getTaxonomyGroup } from './demo/taxonomies'
import { createTrainingDetails, staffRoles, type TrainingDetails } from './demo/trainings'
import { describeSelectedExercise } from './exercises'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuse } from './requests'
import { shift } from './shift'

/** What saves a team's training or a player's own session. */
export type SessionInput = (TrainingInput | PlayerSessionInput) & Partial<Pick<TrainingUpdateInput, 'booking'>>
type Booking = TrainingSession['booking']

/**
 * Saving can't do without these: date and duration give the end, and the players are gone through
 * without a check.
 */
export const requiredOfSession = ['date', 'duration', 'players']

/**
 * Two bookings clash when they share a place and their times overlap. ISO times in the same format
 * sort as text. The comparison is strict, so 10:00 to 11:00 and 11:00 to 12:00 may share a place;
 * a booking without places never clashes.
 */
const areBothBooked = (one: Booking, other: Booking) =>
  one?.locationIds?.some((id) => other?.locationIds?.includes(id)) &&
  (one.startDate ?? '') < (other?.endDate ?? '') &&
  (other?.startDate ?? '') < (one.endDate ?? '')

/** Trainings and players' own sessions. The calendar knows when they are and who comes; here is the rest. */
export const openTrainingRecords = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  // Opened without initial data: it holds only the details that were put here, and getDetails
  // fills the gap for other events.
  const changed = open<TrainingDetails>('trainings')
  const squad = open('players', players)
  const members = createMembers(open)

  const getDetails = (event: ClubEvent) => changed.get(event.id) ?? createTrainingDetails(event)

  const describe = (event: ClubEvent): TrainingSession => {
    // The ids of tags and staff are kept apart from the spread, because the session carries
    // described tags and people in their place.
    const { tagIds, staffIds, ...details } = getDetails(event)
    return {
      ...details,
      teamId: event.teamId ?? '',
      accountSubscriptionId: event.accountSubscriptionId,
      genericEventId: getGenericId(event.id),
      recurrentEventId: event.seriesId ?? null,
      isPlayerSession: event.type === CalendarEventTypes.PlayerSession,
      date: event.startDate,
      duration: (Date.parse(event.endDate) - Date.parse(event.startDate)) / 60_000,
      type: event.sessionType,
      theme: event.label,
      visibleToPlayers: !event.isHidden,
      invitePlayers: Object.keys(event.answers).length > 0,
      questionnaireId: event.questionnaire?.id ?? null,
      mainTheme: null,
      tags: tagIds.filter(getTaxonomyGroup).map(describeTag),
      staff: staffIds.flatMap((id) => {
        // Somebody who is no longer found is dropped by the empty list instead of appearing
        // without a name.
        const { firstName, lastName } = members.get(id) ?? {}
        return lastName ? { id, firstName, lastName, role: { label: staffRoles[id] ?? null } } : []
      }),
      exercises: details.exercises.map((entry) => describeSelectedExercise(open, entry)),
      players: details.players.flatMap((row) => {
        // The same holds for players who have left the squad; their rows stay in the stored
        // details.
        const { userId, firstName, lastName } = squad.get(row.playerId) ?? {}
        return userId ? { ...row, userId, firstName, lastName } : []
      }),
    }
  }

  // Widens the session by the offsets, in minutes: 10:00 for 90 minutes, with 15 before and 30
  // after, books 09:45 to 12:00. Without a booking there is nothing to place.
  const placeBooking = ({ booking, date, duration }: SessionInput): Booking =>
    booking && {
      locationIds: booking.locationIds,
      startDate: shift(date, -booking.offsetBeforeInMin),
      endDate: shift(date, duration + booking.offsetAfterInMin),
    }
  // A training must not clash with its own former booking, so its id is left out. Only trainings
  // that start less than a day from the booking's start are compared, and players' own sessions
  // don't block a place.
  const isTaken = (booking: Booking, trainingId: string) =>
    Boolean(booking) &&
    events
      .all()
      .filter(({ id, type }) => type === CalendarEventTypes.Training && id !== trainingId)
      .filter(({ startDate }) => Math.abs(Date.parse(startDate) - Date.parse(booking?.startDate ?? '')) < 86_400_000)
      .some((event) => areBothBooked(getDetails(event).booking, booking))

  /** The titles are kept as well: an exercise may be deleted from the library. */
  const toExercises = (input: TrainingExerciseInput[], known: SelectedExercise[] = []) =>
    input.map(({ parameters, ...entry }): SelectedExercise => {
      // An exercise that the session already had is described from its stored entry, found by id;
      // a new one from the input itself.
      const { title, base } = describeSelectedExercise(open, known.find(({ id }) => id === entry.id) ?? entry)
      return {
        title,
        base,
        ...entry,
        parameters: parameters.map(({ parameterId: id, value }) => ({ parameter: { id }, value })),
      }
    })
  // Changes nothing but the exercises. The first time, this also stores the details that were
  // created from the event, which from then on are read from the collection.
  const saveExercises = (event: ClubEvent, exercises: TrainingExerciseInput[]) => {
    const details = getDetails(event)
    return changed.put({ ...details, exercises: toExercises(exercises, details.exercises) })
  }

  /** Keeps what the input leaves out. A player's own session has his id. */
  const save = (teamId: string, input: SessionInput, former?: ClubEvent, playerId = former?.playerId) => {
    // An existing event keeps its id, so both records are overwritten; a new one gets an id that
    // both share.
    const id = former?.id ?? randomUUID()
    const known = former && getDetails(former)
    const booking = placeBooking(input)
    // Refused before anything is written, so a taken place leaves the event and its details as
    // they were.
    if (isTaken(booking, id)) throw refuse(409, 'PLACE_TAKEN')
    // Each player's row is laid over his former one, so fields that the input doesn't mention
    // survive. Left-out exercises stay as they were, and an rpePost of 0 or one that isn't a
    // number becomes null.
    changed.put({
      id,
      comment: input.comment,
      playerInstructions: input.playerInstructions,
      location: input.location,
      visioUrl: input.visioUrl,
      templateId: input.templateId,
      rpePost: Number(input.rpePost) || null,
      exerciseVisibility: input.exerciseVisibility,
      booking,
      players: input.players.map((row) => ({
        ...known?.players.find(({ playerId }) => playerId === row.playerId),
        ...row,
      })),
      exercises: input.exercises ? toExercises(input.exercises, known?.exercises) : (known?.exercises ?? []),
      tagIds: input.tagIds ?? [],
      staffIds: input.staffIds ?? [],
    })
    // Answers are kept by user id while the input names player ids, so they are translated here; a
    // player unknown to the squad gets no invitation.
    const userIds = input.players.flatMap(({ playerId }) => squad.get(playerId)?.userId ?? [])
    const invited = input.invitePlayers ? userIds : []
    // The order decides: the defaults yield to the former event, and the input overrides both.
    // Somebody invited again keeps his answer and a newcomer starts as pending, while the answer
    // of anyone no longer invited is dropped.
    return events.put({
      accountSubscriptionId: footballAccount,
      participation: {},
      ...former,
      id,
      type: playerId ? CalendarEventTypes.PlayerSession : CalendarEventTypes.Training,
      playerId,
      label: input.theme ?? '',
      startDate: input.date,
      endDate: shift(input.date, input.duration),
      teamId,
      sessionType: input.type ?? undefined,
      seriesId: input.recurrentEventId ?? former?.seriesId,
      isHidden: input.visibleToPlayers === false,
      playerIds: input.players.length > 0 ? input.players.map((row) => row.playerId) : undefined,
      answers: Object.fromEntries(
        invited.map((userId) => [userId, former?.answers[userId] ?? PlayerConvocationStatus.Pending]),
      ),
      questionnaire: input.questionnaireId
        ? { id: input.questionnaireId, phases: [QuestionnairePhase.Post] }
        : undefined,
    })
  }

  // Both records go, since details left behind would belong to no event.
  const remove = ({ id }: ClubEvent) => {
    events.remove(id)
    changed.remove(id)
  }

  return { events, squad, members, getDetails, putDetails: changed.put, describe, save, saveExercises, remove }
}
