/*
 * Draws the wizard's footer: a button that saves the changes of all players and, if there are
 * several, an arrow on each side to move between them. Each press completes pending typing before
 * it runs its action. During a save the arrows are disabled and the button shows that it is
 * loading.
 */
import { StyleSheet } from 'react-native'
import { finishTyping } from '#/forms/pendingTyping'
import { WizardFooterWrapper } from '#/forms/WizardFooter'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'

/** Saves all, or moves on to the player before or after. */
export const EvaluationWizardFooter = () => {
  const { hasOthers, isSaving, ...actions } = useGameEvaluationWizard((store) => ({
    hasOthers: store.players.length > 1,
    isSaving: store.loadingMap.onSaveUserEvaluation,
    onSaveUserEvaluation: store.onSaveUserEvaluation,
    onSelectNextUser: store.onSelectNextUser,
    onSelectPreviousUser: store.onSelectPreviousUser,
  }))
  /** What is being typed belongs to the player on the screen. */
  const afterTyping = (action: () => void) => () => {
    // The store files a value under the player selected at that moment. Finished after a move, the
    // text would land on the next player; finished after a save, it would miss the request.
    finishTyping()
    action()
  }
  const arrow = { variant: 'ghost', iconName: 'account-arrow-right-outline', disabled: isSaving } as const
  return (
    <WizardFooterWrapper>
      {hasOthers && (
        <IconButton
          {...arrow}
          accessibilityLabel={translate('previous')}
          onPress={afterTyping(actions.onSelectPreviousUser)}
          style={styles.mirrored}
        />
      )}
      <Button borderRadius="full" flex={1} loading={isSaving} onPress={afterTyping(actions.onSaveUserEvaluation)}>
        {translate('done')}
      </Button>
      {hasOthers && (
        <IconButton {...arrow} accessibilityLabel={translate('next')} onPress={afterTyping(actions.onSelectNextUser)} />
      )}
    </WizardFooterWrapper>
  )
}

/**
 * Flips the shared icon, so that one drawing serves both directions.
 */
const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } })
