/*
 * Renders the first panel of the wizard, the form with the details of the event. It narrows the
 * event types and questionnaires down to those that fit the chosen team and type, turns them into
 * sorted options and lets the descriptors build the fields from them. The panel keeps no values
 * itself: each change goes out through onFormChange and comes back in informations, which narrows
 * the options anew.
 */
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { convertQuestionnaireToOption } from '../../wizard/trainingQuestionnaireOptions'
import { filterAvailableQuestionnaire, filterMonitoringEventTypes } from './pmeForm'
import { pmeInformationsDescriptors } from './pmeInformationsDescriptors'
import type { PmeWizardDerivedState, PmeWizardState } from './pmeWizardStore'

type Props = PmeWizardState &
  PmeWizardDerivedState & {
    /** The event stays in its team. */
    isExisting: boolean
    /**
     * The name is that of a field descriptor and becomes the key written in informations.
     */
    onFormChange: (name: string, value: unknown) => void
    onDone: () => void
    onRefresh: () => Promise<unknown>
  }

export const PmeInfoPanel = ({ informations, pmeTeamIds, pmeQuestionnaires, ...props }: Props) => {
  const { teamsMap } = useSdk()
  const monitoringTypes = useEventTypes((types) => types.monitoringTypes)
  const { teamId, type } = informations
  // After a failed refresh the wizard is built anew.
  useReportEdited(props.isEdited)
  // Depends on the team but not on the chosen type. Without a team, a type counts as soon as one
  // team has a questionnaire for it. An empty result also shows the alert above the form.
  const availableTypes = filterMonitoringEventTypes(monitoringTypes, pmeQuestionnaires, teamId)
  // A team that is missing in teamsMap stays selectable with an empty label. Questionnaires are
  // offered only once a team is chosen, because each belongs to one team.
  const descriptors = pmeInformationsDescriptors({
    isExisting: props.isExisting,
    isQuestionnaireLocked: props.hasQuestionnaireParticipation,
    chosenType: type,
    typeOptions: availableTypes
      .map(({ id, label, svg }) => ({ value: id, label, icon: <EventTypesSvg svg={svg} /> }))
      .sort(compareLabels),
    teamOptions: pmeTeamIds.map((id) => ({ value: id, label: teamsMap[id]?.fullName ?? '' })).sort(compareLabels),
    questionnaireOptions: teamId
      ? filterAvailableQuestionnaire(pmeQuestionnaires, teamId, type)
          .map((questionnaire) => convertQuestionnaireToOption(questionnaire))
          .sort(compareLabels)
      : [],
  })
  return (
    <View style={styles.panel}>
      {availableTypes.length === 0 && (
        <AlertMessage status="error" style={styles.banner}>
          {translate('event.e_no_available_questionnaires')}
        </AlertMessage>
      )}
      <WizardForm
        descriptors={descriptors}
        data={informations}
        onFormChange={props.onFormChange}
        onRefresh={props.onRefresh}
        onDone={() => props.onDone()}
      />
    </View>
  )
}

const styles = StyleSheet.create({ panel: { flex: 1 }, banner: { margin: VIEW_SPACING } })
