/*
 * Creates the competitions store for the components below it and feeds it from the session, the
 * navigator and the scouting context. The countries stay in the scouting context; here they become
 * options for a select, with their loading and error flags. The shared value spreads the store's
 * state and actions flat, so a name used in both would be overwritten by the later spread.
 */
import type { ReactNode } from 'react'
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { retrieveCountryOptions } from '#/club/competitions/competitionOptions'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { AccountCompetitionsContext } from './AccountCompetitionsContext'
import { accCompetionStore } from './accountCompetitionsStore'

export const AccountCompetitionsContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  const { reloadCompetition } = useNavigatorContext()
  const { countries, isLoading, hasFailed, ...loaders } = useScouting((scouting) => ({
    countries: scouting.countries,
    isLoading: Boolean(scouting.loadingMap.onLazyGetCountries),
    hasFailed: Boolean(scouting.errorMap.onLazyGetCountries),
    onLazyGetCountries: scouting.onLazyGetCountries,
    onLazyGetConfederations: scouting.onLazyGetConfederations,
  }))
  const { state, actions, ...maps } = useLocalStore(accCompetionStore, {
    ...loaders,
    dao,
    accountSubscriptionId,
    sportId,
    reloadCompetition,
  })
  // Opens the question and sends nothing yet: the store's deletion runs from onDelete. A
  // competition with an empty name gets the general warning as its title.
  const onConfirmDeleteCompetition = ({ id, name }: AccountCompetition) =>
    askToDelete({
      title: name || translate('warning'),
      message: translate('account_data.competition.delete_confirmation'),
      onDelete: () => actions.onDeleteCompetition(id),
    })
  const countrySelectStatus = {
    options: retrieveCountryOptions(countries),
    loading: isLoading,
    error: hasFailed,
    // Passes true to force a new load. The rejection is swallowed because a failure already
    // reaches the select through errorMap.
    retryFunc: () => {
      loaders.onLazyGetCountries(true).catch(noOp)
    },
  }
  return (
    <StoreProvider
      context={AccountCompetitionsContext}
      value={{ ...state, ...actions, ...maps, countrySelectStatus, onConfirmDeleteCompetition }}
    >
      {children}
    </StoreProvider>
  )
}
