/*
 * Lays out the return of two injured players as a calendar of cells, one per day and category of
 * work. The plans are written with days relative to now and are turned into dated cells when the
 * module loads, with the player found by last name and the text encoded as rich text.
 */
import type { RttCell } from '#/api/services/medical'
import { encodeRichText } from '#/ui/richtext/codec'
import { players } from './players'

export const rehabCategories = [
  { id: 'physio', name: 'Physiotherapy', order: 1, activeInAccount: true },
  { id: 'gym', name: 'Gym', order: 2, activeInAccount: true },
  { id: 'pitch', name: 'Pitch', order: 3, activeInAccount: true },
  { id: 'pool', name: 'Pool', order: 4, activeInAccount: false },
]

export type PlannedCell = RttCell & { id: string; userId: string; date: string; categoryId: string }

/**
 * Person, day and category together identify a cell, so a plan may hold one row per day and
 * category. Two would get the same id.
 */
export const getCellId = (userId: string, date: string, categoryId: string) => `${userId} ${date} ${categoryId}`

const DAY_IN_MS = 24 * 60 * 60 * 1000
/**
 * The date alone, in UTC, as a cell covers a whole day.
 */
const getDay = (days: number) => new Date(Date.now() + days * DAY_IN_MS).toISOString().slice(0, 10)

const [green, yellow, red] = ['#d7fed1', '#fffacc', '#ffb2b2']

/** Days from now, category, text, colour. */
type Row = [days: number, categoryId: string, text: string, backgroundColor: string | null]

/**
 * By last name, as in the squad. Days before 0 are past, and null leaves a cell without colour.
 */
const plans: Record<string, Row[]> = {
  Diallo: [
    [-2, 'physio', 'Drainage, light stretching: 30 minutes', null],
    [-1, 'physio', 'Isometric work of the hamstrings: 5 x 30 seconds', yellow],
    [-1, 'gym', 'Bike: 20 minutes at 100 watts', green],
    [0, 'physio', 'Soft tissue work, then bridges: 3 x 10', yellow],
    [0, 'gym', 'Upper body, bike: 25 minutes at 120 watts', green],
    [0, 'pitch', 'No running before the next scan', red],
    [1, 'physio', 'Bridges on one leg: 3 x 8', yellow],
    [1, 'gym', 'Rowing: 15 minutes', green],
    [2, 'pitch', 'Walk around the pitch: 30 minutes', yellow],
  ],
  Boateng: [
    [-1, 'pitch', 'Changes of direction without contact: 20 minutes', yellow],
    [0, 'physio', 'Proprioception on the soft mat: 15 minutes', green],
    [0, 'pitch', 'With the team, no contact: 45 minutes at most', yellow],
    [1, 'gym', 'Calf raises: 3 x 15', green],
    [2, 'pitch', 'With the team, contact allowed', green],
  ],
}

/**
 * The dates are fixed at loading: day 0 remains the day on which the demo started, even if it runs
 * past midnight.
 */
export const plannedCells = Object.entries(plans).flatMap(([lastName, rows]) => {
  const userId = players.find((player) => player.lastName === lastName)?.userId ?? ''
  return rows.map(([days, categoryId, text, backgroundColor]): PlannedCell => {
    const date = getDay(days)
    // The codec takes a list of blocks, so the plain text is wrapped in a single paragraph.
    const content = encodeRichText([{ type: 'p', children: [{ text }] }])
    return { id: getCellId(userId, date, categoryId), userId, date, categoryId, content, backgroundColor }
  })
})
