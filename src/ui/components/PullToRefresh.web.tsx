/*
 * Wraps the content in a view and lays a reload button over its top, or a spinner while
 * `refreshing` is set. The button needs an `onRefresh`; focus events on the view around it decide
 * whether it can be seen.
 */
import { type ReactNode, useState } from 'react'
import { type RefreshControlProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useTheme } from '#/ui/theme/useTheme'
import { Button } from './Button'
import { Spinner } from './Spinner'

type Props = RefreshControlProps & { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** Browsers have no pull gesture: a button that shows when the keyboard reaches it reloads the content below. */
export const PullToRefresh = ({ refreshing, onRefresh, tintColor, style, children }: Props) => {
  const { isDark } = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View style={style}>
      {onRefresh && !refreshing && (
        <View
          style={[styles.overlay, !isFocused && styles.unseen]}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        >
          <Button isSmall borderRadius="full" onPress={() => onRefresh()}>
            {translate('reload_page')}
          </Button>
        </View>
      )}
      {refreshing && (
        <View style={styles.overlay}>
          <Spinner color={tintColor ?? (isDark ? '#ffffff' : '#000000')} />
        </View>
      )}
      {children}
    </View>
  )
}

/**
 * The unseen button is transparent, not left out, because the keyboard can only reach what is
 * rendered. Without `pointerEvents: 'none'` it would still catch clicks meant for the content
 * under it.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 8, alignSelf: 'center', zIndex: 1 },
  unseen: { opacity: 0, pointerEvents: 'none' },
})
