/*
 * Builds the filter form for the dashboard list and the options that its selects offer. Most
 * labels are translated when a function is called, so the options have to be computed again after
 * a change of language. filtersFormDecriptors puts the option lists together, while the team
 * options come from the caller because they depend on the loaded dashboards and the user's rights.
 */
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { getPerfbiSnapshotModeOptions } from '#/club/performance/snapshotOptions'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { PerfDashboardContext, PerformanceDashboardType, PerformanceMethodology, Visibility } from '#/model/enums'
import { PerfbiDashboardCtxIcon } from '#/ui/components/PerfbiDashboardCtxIcon'
import { PerfbiDashboardTypeIcon } from '#/ui/components/PerfbiDashboardTypeIcon'
import { PerfbiDashboardVisibilityIcon } from '#/ui/components/PerfbiDashboardVisibilityIcon'

type Option = SelectOption<string>

/**
 * Sorting comes after translating, because the order by label differs between languages. The sport
 * is passed on to the icon.
 */
export const computeDashboardCtxOptions = (sportId?: string | null): Option[] =>
  Object.values(PerfDashboardContext)
    .map((context) => ({
      value: context,
      label: translate(`perfbi.ctx.${context.toLowerCase()}`),
      icon: <PerfbiDashboardCtxIcon type={context} sportId={sportId} />,
    }))
    .sort(compareLabels)

/**
 * These keep the order of the enum, unlike the contexts. The text key takes the value in lower
 * case.
 */
export const computeDashboardMethodologyOptions = (): Option[] =>
  Object.values(PerformanceMethodology).map((methodology) => ({
    value: methodology,
    label: translate(`perfbi.methodology.${methodology.toLowerCase()}`),
  }))

export const computeDashboardTypeOptions = (): Option[] =>
  Object.values(PerformanceDashboardType).map((type) => ({
    value: type,
    label: translate(`perfbi.type.${type}`),
    icon: <PerfbiDashboardTypeIcon type={type} />,
  }))

/**
 * The two values are named here rather than read from the enum, so a value added to Visibility
 * doesn't show up by itself.
 */
export const computeDashboardVisibilityOptions = (): Option[] =>
  [Visibility.Club, Visibility.Priv].map((visibility) => ({
    value: visibility,
    label: translate(`perfbi.visibility.${visibility}`),
    icon: <PerfbiDashboardVisibilityIcon type={visibility} />,
  }))

/** The teams that dashboards are about, as far as the user may see their figures. */
export const computeDashboardsTeamsOptions = (
  dashboards: PerformanceDashboard[] | null | undefined,
  allTeamsMap: Record<string, { fullName: string } | undefined> | null | undefined,
  perfbiTeamIds: string[] | null | undefined,
): Option[] =>
  [...new Set((dashboards ?? []).flatMap(({ teamIds }) => teamIds ?? []))]
    .flatMap((teamId) => {
      // A team without rights, or one that the map doesn't know, yields no option. With dashboards
      // for '1', '1' and '2' and a right to '1', the Set leaves '1' and '2', and one option
      // remains. Without perfbiTeamIds there are none.
      const team = perfbiTeamIds?.includes(teamId) ? allTeamsMap?.[teamId] : undefined
      return team ? [{ value: teamId, label: team.fullName }] : []
    })
    .sort(compareLabels)

/**
 * True hides the field; its descriptor stays in the form.
 */
export type HiddenFilters = { context: boolean; team: boolean; mode: boolean }

export const filtersFormDecriptors = (
  hidden: HiddenFilters,
  teamOptions: Option[],
  sportId?: string | null,
): FormDescriptor[] => {
  // The rest is spread last, so props given there replace the default props as a whole.
  const select = (name: string, textKey: string, options: Option[], rest: Partial<FormDescriptor<'select'>> = {}) =>
    ({ type: 'select', name, label: translate(textKey), props: { options }, ...rest }) satisfies FormDescriptor
  // Options are repeated here because these props replace the ones that select sets.
  const selectMultiple = (name: string, textKey: string, options: Option[], hide: boolean) =>
    select(name, textKey, options, { hide, props: { options, multiple: true } })
  // The names must be keys of PerfbiDashboardFilterValues, since the filter store writes a changed
  // value under the name it receives.
  return [
    { type: 'switch', name: 'isFavorite', label: translate('perfbi.show_only_favorites') },
    selectMultiple('teamIds', 'teams', teamOptions, hidden.team),
    select('methodologyId', 'perfbi.methodology.label', computeDashboardMethodologyOptions()),
    select('mode', 'perfbi.snapshots.filters.mode', getPerfbiSnapshotModeOptions(), { hide: hidden.mode }),
    select('dashboardType', 'perfbi.type.label', computeDashboardTypeOptions()),
    selectMultiple('contextIds', 'perfbi.ctx.label', computeDashboardCtxOptions(sportId), hidden.context),
    select('visibilityId', 'perfbi.visibility.label', computeDashboardVisibilityOptions()),
  ]
}
