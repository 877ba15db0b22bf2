/*
 * Turns the session into the plain object that a dashboard page is given: account, teams, seasons,
 * rights, theme and access token. Whether the account is a player is settled first, because the
 * read-only flag, the subscription id and the status access depend on it. Teams are narrowed by
 * permission, then looked up and sorted. The context holds the token of the moment it was built,
 * so renewToken makes a copy with a current one whenever the page asks.
 */
import type { APIClient } from '#/api/APIClient'
import { retrieveAllTeamsWithPerbiPermissions } from '#/club/performance/dashboardRights'
import { isSnapshotPlayer } from '#/club/performance/snapshotStore'
import { compareBy } from '#/model/compareTexts'
import { type PerfDashboardContext, SportId } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import type { ProfileTeam } from '#/session/profile/processProfile'
import type { SdkContextValue } from '#/session/SdkContext'

/** What pages need to know of the session. */
export type PageSession = Pick<
  SdkContextValue,
  | 'isQA'
  | 'dao'
  | 'locale'
  | 'accountSubscriptionId'
  | 'connectedUserId'
  | 'seasonId'
  | 'profileUserType'
  | 'seasons'
  | 'sportId'
  | 'permissions'
  | 'acls'
  | 'club'
  | 'visibleTeamIds'
  | 'allTeamsPermissionsMap'
  | 'teamsMap'
  | 'featureAccess'
>

/** Fields that some federations' teams have. */
type FederalTeam = ProfileTeam & { federation?: string | null; reference?: string | null }

/**
 * Ids without an entry in teamsMap drop out, because flatMap spreads the empty array away; a
 * missing map gives an empty list. The result follows the names, not the ids given: ['2', '1']
 * named 'B' and 'A' comes out as 1, 2. The sort works on a new array, so teamIds keeps its order.
 */
export const onComputePerfbiTeamIdsToLightTeams = (
  teamIds: string[],
  teamsMap: Record<string, FederalTeam | undefined> | null | undefined,
) =>
  teamIds
    .flatMap((teamId) => teamsMap?.[teamId] ?? [])
    .map(({ teamId, fullName, federation, officialTeamId, reference }) => ({
      id: teamId,
      name: fullName,
      federationId: federation,
      officialTeamId,
      reference,
    }))
    .sort(compareBy(({ name }) => name))

const getStatusAccess = ({ featureAccess }: PageSession, isPlayer: boolean, readonly: boolean) => {
  // Must stand first, so that a player gets nothing even where the features would allow viewing.
  if (isPlayer) return 'n'
  // On a read-only page the right to change falls through to the right to view: with both rights a
  // dashboard gives 'rw' and a report 'r', and with change_status alone a report gives 'n'.
  if (featureAccess.scouting?.actions?.change_status && !readonly) return 'rw'
  return featureAccess.scouting?.view_status ? 'r' : 'n'
}

type Opened = { snapshotId?: string | null; context?: PerfDashboardContext | null; isDark: boolean }

/** What a page is told of the signed-in account, its token included. */
export const createPageContext = (session: PageSession, opened: Opened, defaultParameters: object) => {
  const { dao, permissions, accountSubscriptionId } = session
  const isPlayer = isSnapshotPlayer(session)
  // Opening a report makes the page read-only for staff too; for a player it is so in either case.
  const readonly = Boolean(opened.snapshotId) || isPlayer
  const teamIds = retrieveAllTeamsWithPerbiPermissions(session.visibleTeamIds, session.allTeamsPermissionsMap)
  // The context field falls back to null, so its key survives JSON, which drops undefined ones.
  // Seasons are keyed by id, so the last of two with the same id stays.
  return {
    isPlayer,
    scoutingStatusAccess: getStatusAccess(session, isPlayer, readonly),
    defaultParameters,
    locale: session.locale,
    accountSubscriptionId: isPlayer ? null : accountSubscriptionId,
    userId: session.connectedUserId,
    baseGatewayUri: dao.baseUri,
    storageUri: dao.storageUri,
    sso: dao.token,
    seasonId: session.seasonId,
    seasonsMap: Object.fromEntries(session.seasons.map((season) => [season.id, season])),
    visibleTeams: onComputePerfbiTeamIdsToLightTeams(teamIds, session.teamsMap),
    clubLogoUrl: (session.club as { logoUrl?: string } | null | undefined)?.logoUrl,
    acls: session.acls,
    permissions,
    sportId: session.sportId ?? SportId.Omnisports,
    theme: opened.isDark ? 'dark' : 'light',
    context: opened.context ?? null,
    hasPerfBI: !isPlayer && Boolean(permissions?.performance_bi),
    readonly,
    hasGameV2: Boolean(session.featureAccess.feature.gameV2),
  }
}

/**
 * Derived from the function, so the type can't drift from what is built.
 */
export type PageContext = ReturnType<typeof createPageContext>

/** A page asks when it opens, and again when it stays open for long: each time, the last token may have run out. */
export const renewToken = async (context: PageContext | null, dao: Pick<APIClient, 'preHandler' | 'token'>) => {
  // Without a new token the page fails, and tells so.
  await dao.preHandler().catch(noOp)
  // The token is read after the wait, since preHandler may have replaced it; after a failure,
  // whatever dao still holds is used. With no context yet the result is null. Spreading into a
  // copy leaves the stored context unchanged.
  return context && { ...context, sso: dao.token }
}
