/** What a confederation's list holds. The order is that of the buttons. */
export const ConfederationEntityType = {
  All: 'all',
  Competition: 'competition',
  Country: 'country',
} as const
export type ConfederationEntityType = (typeof ConfederationEntityType)[keyof typeof ConfederationEntityType]

/** What a country's list holds. The order is that of the buttons. */
export const CountryEntityType = {
  All: 'all',
  League: 'league',
  Cup: 'cup',
  Team: 'team',
} as const
export type CountryEntityType = (typeof CountryEntityType)[keyof typeof CountryEntityType]
