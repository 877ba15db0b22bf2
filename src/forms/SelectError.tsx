/*
 * Draws a red row with an icon and a message, which loads the options again when pressed. Without
 * `onPress` the row can't be pressed and the line that invites to reload is left out.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'

const color = kvColor.red.main

/**
 * An empty `message` counts as none, so the general error text takes its place.
 */
type Props = { message?: string | null; onPress?: () => void }

/** Tells below a field that its options could not be loaded. */
export const SelectError = ({ message, onPress }: Props) => (
  <Touchable disabled={!onPress} onPress={onPress} style={styles.row}>
    <Icon name="reload-alert" color={color} />
    <View style={styles.texts}>
      <Typography fontSize="xs" color={color}>
        {message || translate('errors.get')}
      </Typography>
      {onPress && (
        <Typography fontSize="xs" color={color}>
          {translate('press_to_reload')}
        </Typography>
      )}
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
  texts: { flexShrink: 1 },
})
