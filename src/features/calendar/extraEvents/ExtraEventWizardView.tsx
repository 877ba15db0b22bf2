/*
 * Sorts the flat props into those for the event and those for the invitees, builds the panels from
 * them and shows these in a Wizard.
 */
import { Wizard } from '#/forms/Wizard'
import { computeWizardPanelsDefinition } from './computeWizardPanelsDefinition'
import type { ExtraEventConvocationPanelProps } from './ExtraEventConvocationPanel'
import type { ExtraEventInfoPanelProps } from './ExtraEventInfoPanel'

/**
 * The onRefresh of the panels gives way to one that returns a promise.
 */
type Props = Omit<ExtraEventInfoPanelProps & ExtraEventConvocationPanelProps, 'onRefresh'> & {
  wizardIndex: number
  isLoading: boolean
  onLeave: () => void
  onDone: () => void
  onRefresh: () => Promise<unknown>
}

export const ExtraEventWizardView = ({ wizardIndex, isLoading, onLeave, onDone, onRefresh, ...panelProps }: Props) => {
  // Whatever is not named here ends up with the invitees, including props added later.
  const { event, rawEvent, onFormChange, ...invitees } = panelProps
  // A wizardIndex beyond the panels leaves the default panel undefined.
  const panels = computeWizardPanelsDefinition({ event, rawEvent, onFormChange }, invitees, onRefresh)
  return (
    <Wizard
      panels={panels}
      defaultActivePanelId={panels[wizardIndex]?.id}
      isLoading={isLoading}
      onLeave={onLeave}
      onDone={() => onDone()}
    />
  )
}
