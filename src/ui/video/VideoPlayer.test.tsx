/*
 * Runs the player in a real browser and checks three things: that visibility starts and pauses
 * playback, which message covers a missing picture, and how a receiver is offered the video and
 * controlled. Local playback uses a sound file built in memory. Casting is simulated by spies on
 * `casting` and a client whose calls are recorded, and the spies are undone after each test.
 */
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { type CastMediaStatus, type CastSession, type CastState, casting } from '#/platform/casting'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { onLoadGoogleCastMedia } from './onLoadGoogleCastMedia'
import { VideoPlayer } from './VideoPlayer'

const sampleRate = 8000

/** Ten seconds of silence, which a browser plays like any video. */
const createSilence = () => {
  // One unsigned byte per sample, for which 128 is the middle and so silence: 10 * 8000 gives
  // 80000 bytes.
  const samples = new Uint8Array(10 * sampleRate).fill(128)
  const words = (...values: number[]) => new Uint32Array(values)
  // PCM with one channel, then samples and bytes per second, equal because a sample is one byte,
  // then bytes per sample and bits per sample. That makes 4 + 8 + 4 = 16 bytes, the length
  // announced before it.
  const format = [new Uint16Array([1, 1]), words(sampleRate, sampleRate), new Uint16Array([1, 8])]
  // The first length counts all that follows it: the header's 44 bytes less the 8 up to there,
  // plus the samples, here 80036.
  const parts = ['RIFF', words(36 + samples.length), 'WAVEfmt ', words(16), ...format, 'data', words(samples.length)]
  return URL.createObjectURL(new Blob([...parts, samples], { type: 'audio/wav' }))
}

test('a video plays while it is visible', async () => {
  const source = createSilence()
  const Page = () => {
    // Starts hidden, so the first check shows that autoplay alone does not start a hidden video.
    const [isVisible, setIsVisible] = useState(false)
    return (
      <>
        <Button onPress={() => setIsVisible(!isVisible)}>Turn the page</Button>
        <VideoPlayer sourceUri={source} isVisible={isVisible} videoHeight={200} enabledAutoPlay />
      </>
    )
  }
  const screen = await render(<Page />)
  // Gives undefined when there is no video element, so both the true and the false checks also
  // require one.
  const isPaused = () => screen.container.querySelector('video')?.paused
  expect(isPaused()).toBe(true)
  await screen.getByRole('button').click()
  // Playback starts and stops some time after the press, hence the polling.
  await expect.poll(isPaused).toBe(false)
  await screen.getByRole('button').click()
  await expect.poll(isPaused).toBe(true)
})

test('says why there is no picture, unless the caller does', async () => {
  const onError = vi.fn()
  // Nothing is expected to answer at this port, so loading fails without a network.
  const source = 'http://localhost:1/none.mp4'
  const screen = await render(<VideoPlayer sourceUri={source} videoHeight={200} onError={onError} />)
  const failure = screen.getByText('An error occurred while loading the video')
  await expect.element(failure).toBeVisible()
  expect(onError).toHaveBeenCalledOnce()
  const renderOverlay = () => <Typography color="white">Try again later</Typography>
  // The source stays the same and remains failed, so only the caller's overlay can make the
  // message go away.
  await screen.rerender(<VideoPlayer sourceUri={source} videoHeight={200} renderOverlay={renderOverlay} />)
  await expect.element(screen.getByText('Try again later')).toBeVisible()
  await expect.element(failure).not.toBeInTheDocument()
  await screen.rerender(<VideoPlayer videoHeight={200} />)
  await expect.element(screen.getByText('No video available')).toBeVisible()
  await expect.element(failure).not.toBeInTheDocument()
})

/**
 * `getMediaStatus` differs from case to case; the mocked functions record their calls for the
 * checks.
 */
const createClient = (getMediaStatus: () => Promise<CastMediaStatus | null>) => ({
  getMediaStatus,
  loadMedia: vi.fn(async () => undefined),
  play: vi.fn(async () => undefined),
  pause: vi.fn(async () => undefined),
  onMediaStatusUpdated: () => ({ remove: () => undefined }),
})

