import { getOrigin } from '#/api/signAddress'
import type { Maybe } from '#/model/Maybe'

export type AnalyticsPage = { url?: Maybe<string>; gameId?: Maybe<string>; playerId?: Maybe<string> }

const playerPart = '#/players'

/** The address of a game's analytics; null for a page outside the analytics site. */
export const buildAnalyticsAddress = ({ url, gameId, playerId }: AnalyticsPage, analyticsUri: string) => {
  const address = url || `${analyticsUri}/standalone?game_id=${encodeURIComponent(gameId ?? '')}`
  if (getOrigin(address) !== getOrigin(analyticsUri)) return null
  return playerId && !address.includes(playerPart) ? `${address}${playerPart}/${encodeURIComponent(playerId)}` : address
}

/** The page can't be sent a header. With the user's token in it, its address never goes into a log. */
export const signAnalyticsAddress = (address: string, { token }: { token: string }) => {
  const [page, ownPlayerPart = ''] = address.split(/(?=#\/players)/)
  return `${page}${page.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}${ownPlayerPart}`
}
