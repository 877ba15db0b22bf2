/*
 * Fetches an account's generic and attendance statuses and turns the nested attendance answer into
 * one flat list. The two request functions return the answers as they come; the conversion is a
 * separate step that the caller applies with its locale.
 */
import type { APIClient } from '#/api/APIClient'
import { type Id, operation } from '#/api/operation'
import { getAccountGenericStatuses } from '#/api/operations'
import { getLocale } from '#/i18n/locales'
import type { AccountAttendanceStatus, GenericStatuses } from './AccountGenericStatusesContext'

/** The keys of both levels only group the lists. */
export type AttendanceStatusesAnswer = {
  customerAttendanceStatuses?: Record<string, Record<string, AccountAttendanceStatus[]>> | null
}

const listAttendanceStatuses = operation(
  'getAttendanceStatuses',
  'GET',
  '/generic-status/account-subscriptions/{accountSubscriptionId}/customer-attendance-statuses',
)

export const getGenericStatuses = (dao: APIClient, accountSubscriptionId: Id) =>
  getAccountGenericStatuses<GenericStatuses>(dao, { accountSubscriptionId })

export const getAttendanceStatuses = (dao: APIClient, accountSubscriptionId: Id) =>
  listAttendanceStatuses<AttendanceStatusesAnswer>(dao, { accountSubscriptionId })

/**
 * Used on both sides of the comparison, for the wanted locale and for the keys of the
 * translations. Lower case lets a key such as 'FR' match 'fr_FR'.
 */
const getLanguage = (locale: string) => getLocale(locale).toLowerCase()

/** One list, whose labels are in the language of the locale where the account has translated them. */
export const convertAttendanceStatusFromGeneric = (
  answer: AttendanceStatusesAnswer | null | undefined,
  locale: string,
): AccountAttendanceStatus[] => {
  const language = getLanguage(locale)
  // A missing answer or a null map gives an empty list. Disabled statuses stay in, since existing
  // records may still refer to them.
  return Object.values(answer?.customerAttendanceStatuses ?? {})
    .flatMap((lists) => Object.values(lists).flat())
    .map((status) => {
      // The first key of the language counts, whatever its region: for pt-BR, { pt_PT, 'pt-BR' }
      // gives the pt_PT text.
      const translation = Object.entries(status.translations ?? {}).find(([key]) => getLanguage(key) === language)
      // With || an empty translation falls back to the status's own label, which ?? would not do.
      // The spread makes a copy, so the answer itself isn't changed.
      return { ...status, label: translation?.[1] || status.label }
    })
}
