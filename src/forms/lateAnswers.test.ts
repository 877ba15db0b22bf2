/*
 * Checks that a search keeps the answer to its latest request when an earlier request is answered
 * afterwards. Both tests hold the answers back, send two requests, answer the second before the
 * first and then read the state of the store.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configAutocompleteAddressInput } from './addressInputStore'
import type { SelectOption } from './SelectOption'
import { configSearchFormInputModal } from './searchFormInputStore'

/**
 * The timer fires after the promise callbacks that are already queued, so the store has taken in
 * an answer before the test goes on.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

test('a list of options belongs to the latest text, whichever answer comes last', async () => {
  const answers: Record<string, (options: SelectOption[]) => void> = {}
  const promise = (text: string) =>
    new Promise<SelectOption[]>((resolve) => {
      // Keeps the resolver under its text, which lets the test choose the order of the answers.
      answers[text] = resolve
    })
  const store = createStore(configSearchFormInputModal, { promise })
  store.mount()
  store.actions.onSearchChange('ibu')
  store.actions.onSearchChange('para')
  answers.para([{ value: 1, label: 'Paracetamol' }])
  await settle()
  // The outdated answer comes last on purpose: a store that took whatever arrives would now show
  // Ibuprofen.
  answers.ibu([{ value: 2, label: 'Ibuprofen' }])
  await settle()
  expect(store.getView().state.searchOptions).toEqual([{ value: 1, label: 'Paracetamol' }])
})

test('so do the addresses', async () => {
  const { dao, sent } = createTestClient()
  const store = createStore(configAutocompleteAddressInput, { dao, locale: 'en-GB', onChange: () => undefined })
  store.mount()
  for (const text of ['Old', 'New']) {
    store.actions.onValueChange(text)
    // Asked for after each text, so sent[0] belongs to 'Old' and sent[1] to 'New'.
    store.actions.onGetSuggestions()
  }
  const places = (name: string) => [{ place_id: name, description: name }]
  sent[1].answer(places('New'))
  await settle()
  sent[0].answer(places('Old'))
  await settle()
  expect(store.getView().state.suggestions).toEqual(places('New'))
  store.unmount()
})
