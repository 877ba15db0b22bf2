/*
 * Draws one pressable card: an optional icon badge, a title with an optional subtitle, optional
 * markers for new or waiting content, and an icon at the end.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { ColoredIcon } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { IconBadge } from '#/ui/components/IconBadge'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { RedDot } from './RedDot'

export type ProfileButtonItem = {
  title: string
  subtitle?: string | null
  /**
   * Without it the badge is left out and the texts move to the start of the row.
   */
  icon?: string | ColoredIcon | null
  /**
   * Reaches the badge only, so it has no effect on an item without an icon.
   */
  color?: string
  onPress: () => void
  /**
   * Passed to the card and to the badge, so that both show the same condition.
   */
  disabled?: boolean
  displayNew?: boolean
  /**
   * Independent of displayNew: with both set, the chip stands before the dot.
   */
  displayDot?: boolean
  /**
   * Falls back to 'chevron-right' when missing.
   */
  iconNameEnd?: string
}

/** A row of the profile that opens something. */
export const ProfileButton = ({ item }: { item: ProfileButtonItem }) => {
  const { title, subtitle, icon, color, onPress, disabled, displayNew, displayDot } = item
  return (
    <Card hideElevation disabledPadding disabled={disabled} onPress={() => onPress()}>
      <View style={styles.row}>
        {icon && <IconBadge icon={icon} color={color} disabled={disabled} />}
        <View style={styles.texts}>
          <Typography>{title}</Typography>
          {subtitle ? <Typography sub>{subtitle}</Typography> : null}
        </View>
        {displayNew && (
          <Chip size="xs" color={kvColor.yellow.main}>
            {translate('new')}
          </Chip>
        )}
        {displayDot && <RedDot />}
        <Icon name={item.iconNameEnd ?? 'chevron-right'} size="md" />
      </View>
    </Card>
  )
}

/**
 * The flexible text column takes the spare width, which pushes the markers and the end icon to the
 * far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingVertical: 4 },
  texts: { flex: 1 },
})
