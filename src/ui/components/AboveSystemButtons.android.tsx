import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AboveSystemButtonsProps } from './AboveSystemButtons'
import { ClearSidesContext, useSafeArea } from './useSafeArea'

/** The system draws its buttons over the window: what lies below them can't be pressed. */
export const AboveSystemButtons = ({ color, children }: AboveSystemButtonsProps) => {
  const around = useContext(ClearSidesContext)
  const { bottom } = useSafeArea({ safeAreaBottom: true })
  return (
    <>
      <View style={styles.content}>
        <ClearSidesContext value={{ ...around, bottom: true }}>{children}</ClearSidesContext>
      </View>
      <View style={{ height: bottom, backgroundColor: color }} />
    </>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
