import { FailedToFetch, getError, ServerUnavailableError } from '#/api/errors'
import { translate } from '#/i18n/toolkit'

/** There would be one report for each player, but nobody is chosen. */
export const NO_REPORT = 'no_report'

/** What the user can know, and do something about. */
export const explainReportFailure = (error: unknown): string | undefined => {
  if (getError(error) instanceof FailedToFetch) return translate('no_internet_connection')
  if (error instanceof ServerUnavailableError) return translate('errors.unavailable')
  return (error as Error | undefined)?.message === NO_REPORT ? translate('no_players_found') : undefined
}
