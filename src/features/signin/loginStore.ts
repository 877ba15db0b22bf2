/*
 * Holds the state of the sign-in form and the actions that change it. Submitting the principal
 * comes first: it connects with a pasted access token, opens a single sign-on page or reveals the
 * password field. The password is then submitted with the principal kept in the state, and the
 * view for a forgotten password uses that same principal. Effects return the next state, or null
 * where nothing changes, while requests and navigation go through the props.
 */
import type { APIClient } from '#/api/APIClient'
import { checkDomainSso, sendForgottenPasswordEmail } from '#/api/services/account'
import { translate } from '#/i18n/toolkit'
import type { Products } from '#/model/enums'
import { alert } from '#/platform/alert'
import type { BoundActions, StoreActions } from '#/store/useLocalStore'
import { getPrincipalDomain, getSingleSignOnUrl, isAccessToken } from './principal'

/**
 * A refused sign-in arrives as a value, not as a rejection; a null `errorMessage` means success.
 */
export type LoginResult = { errorMessage: string | null; rawError: unknown }

export type LoginState = {
  visiblePassword: boolean
  principal: string
  password: string
  /** The principal is known to sign in with a password. */
  showPassword: boolean
  errorMessage: string | null
  rawError: unknown
  viewPage: 'login' | 'forgot-password'
}

export type LoginStoreProps = {
  dao: APIClient
  locale: string
  product: Products | null
  onConnectMe: (token: string, refreshToken: string | null) => Promise<unknown>
  /** Always resolves. */
  onLogin: (principal: string, password: string) => Promise<LoginResult>
  onOpenUrlSso: (url: string) => void
}

export const getInitialState = (): LoginState => ({
  visiblePassword: false,
  principal: '',
  password: '',
  showPassword: false,
  errorMessage: null,
  rawError: null,
  viewPage: 'login',
})

const clearedError = { errorMessage: null, rawError: null }

export type LoginActions = {
  onToggleVisiblePassword: () => void
  onPrincipalChange: (principal: string) => void
  onPasswordChange: (password: string) => void
  onClickForgotPassword: () => void
  onBackToLogin: () => void
  onSubmitPrincipal: () => Promise<{ singleSignOnUrl: string | null }>
  onSubmitLogin: () => Promise<LoginResult>
  onSubmitForgotPassword: () => Promise<void>
}

/** The actions as the views call them. */
export type LoginCallbacks = BoundActions<LoginActions>

/**
 * Returns the address to open, or null when there is none. A pasted access token is used up here:
 * it connects without a refresh token and also gives null.
 */
const findSingleSignOn = async (principal: string, { dao, onConnectMe }: LoginStoreProps) => {
  if (isAccessToken(principal)) {
    await onConnectMe(principal, null)
    return null
  }
  const domain = getPrincipalDomain(principal)
  // A principal without a domain, such as `ana`, is settled without asking the server.
  const hasSingleSignOn = domain !== null && (await checkDomainSso(dao, domain)) === true
  return hasSingleSignOn ? getSingleSignOnUrl(dao.baseUri, domain, principal) : null
}

export const actionsLogin: StoreActions<LoginState, LoginStoreProps, LoginActions> = {
  onToggleVisiblePassword: ({ s }) => ({ ...s, visiblePassword: !s.visiblePassword }),
  onPrincipalChange: ({ s, args: [text] }) => {
    // The comparison uses the trimmed text, so a trailing space leaves the password field open. A
    // real change hides it, because the new principal has to be checked for single sign-on again.
    const principal = text.trim()
    return principal === s.principal ? null : { ...s, principal, showPassword: false }
  },
  onPasswordChange: ({ s, args: [password] }) => ({ ...s, password }),
  onClickForgotPassword: {
    effects: ({ s }) => ({ ...s, ...clearedError, viewPage: 'forgot-password' }),
    // `effects` clears the error fields of the state; this clears the error kept under the
    // action's name.
    sideEffects: ({ clearError }) => clearError('onSubmitLogin'),
  },
  onBackToLogin: ({ s }) => ({ ...s, ...clearedError, viewPage: 'login' }),
  onSubmitPrincipal: {
    isErrorManaged: true,
    getPromise: async ({ s, p }) => ({ singleSignOnUrl: await findSingleSignOn(s.principal, p) }),
    // With an address the password field stays hidden and `sideEffects` opens the page; without
    // one the password is asked for.
    effects: ({ s, res }) => ({ ...s, showPassword: res.singleSignOnUrl === null, rawError: null }),
    sideEffects: ({ p, res }) => {
      if (res.singleSignOnUrl) p.onOpenUrlSso(res.singleSignOnUrl)
    },
    errorEffects: ({ s, error }) => ({ ...s, rawError: error }),
  },
  onSubmitLogin: {
    isErrorManaged: true,
    // Removes the last failure before the request starts, so that it doesn't stand beside a new
    // attempt.
    preEffects: ({ s }) => ({ ...s, ...clearedError }),
    getPromise: ({ s, p }) => p.onLogin(s.principal, s.password),
    // Success leaves the state as it is. A failure copies both of its fields into the state and
    // makes sure that the login view is there to show them.
    effects: ({ s, res }) => (res.errorMessage === null ? null : { ...s, ...res, viewPage: 'login' }),
    errorEffects: ({ s, error }) => ({ ...s, errorMessage: translate('login.error.other'), rawError: error }),
  },
  onSubmitForgotPassword: {
    isErrorManaged: true,
    getPromise: ({ s, p }) =>
      sendForgottenPasswordEmail(p.dao, { username: s.principal, locale: p.locale, product: p.product }),
    // Returns to the login view with the password field open, so the principal needn't be
    // submitted again.
    effects: ({ s }) => ({ ...s, viewPage: 'login', showPassword: true }),
    sideEffects: () => alert('', translate('login.forgot_password.success')),
  },
}
