/*
 * Shows a pressable banner while the application status in the parse context is SoftUpdate, and
 * nothing for any other status. A press opens the store page for the context's appProduct.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ApplicationUpdateStatus } from '#/model/enums'
import { openStorePage } from '#/navigation/editionProducts'
import { useParseContext } from '#/session/ParseContext'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'

/**
 * Gives the status itself, not a yes or no: a caller has to compare it with
 * ApplicationUpdateStatus.SoftUpdate, as the banner does.
 */
export const useSoftUpdateAlert = () => useParseContext().applicationStatus

/** Tells that a newer app can be had. */
export const SoftUpdateAlert = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { appProduct } = useParseContext()
  const status = useSoftUpdateAlert()
  // Stays below both hooks, since React needs the same hooks in the same order on every render.
  if (status !== ApplicationUpdateStatus.SoftUpdate) return null
  // Derived from the blue that styles.row uses as background; change the two together, or text and
  // icon may lose their contrast.
  const color = getContrastColor(kvColor.blue.main)
  return (
    <Touchable role="button" onPress={() => openStorePage(appProduct)} style={[styles.row, style]}>
      <Typography fontSize="xs" textAlign="center" color={color} style={styles.text}>
        {translate('app_updater.update_exist_content')}
      </Typography>
      <Icon name="update" size={20} color={color} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    backgroundColor: kvColor.blue.main,
  },
  text: { flexShrink: 1 },
})
