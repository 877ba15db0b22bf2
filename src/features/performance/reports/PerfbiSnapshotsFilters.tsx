/*
 * Edits the filters of a report list in a sheet with sections for the period, general criteria and
 * the template. The applied filters are converted to a draft, which the sections read and change
 * through shared props. Validation converts the draft back and passes it to the parent, while a
 * reset touches the draft alone. Players get fewer fields than other users.
 */
import dayjs from 'dayjs'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { PerfbiSnapshotFilterValues, PerfbiSnapshotState } from '#/club/performance/PerfbiSnapshotContext'
import {
  changeSnapshotFilter,
  convertFilterToSave,
  convertPerfbiSnapshotFiltersData,
  type SnapshotFilterDraft,
} from '#/club/performance/snapshotFilters'
import {
  getPerfbiSnapshotContextOptions,
  getPerfbiSnapshotDashboardOptions,
  getPerfbiSnapshotDashboardTypeOptions,
  getPerfbiSnapshotDraftOptions,
  getPerfbiSnapshotFlowOptions,
  getPerfbiSnapshotModeOptions,
  getPerfbiSnapshotReadOptions,
  getPerfbiSnapshotStatusOptions,
  getPerfbiSnapshotVisibilityOptions,
} from '#/club/performance/snapshotOptions'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { ReportFlowMode } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'

type Props = {
  isOpen: boolean
  onClose: () => void
  /**
   * The applied filters. Their identity matters: a new object, even with equal content, discards
   * the draft.
   */
  filters: PerfbiSnapshotFilterValues
  onFiltersChange: (filters: PerfbiSnapshotFilterValues) => void
  isPlayer: boolean
  statusMap: GenericStatuses['statuses']
  dashboardFilters: PerfbiSnapshotState['dashboardFilters']
  /**
   * State of the request behind the template options, shown within the template field.
   */
  loadingError: { template: { loading: boolean; error: unknown; onRetry: () => void } }
}

/** Edits a copy that outlasts the sheet; it starts anew with other filters. */
const useDraft = (filters: PerfbiSnapshotFilterValues) => {
  // Remembers which filters the draft was made from.
  const [followed, setFollowed] = useState(filters)
  const [draft, setDraft] = useState(() => convertPerfbiSnapshotFiltersData(filters))
  // Both are set during render, so React renders again before the sheet shows a draft of the old
  // filters. Leaving out the first would make the condition true again on each pass.
  if (followed !== filters) {
    setFollowed(filters)
    setDraft(convertPerfbiSnapshotFiltersData(filters))
  }
  // The updater form works on the latest draft, so two changes made before the next render are
  // both kept.
  const change = (part: Partial<SnapshotFilterDraft>) => setDraft((current) => changeSnapshotFilter(current, part))
  // Resetting converts null, not the applied filters: the fields go to their defaults, and the
  // list stays as it is until the user validates.
  return { draft, change, reset: () => setDraft(convertPerfbiSnapshotFiltersData(null)) }
}

/** The sheet that narrows a list of reports. Nothing changes until the user validates. */
export const PerfbiSnapshotsFilters = ({ isOpen, onClose, filters, onFiltersChange, ...props }: Props) => {
  const { draft, change, reset } = useDraft(filters)
  // One object feeds the three sections, each of which takes the parts it needs.
  const common = { ...props, draft, change }
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <FiltersFooter
          onReset={reset}
          onValidate={() => {
            // The sheet is closed before the parent gets the new filters, and the draft is
            // converted to their saved form on the way.
            onClose()
            onFiltersChange(convertFilterToSave(draft))
          }}
        />
      }
    >
      <PeriodFilters {...common} />
      <GlobalFilters {...common} />
      <TemplateFilters {...common} />
    </FiltersSlider>
  )
}

type SectionProps = Pick<Props, 'isPlayer' | 'statusMap' | 'dashboardFilters' | 'loadingError'> & {
  /**
   * Takes just the fields that change. The merging is left to changeSnapshotFilter, so sections
   * don't copy the draft themselves.
   */
  draft: SnapshotFilterDraft
  change: (part: Partial<SnapshotFilterDraft>) => void
}

/**
 * The draft holds dayjs dates while the pickers use Date, so values are converted both ways.
 * Clearing a picker stores null, which leaves that side of the period without a date.
 */
const PeriodFilters = ({ draft: { startDate, endDate }, change }: SectionProps) => (
  <PerfbiSnapshotsFiltersCategory
    iconName="calendar-range"
    label={translate('perfbi.snapshots.filters.categories.period')}
  >
    <FormDateTimePicker
      mode="date"
      enabledClearable
      label={translate('start_date')}
      date={startDate?.toDate()}
      onDateChange={(date) => change({ startDate: date ? dayjs(date) : null })}
    />
    <FormDateTimePicker
      mode="date"
      enabledClearable
      label={translate('end_date')}
      date={endDate?.toDate()}
      onDateChange={(date) => change({ endDate: date ? dayjs(date) : null })}
    />
  </PerfbiSnapshotsFiltersCategory>
)

/**
 * Shows the status, read state, visibility and creation method. For players the read state is the
 * one field left. The choice between drafts and finished reports is hidden while the creation
 * method is Manual. The other choices fall back to "all" when the select reports undefined.
 */
