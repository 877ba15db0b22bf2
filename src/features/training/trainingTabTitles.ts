/*
 * Turns a training tab into its translated title. Every entry is a function, so the text is looked
 * up when a title is asked for, not when the module loads.
 */
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import type { TrainingTab } from './trainingTabs'

/**
 * The Record type makes a tab without a title a type error.
 */
const titles: Record<TrainingTab, () => string> = {
  Informations: () => translateApp('informations'),
  Exercises: () => translateApp('exercises'),
  Perfbi: () => translate('menu_configuration.labels.perfbi'),
  Snapshots: () => translate('menu_configuration.labels.perfbi-snapshots'),
  Documents: () => translateApp('documents'),
  Attendances: () => translateApp('attendance'),
  Comments: () => translateApp('comments'),
}

export const getTrainingTabTitle = (tab: TrainingTab) => titles[tab]()
