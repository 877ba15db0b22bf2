/*
 * Checks the heights and offsets that the agenda computes ahead of drawing, and how many rows it
 * draws first. Expected numbers are written out, so a changed height constant shows up here.
 */
import { expect, test } from 'vitest'
import { convertCalendarEventToMap } from '#/club/calendar/card/agendaDayMap'
import { createEvent, createItems } from '#/club/calendar/testEvents'
import { getCalendarItemsLayout, getCalendarOffset, getInitialNumToRender } from './agendaLayout'

const getHeights = (label: string, fontScale: number, footer?: number) => {
  const items = createItems([createEvent('event', '1', {}, { label })])
  const days = convertCalendarEventToMap(items, '2024-06-09', '2024-06-11', '2020-01-01', 'week')
  const getFooterHeight = footer === undefined ? undefined : () => footer
  const layout = getCalendarItemsLayout(days, 'week', getFooterHeight, fontScale)
  // The offset computed for a single day must agree with the running sum of the layout.
  expect(layout.map(({ index }) => getCalendarOffset(days, index, 'week', getFooterHeight, fontScale))).toEqual(
    layout.map(({ offset }) => offset),
  )
  return layout.map(({ offset, height }) => [offset, height])
}

test('each day begins where the one before it ends', () => {
  // The middle day is 32 padding, 22 time line, 25 title, 18 subtitle and 10 gap: 107.
  expect(getHeights('Title', 1)).toEqual([
    [0, 70],
    [70, 107],
    [177, 70],
  ])
  expect(getHeights('', 1)[1]).toEqual([70, 82])
  expect(getHeights('Title', 2)[1]).toEqual([70, 168])
  // 26 letters at double size count as 52, more than the 28 of a line, so the title takes a second
  // line of 50.
  expect(getHeights('Pressing after a lost ball', 2)[1]).toEqual([70, 218])
  expect(getHeights('Title', 1, 44)[1]).toEqual([70, 151])
})

test('the first rows fill the window, but are never more than 20', () => {
  const layout = Array.from({ length: 50 }, (_, index) => ({ date: '', index, offset: index * 100, height: 100 }))
  // Eight rows of 100 fill 800 exactly, and 801 needs a ninth. From index 48 just two rows are
  // left, and an empty layout still gives 1.
  expect([
    getInitialNumToRender(10, layout, 800),
    getInitialNumToRender(10, layout, 801),
    getInitialNumToRender(0, layout, 9000),
    getInitialNumToRender(48, layout, 800),
    getInitialNumToRender(0, [], 800),
  ]).toEqual([8, 9, 20, 2, 1])
})
