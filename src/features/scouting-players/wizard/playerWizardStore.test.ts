/*
 * Runs the wizard's store against a test client whose requests are answered or refused by hand.
 * The tests address requests by their place in sent, so an answer must be given and the promises
 * settled before the next step's request appears there. They cover retries after a half success,
 * merging with newer data and renewing what other screens hold.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/globalConfig'
import { type PlayerWizardProps, scoutingPlayerWizardconfig } from './playerWizardStore'

/**
 * A timeout runs after the promise callbacks already queued, so chained steps have gone on as far
 * as they can.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * Shared by the tests and not cleared between them, so the count in the first test would include
 * any earlier call.
 */
const notifyError = vi.fn()
setGlobalConfig({ notifyError, notifySuccess: vi.fn() })

/**
 * The inputs come last and so replace the defaults. Mounting starts onInit, which sends a request
 * only when there is a userId, since the other loads do nothing here.
 */
const open = (inputs: Partial<PlayerWizardProps>) => {
  const { dao, sent } = createTestClient()
  const onLeave = vi.fn()
  const doNothing = async () => undefined
  const store = createStore(scoutingPlayerWizardconfig, {
    dao,
    accountSubscriptionId: 'acc',
    defaultSeasonId: 's-1',
    onLeave,
    onLazyGetSeasons: doNothing,
    onLazyGetCountries: doNothing,
    onLazyGetScoutingPlayerStatuses: doNothing,
    onSetReloadScoutingPlayersManagement: doNothing,
    onSetReloadScoutingPlayers: doNothing,
    onSetReloadScoutingTeamId: doNothing,
    ...inputs,
  } as unknown as PlayerWizardProps)
  store.mount()
  return { store, sent, onLeave }
}

test('a retry sends only what has failed, for the player who exists by then', async () => {
  const onSetReloadScoutingPlayersManagement = vi.fn()
  const fromTeam = { teamId: '301', label: 'Northshore', seasonId: null }
  const { store, sent, onLeave } = open({ fromTeam, onSetReloadScoutingPlayersManagement })
  store.actions.onFormChange('lastName', 'Quist')
  // The team's own season is null, so the default s-1 stands in the path.
  const squad = 'PUT /scouting/account-subscriptions/acc/teams/301/seasons/s-1/squad'

  store.actions.onDone()
  await settle()
  sent[0].answer({ korvelUserId: 'u-1' })
  await settle()
  expect(sent[1]).toMatchObject({ request: squad, body: { userIds: ['u-1'] } })
  sent[1].refuse()
  await settle()
  expect(notifyError).toHaveBeenCalledOnce()
  expect(onLeave).not.toHaveBeenCalled()

  store.actions.onDone()
  await settle()
  expect(sent.slice(2).map(({ request }) => request)).toEqual([squad])
  // Forgets the calls made so far, among them the one for the creation, so that only the squad's
  // call is counted below.
  onSetReloadScoutingPlayersManagement.mockClear()
  sent[2].answer({})
  await settle()
  // The list tells his team.
  expect(onSetReloadScoutingPlayersManagement).toHaveBeenCalledOnce()
  expect(onLeave).toHaveBeenCalledOnce()
})

test('what is changed after a half success is saved, too, without taking back what a colleague has entered', async () => {
  const { store, sent } = open({ fromTeam: { teamId: '301', label: 'Northshore', seasonId: null } })
  store.actions.onFormChange('lastName', 'Quist')
  store.actions.onDone()
  await settle()
  sent[0].answer({ korvelUserId: 'u-1' })
  await settle()
  sent[1].refuse()
  await settle()
  const [mill, pier] = ['Mill', 'Pier'].map((clubName) => ({ clubName, endDate: '2030-06-30' }))
  store.actions.onFormChange('contractHistory', [mill])
  store.actions.onDone()
  await settle()
  sent[2].answer({ korvelUserId: 'u-1', lastName: 'Quist', height: 181, contractHistory: [pier] })
  await settle()
  // The request before this one fetched the player as he is now. Height was not touched in the
  // form, so the colleague's 181 survives, and both contracts are kept.
  const request = 'PUT /scouting/account-subscriptions/acc/players/u-1'
  expect(sent[3]).toMatchObject({ request, body: { height: 181, contractHistory: [mill, pier] } })
  sent[3].answer({})
  await settle()
  expect(sent[4]).toMatchObject({ body: { userIds: ['u-1'] } })
})

test('what other screens know of a player is renewed once he has changed', async () => {
  const onGetUserAdditionalData = vi.fn()
  const { store, sent } = open({ userId: 'u-1', onGetUserAdditionalData })
  sent[0].answer({ korvelUserId: 'u-1', lastName: 'Quist' })
  await settle()
  store.actions.onDone()
  await settle()
  sent[1].answer({ korvelUserId: 'u-1' })
  await settle()
  // Up to here the player was only fetched, on opening and again before the merge; the update
  // itself is still unanswered.
  expect(onGetUserAdditionalData).not.toHaveBeenCalled()
  sent[2].answer({})
  await settle()
  expect(onGetUserAdditionalData).toHaveBeenCalledExactlyOnceWith('u-1')
})
