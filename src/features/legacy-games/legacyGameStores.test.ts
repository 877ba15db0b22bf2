/*
 * Drives the stores of a game, its composition, its convocations and its events against a test
 * client that collects requests in `sent` and leaves it to the test to answer or refuse them. A
 * test starts an action without awaiting it, takes the request out with `next`, answers it and
 * awaits the action only then; the other way round, both would wait for each other. The
 * composition and convocation stores also get new props by hand, followed by a run of their
 * watches. `sent` and `toasts` are shared by the tests and emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { configGameComposition, type GameCompositionProps } from './composition/gameCompositionStore'
import { configGameConvocationWizard, type GameConvocationWizardProps } from './convocation/gameConvocationWizardStore'
import { type EventWizardInputs, eventWizardConfig } from './events/eventWizardStore'
import type { LegacyGameValue } from './LegacyGameContext'
import type { LegacyGame } from './legacyGameRecords'
import { configLegacyGame, type LegacyGameProps } from './legacyGameStore'

const { dao, sent } = createTestClient()
const toasts: string[] = []
// Error texts are collected instead of shown, so a test can count how often the user would have
// been told of a failure.
setGlobalConfig({ notifyError: (text) => toasts.push(text), getErrorMessage: () => 'General error' })

const formation = { id: 'ld', name: '2', positions: [{ positionId: '1' }, { positionId: '3' }] }
const player = { playerId: 'ana', userId: 'u-ana', userInfo: { lastName: 'Reyes' }, status: 'convened' } as const
const game: LegacyGame = {
  id: 'G',
  homeTeam: { teamId: 'own', teamName: 'U19', score: 0 },
  awayTeam: { teamId: 'guest', teamName: 'Visitors', score: 0 },
  gamePlayers: { captainId: null, lineupPlayers: [player] },
  gameEvent: { lineups: [], goals: [] },
}
const nothing = async () => undefined
/**
 * The formation `narrow` has spot 1 alone, so whoever stands on spot 3 of `ld` has no place once a
 * colleague switches to it. The cast is needed because only part of the props is given.
 */
const props = {
  teamId: 'own',
  gameId: 'G',
  dao,
  sportId: 'football',
  playersMap: {},
  lineupDefinitionMap: { ld: formation, narrow: { id: 'narrow', positions: [{ positionId: '1' }] } },
  gameNavigator: { reload: false },
  onGoBack: vi.fn(),
  onLazyGetCompetitions: nothing,
  onLazyGetLineupDefinitons: nothing,
  onRemoveEventWithEventId: nothing,
  onSetGameViewState: nothing,
  onSetReloadQuestionnaireState: nothing,
} as unknown as LegacyGameProps

/**
 * A timer fires after the pending promise callbacks have run, so what a store does with an answer
 * is done by then, even where the test holds no promise to await.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * Polls, because an action may send its request only after some awaits of its own. The request
 * found is removed from `sent`: a second call with the same text then finds a later request, and
 * an empty `sent` proves that nothing else went out.
 */
const next = async (part: string) => {
  await expect.poll(() => sent.some(({ request }) => request.includes(part))).toBe(true)
  return sent.splice(
    sent.findIndex(({ request }) => request.includes(part)),
    1,
  )[0]
}

/**
 * Mounting makes the store ask for the game, so that request has to be answered before a test can
 * act. The arguments replace only the players and the events of the shared game.
 */
const openGame = async (gamePlayers = game.gamePlayers, gameEvent = game.gameEvent) => {
  const store = createStore(configLegacyGame, props)
  store.mount()
  ;(await next('GET /product/teams/own/games/G')).answer({ ...game, gamePlayers, gameEvent })
  await settle()
  return store
}

// Emptied in place, since the error handler goes on pushing to this same `toasts` array.
beforeEach(() => {
  sent.length = 0
  toasts.length = 0
})

