/*
 * Makes an activity feed out of the records that the club already holds; no log is stored.
 * `openActivities` gives a function that reads the collections anew on each call, has a `tell`
 * function turn records into sentences with named parts, keeps the past ones of one account, sorts
 * them with the newest first and writes them in the reader's language. The search route narrows
 * and pages that list. It and `countActivities` look for people and things in the links of the
 * finished labels, so whatever a log should be found by has to be linked there.
 */
import { Hono } from 'hono'
import type { ActivityEntity, ActivityLog } from '#/features/activity/activityFeed'
import { EntityType, GameContext, GamePeriodType, ParameterType } from '#/model/enums'
import { questionnaires } from './demo/account'
import { people } from './demo/club'
import type { ClubEvent } from './demo/clubEvents'
import type { ClubSnapshot } from './demo/dashboards'
import type { GameCopy } from './demo/games'
import type { ClubNote } from './demo/notes'
import { scoutedPlayers } from './demo/opponents'
import { playerStatuses, type ShortlistRecord } from './demo/scoutingPlayers'
import { translateText } from './demo/translations'
import { joinNames } from './joinNames'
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
/** A log before it is in somebody's language: the sentence, and what its names in braces stand for. */
type Told = Omit<Log, 'label'> & { sentence: string; parts: Record<string, string> }
/**
 * `id` is the player who got the status, `authorId` the one who gave it.
 */
type GivenStatus = { id: string; statusId: string; date: string; authorId: string }
type Shared = { ownerId: string; users: { userId: string }[]; groups: { groupId: string }[] }

/**
 * `isAbout` cuts a label at brackets, slashes and the marks of a query, so an id has to stand
 * whole between them: a search for 'u-1' doesn't find 'u-10'.
 */
const link = (type: ParameterType, id: string, label: string | null | undefined, query = '') =>
  `[${label}](kvpro://${type}/${id}${query})`

/** What a label's links lead to. */
const isAbout = ({ label }: Log, { id = '' }: ActivityEntity) => label.split(/[()/?=&]/).includes(id)

/**
 * Translates the sentence while the braces are still in it, so that a translation may put the
 * names in another order. The parts go in through a function and in one pass, so a `$` or braces
 * in a title stay as they are.
 */
const write = ({ sentence, parts, ...log }: Told, locale: string | undefined): Log => ({
  ...log,
  label: translateText(sentence, locale).replace(/\{(\w+)\}/g, (_, name: string) => parts[name]),
})

