/*
 * Defines the reading filters and computes their initial values from defaults, the stored
 * preference and the kind of event.
 */
import { CalendarEventTypes } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'

/**
 * Saved choices are found under this key, so changing it would make them unreachable.
 */
export const ANSWERS_FILTERS_PREFERENCE = 'mobile.app.questionnaire.filters'

export type TableSize = 'sm' | 'md' | 'lg'
/** How staff want to read answers. */
export type AnswersFilters = {
  representation: 'card' | 'table'
  viewType: 'player' | 'question'
  useShortLabel: boolean
  showAnswerDate: boolean
  hidePlayerWithoutData: boolean
  hideQuestionWithoutData: boolean
  onlyDisplayAlert: boolean
  onlyDisplayAlertColor: boolean
  showScoutingPlayerStatus: boolean
  tableFontSize: TableSize
  tableCellWidth: TableSize
}

const defaults: AnswersFilters = {
  representation: 'card',
  viewType: 'player',
  useShortLabel: true,
  showAnswerDate: true,
  hidePlayerWithoutData: true,
  hideQuestionWithoutData: false,
  onlyDisplayAlert: false,
  onlyDisplayAlertColor: false,
  showScoutingPlayerStatus: false,
  tableFontSize: 'sm',
  tableCellWidth: 'sm',
}

export const computeAnswersInitialFilters = (
  isAdmin: boolean,
  eventType: string,
  canViewScoutingStatus: boolean,
): AnswersFilters => {
  // This is the shared defaults object itself, so callers must not mutate it.
  if (!isAdmin) return defaults
  const stored = userPreferences.get<Partial<AnswersFilters> | null>(ANSWERS_FILTERS_PREFERENCE)
  // Later spreads win: a stored player view replaces the question view, and missing keys keep
  // their defaults.
  const filters: AnswersFilters = { ...defaults, viewType: 'question', ...stored }
  // Event limits come last, so a stored table still becomes cards in a player session.
  return {
    ...filters,
    representation: eventType === CalendarEventTypes.PlayerSession ? 'card' : filters.representation,
    showScoutingPlayerStatus:
      eventType === CalendarEventTypes.ScoutingEvent && canViewScoutingStatus && filters.showScoutingPlayerStatus,
  }
}
