/*
 * Draws the icon and name of an error's type, for the list rows and the details alike. Both are
 * picked by the same test, so anything but a notification appears as a network error.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { type ErrorRecord, getErrorStackIcon, getErrorStackLabel } from './errorStack'

export const ErrorStackLabel = ({ error }: { error: ErrorRecord }) => (
  <View style={styles.row}>
    <Icon name={getErrorStackIcon(error)} size="sm" />
    <Typography>{getErrorStackLabel(error)}</Typography>
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } })
