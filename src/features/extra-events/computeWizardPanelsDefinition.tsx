/*
 * Builds the two wizard panels of an event, the details first and the guests second. Each panel
 * receives its own props, and both share one onRefresh, which is omitted from the two prop types
 * so that a caller passes it a single time.
 */
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { ExtraEventConvocationPanel, type ExtraEventConvocationPanelProps } from './ExtraEventConvocationPanel'
import { ExtraEventInfoPanel, type ExtraEventInfoPanelProps } from './ExtraEventInfoPanel'

/**
 * The order of the array is the order of the panels. Only the second one sets allowDoneFooter.
 * Titles are translated on each call.
 */
export const computeWizardPanelsDefinition = (
  form: Omit<ExtraEventInfoPanelProps, 'onRefresh'>,
  invitees: Omit<ExtraEventConvocationPanelProps, 'onRefresh'>,
  onRefresh: () => Promise<unknown>,
): WizardPanel[] => [
  {
    id: 'informations',
    title: translate('informations'),
    hasPaperBackground: true,
    allowDoneHeader: true,
    children: <ExtraEventInfoPanel {...form} onRefresh={onRefresh} />,
  },
  {
    id: 'convocations',
    title: translate('convocation.title'),
    hasPaperBackground: true,
    allowDoneHeader: true,
    allowDoneFooter: true,
    children: <ExtraEventConvocationPanel {...invitees} onRefresh={onRefresh} />,
  },
]
