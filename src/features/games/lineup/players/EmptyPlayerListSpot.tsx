/*
 * Draws the dashed pill with a plus icon that starts adding a player. Its state picks one set of
 * three colours, and whether it can be pressed decides how it is announced to assistive
 * technology.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { getTouchMargin } from '#/ui/components/touchArea'
import { getContrastColor, withAlpha } from '#/ui/theme/colors'
import type { Theme } from '#/ui/theme/generateTheme'
import { useTheme } from '#/ui/theme/useTheme'

export type EmptyPlayerListSpotProps = {
  selected?: boolean
  disabled?: boolean
  onPress?: () => void
  /** Says what is added; players when absent. */
  label?: string | null
}

/**
 * Shared by the style, the touch margins and the corner radius, which is half of it, 16, so that
 * the ends are round. Change it here only.
 */
const height = 32

/**
 * The order of the checks matters: a spot both disabled and selected gets the disabled colours.
 */
const getColors = (theme: Theme, selected?: boolean, disabled?: boolean) => {
  if (disabled) return { edge: theme.disabled, icon: theme.disabled, fill: withAlpha(theme.disabled, 0.1) }
  if (selected) return { edge: theme.primary, icon: getContrastColor(theme.primary), fill: theme.primary }
  const { primary } = theme.readable
  return { edge: primary, icon: primary, fill: withAlpha(primary, 0.2) }
}

/** Heads a status in the lineup lists: adds players to it. */
export const EmptyPlayerListSpot = ({ selected, disabled, onPress, label }: EmptyPlayerListSpotProps) => {
  const colors = getColors(useTheme(), selected, disabled)
  // Without a handler the spot is inert and announced as an image, yet it keeps its normal colours
  // unless disabled is set too.
  const canPress = Boolean(onPress) && !disabled
  return (
    <Touchable
      disabled={!canPress}
      onPress={onPress}
      hitSlop={{ top: getTouchMargin(height), bottom: getTouchMargin(height) }}
      role={canPress ? undefined : 'img'}
      accessible
      aria-label={label || translate('create_players.add_player')}
      aria-selected={canPress ? selected : undefined}
      style={[styles.spot, { borderColor: colors.edge, backgroundColor: colors.fill }]}
    >
      <Icon name="account-plus" size={20} color={colors.icon} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  spot: {
    width: '100%',
    maxWidth: 300,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: height / 2,
  },
})
