/*
 * Feeds the open game's store entry into the shared notes list, so that notes link to that game. A
 * context that linkTypes lacks falls back to the plain game type.
 */
import { ScoutingNotesBase } from '#/features/notes/list/ScoutingNotesBase'
import { GameContext, NoteEntityType } from '#/model/enums'
import { useGameV2 } from '../GameV2Context'

const linkTypes: Partial<Record<GameContext, NoteEntityType>> = {
  [GameContext.Scouting]: NoteEntityType.ScoutingGameV2,
  [GameContext.Analysis]: NoteEntityType.OpponentAnalysis,
  [GameContext.Official]: NoteEntityType.OfficialGame,
}

/** The tab with the notes about the game. */
export const NotesComp = () => {
  const game = useGameV2((store) => store.game)
  // Until the store has a game there is no link at all.
  const link = game
    ? { type: linkTypes[game.context] ?? NoteEntityType.GameV2, id: game.event.id, label: game.event.title }
    : undefined
  return <ScoutingNotesBase additionalLinks={[]} link={link} />
}
