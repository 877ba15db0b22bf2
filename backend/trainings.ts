/*
 * Serves the training routes of a demo club with Hono, on top of the records that
 * openTrainingRecords builds from the opened collections and the season's events. Requests below a
 * team's path first pass a middleware that checks the caller's place in that team. Handlers then
 * fetch the session through expectTraining, which checks the caller again, this time against the
 * team stored in the event, so the routes outside the team path are guarded too. What it returns
 * goes on to describe, save, saveExercises, putDetails or remove, and refusals are thrown from
 * there.
 */
import { type Context, Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { AttendanceStatus, CalendarEventTypes, TrainingExerciseVisibility } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import type { ClubEvent } from './demo/clubEvents'
import { getTaxonomyGroup } from './demo/taxonomies'
import { createComments, createPeriods, staffRoles } from './demo/trainings'
import type { OpenCollection } from './records'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { openTrainingRecords, requiredOfSession, type SessionInput } from './trainingRecords'

/**
 * A field that is left out keeps its stored value, while a null in rating or duration replaces it.
 */
type PlayerChanges = { attendanceStatus?: TrainingPlayer['status']; rating?: number | null; duration?: number | null }

const team = '/product/football-teams/:team'
const trainings = `${team}/seasons/:season/trainings`
const training = `${trainings}/:training`

/** Trainings of the club's teams. */
export const trainingRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const { events, squad, members, getDetails, putDetails, describe, save, saveExercises, remove } = openTrainingRecords(
    open,
    season,
  )

  const isCoach = (c: Context<SignedIn>, teamId = '') =>
    members.get(c.var.userId)?.coachedTeamIds.includes(teamId) ?? false

  /** The training that the path names. Players don't find what is hidden from them. */
  const expectTraining = (c: Context<SignedIn>) => {
    const event = events.get(c.req.param('training') ?? '')
    // A hidden session makes this false even for players of its own team. Coaches are judged apart
    // from it, so they still reach the session.
    const isPlayer = members.get(c.var.userId)?.playedTeamIds.includes(event?.teamId ?? '') && !event?.isHidden
    // An unknown id leaves the event undefined, so it fails the type check and ends in the same
    // 404 as an event of another kind or a session of someone else's team.
    if (event?.type !== CalendarEventTypes.Training || !(isCoach(c, event?.teamId) || isPlayer))
      throw refuse(404, 'TRAINING_NOT_FOUND')
    return event
  }

  const forTeam = createMiddleware<SignedIn>(async (c, next) => {
    const teamId = c.req.param('team') ?? ''
    const isPlayer = members.get(c.var.userId)?.playedTeamIds.includes(teamId)
    // A coach passes with any method, a player of the team only with GET. Returning without next()
    // keeps the route's handler from running.
    const isAllowed = isCoach(c, teamId) || (c.req.method === 'GET' && isPlayer)
    if (!isAllowed) return c.json({ code: 'FORBIDDEN' }, 403)
    await next()
  })

  // The middleware has to be registered before the team routes, since Hono runs handlers in the
  // order in which they were added.
  return new Hono<SignedIn>()
    .use(`${team}/*`, forTeam)
    .post(trainings, async (c) =>
      c.json(describe(save(c.req.param('team'), await readBody<SessionInput>(c, requiredOfSession))), 201),
    )
    .get(training, (c) => {
      const session = describe(expectTraining(c))
      // A player still gets the session itself, only with an empty list of exercises.
      const isHidden = session.exerciseVisibility === TrainingExerciseVisibility.Coach && !isCoach(c, session.teamId)
      return c.json(isHidden ? { ...session, exercises: [] } : session)
    })
    .put(training, async (c) => {
      const input = await readBody<SessionInput>(c, requiredOfSession)
      return c.json(describe(save(c.req.param('team'), input, expectTraining(c))))
    })
    .patch(training, async (c) => {
      const { visibleToPlayers } = await readBody<{ visibleToPlayers: boolean }>(c, ['visibleToPlayers'])
      // The body is read first, so nothing is awaited between looking the session up and writing
      // it back. The flag is turned round: visibleToPlayers false is stored as isHidden true, and
      // expectTraining then refuses players.
      events.put({ ...expectTraining(c), isHidden: !visibleToPlayers })
      return c.body(null, 204)
    })
    .delete(training, (c) => {
      remove(expectTraining(c))
      return c.body(null, 204)
    })
    .put(`${training}/exercises`, async (c) => {
      saveExercises(expectTraining(c), await c.req.json())
      return c.body(null, 204)
    })
    .delete(`${team}/seasons/:season/recurrent-trainings/:series`, (c) => {
      const { team: teamId, series } = c.req.param()
      // Midnight in the server's time zone, written in UTC: two hours ahead of UTC, 2 August
      // becomes 2026-08-01T22:00:00.000Z. Start dates in the same format can be compared with it
      // as text. A session from earlier today goes as well, those of past days stay.
      const today = new Date(new Date().setHours(0, 0, 0, 0)).toISOString()
      const coming = events
        .all()
        .filter((event) => event.seriesId === series && event.teamId === teamId && event.startDate >= today)
      // The filter has already made a list of its own, so removing events doesn't disturb the
      // loop.
      for (const event of coming) remove(event)
      return c.body(null, 204)
    })
    .get(`${team}/seasons/:season/training-tags-recommendation`, (c) => {
      const [day] = c.req.query('date')?.split('T') ?? []
      // Days written as YYYY-MM-DD sort as text in the order of time, so the first one left is the
      // nearest. A game on the day itself doesn't count.
      const [nextGame] = events
        .all()
        .filter(({ type, teamId }) => type === CalendarEventTypes.GameV2 && teamId === c.req.param('team'))
        .map(({ startDate }) => startDate.split('T')[0])
        .filter((gameDay) => gameDay > day)
        .sort()
      // Days without a time are parsed as midnight UTC, so the division gives whole days: from
      // 2026-08-05 to a game on 2026-08-08 it is match-day-3. Without a coming game or a date the
      // number is NaN, and the answer is null unless a group has that very name.
      const matchDay = `match-day-${(Date.parse(nextGame) - Date.parse(day)) / 86_400_000}`
      return c.json(getTaxonomyGroup(matchDay) ? [matchDay] : null)
    })
    .patch(`${team}/trainings/:training/players/:player`, async (c) => {
      // The attendance is split off because the player's row keeps it under another name, status.
      const { attendanceStatus, ...changes } = await readBody<PlayerChanges>(c, [])
      if (attendanceStatus && !isValueInEnum(AttendanceStatus, attendanceStatus.status))
        throw refuse(400, 'INVALID_VALUE')
      const details = getDetails(expectTraining(c))
      const player = details.players.find(({ playerId }) => playerId === c.req.param('player'))
      if (!player) return c.notFound()
      const isAbsent = attendanceStatus && attendanceStatus.status !== AttendanceStatus.Present
      // Later spreads win. Any status but Present clears the duration, yet a duration sent in the
      // same request comes last and is kept: an absence sent with 45 stores 45, one sent alone
      // stores null.
      const saved = {
        ...player,
        ...(attendanceStatus !== undefined && { status: attendanceStatus }),
        ...(isAbsent && { duration: null }),
        ...changes,
      }
      // The row is found again by identity, which works because the player was taken from this
      // same array.
      putDetails({ ...details, players: details.players.map((row) => (row === player ? saved : row)) })
      return c.body(null, 204)
    })

    .get('/product/account-subscriptions/:account/teamId/:team/eventType/:type', (c) => {
      const staff = members.all().filter(({ coachedTeamIds }) => coachedTeamIds.includes(c.req.param('team')))
      // A role's title doubles as its key, so the roleId of each staff member, taken from the same
      // staffRoles, can be looked up in accountRoles.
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
      // Answers are kept by user id, while the reply names players, so the squad links the two.
      // Players without an answer are left out.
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
      // Wraps an address in the _links form of HAL, for the comment as well as for the user it is
      // about.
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
