import type { ReactElement } from 'react'
import { onNavigateEvent } from '#/features/calendar/onNavigateEvent'
import { onNavigateEventQuestionnaire } from '#/features/calendar/onNavigateEventQuestionnaire'
import { onNavigateToDocumentEntity } from '#/features/documents/onNavigateToDocumentEntity'
import { type CalendarEventTypes, DashboardWidgetType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { DocumentsWidget } from './documents/DocumentsWidget'
import { TeamPlayersStatus } from './teamPlayersStatus/TeamPlayersStatus'
import { TodayEvents } from './todayEvents/TodayEvents'

/** What the home knows that its widgets need to lead elsewhere. */
export type WidgetSurroundings = {
  isCoach: boolean | undefined
  /** Types whose events can't be opened. */
  eventsNotPressable: CalendarEventTypes[]
  /** Absent when the user may create nothing. */
  onPressCreate: (() => void) | undefined
  /** Opens the calendar on today. */
  onNavigateCalendar: () => void
}

/** The widgets with what they lead to. One that has no entry here is offered to nobody. */
export const widgetViews: Partial<Record<DashboardWidgetType, (home: WidgetSurroundings) => ReactElement>> = {
  [DashboardWidgetType.TodayEvents]: ({ isCoach, eventsNotPressable, onPressCreate, onNavigateCalendar }) => (
    <TodayEvents
      eventsNotPressable={eventsNotPressable}
      onClickEvent={({ event }) => onNavigateEvent(event)}
      onClickQuestionnaires={(event, phase) => onNavigateEventQuestionnaire(event, phase, isCoach)}
      onPressCreate={onPressCreate}
      onPressAnalytics={({ additionalData: { analytics } }) =>
        Navigation.onNavigate('LegacyGameAnalytics', { url: isCoach ? analytics?.url : analytics?.playerUrl })
      }
      onPressMoreEvents={onNavigateCalendar}
    />
  ),
  [DashboardWidgetType.Documents]: () => (
    <DocumentsWidget
      onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
      onPressEntity={onNavigateToDocumentEntity}
      onNavigateToDocuments={() => Navigation.onNavigate('MyDocuments')}
    />
  ),
  [DashboardWidgetType.TeamPlayersStatus]: () => (
    <TeamPlayersStatus
      onPressPlayer={(playerId, label, initialRouteName) =>
        Navigation.onNavigate('PlayerDetails', { playerId, label, initialRouteName })
      }
    />
  ),
}
