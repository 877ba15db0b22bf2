/*
 * Lets the user choose the order of the documents. A button shows the current choice and opens a
 * slide with one row for each option; pressing a row reports its value and closes the slide. The
 * choice itself lives with the caller, and only the open state of the slide is held here.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Slide } from '#/ui/components/Slide'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DocumentSortOption } from '../documentHelpers'

type Props = { sortOption: DocumentSortOption; onSortOptionChange: (option: DocumentSortOption) => void }

/**
 * The labels are translation keys and are translated at render, since this array is built once,
 * when the module loads.
 */
const options = [
  { value: DocumentSortOption.Title, label: 'sort_by.title', iconName: 'sort-alphabetical-descending' },
  { value: DocumentSortOption.Date, label: 'sort_by.date', iconName: 'sort-calendar-descending' },
]

export const DocumentSortOptions = ({ sortOption, onSortOptionChange }: Props) => {
  const [isOpen, open, close] = useShowHideModal()
  // A value that matches no option gives undefined, and the button then falls back to the general
  // label. For DocumentSortOption.Date it shows the text of 'sort_by.date'.
  const current = options.find(({ value }) => value === sortOption)
  return (
    <>
      <Button variant="ghost" startIconName="sort-descending" onPress={open} style={styles.button}>
        {translate(current?.label ?? 'sort_by.change_sort_order')}
      </Button>
      <Slide isOpen={isOpen} onClose={close} title={translate('sort_by.change_sort_order')}>
        {options.map(({ value, label, iconName }) => {
          // Marks the row in three ways: for screen readers, in bold and with a check.
          const isCurrent = value === sortOption
          return (
            <Touchable
              key={value}
              aria-selected={isCurrent}
              onPress={() => {
                // Pressing the current row reports the same value again and still closes the
                // slide.
                onSortOptionChange(value)
                close()
              }}
              style={styles.row}
            >
              <Icon name={iconName} size="md" />
              <Typography bold={isCurrent} style={styles.label}>
                {translate(label)}
              </Typography>
              {isCurrent && <Icon name="check" size="md" />}
            </Touchable>
          )
        })}
      </Slide>
    </>
  )
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, minHeight: 44, padding: THEME_SPACING_2 },
  label: { flex: 1 },
})
