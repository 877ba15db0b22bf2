/*
 * Runs the editor's configuration in the store engine, with the back end replaced by promises that
 * the tests settle by hand. A test opens a game, calls actions, lets pending work finish, checks
 * `requests`, then answers or fails one and looks at the state. Updates, creations, deletions and
 * resyncs land in `requests` in the order of their calls, while reading the periods is answered at
 * once and not recorded. `requests`, `toasts` and the `alert` mock are shared by all tests and
 * emptied before each.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { GamePeriod, GameScore } from '#/club/games/gameRecords'
import { createGame, fullPeriod } from '#/club/games/testGames'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { configGamePeriodsDetails, type GamePeriodsDetailsProps } from './gamePeriodsDetailsStore'

vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

type Answer = { periods: GamePeriod[] }
type Request = { name: string; body: unknown; answer: (periods: GamePeriod[]) => void; fail: () => void }

const toasts: string[] = []
// Error messages are collected here, so a test can count what the user would be told.
setGlobalConfig({ notifyError: (text) => toasts.push(text) })

/**
 * The 90 seconds of extra time are no whole number of minutes, so they show whether rounding is
 * handled. `changes` replaces whole top-level fields, `generic` included.
 */
const createPart = (id: string, order: number, score: GameScore | null, changes: Partial<GamePeriod> = {}) => ({
  generic: { id, order, duration: 2700, parentId: 'full', groupingKey: 'kept', title: 'Half', startDate: 'start' },
  type: 'regular' as const,
  score,
  extraDuration: 90,
  ...changes,
})
const wrap = (...children: GamePeriod[]): GamePeriod[] => [{ ...fullPeriod, children }]
const first = createPart('first', 1, { home: 1, away: 0 })
const second = createPart('second', 2, { home: 2, away: 1 })

const requests: Request[] = []
/**
 * The name carries the string arguments: updating `first` is recorded as `update first`, a
 * creation as plain `create`. The body is the last argument, which for a deletion is the id
 * itself.
 */
const ask =
  (name: string) =>
  (...args: unknown[]) =>
    new Promise<Answer>((resolve, reject) =>
      requests.push({
        name: [name, ...args.filter((arg) => typeof arg === 'string')].join(' '),
        body: args.at(-1),
        answer: (periods) => resolve({ periods }),
        fail: () => reject(new Error('offline')),
      }),
    )
/**
 * A timer fires after the queued promise callbacks, so chains of already settled promises have run
 * to their end by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/** `present` is what the back end has when something is saved. */
const open = (periods: GamePeriod[], scoreType = 'lastSubPeriod', present = periods) => {
  const sportGameDescriptor = { sportId: 'football', scoreType, events: [] }
  const onClose = vi.fn()
  const props: GamePeriodsDetailsProps = {
    onClose,
    game: createGame({ info: { periods } }),
    sportId: 'football',
    sportGameDescriptor,
    onLazyGetSportGameDescriptor: async () => sportGameDescriptor,
    // Passing `present` separately lets the back end be ahead of the game that the editor was
    // opened with.
    onReadGamePeriods: async () => ({ periods: present }),
    onUpdateGamePeriod: ask('update'),
    onCreateGamePeriod: ask('create'),
    onDeleteGamePeriod: ask('delete'),
    onResyncGamePeriodFull: ask('resync'),
  }
  const store = createStore(configGamePeriodsDetails, props)
  // New props alone don't reach the state; `runWatches` makes `onPropsChange` compare them and
  // react.
  const update = (game: GamePeriodsDetailsProps['game']) => {
    store.setProps({ ...props, game })
    store.runWatches()
  }
  return { ...store, game: props.game, onClose, update, getState: () => store.getView().state }
}

// The arrays are emptied in place because `ask` and the error handler keep pushing to these same
// objects.
beforeEach(() => {
  vi.mocked(alert).mockClear()
  requests.length = 0
  toasts.length = 0
})

