/*
 * Lets staff edit a draft of a game's call-up and hands the result to the caller. The game's
 * lineup and the club's players flow from their contexts into a local store, whose state feeds the
 * selection panel and the player dialog. Changes go back through that store's actions and touch
 * only the draft. Pressing done passes the draft lineup and captain to onDone, while leaving calls
 * onLeave and passes nothing on.
 */
import { ConvocationPlayers, type ConvocationPlayersProps } from '#/club/convocations/ConvocationPlayers'
import { usePlayers } from '#/club/players/PlayersContext'
import { confirmReload } from '#/forms/confirmReload'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import { useReportEdited } from '#/forms/useReportEdited'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { removeOnce } from '#/ui/components/removeOnce'
import { Typography } from '#/ui/components/Typography'
import { useLegacyGame } from '../LegacyGameContext'
import { type LegacyLineupPlayer, sortSelectedPlayers } from '../legacyComposition'
import { validatePlayerPositionGroup } from '../lineupPlayerMaps'
import { GameConvocationPlayerModal } from './GameConvocationPlayerModal'
import { GameSelectedPlayerRow } from './GameSelectedPlayerRow'
import { configGameConvocationWizard } from './gameConvocationWizardStore'

type Props = {
  onLeave: () => void
  onDone: (players: LegacyLineupPlayer[], captainId: string | null) => void
}

/** Calls up the players of a game. */
export const GameConvocationWizard = ({ onLeave, onDone }: Props) => {
  const { sportId } = useSdk()
  // isSaving is split off because it only drives the frame; the rest of the selection becomes
  // props of the local store.
  const { isSaving, ...game } = useLegacyGame((store) => ({
    teamId: store.teamId,
    gamePlayerTeamIds: store.gamePlayerTeamIds,
    lineupPlayers: store.lineupPlayers,
    captainId: store.captainId,
    isSaving: Boolean(store.loadingMap.onUpdateLineupPlayers),
  }))
  const allPlayers = usePlayers(({ players, playersMap, onLazyGetPlayers }) => ({
    players,
    playersMap,
    onLazyGetPlayers,
  }))
  // These props are the live game and player values, not a one-time copy: when the lineup, the
  // captain or the players map changes, the store reacts and either starts anew or merges,
  // depending on isEdited.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGameConvocationWizard, {
    ...game,
    ...allPlayers,
    sportId,
  })
  const { captainId, lineupPlayersMap, selectedPlayerId, isEdited } = state

  const refresh = async () => {
    // With unsaved edits the user is asked first, and a refusal leaves the draft untouched.
    // Without edits the reload starts at once.
    if (!isEdited || (await confirmReload())) await actions.onRefresh()
  }
  const panel = (
    <GameConvocationPanel
      isEdited={isEdited}
      isEditing={game.lineupPlayers.length > 0}
      teamId={game.teamId}
      playerTeamIds={game.gamePlayerTeamIds}
      players={state.players}
      selectedPlayerMap={state.selectedPlayersMap}
      selectedPlayers={sortSelectedPlayers(state.selectedPlayers, lineupPlayersMap, sportId)}
      onSelectPlayers={actions.onSelectPlayers}
      onRemovePlayer={actions.onRemovePlayer}
      onRefresh={refresh}
      renderPlayerSubInfo={({ positionGroupId }) =>
        validatePlayerPositionGroup(positionGroupId, sportId) && (
          <Typography sub>{translateSportPositionGroup(sportId, positionGroupId)}</Typography>
        )
      }
      renderPlayerRow={(player) => {
        // The row needs the player's entry in the game as well as his entry in the club's list. If
        // the map has none for this id, nothing is drawn.
        const lineupPlayer = lineupPlayersMap[player.playerId]
        return lineupPlayer ? (
          <GameSelectedPlayerRow
            player={player}
            lineupPlayer={lineupPlayer}
            sportId={sportId}
            isCaptain={player.playerId === captainId}
            onRemovePlayer={(playerId) => removeOnce(() => actions.onRemovePlayer(playerId))}
            onShowEditionModal={actions.onShowEditModal}
          />
        ) : null
      }}
    />
  )
  const save = () => {
    // The map's type allows undefined values, which are dropped so that onDone receives real
    // lineup entries only.
    const called = Object.values(lineupPlayersMap).filter((player) => player !== undefined)
    onDone(called, captainId)
  }
  // A failed first load and a failed refresh both show the frame's failure state, and retrying
  // runs onInit for either. The dialog sits beside the frame and is mounted only while a player is
  // selected; its update goes to the draft, not to the game.
  return (
    <>
      <EventWizardFrame
        panels={[
          {
            id: 'convocations',
            title: translate('convocation.title'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            children: panel,
          },
        ]}
        isLoading={Boolean(loadingMap.onInit)}
        isSaving={isSaving}
        hasFailed={Boolean(errorMap.onInit || errorMap.onRefresh)}
        onRetry={() => actions.onInit()}
        onLeave={onLeave}
        onDone={save}
      />
      {selectedPlayerId && (
        <GameConvocationPlayerModal
          sportId={sportId}
          captainId={captainId}
          lineupPlayersMap={lineupPlayersMap}
          selectedPlayerId={selectedPlayerId}
          onCloseModal={actions.onHideEditModal}
          onUpdateLineupPlayer={actions.onUpdateLineupPlayer}
        />
      )}
    </>
  )
}

/**
 * The hook is called in a component rendered inside the frame's panel, not in the wizard, which is
 * the frame's parent. isEdited is taken out so that ConvocationPlayers does not receive it, and
 * the remaining props are spread last, so they would win over the three flags set here.
 */
const GameConvocationPanel = ({ isEdited, ...props }: ConvocationPlayersProps & { isEdited: boolean }) => {
  useReportEdited(isEdited)
  return <ConvocationPlayers hasFilter disabledPlayersSort disableAllLinePressable {...props} />
}
