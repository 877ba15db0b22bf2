/*
 * Shows a player's picture in a square, with the flag of his country and his shirt number
 * underneath when they are known. One size drives the picture, the requested resolution and the
 * fallback icon.
 */
import { StyleSheet, View } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { useAvatarSource } from '#/ui/components/useAvatarSource'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

type Props = {
  userId: string
  pictureUrl?: string | null
  nationalityCountryCode?: string | null
  shirtNumber?: number | string | null
  isSmall?: boolean
}

/** A player's picture, with his flag and number below. */
export const PlayerPortrait = ({ userId, pictureUrl, nationalityCountryCode, shirtNumber, isSmall }: Props) => {
  // Everything scales from this: small gives a 75 square, a picture requested at 150 and a
  // fallback icon of 37.5; otherwise 100, 200 and 50.
  const size = isSmall ? 75 : 100
  // Selects just the emoji from the shared countries. A country that isn't in the map gives
  // undefined, and the ternary below turns a missing or empty flag into null, as React Native
  // accepts text only inside a text component.
  const flag = useScouting(({ countriesMap }) => countriesMap[nationalityCountryCode ?? '']?.emoji)
  const source = useAvatarSource({ userId, avatarUrl: pictureUrl, avatarSize: 2 * size })
  return (
    <View style={styles.portrait}>
      <Image
        source={source}
        style={[styles.picture, { height: size, width: size }]}
        contentFit="contain"
        fallbackIcon="account-outline"
        iconSize={size / 2}
      />
      <View style={styles.row}>
        {flag ? <Typography>{flag}</Typography> : null}
        {isValidNumber(shirtNumber) && (
          <Typography bold>{translateScouting('x_shirt_number', { x: shirtNumber })}</Typography>
        )}
      </View>
    </View>
  )
}

/**
 * The picture may become narrower than its set width when the column is tight, and is then
 * contained, not cropped.
 */
const styles = StyleSheet.create({
  portrait: { alignItems: 'center', justifyContent: 'center' },
  picture: { maxWidth: '100%' },
  row: { ...CENTER_ROW, justifyContent: 'center', gap: THEME_SPACING },
})
