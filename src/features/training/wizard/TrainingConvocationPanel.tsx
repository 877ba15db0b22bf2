/*
 * Lets the user choose the players to invite to the training. The players and the selection are
 * read from the wizard's store and handed to the shared convocation list together with the store's
 * actions, so a choice made here is kept in the store and not in the panel.
 */
import { ConvocationPlayers } from '#/club/convocations/ConvocationPlayers'
import { useReportEdited } from '#/forms/useReportEdited'
import { translateSportPositionGroup } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'
import { Typography } from '#/ui/components/Typography'
import { useTrainingWizard } from './TrainingWizardContext'

export const TrainingConvocationPanel = ({ onRefresh }: { onRefresh: () => Promise<unknown> }) => {
  const { sportId } = useSdk()
  // The team is the one in the form, which can differ from the one the wizard was opened with.
  // Only a loaded training counts as editing; a training begun from a template is still a new one.
  const wizard = useTrainingWizard((store) => ({
    players: store.players,
    selectedPlayersMap: store.selectedPlayersMap,
    invitePlayers: store.invitePlayers,
    teamId: store.informations.teamId,
    trainingPlayerTeamIds: store.trainingPlayerTeamIds,
    isEditing: Boolean(store.rawTraining),
    isEdited: store.isEdited,
    onToggleInvitePlayers: store.onToggleInvitePlayers,
    onSelectPlayers: store.onSelectPlayers,
    onRemovePlayer: store.onRemovePlayer,
  }))
  useReportEdited(wizard.isEdited)
  return (
    <ConvocationPlayers
      hasFilter
      players={wizard.players}
      selectedPlayerMap={wizard.selectedPlayersMap}
      teamId={wizard.teamId}
      playerTeamIds={wizard.trainingPlayerTeamIds}
      isEditing={wizard.isEditing}
      invitePlayers={wizard.invitePlayers}
      onToggleInvitePlayers={wizard.onToggleInvitePlayers}
      onSelectPlayers={wizard.onSelectPlayers}
      onRemovePlayer={wizard.onRemovePlayer}
      onRefresh={onRefresh}
      renderPlayerSubInfo={({ positionGroupId }) => (
        <Typography sub>{translateSportPositionGroup(sportId, positionGroupId)}</Typography>
      )}
    />
  )
}
