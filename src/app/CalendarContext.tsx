/*
 * Turns the session into the props of the calendar provider: the teams of the chosen season, the
 * teams to leave out, the event types and what the user may do. The calculations lie in imported
 * helpers, and this component reads the session and joins their results. It must be drawn where
 * useAppContext finds a session.
 */
import type { ReactNode } from 'react'
import { filterEventTypes } from '#/club/calendar/filterEventTypes'
import { UserCalendarContextProvider } from '#/club/calendar/UserCalendarContextProvider'
import { AclModule, Federation } from '#/model/enums'
import { type AppContextValue, useAppContext } from '#/session/AppContext'
import { userPreferences } from '#/session/PreferenceManager'
import { getPlayerVisibleTeamsByAcl } from '#/session/profile/getPlayerVisibleTeamsByAcl'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { computeCalendarSeasons, computeTeamForSeason, computeTeamIdsToIgnore } from './calendarInputs'

// The status is an argument because the preferences arrive while the session starts, without drawing anything anew.
const readStartOfWeek = (_accountStatus: AppContextValue['accountStatus']) =>
  userPreferences.get('web.global.isoFdow') as number | undefined

/**
 * Coaches and others have their rights looked up in different places and under different modules:
 * Analytics by the acls, PlayerAnalytics by the permissions map of all teams. One team with the
 * right is enough.
 */
const hasGameAnalytics = (session: AppContextValue) => {
  const { isCoach, visibleTeamIds, acls, accountSubscriptionId, allTeamsPermissionsMap } = session
  const teamIds = isCoach
    ? getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, AclModule.Analytics)
    : getPlayerVisibleTeamsByAcl(visibleTeamIds, allTeamsPermissionsMap, AclModule.PlayerAnalytics)
  return teamIds.length > 0
}

/** Gives the user's calendar what it needs of the session. */
export const CalendarContext = ({ children }: { children: ReactNode }) => {
  const session = useAppContext()
  const { seasonId, teamsPerSeason, allTeamsMap, clubMap, club, seasons, onSeasonChange } = session
  const { accountAvailables, profileUserType, sportId, accountSubscriptionId, featureAccess } = session
  // The same list goes to the provider and into the calculation of the ids to ignore, so both
  // speak of the same season's teams.
  const teams = computeTeamForSeason(seasonId, teamsPerSeason, allTeamsMap, clubMap)
  // Being a player in a single team is enough, whatever the profile's user type says.
  const isPlayer = Object.values(featureAccess.roleByTeam).some((role) => role.isPlayer)
  // Other teams are enabled by any one of three conditions: the club's federation, a profile of
  // type 'player' or a player's role in some team.
  return (
    <UserCalendarContextProvider
      teams={teams}
      teamIdsToIgnore={computeTeamIdsToIgnore(accountAvailables, teams, {
        profileUserType,
        sportId,
        accountSubscriptionId,
        clubId: club?.clubId,
      })}
      eventTypes={filterEventTypes(featureAccess)}
      currentSeasonId={seasonId}
      onSeasonChange={onSeasonChange}
      seasons={computeCalendarSeasons(seasons)}
      defautStartOfWeekIso={readStartOfWeek(session.accountStatus)}
      haveGameAnalytics={hasGameAnalytics(session)}
      eventsNotPressable={featureAccess.calendar.notPressableEvent}
      enabledOtherTeams={club?.federation === Federation.Xrhb || profileUserType === 'player' || isPlayer}
    >
      {children}
    </UserCalendarContextProvider>
  )
}
