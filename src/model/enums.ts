// Wire values of the back end: keys, values and their order are a contract, misspellings included.

import { settings } from '#/settings'

/**
 * `as const` keeps the values as literal types; without it they would widen to string and the type
 * below would accept whatever text it was given. At run time this is a plain object that lists its
 * members in the order written, so Object.values(ContactRole) is ['staff', 'player'].
 */
export const ContactRole = {
  Staff: 'staff',
  Player: 'player',
} as const
/**
 * Types and values have separate namespaces in TypeScript, so the object and its union can share a
 * name and one import brings both. The lookup by keyof gives 'staff' | 'player'. The bare string
 * 'staff' is accepted too, unlike with a TypeScript `enum`, and a new member in the object widens
 * the union by itself.
 */
export type ContactRole = (typeof ContactRole)[keyof typeof ContactRole]

/**
 * Names in capitals, while the date helpers in calendarDates.ts count weekdays from 1 for Monday
 * to 7 for Sunday. The order here agrees with that count: WEDNESDAY is at index 2 of Object.values
 * and has the number 3, so the index plus one converts between them as long as the order stays.
 */
export const DayOfWeeks = {
  Monday: 'MONDAY',
  Tuesday: 'TUESDAY',
  Wednesday: 'WEDNESDAY',
  Thursday: 'THURSDAY',
  Friday: 'FRIDAY',
  Saturday: 'SATURDAY',
  Sunday: 'SUNDAY',
} as const
export type DayOfWeeks = (typeof DayOfWeeks)[keyof typeof DayOfWeeks]

export const Gender = {
  Male: 'M',
  Female: 'F',
} as const
export type Gender = (typeof Gender)[keyof typeof Gender]

export const LocationType = {
  Training_Center: 'training_center',
  Pitch: 'pitch',
  Locker_Room: 'locker_room',
  Sportive_Room: 'sportive_room',
  Meeting_Room: 'meeting_room',
} as const
export type LocationType = (typeof LocationType)[keyof typeof LocationType]

/**
 * Capitalised, while InjuryLaterality writes 'left' and 'right' in lower case, so a side can't be
 * copied from one to the other unchanged.
 */
export const PlayerLaterality = {
  Left: 'Left',
  Right: 'Right',
  Both: 'Both',
} as const
export type PlayerLaterality = (typeof PlayerLaterality)[keyof typeof PlayerLaterality]

/**
 * Has the same three values as PlayerLaterality and PlayerPreferredHand. The types are unions of
 * strings, so the compiler takes one for another and doesn't notice when a foot is passed for a
 * hand.
 */
export const PlayerPreferredFoot = {
  Left: 'Left',
  Right: 'Right',
  Both: 'Both',
} as const
export type PlayerPreferredFoot = (typeof PlayerPreferredFoot)[keyof typeof PlayerPreferredFoot]

export const PlayerPreferredHand = {
  Left: 'Left',
  Right: 'Right',
  Both: 'Both',
} as const
export type PlayerPreferredHand = (typeof PlayerPreferredHand)[keyof typeof PlayerPreferredHand]

/**
 * Short forms; SortOrder below has 'ascending' and 'descending' for the same two directions. A
 * value of one isn't assignable to the other and needs a mapping, such as 'asc' to SortOrder.ASC.
 */
export const SortDirection = {
  Ascending: 'asc',
  Descending: 'desc',
} as const
export type SortDirection = (typeof SortDirection)[keyof typeof SortDirection]

/**
 * The age groups keep a capital U, whereas ScoutingEventLevel has 'u17' for 'U17'; lower-casing
 * turns one into the other for U6 to U23. The last four members are words without a counterpart
 * there. Sorting by text doesn't give the order of age: 'U10' comes before 'U6'.
 */
export const TeamAgeCategory = {
  U6: 'U6',
  U7: 'U7',
  U8: 'U8',
  U9: 'U9',
  U10: 'U10',
  U11: 'U11',
  U12: 'U12',
  U13: 'U13',
  U14: 'U14',
  U15: 'U15',
  U16: 'U16',
  U17: 'U17',
  U18: 'U18',
  U19: 'U19',
  U20: 'U20',
  U21: 'U21',
  U22: 'U22',
  U23: 'U23',
  Amateur: 'amateur',
  Youth: 'youth',
  Pro: 'pro',
  International: 'international',
} as const
export type TeamAgeCategory = (typeof TeamAgeCategory)[keyof typeof TeamAgeCategory]

export const TeamType = {
  Default: 'default',
  Women: 'women',
  Youth: 'youth',
} as const
export type TeamType = (typeof TeamType)[keyof typeof TeamType]

/**
 * Values follow no single rule: FieldHockey is written together as 'fieldhockey', HealthSport with
 * an underscore as 'health_sport'. Take them from this object instead of building them from a key.
 */
export const SportId = {
  Basketball: 'basketball',
  Cycling: 'cycling',
  FieldHockey: 'fieldhockey',
  Football: 'football',
  Handball: 'handball',
  Rugby: 'rugby',
  Tennis: 'tennis',
  Volleyball: 'volleyball',
  Futsal: 'futsal',
  Equitation: 'equitation',
  Surf: 'surf',
  Omnisports: 'omnisports',
  Judo: 'judo',
  Escrime: 'escrime',
  Swimming: 'swimming',
  HealthSport: 'health_sport',
  Taekwondo: 'taekwondo',
  Pentathlon: 'pentathlon',
  Baseball: 'baseball',
} as const
export type SportId = (typeof SportId)[keyof typeof SportId]

export const CompetitionFormat = {
  League: 'league',
  Cup: 'cup',
  SuperCup: 'supercup',
} as const
export type CompetitionFormat = (typeof CompetitionFormat)[keyof typeof CompetitionFormat]

/**
 * TeamCompetitionType has the same two values, so a value of either passes for the other. They are
 * still two types: a member added to one doesn't reach the other, and the new value is then
 * refused there.
 */
export const CompetitionType = {
  Club: 'club',
  International: 'international',
} as const
export type CompetitionType = (typeof CompetitionType)[keyof typeof CompetitionType]

export const TeamCompetitionType = {
  Club: 'club',
  International: 'international',
} as const
export type TeamCompetitionType = (typeof TeamCompetitionType)[keyof typeof TeamCompetitionType]

export const ParticipantType = {
  Youth: 'youth',
  Men: 'men',
  Women: 'women',
} as const
export type ParticipantType = (typeof ParticipantType)[keyof typeof ParticipantType]

export const Confederation = {
  Cfw: 'cfw',
  Cnf: 'cnf',
  Olympic: 'olympic',
  Cfq: 'cfq',
  Cfz: 'cfz',
  Cfy: 'cfy',
  Cfx: 'cfx',
  Other: 'other',
} as const
export type Confederation = (typeof Confederation)[keyof typeof Confederation]

export const ScoutingReportType = {
  Video: 'video',
  Stadium: 'stadium',
  Live: 'live',
} as const
export type ScoutingReportType = (typeof ScoutingReportType)[keyof typeof ScoutingReportType]

export const ScoutingEvaluationType = {
  Player: 'player',
  Team: 'team',
} as const
export type ScoutingEvaluationType = (typeof ScoutingEvaluationType)[keyof typeof ScoutingEvaluationType]

/**
 * Runs from the oldest group to the youngest, the reverse of TeamAgeCategory: 'senior' is at index
 * 0, 'u23' at 2 and 'u5' at 20. Senior, Reserve and U5 have no counterpart in TeamAgeCategory.
 */
export const ScoutingEventLevel = {
  Senior: 'senior',
  Reserve: 'reserve',
  U23: 'u23',
  U22: 'u22',
  U21: 'u21',
  U20: 'u20',
  U19: 'u19',
  U18: 'u18',
  U17: 'u17',
  U16: 'u16',
  U15: 'u15',
  U14: 'u14',
  U13: 'u13',
  U12: 'u12',
  U11: 'u11',
  U10: 'u10',
  U9: 'u9',
  U8: 'u8',
  U7: 'u7',
  U6: 'u6',
  U5: 'u5',
} as const
export type ScoutingEventLevel = (typeof ScoutingEventLevel)[keyof typeof ScoutingEventLevel]

export const PlayersAssignmentMode = {
  All: 'all',
  Played: 'played',
  Custom: 'custom',
} as const
export type PlayersAssignmentMode = (typeof PlayersAssignmentMode)[keyof typeof PlayersAssignmentMode]