/** What people did, read off what they left behind. */
export const openActivities = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const members = createMembers(open)
  const persons = open('people', people)

  // An id that is in neither collection gives no names instead of an error.
  const nameOf = (userId: string) => {
    const { firstName, lastName } = members.get(userId) ?? scouted.get(userId) ?? {}
    return joinNames(firstName, lastName)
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
  const tellAssignment = ({ id, label, endDate, accountSubscriptionId, ...event }: ClubEvent): Told[] => {
    const { scoutId = '', parent, observedUserIds = [] } = event.assignment ?? {}
    const query = parent ? `?context=${GameContext.Scouting}&parent_group_id=${parent.groupingId}` : ''
    const assignment = link(ParameterType.ScoutingEvent, id, label, query)
    const form = questionnaires.find((questionnaire) => questionnaire.id === event.questionnaire?.id)
    // Of the observed players, only those with a filled entry in `participation` get a log of
    // their own.
    const answered = observedUserIds.filter((userId) => event.participation[userId]?.length)
    const common = { accountSubscriptionId, timestamp: endDate }
    return [
      ...answered.map((userId) => ({
        ...common,
        id: `answers-${id}-${userId}`,
        entityType: EntityType.Questionnaire,
        sentence: '{who} filled in {what} about {player}',
        parts: {
          who: staff(scoutId),
          what: link(ParameterType.Questionnaire, form?.id ?? '', form?.name),
          player: player(userId),
        },
      })),
      {
        ...common,
        id: `assignment-${id}`,
        entityType: EntityType.ScoutingEvent,
        sentence: '{who} has done the assignment {what}',
        parts: { who: staff(scoutId), what: assignment },
      },
    ]
  }
  // Only scouted games with a full-time score are told, 0 - 0 included, as the score is an object.
  // The others give an empty list, which `flatMap` drops. Without an end date the timestamp is
  // empty and the game sorts last.
  const tellGame = ({ id, accountSubscriptionId, game }: GameCopy): Told[] => {
    const score = game.info.periods?.find(({ type }) => type === GamePeriodType.Full)?.score
    if (game.context !== GameContext.Scouting || !score) return []
    return [
      {
        id: `game-${id}`,
        accountSubscriptionId,
        timestamp: game.event.endDate ?? '',
        entityType: EntityType.GameV2Scouting,
        sentence: '{what} ended {score}',
        parts: {
          what: link(ParameterType.GameV2Scouting, game.event.id, game.event.title),
          score: `${score.home} - ${score.away}`,
        },
      },
    ]
  }
  // Links to anything but a known scouted player are passed over, and without such a player the
  // text stays as it is. The names also serve the search: through them `countActivities` counts a
  // note or report for the player.
  const addPlayers = (text: string, links: { id?: string | null }[]) => {
    const about = links.flatMap(({ id }) => (id && scouted.get(id) ? player(id) : []))
    return about.length > 0 ? `${text} (${about.join(', ')})` : text
  }
  const tellReport = ({ id, accountSubscriptionId, createdAt, ownerId, title, links }: ClubSnapshot): Told => ({
    id,
    accountSubscriptionId,
    timestamp: createdAt,
    entityType: EntityType.Snapshot,
    sentence: '{who} made the report {what}',
    parts: { who: staff(ownerId), what: addPlayers(link(ParameterType.Snapshot, id, title), links) },
  })
  const tellNote = ({ id, accountSubscriptionId, createdAt, ownerId, title, links }: ClubNote): Told => ({
    id,
    accountSubscriptionId,
    timestamp: createdAt,
    entityType: EntityType.NoteContext,
    sentence: '{who} wrote the note {what}',
    parts: { who: staff(ownerId), what: addPlayers(link(ParameterType.Note, id, title), links) },
  })
  // A list has one log, dated by its last change, so it moves up in the feed instead of adding a
  // second one.
  const tellShortlist = ({ id, accountSubscriptionId, ownerId, label, ...list }: ShortlistRecord): Told => ({
    id,
    accountSubscriptionId,
    timestamp: list.lastUpdateDate ?? list.creationDate,
    entityType: EntityType.Shortlist,
    sentence: '{who} changed the shortlist {what}',
    parts: { who: staff(ownerId), what: link(ParameterType.Shortlist, id, label) },
  })
  // The record of a status has no account, so the log takes the one that was asked for. The locale
  // is needed here already, because the status's own label is translated before it goes into the
  // sentence.
  const tellStatus =
    (accountSubscriptionId: string, locale: string | undefined) =>
    ({ id, statusId, date, authorId }: GivenStatus): Told[] => {
      const status = playerStatuses.find((known) => known.id === statusId)
      // The player may have been deleted since.
      if (!scouted.get(id) && !members.get(id)) return []
      return [
        {
          id: `status-${id}-${date}`,
          accountSubscriptionId,
          timestamp: date,
          entityType: EntityType.ScoutingUser,
          sentence: '{who} gave {player} the status {what}',
          parts: {
            who: staff(authorId),
            player: player(id),
            what: link(ParameterType.Status, statusId, translateText(status?.label ?? '', locale)),
          },
        },
      ]
    }

  return (userId: string, account: string): Log[] => {
    const now = new Date().toISOString()
    const locale = persons.get(userId)?.locale
    // Comparing dates as text gives their order in time as long as all are ISO strings of the same
    // form in UTC.
    const done = events.all().filter(({ assignment, endDate }) => assignment && endDate < now)
    const isMember = ({ ownerId, members: readers }: ShortlistRecord) =>
      ownerId === userId || readers.some((reader) => reader.userId === userId)
    // Reports and notes go to those they are shared with, shortlists to their owner and members;
    // the rest depends on the account alone. Sorting keeps the order of equal times, so answers
    // stay above their assignment. Writing comes last, so only logs that remain are translated.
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
      ...open<GivenStatus>('scoutingPlayerStatuses').all().flatMap(tellStatus(account, locale)),
    ]
      .filter((log) => log.accountSubscriptionId === account && log.timestamp <= now)
      .sort((one, other) => other.timestamp.localeCompare(one.timestamp))
      .map((log) => write(log, locale))
  }
}

/** How much there is about a player. */
export const countActivities = (logs: Log[], userId: string) => {
  // Needs written logs, since the player is looked for in the label. The total also counts other
  // kinds, such as a status, so it can be larger than reports and notes together.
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
      // Goes on behind the log with `refId`: if that is at 19, the page starts at 20. As the place
      // is found by id, logs that have come in on top don't shift the next page. An id that isn't
      // found gives -1 + 1 = 0, the start of the list.
      const start = refId ? found.findIndex(({ id }) => id === refId) + 1 : 0
      const logs = found.slice(start, start + count)
      return c.json({ logs: logs.map(({ accountSubscriptionId: _account, ...log }) => log) })
    },
  )
}
