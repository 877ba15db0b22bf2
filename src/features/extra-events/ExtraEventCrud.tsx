/*
 * Shows the event wizard as a screen of its own and decides where it leads: back after leaving or
 * an update, and to the new event, in place of the wizard, after a creation.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ExtraEventWizard } from './ExtraEventWizard'

const leave = () => Navigation.onPop()

/** Creates an extra event, or edits the one of the route. */
export const ExtraEventCrud = () => {
  // The params may be absent; without an event id the wizard creates an event.
  const { params } = useRoute<RouteProp<RouteParams, 'ExtraEventCrud'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ExtraEventWizard
        eventId={params?.eventId}
        preSelectedUserIds={params?.preSelectedUserIds}
        wizardIndex={0}
        onLeave={leave}
        onUpdateSideEffect={leave}
        onCreateSideEffect={({ id }) => Navigation.onReplace('ExtraEvent', { eventId: id })}
      />
    </ScreenWrapper>
  )
}
