import { expect, test, vi } from 'vitest'
import { createTestClient } from './createTestClient'
import { createNote, getFormTypes, searchNotes } from './operations'
import { onSearchScoutingData, type ScoutingSearch } from './services/scouting'
import { SharedAnswers } from './sharedAnswers'

test('what is asked twice at once is sent once, but anew after a while or a change', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { dao, sent } = createTestClient()
  Object.assign(dao, { sharedAnswers: new SharedAnswers() })
  const both = Promise.all([getFormTypes(dao, { locale: 'en' }), getFormTypes(dao, { locale: 'en' })])
  getFormTypes(dao, { locale: 'fr' })
  expect(sent).toHaveLength(2)
  sent[0].answer('types')
  expect(await both).toEqual(['types', 'types'])

  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 2 } })
  vi.advanceTimersByTime(5500)
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  expect(sent).toHaveLength(5)

  const creation = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  sent[5].answer({})
  await creation
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  expect(sent).toHaveLength(7)
  vi.useRealTimers()
})

test('an answer that was asked for before a change, or during one, is asked for again', async () => {
  const { dao, sent } = createTestClient()
  Object.assign(dao, { sharedAnswers: new SharedAnswers() })
  const list = searchNotes(dao, { accountSubscriptionId: 'a', payload: {} })
  const renaming = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  sent[0].answer('old')
  sent[1].answer({})
  await renaming
  await vi.waitFor(() => expect(sent).toHaveLength(3))
  sent[2].answer('new')
  expect(await list).toBe('new')
})

test('a question that travels in a body makes nobody ask again', async () => {
  const { dao, sent } = createTestClient()
  Object.assign(dao, { sharedAnswers: new SharedAnswers() })
  const list = searchNotes(dao, { accountSubscriptionId: 'a', payload: {} })
  const search = onSearchScoutingData(dao, {} as ScoutingSearch)
  sent[1].answer({ results: [] })
  await search
  sent[0].answer('notes')
  expect(await list).toBe('notes')
  expect(sent).toHaveLength(2)
})