export const TaskStatus = {
  Todo: 'todo',
  InProgress: 'in_progress',
  Done: 'done',
  Canceled: 'canceled',
} as const
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus]

export const ValidationStatus = {
  Pending: 'pending',
  Approved: 'approved',
  Declined: 'declined',
} as const
export type ValidationStatus = (typeof ValidationStatus)[keyof typeof ValidationStatus]

export const BookingStatus = {
  OwnArrangement: 'own_arrangement',
  Required: 'required',
  Booked: 'booked',
  Refused: 'refused',
} as const
export type BookingStatus = (typeof BookingStatus)[keyof typeof BookingStatus]

/**
 * Competitions come under two values, 'competition' and 'competition_v2'. A filter meant to cover
 * both has to name both, because a comparison with one doesn't match the other.
 */
export const FullTextUnifiedDataType = {
  Player: 'player',
  Competition: 'competition',
  CompetitionV2: 'competition_v2',
  Team: 'team',
  Club: 'club',
} as const
export type FullTextUnifiedDataType = (typeof FullTextUnifiedDataType)[keyof typeof FullTextUnifiedDataType]

export const OfficialSource = {
  Tallyx: 'TALLYX',
  Xrf: 'XRF',
  Qws: 'QWS',
} as const
export type OfficialSource = (typeof OfficialSource)[keyof typeof OfficialSource]

export const EventVideoType = {
  Recording: 'recording',
  Live: 'live',
  Upcoming: 'upcoming',
} as const
export type EventVideoType = (typeof EventVideoType)[keyof typeof EventVideoType]

export const NoteContext = {
  Scouting: 'scouting',
} as const
export type NoteContext = (typeof NoteContext)[keyof typeof NoteContext]

export const ScoutingEventMode = {
  OnlySelfEvents: 'only_self_events',
  AllAccessibleEvents: 'all_accessible_events',
} as const
export type ScoutingEventMode = (typeof ScoutingEventMode)[keyof typeof ScoutingEventMode]

/**
 * Words run together without a separator: 'playersession', 'scoutingevent'. GenericEventType
 * writes the same kinds as 'player_session' and 'scouting_event', so of its five members only Game
 * and Training have equal values here. Convert by key: CalendarEventTypes.ScoutingEvent goes with
 * GenericEventType.ScoutingEvent.
 */
export const CalendarEventTypes = {
  Game: 'game',
  Training: 'training',
  PlayerSession: 'playersession',
  Event: 'event',
  Course: 'course',
  UserReview: 'userreview',
  Birthday: 'birthday',
  PlayerMonitoring: 'playermonitoring',
  PerformanceTest: 'performancetest',
  Busy: 'busy',
  Gathering: 'gathering',
  ScoutingEvent: 'scoutingevent',
  GameV2: 'gamev2',
} as const
export type CalendarEventTypes = (typeof CalendarEventTypes)[keyof typeof CalendarEventTypes]

export const CalendarTarget = {
  Player: 'player',
  Coach: 'coach',
} as const
export type CalendarTarget = (typeof CalendarTarget)[keyof typeof CalendarTarget]

export const CalendarParentModes = {
  WithParent: 'with_parent',
  WithoutParent: 'without_parent',
} as const
export type CalendarParentModes = (typeof CalendarParentModes)[keyof typeof CalendarParentModes]

export const GenericEventType = {
  ScoutingEvent: 'scouting_event',
  Game: 'game',
  Training: 'training',
  PlayerMonitoring: 'player_monitoring',
  PlayerSession: 'player_session',
} as const
export type GenericEventType = (typeof GenericEventType)[keyof typeof GenericEventType]

export const GameContext = {
  Scouting: 'scouting',
  Performance: 'performance',
  Analysis: 'analysis',
  Official: 'official',
} as const
export type GameContext = (typeof GameContext)[keyof typeof GameContext]

export const GameSide = {
  Home: 'home',
  Away: 'away',
} as const
export type GameSide = (typeof GameSide)[keyof typeof GameSide]

export const GameLookup = {
  Past: 'past',
  Future: 'future',
} as const
export type GameLookup = (typeof GameLookup)[keyof typeof GameLookup]

export const GamePeriodType = {
  Regular: 'regular',
  Full: 'full',
  PenaltyShootout: 'penalty_shootout',
  Warmup: 'warmup',
  Compensation: 'compensation',
} as const
export type GamePeriodType = (typeof GamePeriodType)[keyof typeof GamePeriodType]

export const GameStaffRole = {
  Staff: 'staff',
  Scout: 'scout',
  Referee: 'referee',
} as const
export type GameStaffRole = (typeof GameStaffRole)[keyof typeof GameStaffRole]

export const LineupType = {
  Defensive: 'defensive',
  Offensive: 'offensive',
} as const
export type LineupType = (typeof LineupType)[keyof typeof LineupType]

export const PlayerCompositionStatus = {
  Convened: 'convened',
  Starter: 'starter',
  Substitute: 'substitute',
  OffGameSheet: 'off_game_sheet',
} as const
export type PlayerCompositionStatus = (typeof PlayerCompositionStatus)[keyof typeof PlayerCompositionStatus]

/**
 * The codes are strings, also where they look like numbers. They count on through the groups:
 * generic surfaces have '1' to '4', field hockey '5' to '13', volleyball '14' to '19'. Five
 * generic surfaces have words instead, so Number() gives NaN for 'synthetic'. One material can
 * have several codes: grass is '1', '11' or '19', depending on the sport.
 */
export const PitchSurface = {
  GenericGrass: '1',
  GenericAstroturf: '2',
  GenericClay: '3',
  GenericSand: '4',
  GenericHybridGrass: 'hybrid_grass',
  GenericSynthetitc: 'synthetic',
  GenericConcrete: 'concrete',
  GenericParquet: 'parquet',
  GenericTaraflex: 'taraflex',
  FieldHockeyAstroturfNaturalWatered: '5',
  FieldHockeyAstroturfMixedWatered: '6',
  FieldHockeyAstroturfMixed: '7',
  FieldHockeyAstroturfSand: '8',
  FieldHockeyBallGum: '9',
  FieldHockeyClay: '10',
  FieldHockeyGrass: '11',
  FieldHockeyIndoorParquet: '12',
  FieldHockeyIndoorPvc: '13',
  VolleyballParquet: '14',
  VolleyballTaraflex: '15',
  VolleyballConcrete: '16',
  VolleyballHard: '17',
  VolleyballSand: '18',
  VolleyballGrass: '19',
} as const
/**
 * A record keyed by these values doesn't keep the order above: JavaScript lists integer-like keys
 * first, in ascending order, so 'hybrid_grass' would come after '19'. A list that people read
 * needs an array.
 */
export type PitchSurface = (typeof PitchSurface)[keyof typeof PitchSurface]

/**
 * A digit in quotes, so a number from elsewhere has to become text first: 1 === '1' is false. The
 * digit means something only together with its field, since '1' is also CardType.Yellow and
 * GoalAreaType.Right, and TypeScript accepts one for another.
 */
export const WeatherId = {
  Good: '1',
  Cold: '2',
  Rain: '3',
  Heat: '4',
  Wind: '5',
  Snow: '6',
} as const
export type WeatherId = (typeof WeatherId)[keyof typeof WeatherId]

export const PlayerCareerAppearance = {
  FullGame: 'full_game',
  SubstituteOn: 'substitute_on',
  SubstituteOff: 'substitute_off',
  UnusedSubstitute: 'unused_substitute',
} as const
export type PlayerCareerAppearance = (typeof PlayerCareerAppearance)[keyof typeof PlayerCareerAppearance]

export const PlayerCareerGameVersion = {
  V1: 'v1',
  V2: 'v2',
} as const
export type PlayerCareerGameVersion = (typeof PlayerCareerGameVersion)[keyof typeof PlayerCareerGameVersion]

/**
 * GameEventTypeDefinition names the same five colours by words: '3' here goes with 'green_card'
 * there. Pair them by name and not by position, since yellow comes first here and red there.
 */
export const CardType = {
  Yellow: '1',
  Red: '2',
  Green: '3',
  White: '4',
  Blue: '5',
} as const
export type CardType = (typeof CardType)[keyof typeof CardType]

/**
 * Sort by Number() if the order of codes matters: as text '10' stands before '2'. Other is '4', in
 * the middle, so a list in the order of codes doesn't end with it. NoReason is a value like the
 * rest, so '15' and a field left empty are different answers.
 */
