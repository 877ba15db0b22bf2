/*
 * Prepares the data that the tab draws. Teams are filtered and searched first, and their players
 * sorted and grouped by status; a second step turns the groups of one team into titled lists.
 */
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GamePlayer, GameTeamInfo, GameTeams } from '#/club/games/gameRecords'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { groupPlayersByStatus, type PlayerGroups } from '../lineup/players/groupPlayers'
import { matchUserName } from '../lineup/players/matchUserName'

export type EvaluationFilters = { onlyMyTeam: boolean; status: string[] }

export type TeamSection = { id: string; title: string; team: GameTeamInfo; data: PlayerGroups }
export type StatusSection = { id: string; title: string; data: GamePlayer[] }

export const filterSearchPlayers = (players: GamePlayer[], search: string) =>
  search ? players.filter(({ participant }) => matchUserName(participant.userInfo, search)) : players

/**
 * Home comes before away. A side that passes the filter is kept even if the search finds nobody in
 * it, which lets the view show an empty team.
 */
export const teamSectionToDisplay = (
  teams: GameTeams | null | undefined,
  owningTeamId: string | null | undefined,
  search: string,
  { onlyMyTeam }: EvaluationFilters,
): TeamSection[] =>
  [teams?.home, teams?.away].flatMap((side) => {
    // A missing side is dropped in any case; with onlyMyTeam, so is one whose team id differs from
    // the owning team's.
    if (!side || (onlyMyTeam && side.team?.teamId !== owningTeamId)) return []
    const found = filterSearchPlayers(side.players?.players ?? [], search)
    const team = side.team ?? {}
    return {
      id: team.teamId ?? '',
      title: team.name ?? '',
      team,
      data: groupPlayersByStatus(sortGamePlayers(found)),
    }
  })

/**
 * Statuses without players are skipped, so the result is empty when nobody is left.
 */
export const splitPlayersBySection = (groups: PlayerGroups): StatusSection[] =>
  Object.entries(groups).flatMap(([status, players]) =>
    players?.length
      ? { id: status, title: translatePlayerCompositionStatus(status, players.length), data: players }
      : [],
  )
