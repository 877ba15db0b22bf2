/*
 * Connects the choice of an account to the app's session, which supplies the accounts and the
 * handlers, and paints the whole screen in the theme's default background.
 */
import { StyleSheet, View } from 'react-native'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { SafeArea } from '#/ui/components/SafeArea'
import { useTheme } from '#/ui/theme/useTheme'
import { MultiAccounts } from './MultiAccounts'

export const MultiAccountsRoot = () => {
  const session = useAppContext()
  const { accountAvailables, connectedUserId, connectedPlayerId, onSelectAccount } = session
  const background = useTheme().background.default
  // Either id means that an account is in use already, so going back only cancels the change. With
  // neither, going back logs the user out.
  const isChangingAccount = Boolean(connectedPlayerId || connectedUserId)
  return (
    <ScreenWrapper navigationColor={background} statusColor={background}>
      <SafeArea isFullScreen style={{ backgroundColor: background }}>
        <View style={styles.content}>
          <MultiAccounts
            accounts={accountAvailables}
            onSelect={onSelectAccount}
            onBack={() => (isChangingAccount ? session.onCancelChangeAccount() : session.onLogout())}
          />
        </View>
      </SafeArea>
    </ScreenWrapper>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1, width: '100%', padding: 8 },
})
