/*
 * Draws the buttons that move through the wizard by the position in WizardContext. "Next" and
 * "Done" first end the typing, then ask the validator, and go on through useAfterRender when it
 * reports no errors. "Previous" skips the validator, so a panel with errors can still be left
 * backward.
 */
import { type ReactNode, useContext } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { useSafeArea } from '#/ui/components/useSafeArea'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { finishTyping } from './pendingTyping'
import { useAfterRender } from './useAfterRender'
import { WizardContext, type WizardPanel, type WizardValidator } from './WizardContext'

/** The side padding of a wizard's header and footer. */
export const retrieveHorizontalPaddingInWizard = () => THEME_SPACING_2

/** The footer's row, for panels with buttons of their own. */
export const WizardFooterWrapper = ({ children }: { children?: ReactNode }) => {
  // The safe area is added as a margin, so the row's minimum height stays free for the buttons.
  const { bottom } = useSafeArea({ safeAreaBottom: true })
  return <SecondTapGuard style={[styles.footer, { marginBottom: bottom }]}>{children}</SecondTapGuard>
}

export type WizardFooterProps = Pick<
  WizardPanel,
  'disabledDone' | 'disabledNext' | 'disabledPrevious' | 'allowDoneFooter'
> & {
  onDone?: () => void
  /** In place of the wizard's own step. */
  onNext?: () => void
  validator?: WizardValidator
}

export const WizardFooter = (props: WizardFooterProps) => {
  const { disabledDone, disabledNext, disabledPrevious, allowDoneFooter, validator } = props
  const {
    visiblePanels,
    activePanelIndex,
    isLoading = false,
    isPicking,
    onNext,
    onPrevious,
  } = useContext(WizardContext)
  // Of three panels, position 2 is the last. A single panel is first and last at once and shows
  // "Done" alone.
  const isLast = activePanelIndex === visiblePanels.length - 1
  // props.onDone may close over data from before the typing ended. Called after the render, it is
  // the one that knows the finished value.
  const done = useAfterRender(() => props.onDone?.())
  const moveOn = useAfterRender(() => (props.onNext ? props.onNext() : onNext()))
  // The validator returns true for errors. A panel without one gives undefined and passes.
  const ifValid = (step: () => void) => () => {
    // Must come before the check and the step: a press can leave the focus in a field whose last
    // text isn't in the data yet.
    finishTyping()
    if (!validator?.()) step()
  }
  // A picking holds up "Done" but not the other two, since moving between panels saves nothing.
  return (
    <WizardFooterWrapper>
      {activePanelIndex !== 0 && (
        <Button
          {...look}
          variant="outlined"
          disabled={disabledPrevious || isLoading}
          onPress={() => {
            // Going back checks nothing, but the last entry is kept all the same.
            finishTyping()
            onPrevious()
          }}
        >
          {translate('previous')}
        </Button>
      )}
      {!isLast && (
        <Button {...look} disabled={disabledNext || isLoading} onPress={ifValid(moveOn)}>
          {translate('next')}
        </Button>
      )}
      {(isLast || allowDoneFooter) && (
        <Button {...look} disabled={disabledDone} loading={isLoading || isPicking} onPress={ifValid(done)}>
          {translate('done')}
        </Button>
      )}
    </WizardFooterWrapper>
  )
}

const look = { flex: 1, borderRadius: 'full' } as const

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME_SPACING,
    width: '100%',
    minHeight: 40,
    marginTop: 8,
    paddingHorizontal: THEME_SPACING_2,
  },
})
