import { compareTexts } from '#/model/compareTexts'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import type { PerfbiSnapshot, SnapshotLink } from './PerfbiSnapshotContext'

const notEvents: readonly Types[] = [
  Types.Player,
  Types.Team,
  Types.ScoutingPlayer,
  Types.ScoutingTeam,
  Types.ScoutingCompetition,
  Types.ScoutingCompetitionV2,
  Types.ScoutingGame,
  Types.ScoutingGameV2,
]

/** The event that the report was made for. */
export const findMainEntityLink = (links: SnapshotLink[] | null | undefined): SnapshotLink | null =>
  links?.find(({ type }) => !notEvents.includes(type)) ?? null

const lastTypes: readonly Types[] = [
  Types.Game,
  Types.Training,
  Types.Team,
  Types.ScoutingEvent,
  Types.ScoutingGame,
  Types.ScoutingCompetition,
  Types.ScoutingPlayer,
  Types.Player,
]

/** Those of types that aren't listed come first. */
export const sortLinks = (links: SnapshotLink[]): SnapshotLink[] =>
  [...links].sort((one, other) => lastTypes.indexOf(one.type) - lastTypes.indexOf(other.type))

/** What a press opens: a scouting event shows within its game, where the report names that too. */
export const onComputeLink = (links: SnapshotLink[], link: SnapshotLink): SnapshotLink => {
  const game = links.find(({ type }) => type === Types.ScoutingGameV2)
  const event = links.find(({ type }) => type === Types.ScoutingEvent)
  return link.type === Types.ScoutingEvent && game && event ? { ...game, linkedEventId: event.id } : link
}

/** Of the reports about an event the one that was made by itself, else the latest. */
export const chooseEventSnapshot = (snapshots: PerfbiSnapshot[] | undefined): PerfbiSnapshot | undefined =>
  snapshots?.find(({ reportFlowId }) => reportFlowId) ??
  [...(snapshots ?? [])].sort((one, other) => compareTexts(other.createdAt, one.createdAt))[0]
