/*
 * Connects the wizard's store to the shared list for convening players. What is shown comes from
 * the wizard's state and derived state, and selecting, removing and refreshing go back to its
 * actions, so the panel keeps no state of its own.
 */
import { ConvocationPlayers } from '#/club/convocations/ConvocationPlayers'
import { useReportEdited } from '#/forms/useReportEdited'
import { translateSportPositionGroup } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'
import { Typography } from '#/ui/components/Typography'
import type { PmeWizardDerivedState, PmeWizardState } from './pmeWizardStore'

type Props = PmeWizardState &
  PmeWizardDerivedState & {
    onSelectPlayers: (playerIds: string[]) => void
    onRemovePlayer: (playerId: string) => void
    onRefresh: () => Promise<unknown>
  }

export const PmeConvocationPanel = ({ selectedPlayersMap, informations, pmePlayerTeamIds, ...props }: Props) => {
  const { sportId } = useSdk()
  useReportEdited(props.isEdited)
  // isEditing says whether rawPme is set and is separate from isEdited, reported above.
  return (
    <ConvocationPlayers
      hasFilter
      players={props.players}
      selectedPlayerMap={selectedPlayersMap}
      teamId={informations.teamId}
      playerTeamIds={pmePlayerTeamIds}
      isEditing={Boolean(props.rawPme)}
      onSelectPlayers={props.onSelectPlayers}
      onRemovePlayer={props.onRemovePlayer}
      onRefresh={props.onRefresh}
      renderPlayerSubInfo={({ positionGroupId }) => (
        <Typography sub>{translateSportPositionGroup(sportId, positionGroupId)}</Typography>
      )}
    />
  )
}
