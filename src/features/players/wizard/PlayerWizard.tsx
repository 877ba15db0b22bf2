/*
 * Gathers session, known players and team options into the local wizard store, and lays its state
 * out over three panels: main data, sportive data and modules. Changes go from the panels through
 * the store's actions and come back as new state. While the player loads or a save runs, the frame
 * shows as loading; during a save it can't be left either. A user name already taken brings the
 * user back to the main panel.
 */
import { type TeamSeasonPlayer, usePlayers } from '#/club/players/PlayersContext'
import { confirmReload } from '#/forms/confirmReload'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { AclModule } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { isPlayerFederal } from '../information/isPlayerFederal'
import { PlayerWizardMainInfoPanel } from './PlayerWizardMainInfoPanel'
import { PlayerWizardModulesPanel } from './PlayerWizardModulesPanel'
import { PlayerWizardSportiveInfoPanel } from './PlayerWizardSportiveInfoPanel'
import { didSportHaveModulePanels } from './playerForm'
import { configPlayerWizard, type PlayerWizardInputs } from './playerWizardStore'

/** The teams in which the user both sees and administers the players. */
const useTeamOptions = () => {
  const { visibleTeamIds, acls, accountSubscriptionId, teamsMap } = useSdk()
  const listWith = (module: AclModule) => getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, module)
  const administered = listWith(AclModule.Admin)
  // Goes through the teams with the player right and keeps those that are also administered. With
  // player in t1 and t2 but admin in t2 alone, only t2 is offered; a team without a full name is
  // dropped, as it would have no label.
  return listWith(AclModule.Player).flatMap((teamId) => {
    const label = teamsMap[teamId]?.fullName
    return label && administered.includes(teamId) ? { value: teamId, label } : []
  })
}

/**
 * One shared array, so that a render without players passes the same reference to the store
 * instead of a new empty list.
 */
const noPlayers: TeamSeasonPlayer[] = []

/** Creates a player, or changes one. */
export const PlayerWizard = (inputs: PlayerWizardInputs) => {
  const { dao, accountSubscriptionId, sportId, seasonId, product, locale, isRefereeAccount } = useSdk()
  const { onSetReloadPlayer } = useNavigatorContext()
  // The optional chaining lets the wizard run where the selector gets no store; the list is then
  // empty.
  const knownPlayers = usePlayers((store) => store?.players) ?? noPlayers
  const teamOptions = useTeamOptions()
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPlayerWizard, {
    ...inputs,
    knownPlayers,
    teamOptions,
    dao,
    accountSubscriptionId,
    sportId,
    seasonId,
    product,
    locale,
    onSetReloadPlayer,
  })
  // Reloads at once when nothing has been edited. Otherwise the user must confirm first, and on a
  // refusal the edits stay as they are.
  const refresh = async () => {
    if (!state.isEdited || (await confirmReload())) await actions.onRefresh()
  }
  const { rawPlayer, mainData, haveInvalidPrincipal } = state
  // Joins the team chosen in the form with the teams the player already has, so that the modules
  // panel also works for a new player, who has no raw record. For a chosen t1 and no record, the
  // panel shows t1 if it is among the team options. An unset team matches no option and does no
  // harm in the filter.
  const teamIds = [mainData.teamId, ...(rawPlayer?.teams ?? []).map(({ teamId }) => teamId)]
  // The maps are read as booleans here because the panels need to know only whether the load runs
  // or has failed; a failure also blocks the Next button of the main panel.
  const loadingGetPlayer = Boolean(loadingMap.onGetPlayer)
  const haveErrorGetPlayer = Boolean(errorMap.onGetPlayer)
  // Once a player has been created, createdPlayerId takes the place of the missing input, and the
  // panels treat the form as an edit from then on. That hides the team and makes the password
  // optional.
  const common = {
    playerId: inputs.playerId ?? state.createdPlayerId ?? undefined,
    sportId,
    product,
    isOfficialPlayer: Boolean(rawPlayer && isPlayerFederal(sportId, rawPlayer)),
  }
  // Drives three things together: the view is disabled, the frame shows loading, and leaving is
  // barred until the save ends.
  const isSaving = Boolean(loadingMap.onDone)
  return (
    <ViewWrapper disabledPadding disabledSafeArea isViewDisabled={isSaving}>
      <Wizard
        isLoading={loadingGetPlayer || isSaving}
        isLeavable={!isSaving}
        // The frame's own arguments mean nothing here, and the store shows the failure.
        onDone={() => actions.onDone().catch(noOp)}
        onLeave={inputs.onLeave}
        activePanelId={haveInvalidPrincipal ? 'main' : null}
        panels={[
          {
            id: 'main',
            title: translate('player.wizard.main_information'),
            hasPaperBackground: true,
            disabledNext: haveErrorGetPlayer,
            children: (
              <PlayerWizardMainInfoPanel
                {...common}
                mainData={mainData}
                teamOptions={teamOptions}
                haveInvalidPrincipal={haveInvalidPrincipal}
                loadingGetPlayer={loadingGetPlayer}
                haveErrorGetPlayer={haveErrorGetPlayer}
                onMainFormChange={actions.onMainFormChange}
                onRefresh={refresh}
              />
            ),
          },
          {
            id: 'sportive',
            title: translate('player.wizard.sportive_information'),
            hasPaperBackground: true,
            children: (
              <PlayerWizardSportiveInfoPanel
                {...common}
                isRefereeAccount={isRefereeAccount}
                sportiveData={state.sportiveData}
                positionOptions={state.positionOptions}
                loadingErrorSelects={{
                  loadingPositions: Boolean(loadingMap.onGetPlayerPositions),
                  errorPositions: Boolean(errorMap.onGetPlayerPositions),
                  // The arrow calls the action without arguments, whatever the select passes to
                  // its retry handler.
                  onRetryPositions: () => actions.onGetPlayerPositions(),
                }}
                onSportiveFormChange={actions.onSportiveFormChange}
              />
            ),
          },
          {
            id: 'modules',
            title: translate('player_add_official.player_modules'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            hidden: !didSportHaveModulePanels(sportId, product),
            children: (
              <PlayerWizardModulesPanel
                moduleOptions={state.moduleOptions}
                selectedModules={state.selectedModules}
                isEdited={state.isEdited}
                isLoading={Boolean(loadingMap.onInit || loadingMap.onRefresh || loadingMap.onGetPlayerModules)}
                hasFailed={Boolean(errorMap.onGetPlayerModules)}
                onReload={() => actions.onGetPlayerModules()}
                playerTeams={teamOptions.filter(({ value }) => teamIds.includes(value))}
                onModuleChange={actions.onModuleChange}
              />
            ),
          },
        ]}
      />
    </ViewWrapper>
  )
}
