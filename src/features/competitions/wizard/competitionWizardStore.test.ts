/*
 * Drives the wizard's store through a test client whose requests wait in `sent`, in the order they
 * were made, until a test answers or refuses them. The tests follow creating a competition,
 * recovering from a failed load and then saving over somebody else's change, and the ordering of
 * country options. Indexes into `sent` therefore depend on how many requests the store has made so
 * far.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { createStore } from '#/store/engine'
import { groupCountryOptions } from './competitionForm'
import { configCompetitionWizard } from './competitionWizardStore'

const competitions = '/game/account-subscriptions/a/competitions'
/**
 * A timer fires only after the pending promise callbacks have run, so the store has taken in an
 * answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const cup: AccountCompetition = {
  id: 'c',
  name: 'County Cup',
  logoUrl: 'https://club/cup.png?jwt=1',
  countryId: 'GB',
  participantType: 'men',
  competitionType: 'club',
  competitionFormat: 'cup',
  isFriendly: false,
  confederation: 'cfy',
}

/**
 * Confederations fail in each store opened here, while countries arrive as an empty list. Neither
 * goes through the client, so `sent[0]` is the load of the competition when an id is given and the
 * first request of the test itself otherwise.
 */
const open = async (competitionId?: string) => {
  const { dao, sent } = createTestClient()
  const signals = { onSetCreatedCompetition: vi.fn(), onLeave: vi.fn() }
  const store = createStore(configCompetitionWizard, {
    ...signals,
    competitionId,
    dao,
    locale: 'en-GB',
    accountSubscriptionId: 'a',
    sportId: 'football',
    onLazyGetCountries: async () => [],
    onLazyGetConfederations: () => Promise.reject(new Error('503')),
  })
  store.mount()
  store.runDeferred()
  await settle()
  return { ...signals, ...store, ...store.actions, sent }
}

test('a new competition is handed to the screen that asked; without confederations the form stays', async () => {
  const { getView, onFormChange, onDone, sent, ...signals } = await open()
  expect(Object.keys(getView().errorMap)).toEqual(['onGetConfedrations'])
  onFormChange('name', 'Pier Shield')
  onFormChange('confederation', 'cfy')
  onFormChange('confederation', 'cfx')
  // The second request is answered before the first: each answer must land under its own
  // confederation and leave the other in place.
  sent[1].answer({ countries: [{ kvCountryCode: 'BR' }] })
  sent[0].answer({ countries: [{ kvCountryCode: 'GB' }] })
  await settle()
  expect(getView().state.confederationCountryMap).toEqual({ cfy: ['GB'], cfx: ['BR'] })

  onDone()
  // A refused save must keep the form open, and pressing again sends a fresh request, `sent[3]`.
  sent[2].refuse()
  await settle()
  expect(signals.onLeave).not.toHaveBeenCalled()
  onDone()
  expect(sent[3]).toMatchObject({
    request: `POST ${competitions}`,
    body: { name: 'Pier Shield', sportId: 'football', logo: { attachment: null }, tournaments: [] },
  })
  sent[3].answer(cup)
  await settle()
  expect(signals.onSetCreatedCompetition).toHaveBeenCalledWith(cup)
  expect(signals.onLeave).toHaveBeenCalledOnce()
})

test('a competition that could not be loaded is loaded again, then saved with its logo and what others have changed', async () => {
  const { getView, onRefresh, onFormChange, onDone, sent } = await open('c')
  sent[0].refuse()
  await settle()
  expect(getView().errorMap.onInit).toBeTruthy()
  onRefresh()
  sent[1].answer(cup)
  await settle()
  // The failure was recorded under `onInit`, so a successful refresh has to remove that one as
  // well.
  expect(getView().errorMap.onInit ?? getView().errorMap.onRefresh).toBeUndefined()
  onFormChange('isFriendly', true)
  onDone()
  // This answers the read that precedes the update. It brings a name changed elsewhere, while the
  // user changed only `isFriendly`; the PUT below must carry both.
  sent[2].answer({ ...cup, name: 'County Shield' })
  await settle()
  // The body has neither the id nor the logo's address as loaded: the logo goes back as an
  // attachment without its query.
  const { id: _id, logoUrl: _logoUrl, ...fields } = cup
  expect(sent[3]).toMatchObject({ request: `PUT ${competitions}/c` })
  expect(sent[3].body).toEqual({
    ...fields,
    name: 'County Shield',
    isFriendly: true,
    sportId: 'football',
    logo: { attachmentUrl: 'https://club/cup.png' },
  })
})

test('the countries of the confederation come first', () => {
  const options = ['Austria', 'Brazil', 'Chile'].map((label) => ({ label, value: label }))
  const sortWith = (countries?: string[]) => groupCountryOptions(options, countries).map(({ value }) => value)
  // Members of the confederation keep the order of the options, not that of the codes: Chile,
  // Brazil in the list still gives Brazil, Chile, then Austria.
  expect(sortWith(['Chile', 'Brazil'])).toEqual(['Brazil', 'Chile', 'Austria'])
  // An empty list returns the very same array, not a copy.
  expect(groupCountryOptions(options, [])).toBe(options)
})
