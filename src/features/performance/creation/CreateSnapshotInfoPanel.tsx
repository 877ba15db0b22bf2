/*
 * Builds the form for the general settings of a report and writes each change back to the wizard's
 * store. The fields are described as data by getDescriptors, and WizardForm renders them. While
 * the report is being saved, the progress view takes the place of the form.
 */
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { type CreateSnapshotValue, useCreateSnapshot } from './CreateSnapshotContext'
import { CreationProgress } from './CreationProgress'
import type { SnapshotForm } from './snapshotInputs'

/**
 * Everything that shapes the fields. The form's values are not among them, so the list of fields
 * does not depend on what the user has typed.
 */
type Settings = Pick<
  CreateSnapshotValue,
  'dynamicDashboardInfo' | 'dashboardTemplatesSelect' | 'dashboardStatusSelect' | 'isScouting'
>

/**
 * Translates a select description of the context into the prop names that the form's select
 * expects; both selects go through it.
 */
const getSelectProps = ({ options, loading, error, retryFunc }: Settings['dashboardStatusSelect']) => ({
  options,
  isLoading: loading,
  loadingError: error,
  loadingErrorRetry: retryFunc,
})

/**
 * When the wizard was opened for a given dashboard, the template field becomes plain text;
 * otherwise it is a required, searchable select. Both variants keep the name dashboardId, so the
 * rest of the wizard reads one field. Sharing with players is hidden for scouting reports.
 */
const getDescriptors = ({ dynamicDashboardInfo, isScouting, ...selects }: Settings): FormDescriptors => [
  { type: 'text', name: 'title', label: translate('title'), required: true },
  dynamicDashboardInfo?.id
    ? {
        type: 'custom-value',
        name: 'dashboardId',
        label: translate('perfbi.snapshots.filters.dashboard_template'),
        // Shows the title from dynamicDashboardInfo instead of looking it up in the template
        // options, so it does not depend on that list being loaded.
        render: () => <Typography>{dynamicDashboardInfo.title}</Typography>,
      }
    : {
        type: 'select',
        name: 'dashboardId',
        label: translate('perfbi.snapshots.filters.dashboard_template'),
        required: true,
        props: { ...getSelectProps(selects.dashboardTemplatesSelect), enabledSearch: true },
      },
  {
    type: 'select',
    name: 'statusId',
    label: translate('perfbi.snapshots.filters.status'),
    props: getSelectProps(selects.dashboardStatusSelect),
  },
  {
    type: 'switch',
    name: 'excludeNoDataPlayer',
    label: translate('perfbi.snapshots.create.exclude_no_data_player'),
  },
  {
    type: 'switch',
    name: 'oneReportByPlayer',
    label: translate('perfbi.snapshots.create.one_report_by_player'),
    props: { helperProps: { text: translate('perfbi.snapshots.create.one_report_by_player_desc') } },
  },
  {
    type: 'switch',
    name: 'shareToLinkedPlayers',
    label: translate('perfbi.snapshots.create.share_to_players'),
    props: { helperProps: { text: translate('perfbi.snapshots.create.share_to_players_desc') } },
    hide: isScouting,
  },
]

export const CreateSnapshotInfoPanel = () => {
  // The rest of the slice is exactly what getDescriptors takes; a field added to Settings has to
  // be picked here too.
  const { formData, isSaving, onFormChange, ...settings } = useCreateSnapshot((store) => ({
    formData: store.formData,
    isSaving: Boolean(store.loadingMap.onDone),
    onFormChange: store.onFormChange,
    dynamicDashboardInfo: store.dynamicDashboardInfo,
    dashboardTemplatesSelect: store.dashboardTemplatesSelect,
    dashboardStatusSelect: store.dashboardStatusSelect,
    isScouting: store.isScouting,
  }))
  // Saving is tracked as the loading state of onDone, the action that finishes the wizard.
  if (isSaving) return <CreationProgress />
  return (
    <WizardForm
      descriptors={getDescriptors(settings)}
      data={formData}
      onFormChange={(name, value) => onFormChange(name as keyof SnapshotForm, value as never)}
    />
  )
}
