/*
 * Holds the position among the visible panels in a local store and shares it with header, stepper,
 * footer and forms through WizardContext. A panel's form registers its validator by position, and
 * header and footer ask it before they go forward or finish. Finishing runs through the guarded
 * onDone, closing through useLeaveQuestion, which learns of edits by FormEditedContext. Without a
 * visible panel there is just the empty view, with no header or footer.
 */
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useClosingScreen } from '#/navigation/closingScreen'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SafeArea } from '#/ui/components/SafeArea'
import { tellWindowClosed } from '#/ui/components/useSecondTapPause'
import { useTheme } from '#/ui/theme/useTheme'
import { FormEditedContext } from './formData'
import { useIsPicking } from './picking'
import { useLeaveQuestion } from './useLeaveQuestion'
import { WizardContext, type WizardPanel, type WizardProps, type WizardValidator } from './WizardContext'
import { WizardFooter } from './WizardFooter'
import { WizardHeader } from './WizardHeader'
import { WizardStepper } from './WizardStepper'
import { findPreviousExistingPanelIndex, wizardConfig } from './wizardStore'

/** A creation or edition in steps: one panel at a time, between a header and a footer. */
export const Wizard = (props: WizardProps) => {
  const { state, actions } = useLocalStore(wizardConfig, props)
  const { visiblePanels, activePanelIndex, validationPanelMap } = state
  const { isLoading = false, isLeavable, closesOnlyItself, onLeave: leave, onAskToLeave } = props
  // Loading counts as saving unless isLeavable says that it only reads. Leaving goes by this
  // value, while onDone is locked during either kind.
  const isSaving = isLoading && !isLeavable
  const { onEdited, onLeave } = useLeaveQuestion(() => leave?.(), isSaving, onAskToLeave)
  useClosingScreen(isSaving && !closesOnlyItself)
  // Undefined while the position points past the end, which lasts until the layout effect below
  // has corrected it, or while no panel is visible.
  const panel = visiblePanels[activePanelIndex]
  const isPicking = useIsPicking()
  // Without a navigator around the wizard there is no focus event to listen to.
  const navigation = useContext(NavigationContext)
  // The wizard that has just closed above had its "Done" in the same place.
  useEffect(() => navigation?.addListener('focus', tellWindowClosed), [navigation])

  // A layout effect corrects the position before the screen is painted, so the empty view doesn't
  // flash. If the last of five panels is active and the first two become hidden, position 4 lies
  // past the end of three and becomes 2. With no visible panel there is no position to move to.
  useLayoutEffect(() => {
    if (!panel && visiblePanels.length > 0) {
      actions.onSetActivePanelIndex(findPreviousExistingPanelIndex(activePanelIndex, visiblePanels))
    }
  }, [panel, visiblePanels, activePanelIndex, actions])

  // A sheet above the wizard or a key may ask for a second save while the first is under way.
  const onDone: WizardProps['onDone'] = (...args) => {
    if (!isLoading && !isPicking) props.onDone?.(...args)
  }

  // The guarded onDone and onLeave come after the props in the context value and so replace the
  // raw ones. The key mounts the body anew for another panel id, so no field state passes from one
  // step to the next.
  return (
    <WizardContext value={{ ...props, ...state, ...actions, isPicking, onDone, onLeave }}>
      <FormEditedContext value={onEdited}>
        <SafeArea safeAreaTop style={styles.column}>
          {panel ? (
            <>
              <WizardHeader />
              <WizardStepper />
              <WizardBody
                key={panel.id}
                panel={panel}
                validator={validationPanelMap[activePanelIndex]}
                onDone={() => onDone()}
              />
            </>
          ) : (
            <EmptyComponent />
          )}
        </SafeArea>
      </FormEditedContext>
    </WizardContext>
  )
}

type BodyProps = { panel: WizardPanel; validator?: WizardValidator; onDone: () => void }

const WizardBody = ({ panel, validator, onDone }: BodyProps) => {
  const { background } = useTheme()
  const { hasPaperBackground, disabledDone, disabledNext, disabledPrevious, allowDoneFooter } = panel
  // hideFooter wins over renderFooter, and a renderFooter that returns nothing brings the default
  // footer.
  return (
    <View
      style={[
        styles.body,
        hasPaperBackground
          ? [styles.paper, { backgroundColor: background.paper }]
          : { backgroundColor: background.default },
      ]}
    >
      <View style={styles.content}>{panel.children}</View>
      {!panel.hideFooter &&
        (panel.renderFooter?.() || (
          <WizardFooter {...{ disabledDone, disabledNext, disabledPrevious, allowDoneFooter, validator, onDone }} />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  body: { flex: 1, width: '100%', paddingVertical: 10 },
  paper: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  content: { flex: 1 },
})
