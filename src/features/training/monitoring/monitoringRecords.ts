type Text = string | null

/** An event at which players of a team are asked how they are, as it is stored. */
export type MonitoringEventRecord = {
  id: string
  /** The generic event, which holds the answers to the questionnaire. */
  eventId: string
  accountSubscriptionId?: Text
  teamId: string
  title?: Text
  description?: Text
  /** The id of a monitoring type. */
  type?: Text
  date: string
  /** In minutes. */
  duration?: number | null
  visibleToPlayers?: boolean
  questionnaireId?: Text
  /** The series that the event belongs to. */
  recurrentEventId?: Text
  /** Who is convened, by player id; the entries have user ids. */
  playerInfos?: Record<string, MonitoredPlayer> | null
}

export type MonitoredPlayer = { id: string; firstName?: Text; lastName?: Text }

/** The form of an event. */
export type PmeInformations = Pick<
  MonitoringEventRecord,
  'title' | 'visibleToPlayers' | 'type' | 'questionnaireId' | 'description' | 'recurrentEventId'
> & {
  date: Date
  /** In minutes; what typing leaves in the field. */
  duration?: number | string | null
  teamId?: Text
}

/** What saves an event. */
export type MonitoringEventInput = Omit<PmeInformations, 'date' | 'duration'> & {
  date: string
  duration: number
  /** Player ids. */
  players: string[]
}
