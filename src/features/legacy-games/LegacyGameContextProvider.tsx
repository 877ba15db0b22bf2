/*
 * Builds the store of one open game and shares it with the screens below. It gathers what the
 * store needs from the session, the navigator and the club-wide contexts, then merges the store's
 * state and actions with a few values worked out on each render. The same value reaches
 * descendants through the context, while the game and the coach flag also go straight to the
 * render function.
 */
import type { ReactNode } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useCompetitions } from '#/club/competitions/CompetitionsContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { AclModule, SportId } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { LegacyGameContext, type LegacyGameInputs } from './LegacyGameContext'
import type { LegacyGame } from './legacyGameRecords'
import { configLegacyGame } from './legacyGameStore'

type Props = LegacyGameInputs & {
  /** Leaves the screen. */
  onGoBack: () => void
  /**
   * The game is null until the store has one, so the function must cope with that.
   */
  children: (game: LegacyGame | null, isCoach: boolean) => ReactNode
}

/**
 * `children` and `onGoBack` are taken out so that `inputs` holds just the two ids, which are
 * spread into both the store's inputs and the shared value.
 */
export const LegacyGameContextProvider = ({ children, onGoBack, ...inputs }: Props) => {
  const { teamId } = inputs
  const session = useSdk()
  const { gameNavigator, onSetGameViewState, onSetReloadQuestionnaireState } = useNavigatorContext()
  const onRemoveEventWithEventId = useUserCalendar((calendar) => calendar.onRemoveEventWithEventId)
  const playersMap = usePlayers((players) => players.playersMap)
  const { onLazyGetCompetitions, competitionsMap } = useCompetitions((competitions) => ({
    onLazyGetCompetitions: competitions.onLazyGetCompetitions,
    competitionsMap: competitions.competitionsMap,
  }))
  const account = useAccount(({ onLazyGetLineupDefinitons, lineupDefinitionMap }) => ({
    onLazyGetLineupDefinitons,
    lineupDefinitionMap,
  }))
  const { state, actions, ...maps } = useLocalStore(configLegacyGame, {
    ...inputs,
    ...account,
    onGoBack,
    dao: session.dao,
    sportId: session.sportId,
    playersMap,
    onLazyGetCompetitions,
    onRemoveEventWithEventId,
    gameNavigator,
    onSetGameViewState,
    onSetReloadQuestionnaireState,
  })

  const { game } = state
  // False while no game is held or its competition isn't in the map, so `isCoach` can turn true
  // after the first render.
  const isOfficialHandball =
    Boolean(game?.officialGameId) && competitionsMap[game?.competition?.id ?? '']?.sportId === SportId.Handball
  // A coach role in the team is enough. In an official handball game, any profile type other than
  // 'player' counts as well, even without that role.
  const isCoach =
    Boolean(session.featureAccess.roleByTeam[teamId]?.isCoach) ||
    (isOfficialHandball && session.profileUserType !== 'player')
  // Visibility is worked out per module and the results are joined below without duplicates: A and
  // B for games with B and C for teams give A, B, C.
  const getTeamIds = (module: AclModule) =>
    getVisibleTeamsByAcl(session.visibleTeamIds, session.acls, session.accountSubscriptionId, module)
  // Later spreads win over earlier ones, so the derived values stand last.
  const value = {
    ...inputs,
    ...state,
    ...actions,
    ...maps,
    isCoach,
    gamePlayerTeamIds: [...new Set([...getTeamIds(AclModule.Game), ...getTeamIds(AclModule.Team)])],
  }
  return (
    <StoreProvider context={LegacyGameContext} value={value}>
      {children(game, isCoach)}
    </StoreProvider>
  )
}
