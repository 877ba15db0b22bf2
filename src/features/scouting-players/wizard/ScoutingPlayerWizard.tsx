/*
 * Shows the player wizard in one of three forms: a loading view while the start-up action runs, an
 * error view with a retry if it failed, and otherwise the panels. The player's data lives in the
 * store behind the wizard context; this component reads the flags that choose the form, and the
 * panels read the store themselves. A `userId` means an existing player is being changed, which
 * hides the team and summary panels and leaves information and contracts.
 */
import { StyleSheet, View } from 'react-native'
import { Wizard } from '#/forms/Wizard'
import { translate, translateScouting } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { LoadingView } from '#/ui/components/LoadingView'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingPlayerContract } from './ScoutingPlayerContract'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'
import { ScoutingPlayerWizardInfoPanel } from './ScoutingPlayerWizardInfoPanel'
import { ScoutingPlayerWizardSummary } from './ScoutingPlayerWizardSummary'
import { ScoutingPlayerWizardTeam } from './ScoutingPlayerWizardTeam'

/** Enters a scouted player, or changes one. */
export const ScoutingPlayerWizard = () => {
  const wizard = usePlayerWizard((store) => ({
    userId: store.userId,
    hasTeam: Boolean(store.selectedTeam),
    isLoading: Boolean(store.loadingMap.onInit),
    isSaving: Boolean(store.loadingMap.onDone),
    hasFailed: Boolean(store.errorMap.onInit),
    onInit: store.onInit,
    onDone: store.onDone,
    onLeave: store.onLeave,
  }))
  const { isLoading, isSaving, onLeave } = wizard
  const isEditing = Boolean(wizard.userId)
  // Loading is tested before failure, so a retry shows the loading view even while the error of
  // the earlier attempt is still recorded.
  if (isLoading) return <LoadingView onLeave={onLeave} />
  if (wizard.hasFailed) {
    return (
      <CenterView style={styles.error}>
        <ErrorComponent onReload={() => wizard.onInit(true)} onExit={onLeave} />
      </CenterView>
    )
  }
  // With a team, the summary tells how far the saving is.
  const isCovered = isSaving && !wizard.hasTeam
  // Returning the loading view alone during a save would unmount the wizard and lose the local
  // state of its panels. Without a team the wizard is therefore hidden behind the loading view;
  // with one it stays visible but takes no touches. When `isCovered` is false, that child still
  // fills its slot in the fragment, so the view below keeps its position and React does not mount
  // it anew.
  return (
    <>
      {isCovered && <LoadingView />}
      {/* It stays in place: nobody leaves it during a save, and after a failure everything is as it was entered. */}
      <View style={isCovered ? styles.hidden : [FLEX1, isSaving && styles.untouchable]}>
        <Wizard
          isLoading={isSaving}
          onDone={() => wizard.onDone()}
          onLeave={onLeave}
          panels={[
            {
              id: 'informations',
              title: translate('informations'),
              hasPaperBackground: true,
              allowDoneHeader: true,
              children: <ScoutingPlayerWizardInfoPanel />,
            },
            {
              id: 'contracts',
              title: translateScouting('player.player_contracts'),
              allowDoneHeader: true,
              children: <ScoutingPlayerContract />,
            },
            {
              id: 'team',
              title: translate('team'),
              hasPaperBackground: true,
              hidden: isEditing,
              children: <ScoutingPlayerWizardTeam />,
            },
            {
              id: 'summary',
              title: translate('summary'),
              hasPaperBackground: true,
              allowDoneHeader: true,
              hidden: isEditing,
              children: <ScoutingPlayerWizardSummary />,
            },
          ]}
        />
      </View>
    </>
  )
}

/**
 * `display: 'none'` takes the wizard out of the layout but leaves it mounted, while
 * `pointerEvents: 'none'` leaves it on screen and blocks touches to everything in it.
 */
const styles = StyleSheet.create({
  error: { padding: VIEW_SPACING },
  hidden: { display: 'none' },
  untouchable: { pointerEvents: 'none' },
})
