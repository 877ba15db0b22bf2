/*
 * Checks how a person's edits to a session's exercises are merged with a colleague's, and which
 * exercises are shown for each visibility. Exercises are written as short strings on the way in
 * and out, which keeps each case on a line or two.
 */
import { expect, test } from 'vitest'
import { listShownExercises, mergeExercises } from './exerciseEntries'
import type { SelectedExercise } from './trainingRecords'

/** "a7" is exercise "a" with 7 players. */
const list = (...entries: string[]): SelectedExercise[] =>
  entries.map((entry, order) => ({
    id: entry[0],
    order,
    parameters: [{ parameter: { id: 'players' }, value: Number(entry.slice(1)) }],
  }))
const write = (exercises: SelectedExercise[]) =>
  exercises.map(({ id, parameters }) => `${id}${parameters?.[0]?.value}`).join(' ')

// The lists are what was opened, what the person made of it and what is stored now. In the second
// case the first "a" takes the colleague's 1 and the second the person's 9, giving "a1 a9".
test.each([
  ['another value', list('a7', 'b7'), list('a9', 'b7'), list('a7', 'b14'), 'a9 b14'],
  ['the same exercise, which is there twice', list('a7', 'a8'), list('a7', 'a9'), list('a1', 'a8'), 'a1 a9'],
  [
    'what follows an exercise that was taken out',
    list('a7', 'b7', 'c7'),
    list('b7', 'c7'),
    list('a7', 'b7', 'c5'),
    'b7 c5',
  ],
  ['the list, while both take one out', list('a7', 'b7', 'c7'), list('b7', 'c7'), list('a7', 'b7'), 'b7'],
])('a colleague has changed %s', (_what, opened, edited, present, merged) => {
  const exercises = mergeExercises({ opened, edited, present })
  expect(write(exercises)).toBe(merged)
  expect(exercises.map(({ order }) => order)).toEqual(exercises.map((_, index) => index))
})

test.each([
  ['coach', false, ''],
  ['coach', true, 'a7 b7'],
  ['all', false, 'a7 b7'],
  [null, false, 'a7 b7'],
] as const)('exercises visible to "%s", opened by a coach: %s', (exerciseVisibility, isCoach, shown) => {
  // Reversing leaves the order numbers as they were, so "a7 b7" comes out only if the exercises
  // are sorted.
  expect(write(listShownExercises({ exercises: list('a7', 'b7').reverse(), exerciseVisibility }, isCoach))).toBe(shown)
})
