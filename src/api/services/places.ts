import type { APIClient } from '#/api/APIClient'
import { encodeParams } from '#/api/operation'
import { settings } from '#/settings'

// The client sends the user's token to whatever address it gets, so this one comes from the settings alone.
const getPlacesUri = (path: string, query: Record<string, string>) =>
  `${settings.placesUri}/api/google/places${path}?${encodeParams(query)}`

/** The service decodes the address twice. */
export const onSearchPlaces = (dao: APIClient, address: string, locale: string) =>
  dao.get<unknown>(getPlacesUri('', { address: encodeURI(address), locale }))

export const onGetPlaceDetails = <Details>(dao: APIClient, placeId: string, locale: string) =>
  dao.get<Details>(getPlacesUri('/detail', { placeId, locale }))