export const CardReasonType = {
  DangerousPlay: '1',
  ViolentBehavior: '2',
  Contestation: '3',
  Other: '4',
  Misconduct: '5',
  Obstruction: '6',
  Brutality: '7',
  TackleAfterPass: '8',
  WalkOnAPlayer: '9',
  OffensiveTackle: '10',
  SpearTackle: '11',
  PlayInTheAir: '12',
  SealingOff: '13',
  Bridging: '14',
  NoReason: '15',
} as const
export type CardReasonType = (typeof CardReasonType)[keyof typeof CardReasonType]

export const SubstitutionReason = {
  TacticalChoice: '1',
  Wound: '2',
  Other: '3',
} as const
export type SubstitutionReason = (typeof SubstitutionReason)[keyof typeof SubstitutionReason]

export const GameLineupReason = {
  Winning: 'winning',
  Losing: 'losing',
  GoalScored: 'goal_scored',
  GoalConceded: 'goal_conceded',
  Card: 'card',
  Wound: 'wound',
  AdvTacticalChange: 'adv_tactical_change',
  Other: 'other',
} as const
export type GameLineupReason = (typeof GameLineupReason)[keyof typeof GameLineupReason]

/**
 * The futsal areas below reuse '1', '2', '3' and '6' under the same keys. '4' and '5' exist here
 * alone and '12' there alone, so a code from one enum may have no member in the other.
 */
export const GoalAreaType = {
  Right: '1',
  Center: '2',
  Left: '3',
  OutOfSurface: '4',
  SixMeter: '5',
  Surface: '6',
} as const
export type GoalAreaType = (typeof GoalAreaType)[keyof typeof GoalAreaType]

export const FutsalAreaScoredFromType = {
  Right: '1',
  Center: '2',
  Left: '3',
  Surface: '6',
  TenMeter: '12',
} as const
export type FutsalAreaScoredFromType = (typeof FutsalAreaScoredFromType)[keyof typeof FutsalAreaScoredFromType]

/**
 * Not interchangeable with FutsalGoalChanceType, though both have a Penalty: it is '7' here and
 * '20' there. Corner, '4', is the one code they share. So the sport has to be known before the
 * code is read.
 */
export const GoalChanceType = {
  PlayAction: '1',
  Center: '2',
  Counterattack: '3',
  Corner: '4',
  DirectFreeKick: '5',
  IndirectFreeKick: '6',
  Penalty: '7',
} as const
export type GoalChanceType = (typeof GoalChanceType)[keyof typeof GoalChanceType]

/**
 * Runs from '14' to '21', with Corner as the exception, listed last although its code is the
 * lowest. Counter-attacks are split by the number of players: '17' is four against three, '18'
 * three against two, '19' two against one.
 */
export const FutsalGoalChanceType = {
  KickIn: '14',
  BuildUpPlay: '15',
  FreeKick: '16',
  CounterAttack4Against3: '17',
  CounterAttack3Against2: '18',
  CounterAttack2Against1: '19',
  Penalty: '20',
  SecondPenalty: '21',
  Corner: '4',
} as const
export type FutsalGoalChanceType = (typeof FutsalGoalChanceType)[keyof typeof FutsalGoalChanceType]

export const GoalBodyArea = {
  RightFoot: '1',
  LeftFoot: '2',
  Head: '3',
  Other: '4',
} as const
export type GoalBodyArea = (typeof GoalBodyArea)[keyof typeof GoalBodyArea]

/**
 * A value is the sport, a hyphen, the height and, after an underscore, the side.
 * 'football-up_left' splits at '-' into 'football' and 'up_left', and that at '_' into 'up' and
 * 'left'. Three heights times three sides give the nine members.
 */
export const GoalZone = {
  FootballLowCenter: 'football-low_center',
  FootballLowLeft: 'football-low_left',
  FootballLowRight: 'football-low_right',
  FootballMiddleCenter: 'football-middle_center',
  FootballMiddleLeft: 'football-middle_left',
  FootballMiddleRight: 'football-middle_right',
  FootballUpCenter: 'football-up_center',
  FootballUpLeft: 'football-up_left',
  FootballUpRight: 'football-up_right',
} as const
export type GoalZone = (typeof GoalZone)[keyof typeof GoalZone]

/**
 * Not the names that typeof gives: that says 'boolean' for what is 'bool' here and 'number' for
 * 'int'. Just 'string' is the same, so a check of a value against its declared type needs a
 * mapping.
 */
export const GenericEventActionPropType = {
  String: 'string',
  Bool: 'bool',
  Int: 'int',
} as const
export type GenericEventActionPropType = (typeof GenericEventActionPropType)[keyof typeof GenericEventActionPropType]

export const GenericEventActionPropEditor = {
  Player: 'player',
  Period: 'period',
  Team: 'team',
  TextArea: 'textarea',
} as const
export type GenericEventActionPropEditor =
  (typeof GenericEventActionPropEditor)[keyof typeof GenericEventActionPropEditor]

export const GenericEventActionPropConverterType = {
  SecondsMinutes: 'seconds_minutes',
} as const
export type GenericEventActionPropConverterType =
  (typeof GenericEventActionPropConverterType)[keyof typeof GenericEventActionPropConverterType]

export const ValidatorType = {
  NumberPositive: 'number_pos',
  NumberRange: 'number_range',
  StrMaxLen: 'str_max_len',
} as const
export type ValidatorType = (typeof ValidatorType)[keyof typeof ValidatorType]

/**
 * Singular and plural, underscores and hyphens are mixed: 'red_card' beside 'goals',
 * 'goals_conceded' beside 'decisive-stops'. The value also says whose event it is: goals, shots,
 * tries, drops and penalties each have a second member for conceded ones, and lineups one for the
 * opponent. Faults, cards and substitutions have no such second member.
 */
export const GameEventTypeDefinition = {
  RED_CARDS: 'red_card',
  YELLOW_CARDS: 'yellow_card',
  GREEN_CARDS: 'green_card',
  BLUE_CARDS: 'blue_card',
  WHITE_CARD: 'white_card',
  LINEUPS: 'lineups',
  OPP_LINEUPS: 'opponent_lineups',
  SUBSTITUTION: 'substitutions',
  GOALS: 'goals',
  GOAL_CONCEDED: 'goals_conceded',
  DECISIVE_STOPS: 'decisive-stops',
  EXCLUSIONS: 'exclusions',
  SHOT: 'shot',
  SHOT_CONCEDED: 'shot_conceded',
  TRY: 'try',
  TRY_CONCEDED: 'try_conceded',
  FAULT: 'fault',
  DROP: 'drop',
  DROP_CONCEDED: 'drop_conceded',
  PENALTY: 'penalty',
  PENALTY_CONCEDED: 'penalty_conceded',
} as const
export type GameEventTypeDefinition = (typeof GameEventTypeDefinition)[keyof typeof GameEventTypeDefinition]

/**
 * One value per group of events, where GameEventTypeDefinition goes finer: it has five card
 * colours for the one 'cards' here. Two values are in camel case, 'decisiveStops' and
 * 'temporaryExclusions'.
 */
export const GameEventType = {
  CARDS: 'cards',
  GOALS: 'goals',
  SUBSTITUTION: 'substitutions',
  DECISIVE_STOPS: 'decisiveStops',
  LINEUPS: 'lineups',
  FAULTS: 'faults',
  TRIES: 'tries',
  DROPS: 'drops',
  PENALTIES: 'penalties',
  EXCLUSIONS: 'temporaryExclusions',
  SHOTS: 'shots',
} as const
export type GameEventType = (typeof GameEventType)[keyof typeof GameEventType]

/**
 * Has the eleven keys of GameEventType with equal values except two: 'decisive-stops' and
 * 'temporary-exclusions' have hyphens here and camel case there. Go from one to the other by the
 * key, as from GameEventType.EXCLUSIONS to GameEventInputKey.EXCLUSIONS; copying the value works
 * for nine of the eleven and fails for those two.
 */
export const GameEventInputKey = {
  CARDS: 'cards',
  GOALS: 'goals',
  SUBSTITUTION: 'substitutions',
  DECISIVE_STOPS: 'decisive-stops',
  LINEUPS: 'lineups',
  FAULTS: 'faults',
  TRIES: 'tries',
  DROPS: 'drops',
  PENALTIES: 'penalties',
  EXCLUSIONS: 'temporary-exclusions',
  SHOTS: 'shots',
} as const
export type GameEventInputKey = (typeof GameEventInputKey)[keyof typeof GameEventInputKey]

