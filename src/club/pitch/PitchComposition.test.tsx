/*
 * Renders PitchComposition in a browser and checks it by boxes on the screen, accessible names and
 * recorded calls. Both teams are built once and shared, and a test varies them by passing other
 * props instead of altering them. The cases cover the room between players, presses while editing
 * and while reading, the notices for missing content, and a single team that has the pitch to
 * itself.
 */
import { View } from 'react-native'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { PitchComposition, type PitchCompositionProps } from './PitchComposition'
import { createTestLineup, createTestSide, formations } from './testPitch'

const home = createTestSide('h', 'River Town', formations['4-4-2'])
const away = createTestSide('a', 'Harbour', formations['4-3-3'])
const props: PitchCompositionProps = {
  sportId: 'football',
  homeTeam: home.team,
  awayTeam: away.team,
  homeLD: createTestLineup('4-4-2', formations['4-4-2']),
  awayLD: createTestLineup('4-3-3', formations['4-3-3']),
  homePlayersPosMap: home.playersByPosition,
  awayPlayersPosMap: away.playersByPosition,
  homePlayersPositions: home.playerPositions,
  awayPlayersPositions: away.playerPositions,
}
/**
 * Empty maps, unlike null, keep both sides drawn, and the empty lists make them count as having no
 * players.
 */
const nobody = { homePlayersPosMap: {}, awayPlayersPosMap: {}, homePlayersPositions: [], awayPlayersPositions: [] }
const boxOf = (element: Element) => element.getBoundingClientRect()

// The layout cases resize the window, so the tests after them need the phone size restored.
afterEach(() => page.viewport(390, 844))

test.each([
  ['a small phone', 320, 'vertical'],
  ['a phone', 390, 'vertical'],
  ['a phone on its side', 844, 'horizontal'],
] as const)('on %s every player has room, each team in front of its goal', async (_name, width, orientation) => {
  await page.viewport(width, 900)
  const screen = await render(<PitchComposition {...props} orientation={orientation} onPressPlayer={() => {}} />)
  // Counted from 0 this is the 22nd button. Nothing can be measured earlier, as the cells have no
  // width until the pitch has been laid out.
  await expect.element(screen.getByRole('button').nth(21)).toBeVisible()
  const boxes = screen.getByRole('button').elements().map(boxOf)
  // Each box is compared only with those after it, so a pair is tested once. The comparisons are
  // strict: one box ending at 100 and the next starting at 100 do not overlap.
  const overlapping = boxes.flatMap((a, index) =>
    boxes
      .slice(index + 1)
      .filter((b) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom)
      .map((b) => [a, b]),
  )
  expect(overlapping).toEqual([])
  const edge = orientation === 'vertical' ? 'top' : 'left'
  const places = boxes.map((box) => box[edge])
  // Home comes first in the tree, so its keeper must have the lowest place of all players and the
  // away keeper the highest.
  const keepers = screen.getByRole('button', { name: 'Goalkeeper' }).elements().map(boxOf)
  expect(keepers.map((box) => box[edge])).toEqual([Math.min(...places), Math.max(...places)])
})

test('who edits presses players and free spots of the formation', async () => {
  const onPressPosition = vi.fn()
  // Position 5 loses its player but stays in the formation, which is what makes the editor offer
  // it as a free spot.
  const { 5: _free, ...players } = home.playersByPosition
  const editor = (more: PitchCompositionProps) => (
    <PitchComposition {...props} homePlayersPosMap={players} isEditing onPressPosition={onPressPosition} {...more} />
  )
  const screen = await render(editor({}))
  await screen.getByRole('button', { name: 'Centre left defender, Add a player' }).click()
  await screen.getByRole('button', { name: 'Kim Sand, Left defender, Captain' }).first().click()
  // Players and free spots report through the same handler; a free one is told by its undefined
  // player.
  expect(onPressPosition.mock.calls).toEqual([
    [{ player: undefined, positionId: '5', side: 'home', status: 'starter' }],
    [{ player: players['6'], positionId: '6', side: 'home', status: 'starter' }],
  ])
  await screen.rerender(editor({ isDisabled: true }))
  expect(screen.getByRole('button').elements()).toEqual([])
})

