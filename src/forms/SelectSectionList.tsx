/*
 * Lists options in sections, each under a title that can select its whole group. Rows and titles
 * only report presses; the ticks come back through `selectedOptions` and the counts through
 * `groupIdCheckAllMap`. A section without a title gets no title row, and a list without sections
 * shows the empty message.
 */
import { type LayoutChangeEvent, StyleSheet } from 'react-native'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { SelectItem } from './SelectItem'
import type { SelectOption } from './SelectOption'
import { type ExtractValue, type GroupCounts, isKeySelected, type SelectionMap, type SelectSection } from './selection'

type SectionActions = {
  multiple?: boolean
  /** The title rows select their whole section. */
  enabledSectionSelection?: boolean
  /**
   * Gets the title as it stands in the data, not the text that is shown, so the owner can match it
   * with a `groupId`.
   */
  onSelectTitle?: (title: string) => void
  /**
   * Changes only the text that is drawn.
   */
  getSectionTitle?: (title: string) => string
}

export type SelectSectionListProps = SectionActions & {
  /**
   * Rows are keyed by their place, so a search that moves an option gives its row to another one.
   * State kept inside a row would not follow its option.
   */
  data: readonly SelectSection[]
  /**
   * Also handed over as `extraData`, which makes the list draw its rows again. A change must
   * therefore come as a new object; one made in place could leave old ticks on the screen.
   */
  selectedOptions?: SelectionMap | null
  onSelect: (option: SelectOption) => void
  /**
   * Looked up by the title in the data. A title is ticked when both counts agree: 3 of 3 is
   * ticked, 2 of 3 is not.
   */
  groupIdCheckAllMap?: GroupCounts
  emptyListMessage?: string | null
  extractValue?: ExtractValue
  /** While the keyboard is up the list fills the space that is left. */
  keyboardHeight?: number
  onLayoutContent?: (event: LayoutChangeEvent) => void
}

/**
 * Rows drawn in the first pass; the list adds the others afterwards.
 */
const rowsAtFirst = 40
/** Fewer than usual: a tick or a search draws them all again. */
const screensAround = 5

/** Options under the titles of their groups. */
export const SelectSectionList = ({
  data,
  selectedOptions,
  onSelect,
  groupIdCheckAllMap,
  emptyListMessage,
  keyboardHeight,
  onLayoutContent,
  multiple,
  enabledSectionSelection,
  onSelectTitle,
  getSectionTitle,
}: SelectSectionListProps) => (
  <GroupedList
    sections={data}
    keyExtractor={(_, index) => String(index)}
    extraData={selectedOptions}
    renderItem={({ item }) => (
      <SelectItem item={item} selected={isKeySelected(selectedOptions, item.value)} onSelect={onSelect} />
    )}
    renderSectionHeader={({ section: { title } }) =>
      title ? (
        <SelectSectionListHeader
          title={title}
          isAllCheck={groupIdCheckAllMap?.[title]?.selected === groupIdCheckAllMap?.[title]?.total}
          {...{ multiple, enabledSectionSelection, onSelectTitle, getSectionTitle }}
        />
      ) : null
    }
    ListEmptyComponent={<EmptyComponent subTitle={emptyListMessage} />}
    initialNumToRender={rowsAtFirst}
    windowSize={screensAround}
    stickySectionHeadersEnabled={false}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    onLayout={onLayoutContent}
    style={[styles.list, { flexGrow: keyboardHeight ? 1 : 0 }]}
    contentContainerStyle={styles.content}
  />
)

/**
 * A title row can also be drawn outside the list, hence the background of its own, which is the
 * theme's paper colour if none is given.
 */
export type SelectSectionListHeaderProps = SectionActions & {
  title: string
  isAllCheck?: boolean
  backgroundColor?: string
}

export const SelectSectionListHeader = ({
  title,
  multiple,
  isAllCheck = false,
  enabledSectionSelection,
  onSelectTitle,
  getSectionTitle,
  backgroundColor,
}: SelectSectionListHeaderProps) => {
  const { background } = useTheme()
  // Both are needed, since a single choice can't hold a whole group. Otherwise the row is a plain
  // title: it can't be pressed, has no icon and tells screen readers nothing about a selection.
  const isPressable = Boolean(enabledSectionSelection && multiple)
  // Shared by the row and its icon, because a press on the icon is taken by the inner button.
  const select = () => onSelectTitle?.(title)
  return (
    <Touchable
      disabled={!isPressable}
      onPress={select}
      aria-selected={isPressable ? isAllCheck : undefined}
      style={[styles.header, { backgroundColor: backgroundColor ?? background.paper }]}
    >
      <Typography bold color="primary" flex={1}>
        {getSectionTitle ? getSectionTitle(title) : title}
      </Typography>
      {isPressable && (
        <IconButton
          isSmall
          variant="ghost"
          iconName={isAllCheck ? 'check-circle' : 'check-circle-outline'}
          onPress={select}
          // For those who don't see the screen the whole row is the button.
          buttonProps={{ accessible: false, focusable: false, 'aria-hidden': true }}
        />
      )}
    </Touchable>
  )
}

/**
 * The list is as high as its rows while there is room and shrinks to scroll when there isn't. Only
 * an open keyboard makes it grow, through the `flexGrow` set above.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, width: '100%' },
  content: { padding: THEME_SPACING_2 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingHorizontal: THEME_SPACING_2 },
})
