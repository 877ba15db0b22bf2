import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import * as service from '#/api/services/scouting'
import { EventVideoType } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'
import type { ScoutingVideoActions, ScoutingVideoState } from './ScoutingVideoContext'

type Props = { dao: APIClient; connectedUserId: string | null; accountSubscriptionId: string | null }

/** The screens show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

const isMissing = (error: unknown) => {
  if (error instanceof NotFoundError) return null
  throw error
}

/** A file that can only be downloaded plays from there, too. */
const readRecording = (recording: { streamingUrl?: string | null; downloadUrl?: string | null } | null) => {
  const { streamingUrl, downloadUrl } = recording ?? {}
  return streamingUrl || !downloadUrl?.includes('.mp4') ? recording : { streamingUrl: downloadUrl, downloadUrl }
}

export const scoutingVideoConfig: StoreConfig<ScoutingVideoState, Props, ScoutingVideoActions> = {
  name: 'ScoutingVideoContext',
  getInitialState: () => ({
    currentFixtureId: null,
    videoType: null,
    videoUrl: null,
    downloadUrl: null,
    liveBroadcasters: null,
    broadcastersFixtureId: null,
    currentBroadcasterId: null,
  }),
  getOwner: ({ connectedUserId }) => [connectedUserId],
  actions: {
    onGetVideoUrl: {
      ...managed,
      preEffects: ({ s, args: [fixtureId, videoType, broadcasterId] }) => ({
        currentFixtureId: fixtureId ?? null,
        videoType: videoType ?? null,
        currentBroadcasterId: broadcasterId ?? null,
        videoUrl: null,
        downloadUrl: null,
        liveBroadcasters: s.broadcastersFixtureId === fixtureId ? s.liveBroadcasters : null,
      }),
      getPromise: async ({ s, a, args: [fixtureId, videoType, broadcasterId] }) => {
        if (!fixtureId) throw new Error('No fixtureId')
        const type = videoType ?? (await a.onGetVideoType(fixtureId)) ?? null
        if (type === EventVideoType.Recording) return (await a.onGetRecordedVideoUrl(fixtureId))?.streamingUrl ?? null
        if (type !== EventVideoType.Live) return null
        const broadcasters = s.liveBroadcasters ?? (await a.onGetLiveBroadcasters(fixtureId)) ?? []
        const broadcaster = broadcasters.find(({ id }) => id === broadcasterId) ?? broadcasters[0]
        return broadcaster ? ((await a.onGetLiveVideoUrl(broadcaster.id)) ?? null) : null
      },
    },

    onLazyGetVideoUrl: {
      ...managed,
      getPromise: async ({ s, a, args }) => {
        const [fixtureId, videoType = null, broadcasterId = null] = args
        const isCurrent =
          s.currentFixtureId === fixtureId &&
          (!videoType || s.videoType === videoType) &&
          (!broadcasterId || s.currentBroadcasterId === broadcasterId)
        return isCurrent && s.videoUrl ? s.videoUrl : ((await a.onGetVideoUrl(...args)) ?? null)
      },
    },

    onGetVideoType: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onGetCalendarFixtureDetails(p.dao, fixtureId)).fixture.videoType ?? null,
      effects: ({ res }) => ({ videoType: res }),
    },

    onGetRecordedVideoUrl: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        readRecording(
          await service.onGetRecordingVideoLink(p.dao, p.accountSubscriptionId, fixtureId).catch(isMissing),
        ),
      effects: ({ res }) => ({ videoUrl: res?.streamingUrl ?? null, downloadUrl: res?.downloadUrl ?? null }),
    },

    onGetLiveBroadcasters: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onGetFixtureLiveBroadcasters(p.dao, fixtureId).catch(isMissing))?.broadcasters ?? [],
      effects: ({ res, args: [fixtureId] }) => ({ liveBroadcasters: res, broadcastersFixtureId: fixtureId }),
    },

    onGetLiveVideoUrl: {
      ...managed,
      preEffects: ({ args: [currentBroadcasterId] }) => ({ currentBroadcasterId }),
      getPromise: async ({ p, args: [broadcasterId] }) =>
        (await service.onGetLiveVideoLink(p.dao, p.accountSubscriptionId, broadcasterId).catch(isMissing))?.videoLink ??
        null,
      effects: ({ res }) => ({ videoUrl: res }),
    },

    onCheckFixtureVideo: {
      ...managed,
      getPromise: async ({ p, args: [fixtureId] }) =>
        (await service.onCheckVideoStatus(p.dao, fixtureId).catch(isMissing))?.videoType ?? null,
    },
  },
}
