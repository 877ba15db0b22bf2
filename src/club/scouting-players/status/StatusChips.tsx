/*
 * Draws the states of a player's status: to be added, set, loading or to be fetched. Each has a
 * small form for tight rows and a full one with text. None of them reads the store; the caller
 * passes the data and the press handlers.
 */
import { StyleSheet } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { kvColor } from '#/ui/theme/kvColor'
import type { ScoutingUserStatus } from '../ScoutingUserDataManagerContext'
import { ScoutingPlayerStatusIcon } from './ScoutingPlayerStatusIcon'

type ChipProps = { isSmall?: boolean; disabled?: boolean; onPress: () => void }

/**
 * The small form has no visible text, so the same words become its accessibility label.
 */
export const AddUserStatusChip = ({ isSmall, ...props }: ChipProps) => {
  const text = translateScouting('player.add_player_status')
  return isSmall ? (
    <IconButton {...props} size="xs" variant="outlined" iconName="plus" accessibilityLabel={text} />
  ) : (
    <Chip {...props} variant="outlined" startIconName="plus" style={styles.start}>
      {text}
    </Chip>
  )
}

/** Without a press it only tells the status. */
export const CurrentUserStatusChip = ({
  status: { label, color, icon },
  isSmall,
  onPress,
}: {
  status: ScoutingUserStatus
  isSmall?: boolean
  onPress?: () => void
}) => {
  // Without an icon the chip gets no drawing at all, and the colour and label tell the status.
  const drawing = icon ? <ScoutingPlayerStatusIcon svg={icon} /> : undefined
  // Here the label is only for accessibility. Without a press the button is disabled, and the hit
  // slop widens the touch area beyond the tiny button.
  if (isSmall) {
    return (
      <IconButton
        size="xs"
        iconSize={14}
        color={color}
        disabledPressable={!onPress}
        onPress={onPress}
        accessibilityLabel={label}
        buttonProps={{ hitSlop: 20 }}
      >
        {drawing}
      </IconButton>
    )
  }
  // The chevron shows only with a press, so a status that can't be changed doesn't look like a
  // menu.
  return (
    <Chip
      color={color}
      startIcon={drawing}
      endIconName={onPress && 'chevron-down'}
      onPress={onPress}
      style={styles.start}
    >
      {label}
    </Chip>
  )
}

/** In place of a status that a list is loading. */
export const LoadingStatusChip = ({ isSmall }: { isSmall?: boolean }) =>
  isSmall ? <Spinner size="small" /> : <Chip loading variant="outlined" style={styles.start} />

type SyncProps = { isSmall?: boolean; hasFailed?: boolean; loading: boolean; onPress: () => void }

/** Fetches the status of one player, for the first time or after a failure. */
export const SyncUserStatusButton = ({ isSmall, hasFailed, ...props }: SyncProps) => {
  // The failure changes words, colour and icon together. The status view reports one only for a
  // player whose status was known before; others keep the first-time look.
  const text = hasFailed ? translate('retry') : translateScouting('player_status.get_player_status')
  // The constant assertion keeps the variant a literal type, which spreading it into either button
  // needs.
  const look = { variant: 'ghost', color: hasFailed ? kvColor.red.main : undefined } as const
  const iconName = hasFailed ? 'sync-alert' : 'sync'
  return isSmall ? (
    <IconButton {...props} {...look} size="xs" iconSize={18} iconName={iconName} accessibilityLabel={text} />
  ) : (
    <Button {...props} {...look} isSmall startIconName={iconName} style={styles.start} buttonStyle={styles.flush}>
      {text}
    </Button>
  )
}

/**
 * Chips and buttons keep the width of their content in a column instead of stretching. The flush
 * style removes the side padding, so the button's text lines up with the edge.
 */
const styles = StyleSheet.create({ start: { alignSelf: 'flex-start' }, flush: { paddingHorizontal: 0 } })
