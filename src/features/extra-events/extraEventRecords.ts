import type { PlayerConvocationStatus } from '#/model/enums'

export type Guest = {
  user: { id: string; firstName?: string | null; lastName?: string | null }
  status: PlayerConvocationStatus
}

type Details = {
  title: string
  location?: string | null
  /** Of a video conference; typed by the event's owner. */
  visioUrl?: string | null
  desc?: string | null
}

/** A free event as the back end sends it. Dates in ISO 8601. */
export type ExtraEventRecord = Details & {
  id: string
  /** The owner, who is among the guests. */
  userId: string
  startDate: string
  endDate: string
  invitedUsers?: Guest[]
}

/** Of an existing event it holds all fields of the record, also those that this app doesn't know. */
export type ExtraEventFormData = Details &
  Partial<Pick<ExtraEventRecord, 'id' | 'userId' | 'invitedUsers'>> & {
    startDate: Date | null
    endDate: Date | null
    isAllDay: boolean
    /** Asks all guests again. Absent until its switch was used. */
    resendInvitations?: boolean
  }

/** What creation and edition send. */
export type ExtraEventInput = Omit<ExtraEventFormData, 'startDate' | 'endDate' | 'invitedUsers'> & {
  startDate: string
  endDate: string
  /** User ids; the back end adds the owner. */
  invitedUsers: string[]
}

/** Somebody who can be invited. */
export type ConvocationUser = { id: string; lastName: string; firstName: string }
