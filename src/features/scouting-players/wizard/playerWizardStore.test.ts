import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { type PlayerWizardProps, scoutingPlayerWizardconfig } from './playerWizardStore'

const settle = () => new Promise((resolve) => setTimeout(resolve))

test('a retry sends only what has failed, for the player who exists by then', async () => {
  const { dao, sent } = createTestClient()
  const onLeave = vi.fn()
  const doNothing = async () => undefined
  const store = createStore(scoutingPlayerWizardconfig, {
    dao,
    accountSubscriptionId: 'acc',
    defaultSeasonId: 's-1',
    fromTeam: { teamId: '301', label: 'Northshore', seasonId: null },
    onLeave,
    onLazyGetSeasons: doNothing,
    onLazyGetCountries: doNothing,
    onLazyGetScoutingPlayerStatuses: doNothing,
    onSetReloadScoutingPlayersManagement: doNothing,
    onSetReloadScoutingPlayers: doNothing,
    onSetReloadScoutingTeamId: doNothing,
  } as unknown as PlayerWizardProps)
  store.mount()
  store.actions.onFormChange('lastName', 'Quist')
  const squad = 'PUT /scouting/account-subscriptions/acc/teams/301/seasons/s-1/squad'

  store.actions.onDone()
  await settle()
  sent[0].answer({ korvelUserId: 'u-1' })
  await settle()
  expect(sent[1]).toMatchObject({ request: squad, body: { userIds: ['u-1'] } })
  sent[1].refuse()
  await settle()
  expect(onLeave).not.toHaveBeenCalled()

  store.actions.onDone()
  await settle()
  expect(sent.slice(2).map(({ request }) => request)).toEqual([squad])
  sent[2].answer({})
  await settle()
  expect(onLeave).toHaveBeenCalledOnce()
})
