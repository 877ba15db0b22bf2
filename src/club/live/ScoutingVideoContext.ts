import type { Broadcaster } from '#/api/services/scouting'
import type { EventVideoType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

type Id = string | null | undefined
type VideoType = EventVideoType | null | undefined

export type ScoutingVideoState = {
  currentFixtureId: string | null
  videoType: EventVideoType | null
  /** Null while there is nothing to play, empty when the service found it without an address. */
  videoUrl: string | null
  downloadUrl: string | null
  /** Null until they are loaded for the current game. */
  liveBroadcasters: Broadcaster[] | null
  broadcastersFixtureId: string | null
  currentBroadcasterId: string | null
}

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
  /** Asks the service to look whether there is a video by now. */
  onCheckFixtureVideo: (fixtureId: string) => EventVideoType | null
}

export type ScoutingVideoValue = StoreValue<ScoutingVideoState, ScoutingVideoActions>

/** The recorded or live game that is being watched. */
export const ScoutingVideoContext = createStoreContext<ScoutingVideoValue>()

export const useScoutingVideo = <Slice>(select: (video: ScoutingVideoValue) => Slice): Slice =>
  useStoreSlice(ScoutingVideoContext, select)
