/*
 * Lays out the sign-in screen: logo, platform status, one of two forms, and the version at the
 * bottom. It receives the store's state and actions as props and hands them on whole to the form
 * that viewPage selects. Switching forms unmounts one of them, but the name and the step survive
 * because they live in the store.
 */
import type { ReactNode } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native'
import { AppVersion } from '#/features/debug/AppVersion'
import { PlatformStatusBanner } from '#/navigation/views/PlatformStatusBanner'
import { SafeArea } from '#/ui/components/SafeArea'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { ForgotPasswordForm } from './ForgotPasswordForm'
import { LoginForm } from './LoginForm'
import { LoginLogo } from './LoginLogo'
import type { LoginCallbacks, LoginState } from './loginStore'

type Props = LoginState &
  LoginCallbacks & {
    loadingSso: boolean
    loadingLogin: boolean
    haveErrorSso: boolean
    loadingForgot: boolean
    haveErrorForgot: boolean
    product: string | null
    productVariant: string | null
    loginFormFooter: ReactNode
    logoSpacing?: number
  }

/**
 * Everything except logoSpacing is collected in form, so a new store field reaches both forms
 * without a change here.
 */
export const LoginView = ({ logoSpacing = 42, ...form }: Props) => {
  const { paper } = useTheme().background
  // Derived from the background, so that text stays readable on a light or a dark one.
  const textColor = getContrastColor(paper)
  // With taps marked as handled, a button reacts to the first press even while the keyboard is
  // open.
  return (
    <SafeArea isFullScreen style={{ backgroundColor: paper }}>
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <View style={styles.content}>
            <View style={{ marginVertical: logoSpacing }}>
              <LoginLogo product={form.product} productVariant={form.productVariant} />
            </View>
            <PlatformStatusBanner isFloating />
            {form.viewPage === 'login' ? (
              <LoginForm {...form} textColor={textColor} />
            ) : (
              <ForgotPasswordForm {...form} textColor={textColor} />
            )}
          </View>
          <AppVersion textColor={textColor} />
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeArea>
  )
}

/**
 * Both flexGrow values work together: the page fills at least the screen, and the content takes
 * the spare height, which pushes the version down. A taller form scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, width: '100%', maxWidth: 500, alignSelf: 'center', padding: 24 },
  // Held at the top, so that nothing moves when a field or a message joins the form.
  content: { flexGrow: 1, alignItems: 'center', paddingTop: 24 },
})
