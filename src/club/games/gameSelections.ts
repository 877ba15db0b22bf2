/*
 * Converts search results, newly created teams or clubs, and a game's competition into the small
 * shapes that forms hold. The converters answer null when there is nothing to convert, so callers
 * can pass absent values straight in. Competitions and competition types share one shape, and
 * isCompetitionType tells them apart. retrieveCompetitionTypeNameLocalized relies on that flag to
 * decide whether a translated name may replace the stored one.
 */
import type { Maybe } from '#/model/Maybe'
import type { GameCompetition, GameTeamInfo, GameV2 } from './gameRecords'

// Teams and competitions as the forms of games hold them.

export type CompetitionSelection = Pick<GameCompetition, 'id' | 'name' | 'logo' | 'countryId' | 'isCompetitionType'>

/** What the global search finds. */
export type SearchResult = {
  id: string
  label: string
  teamData?: { logoUrl?: string | null } | null
  competitionData?: { logoUrl?: string | null; countryId?: string | null } | null
}

export const mapSearchEntityToTeam = (result: Maybe<SearchResult>): GameTeamInfo | null =>
  result ? { teamId: result.id, name: result.label, logoUrl: result.teamData?.logoUrl } : null

type NamedTeam = { id: string; name?: string | null }

/** What the wizard of clubs and teams leaves behind. */
export type CreatedTeamOrClub = { logoUrl?: string | null } & (
  | { type: 'team'; data: NamedTeam }
  | { type: 'club'; data: { teams?: NamedTeam[] | null } }
)

/** A new club stands for its first team. */
export const mapCreatedTeamOrClubToTeam = (created: Maybe<CreatedTeamOrClub>): GameTeamInfo | null => {
  // A club with no teams gives undefined, as does an absent input through the other branch; both
  // end as null below.
  const team = created?.type === 'club' ? created.data.teams?.[0] : created?.data
  // The logo lies beside data rather than in the team, so it is read from the outer object for
  // both kinds.
  return team ? { teamId: team.id, name: team.name, logoUrl: created?.logoUrl } : null
}

/**
 * A search result does not say whether it is a competition type, so its id is looked up in
 * competitionTypes. Without that list the flag is false, so the list has to be loaded before the
 * call for a type to be recognised.
 */
export const mapSearchEntityToCompetition = (
  result: Maybe<SearchResult>,
  competitionTypes: Maybe<{ id: string }[]>,
): CompetitionSelection | null =>
  result
    ? {
        id: result.id,
        name: result.label,
        logo: result.competitionData?.logoUrl,
        countryId: result.competitionData?.countryId,
        isCompetitionType: Boolean(competitionTypes?.some(({ id }) => id === result.id)),
      }
    : null

/**
 * Leaves isCompetitionType unset, which the name lookup treats like false.
 */
export const mapCompetitionOutputToCompetition = (
  competition: Maybe<{ id: string; name?: string | null; logoUrl?: string | null; countryId?: string | null }>,
): CompetitionSelection | null =>
  competition
    ? { id: competition.id, name: competition.name, logo: competition.logoUrl, countryId: competition.countryId }
    : null

/** A game has a competition, or only the kind of it. */
export const convertCompetitionOutputToCompetition = ({
  competition,
  competitionType,
}: Pick<GameV2, 'competition' | 'competitionType'>): CompetitionSelection | null => {
  // The competition wins if both are set; the type is only read without one.
  if (competition) {
    const { id, name, logo, countryId } = competition
    return { id, name, logo, countryId }
  }
  return competitionType?.id ? { id: competitionType.id, name: competitionType.name, isCompetitionType: true } : null
}

/** The names of competition types come in the user's language. */
export const retrieveCompetitionTypeNameLocalized = (
  competition: Maybe<CompetitionSelection>,
  competitionTypesMap: Maybe<Record<string, { name?: string | null } | undefined>>,
): string => {
  // Uses || rather than ??, so an empty translated name, or the false of an ordinary competition,
  // also falls through to the stored name.
  const localizedName = competition?.isCompetitionType && competitionTypesMap?.[competition.id]?.name
  return localizedName || competition?.name || ''
}
