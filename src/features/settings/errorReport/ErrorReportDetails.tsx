/*
 * Shows one recorded error in full and lets the user share it from the header button or by
 * pressing the message. Both ways build the same report, and both leave the screen once a failed
 * share has been acknowledged. A missing record draws nothing: an effect raises an alert instead,
 * whose button leaves the screen.
 */
import dayjs from 'dayjs'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ShareButton } from '../ShareButton'
import { onNavigateFailed } from './alerts'
import type { ErrorReportProps } from './ErrorReport'
import { ErrorStackLabel } from './ErrorStackLabel'
import { type ErrorRecord, retrieveStackMessage } from './errorStack'
import { onShare } from './onShare'

type Props = Pick<ErrorReportProps, 'setHeaderOptions'> & { stack?: ErrorRecord; onLeave: () => void }

export const ErrorReportDetails = ({ stack, onLeave, setHeaderOptions }: Props) => {
  const { connectedUserId } = useSdk()

  // The title carries the time of the error, not of the sharing. Passing false keeps the product
  // details in the text, and onLeave is handed over as the step to take if sharing fails.
  const share = (error: ErrorRecord) =>
    onShare(
      `HPT - Report at ${dayjs(error.timestamp).toISOString()} from ${connectedUserId}`,
      retrieveStackMessage(error),
      false,
      onLeave,
    )

  // Reads the current callbacks without being an effect dependency, so a parent may pass new
  // closures on each render without raising the alert again or resetting the header.
  const show = useEffectEvent((error?: ErrorRecord) => {
    if (!error) {
      onNavigateFailed(onLeave)
      return
    }
    setHeaderOptions({
      headerRight: () => (
        <NavigationHeaderWrapper>
          <ShareButton onShare={() => share(error)} />
        </NavigationHeaderWrapper>
      ),
    })
  })
  useEffect(() => show(stack), [stack])

  if (!stack) return null
  return (
    <ViewWrapper hasScrollView>
      <View style={styles.content}>
        <ErrorStackLabel error={stack} />
        <Typography sub>{dayjs(stack.timestamp).format('lll')}</Typography>
        <Card role="button" style={styles.message} onPress={() => share(stack)}>
          <Typography fontSize="xs">{stack.errorMessage}</Typography>
        </Card>
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingBottom: 16 },
  message: { marginTop: 12 },
})
