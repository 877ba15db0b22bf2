/*
 * Gives the title of a game tab, two of them from the toolkit's texts and the others from the
 * app's.
 */
import type { LegacyGameTabMap } from '#/club/games/gameTabs'
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'

export type LegacyGameTab = keyof LegacyGameTabMap

/**
 * Functions rather than texts, so a title is translated at each call and not once at import. The
 * type demands an entry for each tab.
 */
const titles: Record<LegacyGameTab, () => string> = {
  Informations: () => translateApp('informations'),
  Convocations: () => translateApp('convocation.title'),
  Compositions: () => translateApp('game.compositions'),
  GameEvents: () => translateApp('game.game_events'),
  Perfbi: () => translate('menu_configuration.labels.perfbi'),
  Snapshots: () => translate('menu_configuration.labels.perfbi-snapshots'),
  Documents: () => translateApp('documents'),
  Evaluation: () => translateApp('game.evaluation'),
}

export const getLegacyGameTabTitle = (tab: LegacyGameTab) => titles[tab]()
