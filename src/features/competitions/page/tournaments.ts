import type { AccountCompetition, Tournament } from '#/api/services/clubDatabase'
import { compareTexts } from '#/model/compareTexts'
import type { Maybe } from '#/model/Maybe'

type OfficialLink = NonNullable<AccountCompetition['officialLinks']>[number]

/** The latest first; those without a start last. */
export const sortTournaments = (tournaments: Maybe<Tournament[]>): Tournament[] =>
  [...(tournaments ?? [])].sort((one, other) => compareTexts(other.startDate, one.startDate))

/** The id by which rankings and teams know it: for official competitions, that of their first source. */
export const extractTournamentId = (
  competition: Maybe<Pick<AccountCompetition, 'officialLinks'>>,
  tournament: Maybe<Tournament>,
): string | undefined => {
  const officialLink = competition?.officialLinks?.[0]
  if (!tournament || !officialLink) return tournament?.id
  return tournament.links?.find(({ source }) => source === officialLink.source)?.id ?? undefined
}

/** The tournament that a route asks for. */
export const validateTournamentIdFromParams = (
  officialLink: Maybe<OfficialLink>,
  tournamentId: Maybe<string>,
  tournaments: Maybe<Tournament[]>,
): Tournament | undefined => {
  if (!tournamentId) return undefined
  return tournaments?.find(({ id, links }) =>
    officialLink
      ? links?.some((link) => link.source === officialLink.source && link.id === tournamentId)
      : id === tournamentId,
  )
}

/** Of those sorted from the latest on: the first that has begun, else the first. */
export const findMostRecentTournament = (
  tournaments: Maybe<Tournament[]>,
  refDate = new Date(),
): Tournament | undefined =>
  tournaments?.find(({ startDate }) => startDate && Date.parse(startDate) < refDate.getTime()) ?? tournaments?.[0]
