/*
 * Checks what the store sends and what it remembers between tries. The first test covers the
 * conversion of rows into the request body. The second drives the real store through two failed
 * saves and a successful one, answering each request by hand, to show that nobody is created
 * twice.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import { computePlayersToCreateInput, cspConfig, generatePlaceholders, type PlayerToCreate } from './createPlayersStore'

/**
 * Starts from a fresh placeholder, so each row has its own id and the default gender M unless the
 * fields say otherwise.
 */
const row = (fields: Partial<PlayerToCreate>): PlayerToCreate => ({ ...generatePlaceholders(1)[0], ...fields })

// Half past midnight on 2 January is still 1 January in UTC for zones ahead of it, so a conversion
// through UTC would give the wrong day there. The rows with an empty or a blank last name are
// dropped.
test('only players with a name are sent, without blanks around it and with the day as people see it', () => {
  const rows = [
    row({ lastName: ' Owl', firstName: ' Ned ', birthDate: new Date(2008, 0, 2, 0, 30), shirtNumber: 7 }),
    row({ lastName: '' }),
    row({ lastName: '  ' }),
  ]
  expect(computePlayersToCreateInput(rows)).toEqual({
    players: [{ lastName: 'Owl', firstName: 'Ned', gender: 'M', birthDate: '2008-01-02', shirtNumber: 7 }],
  })
})

test('a retry creates only who was added since, and puts everybody into the squad', async () => {
  const { dao, sent } = createTestClient()
  const onLeave = vi.fn()
  const onSetReloadScoutingTeamId = vi.fn()
  const onSetReloadScoutingPlayersManagement = vi.fn()
  const { actions, getView } = createStore(cspConfig, {
    dao,
    accountSubscriptionId: 'acc',
    defaultSeasonId: '26',
    fromTeam: { teamId: 't' },
    gameId: 'g',
    status: 'convened',
    defaultGender: 'F',
    numberOfPlayersToCreate: 2,
    // Resolves at once without a request, so the indexes in sent count only creations and squad
    // updates.
    onLazyGetSeasons: async () => [],
    onSetReloadScoutingTeamId,
    onSetReloadScoutingPlayersManagement,
    onLeave,
  })
  // Reads the view anew each time, because actions replace the state and do not change it in
  // place.
  const read = () => getView().state
  const [{ id }] = read().playersToCreate
  actions.onChangePlayerInfo(id, 'lastName', 'Owl')
  // A number beyond the range is moved to its nearest end, while null passes through and clears
  // the field.
  for (const [typed, kept] of [
    [120, 99],
    [-3, 1],
    [null, null],
  ]) {
    actions.onChangePlayerInfo(id, 'shirtNumber', typed)
    expect(read().playersToCreate[0].shirtNumber).toBe(kept)
  }

  const [owl, heron] = [{ korvelUserId: 'owl' }, { korvelUserId: 'heron' }]
  // Not awaited here: the promise settles only after the requests below are answered.
  const firstTry = actions.onDone()
  await expect.poll(() => sent.length).toBe(1)
  sent[0].answer({ players: [owl] })
  await expect.poll(() => sent.length).toBe(2)
  sent[1].refuse()
  await expect(firstTry).rejects.toThrow()
  expect(read().playersToCreate).toHaveLength(2)
  expect(onLeave).not.toHaveBeenCalled()

  const heard = vi.fn()
  PubSub.addListener(PubSubMessageType.CreateScoutingPlayers, 'game', heard)
  const squad = 'PUT /scouting/account-subscriptions/acc/teams/t/seasons/26/squad'
  // The first row is already created and the second has no name, so nothing is left to create and
  // the next request is the squad's.
  const secondTry = actions.onDone()
  await expect.poll(() => sent.length).toBe(3)
  expect(sent[2]).toMatchObject({ request: squad, body: { userIds: ['owl'] } })
  sent[2].refuse()
  await expect(secondTry).rejects.toThrow()

  actions.onChangePlayerInfo(read().playersToCreate[1].id, 'lastName', 'Heron')
  const thirdTry = actions.onDone()
  await expect.poll(() => sent.length).toBe(4)
  expect(sent[3].body).toMatchObject({ players: [{ lastName: 'Heron' }] })
  sent[3].answer({ players: [heron] })
  await expect.poll(() => sent.length).toBe(5)
  // The squad request carries the player kept from the first try together with the new one.
  expect(sent[4]).toMatchObject({ request: squad, body: { userIds: ['owl', 'heron'] } })
  sent[4].answer(null)
  await thirdTry
  PubSub.removeListener(PubSubMessageType.CreateScoutingPlayers, 'game')
  expect(heard).toHaveBeenCalledWith({ genericEventId: 'g', teamId: 't', newUsers: [owl, heron], status: 'convened' })
  expect(onSetReloadScoutingTeamId).toHaveBeenCalledWith('t')
  // Once after each of the three squad requests, the two refused ones included.
  expect(onSetReloadScoutingPlayersManagement).toHaveBeenCalledTimes(3)
  expect(onLeave).toHaveBeenCalledOnce()
  expect(read().createdPlayers).toEqual([])
})
