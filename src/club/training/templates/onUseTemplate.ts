import { Navigation } from '#/navigation/Navigation'
import type { SessionTemplateRecord } from './templateRules'

const isBelow = (name: string) => Navigation.getNavigationRouteHistory().some((route) => route.name === name)

export const onViewTemplate = ({ id, theme, accountSubscriptionId }: SessionTemplateRecord) =>
  Navigation.onNavigate('TemplateDetails', { templateId: id, theme: theme ?? undefined, accountSubscriptionId })

/** Starts a session from the template. */
export const onStartFromTemplate = ({ id, isPlayerSession, accountSubscriptionId }: SessionTemplateRecord) =>
  isPlayerSession
    ? Navigation.onNavigate('PlayerSessionCrud', { templateId: id, accountSubscriptionId })
    : Navigation.onNavigate('TrainingCrud', { templateId: id })

/** Hands the template to the wizard that opened the list, or to a new one in the list's place. */
export const onUseTemplateOfList = ({ id, isPlayerSession, accountSubscriptionId }: SessionTemplateRecord) =>
  isPlayerSession
    ? Navigation.onPopToPreviousScreenOrReplace('PlayerSessionCrud', { templateId: id, accountSubscriptionId })
    : Navigation.onPopToPreviousScreenOrReplace('TrainingCrud', { templateId: id })

/** As from the list, but the wizard may lie deeper. */
export const onUseTemplateOfDetails = (template: SessionTemplateRecord) => {
  const { id, isPlayerSession, accountSubscriptionId } = template
  if (!isBelow(isPlayerSession ? 'PlayerSessionCrud' : 'TrainingCrud')) onUseTemplateOfList(template)
  else if (isPlayerSession) Navigation.onPopTo('PlayerSessionCrud', { templateId: id, accountSubscriptionId })
  else Navigation.onPopTo('TrainingCrud', { templateId: id })
}
