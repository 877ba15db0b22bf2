/*
 * Runs the wizard's store against a test client whose requests wait until the test answers or
 * refuses them. This lets each test decide what happens between two requests, such as a late list,
 * a colleague's change or a user who leaves. Requests are taken one at a time with next, in the
 * order in which the store sends them, so the tests also fix the order of reading, saving and
 * updating the formation.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { ConflictError } from '#/api/errors'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import type { LegacyGame } from '../legacyGameRecords'
import { configGameWizard } from './legacyGameWizardStore'

// The store's conflict dialogue goes through this alert, so a test can find its buttons in the
// recorded call and press one.
vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

type Props = Parameters<typeof configGameWizard.getInitialState>[0]

const { dao, sent } = createTestClient()
const onDone = vi.fn()
const onRefresh = vi.fn()
const onSetGameViewState = vi.fn()
const nothing = async () => undefined
const questionnaire = { teamId: 'own', isEnabled: true, isDefault: true, context: 'GAME' }
/**
 * The orders are deliberate traps for the lookups: another team's questionnaire stands before the
 * own one, and the Cup before the A-League, which has to win by name.
 */
const props = {
  dao,
  sportId: 'football',
  defaultDuration: 80,
  defaultPitchSurface: '1',
  accountQuestionnaires: [
    { ...questionnaire, id: 'other', teamId: 'other' },
    { ...questionnaire, id: 'q' },
  ],
  allTeamsPermissionsMap: {},
  onLazyGetCompetitions: async () => [
    { id: '3', name: 'Cup' },
    { id: '1', name: 'A-League' },
  ],
  onLazyGetQuestionnaires: nothing,
  onLazyGetLineupDefinitons: nothing,
  onLeave: nothing,
  onDone,
  onRefresh,
  onSetGameViewState,
} as unknown as Props

/**
 * A timer fires after the pending promise callbacks, so actions whose promises are already
 * resolved have finished by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const open = async (changes?: Partial<Props>) => {
  const store = createStore(configGameWizard, { ...props, ...changes })
  store.mount()
  await settle()
  return store
}
/**
 * Expects exactly one waiting request and takes it out of the list, so the next call waits for a
 * new one. Two requests waiting at once would fail here.
 */
const next = async () => {
  await expect.poll(() => sent.length).toBe(1)
  const [request] = sent.splice(0)
  return request
}

beforeEach(() => {
  // Emptied in place, because the client and the tests share this very array.
  sent.length = 0
  vi.clearAllMocks()
})

test('a new game begins with proposals, and the formation of the adversary follows it', async () => {
  const { actions, getView } = await open()
  // Both proposals are there before anything is chosen: '1' is the A-League's id and '80' the
  // default duration as text.
  expect(getView().state.gameInfoData).toMatchObject({ competitionId: '1', duration: '80', side: 'home' })
  actions.onFormChange('teamId', 'own')
  actions.onFormChange('adversaryLineupDefinitionId', '4-3-3')
  actions.onCreateOrEdit()
  const creation = await next()
  expect([creation.request, creation.body]).toMatchObject([
    'POST /product/teams/own/games',
    { questionnaireId: 'q', duration: 80 },
  ])
  // The adversary's team id comes with the saved game. The formation's request needs it, as the
  // form knows only a name.
  const saved = { id: 'G', date: '2024-06-15T13:00:00.000Z', adversaryTeam: { teamId: 'guest' } }
  creation.answer(saved)
  const formation = await next()
  expect(formation.request).toBe('POST /product/teams/own/games/G/lineups')
  expect(formation.body).toMatchObject({ teamId: 'guest', minute: 0, lineupDefinitionId: '4-3-3' })
  formation.answer({})
  await settle()
  expect(onDone).toHaveBeenCalledWith(saved, 'own')
  expect(onSetGameViewState).not.toHaveBeenCalled()
})

test('players are asked about a new game, though its team was chosen before the forms came', async () => {
  // With no questionnaires yet, choosing the team finds none. The watch on the questionnaires has
  // to look again for the team already in the form.
  const { actions, getView, setProps, runWatches } = await open({ accountQuestionnaires: [] })
  actions.onFormChange('teamId', 'own')
  setProps(props)
  runWatches()
  expect(getView().state.gameInfoData.questionnaireId).toBe('q')
})

