/*
 * Serves a club's calendar over HTTP: searches for one or several people, lists of staff, contacts
 * and session types, answers to convocations, and extra events that users create themselves.
 * Searches go through findEvents, which places events in the asked time zone, filters them and
 * lets calendarOf decide what belongs to the person. Answers and extra events are written back to
 * the same events collection that the searches read. The routes that answer a convocation meet in
 * one function, and those for a single extra event rely on a middleware registered just before
 * them.
 */
import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import { type Context, Hono } from 'hono'
import type { CalendarInput } from '#/api/services/calendar'
import type { ExtraEventInput } from '#/features/extra-events/extraEventRecords'
import { CalendarEventTypes, CalendarParentModes, PlayerConvocationStatus } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import { calendarOf } from './calendarOf'
import { footballAccount } from './demo/club'
import { type ClubEvent, formerUserId } from './demo/clubEvents'
import { defaultSessionType, monitoringTypes, sessionTypes } from './demo/eventTypes'
import { translateLabels } from './demo/translations'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'

// The tz() call in placeInZone exists only once the plugins are added, and the timezone plugin
// builds on utc.
dayjs.extend(utc)
dayjs.extend(timezone)

const { Pending, Confirmed, Denined } = PlayerConvocationStatus
const { GameV2, ScoutingEvent, Event, Birthday } = CalendarEventTypes

/** A birthday is the whole day wherever one is; everything else happens at one moment. */
const placeInZone = (event: ClubEvent, zone: string | undefined): ClubEvent => {
  if (event.type !== Birthday || !zone) return event
  // The second argument true keeps the wall-clock time and changes only the zone. On a server
  // running in UTC, a birthday starting 2024-06-11T00:00Z becomes 2024-06-11T04:00:00.000Z for
  // America/New_York, which is midnight there.
  const [startDate, endDate] = [event.startDate, event.endDate].map((date) => dayjs(date).tz(zone, true).toISOString())
  return { ...event, startDate, endDate }
}

const describeSessionTypes = (locale: string | undefined) => ({
  types: translateLabels(sessionTypes, locale),
  defaultId: defaultSessionType,
})

/** Whether the search asks for the event. */
const isWanted = (event: ClubEvent, search: CalendarInput) => {
  const { type, teamId, game, assignment } = event
  const { eventTypes, teamIds, gameContexts, modes, scoutingEventFilters } = search
  // Dates are compared as ISO strings, which sort like the moments they stand for. An event that
  // merely overlaps the period counts. A missing start sets no lower bound, whereas a missing end
  // lets nothing through, because any date is greater than ''.
  if (event.endDate < (search.startDate ?? '') || event.startDate > (search.endDate ?? '')) return false
  // Types must be named: a search without eventTypes finds nothing.
  if (!eventTypes?.includes(type)) return false
  // An event without a team passes whichever teams are asked for, so birthdays or extra events
  // aren't lost by choosing a team.
  if (teamIds && teamId && !teamIds.includes(teamId)) return false
  // Contexts narrow games only, and an empty list means no restriction.
  if (type === GameV2 && gameContexts?.length && game?.context && !gameContexts.includes(game.context)) return false
  if (type !== ScoutingEvent) return true
  // From here on only scouting events are left. The mode isn't stored with the event but follows
  // from whether its assignment has a parent.
  const mode = assignment?.parent ? CalendarParentModes.WithParent : CalendarParentModes.WithoutParent
  const reportType = scoutingEventFilters?.reportType
  return (
    (!modes || modes.some((wanted) => wanted.mode === mode)) && (!reportType || reportType === assignment?.reportType)
  )
}

