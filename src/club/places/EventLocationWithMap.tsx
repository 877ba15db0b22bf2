/*
 * Shows the address of an event as a block to press. The map link is checked once, and the result
 * decides both what a press does and whether the underlined link text appears. A link that passes
 * is opened; otherwise the address, joined by `computeFullAddressToClipboard`, is copied.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { isWebAddress } from '#/model/isWebAddress'
import { onCopyToClipboard } from '#/platform/clipboard'
import { Icon } from '#/ui/components/Icon'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { computeFullAddressToClipboard } from './computeFullAddressToClipboard'
import type { EventAddress } from './placeRecords'

/** An address that opens on the map, or is copied where it has no map link. */
export const EventLocationWithMap = ({ location }: { location: EventAddress }) => {
  const { address, additionalAddress, city, zipCode, country } = location
  // A map link alone doesn't count as an address, and empty strings count as missing.
  if (!address && !additionalAddress && !city && !zipCode && !country) return null
  // People type the link themselves.
  const mapsLink = isWebAddress(location.mapsLink) ? location.mapsLink : null
  const onPress = () => {
    if (mapsLink) onPressExternalLink(mapsLink)
    else onCopyToClipboard(computeFullAddressToClipboard(location))
  }
  // The city needs its zip code: if either is missing, `&&` passes on the empty value and `Line`
  // draws nothing.
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Icon name="map-marker-outline" size={18} />
      <View style={styles.texts}>
        <Line text={address} count={2} />
        <Line text={additionalAddress} count={1} />
        <Line text={city && zipCode && translate('address_city_zip', { city, zip: zipCode })} count={2} />
        <Line text={country} count={1} />
        {mapsLink ? <Typography underline>{translate('address.maps_link')}</Typography> : null}
      </View>
    </Touchable>
  )
}

/**
 * Gives null for an empty text, so a missing part leaves no blank line; `count` is the number of
 * lines after which the text is cut.
 */
const Line = ({ text, count }: { text?: string | null; count: number }) =>
  text ? <Typography numberOfLines={count}>{text}</Typography> : null

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: THEME_SPACING },
  texts: { flex: 1 },
})
