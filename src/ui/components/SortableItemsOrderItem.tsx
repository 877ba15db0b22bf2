/*
 * Draws one row of the reorder list as a card: the content, an up and a down arrow, and a checkbox
 * for whether the item is shown. It keeps no state; a press reports the item's id, and the parent
 * answers with a new item or flag.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { Card } from './Card'
import { Checkbox } from './Checkbox'
import { IconButton } from './IconButton'
import type { SortableItem } from './sortableItems'
import { Typography } from './Typography'
import { getTouchGap } from './touchArea'

export type SortableItemsOrderItemProps = {
  item: SortableItem
  /**
   * Decides the look of the row; `item.hide` is not read here, so the parent has to pass it on.
   */
  isHide?: boolean
  /** The copy that marks the old place of a dragged row. */
  isMoving?: boolean
  onMoveUp: (id: SortableItem['id']) => void
  onMoveDown: (id: SortableItem['id']) => void
  onPressHide: (id: SortableItem['id']) => void
  /**
   * Leaves the checkbox out altogether instead of greying it.
   */
  disabledHideAction?: boolean
}

export const SortableItemsOrderItem = ({
  item,
  isHide = false,
  isMoving,
  onMoveUp,
  onMoveDown,
  onPressHide,
  disabledHideAction,
}: SortableItemsOrderItemProps) => {
  const { disabled, textColor, background } = useTheme()
  const { id, title, renderItemContent, backgroundColor } = item
  // The item's own colour wins even when the row is hidden. With no colour of its own, a hidden
  // item gets the theme's disabled colour and a shown one the normal text colour.
  const color = item.textColor || (isHide ? disabled : textColor)
  // Tells the arrows of one row from those of the next for screen readers. An item without a
  // title, drawn by its own content, goes by its id: 7 is read as "7" after the word for the move.
  const name = title ?? String(id)
  return (
    <Card backgroundColor={backgroundColor || background.paper} hideElevation={isMoving} style={styles.row}>
      <View style={styles.content}>
        {title ? (
          <Typography color={color} numberOfLines={1}>
            {title}
          </Typography>
        ) : null}
        {renderItemContent}
      </View>
      <IconButton
        size="sm"
        variant="ghost"
        color={color}
        iconName="chevron-up"
        onPress={() => onMoveUp(id)}
        accessibilityLabel={`${translate('move_up')}: ${name}`}
      />
      <IconButton
        size="sm"
        variant="ghost"
        color={color}
        iconName="chevron-down"
        onPress={() => onMoveDown(id)}
        accessibilityLabel={`${translate('move_down')}: ${name}`}
      />
      {!disabledHideAction && (
        <View style={styles.checkbox}>
          <Checkbox size={16} checked={!isHide} onValueChange={() => onPressHide(id)} accessibilityLabel={name} />
        </View>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getTouchGap(32),
    marginBottom: THEME_SPACING,
    marginHorizontal: 2,
    paddingVertical: 0,
  },
  content: { flex: 1 },
  checkbox: { marginLeft: THEME_SPACING_2 },
})
