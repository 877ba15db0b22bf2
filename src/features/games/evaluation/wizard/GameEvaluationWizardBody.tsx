import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { EvaluationWizardFooter } from './EvaluationWizardFooter'
import { GameEvaluationRatingPanel } from './GameEvaluationRatingPanel'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'

export const GameEvaluationWizardBody = () => {
  const { hasPlayers, isSaving, onSaveUserEvaluation, onLeave } = useGameEvaluationWizard((store) => ({
    hasPlayers: store.players.length > 0,
    isSaving: store.loadingMap.onSaveUserEvaluation,
    onSaveUserEvaluation: store.onSaveUserEvaluation,
    onLeave: store.onLeave,
  }))
  const askToLeave = () =>
    alert(translate('warning'), translate('note.unsaved_changes'), [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('save'), onPress: () => onSaveUserEvaluation() },
      { text: translate('leave'), onPress: onLeave },
    ])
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
        panels={[
          {
            id: 'ratings',
            title: translate('game.player_review'),
            allowDoneHeader: true,
            hasPaperBackground: true,
            children: <GameEvaluationRatingPanel />,
            renderFooter: () => <EvaluationWizardFooter />,
          },
        ]}
        isLoading={isSaving}
        onDone={() => onSaveUserEvaluation()}
        onLeave={onLeave}
        onAskToLeave={askToLeave}
      />
    </ViewWrapper>
  )
}
