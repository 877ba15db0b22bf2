/*
 * Configures the store that keeps lists of reports under keys chosen by the callers, and beside
 * them the automatic report of the event last looked up. Actions ask the server in `getPromise`
 * and write the outcome in `effects`; messages to the rest of the app follow in `sideEffects`. A
 * report can stand in several lists at once, so changes go through helpers that walk the whole map
 * and return a new one instead of altering it. A list exists from the first request for it until
 * its key is removed, and answers for absent keys are dropped.
 */
import type { APIClient } from '#/api/APIClient'
import { getStatusOf } from '#/api/errors'
import {
  type FoundSnapshots,
  finalizePerfbiSnapshot,
  getPerfbiDashboardsLight,
  getPerfbiSnapshot,
  getPerfbiSnapshots,
  getPlayerPerfbiSnapshots,
  onDeleteDashboardSnapshot,
  onMarkDashboardSnapshotUnread,
  onUpdateDashboardSnapshotStatus,
  onUpdateSnapshotSharing,
} from '#/api/services/performance'
import { pubSubNotifyAssignationStatus } from '#/club/scouting-events/assignationMessages'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { DashboardSnapshotEntityType, ReportFlowMode } from '#/model/enums'
import { Toast } from '#/navigation/toasts'
import { getPhoneTimezone } from '#/platform/timeZone'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type {
  PerfbiSnapshot,
  PerfbiSnapshotActions,
  PerfbiSnapshotState,
  SnapshotDashboard,
  SnapshotEntity,
  SnapshotMapEntry,
} from './PerfbiSnapshotContext'
import {
  convertSnapshotPerfbiFiltersInput,
  initialSnapshotFilters,
  type SnapshotSearchFilters,
} from './snapshotFilters'
import { findMainEntityLink } from './snapshotLinks'

/**
 * Stands in wherever a caller names no page size. The entry, the offset and the page count must
 * agree on it, or pages would overlap or leave gaps.
 */
const SNAPSHOTS_PAGE_SIZE = 10

export type SnapshotProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  profileUserType: string | null | undefined
  locale: string
}

type SnapshotsMap = PerfbiSnapshotState['snapshotsMap']

/**
 * Somebody without an account is treated as a player whatever the profile type says, so a 'coach'
 * with no `accountSubscriptionId` gets true.
 */
export const isSnapshotPlayer = (session: Pick<SnapshotProps, 'accountSubscriptionId'> & Partial<SnapshotProps>) =>
  !session.accountSubscriptionId || session.profileUserType === 'player'

/**
 * Two absent entities are not the same. Lists without an entity therefore don't attract a report
 * whose parent is null.
 */
const isSameEntity = (one: SnapshotEntity | null | undefined, other: SnapshotEntity | null | undefined) =>
  Boolean(one && other && one.id === other.id && one.type === other.type)

const search = (
  { dao, accountSubscriptionId, ...session }: SnapshotProps,
  filters: SnapshotSearchFilters,
  pagination: { offset: number; limit: number },
): Promise<FoundSnapshots<PerfbiSnapshot>> => {
  if (!isSnapshotPlayer({ accountSubscriptionId, ...session }))
    return getPerfbiSnapshots<PerfbiSnapshot>(dao, accountSubscriptionId, { filters, pagination })
  // Players have a search of their own that takes these five fields; other filters, such as mode
  // or contexts, are left out rather than sent.
  const { types, sortDirection, range, read, entity } = filters
  return getPlayerPerfbiSnapshots<PerfbiSnapshot>(dao, {
    filters: { types, sortDirection, range, read, entity },
    pagination,
  }) as Promise<FoundSnapshots<PerfbiSnapshot>>
}

/**
 * Sets reports and totals together so that the page count can't drift from them. With a total of
 * 13 and a page size of 10 it gives 2 pages, with a total of 0 none. A page size of 0 or undefined
 * falls back to the default, which avoids dividing by it.
 */
const withTotal = (entry: SnapshotMapEntry, snapshots: PerfbiSnapshot[], totalSnapshots: number): SnapshotMapEntry => ({
  ...entry,
  snapshots,
  totalSnapshots,
  totalPage: Math.ceil(totalSnapshots / (entry.pageSize || SNAPSHOTS_PAGE_SIZE)),
})

/**
 * Keys stay as they are, and a key without an entry keeps its empty value instead of reaching
 * `change`.
 */
const mapEntries = (map: SnapshotsMap, change: (entry: SnapshotMapEntry) => SnapshotMapEntry): SnapshotsMap =>
  Object.fromEntries(Object.entries(map).map(([key, entry]) => [key, entry && change(entry)]))

