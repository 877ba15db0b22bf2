/** The ids of groups whose taxonomies have an order of their own, first one first. */
const orders: Record<string, string[] | undefined> = {
  'xrjda-belt': [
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
  ],
  'xrescrime-age-group': [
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
  ],
  'xrescrime-level': ['xrescrime-beginner', 'xrescrime-confirmed', 'xrescrime-expert'],
  'xrbs-age-group': ['xrbs-6U', 'xrbs-9U', 'xrbs-12U', 'xrbs-15U', 'xrbs-18U', 'xrbs-19+'],
  'xrbs-level': ['xrbs-beginner', 'xrbs-confirmed', 'xrbs-expert'],
  'xrf-level': ['xrf_u9', 'xrf_u11', 'xrf_u13', 'xrf_u15', 'xrf_u17', 'xrf_bef'],
  exercice_intensity: [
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
  ],
}

/** Unknown ones come last; a group without an order stays as it is. */
export const sortTaxonomies = <T extends { id: string }>(taxonomies: T[], groupId: string): T[] => {
  const order = orders[groupId]
  if (!order) return taxonomies
  const getRank = ({ id }: T) => (order.includes(id) ? order.indexOf(id) : order.length)
  return [...taxonomies].sort((one, other) => getRank(one) - getRank(other))
}
