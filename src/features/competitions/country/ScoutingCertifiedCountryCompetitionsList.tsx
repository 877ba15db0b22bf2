/*
 * Shows a country's competitions and national teams, loaded in two steps: the shared scouting
 * context supplies the country's code, then a local store loads the entities for it. Search is
 * local as long as the loaded list is complete; when exceedTotal is set, typed text also goes to a
 * remote search. The chosen filter is applied last, to whichever list came out.
 */
import { useEffect } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useSearch as useSearchContext } from '#/club/search/SearchContext'
import { useSearch } from '#/forms/useSearch'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CountryEntityType } from '../entityTypes'
import { ListBody } from '../ListBody'
import type { CountryPresses } from './CompetitionRow'
import { filtersCompetitions } from './countryEntities'
import { countryCompetActions } from './countryStore'
import { ScoutingCertifiedCountryCompetitionsListView } from './ScoutingCertifiedCountryCompetitionsListView'

type Props = CountryPresses & { countryId: string; onNavigateToGlobalSearch: () => void }

/** The leagues, cups and national teams of a country. */
export const ScoutingCertifiedCountryCompetitionsList = ({
  countryId,
  onNavigateToGlobalSearch,
  ...presses
}: Props) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  const availableOfficialSources = useSearchContext((search) => search.availableOfficialSources)
  // The code is undefined until the countries are loaded, and stays so for an id the map doesn't
  // have.
  const { countryCode, areCountriesLoading, onLazyGetCountries } = useScouting((scouting) => ({
    countryCode: scouting.countriesMap[countryId]?.kvCountryCode,
    areCountriesLoading: Boolean(scouting.loadingMap.onGetCountries),
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  const props = { dao, accountSubscriptionId, sportId, countryCode, availableOfficialSources }
  const { state, actions, loadingMap, errorMap } = useLocalStore(countryCompetActions, props)
  const { countryEntities, searchEntities, filterBy, exceedTotal } = state
  const { onGetEntities, onGlobalSearchCompetitions } = actions
  const [found, searchTxt, onSearch] = useSearch(countryEntities, ({ name }) => name)

  useEffect(() => {
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetCountries])
  // Waits for the code, then runs again if it changes, so the first load follows the countries
  // without a further call.
  useEffect(() => {
    if (countryCode) onGetEntities()
  }, [countryCode, onGetEntities])

  // Without the country's code there is nothing to ask for, and nothing to wait for either.
  const isUnknown = !areCountriesLoading && !countryCode
  const narrowed = found ?? []
  // Teams are picked from the locally narrowed list, as they are added to the remote results
  // below.
  const teams = narrowed.filter(({ type }) => type === CountryEntityType.Team)
  // With exceedTotal set and a text typed, four remote results and one team with a matching name
  // give five rows. In other cases the local matches are used alone.
  const entities = exceedTotal && searchTxt ? [...searchEntities, ...teams] : narrowed
  // Reloading repeats the step that is missing: the countries when the code is unknown, otherwise
  // the entities. A failed remote search is shown above the list with its own retry, so the list
  // stays usable.
  return (
    <ListBody
      search={{
        searchTxt,
        loading: Boolean(loadingMap.onGlobalSearchCompetitions),
        onNavigateToGlobalSearch,
        // The text is kept locally even when it is also sent out, because it fills the field,
        // narrows the teams and serves the retry of a failed search.
        onSearch: (text) => {
          if (exceedTotal) onGlobalSearchCompetitions(text)
          onSearch(text)
        },
      }}
      // A refresh keeps the list.
      isLoading={!isUnknown && countryEntities.length === 0 && Boolean(areCountriesLoading || loadingMap.onGetEntities)}
      hasFailed={isUnknown || Boolean(errorMap.onGetEntities)}
      errorMessage={translateScouting('e_get_data')}
      onReload={() => (isUnknown ? onLazyGetCountries(true).catch(noOp) : onGetEntities())}
    >
      {Boolean(errorMap.onGlobalSearchCompetitions) && (
        <ErrorComponent
          isSmall
          message={translate('ft_search.e_search')}
          onReload={() => onGlobalSearchCompetitions(searchTxt)}
        />
      )}
      <ScoutingCertifiedCountryCompetitionsListView
        entities={filtersCompetitions(filterBy, entities)}
        hasMore={exceedTotal}
        onRefresh={onGetEntities}
        filterBy={filterBy}
        onFiltersChange={actions.onFiltersChange}
        {...presses}
      />
    </ListBody>
  )
}
