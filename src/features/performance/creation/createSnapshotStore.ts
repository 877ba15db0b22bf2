/*
 * Holds the state of the report wizard and carries a report from the choice of a template to its
 * saving. Loading runs in two steps, first the template and then its figures, after which the
 * players to include are worked out from both. Since a user may choose another template during
 * either step, answers are compared with the template chosen at that moment and dropped when they
 * differ. Saving reuses figures that are already there and otherwise loads them first.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import { createDashboardSnapshot, createDashboardSnapshotsGroup } from '#/api/operations'
import {
  computePerfbiSnapshotData,
  getPerfbiDashboardsLight,
  onGetAnalysisCategoriesById,
  onGetPerformanceDashboard,
} from '#/api/services/performance'
import type { AccountGenericStatusesValue } from '#/club/account/AccountGenericStatusesContext'
import type { SnapshotCreateParams, SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import { convertStringToSearchable } from '#/club/shortlists/shortlistTree'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { IndicatorCategorySource, PerfDashboardMode, DashboardSnapshotEntityType as Types } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { getPhoneTimezone } from '#/platform/timeZone'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { cleanDashboardDefinition, type DashboardDefinition } from './dashboardDefinition'
import {
  emptySnapshotData,
  filterSnapshotUserIdsWithData,
  getUserId,
  type ReportPlayer,
  type SnapshotData,
} from './snapshotData'
import { computeCreateDashboardSnapshotInput, getSnapshotComputeDataInput, type SnapshotForm } from './snapshotInputs'
import {
  computeDefaultReportName,
  filterDashboardTemplates,
  getEntityPerfContext,
  getMainEntityType,
  isScoutingEntity,
} from './snapshotSubject'

/**
 * The stored value maps a type of main entity to the id of the template last used for it, such as
 * { game: 'g', training: 'a' }.
 */
export const LAST_USED_DASHBOARDS_PREFERENCE = 'web.perfbi.snapshot.last_used_dashboards'

export type DashboardTemplate = {
  id: string
  label: string
  type?: string | null
  mode?: PerfDashboardMode | null
  isFavorite?: boolean
}

export type CreateSnapshotInputs = SnapshotCreateParams & {
  /** A template that can't be chosen any more. */
  dynamicDashboardInfo?: { id: string; title?: string | null; mode?: PerfDashboardMode | null } | null
}

/** A template, with the data sources that formulas make of others. */
type Template = Pick<CreateSnapshotState, 'selectedDashboard' | 'computedDatasourceIds'>
/** What the back end has worked out for a template. */
type TemplateData = { dashboardId: string | null; data: SnapshotData }

/**
 * A missing id means the same as false: that player is not in the report.
 */
type UsersMap = Readonly<Record<string, boolean | undefined>>

export type CreateSnapshotState = {
  formData: SnapshotForm
  dashboardTemplates: DashboardTemplate[]
  selectedDashboard: DashboardDefinition | null
  dashboardSnaphotData: SnapshotData | null
  /**
   * Data sources whose indicator is computed; they are handed to the filter that decides who has
   * data.
   */
  computedDatasourceIds: ReadonlySet<string>
  usersWithData: ReadonlySet<string>
  /** Who is chosen for the report. */
  visibleUsersMap: UsersMap
  /**
   * Set once the figures and the choice of players are both in. Choosing this same template again
   * then keeps them.
   */
  loadedDataDashboardId: string | null
  /** Working out the figures may take minutes: whoever comes back meanwhile waits for the same answer. */
  dataRequest: Promise<TemplateData> | null
  /** What the list tells of each player. */
  dataSourceId: string | null
  searchValue: string
  /**
   * True from the press on done until saving has succeeded or failed.
   */
  isCreating: boolean
}

export type CreateSnapshotDerivedState = {
  isScouting: boolean
  linkedEntities: SnapshotLinkedEntity[]
  filteredPlayers: ReportPlayer[]
}

