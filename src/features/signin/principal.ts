/** The e-mail domain that may sign in through single sign-on. */
export const getPrincipalDomain = (principal: string) => principal.split('@')[1]?.toLowerCase().trim() || null

// The header of a JWT signed with HMAC-SHA256.
const tokenStart = 'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9.'

/** Testers paste an access token in place of the user name. */
export const isAccessToken = (principal: string) => principal.length > 100 && principal.startsWith(tokenStart)

export const getSingleSignOnUrl = (baseUri: string, domain: string, principal: string) =>
  `${baseUri}/sso/saml/login?domain=${encodeURIComponent(domain)}&principal=${encodeURIComponent(principal)}&origin=mobile`
