/*
 * Puts the list of all notes, without a link, on a screen.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingNotesBase } from './ScoutingNotesBase'

export const ScoutingNotesStackRoot = () => (
  <ScreenWrapper>
    <ScoutingNotesBase />
  </ScreenWrapper>
)
