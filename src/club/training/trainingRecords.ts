import type { TrainingExerciseInput } from '#/api/services/exercises'
import type { ParameterDefinition } from '#/club/exercises/exerciseRecords'
import type { EventBooking } from '#/club/places/placeRecords'
import type { AttendanceStatus, TrainingExerciseVisibility } from '#/model/enums'

type Text = string | null
type Amount = number | null

/** How a player's attendance is stored: a base value, and the account's own status filed under it. */
export type StoredAttendance = { status: AttendanceStatus; customStatusId?: string }

/** What is known of a player in one training. */
export type TrainingPlayer = {
  playerId: string
  userId?: Text
  firstName?: Text
  lastName?: Text
  status?: StoredAttendance | null
  rating?: Amount
  /** In minutes. */
  duration?: Amount
  rpeStaff?: Amount
  /** Not the rating that the attendance tab shows. */
  ratingStaff?: Amount
  comment?: Text
}
/** The players of a training by player id. */
export type TrainingPlayerMap = Record<string, TrainingPlayer | undefined>
/** Who is convened, by player id. */
export type SelectedPlayersMap = Record<string, boolean | undefined>

export type TrainingStaff = {
  id: string
  firstName?: Text
  lastName?: Text
  role?: { id?: string; label?: Text } | null
}

export type TrainingTag = {
  taxonomy: { taxonomyId: string; taxonomyGroupId?: Text }
  taxonomyTranslations?: { locale: string; value: string }[] | null
}

/** An exercise as a training or a template holds it. */
export type SelectedExercise = {
  id: string
  order: number
  /** In seconds. */
  duration?: Amount
  title?: Text
  base?: { title?: Text; duration?: Amount } | null
  parameters?: { parameter: ParameterDefinition; value?: unknown }[] | null
  tags?: TrainingTag[] | null
}

/** A team's training, or a session that a player recorded for himself, as it is stored. */
export type TrainingSession = {
  id: string
  teamId: string
  accountSubscriptionId?: Text
  /** Holds the answers to the questionnaire. */
  genericEventId?: Text
  /** The series that the training belongs to. */
  recurrentEventId?: Text
  templateId?: Text
  isPlayerSession?: boolean
  date: string
  /** In minutes. */
  duration?: Amount
  /** The id of a session type. */
  type?: Text
  theme?: Text
  comment?: Text
  playerInstructions?: Text
  location?: Text
  visioUrl?: Text
  booking?: EventBooking | null
  visibleToPlayers?: boolean
  /** The players are asked whether they come. */
  invitePlayers?: boolean
  questionnaireId?: Text
  rpePre?: Amount
  rpePost?: Amount
  exerciseVisibility?: TrainingExerciseVisibility | null
  mainTheme?: TrainingTag | null
  tags?: TrainingTag[] | null
  staff?: TrainingStaff[] | null
  players?: TrainingPlayer[] | null
  exercises?: SelectedExercise[] | null
}

/** What a coach keeps to start sessions from. */
export type TrainingTemplate = Pick<
  TrainingSession,
  | 'type'
  | 'theme'
  | 'comment'
  | 'playerInstructions'
  | 'rpePre'
  | 'rpePost'
  | 'duration'
  | 'questionnaireId'
  | 'tags'
  | 'mainTheme'
  | 'exercises'
> & {
  id: string
  teamIds?: string[] | null
  isPlayerSession?: boolean
  expiresAt?: Text
}

export type TrainingPeriod = {
  id: string
  title?: Text
  /** "full" marks the one that spans the whole session. */
  groupingKey?: Text
  order: number
  startDate?: Text
  endDate?: Text
  /** In seconds. */
  duration?: Amount
}

export const StaffSelection = {
  NotSpecified: 'not_specified',
  All: 'all',
  Myself: 'myself',
  Specific: 'specific',
} as const
export type StaffSelection = (typeof StaffSelection)[keyof typeof StaffSelection]

/** What typing leaves in a number field. */
type Typed = number | string | null

/** The form of a session. Opened for a stored one, it also carries that one's other fields, which go back with it. */
export type TrainingInformations = Partial<
  Omit<TrainingSession, 'date' | 'duration' | 'teamId' | 'questionnaireId' | 'rpePre' | 'rpePost'>
> & {
  date: Date
  /** In minutes. */
  duration?: Typed
  teamId?: Text
  /** `EMPTY_QUESTIONNAIRE` for none. */
  questionnaireId?: Text
  rpePre?: Typed
  rpePost?: Typed
  /** Without those of the temporal context. */
  tagIds?: string[]
  temporalTagIds?: string[]
  staffSelection?: StaffSelection | null
  /** User ids. */
  staffIds?: string[]
}

export type BookingInput = {
  locationIds?: string[] | null
  /** How long the places are held before and after the session. */
  offsetBeforeInMin: number
  offsetAfterInMin: number
}

type SessionInput = Omit<
  TrainingInformations,
  'date' | 'duration' | 'questionnaireId' | 'players' | 'exercises' | 'booking' | 'tagIds'
> & {
  date: string
  duration: number
  questionnaireId?: Text
  tagIds: string[]
  players: Omit<TrainingPlayer, 'userId' | 'firstName' | 'lastName'>[]
  exercises?: TrainingExerciseInput[]
}

/** What creates a team's training. */
export type TrainingInput = Omit<SessionInput, 'temporalTagIds' | 'staffSelection' | 'rpePost'> & {
  rpePost: Amount
  invitePlayers: boolean
  exerciseVisibility: TrainingExerciseVisibility
  staffIds: string[]
}
export type TrainingUpdateInput = TrainingInput & { booking: BookingInput | null; mainThemeId?: Text }

export type PlayerSessionUpdateInput = SessionInput & { booking: BookingInput | null; mainThemeId: Text }
export type PlayerSessionInput = SessionInput & { templateId: Text; mainThemeId: Text; isPlayerSession: true }
