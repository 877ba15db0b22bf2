/*
 * Creates, reads, changes and deletes the events that send a scout to watch players. They live in
 * the `events` collection next to the club's other events and are told apart by their
 * `assignment`. Creating and replacing share `save`, while the PATCH routes change parts of the
 * assignment only. Routes for an existing event go through `expectEvent` before they touch the
 * record.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { ScoutEventInput } from '#/features/scouting-events/wizard/scoutEventForm'
import { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import type { ClubEvent } from './demo/clubEvents'
import { describeScoutEvent } from './describeScoutEvent'
import { openGameCopies } from './gameCopies'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const path = '/scouting/account-subscriptions/:account/events'

/** Whom scouts are sent to watch. */
export const scoutingEventRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const { describeUser, findWithGenericId } = openGameCopies(open, season)

  // An event of another account, or one without an assignment, is answered like one that doesn't
  // exist. The returned copy repeats `assignment` so that its type is no longer optional.
  const expectEvent = (c: Context<SignedIn>) => {
    const event = events.get(c.req.param('event') ?? '')
    if (!event?.assignment || event.accountSubscriptionId !== c.req.param('account'))
      throw refuse(404, 'EVENT_NOT_FOUND')
    return { ...event, assignment: event.assignment }
  }

  // With `former` an event is replaced under its id; without it a new one is made.
  const save = async (c: Context<SignedIn>, former?: ReturnType<typeof expectEvent>) => {
    const input = await readBody<ScoutEventInput>(c, ['title', 'event', 'endDate', 'reportType'])
    const account = c.req.param('account') ?? ''
    // An event has one scout: the first is kept and any others are dropped.
    const [scoutId] = input.scouts
    if (!scoutId || !input.event.startDate) throw refuse(400, 'MISSING_FIELDS')
    // The parent is optional, but one that is named must be found, or nothing is saved.
    const game = input.parentId ? findWithGenericId(account, input.parentId)?.game : undefined
    if (input.parentId && !game) throw refuse(404, 'GAME_NOT_FOUND')
    // The three statuses are stored directly in the assignment, where the status route can change
    // them; the rest of the travel data goes into its details.
    const { ticketStatus, accommodationStatus, travelStatus, ...travelInformations } = input.travelInformations ?? {}
    // The order matters: empty answers and participation are defaults, `former` brings back the
    // existing ones, and the input then overrides the rest. The assignment is built anew rather
    // than merged, so a status missing from the input becomes null even if it was set before.
    const saved = events.put({
      answers: {},
      participation: {},
      ...former,
      id: former?.id ?? randomUUID(),
      type: CalendarEventTypes.ScoutingEvent,
      label: input.title,
      startDate: input.event.startDate,
      endDate: input.endDate,
      accountSubscriptionId: account,
      questionnaire: input.questionnaireId
        ? { id: input.questionnaireId, phases: [QuestionnairePhase.Post] }
        : undefined,
      assignment: {
        scoutId,
        reportType: input.reportType ?? null,
        taskStatus: input.taskStatus ?? null,
        validationStatus: input.validationStatus ?? null,
        ticketStatus: ticketStatus ?? null,
        accommodationStatus: accommodationStatus ?? null,
        travelStatus: travelStatus ?? null,
        observedUserIds: input.observedPlayers,
        parent: game && { id: game.eventId, groupingId: game.event.id, label: game.event.title ?? '' },
        details: {
          level: input.level,
          playersAssignmentMode: input.playersAssignmentMode,
          eventLocation: input.eventLocation,
          links: input.links,
          travelInformations,
        },
      },
    })
    return c.json(describeScoutEvent(saved, describeUser), former ? 200 : 201)
  }

  // The wildcard in Hono also covers the path without a further segment, so creating an event
  // passes the same check.
  return new Hono<SignedIn>()
    .use(`${path}/*`, refuseStrangers(open))
    .post(path, (c) => save(c))
    .get(`${path}/:event`, (c) => c.json(describeScoutEvent(expectEvent(c), describeUser)))
    .put(`${path}/:event`, (c) => save(c, expectEvent(c)))
    .patch(`${path}/:event`, async (c) => {
      const { observedPlayers } = await readBody<{ observedPlayers: string[] }>(c, ['observedPlayers'])
      const event = expectEvent(c)
      // Both spreads are needed, since `put` replaces the whole record: they keep the event's
      // other fields and the rest of the assignment.
      events.put({ ...event, assignment: { ...event.assignment, observedUserIds: observedPlayers } })
      return c.body(null, 204)
    })
    .patch(`${path}/:event/status`, async (c) => {
      const event = expectEvent(c)
      const changes = Object.entries(await readBody<Record<string, { value: unknown }>>(c, []))
      // Unwraps each entry: `{"taskStatus": {"value": "done"}}` becomes `{taskStatus: "done"}`.
      // Statuses that aren't sent keep their value.
      const statuses = Object.fromEntries(changes.map(([key, { value }]) => [key, value]))
      events.put({ ...event, assignment: { ...event.assignment, ...statuses } })
      return c.body(null, 204)
    })
    .delete(`${path}/:event`, (c) => {
      // The id comes from the checked event, so a missing one ends in 404 before anything is
      // removed.
      events.remove(expectEvent(c).id)
      return c.body(null, 204)
    })
}