export type CreateSnapshotProps = CreateSnapshotInputs &
  Pick<AccountGenericStatusesValue, 'onLazyGetAccountGenericStatuses'> &
  Pick<NavigatorContextValue, 'onSetReloadValue'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    locale: string
    onLeave: () => void
  }

type FormChange = <Field extends keyof SnapshotForm>(field: Field, value: SnapshotForm[Field]) => void

export type CreateSnapshotActions = {
  onInit: () => void
  /** Rejects on failure. */
  onGetDashboardTemplates: () => DashboardTemplate[]
  /** Rejects on failure. */
  onGetStatuses: () => void
  /** Does nothing when the chosen template is there already. Rejects on failure. */
  onLazyGetDashboard: () => Template
  /** The template and its data. Does nothing when lazy and there already. Rejects on failure. */
  onGetDashboardSnapshotData: (lazy?: boolean) => TemplateData | undefined
  /** Rejects on failure. */
  onGetSnapshotData: () => TemplateData
  onSetDataRequest: (request: Promise<TemplateData>) => void
  onFormChange: FormChange
  onToggleVisibleUser: (userId: string) => void
  /** Without a value, all are left out when all are in. */
  onToggleAllVisibleUsers: (value?: boolean) => void
  onDataSourceChange: (dataSourceId: string | null) => void
  onSearchChange: (text: string) => void
  /** Rejects on failure. */
  onCreateDashboardSnapshot: () => void
  onStartCreation: () => void
  onDone: () => void
}

/**
 * Anything but a plain object counts as nothing stored. The result is a copy, so adding a key to
 * it leaves the stored value alone.
 */
const readLastUsedDashboards = (): Record<string, unknown> => {
  const stored = userPreferences.get(LAST_USED_DASHBOARDS_PREFERENCE)
  return stored && typeof stored === 'object' && !Array.isArray(stored) ? { ...stored } : {}
}

/**
 * Loads a template, then the categories of the indicators it uses, to find which data sources are
 * computed. A source "load" with the indicator "computed", whose category has the computed source,
 * puts "load" in the set.
 */
const loadTemplate = async (
  { dao, accountSubscriptionId, locale }: CreateSnapshotProps,
  dashboardId: string,
): Promise<Template> => {
  const definition = await onGetPerformanceDashboard<DashboardDefinition & { ui: unknown }>(
    dao,
    accountSubscriptionId,
    dashboardId,
  )
  const cleaned = cleanDashboardDefinition<DashboardDefinition>(definition)
  // The order matters: cleaned fields replace the raw ones, and the id comes last so that it
  // equals the id asked for, which later checks compare with the form.
  const selectedDashboard = { ...definition, ...cleaned, id: dashboardId }
  // Entries without a value are dropped here, and on the next line sources without an indicator.
  const dataSources = Object.values(selectedDashboard.ui?.dataSources ?? {}).flatMap((source) => source ?? [])
  const indicatorIds = dataSources.flatMap(({ indicatorId }) => indicatorId || [])
  const { indicatorCategories } = await onGetAnalysisCategoriesById(dao, accountSubscriptionId, indicatorIds, locale)
  const computedIds = indicatorCategories.flatMap(({ id, source }) =>
    source === IndicatorCategorySource.Computed ? id : [],
  )
  const computed = dataSources.filter(({ indicatorId }) => indicatorId && computedIds.includes(indicatorId))
  return { selectedDashboard, computedDatasourceIds: new Set(computed.map(({ id }) => id)) }
}

const loadData = async (p: CreateSnapshotProps, formData: SnapshotForm): Promise<SnapshotData> => {
  const { dao, accountSubscriptionId, locale, mainLinkedEntity, otherLinkedEntities } = p
  const input = getSnapshotComputeDataInput(formData, mainLinkedEntity, otherLinkedEntities)
  const data = await computePerfbiSnapshotData<SnapshotData | null>(
    dao,
    accountSubscriptionId,
    input,
    locale,
    getPhoneTimezone(),
  ).catch(ignoreNotFound)
  // An empty answer becomes an empty data object, because null in the state means that nothing has
  // been loaded yet.
  if (!data) return emptySnapshotData
  // Sorting works in place, so it is done on a copy of the answer's list.
  const allPlayers = [...(data.allPlayers ?? [])].sort(compareBy(translatePlayer, locale))
  return { ...data, allPlayers }
}

