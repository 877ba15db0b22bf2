/*
 * Runs the store against a test client whose requests are answered or refused by hand, which lets
 * a test choose the order in which answers arrive. Mounting sends the first request, so sent[0] is
 * always page 0.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createStore } from '#/store/engine'
import { configScoutingOldReports } from './scoutingOldReportsStore'

/**
 * A timer fires after the promise callbacks that are already waiting, so the store has taken in an
 * answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const store = createStore(configScoutingOldReports, { dao, accountSubscriptionId: 'acc', userId: 'u-1' })
  store.mount()
  // Answers the latest request only. A total of 45 at 20 a page makes 3 pages.
  const answer = async (...ids: string[]) => {
    sent.at(-1)?.answer({ pagination: { offset: 0, limit: 20, total: 45 }, report: ids.map((id) => ({ id })) })
    await settle()
  }
  return { ...store, sent, answer, getIds: () => store.getView().state.reports.map(({ id }) => id) }
}

test('pages follow each other, and a refresh takes the place of one that is late', async () => {
  const { actions, sent, answer, getIds, getView } = open()
  await settle()
  await answer('a')
  actions.onGetReports(1)
  await settle()
  expect(sent[1].body).toEqual({ pagination: { limit: 20, offset: 20 }, filters: { userId: 'u-1' } })
  await answer('b')
  expect(getIds()).toEqual(['a', 'b'])
  expect(getView().state).toMatchObject({ currentPage: 1, totalPages: 3 })

  // Page 2 becomes sent[2] and the refresh sent[3]. The refresh is answered first, and the late
  // page must not be added to it.
  actions.onGetReports(2)
  actions.onRefresh()
  await settle()
  await answer('new')
  sent[2].answer({ pagination: { total: 45 }, report: [{ id: 'late' }] })
  await settle()
  expect(getIds()).toEqual(['new'])
})

test('no reports are no failure; a failure keeps those that are there', async () => {
  const { actions, sent, answer, getIds, getView } = open()
  await settle()
  // The server's 404 stands for an empty list here, so no error may be kept.
  sent[0].refuse(new NotFoundError({ status: 404 } as Response))
  await settle()
  expect(getView().errorMap.onGetReports).toBeUndefined()

  actions.onGetReports()
  await settle()
  await answer('a')
  actions.onGetReports(1)
  await settle()
  // Page 1 fails. Only a request for page 0 empties the list, so "a" has to stay.
  sent.at(-1)?.refuse()
  await settle()
  expect(getView().errorMap.onGetReports).toBeTruthy()
  expect(getIds()).toEqual(['a'])
})
