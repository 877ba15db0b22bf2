/*
 * Builds the option lists for the snapshot filters, with their translated labels, sections and
 * icons. Fixed lists come from one small factory, while the lists of dashboards and statuses are
 * derived from the account's data. The values are the ones that the filters store, so they have to
 * match what the conversion for the search understands. The mode of a dashboard also decides here
 * which contexts and which kind of status go with it.
 */
import { StyleSheet, View } from 'react-native'
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import {
  DashboardSnapshotContext,
  EntityVisibilityFilter,
  GenericStatusType,
  PerfDashboardMode,
  PerformanceDashboardType,
  ReportFlowMode,
} from '#/model/enums'
import { Chip } from '#/ui/components/Chip'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { FULLY_CENTER } from '#/ui/theme/layout'
import type { LightDashboard } from './dashboardRecords'

type Option = SelectOption<string>

/**
 * Returns a function instead of a list, so that the texts are translated at each call and not once
 * when the module loads.
 */
const createOptions = (rows: [value: string, textKey: string][]) => (): Option[] =>
  rows.map(([value, textKey]) => ({ value, label: translate(textKey) }))

/**
 * 'read' and 'unread' are the keys by which the search filter finds its true or false.
 */
export const getPerfbiSnapshotReadOptions = createOptions([
  ['all', 'perfbi.snapshots.filters.read_status.all'],
  ['read', 'perfbi.snapshots.filters.read_status.read'],
  ['unread', 'perfbi.snapshots.filters.read_status.unread'],
])
export const getPerfbiSnapshotVisibilityOptions = createOptions([
  [EntityVisibilityFilter.All, 'perfbi.snapshots.filters.visibility.all_visible'],
  [EntityVisibilityFilter.Mine, 'perfbi.snapshots.filters.visibility.my_snapshots'],
  [EntityVisibilityFilter.Shared, 'perfbi.snapshots.filters.visibility.shared_snapshots'],
])
export const getPerfbiSnapshotFlowOptions = createOptions([
  ['all', 'all'],
  [ReportFlowMode.Automatic, 'perfbi.snapshots.filters.flow_mode.automatic'],
  [ReportFlowMode.Manual, 'perfbi.snapshots.filters.flow_mode.manual'],
])
/**
 * 'draft' and 'finished' are looked up by the search filter in the same way; 'all' leaves the
 * draft state open.
 */
export const getPerfbiSnapshotDraftOptions = createOptions([
  ['all', 'all'],
  ['draft', 'perfbi.snapshots.filters.is_draft_report.other'],
  ['finished', 'perfbi.snapshots.snapshot_finalized.other'],
])
/**
 * There is no row for all types here: no choice is null in the filters.
 */
export const getPerfbiSnapshotDashboardTypeOptions = createOptions([
  [PerformanceDashboardType.Longitudinal, 'perfbi.type.longitudinal'],
  [PerformanceDashboardType.Snapshot, 'perfbi.type.snapshot'],
])
export const getPerfbiSnapshotModeOptions = createOptions([
  [PerfDashboardMode.Hpt, 'perfbi.snapshots.dashboard_mode.hpt'],
  [PerfDashboardMode.Scouting, 'perfbi.snapshots.dashboard_mode.scouting'],
])

/**
 * Every context that isn't listed counts as scouting, so a new one for the hpt mode has to be
 * added here.
 */
const hptContexts: readonly string[] = [
  DashboardSnapshotContext.Game,
  DashboardSnapshotContext.Training,
  DashboardSnapshotContext.Player,
]

/** All of them without a mode. */
export const retrieveSnapshotsAvailableContexts = (
  mode: PerfDashboardMode | null | undefined,
): DashboardSnapshotContext[] =>
  Object.values(DashboardSnapshotContext).filter(
    (context) => !mode || hptContexts.includes(context) === (mode === PerfDashboardMode.Hpt),
  )

/**
 * Null stands for no mode, so no context is held back.
 */
