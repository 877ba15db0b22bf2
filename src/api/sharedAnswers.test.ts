/*
 * Drives SharedAnswers through the operations of a test client and checks which requests go out
 * and which answer a caller ends up with. Every test opens its own client, so no running request
 * or change count carries over from another. `sent` holds the requests in the order they left, and
 * a test settles them by hand with answer or refuse. An index into `sent` therefore depends on
 * every call made before it.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { CalendarEventTypes, PlayerConvocationStatus } from '#/model/enums'
import { createTestClient } from './createTestClient'
import { NotFoundError } from './errors'
import { createFiles, createNote, getFormTypes, searchNotes } from './operations'
import { answerToConvocation } from './services/calendar'
import { onSearchScoutingData, type ScoutingSearch } from './services/scouting'
import { SharedAnswers } from './sharedAnswers'

/**
 * Swaps a fresh SharedAnswers into the existing dao, so the returned `sent` still belongs to the
 * same client.
 */
const openClient = () => {
  const client = createTestClient()
  Object.assign(client.dao, { sharedAnswers: new SharedAnswers() })
  return client
}

test('what is asked twice at once is sent once, but anew after a while or a change', async () => {
  // Only Date is faked: the age check in share reads Date.now, while promises and timers go on as
  // usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { dao, sent } = openClient()
  const both = Promise.all([getFormTypes(dao, { locale: 'en' }), getFormTypes(dao, { locale: 'en' })])
  getFormTypes(dao, { locale: 'fr' })
  expect(sent).toHaveLength(2)
  sent[0].answer('types')
  expect(await both).toEqual(['types', 'types'])

  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 2 } })
  // 5500 ms is past the 2000 ms for which a request is shared. So page 1 goes out again as the
  // fifth request, after two for form types and one for each page.
  vi.advanceTimersByTime(5500)
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  expect(sent).toHaveLength(5)

  const creation = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  // Settling the change clears the running requests. The search for page 1 that follows is sent as
  // number seven, though the same one left at the same faked time.
  sent[5].answer({})
  await creation
  searchNotes(dao, { accountSubscriptionId: 'a', payload: { page: 1 } })
  expect(sent).toHaveLength(7)
  vi.useRealTimers()
})

test('an answer that was asked for before a change, or during one, is asked for again', async () => {
  const { dao, sent } = openClient()
  const list = searchNotes(dao, { accountSubscriptionId: 'a', payload: {} })
  const renaming = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  // The old answer comes while the change is still running. The read waits for the change to end,
  // sees the count go from 0 to 1 and sends the search again as sent[2].
  sent[0].answer('old')
  sent[1].answer({})
  await renaming
  await vi.waitFor(() => expect(sent).toHaveLength(3))
  sent[2].answer('new')
  expect(await list).toBe('new')
})

test('a question that travels in a body makes nobody ask again', async () => {
  const { dao, sent } = openClient()
  const list = searchNotes(dao, { accountSubscriptionId: 'a', payload: {} })
  const search = onSearchScoutingData(dao, {} as ScoutingSearch)
  // If this search counted as a change, the count would go to 1 and the list would be sent a third
  // time.
  sent[1].answer({ results: [] })
  await search
  sent[0].answer('notes')
  expect(await list).toBe('notes')
  expect(sent).toHaveLength(2)
})

test('a slow save holds up others for a moment only, and a photo on its way nobody', async () => {
  vi.useFakeTimers()
  // Registered at once, so that real timers come back even when an expectation below fails.
  onTestFinished(() => void vi.useRealTimers())
  const { dao, sent } = openClient()
  const given = vi.fn()
  // Answers each question right away, so any delay before `given` is called comes from waiting for
  // changes.
  const ask = (locale: string) => {
    getFormTypes(dao, { locale }).then(given)
    sent.at(-1)?.answer(locale)
  }
  // Never answered, yet 'en' arrives after 0 ms, because an upload isn't added to the changes that
  // are waited for.
  createFiles(dao, { accountSubscriptionId: 'a', payload: { fileContent: 'x'.repeat(1_000_000) } })
  ask('en')
  await vi.advanceTimersByTimeAsync(0)
  expect(given).toHaveBeenLastCalledWith('en')

  createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  await vi.advanceTimersByTimeAsync(500)
  // Asked 500 ms after the change began, so the wait ends 1200 ms after that beginning, not after
  // the question. At 1100 ms 'fr' is still held back, at 1200 ms it is given, and 'de', asked
  // then, has no time left to wait.
  ask('fr')
  await vi.advanceTimersByTimeAsync(600)
  expect(given).toHaveBeenLastCalledWith('en')
  await vi.advanceTimersByTimeAsync(100)
  expect(given).toHaveBeenLastCalledWith('fr')
  ask('de')
  await vi.advanceTimersByTimeAsync(0)
  expect(given).toHaveBeenLastCalledWith('de')
})

test('when asking again fails, the answer that had arrived counts, unless what it tells of is gone', async () => {
  const { dao, sent } = openClient()
  const askAgain = async (failure: Error) => {
    const list = searchNotes(dao, { accountSubscriptionId: 'a', payload: {} })
    const asked = sent.at(-1)
    const change = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
    sent.at(-1)?.answer({})
    await change
    // Taken before the first answer is given, so that the one request more can only be the repeat.
    const { length } = sent
    asked?.answer('notes')
    await vi.waitFor(() => expect(sent).toHaveLength(length + 1))
    sent.at(-1)?.refuse(failure)
    return list
  }
  // The repeat fails with an ordinary error, so the read falls back on 'notes'; a NotFoundError is
  // passed on instead.
  expect(await askAgain(new Error('Error HTTP 503'))).toBe('notes')
  await expect(askAgain(new NotFoundError('gone'))).rejects.toThrow(NotFoundError)
})

test('the answer to an invitation is sent once, though it is a GET', async () => {
  const { dao, sent } = openClient()
  const { Confirmed } = PlayerConvocationStatus
  answerToConvocation(dao, 'a', CalendarEventTypes.GameV2, 'game', 'player', 'user', Confirmed)
  const change = createNote(dao, { accountSubscriptionId: 'a', payload: {} })
  sent[1].answer({})
  await change
  sent[0].answer('')
  // Lets the pending promise steps run first: a repeat would have been sent by then.
  await new Promise((resolve) => setImmediate(resolve))
  expect(sent).toHaveLength(2)
})
