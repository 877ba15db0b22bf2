/*
 * Runs the video store without a component, against a test client that records requests and leaves
 * the answers to the test. That gives each test control over the order in which answers arrive,
 * which is where a store of this kind can go wrong. The tests cover overtaken requests,
 * broadcasters, expired addresses, the lists of today and the return to the app.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { EventVideoType } from '#/model/enums'
import { createStore } from '#/store/engine'
import { scoutingVideoConfig } from './scoutingVideoStore'

/**
 * The timer fires after the promise callbacks that are already waiting, so the store has dealt
 * with an answer by the time this resolves.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Builds a fresh store and client for one test, so nothing that was loaded or left pending leaks
 * into the next.
 */
const open = () => {
  const { dao, sent } = createTestClient()
  const props = { dao, connectedUserId: 'scout', accountSubscriptionId: 'acc', isActive: true }
  const { actions, getView, setProps, runWatches } = createStore(scoutingVideoConfig, props)
  // Passes the complete props again with only `isActive` changed, then runs the watches by hand,
  // because no component does it here.
  const setActive = (isActive: boolean) => {
    setProps({ ...props, isActive })
    runWatches()
  }
  /** The oldest request whose address ends like this. */
  const take = async (end: string) => {
    // A request may be sent only after some promise steps, so looking at once could miss it.
    await settle()
    const index = sent.findIndex(({ request }) => request.endsWith(end))
    if (index < 0) throw new Error(`Nobody asked for ${end}`)
    // Taking the request out of the list lets a second one to the same address be found later.
    return sent.splice(index, 1)[0]
  }
  const answer = async (end: string, result: unknown) => {
    // Use `take` alone where an answer has to be held back, and `answer` where it may come
    // straight away.
    const request = await take(end)
    request.answer(result)
    await settle()
  }
  return { actions, getView, setActive, take, answer }
}

// Gives back the real clock even when the test that replaced it fails.
afterEach(() => vi.useRealTimers())

const { Recording, Live } = EventVideoType
const first = { id: 'b-1', name: 'Club TV' }
const second = { id: 'b-2', name: 'Stand Cam' }

test('what arrives late for a game that was left never plays in the next one', async () => {
  const { actions, getView, take, answer } = open()
  actions.onGetVideoUrl('slow', Recording)
  // Held without an answer until the end, to arrive after the newest game already plays.
  const slowRecording = await take('/slow/with-key')
  actions.onGetVideoUrl('live')
  const slowType = await take('/fixture/live')
  actions.onGetVideoUrl('quick', Live)
  // The type of the abandoned game arrives after `quick` was chosen. Its chain still goes on to
  // ask for broadcasters and a link, and both are answered below, the link even before the one of
  // `quick`.
  slowType.answer({ fixture: { videoType: Live } })
  await answer('/quick/live', { broadcasters: [first] })
  await answer('/live/live', { broadcasters: [second] })
  await answer('/lives/b-2/link', { videoLink: 'https://other' })
  await answer('/lives/b-1/link', { videoLink: 'https://quick' })
  slowRecording.answer({ streamingUrl: 'https://slow' })
  await settle()
  // The fields are checked together, since a late answer could replace just one of them and leave
  // a mix of two games.
  expect(getView().state).toMatchObject({
    currentFixtureId: 'quick',
    videoType: Live,
    videoUrl: 'https://quick',
    currentBroadcasterId: 'b-1',
    liveBroadcasters: [first],
  })
})

test('of two broadcasters chosen quickly, the last one is shown', async () => {
  const { actions, getView, take, answer } = open()
  actions.onGetVideoUrl('game', Live)
  await answer('/game/live', { broadcasters: [first, second] })
  // No broadcaster was named, so the first one is asked for; its answer is kept back.
  const slow = await take('/lives/b-1/link')
  // The broadcasters of this game are known by now, so the link is the next request and the list
  // isn't loaded again.
  actions.onLazyGetVideoUrl('game', Live, 'b-2')
  await answer('/lives/b-2/link', { videoLink: 'https://second' })
  // Arrives last on purpose: the last choice has to win, not the last answer.
  slow.answer({ videoLink: 'https://first' })
  await settle()
  expect(getView().state).toMatchObject({ videoUrl: 'https://second', currentBroadcasterId: 'b-2' })
})

