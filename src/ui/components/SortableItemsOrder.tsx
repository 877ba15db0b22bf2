/*
 * Keeps a working copy of a list that the user reorders by dragging or with arrows, and in which
 * single entries can be hidden. Each edit builds a new list, has it renumbered and stores it in
 * local state, so the parent learns nothing until the validate button hands over the result. The
 * copy is tied to the array it came from: when the parent passes another array, the edits give way
 * to it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { DragDropList } from '#/navigation/views/DragDropList'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { Button } from './Button'
import { SortableItemsOrderItem } from './SortableItemsOrderItem'
import { changePositionSortableItems, renumberSortableItems, type SortableItem } from './sortableItems'
import { Typography } from './Typography'

export type SortableItemsOrderProps<Item extends SortableItem> = {
  /** A new list discards what was not validated. */
  items: readonly Item[]
  /**
   * Called by the validate button alone. Hiding sets a flag on an entry and does not take it out
   * of the list.
   */
  onItemsChange: (items: (Item & { order: number })[]) => void
  /**
   * Without it there is no cancel button. Cancelling leaves the working copy as it is, so a parent
   * that keeps this mounted has to pass a new array to drop the edits.
   */
  onCancel?: () => void
  title?: string | null
  disabledHideAction?: boolean
  disabledDone?: boolean
  itemHeight?: number
  onDraggingOrder?: (isDragging: boolean) => void
}

/** Has the user put items in another order, and hide some, before validating. */
export const SortableItemsOrder = <Item extends SortableItem>({
  items,
  onItemsChange,
  onCancel,
  title,
  disabledHideAction,
  disabledDone,
  itemHeight = 56,
  onDraggingOrder,
}: SortableItemsOrderProps<Item>) => {
  const [work, setWork] = useState(() => ({ given: items, sorted: renumberSortableItems(items) }))
  // Setting state while rendering makes React render again at once, before the old order reaches
  // the screen. The test is by identity, so a parent that builds a new array in each of its
  // renders wipes the edits each time, even with equal content.
  if (work.given !== items) setWork({ given: items, sorted: renumberSortableItems(items) })
  const { sorted } = work
  // Drags, arrows and hiding all end here. `given` has to stay the current `items`, or the check
  // above would throw the edit away on the next render.
  const change = (changed: readonly Item[]) => setWork({ given: items, sorted: renumberSortableItems(changed) })

  return (
    <View style={styles.column}>
      {title ? (
        <Typography bold textAlign="center" marginBottom={THEME_SPACING_2} role="heading">
          {title}
        </Typography>
      ) : null}
      <DragDropList
        data={sorted.map((item) => ({ id: item.id, order: item.order, item }))}
        itemHeight={itemHeight}
        onDragging={onDraggingOrder}
        onDataOrderChange={(positions) =>
          change(sorted.map((item) => ({ ...item, order: positions[item.id] ?? item.order })))
        }
        renderItem={({ item }, _index, isPlaceholder) => (
          <SortableItemsOrderItem
            item={item}
            isHide={item.hide ?? false}
            isMoving={isPlaceholder}
            disabledHideAction={disabledHideAction}
            onMoveUp={(id) => change(changePositionSortableItems(sorted, id, 'up'))}
            onMoveDown={(id) => change(changePositionSortableItems(sorted, id, 'down'))}
            onPressHide={(id) =>
              change(sorted.map((entry) => (entry.id === id ? { ...entry, hide: !entry.hide } : entry)))
            }
          />
        )}
      />
      <View style={styles.buttons}>
        {onCancel && (
          <Button flex={1} variant="outlined" borderRadius="full" onPress={() => onCancel()}>
            {translate('cancel')}
          </Button>
        )}
        <Button flex={1} borderRadius="full" disabled={disabledDone} onPress={() => onItemsChange(sorted)}>
          {translate('validate')}
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  buttons: { flexDirection: 'row', gap: THEME_SPACING_2, marginTop: THEME_SPACING_2 },
})
