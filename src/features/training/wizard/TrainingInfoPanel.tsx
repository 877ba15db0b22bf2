/*
 * Shows the form with the general facts of a training. Its fields are described anew on each
 * render from the wizard's store, the session, the event types and the taxonomies, so that a new
 * team or duration is reflected in the options and the workload. Edits go to the store through
 * onFormChange, and the panel keeps none of them itself.
 */
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardForm } from '#/forms/WizardForm'
import { compareLabels } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { SessionTemplateImportButton } from '../SessionTemplateImportButton'
import { computeWorkload } from '../workload'
import { useTrainingWizard } from './TrainingWizardContext'
import { trainingInformationsDescriptors } from './trainingInformationsDescriptors'
import { getTrainingQuestionnaireOptions } from './trainingQuestionnaireOptions'

type Props = { onRefresh: () => Promise<unknown>; onNavigateTemplates?: (selectedTemplateId?: string) => void }

/**
 * The button to import a template appears only for a new training, and only if onNavigateTemplates
 * is given.
 */
export const TrainingInfoPanel = ({ onRefresh, onNavigateTemplates }: Props) => {
  const { teamsMap, allTeamsPermissionsMap } = useSdk()
  const sessionTypes = useEventTypes((types) => types.sessionTypes)
  const groupTranslations = useTaxonomies((taxonomies) => taxonomies.groupTranslations)
  // loadingMap and errorMap are keyed by the name of the action, which lets the form follow the
  // loading of the taxonomies apart from the wizard's other work.
  const wizard = useTrainingWizard(({ loadingMap, errorMap, ...store }) => ({
    trainingId: store.trainingId,
    informations: store.informations,
    rawTemplate: store.rawTemplate,
    isPlayerSession: store.isPlayerSession,
    hasStaff: store.availableStaffs.length > 0,
    trainingTeamIds: store.trainingTeamIds,
    trainingQuestionnaires: store.trainingQuestionnaires,
    hasQuestionnaireParticipation: store.hasQuestionnaireParticipation,
    tagsOptions: store.tagsOptions,
    temporalTagsOptions: store.temporalTagsOptions,
    isLoadingTaxonomies: Boolean(loadingMap.onGetTaxonomies),
    taxonomiesError: errorMap.onGetTaxonomies,
    isEdited: store.isEdited,
    onGetTaxonomies: store.onGetTaxonomies,
    onFormChange: store.onFormChange,
    onDone: store.onDone,
  }))
  const { informations, rawTemplate, trainingId, isPlayerSession } = wizard
  const { teamId, questionnaireId, rpePost, duration } = informations
  // The wizard is built anew once a template is chosen.
  useReportEdited(wizard.isEdited)
  // Asked for the team in the form, so the answer can change with that field. Without a team it is
  // false, and no questionnaires are offered.
  const hasPerformance = Boolean(teamId && allTeamsPermissionsMap[teamId]?.performance)
  // Staff can be chosen once there is a team and at least one available member. Both sorts work in
  // place, but on the fresh arrays that map returns, so the store's and the context's lists keep
  // their order. A team that teamsMap doesn't know stays among the options with an empty label.
  const descriptors = trainingInformationsDescriptors({
    isExisting: Boolean(trainingId),
    isPlayerSession,
    hasStaffChoice: Boolean(teamId) && wizard.hasStaff,
    isQuestionnaireLocked: wizard.hasQuestionnaireParticipation,
    workload: computeWorkload(rpePost, duration),
    typeOptions: sessionTypes
      .map(({ id, label, svg }) => ({ value: id, label, icon: <EventTypesSvg svg={svg} /> }))
      .sort(compareLabels),
    teamOptions: wizard.trainingTeamIds
      .map((id) => ({ value: id, label: teamsMap[id]?.fullName ?? '' }))
      .sort(compareLabels),
    questionnaireOptions: hasPerformance
      ? getTrainingQuestionnaireOptions(wizard.trainingQuestionnaires, teamId, questionnaireId, isPlayerSession)
      : [],
    tagOptions: wizard.tagsOptions,
    temporalOptions: wizard.temporalTagsOptions,
    groupTranslations,
    taxonomyState: {
      isLoading: wizard.isLoadingTaxonomies,
      loadingError: wizard.taxonomiesError,
      // Drops whatever the form passes along, so the action runs without arguments; onDone is
      // wrapped for the same reason.
      loadingErrorRetry: () => wizard.onGetTaxonomies(),
    },
  })
  // The id of the present template goes along to the template list, which can then tell what is
  // chosen already. It is undefined when the training has no template.
  return (
    <WizardForm
      descriptors={descriptors}
      data={informations}
      onFormChange={wizard.onFormChange}
      onRefresh={onRefresh}
      onDone={() => wizard.onDone()}
      renderStartDescriptor={() =>
        !trainingId &&
        onNavigateTemplates && (
          <SessionTemplateImportButton
            hasTemplate={Boolean(rawTemplate)}
            templateName={rawTemplate?.theme}
            onPress={() => onNavigateTemplates(rawTemplate?.id)}
          />
        )
      }
    />
  )
}