/**
 * Gives each player an entry. With usersWithData holding only ana, the result is { ana: true, leo:
 * false } while players without data are excluded, and true for both otherwise.
 */
const selectPlayers = (
  { allPlayers }: SnapshotData,
  usersWithData: ReadonlySet<string>,
  { excludeNoDataPlayer }: SnapshotForm,
): UsersMap =>
  Object.fromEntries(allPlayers.map(getUserId).map((id) => [id, !excludeNoDataPlayer || usersWithData.has(id)]))

/**
 * One report and several go through different operations. With none it throws before any request,
 * so the wizard stays open and onDone shows its error.
 */
const createReports = async ({ dao, accountSubscriptionId }: CreateSnapshotProps, inputs: object[]) => {
  if (inputs.length === 0) throw new Error('no_report')
  if (inputs.length === 1) await createDashboardSnapshot(dao, { accountSubscriptionId, payload: inputs[0] })
  else {
    const payload = { createDashboardSnapshotInputs: inputs }
    await createDashboardSnapshotsGroup(dao, { accountSubscriptionId, payload })
  }
}

type Subject = Pick<CreateSnapshotState, 'formData' | 'dashboardTemplates'>

/**
 * The mode of a dynamic template decides first, then the mode of the chosen template, and the main
 * entity only while no template is chosen. An id that is not in the list counts as not scouting.
 */
const getIsScouting = (
  { formData: { dashboardId }, dashboardTemplates }: Subject,
  { dynamicDashboardInfo, mainLinkedEntity }: CreateSnapshotInputs,
): boolean => {
  const { mode } = dynamicDashboardInfo ?? {}
  if (mode) return mode === PerfDashboardMode.Scouting
  if (!dashboardId) return isScoutingEntity(mainLinkedEntity)
  return dashboardTemplates.find(({ id }) => id === dashboardId)?.mode === PerfDashboardMode.Scouting
}

type Selection = Pick<CreateSnapshotState, 'dashboardSnaphotData' | 'visibleUsersMap'>

/**
 * Entities the wizard was opened with come first, then the chosen players in the order of the
 * loaded data. Without data there are no players, whatever the map holds.
 */
const getLinkedEntities = (
  { dashboardSnaphotData, visibleUsersMap }: Selection,
  { mainLinkedEntity, otherLinkedEntities }: CreateSnapshotInputs,
  isScouting: boolean,
): SnapshotLinkedEntity[] => [
  ...(mainLinkedEntity ? [mainLinkedEntity] : []),
  ...(otherLinkedEntities ?? []),
  ...(dashboardSnaphotData?.allPlayers ?? [])
    .filter((player) => visibleUsersMap[getUserId(player)])
    .map((player) => ({
      id: getUserId(player),
      type: isScouting ? Types.ScoutingPlayer : Types.Player,
      label: translatePlayer(player),
    })),
]

const filterPlayers = (s: CreateSnapshotState): ReportPlayer[] => {
  const { dashboardSnaphotData, usersWithData, formData } = s
  const wanted = convertStringToSearchable(s.searchValue)
  return (dashboardSnaphotData?.allPlayers ?? []).filter((player) => {
    const { firstName, lastName } = player
    // The first name stands on both sides of the last name so that either order matches: "Ana
    // Okafor Ana" contains both "ana okafor" and "okafor ana" once made searchable.
    const name = convertStringToSearchable([firstName, lastName, firstName].join(' '))
    return name.includes(wanted) && (!formData.excludeNoDataPlayer || usersWithData.has(getUserId(player)))
  })
}

