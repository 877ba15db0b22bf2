/*
 * The screen around the plan's editor: the route names the player, the category and the day, and
 * the player's id also goes to MedicalAccess, which wraps the editor.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalAccess } from '../MedicalAccess'
import { RttEditor } from './RttEditor'

export const MeidcalRttEditorRoot = () => {
  const { userId, categoryId, date } = useRoute<RouteProp<RouteParams, 'MedicalRttEditor'>>().params
  return (
    <ScreenWrapper>
      <MedicalAccess userId={userId}>
        <RttEditor userId={userId} categoryId={categoryId} date={date} />
      </MedicalAccess>
    </ScreenWrapper>
  )
}
