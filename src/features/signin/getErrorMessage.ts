/*
 * Turns whatever a sign-in threw into one translated message. The class of the error picks the
 * text, and anything unknown, null included, ends in the general text with the support address for
 * the product and its variant.
 */
import { AuthenticationError, FailedToFetch, ServerUnavailableError } from '#/api/errors'
import { translate as translateApp } from '#/i18n/app'
import { getSupportEmail } from '#/i18n/toolkit'
import type { Products } from '#/model/enums'

/** What a failed sign-in tells the user. */
export const getErrorMessage = (error: unknown, product: Products | null, productVariant: string | null) => {
  if (error instanceof FailedToFetch) return translateApp('failedToFetch')
  if (error instanceof AuthenticationError) return translateApp('loginError')
  if (error instanceof ServerUnavailableError) return translateApp('status503')
  return translateApp('statusFail', { email: getSupportEmail(product, productVariant) })
}
