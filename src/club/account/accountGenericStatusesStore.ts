/*
 * Holds the statuses an account defines, loaded on demand. The two lazy actions return what the
 * state holds or pass the call on to their plain counterparts, which send the request and store
 * the answer. That is why the lazy ones have no effects of their own. A change of account or
 * locale changes the owner, and the state begins empty again.
 */
import type { APIClient } from '#/api/APIClient'
import type { StoreConfig } from '#/store/useLocalStore'
import type { AccountGenericStatusesActions, AccountGenericStatusesState } from './AccountGenericStatusesContext'
import { convertAttendanceStatusFromGeneric, getAttendanceStatuses, getGenericStatuses } from './accountStatusServices'

export type AccountGenericStatusesProps = { dao: APIClient; accountSubscriptionId: string | null; locale: string }

/**
 * Null stands for "no account", in which case nothing is sent.
 */
const loadAttendanceStatuses = async ({ dao, accountSubscriptionId, locale }: AccountGenericStatusesProps) =>
  accountSubscriptionId
    ? convertAttendanceStatusFromGeneric(await getAttendanceStatuses(dao, accountSubscriptionId), locale)
    : null

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configAccountGenericStatuses: StoreConfig<
  AccountGenericStatusesState,
  AccountGenericStatusesProps,
  AccountGenericStatusesActions
> = {
  name: 'AccountGenericStatuses',
  getInitialState: () => ({ accountGenericStatuses: null, attendanceStatuses: [] }),
  // The locale belongs here because labels are translated on loading; a list kept across a change
  // of language would show the old one.
  getOwner: ({ accountSubscriptionId, locale }) => [accountSubscriptionId, locale],
  actions: {
    onGetAccountGenericStatuses: {
      ...common,
      // Without an account the answer is an empty object, not null. It counts as loaded, so the
      // lazy action then returns it from the state.
      getPromise: ({ p: { dao, accountSubscriptionId } }) =>
        accountSubscriptionId ? getGenericStatuses(dao, accountSubscriptionId) : Promise.resolve({ statuses: {} }),
      effects: ({ res }) => ({ accountGenericStatuses: res }),
    },

    onLazyGetAccountGenericStatuses: {
      ...common,
      getPromise: ({ s: { accountGenericStatuses }, a, args: [force] }) =>
        accountGenericStatuses && !force ? Promise.resolve(accountGenericStatuses) : a.onGetAccountGenericStatuses(),
    },

    onGetAttendanceStatuses: {
      ...common,
      getPromise: ({ p }) => loadAttendanceStatuses(p),
      // The caller still receives null when there is no account, while the state always holds a
      // list.
      effects: ({ res }) => ({ attendanceStatuses: res ?? [] }),
    },

    onLazyGetAttendanceStatuses: {
      ...common,
      // An empty list counts as not loaded, so an account without attendance statuses is asked
      // about again on every call.
      getPromise: ({ s: { attendanceStatuses }, a, args: [force] }) =>
        attendanceStatuses.length > 0 && !force ? Promise.resolve(attendanceStatuses) : a.onGetAttendanceStatuses(),
    },
  },
}