/**
 * Values are in lower case without separators, yet some keys aren't their values with capitals
 * added, so lower-casing a key doesn't reliably give the value. 'classic' and 'pro' are also the
 * two values of PlatformContext.
 */
export const Products = {
  Classic: 'classic',
  Pro: 'pro',
  KV3d: 'korvel3d',
  DizavoVuVED: 'dizavovuved',
  ZerudiZoDIR: 'zerudizodir',
  KorvelByXRH: 'korvelbyxrh',
  DezoreReDUZuzadido: 'dezorereduzuzadido',
  KorvelByXRSurf: 'korvelbyxrsurf',
  KorvelByXRJDA: 'korvelbyxrjda',
  KorvelByXRVolley: 'korvelbyxrvolley',
  AdminPanel: 'adminpanel',
  RurIvizova: 'rurivizova',
  Amitrel: 'amitrel',
  KorvelCnf: 'korvelcnf',
  KorvelTV: 'korveltv',
  KorvelTracker: 'korveltracker',
  KorvelByQolt: 'korvelbyqolt',
  ZerudiZoDIRscrime: 'korvelbyxrescrime',
  DiroroDuzo: 'diroroduzo',
  Movira: 'movira',
  Pathopen: 'pathopen',
  KorvelByXRBS: 'korvelbyxrbs',
  KeplaAthlete: 'keplaathlete',
} as const
export type Products = (typeof Products)[keyof typeof Products]

/**
 * getSupportEmail and getSupportUrl in toolkit.ts compare their second argument with the first
 * member. That one leads to the contacts of the data firm, or to null for the email of an app that
 * isn't connected; 'dev', null and undefined get the usual email and no URL.
 */
export const ProductVariant = {
  TallyxProHub: 'tallyx_pro_hub',
  Dev: 'dev',
} as const
export type ProductVariant = (typeof ProductVariant)[keyof typeof ProductVariant]

/**
 * Capitals, with one exception: XRbs holds 'xrbs', so upper-casing a value before a lookup loses
 * that one. A key may also differ from its value in more than case, as Xrjudo does, which holds
 * 'XRJDA'.
 */
export const Federation = {
  Xrf: 'XRF',
  Xrvb: 'XRVB',
  Xrhb: 'XRHB',
  Xre: 'XRE',
  Xrjudo: 'XRJDA',
  Xrsurf: 'XRSURF',
  Xrescrime: 'XRESCRIME',
  XRtda: 'XRTDA',
  XRTT: 'XRTT',
  XRpentathlonmoderne: 'XRPENTATHLONMODERNE',
  XRbs: 'xrbs',
  Diroroduzo: 'DIRORODUZO',
} as const
export type Federation = (typeof Federation)[keyof typeof Federation]

/**
 * Compare whole values. 'account_scouting' is also the beginning of 'account_scouting_player' and
 * 'account_scouting_set_status', and 'messaging' of 'messaging_v2', so startsWith or includes
 * would take one module for another. 'game' and 'game_v2' are separate members too, and a test for
 * one doesn't cover the other. Some values differ from their keys in more than form: PlayerSession
 * is 'player_sessions', PlayerStats 'player_statistics'.
 */
export const AclModule = {
  AdversaryAnalysis: 'adversary_analysis',
  Allocation: 'allocation',
  AnalysisVar: 'analysis_var',
  Accommodation: 'accommodation',
  Administrative: 'administrative',
  AdministrativeStaff: 'administrative_staff',
  Admin: 'admin',
  AdminMessage: 'admin_message',
  AdminMediaCenter: 'admin_mediacenter',
  AdminExercise: 'admin_exercise',
  AdminBase: 'admin_base',
  AdminMap: 'admin_map',
  AdminSocialNetworks: 'admin_socialnetworks',
  Alpha: 'alpha',
  Analytics: 'analytics',
  Athletic: 'athletic',
  Beta: 'beta',
  Dev: 'dev',
  Education: 'education',
  ElectronicSignature: 'electronic_signature',
  Exercise: 'exercise',
  XRF: 'xrf',
  Game: 'game',
  GameV2: 'game_v2',
  Gps: 'gps',
  Label: 'label',
  MediaCenter: 'mediacenter',
  Medical: 'medical',
  Messaging: 'messaging',
  MessagingV2: 'messaging_v2',
  MonitoringPlayer: 'monitoring_player',
  OrgaMap: 'orga_map',
  OrgaSocialNetworks: 'orga_socialnetworks',
  OrgaExercise: 'orga_exercise',
  OrgaMediaCenter: 'orga_mediacenter',
  Paramedical: 'paramedical',
  Performance: 'performance',
  Player: 'player',
  PlayerSession: 'player_sessions',
  PlayerAnalytics: 'player_analytics',
  PlayerMessaging: 'player_messaging',
  PlayerMessagingV2: 'player_messaging_v2',
  PlayerMediaCenter: 'player_mediacenter',
  PlayerNewsFeed: 'player_newsfeed',
  PlayerPress: 'player_press',
  PlayerStats: 'player_statistics',
  PlayerApp: 'player_app',
  Psqs: 'psqs',
  Rpe: 'rpe',
  Scouting: 'scouting',
  Settings: 'settings',
  Team: 'team',
  TeamManagement: 'team_management',
  Training: 'training',
  Vfc: 'vfc',
  Video: 'video',
  Webapp: 'webapp',
  PerformanceBi: 'performance_bi',
  PerformanceBiAdmin: 'performance_bi_admin',
  Nutrition: 'nutrition',
  AccountAdminScouting: 'account_admin_scouting',
  AccountHeadScouting: 'account_head_scouting',
  AccountAssistantScouting: 'account_assistant_scouting',
  AccountScouting: 'account_scouting',
  AccountScoutingViewStatus: 'account_scouting_view_status',
  AccountScoutingSetStatus: 'account_scouting_set_status',
  AccountScoutingPlayer: 'account_scouting_player',
  AccountQwsLegacyReports: 'account_qws_legacy_reports',
  AccountNote: 'account_note',
  AccountDataXRF: 'account_data_xrf',
  AccountDataXRFCalendar: 'account_data_xrf_calendar',
  AccountDataLXAPI: 'account_data_lxapi',
  MedicalPartner: 'medical_partner',
} as const
export type AclModule = (typeof AclModule)[keyof typeof AclModule]

export const MinorAppFeature = {
  RichTextEditor: 'rich_text_editor',
  ScoutingNotes: 'scouting_notes',
  ScoutingOldReports: 'scouting_old_reports',
  Questionnaire: 'questionnaire',
  Exercice: 'exercice',
  LockerMode: 'locker_mode',
  CreateSnapshot: 'create_snapshot',
  GameEventsTimeline: 'game_events_timeline',
  GameEventsCrud: 'game_events_crud',
} as const
export type MinorAppFeature = (typeof MinorAppFeature)[keyof typeof MinorAppFeature]

/**
 * 'messages' and 'chat_messages' are two actions, and the shorter is contained in the longer, so a
 * handler has to compare whole values. An action outside this list matches no member and needs a
 * default branch.
 */
export const NotificationClickAction = {
  StartQuestionnaire: 'start_questionnaire',
  OpenEvent: 'open_event',
  OpenAnswers: 'open_answers',
  Messages: 'messages',
  EventDeleted: 'event_deleted',
  OpenCommunication: 'open_communication',
  OpenDocument: 'open_document',
  OpenGroup: 'open_group',
  OpenDashboardSnapshot: 'open_dashboard_snapshot',
  NotificationDiagnostic: 'notification_diagnostic',
  ChatMessages: 'chat_messages',
} as const
export type NotificationClickAction = (typeof NotificationClickAction)[keyof typeof NotificationClickAction]

export const NotificationPreferenceType = {
  Push: 'push',
} as const
export type NotificationPreferenceType = (typeof NotificationPreferenceType)[keyof typeof NotificationPreferenceType]

/**
 * PlatformRelay takes its value from the settings once, when this module is loaded; a later change
 * to settings.pushRelayProvider doesn't reach it. The settings have to be ready by then, so they
 * must not import this module in turn, or the read could come before they are set.
 */
export const PushNotificationProvider = {
  Firebase: 'firebase',
  PlatformRelay: settings.pushRelayProvider,
} as const
/**
 * `as const` can't turn a read property into a literal, so the type of PlatformRelay is the one
 * declared in the settings. If that is string, the whole union is string, and the compiler no
 * longer refuses other names here.
 */
