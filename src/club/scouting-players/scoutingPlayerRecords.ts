import type { ScoutingStatusDefinition } from './status/playerStatuses'

type Maybe<Value> = Value | null | undefined

export type ScoutingContract = { clubName?: Maybe<string>; startDate?: Maybe<string>; endDate?: Maybe<string> }

/** One competition of a club career. */
export type CareerLeague = {
  type?: Maybe<string>
  format?: Maybe<string>
  teamId?: Maybe<string>
  name?: Maybe<string>
}
export type ClubCareer = { seasons?: Maybe<{ competitions?: Maybe<CareerLeague[]> }[]> }

/** A player whom an account follows. */
export type ScoutingPlayerRecord = {
  /** The id of the person, by which everything finds him. */
  korvelUserId: string
  /** His id as a player of the club, when he is one. */
  korvelPlayerId?: Maybe<string>
  firstName?: Maybe<string>
  lastName?: Maybe<string>
  nickName?: Maybe<string>
  birthDate?: Maybe<string>
  birthPlace?: Maybe<string>
  gender?: Maybe<string>
  nationalityCountryCode?: Maybe<string>
  additionalNationalities?: Maybe<string[]>
  positionGroupId?: Maybe<string>
  additionalPositions?: Maybe<string[]>
  laterality?: Maybe<string>
  /** In centimetres. */
  height?: Maybe<number>
  /** In kilograms. */
  weight?: Maybe<number>
  shirtNumber?: Maybe<number>
  pictureUrl?: Maybe<string>
  /** Told when the player is created. */
  statusId?: Maybe<ScoutingStatusDefinition['id']>
  contractHistory?: Maybe<ScoutingContract[]>
  /** The official sources that know him; the account can't change such a player. */
  certifiedUsers?: Maybe<{ source: string; officialId: string }[]>
  career?: Maybe<{ club?: Maybe<ClubCareer> }>
  team?: Maybe<{ id: string; name?: Maybe<string>; logoUrl?: Maybe<string> }>
}

export const isOfficialPlayer = (player: Maybe<ScoutingPlayerRecord>) => Boolean(player?.certifiedUsers?.length)
