/*
 * Drives the wizard's store without a component, against a test client that records requests and
 * lets each test answer or refuse them. `open` mounts the store and settles the requests of the
 * first load; the tests then change the form, save, refresh or unmount, and check the state and
 * what was sent. A request can only be answered once it is out, so the tests poll for the next one
 * between two steps.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { initTranslator } from '#/i18n/toolkit'
import { createStore } from '#/store/engine'
import { configPlayerWizard, type PlayerWizardProps } from './playerWizardStore'

beforeAll(() => initTranslator('en-GB'))

/**
 * Without an id it opens the wizard for a new player. With 'p-9' it loads one of teams t1 and t7,
 * while the user's options hold t1 alone.
 */
const open = async (playerId?: string) => {
  const { dao, sent } = createTestClient()
  const props: PlayerWizardProps = {
    playerId,
    onDone: vi.fn(),
    onLeave: vi.fn(),
    knownPlayers: [{ playerId: 'p-1', userId: 'u-1', firstName: 'Ana', lastName: 'Reyes', teams: [] }],
    teamOptions: [{ value: 't1', label: 'U19' }],
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football',
    seasonId: 's',
    product: 'pro',
    locale: 'en-GB',
    onSetReloadPlayer: vi.fn(),
  }
  const store = createStore(configPlayerWizard, props)
  store.mount()
  /** Answers the last request that fits. */
  const find = (part: string) => {
    // Searches from the end, as the same request may go out again on a later save or refresh.
    const request = sent.findLast((candidate) => candidate.request.includes(part))
    if (!request) throw new Error(`No request like ${part}`)
    return request
  }
  const getState = () => store.getView().state
  if (playerId)
    find('football/players/p-9').answer({
      playerId,
      userId: 'u-9',
      teams: [{ teamId: 't1' }, { teamId: 't7' }],
      footballData: { preferredFoot: 'Left' },
    })
  // A refused positions request doesn't hold up the rest: the tests still wait for the team and
  // the player's modules.
  find('positions').refuse()
  find('playermodules').answer(['player_sessions'])
  return { ...store, props, sent, find, getState }
}

/**
 * Applies the entries one by one in the order they are written, which matters where a name follows
 * the principal.
 */
const fill = ({ actions }: Awaited<ReturnType<typeof open>>, entries: Record<string, string>) => {
  for (const [name, value] of Object.entries(entries)) actions.onMainFormChange(name, value)
}

test('the name to sign in with follows the names until somebody types another', async () => {
  const wizard = await open()
  const getPrincipal = () => wizard.getState().mainData.principal
  // The first load is over when the only team has been chosen.
  await expect.poll(() => wizard.getState().mainData.teamId).toBe('t1')
  fill(wizard, { firstname: 'Ab Cd', lastname: 'Ef' })
  expect(getPrincipal()).toBe('ab-cd.ef')
  fill(wizard, { principal: ' Ab   Cd ' })
  expect(getPrincipal()).toBe('Ab-Cd')
  fill(wizard, { lastname: 'Gh' })
  expect(getPrincipal()).toBe('Ab-Cd')
  // 'ab-cd.gh' is just what Ab Cd and Gh would give, so the principal counts as generated again
  // and follows the next last name.
  fill(wizard, { principal: 'ab-cd.gh', lastname: 'Ij' })
  expect(getPrincipal()).toBe('ab-cd.ij')
})

