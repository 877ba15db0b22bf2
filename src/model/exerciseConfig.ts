/*
 * Looks up which taxonomy groups apply to a sport, product and organisation, then arranges a
 * caller's taxonomies by those groups. The configuration lookup feeds the grouping functions,
 * which filter the list once per configured group and can reduce the result to ids. A separate
 * lookup names one main group for a sport and does not consult the configuration table. The label
 * lookup at the end stands apart from both. Everything here is a pure function over its arguments
 * and module constants, so no order of calls is needed.
 */
import { Products, SportId } from './enums'
import { athleticDetailsTaxoKeys, configBySport, type ExerciseConfigValues } from './exerciseConfigTable'

type Text = string | null | undefined
type Taxonomy = { id: string; groupId?: string | null }

/** An organisation inside a product never falls back to the sport's own values, even when the product has none. */
export const getExerciseConfig = (sportId: Text, product?: Text, organization?: Text): ExerciseConfigValues | null => {
  const sport = configBySport[sportId ?? '']
  // Undefined both for an unknown sport and for a product that the sport does not list, as with
  // basketball, which lists none. Both cases then end in the sport's own values, or null.
  const ofProduct = sport?.products?.[product ?? '']
  const sportDefault = sport?.values ?? null
  if (!ofProduct) return sportDefault
  // Only a request without an organisation may pass from a product with null values to the sport's
  // values.
  if (!organization) return ofProduct.values ?? sportDefault
  // An organisation that the product does not list gets the product's values: football, 'classic'
  // and an unlisted organisation give the four groups of 'classic', while 'xrf' gives its own
  // eight.
  return ofProduct.organizations?.[organization]?.values ?? ofProduct.values
}

/**
 * Keeps the order of the input and returns a new array. The truthiness check means that a taxonomy
 * without a group never matches, whatever group is asked for.
 */
export const getTaxonomiesByGroupId = <T extends Taxonomy>(taxonomies: T[] | null | undefined, groupId: string): T[] =>
  (taxonomies ?? []).filter((taxonomy) => taxonomy.groupId && taxonomy.groupId === groupId)

/**
 * The result has a key for each configured group, with an empty array where nothing matches, so
 * callers can tell a configured group without entries from one that is not configured. Taxonomies
 * of other groups are left out, and without a configuration the result is an empty object.
 */
export const getGroupedTaxonomies = <T extends Taxonomy>(
  taxonomies: T[] | null | undefined,
  sportId: Text,
  product?: Text,
  organization?: Text,
): Record<string, T[]> => {
  const groupIds = getExerciseConfig(sportId, product, organization)?.taxoGroupIds ?? []
  return Object.fromEntries(groupIds.map((groupId) => [groupId, getTaxonomiesByGroupId(taxonomies, groupId)]))
}

/**
 * Takes the same arguments as getGroupedTaxonomies and keeps its keys, empty groups included; only
 * the entries shrink to their ids.
 */
export const getGroupedTaxonomyIds = (...args: Parameters<typeof getGroupedTaxonomies>): Record<string, string[]> =>
  Object.fromEntries(
    Object.entries(getGroupedTaxonomies(...args)).map(([groupId, taxonomies]) => [
      groupId,
      taxonomies.map(({ id }) => id),
    ]),
  )

/**
 * Football is absent because its main group depends on the product. The undefined in the value
 * type makes readers handle a sport without an entry.
 */
const mainGroups: Record<string, string | undefined> = {
  [SportId.Equitation]: 'xre-public',
  [SportId.Surf]: 'xrsurf-main',
  [SportId.Handball]: 'xrhandball-public',
  [SportId.Judo]: 'xrjda-discipline',
  [SportId.Escrime]: 'xrescrime-practice',
  [SportId.HealthSport]: 'movira-pro-body',
}
/**
 * Typed as Text so that includes accepts a null or undefined product without a cast.
 */
const productsWithFootballTheme: Text[] = [Products.Classic, Products.DiroroDuzo]

export const getMainGroupIdBySport = (sportId: Text, product?: Text): string | null => {
  // Football is settled here for every product: one outside the list gives null and never reaches
  // mainGroups.
  if (sportId === SportId.Football) return productsWithFootballTheme.includes(product) ? 'exercice_sub_theme' : null
  return mainGroups[sportId ?? ''] ?? null
}

/**
 * A sport without a main group gives an empty list, not the unfiltered one.
 */
export const getMainTaxonomiesBySport = <T extends Taxonomy>(
  taxonomies: T[] | null | undefined,
  sportId: Text,
  product?: Text,
): T[] => {
  const groupId = getMainGroupIdBySport(sportId, product)
  return groupId ? getTaxonomiesByGroupId(taxonomies, groupId) : []
}

/** The groups that the exercise library loads before those of its filters. */
export const getInitialTaxoGroupIds = (sportId: Text, fromPro: boolean): string[] => [
  ...(sportId === SportId.Handball || sportId === SportId.Escrime ? ['exercice_intensity'] : []),
  ...(fromPro ? athleticDetailsTaxoKeys : []),
  ...(fromPro && sportId !== SportId.Football ? ['training-context'] : []),
]

type Labels = Record<string, string | undefined>

/**
 * Tries the wanted locale, then the fallback locale, and only then the fixed label. The language
 * label of the wanted locale therefore wins over an exact label of the fallback locale.
 */
export const getTranslation = (
  labelsByLocale: Labels,
  labelsByLanguage: Labels,
  locale: Text,
  fallbackLocale: Text,
  fallbackLabel: string,
): string => {
  // For 'fr-CA' this reads labelsByLocale['fr-CA'] and then labelsByLanguage['fr']. The ||
  // operator treats an empty label as missing, so the search goes on where ?? would stop.
  const labelOf = (wanted: Text) => labelsByLocale[wanted ?? ''] || labelsByLanguage[(wanted ?? '').split('-')[0] ?? '']
  return labelOf(locale) || labelOf(fallbackLocale) || fallbackLabel
}
