import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { AttendanceStatus, type GenericEventType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import type { ColoredIcon } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconBadge } from '#/ui/components/IconBadge'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { filterAttendanceStatus } from './attendanceStatuses'

export type AttendanceOption = SelectOption<string> & {
  /** What chips show; `icon` is the same as a list shows it. */
  glyph: ColoredIcon
  color: string
}

const { Present, JustifiedAbsence, UnjustifiedAbsence } = AttendanceStatus

const listGlyphSize = 14

/** What a status of no group counts as. */
const presence = { value: Present, iconName: 'check', color: '#A8D5BA' }

const baseOptions = [
  presence,
  { value: JustifiedAbsence, iconName: 'close', color: '#A8C5F0' },
  { value: UnjustifiedAbsence, iconName: 'close', color: '#F4A8A8' },
]

/** The pale colours are too faint for a glyph alone: they fill the disc behind it. */
const drawIcon = (glyph: ColoredIcon, color: string) => ({
  glyph,
  icon: <IconBadge isRounded size={listGlyphSize} icon={glyph} color={color} />,
  color,
})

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
      ...drawIcon(<Icon name={iconName} />, color),
      groupId: customStatuses.length > 0 ? value : null,
    })),
    ...customStatuses.map(({ id, label, icon, color, attendanceStatusInformation }) => {
      const groupId = attendanceStatusInformation?.attendanceStatus ?? ''
      // A small chip shows nothing but its icon, so one without gets that of its group.
      const group = baseOptions.find(({ value }) => value === groupId) ?? presence
      return {
        value: id,
        label,
        ...drawIcon(icon ? <SvgIcon xml={icon} /> : <Icon name={group.iconName} />, color ?? group.color),
        groupId,
      }
    }),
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
