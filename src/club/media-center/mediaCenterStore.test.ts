/*
 * Runs the media center store against a test client whose requests wait until the test answers or
 * refuses them. That puts the order of answers in the test's hands, which is how it checks late
 * answers, failed refreshes and the reuse of a category's documents.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { MEDIA_CENTER_PREFERENCE, MediaCenterConfig, validateMediaCenterFromPreferences } from './mediaCenterStore'

const mediaCenters = [
  { id: 'mc-1', label: 'Club' },
  { id: 'mc-2', label: 'Academy' },
]

const open = () => {
  const { dao, sent } = createTestClient()
  const store = createStore(MediaCenterConfig, {
    dao,
    accountSubscriptionId: 'a-1',
    mediaCenters,
    connectedUserId: 'me',
  })
  store.mount()
  // The request must be waiting already. Answering takes it out of sent, so sent holds just what
  // is still open, and of two equal requests the earlier goes first.
  const answer = (request: string, result: object | null) => {
    const found = sent.splice(
      sent.findIndex((one) => one.request === request),
      1,
    )[0]
    if (result) found.answer(result)
    else found.refuse()
  }
  // The state is read anew at each call, since a copy taken here would miss later changes.
  return { ...store, sent, answer, getState: () => store.getView().state }
}

const listOf = (id: string) => ({ documents: [{ id }] })

test.each([
  ['mc-2', mediaCenters, 'mc-2'],
  ['gone', mediaCenters, 'mc-1'],
  [undefined, mediaCenters, 'mc-1'],
  ['mc-2', [], null],
])('the choice %s', (storedId, available, chosenId) => {
  expect(validateMediaCenterFromPreferences(storedId, available)).toBe(chosenId)
})

test('another media center brings its own lists, whatever still arrives of the one before', async () => {
  userPreferences.init()
  const { actions, getState, sent, answer } = open()
  const early = [actions.getMainCategories(), actions.onRefreshGetMainCategories()]
  actions.onMediaCenterChange('mc-2')
  expect(userPreferences.get(MEDIA_CENTER_PREFERENCE)).toBe('mc-2')
  // The first two requests are the early ones for mc-1. The rest follow the order of the calls in
  // onMediaCenterChange, so a new order there has to be repeated here.
  expect(sent.slice(2).map(({ request }) => request)).toEqual([
    'GET /documents/document/important/main/mc-2',
    'GET /documents/document/last/added/category/mc-2',
    'GET /documents/document/last/viewed/category/mc-2',
    'GET /documents/document/most/viewed/category/mc-2',
    'GET /documents/category/main/mc-2',
  ])
  answer('GET /documents/category/main/mc-2', { id: 'mc-2' })
  await expect.poll(() => getState().mainCategories).toEqual({ id: 'mc-2' })
  // Both early requests, the load and the refresh, are answered after the new one, and neither may
  // replace mc-2.
  answer('GET /documents/category/main/mc-1', { id: 'mc-1' })
  answer('GET /documents/category/main/mc-1', { id: 'mc-1' })
  await Promise.all(early.slice(1))
  expect(getState().mainCategories).toEqual({ id: 'mc-2' })
})

test('a refresh leaves what it fails to replace, and ends an earlier failure', async () => {
  userPreferences.init()
  const { actions, getState, getView, answer } = open()
  const request = 'GET /documents/document/important/main/mc-1'
  // The action is called while the arguments are evaluated, so its request is there before answer
  // looks for it.
  const run = async (call: Promise<unknown>, result: object | null) => {
    answer(request, result)
    await call
    return [getState().documentsImportant.documents[0]?.id, Boolean(getView().errorMap.getCategoryImportantDocuments)]
  }
  expect(await run(actions.getCategoryImportantDocuments(), null)).toEqual([undefined, true])
  expect(await run(actions.onRefreshGetCategoryImportantDocuments(), listOf('new'))).toEqual(['new', false])
  // This failure belongs to the refresh, so the error of the load stays cleared and the list
  // stays.
  expect(await run(actions.onRefreshGetCategoryImportantDocuments(), null)).toEqual(['new', false])
})

test('a category is asked for once, until it is refreshed, which says nothing of another one', async () => {
  const { actions, getState, getView, sent, answer } = open()
  const failing = actions.setCategoriesDocuments('c-2')
  answer('GET /documents/document/category/c-2', null)
  await failing
  const request = 'GET /documents/document/category/c-1'
  const first = actions.setCategoriesDocuments('c-1')
  answer(request, listOf('old'))
  await first
  await actions.setCategoriesDocuments('c-1')
  // The second call found the entry and sent nothing.
  expect(sent).toEqual([])
  const refresh = actions.onRefreshSetCategoriesDocuments('c-1')
  answer(request, listOf('new'))
  await refresh
  // The refused category has no entry, not even an empty one.
  expect(getState().categoriesDocumentsMap).toEqual({ 'c-1': listOf('new') })
  expect(getView().errorParallelMap.setCategoriesDocuments['c-2']).toBeTruthy()
})
