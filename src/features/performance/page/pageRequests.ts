/*
 * Describes what a dashboard page can ask the app to show, and the state in which it asks for
 * nothing. A request brings the choices or the current value along, and those built on Reference
 * also carry a ref that goes back with the answer. The store keeps one field per request, and the
 * pickers read these fields.
 */
import type { SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import type { SelectOption } from '#/forms/SelectOption'
import type { PersonNames } from '#/i18n/labels'
import type { DisplayPeriodUnit, QuestionnairePhase, SessionType, SortOrder } from '#/model/enums'

/** What a page sends along so that it recognises the answer. */
type Reference = { ref?: unknown }
type Option = SelectOption<string>

export type SelectRequest = Reference & { value?: string | null; options?: Option[] }
export type SelectMultipleRequest = Reference & { values?: string[] | null; options?: Option[] }
export type BooleansRequest = Reference & { values?: Record<string, { value: boolean; label: string }> | null }
export type PlayersRequest = Reference & {
  players?: (PersonNames & { id: string; positionGroupId?: string | null })[]
  multiple?: boolean
  /**
   * Without multiple, only the first id counts.
   */
  selectedPlayerIds?: string[] | null
}
export type SortRequest = Reference & { sortOrder: SortOrder; value: string; options: Option[] }
/**
 * Serves two pickers: the one for a report's status filters its options by type, the one for
 * scouted players doesn't read it.
 */
export type StatusRequest = Reference & { value?: string | null; type?: string }
export type ReportOption = { value: string; label: string }

export type PeriodRange = {
  displayPeriod: DisplayPeriodUnit
  /** The first day of the week: 1 is Monday, 7 is Sunday. */
  fdow: number
  snapToUnit?: boolean
  startDate?: string | null
  endDate?: string | null
}
export type DateRequest = Reference & {
  /**
   * Only 'dual' lets the end date be chosen; a missing type acts as 'single'.
   */
  type?: 'dual' | 'single'
  /**
   * Missing or empty, the choice of a display period is hidden.
   */
  periods?: DisplayPeriodUnit[]
  sessionTypes?: SessionType[]
  dateRange: PeriodRange
}

/**
 * Has no ref, because it is answered by going to another screen and not by a message to the page.
 */
export type QuestionnaireRequest = {
  eventId: string
  label?: string
  date?: string | null
  type: string
  parent?: { type: string; genericEventId: string; eventId?: string } | null
  questionnaire?: { id: string } | null
  phases?: QuestionnairePhase[]
}

/** What the page waits for an answer to. Each opens its picker while it is there. */
export type PageRequests = {
  selectData: SelectRequest | null
  selectMultipleData: SelectMultipleRequest | null
  booleanData: BooleansRequest | null
  datePickerData: DateRequest | null
  selectPlayersData: PlayersRequest | null
  sortData: SortRequest | null
  selectStatusData: StatusRequest | null
  selectDashboardStatusData: StatusRequest | null
  questionnaireAnsweringData: QuestionnaireRequest | null
  /**
   * An empty list here still opens its sheet, whereas an empty reportOptions opens none.
   */
  linkedEntities: SnapshotLink[] | null
  reportOptions: ReportOption[] | null
}

/**
 * The type makes a new request fail to compile until it has its null here. The store returns this
 * very object to close the pickers, so it must not be changed in place.
 */
export const noRequests: PageRequests = {
  selectData: null,
  selectMultipleData: null,
  booleanData: null,
  datePickerData: null,
  selectPlayersData: null,
  sortData: null,
  selectStatusData: null,
  selectDashboardStatusData: null,
  questionnaireAnsweringData: null,
  linkedEntities: null,
  reportOptions: null,
}
