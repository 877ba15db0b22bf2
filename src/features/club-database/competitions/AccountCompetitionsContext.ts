/*
 * Shares one competitions store among the components of the screen. Its value joins the store's
 * state, actions and status maps with two things made outside the store: the status of the country
 * options and a deletion that asks first. Components read it through useAccountCompetitions, whose
 * selector names the parts they need.
 */
import type { AccountCompetition } from '#/api/services/clubDatabase'
import type { SelectOption } from '#/forms/SelectOption'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { AccountCompetitionsActions, AccountCompetitionsState } from './accountCompetitionsStore'

export type CountrySelectStatus = {
  options: SelectOption<string>[]
  loading: boolean
  error: boolean
  retryFunc: () => void
}

export type AccountCompetitionsValue = StoreValue<AccountCompetitionsState, AccountCompetitionsActions> & {
  countrySelectStatus: CountrySelectStatus
  onConfirmDeleteCompetition: (competition: AccountCompetition) => void
}

/** The competitions that the account has entered. */
export const AccountCompetitionsContext = createStoreContext<AccountCompetitionsValue>()

export const useAccountCompetitions = <Slice>(select: (competitions: AccountCompetitionsValue) => Slice): Slice =>
  useStoreSlice(AccountCompetitionsContext, select)
