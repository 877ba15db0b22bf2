import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { SCREEN_BREAKPOINTS } from '#/ui/components/useBreakpoint'
import { PitchComposition, type PitchCompositionProps } from './PitchComposition'

/** The pitch as a part of a page: upright on phones, lying in wide windows. */
export const GamePitch = (props: Omit<PitchCompositionProps, 'orientation' | 'enabledOffset'>) => {
  const isWide = useWindowDimensions().width > SCREEN_BREAKPOINTS.lg
  return (
    <View style={styles.box}>
      <PitchComposition {...props} enabledOffset orientation={isWide ? 'horizontal' : 'vertical'} />
    </View>
  )
}

const styles = StyleSheet.create({ box: { alignSelf: 'center', width: '100%', maxWidth: 900 } })
