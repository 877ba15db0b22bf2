/*
 * Lets the user move and hide tabs on a working copy, which goes out when Validate is pressed.
 * Drags, arrows, checkboxes and the reset each build a new array and hand it to `setOrder`; the
 * given order is never changed in place. Rows come from `tabs` and look up their place and
 * visibility by name in the working copy. The modal puts the same editor in a full-screen frame
 * and uses its own closing as the way to leave.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Checkbox } from '#/ui/components/Checkbox'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getTouchGap } from '#/ui/components/touchArea'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { DragDropList } from './DragDropList'
import { changePositionTabNavigation, type NavigationTabOrderEntry } from './tabOrder'

type Tab = { name: string; title: string; hide?: boolean }

export type NavigationTabsOrderProps = {
  /**
   * The `order` number in an entry gives its place, whatever its position in the array.
   */
  order: NavigationTabOrderEntry[]
  tabs: readonly Tab[]
  /** The order that the user has validated. */
  onOrderChange: (order: NavigationTabOrderEntry[]) => void
  /** Tabs can be moved, not hidden. */
  disabledHideAction?: boolean
  /**
   * Lets the owner react to a drag, as `NavigationTabs` does by turning off its swipe.
   */
  onDraggingOrder?: (isDragging: boolean) => void
  /** Without it there is no cancel button. */
  onLeave?: () => void
}

/**
 * `onLeave` is left out because `onClose` takes its part.
 */
type ModalProps = Omit<NavigationTabsOrderProps, 'onLeave'> & { isOpen: boolean; onClose: () => void }

/**
 * Validating calls `onOrderChange` and nothing else, so it is up to the owner to close the modal
 * afterwards.
 */
export const NavigationTabsOrderModal = ({ isOpen, onClose, ...props }: ModalProps) => (
  <FullScreenModal isOpen={isOpen} onClose={onClose} avoidAndroidStatusBar>
    <NavigationTabsOrder {...props} onLeave={onClose} />
  </FullScreenModal>
)

/**
 * The list reserves this height for each row, and the card fills it with its `height` of 100%.
 */
const rowHeight = 56

/** Changes count only once they are validated, and are dropped when the given order changes. */
const useWorkingOrder = (given: NavigationTabOrderEntry[]) => {
  // The edits are stored together with the order they started from, which shows whether they still
  // apply.
  const [edited, setEdited] = useState({ given, order: given })
  // Compared by identity. After an edit of A, a drawing with A shows the edit, and a drawing with
  // a new array B shows B at once, without an effect to reset the state. The owner must therefore
  // pass the same array for as long as nothing has changed, or the edits are dropped.
  const order = edited.given === given ? edited.order : given
  return [order, (next: NavigationTabOrderEntry[]) => setEdited({ given, order: next })] as const
}

export const NavigationTabsOrder = (props: NavigationTabsOrderProps) => {
  const { tabs, onOrderChange, disabledHideAction, onDraggingOrder, onLeave } = props
  const { background } = useTheme()
  // A drag reports new places by name, and entries it doesn't mention keep their number. The reset
  // takes the sequence of `tabs` as the order and leaves out `hide`, so that every tab shows
  // again.
  const [order, setOrder] = useWorkingOrder(props.order)
  // By name, for the rows' lookups. Should a name occur twice, its last entry counts.
  const entries = new Map(order.map((entry) => [entry.name, entry]))
  // Tabs that the screen itself hides get no row, but their entries stay in the working copy. A
  // tab without an entry gets place 0. Validate is disabled when the user has hidden every row,
  // and also when there are no rows, as `every` is true for an empty list.
  const rows = tabs
    .filter(({ hide }) => !hide)
    .map((tab) => ({ id: tab.name, order: entries.get(tab.name)?.order ?? 0, data: tab }))

  return (
    <ViewWrapper safeAreaProps={{ isFullScreen: true, style: { backgroundColor: background.default } }}>
      <Typography bold textAlign="center" role="heading">
        {translate('organize_tabs')}
      </Typography>
      <Typography color="sub" textAlign="center" marginBottom={8}>
        {translate('organize_tabs_desc')}
      </Typography>
      <DragDropList
        data={rows}
        itemHeight={rowHeight}
        onDragging={onDraggingOrder}
        onDataOrderChange={(positions) =>
          setOrder(order.map((entry) => ({ ...entry, order: positions[entry.name] ?? entry.order })))
        }
        renderItem={({ data }) => (
          <NavigationTabsOrderItem
            item={data}
            isHide={entries.get(data.name)?.hide ?? false}
            disabledHideAction={disabledHideAction}
            onMoveUp={(name) => setOrder(changePositionTabNavigation(order, name, 'up'))}
            onMoveDown={(name) => setOrder(changePositionTabNavigation(order, name, 'down'))}
            onPressHide={(name) =>
              setOrder(order.map((entry) => (entry.name === name ? { ...entry, hide: !entry.hide } : entry)))
            }
          />
        )}
      />
      <Button
        variant="underline"
        style={styles.reset}
        onPress={() => setOrder(tabs.map(({ name }, index) => ({ name, order: index })))}
      >
        {translate('reset_tabs')}
      </Button>
      <View style={styles.buttons}>
        {onLeave && (
          <Button flex={1} variant="outlined" borderRadius="full" onPress={() => onLeave()}>
            {translate('cancel')}
          </Button>
        )}
        <Button
          flex={1}
          borderRadius="full"
          disabled={rows.every(({ id }) => entries.get(id)?.hide)}
          onPress={() => onOrderChange(order)}
        >
          {translate('validate')}
        </Button>
      </View>
    </ViewWrapper>
  )
}

type ItemProps = Pick<NavigationTabsOrderProps, 'disabledHideAction'> & {
  item: Tab
  isHide: boolean
  onMoveUp: (name: string) => void
  onMoveDown: (name: string) => void
  onPressHide: (name: string) => void
}

/**
 * Keeps no state: each button reports the tab's name, and the editor changes the working copy and
 * draws the row again. The checkbox is ticked for a tab that shows, the reverse of `isHide`.
 */
export const NavigationTabsOrderItem = ({ item, isHide, disabledHideAction, ...actions }: ItemProps) => {
  const { disabled, textColor } = useTheme()
  const { name, title } = item
  // A hidden tab is greyed but keeps its row, so that it can still be moved or shown again.
  const color = isHide ? disabled : textColor
  return (
    <Card disabledPadding style={styles.card}>
      <View style={styles.row}>
        <Typography flex={1} numberOfLines={1} color={color}>
          {title}
        </Typography>
        <IconButton
          iconName="chevron-up"
          accessibilityLabel={`${translate('move_up')}: ${title}`}
          variant="ghost"
          isSmall
          color={color}
          onPress={() => actions.onMoveUp(name)}
        />
        <IconButton
          iconName="chevron-down"
          accessibilityLabel={`${translate('move_down')}: ${title}`}
          variant="ghost"
          isSmall
          color={color}
          onPress={() => actions.onMoveDown(name)}
        />
        {!disabledHideAction && (
          <View style={styles.checkbox}>
            <Checkbox size={16} checked={!isHide} onValueChange={() => actions.onPressHide(name)} />
          </View>
        )}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { height: '100%' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getTouchGap(32), paddingHorizontal: 12 },
  checkbox: { marginLeft: 8 },
  reset: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 8 },
})
