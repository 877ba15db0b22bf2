/*
 * Gives LoginField the label, autofill hints and e-mail keyboard of a user name, for both forms;
 * the caller's props come last and can override them.
 */
import type { Ref } from 'react'
import type { TextInput, TextInputProps } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { LoginField } from './LoginField'

type Props = Pick<TextInputProps, 'returnKeyType' | 'onSubmitEditing' | 'editable' | 'onChangeText' | 'value'> & {
  ref?: Ref<TextInput>
  textColor: string
}

export const PrincipalField = (props: Props) => (
  <LoginField
    placeholder={translate('login.principal')}
    autoComplete="username"
    textContentType="username"
    keyboardType="email-address"
    {...props}
  />
)