test('a score that falls marks its period and all later ones where scores add up', () => {
  // Given out of order on purpose, since the marks are right only after sorting.
  const periods = wrap(
    createPart('fourth', 4, { home: 5, away: 5 }),
    createPart('third', 3, { home: 1, away: 2 }),
    second,
    first,
    createPart('warmup', 9, null, { type: 'warmup' }),
  )
  const findErrors = (scoreType: string) =>
    Object.values(open(periods, scoreType).getState().periodData).flatMap((entry) => (entry?.error ? entry.id : []))
  // The third period falls from 2 to 1 at home, which is enough although its away score rises. The
  // fourth is marked because it comes after a fall.
  expect(findErrors('lastSubPeriod')).toEqual(['third', 'fourth'])
  expect(findErrors('sum')).toEqual([])
  expect(Object.keys(open(periods).getState().periodData)).toEqual([
    'full',
    'warmup',
    'first',
    'second',
    'third',
    'fourth',
  ])
  expect(open(periods).getState().periodData.first).toMatchObject({ duration: 45, extraDuration: 2 })
})

test('a changed period is saved when its field is left, with what the editor does not show', async () => {
  const { actions, getState } = open(wrap(first, second))
  // The home score is 1 already, so the entry stays clean and the save flag has nothing to save.
  actions.onPeriodDataChange('first', 'homeScore', 1, true)
  await settle()
  expect(requests).toEqual([])
  // An emptied field counts as 0, which differs from the 2 minutes shown. Without the flag it is
  // kept but not sent.
  actions.onPeriodDataChange('first', 'extraDuration', null)
  expect(requests).toEqual([])
  expect(getState()).toMatchObject({ isDirty: true, periodData: { first: { isDirty: true, extraDuration: 0 } } })
  // The same value again changes nothing, yet the entry is still dirty from before and is now
  // sent.
  actions.onPeriodDataChange('first', 'extraDuration', null, true)
  await settle()
  expect(requests).toMatchObject([
    {
      name: 'update first',
      body: {
        ...{ type: 'regular', order: 1, duration: 2700, extraDuration: 0, score: { home: 1, away: 0 } },
        ...{ parentId: 'full', groupingKey: 'kept', title: 'Half', startDate: 'start' },
      },
    },
  ])
})

test('typing goes on while a save runs, and each answer counts', async () => {
  const { actions, getState } = open(wrap(first, second))
  actions.onPeriodDataChange('first', 'homeScore', 2, true)
  await settle()
  // The save of `first` is already under way with 2:0, so this away goal isn't part of it.
  actions.onPeriodDataChange('first', 'awayScore', 1)
  actions.onPeriodDataChange('second', 'homeScore', 3, true)
  await settle()
  expect(getState().loadingMapSave).toEqual({ first: true, second: true })
  // The answer confirms what was sent, still without the away goal.
  const saved = createPart('first', 1, { home: 2, away: 0 })
  requests[0].answer(wrap(saved, second))
  await settle()
  // The typed 1 differs from the answered 0, which keeps the period dirty after a successful save.
  expect(getState().periodData.first).toMatchObject({ homeScore: 2, awayScore: 1, isDirty: true })
  requests[1].answer(wrap(saved, createPart('second', 2, { home: 3, away: 1 })))
  await settle()
  expect(getState().periodData.second).toMatchObject({ homeScore: 3, isDirty: false })
  expect(getState().loadingMapSave).toEqual({ first: false, second: false })
})

test('both halves of a score are saved at once, also when the user leaves before they are sent', async () => {
  const { actions, unmount } = open(wrap(first))
  actions.onPeriodDataChange('first', 'homeScore', 2, true)
  // The first call is still reading the present periods and has marked its save as waiting, so
  // this one starts no second save and its value goes along.
  actions.onPeriodDataChange('first', 'awayScore', 1, true)
  unmount()
  await settle()
  // One request with 2:1, sent even though the editor is gone.
  expect(requests).toMatchObject([{ body: { score: { home: 2, away: 1 } } }])
})

