/*
 * Serves dashboards and the reports made of them: one group of routes delivers the page and its
 * script, the other answers with the data. The collections opened at the top of dashboardRoutes
 * are the state its handlers share. A handler looks up its record through one of the expect
 * helpers, which throw a refusal when the user may not go on, then answers with a described copy
 * or puts a changed copy back. Seeing a report depends on the role worked out by roleOf, while
 * making one depends on the modules stored with the person.
 */
import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Context, Hono } from 'hono'
import type { SharingInput } from '#/api/services/notes'
import type { SnapshotSearch } from '#/api/services/performance'
import type { SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import type { SnapshotSearchFilters } from '#/club/performance/snapshotFilters'
import type { SharingPerson } from '#/club/sharing/sharingRecords'
import type { CreateSnapshotInput } from '#/features/performance/creation/snapshotInputs'
import {
  AclModule,
  DashboardSnapshotEntityType,
  EntityVisibilityFilter,
  IndicatorCategorySource,
  NotificationClickAction,
  ReportFlowMode,
  SharingRole,
} from '#/model/enums'
import { bundlePage, pages } from './bundlePage'
import { openFigures } from './dashboardFigures'
import { people } from './demo/club'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import {
  type ClubDashboard,
  type ClubSnapshot,
  computedFigures,
  createSnapshots,
  dashboards,
  observationFlow,
  reportedForms,
} from './demo/dashboards'
import { scoutingGroups } from './demo/notes'
import { createMembers } from './members'
import type { ReportActions } from './pages/reportChoices'
import type { createPushService } from './push'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { openReportData } from './reportData'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

/** The page of a dashboard or a report. It holds nothing: the app tells it who asks. */
export const dashboardPageRoutes = () => {
  const show = (c: Context) => {
    // Whatever is not named here is blocked by default-src 'none'. Scripts and requests are
    // limited to the page's own origin, so an image, a font or an inline script added to the page
    // stays blocked until this policy names it.
    c.header(
      'content-security-policy',
      "default-src 'none'; script-src 'self'; style-src 'unsafe-inline'; connect-src 'self'",
    )
    // Read again on each request, so a changed HTML file shows without a restart, unlike the
    // script below.
    return c.html(readFileSync(join(pages, 'dashboard.html'), 'utf8'))
  }
  // Keeps the promise instead of the finished text, so requests that arrive while the first
  // bundling still runs wait for the same one.
  let script: Promise<string> | undefined
  return new Hono()
    .get('/app/view/:dashboard', show)
    .get('/snapshots/:snapshot', show)
    .get('/dashboard.js', async (c) => {
      script ??= bundlePage('dashboard')
      return c.body(await script, 200, { 'content-type': 'text/javascript' })
    })
}

const account = '/performance/account-subscriptions/:account'

type ComputeInput = { links: SnapshotLinkedEntity[]; dashboardId: string }
/**
 * The part of a person's rights that expectCreator reads. Person.acls is typed as unknown[], so
 * this shape is asserted there and not checked by the compiler.
 */
type StoredRights = { accountSubscriptionId: string; accountAcls?: string[]; teams?: { modules: string[] }[] }
/**
 * The satisfies clause makes the compiler reject a name that CreateSnapshotInput lacks. Both the
 * single and the group route use this list, so they ask for the same fields.
 */
const requiredOfReport = ['title', 'dashboardId', 'data'] satisfies (keyof CreateSnapshotInput)[]

/** Dashboards, and the reports that were made of them. */
export const dashboardRoutes = (
  open: OpenCollection,
  season: ClubEvent[],
  notify: ReturnType<typeof createPushService>['send'],
) => {
  const members = createMembers(open)
  const all = open('dashboards', dashboards)
  // The demo reports are created against the moment the routes are set up, not against the time of
  // a request.
  const snapshots = open('snapshots', createSnapshots(season, new Date()))
  const groups = open('scoutingGroups', scoutingGroups)
  const computeFigures = openFigures(open, season)
  const reportData = openReportData(open, season)
  const persons = open('people', people)
  const events = open('events', season)
  /** Dashboards whose last report failed. */
  const busy = new Set<string>()

  // An unknown user still gives a person with an id and no names, so a report can be described
  // after its owner or a reader has left the members.
  const nameOf = (userId: string): SharingPerson => {
    const { firstName, lastName } = members.get(userId) ?? {}
    return { id: userId, firstName, lastName }
  }
  // Gives the strongest role a user has on a report, or undefined when it is neither theirs nor
  // shared with them; callers read undefined as no access.
  const roleOf = (userId: string, { ownerId, users, groups: shared }: ClubSnapshot) => {
    if (ownerId === userId) return SharingRole.Editor
    const shares = [
      ...users.filter((share) => share.userId === userId),
      ...shared.filter(({ groupId }) => groups.get(groupId)?.userIds.includes(userId)),
    ]
    // Direct shares come before group shares, but Editor wins wherever it stands. A user who is
    // Viewer directly and Editor through a group gets Editor; without any Editor share the first
    // role in the list counts.
    return shares.some(({ role }) => role === SharingRole.Editor) ? SharingRole.Editor : shares[0]?.role
  }
  // connectedUserRole is the role of the person asking, so the same report is described
  // differently to different users.
  const describeSharing = (userId: string, snapshot: ClubSnapshot) => ({
    owner: nameOf(snapshot.ownerId),
    users: snapshot.users.map(({ userId: id, role }) => ({ user: nameOf(id), role })),
    groups: snapshot.groups.map(({ groupId: id, role }) => ({
      group: { id, name: groups.get(id)?.name ?? '' },
      role,
    })),
    connectedUserRole: roleOf(userId, snapshot),
  })
  // Picks the fields by name, so charts, period and team stay out of lists. The ids in readBy
  // shrink to one flag about the asking user.
  const describe = (userId: string, snapshot: ClubSnapshot) => {
    const { id, title, dashboardId, createdAt, statusId, mode, reportFlowId, isDraft, links, readBy } = snapshot
    const flow = { statusId, mode, reportFlowId, isDraft }
    const sharing = describeSharing(userId, snapshot)
    return { id, title, dashboardId, createdAt, ...flow, links, sharing, read: readBy.includes(userId) }
  }
  // Takes favoriteOf out and answers with a flag, so nobody learns who else marked the dashboard.
  // The charts are left out too; they are served by the figures route.
  const describeDashboard = (userId: string, { favoriteOf, charts, ...dashboard }: ClubDashboard) => ({
    ...dashboard,
    isFavorite: favoriteOf.includes(userId),
  })

  // Builds the test for one search. Each condition passes when its filter is absent, and a report
  // has to pass all of them.
  const isFound = (userId: string, filters: Partial<SnapshotSearchFilters>) => (snapshot: ClubSnapshot) => {
    const { visibilityFilter, range, read, statusIds, dashboardId, contexts, types, entity, isDraft, flowMode } =
      filters
    // Contexts, types and mode belong to the dashboard, not to the report. If the dashboard no
    // longer exists, a report fails as soon as one of these three filters is set.
    const dashboard = all.get(snapshot.dashboardId)
    const isOwn = snapshot.ownerId === userId
    // The range includes both ends and compares text, which follows time as long as both sides are
    // ISO strings of the same form. The read and isDraft filters are compared with undefined
    // because false is a real choice: read set to false finds the unread reports.
    return (
      (visibilityFilter !== EntityVisibilityFilter.Mine || isOwn) &&
      (visibilityFilter !== EntityVisibilityFilter.Shared || !isOwn) &&
      (!range || (snapshot.createdAt >= range.startDate && snapshot.createdAt <= range.endDate)) &&
      (read === undefined || snapshot.readBy.includes(userId) === read) &&
      (!statusIds || statusIds.includes(snapshot.statusId ?? '')) &&
      (!dashboardId || snapshot.dashboardId === dashboardId) &&
      (!contexts || contexts.some((context) => dashboard?.contexts?.some((offered) => offered === context))) &&
      (!types || types.some((type) => type === dashboard?.type)) &&
      (!filters.mode || dashboard?.mode === filters.mode) &&
      (!entity || snapshot.links.some(({ id, type }) => id === entity.id && type === entity.type)) &&
      (isDraft === undefined || snapshot.isDraft === isDraft) &&
      (!flowMode || snapshot.mode === flowMode)
    )
  }
  /** `isOfAccount` narrows down what the user may see anyway. */
  const search = async (c: Context<SignedIn>, isOfAccount: (snapshot: ClubSnapshot) => boolean) => {
    const { filters, pagination } = await readBody<SnapshotSearch>(c, ['filters', 'pagination'])
    const { userId } = c.var
    // The role check comes before the filters, so the total below counts only reports this user
    // may open. The newest come first.
    const found = snapshots
      .all()
      .filter((snapshot) => isOfAccount(snapshot) && roleOf(userId, snapshot))
      .filter(isFound(userId, filters))
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt))
    // With an offset of 20 and a limit of 10 this takes the 21st to the 30th report. The total is
    // still the length of the whole list, so the caller can work out how many pages there are.
    const page = found.slice(pagination.offset, pagination.offset + pagination.limit)
    // Sends each dashboard once, however many reports on the page use it, and leaves out those
    // that no report on the page needs.
    const used = all.all().filter(({ id }) => page.some(({ dashboardId }) => dashboardId === id))
    return c.json({
      snapshots: page.map((snapshot) => describe(userId, snapshot)),
      dashboards: used.map(({ id: dashboardId, label, type, mode }) => ({ dashboardId, label, type, mode })),
      pagination: { ...pagination, total: found.length },
    })
  }
  // Finds the report named in the path or throws. A report that does not exist, is not shared with
  // the user or belongs to another account gets the same 404, so the answer does not reveal which
  // it was.
  const expect = (c: Context<SignedIn>, least: SharingRole = SharingRole.Viewer): ClubSnapshot => {
    const snapshot = snapshots.get(c.req.param('snapshot') ?? '')
    const role = snapshot && roleOf(c.var.userId, snapshot)
    // Applies only where the path names an account. The figures route has no such part, and there
    // the role alone decides.
    const isElsewhere = c.req.param('account') && snapshot?.accountSubscriptionId !== c.req.param('account')
    if (!snapshot || !role || isElsewhere) throw refuse(404, 'SNAPSHOT_NOT_FOUND')
    // The user can already see the report at this point, so a role that is too weak gets a 403
    // instead of a 404.
    if (least === SharingRole.Editor && role !== least) throw refuse(403, 'FORBIDDEN')
    return snapshot
  }
  // Stricter than asking for the Editor role: somebody with whom the report is shared as Editor
  // passes expect but is refused here. Deleting, sharing and submitting a draft go through this.
  const expectOwn = (c: Context<SignedIn>): ClubSnapshot => {
    const snapshot = expect(c)
    if (snapshot.ownerId !== c.var.userId) throw refuse(403, 'FORBIDDEN')
    return snapshot
  }
  // Takes the id from the path unless the caller passes one, as the creation routes do with the id
  // from the body.
  const expectDashboard = (c: Context<SignedIn>, id = c.req.param('dashboard')): ClubDashboard => {
    const dashboard = all.get(id ?? '')
    // Members with a playerId are refused before the lookup result matters, so they get a 403
    // whether or not the dashboard exists.
    if (members.get(c.var.userId)?.playerId) throw refuse(403, 'FORBIDDEN')
    if (!dashboard || dashboard.accountSubscriptionId !== c.req.param('account'))
      throw refuse(404, 'DASHBOARD_NOT_FOUND')
    return dashboard
  }
  // Collects the modules of the account itself and of its teams. One of the two creating modules
  // is enough, even if it comes from a single team; rights in another account do not count.
  const expectCreator = (c: Context<SignedIn>) => {
    const acls = (persons.get(c.var.userId)?.acls ?? []) as StoredRights[]
    const rights = acls.find(({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account'))
    const modules = [...(rights?.accountAcls ?? []), ...(rights?.teams ?? []).flatMap((team) => team.modules)]
    const creating: string[] = [AclModule.PerformanceBi, AclModule.PerformanceBiAdmin]
    if (!modules.some((module) => creating.includes(module))) throw refuse(403, 'FORBIDDEN')
  }
  /** The staff do more with the reports of games than read them. */
  const listActions = (c: Context<SignedIn>, snapshot: ClubSnapshot): ReportActions | undefined => {
    const { links, dashboardId, statusId } = snapshot
    const event = events.get(links.find(({ type }) => type === DashboardSnapshotEntityType.GameV2)?.id ?? '')
    // Without an answer here the actions field drops out of the JSON. It takes a report of the
    // game dashboard, a linked game that can still be found and the Editor role.
    if (dashboardId !== 'dashboard-game' || !event || roleOf(c.var.userId, snapshot) !== SharingRole.Editor) return
    const { label, startDate: date, type, questionnaire } = event
    // Events are looked up by their plain id, but the answers are addressed by the generic id,
    // which also takes in the game's context.
    const eventId = getGenericId(event.id, event.game?.context)
    const answers = { eventId, label, date, type, questionnaire, phases: questionnaire?.phases }
    return { dashboardId: 'dashboard-season', statusId, answers }
  }
  const create = (c: Context<SignedIn>, input: CreateSnapshotInput) => {
    const { title, links, statusId, sharing } = input
    const account = c.req.param('account') ?? ''
    // There may be no matching event. The report then has no team, and its period starts and ends
    // at the moment of creation.
    const event = reportData.findEvent(account, links)
    const now = new Date().toISOString()
    const { userId } = c.var
    // The dashboard is checked and the data parsed while this argument is being built, so a
    // refusal or malformed JSON throws before anything is stored. Links without a type are
    // dropped, and the others get the event's team. The creator is in readBy from the start, so
    // their own report is not unread for them. The charts are drawn once and kept with the report.
    const snapshot = snapshots.put({
      id: randomUUID(),
      accountSubscriptionId: account,
      title,
      dashboardId: expectDashboard(c, input.dashboardId ?? '').id,
      statusId,
      createdAt: now,
      mode: ReportFlowMode.Manual,
      isDraft: false,
      links: links.flatMap(({ id, type, label, startDate }) =>
        type ? [{ id, type, label, date: startDate, teamId: event?.teamId }] : [],
      ),
      ownerId: userId,
      readBy: [userId],
      users: sharing.users,
      groups: [],
      period: { startDate: event?.startDate ?? now, endDate: event?.endDate ?? now },
      teamId: event?.teamId,
      charts: reportData.draw(JSON.parse(input.data)),
    })
    // Carries the id of the new report, so that a click on the message can lead to it.
    const data = { categoryId: NotificationClickAction.OpenDashboardSnapshot, id: snapshot.id, snapshotTitle: title }
    for (const reader of snapshot.users) notify(reader.userId, { title: 'New report', body: title, data })
    return describe(userId, snapshot)
  }
  // Without a context in the query all dashboards of the account are listed. With one, a dashboard
  // that offers no contexts is left out.
  const listOfAccount = (c: Context<SignedIn>) => {
    const { context } = c.req.query()
    return all
      .all()
      .filter(({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account'))
      .filter(({ contexts }) => !context || contexts?.some((offered) => offered === context))
  }

  // The order matters, because Hono runs matching handlers as they were registered:
  // refuseStrangers has to stand before the account routes it guards. The two routes above it do
  // not match its path and rely on the role, and the last two lie outside the prefix and therefore
  // name it themselves.
  return new Hono<SignedIn>()
    .post('/performance/search-snapshots', (c) => search(c, () => true))
    .get('/performance/snapshots/:snapshot/figures', (c) => {
      const snapshot = expect(c)
      const { accountSubscriptionId, dashboardId, period, teamId, readBy, title, links } = snapshot
      // Opening the figures is what marks a report as read. Nothing is written when the user is
      // already in the list, so an id is not added twice.
      if (!readBy.includes(c.var.userId)) snapshots.put({ ...snapshot, readBy: [...readBy, c.var.userId] })
      const search = { accountSubscriptionId, teamId, ...period }
      // Charts stored with the report win, so it keeps the figures it was made with. A report
      // without them is computed now, over its own period and team.
      const charts = snapshot.charts ?? computeFigures(all.get(dashboardId)?.charts ?? [], search)
      return c.json({ title, charts, links, actions: listActions(c, snapshot), ...period })
    })
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/dashboard/list`, (c) =>
      c.json(listOfAccount(c).map((dashboard) => describeDashboard(c.var.userId, dashboard))),
    )
    .get(`${account}/dashboards/list/light`, (c) =>
      c.json(
        listOfAccount(c).map(({ id, label, type, mode, favoriteOf }) => ({
          ...{ id, label, type, mode },
          isFavorite: favoriteOf.includes(c.var.userId),
        })),
      ),
    )
    .get(`${account}/dashboard/:dashboard`, (c) => c.json(describeDashboard(c.var.userId, expectDashboard(c))))
    .get(`${account}/dashboard/:dashboard/figures`, (c) => {
      const { label, charts } = expectDashboard(c)
      const { startDate, endDate, teamId } = c.req.query()
      const period = { startDate, endDate }
      const search = { accountSubscriptionId: c.req.param('account'), teamId, ...period }
      // The same fields as the figures of a report, except for the actions. There is no report
      // here, so there are no links either.
      return c.json({ title: label, charts: computeFigures(charts, search), links: [], ...period })
    })
    .post(`${account}/dashboard/:dashboard/favorite/toggle`, (c) => {
      const dashboard = expectDashboard(c)
      const { userId } = c.var
      const others = dashboard.favoriteOf.filter((id) => id !== userId)
      // Tells the state before the toggle. With two users in the list, removing the asking one
      // leaves one, and 1 < 2 means it was a favorite and now goes. Asked again, 1 < 1 is false
      // and the user is added.
      const isFavorite = others.length < dashboard.favoriteOf.length
      all.put({ ...dashboard, favoriteOf: isFavorite ? others : [...others, userId] })
      return c.body(null, 204)
    })
    .post(`${account}/search-indicators`, async (c) => {
      const { indicatorCategoryIds } = await readBody<{ indicatorCategoryIds: string[] }>(c, ['indicatorCategoryIds'])
      const { Collected, Computed } = IndicatorCategorySource
      // An id that is not among the computed figures is answered as collected, also when nobody
      // knows it.
      return c.json({
        indicatorCategories: indicatorCategoryIds.map((id) => ({
          id,
          source: computedFigures.includes(id) ? Computed : Collected,
        })),
      })
    })
    .post(`${account}/snapshot-generation/compute`, async (c) => {
      expectCreator(c)
      const { links, dashboardId } = await readBody<ComputeInput>(c, ['links', 'dashboardId'])
      const { id, ui, secondsToCompute = 0, isOftenBusy } = expectDashboard(c, dashboardId)
      // Set.delete returns true only if the id was there. The first request for such a dashboard
      // therefore marks it and gets a 503, the next clears the mark and is computed, and the one
      // after that fails again. The marks are kept per dashboard, not per user.
      if (isOftenBusy && !busy.delete(id)) {
        busy.add(id)
        return c.json({ code: 'BUSY' }, 503)
      }
      // Holds the answer back for the time the dashboard claims to need; without a value the delay
      // is zero.
      await new Promise((resolve) => setTimeout(resolve, secondsToCompute * 1000))
      const event = reportData.findEvent(c.req.param('account'), links)
      // The ui of a dashboard is JSON text, and the names of its data sources are handed to
      // compute. It is parsed only if an event was found; no event and no data both end in the 404
      // below.
      const data = event && reportData.compute(event, Object.keys(JSON.parse(ui ?? '').dataSources))
      return data ? c.json(data) : c.json({ code: 'NO_DATA' }, 404)
    })
    .post(`${account}/snapshots`, async (c) => {
      expectCreator(c)
      return c.json(create(c, await readBody<CreateSnapshotInput>(c, requiredOfReport)), 201)
    })
    .post(`${account}/snapshots-group`, async (c) => {
      expectCreator(c)
      const { createDashboardSnapshotInputs: inputs } = await readBody<{
        createDashboardSnapshotInputs: CreateSnapshotInput[]
      }>(c, ['createDashboardSnapshotInputs'])
      // Checks every input before the first is created, so a field missing in the last one leaves
      // none of them stored. An empty title counts as missing as well.
      if (!inputs.every((input) => requiredOfReport.every((field) => input[field]))) throw refuse(400, 'MISSING_FIELDS')
      return c.json(
        inputs.map((input) => create(c, input)),
        201,
      )
    })
    .post(`${account}/search-snapshots`, (c) =>
      search(c, ({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account')),
    )
    .get(`${account}/snapshots/:snapshot`, (c) => c.json(describe(c.var.userId, expect(c))))
    .delete(`${account}/snapshots/:snapshot`, (c) => {
      // The lookup throws for everybody but the owner, so remove is not reached for a report that
      // is only shared.
      snapshots.remove(expectOwn(c).id)
      return c.body(null, 204)
    })
    .put(`${account}/snapshots/:snapshot/unread`, (c) => {
      const snapshot = expect(c)
      // Any role is enough, since this touches only the user's own mark. Opening the figures sets
      // it again.
      snapshots.put({ ...snapshot, readBy: snapshot.readBy.filter((id) => id !== c.var.userId) })
      return c.body(null, 204)
    })
    .put(`${account}/snapshots/:snapshot/sharing`, async (c) => {
      const snapshot = expectOwn(c)
      const { users, groups: shared } = await readBody<SharingInput>(c, ['users', 'groups'])
      // The lists sent replace the stored ones as a whole: a reader who is left out loses that
      // share. The answer is described from the record just stored.
      return c.json(describeSharing(c.var.userId, snapshots.put({ ...snapshot, users, groups: shared })))
    })
    .post(`${account}/snapshot-generation/snapshots/:snapshot/submit-draft`, (c) => {
      const snapshot = expectOwn(c)
      // A report can be submitted once; a second try finds isDraft already false and gets the 409.
      if (!snapshot.isDraft) throw refuse(409, 'NOT_A_DRAFT')
      // The creation time moves to the moment of submission, so the report sorts among the newest
      // in a search instead of at the date of its draft.
      snapshots.put({ ...snapshot, isDraft: false, createdAt: new Date().toISOString() })
      return c.body(null, 204)
    })
    .get('/product/account-subscriptions/:account/questionnaires/:questionnaire/flow', refuseStrangers(open), (c) =>
      reportedForms.includes(c.req.param('questionnaire')) ? c.json({ id: observationFlow }) : c.notFound(),
    )
    .put(
      '/generic-status/account-subscriptions/:account/snapshots/:snapshot/status',
      refuseStrangers(open),
      async (c) => {
        const { statusId } = await readBody<{ statusId: string }>(c, ['statusId'])
        // An Editor by sharing may change the status too, not just the owner. The check runs
        // before the put, because its result is spread into the new record.
        snapshots.put({ ...expect(c, SharingRole.Editor), statusId })
        return c.body(null, 204)
      },
    )
}
