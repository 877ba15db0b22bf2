/*
 * Draws a full-width warning banner with an icon, a translated text and a close button. Whether it
 * shows is local state, so closing it hides it only while this instance stays mounted.
 * GameHeaderWrapper mounts it for analysis games, and a fresh mount shows it again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate as translateApp } from '#/i18n/app'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

const color = '#000'

/** Tells that a feature is in early access, until it is closed. */
export const AlertDevelop = () => {
  // Neither stored nor shared with the game's store, so no other view learns that the banner was
  // closed.
  const [isShown, setIsShown] = useState(true)
  if (!isShown) return null
  return (
    <AlertMessage status="warning" style={styles.banner}>
      <View style={[CENTER_ROW, styles.row]}>
        <Icon name="traffic-cone" color={color} />
        <Typography bold color={color} style={styles.text}>
          {translateApp('development_warning')}
        </Typography>
        <IconButton size="sm" variant="ghost" iconName="close" iconColor={color} onPress={() => setIsShown(false)} />
      </View>
    </AlertMessage>
  )
}

const styles = StyleSheet.create({
  banner: { width: '100%', borderRadius: 0 },
  row: { gap: THEME_SPACING_2 },
  text: { flexShrink: 1 },
})
