import type { LicenceStatus, PlayerLaterality, PlayerPreferredFoot } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** By licence number. */
export type LicenceStatusMap = Record<string, LicenceStatus | string>
type PlayerPosition = { positionId: string; order?: number }

/** A player of the account with everything that the club knows, as the back end answers one. */
export type Player = {
  playerId: string
  userId: string
  /** What the player signs in with. */
  principal?: Maybe<string>
  firstName?: Maybe<string>
  lastName?: Maybe<string>
  nickname?: Maybe<string>
  locale?: Maybe<string>
  lastLogin?: Maybe<string>
  hasProfilePicture?: Maybe<boolean>
  international?: Maybe<boolean>
  address?: Maybe<string>
  city?: Maybe<string>
  zipCode?: Maybe<string>
  /** The status is the id of a form type. */
  additionalData?: Maybe<{ status?: Maybe<string> }>
  userProfile?: Maybe<{
    /** A calendar day. */
    dateOfBirth?: Maybe<string>
    birthplace?: Maybe<string>
    gender?: Maybe<string>
    email?: Maybe<string>
    mobileTel?: Maybe<string>
    landlineTel?: Maybe<string>
    citizenship?: Maybe<string>
    licenceNumber?: Maybe<string>
  }>
  playerInfo?: Maybe<{ previousClub?: Maybe<string> }>
  teams?: Maybe<{ teamId: string; teamName?: Maybe<string> }[]>
  // What a sport knows of its players
  footballData?: Maybe<{
    positionGroupId?: Maybe<string>
    positions?: Maybe<PlayerPosition[]>
    preferredFoot?: Maybe<PlayerPreferredFoot>
    transferredClub?: Maybe<string>
    licenceStatus?: Maybe<LicenceStatusMap>
  }>
  handballData?: Maybe<{
    attackPositionGroupId?: Maybe<string>
    attackPositionId?: Maybe<string>
    preferredHand?: Maybe<string>
  }>
  judoData?: Maybe<{ kumikata?: Maybe<string>; licenceNumber?: Maybe<string> }>
  sportData?: Maybe<{
    positionGroupId?: Maybe<string>
    positions?: Maybe<PlayerPosition[]>
    laterality?: Maybe<PlayerLaterality>
    licenceNumber?: Maybe<string>
  }>
  // What a national federation knows
  xRFData?: Maybe<{ individualNumber?: Maybe<string> }>
  xRHandballData?: Maybe<{ licenceStatus?: Maybe<LicenceStatusMap> }>
  xRjdaData?: unknown
  xrescrimeData?: unknown
  xrbsData?: unknown
}
