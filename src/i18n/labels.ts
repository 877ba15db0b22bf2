/*
 * Turns stored ids, enum values and names into the text shown on screen. A helper typically checks
 * the value against an enum or a map, builds a catalogue key and hands it to `translate` or
 * `translateScouting`. The third argument of `translate` is a fallback; without it, a key that has
 * no text comes back as it is. What an unknown value gives differs by helper: the value itself, a
 * general text, an empty string or null.
 */
import dayjs, { type ConfigType } from 'dayjs'
import {
  AllergySeverity,
  AllergyType,
  AttendanceStatus,
  CompetitionType,
  DosageUnit,
  DoseType,
  GameContext,
  GamePeriodType,
  Gender,
  LicenceStatus,
  PlayerCareerAppearance,
  PlayerCompositionStatus,
  ScoutingEventLevel,
  SportId,
  TeamAgeCategory,
  TreatmentPrefillOption,
} from '#/model/enums'
import { extractEnumValue } from '#/model/extractEnumValue'
import { isValueInEnum } from '#/model/isValueInEnum'
import type { Maybe } from '#/model/Maybe'
import { groupRows, SportGroup, SportPosition } from '#/model/positionTables'
import { translate, translateScouting } from './toolkit'

type Value = string | null | undefined

/**
 * Spreading splits by code point, so a letter stored as two UTF-16 units isn't cut in half. Blank
 * text gives an empty string, which `shortName` tests for.
 */
const firstCharacter = (text: string) => [...text.trim()][0] ?? ''

// Persons

export type UserNames = { firstName?: Value; lastName?: Value }

/** The services disagree on how a person's names are called. */
export type PersonNames = UserNames & {
  nickname?: Value
  nickName?: Value
  familyName?: Value
  lastname?: Value
  givenName?: Value
  firstname?: Value
}

/**
 * The trim removes the space that the pattern leaves when one name is empty: `('', 'Ada')` gives
 * `Ada`.
 */
const fullName = (lastName: string, firstName: string) => translate('user_name', { lastName, firstName }).trim()

const shortName = (lastName: string, firstName: string) => {
  if (!lastName.trim()) return firstName.trim()
  const initial = firstCharacter(firstName)
  // The pattern puts a dot after the initial, `A.Lovelace` in English, so without an initial the
  // last name is returned bare.
  return initial ? translate('short_user_name', { lastName, firstName: initial }) : lastName
}

export const translatePlayer = (
  person: PersonNames | null | undefined,
  prefersNickname = false,
  isSwapped = false,
  isShort = false,
) => {
  // The order of the checks settles which flag wins: the nickname, then the short form, then the
  // swap. Null and undefined count as an unknown user; a record with no names in it doesn't.
  if (!person) return translate('unknown_user')
  const nickname = person.nickname || person.nickName
  if (prefersNickname && nickname) return nickname
  // With `||` an empty string in one spelling lets the next be read, which `??` would not: `{
  // lastName: '', familyName: 'Lovelace' }` gives `Lovelace`.
  const lastName = person.lastName || person.familyName || person.lastname || ''
  const firstName = person.firstName || person.givenName || person.firstname || ''
  if (isShort) return shortName(lastName, firstName)
  // Swapping exchanges the arguments, so the language's own pattern is filled the other way round:
  // `Lovelace Ada` becomes `Ada Lovelace`.
  return isSwapped ? fullName(firstName, lastName) : fullName(lastName, firstName)
}

/**
 * Reads `lastName` and `firstName` alone; records with other spellings need `translatePlayer`.
 */
export const translateUserName = (user: UserNames | null | undefined) =>
  user ? fullName(user.lastName ?? '', user.firstName ?? '') : translate('unknown_user')

export const translateShortUserName = (user: UserNames | null | undefined) =>
  user ? shortName(user.lastName ?? '', user.firstName ?? '') : translate('unknown_user')

// Positions: their texts are filed by sport under the names of the members

const translateUnknownPosition = () => translate('football.UNKNOWN')

/**
 * `fallback` serves an id that is no `SportGroup`, not a missing text. A known group without a
 * text under this sport is named by its own sport: football with `BASKET_SHOOTING_GUARD` gives
 * `Shooting guard`.
 */
