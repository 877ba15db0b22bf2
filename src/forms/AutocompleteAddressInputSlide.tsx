/*
 * Draws the sheet in which a place is searched, with the results in the scrolling part and the
 * search box in the footer. Typing goes to the store through onValueChange, and its answers come
 * back as props that decide which of several views is shown. Choosing a result passes its place id
 * on for the details.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { Slide } from '#/ui/components/Slide'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { AddressInputView } from './AutocompleteAddressInput'
import { SelectSectionList } from './SelectSectionList'

/** The sheet that searches for a place. */
export const AutocompleteAddressInputSlide = (props: AddressInputView) => (
  <Slide
    isOpen={props.isOpen}
    onClose={() => props.onCloseSlide()}
    modalProps={{ 'aria-label': translate('form.search_address') }}
    renderScrollItem={(keyboardHeight) => <Places {...props} keyboardHeight={keyboardHeight} />}
    renderFooter={
      <View style={styles.footer}>
        <View style={styles.search}>
          <SearchInput searchValue={props.value} onSearchChange={props.onValueChange} autoFocus />
        </View>
        <IconButton
          isSmall
          variant="outlined"
          iconName="chevron-down"
          onPress={() => props.onCloseSlide()}
          accessibilityLabel={translate('close')}
        />
      </View>
    }
  />
)

const Places = (props: AddressInputView & { keyboardHeight: number }) => {
  // The order of the checks below matters: loading hides an old error, and an error hides old
  // suggestions.
  const { suggestions, value, isTyping, isLoading, haveError, keyboardHeight } = props
  if (isLoading) {
    return (
      <View style={styles.loading}>
        <Spinner />
      </View>
    )
  }
  if (haveError) return <ErrorComponent isSmall disabledBackground onReload={() => props.onGetSuggestions()} />
  // While the user is typing nothing is shown, so that a missing result is not announced before
  // the search has run. After that, an empty value gives the invitation to search, and a value
  // such as "Lyon" without suggestions gives the text for nothing found.
  if (suggestions.length === 0) return isTyping ? null : <NoPlaces isSearched={value !== ''} />
  // The list expects sections, so the suggestions form a single one with an empty title. The place
  // id serves as the option's value, and String turns it back into the text that the details
  // request takes.
  return (
    <SelectSectionList
      data={[
        {
          title: '',
          data: suggestions.map(({ place_id, description }) => ({ value: place_id, label: description })),
        },
      ]}
      keyboardHeight={keyboardHeight}
      onSelect={(option) => props.onGetPlaceDetails(String(option.value))}
    />
  )
}

const NoPlaces = ({ isSearched }: { isSearched: boolean }) => (
  <View style={styles.empty}>
    <Icon name="map" size={42} />
    <Typography>{translate(isSearched ? 'form.search_address_not_found' : 'form.search_address')}</Typography>
  </View>
)

/**
 * The search box takes the width that the close button leaves. The minimum height keeps room for
 * the spinner while there is no list.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, paddingVertical: THEME_SPACING },
  search: { flex: 1 },
  loading: { minHeight: 100, justifyContent: 'center' },
  empty: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: THEME_SPACING_2, padding: 24 },
})
