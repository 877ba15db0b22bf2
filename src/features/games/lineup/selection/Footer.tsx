/*
 * Ends the selection list with its closing buttons. With several players to tick, the main button
 * confirms through onDone and an arrow leaves through onClose; with a single choice the main
 * button itself cancels.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = { isMultiSelect: boolean; isLoading: boolean; onDone: () => void; onClose: () => void }

/**
 * Loading disables the main button alone, so the arrow can still be used to leave.
 */
export const Footer = ({ isMultiSelect, isLoading, onDone, onClose }: Props) => (
  <View style={styles.footer}>
    {isMultiSelect && <IconButton variant="outlined" iconName="arrow-left" onPress={onClose} />}
    <Button
      flex={1}
      borderRadius="full"
      variant={isMultiSelect ? 'contained' : 'outlined'}
      disabled={isLoading}
      onPress={isMultiSelect ? onDone : onClose}
    >
      {translate(isMultiSelect ? 'done' : 'cancel')}
    </Button>
  </View>
)

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING, padding: VIEW_SPACING },
})
