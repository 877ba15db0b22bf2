/*
 * Shows the form for a session's basic information. It turns teams, session types and
 * questionnaires into options, has informationsDescriptors make the fields from them, and leaves
 * rendering to WizardForm. The entered values live in the wizard's store and change through
 * onFormChange, while the panel itself only remembers whether the form is collapsed.
 */
import { useState } from 'react'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { retrieveAccountPlayerSessionTypeMap } from '../../playerSessionForm'
import { SessionTemplateImportButton } from '../../SessionTemplateImportButton'
import { getTrainingQuestionnaireOptions } from '../../wizard/trainingQuestionnaireOptions'
import { informationsDescriptors } from './informationsDescriptors'
import type { PlayerSessionWizardDerivedState, PlayerSessionWizardState } from './playerSessionWizardStore'

type Props = PlayerSessionWizardState &
  PlayerSessionWizardDerivedState & {
    /** The session stays in its team. */
    isExisting: boolean
    /**
     * Tells whether the wizard was opened with a template id, whereas rawTemplate is the
     * template's data.
     */
    isFromTemplate: boolean
    isLoadingTypes: boolean
    onFormChange: (name: string, value: unknown) => void
    onDone: () => void
    onRefresh: () => Promise<unknown>
    onNavigateTemplates: (selectedTemplateId?: string) => void
  }

export const PlayerSessionInfoPanel = ({ informations, rawTemplate, isExisting, ...props }: Props) => {
  const { teamsMap } = useSdk()
  const sessionTypesMap = useEventTypes(({ playerSessionTypesAccountMap }) =>
    retrieveAccountPlayerSessionTypeMap(props.accountSubscriptionId, playerSessionTypesAccountMap),
  )
  // teamId and type also set the starting value of isCollapsed below. useState takes it on the
  // first render only, so filling them in later does not fold the form. A new session from a
  // template with team 'first' and type 'gym' starts collapsed, and one without a team starts
  // open.
  const { teamId, type, questionnaireId } = informations
  // After a failed refresh the wizard is built anew.
  useReportEdited(props.isEdited)
  // What a template has no answer for has to be asked.
  const [isCollapsed, setIsCollapsed] = useState(!isExisting && props.isFromTemplate && Boolean(teamId && type))
  // Types that are not active in the account are dropped, since flatMap flattens their empty array
  // away. Questionnaires depend on the team, so there are none to choose from until a team is set.
  const descriptors = informationsDescriptors({
    isExisting,
    isCollapsed,
    isLoadingTypes: props.isLoadingTypes,
    isQuestionnaireLocked: props.hasQuestionnaireParticipation,
    teamOptions: props.playerSessionTeamIds
      .map((id) => ({ value: id, label: teamsMap[id]?.fullName ?? '' }))
      .sort(compareLabels),
    typeOptions: Object.values(sessionTypesMap ?? {})
      .flatMap((entry) =>
        entry?.activeInAccount ? { value: entry.id, label: entry.label, icon: <EventTypesSvg svg={entry.svg} /> } : [],
      )
      .sort(compareLabels),
    questionnaireOptions: teamId
      ? getTrainingQuestionnaireOptions(props.playerSessionQuestionnaires, teamId, questionnaireId, true)
      : [],
  })
  // The template button appears for new sessions only. Showing all fields works one way: nothing
  // here collapses the form again, and the button goes once it is pressed.
  return (
    <WizardForm
      descriptors={descriptors}
      data={informations}
      onFormChange={props.onFormChange}
      onRefresh={props.onRefresh}
      onDone={() => props.onDone()}
      renderStartDescriptor={() =>
        !isExisting && (
          <SessionTemplateImportButton
            hasTemplate={Boolean(rawTemplate)}
            templateName={rawTemplate?.theme}
            onPress={() => props.onNavigateTemplates(rawTemplate?.id)}
          />
        )
      }
      renderEndDescriptor={() =>
        isCollapsed && (
          <Button variant="ghost" endIconName="chevron-down" onPress={() => setIsCollapsed(false)}>
            {translate('show_all_field')}
          </Button>
        )
      }
    />
  )
}
