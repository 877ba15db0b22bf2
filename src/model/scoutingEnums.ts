// The vocabulary of the scouting service's interface.

export {
  CompetitionFormat,
  CompetitionType,
  EventVideoType,
  Gender,
  OfficialSource,
  PlayerLaterality,
  QuestionnaireContext,
  QuestionnaireType,
  SharingRole,
  TaskStatus,
  TeamType,
} from './enums'

/**
 * Each vocabulary here is an object for use at run time and a type of the same name for its
 * values. `as const` keeps the literals: without it the type below would widen from 'game' |
 * 'other' to string.
 */
export const ScoutingEventType = {
  Game: 'game',
  Other: 'other',
} as const
export type ScoutingEventType = (typeof ScoutingEventType)[keyof typeof ScoutingEventType]

/**
 * Not interchangeable with PlayerLaterality, exported above, which doesn't contain 'left'.
 */
export const Laterality = {
  Right: 'right',
  Left: 'left',
  Both: 'both',
} as const
export type Laterality = (typeof Laterality)[keyof typeof Laterality]

export const PlayerPosition = {
  Goalkeeper: 'goalkeeper',
  Defender: 'defender',
  Midfielder: 'midfielder',
  Attacker: 'attacker',
  Unknown: 'unknown',
} as const
export type PlayerPosition = (typeof PlayerPosition)[keyof typeof PlayerPosition]

/**
 * Holds all five values of PlayerPosition and five finer ones. A PlayerPosition therefore fits
 * where this type is asked for, but not the other way round: 'wing_back' has no counterpart there.
 */
export const FootballPitchPosition = {
  Goalkeeper: 'goalkeeper',
  Defender: 'defender',
  WingBack: 'wing_back',
  Midfielder: 'midfielder',
  DefensiveMidfielder: 'defensive_midfielder',
  AttackingMidfielder: 'attacking_midfielder',
  Attacker: 'attacker',
  Striker: 'striker',
  Unknown: 'unknown',
  Substitute: 'substitute',
} as const
export type FootballPitchPosition = (typeof FootballPitchPosition)[keyof typeof FootballPitchPosition]

export const PlayerFixtureAppearance = {
  FullGame: 'full_game',
  SubstituteOn: 'substitute_on',
  SubstituteOff: 'substitute_off',
  UnusedSubstitute: 'unused_substitute',
} as const
export type PlayerFixtureAppearance = (typeof PlayerFixtureAppearance)[keyof typeof PlayerFixtureAppearance]

/**
 * The values are in snake case, so pass PlayerManagementSortField.LastName, not the key's name,
 * where the field is expected.
 */
export const PlayerManagementSortField = {
  LastName: 'last_name',
  Country: 'country',
  BirthDate: 'birth_date',
} as const
export type PlayerManagementSortField = (typeof PlayerManagementSortField)[keyof typeof PlayerManagementSortField]

export const LegacyReportType = {
  Match: 'match',
  Player: 'player',
} as const
export type LegacyReportType = (typeof LegacyReportType)[keyof typeof LegacyReportType]
