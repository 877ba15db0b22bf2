/*
 * Joins the parts of an address with spaces, in the order street, addition, city with zip code,
 * country.
 */
import { translate } from '#/i18n/toolkit'

type Part = string | null | undefined
type Address = { address?: Part; additionalAddress?: Part; city?: Part; zipCode?: Part; country?: Part }

/** The address on one line; null without a street. */
export const computeFullAddressToClipboard = (location: Address): string | null => {
  const { address, additionalAddress, city, zipCode, country } = location
  // An empty street counts as none too, so the other parts are never returned alone.
  if (!address) return null
  const cityAndZip = translate('address_city_zip', { city, zip: zipCode })
  return [address, additionalAddress, cityAndZip, country].map((part) => part ?? '').join(' ')
}