// Otherwise a state or session simulated in one test would still be reported in the next.
afterEach(() => {
  vi.restoreAllMocks()
})

/**
 * Returns a function rather than a promise, so it can serve as `getMediaStatus` and answer each
 * time it is asked.
 */
const getStatus = (playerState: CastMediaStatus['playerState'], contentId?: string) => async () => ({
  playerState,
  mediaInfo: { contentId, metadata: { title: 'Northbridge - Lakeside' } },
})
const fail = async () => {
  throw new Error('no answer')
}
const contentUrl = 'https://club.example/game.mp4'
const contentType = 'video/mp4'
const game = { contentUrl, contentId: 'game', contentType }

type Media = { contentUrl?: string; contentId?: string; contentType?: string }

// Each row holds a name, the cast state, the receiver's answer about its status, the video
// offered, and whether it must be loaded. Where neither side has an id, the two absent ids must
// not pass for the same video, so it is loaded.
test.each<[string, CastState, () => Promise<CastMediaStatus>, Media, boolean]>([
  ['another video plays', 'connected', getStatus('playing', 'other'), game, true],
  ['the same video plays', 'connected', getStatus('playing', 'game'), game, false],
  ['the same video is paused', 'connected', getStatus('paused', 'game'), game, false],
  ['the same video has ended', 'connected', getStatus('idle', 'game'), game, true],
  ['videos without an id', 'connected', getStatus('playing'), { contentUrl, contentType }, true],
  ['the receiver tells no status', 'connected', fail, game, true],
  ['no address', 'connected', getStatus('idle'), { contentId: 'game', contentType }, false],
  ['no content type', 'connected', getStatus('idle'), { contentUrl, contentId: 'game' }, false],
  ['not connected yet', 'connecting', getStatus('idle'), game, false],
])('whether the receiver is given the video: %s', async (_name, state, status, media, isGiven) => {
  vi.spyOn(casting, 'getState').mockResolvedValue(state)
  const client = createClient(status)
  // Loading is made to fail in every row: the call is recorded all the same, and the await below
  // would throw if the failure got through.
  client.loadMedia.mockImplementation(fail)
  await onLoadGoogleCastMedia(client, media.contentUrl, media.contentId, media.contentType)
  // `toEqual` disregards undefined properties, so a missing `contentId` matches the row that has
  // none.
  expect(client.loadMedia.mock.calls).toEqual(isGiven ? [[{ mediaInfo: media }]] : [])
})

test('a connected receiver takes over, and is controlled from here', async () => {
  const client = createClient(getStatus('playing', 'other'))
  const session: CastSession = { client, getCastDevice: async () => ({ friendlyName: 'Dressing room' }) }
  // Reports its value at once and hands back an unfollow function, as the wrapper's effect
  // expects. The session is one and the same object at each report, so it does not set off another
  // offer.
  const follow =
    <T,>(value: T) =>
    (report: (value: T) => void) => {
      report(value)
      return () => undefined
    }
  vi.spyOn(casting, 'isAvailable').mockReturnValue(true)
  vi.spyOn(casting, 'getState').mockResolvedValue('connected')
  vi.spyOn(casting, 'followState').mockImplementation(follow<CastState | null>('connected'))
  vi.spyOn(casting, 'followSession').mockImplementation(follow<CastSession | null>(session))
  const screen = await render(
    <VideoPlayer
      sourceUri={contentUrl}
      contentType={contentType}
      googleCastContentId="game"
      videoHeight={300}
      enabledGoogleCast
    />,
  )
  await expect.element(screen.getByText('Casting on Dressing room')).toBeVisible()
  await expect.element(screen.getByText('Northbridge - Lakeside')).toBeVisible()
  await screen.getByRole('button', { name: 'Pause' }).click()
  expect(client.pause).toHaveBeenCalledOnce()
  // The receiver keeps answering that it plays 'other', so a repeated offer would show up here as
  // a second load.
  expect(client.loadMedia.mock.calls).toEqual([[{ mediaInfo: game }]])
})
