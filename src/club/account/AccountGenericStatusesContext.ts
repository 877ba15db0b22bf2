import type { AttendanceStatus, GenericEventType, GenericStatusType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** What an account marks its reports and scouted people with. */
export type GenericStatus = {
  id: string
  type: GenericStatusType
  label: string
  translations?: Record<string, string> | null
  color?: string | null
  /** A whole SVG document. */
  icon?: string | null
  iconId?: string | null
  /** No longer offered; whatever has it keeps it. */
  disabled?: boolean
}
export type GenericStatuses = { statuses: { readonly [type in GenericStatusType]?: GenericStatus[] } }

/** The account's own wording of an attendance. */
export type AccountAttendanceStatus = {
  id: string
  /** In the user's language. */
  label: string
  translations?: Record<string, string | null> | null
  /** A whole SVG document. */
  icon?: string | null
  color?: string | null
  /** No longer offered; whoever has it keeps it. */
  disabled?: boolean
  attendanceStatusInformation?: {
    attendanceStatus?: AttendanceStatus | null
    /** All when there are none. */
    eventTypes?: GenericEventType[] | null
  } | null
}

export type AccountGenericStatusesState = {
  accountGenericStatuses: GenericStatuses | null
  attendanceStatuses: AccountAttendanceStatus[]
}

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type AccountGenericStatusesActions = {
  onGetAccountGenericStatuses: () => GenericStatuses
  onLazyGetAccountGenericStatuses: (force?: boolean) => GenericStatuses | undefined
  onGetAttendanceStatuses: () => AccountAttendanceStatus[] | null
  onLazyGetAttendanceStatuses: (force?: boolean) => AccountAttendanceStatus[] | null | undefined
}

export type AccountGenericStatusesValue = StoreValue<AccountGenericStatusesState, AccountGenericStatusesActions>

/** The statuses that an account defines itself. Whoever needs them asks for them. */
export const AccountGenericStatusesContext = createStoreContext<AccountGenericStatusesValue>()

export const useAccountGenericStatuses = <Slice>(select: (statuses: AccountGenericStatusesValue) => Slice): Slice =>
  useStoreSlice(AccountGenericStatusesContext, select)
