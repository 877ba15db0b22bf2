/*
 * Turns raw facts about a person into short texts for display: a country label and an age.
 */
import dayjs, { type ConfigType } from 'dayjs'

export type Country = { name?: string | null; emoji?: string | null }

/**
 * Missing parts are dropped before the join, so an emoji alone gets no trailing space.
 */
export const getCountryLabelWithEmoji = (country: Country | null | undefined, fallback = ''): string =>
  [country?.emoji, country?.name].filter(Boolean).join(' ') || fallback

type Citizen = { countryId?: string | null; nationalityCountryCode?: string | null }

/** The countries are keyed by id or code. */
export const getCountryLabelFromAdditionalData = (
  { countryId, nationalityCountryCode }: Citizen,
  countries: Record<string, Country | undefined>,
): string | null => {
  // The id is tried first; the code counts only when the id finds no country.
  const country = countries[countryId ?? ''] ?? countries[nationalityCountryCode ?? '']
  return country ? getCountryLabelWithEmoji(country) : null
}

/** The age in years. */
export const getBirthDateLabel = (birthDate: ConfigType, now: ConfigType = new Date()): string =>
  birthDate ? String(dayjs(now).diff(birthDate, 'year')) : ''
