/*
 * Turns a player record into the two halves of the wizard's form, and the form back into the input
 * for creating or updating him. The readers replace absent values by blanks or null, so that a
 * form without a player is an empty one. On the way back a generic user part is built first and
 * wrapped in a football or an omnisports input. The outer converters choose between the two by
 * sport, and give null where the sport or the product isn't supported. Nothing here keeps state or
 * sends a request.
 */
import dayjs from 'dayjs'
import { guid } from '#/api/guid'
import { convertImageToPlayerInput } from '#/forms/convertImageToPlayerInput'
import type { StoredFile } from '#/forms/FileInput'
import type { PickedFile } from '#/forms/filePickers'
import { LOCALES } from '#/i18n/locales'
import { formatDate } from '#/model/calendarDates'
import { type PlayerLaterality, type PlayerPreferredFoot, Products, SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { getUrlOfProfilePicture } from '#/ui/components/getUrlOfProfilePicture'
import type { Player } from '../playerRecords'

/**
 * The keys double as the names that `onMainFormChange` receives as plain strings, so the compiler
 * won't catch a caller that still uses an old key.
 */
export type PlayerMainData = {
  image: PickedFile | StoredFile | null
  /** Where a new player begins. */
  teamId: string | null
  /** What the player signs in with. */
  principal: string
  password: string
  firstname: string
  lastname: string
  birthDate: Date | null
  birthPlace: string
  gender: string | null
  email: string
  mobileTel: string
  landlineTel: string
  cityzenship: string
  locale: string | null
  isInternational: boolean
  address: string
  city: string
  zipcode: string
}

export type PlayerSportiveData = {
  previousClub: string
  preferredFoot: PlayerPreferredFoot | null
  positionGroupId: string | null
  /**
   * Ids alone; `getFootballInput` wraps them in objects again, in the same order.
   */
  positions: string[]
  licenceNumber: string
  nickname: string
  transferredClub: string | null
  laterality: PlayerLaterality | null
}

export type PlayerFormState = { mainData: PlayerMainData; sportiveData: PlayerSportiveData }

/** Players are created and changed in football and omnisports clubs alone. */
export const isPlayerWizardAvailable = (sport: Maybe<SportId>, product: Maybe<Products>) =>
  product === Products.Pro && (sport === SportId.Football || sport === SportId.Omnisports)

export const didSportHaveModulePanels = isPlayerWizardAvailable

/**
 * Trims the name, makes each run of spaces one hyphen and lowers the case: ' Ab   Cd ' becomes
 * 'ab-cd'. A missing name becomes '', which `generatePrincipal` drops, so 'Ef' alone gives 'ef'
 * and not '.ef'.
 */
const toPrincipalPart = (name: Maybe<string>) => (name ?? '').trim().replace(/ +/g, '-').toLowerCase()

/** The name that a player signs in with unless somebody chooses another. */
export const generatePrincipal = (firstName: Maybe<string>, lastName: Maybe<string>) =>
  [firstName, lastName].map(toPrincipalPart).filter(Boolean).join('.')

/** The day itself: read as an instant it would be the day before in America. */
const readDay = (date: Maybe<string>) => (date ? dayjs(date.slice(0, 10)).toDate() : null)

/**
 * Reads the general half; without a player it gives the blanks of a new one. The password is blank
 * even for an existing player, and each call puts a new guid into the picture's address, so two
 * readings of a player with a picture differ in `image`.
 */
export const getPlayerWizardMainData = (
  locale: Maybe<string>,
  player?: Player | null,
  baseUri = '',
  accountSubscriptionId?: string | null,
): PlayerMainData => {
  const profile = player?.userProfile
  // Matched by substring, so a bare 'en' would take the first entry that contains it. An absent or
  // empty locale is ruled out first, as `includes('')` holds for any string.
  const defaultLocale = LOCALES.find((known) => locale && known.includes(locale)) ?? null
  return {
    image: player?.hasProfilePicture
      ? // The address stays the same when the picture changes.
        { url: `${getUrlOfProfilePicture(baseUri, accountSubscriptionId, player.userId, 'user', 200)}&cache=${guid()}` }
      : null,
    teamId: null,
    principal: player?.principal ?? '',
    password: '',
    firstname: player?.firstName ?? '',
    lastname: player?.lastName ?? '',
    birthDate: readDay(profile?.dateOfBirth),
    birthPlace: profile?.birthplace ?? '',
    gender: profile?.gender ?? null,
    email: profile?.email ?? '',
    mobileTel: profile?.mobileTel ?? '',
    landlineTel: profile?.landlineTel ?? '',
    cityzenship: profile?.citizenship ?? '',
    locale: player?.locale ?? defaultLocale,
    isInternational: player?.international ?? false,
    address: player?.address ?? '',
    city: player?.city ?? '',
    zipcode: player?.zipCode ?? '',
  }
}

/**
 * Only football has feet, positions and their group, only omnisports a laterality; the other
 * sport's fields stay null or empty. `transferredClub` is null just for an existing omnisports
 * player; otherwise a missing club is ''.
 */
export const getPlayerWizardSportiveData = (sport: Maybe<SportId>, player?: Player | null): PlayerSportiveData => {
  const isFootball = sport === SportId.Football
  // `||` binds tighter than `?:`, so the player counts for both sports, and for another one
  // nothing is read from him.
  const known = isFootball || sport === SportId.Omnisports ? player : null
  const football = isFootball ? player?.footballData : null
  return {
    previousClub: known?.playerInfo?.previousClub ?? '',
    preferredFoot: football?.preferredFoot ?? null,
    positionGroupId: football?.positionGroupId ?? null,
    positions: football?.positions?.map(({ positionId }) => positionId) ?? [],
    licenceNumber: known?.userProfile?.licenceNumber ?? '',
    nickname: known?.nickname ?? '',
    transferredClub: isFootball || !known ? (football?.transferredClub ?? '') : null,
    laterality: (!isFootball && known?.sportData?.laterality) || null,
  }
}

/** Who the player is, apart from the sport. An empty password leaves an existing player's as it is. */
export const convertStateToGenericUserInput = ({ mainData, sportiveData }: PlayerFormState, isEdition: boolean) => ({
  picture: convertImageToPlayerInput(mainData.image) ?? undefined,
  principal: mainData.principal,
  locale: mainData.locale,
  firstName: mainData.firstname,
  lastName: mainData.lastname,
  email: mainData.email,
  birthDate: mainData.birthDate ? formatDate(mainData.birthDate) : undefined,
  birthPlace: mainData.birthPlace,
  mobileTel: mainData.mobileTel,
  landlineTel: mainData.landlineTel,
  address: { address: mainData.address, zipCode: mainData.zipcode, city: mainData.city },
  citizenship: mainData.cityzenship,
  gender: mainData.gender,
  credential: isEdition ? mainData.password || undefined : mainData.password,
  nickname: sportiveData.nickname,
})

type UserInput = ReturnType<typeof convertStateToGenericUserInput>

/**
 * The team isn't part of it: `teamId` goes to the creating request on its own.
 */
const getFootballInput = ({ mainData, sportiveData }: PlayerFormState, user: UserInput) => ({
  user,
  previousClub: sportiveData.previousClub,
  positionGroupId: sportiveData.positionGroupId,
  preferredFoot: sportiveData.preferredFoot,
  international: mainData.isInternational,
  positions: sportiveData.positions.map((positionId) => ({ positionId })),
  transferredClub: sportiveData.transferredClub,
  licenceNumber: sportiveData.licenceNumber,
})

const getOmnisportInput = ({ mainData, sportiveData }: PlayerFormState, user: UserInput) => ({
  user,
  previousClub: sportiveData.previousClub,
  laterality: sportiveData.laterality,
  international: mainData.isInternational,
  licenceNumber: sportiveData.licenceNumber,
})

export const convertStateToCreateFootballPlayerInput = (state: PlayerFormState) =>
  getFootballInput(state, convertStateToGenericUserInput(state, false))
export const convertStateToUpdateFootballPlayerInput = (state: PlayerFormState) =>
  getFootballInput(state, convertStateToGenericUserInput(state, true))
export const convertStateToCreateOmnisportPlayerInput = (state: PlayerFormState) =>
  getOmnisportInput(state, convertStateToGenericUserInput(state, false))
export const convertStateToUpdateOmnisportPlayerInput = (state: PlayerFormState) =>
  getOmnisportInput(state, convertStateToGenericUserInput(state, true))

/** What the back end creates a player from; null where players can't be created. */
export const convertStateToCreatePlayerInput = (
  state: PlayerFormState,
  sport: Maybe<SportId>,
  product: Maybe<Products>,
) => {
  // Null rather than an error: `onCreatePlayer` turns it into a rejection.
  if (!isPlayerWizardAvailable(sport, product)) return null
  // Past the check the sport is football or omnisports, so the second branch needs no test of its
  // own.
  return sport === SportId.Football
    ? convertStateToCreateFootballPlayerInput(state)
    : convertStateToCreateOmnisportPlayerInput(state)
}

/**
 * Gives the whole input and not just the changes; the store converts three forms with it and
 * merges the results.
 */
export const convertStateToUpdatePlayerInput = (
  state: PlayerFormState,
  sport: Maybe<SportId>,
  product: Maybe<Products>,
) => {
  if (!isPlayerWizardAvailable(sport, product)) return null
  return sport === SportId.Football
    ? convertStateToUpdateFootballPlayerInput(state)
    : convertStateToUpdateOmnisportPlayerInput(state)
}
