/*
 * Joins the consultation store to a wizard of two panels. Lists and loaders come from the medical,
 * form type and player contexts and go into the store as props; the store's state, loading flags
 * and errors come back out and feed the panels. A failure to open the consultation is shown for
 * the whole view, while a failed list of options is shown by the select that needs it. Both the
 * wizard's own button and the form's last step end in onSubmit.
 */
import { useMedical } from '#/club/medical/MedicalContext'
import { useFormTypes } from '#/club/players/FormTypesContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useMedicalRights } from '../useMedicalRights'
import { ConsultationInformationPanel } from './ConsultationInformationPanel'
import { ConsultationReasonPanel } from './ConsultationReasonPanel'
import type { OptionsLoad, OptionsLoads } from './consultationDescriptors'
import { type ConsultationWizardInputs, configConsultationWizard } from './consultationWizardStore'

/** Creates a consultation, or changes one: first why the player was seen, then the rest. */
export const ConsultationWizard = (inputs: ConsultationWizardInputs) => {
  const { dao, accountSubscriptionId, featureAccess, product } = useSdk()
  // The two data sets are kept apart for drawing; what remains in `lists` are the loaders, which
  // the store receives.
  const { medicalDataMap, medicalOrchardData, ...lists } = useMedical((medical) => ({
    medicalDataMap: medical.medicalDataMap,
    medicalOrchardData: medical.medicalOrchardData,
    onLazyGetMedicalData: medical.onLazyGetMedicalData,
    onLazyGetOrchardRegions: medical.onLazyGetOrchardRegions,
    onLazyGetOrchardTypes: medical.onLazyGetOrchardTypes,
    onGetOrchardDiagnosisOsiics: medical.onGetOrchardDiagnosisOsiics,
  }))
  // formTypes are the choices for the form, while the map and the loader go on to the store.
  const { formTypes, ...statuses } = useFormTypes(({ formTypes, formTypesMap, onLazyGetFormTypes }) => ({
    formTypes,
    formTypesMap,
    onLazyGetFormTypes,
  }))
  const onUpdatePlayerStatus = usePlayers((players) => players.onUpdatePlayerStatus)
  // Decides which reasons are offered and whether the medical comment is shown.
  const rights = useMedicalRights(inputs.userId)
  // The explicit props come after the spreads, so they win if a name occurs twice.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configConsultationWizard, {
    ...inputs,
    ...lists,
    ...statuses,
    onUpdatePlayerStatus,
    dao,
    accountSubscriptionId,
    featureAccess,
  })

  // The reason steers three things below: the panel the wizard opens on, whether Next is enabled
  // on the first panel, and the title of the second. While it is null, the user starts with the
  // reasons and cannot go on with Next.
  const { consultationReasonId, data, events } = state
  const { consultationReasonsMap } = medicalDataMap
  // Kept apart from isSaving: opening puts the whole view in its loading state, whereas saving
  // leaves the wizard in place, marks it as loading and disables the view.
  const isInitializing = Boolean(loadingMap.onInit)
  const isSaving = Boolean(loadingMap.onSubmit)
  // Turns the store's flags for one action into the props that a select spreads in. A missing
  // entry in either map counts as false.
  const getLoad = (name: keyof OptionsLoads): OptionsLoad => ({
    isLoading: Boolean(loadingMap[name]),
    loadingError: Boolean(errorMap[name]),
    // Calls the action without arguments, so whatever the select hands to its retry callback is
    // dropped.
    loadingErrorRetry: () => actions[name](),
  })
  // The type demands an entry for each list of options, so a new one in OptionsLoads has to be
  // added here to compile.
  const loadingsErrors: OptionsLoads = {
    onGetMedicalData: getLoad('onGetMedicalData'),
    onGetFormTypes: getLoad('onGetFormTypes'),
    onGetOrchardRegions: getLoad('onGetOrchardRegions'),
    onGetOrchardTypes: getLoad('onGetOrchardTypes'),
    onGetOrchardDiagnosis: getLoad('onGetOrchardDiagnosis'),
    onGetEvents: getLoad('onGetEvents'),
  }
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={isInitializing}
      showError={Boolean(errorMap.onInit)}
      errorProps={{ onReload: () => actions.onInit(), onExit: inputs.onLeave }}
      isViewDisabled={isSaving}
    >
      <Wizard
        isLoading={isSaving}
        onDone={() => actions.onSubmit()}
        onLeave={inputs.onLeave}
        defaultActivePanelId={consultationReasonId ? 'informations' : 'reasons'}
        panels={[
          {
            id: 'reasons',
            title: translate('medical.wizard.reason.label'),
            disabledNext: !consultationReasonId,
            children: (
              <ConsultationReasonPanel
                {...rights}
                reason={consultationReasonId}
                consultationReasonsMap={consultationReasonsMap}
                onSetConsultationReason={actions.onSetConsultationReason}
              />
            ),
          },
          {
            id: 'informations',
            title: consultationReasonsMap[consultationReasonId ?? '']?.label ?? translate('informations'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            children: (
              <ConsultationInformationPanel
                reason={consultationReasonId}
                playerId={inputs.playerId}
                data={data}
                events={events}
                medicalDataMap={medicalDataMap}
                medicalOrchardData={medicalOrchardData}
                formTypes={formTypes}
                product={product}
                hasMedicalPermissions={rights.hasMedicalPermissions}
                loadingsErrors={loadingsErrors}
                onFormChange={actions.onFormChange}
                onSubmit={() => actions.onSubmit()}
              />
            ),
          },
        ]}
      />
    </ViewWrapper>
  )
}
