/*
 * Checks how mergeCompositions joins the work of two coaches, with short texts standing for whole
 * compositions. read turns a text into a composition and tell turns the merged one back, sorted,
 * so that the order of players within a team doesn't count.
 */
import { expect, test } from 'vitest'
import { createPlayer } from '#/club/games/testGames'
import { type Composition, mergeCompositions } from './compositions'

/**
 * Any digit makes a position: "1" is a spot on the pitch, "convened" a status.
 */
const isPosition = (place: string) => /\d/.test(place)

/** "ana 1 C, bea substitute / kim convened": the captain on a position, one beside the pitch; then the away team. */
const read = (text: string, homeLineupId = 'narrow'): Composition => {
  // A text needs its slash even when the away team is empty, otherwise awayPlayers would be
  // undefined.
  const [homePlayers, awayPlayers] = text.split('/').map((team, index) =>
    team.split(',').flatMap((player) => {
      // An empty team still yields one piece with an empty name, which is dropped below.
      const [name, place, captain] = player.trim().split(' ')
      const spot = isPosition(place)
        ? { status: 'starter' as const, positionId: place }
        : { status: place as 'convened' }
      return name ? createPlayer(name, index === 0 ? 'own' : 'guest', { ...spot, isCaptain: Boolean(captain) }) : []
    }),
  )
  return { homePlayers, awayPlayers, homeLineupId, awayLineupId: null }
}
/**
 * A position is told instead of the status, and an empty away team leaves the text ending in "/ ".
 */
const tell = ({ homePlayers, awayPlayers }: Composition) =>
  [homePlayers, awayPlayers]
    .map((team) =>
      team
        .map(({ participant, status, positionId, isCaptain }) =>
          [participant.userInfo.id, positionId ?? status, isCaptain && 'C'].filter(Boolean).join(' '),
        )
        .sort()
        .join(', '),
    )
    .join(' / ')

/**
 * Each character becomes one position id.
 */
const createFormation = (id: string, positionIds: string) => ({
  id,
  positions: [...positionIds].map((positionId) => ({ positionId })),
})
const definitions = { narrow: createFormation('narrow', '123'), wide: createFormation('wide', '124') }

test.each([
  [
    'take out two players',
    'ana convened, bea convened, cleo convened /',
    'bea convened, cleo convened /',
    'ana convened, bea convened /',
    'bea convened / ',
  ],
  [
    'fill one position',
    'ana convened, bea convened /',
    'ana 1, bea convened /',
    'ana convened, bea 1 /',
    'ana convened, bea 1 / ',
  ],
  [
    'name a captain',
    'ana 1, bea 2, cleo 3 C /',
    'ana 1 C, bea 2, cleo 3 /',
    'ana 1, bea 2 C, cleo 3 /',
    'ana 1, bea 2 C, cleo 3 / ',
  ],
  ['bench and move one player', 'ana 1 /', 'ana substitute /', 'ana 2 /', 'ana 2 / '],
  [
    'name him captain and take him to the other team',
    'ana 1, bea 2 /',
    'ana 1 C, bea 2 /',
    'bea 2 / ana convened',
    'bea 2 / ana convened C',
  ],
])('two coaches %s', (_, opened, colleague, own, expected) => {
  const merged = mergeCompositions({ opened: read(opened), edited: read(own), present: read(colleague) }, definitions)
  expect(tell(merged)).toBe(expected)
  // Matters for the last row, where ana changes sides and has to take the team id of the guests.
  expect(merged.awayPlayers.every(({ teamId }) => teamId === 'guest')).toBe(true)
})

test('whoever was put where the new formation of a colleague has nobody stays with the team', () => {
  // Position 3 isn't in "wide" (1, 2, 4), so bea falls back to convened, while ana moves to 4 with
  // the colleague.
  const merged = mergeCompositions(
    {
      opened: read('ana 1, bea convened /'),
      edited: read('ana 1, bea 3 /'),
      present: read('ana 4, bea convened /', 'wide'),
    },
    definitions,
  )
  expect([merged.homeLineupId, tell(merged)]).toEqual(['wide', 'ana 4, bea convened / '])
})
