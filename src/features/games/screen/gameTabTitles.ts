/*
 * Maps each tab to a function that fetches its title, drawing on several translators. The
 * functions run when a title is asked for, not when the module loads, so the text follows the
 * translations of that moment. The Record type makes the compiler demand a title for each new
 * GameTab.
 */
import type { GameTab } from '#/club/games/gameTabs'
import { translate as translateApp } from '#/i18n/app'
import { translate, translateScouting } from '#/i18n/toolkit'

const titles: Record<GameTab, () => string> = {
  Informations: () => translateApp('informations'),
  Assignments: () => translate('game.assignments.label'),
  Convocations: () => translateApp('game.composition'),
  GameEvents: () => translateApp('game.game_events'),
  Evaluation: () => translateApp('game.evaluation'),
  Perfbi: () => translate('menu_configuration.labels.perfbi'),
  Snapshots: () => translate('menu_configuration.labels.perfbi-snapshots'),
  Statistics: () => translate('game.stats.label'),
  LegacyReports: () => translate('menu_configuration.labels.scouting-reports'),
  Documents: () => translateApp('documents'),
  Notes: () => translateScouting('notes.title'),
  Activity: () => translate('activities'),
}

export const getGameTabTitle = (tab: GameTab) => titles[tab]()