/** In every list that holds it. */
const changeSnapshot = (map: SnapshotsMap, id: string, change: Partial<PerfbiSnapshot>): SnapshotsMap =>
  mapEntries(map, (entry) =>
    entry.snapshots.some((snapshot) => snapshot.id === id)
      ? {
          ...entry,
          snapshots: entry.snapshots.map((snapshot) => (snapshot.id === id ? { ...snapshot, ...change } : snapshot)),
        }
      : entry,
  )

/**
 * The total goes down by one just in lists that had the report loaded; the others keep their entry
 * object as it is.
 */
const removeSnapshot = (map: SnapshotsMap, id: string): SnapshotsMap =>
  mapEntries(map, (entry) => {
    const left = entry.snapshots.filter((snapshot) => snapshot.id !== id)
    return left.length === entry.snapshots.length ? entry : withTotal(entry, left, entry.totalSnapshots - 1)
  })

/** A report that was made meanwhile also joins the lists of what it is about. */
const addSnapshot = (map: SnapshotsMap, snapshot: PerfbiSnapshot, entities: (SnapshotEntity | null)[]): SnapshotsMap =>
  mapEntries(changeSnapshot(map, snapshot.id, snapshot), (entry) => {
    // Lists that already hold the report were brought up to date by `changeSnapshot` a step
    // before, so adding it again would show and count it twice.
    const isKnown = entry.snapshots.some(({ id }) => id === snapshot.id)
    const belongs = entities.some((entity) => isSameEntity(entry.entity, entity))
    // A new report goes to the front and raises the total, which may add a page: from 10 to 11
    // reports means a second one.
    return isKnown || !belongs ? entry : withTotal(entry, [snapshot, ...entry.snapshots], entry.totalSnapshots + 1)
  })

/**
 * Marks a list of assignments by being part of its key, as in '3-assignment_link'. Callers have to
 * build their keys with it for the limit below to apply.
 */
const assignmentKey = 'assignment_link'
const keptAssignments = 10

/** Lists of assignments pile up while somebody leafs through games; other lists are dropped by their screens. */
const cleanMap = (map: SnapshotsMap): SnapshotsMap => {
  // Sorted from the latest load to the earliest, so what remains after the first ten are cut off
  // is the oldest. With 12 such lists, two keys are left here and get dropped.
  const oldKeys = Object.keys(map)
    .filter((key) => key.includes(assignmentKey))
    .sort((one, other) => compareTexts(map[other]?.lastGetDate, map[one]?.lastGetDate))
    .slice(keptAssignments)
  return oldKeys.length > 0 ? omitKeys(map, (key) => oldKeys.includes(key)) : map
}

const omitKeys = (map: SnapshotsMap, isOmitted: (key: string) => boolean): SnapshotsMap =>
  Object.fromEntries(Object.entries(map).filter(([key]) => !isOmitted(key)))

/**
 * Serves as the placeholder before the first answer and as the base of the entry built from each
 * answer. `lastGetDate` is therefore renewed by every page that arrives, which keeps a list in use
 * among the recent ones.
 */
const emptyEntry = (entity: SnapshotEntity | null | undefined, pageSize: number): SnapshotMapEntry => ({
  entity,
  pageSize,
  lastGetDate: new Date().toISOString(),
  dashboardMap: {},
  snapshots: [],
  page: 0,
  totalSnapshots: 0,
  totalPage: 0,
})

const common = { isErrorManaged: true, rejectPromiseOnError: true }
const parallel = {
  rejectPromiseOnError: true,
  conflictPolicy: ConflictPolicy.PARALLEL,
  // The first argument tells calls apart: the list's key for searches, the report's id for a
  // status or a submission.
  getPromiseId: (id: string) => id,
}

