/*
 * Chooses the primary and secondary colour of an edition by product, variant and dark mode. The
 * development theme draws both from pastel lists by a number derived from the date, so a day keeps
 * its pair without anything being stored.
 */
import { Products, ProductVariant } from '#/model/enums'

export type EditionTheme = { isDark: boolean; primary: string; secondary: string }

const pastelPrimaries = ['#A5C3FF', '#F5A9B8', '#A2E2C3', '#FFD88E', '#C9A7EB', '#F5A3A5']
const pastelSecondaries = ['#7E92B1', '#C48B95', '#8CBF9E', '#E3B778', '#A18BBF', '#D88A8C']

export const getProTheme = (isDark: boolean): EditionTheme =>
  isDark ? { isDark, primary: '#f44336', secondary: '#ffffff' } : { isDark, primary: '#232153', secondary: '#d50000' }

export const getTallyxTheme = (isDark: boolean): EditionTheme => ({ isDark, primary: '#F06424', secondary: '#9E07AE' })

/**
 * Writes the local date in front of six zeros: year 2024, month 1, day 1 give 20240101000000.
 * `getMonth` counts from 0, hence the added 1.
 */
export const getDailySeed = (day: Date) =>
  day.getFullYear() * 10 ** 10 + (day.getMonth() + 1) * 10 ** 8 + day.getDate() * 10 ** 6

/**
 * The same seed gives the same result, from 0 up to but not including 1. Rounding down keeps it
 * positive for a negative sine too: -2.25 + 3 = 0.75.
 */
export const seededRandom = (seed: number) => {
  const value = Math.sin(seed) * 10000
  return value - Math.floor(value)
}

/**
 * The fraction stays below 1, so the index stays inside the list: 0.6 of 6 is 3.6, which gives 3.
 */
export const getSeededIndex = (seed: number, length: number) => Math.floor(seededRandom(seed) * length)

/**
 * The secondary colour takes the next seed, so its index doesn't simply repeat the primary's.
 */
export const getDailyPastelColorIndexes = (day: Date) => {
  const seed = getDailySeed(day)
  return {
    primary: getSeededIndex(seed, pastelPrimaries.length),
    secondary: getSeededIndex(seed + 1, pastelSecondaries.length),
  }
}

/** Other colours every day, so that testers see at a glance that they hold a development build. */
export const getDevTheme = (isDark: boolean, day = new Date()): EditionTheme => {
  const indexes = getDailyPastelColorIndexes(day)
  return { isDark, primary: pastelPrimaries[indexes.primary], secondary: pastelSecondaries[indexes.secondary] }
}

export const getThemeProduct = (
  product: string | null,
  productVariant: string | null,
  isDark: boolean,
  day?: Date,
): EditionTheme => {
  // Any product but Pro gets the main colours, even if its variant is one of those below.
  if (product !== Products.Pro) return getProTheme(isDark)
  if (productVariant === ProductVariant.TallyxProHub) return getTallyxTheme(isDark)
  if (productVariant === ProductVariant.Dev) return getDevTheme(isDark, day)
  return getProTheme(isDark)
}