/**
 * All that belongs to one template, cleared together when another is chosen. Clearing dataRequest
 * matters as much as the data: otherwise the new template would wait for the figures of the old
 * one. The sets are shared between resets, so they must be replaced and never changed in place.
 */
const noReport = {
  selectedDashboard: null,
  dashboardSnaphotData: null,
  computedDatasourceIds: new Set<string>(),
  usersWithData: new Set<string>(),
  visibleUsersMap: {},
  loadedDataDashboardId: null,
  dataRequest: null,
  dataSourceId: null,
}

/** Statuses are those of one kind of report: one of the other kind would be saved unseen. */
const chooseTemplate = (s: Subject, p: CreateSnapshotInputs, dashboardId: string | null): SnapshotForm => {
  // The kind is worked out before and after the change with the same list of templates. From an
  // Hpt template to a Scouting one, statusId becomes null; between two of the same kind it stays.
  const formData = { ...s.formData, dashboardId }
  const isSameKind = getIsScouting(s, p) === getIsScouting({ ...s, formData }, p)
  return isSameKind ? formData : { ...formData, statusId: null }
}

/**
 * For actions that other actions wait for: a failure has to reject, so that the steps after it
 * don't run.
 */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const CreateSnapshotconfig: StoreConfig<
  CreateSnapshotState,
  CreateSnapshotProps,
  CreateSnapshotActions,
  CreateSnapshotDerivedState
