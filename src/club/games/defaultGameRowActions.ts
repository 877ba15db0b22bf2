/*
 * Builds the standard menu of a game's row as one untitled section of four actions. Each action
 * reports its kind to the same callback, which leaves the work to the caller. Actions that do not
 * apply are marked as hidden instead of being left out, so the set keeps its shape and the order
 * on the screen is the order here.
 */
import { ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import type { GameRowActionSet } from './gameRowActions'
import type { GameRowRecord } from './gameSearchRecords'

/** What can be done with a game from its row. A report needs a game that has begun. */
export const defaultGameRowActions = (
  { date, context, videoType }: GameRowRecord,
  isScout: boolean | undefined,
  onAction: ((action: ScoutingFixtureAction) => void) | undefined,
  getNow = Date.now,
): GameRowActionSet | undefined => {
  // With no one to report to there is no set at all, and the row then draws no default menu.
  if (!onAction) return undefined
  // A game without a context passes, as only these two contexts are excluded.
  const isScoutable = Boolean(isScout) && context !== GameContext.Performance && context !== GameContext.Analysis
  // For the report, a missing or unreadable date parses to NaN, and every comparison with NaN is
  // false. The negated `>` therefore hides the action, whereas `<=` would show it.
  return {
    sections: [
      {
        title: '',
        actions: [
          {
            label: translate('see_detail'),
            startIconName: 'eye-outline',
            onPress: () => onAction(ScoutingFixtureAction.Game),
          },
          {
            label: translateScouting('start_report'),
            startIconName: 'file-document-edit-outline',
            // The game may begin while its row is on the screen.
            hide: () => !isScoutable || !(getNow() > Date.parse(date ?? '')),
            onPress: () => onAction(ScoutingFixtureAction.Report),
          },
          {
            label: translateScouting('add_scout_assignation'),
            startIconName: 'clipboard-account',
            hide: !isScoutable,
            onPress: () => onAction(ScoutingFixtureAction.AssignScout),
          },
          {
            label: translateScouting('view_game_videos'),
            startIconName: 'play-circle-outline',
            hide: !videoType,
            onPress: () => onAction(ScoutingFixtureAction.Video),
          },
        ],
      },
    ],
  }
}
