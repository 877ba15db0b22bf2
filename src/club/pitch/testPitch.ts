/*
 * Makes sample teams, lineups and formations from lists of position ids. Pass the same list to
 * `createTestSide` and `createTestLineup`, so that the players stand where the lineup has its
 * positions.
 */
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'

const names = [
  'Maximilian Oberhofer-Steinbrecher',
  'Ana Reyes',
  'Bo Li',
  'Jean-Baptiste de la Rochefoucauld',
  'Kim Sand',
  'Lou Marin',
  'Óscar Ibáñez',
  'Tom Vandenbroucke',
  'Eva Novak',
  'Ali Demir',
  'Finn Andersson',
]

/** A team whose players stand at these positions. */
export const createTestSide = (teamId: string, name: string, positionIds: string[]) => {
  const players = positionIds.map((positionId, index): GamePlayer => {
    // Splits at the first space only: the group captures the rest, so a last name of several words
    // stays whole.
    const [firstName, lastName] = names[index % names.length].split(/ (.*)/)
    // The fifth player is the captain, and every third has no shirt number: indexes 0, 1 and 2
    // give 1, 2 and null.
    return {
      participant: { userInfo: { id: `${teamId}-${positionId}`, firstName, lastName } },
      teamId,
      isCaptain: index === 4,
      shirtNumber: index % 3 === 2 ? null : index + 1,
    }
  })
  const playerPositions = positionIds.map(
    (positionId, index): GamePlayerPosition => ({ positionId, userId: players[index].participant.userInfo.id }),
  )
  // Position ids must be distinct, since user ids are built from them and the last player at a
  // position would replace the others here.
  return {
    team: { teamId, name },
    players,
    playerPositions,
    playersByPosition: Object.fromEntries(positionIds.map((positionId, index) => [positionId, players[index]])),
  }
}

export const createTestLineup = (name: string, positionIds: string[]) => ({
  id: name,
  name,
  positions: positionIds.map((positionId) => ({ positionId, offsetX: 0, offsetY: 0 })),
})

export const formations = {
  '4-4-2': ['1', '2', '3', '5', '6', '12', '13', '15', '16', '23', '25'],
  '4-3-3': ['1', '2', '3', '5', '6', '9', '13', '15', '22', '24', '26'],
}
