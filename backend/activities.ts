import { Hono } from 'hono'
import type { ActivityEntity, ActivityLog } from '#/features/activity/activityFeed'
import { EntityType, GameContext, GamePeriodType, ParameterType } from '#/model/enums'
import { questionnaires } from './demo/account'
import type { ClubEvent } from './demo/clubEvents'
import type { ClubSnapshot } from './demo/dashboards'
import type { GameCopy } from './demo/games'
import type { ClubNote } from './demo/notes'
import { scoutedPlayers } from './demo/opponents'
import { playerStatuses, type ShortlistRecord } from './demo/scoutingPlayers'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

type Search = {
  count: number
  refDate?: string
  refId?: string | null
  entityTypes?: EntityType[]
  parameters?: ActivityEntity[]
}
type Log = ActivityLog & { accountSubscriptionId: string }
type GivenStatus = { id: string; statusId: string; date: string; authorId: string }
type Shared = { ownerId: string; users: { userId: string }[]; groups: { groupId: string }[] }

const link = (type: ParameterType, id: string, label: string | null | undefined, query = '') =>
  `[${label}](kvpro://${type}/${id}${query})`

/** What a label's links lead to. */
const isAbout = ({ label }: Log, { id = '' }: ActivityEntity) => label.split(/[()/?=&]/).includes(id)