export const getPerfbiSnapshotContextOptions = (): Option[] =>
  retrieveSnapshotsAvailableContexts(null).map((context) => ({
    value: context,
    label: translate(`perfbi.snapshots.filters.contexts.${context}`),
  }))

/**
 * The mode becomes part of the text key, so it has to be one for which a text exists.
 */
export const getPerfbiSnapshotDashboardModeLabel = (mode: string): string =>
  translate(`perfbi.snapshots.dashboard_mode.${mode}`)

/**
 * Undefined is allowed in the type only so that a missing type can be looked up; it isn't in the
 * list, and such dashboards are left out.
 */
const reportTypes: readonly (string | undefined)[] = [
  PerformanceDashboardType.Snapshot,
  PerformanceDashboardType.Longitudinal,
]

/** Whether what is shown side by side belongs to both worlds, so that each has to say to which. */
export const haveBothModes = (dashboards: readonly (LightDashboard | undefined)[]): boolean =>
  Object.values(PerfDashboardMode).every((mode) => dashboards.some((dashboard) => dashboard?.mode === mode))

/** In one section for each type. */
export const getPerfbiSnapshotDashboardOptions = (
  dashboards: (LightDashboard & { id: string })[] | null | undefined,
): Option[] => {
  // Filtered before the modes are compared, so a dashboard that isn't offered can't make the chips
  // appear.
  const offered = (dashboards ?? []).filter(({ type }) => reportTypes.includes(type))
  const isModeShown = haveBothModes(offered)
  // The label falls back to an empty text when it is undefined. The chip shows only if both modes
  // are on offer, as it would say the same on each row otherwise.
  return offered.map(({ id, label = '', type, mode }) => ({
    value: id,
    label,
    groupId: type,
    icon: isModeShown && mode ? <Chip size="xs">{getPerfbiSnapshotDashboardModeLabel(mode)}</Chip> : undefined,
  }))
}

type StatusMap = GenericStatuses['statuses']
/**
 * The map also has room for statuses of other things, which don't belong in a filter for reports.
 */
const reportGroups: readonly string[] = [GenericStatusType.SnapshotHpt, GenericStatusType.SnapshotScouting]

/** In one section for each kind of report. */
export const getPerfbiSnapshotStatusOptions = (statusMap: StatusMap | null | undefined): Option[] =>
  Object.entries(statusMap ?? {})
    .filter(([type]) => reportGroups.includes(type))
    .flatMap(([type, statuses]) =>
      (statuses ?? [])
        .filter(({ disabled }) => !disabled)
        .map(({ id, label, color, icon }) => ({
          value: id,
          label,
          groupId: type,
          icon: <StatusDisc color={color ?? kvColor.disabled} icon={icon} />,
        })),
    )

/** Those of one kind, as a plain list. */
export const getStatusOptionsOfType = (
  statusMap: StatusMap | null | undefined,
  type: string | null | undefined,
): Option[] =>
  getPerfbiSnapshotStatusOptions(statusMap)
    .filter(({ groupId }) => groupId === type)
    .map((option) => ({ ...option, groupId: null }))

/**
 * Anything but hpt, a missing mode included, gives the scouting type. The lookup of a snapshot's
 * status relies on this too, so both change together.
 */
export const getStatusType = (mode: string | null | undefined): GenericStatusType =>
  mode === PerfDashboardMode.Hpt ? GenericStatusType.SnapshotHpt : GenericStatusType.SnapshotScouting

/**
 * The icon takes a colour that contrasts with the disc, so it stays readable on whatever colour
 * the status has. Without an icon the plain disc remains.
 */
const StatusDisc = ({ color, icon }: { color: string; icon?: string | null }) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    {icon ? <SvgIcon xml={icon} size={12} color={getContrastColor(color)} /> : null}
  </View>
)

/**
 * The radius is half of this, 10 for 20, which makes the square a circle; the icon of 12 leaves a
 * rim of 4 on each side.
 */
const discSize = 20
const styles = StyleSheet.create({
  disc: { ...FULLY_CENTER, width: discSize, height: discSize, borderRadius: discSize / 2 },
})
