/*
 * Shows a full-screen search whose text, results and progress live in a local store.
 * `SearchFormInputModal` feeds the store with `promise` and `options` and passes its state and
 * actions on; `SearchFormInputModalView` only draws them. Typing goes to the store through
 * `onSearchChange`, and results come back as `searchOptions`, which are grouped into sections for
 * the list.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { SafeArea } from '#/ui/components/SafeArea'
import { SearchInput } from '#/ui/components/SearchInput'
import type { SelectOption } from './SelectOption'
import { SelectSectionList } from './SelectSectionList'
import { configSearchFormInputModal, type SearchPromise } from './searchFormInputStore'
import { type ExtractValue, generateDataForSection, type SelectionMap } from './selection'

export type SearchFormInputModalProps = {
  isOpen: boolean
  onClose: () => void
  promise?: SearchPromise
  /**
   * A pick doesn't close the modal by itself; the owner does that through `isOpen`, which lets it
   * take several picks.
   */
  onSelect: (option: SelectOption) => void
  options?: readonly SelectOption[] | null
  /** The rows to mark. */
  selectedOptions?: SelectionMap
  extractValue?: ExtractValue
  label?: string | null
}

/** A search over the whole screen. It keeps its text and results while it is closed. */
export const SearchFormInputModal = (props: SearchFormInputModalProps) => {
  const { promise, options } = props
  // Runs whether or not the modal is open. A new `options` list replaces the results, so the owner
  // should pass the same list as long as its content is the same.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configSearchFormInputModal, { promise, options })
  // State and actions come after the props and win where names are equal. Both flags are looked up
  // under the name of the search action.
  return (
    <SearchFormInputModalView
      {...props}
      {...state}
      {...actions}
      loading={Boolean(loadingMap.onSearchOptions)}
      haveError={Boolean(errorMap.onSearchOptions)}
    />
  )
}

/**
 * `promise` and `options` stay with the store; the view gets their outcome as `searchOptions`.
 */
export type SearchFormInputModalViewProps = Omit<SearchFormInputModalProps, 'promise' | 'options'> & {
  searchValue: string
  searchOptions: readonly SelectOption[]
  onSearchChange: (search: string) => void
  /**
   * Takes no text: after a failure it repeats the search for the present one.
   */
  onSearchOptions: () => void
  loading: boolean
  haveError: boolean
}

/**
 * Holds no state, so what it shows follows from its props alone. Earlier results stay visible
 * while a search is loading or has failed. With no results, the list is held back until a search
 * has ended without an error, and only then can it say that there is no data.
 */
export const SearchFormInputModalView = ({
  isOpen,
  onClose,
  onSelect,
  selectedOptions,
  extractValue,
  label,
  searchValue,
  searchOptions,
  onSearchChange,
  onSearchOptions,
  loading,
  haveError,
}: SearchFormInputModalViewProps) => (
  <FullScreenModal
    isOpen={isOpen}
    onClose={onClose}
    avoidAndroidStatusBar
    modalProps={{ 'aria-label': label ?? translate('search') }}
  >
    <SafeArea safeAreaBottom>
      <View style={styles.content}>
        <SearchInput searchValue={searchValue} onSearchChange={onSearchChange} loadingSearch={loading} autoFocus />
        {haveError && <ErrorComponent onReload={() => onSearchOptions()} />}
        <View style={styles.list}>
          {/* Without an answer nobody knows whether there is nothing. */}
          {(searchOptions.length > 0 || !(loading || haveError)) && (
            <SelectSectionList
              data={generateDataForSection(searchOptions)}
              onSelect={onSelect}
              selectedOptions={selectedOptions}
              extractValue={extractValue}
            />
          )}
        </View>
        <Button borderRadius="full" onPress={onClose}>
          {translate('close')}
        </Button>
      </View>
    </SafeArea>
  </FullScreenModal>
)

const styles = StyleSheet.create({
  content: { flex: 1, gap: 8, padding: 8 },
  list: { flex: 1 },
})