test('a failed save keeps the edit until it succeeds', async () => {
  const { actions, getState } = open(wrap(first))
  actions.onPeriodDataChange('first', 'homeScore', 4, true)
  await settle()
  requests[0].fail()
  await settle()
  // The error passes from `onSendPeriod` to `onSavePeriod`, and the user is told once.
  expect(toasts).toHaveLength(1)
  expect(getState()).toMatchObject({ periodData: { first: { homeScore: 4, isDirty: true } } })
  expect(getState().errorMapSave.first).toBeTruthy()
  actions.onSavePeriod('first')
  await settle()
  // The former error is cleared as soon as the new attempt starts, before any answer.
  expect(getState().errorMapSave.first).toBeUndefined()
  requests[1].answer(wrap(createPart('first', 1, { home: 4, away: 0 })))
  await settle()
  expect(getState().periodData.first).toMatchObject({ homeScore: 4, isDirty: false })
})

test('what was typed last is saved before the editor closes, or dropped only after a question', async () => {
  const { actions, onClose } = open(wrap(first, second))
  // No save flag, as when the field still has the focus.
  actions.onPeriodDataChange('second', 'homeScore', 3)
  actions.onLeave()
  await settle()
  // Leaving has sent the edit and waits for the answer, after which nothing is unsaved and the
  // editor closes.
  expect(onClose).not.toHaveBeenCalled()
  requests[0].answer(wrap(first, { ...second, score: { home: 3, away: 1 } }))
  await settle()
  expect(onClose).toHaveBeenCalledOnce()

  actions.onPeriodDataChange('second', 'homeScore', 4)
  actions.onLeave()
  await settle()
  requests[1].fail()
  await settle()
  // The first attempt to leave just tries to save. The error it leaves behind makes the next
  // attempt ask.
  expect(alert).not.toHaveBeenCalled()
  actions.onLeave()
  await settle()
  expect(alert).toHaveBeenCalledOnce()
  // The one call is from the first departure; after the failure nothing has closed the editor.
  expect(onClose).toHaveBeenCalledOnce()
})

test('what could not be saved or created outlives the save of another period', async () => {
  const { actions, getState, onClose } = open(wrap(first, second))
  actions.onPeriodDataChange('first', 'homeScore', 2, true)
  actions.onAddPeriod('full', 'compensation', '__new')
  await settle()
  // Both the update and the creation fail, leaving one edited and one new entry unsaved.
  for (const request of requests) request.fail()
  await settle()
  actions.onPeriodDataChange('second', 'homeScore', 3, true)
  await settle()
  // This answer has `first` at its old 1:0, which must not overwrite the 2 that was typed.
  requests[2].answer(wrap(first, createPart('second', 2, { home: 3, away: 1 })))
  await settle()
  expect(getState()).toMatchObject({
    periodData: { first: { homeScore: 2, isDirty: true }, second: { homeScore: 3, isDirty: false }, __new: {} },
    errorMapSave: { first: expect.any(Error), __new: expect.any(Error) },
  })
  actions.onLeave()
  await settle()
  // One question and no closing, since two entries are left with errors.
  expect([vi.mocked(alert).mock.calls.length, onClose.mock.calls.length]).toEqual([1, 0])
})

// The game stands at 2:1 after two periods. A regular one therefore starts at 2:1 where scores run
// on and at 0:0 otherwise; durations are the defaults in seconds, such as 15 minutes as 900.
test.each([
  ['regular', 'lastSubPeriod', { order: 3, duration: 900, score: { home: 2, away: 1 }, groupingKey: 'regular_3' }],
  ['regular', 'sum', { order: 3, duration: 900, score: { home: 0, away: 0 } }],
  ['warmup', 'lastSubPeriod', { order: 0, duration: 1800, score: null }],
  ['compensation', 'lastSubPeriod', { order: 3, duration: 900, score: null }],
  ['penalty_shootout', 'lastSubPeriod', { order: 3, duration: 0, score: { home: 0, away: 0 } }],
] as const)('an added %s period where scores count as %s', async (type, scoreType, expected) => {
  const { actions, getState } = open(wrap(first, second), scoreType)
  actions.onAddPeriod('full', type, '__new')
  await settle()
  expect(requests[0]).toMatchObject({ name: 'create', body: { type, parentId: 'full', extraDuration: 0, ...expected } })
  // The back end gives the period an id of its own, and the entry under the temporary id has to
  // go.
  requests[0].answer(wrap(first, second, createPart('created', 3, null, { type })))
  await settle()
  expect(Object.keys(getState().periodData)).toContain('created')
  expect(Object.keys(getState().periodData)).not.toContain('__new')
})

