import { useAccountGenericStatuses } from '#/features/account-statuses/AccountGenericStatusesContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { AttendanceStatus, type GenericEventType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import type { ColoredIcon } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { filterAttendanceStatus } from './attendanceStatuses'

export type AttendanceOption = SelectOption<string> & { icon?: ColoredIcon; color?: string }

const { Present, JustifiedAbsence, UnjustifiedAbsence } = AttendanceStatus

const baseOptions = [
  { value: Present, iconName: 'check', color: '#A8D5BA' },
  { value: JustifiedAbsence, iconName: 'close', color: '#A8C5F0' },
  { value: UnjustifiedAbsence, iconName: 'close', color: '#F4A8A8' },
]

/** The attendances to choose from: those that everybody has, then the account's own. */
export const useAttendanceOptions = (
  eventType?: GenericEventType | null,
  group?: AttendanceStatus | null,
  currentId?: string | null,
) => {
  const { attendanceStatuses, isLoading, hasFailed, onLazyGetAttendanceStatuses } = useAccountGenericStatuses(
    ({ loadingMap, errorMap, ...statuses }) => ({
      attendanceStatuses: statuses.attendanceStatuses,
      isLoading: Boolean(loadingMap.onGetAttendanceStatuses || loadingMap.onLazyGetAttendanceStatuses),
      hasFailed: Boolean(errorMap.onGetAttendanceStatuses || errorMap.onLazyGetAttendanceStatuses),
      onLazyGetAttendanceStatuses: statuses.onLazyGetAttendanceStatuses,
    }),
  )
  const customStatuses = filterAttendanceStatus(attendanceStatuses, eventType, group, currentId)
  const options: AttendanceOption[] = [
    ...baseOptions.map(({ value, iconName, color }) => ({
      value,
      label: translate(`attendance.${value}`),
      icon: <Icon name={iconName} color={color} />,
      color,
      groupId: customStatuses.length > 0 ? value : null,
    })),
    ...customStatuses.map(({ id, label, icon, color, attendanceStatusInformation }) => ({
      value: id,
      label,
      icon: icon ? <SvgIcon xml={icon} color={color ?? undefined} /> : undefined,
      color: color ?? undefined,
      groupId: attendanceStatusInformation?.attendanceStatus ?? '',
    })),
  ]
  return {
    options,
    loading: isLoading,
    error: hasFailed,
    retryFunc: () => {
      onLazyGetAttendanceStatuses(true).catch(noOp)
    },
  }
}
