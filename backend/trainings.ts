import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import type {
  SelectedExercise,
  TrainingInput,
  TrainingPlayer,
  TrainingSession,
  TrainingUpdateInput,
} from '#/features/training/trainingRecords'
import { AttendanceStatus, CalendarEventTypes, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import { footballAccount } from './demo/club'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import { players } from './demo/players'
import {
  createComments,
  createPeriods,
  createTrainingDetails,
  staffRoles,
  type TrainingDetails,
  trainingTags,
} from './demo/trainings'
import { refuse } from './gameCopies'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'

type Input = TrainingInput & Partial<Pick<TrainingUpdateInput, 'booking'>>
type Booking = TrainingSession['booking']
type PlayerChanges = { attendanceStatus?: TrainingPlayer['status']; rating?: number | null; duration?: number | null }

const team = '/product/football-teams/:team'
const trainings = `${team}/seasons/:season/trainings`
const training = `${trainings}/:training`
const requiredOfTraining = ['date', 'duration', 'players']

const shift = (date: string, minutes: number) => new Date(Date.parse(date) + minutes * 60_000).toISOString()

const areBothBooked = (one: Booking, other: Booking) =>
  one?.locationIds?.some((id) => other?.locationIds?.includes(id)) &&
  (one.startDate ?? '') < (other?.endDate ?? '') &&
  (other?.startDate ?? '') < (one.endDate ?? '')

/** Trainings of the club's teams. The calendar knows when they are and who comes; here is the rest. */
export const trainingRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const changed = open<TrainingDetails>('trainings')
  const squad = open('players', players)
  const members = createMembers(open)

  const getDetails = (event: ClubEvent) => changed.get(event.id) ?? createTrainingDetails(event)

  /** The training that the path names. Players don't find what is hidden from them. */
  const expectTraining = (c: Context<SignedIn>) => {
    const event = events.get(c.req.param('training') ?? '')
    const member = members.get(c.var.userId)
    const isCoach = member?.coachedTeamIds.includes(event?.teamId ?? '')
    const isPlayer = member?.playedTeamIds.includes(event?.teamId ?? '') && !event?.isHidden
    if (event?.type !== CalendarEventTypes.Training || !(isCoach || isPlayer)) throw refuse(404, 'TRAINING_NOT_FOUND')
    return event
  }

  const describe = (event: ClubEvent): TrainingSession => {
    const { tagIds, staffIds, ...details } = getDetails(event)
    return {
      ...details,
      teamId: event.teamId ?? '',
      accountSubscriptionId: event.accountSubscriptionId,
      genericEventId: getGenericId(event.id),
      recurrentEventId: event.seriesId ?? null,
      isPlayerSession: false,
      date: event.startDate,
      duration: (Date.parse(event.endDate) - Date.parse(event.startDate)) / 60_000,
      type: event.sessionType,
      theme: event.label,
      visibleToPlayers: !event.isHidden,
      invitePlayers: Object.keys(event.answers).length > 0,
      questionnaireId: event.questionnaire?.id ?? null,
      mainTheme: null,
      tags: trainingTags.filter(({ taxonomy }) => tagIds.includes(taxonomy.taxonomyId)),
      staff: staffIds.flatMap((id) => {
        const { firstName, lastName } = members.get(id) ?? {}
        return lastName ? { id, firstName, lastName, role: { label: staffRoles[id] ?? null } } : []
      }),
      players: details.players.flatMap((row) => {
        const { userId, firstName, lastName } = squad.get(row.playerId) ?? {}
        return userId ? { ...row, userId, firstName, lastName } : []
      }),
    }
  }

  const placeBooking = ({ booking, date, duration }: Input): Booking =>
    booking && {
      locationIds: booking.locationIds,
      startDate: shift(date, -booking.offsetBeforeInMin),
      endDate: shift(date, duration + booking.offsetAfterInMin),
    }
  const isTaken = (booking: Booking, trainingId: string) =>
    Boolean(booking) &&
    events
      .all()
      .filter(({ id, type }) => type === CalendarEventTypes.Training && id !== trainingId)
      .filter(({ startDate }) => Math.abs(Date.parse(startDate) - Date.parse(booking?.startDate ?? '')) < 86_400_000)
      .some((event) => areBothBooked(getDetails(event).booking, booking))

  /** Keeps what the input leaves out. */
  const save = (teamId: string, input: Input, former?: ClubEvent) => {
    const id = former?.id ?? randomUUID()
    const known = former && getDetails(former)
    const booking = placeBooking(input)
    if (isTaken(booking, id)) throw refuse(409, 'PLACE_TAKEN')
    const exercises = (input.exercises ?? []).map((entry): SelectedExercise => {
      const stored = known?.exercises.find((exercise) => exercise.id === entry.id)
      const parameters = entry.parameters.map(({ parameterId, value }) => ({ parameter: { id: parameterId }, value }))
      return { ...stored, ...entry, parameters }
    })
    changed.put({
      id,
      comment: input.comment,
      playerInstructions: input.playerInstructions,
      location: input.location,
      visioUrl: input.visioUrl,
      templateId: input.templateId,
      rpePost: input.rpePost,
      exerciseVisibility: input.exerciseVisibility,
      booking,
      players: input.players.map((row) => ({
        ...known?.players.find(({ playerId }) => playerId === row.playerId),
        ...row,
      })),
      exercises: input.exercises ? exercises : (known?.exercises ?? []),
      tagIds: input.tagIds ?? [],
      staffIds: input.staffIds ?? [],
    })
    const userIds = input.players.flatMap(({ playerId }) => squad.get(playerId)?.userId ?? [])
    const invited = input.invitePlayers ? userIds : []
    return events.put({
      accountSubscriptionId: footballAccount,
      participation: {},
      ...former,
      id,
      type: CalendarEventTypes.Training,
      label: input.theme ?? '',
      startDate: input.date,
      endDate: shift(input.date, input.duration),
      teamId,
      sessionType: input.type ?? undefined,
      seriesId: input.recurrentEventId ?? former?.seriesId,
      isHidden: input.visibleToPlayers === false,
      answers: Object.fromEntries(
        invited.map((userId) => [userId, former?.answers[userId] ?? PlayerConvocationStatus.Pending]),
      ),
      questionnaire: input.questionnaireId
        ? { id: input.questionnaireId, phases: [QuestionnairePhase.Post] }
        : undefined,
    })
  }

  const remove = ({ id }: ClubEvent) => {
    events.remove(id)
    changed.remove(id)
  }

  const forTeam = createMiddleware<SignedIn>(async (c, next) => {
    const member = members.get(c.var.userId)
    const teamId = c.req.param('team') ?? ''
    const isAllowed =
      member?.coachedTeamIds.includes(teamId) || (c.req.method === 'GET' && member?.playedTeamIds.includes(teamId))
    if (!isAllowed) return c.json({ code: 'FORBIDDEN' }, 403)
    await next()
  })

  return new Hono<SignedIn>()
    .use(`${team}/*`, forTeam)
    .post(trainings, async (c) =>
      c.json(describe(save(c.req.param('team'), await readBody<Input>(c, requiredOfTraining))), 201),
    )
    .get(training, (c) => c.json(describe(expectTraining(c))))
    .put(training, async (c) => {
      const input = await readBody<Input>(c, requiredOfTraining)
      return c.json(describe(save(input.teamId ?? c.req.param('team'), input, expectTraining(c))))
    })
    .patch(training, async (c) => {
      const { visibleToPlayers } = await readBody<{ visibleToPlayers: boolean }>(c, ['visibleToPlayers'])
      events.put({ ...expectTraining(c), isHidden: !visibleToPlayers })
      return c.body(null, 204)
    })
    .delete(training, (c) => {
      remove(expectTraining(c))
      return c.body(null, 204)
    })
    .delete(`${team}/seasons/:season/recurrent-trainings/:series`, (c) => {
      const { team: teamId, series } = c.req.param()
      const today = new Date(new Date().setHours(0, 0, 0, 0)).toISOString()
      const coming = events
        .all()
        .filter((event) => event.seriesId === series && event.teamId === teamId && event.startDate >= today)
      for (const event of coming) remove(event)
      return c.body(null, 204)
    })
    .patch(`${team}/trainings/:training/players/:player`, async (c) => {
      const { attendanceStatus, ...changes } = await readBody<PlayerChanges>(c, [])
      if (attendanceStatus && !isValueInEnum(AttendanceStatus, attendanceStatus.status))
        throw refuse(400, 'INVALID_VALUE')
      const details = getDetails(expectTraining(c))
      const player = details.players.find(({ playerId }) => playerId === c.req.param('player'))
      if (!player) return c.notFound()
      const isAbsent = attendanceStatus && attendanceStatus.status !== AttendanceStatus.Present
      const saved = {
        ...player,
        ...(attendanceStatus !== undefined && { status: attendanceStatus }),
        ...(isAbsent && { duration: null }),
        ...changes,
      }
      changed.put({ ...details, players: details.players.map((row) => (row === player ? saved : row)) })
      return c.body(null, 204)
    })

    .get('/product/account-subscriptions/:account/teamId/:team/eventType/:type', (c) => {
      const staff = members.all().filter(({ coachedTeamIds }) => coachedTeamIds.includes(c.req.param('team')))
      const roles = Object.values(staffRoles).map((title) => [title, { title }])
      return c.json({
        staffs: staff.map(({ userId, firstName, lastName }) => ({
          id: userId,
          firstName,
          lastName,
          roleId: staffRoles[userId],
        })),
        accountRoles: Object.fromEntries(roles),
      })
    })

    .get('/product/training-sessions/:training/convocations', (c) => {
      const { answers } = expectTraining(c)
      return c.json(
        squad
          .all()
          .flatMap(({ playerId, userId }) =>
            answers[userId] ? { footballPlayerId: playerId, invitationStatus: answers[userId] } : [],
          ),
      )
    })
    .get('/product/training-sessions/:training/comments', (c) => {
      const linkTo = (href: string) => ({ _links: { self: { href } } })
      const comments = createComments(expectTraining(c)).map(({ userId, content }) => ({
        content,
        ...linkTo(`/comments/${userId}`),
        _embedded: { 'kv:givenTo': [linkTo(`/users/${userId}`)] },
      }))
      return c.json({ _embedded: { 'kv:comment': comments } })
    })
    .get('/product/account-subscriptions/:account/trainings/:training/periods', (c) =>
      c.json({ periods: createPeriods(expectTraining(c)) }),
    )
}
