import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getInertProps } from '#/platform/inert'
import { FLEX1 } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /** A spinner or an error in place of the content. */
  cover?: ReactNode
  children: ReactNode
}

/** Once shown, the content stays behind what covers it later: it holds what the user has entered. */
export const CoveredContent = ({ cover, children }: Props) => {
  const { background } = useTheme()
  const [hasBeenShown, setHasBeenShown] = useState(!cover)
  if (!cover && !hasBeenShown) setHasBeenShown(true)
  return (
    <View style={FLEX1}>
      {hasBeenShown && (
        <View collapsable={false} style={FLEX1} {...getInertProps(Boolean(cover))}>
          {children}
        </View>
      )}
      {cover && <View style={[StyleSheet.absoluteFill, { backgroundColor: background.default }]}>{cover}</View>}
    </View>
  )
}
