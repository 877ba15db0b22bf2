/*
 * Finds the address of a game's video, recorded or live, and keeps the list of today's live games.
 * onGetVideoUrl first records which game is wanted, then works out its video type and hands over
 * to the recorded or the live action. Those actions write the address into the state themselves,
 * and only while their game or broadcaster is still the current one, so a late answer can't
 * replace a newer choice. The live list is separate: it has its own age, and is asked for again
 * when it is old and the app is in the foreground.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import type { Broadcaster } from '#/api/services/scouting'
import * as service from '#/api/services/scouting'
import { EventVideoType } from '#/model/enums'
import { isWebAddress } from '#/model/isWebAddress'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { filterLiveToKeepTodayLives, type Live } from './lives'
import type { ScoutingVideoActions, ScoutingVideoState } from './ScoutingVideoContext'

type Props = {
  dao: APIClient
  connectedUserId: string | null
  accountSubscriptionId: string | null
  /** The app is in the foreground. */
  isActive: boolean
}

/** The screens show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }
/** Whoever opens the next game doesn't wait for the last one, nor meet its failure. */
const latest = { ...managed, conflictPolicy: ConflictPolicy.KEEP_LAST }

/** Games begin and end all the time. */
const LIVE_LIST_LIFE_IN_MS = 10 * 60_000

/**
 * Null means that no list has come yet, which doesn't count as old, so a return to the foreground
 * never causes the first load. A list that came at 12:00:00 is still fresh at 12:10:00 sharp and
 * old just after.
 */
const isLiveListOld = ({ lastLiveListTime }: ScoutingVideoState) =>
  lastLiveListTime !== null && Date.now() - lastLiveListTime > LIVE_LIST_LIFE_IN_MS

type Address = string | null | undefined

/** Nothing else goes to a player or a receiver. */
const toPlayable = (address: Address) => (isWebAddress(address) ? address : null)

/** A file that can only be downloaded plays from there, too. */
const readRecording = (recording: { streamingUrl?: Address; downloadUrl?: Address } | null) => {
  const { streamingUrl, downloadUrl } = recording ?? {}
  // The test looks anywhere in the address, so "clip.mp4?x=1" counts as well as "clip.mp4". Other
  // download addresses leave nothing to play.
  const address = streamingUrl || (downloadUrl?.includes('.mp4') ? downloadUrl : null)
  // A missing recording stays null, which differs from a recording without a playable address.
  return recording && { streamingUrl: toPlayable(address), downloadUrl }
}

const has = (broadcasters: Broadcaster[] | null, broadcasterId: string | null | undefined) =>
  Boolean(broadcasters?.some(({ id }) => id === broadcasterId))

