/*
 * Shows an attendance and lets it be chosen from the account's statuses. useAttendanceOptions
 * supplies the options, Select handles the choice, and renderFace picks one of three looks: retry
 * after an error, the current status, or the invitation to add one. The chosen id goes to
 * onChange, and nothing is stored here.
 */
import { Select } from '#/forms/Select'
import type { AttendanceStatus, GenericEventType } from '#/model/enums'
import { AddUserAttendanceChip } from './AddUserAttendanceChip'
import { CurrentUserAttendanceChip } from './CurrentUserAttendanceChip'
import { ErrorSyncUserStatusButton } from './ErrorSyncUserStatusButton'
import { useAttendanceOptions } from './useAttendanceOptions'

export type UserAttendanceProps = {
  /** A base value, or the id of one of the account's statuses. */
  attendanceId?: string | null
  readonly?: boolean
  isSmall?: boolean
  isLoading?: boolean
  genericEventType?: GenericEventType | null
  /** Offers only what is filed under it. */
  attendanceStatus?: AttendanceStatus | null
  /** Without it nothing can be chosen. */
  onChange?: (attendanceId: string | undefined) => void
}

/** Somebody's attendance as a chip. */
export const UserAttendance = ({
  attendanceId,
  readonly,
  isSmall,
  isLoading,
  genericEventType,
  attendanceStatus,
  onChange,
}: UserAttendanceProps) => {
  const { options, loading, error, retryFunc } = useAttendanceOptions(genericEventType, attendanceStatus, attendanceId)
  // Either the caller's own work or the loading of the options makes the chip busy.
  const isBusy = isLoading || loading
  // Any single obstacle is enough to lock the chip. With five options but no onChange, for
  // example, it is merely a display.
  const isEditable = !readonly && options.length > 0 && Boolean(onChange) && !error
  // An id that isn't among the options finds nothing and looks like an attendance that was never
  // entered.
  const current = options.find(({ value }) => value === attendanceId)
  // The error comes first, even for a known attendance, because the retry button is the way to get
  // the options back.
  const renderFace = (open: () => void) => {
    if (error) return <ErrorSyncUserStatusButton isSmall={isSmall} isLoading={isBusy} onRetry={retryFunc} />
    const face = { loading: isBusy, isEditable, isSmall, onShowModal: open }
    return current ? (
      <CurrentUserAttendanceChip currentStatus={current} {...face} />
    ) : (
      <AddUserAttendanceChip {...face} />
    )
  }
  return (
    <Select
      options={options}
      value={attendanceId}
      isDisabled={options.length === 0 || !onChange}
      onChange={(id?: string) => onChange?.(id)}
      renderSelect={renderFace}
    />
  )
}
