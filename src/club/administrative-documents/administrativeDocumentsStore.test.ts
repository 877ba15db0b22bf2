/*
 * Runs the documents store without any component, against a client whose requests wait in `sent`
 * until a test answers or refuses them. That lets each test choose the order of the replies and
 * look at the state in between. Covered are the count of waiting documents, a partly failed count,
 * and the paging of envelopes.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createStore } from '#/store/engine'
import { administrativeDocumentsContextConfig } from './administrativeDocumentsStore'

const open = () => {
  const { dao, sent } = createTestClient()
  const props = { dao, locale: 'en-GB', connectedUserId: 'me' }
  const store = createStore(administrativeDocumentsContextConfig, props)
  store.mount()
  return { ...store, sent, props, getState: () => store.getView().state }
}

/**
 * The day must have one digit, since the date already holds the leading zero.
 */
const envelope = (id: string, day: number, status = 'sent') => ({ id, status, createdAt: `2026-01-0${day}T08:00:00Z` })
const pageOf = (envelopes: object[], totalPages = 2) => ({ eSignatureProcedures: envelopes, totalPages })

test('counts what waits, until it is accepted here or elsewhere', async () => {
  const { actions, getState, sent, setProps, runWatches, props } = open()
  const count = actions.onGetAllConsentsToSign()
  // Both requests are out before either is answered, so neither waits for the other.
  expect(sent.map(({ request }) => request)).toEqual([
    'GET /product/consent?locale=en-GB&withAccepted=false',
    'GET /sign/envelopes?offset=20&page=1&signed=false',
  ])
  sent[0].answer({ consents: [{ id: 'c1' }, { id: 'c2' }] })
  sent[1].answer(pageOf([envelope('e1', 1), envelope('e2', 2)]))
  await count
  expect(getState().consentsToSign.count).toBe(4)

  const load = actions.onGetClassicConsents()
  sent[2].answer({ consents: [{ id: 'c1', acceptedAt: '2026-01-01T08:00:00Z' }, { id: 'c2' }, { id: 'c3' }] })
  await load
  // c1 comes back accepted and leaves the list, while c3 isn't added, because this load only takes
  // ids away: 1 consent and 2 envelopes make 3.
  expect(getState().consentsToSign).toMatchObject({ count: 3, consentIds: ['c2'] })
  actions.onClassicConsentsAccepted('c2')
  expect(getState().consents[1].acceptedAt).toBeTruthy()

  actions.onElectronicSignaturesAccepted('e1')
  expect(getState().consentsToSign).toEqual({ count: 1, consentIds: [], signatureIds: ['e2'] })
  // Accepting e1 has set off this reload by itself. It reports e2 as completed, which removes the
  // last waiting id.
  sent[3].answer(pageOf([envelope('e2', 2, 'completed')]))
  await expect.poll(() => getState().consentsToSign.count).toBe(0)

  // Another user id means another owner, so the lists of the former user must be gone.
  setProps({ ...props, connectedUserId: 'somebody else' })
  runWatches()
  expect(getState()).toMatchObject({ consents: [], signatures: [] })
})

test('a failed count finds nothing', async () => {
  const { actions, getState, sent } = open()
  const count = actions.onGetAllConsentsToSign()
  sent[0].refuse()
  sent[1].answer(pageOf([envelope('e1', 1)]))
  await count
  // The refused consents count as none, and the one envelope still counts.
  expect(getState().consentsToSign.count).toBe(1)
})

test('envelopes come page by page, newest first, and begin anew', async () => {
  const { actions, getState, sent } = open()
  const load = async (answer: object, ...args: Parameters<typeof actions.onLazyGetElectronicSignatures>) => {
    const call = actions.onLazyGetElectronicSignatures(...args)
    // Works because the action sends its request at once, so the last entry belongs to this call.
    sent.at(-1)?.answer(answer)
    await call
    return getState().signatures.map(({ id }) => id)
  }
  expect(await load(pageOf([envelope('a', 1), envelope('b', 3)]))).toEqual(['b', 'a'])
  await actions.onLazyGetElectronicSignatures(0)
  // Page 0 is held already, so no second request went out.
  expect(sent).toHaveLength(1)
  // Envelope a comes on both pages but is listed once, and c of day 2 goes between b of day 3 and
  // a of day 1.
  expect(await load(pageOf([envelope('c', 2), envelope('a', 1)]), 1)).toEqual(['b', 'c', 'a'])
  expect(sent[1].request).toBe('GET /sign/envelopes?offset=20&page=2')

  const lateCall = actions.onLazyGetElectronicSignatures(2)
  expect(await load(pageOf([envelope('d', 4)]), 0, true)).toEqual(['d'])
  // The reply for page 2 arrives after the forced restart and must not get into the new list.
  sent[2].answer(pageOf([envelope('late', 5)]))
  await lateCall
  expect(getState()).toMatchObject({ signatures: [{ id: 'd' }], signaturePage: 0 })

  const emptyCall = actions.onGetElectronicSignatures()
  sent[4].refuse(new NotFoundError({ status: 404 }))
  await emptyCall
  expect(getState()).toMatchObject({ signatures: [], signatureTotalPages: 0 })
})
