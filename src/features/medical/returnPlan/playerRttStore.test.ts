/*
 * Checks that the return plan store keeps the plan of the week asked for last when two requests
 * overlap. The test client holds a request open until the test answers it, so the newer week can
 * be answered first and the older one after it.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { type RttProps, rttActions } from './playerRttStore'

/**
 * A timer fires after the pending promise callbacks have run, so an answer has been taken in
 * before the test goes on.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

test('the plan is that of the week on the screen, whichever answer comes last', async () => {
  const { dao, sent } = createTestClient()
  const ready = async () => undefined
  const store = createStore(rttActions, {
    dao,
    accountSubscriptionId: 'a',
    userId: 'u',
    onLazyGetMedicalData: ready,
    onLazyGetAccountRehabCategories: ready,
    onLazyGetUserInjuries: ready,
    onLazyGetRitchTextSvgs: ready,
  } as unknown as RttProps)
  store.mount()
  await settle()
  store.actions.onCurrentDateChange(dayjs('2026-03-04'))
  store.actions.onCurrentDateChange(dayjs('2026-03-11'))
  const planOf = (day: string) => ({ rttPlanning: { [day]: {} } })
  // Counted from the end, because mounting may already have sent a request for the current week.
  sent.at(-1)?.answer(planOf('2026-03-11'))
  await settle()
  sent.at(-2)?.answer(planOf('2026-03-04'))
  await settle()
  expect(store.getView().state.rttPlanning).toEqual({ '2026-03-11': {} })
  store.unmount()
})
