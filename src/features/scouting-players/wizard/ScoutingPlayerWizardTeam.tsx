/*
 * Connects the team panel to the wizard store and passes the selection, the season and their
 * setters on.
 */
import { ScoutingPlayerTeamAssociationPanel } from './ScoutingPlayerTeamAssociationPanel'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

/** The team whose squad the new player joins, if any. */
export const ScoutingPlayerWizardTeam = () => {
  // A team given by the route counts as fixed, whatever is selected later.
  const choice = usePlayerWizard((wizard) => ({
    selectedTeam: wizard.selectedTeam,
    selectedSeasonId: wizard.selectedSeasonId,
    hasFixedTeam: Boolean(wizard.fromTeam),
    onSelectTeam: wizard.onSetSelectedTeam,
    onSelectSeason: wizard.onSelectSeason,
  }))
  return <ScoutingPlayerTeamAssociationPanel selectionId="player-team-select-button" wizardIndex={2} {...choice} />
}
