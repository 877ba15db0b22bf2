/*
 * Works out what a report is about from its main entity and the other linked ones: its type, the
 * context whose dashboards fit, and a default name. The context is found by way of the type, so
 * the special case of a scouting event opened from a game holds for both. All functions are pure
 * and accept missing entities.
 */
import type { SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import {
  PerfDashboardContext as Context,
  PerformanceDashboardType,
  DashboardSnapshotEntityType as Types,
} from '#/model/enums'

type Entity = SnapshotLinkedEntity | null | undefined
type Entities = SnapshotLinkedEntity[] | null | undefined

/** A scout's assignment that was opened from its game counts as that game. */
export const getMainEntityType = (main: Entity, others: Entities): Types | null => {
  // Only a scouting event gives way to a linked game; a training with the same link stays a
  // training.
  const isOfGame = main?.type === Types.ScoutingEvent && others?.some(({ type }) => type === Types.ScoutingGameV2)
  return isOfGame ? Types.ScoutingGameV2 : (main?.type ?? null)
}

/**
 * Types without an entry, such as a team, have no context and give null.
 */
const contexts: { [type in Types]?: Context } = {
  [Types.Game]: Context.Game,
  [Types.GameV2]: Context.Game,
  [Types.OpponentAnalysis]: Context.Game,
  [Types.Training]: Context.Training,
  [Types.Player]: Context.Player,
  [Types.ScoutingEvent]: Context.ScoutingPlayer,
  [Types.ScoutingGame]: Context.Scouting,
  [Types.ScoutingGameV2]: Context.Scouting,
  [Types.ScoutingPlayer]: Context.ScoutingPlayer,
  [Types.PlayerMonitoringEvent]: Context.PlayerMonitoringEvent,
}

/** Whose dashboards are offered; all of them without a context. */
export const getEntityPerfContext = (main: Entity, others: Entities): Context | null => {
  const type = getMainEntityType(main, others)
  return (type && contexts[type]) ?? null
}

/**
 * Typed as unknown so that a missing type can be looked up too; it is simply not found.
 */
const scoutingTypes: readonly unknown[] = [
  Types.ScoutingEvent,
  Types.ScoutingGame,
  Types.ScoutingGameV2,
  Types.ScoutingPlayer,
  Types.ScoutingTeam,
  Types.ScoutingCompetition,
  Types.ScoutingCompetitionV2,
]

export const isScoutingEntity = (main: Entity): boolean => scoutingTypes.includes(main?.type)

export const filterDashboardTemplates = <Dashboard extends { type?: string | null }>(
  dashboards: Dashboard[] | null | undefined,
): Dashboard[] => (dashboards ?? []).filter(({ type }) => type === PerformanceDashboardType.Snapshot)

export const computeDefaultReportName = (
  main: Entity,
  others: Entities,
  dashboardTitle: string | null | undefined,
  fallback: string,
): string => {
  // Without a main entity the linked players are ignored and the dashboard gives the name.
  if (!main) return dashboardTitle || fallback
  const players = (others ?? []).filter(({ type }) => type === Types.Player || type === Types.ScoutingPlayer)
  // A player is named only when he is the only one: "A - B" with Ana gives "A - B - Ana", with Ana
  // and Leo just "A - B". Empty labels drop out, and if none is left the fallback is used.
  const labels = [main.label, players.length === 1 ? players[0].label : null]
  return labels.filter(Boolean).join(' - ') || fallback
}
