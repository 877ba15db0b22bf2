/*
 * Checks that each alert appears for its own kind of error only, and that the same error object is
 * rejected again in every case.
 */
import { expect, test, vi } from 'vitest'
import { ConflictError, NotFoundError } from '#/api/errors'
import { alert } from '#/platform/alert'
import { trainingDoesNotExistCatch, trainingInfrasConflictCatch } from './eventAlerts'

vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

/**
 * Both errors carry status 404, so the test also shows that the class of the error decides, not
 * its status.
 */
const source = { status: 404 } as ConstructorParameters<typeof NotFoundError>[0]
const gone = new NotFoundError(source)
const booked = new ConflictError(source)

test('each alert answers its own failure, and every failure goes on to the caller', async () => {
  const [leave, retry, cancel] = [vi.fn(), vi.fn(), vi.fn()]
  await expect(trainingDoesNotExistCatch(booked, leave)).rejects.toBe(booked)
  await expect(trainingInfrasConflictCatch(gone, retry, cancel)).rejects.toBe(gone)
  expect(alert).not.toHaveBeenCalled()

  await expect(trainingDoesNotExistCatch(gone, leave)).rejects.toBe(gone)
  await expect(trainingInfrasConflictCatch(booked, retry, cancel)).rejects.toBe(booked)
  // Presses the last button of each alert: the only one of the first, and "update anyway" of the
  // second, which retries with `true`.
  for (const [, , buttons] of vi.mocked(alert).mock.calls) buttons?.at(-1)?.onPress?.()
  expect(leave).toHaveBeenCalled()
  expect(retry).toHaveBeenCalledWith(true)
  expect(cancel).not.toHaveBeenCalled()
})
