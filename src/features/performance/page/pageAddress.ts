/*
 * Builds the address that a dashboard or report page is loaded from, with its ids and filters
 * percent-encoded.
 */
import type { Maybe } from '#/model/Maybe'
import { settings } from '#/settings'

/**
 * Turns one value or a list into a single text, and null or undefined into an empty one: ['p,1',
 * 'p2'] gives 'p%2C1,p2'.
 */
const toText = (value: Maybe<string | string[]>) => [value ?? []].flat().map(encodeURIComponent).join(',')

/** The page of a report, or else of a dashboard. */
export const computeDefaultUri = (
  dashboardId: Maybe<string>,
  snapshotId: Maybe<string>,
  theme: 'dark' | 'light',
  isQA: boolean,
  date?: Maybe<string>,
  teamId?: Maybe<string>,
  sessionId?: Maybe<string>,
  playerIds?: Maybe<string[]>,
  userIds?: Maybe<string[]>,
): string => {
  const origin = isQA ? settings.dashboardsUriQa : settings.dashboardsUriProd
  // A snapshotId wins over the dashboardId, which is then left out of the address.
  const path = snapshotId ? `/snapshots/${toText(snapshotId)}` : `/app/view/${toText(dashboardId)}`
  // The order of the keys here is their order in the address. Null, an empty text and an empty
  // list all become empty text and are filtered out.
  const values = Object.entries({ date, teamId, sessionId, playerIds, userIds })
    .map(([key, value]) => [key, toText(value)])
    .filter(([, text]) => text)
  return `${origin}${path}?theme=${theme}${values.map(([key, text]) => `&${key}=${text}`).join('')}`
}
