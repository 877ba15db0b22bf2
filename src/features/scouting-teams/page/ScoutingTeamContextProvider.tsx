/*
 * Builds the store of the team page and offers it to everything below through ScoutingTeamContext.
 * The session, the user data and the route's ids go into the local store; its state, actions and
 * loading and error maps come back and are merged with the navigation handlers. Handlers that need
 * to know the shown team or its competition are wrapped, so that the views needn't pass these
 * along.
 */
import { type ReactNode, useEffect } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { AclModule, Gender, TeamType } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingTeamContext, type ScoutingTeamNavigation } from './ScoutingTeamContext'
import { scoutingTeamActions } from './scoutingTeamStore'

type Props = ScoutingTeamNavigation & { teamId: string; tournamentId?: string | null; children: ReactNode }

export const ScoutingTeamContextProvider = ({ teamId, tournamentId, children, ...navigation }: Props) => {
  const { dao, accountSubscriptionId, sportId, locale, permissions } = useSdk()
  const { realoadScoutingTeamId, onSetReloadScoutingTeamId } = useNavigatorContext()
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses)
  const userData = useScoutingUserData(({ onGetUsersStatuses, onLazyGetEntitiesAdditionalsData }) => ({
    onGetUsersStatuses,
    onLazyGetEntitiesAdditionalsData,
  }))
  // The rest holds the maps by action name, such as loadingMap and errorMap, which the views read
  // to show progress and failure.
  const { state, actions, ...maps } = useLocalStore(scoutingTeamActions, {
    ...userData,
    dao,
    accountSubscriptionId,
    sportId,
    locale,
    canSeeRankings: Boolean(permissions?.[AclModule.AccountDataLXAPI]),
    realoadScoutingTeamId,
    onSetReloadScoutingTeamId,
    onLazyGetScoutingPlayerStatuses,
    teamId,
    tournamentId,
    onGoBack: navigation.onGoBack,
  })
  useEffect(() => {
    // Without the countries there are only no flags.
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetCountries])

  const { competition, clubTeamsMap, clubTeamId, seasonId } = state
  const team = clubTeamsMap[clubTeamId]
  // Null until the shown team is in the map. It follows clubTeamId, so after a change of options
  // new players are offered for that team and not for the route's.
  const fromTeam = team ? { teamId: team.id, label: team.name, seasonId, logoUrl: team.logoUrl } : null
  // Order matters: the four wrapped handlers stand after the navigation spread, or the unwrapped
  // ones would replace them.
  const value = {
    ...state,
    ...actions,
    ...maps,
    ...navigation,
    teamId,
    // The tournament is that of the main competition, and undefined while there is none.
    onPressTeamCalendar: (id: string, label?: string | null) =>
      navigation.onPressTeamCalendar(id, label, competition?.tournamentId),
    onPressCompetition: (id: string, label?: string | null) =>
      navigation.onPressCompetition(id, label, competition?.tournamentId),
    onPressCreatePlayer: () => navigation.onPressCreatePlayer(fromTeam),
    // Every type but Women gives Male, as does a team that isn't there yet.
    onPressCreateMultiPlayer: () =>
      navigation.onPressCreateMultiPlayer(fromTeam, team?.type === TeamType.Women ? Gender.Female : Gender.Male),
  }
  return (
    <StoreProvider context={ScoutingTeamContext} value={value}>
      {children}
    </StoreProvider>
  )
}