export const configPerfbiSnapshotContext: StoreConfig<PerfbiSnapshotState, SnapshotProps, PerfbiSnapshotActions> = {
  name: 'PerfbiSnapshotContext',
  getInitialState: () => ({
    snapshotsMap: {},
    dashboardFilters: [],
    automaticSnapshot: null,
    lookedUpEntity: null,
  }),
  // Names whose reports the state holds. The locale and the client are not part of it, so a change
  // of language leaves the owner the same.
  getOwner: ({ connectedUserId, accountSubscriptionId, profileUserType }) => [
    connectedUserId,
    accountSubscriptionId,
    profileUserType,
  ],
  actions: {
    onGetPerfbiSnapshots: {
      ...common,
      ...parallel,
      // Creates the entry before the answer is there, since `effects` takes a missing entry as a
      // closed list. A known list keeps its content while it reloads. A later page creates
      // nothing, so asking for page 1 of an unknown key ends without a change.
      preEffects: ({ s: { snapshotsMap }, args: [key, page, , entity, pageSize] }) =>
        page || snapshotsMap[key]
          ? null
          : { snapshotsMap: { ...snapshotsMap, [key]: emptyEntry(entity, pageSize ?? SNAPSHOTS_PAGE_SIZE) } },
      // Pages count from 0: page 2 at 10 a page starts at offset 20, and a missing page is the
      // first.
      getPromise: ({ p, args: [, page, filters, entity, limit = SNAPSHOTS_PAGE_SIZE] }) =>
        search(p, convertSnapshotPerfbiFiltersInput(filters, entity), { offset: (page ?? 0) * limit, limit }),
      effects: ({ s: { snapshotsMap }, res, args: [key, page, , entity, pageSize = SNAPSHOTS_PAGE_SIZE] }) => {
        // The list was closed meanwhile.
        if (!snapshotsMap[key]) return null
        const { snapshots, dashboards, pagination } = res as unknown as FoundSnapshots<PerfbiSnapshot>
        // Page 0 starts from nothing, so a reload replaces reports and dashboards alike. Later
        // pages build on what is there.
        const previous = page ? snapshotsMap[key] : undefined
        const found = Object.fromEntries(
          ((dashboards ?? []) as SnapshotDashboard[]).map((dashboard) => [dashboard.dashboardId, dashboard]),
        )
        const entry = {
          ...emptyEntry(entity, pageSize),
          page: page ?? 0,
          dashboardMap: { ...previous?.dashboardMap, ...found },
        }
        const all = [...(previous?.snapshots ?? []), ...(snapshots ?? [])]
        // A missing total counts as 0. Total and page count come from this answer even when
        // reports of earlier pages are kept.
        return { snapshotsMap: { ...snapshotsMap, [key]: withTotal(entry, all, pagination?.total ?? 0) } }
      },
      // Runs once the new entry is stored, so the list just loaded has the latest date and is not
      // among those cleaned away.
      sideEffects: ({ a }) => a.onCleanSnapshotMap(),
    },
    onCleanSnapshotMap: ({ s }) => ({ snapshotsMap: cleanMap(s.snapshotsMap) }),

    onLazyGetAutomaticSnapshot: {
      ...common,
      // Notes the entity asked for last, before the request goes out; `effects` compares with it
      // when the answer comes.
      preEffects: ({ args: [lookedUpEntity] }) => ({ lookedUpEntity }),
      getPromise: async ({ s: { automaticSnapshot }, p, args: [entity, , force, wait] }) => {
        // Without `force`, the report already held for this entity is used again and no request is
        // made. When none was found before, nothing is held and the server is asked again.
        if (!force && automaticSnapshot && isSameEntity(automaticSnapshot.entity, entity))
          return automaticSnapshot.snapshot
        // A pause in milliseconds requested by the caller; 0 or nothing asks right away.
        if (wait) await new Promise((resolve) => setTimeout(resolve, wait))
        const filters = { ...initialSnapshotFilters, flowMode: ReportFlowMode.Automatic }
        const answer = await getPerfbiSnapshots<PerfbiSnapshot>(p.dao, p.accountSubscriptionId, {
          filters: convertSnapshotPerfbiFiltersInput(filters, entity),
          pagination: { offset: 0, limit: 1 },
        })
        const [snapshot] = answer.snapshots ?? []
        const isOwn = snapshot?.sharing?.owner?.id === p.connectedUserId
        // The one report that came back must be automatic and belong to the connected user;
        // otherwise the event counts as having none.
        return snapshot?.mode === ReportFlowMode.Automatic && isOwn ? snapshot : null
      },
      // The two parts are independent: a late report of a left event doesn't become the open one,
      // but it still joins the lists of its event and parent.
      effects: ({ s, res: snapshot, args: [entity, parentEntity] }) => ({
        // The report of an event that was left may arrive after that of the one that is open.
        ...(isSameEntity(s.lookedUpEntity, entity) && {
          automaticSnapshot: snapshot ? { snapshot, entity, parentEntity } : null,
        }),
        ...(snapshot && { snapshotsMap: addSnapshot(s.snapshotsMap, snapshot, [entity, parentEntity]) }),
      }),
      sideEffects: ({ res: snapshot, args: [entity, , , , isDraftAnnounced] }) => {
        // Announced on request and for drafts alone, so a lookup that merely shows the report
        // stays silent.
        if (!isDraftAnnounced || !snapshot?.isDraft) return
        pubSubNotifyAssignationStatus(entity.id, 'taskStatus', 'in_progress')
        Toast.notifyInfo(translate('perfbi.snapshots.saved_as_draft'), 2500)
      },
    },

    onGetPerfbiDashboardForFilters: {
      ...common,
      // Players get an empty choice of dashboards without any request.
      getPromise: async ({ p }) =>
        isSnapshotPlayer(p) ? [] : getPerfbiDashboardsLight(p.dao, p.accountSubscriptionId),
      effects: ({ res }) => ({ dashboardFilters: res }),
    },

    onUpdateSnapshotSharing: {
      ...common,
      getPromise: ({ p, args: [snapshotId, payload] }) =>
        onUpdateSnapshotSharing<EntitySharing>(p.dao, p.accountSubscriptionId, snapshotId, payload),
      // Stores the sharing the server returned, not the payload that was sent.
      effects: ({ s, res: sharing, args: [id] }) => ({ snapshotsMap: changeSnapshot(s.snapshotsMap, id, { sharing }) }),
    },
    onMarkSnapshotAsUnread: {
      ...common,
      getPromise: ({ p, args: [id] }) => onMarkDashboardSnapshotUnread(p.dao, p.accountSubscriptionId, id),
      effects: ({ s, args: [id] }) => ({ snapshotsMap: changeSnapshot(s.snapshotsMap, id, { read: false }) }),
    },
    // Changes the lists alone and sends nothing, unlike marking as unread above.
    onLocallyMarkSnapshotAsRead: ({ s, args: [id] }) => ({
      snapshotsMap: changeSnapshot(s.snapshotsMap, id, { read: true }),
    }),
    onChangeSnapshotStatus: {
      ...parallel,
      getPromise: ({ p, args: [id, statusId] }) =>
        onUpdateDashboardSnapshotStatus(p.dao, p.accountSubscriptionId, id, { statusId }),
      effects: ({ s, args: [id, statusId] }) => ({ snapshotsMap: changeSnapshot(s.snapshotsMap, id, { statusId }) }),
      getErrorMessage: () => translate('perfbi.snapshots.error_updating_status'),
    },
    onFinalizeSnapshot: {
      ...parallel,
      getPromise: async ({ p: { dao, accountSubscriptionId, locale }, args: [id] }) => {
        // A failed read becomes null, so it can neither turn a successful submission into an error
        // nor hide the error of a refused one.
        const read = () => getPerfbiSnapshot<PerfbiSnapshot>(dao, accountSubscriptionId, id).catch(() => null)
        try {
          await finalizePerfbiSnapshot(dao, accountSubscriptionId, id, locale, getPhoneTimezone())
        } catch (error) {
          // Refused after a first try whose answer was lost: what is submitted can't be submitted again.
          const snapshot = getStatusOf(error) ? await read() : null
          // Compared with false on purpose: a report that couldn't be read gives undefined here
          // and must not pass as submitted. An error without a status skips the read and is thrown
          // as well.
          if (snapshot?.isDraft !== false) throw error
          return snapshot
        }
        // It is submitted, whether or not it can be read again.
        return read()
      },
      effects: ({ s: { snapshotsMap, automaticSnapshot }, res, args: [snapshotId] }) => {
        // Submitted but not readable: there is nothing to write, so the state stays as it was.
        if (!res) return null
        // The answer for a single report may carry more than a list needs. Picking the fields by
        // name keeps anything else out of the state; a new field has to be added here to reach the
        // lists after a submission.
        const { id, title, revisionId, dashboardId, createdAt, read, sharing, links, ...flow } = res
        const { statusId, mode, isDraft, reportFlowId } = flow
        const snapshot = { id, title, revisionId, dashboardId, createdAt, read, sharing, links }
        const submitted = { ...snapshot, statusId, mode, isDraft, reportFlowId }
        return {
          snapshotsMap: changeSnapshot(snapshotsMap, snapshotId, submitted),
          automaticSnapshot:
            automaticSnapshot?.snapshot.id === snapshotId
              ? { ...automaticSnapshot, snapshot: submitted }
              : automaticSnapshot,
        }
      },
      // The event is found through the links of the report just read. Without a report, or with a
      // main link of another type, no message is sent.
      sideEffects: ({ res }) => {
        const link = findMainEntityLink(res?.links)
        if (link?.type === DashboardSnapshotEntityType.ScoutingEvent)
          pubSubNotifyAssignationStatus(link.id, 'taskStatus', 'done')
      },
      getErrorMessage: () => translate('perfbi.snapshots.error_finalizing_snapshot'),
    },
    onDeleteSnapshot: {
      ...common,
      getPromise: ({ p, args: [id] }) => onDeleteDashboardSnapshot(p.dao, p.accountSubscriptionId, id),
      effects: ({ s, args: [id] }) => ({ snapshotsMap: removeSnapshot(s.snapshotsMap, id) }),
    },
    // An empty key changes nothing.
    onRemoveSnapshotMapItem: ({ s, args: [key] }) =>
      key ? { snapshotsMap: omitKeys(s.snapshotsMap, (other) => other === key) } : null,
    // The check matters more here: every key includes the empty text, so an empty part would drop
    // all lists.
    onRemoveSnapshotMapItemWithPartialKey: ({ s, args: [part] }) =>
      part ? { snapshotsMap: omitKeys(s.snapshotsMap, (key) => key.includes(part)) } : null,
  },
}
