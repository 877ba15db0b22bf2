/*
 * Shows the notes linked to the open player. Without a loaded player the link is null, as its
 * label needs the name.
 */
import { ScoutingNotesBase } from '#/features/notes/list/ScoutingNotesBase'
import { translatePlayer } from '#/i18n/labels'
import { NoteEntityType } from '#/model/enums'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingPlayerNotes = () => {
  const player = useScoutingPlayer((store) => store.rawPlayer)
  return (
    <ScoutingNotesBase
      link={player && { type: NoteEntityType.Player, id: player.korvelUserId, label: translatePlayer(player) }}
    />
  )
}
