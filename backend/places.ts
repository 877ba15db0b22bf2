/*
 * Answers address searches from a short list held in memory. A search returns ids with a one-line
 * description, and the detail route turns such an id into the parts of the address. One
 * description serves three ends: it is the text that gets searched, the text shown for a hit, and
 * the query of the map link.
 */
import { Hono } from 'hono'
import type { SignedIn } from './session'

type Place = {
  id: string
  name: string
  types: string[]
  number?: string
  street?: string
  city: string
  zipCode: string
  country: string
}

const places: Place[] = [
  {
    id: 'harbour-park',
    name: 'Harbour Park',
    types: ['stadium', 'establishment'],
    number: '1',
    street: 'Quayside Road',
    city: 'Harbour Town',
    zipCode: 'HT1 4QR',
    country: 'United Kingdom',
  },
  {
    id: 'northshore-arena',
    name: 'Northshore Arena',
    types: ['stadium', 'establishment'],
    city: 'Northshore',
    zipCode: 'NS3 2AA',
    country: 'United Kingdom',
  },
  {
    id: 'main-street-12',
    name: '12 Main Street',
    types: ['street_address'],
    number: '12',
    street: 'Main Street',
    city: 'Harbour Town',
    zipCode: 'HT2 1AB',
    country: 'United Kingdom',
  },
  {
    id: 'academie-du-lac',
    name: 'Académie du Lac',
    types: ['establishment'],
    number: '8',
    street: 'Rue des Prés',
    city: 'Annecy',
    zipCode: '74000',
    country: 'France',
  },
]

/**
 * Empty parts and repeats of an earlier part drop out. For main-street-12 the name equals number
 * and street, so the result is "12 Main Street, Harbour Town, United Kingdom". The zip code isn't
 * part of it, so a search can't find a place by its code.
 */
const describe = ({ name, number, street, city, country }: Place) =>
  [name, [number, street].filter(Boolean).join(' '), city, country]
    .filter((part, index, parts) => part && parts.indexOf(part) === index)
    .join(', ')

/**
 * NFD splits an accented letter into the letter and its mark. With the marks removed, "academie"
 * finds "Académie".
 */
const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/**
 * Parts without a value are left out, so Northshore Arena gets neither a street number nor a
 * route.
 */
const toDetails = (place: Place) => ({
  name: place.name,
  types: place.types,
  url: `https://maps.example.com/?q=${encodeURIComponent(describe(place))}`,
  address_components: [
    { long_name: place.number, types: ['street_number'] },
    { long_name: place.street, types: ['route'] },
    { long_name: place.city, types: ['locality', 'political'] },
    { long_name: place.country, types: ['country', 'political'] },
    { long_name: place.zipCode, types: ['postal_code'] },
  ].filter(({ long_name }) => long_name),
})

/** The address search that the app's web front end offers beside the club's own services. */
export const placesRoutes = () =>
  new Hono<SignedIn>()
    .get('/places/api/google/places', (c) => {
      // The app encodes the text once more than the query needs.
      const words = fold(decodeURI(c.req.query('address') ?? ''))
        .split(/[\s,]+/)
        .filter(Boolean)
      // Every word must occur, in any order and even inside a longer word: "main harb" finds 12
      // Main Street in Harbour Town. Without words, all places match.
      const found = places.filter((place) => words.every((word) => fold(describe(place)).includes(word)))
      return c.json(found.map((place) => ({ place_id: place.id, description: describe(place) })))
    })
    .get('/places/api/google/places/detail', (c) => {
      const place = places.find(({ id }) => id === c.req.query('placeId'))
      return place ? c.json(toDetails(place)) : c.notFound()
    })
