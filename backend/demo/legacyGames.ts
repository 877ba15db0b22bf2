/*
 * Builds games in the older record format from calendar entries. Before its end a game just lists
 * who is called up; afterwards it gets a lineup, events, a score and, from the substitutions,
 * minutes played. The order matters: lineup, then events, then minutes, and at last the ratings
 * and comments that need those minutes. Score and goal events are drawn separately and agree
 * because both use the same text and bound.
 */
import type { LegacyLineupPlayer } from '#/features/legacy-games/legacyComposition'
import type { LegacyGame, StoredGameEvent } from '#/features/legacy-games/legacyGameRecords'
import { CardType, GameEventType, LineupType, PlayerCompositionStatus, PlayerConvocationStatus } from '#/model/enums'
import { getPositionGroupOfPosition } from '#/model/positions'
import { lineupDefinitions } from './account'
import { type ClubEvent, choose } from './clubEvents'
import { competitions, teams } from './games'
import { type Player, players } from './players'

const { Starter, Substitute, Convened } = PlayerCompositionStatus
/**
 * The second definition is the own team's formation here, and the adversary gets the first.
 */
const [, formation] = lineupDefinitions
const [, league] = competitions
const fullTime = 90
const halfTime = 45
const DAY_IN_MS = 24 * 60 * 60 * 1000
const comments = ['Won nearly every duel.', 'Late into tackles, good on the ball.', null, null]

/** Nothing has happened yet. */
export const noEvents = (): NonNullable<LegacyGame['gameEvent']> =>
  Object.fromEntries(Object.values(GameEventType).map((type) => [type, []]))

/**
 * A player as called up, with neither position nor times. `lineUp` and `createLegacyGame` override
 * what becomes known later.
 */
const toLineupPlayer = (
  { playerId, userId, firstName, lastName, positionGroupId, shirtNumber, locale }: Player,
  teamId: string,
): LegacyLineupPlayer => ({
  playerId,
  userId,
  userInfo: { id: userId, firstName, lastName },
  teamId,
  status: Convened,
  positionId: null,
  positionGroupId,
  locale,
  estimatedPlayTime: null,
  effectivePlayTime: null,
  rank: null,
  comment: null,
  shirtNumber,
  numberOfSequences: null,
})

/** Puts whoever plays a position there, else somebody of its group, else anybody; the others sit on the bench. */
const lineUp = (called: Player[], teamId: string): LegacyLineupPlayer[] => {
  // A copy to take players from, so that the caller's list stays whole and nobody starts twice.
  const free = [...called]
  const take = (isFit: (player: Player) => boolean) => {
    const index = free.findIndex(isFit)
    return index < 0 ? undefined : free.splice(index, 1)[0]
  }
  const starters = formation.positions.flatMap(({ positionId }) => {
    const group = getPositionGroupOfPosition(positionId)
    // Any of a player's positions counts as a match, not just the first. As positions are filled
    // in turn, an early one may use up a player who would suit a later one.
    const player =
      take(({ positionIds }) => positionIds.includes(positionId)) ??
      take(({ positionGroupId }) => positionGroupId === group) ??
      free.shift()
    // A starter gets the group of the position played, which may differ from the player's own.
    // Without a free player the position is dropped.
    return player
      ? { ...toLineupPlayer(player, teamId), status: Starter, positionId, positionGroupId: group ?? null }
      : []
  })
  // Starters come first, in the order of the formation; `play` slices them by index and the
  // captain is found by index too. The bench has no limit.
  return [...starters, ...free.map((player) => ({ ...toLineupPlayer(player, teamId), status: Substitute }))]
}

