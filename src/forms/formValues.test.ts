/*
 * Checks that writes into form data leave the given records alone, that a write with nowhere to go
 * hands back the data it got, and that changes made before the next render add up. The first two
 * tests call the path functions directly; the last goes through createFormData with a mocked
 * owner.
 */
import { expect, test, vi } from 'vitest'
import { createFormData } from './formData'
import { getFormValue, setFormDataInDepths } from './formValues'

test('a value is written under a path into copies of its records', () => {
  // Frozen at both levels, so a write in place would throw instead of passing unnoticed.
  const data = Object.freeze({ goal: Object.freeze({ minute: 1 }), period: 1 })
  expect(setFormDataInDepths(data, 'goal.player', 'Ann')).toEqual({ goal: { minute: 1, player: 'Ann' }, period: 1 })
  expect(getFormValue(data, 'goal.minute')).toBe(1)
  expect(getFormValue(data, 'goal.minute.second')).toBeUndefined()
})

test('without a record to write into the data stays', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  const data = { period: 1 }
  // An empty path, a missing record and a number where a record is needed all end the same way:
  // the data itself comes back and one warning is logged.
  expect(['', 'goal.minute', 'period.minute'].map((path) => setFormDataInDepths(data, path, 2))).toEqual([
    data,
    data,
    data,
  ])
  expect(warn.mock.calls).toEqual(Array(3).fill(['Field path cannot be empty']))
})

test('changes of one moment build on each other', () => {
  const onFormChange = vi.fn()
  const onEdited = vi.fn()
  const form = createFormData(null)
  form.follow({ data: { goals: [null, { minute: 7 }] }, onFormChange, onEdited })
  const entry = { type: 'number', _parentName: 'goals', _itemIndex: 1 } as const
  // The stored 7 and the typed '7' are equal as texts, so no edit is told, yet the change is
  // reported and the item holds '7' from here on.
  form.changeEntry({ ...entry, name: 'minute' }, '7')
  expect(onEdited).not.toHaveBeenCalled()
  form.changeEntry({ ...entry, name: 'player' }, 'Ann')
  // Item 0 is null; spreading null adds no fields, so the item becomes a record with the player
  // alone.
  form.changeEntry({ ...entry, name: 'player', _itemIndex: 0 }, 'Bob')
  const [first, second] = [{ player: 'Bob' }, { minute: '7', player: 'Ann' }]
  expect(onFormChange).toHaveBeenLastCalledWith('goals', [first, second], first, 0)
  expect(onEdited).toHaveBeenCalled()
})
