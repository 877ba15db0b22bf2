import type { ViewState } from '#/navigation/navigatorStore'
import type { MonitoringEventRecord } from './monitoringRecords'

/** The event that the screen or the wizard has passed on, when it is the one with this id. */
export const getHandedOverPme = ({ data }: ViewState, eventId: string | undefined): MonitoringEventRecord | null => {
  const event = data as MonitoringEventRecord | null | undefined
  return event && event.id === eventId ? event : null
}

export const nothingHandedOver: ViewState = { reload: false, data: null }
