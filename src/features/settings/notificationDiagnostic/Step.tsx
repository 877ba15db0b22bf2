/*
 * Draws one row of the diagnostic: the status icon beside a title, with an error message and a
 * subtitle below when there are any.
 */
import { StyleSheet, View } from 'react-native'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getDiagNotifStatusIcon } from './getDiagNotifStatusIcon'
import type { DiagnosticStatus } from './status'

export type StepProps = {
  title: string
  status: DiagnosticStatus
  /** Why it failed. */
  errorMessage?: string
  subtitle?: string
  onPress?: () => void
}

/**
 * Without onPress the row is disabled and loses its button role and the underline of its subtitle.
 * The message needs both status 'error' and a text, so one passed along with any other status
 * stays hidden.
 */
export const Step = ({ title, status, errorMessage, subtitle, onPress }: StepProps) => (
  <Touchable role={onPress && 'button'} disabled={!onPress} onPress={() => onPress?.()} style={styles.row}>
    <View style={styles.icon}>{getDiagNotifStatusIcon(status)}</View>
    <View style={styles.texts}>
      <Typography numberOfLines={2}>{title}</Typography>
      {status === 'error' && errorMessage ? <Typography sub>{errorMessage}</Typography> : null}
      {subtitle ? (
        <Typography sub underline={Boolean(onPress)}>
          {subtitle}
        </Typography>
      ) : null}
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  // Centred on the title's first line.
  icon: { height: 21, justifyContent: 'center' },
  texts: { flex: 1 },
})
