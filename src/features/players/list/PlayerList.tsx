/*
 * Connects the session and the stores of players and form types to the view of the list. Their
 * values go into useLocalStore together with actionsPlayerList, and the state and actions that
 * come back are passed to PlayerListView. Loading and failure are worked out here from the shared
 * stores and the local store, so the view gets plain booleans for them. Navigation stays with the
 * caller, through callbacks.
 */
import { hasTeamsFromMultiClub } from '#/club/events/eventPresentation'
import { useFormTypes } from '#/club/players/FormTypesContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { SpeedDialProps } from '#/ui/components/SpeedDial'
import { isPlayerWizardAvailable } from '../wizard/playerForm'
import { PlayerListView } from './PlayerListView'
import { canManageLicensees, getPlayersSpeedDialActions } from './playerActions'
import { actionsPlayerList } from './playerListStore'

type Props = {
  onPressPlayer: (playerId: string, label: string) => void
  onNavigateAddOfficial: () => void
  onNavigateAddPlayer: () => void
  speedDialPosition?: SpeedDialProps['positionModal']
}

/** The players of the user's teams in the selected season. */
export const PlayerList = (props: Props) => {
  const { onPressPlayer, onNavigateAddOfficial, onNavigateAddPlayer, speedDialPosition } = props
  const sdk = useSdk()
  const { teams, allTeamsPermissionsMap, sportId, seasonId, season, accountSubscriptionId } = sdk
  const { club, clubMap, product, featureAccess } = sdk
  const { players, onLazyGetPlayers, loadingList, hasLoadFailed } = usePlayers((store) => ({
    players: store.players,
    onLazyGetPlayers: store.onLazyGetPlayers,
    // Other screens ask for the players, too. Where that loads nothing, the list keeps its place.
    loadingList: Boolean(store.loadingMap.onLazyGetPlayers && store.loadingMap.onGetPlayers),
    hasLoadFailed: Boolean(store.errorMap.onLazyGetPlayers),
  }))
  // Form types have loading and error flags of their own, so a failure there doesn't count as a
  // failed list.
  const { formTypesMap, onLazyGetFormTypes, loadingFormTypes, haveErrorFormTypes } = useFormTypes((store) => ({
    formTypesMap: store.formTypesMap,
    onLazyGetFormTypes: store.onLazyGetFormTypes,
    loadingFormTypes: Boolean(store.loadingMap.onLazyGetFormTypes),
    haveErrorFormTypes: Boolean(store.errorMap.onLazyGetFormTypes),
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(actionsPlayerList, {
    players,
    teams,
    allTeamsPermissionsMap,
    formTypesMap,
    sportId,
    seasonId,
    accountSubscriptionId,
    onLazyGetPlayers,
    onLazyGetFormTypes,
  })
  // haveErrorList covers both the shared lazy request and a failed refresh. A rejected form type
  // request can be ignored with noOp, since the view learns of the failure through
  // haveErrorFormTypes. hasMultiClub looks at the teams in the list's own options, not at those of
  // the session. Adding a player needs both the create right and a wizard that is available for
  // the sport and product.
  return (
    <PlayerListView
      state={state}
      actions={actions}
      loadingMap={loadingMap}
      sportId={sportId}
      seasonName={season?.name}
      clubMap={clubMap}
      hasMultiClub={hasTeamsFromMultiClub(state.options.teams)}
      loadingList={loadingList}
      haveErrorList={hasLoadFailed || Boolean(errorMap.onRefresh)}
      loadingFormTypes={loadingFormTypes}
      haveErrorFormTypes={haveErrorFormTypes}
      onLazyGetFormTypes={() => onLazyGetFormTypes().catch(noOp)}
      onPressPlayer={onPressPlayer}
      addActions={getPlayersSpeedDialActions({
        onNavigateAddOfficial,
        onNavigateAddPlayer,
        canAddOfficial: canManageLicensees(club?.federation, featureAccess, sportId),
        canAddPlayer: featureAccess.player.actions.create && isPlayerWizardAvailable(sportId, product),
      })}
      speedDialPosition={speedDialPosition}
    />
  )
}
