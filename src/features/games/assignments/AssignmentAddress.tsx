/*
 * Shows a link-like line that opens an alert with the full address on press. The alert offers to
 * open the map only if the address has a link that passes as a web address.
 */
import type { EventAddress } from '#/club/places/placeRecords'
import { translate } from '#/i18n/toolkit'
import { isWebAddress } from '#/model/isWebAddress'
import { alert } from '#/platform/alert'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Touchable } from '#/ui/components/Touchable'

const showAddress = ({ address, additionalAddress, zipCode, city, country, mapsLink }: EventAddress) => {
  // Postcode and city share a line: '1000' and 'Brussels' become '1000 - Brussels', while one
  // alone stands without the dash. If both are missing, the join leaves an empty string.
  const lines = [address, additionalAddress, [zipCode, city].filter(Boolean).join(' - '), country]
  // People type the link themselves.
  const link = isWebAddress(mapsLink) ? mapsLink : null
  // The second filter drops that empty string and other absent parts, so the message has no blank
  // lines. The cancel button is there in either case; the map button is spread in from an array
  // that is empty without a link.
  alert(
    translate('address.label'),
    lines.filter(Boolean).join('\n'),
    [
      { text: translate('cancel'), style: 'cancel' },
      ...(link
        ? [{ text: translate('address.maps_link'), onPress: () => onPressExternalLink(link, false, true) }]
        : []),
    ],
    { cancelable: true },
  )
}

/** Where the scout has to be. */
export const AssignmentAddress = ({ location }: { location: EventAddress }) => (
  <Touchable onPress={() => showAddress(location)}>
    <TextWithIcon
      iconName="map-marker-outline"
      text={translate('game.assignments.display_address')}
      typographyProps={{ underline: true }}
    />
  </Touchable>
)
