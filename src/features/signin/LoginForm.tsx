/*
 * Runs the two-step login: a user name first, then a password if the store sets showPassword. The
 * same button and the same keyboard key act on the current step, so submitPrincipal and
 * submitLogin are chosen by that flag. Text, step and errors live in the store and come in as
 * props; the form itself keeps just the two field refs. useFieldFocus moves the cursor as the step
 * or the loading state changes.
 */
import { type ReactNode, type RefObject, useEffect, useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Products, ProductVariant } from '#/model/enums'
import { openOutside } from '#/navigation/openOutside'
import { alert } from '#/platform/alert'
import { settings } from '#/settings'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { LoginButton } from './LoginButton'
import { LoginError } from './LoginError'
import { LoginField } from './LoginField'
import type { LoginCallbacks, LoginState } from './loginStore'
import { PrincipalField } from './PrincipalField'

type Props = Pick<
  LoginState,
  'principal' | 'password' | 'visiblePassword' | 'showPassword' | 'errorMessage' | 'rawError'
> &
  Pick<
    LoginCallbacks,
    | 'onPrincipalChange'
    | 'onPasswordChange'
    | 'onToggleVisiblePassword'
    | 'onClickForgotPassword'
    | 'onSubmitPrincipal'
    | 'onSubmitLogin'
  > & {
    loadingSso: boolean
    loadingLogin: boolean
    haveErrorSso: boolean
    product: string | null
    productVariant: string | null
    textColor: string
    loginFormFooter: ReactNode
  }

/**
 * Shorter passwords are not sent: 'x' is ignored and 'xy' goes through.
 */
const minPasswordLength = 2

/** Asks for the user name first, and for the password only when the user's domain signs in with one. */
export const LoginForm = (props: Props) => {
  const { principal, password, visiblePassword, showPassword, textColor, product, productVariant } = props
  // Both fields stay mounted in both steps, so either ref can be focused as soon as the step
  // changes.
  const principalField = useRef<TextInput>(null)
  const passwordField = useRef<TextInput>(null)
  // Either request locks both fields and the button, so the name can't change while an answer for
  // it is awaited.
  const isLoading = props.loadingSso || props.loadingLogin
  // The step picks both the field and the delay: 200 ms for the name, 100 ms for the password.
  useFieldFocus(showPassword ? passwordField : principalField, showPassword ? 100 : 200, isLoading)

  // Reached from the button and from the name field's keyboard key. In the password step that key
  // moves to the password field instead.
  const submitPrincipal = () => {
    if (principal) props.onSubmitPrincipal()
  }
  // Checks the name again, as this step can be submitted from the password field too.
  const submitLogin = () => {
    if (principal && password.length >= minPasswordLength) props.onSubmitLogin()
  }
  // A failed domain check takes precedence over a message left in the state.
  const error = props.haveErrorSso ? translate('login.error.check_sso') : props.errorMessage
  // Offered behind the bug icon, and only next to a visible error. String() makes text of whatever
  // was thrown, such as an Error object.
  const errorDetails = error && props.rawError ? String(props.rawError) : ''

  return (
    <View style={styles.form}>
      {error && <LoginError message={error} />}
      <PrincipalField
        ref={principalField}
        textColor={textColor}
        value={principal}
        editable={!isLoading}
        returnKeyType={showPassword ? 'next' : 'done'}
        onChangeText={(text) => props.onPrincipalChange(text)}
        onSubmitEditing={() => (showPassword ? passwordField.current?.focus() : submitPrincipal())}
      />
      {/* Out of sight until it is asked for, so that a password manager fills both fields at once. */}
      <LoginField
        ref={passwordField}
        containerStyle={!showPassword && styles.outOfSight}
        aria-hidden={!showPassword}
        tabIndex={showPassword ? 0 : -1}
        textColor={textColor}
        placeholder={translate('login.password')}
        autoComplete="current-password"
        textContentType="password"
        secureTextEntry={!visiblePassword}
        value={password}
        editable={!isLoading}
        returnKeyType="done"
        onChangeText={(text) => props.onPasswordChange(text)}
        onSubmitEditing={submitLogin}
      >
        {showPassword && (
          <IconButton
            iconName={visiblePassword ? 'eye' : 'eye-off'}
            variant="ghost"
            isSmall
            accessibilityLabel={translate('hide')}
            buttonProps={{ role: 'switch', 'aria-checked': !visiblePassword }}
            onPress={() => props.onToggleVisiblePassword()}
          />
        )}
      </LoginField>
      {showPassword && (
        <Button variant="underline" isSmall onPress={() => props.onClickForgotPassword()}>
          {translate('login.forgot_password.title')}
        </Button>
      )}
      <LoginButton loading={isLoading} onPress={showPassword ? submitLogin : submitPrincipal}>
        {translate(showPassword ? 'login.login' : 'next')}
      </LoginButton>
      <View style={styles.links}>
        {product === Products.Pro && productVariant !== ProductVariant.TallyxProHub && (
          <Button variant="underline" isSmall onPress={() => openOutside(settings.publicSiteUrl)}>
            {translate('login.not_customer')}
          </Button>
        )}
        {props.loginFormFooter}
        {errorDetails !== '' && (
          <IconButton
            iconName="bug"
            variant="ghost"
            isSmall
            accessibilityLabel="Error info"
            onPress={() => alert('Error info', errorDetails)}
          />
        )}
      </View>
    </View>
  )
}

/**
 * Focuses the field after the delay, and again each time loading ends, since a field that was
 * locked during the request may have lost the focus. Refs keep their identity between renders, so
 * typing does not restart the timer.
 */
const useFieldFocus = (field: RefObject<TextInput | null>, delay: number, isLoading: boolean) => {
  useEffect(() => {
    if (isLoading) return
    const timer = setTimeout(() => field.current?.focus(), delay)
    // Stops a pending focus when the step changes, loading starts or the form goes away, so that a
    // late timer can't pull the cursor to the former field.
    return () => clearTimeout(timer)
  }, [field, delay, isLoading])
}

const styles = StyleSheet.create({
  form: { width: '100%', alignItems: 'center', gap: 12 },
  outOfSight: { position: 'absolute', left: -10000 },
  links: { alignItems: 'center', marginTop: 12, gap: 4 },
})
