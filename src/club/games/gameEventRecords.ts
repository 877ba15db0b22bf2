import type { UserInfo } from '#/club/people/personRecords'
import type {
  GenericEventActionPropConverterType,
  GenericEventActionPropEditor,
  GenericEventActionPropType,
} from '#/model/enums'

// A game's events. What their types mean comes from the back end, a descriptor for each sport.

export type GenericEventAction = {
  id: string
  type: string
  periodId?: string | null
  /** From the start of the game. */
  timeInSec?: number | null
  /** The main player. */
  userId?: string | null
  teamId?: string | null
  videoTime?: unknown
  coordinates?: unknown
  comment?: string | null
  successful?: boolean | null
  props?: Record<string, string | null | undefined> | null
  /** Other players' parts in the same event. */
  children?: GenericEventAction[] | null
}

export type GameEventUserMap = Record<string, UserInfo | undefined>

/** Texts by locale. */
export type Translations = Record<string, string | null | undefined>

export type EventActionPropDescriptor = {
  name: string
  label?: string | null
  translations?: Translations | null
  type: GenericEventActionPropType
  editor?: GenericEventActionPropEditor | null
  /** The value lies in the action's `props`, as a text. */
  inProps?: boolean
  /** Shown on the timeline. */
  isCore?: boolean
  converter?: GenericEventActionPropConverterType | null
  values?: { value: string; label?: string | null; translations?: Translations | null }[] | null
  iconSvg?: string | null
  color?: string | null
  required?: boolean
  validators?: { type: string; params?: Record<string, string | undefined> | null }[] | null
}

export type FormLayoutField = { id: string; field: string; span?: number | null }
export type FormLayoutSection = {
  label?: string | null
  translations?: Translations | null
  children: FormLayoutField[]
}
export type FormLayoutPanel = {
  label?: string | null
  translations?: Translations | null
  colCount?: number | null
  children: FormLayoutSection[]
}
export type FormLayoutBreakpoint = 'xs' | 'sm' | 'md' | 'lg' | 'xl'

export type EventActionDescriptor = {
  type: string
  label?: string | null
  translations?: Translations | null
  iconSvg?: string | null
  color?: string | null
  order: number
  /** No longer offered for new events. */
  archived?: boolean
  /** By action type, the event's own and those of its children, then by name. */
  props?: Record<string, Record<string, EventActionPropDescriptor | undefined> | undefined> | null
  children?: { type: string; required?: boolean }[] | null
  formLayout?: Partial<Record<FormLayoutBreakpoint, FormLayoutPanel[]>> | null
}

/** How a sport's game events are recorded. */
export type SportGameDescriptor = {
  sportId: string
  /** "lastSubPeriod": each period carries the running score. */
  scoreType?: string
  /** The event types that change the score. */
  pointActions?: Record<string, boolean | undefined>
  /** The kinds of periods of each game context. */
  allowedPeriods?: Record<string, Record<string, boolean | undefined> | undefined>
  events: EventActionDescriptor[]
}

/** The clock of a game: it stands still while it has no start date. */
export type GameTimerState = { timerStartDate?: string | null; pauseSeconds: number }
