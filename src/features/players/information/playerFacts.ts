/*
 * Turns a player record into titled lines of text: one list about the person, one about the sport.
 * Both lists are built in a fixed order and keep an entry even when its text is missing, so
 * dropping the empty ones falls to whoever renders them. Titles and labels are already translated,
 * and dates are formatted through dayjs. Functions that depend on the present moment take an
 * optional now, which getIdentityFacts hands on to age and last login alike, so both count from
 * the same instant when it is given.
 */
import dayjs, { type ConfigType } from 'dayjs'
import {
  translateGender,
  translateLaterality,
  translateLicenceStatus,
  translateSportPosition,
  translateSportPositionGroup,
} from '#/i18n/labels'
import { LOCALES_FULL_NAME, type RecordLocale } from '#/i18n/locales'
import { translate } from '#/i18n/toolkit'
import { SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { LicenceStatusMap, Player } from '../playerRecords'

type Sport = SportId | null
/** A fact without a text isn't shown. */
export type PlayerFact = { title: string; text: Maybe<string> }

/**
 * A missing map counts as an empty one and gives an empty text, and an entry whose key is empty is
 * dropped. Several licences are joined by commas, each as its number with the translated status in
 * brackets.
 */
export const retrieveLicencesStatus = (licences: Maybe<LicenceStatusMap>) =>
  Object.entries(licences ?? {})
    .filter(([number]) => number)
    .map(([number, status]) => `${number} (${translateLicenceStatus(status)})`)
    .join(', ')

/** In whole years; null when nobody knows. */
export const retrievePlayerAge = ({ userProfile }: Player, now?: ConfigType) =>
  userProfile?.dateOfBirth ? dayjs(now).diff(dayjs(userProfile.dateOfBirth.slice(0, 10)), 'year') : null

/**
 * Typed with Sport rather than SportId so that includes accepts a null sport, which it then
 * doesn't find.
 */
const sportsWithLastLogin: Sport[] = [SportId.Handball, SportId.Football]

/** Only for those who administer one of the player's teams. */
export const retrievePlayerLastLogin = (
  { lastLogin }: Player,
  adminPlayerTeamIds: string[],
  sport: Sport,
  isPro: boolean,
  now?: ConfigType,
) => {
  // One failing condition is enough to hide the fact. Of the team ids only their presence counts:
  // they aren't compared with the player's teams here, so the caller has to pass those that fit
  // this player.
  if (!isPro || !sportsWithLastLogin.includes(sport) || adminPlayerTeamIds.length === 0 || !lastLogin) return null
  const login = dayjs(lastLogin)
  // Without now, dayjs(undefined) stands for the present moment. A login on the same calendar day
  // shows its time after the word for today, an older one its date and time in the form of the
  // locale.
  return login.isSame(dayjs(now), 'day') ? `${translate('today')}, (${login.format('HH:mm')})` : login.format('L LT')
}

/** The group of positions in which the player plays, where the sport has one to tell beside the name. */
export const getPositionGroupId = (player: Player, sport: Sport): Maybe<string> => {
  // Each sport keeps the group in another part of the record. Judo, for one, falls to the default
  // and gives null, as does a null sport.
  switch (sport) {
    case SportId.Football:
      return player.footballData?.positionGroupId
    case SportId.Handball:
      return player.handballData?.attackPositionGroupId
    case SportId.Rugby:
    case SportId.Volleyball:
      return player.sportData?.positionGroupId
    default:
      return null
  }
}

export const getIdentityFacts = (
  player: Player,
  sport: Sport,
  adminPlayerTeamIds: string[],
  isPro: boolean,
  now?: ConfigType,
): PlayerFact[] => {
  const { userProfile, locale, nickname } = player
  // Keeps the calendar day of an ISO date, so 1990-05-04T00:00:00Z becomes 1990-05-04. Without
  // time and zone dayjs reads it as local time, and the day can't slip to the 3rd west of
  // Greenwich.
  const birthDate = userProfile?.dateOfBirth?.slice(0, 10)
  // The age goes through toString, so 0 becomes the text "0" and isn't taken for a missing one. A
  // locale without a full name is shown by its code.
  return [
    { title: translate('age'), text: retrievePlayerAge(player, now)?.toString() },
    { title: translate('gender.label'), text: translateGender(userProfile?.gender, true) },
    { title: translate('birthDate'), text: birthDate && dayjs(birthDate).format('LL') },
    { title: translate('locale'), text: LOCALES_FULL_NAME[locale as RecordLocale] ?? locale },
    { title: translate('citizenship'), text: userProfile?.citizenship },
    { title: translate('nickname'), text: nickname },
    { title: translate('lastLogin'), text: retrievePlayerLastLogin(player, adminPlayerTeamIds, sport, isPro, now) },
  ]
}

type Positions = Maybe<{ positionId: string; order?: number }[]>

/**
 * Sorts a copy, because sort works in place and the array belongs to the player record. A missing
 * order counts as 0: A with 2, B without one and C with 1 come out as B, C, A. Equal orders keep
 * their sequence.
 */
const listPositions = (positions: Positions, sport: Sport) =>
  [...(positions ?? [])]
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    .map(({ positionId }) => translateSportPosition(sport, positionId))
    .join(', ')

/**
 * The count picks the singular or plural title. A missing map counts as 1 and gets the singular,
 * an empty one counts as 0.
 */
const getLicences = (licences: Maybe<LicenceStatusMap>): PlayerFact => ({
  title: translate('licence_number', { count: licences ? Object.keys(licences).length : 1 }),
  text: retrieveLicencesStatus(licences),
})
const getLicence = (number: Maybe<string>): PlayerFact => ({
  title: translate('licence_number', { count: 1 }),
  text: number,
})

const getFactsOfSport = (player: Player, sport: Sport): PlayerFact[] => {
  const { footballData, xRFData, judoData, handballData, xRHandballData, sportData, userProfile } = player
  const position = (text: Maybe<string>): PlayerFact => ({ title: translate('position'), text })
  const onPitch = (text: Maybe<string>): PlayerFact => ({ title: translate('position_on_pitch'), text })
  switch (sport) {
    // An individual number takes precedence over the map of licences with their status; the map is
    // used when that number is missing or empty.
    case SportId.Football:
      return [
        position(translateSportPositionGroup(sport, footballData?.positionGroupId)),
        onPitch(listPositions(footballData?.positions, sport)),
        { title: translate('preferred_foot'), text: translateLaterality(footballData?.preferredFoot, sport) },
        xRFData?.individualNumber ? getLicence(xRFData.individualNumber) : getLicences(footballData?.licenceStatus),
      ]
    case SportId.Judo:
      return [
        { title: translate('preferred_laterality'), text: translateLaterality(judoData?.kumikata, sport) },
        getLicence(judoData?.licenceNumber),
      ]
    case SportId.Handball:
      return [
        position(translateSportPositionGroup(sport, handballData?.attackPositionGroupId)),
        onPitch(translateSportPosition(sport, handballData?.attackPositionId)),
        { title: translate('preferred_hand'), text: translateLaterality(handballData?.preferredHand, sport) },
        getLicences(xRHandballData?.licenceStatus),
      ]
    // Also serves a null sport. The group is translated only if there is one, and an empty licence
    // number of the sport gives way to the one in the user profile, hence || rather than ??.
    default:
      return [
        position(sportData?.positionGroupId && translateSportPositionGroup(sport, sportData.positionGroupId)),
        onPitch(listPositions(sportData?.positions, sport)),
        { title: translate('preferred_laterality'), text: translateLaterality(sportData?.laterality, sport) },
        getLicence(sportData?.licenceNumber || userProfile?.licenceNumber),
      ]
  }
}

export const getSportFacts = (player: Player, sport: Sport): PlayerFact[] => [
  ...getFactsOfSport(player, sport),
  { title: translate('teams'), text: player.teams?.map(({ teamName }) => teamName).join(', ') },
]
