/*
 * Shows a report's status and lets those who may edit pick another. The choices are the account's
 * statuses for the dashboard's mode, and a pick goes to the snapshot store. The select supplies
 * the list and the function that opens it, while the trigger draws what is seen: a chip or, when
 * dense, an icon button.
 */
import { type GenericStatus, useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { useTheme } from '#/ui/theme/useTheme'
import { usePerfbiSnapshots } from './PerfbiSnapshotContext'
import { getStatusOptionsOfType, getStatusType } from './snapshotOptions'

type Props = {
  snapshotId: string
  status?: GenericStatus | null
  /** Of the dashboard; a report without one has no status. */
  mode?: string | null
  canEdit?: boolean
  isDense?: boolean
}

/** The account's own word for how far a report is. */
export const PerfbiSnapshotStatus = ({ snapshotId, status, mode, canEdit = false, isDense }: Props) => {
  const { statusMap, isLoadingStatuses } = useAccountGenericStatuses((store) => ({
    statusMap: store.accountGenericStatuses?.statuses,
    isLoadingStatuses: store.loadingMap.onLazyGetAccountGenericStatuses,
  }))
  // The loading flag is read for this report alone, so a change to one card doesn't set the others
  // loading.
  const { onChangeSnapshotStatus, isChanging } = usePerfbiSnapshots((store) => ({
    onChangeSnapshotStatus: store.onChangeSnapshotStatus,
    isChanging: store.loadingParallelMap.onChangeSnapshotStatus[snapshotId],
  }))
  const options = mode ? getStatusOptionsOfType(statusMap, getStatusType(mode)) : []
  // Someone who can't edit sees nothing when there is no status, whereas an editor gets a trigger
  // to add one. An account without statuses for this mode hides it from both.
  if (options.length === 0 || !(status || canEdit)) return null
  return (
    <Select
      options={options}
      value={status?.id}
      isDisabled={!canEdit}
      disabledClearable
      disabledSingleLocalState
      // The store tells the failure.
      onChange={(statusId) => statusId && onChangeSnapshotStatus(snapshotId, statusId).catch(noOp)}
      renderSelect={(open) => (
        <StatusTrigger
          status={status}
          isDense={isDense}
          canEdit={canEdit}
          loading={Boolean(isLoadingStatuses || isChanging)}
          onPress={canEdit ? open : undefined}
        />
      )}
    />
  )
}

/**
 * A missing onPress is what makes the trigger inert; it is passed only when the status can be
 * edited.
 */
type TriggerProps = Pick<Props, 'status' | 'isDense' | 'canEdit'> & { loading: boolean; onPress?: () => void }

const StatusTrigger = ({ status, isDense, canEdit, loading, onPress }: TriggerProps) => {
  const { disabled } = useTheme()
  // Without a status, the theme's disabled colour and an invitation to add one stand in.
  const color = status?.color ?? disabled
  // The status carries its icon as SVG markup, not as an icon name, hence the separate component.
  const icon = status?.icon ? <SvgIcon xml={status.icon} /> : undefined
  const label = status?.label ?? translate('perfbi.snapshots.add_status')
  // There is no room for the label here, so it is kept for screen readers. A plus fills the button
  // when there is no icon.
  if (isDense) {
    return (
      <IconButton
        size="xs"
        color={color}
        loading={loading}
        disabledPressable={!onPress}
        iconName={icon ? undefined : 'plus'}
        accessibilityLabel={label}
        onPress={onPress}
      >
        {icon}
      </IconButton>
    )
  }
  // The chevron tells an editor that the chip opens a list; for others it is left out.
  return (
    <Chip
      color={color}
      loading={loading}
      startIcon={icon}
      endIconName={canEdit ? 'chevron-down' : undefined}
      onPress={onPress}
    >
      {label}
    </Chip>
  )
}
