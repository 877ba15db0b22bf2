/*
 * Shows the form for the selected player and sends each change back to the store. The fields are
 * described anew from that player's computed play time.
 */
import { WizardForm } from '#/forms/WizardForm'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'
import { getEvalFormDescriptors } from './getEvalFormDescriptors'

export const GameEvaluationRatingPanel = () => {
  // Without an entry for the selected id, the form starts from an empty object.
  const { selectedUserId, values, onFormChange } = useGameEvaluationWizard((store) => ({
    selectedUserId: store.selectedUserId,
    values: store.usersData[store.selectedUserId ?? ''],
    onFormChange: store.onFormChange,
  }))
  return (
    <WizardForm
      // A field never shows what was typed for another player.
      key={selectedUserId}
      descriptors={getEvalFormDescriptors(values?.computedPlayTime)}
      data={values ?? {}}
      onFormChange={onFormChange}
    />
  )
}
