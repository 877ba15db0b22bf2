/*
 * Sorts some five thousand names with compareBy and checks the order and that a single
 * Intl.Collator is built.
 */
import { expect, onTestFinished, test } from 'vitest'
import { compareBy } from './compareTexts'

test('a long list is sorted as people read it, with one collator, and bears missing names', () => {
  const { Collator } = Intl
  let built = 0
  // Puts the real Collator back even when an expect fails.
  onTestFinished(() => void Object.assign(Intl, { Collator }))
  Object.assign(Intl, {
    Collator: class extends Collator {
      constructor(locale?: string) {
        super(locale)
        built += 1
      }
    },
  })
  const names = Array.from({ length: 5000 }, (_, index) => ({ name: index % 2 ? `Émile ${index}` : `zoé ${index}` }))
  const sorted = [...names, { name: null }, { name: 'Etienne' }].sort(compareBy(({ name }) => name, 'fr-FR'))
  // The null name is compared as '', which comes first.
  expect(sorted.slice(0, 2).map(({ name }) => name)).toEqual([null, 'Émile 1'])
  expect(sorted.at(-1)?.name).toMatch(/^zoé/)
  expect(built).toBe(1)
})
