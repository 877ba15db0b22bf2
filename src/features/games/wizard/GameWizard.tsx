/*
 * Puts the game form into the shared wizard frame as its one panel, and feeds the frame the
 * loading, saving and error state of the store's actions.
 */
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { GameInfoPanel } from './GameInfoPanel'
import { useGameWizard } from './GameWizardContext'

/**
 * Called while rendering, so the title is translated then and not once at module load.
 */
const getPanels = (): WizardPanel[] => [
  {
    id: 'informations',
    title: translate('informations'),
    hasPaperBackground: true,
    allowDoneHeader: true,
    children: <GameInfoPanel />,
  },
]

export const GameWizard = () => {
  // A failed refresh shows the same error as a failed first load, and retrying runs `onInit` for
  // both.
  const { isInitializing, isSaving, hasFailed, onInit, onDone, onLeave } = useGameWizard((store) => ({
    isInitializing: Boolean(store.loadingMap.onInit),
    isSaving: Boolean(store.loadingMap.onDone),
    hasFailed: Boolean(store.errorMap.onInit || store.errorMap.onRefresh),
    onInit: store.onInit,
    onDone: store.onDone,
    onLeave: store.onLeave,
  }))
  return (
    <EventWizardFrame
      isLoading={isInitializing}
      isSaving={isSaving}
      hasFailed={hasFailed}
      errorMessage={translate('game.wizard.errors.get')}
      onRetry={onInit}
      onLeave={onLeave}
      onDone={onDone}
      panels={getPanels()}
    />
  )
}
