/*
 * Shows the player's plan within the medical file, behind MedicalAccess. The user comes from the
 * file's context, and without an id nothing is rendered.
 */
import { MedicalAccess } from '../MedicalAccess'
import { useMedicalPlayer } from '../player/MedicalPlayerContext'
import { PlayerRtt } from './PlayerRtt'
import { useOpenRttEditor } from './useOpenRttEditor'

/** The tab of the medical file. */
export const MedicalPlayerRttRoot = () => {
  const userId = useMedicalPlayer((file) => file.userId)
  const openEditor = useOpenRttEditor()
  return userId ? (
    <MedicalAccess userId={userId}>
      <PlayerRtt userId={userId} onNavigateToRttEditor={openEditor} />
    </MedicalAccess>
  ) : null
}
