/*
 * Shows the return-to-training plan of the open player behind the medical feature gate. The plan
 * itself belongs to the user id, while a training created from it opens the training form with the
 * player id and the type 'physiotherapy'.
 */
import { PlayerRtt } from '#/features/medical/returnPlan/PlayerRtt'
import { useOpenRttEditor } from '#/features/medical/returnPlan/useOpenRttEditor'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { usePlayer } from './PlayerContext'

/** The tab with the return-to-training plan of the open player. */
export const PlayerRttTab = () => {
  // The default training team is the first of the player's teams in which the user has the
  // training right; with none it stays undefined.
  const { allTeamsPermissionsMap } = useSdk()
  const { playerId, player } = usePlayer(({ playerId, player }) => ({ playerId, player }))
  const openEditor = useOpenRttEditor()
  // This check has to follow the hooks above, which must run in the same order on every render.
  if (!player?.userId) return null
  return (
    <FeatureUpdater featureId={AppFeature.Medical}>
      <PlayerRtt
        userId={player.userId}
        defaultTrainingTeamId={player.teams?.find(({ teamId }) => allTeamsPermissionsMap[teamId]?.training)?.teamId}
        onCreateTraining={(teamId, date) =>
          Navigation.onNavigate('TrainingCrud', { teamId, playerId, date, type: 'physiotherapy' })
        }
        onNavigateToRttEditor={openEditor}
      />
    </FeatureUpdater>
  )
}
