/*
 * Puts the two panels, information and players, into the common frame of the event wizards.
 * Loading, failure and the actions come from the wizard's context, so a provider must stand above
 * it. Only the two navigation callbacks come as props, and they are passed on to the panel that
 * uses each.
 */
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import type { WizardPanel } from '#/forms/WizardContext'
import { translateScouting } from '#/i18n/toolkit'
import type { RouteParams } from '#/navigation/routes'
import { ScoutEventInformation } from './ScoutEventInformation'
import { ScoutEventPlayersPanel } from './ScoutEventPlayersPanel'
import { useScoutEventWizard } from './ScoutEventWizardContext'

type Props = {
  onNavigateSearchPlayer: () => void
  onNavigateToQuestionnaireAnswers: (params: RouteParams['QuestionnaireAnswers']) => void
}

const panel = { hasPaperBackground: true, allowDoneHeader: true }

/**
 * Runs at each drawing, so the titles follow the present language and the panels get the present
 * callbacks.
 */
const computeWizardPanelsDefinition = (props: Props): WizardPanel[] => [
  {
    ...panel,
    id: 'informations',
    title: translateScouting('informations'),
    children: <ScoutEventInformation onNavigateToQuestionnaireAnswers={props.onNavigateToQuestionnaireAnswers} />,
  },
  {
    ...panel,
    id: 'players',
    title: translateScouting('players'),
    children: <ScoutEventPlayersPanel onNavigateSearchPlayer={props.onNavigateSearchPlayer} />,
  },
]

export const ScoutEventWizard = (props: Props) => {
  // Only a failed `onInit` replaces the wizard with a retry, which runs `onInit` again. Errors of
  // other loads are left to the panels.
  const { isInitializing, isBusy, hasFailed, onInit, onDone, onLeave } = useScoutEventWizard(
    ({ loadingMap, errorMap, ...wizard }) => ({
      isInitializing: Boolean(loadingMap.onInit),
      // What is typed while the form loads anew would be lost.
      isBusy: Boolean(loadingMap.onDone || loadingMap.onRefresh),
      hasFailed: Boolean(errorMap.onInit),
      onInit: wizard.onInit,
      onDone: wizard.onDone,
      onLeave: wizard.onLeave,
    }),
  )
  return (
    <EventWizardFrame
      isLoading={isInitializing}
      isSaving={isBusy}
      hasFailed={hasFailed}
      onRetry={onInit}
      onLeave={onLeave}
      onDone={onDone}
      panels={computeWizardPanelsDefinition(props)}
    />
  )
}
