import { useContext, useEffect, useEffectEvent } from 'react'
import { WizardContext, type WizardValidator } from './WizardContext'

export type SetPanelValidator = (panelIndex: number, validator: WizardValidator) => void

/** Gives the wizard, or who else asks for it, the check of a panel. It always sees the latest data. */
export const usePanelValidator = (panelIndex: number, check: WizardValidator, setValidator?: SetPanelValidator) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  const latestCheck = useEffectEvent(check)
  const register = useEffectEvent(setValidator ?? onSetPanelValidatior)
  useEffect(() => {
    register(panelIndex, () => latestCheck())
  }, [panelIndex])
}
