/*
 * Joins the login store to its view. The parent's callbacks and the SDK values go into the store
 * as props; its state and actions are spread onto LoginView. Progress and failure are tracked per
 * action, under the action's name, and become plain booleans here. A refused password shows
 * through errorMessage in the state instead.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { LoginView } from './LoginView'
import { actionsLogin, getInitialState, type LoginStoreProps } from './loginStore'

type Props = Pick<LoginStoreProps, 'onConnectMe' | 'onLogin' | 'onOpenUrlSso'> & { loginFormFooter: ReactNode }

export const Login = ({ loginFormFooter, ...callbacks }: Props) => {
  const { dao, locale, product, productVariant } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(
    getInitialState,
    actionsLogin,
    { ...callbacks, dao, locale, product },
    { name: 'Login' },
  )
  return (
    <LoginView
      {...state}
      {...actions}
      loadingSso={Boolean(loadingMap.onSubmitPrincipal)}
      loadingLogin={Boolean(loadingMap.onSubmitLogin)}
      loadingForgot={Boolean(loadingMap.onSubmitForgotPassword)}
      haveErrorSso={Boolean(errorMap.onSubmitPrincipal)}
      haveErrorForgot={Boolean(errorMap.onSubmitForgotPassword)}
      product={product}
      productVariant={productVariant}
      loginFormFooter={loginFormFooter}
    />
  )
}