export const scoutingVideoConfig: StoreConfig<ScoutingVideoState, Props, ScoutingVideoActions> = {
  name: 'ScoutingVideoContext',
  getInitialState: () => ({
    currentFixtureId: null,
    videoType: null,
    videoUrl: null,
    downloadUrl: null,
    hasVideoFailed: false,
    liveBroadcasters: null,
    broadcastersFixtureId: null,
    currentBroadcasterId: null,
    recordingFixtures: [],
    recordingFixturesFixtureId: null,
    liveRunnings: [],
    liveUpcomings: [],
    lastLiveListTime: null,
  }),
  getOwner: ({ connectedUserId, accountSubscriptionId }) => [connectedUserId, accountSubscriptionId],
  onPropsChange: {
    getDeps: ({ isActive }) => [isActive],
    // Runs when isActive changes, but going to the background asks for nothing.
    sideEffects: ({ s, p, a }) => p.isActive && isLiveListOld(s) && a.onGetLiveList(),
  },
  actions: {
    onGetVideoUrl: {
      ...latest,
      // The game is noted before any request, because the effects of the actions called below
      // compare their own game with currentFixtureId. The old address goes at once, while
      // broadcasters and recordings stay if they were fetched for this same game.
      preEffects: ({ s, args: [fixtureId, videoType, broadcasterId] }) => ({
        currentFixtureId: fixtureId ?? null,
        videoType: videoType ?? null,
        currentBroadcasterId: broadcasterId ?? null,
        videoUrl: null,
        downloadUrl: null,
        hasVideoFailed: false,
        liveBroadcasters: s.broadcastersFixtureId === fixtureId ? s.liveBroadcasters : null,
        recordingFixtures: s.recordingFixturesFixtureId === fixtureId ? s.recordingFixtures : null,
      }),
      getPromise: async ({ s, a, args: [fixtureId, videoType, broadcasterId] }) => {
        if (!fixtureId) throw new Error('No fixtureId')
        // A type given by the caller saves a request.
        const type = videoType ?? (await a.onGetVideoType(fixtureId))
        if (!type) return null
        if (type === EventVideoType.Recording) return (await a.onGetRecordedVideoUrl(fixtureId))?.streamingUrl ?? null
        if (type !== EventVideoType.Live) throw new Error('Invalid video type')
        // A broadcaster already listed for the game needs no new list.
        if (broadcasterId && has(s.liveBroadcasters, broadcasterId)) return a.onGetLiveVideoUrl(broadcasterId)
        // Broadcasters may have come since they were last asked for.
        const broadcasters = (await a.onGetLiveBroadcasters(fixtureId)) ?? []
        // Without the wanted broadcaster the first one is taken: asking for "b" among "a" and "c"
        // gives "a". The new list has to be in the state by now, since onGetLiveVideoUrl makes a
        // broadcaster current only if it finds it there.
        const broadcaster = broadcasters.find(({ id }) => id === broadcasterId) ?? broadcasters[0]
        return broadcaster ? a.onGetLiveVideoUrl(broadcaster.id) : null
      },
    },

    onLazyGetVideoUrl: {
      ...latest,
      getPromise: async ({ s, a, args }) => {
        // The defaults match the nulls that onGetVideoUrl stores for left-out arguments; undefined
        // would never equal them.
        const [fixtureId, videoType = null, broadcasterId = null] = args
        const isCurrent =
          s.currentFixtureId === fixtureId && s.videoType === videoType && s.currentBroadcasterId === broadcasterId
        // An address that failed to play is asked for again, even if nothing else has changed.
        return isCurrent && s.videoUrl && !s.hasVideoFailed ? s.videoUrl : a.onGetVideoUrl(...args)
      },
    },

    onGetVideoType: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onGetCalendarFixtureDetails(p.dao, fixtureId)).fixture.videoType ?? null,
      // The type is kept only for the game still open, but the caller gets it in either case.
      effects: ({ s, res, args: [fixtureId] }) => (s.currentFixtureId === fixtureId ? { videoType: res } : null),
    },

    onGetRecordedVideoUrl: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        readRecording(
          await service.onGetRecordingVideoLink(p.dao, p.accountSubscriptionId, fixtureId).catch(ignoreNotFound),
        ),
      effects: ({ s, res, args: [fixtureId] }) =>
        s.currentFixtureId === fixtureId
          ? { videoUrl: res?.streamingUrl ?? '', downloadUrl: res?.downloadUrl ?? null }
          : null,
    },

    onGetLiveBroadcasters: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onGetFixtureLiveBroadcasters(p.dao, fixtureId).catch(ignoreNotFound))?.broadcasters ?? [],
      // The list is stored along with its game, so that onGetVideoUrl can tell later whether it
      // may be kept.
      effects: ({ s, res, args: [fixtureId] }) =>
        s.currentFixtureId === fixtureId ? { liveBroadcasters: res, broadcastersFixtureId: fixtureId } : null,
    },

    onGetLiveVideoUrl: {
      ...managed,
      // One of a game that was left meanwhile changes nothing.
      preEffects: ({ s, args: [broadcasterId] }) =>
        has(s.liveBroadcasters, broadcasterId) ? { currentBroadcasterId: broadcasterId } : null,
      getPromise: async ({ p, args: [broadcasterId] }) => {
        const link = await service
          .onGetLiveVideoLink(p.dao, p.accountSubscriptionId, broadcasterId)
          .catch(ignoreNotFound)
        return link && (toPlayable(link.videoLink) ?? '')
      },
      // After a switch from "a" to "b", a late answer for "a" is dropped. A new address also ends
      // the failure of the one before.
      effects: ({ s, res, args: [broadcasterId] }) =>
        s.currentBroadcasterId === broadcasterId ? { videoUrl: res, hasVideoFailed: false } : null,
    },

    onChangeBroadcaster: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ a, args: [broadcasterId] }) => a.onGetLiveVideoUrl(broadcasterId),
    },

    onSetBroadcasters: {
      // The list may be of any game, as onGetVideoUrl drops it when another one is opened.
      effects: ({ args: [broadcastersFixtureId, liveBroadcasters] }) => ({ broadcastersFixtureId, liveBroadcasters }),
    },

    onRecordingFixtures: {
      effects: ({ args: [recordingFixturesFixtureId, fixtures] }) => ({
        recordingFixturesFixtureId,
        recordingFixtures: fixtures.filter(({ videoType }) => videoType === EventVideoType.Recording),
      }),
    },

    onFailVideoUrl: {
      // A player may report an address that has been replaced meanwhile, and that mustn't mark the
      // new one as failed.
      effects: ({ s, args: [videoUrl] }) => (s.videoUrl === videoUrl ? { hasVideoFailed: true } : null),
    },

    onGetLiveList: {
      ...latest,
      getPromise: async ({ p }) => {
        const now = dayjs()
        // At 15:00 local time the request covers 11:00 today until 03:59:59.999 tomorrow, so games
        // that cross midnight are in the answer before the filter sees them.
        const startDate = now.subtract(4, 'hour').toISOString()
        const endDate = now.endOf('day').add(4, 'hour').toISOString()
        const lives = await service
          .onGetVideoLives<Live>(p.dao, p.accountSubscriptionId, startDate, endDate)
          .catch(ignoreNotFound)
        return {
          runnings: filterLiveToKeepTodayLives(lives?.runnings),
          upcomings: filterLiveToKeepTodayLives(lives?.upcomings),
        }
      },
      // The age counts from the arrival of the answer, and an empty answer sets it too.
      effects: ({ res }) => ({
        liveRunnings: res.runnings,
        liveUpcomings: res.upcomings,
        lastLiveListTime: Date.now(),
      }),
    },

    onLazyGetLiveList: {
      ...latest,
      // Two empty lists are never reused, however recent they are.
      getPromise: async ({ s, a }) =>
        (s.liveRunnings.length || s.liveUpcomings.length) && !isLiveListOld(s)
          ? { runnings: s.liveRunnings, upcomings: s.liveUpcomings }
          : a.onGetLiveList(),
    },

    onCheckFixtureVideo: {
      ...managed,
      // Has no effects, so checking one game leaves the video of the open one alone.
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onCheckVideoStatus(p.dao, fixtureId).catch(ignoreNotFound))?.videoType ?? null,
    },
  },
}
