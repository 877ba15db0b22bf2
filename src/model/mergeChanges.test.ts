/*
 * Checks mergeChanges as a three-way merge: what a person opened, what they edited it to, and what
 * is present now go in, and the merged value is compared. The table runs from flat objects through
 * nested ones to lists of plain values and of entries with ids.
 */
import { expect, test } from 'vitest'
import { mergeChanges } from './mergeChanges'

/**
 * The facts are spread last, so a row can replace the null rating.
 */
const player = (id: string, facts: object = {}) => ({ id, rating: null, ...facts })

// Each row holds a title, then opened, edited, present and the expected result. In the first row
// the person changed a from 1 to 2 while b became 3 elsewhere, so both changes survive.
test.each([
  ['a colleague has saved another field', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 1, b: 3, c: 4 }, { a: 2, b: 3, c: 4 }],
  ['both have changed one field', { a: 1 }, { a: 2 }, { a: 3 }, { a: 2 }],
  ['what was never shown stays', { a: 1 }, { a: 2 }, { a: 1, secret: 'x' }, { a: 2, secret: 'x' }],
  ['nothing came back as null', { a: null }, {}, { a: 3 }, { a: 3 }],
  ["a number's field was only touched", { a: 60 }, { a: '60' }, { a: 90 }, { a: 90 }],
  ['another day was chosen', { day: new Date(1) }, { day: new Date(2) }, { day: new Date(1) }, { day: new Date(2) }],
  ['a field was emptied', { a: 1, b: 1 }, { a: null, b: 1 }, { a: 1, b: 2 }, { a: null, b: 2 }],
  [
    'a choice was cleared, and others never came',
    { user: { foot: 'Left', born: new Date(1) } },
    { user: { foot: undefined, born: undefined, gender: undefined } },
    { user: { foot: 'Left', born: new Date(1) } },
    { user: { foot: null, born: null } },
  ],
  ['each has taken somebody out', ['x', 'y', 'z'], ['x', 'z'], ['y', 'z'], ['z']],
  ['each has added somebody', ['x', 'y'], ['x', 'own', 'y'], ['x', 'y', 'new'], ['x', 'own', 'y', 'new']],
  ['the person has moved somebody', ['x', 'y', 'z'], ['z', 'x', 'y'], ['x', 'y', 'new', 'z'], ['z', 'x', 'y', 'new']],
  [
    'entries are merged by their id',
    [player('x'), player('y')],
    [player('x', { minutes: 80 }), player('y')],
    [player('y'), player('x', { rating: 4 })],
    [player('y'), player('x', { rating: 4, minutes: 80 })],
  ],
  [
    'a colleague has taken out whom the person has changed',
    [player('x'), player('y')],
    [player('x', { rating: 4 }), player('y')],
    [],
    [player('x', { rating: 4 })],
  ],
  ['entries are alike', [1, 1], [1, 1, 2], [1], [1, 1, 2]],
])('%s', (_, opened: unknown, edited, present, merged) => {
  // toEqual ignores properties that are undefined, but it does tell null from undefined, so the
  // rows that expect null for a cleared field really check it.
  expect(mergeChanges({ opened, edited, present })).toEqual(merged)
})
