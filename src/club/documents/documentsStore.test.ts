/*
 * Runs the store against a client whose requests the test answers by hand, with an array playing
 * the back end's list. It loads two of three pages, deletes a document from the first, then loads
 * on until no page remains and compares the ids.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { configDocuments, DOCUMENTS_PAGE_SIZE, type DocumentsProps } from './documentsStore'

test('after a deletion, no document is missing further down the list', async () => {
  const { dao, sent } = createTestClient()
  const { actions, getView } = createStore(configDocuments, {
    dao,
    accountSubscriptionId: 'a',
    featureAccess: defaultAppConfiguration,
  } as DocumentsProps)
  let stored = Array.from({ length: 2 * DOCUMENTS_PAGE_SIZE + 1 }, (_, index) => ({ id: `d${index}` }))
  const getList = () => getView().state.documentsMap.key
  const load = async (page: number) => {
    // The action can't be awaited yet, as its request is answered only further down.
    const answer = actions.onGetDocuments('key', page, {})
    const request = sent[sent.length - 1]
    const { offset, limit } = request.body as { offset: number; limit: number }
    const files = stored.slice(offset, offset + limit)
    request.answer({ files, total: stored.length, count: files.length })
    await answer
  }
  await load(0)
  await load(1)
  const deletion = actions.onDeleteDocument('d3')
  stored = stored.filter(({ id }) => id !== 'd3')
  sent.at(-1)?.answer(undefined)
  await deletion
  // After the deletion 23 documents are held and currentPage falls from 1 to 0. Page 1 is thus
  // loaded again, which completes the 24.
  for (let list = getList(); list && list.currentPage < list.totalPages - 1; list = getList()) {
    await load(list.currentPage + 1)
  }
  expect(getList()?.documents.map(({ id }) => id)).toEqual(stored.map(({ id }) => id))
})
