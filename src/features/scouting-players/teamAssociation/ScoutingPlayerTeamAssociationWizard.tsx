/*
 * Runs a one-panel wizard that puts an existing player into a team for a given season. The local
 * store holds the chosen team and season, the panel reports each choice through the store's
 * actions, and the panel list is built again from the new state, so the Done button follows it.
 * Finishing calls the store's `onDone`, and its loading flag drives the wizard's loading state.
 */
import { useScouting } from '#/club/scouting/ScoutingContext'
import { Wizard } from '#/forms/Wizard'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { type BoundActions, useLocalStore } from '#/store/useLocalStore'
import { ScoutingPlayerTeamAssociationPanel } from '../wizard/ScoutingPlayerTeamAssociationPanel'
import {
  configScoutingPlayerTeamAssociationWizard,
  type TeamAssociationActions,
  type TeamAssociationState,
} from './teamAssociationStore'

/**
 * Both values are needed before Done opens: with a team picked and `selectedSeasonId` null,
 * `disabledDone` is `false || true`, so true. `wizardIndex` has to match the panel's place in this
 * array.
 */
const getPlayerTeamWizardPanels = (
  { selectedTeam, selectedSeasonId }: TeamAssociationState,
  { onSelectTeam, onSelectSeasonId }: Pick<BoundActions<TeamAssociationActions>, 'onSelectTeam' | 'onSelectSeasonId'>,
): WizardPanel[] => [
  {
    id: 'method',
    title: translate('informations'),
    hasPaperBackground: true,
    disabledDone: !selectedTeam || !selectedSeasonId,
    children: (
      <ScoutingPlayerTeamAssociationPanel
        selectionId="player-team-association-select-button"
        wizardIndex={0}
        selectedTeam={selectedTeam}
        selectedSeasonId={selectedSeasonId}
        onSelectTeam={onSelectTeam}
        onSelectSeason={onSelectSeasonId}
      />
    ),
  },
]

/** Puts a player who has no team into the squad of one. */
export const ScoutingPlayerTeamAssociationWizard = (inputs: { userId: string; onLeave: () => void }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { onSetReloadScoutedPlayers, onSetReloadScoutingPlayersManagement } = useNavigatorContext()
  const seasons = useScouting(({ defaultSeasonId, onLazyGetSeasons }) => ({ defaultSeasonId, onLazyGetSeasons }))
  // The store config is a module constant and cannot call hooks, so everything its actions need
  // from a context is handed in here.
  const { state, actions, loadingMap } = useLocalStore(configScoutingPlayerTeamAssociationWizard, {
    ...inputs,
    ...seasons,
    dao,
    accountSubscriptionId,
    onSetReloadScoutedPlayers,
    onSetReloadScoutingPlayersManagement,
  })
  return (
    <Wizard
      isLoading={Boolean(loadingMap.onDone)}
      onDone={() => actions.onDone()}
      onLeave={inputs.onLeave}
      panels={getPlayerTeamWizardPanels(state, actions)}
    />
  )
}
