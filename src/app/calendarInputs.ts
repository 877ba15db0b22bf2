/*
 * Turns session records into the plain values that a calendar takes: the teams of a season, the
 * team ids to leave out, and seasons with their dates as ISO strings. The functions are pure and
 * share no state. The ids to ignore depend on the account match and on season teams in the shape
 * that the first function returns.
 */
import type { CalendarTeam } from '#/club/events/eventRecords'

type Club = { clubId: string; fullName: string }
type Team = { teamId: string; fullName: string; clubId: string }
type Account = {
  type: string
  sportIds: string[]
  accountSubscriptionId?: string
  club: { clubId: string }
  teams: { teamId: string }[]
}
type CurrentAccount = {
  profileUserType?: string
  sportId?: string | null
  accountSubscriptionId?: string | null
  clubId?: string | null
}

/**
 * A season without an entry gives an empty list, and ids that the team map doesn't know are
 * dropped before their fields are read.
 */
export const computeTeamForSeason = (
  seasonId: string | null,
  teamsPerSeason: Record<string, string[]>,
  allTeamsMap: Record<string, Team>,
  clubMap: Record<string, Club>,
): CalendarTeam[] =>
  (teamsPerSeason[seasonId ?? ''] ?? [])
    .map((teamId) => allTeamsMap[teamId])
    .filter(Boolean)
    .map(({ teamId, fullName, clubId }) => {
      // The index type hides that a club may be missing; the cast brings undefined back, so the
      // compiler demands the optional reads below.
      const club = clubMap[clubId] as Club | undefined
      return { id: teamId, name: fullName, clubId: club?.clubId, clubName: club?.fullName }
    })

/**
 * A sport, subscription or club that is null, undefined or empty restricts nothing: with a type
 * alone, all accounts of that type count as current.
 */
export const isCurrentAccount = (
  account: Pick<Account, 'type' | 'sportIds' | 'accountSubscriptionId' | 'club'>,
  profileUserType?: string,
  sportId?: string | null,
  accountSubscriptionId?: string | null,
  clubId?: string | null,
) => {
  const isSameKind = account.type === profileUserType && (!sportId || account.sportIds.includes(sportId))
  // A player's accounts count as one, whatever their clubs.
  if (profileUserType === 'player') return isSameKind
  return (
    isSameKind &&
    (!accountSubscriptionId || account.accountSubscriptionId === accountSubscriptionId) &&
    (!clubId || account.club.clubId === clubId)
  )
}

/** The teams of the user's other accounts, without those that the season shows anyway. */
export const computeTeamIdsToIgnore = (accounts: Account[], seasonTeams: CalendarTeam[], current: CurrentAccount) => {
  const { profileUserType, sportId, accountSubscriptionId, clubId } = current
  const shown = new Set(seasonTeams.map(({ id }) => id))
  const others = accounts
    .filter((account) => !isCurrentAccount(account, profileUserType, sportId, accountSubscriptionId, clubId))
    .flatMap((account) => account.teams.map(({ teamId }) => teamId))
  // The Set drops repeated teams and keeps their first position: t1, t3, t3, t4 with t1 shown
  // gives t3, t4.
  return [...new Set(others)].filter((teamId) => !shown.has(teamId))
}

type Moment = { toISOString: () => string }
type Season = { startDate: Moment; endDate: Moment; extendedStartDate?: Moment | null; extendedEndDate?: Moment | null }

/**
 * The other fields of an entry pass through the spread. An extended date that is null or missing
 * becomes undefined.
 */
export const computeCalendarSeasons = <Entry extends Season>(seasons: Entry[]) =>
  seasons.map((season) => ({
    ...season,
    startDate: season.startDate.toISOString(),
    endDate: season.endDate.toISOString(),
    extendedStartDate: season.extendedStartDate?.toISOString(),
    extendedEndDate: season.extendedEndDate?.toISOString(),
  }))
