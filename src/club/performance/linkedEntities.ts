/*
 * Turns an event into the links that a new report starts with: one main link to the event itself
 * and a list of others, such as its teams, its competition or the game behind a scouting event.
 * Each kind of event has its own function, and all return the same shape. Games and scouting
 * events bring their end date along, while the other kinds have it computed from date and
 * duration. The map of teams decides which teams count as own and names the team of a training or
 * monitoring event.
 */
import { extractGameTitle, type TitledGame } from '#/api/helpers/games'
import { setMinutesToDate } from '#/club/events/eventDates'
import type { GameTeamInfo, GameV2 } from '#/club/games/gameRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { type GameSide, DashboardSnapshotEntityType as Types } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { findDashoardEntityTypeFromGameCtx } from './gameSnapshots'

/** What a new report is attached to. */
export type SnapshotLinkedEntity = {
  id: string
  /**
   * Null for a game whose context has no type of its own, such as an official one.
   */
  type: Types | null
  label?: string | null
  /** Of the event itself. */
  startDate?: string | null
  endDate?: string | null
}

/** What the wizard is opened with. It begins anew with every new record. */
export type SnapshotCreateParams = {
  mainLinkedEntity?: SnapshotLinkedEntity | null
  otherLinkedEntities?: SnapshotLinkedEntity[] | null
}
type TeamsMap = Maybe<Record<string, Maybe<{ fullName?: string | null }>>>

/** An event without a duration takes as many minutes. */
const shortestDuration = 15

/**
 * A duration of 0 falls back as well: 10:00 with 0 ends at 10:15, with 120 at 12:00. Without a
 * date both keys are absent, so spreading the result adds nothing.
 */
const getDates = (date: Maybe<string>, duration: Maybe<number>) =>
  date ? { startDate: date, endDate: setMinutesToDate(date, duration || shortestDuration) } : {}

/**
 * Looks at own keys only, so an id that equals an inherited property name isn't taken for a team.
 * A team whose entry is null still counts as known.
 */
const isKnown = (allTeamsMap: TeamsMap, teamId: string) => Boolean(allTeamsMap && Object.hasOwn(allTeamsMap, teamId))

/**
 * Either reason is enough: the team owns the game, or the map has it. Any other team is one to be
 * scouted.
 */
export const teamDashboardEntityType = (teamId: string, owningTeamId: Maybe<string>, allTeamsMap: TeamsMap) =>
  teamId === owningTeamId || isKnown(allTeamsMap, teamId) ? Types.Team : Types.ScoutingTeam

/**
 * An unknown team and one without a full name both get the general word for a team, so the label
 * is filled in either case.
 */
const linkOwnTeam = (teamId: string, teamsMap: TeamsMap): SnapshotLinkedEntity => ({
  id: teamId,
  type: Types.Team,
  label: (isKnown(teamsMap, teamId) && teamsMap?.[teamId]?.fullName) || translate('team'),
})

/** Its two teams and its competition, as far as they are known. */
const linkParticipants = ({ teams, owningTeam, competition }: GameV2, allTeamsMap: TeamsMap) => {
  // Returns a list of one or none, so that a side without a team id disappears when it is spread
  // below.
  const linkTeam = (team: Maybe<GameTeamInfo>): SnapshotLinkedEntity[] => {
    if (!team?.teamId) return []
    const type = teamDashboardEntityType(team.teamId, owningTeam?.teamId, allTeamsMap)
    return [{ id: team.teamId, type, label: team.name }]
  }
  return [
    ...linkTeam(teams.home?.team),
    ...linkTeam(teams.away?.team),
    ...(competition?.id
      ? [{ id: competition.id, type: Types.ScoutingCompetitionV2, label: competition.name } as const]
      : []),
  ]
}

export const extractGameV2LinkedEntities = (game: GameV2, allTeamsMap: TeamsMap): SnapshotCreateParams => {
  const { id, title, startDate, endDate } = game.event
  // The context of the game decides the type, which may come out as null.
  const type = findDashoardEntityTypeFromGameCtx(game.context)
  return {
    mainLinkedEntity: { id, type, label: title, startDate, endDate },
    otherLinkedEntities: linkParticipants(game, allTeamsMap),
  }
}

/** The game is the one from which the scout's assignment was opened. */
export const extractScoutingEventLinkedEntities = (
  scoutEvent: Pick<ScoutEvent, 'event'>,
  allTeamsMap: TeamsMap,
  game?: GameV2 | null,
): SnapshotCreateParams => {
  // The dates are those of the assignment. The game, if given, leads the other links and carries
  // no dates.
  const { id, title, startDate, endDate } = scoutEvent.event
  return {
    mainLinkedEntity: { id, type: Types.ScoutingEvent, label: title, startDate, endDate },
    otherLinkedEntities: game
      ? [
          { id: game.event.id, type: Types.ScoutingGameV2, label: game.event.title },
          ...linkParticipants(game, allTeamsMap),
        ]
      : [],
  }
}

type TeamGame = TitledGame & { id: string; date?: string | null; duration?: number | null }

export const extractLegacyGameLinkedEntities = (game: TeamGame, gameSide: Maybe<GameSide>): SnapshotCreateParams => {
  // Any side but 'home', a missing one included, picks the away team. The empty object lets a
  // missing team end up as no link instead of an error.
  const { teamId, teamName } = (gameSide === 'home' ? game.homeTeam : game.awayTeam) ?? {}
  return {
    mainLinkedEntity: {
      id: game.id,
      type: Types.Game,
      label: extractGameTitle(game, true),
      ...getDates(game.date, game.duration),
    },
    otherLinkedEntities: teamId ? [{ id: teamId, type: Types.Team, label: teamName }] : [],
  }
}

/**
 * The training's team is linked without a check of its id, and is an own team by definition here.
 */
export const extractTrainingLinkedEntities = (
  training: Pick<TrainingSession, 'id' | 'theme' | 'date' | 'duration' | 'teamId'>,
  teamsMap: TeamsMap,
): SnapshotCreateParams => ({
  mainLinkedEntity: {
    id: training.id,
    type: Types.Training,
    label: training.theme,
    ...getDates(training.date, training.duration),
  },
  otherLinkedEntities: [linkOwnTeam(training.teamId, teamsMap)],
})

type MonitoringEvent = { id: string; title?: string | null; date: string; duration?: number | null; teamId: string }

export const extractPmeLinkedEntities = (event: MonitoringEvent, teamsMap: TeamsMap): SnapshotCreateParams => ({
  mainLinkedEntity: {
    id: event.id,
    type: Types.PlayerMonitoringEvent,
    label: event.title,
    ...getDates(event.date, event.duration),
  },
  otherLinkedEntities: [linkOwnTeam(event.teamId, teamsMap)],
})
