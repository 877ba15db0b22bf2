/*
 * Offers a search field, a type filter and a sort button in one bar, with a sheet for the sort
 * options. It finds and sorts nothing itself: the values come from the parent and each change goes
 * back through a callback, so the parent must store it for the controls to move.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { Slide } from '#/ui/components/Slide'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { retrivesSortOptions, SortType } from './documentOrder'
import { type DocType, retrieveFiltersOptions } from './documentTypes'

type Props = {
  searchValue: string
  onSearchChange: (text: string) => void
  selectedSortOption: SortType
  onSortOptionChange: (sortType: SortType) => void
  /**
   * Empty means no filter: the dot on the button is hidden, and MediaCenterSeeAll skips the
   * filtering.
   */
  filters: DocType[]
  onFiltersChange: (types: DocType[]) => void
  /**
   * The parent holds this too, so the sheet opens only once the parent has answered
   * onOpenSortOptionsChange by passing true.
   */
  openSortOptions: boolean
  onOpenSortOptionsChange: (isOpen: boolean) => void
  /** Without documents there is nothing to search. */
  hasDocuments: boolean
}

/** Searches, filters and sorts a list of documents. */
export const MediaCenterSearchList = (props: Props) => {
  const { selectedSortOption, filters, openSortOptions, onOpenSortOptionsChange, hasDocuments } = props
  const sortOptions = retrivesSortOptions()
  // Gives the sort button the icon of the current choice; undefined if no option has that value,
  // and the button then gets no icon name.
  const currentOption = sortOptions.find(({ value }) => value === selectedSortOption)
  // The sheet stands outside the condition on hasDocuments, so it remains mounted when the bar
  // goes away. The dots mark a choice that differs from the neutral one: at least one filter, or a
  // sort other than SortType.Default.
  return (
    <>
      {hasDocuments && (
        <View style={styles.bar}>
          <View style={styles.search}>
            <SearchInput
              isFloating
              placeholder={translate('search')}
              searchValue={props.searchValue}
              onSearchChange={props.onSearchChange}
            />
          </View>
          <Select<DocType>
            multiple
            label={translate('media-center.filters')}
            options={retrieveFiltersOptions()}
            value={filters}
            onChange={props.onFiltersChange}
            renderSelect={(open) => (
              <IconButton
                variant="ghost"
                iconName="file-cog-outline"
                accessibilityLabel={translate('media-center.filters')}
                displayDot={filters.length > 0}
                onPress={open}
              />
            )}
          />
          <IconButton
            variant="ghost"
            iconName={currentOption?.iconName}
            accessibilityLabel={translate('media-center.sort_options_title')}
            displayDot={selectedSortOption !== SortType.Default}
            onPress={() => onOpenSortOptionsChange(true)}
          />
        </View>
      )}
      <Slide
        isOpen={openSortOptions}
        onClose={() => onOpenSortOptionsChange(false)}
        title={translate('media-center.sort_options_title')}
      >
        {sortOptions.map(({ value, label, iconName }) => (
          <Button
            key={value}
            variant="ghost"
            startIconName={iconName}
            isSelected={value === selectedSortOption}
            buttonStyle={styles.option}
            typographyProps={{ isTruncated: true }}
            onPress={() => {
              props.onSortOptionChange(value)
              onOpenSortOptionsChange(false)
            }}
          >
            {label}
          </Button>
        ))}
      </Slide>
    </>
  )
}

const styles = StyleSheet.create({
  bar: { ...CENTER_ROW, gap: THEME_SPACING },
  search: { flex: 1 },
  option: { justifyContent: 'flex-start' },
})
