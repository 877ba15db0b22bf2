import { useContext } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { WizardContext } from '#/forms/WizardContext'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'
import { getEvalFormDescriptors } from './getEvalFormDescriptors'

export const GameEvaluationRatingPanel = () => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  const { selectedUserId, values, onFormChange } = useGameEvaluationWizard((store) => ({
    selectedUserId: store.selectedUserId,
    values: store.usersData[store.selectedUserId ?? ''],
    onFormChange: store.onFormChange,
  }))
  return (
    <FormGenerator
      // A field never shows what was typed for another player.
      key={selectedUserId}
      hideFooter
      descriptors={getEvalFormDescriptors(values?.computedPlayTime)}
      data={values ?? {}}
      onFormChange={onFormChange}
      onSetFormValidator={(validator) => onSetPanelValidatior(0, validator)}
    />
  )
}
