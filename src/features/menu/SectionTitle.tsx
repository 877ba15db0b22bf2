/*
 * Lays a small heading and one icon button side by side. The button shows no text, so label is
 * handed over as its accessibility label, and onPress is called without arguments, whatever the
 * button itself passes.
 */
import { StyleSheet, View } from 'react-native'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'

type Props = { title: string; iconName: string; label: string; disabled?: boolean; onPress: () => void }

/** The caption of a section with what can be done to the section. */
export const SectionTitle = ({ title, iconName, label, disabled, onPress }: Props) => (
  <View style={styles.row}>
    <Heading fontSize="sm">{title}</Heading>
    <IconButton
      iconName={iconName}
      variant="ghost"
      isSmall
      disabled={disabled}
      accessibilityLabel={label}
      onPress={() => onPress()}
    />
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } })
