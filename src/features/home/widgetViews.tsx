/*
 * Maps each dashboard widget type to a function that renders the widget with its callbacks already
 * tied to navigation. The widgets report what was pressed, and the functions here turn that into a
 * route with params or a call to a shared navigation helper. Only the view of today's events reads
 * the surroundings passed in; the others take no argument. Because the map is a Record over the
 * whole enum, a new widget type doesn't compile until it has a view here.
 */
import type { ReactElement } from 'react'
import { onNavigateToDocumentEntity } from '#/club/documents/onNavigateToDocumentEntity'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { onNavigateEventQuestionnaire } from '#/club/events/onNavigateEventQuestionnaire'
import { openSnapshot } from '#/club/performance/openSnapshot'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { onStartFromTemplate, onViewTemplate } from '#/club/training/templates/onUseTemplate'
import { type CalendarEventTypes, DashboardWidgetType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { DocumentsWidget } from './documents/DocumentsWidget'
import { EntityGamesWidget } from './entityGames/EntityGamesWidget'
import { ScoutingLiveWidget } from './scoutingLive/ScoutingLiveWidget'
import { SessionTemplateWidget } from './sessionTemplates/SessionTemplateWidget'
import { SnapshotsWidget } from './snapshots/SnapshotsWidget'
import { TeamPlayersStatus } from './teamPlayersStatus/TeamPlayersStatus'
import { TodayEvents } from './todayEvents/TodayEvents'

/** What the home knows that its widgets need to lead elsewhere. */
export type WidgetSurroundings = {
  /**
   * Undefined counts as not a coach when the analytics link is picked, while the questionnaire
   * helper gets the value as it is.
   */
  isCoach: boolean | undefined
  /** Types whose events can't be opened. */
  eventsNotPressable: CalendarEventTypes[]
  /** Absent when the user may create nothing. */
  onPressCreate: (() => void) | undefined
  /** Opens the calendar on today. */
  onNavigateCalendar: () => void
}

/** The widgets with what they lead to. */
export const widgetViews: Record<DashboardWidgetType, (home: WidgetSurroundings) => ReactElement> = {
  // The analytics press picks one of two links by role: a coach opens `url`, anyone else
  // `playerUrl`. An event without analytics still opens the route, with an undefined url. A
  // missing `onPressCreate` is handed on as undefined instead of being wrapped, so the widget can
  // tell that nothing may be created.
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
  [DashboardWidgetType.SessionTemplate]: () => (
    <SessionTemplateWidget onViewTemplate={onViewTemplate} onUseTemplate={onStartFromTemplate} />
  ),
  // The gallery needs the whole list along with the index, since the index only has meaning within
  // that list.
  [DashboardWidgetType.Documents]: () => (
    <DocumentsWidget
      onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
      onPressEntity={onNavigateToDocumentEntity}
      onNavigateToDocuments={() => Navigation.onNavigate('MyDocuments')}
    />
  ),
  [DashboardWidgetType.Snapshots]: () => (
    <SnapshotsWidget onPressSnapshot={openSnapshot} onPressViewMore={() => Navigation.onNavigate('PerfbiSnapshots')} />
  ),
  [DashboardWidgetType.TeamPlayersStatus]: () => (
    <TeamPlayersStatus
      onPressPlayer={(playerId, label, initialRouteName) =>
        Navigation.onNavigate('PlayerDetails', { playerId, label, initialRouteName })
      }
    />
  ),
  // Team and competition presses share one helper and differ only in the entity type, so the type
  // must match the callback or an id is looked up as the wrong kind. The two search flags are
  // fixed here; the widget supplies nothing but the selection.
  [DashboardWidgetType.ScoutingEntityFixtures]: () => (
    <EntityGamesWidget
      onNavigateToSearchScoutingEntity={(selectionId) =>
        Navigation.onNavigate('ScoutingGlobalSearch', { selectionId, hideGameSelection: true, forceAutoFocus: true })
      }
      onNavigateToScoutingEntityFixtures={(entityId, entityType, label, phase) =>
        Navigation.onNavigate('SearchGames', { entityId, entityType, label, phase })
      }
      onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
      onPressCompetition={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Competition, { id, label })}
      onPressFixtureAction={onNavigateToScoutingFixtureAction}
    />
  ),
  [DashboardWidgetType.ScoutingLive]: () => (
    <ScoutingLiveWidget
      onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
      onPressFixtureAction={onNavigateToScoutingFixtureAction}
      onNavigateScoutingLives={() => Navigation.onNavigate('ScoutingLiveList')}
    />
  ),
}