test('a period is deleted, and one that was never created just goes', async () => {
  const { actions, getState } = open(wrap(first, second))
  actions.onAddPeriod('full', 'regular', '__new')
  await settle()
  requests[0].fail()
  await settle()
  // The failed creation left the entry marked as new, so deleting it removes it locally without a
  // request.
  actions.onDeletePeriod('__new')
  await settle()
  expect(getState().periodData.__new).toBeUndefined()
  actions.onDeletePeriod('second')
  await settle()
  // An existing period is merely marked until an answer without it arrives.
  expect(getState().periodData.second).toMatchObject({ deleted: true })
  expect(requests.map(({ name }) => name)).toEqual(['create', 'delete second'])
  requests[1].answer(wrap(first))
  await settle()
  expect(Object.keys(getState().periodData)).toEqual(['full', 'first'])
})

test('changes from outside reach the editor around what the user has typed', () => {
  const { actions, getState, update, game } = open(wrap(first, second))
  actions.onPeriodDataChange('first', 'homeScore', 4)
  // The goal from outside changes both sides of the score, but the user has touched just the home
  // one: 4 stays and 3 is taken over.
  const goal = createPart('first', 1, { home: 2, away: 3 })
  update({ ...game, info: { periods: wrap(goal, createPart('third', 3, null)) } })
  expect(getState().periodData).toMatchObject({ first: { homeScore: 4, awayScore: 3, isDirty: true }, third: {} })
  // Missing from the new game and not a new entry, so it is dropped.
  expect(getState().periodData.second).toBeUndefined()
})

test.each([
  ['a score', 'first', { score: { home: 4, away: 6 }, duration: 2700 }],
  ['a new period', '__new', { score: { home: 3, away: 6 }, order: 3 }],
])('%s is saved with the goal that the editor has not heard of', async (_, id, expected) => {
  // The editor opens at 3:5 while the back end is already at 3:6 and has one more part of order 2.
  const [before, after] = [5, 6].map((away) => createPart('first', 1, { home: 3, away }))
  const { actions, getState } = open(wrap(before), 'lastSubPeriod', wrap(after, createPart('extra', 2, null)))
  if (id === 'first') actions.onPeriodDataChange(id, 'homeScore', 4, true)
  else actions.onAddPeriod('full', 'regular', id)
  await settle()
  // Both requests carry the 6 that the editor never showed, and the added period gets order 3,
  // behind the part it didn't know of.
  expect(requests).toMatchObject([{ body: expected }])
  requests[0].answer(wrap(createPart('first', 1, { home: 4, away: 6 })))
  await settle()
  // Exactly two entries are left, the full period and `first`: the temporary one is gone, and so
  // is the extra part that the answer lacks.
  expect(Object.values(getState().periodData)).toMatchObject([{}, { homeScore: 4, awayScore: 6, isDirty: false }])
})

test('only a game with a full period can be computed anew', async () => {
  // Without a full period the action throws before asking the back end, which gives one message
  // and no request.
  await open([first]).actions.onResyncFullPeriod()
  expect([toasts.length, requests.length]).toEqual([1, 0])
  open(wrap(first)).actions.onResyncFullPeriod()
  // Needs no waiting, because the request goes out within the call itself.
  expect(requests[0].name).toBe('resync full')
})
