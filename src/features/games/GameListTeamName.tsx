/*
 * Draws one team of a game as a row of logo, name, optional lineup name and optional pin.
 * `textAlign` mirrors the row, so that two of these can face each other, and `onPress` decides
 * whether it is a touchable or a plain view.
 */
import { StyleSheet, View } from 'react-native'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

export type GameListTeamNameProps = {
  /**
   * A missing team or name still gives a cell, with an empty text, so the layout of the row holds.
   */
  team?: { name?: string | null; logoUrl?: string | null } | null
  /** The side that the content hugs. Centred, the name stands alone. */
  textAlign: 'left' | 'right' | 'center'
  /**
   * Takes a second line under the name; without it that line is left out altogether.
   */
  lineupName?: string | null
  /**
   * Chooses the pin's icon and the selected state; it shows only together with `onPress`.
   */
  isPinned?: boolean
  /** Pins the team or lets it go. */
  onPress?: () => void
}

/** Names one of the two teams of a game. */
export const GameListTeamName = ({ team, textAlign, lineupName, isPinned, onPress }: GameListTeamNameProps) => {
  const { background } = useTheme()
  const isRight = textAlign === 'right'
  const logo = (
    <Image
      source={{ uri: team?.logoUrl }}
      style={styles.logo}
      contentFit="contain"
      fallbackIcon="shield-outline"
      iconSize={logoSize}
    />
  )
  // Exists only with `onPress`. The icon tells what a press will do, not the present state: a
  // pinned team shows 'pin-off'.
  const pin = onPress && (
    <IconButton
      isDecoration
      size="xs"
      variant="ghost"
      iconName={isPinned ? 'pin-off' : 'pin'}
      onPress={() => onPress()}
    />
  )
  // 'left' gives logo, texts, pin; 'right' gives pin, texts, logo; 'center' gives the texts alone.
  // A centred cell with `onPress` can still be pressed, though it shows no pin.
  const content = (
    <>
      {isRight && pin}
      {textAlign === 'left' && logo}
      <View style={styles.texts}>
        <Typography bold numberOfLines={1} textAlign={textAlign}>
          {team?.name}
        </Typography>
        {lineupName ? (
          <Typography sub numberOfLines={1} textAlign={textAlign}>
            {lineupName}
          </Typography>
        ) : null}
      </View>
      {isRight && logo}
      {textAlign === 'left' && pin}
    </>
  )
  // The background comes from the theme at render time, so it can't be part of the static styles.
  const style = [styles.cell, isRight && styles.toEnd, { backgroundColor: background.default }]
  // Without a handler there is nothing to select, so neither touch handling nor `aria-selected` is
  // set.
  if (!onPress) return <View style={style}>{content}</View>
  return (
    <Touchable onPress={() => onPress()} aria-selected={isPinned} style={style}>
      {content}
    </Touchable>
  )
}

/**
 * Sizes both the logo's box and its fallback icon, so a missing logo doesn't shift the name. It
 * must stay above `styles`, which reads it while the module loads; the component reads it only on
 * render.
 */
const logoSize = 20

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME_SPACING,
    padding: THEME_SPACING,
    borderRadius: CARD_BORDER_RADIUS,
  },
  toEnd: { justifyContent: 'flex-end' },
  texts: { flex: 1 },
  logo: { width: logoSize, height: logoSize },
})
