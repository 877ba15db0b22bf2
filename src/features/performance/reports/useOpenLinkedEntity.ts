/*
 * Leads from a link of a report to the screen of the thing it names. The hook picks an opener by
 * the link's type and hands it the link with the subscription of the link's team, which only the
 * game openers pass on. Each opener turns the link into the parameters of its own screen.
 */
import type { SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import { GameContext, DashboardSnapshotEntityType as Types } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'

/**
 * Takes the context first, so that three types can share the screen and differ in ctx alone.
 */
const openGame =
  (ctx: GameContext) =>
  ({ id, teamId, linkedEventId, ...link }: SnapshotLink, accountSubscriptionId?: string) =>
    Navigation.onNavigate('Game', {
      gameId: id,
      label: link.label ?? undefined,
      ctx,
      teamId,
      accountSubscriptionId,
      preSelectedAssignationId: linkedEventId,
    })

/**
 * Turns a null label into undefined, which the navigation parameters use for a missing title.
 */
const getTitle = ({ label }: SnapshotLink) => ({ label: label ?? undefined })
const getTeam = ({ teamId }: SnapshotLink) => ({ teamId: teamId ?? undefined })

/** What has no entry has no screen. */
const openers: { [type in Types]?: (link: SnapshotLink, accountSubscriptionId?: string) => void } = {
  // Goes to another screen than GameV2 does, and without a subscription.
  [Types.Game]: (link) => Navigation.onNavigate('LegacyGame', { gameId: link.id, ...getTeam(link), ...getTitle(link) }),
  [Types.GameV2]: openGame(GameContext.Performance),
  [Types.ScoutingGameV2]: openGame(GameContext.Scouting),
  [Types.OpponentAnalysis]: openGame(GameContext.Analysis),
  [Types.Training]: (link) =>
    Navigation.onNavigate('Training', { trainingId: link.id, ...getTeam(link), ...getTitle(link) }),
  [Types.PlayerMonitoringEvent]: (link) =>
    Navigation.onNavigate('Pme', { monitoringEventId: link.id, ...getTeam(link), ...getTitle(link) }),
  [Types.Player]: (link) => Navigation.onNavigate('UserPlayerDetails', { userId: link.id, ...getTitle(link) }),
  // Ignores the link, so the screen opens without being told which team was meant.
  [Types.Team]: () => Navigation.onNavigate('Players'),
  [Types.ScoutingEvent]: (link) => Navigation.onNavigate('ScoutingEvent', { eventId: link.id, ...getTitle(link) }),
  [Types.ScoutingPlayer]: (link) => Navigation.onNavigate('ScoutingPlayer', { userId: link.id, ...getTitle(link) }),
  [Types.ScoutingTeam]: (link) => Navigation.onNavigate('ScoutingTeam', { teamId: link.id, ...getTitle(link) }),
  [Types.ScoutingCompetitionV2]: (link) =>
    Navigation.onNavigate('Competition', { competitionId: link.id, ...getTitle(link) }),
}

/** Opens the screen of what a report is about. A player has no account of his own, but that of the team. */
export const useOpenLinkedEntity = () => {
  const { teamAccountSubscriptionMap } = useSdk()
  return (link: SnapshotLink) => {
    // A type without an opener, such as ScoutingGame, makes the press do nothing.
    if (Object.hasOwn(openers, link.type)) openers[link.type]?.(link, teamAccountSubscriptionMap[link.teamId ?? ''])
  }
}
