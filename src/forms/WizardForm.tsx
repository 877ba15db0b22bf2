import { useContext } from 'react'
import { FormGenerator, type FormGeneratorProps } from './FormGenerator'
import { WizardContext } from './WizardContext'

/** The form of a wizard's panel. Its errors keep the wizard from going on. */
export const WizardForm = (props: Omit<FormGeneratorProps, 'hideFooter' | 'onSetFormValidator'>) => {
  const { activePanelIndex, isLoading, onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      {...props}
      // The keyboard's own button saves, too.
      disabledDone={isLoading || props.disabledDone}
      hideFooter
      onSetFormValidator={(validator) => onSetPanelValidatior(activePanelIndex, validator)}
    />
  )
}