const GlobalFilters = ({ draft, change, isPlayer, statusMap }: SectionProps) => {
  // An empty list hides the status field, which covers both players and accounts without statuses
  // to offer.
  const statusOptions = isPlayer ? [] : getPerfbiSnapshotStatusOptions(statusMap)
  return (
    <PerfbiSnapshotsFiltersCategory
      iconName="filter-variant"
      label={translate('perfbi.snapshots.filters.categories.global')}
    >
      {statusOptions.length > 0 && (
        <Select
          multiple
          label={translate('perfbi.snapshots.filters.status')}
          options={statusOptions}
          getSectionTitle={(type) => translate(`perfbi.snapshots.filters.status_group.${type}`)}
          value={draft.selectedStatuses}
          onChange={(selectedStatuses) => change({ selectedStatuses })}
        />
      )}
      <Choice
        label={translate('perfbi.snapshots.filters.read_status.title')}
        options={getPerfbiSnapshotReadOptions()}
        value={draft.readStatus}
        onChange={(readStatus = 'all') => change({ readStatus })}
      />
      {!isPlayer && (
        <>
          <Choice
            label={translate('perfbi.snapshots.filters.visibility.title')}
            options={getPerfbiSnapshotVisibilityOptions()}
            value={draft.visibility}
            onChange={(visibility = 'all') => change({ visibility })}
          />
          <Choice
            label={translate('perfbi.snapshots.filters.create_method')}
            options={getPerfbiSnapshotFlowOptions()}
            value={draft.flowMode}
            onChange={(flowMode = 'all') => change({ flowMode })}
          />
          {draft.flowMode !== ReportFlowMode.Manual && (
            <Choice
              label={translate('perfbi.snapshots.filters.automatic_report_state')}
              options={getPerfbiSnapshotDraftOptions()}
              value={draft.isDraft}
              onChange={(isDraft = 'all') => change({ isDraft: isDraft as SnapshotFilterDraft['isDraft'] })}
            />
          )}
        </>
      )}
    </PerfbiSnapshotsFiltersCategory>
  )
}

/**
 * Narrows by one template or, while none is chosen, by the traits of a dashboard. Choosing a
 * template hides the context, type and mode fields, and clearing it brings them back. A cleared
 * select reports undefined, which is stored as null, the draft's value for no choice.
 */
const TemplateFilters = ({ draft, change, isPlayer, dashboardFilters, loadingError }: SectionProps) => {
  // Players get no template field, so of this section they see the dashboard type, as long as the
  // draft holds no template.
  const templateOptions = isPlayer ? [] : getPerfbiSnapshotDashboardOptions(dashboardFilters)
  const { loading, error, onRetry } = loadingError.template
  return (
    <PerfbiSnapshotsFiltersCategory iconName="brain" label={translate('perfbi.snapshots.filters.categories.template')}>
      {templateOptions.length > 0 && (
        <Select
          enabledSearch
          label={translate('perfbi.snapshots.filters.dashboard_template')}
          options={templateOptions}
          getSectionTitle={(type) => translate(`perfbi.type.${type}`)}
          value={draft.dashboardTemplateId}
          onChange={(dashboardTemplateId) => change({ dashboardTemplateId: dashboardTemplateId ?? null })}
          isLoading={loading}
          loadingError={error}
          loadingErrorRetry={onRetry}
        />
      )}
      {!draft.dashboardTemplateId && (
        <>
          {!isPlayer && (
            <Select
              multiple
              label={translate('perfbi.snapshots.filters.contexts.title')}
              options={getPerfbiSnapshotContextOptions()}
              value={draft.dashboardContexts}
              onChange={(dashboardContexts) => change({ dashboardContexts })}
            />
          )}
          <Select
            label={translate('perfbi.snapshots.filters.dashboard_type')}
            options={getPerfbiSnapshotDashboardTypeOptions()}
            value={draft.dashboardType}
            onChange={(dashboardType) => change({ dashboardType: dashboardType ?? null })}
          />
          {!isPlayer && (
            <Select
              label={translate('perfbi.snapshots.filters.mode')}
              options={getPerfbiSnapshotModeOptions()}
              value={draft.mode}
              onChange={(mode) => change({ mode: mode ?? null })}
            />
          )}
        </>
      )}
    </PerfbiSnapshotsFiltersCategory>
  )
}

type ChoiceProps = {
  label: string
  options: SelectOption<string>[]
  value: string | null
  /**
   * The undefined comes from the signature of Select; callers turn it into "all" through a default
   * parameter.
   */
  onChange: (value: string | undefined) => void
}

/** One of the values always counts. */
const Choice = (props: ChoiceProps) => <Select disabledClearable {...props} />

type CategoryProps = { iconName: string; label: string; children: ReactNode }

/**
 * Groups fields under an icon and a title. It holds no filter state, so it can wrap any children.
 */
export const PerfbiSnapshotsFiltersCategory = ({ iconName, label, children }: CategoryProps) => (
  <View style={styles.category}>
    <View style={styles.title}>
      <Icon name={iconName} />
      <Typography bold>{label}</Typography>
    </View>
    {children}
  </View>
)

/**
 * The gap separates the fields within a category, and the larger margin separates one category
 * from the next.
 */
const styles = StyleSheet.create({
  category: { gap: THEME_SPACING_2, marginBottom: THEME_SPACING_4 },
  title: { ...CENTER_ROW, gap: THEME_SPACING_2 },
})
