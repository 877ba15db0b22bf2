/*
 * Shows a tick icon and a translated hint in one row; it takes no props, so the code that renders
 * it decides which questions get the hint.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'

export const MultipleQuestionIndicator = () => (
  <View style={[CENTER_ROW, styles.row]}>
    <Icon name="check-all" size="xs" color={kvColor.disabled} />
    <Typography sub>{translate('questionnaire.multiple_hint')}</Typography>
  </View>
)

const styles = StyleSheet.create({ row: { gap: 5 } })
