/*
 * Holds the dashboards of both accounts and turns a season's events into the reports that were
 * made with them. createSnapshots goes through the events that are over and hands each to at most
 * one of three makers: for games, for Monday trainings and for scouts' observations. Each maker
 * names its dashboard by id and passes through createSnapshot, which fills in the rest from the
 * event. Age is measured against the now that the caller gives, so the same season yields newer or
 * older looking reports as time goes on.
 */
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import type { PerfbiSnapshot, SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import {
  CalendarEventTypes,
  PerfDashboardContext as Context,
  DerivedValueLeafType,
  DeriveValueNodeType,
  DashboardSnapshotEntityType as EntityType,
  GameContext,
  PerfDashboardMode,
  PerformanceDashboardType,
  PerformanceMethodology,
  ReportFlowMode,
  SharingRole,
  Visibility,
} from '#/model/enums'
import type { Chart } from '../dashboardFigures'
import { shift } from '../shift'
import { firstTeamId, footballAccount, scoutingAccount, youthTeamId } from './club'
import type { ClubEvent } from './clubEvents'
import { scoutedPlayers } from './opponents'
import { genericStatuses } from './playerStatuses'
import { players } from './players'

/** What a dashboard can draw. */
export type ChartId = 'playTime' | 'goals' | 'attendance' | 'trainingTime' | 'ratings'

/**
 * Whether a dashboard is a favourite depends on who asks, so the record drops isFavorite and keeps
 * a list of user ids in its place.
 */
export type ClubDashboard = Omit<PerformanceDashboard, 'isFavorite'> & {
  accountSubscriptionId: string
  charts: ChartId[]
  /** Users with this favourite. */
  favoriteOf: string[]
  /** How long its reports take. */
  secondsToCompute?: number
  /** The first attempt at a report fails. */
  isOftenBusy?: boolean
}

/** What reports tell of each player at an event: mostly the answer to the question of that name. */
export const figures = {
  minutes: 'Time played',
  effort: 'Effort',
  performance: 'How they played',
  pleasure: 'Pleasure',
  sleep: 'Sleep',
  fatigue: 'Fatigue',
  mood: 'Mood',
  technique: 'Technique',
  decisions: 'Decisions',
  athlete: 'Physique',
  advice: 'Advice',
  comment: 'Comment',
  load: 'Load',
}
/**
 * Taken from the keys above, so a layout that asks for an unknown figure doesn't compile.
 */
export type FigureId = keyof typeof figures
/** Worked out of the others. */
export const computedFigures: string[] = ['load']

const { Snapshot, Longitudinal, Composite } = PerformanceDashboardType

/**
 * Spread it first in a dashboard, so that later keys win. The copy is shallow: dashboards that
 * don't set their own teamIds or favoriteOf share these very arrays. Replace such an array instead
 * of pushing into it, or the change shows up in the others too.
 */
const hpt = {
  accountSubscriptionId: footballAccount,
  mode: PerfDashboardMode.Hpt,
  teamIds: [firstTeamId, youthTeamId],
  methodology: PerformanceMethodology.Korvel,
  visibility: Visibility.Club,
  favoriteOf: [],
}
/**
 * Takes over methodology, visibility and the shared favoriteOf from above. Its reports concern
 * observed players, so no team is listed.
 */
const scouting = { ...hpt, accountSubscriptionId: scoutingAccount, mode: PerfDashboardMode.Scouting, teamIds: [] }

const referTo = (id: FigureId) => ({
  type: DeriveValueNodeType.Leaf,
  value: { type: DerivedValueLeafType.DataSourceId, dataSourcePropValue: { id } },
})
/**
 * Points to effort and minutes by their data source ids, so each layout with load lists those two
 * as well. layOut attaches the formula to load alone; for other figures the value is undefined and
 * JSON.stringify leaves the key out.
 */
const loadFormula = { type: DeriveValueNodeType.Node, childrenNodes: [referTo('effort'), referTo('minutes')] }

/** The files that a dashboard makes, and one widget for each figure that its reports hold. */
const layOut = (reports: string[], ids: FigureId[] = []) =>
  JSON.stringify({
    reports: reports.map((label, index) => ({ id: `report-${index + 1}`, label })),
    widgets: ids.map((dataSourceId) => ({ id: `widget-${dataSourceId}`, dataSets: [{ dataSourceId }] })),
    dataSources: Object.fromEntries(
      ids.map((id) => [
        id,
        { id, label: figures[id], indicatorId: id, derivedValue: id === 'load' ? loadFormula : undefined },
      ]),
    ),
  })

/**
 * The ids dashboard-game, dashboard-load and dashboard-observation are repeated in the report
 * makers below and have to change together with them. Snapshot dashboards name the figures of
 * their layout, while the longitudinal and composite ones pass none and get no widgets.
 */
export const dashboards: ClubDashboard[] = [
  {
    ...hpt,
    id: 'dashboard-game',
    label: 'Game report',
    type: Snapshot,
    contexts: [Context.Game, Context.OfficialGame, Context.Home],
    charts: ['playTime', 'goals'],
    ui: layOut(['Table of all figures'], ['minutes', 'effort', 'performance', 'load']),
    favoriteOf: ['u-100'],
  },
  {
    ...hpt,
    id: 'dashboard-feelings',
    label: 'How it felt',
    type: Snapshot,
    contexts: [Context.Game, Context.Training],
    charts: ['attendance'],
    ui: layOut([], ['effort', 'pleasure', 'comment']),
  },
  {
    ...hpt,
    id: 'dashboard-session',
    label: 'Session report',
    type: Snapshot,
    contexts: [Context.Training],
    charts: ['attendance', 'trainingTime'],
    ui: layOut([], ['minutes', 'effort', 'pleasure', 'comment', 'load']),
    favoriteOf: ['u-100'],
  },
  {
    ...hpt,
    id: 'dashboard-morning',
    label: 'Morning report',
    type: Snapshot,
    contexts: [Context.PlayerMonitoringEvent],
    charts: ['attendance'],
    ui: layOut([], ['sleep', 'fatigue', 'mood', 'comment']),
  },
  {
    ...hpt,
    id: 'dashboard-video',
    label: 'Running from video (takes a minute)',
    type: Snapshot,
    contexts: [Context.Game, Context.Training],
    charts: ['playTime'],
    ui: layOut([], ['minutes', 'effort', 'load']),
    secondsToCompute: 60,
  },
  {
    ...hpt,
    id: 'dashboard-sensors',
    label: 'Sensors (often busy)',
    type: Snapshot,
    contexts: [Context.Game, Context.Training],
    charts: ['playTime'],
    ui: layOut([], ['minutes', 'effort']),
    isOftenBusy: true,
  },
  {
    ...hpt,
    id: 'dashboard-season',
    label: 'Season so far',
    type: Longitudinal,
    contexts: [Context.Game, Context.Player, Context.Home],
    charts: ['goals', 'playTime', 'attendance'],
    ui: layOut(['Table of all figures', 'Playing time only']),
  },
  {
    ...hpt,
    id: 'dashboard-load',
    label: 'Training load',
    type: Longitudinal,
    contexts: [Context.Training, Context.Player, Context.PlayerMonitoringEvent],
    methodology: PerformanceMethodology.R365,
    charts: ['trainingTime', 'attendance'],
    ui: layOut([]),
  },
  {
    ...hpt,
    id: 'dashboard-youth',
    label: 'Academy overview',
    type: Composite,
    contexts: [Context.Training, Context.Game, Context.Home],
    teamIds: [youthTeamId],
    visibility: Visibility.Priv,
    charts: ['attendance', 'trainingTime'],
    ui: layOut([]),
  },
  {
    ...scouting,
    id: 'dashboard-observation',
    label: 'Player observation',
    type: Snapshot,
    contexts: [Context.Scouting, Context.ScoutingPlayer],
    charts: ['ratings'],
    ui: layOut([], ['technique', 'decisions', 'athlete', 'advice', 'comment']),
  },
]

type Share = { userId: string; role: SharingRole }

/** A report as the club keeps it. Without charts of its own it shows the figures of the period. */
export type ClubSnapshot = Omit<PerfbiSnapshot, 'sharing' | 'read' | 'links' | 'dashboardId'> & {
  accountSubscriptionId: string
  /**
   * Has to be the id of one of the dashboards above.
   */
  dashboardId: string
  links: SnapshotLink[]
  /**
   * The coach, except for observations, which belong to the scout who was sent.
   */
  ownerId: string
  users: Share[]
  groups: { groupId: string; role: SharingRole }[]
  readBy: string[]
  /**
   * The event's own start and end by default. The weekly report moves the start back by 28 days.
   */
  period: { startDate: string; endDate: string }
  teamId?: string
  charts?: Chart[]
}

const DAY_IN_MS = 24 * 60 * 60 * 1000
const [coachId, playerId, doctorId, assistantId] = ['u-100', 'u-200', 'u-400', 'u-500']
/**
 * Taken by position: the first status has to be the one for work in progress and the second the
 * one for validated reports. Reordering that list would change what reports show.
 */
const [inProgress, validated] = genericStatuses.snapshot_hpt
/**
 * Counted from the end of the event. With 9, a report on an event that ended ten days ago is
 * validated and read by all four users, while one from eight days ago is in progress and read by
 * the coach alone.
 */
const daysUntilRead = 9

/**
 * The keys picked in the type have no default and must come from the maker. Whatever else the
 * maker passes is spread last and wins over the values taken from the event.
 */
const createSnapshot = (
  event: ClubEvent,
  now: Date,
  snapshot: Pick<ClubSnapshot, 'id' | 'title' | 'dashboardId' | 'links' | 'users'> & Partial<ClubSnapshot>,
): ClubSnapshot => {
  // The comparison is strict, so an event that ended exactly nine days ago isn't old yet.
  const isOld = Date.parse(event.endDate) < now.getTime() - daysUntilRead * DAY_IN_MS
  return {
    accountSubscriptionId: event.accountSubscriptionId,
    createdAt: event.endDate,
    ownerId: coachId,
    groups: [],
    readBy: isOld ? [coachId, playerId, doctorId, assistantId] : [coachId],
    statusId: isOld ? validated.id : inProgress.id,
    mode: ReportFlowMode.Manual,
    isDraft: false,
    period: { startDate: event.startDate, endDate: event.endDate },
    teamId: event.teamId,
    ...snapshot,
  }
}

/**
 * Makes viewers only. A user who may edit is added next to these, as the assistant is in
 * reportGame.
 */
const read = (...userIds: string[]): Share[] => userIds.map((userId) => ({ userId, role: SharingRole.Viewer }))
/**
 * The demo player with this user id has to exist in players, because the weekly report writes his
 * name into a link.
 */
const noah = players.find(({ userId }) => userId === playerId)
/**
 * Copies label and date into the link, so they stay as they were if the event is changed later.
 */
const linkTo = (event: ClubEvent, type: EntityType): SnapshotLink => ({
  id: event.id,
  type,
  label: event.label,
  teamId: event.teamId,
  date: event.startDate,
})

/**
 * The report's id is built from the event's id, so the same game gets the same report id whenever
 * the season is worked through again.
 */
const reportGame = (event: ClubEvent, now: Date) =>
  createSnapshot(event, now, {
    id: `snapshot-${event.id}`,
    title: `Report: ${event.label}`,
    dashboardId: 'dashboard-game',
    links: [linkTo(event, EntityType.GameV2), { id: firstTeamId, type: EntityType.Team, label: 'First team' }],
    users: [...read(playerId, doctorId), { userId: assistantId, role: SharingRole.Editor }],
  })

/** Every Monday's training ends with a look back on the week. */
const reportWeek = (event: ClubEvent, now: Date) =>
  createSnapshot(event, now, {
    id: `snapshot-${event.id}`,
    title: 'Training load of the last four weeks',
    dashboardId: 'dashboard-load',
    period: { startDate: shift(event.startDate, -28 * 24 * 60), endDate: event.endDate },
    links: [
      linkTo(event, EntityType.Training),
      { id: playerId, type: EntityType.Player, label: `${noah?.lastName} ${noah?.firstName}`, teamId: event.teamId },
    ],
    users: read(playerId, doctorId),
  })

/** Makes reports of the answers to these forms. After a video, scouts make their own. */
export const observationFlow = 'flow-observation'
/**
 * These are ids of questionnaires and have to match those that the diary puts on scouting events.
 * The video form, q-scout-video, isn't among them, so createSnapshots makes nothing of it.
 */
export const reportedForms = ['q-scout-stadium']

/** Made of the scout's answers. The latest ones still wait for the scout. */
const reportObservation = (event: ClubEvent, now: Date) => {
  // The type allows an event without an assignment, hence the defaults, but createSnapshots comes
  // here only after it has found one.
  const { scoutId = '', parent, observedUserIds = [] } = event.assignment ?? {}
  // Six days here, not the nine of createSnapshot. An observation that ended five days ago is a
  // draft without a status; after seven days it is already validated. That is why statusId and
  // readBy are passed explicitly below.
  const isDraft = Date.parse(event.endDate) > now.getTime() - 6 * DAY_IN_MS
  return createSnapshot(event, now, {
    id: `snapshot-${event.id}`,
    title: `Observation: ${parent?.label ?? event.label}`,
    dashboardId: 'dashboard-observation',
    ownerId: scoutId,
    mode: ReportFlowMode.Automatic,
    reportFlowId: observationFlow,
    isDraft,
    readBy: [scoutId],
    statusId: isDraft ? null : validated.id,
    links: [
      linkTo(event, EntityType.ScoutingEvent),
      ...(parent
        ? [{ id: parent.groupingId, type: EntityType.ScoutingGameV2, label: parent.label, date: event.startDate }]
        : []),
      ...observedUserIds.map((id) => {
        // Each observed id should be found among the scouted players. The empty object only keeps
        // the destructuring from failing; the label needs both names.
        const { firstName, lastName } = scoutedPlayers.find((player) => player.id === id) ?? {}
        return { id, type: EntityType.ScoutingPlayer, label: `${lastName} ${firstName}` }
      }),
    ],
    users: [],
  })
}

/**
 * getDay reads the day in the server's time zone. The diary also builds its times in local time,
 * so a training entered for Monday is still Monday here, even if its UTC date differs.
 */
const isMonday = ({ startDate }: ClubEvent) => new Date(startDate).getDay() === 1

/**
 * An event gives one report or none, and the reports keep the order of the season. Events that end
 * at this very moment or later are left out.
 */
export const createSnapshots = (season: ClubEvent[], now: Date): ClubSnapshot[] =>
  season
    .filter(({ endDate }) => Date.parse(endDate) < now.getTime())
    .flatMap((event) => {
      const isReported = reportedForms.includes(event.questionnaire?.id ?? '')
      // Decides for everything with an assignment, so a scouting event without a reported form
      // ends here with no report.
      if (event.assignment) return isReported ? [reportObservation(event, now)] : []
      // The context matters because the scouts' games have the same type, GameV2, but the context
      // Scouting. Without this test they would get the coach's game report.
      if (event.type === CalendarEventTypes.GameV2 && event.game?.context === GameContext.Performance)
        return [reportGame(event, now)]
      // Only the first team's Monday trainings count. Several on one Monday would each get a
      // report of their own, since the id comes from the event.
      const isReviewed = event.type === CalendarEventTypes.Training && event.teamId === firstTeamId && isMonday(event)
      return isReviewed ? [reportWeek(event, now)] : []
    })
