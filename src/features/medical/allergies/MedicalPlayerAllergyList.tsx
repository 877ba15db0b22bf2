/*
 * Lists a player's allergies with a search, filters and buttons to add one. The allergies and
 * their loading live in the context of the medical player, whereas the local store keeps only the
 * filters and whether their sheet is open. On each render the search narrows the allergies first
 * and the filters narrow what it found; the result goes to the list view.
 */
import { StyleSheet, View } from 'react-native'
import { useSearch } from '#/forms/useSearch'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SearchInput } from '#/ui/components/SearchInput'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { FloatingAddButton } from '../FloatingAddButton'
import { useMedicalPlayer } from '../player/MedicalPlayerContext'
import { allergyPlayerConfig } from './allergyListStore'
import { computedFilteredAllergies, computeHasFiltersBadge } from './allergyRules'
import { MedicalPlayerAllergyListFiltersView } from './MedicalPlayerAllergyListFiltersView'
import { MedicalPlayerAllergyListView } from './MedicalPlayerAllergyListView'

type Props = {
  hasMedicalPermissions: boolean
  onViewAllergy: (allergyId: string, label?: string) => void
  /** Without an allergy a new one is created. */
  onCreateEditAllergy: (allergyId?: string) => void
}

/**
 * The add buttons call onCreateEditAllergy through an arrow without arguments. Passed directly, it
 * could receive what the press hands over as an allergyId, and any id means editing instead of
 * creating.
 */
export const MedicalPlayerAllergyList = ({ hasMedicalPermissions, onViewAllergy, onCreateEditAllergy }: Props) => {
  // Loading and deleting both count as busy, but only a failed load replaces the list by an error.
  const file = useMedicalPlayer(({ loadingMap, errorMap, ...store }) => ({
    allergies: store.allergies,
    onGetUserAllergies: store.onGetUserAllergies,
    onDeleteUserAllergy: store.onDeleteUserAllergy,
    isBusy: Boolean(loadingMap.onGetUserAllergies || loadingMap.onDeleteUserAllergy),
    hasFailed: Boolean(errorMap.onGetUserAllergies),
  }))
  const { allergies, onGetUserAllergies } = file
  // Mounting this store also starts the first load, through the action passed in here.
  const { state, actions } = useLocalStore(allergyPlayerConfig, { onGetUserAllergies })
  // An allergy without a name is searched as an empty text, which keeps the search from failing on
  // it.
  const [found, searchText, setSearchText] = useSearch(allergies, ({ name }) => name ?? '')
  // The action rejects on failure; the error view takes its message from the error map, so the
  // rejection itself is dropped. Note that isEmpty below looks at the unfiltered allergies: with
  // two allergies and filters that match neither, the wrapper is not empty and the list view shows
  // its own text about the filters.
  const load = () => {
    onGetUserAllergies().catch(noOp)
  }

  return (
    <ViewWrapper
      disabledPadding
      isLoading={file.isBusy}
      showError={file.hasFailed}
      errorProps={{ message: translate('medical.e_loading_allergies'), onReload: load }}
      isEmpty={allergies.length === 0}
      emptyProps={{
        title: translate('medical.not_allergies_found'),
        children: (
          <Button borderRadius="full" startIconName="plus" onPress={() => onCreateEditAllergy()}>
            {translate('medical.add_allergy')}
          </Button>
        ),
      }}
    >
      <HeaderNavigationCard>
        <View style={styles.filters}>
          <Button
            variant="ghost"
            color="text"
            endIconName="filter-variant"
            displayDot={computeHasFiltersBadge(state.filters)}
            onPress={() => actions.onShowFilters()}
          >
            {translate('filters')}
          </Button>
        </View>
        <SearchInput searchValue={searchText} onSearchChange={setSearchText} />
      </HeaderNavigationCard>
      {state.showFilters && (
        <MedicalPlayerAllergyListFiltersView
          filters={state.filters}
          onClose={actions.onHideFilters}
          onChangeFilters={actions.onChangeFilters}
        />
      )}
      <MedicalPlayerAllergyListView
        allergies={computedFilteredAllergies(found, state.filters)}
        hasMedicalPermissions={hasMedicalPermissions}
        onViewAllergy={onViewAllergy}
        onCreateEditAllergy={onCreateEditAllergy}
        onGetUserAllergies={load}
        onDeleteUserAllergy={(allergyId) => file.onDeleteUserAllergy(allergyId).catch(noOp)}
      />
      <FloatingAddButton label={translate('medical.add_allergy')} onPress={() => onCreateEditAllergy()} />
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ filters: { alignItems: 'flex-start' } })