export type PushNotificationProvider = (typeof PushNotificationProvider)[keyof typeof PushNotificationProvider]

export const LicenceStatus = {
  OK: 'OK',
  KO: 'KO',
  WAITING: 'WAITING',
} as const
export type LicenceStatus = (typeof LicenceStatus)[keyof typeof LicenceStatus]

/**
 * Contains the fourteen values of Organization and adds five, such as 'expert' and 'user'. An
 * organisation can therefore be used as a source without a conversion, while a source has to be
 * checked before it is used as an organisation.
 */
export const ExerciseSource = {
  Expert: 'expert',
  User: 'user',
  Advise: 'advise',
  XRF: 'xrf',
  CNF: 'cnf',
  XRH: 'xrh',
  XRHB: 'xrhb',
  XRVB: 'xrvb',
  XRE: 'xre',
  XRSURF: 'xrsurf',
  XRJDA: 'xrjda',
  XRESCRIME: 'xrescrime',
  Brisella: 'brisella',
  Premium: 'premium',
  Rurivizova: 'rurivizova',
  Amitrel: 'amitrel',
  DiroroDuzo: 'diroroduzo',
  MoviraPro: 'movira_pro',
  XRBS: 'xrbs',
} as const
export type ExerciseSource = (typeof ExerciseSource)[keyof typeof ExerciseSource]

export const ExerciseSourceType = {
  Federal: 'federal',
  Community: 'community',
  Expert: 'expert',
} as const
export type ExerciseSourceType = (typeof ExerciseSourceType)[keyof typeof ExerciseSourceType]

/**
 * Publ and Priv are short keys for the full words 'public' and 'private'. Visibility has the same
 * three values; CommentVisibility lacks 'club', so a comment's visibility fits here but not the
 * reverse.
 */
export const ExerciseVisibility = {
  Publ: 'public',
  Priv: 'private',
  Club: 'club',
} as const
export type ExerciseVisibility = (typeof ExerciseVisibility)[keyof typeof ExerciseVisibility]

export const ExerciseSorts = {
  Favorites: 'favorites',
  Likes: 'likes',
  Usage: 'usage',
  Alphabetical: 'alphabetical',
  Date: 'date',
} as const
export type ExerciseSorts = (typeof ExerciseSorts)[keyof typeof ExerciseSorts]

export const ExerciseDynamicParameterType = {
  Weight: 'weight',
  Duration: 'duration',
  Distance: 'distance',
  Power: 'power',
  Number: 'number',
  Integer: 'integer',
} as const
export type ExerciseDynamicParameterType =
  (typeof ExerciseDynamicParameterType)[keyof typeof ExerciseDynamicParameterType]

/**
 * Case is part of the value and varies: 'second' and 'gram' are in lower case, 'RPM' in capitals,
 * 'Joule' has one capital and Hertz holds the symbol 'Hz'. Lower-casing before a comparison would
 * lose those three. Amounts have to be brought to one unit before they are compared: 1500 'meter'
 * and 1.5 'kilometer' are the same distance.
 */
export const Units = {
  Second: 'second',
  Minute: 'minute',
  Gram: 'gram',
  Kilogram: 'kilogram',
  Watt: 'watt',
  Meter: 'meter',
  Kilometer: 'kilometer',
  Rpm: 'RPM',
  Joule: 'Joule',
  Hertz: 'Hz',
} as const
export type Units = (typeof Units)[keyof typeof Units]

export const QuestionnaireContext = {
  Game: 'GAME',
  Training: 'TRAINING',
  Administrative: 'ADMINISTRATIVE',
  Individual_Interview: 'INDIVIDUAL_INTERVIEW',
  Medical: 'MEDICAL',
  Mental_Preparation: 'MENTAL_PREPARATION',
  Nutrition: 'NUTRITION',
  Other: 'OTHER',
  Paramedical: 'PARAMEDICAL',
  Psychology: 'PSYCHOLOGY',
  Wellness: 'WELLNESS',
  Scouting: 'SCOUTING',
  Opponent_Analysis: 'OPPONENT_ANALYSIS',
} as const
export type QuestionnaireContext = (typeof QuestionnaireContext)[keyof typeof QuestionnaireContext]

export const QuestionnairePhase = {
  Pre: 'PRE',
  Post: 'POST',
} as const
export type QuestionnairePhase = (typeof QuestionnairePhase)[keyof typeof QuestionnairePhase]

export const QuestionnaireAudience = {
  All: 'all',
  Coach: 'coach',
  Player: 'player',
} as const
export type QuestionnaireAudience = (typeof QuestionnaireAudience)[keyof typeof QuestionnaireAudience]

export const QuestionnaireType = {
  OneByOne: 'one_by_one',
  SinglePage: 'single_page',
} as const
export type QuestionnaireType = (typeof QuestionnaireType)[keyof typeof QuestionnaireType]

export const AnswerableBy = {
  Anyone: 'anyone',
  StaffOnly: 'staff_only',
} as const
export type AnswerableBy = (typeof AnswerableBy)[keyof typeof AnswerableBy]

/**
 * 'SLIDER' is contained in 'REVERSE_SLIDER' and 'SLIDER_SINGLE_COLOR', and 'COMMENT' in
 * 'MEDICAL_COMMENT', so a search within the text would mix up kinds of question; compare the whole
 * value.
 */
export const QuestionType = {
  ReverseSlider: 'REVERSE_SLIDER',
  Slider: 'SLIDER',
  SliderSingleColor: 'SLIDER_SINGLE_COLOR',
  List: 'LIST',
  Boolean: 'BOOLEAN',
  Anatomical: 'ANATOMICAL',
  Tqr: 'TQR',
  BorgCr10: 'BORG_CR10',
  Vas: 'VAS',
  Multiple: 'MULTIPLE',
  Scale: 'SCALE',
  Picker: 'PICKER',
  Comment: 'COMMENT',
  Numerical: 'NUMERICAL',
  MedicalComment: 'MEDICAL_COMMENT',
} as const
export type QuestionType = (typeof QuestionType)[keyof typeof QuestionType]

export const QuestionVisualization = {
  DropDown: 'DROP_DOWN',
} as const
export type QuestionVisualization = (typeof QuestionVisualization)[keyof typeof QuestionVisualization]

/**
 * Numbered members are values of their own: Fatigue holds 'FATIGUE', Fatigue2 'FATIGUE2' and
 * Fatigue_2 'FATIGUE_2', so dropping the underscore turns one valid value into another. The
 * numbers don't start alike either: Feeling is followed by Feeling_2 without a 1, while Injury
 * starts with Injury_1 and has no bare form. French names stand beside English ones; Douleur and
 * Pain mean the same but are two values, which don't match each other.
 */
export const QuestionCategory = {
  AnalysisVar: 'ANALYSIS_VAR',
  Condition: 'CONDITION',
  Confiance: 'CONFIANCE',
  Douleur: 'DOULEUR',
  Fatigue: 'FATIGUE',
  Fatigue2: 'FATIGUE2',
  Fatigue_1: 'FATIGUE_1',
  Fatigue_2: 'FATIGUE_2',
  Feeling: 'FEELING',
  Feeling_2: 'FEELING_2',
  Fitness: 'FITNESS',
  Fitness_1: 'FITNESS_1',
  Fitness_2: 'FITNESS_2',
  Food: 'FOOD',
  Game: 'GAME',
  Injury_1: 'INJURY_1',
  Injury_2: 'INJURY_2',
  Injury_3: 'INJURY_3',
  Injury_4: 'INJURY_4',
  Intensity_1: 'INTENSITY_1',
  Intensity_2: 'INTENSITY_2',
  Menstrual: 'MENSTRUAL',
  Menstrual_2: 'MENSTRUAL_2',
  Mood: 'MOOD',
  Other: 'OTHER',
  Other_10: 'OTHER_10',
  Other_2: 'OTHER_2',
  Other_3: 'OTHER_3',
  Other_4: 'OTHER_4',
  Other_5: 'OTHER_5',
  Other_6: 'OTHER_6',
  Other_7: 'OTHER_7',
  Other_8: 'OTHER_8',
  Other_9: 'OTHER_9',
  Pain: 'PAIN',
  Performance: 'PERFORMANCE',
  Performance_2: 'PERFORMANCE_2',
  Personal_life: 'PERSONAL_LIFE',
  Pleasure: 'PLEASURE',
  Pleasure_1: 'PLEASURE_1',
  Pleasure_2: 'PLEASURE_2',
  Poids: 'POIDS',
  Recovery: 'RECOVERY',
  Sick: 'SICK',
  Sleep: 'SLEEP',
  Sleep_2: 'SLEEP_2',
  Stress: 'STRESS',
} as const
export type QuestionCategory = (typeof QuestionCategory)[keyof typeof QuestionCategory]