test('a player whose modules could not be saved is not created twice, nor are later changes lost', async () => {
  const wizard = await open()
  const { actions, find, sent, props } = wizard
  await expect.poll(() => wizard.getState().mainData.teamId).toBe('t1')
  fill(wizard, { firstname: 'Ana', lastname: 'Reyes', password: 'secret' })
  actions.onModuleChange('t1', ['player_sessions'])
  const listWrites = () =>
    sent.flatMap(({ request }) => (/^(POST|PUT)/.test(request) ? request.split('/').slice(-4).join('/') : []))

  // `answerOfPlayer` tells whether this save should send the player at all. If he has been created
  // already, he is read before he is updated.
  const save = async (answerOfPlayer: boolean, answerOfModules: 'answer' | 'refuse') => {
    const done = actions.onDone()
    if (answerOfPlayer) {
      if (wizard.getState().createdPlayerId) {
        find('GET').answer({ playerId: 'p-9', userId: 'u-9' })
        // Until the PUT is out, the search below would find the GET, whose path matches too.
        await expect.poll(() => sent.at(-1)?.request).toContain('PUT')
      }
      find('football/players').answer({ userId: 'u-9', playerId: 'p-9' })
    }
    await expect.poll(() => sent.at(-1)?.request).toContain('u-9/modules')
    find('u-9/modules')[answerOfModules](undefined)
    await done
  }
  await save(true, 'refuse')
  expect(props.onDone).not.toHaveBeenCalled()
  // The form hasn't changed since the creation, so only the modules are sent again.
  await save(false, 'refuse')
  // A change after the creation makes the next save send the player again, as an update.
  actions.onSportiveFormChange('nickname', 'Nita')
  fill(wizard, { password: '' })
  await save(true, 'answer')
  // She keeps the password with which she was created.
  expect(find('PUT /product/account-subscriptions/a/football').body).not.toHaveProperty('user.credential')
  expect(props.onDone).toHaveBeenCalled()
  expect(props.onSetReloadPlayer).toHaveBeenCalled()
  // One creation, one update, and three tries at the modules.
  expect(listWrites()).toEqual([
    'teams/t1/seasons/s',
    'a/users/u-9/modules',
    'a/users/u-9/modules',
    'a/football/players/p-9',
    'a/users/u-9/modules',
  ])
})

test('pulled down after a player was created without his modules, the form shows him', async () => {
  const wizard = await open()
  const { actions, find, sent, getState } = wizard
  await expect.poll(() => getState().mainData.teamId).toBe('t1')
  fill(wizard, { firstname: 'Ana' })
  actions.onModuleChange('t1', ['player_sessions'])
  const done = actions.onDone()
  find('POST').answer({ userId: 'u-9', playerId: 'p-9' })
  await expect.poll(() => sent.at(-1)?.request).toContain('u-9/modules')
  find('u-9/modules').refuse()
  await done
  // The props hold no id, so the refresh loads the player by the id that the creation returned.
  actions.onRefresh()
  find('GET /product/account-subscriptions/a/football/players/p-9').answer({ userId: 'u-9', firstName: 'Ana' })
  await expect.poll(() => getState().rawPlayer).toBeTruthy()
  expect(getState().mainData.firstname).toBe('Ana')
})

test('a player whose creation was answered too late is not created again under another name', async () => {
  const wizard = await open()
  const { actions, find, sent } = wizard
  await expect.poll(() => wizard.getState().mainData.teamId).toBe('t1')
  fill(wizard, { firstname: 'Ana', lastname: 'Reyes' })
  const first = actions.onDone()
  // A failed fetch leaves it open whether the player was created, so the store remembers
  // 'ana.reyes'.
  find('POST').refuse(new TypeError('Failed to fetch'))
  await first
  fill(wizard, { city: 'Porto' })
  actions.onDone()
  await expect.poll(() => sent.at(-1)?.request).toContain('seasons/s/players')
  // Both have the principal, but p-1 was known before, so p-9 must be the new one.
  sent.at(-1)?.answer(['p-1', 'p-9'].map((playerId) => ({ playerId, principal: 'ana.reyes' })))
  await expect.poll(() => sent.at(-1)?.request).toContain('GET')
  sent.at(-1)?.answer({ playerId: 'p-9', userId: 'u-9', principal: 'ana.reyes', firstName: 'Ana' })
  await expect.poll(() => sent.at(-1)?.request).toBe('PUT /product/account-subscriptions/a/football/players/p-9')
  expect(sent.at(-1)?.body).toMatchObject({ user: { principal: 'ana.reyes', address: { city: 'Porto' } } })
})