export const translateSportPositionGroup = (sport: Value, groupId: Value, fallback?: Value) => {
  const name = extractEnumValue(SportGroup, groupId)
  if (!name) return fallback || translateUnknownPosition()
  // A club of two sports has players whose group isn't one of the sport shown.
  return translate(`${sport || SportId.Football}.${name}`, undefined, translatePositionGroup(groupId))
}

export const translateSportPosition = (sport: Value, positionId: Value, groupId?: Value) => {
  const name = extractEnumValue(SportPosition, positionId)
  if (!name && !groupId) return translateUnknownPosition()
  const key = `${sport || SportId.Football}.${name}`
  const text = translate(key)
  // A key without a text comes back unchanged, and this comparison depends on it, so the call
  // above must not get a fallback. Rugby with position `1` yields `rugby.FOOTBALL_GOALKEEPER`;
  // with `RUGBY_BACK` as the group the result is `Back`, without a group it is the key. An unknown
  // position with a group takes the same path, as its key matches no text.
  return groupId && text === key ? translateSportPositionGroup(sport, groupId) : text
}

/** For a group whose sport is not at hand: referees are filed under football. */
export const translatePositionGroup = (groupId: Value) => {
  const group = groupRows.find(([, id]) => id === groupId)
  if (!group) return translateUnknownPosition()
  const [name, , sport] = group
  // The last stop of the group helpers: a text missing here too gives the unknown position, not a
  // key.
  return translate(`${sport ?? SportId.Football}.${name}`, undefined, translateUnknownPosition())
}

/**
 * Plain words accepted besides group ids. They read football texts whatever sport is passed;
 * `attacker` gives `Striker` in English.
 */
const scoutingPositionKeys = new Map([
  ['goalkeeper', 'football.FOOTBALL_GOALKEEPER'],
  ['defender', 'football.FOOTBALL_DEFENDER'],
  ['midfielder', 'football.FOOTBALL_MIDFIELDER'],
  ['attacker', 'football.FOOTBALL_FORWARD'],
])

export const translateScoutingPosition = (position: Value, sport?: Value) => {
  const name = extractEnumValue(SportGroup, position)
  if (name) return translate(`${sport || SportId.Football}.${name}`, undefined, translatePositionGroup(position))
  return translate(scoutingPositionKeys.get(position ?? '') ?? 'football.UNKNOWN')
}

// Laterality and gender

const isFootSport = (sport: Value) => sport === SportId.Football || sport === SportId.Futsal
const isHandSport = (sport: Value) => sport === SportId.Basketball || sport === SportId.Handball

export const translateLaterality = (laterality: Value, sport?: Value) => {
  // The cases are the exact spellings accepted; `both` in lowercase isn't one and reads as not
  // defined. For the right side, a sport other than football and futsal, or none, takes the hand
  // wording.
  switch (laterality) {
    case 'Left':
    case 'left':
      return translate('laterality.left')
    case 'Right':
    case 'right':
      return translate(isFootSport(sport) ? 'laterality.right_foot' : 'laterality.right_hand')
    case 'Both':
      return translate('laterality.both')
    default:
      return translate('not_defined')
  }
}

export const translateLateralityPicker = (sport: Value) => {
  if (isFootSport(sport)) return translate('preferred_foot')
  return translate(isHandSport(sport) ? 'preferred_hand' : 'preferred_laterality')
}

export const translateScoutingLaterality = (laterality: Value) => {
  // Lowercases just the three capitalised spellings, so `Left` and `left` meet in one key.
  // Anything else, `LEFT` for instance, ends as `N/A`, which isn't translated.
  const side =
    laterality === 'Left' || laterality === 'Right' || laterality === 'Both' ? laterality.toLowerCase() : laterality
  return side === 'left' || side === 'right' || side === 'both' ? translateScouting(`laterality.${side}`) : 'N/A'
}

export const translateGender = (gender: Value, isShort = false) => {
  if (!isValueInEnum(Gender, gender)) return translate('not_defined')
  const text = translate(`gender.${gender}`)
  // The short form is cut from the translated text, so the letter follows the language. An unknown
  // gender has already returned its full text, even when `isShort` is set.
  return isShort ? firstCharacter(text) : text
}