/**
 * Capitals and other words than in GenericConvocationResponseStatus below. 'PENDING' would match
 * 'pending' after lower-casing, but 'CONFIRMED' stands against 'accepted' and 'DENIED' against
 * 'rejected', so a mapping has to name the pairs.
 */
export const PlayerConvocationStatus = {
  Pending: 'PENDING',
  Confirmed: 'CONFIRMED',
  Denined: 'DENIED',
} as const
export type PlayerConvocationStatus = (typeof PlayerConvocationStatus)[keyof typeof PlayerConvocationStatus]

/**
 * The members aren't in the order of PlayerConvocationStatus: the refusal comes second here and
 * last there, so pairing the two by index would swap yes and no.
 */
export const GenericConvocationResponseStatus = {
  Pending: 'pending',
  Rejected: 'rejected',
  Accepted: 'accepted',
} as const
export type GenericConvocationResponseStatus =
  (typeof GenericConvocationResponseStatus)[keyof typeof GenericConvocationResponseStatus]

/**
 * Absence has two values. A test for it has to cover both, or be written as a comparison with
 * Present, which then also takes in null.
 */
export const AttendanceStatus = {
  Present: 'present',
  JustifiedAbsence: 'justified_absence',
  UnjustifiedAbsence: 'unjustified_absence',
} as const
export type AttendanceStatus = (typeof AttendanceStatus)[keyof typeof AttendanceStatus]

export const TrainingExerciseVisibility = {
  Coach: 'coach',
  All: 'all',
} as const
export type TrainingExerciseVisibility = (typeof TrainingExerciseVisibility)[keyof typeof TrainingExerciseVisibility]

/**
 * The keys are English but many values are French and written without accents: Ok holds 'apte',
 * Injured 'blesse', Sick 'malade', Care 'soin'. The last members are English again, as
 * 'adapted_team'. 'adapte' and 'adapted_individual' are separate states, and so are
 * 'reathletisation' and its forms for indoor and pitch, so a group of states has to be listed
 * member by member.
 */
export const PlayerStatus = {
  Absent: 'absent',
  Ok: 'apte',
  Injured: 'blesse',
  Adapt: 'adapte',
  Sick: 'malade',
  Recovery: 'recuperation',
  Partial: 'partiel',
  Care: 'soin',
  Selection: 'selection',
  Excused: 'excuse',
  Reathletisation: 'reathletisation',
  Rehabilitation: 'rehabilitation',
  ToCheck: 'to_check',
  ReathletisationIndoor: 'reathletisation_indoor',
  ReathletisationPitch: 'reathletisation_pitch',
  AdaptedIndividual: 'adapted_individual',
  AdaptedTeam: 'adapted_team',
} as const
export type PlayerStatus = (typeof PlayerStatus)[keyof typeof PlayerStatus]

/**
 * Seven values are those of CalendarEventTypes, though the keys may differ: Monitoring here and
 * PlayerMonitoring there both hold 'playermonitoring'. 'fill' and 'extra' exist here alone and
 * have to be dealt with before a session type is used as a calendar type.
 */
export const SessionType = {
  Fill: 'fill',
  Training: 'training',
  Game: 'game',
  GameV2: 'gamev2',
  ExtraSportive: 'extra',
  Monitoring: 'playermonitoring',
  PerformanceTest: 'performancetest',
  PlayerSession: 'playersession',
  ScoutingEvent: 'scoutingevent',
} as const
export type SessionType = (typeof SessionType)[keyof typeof SessionType]

export const AllergyType = {
  Food: 'food',
  Skin: 'skin',
  Respiratory: 'respiratory',
  Other: 'other',
} as const
export type AllergyType = (typeof AllergyType)[keyof typeof AllergyType]

export const AllergySeverity = {
  Light: 'light',
  Moderate: 'moderate',
  Severe: 'severe',
} as const
export type AllergySeverity = (typeof AllergySeverity)[keyof typeof AllergySeverity]

export const InjuryEventTarget = {
  Game: 'game',
  Training: 'training',
  Other: 'other',
} as const
export type InjuryEventTarget = (typeof InjuryEventTarget)[keyof typeof InjuryEventTarget]

/**
 * NA holds 'n/a', with a slash, which has to be encoded where the value goes into the path of a
 * URL. There is no value for both sides, unlike in PlayerLaterality.
 */
export const InjuryLaterality = {
  Left: 'left',
  Right: 'right',
  NA: 'n/a',
} as const
export type InjuryLaterality = (typeof InjuryLaterality)[keyof typeof InjuryLaterality]

export const InjuryPosition = {
  Anterior: 'anterior',
  Posterior: 'posterior',
} as const
export type InjuryPosition = (typeof InjuryPosition)[keyof typeof InjuryPosition]

export const MedicalProviders = {
  Askamon: 'askamon',
} as const
export type MedicalProviders = (typeof MedicalProviders)[keyof typeof MedicalProviders]

export const MedicationCategory = {
  Drug: 'drug',
  Supplement: 'supplement',
  Other: 'other',
} as const
export type MedicationCategory = (typeof MedicationCategory)[keyof typeof MedicationCategory]

export const MedicationVisibility = {
  Medical: 'medical',
  Paramedical: 'paramedical',
  Nutrition: 'nutrition',
} as const
export type MedicationVisibility = (typeof MedicationVisibility)[keyof typeof MedicationVisibility]

export const TreatmentType = {
  Capsule: 'capsule',
  Tablet: 'tablet',
  Liquid: 'liquid',
  Topical: 'topical',
  Device: 'device',
  Cream: 'cream',
  Gel: 'gel',
  Drops: 'drops',
  Inhaler: 'inhaler',
  Injection: 'injection',
  Lotion: 'lotion',
  Foam: 'foam',
  Ointment: 'ointment',
  Powder: 'powder',
  Spray: 'spray',
  Suppository: 'suppository',
} as const
export type TreatmentType = (typeof TreatmentType)[keyof typeof TreatmentType]

/**
 * Gram, milligram and microgram convert into one another, 1 gram being 1000 milligrams or 1000000
 * micrograms. Milliliter is a volume and Percentage a share; neither becomes a weight without a
 * further figure, so amounts in different units can't simply be added up.
 */
export const DosageUnit = {
  Milligram: 'milligram',
  Microgram: 'microgram',
  Gram: 'gram',
  Milliliter: 'milliliter',
  Percentage: 'percentage',
} as const
export type DosageUnit = (typeof DosageUnit)[keyof typeof DosageUnit]

export const DoseType = {
  Default: 'default',
  Interval: 'interval',
  Time: 'time',
  Unique: 'unique',
} as const
export type DoseType = (typeof DoseType)[keyof typeof DoseType]

export const Freq = {
  Daily: 'DAILY',
  Weekly: 'WEEKLY',
  Yearly: 'YEARLY',
} as const
export type Freq = (typeof Freq)[keyof typeof Freq]

export const TreatmentPrefillOption = {
  EVERY_6_HOURS: 'every_6_hours',
  EVERYDAY: 'everyday',
  PRECISE_TIME: 'precise_time',
  EVERY_WEEK: 'every_week',
  SINGLE_DOSE: 'single_dose',
  CUSTOM: 'custom',
} as const
export type TreatmentPrefillOption = (typeof TreatmentPrefillOption)[keyof typeof TreatmentPrefillOption]

export const FileType = {
  Game: 'game',
  Training: 'training',
  CalendarEvent: 'calendar_events',
  UserReview: 'user_review',
  Medical: 'medical',
  Player: 'player',
  Note: 'note',
  Allergy: 'allergy',
  GenericEvent: 'generic_event',
  Paramedical: 'paramedical',
  Nutrition: 'nutrition',
  Psychology: 'psychology',
  GameV2Perf: 'game_v2_performance',
} as const
export type FileType = (typeof FileType)[keyof typeof FileType]

export const FileContext = {
  Hpt: 'hpt',
  Scouting: 'scouting',
} as const
export type FileContext = (typeof FileContext)[keyof typeof FileContext]