test('who reads presses players and teams', async () => {
  const [onPressPlayer, onLongPressPlayer, onPressTeam] = [vi.fn(), vi.fn(), vi.fn()]
  // Position 2 is freed so that the last check can show that a reader gets no offer to fill it.
  const { 2: _free, ...players } = home.playersByPosition
  const handlers = { onPressPlayer, onLongPressPlayer, onPressTeam }
  const screen = await render(<PitchComposition {...props} {...handlers} homePlayersPosMap={players} />)
  const keeper = screen.getByRole('button', { name: 'Goalkeeper' }).first()
  await keeper.click()
  // The events are sent one by one to hold the button down until the long press has fired. The
  // click after the release must then not count as another press.
  const touch = (type: string) =>
    keeper.element().dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, buttons: 1, detail: 1 }))
  touch('mousedown')
  await expect.poll(() => onLongPressPlayer).toHaveBeenCalled()
  touch('mouseup')
  touch('click')
  await screen.getByText('Harbour').click()
  // The single call comes from the plain click; the held press adds none.
  expect(onPressPlayer.mock.calls).toEqual([[players['1']]])
  expect(onLongPressPlayer.mock.calls).toEqual([[players['1']]])
  expect(onPressTeam.mock.calls).toEqual([['away', away.team]])
  expect(screen.getByText('Add a player').query()).toBeNull()
})

const nobodyThere = 'No player on the pitch'
const formationWanted = 'Select a lineup'
const noPitch = 'This sport is not supported yet to display the pitch'
// The last column lists the expected notices, once for each appearance, so two teams without a
// formation need the same text twice.
test.each<[string, PitchCompositionProps, string[]]>([
  ['a sport without pitch', { sportId: 'volleyball' }, [noPitch]],
  ['nobody on either side', nobody, [nobodyThere]],
  ['nobody yet', { ...nobody, isLoading: true }, []],
  ['nobody on the only side shown', { ...nobody, viewType: 'home' }, [nobodyThere]],
  ['nobody on one side', { awayPlayersPosMap: {}, awayPlayersPositions: [] }, [nobodyThere]],
  [
    'no formations in the editor',
    { ...nobody, isEditing: true, homeLD: null, awayLD: null },
    [formationWanted, formationWanted],
  ],
  ['an editor that waits', { ...nobody, isEditing: true, homeLD: null, isDisabled: true }, []],
])('%s', async (_name, more, texts) => {
  const screen = await render(
    <View testID="screen">
      <PitchComposition {...props} {...more} />
    </View>,
  )
  const text = screen.getByTestId('screen').element().textContent ?? ''
  const notices = [nobodyThere, formationWanted, noPitch]
  // Splitting at a notice gives one piece more than it occurs: two occurrences make three pieces,
  // and dropping the first leaves two entries.
  expect(
    notices.flatMap((notice) =>
      text
        .split(notice)
        .slice(1)
        .map(() => notice),
    ),
  ).toEqual(texts)
})

test('away from its half a single team fills the field, whose lines follow its size', async () => {
  const renderPosition = vi.fn(() => null)
  const screen = await render(
    <View testID="screen">
      <PitchComposition {...props} viewType="away" displayHalfPitch renderPosition={renderPosition} />
    </View>,
  )
  const field = () => screen.getByTestId('screen').element().querySelector('svg')
  // Polled, because the field is missing until the pitch is measured. The limit lies well under
  // 1.5 times the 390 wide window, which is 585.
  await expect.poll(() => field() && boxOf(field() as Element).height).toBeGreaterThan(400)
  // The callback runs for each cell at each render, so the set reduces the calls to the sides that
  // were asked for.
  const sides = new Set(renderPosition.mock.calls.map(([side]: unknown[]) => side))
  expect([...sides]).toEqual(['away'])
})
