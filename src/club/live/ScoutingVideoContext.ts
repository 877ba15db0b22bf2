import type { Broadcaster } from '#/api/services/scouting'
import type { EventVideoType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { Live } from './lives'

type Id = string | null | undefined
type VideoType = EventVideoType | null | undefined

type RecordedFixture = { id: string; videoType?: EventVideoType | null }

export type ScoutingVideoState = {
  currentFixtureId: string | null
  videoType: EventVideoType | null
  /** Null while there is nothing to play, empty when the service found it without an address. */
  videoUrl: string | null
  downloadUrl: string | null
  /** The player couldn't play the address. */
  hasVideoFailed: boolean
  /** Null until they are loaded for the current game. */
  liveBroadcasters: Broadcaster[] | null
  broadcastersFixtureId: string | null
  currentBroadcasterId: string | null
  /** What can be watched beside the current game; null for another game's. */
  recordingFixtures: RecordedFixture[] | null
  recordingFixturesFixtureId: string | null
  liveRunnings: Live[]
  liveUpcomings: Live[]
  /** In milliseconds; null until the lists are loaded. */
  lastLiveListTime: number | null
}

export type LiveLists = { runnings: Live[]; upcomings: Live[] }

/** Undefined when a newer request has taken its place. */
type VideoUrl = string | null | undefined

/** All reject on failure. What doesn't exist is null. */
export type ScoutingVideoActions = {
  /** Without a type it asks which one there is; without a known broadcaster it takes the first. */
  onGetVideoUrl: (fixtureId: Id, videoType?: VideoType, broadcasterId?: Id) => VideoUrl
  /** Answers from what it holds when nothing is different. */
  onLazyGetVideoUrl: (fixtureId: Id, videoType?: VideoType, broadcasterId?: Id) => VideoUrl
  onGetVideoType: (fixtureId: string) => EventVideoType | null
  onGetRecordedVideoUrl: (fixtureId: string) => { streamingUrl?: string | null; downloadUrl?: string | null } | null
  onGetLiveBroadcasters: (fixtureId: string) => Broadcaster[]
  onGetLiveVideoUrl: (broadcasterId: string) => string | null
  /** The old stream goes on until the new one is there. A failure stays in `errorMap`. */
  onChangeBroadcaster: (broadcasterId: string) => VideoUrl
  /** What a list of lives knows already isn't asked for again. */
  onSetBroadcasters: (fixtureId: string, broadcasters: Broadcaster[]) => void
  /** Keeps those that have a recording. */
  onRecordingFixtures: (fixtureId: string, fixtures: RecordedFixture[]) => void
  /** Addresses run out, so the next request asks for a new one. */
  onFailVideoUrl: (videoUrl: string) => void
  /** Today's. */
  onGetLiveList: () => LiveLists
  onLazyGetLiveList: () => LiveLists | undefined
  /** Asks the service to look whether there is a video by now. */
  onCheckFixtureVideo: (fixtureId: string) => EventVideoType | null
}

export type ScoutingVideoValue = StoreValue<ScoutingVideoState, ScoutingVideoActions>

/** The recorded or live game that is being watched. */
export const ScoutingVideoContext = createStoreContext<ScoutingVideoValue>()

export const useScoutingVideo = <Slice>(select: (video: ScoutingVideoValue) => Slice): Slice =>
  useStoreSlice(ScoutingVideoContext, select)
