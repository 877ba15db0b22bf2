import { useContext } from 'react'
import type { OnFormChange } from '#/forms/FormDescriptor'
import { FormGenerator } from '#/forms/FormGenerator'
import { WizardContext } from '#/forms/WizardContext'
import type { CompetitionData } from './competitionForm'
import { type ChoiceState, getCompetitionFormDescriptors } from './competitionFormDescriptors'

const PANEL_INDEX = 0

type Props = {
  data: CompetitionData
  onFormChange: OnFormChange
  confederationSelect: ChoiceState
  countrySelect: ChoiceState
}

export const CompetitionWizardInfoPanel = ({ data, onFormChange, confederationSelect, countrySelect }: Props) => {
  const { onDone, onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={getCompetitionFormDescriptors(confederationSelect, countrySelect)}
      data={data}
      onFormChange={onFormChange}
      onDone={() => onDone?.()}
      onSetFormValidator={(validator) => onSetPanelValidatior(PANEL_INDEX, validator)}
    />
  )
}
