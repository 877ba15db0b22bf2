/*
 * Checks how the position grids become rows on the screen, how offsets turn with the side and the
 * orientation, and when a pitch is shown. The grids are the real ones, so a changed drawing shows
 * up here as a changed row or count.
 */
import { expect, test } from 'vitest'
import { GameSide } from '#/model/enums'
import { getSportPositionsBySport } from '#/model/positions'
import { getCellRows, getSpotShift } from './pitchLayout'
import { isPitchAvailableForSport, shouldDisplayPitch } from './pitchRules'
import { convertAllPosToPositionLineColMap, getScoutingSportPositions } from './positionGrids'

/**
 * Writes a row as its position ids with a dash for each hole, so an expected layout reads like the
 * screen.
 */
const showRows = (sportId: string, side: GameSide, isHorizontal: boolean) =>
  getCellRows(convertAllPosToPositionLineColMap(sportId), side, isHorizontal).map((row) =>
    row.map((cell) => cell?.positionId ?? '-').join(' '),
  )

test('each team has its goal behind it, and the away half is the home half turned round', () => {
  // The drawn rows keep their order for the home side, while the columns run backwards: `6 5 4 3
  // 2` in the grid becomes `2 3 4 5 6`.
  const home = ['- - 1 - -', '2 3 4 5 6', '7 8 9 10 11', '12 13 14 15 16', '17 18 19 20 21', '22 23 24 25 26']
  expect(showRows('football', GameSide.Home, false)).toEqual(home)
  expect(showRows('football', GameSide.Home, true).slice(0, 3)).toEqual([
    '- 6 11 16 21 26',
    '- 5 10 15 20 25',
    '1 4 9 14 19 24',
  ])
  // The line at the halfway line is empty, but takes room.
  expect(showRows('basketball', GameSide.Home, false).at(-1)).toBe('- - - - -')
  // An unknown sport gives an empty map, whose highest key is `-Infinity`; `countTo` makes 0 of
  // that, hence no rows.
  expect(showRows('chess', GameSide.Home, false)).toEqual([])
  // Half a turn reverses the order of the rows and also the cells within each, hence both calls of
  // `reverse`.
  const turn = (rows: string[]) => rows.map((row) => row.split(' ').reverse().join(' ')).reverse()
  for (const sport of ['football', 'rugby', 'basketball', 'handball'])
    for (const isHorizontal of [false, true])
      expect(showRows(sport, GameSide.Away, isHorizontal)).toEqual(turn(showRows(sport, GameSide.Home, isHorizontal)))
})

test.each([
  ['football', 26],
  ['rugby', 15],
  ['basketball', 5],
  ['handball', 15],
])('the grid of %s holds positions of that sport, each once', (sport, count) => {
  const ids = getScoutingSportPositions(sport).map(({ positionId }) => positionId)
  expect(new Set(ids).size).toBe(count)
  // A slip in a drawing surfaces here as an id that the sport doesn't know.
  expect(ids.filter((id) => !getSportPositionsBySport(sport).includes(id))).toEqual([])
  expect(isPitchAvailableForSport(sport)).toBe(true)
})

// 10 to the right and 20 back, in cells 60 wide.
test.each([
  [GameSide.Away, false, { x: 6, y: 10 }],
  [GameSide.Home, false, { x: -6, y: -10 }],
  [GameSide.Home, true, { x: -12, y: 5 }],
  [GameSide.Away, true, { x: 12, y: -5 }],
])('offsets turn with the half: %s, horizontal %s', (side, isHorizontal, shift) => {
  // Upright, 10% of 60 is 6 and 20% of 50 is 10. Horizontally the axes swap: 20% of 60 is 12 and
  // 10% of 50 is 5, with opposite signs.
  expect(getSpotShift({ offsetX: 10, offsetY: 20 }, side, isHorizontal, 60)).toEqual(shift)
  // A negative width counts as 0. For the home side that yields `-0`, which `toBe` tells apart
  // from 0, hence `Math.abs`.
  expect(Math.abs(getSpotShift({ offsetX: 10 }, side, false, -20).x)).toBe(0)
})

test('the pitch shows when a shown team has a formation', () => {
  expect(shouldDisplayPitch('all', null, 'l')).toBe(true)
  expect(shouldDisplayPitch('all', null, null)).toBe(false)
  expect(shouldDisplayPitch('home', null, 'l')).toBe(false)
  expect(shouldDisplayPitch('away', null, 'l')).toBe(true)
  expect(shouldDisplayPitch(undefined, null, null)).toBe(true)
})
