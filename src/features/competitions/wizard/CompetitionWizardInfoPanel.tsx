/*
 * Feeds the form descriptors, the data and the two selects' states into the generic wizard form;
 * it keeps no state itself.
 */
import { useContext } from 'react'
import type { OnFormChange } from '#/forms/FormDescriptor'
import { WizardContext } from '#/forms/WizardContext'
import { WizardForm } from '#/forms/WizardForm'
import type { CompetitionData } from './competitionForm'
import { type ChoiceState, getCompetitionFormDescriptors } from './competitionFormDescriptors'

type Props = {
  data: CompetitionData
  onFormChange: OnFormChange
  confederationSelect: ChoiceState
  countrySelect: ChoiceState
}

export const CompetitionWizardInfoPanel = ({ data, onFormChange, confederationSelect, countrySelect }: Props) => {
  // Comes from the surrounding wizard, not from props. It may be absent, in which case finishing
  // the form does nothing.
  const { onDone } = useContext(WizardContext)
  return (
    <WizardForm
      descriptors={getCompetitionFormDescriptors(confederationSelect, countrySelect)}
      data={data}
      onFormChange={onFormChange}
      onDone={() => onDone?.()}
    />
  )
}
