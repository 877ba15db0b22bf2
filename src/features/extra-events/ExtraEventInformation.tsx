import { useSdk } from '#/session/SdkContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useExtraEvent } from './ExtraEventContext'
import { ExtraEventInfoDetails } from './ExtraEventInfoDetails'

/** The first tab. Loading and failures are shown in place of the tabs. */
export const ExtraEventInformation = () => {
  const { connectedUserId } = useSdk()
  const { event, onGetExtraEvent } = useExtraEvent(({ event, onGetExtraEvent }) => ({ event, onGetExtraEvent }))
  return (
    <ViewWrapper hasScrollView onRefresh={onGetExtraEvent}>
      {event && <ExtraEventInfoDetails event={event} connectedUserId={connectedUserId} />}
    </ViewWrapper>
  )
}
