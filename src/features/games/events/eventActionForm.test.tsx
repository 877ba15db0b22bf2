/*
 * Checks how event descriptors become form fields, layouts and validators, and then how the form
 * store behaves when it is left early or loses an answer. The first part calls plain functions
 * with sample descriptors. The store tests use a test client whose requests wait in a list until
 * the test answers or refuses them, so the order of these steps is the scenario itself. What
 * reaches the rest of the app is observed through the gameEvent channel of PubSub.
 */
import { describe, expect, it, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { EventActionDescriptor, FormLayoutPanel } from '#/club/games/gameEventRecords'
import type { GamePlayer } from '#/club/games/gameRecords'
import { createGame } from '#/club/games/testGames'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { PubSub } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import { tuktuk } from '../tuktuk'
import { didSvgHaveFill } from './EventSvgIcon'
import {
  computeFieldGrid,
  computePlayersForForm,
  transformEventActionDescritorToForm,
  transformLayoutToWizardPanels,
  transformValidatorToFormValidator,
} from './eventActionForm'
import { goal, shot } from './testEvents'
import { gewStore } from './wizard/gewStore'

/**
 * Eleven players are enough for their field to be searchable, as expected below, whereas the two
 * options of the body part are not.
 */
const options = {
  playerOptions: Array.from({ length: 11 }, (_, id) => ({ value: `${id + 1}`, label: '' })),
  periodOptions: [],
  teamOptions: [],
}

/**
 * Builds from the first panel of the descriptor's own layout; keys in panel replace those of that
 * layout. The event's own type is switched on, and enabled can add other types or turn them off.
 */
const build = (descriptor: EventActionDescriptor, enabled = {}, panel?: FormLayoutPanel) => {
  const [first] = transformLayoutToWizardPanels('xs', descriptor) ?? []
  const all = { [descriptor.type]: true, ...enabled }
  return transformEventActionDescritorToForm(descriptor, { ...first, ...panel }, options, 'fr-FR', all)
}

describe('the fields of an event', () => {
  it('stand in sections, the first of them open', () => {
    const [main, assist] = build(goal)
    expect([main, assist].map(({ label, isCollaspedByDefault }) => [label, isCollaspedByDefault])).toEqual([
      ['Goal', false],
      ['Assist', true],
    ])
    // Names carry the type of the event before the dot, which is also how the store tests address
    // the fields.
    expect((main.descriptors as FormDescriptor[]).map(({ type, name, required }) => [type, name, required])).toEqual([
      ['select', 'goal.userId', true],
      ['number', 'goal.timeInSec', true],
      ['select', 'goal.periodId', true],
      ['select', 'goal.body_part', false],
      ['textarea', 'goal.comment', false],
    ])
    expect(main.descriptors?.[0]).toMatchObject({ props: { enabledSearch: true, options: options.playerOptions } })
    expect(main.descriptors?.[3]).toMatchObject({ props: { enabledSearch: false, options: [{}, { label: 'Tête' }] } })
  })

  it('names sections without a title by their place, and leaves out what the sport lacks', () => {
    // A field that the descriptor doesn't have; it must vanish without taking its section along.
    const unknown = [{ id: 'goal', field: 'moon' }]
    // The empty French title counts as a translation and doesn't fall back to "Goal". The other
    // section has no title at all and is named by its place, counted from one.
    const children = [{ label: 'Goal', translations: { 'fr-FR': '' }, children: unknown }, { children: unknown }]
    expect(build(goal, {}, { children })).toMatchObject([{ label: '', descriptors: [] }, { label: 'Section 2' }])
    // A single section isn't wrapped: its fields come back directly, here the one blank space.
    expect(build(goal, {}, { children: [{ children: [{ id: 'goal', field: 'padder' }] }] })).toEqual([
      { type: 'space' },
    ])
  })

  it('opens another player’s part once the player is chosen', () => {
    // One section again, so the flags can be read from the fields themselves.
    const children = [{ children: ['userId', 'successful'].map((field) => ({ id: 'save', field })) }]
    const getFlags = (enabled: object) =>
      build(shot, enabled, { children }).map(({ required, disabled }) => ({ required, disabled }))
    const open = { required: false, disabled: false }
    // While the save is off, its player can be chosen and is marked as required, but its result is
    // disabled. Switched on, both are open and neither is required.
    expect(getFlags({ save: false })).toEqual([
      { required: true, disabled: false },
      { required: false, disabled: true },
    ])
    expect(getFlags({ save: true })).toEqual([open, open])
  })

  it('take the layout of the next smaller window', () => {
    const layout = (colCount: number) => [{ colCount, children: [] }]
    // The column count is the same everywhere, so the size in the result is what tells which
    // layout was taken.
    const find = (breakpoint: 'sm' | 'md' | 'xl', sizes: ('xs' | 'md' | 'lg')[]) =>
      transformLayoutToWizardPanels(breakpoint, {
        ...goal,
        formLayout: Object.fromEntries(sizes.map((size) => [size, layout(3)])),
      })?.[0].size
    // An exact match wins, as with md. Otherwise the nearest smaller one is taken: md falls back
    // to xs, not up to lg. With nothing smaller, as for sm when there is just lg, the result is
    // undefined.
    expect([find('md', ['xs', 'lg']), find('xl', ['xs', 'lg']), find('md', ['md']), find('sm', ['lg'])]).toEqual([
      'xs',
      'lg',
      'md',
      undefined,
    ])
  })

  // The last two numbers are the expected widths out of twelve. One of three columns takes 12 / 3
  // = 4 on lg but 6 on md; a span of 0 or an unknown column count gives the full 12.
  it.each([
    [3, 1, 'lg', 6, 4],
    [3, 2, 'lg', 6, 6],
    [3, 1, 'md', 6, 6],
    [3, 1, 'xs', 12, 12],
    [2, 1, 'sm', 6, 6],
    [3, 0, 'lg', 12, 12],
    [undefined, 1, 'lg', 12, 12],
  ] as const)('%s columns, span %s, on "%s"', (colCount, span, size, sm, lg) => {
    expect(computeFieldGrid({ span }, size, colCount)).toEqual({ xs: 12, sm, lg })
  })

  // Each row pairs values with whether they are refused. The limits themselves are allowed: 10
  // passes a maximum of 10, and five letters a maximum of 5. A limit that is missing or isn't a
  // number doesn't restrict, and an unknown check lets everything through.
  it.each([
    ['number_pos', {}, ['0', '5'], [true, false]],
    ['number_range', { min: '1', max: '10' }, ['0', '11', '10'], [true, true, false]],
    ['number_range', { max: '10' }, ['-5', '11'], [false, true]],
    ['number_range', { min: 'one' }, ['-5'], [false]],
    ['str_max_len', { max: '5' }, ['sixsix', 'fives'], [true, false]],
    ['str_max_len', {}, ['anything'], [false]],
    ['horoscope', {}, ['anything'], [false]],
  ])('the check "%s" %o refuses %o: %o', (type, params, values, refused) => {
    // A validator returns something truthy when it refuses a value, hence the conversion to a
    // boolean below.
    const [validate] = transformValidatorToFormValidator([{ type, params }])
    expect(values.map((value) => Boolean(validate(value, String)))).toEqual(refused)
  })
})

it('offers everybody whom the game knows, once', () => {
  const player = (id: string) => ({ participant: { userInfo: { id } } }) as GamePlayer
  // home1 is also in the home team and must not be offered twice; past is known from here alone.
  const users = { home1: { id: 'home1' }, past: { id: 'past' } }
  const getIds = (players: GamePlayer[]) => players.map(({ participant }) => participant.userInfo.id)
  // Players of the chosen side come first, those of the other side and the remaining users after
  // them. Lists that are null or undefined count as empty, as the last line checks.
  const { players, otherPlayers } = computePlayersForForm('away', [player('home1')], [player('away1')], users)
  expect([getIds(players), getIds(otherPlayers)]).toEqual([['away1'], ['home1', 'past']])
  expect(computePlayersForForm('home', null, undefined, null)).toEqual({ players: [], otherPlayers: [] })
})

it('tells drawings with colours of their own', () => {
  // A fill of none on the root doesn't count as a colour, whereas a fill on the path does.
  expect(didSvgHaveFill('<svg fill="none"><path d="M0 0"/></svg>')).toBe(false)
  expect(didSvgHaveFill('<svg fill="none"><path fill="#f00" d="M0 0"/></svg>')).toBe(true)
})

it('a goal reaches the game even when its form was left before the answer', async () => {
  const { dao, sent } = createTestClient()
  const heard = vi.fn()
  const answer = { game: createGame(), descriptor: { sportId: 'football', events: [goal] } }
  // The form gets its game and descriptor from this registered answer, so it has to be in place
  // before mounting.
  tuktuk.register('game-event', 'E', 'test', () => answer)
  PubSub.addListener('gameEvent', 'test', heard)
  const onLeave = vi.fn()
  const place = { accountSubscriptionId: 'A', gameGenericId: 'E', teamId: 'own', eventType: 'goal' }
  const form = createStore(gewStore, { ...place, dao, onLeave })
  form.mount()
  // Loading is asynchronous, and there is nothing to send until the form data is there.
  await expect.poll(() => form.getView().state.formData).not.toBeNull()
  form.actions.onDone()
  // Left while the request is still open; the answer comes after this and must be announced all
  // the same.
  form.unmount()
  const event = { id: '1', type: 'goal' }
  sent[0].answer(event)
  await expect.poll(() => heard).toHaveBeenCalledWith({ gameId: 'E', event })
  // The form is already gone, so it must not navigate away a second time.
  expect(onLeave).not.toHaveBeenCalled()
  // Registration and listener outlive the store and would otherwise reach into the tests that
  // follow.
  tuktuk.unregister('test')
  PubSub.removeListener('gameEvent', 'test')
})

/**
 * Opens a form and fills it in exactly like a goal that the game already has: the same player,
 * minute and period. Comparing the values alone therefore can't tell the new goal from the former
 * one.
 */
const openGoal = async () => {
  const { dao, sent } = createTestClient()
  // Waits for exactly one open request and takes it out of the list, so the next call starts from
  // zero. Two requests at once would make it fail.
  const next = async () => {
    await expect.poll(() => sent.length).toBe(1)
    return sent.splice(0)[0]
  }
  const former = { id: 'former', type: 'goal', teamId: 'own', userId: 'ana', timeInSec: 1200, periodId: 'half' }
  const answer = { game: createGame(), descriptor: { sportId: 'football', events: [goal] }, eventActions: [former] }
  tuktuk.register('game-event', 'E', 'test', () => answer)
  const place = { accountSubscriptionId: 'A', gameGenericId: 'E', teamId: 'own', eventType: 'goal' }
  const { mount, unmount, actions, getView } = createStore(gewStore, { ...place, dao, onLeave: vi.fn() })
  mount()
  await expect.poll(() => getView().state.formData).not.toBeNull()
  tuktuk.unregister('test')
  actions.onFormChange('goal.userId', 'ana')
  // Typed in minutes; the stored value is 20 * 60 = 1200 seconds, the same as in the former goal.
  actions.onFormChange('goal.timeInSec', '20')
  actions.onFormChange('goal.periodId', 'half')
  // Plays a goal that is recorded although its answer gets lost. The sender sees a network error,
  // and the returned event is what the list will contain from then on. Waiting for loading to end
  // matters, since the next step presses the button again.
  const loseAnswer = async () => {
    const { request, body, refuse } = await next()
    expect(request).toContain('POST')
    refuse(new TypeError('Failed to fetch'))
    await expect.poll(() => getView().loading).toBe(false)
    return { ...(body as object), id: 'arrived', props: null }
  }
  return { actions, unmount, next, former, loseAnswer }
}

// After a lost answer, the next attempt first asks for the list of events. If the goal isn't in
// it, it is sent again; if it is, the one that arrived is corrected.
it('a goal whose answer was lost counts once, corrected or not', async () => {
  const { actions, next, former, loseAnswer } = await openGoal()
  actions.onDone()
  await loseAnswer()
  // The same player has scored in the same minute before, which is another goal.
  actions.onDone()
  ;(await next()).answer({ actions: [former] })
  // The list held just the former goal, so a second POST is expected, and its answer is lost as
  // well.
  const arrived = await loseAnswer()

  // Changed after sending, so the goal that arrived still names ana and has to be recognised by
  // what was sent, not by what the form holds now.
  actions.onFormChange('goal.userId', 'bea')
  actions.onDone()
  ;(await next()).answer({ actions: [former, arrived] })
  ;(await next()).answer({ actions: [former, arrived] })
  // The list has been asked for twice by now. A PUT with the id of the arrived goal, instead of a
  // third POST, is what keeps it from counting twice.
  const correction = await next()
  expect(correction.request).toContain('PUT')
  expect(correction.body).toMatchObject({ id: 'arrived', userId: 'bea', timeInSec: 1200 })
})

it('who gives up on a goal finds it in the list all the same, once it has arrived', async () => {
  const heard = vi.fn()
  PubSub.addListener('gameEvent', 'test', heard)
  const { actions, unmount, next, former, loseAnswer } = await openGoal()
  actions.onDone()
  const arrived = await loseAnswer()
  // Leaving after a lost answer sets off one more request for the list. The goal found there is
  // announced as if its answer had come, while the former goal isn't mistaken for it.
  unmount()
  ;(await next()).answer({ actions: [former, arrived] })
  await expect.poll(() => heard).toHaveBeenCalledWith({ gameId: 'E', event: arrived })
  PubSub.removeListener('gameEvent', 'test')
})
