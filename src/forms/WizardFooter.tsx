import { type ReactNode, useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSafeArea } from '#/ui/components/useSafeArea'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { finishTyping } from './pendingTyping'
import { StepButton } from './StepButton'
import { useAfterRender } from './useAfterRender'
import { WizardContext, type WizardPanel, type WizardValidator } from './WizardContext'

/** The side padding of a wizard's header and footer. */
export const retrieveHorizontalPaddingInWizard = () => THEME_SPACING_2

/** The footer's row, for panels with buttons of their own. */
export const WizardFooterWrapper = ({ children }: { children?: ReactNode }) => {
  const { bottom } = useSafeArea({ safeAreaBottom: true })
  return <View style={[styles.footer, { marginBottom: bottom }]}>{children}</View>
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
  const { visiblePanels, activePanelIndex, isLoading = false, onNext, onPrevious } = useContext(WizardContext)
  const isLast = activePanelIndex === visiblePanels.length - 1
  const done = useAfterRender(() => props.onDone?.())
  const moveOn = useAfterRender(() => (props.onNext ? props.onNext() : onNext()))
  const ifValid = (step: () => void) => () => {
    finishTyping()
    if (!validator?.()) step()
  }
  return (
    <WizardFooterWrapper>
      {activePanelIndex !== 0 && (
        <StepButton
          flex={1}
          variant="outlined"
          disabled={disabledPrevious || isLoading}
          onPress={() => {
            finishTyping()
            onPrevious()
          }}
        >
          {translate('previous')}
        </StepButton>
      )}
      {!isLast && (
        <StepButton flex={1} disabled={disabledNext || isLoading} onPress={ifValid(moveOn)}>
          {translate('next')}
        </StepButton>
      )}
      {(isLast || allowDoneFooter) && (
        <StepButton flex={1} disabled={disabledDone} loading={isLoading} onPress={ifValid(done)}>
          {translate('done')}
        </StepButton>
      )}
    </WizardFooterWrapper>
  )
}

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
