import { getOrigin } from '#/api/signAddress'

type Text = string | null | undefined
export type AnalyticsPage = { url?: Text; gameId?: Text; playerId?: Text }

const playerPart = '#/players'

/**
 * The address of a game's analytics. It holds the user's token, so it never goes into a log, and there is none for a page
 * outside the analytics site.
 */
export const buildAnalyticsAddress = (
  { url, gameId, playerId }: AnalyticsPage,
  analyticsUri: string,
  token: Text,
): string | null => {
  const address = url || `${analyticsUri}/standalone?game_id=${encodeURIComponent(gameId ?? '')}`
  if (getOrigin(address) !== getOrigin(analyticsUri)) return null
  const [page, ownPlayerPart] = address.split(/(?=#\/players)/)
  const chosenPlayerPart = playerId ? `${playerPart}/${encodeURIComponent(playerId)}` : ''
  const joint = page.includes('?') ? '&' : '?'
  return `${page}${joint}token=${encodeURIComponent(token ?? '')}${ownPlayerPart ?? chosenPlayerPart}`
}
