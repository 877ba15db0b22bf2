import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

/** Some reports take a minute. Nobody has to wait here. */
export const CreationProgress = () => (
  <CenterView style={styles.content}>
    <Spinner />
    <Typography textAlign="center">{translate('perfbi.snapshots.create.in_progress')}</Typography>
  </CenterView>
)

const styles = StyleSheet.create({ content: { gap: THEME_SPACING_2, paddingHorizontal: 32 } })