export const calendarRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const members = createMembers(open)

  // Zones are applied before the filter, so that a birthday is held against the period with its
  // shifted dates. An unknown user gets an empty list rather than an error.
  const findEvents = (userId: string, search: CalendarInput) => {
    const member = members.get(userId)
    const found = member
      ? calendarOf(
          member,
          events
            .all()
            .map((event) => placeInZone(event, search.timezone))
            .filter((event) => isWanted(event, search)),
        )
      : []
    // The describing code sets isUserInvited on extra events alone, so this also drops trainings,
    // games and whatever else lacks the flag.
    return search.invitedEvents ? found.filter(({ additionalData }) => additionalData.isUserInvited) : found
  }

  /** One's own answer to a convocation; nobody answers for others. */
  const answer = (c: Context<SignedIn>, eventId: string, userId: string | undefined, value: string | undefined) => {
    const event = events.get(eventId)
    // Whoever has no entry in the answers gets a 404, even when answering for themselves. As this
    // comes before the 403, only people who were asked learn that the event exists.
    if (!event || !(c.var.userId in event.answers)) return c.notFound()
    if (userId !== c.var.userId) return c.json({ code: 'NOT_YOURS' }, 403)
    if (!isValueInEnum(PlayerConvocationStatus, value)) return c.json({ code: 'INVALID_VALUE' }, 400)
    // The record is replaced as a whole, so both spreads are needed to keep the event's other
    // fields and the other people's answers.
    events.put({ ...event, answers: { ...event.answers, [userId]: value } })
    return c.body(null, 204)
  }
  const answerAsPlayer = async (c: Context<SignedIn>) => {
    const { value } = await readBody<{ value: string }>(c, ['value'])
    // These paths carry a player id while answers are keyed by user id. An unknown player leaves
    // userId undefined, which never equals the signed-in user and so ends as NOT_YOURS for someone
    // who was asked.
    const player = members.all().find(({ playerId }) => playerId === c.req.param('playerId'))
    return answer(c, c.req.param('eventId') ?? '', player?.userId, value)
  }

  const describeExtraEvent = ({ id, label, startDate, endDate, answers, custom }: ClubEvent) => {
    // The owner is kept inside custom and leaves as userId; what remains there is spread into the
    // answer as it was entered.
    const { ownerId, ...details } = custom ?? {}
    return {
      id,
      userId: ownerId,
      title: label,
      startDate,
      endDate,
      ...details,
      invitedUsers: Object.entries(answers).map(([userId, status]) => {
        // A guest who is no longer among the members still appears, with the id and status but no
        // names.
        const { firstName, lastName } = members.get(userId) ?? {}
        return { user: userId === formerUserId ? null : { id: userId, firstName, lastName }, status }
      }),
    }
  }
  /** Whoever is a guest already keeps the answer, unless everybody is asked again. */
  const saveExtraEvent = (id: string, ownerId: string, input: ExtraEventInput, former?: ClubEvent) => {
    const { title, startDate, endDate, invitedUsers = [], resendInvitations, ...rest } = input
    // The id and userId of the body are taken out here. Left in details, they would be stored in
    // custom and overwrite the real ones when describeExtraEvent spreads them.
    const { id: _id, userId: _userId, ...details } = rest
    // With no former answers to look up, each guest falls back to Pending.
    const known = resendInvitations ? {} : former?.answers
    // The owner is removed because the guests are spread after the owner's Confirmed and would
    // replace it. With owner a, invited b, b, a and former answers b Confirmed and c Pending, the
    // result is a Confirmed, b Confirmed; c is gone, having been left out of the new list.
    const guests = [...new Set(invitedUsers)].filter((userId) => userId !== ownerId)
    // Dates are rewritten as ISO strings in UTC, the form on which the comparisons in isWanted
    // depend. An edited event stays in the account it had.
    return events.put({
      id,
      type: Event,
      label: title,
      startDate: new Date(startDate).toISOString(),
      endDate: new Date(endDate).toISOString(),
      accountSubscriptionId: former?.accountSubscriptionId ?? footballAccount,
      answers: { [ownerId]: Confirmed, ...Object.fromEntries(guests.map((id) => [id, known?.[id] ?? Pending])) },
      participation: {},
      custom: { ownerId, ...details },
    })
  }
  // Shared by creating and replacing, since a PUT carries the whole event and not just its
  // changes.
  const requiredOfExtraEvent = ['title', 'startDate', 'endDate']

  return new Hono<SignedIn>()
    .post('/search/users/:userId', async (c) => {
      const search = await readBody<CalendarInput>(c, ['eventTypes', 'startDate', 'endDate'])
      const { userId } = c.req.param()
      return members.maySee(c.var.userId, userId)
        ? c.json(findEvents(userId, search))
        : c.json({ code: 'FORBIDDEN' }, 403)
    })
    .post('/search/calendar/users', async (c) => {
      const { users } = await readBody<{ users: string[] }>(c, ['users'])
      const { type, modes, gameContexts, reportType, ...query } = c.req.query()
      // Query values arrive as plain strings, so lists are split at commas, modes is parsed as
      // JSON and the flag is compared with 'true'. This gives the shape that the POST search
      // receives directly.
      const search = {
        ...query,
        eventTypes: type?.split(','),
        gameContexts: gameContexts?.split(','),
        modes: modes && JSON.parse(modes),
        scoutingEventFilters: reportType ? { reportType } : null,
        invitedEvents: query.invitedEvents === 'true',
      } as CalendarInput
      // People whom the user may not see are left out without an error, unlike in the searches for
      // one person, which answer 403.
      const visible = users.filter((userId) => members.maySee(c.var.userId, userId))
      return c.json({ calendars: Object.fromEntries(visible.map((userId) => [userId, findEvents(userId, search)])) })
    })
    .get('/search/calendar/users/:user', (c) => {
      const { type, ...period } = c.req.query()
      if (!members.maySee(c.var.userId, c.req.param('user'))) return c.json({ code: 'FORBIDDEN' }, 403)
      return c.json(findEvents(c.req.param('user'), { ...period, eventTypes: type?.split(',') } as CalendarInput))
    })
    .get('/search/account-subscriptions/:account/staffs', (c) => {
      // Staff are recognised by having no player id.
      const staffs = members
        .all()
        .filter(
          ({ playerId, accountSubscriptionIds }) =>
            !playerId && accountSubscriptionIds.includes(c.req.param('account')),
        )
      return c.json({ users: staffs.map(({ userId: id, firstName, lastName }) => ({ id, firstName, lastName })) })
    })
    .get('/search/contacts', (c) =>
      c.json(
        members
          .all()
          .filter(({ userId }) => members.maySee(c.var.userId, userId))
          .map(({ userId, playerId, firstName, lastName, email, coachedTeamIds, playedTeamIds }) => ({
            userId,
            firstName,
            lastName,
            email,
            photo: null,
            type: playerId ? 'player' : 'staff',
            teams: [...coachedTeamIds, ...playedTeamIds].map((id) => ({ id })),
          })),
      ),
    )

    .get('/product/account-subscriptions/:account/training-types', (c) =>
      c.json(describeSessionTypes(c.req.query('locale'))),
    )
    .get('/product/training-types', (c) => c.json(describeSessionTypes(c.req.query('locale'))))
    .get('/product/monitoring-event-types', (c) =>
      c.json({ types: translateLabels(monitoringTypes, c.req.query('locale')) }),
    )

    .post('/product/convocations/training/:eventId/player/:playerId', answerAsPlayer)
    .post('/product/convocations/game/:eventId/player/:playerId', answerAsPlayer)
    .post('/product/convocations/event/:eventId/users/:userId', async (c) => {
      const { value } = await readBody<{ value: string }>(c, ['value'])
      return answer(c, c.req.param('eventId'), c.req.param('userId'), value)
    })
    .get(
      '/game/account-subscriptions/:account/context/performance/games/:eventId/userId/:userId/confirm/:isConfirmed',
      (c) => {
        const { eventId, userId, isConfirmed } = c.req.param()
        // Anything but the exact text 'true' counts as a refusal.
        return answer(c, eventId, userId, isConfirmed === 'true' ? Confirmed : Denined)
      },
    )

    .post('/product/calendar-events', async (c) => {
      const input = await readBody<ExtraEventInput>(c, requiredOfExtraEvent)
      return c.json(describeExtraEvent(saveExtraEvent(randomUUID(), c.var.userId, input)), 201)
    })
    .use('/product/calendar-events/:id', async (c, next) => {
      // Runs before the GET, PUT and DELETE below because it is registered ahead of them. Only
      // events with custom count as extra events, so a training or game can't be changed or
      // deleted by its id here.
      const event = events.get(c.req.param('id'))
      if (!event?.custom) return c.notFound()
      // Reading is open to others than the owner; each other method is not.
      if (c.req.method !== 'GET' && event.custom.ownerId !== c.var.userId) return c.json({ code: 'NOT_THE_OWNER' }, 403)
      await next()
    })
    .get('/product/calendar-events/:id', (c) => c.json(describeExtraEvent(events.get(c.req.param('id')) as ClubEvent)))
    .put('/product/calendar-events/:id', async (c) => {
      const input = await readBody<ExtraEventInput>(c, requiredOfExtraEvent)
      const { id } = c.req.param()
      // The middleware has made sure that the signed-in user is the owner, so passing that id on
      // keeps the ownership. The former event supplies the guests' earlier answers.
      return c.json(describeExtraEvent(saveExtraEvent(id, c.var.userId, input, events.get(id))))
    })
    .delete('/product/calendar-events/:id', (c) => {
      events.remove(c.req.param('id'))
      return c.body(null, 204)
    })
}
