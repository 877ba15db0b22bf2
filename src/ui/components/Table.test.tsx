/*
 * Checks the table in a real browser by dragging a finger over it and measuring where texts end
 * up. The data is made so that a cell's text tells its row and column, which lets a test compare a
 * cell with its header and its row's name. Scrolling settles over several frames, so positions are
 * polled before exact ones are compared.
 */
import { Text, View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { drag } from '#/testFinger'
import { Table, type TableProps } from './Table'
import { Touchable } from './Touchable'
import type { TableColumn } from './tableLayout'

type Player = { name: string; goals?: number | string | null }

/**
 * Player n has n goals, so the number in a cell is also the row's place in the list.
 */
const createPlayers = (count: number): Player[] =>
  Array.from({ length: count }, (_, index) => ({ name: `Player ${index}`, goals: index }))

/**
 * Column 0 is the name; "12 in 5" is the cell of Player 12 under Game 5.
 */
const manyColumns: TableColumn<Player>[] = Array.from({ length: 60 }, (_, column) => ({
  headerTitle: column === 0 ? 'Name' : `Game ${column}`,
  getValue: ({ name, goals }) => (column === 0 ? name : `${goals} in ${column}`),
}))

/**
 * The fixed size matters, because the drags below use coordinates within it. Rows and columns far
 * exceed it, so both directions can scroll.
 */
const table = (props: Partial<TableProps<Player>>) => (
  <View style={{ height: 600, width: 390 }}>
    <Table data={createPlayers(500)} columns={manyColumns} defaultCellWidth={100} {...props} />
  </View>
)

const boxOf = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect()

test('the first column and the header stay while a finger moves the rest', async () => {
  const onTableTouchStart = vi.fn()
  const screen = await render(table({ onTableTouchStart }))
  const [name, player] = [boxOf('Name'), boxOf('Player 1')]

  // This drag starts on the fixed column, which must neither scroll nor report a touch.
  await drag({ x: 100, y: 500 }, { x: 100, y: 100 })
  expect(onTableTouchStart).not.toHaveBeenCalled()
  expect(boxOf('Player 1').top).toBe(player.top)

  // The same movement on the scrolling part takes the rows up, and the names have to come along.
  await drag({ x: 300, y: 500 }, { x: 300, y: 100 })
  expect(onTableTouchStart).toHaveBeenCalledWith(true)
  await expect.poll(() => boxOf('Player 12').top).toBeLessThan(player.top + 200)
  expect(boxOf('12 in 1').top).toBe(boxOf('Player 12').top)

  // Three drags of 170 each move the columns by up to 510.
  for (let turn = 0; turn < 3; turn++) await drag({ x: 380, y: 300 }, { x: 210, y: 300 })
  await expect.poll(() => boxOf('Game 5').left).toBeLessThan(300)
  // Polled, since the header may catch up with the cells a little later.
  await expect.poll(() => boxOf('Game 5').left).toBe(boxOf('12 in 5').left)
  expect([boxOf('Name').left, boxOf('Name').top, boxOf('Game 5').top]).toEqual([name.left, name.top, name.top])
  expect(boxOf('Player 12').left).toBe(player.left)

  const { top } = boxOf('Player 12')
  // Reversing 500 rows puts Player 487 at index 12 (499 - 12). With the same number of rows the
  // scroll position has to hold.
  await screen.rerender(table({ data: createPlayers(500).reverse() }))
  expect(boxOf('Player 487').top).toBe(top)
  // Another number of rows brings the table back to the top, and below, other columns bring it
  // back to the left.
  await screen.rerender(table({ data: createPlayers(400) }))
  await expect.poll(() => boxOf('Player 1').top).toBe(player.top)
  await screen.rerender(table({ columns: manyColumns.slice(0, 20) }))
  await expect.poll(() => boxOf('1 in 1').left).toBeLessThan(300)
})

test('the rows follow a name that the keyboard brings into view', async () => {
  const [name, ...others] = manyColumns
  const link = {
    ...name,
    cell: (player: Player) => (
      <Touchable role="link">
        <Text>{player.name}</Text>
      </Touchable>
    ),
  }
  await render(table({ columns: [link, ...others] }))
  // Focus makes the browser scroll the name column by itself, without a drag. The distances
  // compared below show that the cells moved by the same amount.
  page.getByRole('link', { name: 'Player 14', exact: true }).element().focus()
  await expect.poll(() => boxOf('Player 14').top).toBeLessThan(600)
  await expect
    .poll(() => boxOf('14 in 1').top - boxOf('Player 14').top)
    .toBe(boxOf('1 in 1').top - boxOf('Player 1').top)
})

test('a cell shows its own content, the value or a dash', async () => {
  const columns: TableColumn<Player>[] = [
    { header: <Text>Own header</Text>, headerTitle: 'Name', getValue: ({ name }) => name },
    {
      headerTitle: 'Goals',
      getValue: ({ goals }) => goals,
      // Null from `cell` falls back to the value, so just Cleo's row shows its own content.
      cell: ({ goals }, index) => (goals === 7 ? <Text>{`seven in row ${index}`}</Text> : null),
    },
  ]
  const data = [{ name: 'Ann', goals: 0 }, { name: 'Bea', goals: null }, { name: 'Cleo', goals: 7 }, { name: 'Dot' }]
  const screen = await render(table({ data, columns }))
  // The names come before all goals because the fixed column is drawn apart. Ann's 0 counts as a
  // value, while Bea's null and Dot's missing goals become dashes.
  expect(screen.container.textContent).toBe('Own headerAnnBeaCleoDotGoals0-seven in row 2-')
  await screen.rerender(table({ data: [], columns }))
  expect(screen.container.textContent).toBe('No data')
})

test('without a fixed column everything scrolls', async () => {
  await render(table({ disableStickyCol: true }))
  const { left } = boxOf('Player 1')
  // The finger moves 100 to the left and the names must follow by more than 50; a fixed column
  // would not move at all.
  await drag({ x: 300, y: 300 }, { x: 200, y: 300 })
  await expect.poll(() => boxOf('Player 1').left).toBeLessThan(left - 50)
})
