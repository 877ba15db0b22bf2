/*
 * The same unlinked list, on a screen with navigation at its bottom.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingNotesBase } from './ScoutingNotesBase'

export const ScoutingNotesTabRoot = () => (
  <ScreenWrapper haveNavigationBottom>
    <ScoutingNotesBase />
  </ScreenWrapper>
)