export const FileRole = {
  Player: 'player',
  Coach: 'coach',
} as const
export type FileRole = (typeof FileRole)[keyof typeof FileRole]

/**
 * Two of the values are about all players, one of them with visibility added. Code that asks
 * whether something is assigned to all players has to test both, since neither contains the other
 * as text.
 */
export const Assignment = {
  AssignedToSpecificPlayers: 'assigned_to_specific_players',
  AssignedToAllPlayers: 'assigned_to_all_players',
  AssignedAndVisibleToAllPlayers: 'assigned_and_visible_to_all_players',
} as const
export type Assignment = (typeof Assignment)[keyof typeof Assignment]

export const VisibilityCalendarEventFile = {
  Owner: 'owner',
  All: 'all',
} as const
export type VisibilityCalendarEventFile = (typeof VisibilityCalendarEventFile)[keyof typeof VisibilityCalendarEventFile]

/**
 * Close to Visibility in name but not in content: 'public' is the one value they share.
 * 'accountSubscription' is in camel case.
 */
export const Visibilities = {
  Public: 'public',
  Authenticated: 'authenticated',
  AccountSubscription: 'accountSubscription',
} as const
export type Visibilities = (typeof Visibilities)[keyof typeof Visibilities]

/**
 * The order isn't that of progress: Expired stands before Completed, so comparing positions
 * doesn't tell how far a procedure has come. Expired and Declined are ends as well, and a test for
 * Completed alone leaves those two looking open.
 */
export const ESignatureProcedureStatus = {
  Created: 'created',
  Draft: 'draft',
  Sent: 'sent',
  Delivered: 'delivered',
  Pending: 'pending',
  Expired: 'expired',
  Completed: 'completed',
  Declined: 'declined',
} as const
export type ESignatureProcedureStatus = (typeof ESignatureProcedureStatus)[keyof typeof ESignatureProcedureStatus]

export const ESignatureProcedureEmbeddedViewAction = {
  View: 'view',
  Signing: 'signing',
} as const
export type ESignatureProcedureEmbeddedViewAction =
  (typeof ESignatureProcedureEmbeddedViewAction)[keyof typeof ESignatureProcedureEmbeddedViewAction]

export const SharingRole = {
  Viewer: 'viewer',
  Editor: 'editor',
} as const
export type SharingRole = (typeof SharingRole)[keyof typeof SharingRole]

/**
 * Games come in several forms: 'scouting_game', 'game_v2', 'scouting_game_v2' and 'official_game'.
 * 'game_v2' is contained in 'scouting_game_v2', so a search within the text would find both.
 */
export const NoteEntityType = {
  Player: 'player',
  ScoutingEvent: 'scouting_event',
  ScoutingGame: 'scouting_game',
  ScoutingCompetition: 'scouting_competition',
  GameV2: 'game_v2',
  ScoutingGameV2: 'scouting_game_v2',
  OpponentAnalysis: 'opponent_analysis',
  CompetitionV2: 'competition_v2',
  OfficialGame: 'official_game',
  Team: 'team',
} as const
export type NoteEntityType = (typeof NoteEntityType)[keyof typeof NoteEntityType]

export const CommentVisibility = {
  Publ: 'public',
  Priv: 'private',
} as const
export type CommentVisibility = (typeof CommentVisibility)[keyof typeof CommentVisibility]

export const Format = {
  Mail: 'mail',
} as const
export type Format = (typeof Format)[keyof typeof Format]

/**
 * The key NoteContext holds 'note' and isn't the enum NoteContext, whose value is 'scouting'. The
 * second version of games is written 'gamev2_' here, without the underscore that 'game_v2' has in
 * NoteEntityType.
 */
export const EntityType = {
  Shortlist: 'shortlist',
  ScoutingEvent: 'scouting_event',
  ScoutingUser: 'scouting_user',
  Questionnaire: 'questionnaire',
  NoteContext: 'note',
  Snapshot: 'dashboard_snapshot',
  GameV2Scouting: 'gamev2_scouting',
  GameV2HptPerformance: 'gamev2_hpt_performance',
  GameV2HptAnalysis: 'gamev2_hpt_analysis',
} as const
export type EntityType = (typeof EntityType)[keyof typeof EntityType]

/**
 * Takes in the nine values of EntityType, in part under other keys: 'scouting_user' is
 * ScoutingPlayerUser here and ScoutingUser there. An entity type can therefore serve as a
 * parameter type; for that to hold, a value added there has to be added here too.
 */
export const ParameterType = {
  Shortlist: 'shortlist',
  StaffUser: 'staff_user',
  ScoutingPlayerUser: 'scouting_user',
  HptPlayerUser: 'hpt_user',
  ScoutingEvent: 'scouting_event',
  ScoutingEventDate: 'scouting_event_date',
  Questionnaire: 'questionnaire',
  Status: 'status',
  Note: 'note',
  HptGame: 'hpt_game',
  ScoutingGame: 'scouting_game',
  ScoutingCompetition: 'scouting_competition',
  Team: 'team',
  HptTeam: 'hpt_team',
  HptTraining: 'hpt_training',
  Snapshot: 'dashboard_snapshot',
  PlayerMonitoringEvent: 'player_monitoring_event',
  GameV2Scouting: 'gamev2_scouting',
  GameV2HptPerformance: 'gamev2_hpt_performance',
  GameV2HptAnalysis: 'gamev2_hpt_analysis',
  CompetitionV2: 'competition_v2',
} as const
export type ParameterType = (typeof ParameterType)[keyof typeof ParameterType]

export const GenericStatusType = {
  SnapshotHpt: 'snapshot_hpt',
  SnapshotScouting: 'snapshot_scouting',
  ScoutingUser: 'scouting_user',
  AttendanceStatus: 'attendance_status',
} as const
export type GenericStatusType = (typeof GenericStatusType)[keyof typeof GenericStatusType]

export const PerfDashboardMode = {
  Hpt: 'hpt',
  Scouting: 'scouting',
} as const
export type PerfDashboardMode = (typeof PerfDashboardMode)[keyof typeof PerfDashboardMode]

/**
 * Contains the six values of DashboardSnapshotContext and six more, such as 'home' and
 * 'physical_tests', which have to be sorted out before a context is used for a snapshot.
 */
export const PerfDashboardContext = {
  Game: 'game',
  OfficialGame: 'official_game',
  Training: 'training',
  Player: 'player',
  Home: 'home',
  Nutrition: 'nutrition',
  PhysicalTests: 'physical_tests',
  Gathering: 'gathering',
  Scouting: 'scouting',
  ScoutingPlayer: 'scouting_player',
  ScoutingShortlist: 'scouting_shortlist',
  PlayerMonitoringEvent: 'player_monitoring_event',
} as const
export type PerfDashboardContext = (typeof PerfDashboardContext)[keyof typeof PerfDashboardContext]

export const PerformanceDashboardType = {
  Snapshot: 'snapshot',
  Longitudinal: 'longitudinal',
  Composite: 'composite',
} as const
export type PerformanceDashboardType = (typeof PerformanceDashboardType)[keyof typeof PerformanceDashboardType]

export const PerformanceMethodology = {
  Korvel: 'korvel',
  R365: 'r365',
  ZAV: 'zav',
  RURI: 'ruri',
} as const
export type PerformanceMethodology = (typeof PerformanceMethodology)[keyof typeof PerformanceMethodology]

export const Visibility = {
  Publ: 'public',
  Priv: 'private',
  Club: 'club',
} as const
export type Visibility = (typeof Visibility)[keyof typeof Visibility]

export const DisplayPeriodUnit = {
  Sessions: 'sessions',
  Days: 'days',
  Weeks: 'weeks',
  Months: 'months',
} as const
export type DisplayPeriodUnit = (typeof DisplayPeriodUnit)[keyof typeof DisplayPeriodUnit]

/**
 * Shares 'days', 'weeks' and 'months' with DisplayPeriodUnit. 'custom_weeks' exists here alone and
 * 'sessions' there alone, so a value of either needs a check before it goes into the other.
 */
export const PeriodUnit = {
  Days: 'days',
  Weeks: 'weeks',
  Months: 'months',
  CustomWeeks: 'custom_weeks',
} as const
export type PeriodUnit = (typeof PeriodUnit)[keyof typeof PeriodUnit]

export const DeriveValueNodeType = {
  Leaf: 'leaf',
  Node: 'node',
} as const
export type DeriveValueNodeType = (typeof DeriveValueNodeType)[keyof typeof DeriveValueNodeType]

