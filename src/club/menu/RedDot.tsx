import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

/** Something waits for the user behind the entry. */
export const RedDot = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.dot, style]} />

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#d50000' } })