/** What happened in a game that is over. */
const play = (event: ClubEvent, lineup: LegacyLineupPlayer[]) => {
  const [homeTeamId, awayTeamId] = event.game?.teamIds ?? ['', '']
  const ownTeamId = event.teamId ?? ''
  const adversaryId = ownTeamId === homeTeamId ? awayTeamId : homeTeamId
  const starters = lineup.filter(({ status }) => status === Starter)
  // Starters from index 5 on. The first three of them may be replaced, and those from index 8 on,
  // the strikers, score. A goal of the own team needs somebody there, hence at least nine
  // starters.
  const attackers = starters.slice(5)
  // The others leave early.
  const strikers = attackers.slice(3)
  // Fresh lists with an entry for each type, so `add` finds a list to push to and games share
  // none.
  const lists = noEvents()
  const add = (type: GameEventType, minute: number, teamId: string, details: Partial<StoredGameEvent>) => {
    const list = lists[type] ?? []
    // The number counts events of this type for both teams together: after two home goals, the
    // first away goal ends in 3.
    const id = `${event.id}-${type}-${teamId}-${list.length + 1}`
    // Minute 45 still belongs to the first period, 46 to the second.
    list.push({ id, minute, period: minute > halfTime ? 2 : 1, teamId, comment: null, ...details })
  }
  const pick = (text: string, from: LegacyLineupPlayer[]) => from[choose(event.id + text, from.length)]
  const start = { type: LineupType.Offensive, lineupDefinitionId: formation.id, reasonId: null }

  add(GameEventType.LINEUPS, 0, ownTeamId, {
    ...start,
    playerPositions: starters.map(({ positionId, playerId }) => ({ positionId, playerId })),
  })
  add(GameEventType.LINEUPS, 0, adversaryId, { ...start, lineupDefinitionId: lineupDefinitions[0].id })
  for (const [side, teamId] of [
    ['home', homeTeamId],
    ['away', awayTeamId],
  ]) {
    // The same draw as for `score` in `createLegacyGame`: side, then event id, below 4. Changing
    // one without the other makes the score differ from the number of goals.
    for (let goal = choose(side + event.id, 4); goal > 0; goal--) {
      // Both are drawn from the own strikers. For the adversary's goals they go unused, and a
      // fixed id stands in for the scorer.
      const [scorer, assistant] = [pick(`scorer${goal}`, strikers), pick(`assist${goal}`, strikers)]
      const isOwn = teamId === ownTeamId
      add(GameEventType.GOALS, 2 + choose(`${side}${goal}${event.id}`, 87), teamId, {
        isOwnGoal: false,
        goalChanceTypeId: String(1 + choose(side + goal + event.id, 6)),
        bodyPartScoredFromId: '1',
        areaScoreFromId: '6',
        ...(isOwn
          ? { playerScorerId: scorer.playerId, userScorerInfo: scorer.userInfo }
          : { playerScorerId: 'ghost-player' }),
        ...(isOwn &&
          assistant !== scorer && { playerAssistingId: assistant.playerId, userAssistingInfo: assistant.userInfo }),
      })
    }
  }
  // The first starter is left out of the draw.
  const booked = pick('card', starters.slice(1))
  add(GameEventType.CARDS, 20 + choose(event.id, 60), ownTeamId, {
    cardColorId: CardType.Yellow,
    cardReasonId: '1',
    playerId: booked.playerId,
    userInfo: booked.userInfo,
  })
  // Substitutes keep their own group, unlike starters, so this finds goalkeepers on the bench and
  // leaves them there.
  const fresh = lineup.filter(({ status, positionGroupId }) => status === Substitute && positionGroupId !== '1')
  // Changes come in minutes 58, 68 and 78. Substitutes are left over only when each position is
  // filled, so there is somebody to replace.
  for (const [index, player] of fresh.slice(0, 3).entries()) {
    const replaced = attackers[index]
    add(GameEventType.SUBSTITUTION, 58 + index * 10, ownTeamId, {
      playerInId: player.playerId,
      userInInfo: player.userInfo,
      playerOutId: replaced.playerId,
      userOutInfo: replaced.userInfo,
      subReasonId: '1',
    })
  }
  return lists
}