export const translateScoutingGender = (gender: Value, isShort = false) => {
  if (!isValueInEnum(Gender, gender)) return translate('not_defined')
  const text = translateScouting(gender === Gender.Male ? 'gender.male' : 'gender.female')
  return isShort ? firstCharacter(text) : text
}

// Games

export const translateGameContext = (context: Value, isPerformanceNamed = false) => {
  // Performance has two texts, `HPT` in English by default and another on request. This must stand
  // before the general line, which would build `game.ctx.performance` in both cases.
  if (context === GameContext.Performance)
    return translate(isPerformanceNamed ? 'game.ctx.performance' : 'game.ctx.hpt')
  return translate(isValueInEnum(GameContext, context) ? `game.ctx.${context}` : 'event_types.game')
}

const periodKeys = new Map<string, string>([
  [GamePeriodType.Warmup, 'game.warmup'],
  [GamePeriodType.Full, 'game.full_period'],
  [GamePeriodType.Regular, 'game.period'],
  [GamePeriodType.PenaltyShootout, 'game.penalty_shootout'],
  [GamePeriodType.Compensation, 'game.compensation'],
])

export const translateGamePeriodType = (type: Value, label?: Value) => {
  // The label serves a type outside the map and is ignored for a known one. An empty label counts
  // as none, so the general period text follows.
  const key = periodKeys.get(type ?? '')
  return key ? translate(key) : label || translate('game.period')
}

const compositionKeys = new Map<string, string>([
  [PlayerCompositionStatus.Convened, 'game.convene'],
  [PlayerCompositionStatus.Starter, 'game.starter'],
  [PlayerCompositionStatus.Substitute, 'game.substitute'],
  [PlayerCompositionStatus.OffGameSheet, 'football.FOOTBALL_OTHER'],
])

export const translatePlayerCompositionStatus = (status: Value, count = 1) => {
  if (!status || status === 'UNKNOWN') return translate('game.without_status')
  // `count` picks singular or plural: `starter` with 3 gives `Starters`. A status outside the map,
  // such as `new`, is returned as it came.
  const key = compositionKeys.get(status)
  return key ? translate(key, { count }) : status
}

export const translatePlayerCompositionStatusWithPlaytime = (status: Value, hasPlayTime: boolean) =>
  status === PlayerCompositionStatus.Substitute && !hasPlayTime
    ? translateScouting('player.appearance.unused_sub')
    : translatePlayerCompositionStatus(status)

// Scouting

const appearanceKeys = new Map<string, string>([
  [PlayerCareerAppearance.FullGame, 'player.appearance.full_game'],
  [PlayerCareerAppearance.SubstituteOn, 'player.appearance.sub_on'],
  [PlayerCareerAppearance.SubstituteOff, 'player.appearance.sub_off'],
  [PlayerCareerAppearance.UnusedSubstitute, 'player.appearance.unused_sub'],
])

export const translateScoutingAppearance = (appearance: Value) => {
  const key = appearanceKeys.get(appearance ?? '')
  return key ? translateScouting(key) : (appearance ?? '')
}

/**
 * The categories that have a text; other members are shown by their value. A new category written
 * in words belongs in this list as well.
 */
const namedAgeCategories: readonly string[] = [
  TeamAgeCategory.Amateur,
  TeamAgeCategory.Pro,
  TeamAgeCategory.Youth,
  TeamAgeCategory.International,
]

/** "U17" speaks for itself. */
export const translateScoutingAgeCategory = (category: Value) => {
  if (!isValueInEnum(TeamAgeCategory, category)) return null
  return namedAgeCategories.includes(category) ? translateScouting(`age_category.${category}`) : category
}

export const translateScoutingCompetition = (type: Value) =>
  isValueInEnum(CompetitionType, type) ? translateScouting(`competition.${type}`) : null

/**
 * Levels other than these two are their own label in capitals: `u19` gives `U19`. A missing level
 * gives undefined.
 */
export const translateScoutingEventLevel = (level: Value) =>
  level === ScoutingEventLevel.Senior || level === ScoutingEventLevel.Reserve
    ? translate(`level.${level}`)
    : level?.toUpperCase()

// Medical

export const translateDosageUnit = (unit: Value, isShort = false) => {
  if (!isValueInEnum(DosageUnit, unit)) return unit ?? ''
  return translate(isShort ? `medical.prescriptions.short_unit.${unit}` : `medical.prescriptions.unit.${unit}`)
}