/** What people did, read off what they left behind. */
export const openActivities = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const members = createMembers(open)

  const nameOf = (userId: string) => {
    const { firstName, lastName } = members.get(userId) ?? scouted.get(userId) ?? {}
    return `${firstName} ${lastName}`
  }
  const staff = (userId: string) => link(ParameterType.StaffUser, userId, nameOf(userId))
  const player = (userId: string) => link(ParameterType.ScoutingPlayerUser, userId, nameOf(userId))
  const isShared = (userId: string, { ownerId, users, groups }: Shared) =>
    ownerId === userId ||
    users.some((share) => share.userId === userId) ||
    groups.some(({ groupId }) =>
      open<{ id: string; userIds: string[] }>('scoutingGroups').get(groupId)?.userIds.includes(userId),
    )

  /** An assignment that is over, and the form that the scout filled in for each player. */
  const tellAssignment = ({ id, label, endDate, accountSubscriptionId, ...event }: ClubEvent): Log[] => {
    const { scoutId = '', parent, observedUserIds = [] } = event.assignment ?? {}
    const query = parent ? `?context=${GameContext.Scouting}&parent_group_id=${parent.groupingId}` : ''
    const assignment = link(ParameterType.ScoutingEvent, id, label, query)
    const form = questionnaires.find((questionnaire) => questionnaire.id === event.questionnaire?.id)
    const answered = observedUserIds.filter((userId) => event.participation[userId]?.length)
    const common = { accountSubscriptionId, timestamp: endDate }
    return [
      ...answered.map((userId) => ({
        ...common,
        id: `answers-${id}-${userId}`,
        entityType: EntityType.Questionnaire,
        label: `${staff(scoutId)} filled in ${link(ParameterType.Questionnaire, form?.id ?? '', form?.name)} about ${player(userId)}`,
      })),
      {
        ...common,
        id: `assignment-${id}`,
        entityType: EntityType.ScoutingEvent,
        label: `${staff(scoutId)} has done the assignment ${assignment}`,
      },
    ]
  }
  const tellGame = ({ id, accountSubscriptionId, game }: GameCopy): Log[] => {
    const score = game.info.periods?.find(({ type }) => type === GamePeriodType.Full)?.score
    if (game.context !== GameContext.Scouting || !score) return []
    const result = link(ParameterType.GameV2Scouting, game.event.id, game.event.title)
    return [
      {
        id: `game-${id}`,
        accountSubscriptionId,
        timestamp: game.event.endDate ?? '',
        entityType: EntityType.GameV2Scouting,
        label: `${result} ended ${score.home} - ${score.away}`,
      },
    ]
  }
  const addPlayers = (text: string, links: { id?: string | null }[]) => {
    const about = links.flatMap(({ id }) => (id && scouted.get(id) ? player(id) : []))
    return [text, about.join(' and ')].filter(Boolean).join(' about ')
  }
  const tellReport = ({ id, accountSubscriptionId, createdAt, ownerId, title, links }: ClubSnapshot): Log => ({
    id,
    accountSubscriptionId,
    timestamp: createdAt,
    entityType: EntityType.Snapshot,
    label: addPlayers(`${staff(ownerId)} made the report ${link(ParameterType.Snapshot, id, title)}`, links),
  })
  const tellNote = ({ id, accountSubscriptionId, createdAt, ownerId, title, links }: ClubNote): Log => ({
    id,
    accountSubscriptionId,
    timestamp: createdAt,
    entityType: EntityType.NoteContext,
    label: addPlayers(`${staff(ownerId)} wrote the note ${link(ParameterType.Note, id, title)}`, links),
  })
  const tellShortlist = ({ id, accountSubscriptionId, ownerId, label, ...list }: ShortlistRecord): Log => ({
    id,
    accountSubscriptionId,
    timestamp: list.lastUpdateDate ?? list.creationDate,
    entityType: EntityType.Shortlist,
    label: `${staff(ownerId)} changed the shortlist ${link(ParameterType.Shortlist, id, label)}`,
  })
  const tellStatus =
    (accountSubscriptionId: string) =>
    ({ id, statusId, date, authorId }: GivenStatus): Log[] => {
      const status = playerStatuses.find((known) => known.id === statusId)
      // The player may have been deleted since.
      if (!scouted.get(id) && !members.get(id)) return []
      return [
        {
          id: `status-${id}-${date}`,
          accountSubscriptionId,
          timestamp: date,
          entityType: EntityType.ScoutingUser,
          label: `${staff(authorId)} gave ${player(id)} the status ${link(ParameterType.Status, statusId, status?.label)}`,
        },
      ]
    }

  return (userId: string, account: string): Log[] => {
    const now = new Date().toISOString()
    const done = events.all().filter(({ assignment, endDate }) => assignment && endDate < now)
    const isMember = ({ ownerId, members: readers }: ShortlistRecord) =>
      ownerId === userId || readers.some((reader) => reader.userId === userId)
    return [
      ...done.flatMap(tellAssignment),
      ...open<GameCopy>('games').all().flatMap(tellGame),
      ...open<ClubSnapshot>('snapshots')
        .all()
        .filter((snapshot) => isShared(userId, snapshot))
        .map(tellReport),
      ...open<ClubNote>('notes')
        .all()
        .filter((note) => isShared(userId, note))
        .map(tellNote),
      ...open<ShortlistRecord>('shortlists').all().filter(isMember).map(tellShortlist),
      ...open<GivenStatus>('scoutingPlayerStatuses').all().flatMap(tellStatus(account)),
    ]
      .filter((log) => log.accountSubscriptionId === account && log.timestamp <= now)
      .sort((one, other) => other.timestamp.localeCompare(one.timestamp))
  }
}

/** How much there is about a player. */
export const countActivities = (logs: Log[], userId: string) => {
  const about = logs.filter((log) => isAbout(log, { type: ParameterType.ScoutingPlayerUser, id: userId }))
  const count = (type: EntityType) => about.filter(({ entityType }) => entityType === type).length
  return {
    reportsCount: count(EntityType.Snapshot),
    notesCount: count(EntityType.NoteContext),
    activityLogsCount: about.length,
  }
}

export const activityRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const list = openActivities(open, season)
  return new Hono<SignedIn>().post(
    '/activity/account-subscriptions/:account/search',
    refuseStrangers(open),
    async (c) => {
      const { count, refDate, refId, entityTypes, parameters } = await readBody<Search>(c, ['count'])
      const found = list(c.var.userId, c.req.param('account')).filter(
        (log) =>
          (!entityTypes || entityTypes.includes(log.entityType)) &&
          (!refDate || log.timestamp <= refDate) &&
          (parameters ?? []).every((entity) => isAbout(log, entity)),
      )
      const start = refId ? found.findIndex(({ id }) => id === refId) + 1 : 0
      const logs = found.slice(start, start + count)
      return c.json({ logs: logs.map(({ accountSubscriptionId: _account, ...log }) => log) })
    },
  )
}
