import { StyleSheet } from 'react-native'
import { useAnnouncement } from '#/platform/useAnnouncement'
import { AlertMessage } from '#/ui/components/AlertMessage'

/** The banner of a failed step, read out to those who can't see it. */
export const LoginError = ({ message }: { message: string }) => {
  useAnnouncement(message)
  return (
    <AlertMessage status="error" displayIcon style={styles.banner}>
      {message}
    </AlertMessage>
  )
}

const styles = StyleSheet.create({
  banner: { width: '100%' },
})
