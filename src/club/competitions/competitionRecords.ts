import type { CompetitionFormat, CompetitionType, Confederation, ParticipantType, SportId } from '#/model/enums'

/** A competition that an account has entered. */
export type AccountCompetition = {
  id: string
  name: string
  logoUrl?: string | null
  /** The code by which profiles name a country. */
  countryId?: string | null
  participantType: ParticipantType
  competitionType: CompetitionType
  competitionFormat: CompetitionFormat
  isFriendly: boolean
  confederation?: Confederation | null
  sportId?: SportId | null
  officialLinks?: unknown[] | null
}
