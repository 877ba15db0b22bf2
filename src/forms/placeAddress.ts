/** A suggestion of the places service. */
export type PlaceSuggestion = { place_id: string; description: string }

type PlaceComponent = { long_name: string; types: readonly string[] }

/** The details of a place, as the places service answers them. */
export type PlaceDetails = {
  address_components?: readonly PlaceComponent[] | null
  name?: string | null
  types?: readonly string[] | null
  url?: string | null
}

/** What a form copies into its own address fields. */
export type PlaceAddress = {
  country: string
  city: string
  zipCode: string
  address: string
  additionalAddress: string
  mapsLink?: string
  /** Of a stadium only. */
  name: string
}

const streetParts = ['street_number', 'route']

export const isSuggestionList = (answer: unknown): answer is PlaceSuggestion[] =>
  Array.isArray(answer) && (answer.length === 0 || Boolean(answer[0]?.place_id))

/** Null for a place without an address. */
export const convertPlaceToAddress = (place?: PlaceDetails | null): PlaceAddress | null => {
  const components = place?.address_components ?? []
  if (components.length === 0) return null
  const find = (type: string) => components.findLast(({ types }) => types.includes(type))?.long_name ?? ''
  // In the order of the answer: countries differ in where the number stands.
  const street = components
    .flatMap(({ long_name, types }) => streetParts.filter((part) => types.includes(part)).map(() => long_name))
    .join(' ')
  const name = place?.name ?? ''
  return {
    country: find('country'),
    city: find('locality'),
    zipCode: find('postal_code'),
    address: street || name,
    additionalAddress: '',
    mapsLink: place?.url ?? undefined,
    name: place?.types?.includes('stadium') ? name : '',
  }
}
