/*
 * Places the evaluation form in the general wizard as its single panel and ties the wizard's done
 * and leave handlers to the store. There are two ways out: onLeave goes at once, while
 * onAskToLeave lets the store ask about unsaved changes.
 */
import { finishTyping } from '#/forms/pendingTyping'
import { Wizard } from '#/forms/Wizard'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { EvaluationWizardFooter } from './EvaluationWizardFooter'
import { GameEvaluationRatingPanel } from './GameEvaluationRatingPanel'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'

/**
 * A function rather than a constant, so the title is translated at render time and not when the
 * module loads.
 */
const getWizardPanels = (): WizardPanel[] => [
  {
    id: 'ratings',
    title: translate('game.player_review'),
    allowDoneHeader: true,
    hasPaperBackground: true,
    children: <GameEvaluationRatingPanel />,
    renderFooter: () => <EvaluationWizardFooter />,
  },
]

export const GameEvaluationWizardBody = () => {
  // The empty view uses onLeave directly, because without players there is nothing to lose.
  const { hasPlayers, isSaving, onSaveUserEvaluation, onLeave, onAskToLeave } = useGameEvaluationWizard((store) => ({
    hasPlayers: store.players.length > 0,
    isSaving: store.loadingMap.onSaveUserEvaluation,
    onSaveUserEvaluation: store.onSaveUserEvaluation,
    onLeave: store.onLeave,
    onAskToLeave: store.onAskToLeave,
  }))
  // Typing is completed first, so that the last field is in the store when it checks for unsaved
  // changes.
  const leave = () => {
    finishTyping()
    onAskToLeave()
  }
  return (
    <ViewWrapper
      deferRender
      disabledPadding
      disabledSafeArea
      isEmpty={!hasPlayers}
      renderEmpty={
        <EmptyComponent hideTitle subTitle={translate('game.empty_review_list')}>
          <Button borderRadius="full" onPress={onLeave}>
            {translate('leave')}
          </Button>
        </EmptyComponent>
      }
    >
      <Wizard
        panels={getWizardPanels()}
        isLoading={isSaving}
        onDone={() => onSaveUserEvaluation()}
        onLeave={onLeave}
        onAskToLeave={leave}
      />
    </ViewWrapper>
  )
}
