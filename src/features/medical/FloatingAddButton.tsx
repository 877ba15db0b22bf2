import { StyleSheet } from 'react-native'
import { IconButton } from '#/ui/components/IconButton'

/** What a list leaves free at its end, so that the button hides nothing. */
export const ROOM_FOR_BUTTON = 80

type Props = { label: string; onPress: () => void }

/** Lies over the lower right corner of a list. */
export const FloatingAddButton = ({ label, onPress }: Props) => (
  <IconButton iconName="plus" accessibilityLabel={label} style={styles.button} onPress={onPress} />
)

const styles = StyleSheet.create({ button: { position: 'absolute', right: 20, bottom: 20 } })
