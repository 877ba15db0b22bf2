/*
 * Loads the competitions and countries of one confederation into a local store and shows them as a
 * searchable, filterable list. Two narrowings follow each other: the search text by name, then the
 * chosen button by kind.
 */
import { useEffect } from 'react'
import { useSearch } from '#/forms/useSearch'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ListBody } from '../ListBody'
import type { ConfederationPresses } from './CompetitionRow'
import { filtersCompetitions } from './confederationEntities'
import { confederationsCompetActions, getInitialState } from './confederationsStore'
import { SScoutingConfederationsCompetitionListView } from './SScoutingConfederationsCompetitionListView'

type Props = ConfederationPresses & { confederationId: string; onNavigateToGlobalSearch: () => void }

export const ScoutingConfederationsCompetitionList = ({
  confederationId,
  onNavigateToGlobalSearch,
  ...presses
}: Props) => {
  const { dao, locale, accountSubscriptionId, sportId } = useSdk()
  const props = { dao, locale, accountSubscriptionId, sportId, confederationId }
  // The load counts as running from the first render, before the effect has started it, so the
  // screen opens with the spinner and not with an empty list.
  const { state, actions, loadingMap, errorMap } = useLocalStore(getInitialState, confederationsCompetActions, props, {
    initialActionsMarkedLoading: ['onGetConfederationEntities'],
  })
  // Searches both kinds at once. If a text matches three competitions and one country, the country
  // button then leaves one row.
  const [found, searchTxt, onSearch] = useSearch(state.confederationEntities, ({ name }) => name)
  const { onGetConfederationEntities } = actions
  // False accepts entities already in the store; the reload below passes true to fetch them again.
  useEffect(() => {
    onGetConfederationEntities(false)
  }, [onGetConfederationEntities])
  return (
    <ListBody
      search={{ searchTxt, onSearch, onNavigateToGlobalSearch }}
      isLoading={Boolean(loadingMap.onGetConfederationEntities)}
      hasFailed={Boolean(errorMap.onGetConfederationEntities)}
      errorMessage={translateScouting('competition.e_get_list')}
      onReload={() => onGetConfederationEntities(true)}
    >
      <SScoutingConfederationsCompetitionListView
        entities={filtersCompetitions(state.filterBy, found ?? [])}
        filterBy={state.filterBy}
        onFiltersChange={actions.onFiltersChange}
        {...presses}
      />
    </ListBody>
  )
}
