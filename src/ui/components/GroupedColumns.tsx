import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GroupedList, type GroupedListProps } from './GroupedList'
import { SCREEN_BREAKPOINTS } from './useBreakpoint'

type Rows<Item, Section> = Omit<Section, 'data'> & { data: Item[][] }

type Props<Item, Section> = Omit<
  GroupedListProps<Item[], Rows<Item, Section>>,
  'ref' | 'sections' | 'renderItem' | 'keyExtractor'
> & {
  sections: Section[]
  getKey: (item: Item) => string
  renderCard: (item: Item) => ReactNode
}

const toRows = <Item,>(items: Item[], columns: number) =>
  items.flatMap((_, index) => (index % columns === 0 ? [items.slice(index, index + columns)] : []))

/** A card takes an old phone long to draw: first a title and those on the screen, then few at a time. */
const [firstRows, laterRows] = [4, 2]

/** Sections of cards: below each other on a phone, two side by side on a tablet. */
export const GroupedColumns = <Item, Section extends { data: Item[] }>({
  sections,
  getKey,
  renderCard,
  ...props
}: Props<Item, Section>) => {
  const columns = useWindowDimensions().width >= SCREEN_BREAKPOINTS.lg ? 2 : 1
  return (
    <GroupedList<Item[], Rows<Item, Section>>
      sections={sections.map((section) => ({ ...section, data: toRows(section.data, columns) }))}
      keyExtractor={([first]) => getKey(first)}
      stickySectionHeadersEnabled={false}
      initialNumToRender={firstRows}
      maxToRenderPerBatch={laterRows}
      windowSize={5}
      {...props}
      renderItem={({ item: row }) => (
        <View style={styles.row}>
          {row.map((item) => (
            <View key={getKey(item)} style={columns === 1 ? styles.wide : styles.half}>
              {renderCard(item)}
            </View>
          ))}
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: VIEW_SPACING, marginBottom: VIEW_SPACING },
  wide: { flex: 1 },
  half: { width: '50%', flexShrink: 1 },
})
