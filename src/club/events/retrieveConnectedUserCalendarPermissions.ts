/** Who holds each right, by its name. */
export type CalendarPermissionRecord = { permissions?: Record<string, { id: string }[] | null | undefined> | null }

type CalendarPermissions = { create_event: boolean; delete_event: boolean; view_calendar: boolean } & Record<
  string,
  boolean
>

/**
 * The three named rights are always present, `false` unless held. Any other right appears only if
 * the user holds it, so a missing key means no.
 */
export const retrieveConnectedUserCalendarPermissions = (
  record: CalendarPermissionRecord | null | undefined,
  userId: string | null | undefined,
): CalendarPermissions => {
  // A missing record or an empty list of holders grants nothing.
  const held = Object.entries(record?.permissions ?? {}).filter(([, users]) => users?.some(({ id }) => id === userId))
  return {
    create_event: false,
    delete_event: false,
    view_calendar: false,
    ...Object.fromEntries(held.map(([right]) => [right, true])),
  }
}
