/*
 * Asks for the user name and sends off a request for a forgotten password. The form holds no state
 * of its own: the name comes in through props and each edit goes back through onPrincipalChange,
 * so a name typed on the login form is already filled in here. While the request runs, the field
 * and the way back are disabled.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { LoginButton } from './LoginButton'
import { LoginError } from './LoginError'
import type { LoginCallbacks, LoginState } from './loginStore'
import { PrincipalField } from './PrincipalField'

type Props = Pick<LoginState, 'principal'> &
  Pick<LoginCallbacks, 'onPrincipalChange' | 'onSubmitForgotPassword' | 'onBackToLogin'> & {
    loadingForgot: boolean
    haveErrorForgot: boolean
    textColor: string
  }

export const ForgotPasswordForm = (props: Props) => {
  const { principal, loadingForgot, haveErrorForgot, textColor } = props
  // Shared by the keyboard's done key and the send button, so that an empty name starts no request
  // on either path.
  const submit = () => {
    if (principal) props.onSubmitForgotPassword()
  }
  return (
    <View style={styles.form}>
      {haveErrorForgot && <LoginError message={translate('login.error.other')} />}
      <Typography textAlign="center" color={textColor}>
        {translate('login.forgot_password.message')}
      </Typography>
      <PrincipalField
        textColor={textColor}
        value={principal}
        editable={!loadingForgot}
        returnKeyType="done"
        onChangeText={(text) => props.onPrincipalChange(text)}
        onSubmitEditing={submit}
      />
      <LoginButton loading={loadingForgot} onPress={submit}>
        {translate('send')}
      </LoginButton>
      <LoginButton variant="outlined" disabled={loadingForgot} onPress={() => props.onBackToLogin()}>
        {translate('go_back')}
      </LoginButton>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { width: '100%', alignItems: 'center', gap: 12 },
})
