/*
 * Pins how a country's label is put together from emoji and name, and when the fallback takes its
 * place.
 */
import { expect, test } from 'vitest'
import { type Country, getCountryLabelWithEmoji } from './personLabels'

test.each<[Country | null, string]>([
  [{ emoji: '🇫🇷', name: 'France' }, '🇫🇷 France'],
  [{ emoji: '🇫🇷', name: null }, '🇫🇷'],
  [{ name: 'France' }, 'France'],
  [{ name: null }, 'N/A'],
  [null, 'N/A'],
])('%j reads %s', (country, label) => {
  expect(getCountryLabelWithEmoji(country, 'N/A')).toBe(label)
})
