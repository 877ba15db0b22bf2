import { useContext, useState } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { Wizard } from '#/forms/Wizard'
import { WizardContext } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useMedicalRights } from '../useMedicalRights'
import { allergyInfoDescriptors, type EditableAllergy } from './allergyForm'
import { type AllergyWizardInputs, awpConfig } from './allergyWizardStore'

/** Creates an allergy, or changes one. */
export const MedicalPlayerAllergyWizard = (inputs: AllergyWizardInputs) => {
  const { dao, accountSubscriptionId, seasonId } = useSdk()
  const { onSetReloadValue } = useNavigatorContext()
  const { hasMedicalPermissions } = useMedicalRights(inputs.userId)
  const { state, actions, loadingMap, errorMap } = useLocalStore(awpConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    seasonId,
    onSetReloadValue,
  })
  const isSaving = Boolean(loadingMap.onDone)
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={Boolean(loadingMap.onGetAllergy)}
      showError={Boolean(errorMap.onGetAllergy)}
      errorProps={{ onReload: () => actions.onGetAllergy(), onExit: inputs.onLeave }}
      isViewDisabled={isSaving}
    >
      <Wizard
        isLoading={isSaving}
        onDone={() => actions.onDone()}
        onLeave={inputs.onLeave}
        panels={[
          {
            id: 'informations',
            title: translate('informations'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            children: (
              <MedicalPlayerAllerygInfoPanel
                allergy={state.allergy}
                hasMedicalPermissions={hasMedicalPermissions}
                onFormChange={actions.onFormChange}
              />
            ),
          },
        ]}
      />
    </ViewWrapper>
  )
}

type PanelProps = {
  allergy: EditableAllergy
  hasMedicalPermissions: boolean
  onFormChange: (name: string, value: unknown) => void
}

const panelIndex = 0

const MedicalPlayerAllerygInfoPanel = ({ allergy, hasMedicalPermissions, onFormChange }: PanelProps) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  const [openedAt] = useState(() => new Date())
  return (
    <FormGenerator
      hideFooter
      descriptors={allergyInfoDescriptors(hasMedicalPermissions, openedAt)}
      data={allergy}
      onFormChange={onFormChange}
      onSetFormValidator={(validator) => onSetPanelValidatior(panelIndex, validator)}
    />
  )
}
