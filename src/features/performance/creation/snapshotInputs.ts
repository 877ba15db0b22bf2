/*
 * Builds the bodies of two requests: the one that asks for a report's data, and the ones that
 * create the reports from it. For creation, the players are first reduced to the visible ones;
 * their number and the form then decide between one joint report and personal ones. A personal
 * report starts from the same common data, but its results, answer texts, form types and links are
 * narrowed to its player before it is turned into text. Sharing is worked out from the links that
 * a report ends up with.
 */
import type { SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import { SharingRole, DashboardSnapshotEntityType as Types } from '#/model/enums'
import {
  getAnswerTextMapForUser,
  getLongitudinalDataForUser,
  getSnapshotDataForUser,
  getUserId,
  type ReportPlayer,
  type SnapshotData,
} from './snapshotData'

export type SnapshotForm = {
  title: string
  dashboardId: string | null
  statusId: string | null
  oneReportByPlayer: boolean
  excludeNoDataPlayer: boolean
  shareToLinkedPlayers: boolean
}

export type CreateSnapshotInput = {
  /** The report itself, as JSON text. */
  data: string
  title: string
  dashboardId: string | null
  statusId: string | null
  links: SnapshotLinkedEntity[]
  sharing: { groups: never[]; users: { userId: string; role: SharingRole }[] }
}

/** The pages of dashboards know sets by this text. */
export const convertSnapshotDataToInputString = (data: object): string =>
  JSON.stringify(data, (_key, value) => (value instanceof Set ? `[set]${[...value].join(',')}` : value))

/** Body of the request for a report's data. Players without any are hidden here, so that the switch asks for nothing. */
export const getSnapshotComputeDataInput = (
  { title, dashboardId, oneReportByPlayer, shareToLinkedPlayers, statusId }: SnapshotForm,
  mainLinkedEntity: SnapshotLinkedEntity | null | undefined,
  otherLinkedEntities: SnapshotLinkedEntity[] | null | undefined,
) => {
  // The main entity is reduced to these three fields and comes first; the other links follow as
  // they are.
  const { id, type, label } = mainLinkedEntity ?? {}
  return {
    links: [...(mainLinkedEntity ? [{ id, type, label }] : []), ...(otherLinkedEntities ?? [])],
    title,
    dashboardId,
    excludeNoDataPlayer: false,
    oneReportByPlayer,
    shareToLinkedPlayers,
    statusId,
  }
}

const isPlayerLink = ({ type }: SnapshotLinkedEntity) => type === Types.Player || type === Types.ScoutingPlayer

/**
 * Only links to players of the club lead to a share, with the link's id as user id. Scouting
 * players get none, and groups stay empty.
 */
const share = (
  { shareToLinkedPlayers }: SnapshotForm,
  links: SnapshotLinkedEntity[],
): CreateSnapshotInput['sharing'] => ({
  groups: [],
  users: shareToLinkedPlayers
    ? links.filter(({ type }) => type === Types.Player).map(({ id }) => ({ userId: id, role: SharingRole.Viewer }))
    : [],
})

/** One report for all, or one for each player. A single player's report is always his own. */
export const computeCreateDashboardSnapshotInput = (
  form: SnapshotForm,
  data: SnapshotData,
  visibleUsersMap: Readonly<Record<string, boolean | undefined>>,
  links: SnapshotLinkedEntity[],
  getPlayerLabel: (player: ReportPlayer) => string,
): CreateSnapshotInput[] => {
  // A player who is missing from the map counts as hidden.
  const players = data.allPlayers.filter((player) => visibleUsersMap[getUserId(player)])
  const { snapshotData, longitudinalData, answerTextMap, userFormTypeMap } = data
  // Only the fields listed here reach a report, so a new field of the data has to be added by
  // hand.
  const common = {
    sessions: data.sessions ?? [],
    session: data.session,
    allPlayers: players,
    snapshotData,
    longitudinalData,
    gameInfo: data.gameInfo,
    answerTextMap,
    userFormTypeMap,
    dateRange: data.dateRange,
    sessionOptionId: data.sessionOptionId,
    refOptionId: data.refOptionId,
    widgetStateMap: data.widgetStateMap,
    playersCommentByWidget: data.playersCommentByWidget,
  }
  const { dashboardId, statusId } = form
  const title = form.title || '-'
  // Exactly one visible player leads to a personal report even without the switch. With no
  // players, this branch still makes one report, whereas the switch makes none.
  if (!form.oneReportByPlayer && players.length !== 1) {
    const text = convertSnapshotDataToInputString(common)
    return [{ data: text, title, dashboardId, links, statusId, sharing: share(form, links) }]
  }
  return players.map((player) => {
    const userId = getUserId(player)
    const label = getPlayerLabel(player)
    const formType = userFormTypeMap?.[userId]
    // Links to games, teams and the like stay. Sharing below uses this narrowed list too, so that
    // a personal report isn't shared with the other linked players.
    const ownLinks = links.filter((link) => !isPlayerLink(link) || link.id === userId)
    // The narrowed fields have to follow the spread; before it, the common ones would overwrite
    // them and bring back everybody's results.
    const ownData = {
      ...common,
      allPlayers: [player],
      snapshotData: getSnapshotDataForUser(snapshotData, userId),
      longitudinalData: getLongitudinalDataForUser(longitudinalData, userId),
      answerTextMap: getAnswerTextMapForUser(snapshotData, longitudinalData, answerTextMap, userId),
      userFormTypeMap: formType ? { [userId]: formType } : {},
    }
    // The label goes in front unless the title has it: for Okafor, "Derby of Okafor" stays, while
    // for Reyes it becomes "Reyes - Derby of Okafor". An empty label is part of any title and
    // changes nothing.
    return {
      data: convertSnapshotDataToInputString(ownData),
      title: title.includes(label) ? title : `${label} - ${title}`,
      dashboardId,
      links: ownLinks,
      statusId,
      sharing: share(form, ownLinks),
    }
  })
}
