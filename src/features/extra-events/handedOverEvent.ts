import type { ViewState } from '#/navigation/navigatorStore'
import type { ExtraEventRecord } from './extraEventRecords'

/** The event that a wizard has just saved, when it is the one with this id. */
export const getHandedOverEvent = ({ data }: ViewState, eventId: string | undefined): ExtraEventRecord | null => {
  const record = data as ExtraEventRecord | null | undefined
  return record && record.id === eventId ? record : null
}

export const nothingHandedOver: ViewState = { reload: false, data: null }
