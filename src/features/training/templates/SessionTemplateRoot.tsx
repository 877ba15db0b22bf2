/*
 * Connects the TemplateDetails route to the template screen: both ids come from the route's
 * parameters, leaving pops the navigation, and using the template hands it on with the route's
 * accountSubscriptionId, which replaces a value the template itself has under that key.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onUseTemplateOfDetails } from '#/club/training/templates/onUseTemplate'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SessionTemplate } from './SessionTemplate'

export const SessionTemplateRoot = () => {
  const { templateId, accountSubscriptionId } = useRoute<RouteProp<RouteParams, 'TemplateDetails'>>().params
  return (
    <ScreenWrapper>
      <SessionTemplate
        templateId={templateId}
        accountSubscriptionId={accountSubscriptionId}
        onUseTemplate={(template) => onUseTemplateOfDetails({ ...template, accountSubscriptionId })}
        onLeave={() => Navigation.onPop()}
      />
    </ScreenWrapper>
  )
}
