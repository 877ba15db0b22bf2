/*
 * Draws the sheet in which options are searched and chosen: a spinner, an error or the list in the
 * body, with the search field and buttons in the footer. It holds neither the selection nor the
 * search text. Presses go out through the callbacks and come back as new `selectedOptions`,
 * `search` and `data`. Body and footer get the same props, so they always show the same selection.
 */
import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { Slide } from '#/ui/components/Slide'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { SelectSectionList, type SelectSectionListProps } from './SelectSectionList'
import { useFieldName } from './useFieldName'

type ListProps = Pick<
  SelectSectionListProps,
  | 'data'
  | 'onSelect'
  | 'onSelectTitle'
  | 'groupIdCheckAllMap'
  | 'enabledSectionSelection'
  | 'getSectionTitle'
  | 'emptyListMessage'
  | 'extractValue'
>

export type SelectSlideProps = ListProps & {
  selectedOptions: Readonly<Record<string, unknown>>
  /**
   * Counts all options, not just those that the search finds.
   */
  optionsCount: number
  multiple: boolean
  label?: string | null
  accessibilityLabel?: string | null
  enabledSlideTitle?: boolean
  isLoading?: boolean
  loadingError?: unknown
  loadingErrorMessage?: string | null
  loadingErrorRetry?: () => void
  enabledSearch?: boolean
  search: string
  onSearchChange: (search: string) => void
  enabledCheckAll?: boolean
  /**
   * Reports only the press; the owner decides whether it selects or unselects.
   */
  onCheckAll: () => void
  maxItemsSelected?: number
  disabledClearable?: boolean
  onReset: () => void
  /**
   * Called by the button for several choices. A single choice has no such button, as its tap is
   * enough.
   */
  onDone: () => void
  onClose: () => void
}

/** The sheet with the options of a select. */
export const SelectSlide = (props: SelectSlideProps) => {
  const name = useFieldName(props)
  // The name is given to screen readers even when the visible title is switched off.
  return (
    <Slide
      isOpen
      onClose={props.onClose}
      title={props.enabledSlideTitle ? props.label : null}
      modalProps={name ? { 'aria-label': name } : undefined}
      renderScrollItem={(keyboardHeight) => <SelectBody {...props} keyboardHeight={keyboardHeight} />}
      renderFooter={<SelectFooter {...props} />}
    />
  )
}

const SelectBody = ({
  isLoading,
  loadingError,
  loadingErrorMessage,
  loadingErrorRetry,
  ...list
}: SelectSlideProps & { keyboardHeight: number }) => {
  // The rows follow in steps, so that a long list holds up neither the sheet nor the keyboard.
  const data = useDeferredValue(list.data, null)
  // Tested before the error, so that a retry shows the spinner and not the failure of the attempt
  // before. Both tests come after the hook, which React needs to run in each render.
  if (isLoading) return <Spinner style={styles.spinner} />
  if (loadingError) {
    return <ErrorComponent disabledBackground message={loadingErrorMessage ?? undefined} onReload={loadingErrorRetry} />
  }
  // At the first render `data` is still null and nothing is drawn, not even the empty message. An
  // empty array does pass, and then the list shows that message.
  return data && <SelectSectionList {...list} data={data} />
}

const SelectFooter = (props: SelectSlideProps) => {
  const { optionsCount, maxItemsSelected, selectedOptions } = props
  // The map has one key for each chosen option, so its keys give the count.
  const selectedCount = Object.keys(selectedOptions).length
  // The search field depends on the count of all options; counting the found ones would remove it
  // while the user types, as soon as one was left. The note about the limit appears once it is
  // reached, for example at 3 of 3.
  return (
    <View style={styles.footer}>
      {maxItemsSelected !== undefined && selectedCount >= maxItemsSelected && (
        <Typography sub textAlign="center">
          {translate('x_max_selected', { count: maxItemsSelected })}
        </Typography>
      )}
      {props.enabledSearch && optionsCount > 1 && (
        <SearchInput searchValue={props.search} onSearchChange={props.onSearchChange} />
      )}
      {props.multiple && optionsCount > 0 && <ChoiceButtons {...props} selectedCount={selectedCount} />}
    </View>
  )
}

/**
 * Reset and check-all change only the selection in progress, and the owner's value waits for Done.
 * Reset has nothing to do at 0 and is disabled then. Check-all is filled once the count reaches
 * that of the options, say 5 of 5.
 */
const ChoiceButtons = ({
  disabledClearable,
  enabledCheckAll,
  optionsCount,
  selectedCount,
  isLoading = false,
  onReset,
  onCheckAll,
  onDone,
}: SelectSlideProps & { selectedCount: number }) => (
  <View style={styles.buttons}>
    {!disabledClearable && (
      <IconButton
        iconName="undo-variant"
        variant="outlined"
        disabled={selectedCount === 0 || isLoading}
        onPress={onReset}
        accessibilityLabel={translate('reset')}
      />
    )}
    {enabledCheckAll && (
      <IconButton
        iconName="check-all"
        variant={selectedCount >= optionsCount ? 'contained' : 'outlined'}
        onPress={onCheckAll}
        accessibilityLabel={translate('select_all')}
      />
    )}
    <Button flex={1} borderRadius="full" disabled={isLoading} onPress={onDone}>
      {translate('done')}
    </Button>
  </View>
)

const styles = StyleSheet.create({
  spinner: { margin: 24 },
  footer: { gap: 8, paddingVertical: 4 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
