/*
 * Draws one row of the menu settings: icon, name, arrows and a button that moves the entry to the
 * other list. A locked entry shows just a lock in place of the buttons, an entry disabled by
 * itself is dimmed and can be neither sorted nor moved over, and the limit of the list blocks the
 * moving button alone. Presses report the entry's id and change nothing here.
 */
import { StyleSheet, View } from 'react-native'
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { translateMenuGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { MenuConfigMenuGroup } from '#/navigation/menu'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { useIsNarrow } from '#/ui/components/useBreakpoint'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  item: MenuConfigItem
  /** A tab of the bottom bar. */
  isMainItem?: boolean
  /** Moves the entry to the other list. */
  onPress: (id: string) => void
  /** The entry has to stay in its list. */
  disabled?: boolean
  /**
   * Removes the arrows from the row instead of greying them out.
   */
  disabledArrows?: boolean
  onMoveUp: (id: string) => void
  onMoveDown: (id: string) => void
  /** Names the scouting entries as such. */
  displayGroup?: boolean
}

const iconSize = 20
/**
 * The const assertion keeps the variant a literal type, so that spreading the object suits a prop
 * limited to certain names.
 */
const buttonProps = { variant: 'ghost', isSmall: true } as const

/**
 * Two flags share a name: the prop disabled is the limit of the list and leaves text and arrows as
 * they are, while item.disabled belongs to the entry and dims it. The three callbacks are gathered
 * in the rest object.
 */
export const MenuConfigurationItem = ({ item, isMainItem, disabled, disabledArrows, displayGroup, ...on }: Props) => {
  const theme = useTheme()
  const isNarrow = useIsNarrow()
  const { id, label, icon, group, locked } = item
  // With a full bar, for example, an ordinary secondary entry keeps its normal colour though it
  // cannot be added, whereas a disabled or locked one is dimmed however many tabs there are.
  const isDimmed = item.disabled || locked
  const color = isDimmed ? theme.disabled : theme.textColor
  return (
    <Card disabledPadding>
      <View style={styles.row}>
        <AnyIcon icon={icon} size={iconSize} color={color} />
        <View style={styles.texts}>
          <Typography fontSize={isNarrow ? 'xs' : 'sm'} color={color}>
            {label}
          </Typography>
          {displayGroup && group === MenuConfigMenuGroup.Scouting && (
            <Typography sub>{translateMenuGroup(group)}</Typography>
          )}
        </View>
        {locked ? (
          <IconButton {...buttonProps} iconName="lock" accessibilityLabel={translate('locked')} disabled />
        ) : (
          <>
            {!item.disabled && !disabledArrows && (
              <>
                <IconButton
                  {...buttonProps}
                  iconName="chevron-up"
                  accessibilityLabel={`${translate('move_up')}: ${label}`}
                  onPress={() => on.onMoveUp(id)}
                />
                <IconButton
                  {...buttonProps}
                  iconName="chevron-down"
                  accessibilityLabel={`${translate('move_down')}: ${label}`}
                  onPress={() => on.onMoveDown(id)}
                />
              </>
            )}
            <IconButton
              {...buttonProps}
              iconName={isMainItem ? 'delete' : 'plus-circle'}
              accessibilityLabel={`${translate(isMainItem ? 'remove' : 'add')} ${label}`}
              disabled={isDimmed || disabled}
              onPress={() => on.onPress(id)}
            />
          </>
        )}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 48, paddingVertical: 4, paddingHorizontal: 12 },
  texts: { flex: 1, marginLeft: 8 },
})
