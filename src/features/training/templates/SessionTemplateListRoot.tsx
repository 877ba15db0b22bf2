/*
 * Puts the template list on a screen of its own, with its options taken from the route. The
 * handlers come after the spread parameters, so a parameter of the same name couldn't replace
 * them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onUseTemplateOfList, onViewTemplate } from '#/club/training/templates/onUseTemplate'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { SessionTemplateList } from './SessionTemplateList'

/** The templates that a wizard offers. */
export const SessionTemplateListRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'TemplateList'>>()
  return (
    <ScreenWrapper>
      <SafeArea>
        <SessionTemplateList {...params} onViewTemplate={onViewTemplate} onUseTemplate={onUseTemplateOfList} />
      </SafeArea>
    </ScreenWrapper>
  )
}