test('a game that is moved to where its places are taken can go without them', async () => {
  const { actions } = await open({ gameId: 'G', teamId: 'own' })
  const booking = { startDate: '2024-06-15T12:30:00.000Z', endDate: '2024-06-15T14:45:00.000Z', locationIds: ['pitch'] }
  const stored: LegacyGame = {
    id: 'G',
    date: '2024-06-15T13:00:00.000Z',
    duration: 90,
    homeTeam: { teamId: 'own' },
    awayTeam: { teamId: 'guest' },
    location: { booking },
    gameEvent: { lineups: [{ id: 'start', minute: 0, teamId: 'guest', lineupDefinitionId: '4-4-2' }] },
  }
  ;(await next()).answer(stored)
  await settle()
  // The stored game has a formation, so clearing it must end in a deletion, which comes only after
  // the game is saved.
  actions.onFormChange('adversaryLineupDefinitionId', null)
  actions.onCreateOrEdit()
  ;(await next()).answer(stored)
  const edition = await next()
  // The first attempt still asks for the places, with 30 minutes before and 15 after the game.
  expect(edition.body).toMatchObject({ location: { booking: { offsetBeforeInMin: 30, offsetAfterInMin: 15 } } })
  edition.refuse(new ConflictError('Error HTTP 409'))
  await expect.poll(() => vi.mocked(alert).mock.lastCall).toBeDefined()
  // The third argument of the alert holds the buttons, and the second button saves without the
  // places. That starts the whole save again, including a fresh reading of the game.
  const [, takeAnyway] = vi.mocked(alert).mock.lastCall?.[2] ?? []
  takeAnyway?.onPress?.()
  ;(await next()).answer(stored)
  const second = await next()
  // The booked place is called 'pitch'. The check on the text works because this game has no pitch
  // surface, whose key would contain the same letters but is dropped from JSON while undefined.
  expect(JSON.stringify(second.body)).not.toContain('pitch')
  second.answer({ ...stored, adversaryTeam: { teamId: 'guest' } })
  const removal = await next()
  expect(removal.request).toBe('DELETE /product/teams/own/games/G/lineups/start')
  removal.answer(null)
  await settle()
  expect(onSetGameViewState).toHaveBeenCalledWith({ reload: true })
})

test('an edition saves what its form shows, the competition proposed for it too', async () => {
  // The promise runs its callback at once, so this placeholder is replaced before a test can call
  // it.
  let answerCompetitions = (_: { id: string; name: string }[]) => {}
  const competitions = new Promise<{ id: string; name: string }[]>((resolve) => {
    answerCompetitions = resolve
  })
  const { actions, getView } = await open({ gameId: 'G', teamId: 'own', onLazyGetCompetitions: () => competitions })
  const stored = { id: 'G', date: '2024-06-15T13:00:00.000Z', homeTeam: { teamId: 'own' } }
  ;(await next()).answer(stored)
  await settle()
  // The list comes after the game, so the proposal goes into the stored game's form and not into
  // the blank one it replaces.
  answerCompetitions([{ id: '1', name: 'A-League' }])
  await expect.poll(() => getView().state.gameInfoData.competitionId).toBe('1')
  actions.onCreateOrEdit()
  ;(await next()).answer(stored)
  expect((await next()).body).toMatchObject({ competitionId: '1' })
})

test('an edition keeps what a colleague has saved, and calendar and game follow it even when its user has left', async () => {
  const { actions, unmount } = await open({ gameId: 'G', teamId: 'own' })
  const stored = { id: 'G', date: '2024-06-15T13:00:00.000Z', homeTeam: { teamId: 'own' } }
  ;(await next()).answer(stored)
  await settle()
  actions.onFormChange('comment', 'Mind the corners')
  actions.onCreateOrEdit()
  const reading = await next()
  // The user leaves while the save is still reading the game. The edition must go on all the same.
  unmount()
  // A colleague has named the referee since the wizard opened.
  reading.answer({ ...stored, refereeName: 'Kim', adversaryPoints: { adversaryPositivePoints: 'Pace' } })
  const edition = await next()
  expect(edition.body).toMatchObject({
    comment: 'Mind the corners',
    refereeName: 'Kim',
    adversaryPositivePoints: 'Pace',
  })
  edition.answer({ ...stored, date: '2024-06-16T13:00:00.000Z' })
  await expect.poll(() => onSetGameViewState.mock.lastCall).toEqual([{ reload: true }])
  // The calendar gets the new date and the former one, as the game has moved from one day to
  // another.
  expect(onRefresh).toHaveBeenCalledWith('2024-06-16T13:00:00.000Z', stored.date)
  // Leaving the wizard a second time would disturb wherever the user is now.
  expect(onDone).not.toHaveBeenCalled()
})
