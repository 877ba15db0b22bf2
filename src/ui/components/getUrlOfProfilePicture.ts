/**
 * Builds the address of a user's or player's picture; a width of null or 0 becomes 100.
 */
const defaultWidth = 100

export const getUrlOfProfilePicture = (
  baseUri: string,
  accountSubscriptionId: string | null | undefined,
  id: string,
  type: 'user' | 'player',
  width?: number | null,
) => `${baseUri}/images/account-subscriptions/${accountSubscriptionId}/${type}s/${id}?width=${width || defaultWidth}`