test('a live whose broadcasters come late can be watched once they are there', async () => {
  const { actions, getView, answer } = open()
  const early = actions.onLazyGetVideoUrl('game', Live)
  await answer('/game/live', { broadcasters: [] })
  // No broadcaster means nothing to play, which is null and not an error.
  expect(await early).toBeNull()
  // The same lazy call has to ask again, so an empty list must not count as an answer worth
  // keeping.
  const later = actions.onLazyGetVideoUrl('game', Live)
  await answer('/game/live', { broadcasters: [first] })
  await answer('/lives/b-1/link', { videoLink: 'https://live' })
  expect(await later).toBe('https://live')
  expect(getView().state.videoUrl).toBe('https://live')
})

test("today's lives are loaded once, and a live's own broadcasters spare a request", async () => {
  const { actions, getView, take, answer } = open()
  const live = { id: '12', name: 'League', order: 1, date: new Date().toISOString() }
  actions.onLazyGetLiveList()
  const lists = await take('')
  expect(lists.request).toContain('/lives?')
  lists.answer({ runnings: [live], upcomings: [] })
  await settle()
  // Nothing is answered here, so this can only resolve from the lists that are already held.
  expect(await actions.onLazyGetLiveList()).toEqual({ runnings: [live], upcomings: [] })
  actions.onSetBroadcasters('game', [first, second])
  // The link is the first request to be answered, without one for the broadcasters, because they
  // were handed over the line before.
  actions.onGetVideoUrl('game', Live, 'b-1')
  await answer('/lives/b-1/link', { videoLink: 'https://first' })
  actions.onChangeBroadcaster('b-2')
  const next = await take('/lives/b-2/link')
  // The choice shows at once, while the address remains that of `b-1` until the new link arrives,
  // so the picture isn't interrupted.
  expect(getView().state).toMatchObject({ videoUrl: 'https://first', currentBroadcasterId: 'b-2' })
  next.answer({ videoLink: 'https://second' })
  await settle()
  expect(getView().state.videoUrl).toBe('https://second')
})

test('an address that failed is asked for again, and only one of the web is played', async () => {
  const { actions, getView, answer } = open()
  actions.onGetVideoUrl('game', Recording)
  await answer('/game/with-key', { streamingUrl: 'https://old' })
  // Not the address that is playing, so it must not discard the one that is; the lazy call below
  // still resolves without a request.
  actions.onFailVideoUrl('https://another')
  expect(await actions.onLazyGetVideoUrl('game', Recording)).toBe('https://old')
  actions.onFailVideoUrl('https://old')
  // After the failure of the current address the same call does send a request, which the next
  // line answers.
  actions.onLazyGetVideoUrl('game', Recording)
  // An address with the `file` scheme must not reach the player, even when the service sends it.
  await answer('/game/with-key', { streamingUrl: 'file:///secret' })
  expect(getView().state).toMatchObject({ videoUrl: '', hasVideoFailed: false })
})

test('the recordings beside a game are forgotten with it', async () => {
  const { actions, getView } = open()
  const recorded = { id: 'other', videoType: Recording }
  // The second one is a live and not a recording, so only the first is expected to be kept.
  actions.onRecordingFixtures('game', [recorded, { id: 'third', videoType: Live }])
  actions.onGetVideoUrl('game', Recording)
  // Handed over before the game was opened, and still there afterwards, because both calls name
  // the same game.
  expect(getView().state.recordingFixtures).toEqual([recorded])
  actions.onGetVideoUrl('next', Recording)
  // Cleared as soon as another game is chosen, without waiting for its address.
  expect(getView().state.recordingFixtures).toBeNull()
})

test('whoever comes back hours later finds the games that are live by then', async () => {
  // Only `Date` is replaced, because `settle` relies on a real `setTimeout`. Months count from 0,
  // so this is 2 May 2026, a Saturday, at 20:00.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 2, 20) })
  const { actions, getView, setActive, take } = open()
  const answerLives = async (id: string) => {
    // Dated by the faked clock, so the game belongs to the day on which it is answered.
    const date = new Date().toISOString()
    ;(await take('')).answer({ runnings: [{ id, name: id, order: 1, date }] })
    await settle()
    return getView().state.liveRunnings.map((live) => live.id)
  }
  actions.onLazyGetLiveList()
  expect(await answerLives('saturday')).toEqual(['saturday'])
  setActive(false)
  vi.setSystemTime(new Date(2026, 4, 3, 16))
  // Twenty hours later, becoming active is enough to send the request that the next line answers;
  // no action is called for it.
  setActive(true)
  expect(await answerLives('sunday')).toEqual(['sunday'])
})
