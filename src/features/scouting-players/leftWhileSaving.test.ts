/*
 * Checks that leaving the screen during a save doesn't stop the second step: once the player is
 * created, he must still be added to the team. The same case runs for the single wizard and for
 * the batch, on stores without any screen, with a test client that holds each request until it is
 * answered by hand.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { type CreatePlayersProps, cspConfig } from './batch/createPlayersStore'
import { type PlayerWizardProps, scoutingPlayerWizardconfig } from './wizard/playerWizardStore'

/**
 * A timer fires after the waiting promise callbacks, so the store gets to send its next request.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const doNothing = async () => undefined
/**
 * The team has no season here, so the expected path ends up with the default season 26.
 */
const inputs = {
  accountSubscriptionId: 'acc',
  defaultSeasonId: '26',
  fromTeam: { teamId: 't', label: 'Northshore', seasonId: null },
  onLazyGetCountries: doNothing,
  onLazyGetSeasons: doNothing,
  onLazyGetScoutingPlayerStatuses: doNothing,
  onSetReloadScoutingPlayers: doNothing,
  onSetReloadScoutingPlayersManagement: doNothing,
  onSetReloadScoutingTeamId: doNothing,
  onLeave: doNothing,
}
const owl = { korvelUserId: 'owl' }

const openWizard = (props: object) => {
  const store = createStore(scoutingPlayerWizardconfig, props as PlayerWizardProps)
  store.mount()
  store.actions.onFormChange('lastName', 'Owl')
  return store
}
const openBatch = (props: object) => {
  const store = createStore(cspConfig, props as CreatePlayersProps)
  store.mount()
  store.actions.onChangePlayerInfo(store.getView().state.playersToCreate[0].id, 'lastName', 'Owl')
  return store
}

test.each([
  ['one player', openWizard, owl],
  ['a row of players', openBatch, { players: [owl] }],
])('%s joins the team although the screen was left before the answer', async (_, open, created) => {
  const { dao, sent } = createTestClient()
  const { actions, unmount } = open({ ...inputs, dao })
  // Not awaited, since it can't finish before the answer. The order is the point: send, leave,
  // then answer.
  actions.onDone()
  await settle()
  unmount()
  await settle()
  sent[0].answer(created)
  await settle()
  // sent[0] was the creation; the second request must carry the id from its answer.
  expect(sent[1]).toMatchObject({
    request: 'PUT /scouting/account-subscriptions/acc/teams/t/seasons/26/squad',
    body: { userIds: ['owl'] },
  })
})