test('a goal changes the title; a composition that was not saved fails for its caller', async () => {
  const { actions, getView } = await openGame()
  expect(getView().state.gameTitle).toBe('U19 0 - 0 Visitors')
  const saving = actions.onCreateGameEvent('goals', { minute: 5, teamId: 'own' })
  ;(await next('POST')).answer({ id: 'goal', minute: 5, teamId: 'own' })
  await saving
  expect(getView().state.gameTitle).toBe('U19 1 - 0 Visitors')

  const onDone = vi.fn()
  // A save reads the game again before it sends the composition. Refusing the second request has
  // to reject the action, show one toast and leave `onDone` uncalled, hence the counts 0 and 1.
  const failing = actions.onUpdateLineupPlayers([player], null, onDone)
  ;(await next('GET')).answer(game)
  ;(await next('/composition')).refuse()
  await expect(failing).rejects.toThrow()
  expect([onDone.mock.calls.length, toasts.length]).toEqual([0, 1])
})

test('a goal whose answer was lost counts once, and the next one in the same minute as another', async () => {
  const { actions, getView } = await openGame()
  const goal = { minute: 5, teamId: 'own', playerScorerId: 'ana', comment: null }
  // A failed fetch doesn't tell whether the goal was stored, so entering it again must not blindly
  // send it a second time.
  const failing = actions.onCreateGameEvent('goals', goal)
  ;(await next('POST')).refuse(new TypeError('Failed to fetch'))
  await expect(failing).rejects.toThrow()

  const retry = actions.onCreateGameEvent('goals', goal)
  // The stored goal lacks the comment that was sent as null and has an id and a scorer's info that
  // were never sent. It still has to be recognised as the same goal, while the one of minute 4
  // must not be.
  const { comment: _, ...stored } = { ...goal, id: 'arrived', userScorerInfo: { lastName: 'Reyes' } }
  ;(await next('GET')).answer({ ...game, gameEvent: { goals: [{ ...stored, id: 'other', minute: 4 }, stored] } })
  await retry
  // The retry ended after reading the game, with no second POST.
  expect(sent).toEqual([])
  expect(getView().state.game?.gameEvent?.goals).toEqual([{ ...stored, id: 'other', minute: 4 }, stored])

  // The lost goal has been found by now, so the same input means a new one and is posted without
  // reading the game first. Two goals from the reload and this one make 3 - 0.
  const another = actions.onCreateGameEvent('goals', goal)
  ;(await next('POST')).answer({ ...goal, id: 'second' })
  await another
  expect(getView().state.gameTitle).toBe('U19 3 - 0 Visitors')
})

test('a goal that was given up, but has arrived, is in the list before it could be entered again', async () => {
  const { actions, getView } = await openGame()
  const failing = actions.onCreateGameEvent('goals', { minute: 5, teamId: 'own' })
  ;(await next('POST')).refuse(new TypeError('Failed to fetch'))
  await expect(failing).rejects.toThrow()
  // An event of another kind is enough to trigger the check: the game is read before the card is
  // posted, and the goal found there brings the title to 1 - 0.
  const card = actions.onCreateGameEvent('cards', { minute: 7, teamId: 'own' })
  ;(await next('GET')).answer({ ...game, gameEvent: { goals: [{ id: 'arrived', minute: 5, teamId: 'own' }] } })
  ;(await next('POST')).answer({ id: 'card', minute: 7, teamId: 'own' })
  await card
  expect(getView().state.gameTitle).toBe('U19 1 - 0 Visitors')
})

test('the period of an event follows the minute, however slowly that is typed, until it is chosen', () => {
  const eventProps = { sportId: 'football', def: 'goals' } as unknown as EventWizardInputs & LegacyGameValue
  const { actions, getView } = createStore(eventWizardConfig, eventProps)
  // Returns the period as it stands right after the change.
  const enter = (name: string, value: unknown) => {
    actions.onFormChange(name, value)
    return getView().state.editableEvent?.period
  }
  // Typing 63 passes through 6, which gives period 1; the second digit has to correct that to 2.
  expect([enter('minute', '6'), enter('minute', '63')]).toEqual([1, 2])
  // The chosen period stays the string that was entered, while a derived one is a number. Minute
  // 64 would give 2, but no longer overrides the choice.
  expect([enter('period', '1'), enter('minute', '64')]).toEqual(['1', '1'])
})