/** By player id, who has played how many minutes: starters until somebody takes their place. */
export const computePlayedMinutes = ({ gamePlayers, gameEvent, duration }: LegacyGame): Record<string, number> => {
  const total = duration ?? fullTime
  const minutes = Object.fromEntries(
    (gamePlayers?.lineupPlayers ?? []).map(({ playerId, status }) => [playerId, status === Starter ? total : 0]),
  )
  // Each change moves the remaining time from one player to the other. With 90 minutes and a
  // change at 58, the rest is 32: the starter drops to 58 and the substitute gets 32. Somebody who
  // comes on at 60 and leaves at 80 ends up with 30 - 10 = 20. Players missing from the lineup are
  // skipped.
  for (const { minute, playerInId, playerOutId } of gameEvent?.substitutions ?? []) {
    // A change after the given duration moves nothing instead of a negative time.
    const rest = Math.max(total - minute, 0)
    if (playerOutId && playerOutId in minutes) minutes[playerOutId] -= rest
    if (String(playerInId) in minutes) minutes[String(playerInId)] += rest
  }
  return minutes
}

/** A game of the calendar. Who said no isn't called up; who plays where is known once it is over. */
export const createLegacyGame = (event: ClubEvent, now = new Date()): LegacyGame => {
  const { id, teamId = '', startDate, endDate, answers, game, questionnaire, isHidden } = event
  // Somebody who wasn't asked has no entry in `answers` and isn't called up either. No answer yet
  // still counts as called.
  const called = players.filter(
    ({ userId }) => userId in answers && answers[userId] !== PlayerConvocationStatus.Denined,
  )
  const isOver = new Date(endDate) < now
  const isLongAgo = now.getTime() - Date.parse(endDate) > 14 * DAY_IN_MS
  const lineupPlayers = isOver ? lineUp(called, teamId) : called.map((player) => toLineupPlayer(player, teamId))
  const gameEvent = isOver ? play(event, lineupPlayers) : noEvents()
  // The score must be drawn with the same text and bound as the goals in `play`.
  const describeTeam = (side: string, index: number) => ({
    teamId: game?.teamIds?.[index],
    teamName: teams.find((team) => team.teamId === game?.teamIds?.[index])?.name,
    score: isOver ? choose(side + id, 4) : null,
  })
  const played: LegacyGame = {
    id,
    date: startDate,
    duration: fullTime,
    effectivePlayTime: isOver ? 52 + choose(id, 9) : null,
    numberOfSequences: null,
    homeTeam: describeTeam('home', 0),
    awayTeam: describeTeam('away', 1),
    competition: { id: league.id, label: league.name },
    questionnaire: { questionnaireId: questionnaire?.id ?? null },
    // The federation has a game in its records after two weeks.
    officialGameId: isLongAgo ? `og-${id}` : null,
    visibleToPlayers: !isHidden,
    refereeName: 'Martin Hale',
    weatherId: null,
    comment: 'Watch their left winger at corners.',
    playerInstructions: 'Meet an hour before kick-off. Bring both shirts.',
    pitchSurface: { pitchSurfaceId: '1' },
    location: {
      location: game?.side === 'home' ? 'Youth academy' : null,
      booking: null,
    },
    gamePlayers: { captainId: lineupPlayers[2]?.playerId ?? null, ratings: [], lineupPlayers },
    gameEvent,
  }
  if (!isOver) return played
  // Needs the lineup and the events, so the record is built first and completed here. Zero minutes
  // count as not played: no rating, no comment and no effective time. For a starter replaced at
  // 58, the effective time is 58 * 0.6 = 34.8, rounded to 35.
  const minutes = computePlayedMinutes(played)
  return {
    ...played,
    gamePlayers: {
      ...played.gamePlayers,
      ratings: lineupPlayers.flatMap(({ playerId, userId = '' }) =>
        minutes[playerId] ? { toUser: userId, rating: 4 + choose(id + userId, 6) } : [],
      ),
      lineupPlayers: lineupPlayers.map((player) => ({
        ...player,
        effectivePlayTime: minutes[player.playerId] ? Math.round(minutes[player.playerId] * 0.6) : null,
        comment: minutes[player.playerId] ? comments[choose(id + player.playerId, comments.length)] : null,
      })),
    },
  }
}
