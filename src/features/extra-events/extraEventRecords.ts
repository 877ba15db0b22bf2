import type { PlayerConvocationStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

export type Guest = {
  user: { id: string; firstName?: Maybe<string>; lastName?: Maybe<string> }
  status: PlayerConvocationStatus
}

type Details = {
  title: string
  location?: Maybe<string>
  /** Of a video conference; typed by the event's owner. */
  visioUrl?: Maybe<string>
  desc?: Maybe<string>
}

/** A free event as the back end sends it. Dates in ISO 8601. */
export type ExtraEventRecord = Details & {
  id: string
  /** The owner, who is among the guests. */
  userId: string
  startDate: string
  endDate: string
  /** Without a user where his account was deleted. */
  invitedUsers?: Maybe<{ [Field in keyof Guest]?: Maybe<Guest[Field]> }[]>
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