> = {
  name: 'CreateSnapshot',
  getInitialState: ({ mainLinkedEntity, otherLinkedEntities, dynamicDashboardInfo }) => ({
    ...noReport,
    formData: {
      title: computeDefaultReportName(
        mainLinkedEntity,
        otherLinkedEntities,
        dynamicDashboardInfo?.title,
        dayjs().format('L'),
      ),
      dashboardId: dynamicDashboardInfo?.id ?? null,
      statusId: null,
      oneReportByPlayer: false,
      excludeNoDataPlayer: true,
      shareToLinkedPlayers: false,
    },
    dashboardTemplates: [],
    searchValue: '',
    isCreating: false,
  }),
  getOwner: ({ mainLinkedEntity, otherLinkedEntities }) => [mainLinkedEntity, otherLinkedEntities],
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  onPropsChange: {
    getDeps: ({ mainLinkedEntity, otherLinkedEntities }) => [mainLinkedEntity, otherLinkedEntities],
    sideEffects: ({ a }) => a.onInit(),
  },
  derivedState: {
    isScouting: {
      // These must name whatever getIsScouting reads, or the value would go stale.
      getDeps: ({ s, p }) => [s.formData.dashboardId, s.dashboardTemplates, p.dynamicDashboardInfo, p.mainLinkedEntity],
      get: ({ s, p }) => getIsScouting(s, p),
    },
    linkedEntities: {
      // Holds the resulting kind and not what it is made from, so a change to another template of
      // the same kind doesn't by itself rebuild the links.
      getDeps: ({ s, p }) => [
        s.dashboardSnaphotData,
        s.visibleUsersMap,
        getIsScouting(s, p),
        p.mainLinkedEntity,
        p.otherLinkedEntities,
      ],
      get: ({ s, p }) => getLinkedEntities(s, p, getIsScouting(s, p)),
    },
    filteredPlayers: {
      getDeps: ({ s }) => [s.dashboardSnaphotData, s.usersWithData, s.searchValue, s.formData.excludeNoDataPlayer],
      get: ({ s }) => filterPlayers(s),
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      // With a dynamic template there is no list to choose from, so none is loaded. The statuses
      // come second and are not asked for when the list fails.
      getPromise: async ({ p, a }) => {
        if (!p.dynamicDashboardInfo?.id) await a.onGetDashboardTemplates()
        await a.onGetStatuses()
      },
    },
    onGetDashboardTemplates: {
      ...common,
      getPromise: async ({ p: { dao, accountSubscriptionId, mainLinkedEntity, otherLinkedEntities, locale } }) => {
        const context = getEntityPerfContext(mainLinkedEntity, otherLinkedEntities)
        const dashboards = await getPerfbiDashboardsLight<DashboardTemplate>(dao, accountSubscriptionId, context)
        return filterDashboardTemplates(dashboards).sort(compareBy(({ label }) => label, locale))
      },
      // The template last used for this type of entity is chosen if it is still in the list;
      // otherwise the form stays as it is.
      effects: ({ s, p, res: dashboardTemplates }) => {
        const type = getMainEntityType(p.mainLinkedEntity, p.otherLinkedEntities)
        const lastUsedId = type && readLastUsedDashboards()[type]
        const lastUsed = dashboardTemplates.find(({ id }) => id === lastUsedId)
        // The new list has to be in place before the choice, as the mode of the template is looked
        // up in it.
        const loaded = { ...s, dashboardTemplates }
        return {
          dashboardTemplates,
          formData: lastUsed ? chooseTemplate(loaded, p, lastUsed.id) : s.formData,
        }
      },
    },
    onGetStatuses: { ...common, getPromise: ({ p }) => p.onLazyGetAccountGenericStatuses() },
    onLazyGetDashboard: {
      ...common,
      // Returns null, and so changes nothing, when the chosen template is already loaded.
      getPromise: ({ s: { formData, selectedDashboard }, p }) => {
        const { dashboardId } = formData
        if (!dashboardId) return Promise.reject(new Error('missing dashboard'))
        return selectedDashboard?.id === dashboardId ? null : loadTemplate(p, dashboardId)
      },
      // Another template may have been chosen meanwhile.
      effects: ({ s, res }) => (res.selectedDashboard?.id === s.formData.dashboardId ? res : null),
    },
    onGetDashboardSnapshotData: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The template has to come first: onGetSnapshotData returns null unless the loaded template
      // is the chosen one. A lazy call stops here when both parts are present.
      getPromise: ({ s, a, args: [lazy] }) =>
        lazy && s.dashboardSnaphotData && s.selectedDashboard
          ? null
          : a.onLazyGetDashboard().then(() => a.onGetSnapshotData()),
      // The two inner actions have already written the template and the figures to the state, so
      // they are read from there. The result only tells which template the figures belong to; it
      // is null when another was chosen during the first step.
      effects: ({ s, res }) => {
        const { selectedDashboard, dashboardSnaphotData, computedDatasourceIds, formData } = s
        if (!selectedDashboard || !dashboardSnaphotData || res?.dashboardId !== formData.dashboardId) return null
        const usersWithData = filterSnapshotUserIdsWithData(
          selectedDashboard.type,
          dashboardSnaphotData.allPlayers.map(getUserId),
          dashboardSnaphotData.snapshotData,
          computedDatasourceIds,
        )
        // Works out the choice anew, so players switched by hand before a reload lose that change.
        const visibleUsersMap = selectPlayers(dashboardSnaphotData, usersWithData, formData)
        return { usersWithData, visibleUsersMap, loadedDataDashboardId: formData.dashboardId }
      },
    },
    onGetSnapshotData: {
      ...common,
      getPromise: ({ s: { formData, selectedDashboard, dataRequest }, p, a }) => {
        const { dashboardId } = formData
        if (selectedDashboard?.id !== dashboardId) return null
        // Must come after the check of the template and before a new request, so that calls made
        // meanwhile share one promise.
        if (dataRequest) return dataRequest
        // The id travels with the figures, as the form may show another template by the time they
        // arrive.
        const request = loadData(p, formData).then((data) => ({ dashboardId, data }))
        // Stored at once, before the answer, or a second call would find nothing to wait for.
        a.onSetDataRequest(request)
        return request
      },
      // A late answer for another template leaves dataRequest alone too, since by then it may hold
      // the request of the newer one.
      effects: ({ s, res }) =>
        res.dashboardId === s.formData.dashboardId ? { dashboardSnaphotData: res.data, dataRequest: null } : null,
      // Without this, a retry would be handed the promise that has already failed.
      errorEffects: () => ({ dataRequest: null }),
    },
    onSetDataRequest: ({ args: [dataRequest] }) => ({ dataRequest }),
    onFormChange: ({ s, p, args: [field, value] }) => {
      if (field === 'dashboardId') {
        const dashboardId = (value as string | null | undefined) ?? null
        const formData = chooseTemplate(s, p, dashboardId)
        // Choosing the template whose figures are loaded keeps them and the players. Any other id
        // clears both, so nothing of template "a" is shown under "b".
        return dashboardId === s.loadedDataDashboardId ? { formData } : { ...noReport, formData }
      }
      const formData = { ...s.formData, [field]: value }
      // The switch redoes the choice of players from the new form, which replaces what was set by
      // hand. Before the figures are in there is nobody to choose.
      return field === 'excludeNoDataPlayer' && s.dashboardSnaphotData
        ? { formData, visibleUsersMap: selectPlayers(s.dashboardSnaphotData, s.usersWithData, formData) }
        : { formData }
    },
    onToggleVisibleUser: ({ s: { visibleUsersMap }, args: [userId] }) => ({
      visibleUsersMap: { ...visibleUsersMap, [userId]: !visibleUsersMap[userId] },
    }),
    // Works on the players the list shows, and builds a new map of only those: with both chosen
    // and a search that shows leo, the result is { leo: false } and ana is out as well. When the
    // search shows nobody, the map becomes empty.
    onToggleAllVisibleUsers: ({ s, args: [value] }) => {
      const userIds = filterPlayers(s).map(getUserId)
      const isVisible = value ?? !userIds.every((id) => s.visibleUsersMap[id])
      return { visibleUsersMap: Object.fromEntries(userIds.map((id) => [id, isVisible])) }
    },
    onDataSourceChange: ({ args: [dataSourceId] }) => ({ dataSourceId }),
    onSearchChange: ({ args: [searchValue] }) => ({ searchValue }),
    onCreateDashboardSnapshot: {
      ...common,
      // Builds the links from the current state, then saves. What follows createReports runs only
      // once saving has succeeded.
      getPromise: async ({ s, p }) => {
        const { formData, dashboardSnaphotData, visibleUsersMap } = s
        if (!dashboardSnaphotData) throw new Error('missing data')
        const links = getLinkedEntities(s, p, getIsScouting(s, p))
        await createReports(
          p,
          computeCreateDashboardSnapshotInput(formData, dashboardSnaphotData, visibleUsersMap, links, translatePlayer),
        )
        // The lists follow in any case.
        p.onSetReloadValue('reloadSnapshotsView')
        const type = getMainEntityType(p.mainLinkedEntity, p.otherLinkedEntities)
        // Other types keep their template. A failure to store this preference is ignored, because
        // the report is already saved.
        const lastUsed = { ...readLastUsedDashboards(), [type ?? '']: formData.dashboardId }
        if (type) userPreferences.set(LAST_USED_DASHBOARDS_PREFERENCE, lastUsed).catch(noOp)
      },
    },
    // An action of its own, so that the state changes before the long wait of onDone begins.
    onStartCreation: () => ({ isCreating: true }),
    onDone: {
      getPromise: ({ s, a }) => {
        // A second press comes before the buttons are drawn as disabled.
        if (s.isCreating) return null
        a.onStartCreation()
        // After a failed save the figures are still there, so a retry goes straight to saving.
        const loading = s.dashboardSnaphotData ? Promise.resolve() : a.onGetDashboardSnapshotData()
        return loading.then(() => a.onCreateDashboardSnapshot())
      },
      // Success and failure both release the guard; without the second, a failed report could not
      // be tried again. Only success closes the wizard.
      effects: () => ({ isCreating: false }),
      errorEffects: () => ({ isCreating: false }),
      sideEffects: ({ p }) => p.onLeave(),
      getErrorMessage: () => translate('perfbi.snapshots.create.error_creating_reports'),
    },
  },
}
