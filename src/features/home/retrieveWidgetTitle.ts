/*
 * Finds the translated title of a dashboard widget by its type; the Documents type, for example,
 * gives the text under dashboard.widgets.last_documents.
 */
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'

/**
 * Partial makes a lookup possibly undefined for the type checker, which forces the check below.
 */
const keys: Partial<Record<string, string>> = {
  [DashboardWidgetType.TodayEvents]: 'today_events',
  [DashboardWidgetType.SessionTemplate]: 'session_template',
  [DashboardWidgetType.Documents]: 'last_documents',
  [DashboardWidgetType.Snapshots]: 'snapshots',
  [DashboardWidgetType.TeamPlayersStatus]: 'team_player_status',
  [DashboardWidgetType.ScoutingLive]: 'scouting_live',
  [DashboardWidgetType.ScoutingEntityFixtures]: 'scouting_entity_fixtures',
}

export const retrieveWidgetTitle = (type: string): string => {
  // A type without an entry gets an empty title, not a translation key that ends in undefined.
  const key = keys[type]
  return key ? translate(`dashboard.widgets.${key}`) : ''
}
