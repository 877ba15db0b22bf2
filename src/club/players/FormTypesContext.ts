import type { FormType } from '#/api/services/players'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type { FormType }
export type FormTypesAnswer = { types?: FormType[] | null; defaultStatusId?: string | null }

export type FormTypesState = {
  /** Also those that the account no longer offers. */
  allFormTypes: FormType[]
  /** The id of the status that the account gives unless told otherwise. */
  defaultFormType: string | null
  /** All of them by id, since a player may still have one that is no longer offered. */
  formTypesMap: Record<string, FormType | undefined>
}

export type FormTypesDerivedState = {
  /** Those to choose from. */
  formTypes: FormType[]
}

/** Both reject on failure. The lazy one loads what isn't there, or anew when forced. */
export type FormTypesActions = {
  onGetFormTypes: () => FormTypesAnswer
  onLazyGetFormTypes: (force?: boolean) => FormTypesAnswer | undefined
}

export type FormTypesValue = StoreValue<FormTypesState, FormTypesActions, FormTypesDerivedState>

/** The statuses that an account gives its players. */
export const FormTypesContext = createStoreContext<FormTypesValue>()

export const useFormTypes = <Slice>(select: (formTypes: FormTypesValue) => Slice): Slice =>
  useStoreSlice(FormTypesContext, select)

/** Files the players without a status. No form type has this id. */
export const NO_FORM_TYPE = 'NO_FORM_TYPE'
