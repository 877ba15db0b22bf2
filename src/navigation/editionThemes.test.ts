/*
 * Pins the colours of the editions and the daily choice of the development build.
 */
import { expect, test } from 'vitest'
import { getDevTheme, getThemeProduct } from './editionThemes'

test('each edition has its colours', () => {
  const main = { isDark: false, primary: '#232153', secondary: '#d50000' }
  expect(getThemeProduct('pro', null, false)).toEqual(main)
  // The product isn't Pro, so its variant is not looked at and the main colours apply.
  expect(getThemeProduct('dizavovuved', 'tallyx_pro_hub', false)).toEqual(main)
  expect(getThemeProduct('pro', null, true)).toEqual({ isDark: true, primary: '#f44336', secondary: '#ffffff' })
  expect(getThemeProduct('pro', 'tallyx_pro_hub', true)).toMatchObject({ primary: '#F06424', secondary: '#9E07AE' })
})

test('the development colours follow the local day', () => {
  const colors = { primary: '#FFD88E', secondary: '#D88A8C' }
  // The first and the last minute of a local day give the same pair, as the seed ignores the time.
  expect(getDevTheme(false, new Date(2024, 0, 1, 0, 0))).toMatchObject(colors)
  expect(getDevTheme(true, new Date(2024, 0, 1, 23, 59))).toMatchObject(colors)
})
