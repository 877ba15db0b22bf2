/*
 * Joins the club's player list with the wizard's own store and lays the result out as two panels:
 * choosing licensees, then giving them a team, modules and positions. The store receives the
 * player list and its loaders as props, while its state and actions are spread into both panels.
 * Who is chosen, who is new to the team and whether saving is possible are derived on each render
 * instead of being stored, so they follow a reloaded player list or another team at once.
 */
import { usePlayers } from '#/club/players/PlayersContext'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { findNewLicensees, getPlayerTeamsMap } from './licensees'
import { actionsPlayerAddOfficialXRF, getSelectedLicensees } from './licenseesStore'
import { PlayerAddOfficialXRFConfiguration } from './PlayerAddOfficialXRFConfiguration'
import { PlayerAddOfficialXRFPlayers } from './PlayerAddOfficialXRFPlayers'

type Props = { onNavigateDone: () => void; onNavigateBack: () => void }

export const PlayerAddOfficialXRF = ({ onNavigateDone, onNavigateBack }: Props) => {
  const { dao, club, accountSubscriptionId, seasonId, locale } = useSdk()
  // Only a failure of the lazy load is picked here; the first panel gets it merged with the two
  // request errors of the wizard's own store.
  const { players, onGetPlayers, onLazyGetPlayers, hasFailed } = usePlayers((store) => ({
    players: store.players,
    onGetPlayers: store.onGetPlayers,
    onLazyGetPlayers: store.onLazyGetPlayers,
    hasFailed: Boolean(store.errorMap.onLazyGetPlayers),
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(actionsPlayerAddOfficialXRF, {
    dao,
    clubId: club?.clubId,
    accountSubscriptionId,
    seasonId,
    locale,
    players,
    onGetPlayers,
    onLazyGetPlayers,
    onNavigateDone,
  })
  const { selectedTeamId, playerPositions } = state
  const isSaving = Boolean(loadingMap.onSave)
  const playerTeamsMap = getPlayerTeamsMap(players)
  const selected = getSelectedLicensees(state)
  const added = findNewLicensees(selected, playerTeamsMap, selectedTeamId)
  // The length check matters because every is true for an empty list: if the chosen are all in the
  // team already, nothing is left to add and the last step stays shut. With two to add and one
  // position given, every fails.
  const isComplete = Boolean(selectedTeamId) && added.length > 0 && added.every(({ id }) => playerPositions[id])
  // onSave rejects when the request fails, so the rejection is caught here to keep it from going
  // unhandled. The panels stay open then, because leaving depends on a successful save.
  return (
    <Wizard
      isLoading={isSaving}
      onDone={() => actions.onSave().catch(noOp)}
      onLeave={onNavigateBack}
      panels={[
        {
          id: 'players',
          title: translate('players'),
          disabledNext: selected.length === 0,
          children: (
            <PlayerAddOfficialXRFPlayers
              {...state}
              {...actions}
              playerTeamsMap={playerTeamsMap}
              isLoading={Boolean(loadingMap.onInit)}
              isRefreshing={Boolean(loadingMap.onRefresh)}
              hasFailed={hasFailed || Boolean(errorMap.onGetXRFPlayers || errorMap.onGetPlayerModules)}
            />
          ),
        },
        {
          id: 'configuration',
          title: translate('player_add_official.players_configuration'),
          disabledDone: !isComplete,
          children: (
            <PlayerAddOfficialXRFConfiguration
              {...state}
              {...actions}
              selected={selected}
              added={added}
              isSaving={isSaving}
            />
          ),
        },
      ]}
    />
  )
}