test('a save of the composition takes back nothing that colleagues have changed', async () => {
  const called = ['ana', 'bea', 'cleo', 'dana'].map((playerId) => ({ ...player, playerId, comment: null }))
  const [ana, bea, cleo, dana] = called
  const { actions } = await openGame({ captainId: 'ana', lineupPlayers: called })
  const starter = { status: 'starter', positionId: '3' } as const
  // Ana moves to spot 3 and Dana is left out. The captain passed is the one the game was opened
  // with, so it counts as unchanged and the colleague's choice of Bea stands.
  const saving = actions.onUpdateLineupPlayers([{ ...ana, ...starter }, bea, cleo], 'ana')
  // What colleagues did meanwhile: a comment for Ana, Bea on spot 3, Cleo removed and Eve added.
  // The comment and Eve must survive the save.
  const present = [{ ...ana, comment: 'Quick' }, { ...bea, ...starter }, dana, { ...player, playerId: 'eve' }]
  ;(await next('GET')).answer({ ...game, gamePlayers: { captainId: 'bea', lineupPlayers: present } })
  const sending = await next('/composition')
  // Dana was taken out here, Cleo elsewhere; Bea loses the place that Ana was given.
  expect(sending.body).toMatchObject({
    captainId: 'bea',
    players: [
      { playerId: 'ana', ...starter, comment: 'Quick' },
      { playerId: 'bea', status: 'convened', positionId: null },
      { playerId: 'eve' },
    ],
  })
  sending.answer(sending.body)
  await saving
})

test('who was put on a spot that a colleague’s new formation lacks stays called up', async () => {
  const start = { id: 'start', teamId: 'own', minute: 0, lineupDefinitionId: 'ld' }
  const starter = { ...player, status: 'starter' as const }
  // Spot 7 is in neither `ld` nor `narrow`, so it can't be lost through the change of formation.
  const official = { ...starter, playerId: 'bea', positionId: '7' }
  const gamePlayers = { captainId: null, lineupPlayers: [player, official] }
  const { actions } = await openGame(gamePlayers, { lineups: [start] })
  const edited = [{ ...starter, positionId: '3' }, official]
  // `ld` is also the formation the game was opened with, so the save doesn't count as choosing
  // one, and the colleague's `narrow` is kept.
  const saving = actions.onUpdateLineupPlayers(edited, null, undefined, 'ld')
  const lineups = [{ ...start, lineupDefinitionId: 'narrow' }]
  const substitute = { ...player, playerId: 'eve', status: 'substitute' }
  const lineupPlayers = [player, official, substitute]
  ;(await next('GET')).answer({ ...game, gamePlayers: { lineupPlayers }, gameEvent: { lineups } })
  const sending = await next('/composition')
  // Bea has never stood on a spot of the formation, which makes her no less a starter.
  expect(sending.body).toMatchObject({
    players: [
      { playerId: 'ana', status: 'convened', positionId: null },
      { playerId: 'bea', status: 'starter', positionId: '7' },
      { playerId: 'eve', status: 'substitute' },
    ],
  })
  sending.answer(sending.body)
  // The lineup at minute 0 is written only after the composition has been answered. Its positions
  // are empty, because Ana has lost spot 3 and Bea's spot 7 isn't part of `narrow`.
  const beginning = await next('PUT /product/teams/own/games/G/lineups/start')
  expect(beginning.body).toMatchObject({ lineupDefinitionId: 'narrow', playerPositions: [] })
  beginning.answer(beginning.body)
  await saving
})

