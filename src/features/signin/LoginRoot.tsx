/*
 * Connects the sign-in form to the app session and to navigation. The session's onLogin reports
 * failure by rejecting, while the form expects a LoginResult, so signIn turns both outcomes into
 * that shape. Single sign-on leaves for the LoginSSO screen, which gets the address to open as a
 * route parameter.
 */
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { ProductVariant } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { getErrorMessage } from './getErrorMessage'
import { Login } from './Login'
import type { LoginResult } from './loginStore'

const openSingleSignOn = (url: string) => Navigation.onNavigate('LoginSSO', { url })

export const LoginRoot = () => {
  const { product, productVariant, onLogin, onConnectMe } = useAppContext()
  const { paper } = useTheme().background
  // The returned promise resolves even when the login is refused: errorMessage is null on success
  // and a text for the user otherwise. The original error travels along as rawError, for the
  // details the form can show.
  const signIn = (principal: string, password: string): Promise<LoginResult> =>
    onLogin(principal, password).then(
      () => ({ errorMessage: null, rawError: null }),
      (error: unknown) => ({ errorMessage: getErrorMessage(error, product, productVariant), rawError: error }),
    )
  return (
    <ScreenWrapper statusColor={paper} navigationColor={paper}>
      <Login
        onLogin={signIn}
        onConnectMe={onConnectMe}
        onOpenUrlSso={openSingleSignOn}
        loginFormFooter={<LoginFormFooter productVariant={productVariant} />}
      />
    </ScreenWrapper>
  )
}

/**
 * Passed to the form as an element, so the form needs to know nothing about the About screen or
 * the extra message of one variant.
 */
const LoginFormFooter = ({ productVariant }: { productVariant: string | null }) => (
  <>
    <Button variant="underline" isSmall onPress={() => Navigation.onNavigate('About')}>
      {translate('profile.useful_links')}
    </Button>
    {productVariant === ProductVariant.TallyxProHub && (
      <Typography fontSize="xs" textAlign="center">
        {translateApp('tallyx_message').trim()}
      </Typography>
    )}
  </>
)