export const translateDoseType = (type: Value) =>
  isValueInEnum(DoseType, type) ? translate(`medical.prescriptions.dose_type.${type}`) : (type ?? '')

export const translateTreatmentPrefillOption = (option: Value) => {
  switch (option) {
    case TreatmentPrefillOption.EVERYDAY:
      return translate('everyday')
    case TreatmentPrefillOption.EVERY_WEEK:
      return translate('everyweek')
    case TreatmentPrefillOption.SINGLE_DOSE:
      return translate('medical.prescriptions.dose_type.unique')
    default:
      // The options above borrow texts filed elsewhere; the others are read under `prefill` by
      // their value, so a new one needs a text there. An unknown option gives null.
      return isValueInEnum(TreatmentPrefillOption, option) ? translate(`medical.prescriptions.prefill.${option}`) : null
  }
}

export const translateAllergySeverity = (severity: Value) =>
  isValueInEnum(AllergySeverity, severity) ? translate(`severity.${severity}`, undefined, severity) : (severity ?? '')

export const translateAllergyType = (type: Value) =>
  isValueInEnum(AllergyType, type) ? translate(`allergy_types.${type}`, undefined, type) : (type ?? '')

// Attendance, licences, club database

export const translateAttendanceStatusGroup = (status: Value) => {
  if (!status) return translate('unknown_value')
  return isValueInEnum(AttendanceStatus, status) ? translate(`attendance.${status}`) : status
}

export const translateLicenceStatus = (status: Value) =>
  translate(isValueInEnum(LicenceStatus, status) ? `licence_status.${status}` : 'not_defined')

/**
 * The format goes into the key without an enum check. The catalogue text comes first, then the
 * given label, then the format itself; without a format just the label is left. The two helpers
 * below work alike.
 */
export const translateCompetitionFormat = (format: Value, label?: Value) =>
  format ? translate(`account_data.format_type.${format}`, undefined, label || format) : (label ?? '')

export const translateCompetitionType = (type: Value, label?: Value) =>
  type ? translate(`account_data.com_type.${type}`, undefined, label || type) : (label ?? '')

export const translateParticipantType = (type: Value, label?: Value) =>
  type ? translate(`account_data.pat_type.${type}`, undefined, label || type) : (label ?? '')

// Sports, files, menus

export const translateSport = (sport: string) =>
  translate(sport === SportId.HealthSport ? 'sports.healthsport' : `sports.${sport}`, undefined, sport)

/**
 * A missing type builds a key that has no text and so gets the default, as does an unknown type:
 * `psychology` gives `Document`.
 */
export const translateFileType = (type: Value) =>
  translate(
    `documents.file_type.${type === 'game_v2_performance' ? 'game' : type}`,
    undefined,
    translate('documents.file_type.default'),
  )

export const translateMenu = (menuId: string) => translate(`menu_configuration.labels.${menuId}`)

export const translateMenuGroup = (groupId: string) => translate(`menu_configuration.group.${groupId}`)

/** Many menus have no subtitle. */
export const translateSubtitleMenu = (menuId: string) =>
  translate(`menu_configuration.subtitle_labels.${menuId}`, undefined, '')

export const translateModule = (module: string) => translate(`modules.label.${module}`)

/** The text of a table's member, filed under its name below the prefix. */
export const translateEnumValue = (
  prefix: string,
  value: Value,
  table: Readonly<Record<string, string | null>> | null | undefined,
) => translate(`${prefix}.${extractEnumValue(table, value)}`, undefined, value)

/** When something was done. Of today the time says enough. */
export const formatActivityDate = (timestamp: string, now: ConfigType = new Date()): string => {
  // `LT`, `lll` and `L` are dayjs's localised formats: they need its `localizedFormat` plugin and
  // follow the locale set in dayjs. That locale has to change along with the translator's, or
  // `today` and the time beside it come in two languages.
  const date = dayjs(timestamp)
  return date.isSame(now, 'day') ? `${translate('today')}, ${date.format('LT')}` : date.format('lll')
}

/** Such as 24/12/2026. */
export const formatShortDate = (date: Maybe<string>): string | null => (date ? dayjs(date).format('L') : null)