test('a lineup outlives a reload of the game, and what it met of others is in it', async () => {
  const legacyGame = await openGame()
  const getProps = () =>
    ({
      ...props,
      ...legacyGame.getView().state,
      ...legacyGame.actions,
      lineupDefinitions: [formation],
    }) as unknown as GameCompositionProps
  const composition = createStore(configGameComposition, getProps())
  composition.mount()
  // The composition store sees a new state of the game store only through this step. The props
  // have to be set first, as the watches react to what has changed in them.
  const follow = () => {
    composition.setProps(getProps())
    composition.runWatches()
  }
  const { actions, getView } = composition
  actions.onChangeLineupDefinitionId('ld')
  // Opening the spot comes first: the player is then picked without naming a position, so he goes
  // to the one opened here.
  actions.onShowPitchPlayerModal({ positionId: '3' })
  actions.onChangePitchPlayer(player)
  const bea = { ...player, playerId: 'bea' }
  const reload = legacyGame.actions.onGetGame()
  ;(await next('GET')).answer({ ...game, gamePlayers: { lineupPlayers: [{ ...player, comment: 'Quick' }, bea] } })
  await reload
  follow()
  // Ana keeps the unsaved spot 3 and gains the comment from the reload; Bea, unknown when the
  // editing began, is added.
  expect(getView().state.editedLineupPlayers).toMatchObject([{ positionId: '3', comment: 'Quick' }, bea])

  actions.onSaveLineup()
  const stored = { ...game, gameEvent: { lineups: [{ id: 'start', teamId: 'own', minute: 0 }] } }
  ;(await next('GET')).answer(stored)
  ;(await next('/composition')).refuse()
  await settle()
  follow()
  // After the refused save the edit is still open with its formation and its one player on the
  // pitch, so saving again needs no new input.
  expect(getView().state).toMatchObject({ isDirty: true, isCreating: true, editedLineupDefinitionId: 'ld' })
  expect(getView().state.playersRepartitions.pitchPlayers).toHaveLength(1)

  actions.onSaveLineup()
  ;(await next('GET')).answer(stored)
  const saved = await next('/composition')
  saved.answer(saved.body)
  // The game read before the save has a lineup at minute 0, so that one is updated under its id.
  const start = await next('PUT /product/teams/own/games/G/lineups/start')
  expect(start.body).toMatchObject({ minute: 0, playerPositions: [{ positionId: '3', playerId: 'ana' }] })
  start.answer({ ...(start.body as object), id: 'start' })
  await settle()
  expect(getView().state).toMatchObject({ isDirty: false, isCreating: false, isEditingLineup: false })
  expect(legacyGame.getView().state.lineupDefinitionId).toBe('ld')
})

test('who is called up outlives a late reload of the game, which brings the others, and a failed one of the players', async () => {
  const users = ['ana', 'bea'].map((playerId) => ({ playerId, userId: playerId, teams: [{ teamId: 'own' }] }))
  let isOffline = false
  const wizardProps = {
    players: users,
    playersMap: Object.fromEntries(users.map((user) => [user.playerId, user])),
    // Reads the flag at each call, so the test can switch the connection off and on while the
    // store lives.
    onLazyGetPlayers: async () => {
      if (isOffline) throw new Error('offline')
    },
    sportId: 'football',
    teamId: 'own',
    gamePlayerTeamIds: ['own'],
    lineupPlayers: [player],
    captainId: null,
  } as unknown as GameConvocationWizardProps
  const { actions, getView, setProps, runWatches, mount } = createStore(configGameConvocationWizard, wizardProps)
  mount()
  isOffline = true
  await actions.onRefresh()
  // A failed refresh is no edit of the user.
  expect(getView().state.isEdited).toBe(false)
  isOffline = false
  actions.onShowEditModal('ana')
  // A new map with the same players must not close the edit of Ana.
  setProps({ ...wizardProps, playersMap: { ...wizardProps.playersMap } })
  runWatches()
  expect(getView().state.selectedPlayerId).toBe('ana')
  actions.onSelectPlayers(['ana', 'bea'])
  // Cleo was added by others during the edit and has to join the selection, without Bea, who isn't
  // saved yet, dropping out.
  setProps({ ...wizardProps, lineupPlayers: [player, { ...player, playerId: 'cleo' }] })
  runWatches()
  isOffline = true
  await actions.onRefresh()
  expect(getView().errorMap.onRefresh).toBeDefined()
  setProps({ ...wizardProps, lineupPlayers: [player, { ...player, playerId: 'cleo' }] })
  runWatches()
  isOffline = false
  // Clears the error of the failed refresh but keeps the selection, unlike the refresh below.
  await actions.onInit()
  expect(getView().errorMap.onRefresh).toBeUndefined()
  expect(Object.keys(getView().state.selectedPlayersMap).sort()).toEqual(['ana', 'bea', 'cleo'])

  // A refresh that succeeds goes back to the players of the composition, so Bea, who was never
  // saved, is gone.
  await actions.onRefresh()
  expect(Object.keys(getView().state.selectedPlayersMap)).toEqual(['ana', 'cleo'])

  // A selection made while the refresh is still running is newer than it and wins, so Bea stays
  // this time.
  const reload = actions.onRefresh()
  actions.onSelectPlayers(['ana', 'bea', 'cleo'])
  await reload
  expect(Object.keys(getView().state.selectedPlayersMap)).toEqual(['ana', 'bea', 'cleo'])
})
