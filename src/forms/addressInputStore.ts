/*
 * Describes the store of an address search. Typing changes the text at once and starts a search
 * after a pause; picking a suggestion loads its details, closes the slide and hands the converted
 * address to the parent. The API client, the locale and the callbacks come in as inputs, and the
 * parent hears of opening and closing through side effects.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetPlaceDetails, onSearchPlaces } from '#/api/services/places'
import { translate } from '#/i18n/toolkit'
import { ConflictPolicy, type StoreConfig } from '#/store/protocol'
import {
  convertPlaceToAddress,
  isSuggestionList,
  type PlaceAddress,
  type PlaceDetails,
  type PlaceSuggestion,
} from './placeAddress'

export type AddressInputState = {
  isOpen: boolean
  suggestions: PlaceSuggestion[]
  /** The text of the search box. */
  value: string
  /** The suggestions belong to an earlier text. */
  isTyping: boolean
}

export type AddressInputInputs = {
  dao: APIClient
  locale: string
  onChange: (address: PlaceAddress) => void
  onOpenSlideChange?: (isOpen: boolean) => void
}

export type AddressInputActions = {
  onValueChange: (text: string) => void
  onGetSuggestions: () => Promise<PlaceSuggestion[]>
  onGetPlaceDetails: (placeId: string) => Promise<PlaceDetails>
  onOpenSlide: () => void
  onCloseSlide: () => void
}

/**
 * Milliseconds of rest before a search: "Par" followed by "Pari" within 500 leads to one request,
 * for "Pari".
 */
const searchDelay = 500

const search = async ({ dao, locale }: AddressInputInputs, text: string) => {
  // An emptied box gets an empty list without a request, which clears the former suggestions.
  if (!text) return []
  const answer = await onSearchPlaces(dao, text, locale)
  // An answer of another shape becomes an error here, so it can't end up in the state as
  // suggestions.
  if (!isSuggestionList(answer)) throw new Error('Invalid response')
  return answer
}

export const configAutocompleteAddressInput: StoreConfig<AddressInputState, AddressInputInputs, AddressInputActions> = {
  name: 'AutocompleteAddressInput',
  getInitialState: () => ({ isOpen: false, suggestions: [], value: '', isTyping: false }),
  actions: {
    onValueChange: {
      effects: ({ args: [value] }) => ({ value, isTyping: true }),
      sideEffects: ({ a }) => a.onGetSuggestions(),
      debounceSideEffectsTimeout: searchDelay,
    },
    onGetSuggestions: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Takes the text from the state and not from an argument, so a delayed search uses what the
      // box holds when it starts.
      getPromise: ({ s, p }) => search(p, s.value),
      effects: ({ res }) => ({ suggestions: res, isTyping: false }),
    },
    onGetPlaceDetails: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p, args: [placeId] }) =>
        placeId ? onGetPlaceDetails<PlaceDetails>(p.dao, placeId, p.locale) : null,
      effects: () => ({ isOpen: false }),
      // A place that can't be converted leaves the parent's address as it was, and the slide
      // closes all the same. onChange goes first, so the parent has been given the address when it
      // hears of the closing.
      sideEffects: ({ p, res }) => {
        const address = convertPlaceToAddress(res)
        if (address) p.onChange(address)
        p.onOpenSlideChange?.(false)
      },
      getErrorMessage: () => translate('form.search_error_getting_place'),
    },
    onOpenSlide: {
      effects: () => ({ isOpen: true }),
      sideEffects: ({ p }) => p.onOpenSlideChange?.(true),
    },
    onCloseSlide: {
      effects: () => ({ isOpen: false }),
      sideEffects: ({ p }) => p.onOpenSlideChange?.(false),
    },
  },
}