/**
 * Constant holds 'leaf', the very value of DeriveValueNodeType.Leaf. What 'leaf' means depends on
 * the field it stands in, so the two fields mustn't be read in place of each other. 'datasourceId'
 * has a small s, though the key has a capital one.
 */
export const DerivedValueLeafType = {
  Constant: 'leaf',
  DataSourceId: 'datasourceId',
  SessionProp: 'session',
} as const
export type DerivedValueLeafType = (typeof DerivedValueLeafType)[keyof typeof DerivedValueLeafType]

/**
 * ScoutingCompetitionV2 holds 'competitionV2', without the word scouting and in camel case;
 * NoteEntityType and ParameterType write 'competition_v2'. The games here do have underscores, as
 * in 'scouting_game_v2'.
 */
export const DashboardSnapshotEntityType = {
  Game: 'game',
  GameV2: 'game_v2',
  OpponentAnalysis: 'opponent_analysis',
  Training: 'training',
  Player: 'player',
  Team: 'team',
  ScoutingEvent: 'scouting_event',
  ScoutingGame: 'scouting_game',
  ScoutingGameV2: 'scouting_game_v2',
  ScoutingPlayer: 'scouting_player',
  ScoutingTeam: 'scouting_team',
  ScoutingCompetition: 'scouting_competition',
  ScoutingCompetitionV2: 'competitionV2',
  PlayerMonitoringEvent: 'player_monitoring_event',
} as const
export type DashboardSnapshotEntityType = (typeof DashboardSnapshotEntityType)[keyof typeof DashboardSnapshotEntityType]

export const DashboardSnapshotContext = {
  Game: 'game',
  Training: 'training',
  Player: 'player',
  Scouting: 'scouting',
  ScoutingPlayer: 'scouting_player',
  ScoutingShortlist: 'scouting_shortlist',
} as const
export type DashboardSnapshotContext = (typeof DashboardSnapshotContext)[keyof typeof DashboardSnapshotContext]

export const EntityVisibilityFilter = {
  All: 'all',
  Mine: 'mine',
  Shared: 'shared',
  Specific: 'specific',
} as const
export type EntityVisibilityFilter = (typeof EntityVisibilityFilter)[keyof typeof EntityVisibilityFilter]

export const ReportFlowMode = {
  Manual: 'manual',
  Automatic: 'automatic',
} as const
export type ReportFlowMode = (typeof ReportFlowMode)[keyof typeof ReportFlowMode]

export const IndicatorCategoryTypes = {
  Subjective: 'subjective',
  Objective: 'objective',
} as const
export type IndicatorCategoryTypes = (typeof IndicatorCategoryTypes)[keyof typeof IndicatorCategoryTypes]

/**
 * The first word of a key is the type from IndicatorCategoryTypes that the member belongs to; the
 * value leaves it out, so Objective_Game_Stats holds 'game_stats'. From 'fitness' alone the type
 * can't be read, and the key or a table has to supply 'objective'.
 */
export const IndicatorCategorySecondaryTypes = {
  Subjective_Contextual: 'contextual',
  Subjective_Situational: 'situational',
  Subjective_Scouting: 'scouting',
  Objective_Game_Stats: 'game_stats',
  Objective_Fitness: 'fitness',
} as const
export type IndicatorCategorySecondaryTypes =
  (typeof IndicatorCategorySecondaryTypes)[keyof typeof IndicatorCategorySecondaryTypes]

export const IndicatorCategorySource = {
  Collected: 'collected',
  Computed: 'computed',
} as const
export type IndicatorCategorySource = (typeof IndicatorCategorySource)[keyof typeof IndicatorCategorySource]

export const DashboardWidgetType = {
  TodayEvents: 'today_events',
  SessionTemplate: 'session_template',
  Documents: 'documents',
  Snapshots: 'snapshots',
  TeamPlayersStatus: 'team_players_status',
  ScoutingLive: 'scouting_live',
  ScoutingEntityFixtures: 'scouting_entity_fixtures',
} as const
export type DashboardWidgetType = (typeof DashboardWidgetType)[keyof typeof DashboardWidgetType]

export const RouteViewType = {
  VIEW: 'view',
  EDIT: 'edit',
  CREATE: 'create',
  DELETE: 'delete',
  DUPLICATE: 'duplicate',
} as const
export type RouteViewType = (typeof RouteViewType)[keyof typeof RouteViewType]

export const PlatformContext = {
  PRO: 'pro',
  CLASSIC: 'classic',
} as const
export type PlatformContext = (typeof PlatformContext)[keyof typeof PlatformContext]

/**
 * Two keys, QBR_ACADEMY and BRENNO_FIVE, have values that don't resemble them, so a value can't be
 * guessed from its key. A new organisation needs an entry in ExerciseSource as well if it is to be
 * used as a source.
 */
export const Organization = {
  XRE: 'xre',
  XRH: 'xrh',
  XRF: 'xrf',
  QBR_ACADEMY: 'rurivizova',
  CNF: 'cnf',
  XRHB: 'xrhb',
  XRJDA: 'xrjda',
  AMITREL: 'amitrel',
  XRSURF: 'xrsurf',
  XRVB: 'xrvb',
  BRENNO_FIVE: 'diroroduzo',
  XRESCRIME: 'xrescrime',
  MOVIRA_PRO: 'movira_pro',
  XRBS: 'xrbs',
} as const
export type Organization = (typeof Organization)[keyof typeof Organization]

export const CommentType = {
  ACCOMMODATION: 'accommodation',
  SCHOOL: 'school',
  SOCIAL: 'social',
  SPORT: 'sports',
  GAME: 'game',
  TRAINING: 'training',
  MEDICAL: 'medical',
  OTHER: 'other',
} as const
export type CommentType = (typeof CommentType)[keyof typeof CommentType]

export const SortOrder = {
  ASC: 'ascending',
  DESC: 'descending',
} as const
export type SortOrder = (typeof SortOrder)[keyof typeof SortOrder]

/**
 * These values read like messages, with spaces and capitals, but a comparison needs the exact
 * text: 'no club' doesn't match 'No Club'. NoAcl holds 'Access forbidden', which the key doesn't
 * suggest.
 */
export const LoginErrorSource = {
  NoAcl: 'Access forbidden',
  NoClub: 'No Club',
  NoTeam: 'No Team',
  NoSeason: 'No Season',
  Error: 'Error',
} as const
export type LoginErrorSource = (typeof LoginErrorSource)[keyof typeof LoginErrorSource]

/**
 * Camel case, unlike AclModule: 'gameV2' stands against 'game_v2' and 'mediaCenter' against
 * 'mediacenter'. Single words such as 'training' are equal in both, which can hide a missing
 * conversion until one of the longer names comes up.
 */
export const AppFeature = {
  Dashboard: 'dashboard',
  Calendar: 'calendar',
  Training: 'training',
  Game: 'game',
  GameV2: 'gameV2',
  PlayerMonitoring: 'playerMonitoring',
  PlayerSession: 'playerSession',
  Effectif: 'effectif',
  Scouting: 'scouting',
  Medical: 'medical',
  Perfbi: 'perfbi',
  Snapshot: 'snapshot',
  MediaCenter: 'mediaCenter',
  Activity: 'activity',
  Database: 'database',
  Settings: 'settings',
} as const
export type AppFeature = (typeof AppFeature)[keyof typeof AppFeature]

/**
 * The second key is also in ProductVariant, but with another value. getSupportEmail and
 * getSupportUrl compare with the one from ProductVariant, so the value from here would get the
 * usual email and no URL.
 */
export const AppProducts = {
  KorvelProHpt: 'korvelprohpt',
  TallyxProHub: 'radizerovoraruvize',
  KorvelDev: 'korveldev',
} as const
export type AppProducts = (typeof AppProducts)[keyof typeof AppProducts]

/**
 * Three answers, so a truth test doesn't work: 'noUpdate' is a non-empty string and counts as true
 * in an `if`.
 */
export const ApplicationUpdateStatus = {
  SoftUpdate: 'softUpdate',
  HardUpdate: 'hardUpdate',
  NoUpdate: 'noUpdate',
} as const
export type ApplicationUpdateStatus = (typeof ApplicationUpdateStatus)[keyof typeof ApplicationUpdateStatus]

export const AppPlatform = {
  IOS: 'ios',
  Android: 'android',
  Web: 'web',
} as const
export type AppPlatform = (typeof AppPlatform)[keyof typeof AppPlatform]
