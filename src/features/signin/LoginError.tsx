import { useEffect } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { AlertMessage } from '#/ui/components/AlertMessage'

/** The banner of a failed step, read out to those who can't see it. */
export const LoginError = ({ message }: { message: string }) => {
  useEffect(() => {
    AccessibilityInfo.announceForAccessibility(message)
  }, [message])
  return (
    <View role="alert" style={styles.banner}>
      <AlertMessage status="error" displayIcon>
        {message}
      </AlertMessage>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { width: '100%' },
})