test('a player created after the user has left the wizard is in the lists, and has his modules', async () => {
  const { actions, find, sent, getState, unmount, props } = await open()
  await expect.poll(() => getState().mainData.teamId).toBe('t1')
  actions.onModuleChange('t1', ['player_sessions'])
  actions.onDone()
  unmount()
  find('POST').answer({ userId: 'u-9', playerId: 'p-9' })
  // The saving goes on without the wizard, and as no player was ever loaded, no modules are read
  // before the PUT.
  await expect.poll(() => sent.at(-1)?.request).toContain('PUT')
  expect(sent.at(-1)?.body).toEqual({ teamAcls: [{ teamId: 't1', modules: ['player_sessions'] }] })
  sent.at(-1)?.answer(null)
  await expect.poll(() => props.onSetReloadPlayer).toHaveBeenCalledOnce()
  expect(props.onDone).not.toHaveBeenCalled()
})

test('what a colleague has changed meanwhile stays, as do modules in teams that the user doesn’t administer', async () => {
  const wizard = await open('p-9')
  const { actions, find, sent, getState } = wizard
  await expect.poll(() => sent.at(-1)?.request).toContain('u-9/modules')
  find('u-9/modules').answer({ teamAcls: [{ teamId: 't7', modules: ['player_analytics'] }] })
  await expect.poll(() => Object.keys(getState().selectedModules)).toEqual(['t7'])
  fill(wizard, { city: 'Porto' })
  // A cleared choice, which the back end would keep if the request said nothing of it.
  actions.onSportiveFormChange('preferredFoot', undefined)
  actions.onModuleChange('t1', ['player_sessions'])

  const answerLast = async (request: string, answer: object) => {
    await expect.poll(() => sent.at(-1)?.request).toContain(request)
    sent.at(-1)?.answer(answer)
    return sent.at(-1)?.body
  }
  actions.onDone()
  // A colleague has added the nickname and the position since the form was opened; the foot is as
  // it was.
  const stored = {
    playerId: 'p-9',
    userId: 'u-9',
    nickname: 'Nita',
    footballData: { positions: [{ positionId: '5' }], preferredFoot: 'Left' },
  }
  await answerLast('GET /product/account-subscriptions/a/football/players/p-9', stored)
  expect(await answerLast('PUT', { userId: 'u-9' })).toMatchObject({
    user: { nickname: 'Nita', address: { city: 'Porto' } },
    positions: [{ positionId: '5' }],
    preferredFoot: null,
  })
  // Here the colleague has given t7 a second module. The form still holds the first alone,
  // unchanged, so the stored pair has to survive while t1 is added.
  await answerLast('GET', { teamAcls: [{ teamId: 't7', modules: ['player_analytics', 'player_sessions'] }] })
  expect(await answerLast('PUT', {})).toEqual({
    teamAcls: [
      { teamId: 't7', modules: ['player_analytics', 'player_sessions'] },
      { teamId: 't1', modules: ['player_sessions'] },
    ],
  })
})

test('what is entered while the player is loaded anew stays', async () => {
  const wizard = await open('p-9')
  await expect.poll(() => wizard.getState().rawPlayer).toBeTruthy()
  // The refresh marks the form as unedited, and the entry on the next line marks it again before
  // the answer comes.
  wizard.actions.onRefresh()
  fill(wizard, { city: 'Porto' })
  wizard.find('football/players/p-9').answer({ playerId: 'p-9', userId: 'u-9', teams: [] })
  // Polling would pass at once, since the city is there already; this lets the answer take effect
  // first.
  await new Promise((resolve) => setTimeout(resolve))
  expect(wizard.getState().mainData.city).toBe('Porto')
})

test('pulled down, the form tells whether it would lose something', async () => {
  const wizard = await open('p-9')
  await expect.poll(() => wizard.getState().rawPlayer).toBeTruthy()
  expect(wizard.getState().isEdited).toBe(false)
  fill(wizard, { city: 'Porto' })
  expect(wizard.getState().isEdited).toBe(true)
})
