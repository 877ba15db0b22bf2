/*
 * Draws a row with a title on one side and a translated "see all" with a chevron on the other. The
 * whole row is the button, so pressing the title calls onPress as well.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'

/**
 * Without isHeading the title takes the smaller "sm" size; the flag changes nothing else.
 */
type Props = { title: string; isHeading?: boolean; onPress: () => void }

/** Above a list of which only a part is shown. */
export const SeeAllButton = ({ title, isHeading, onPress }: Props) => (
  <Button variant="ghost" onPress={onPress}>
    <View style={styles.row}>
      <Typography bold fontSize={isHeading ? 'md' : 'sm'}>
        {title}
      </Typography>
      <View style={styles.action}>
        <Typography>{translate('media-center.see_all')}</Typography>
        <Icon name="chevron-right" size="md" />
      </View>
    </View>
  </Button>
)

const styles = StyleSheet.create({
  row: { ...SB_ROW, width: '100%' },
  action: { flexDirection: 'row', alignItems: 'center' },
})
