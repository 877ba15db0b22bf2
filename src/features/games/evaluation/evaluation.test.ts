/*
 * Runs the wizard's store without a screen and calls the tab's section helpers directly. The open
 * helper mounts the store on a test client whose requests are answered or refused by hand.
 * Published messages and both callbacks are recorded in one list, so a test can compare their
 * order as well as their content.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createGame, createPlayer } from '#/club/games/testGames'
import { PubSub } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import { splitPlayersBySection, teamSectionToDisplay } from './evaluationSections'
import { type EvalWizardProps, evalWizardConfig } from './wizard/evalWizardStore'

/**
 * The wizard does not keep this order: the first test expects first, joker, bench and then the
 * guest.
 */
const homePlayers = [
  createPlayer('bench', 'own', { status: 'substitute', computedPlayTime: 600 }),
  createPlayer('joker', 'own', { status: 'substitute', computedPlayTime: 1800 }),
  createPlayer('first', 'own', { status: 'starter', rating: 6, estimatedPlayTime: 2710, computedPlayTime: 2759 }),
]
const awayPlayers = [createPlayer('guest', 'guest', { status: 'starter' })]

const open = () => {
  const { dao, sent } = createTestClient()
  const steps: unknown[] = []
  const props: EvalWizardProps = {
    dao,
    accountSubscriptionId: 'A',
    userId: 'first',
    onLeave: () => steps.push('leave'),
    gameEvalWizardParams: { gameId: 'G', context: 'performance', homePlayers, awayPlayers },
    onSetGameEvalWizardState: async () => {
      steps.push('clear')
      return undefined
    },
  }
  PubSub.addListener('updateGameEval', 'test', (message) => steps.push(message))
  const store = createStore(evalWizardConfig, props)
  store.mount()
  return { ...store, sent, steps, getSelected: () => store.getView().state.selectedUserId }
}

test('the players follow one another in a circle', async () => {
  const { actions, getSelected } = open()
  const seen: unknown[] = []
  // The start is index 0 of four. Previous wraps round to the guest at index 3, and the four moves
  // forward then reach 0, 1, 2 and 3.
  for (const move of ['Previous', 'Next', 'Next', 'Next', 'Next'] as const) {
    await actions[`onSelect${move}User`]()
    seen.push(getSelected())
  }
  expect(seen).toEqual(['guest', 'first', 'joker', 'bench', 'guest'])
  // An id outside the list is treated like the first position, so going back from it ends on the
  // last player.
  actions.onSetSelectedUserId('stranger')
  actions.onSelectPreviousUser()
  expect(getSelected()).toBe('guest')
})

test('what was changed of each player is sent and told to the game: a colleague may have entered the rest', async () => {
  const { actions, sent, steps } = open()
  actions.onFormChange('rating', '7.5')
  actions.onSelectNextUser()
  // The joker has no estimated time, so null changes nothing and this player appears neither in
  // the request nor in the message.
  actions.onFormChange('estimatedPlayTime', null)
  actions.onSelectNextUser()
  actions.onFormChange('effectivePlayTime', '12')
  actions.onFormChange('comment', 'Late')
  // A comment typed and emptied again equals what was there at the start, so commentUpdates stays
  // empty below.
  actions.onFormChange('comment', '')

  const failing = actions.onSaveUserEvaluation()
  // After a refusal nothing is published, cleared or left, and the changes are still there for the
  // second attempt.
  sent[0].refuse()
  await failing
  expect(steps).toEqual([])

  const saving = actions.onSaveUserEvaluation()
  // The 12 minutes typed for the bench player go out as 12 × 60 = 720 seconds.
  expect(sent[1].body).toEqual({
    commentUpdates: [],
    ratingUpdates: [{ userId: 'first', rating: '7.5' }],
    estimatedTimeUpdates: [],
    effectiveTimeUpdates: [{ userId: 'bench', effectivePlayTime: 720 }],
    rpeUpdates: [],
  })
  sent[1].answer(null)
  await saving
  expect(steps).toEqual([
    { eventId: 'G', context: 'performance', value: { first: { rating: '7.5' }, bench: { effectivePlayTime: 720 } } },
    'clear',
    'leave',
  ])
  PubSub.removeListener('updateGameEval', 'test')
})

test('the game learns of what was saved after the user had left', async () => {
  const { actions, sent, steps, unmount } = open()
  actions.onFormChange('rating', '7.5')
  actions.onSaveUserEvaluation()
  // The user leaves while the request is still under way. The expected list then holds the message
  // alone, without the clearing and leaving that follow a save on an open screen.
  unmount()
  sent[0].answer(null)
  await expect.poll(() => steps).toMatchObject([{ eventId: 'G', value: { first: { rating: '7.5' } } }])
  PubSub.removeListener('updateGameEval', 'test')
})

test('the tab lists the own team alone or both, by status', () => {
  const players = { players: homePlayers }
  const { teams } = createGame()
  const list = (search: string, onlyMyTeam: boolean) =>
    teamSectionToDisplay({ ...teams, home: { ...teams.home, players } }, 'own', search, { onlyMyTeam, status: [] }).map(
      ({ id, data }) => [id, ...splitPlayersBySection(data).map((section) => `${section.id} ${section.data.length}`)],
    )
  expect(list('', true)).toEqual([['own', 'starter 1', 'substitute 2']])
  // Accented search text still finds one own substitute. The guests match nothing, yet their team
  // stays in the list without groups.
  expect(list('ána jóker', false)).toEqual([['own', 'substitute 1'], ['guest']])
})
