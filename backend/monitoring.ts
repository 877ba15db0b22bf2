/*
 * Lets coaches plan monitoring events for a team and lets its players read those not hidden from
 * them. An event lives in the calendar's collection, while its description is kept in a second one
 * under the same id, so save and remove handle both together. Requests for one event go through
 * expectEvent, which decides whether the viewer finds it and may change it, and describe turns the
 * stored event into the record that is sent.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { MonitoringEventInput, MonitoringEventRecord } from '#/features/training/monitoring/monitoringRecords'
import { CalendarEventTypes } from '#/model/enums'
import { footballAccount } from './demo/club'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import { players } from './demo/players'
import { forms } from './demo/questionnaires'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { shift } from './shift'

/** What a monitoring event has besides its place in the calendar. */
type Details = { id: string; description?: string | null }

const season = '/product/teams/:team/seasons/:season'
const monitoringEvents = `${season}/monitoring-events`
const monitoringEvent = `${monitoringEvents}/:event`
const required = ['title', 'type', 'date', 'duration', 'players']

/** Events at which the players of a team are asked how they are. */
export const monitoringRoutes = (open: OpenCollection, seasonEvents: ClubEvent[]) => {
  const events = open('events', seasonEvents)
  const changed = open<Details>('monitoringEvents')
  const squad = open('players', players)
  const members = createMembers(open)

  // The empty array makes flatMap leave out players of other teams.
  const listTeam = (teamId: string | undefined) =>
    squad.all().flatMap(({ playerId, teams }) => (teams.some((team) => team.teamId === teamId) ? playerId : []))

  const describe = (event: ClubEvent): MonitoringEventRecord => {
    // An event without a list of its own is for the whole team, as it stands at the time of
    // reading.
    const playerIds = event.playerIds ?? listTeam(event.teamId)
    // The duration is not stored but computed from both ends in minutes: 10:00 to 11:30 is
    // 5,400,000 ms, divided by 60,000 gives 90.
    return {
      id: event.id,
      eventId: getGenericId(event.id),
      accountSubscriptionId: event.accountSubscriptionId,
      teamId: event.teamId ?? '',
      title: event.label,
      description: changed.get(event.id)?.description ?? null,
      type: event.sessionType,
      date: event.startDate,
      duration: (Date.parse(event.endDate) - Date.parse(event.startDate)) / 60_000,
      visibleToPlayers: !event.isHidden,
      questionnaireId: event.questionnaire?.id ?? null,
      recurrentEventId: event.seriesId ?? null,
      playerInfos: Object.fromEntries(
        playerIds.flatMap((playerId) => {
          // Players who are no longer in the squad are left out.
          const { userId, firstName, lastName } = squad.get(playerId) ?? {}
          return userId ? [[playerId, { id: userId, firstName, lastName }]] : []
        }),
      ),
    }
  }

  const save = (teamId: string, input: MonitoringEventInput, former?: ClubEvent) => {
    const id = former?.id ?? randomUUID()
    // Several questions may share a phase, so the Set below keeps one of each: phases a, a, b
    // become a, b. An unknown questionnaire gives an empty list.
    const phases = forms.find((form) => form.id === input.questionnaireId)?.questions.map(({ phase }) => phase)
    changed.put({ id, description: input.description })
    // The former event is spread between the defaults and the new values. A changed event thus
    // keeps its answers and participation, a new one starts with empty ones, and the fields after
    // the spread come from the input either way.
    return events.put({
      accountSubscriptionId: footballAccount,
      answers: {},
      participation: {},
      ...former,
      id,
      type: CalendarEventTypes.PlayerMonitoring,
      label: input.title ?? '',
      startDate: input.date,
      endDate: shift(input.date, input.duration),
      teamId,
      sessionType: input.type ?? undefined,
      isHidden: input.visibleToPlayers === false,
      playerIds: input.players,
      questionnaire: input.questionnaireId ? { id: input.questionnaireId, phases: [...new Set(phases)] } : undefined,
    })
  }
  const remove = ({ id }: ClubEvent) => {
    events.remove(id)
    changed.remove(id)
  }

  const isCoach = (c: Context<SignedIn>) =>
    members.get(c.var.userId)?.coachedTeamIds.includes(c.req.param('team') ?? '') ?? false
  const expectCoach = (c: Context<SignedIn>) => {
    if (!isCoach(c)) throw refuse(403, 'FORBIDDEN')
  }
  /** Players don't find what is hidden from them. */
  const expectEvent = (c: Context<SignedIn>) => {
    // An unknown id, an event of another kind and one of another team all end in the same 404. A
    // player who tries to change a visible event gets 403, but 404 for a hidden one, because
    // finding comes before the coach check.
    const event = events.get(c.req.param('event') ?? '')
    const team = c.req.param('team') ?? ''
    const isPlayer = members.get(c.var.userId)?.playedTeamIds.includes(team) && !event?.isHidden
    const isKnown = event?.type === CalendarEventTypes.PlayerMonitoring && event.teamId === team
    if (!isKnown || !(isCoach(c) || isPlayer)) throw refuse(404, 'EVENT_NOT_FOUND')
    if (c.req.method !== 'GET') expectCoach(c)
    return event
  }

  return new Hono<SignedIn>()
    .post(monitoringEvents, async (c) => {
      expectCoach(c)
      return c.json(describe(save(c.req.param('team'), await readBody<MonitoringEventInput>(c, required))), 201)
    })
    .get(monitoringEvent, (c) => c.json(describe(expectEvent(c))))
    .put(monitoringEvent, async (c) => {
      // No separate coach check is needed, since expectEvent makes it for every method but GET.
      const event = expectEvent(c)
      return c.json(describe(save(c.req.param('team'), await readBody<MonitoringEventInput>(c, required), event)))
    })
    .patch(monitoringEvent, async (c) => {
      const { visibleToPlayers } = await readBody<{ visibleToPlayers: boolean }>(c, ['visibleToPlayers'])
      // The flag is stored the other way round, and describe turns it back.
      events.put({ ...expectEvent(c), isHidden: !visibleToPlayers })
      return c.body(null, 204)
    })
    .delete(monitoringEvent, (c) => {
      remove(expectEvent(c))
      return c.body(null, 204)
    })
    .delete(`${season}/recurrent-monitoring-events/:series`, (c) => {
      expectCoach(c)
      const { team, series } = c.req.param()
      // Midnight is local and then written in UTC: at UTC+1, 5 March begins at
      // 2026-03-04T23:00:00.000Z. ISO strings of this form sort by time, so they can be compared
      // as text. Events of today go even if they have begun, those of earlier days stay.
      const today = new Date(new Date().setHours(0, 0, 0, 0)).toISOString()
      const coming = events
        .all()
        .filter(({ seriesId, teamId, startDate }) => seriesId === series && teamId === team && startDate >= today)
      for (const event of coming) remove(event)
      return c.body(null, 204)
    })
}
