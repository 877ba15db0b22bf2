/*
 * Sorts the taxonomies of certain groups by a fixed order. Lists of ids are turned into maps from
 * id to rank, a group id selects one of these maps, and sortTaxonomies compares the ranks found
 * there. Groups without a map keep the order in which they arrive.
 */
import type { Maybe } from '#/model/Maybe'

/** Ranks by taxonomy id, the lowest first. */
type TaxonomyOrder = Record<string, number | undefined>

/**
 * The place in the array is the rank, so moving an id in a list below changes the sorting: ['a',
 * 'b'] gives { a: 0, b: 1 }.
 */
const rank = (ids: string[]): TaxonomyOrder => Object.fromEntries(ids.map((id, index) => [id, index]))

export const xrjdaBeltOrder = rank([
  'xrjda-white',
  'xrjda-yellow',
  'xrjda-orange',
  'xrjda-green',
  'xrjda-blue',
  'xrjda-brown',
  'xrjda-black',
  'xrjda-redwhite',
  'xrjda-second-dan',
  'xrjda-third-dan',
  'xrjda-fourth-dan',
  'xrjda-fifth-dan',
])
export const xrescrimeAgeOrder = rank([
  'xrescrime-M5',
  'xrescrime-M7',
  'xrescrime-M9',
  'xrescrime-M11',
  'xrescrime-M13',
  'xrescrime-M15',
  'xrescrime-M17',
  'xrescrime-M20',
  'xrescrime-U23',
  'xrescrime-SENIOR',
  'xrescrime-V1',
  'xrescrime-V2',
  'xrescrime-V3',
  'xrescrime-V4',
  'xrescrime-ALLPUBLIC',
])
export const xrescrimeLevelOrder = rank(['xrescrime-beginner', 'xrescrime-confirmed', 'xrescrime-expert'])
export const xrbsAgeOrder = rank(['xrbs-6U', 'xrbs-9U', 'xrbs-12U', 'xrbs-15U', 'xrbs-18U', 'xrbs-19+'])
export const xrbsLevelOrder = rank(['xrbs-beginner', 'xrbs-confirmed', 'xrbs-expert'])
export const xrfLevelOrder = rank(['xrf_u9', 'xrf_u11', 'xrf_u13', 'xrf_u15', 'xrf_u17', 'xrf_bef'])
/**
 * The ids that begin with a number rank from 0 to 8 and the words from 9 to 12, so 'min' sorts
 * after '120_about_vo2'.
 */
export const exerciseIntensityOrder = rank([
  '0_about_vo2',
  '40_about_vo2',
  '60_about_vo2',
  '70_about_vo2',
  '80_about_vo2',
  '90_about_vo2',
  '100_about_vo2',
  '110_about_vo2',
  '120_about_vo2',
  'min',
  'light',
  'supported',
  'max',
])

/** By taxonomy group. All others stay as they are. */
const orders: Record<string, TaxonomyOrder | undefined> = {
  'xrjda-belt': xrjdaBeltOrder,
  'xrescrime-age-group': xrescrimeAgeOrder,
  'xrescrime-level': xrescrimeLevelOrder,
  'xrbs-age-group': xrbsAgeOrder,
  'xrbs-level': xrbsLevelOrder,
  'xrf-level': xrfLevelOrder,
  exercice_intensity: exerciseIntensityOrder,
}

export const getTaxoSortingOrder = (groupId: string): TaxonomyOrder | undefined => orders[groupId]

/**
 * The field of a taxonomy that is looked up among the ranks.
 */
type Key = 'id' | 'value'

/** Unknown ones come last. */
export const sortTaxonomies = <List extends Maybe<{ id: string; value?: string }[]>>(
  taxonomies: List,
  groupId: string,
  key: Key = 'value',
): List => {
  const order = getTaxoSortingOrder(groupId)
  // Hands back the very same list, null or undefined included.
  if (!order || !taxonomies) return taxonomies
  // 0 is a valid rank, so this needs ?? here: with || the first id of an order would move to the
  // end.
  const getRank = (taxonomy: { id: string; value?: string }) => order[taxonomy[key] ?? ''] ?? Number.MAX_SAFE_INTEGER
  // sort works in place, so a copy keeps the caller's list as it was. Unknown ones share one rank,
  // and as the sort is stable they keep their order among themselves.
  return [...taxonomies].sort((one, other) => getRank(one) - getRank(other)) as List
}
