/*
 * Loads the form types of an account in one language and keeps them as a sorted list, as a map by
 * id and with the default status. A change of user, account or locale empties the state and loads
 * again. Callers normally use the lazy action, which falls back on the plain one when nothing is
 * kept.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetAccountFormTypes } from '#/api/services/players'
import { sortByOrder } from '#/model/linkedRecords'
import type { AccountType } from '#/session/profile/accounts'
import type { StoreConfig } from '#/store/useLocalStore'
import type { FormTypesActions, FormTypesDerivedState, FormTypesState } from './FormTypesContext'

export type FormTypesProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  connectedUserId: string | null
  profileUserType: AccountType | undefined
}

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

/**
 * Serves as owner and as watch dependencies, so whatever empties the state also starts the new
 * load. The locale belongs here because labels arrive translated.
 */
const getOwner = ({ connectedUserId, accountSubscriptionId, locale }: FormTypesProps) => [
  connectedUserId,
  accountSubscriptionId,
  locale,
]

export const configFormTypes: StoreConfig<FormTypesState, FormTypesProps, FormTypesActions, FormTypesDerivedState> = {
  name: 'FormTypes',
  getInitialState: () => ({ allFormTypes: [], defaultFormType: null, formTypesMap: {} }),
  derivedState: {
    formTypes: {
      getDeps: ({ s }) => [s.allFormTypes],
      // Leaves out types that the account no longer uses; formTypesMap keeps them, so players who
      // still have such a status get their label.
      get: ({ s }) => s.allFormTypes.filter(({ activeInAccount }) => activeInAccount),
    },
  },
  getOwner,
  onPropsChange: {
    getDeps: getOwner,
    onMount: true,
    // Nothing is requested without an account. The forced call passes over kept types, but not
    // over the check for scouts.
    sideEffects: ({ p: { accountSubscriptionId }, a }) => {
      if (accountSubscriptionId) a.onLazyGetFormTypes(true)
    },
  },
  actions: {
    onGetFormTypes: {
      ...common,
      getPromise: ({ p }) => onGetAccountFormTypes(p.dao, p.accountSubscriptionId, p.locale),
      // A missing list counts as empty. The list is copied before sorting because sort works in
      // place, and the map is built from the same types, inactive ones included.
      effects: ({ res }) => {
        const types = res.types ?? []
        return {
          allFormTypes: [...types].sort(sortByOrder),
          defaultFormType: res.defaultStatusId ?? null,
          formTypesMap: Object.fromEntries(types.map((type) => [type.id, type])),
        }
      },
    },

    onLazyGetFormTypes: {
      ...common,
      // Both branches give the same shape as the server's answer, so callers needn't know where it
      // came from. An empty list counts as not loaded and leads to a new request.
      getPromise: ({ s: { allFormTypes, defaultFormType }, p: { profileUserType }, a, args: [force] }) =>
        // Scouts look after no players of their own.
        profileUserType === 'scout' || (allFormTypes.length > 0 && !force)
          ? Promise.resolve({ types: allFormTypes, defaultStatusId: defaultFormType })
          : a.onGetFormTypes(),
    },
  },
}
