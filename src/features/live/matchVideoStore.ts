/*
 * Keeps the state behind the video of one game: whether it is hidden, which type it has and
 * whether a lookup came to nothing. On mount it reads the user's stored choice and requests the
 * address, and a new type from outside requests it again. A check by the user asks for the type
 * first and then for the address. The address itself isn't kept here but in the context that
 * supplies the two fetching functions.
 */
import type { ScoutingVideoValue } from '#/club/live/ScoutingVideoContext'
import { translateScouting } from '#/i18n/toolkit'
import { EventVideoType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { notifyInfo } from '#/navigation/toasts'
import { keyValueStore } from '#/platform/keyValueStore'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'

export type MatchVideoState = {
  /** Only the control row is shown. */
  videoHide: boolean
  /** The user had it looked up, and there is none. */
  hasNoVideoChecked: boolean
  /**
   * Set once the user has had the type checked, and cleared when a new type comes in. Only while
   * it is set does an empty address count as proof that there is no video.
   */
  hasCheckVideoType: boolean
  currentVideoType: EventVideoType | null
}
type Props = {
  gameFixtureId: string
  videoType?: string | null
  /** Shown whatever the user chose before. */
  forceDisplayVideo?: boolean
} & Pick<ScoutingVideoValue, 'onLazyGetVideoUrl' | 'onCheckFixtureVideo'>
export type MatchVideoActions = {
  onReadVideoHide: () => boolean
  onSetVideoHide: (isHidden: boolean) => void
  /**
   * Undefined means that the answer no longer concerns this game, while null or an empty text
   * means that there is no address.
   */
  onGetVideoUrl: (broadcasterId?: string | null) => string | null | undefined
  onCheckVideoStatus: () => EventVideoType | null
}

/**
 * One key for all games, so hiding the video of one game hides the next one as well.
 */
const HIDE_KEY = 'scoutingGameVideoHide'

/** One that can be watched now. */
export const isValidVideoType = (type: Maybe<string>): type is EventVideoType =>
  type === EventVideoType.Recording || type === EventVideoType.Live

const toValidVideoType = (type: Maybe<string>) => (isValidVideoType(type) ? type : null)

/**
 * Relies on running after the effects, which set the flag it reads.
 */
const tellWhenMissing = ({ s }: { s: MatchVideoState }) =>
  s.hasNoVideoChecked && notifyInfo(translateScouting('game.no_videos_found'))

export const configScoutingGameHeader: StoreConfig<MatchVideoState, Props, MatchVideoActions> = {
  name: 'ScoutingGameHeader',
  // Starts hidden unless forced, so the video doesn't flash up before the stored choice has been
  // read.
  getInitialState: ({ videoType, forceDisplayVideo }) => ({
    videoHide: !forceDisplayVideo,
    hasNoVideoChecked: false,
    hasCheckVideoType: false,
    currentVideoType: toValidVideoType(videoType),
  }),
  onMount: ({ p, a }) => {
    // Reading the stored choice would overwrite the forced display.
    if (!p.forceDisplayVideo) a.onReadVideoHide()
    a.onGetVideoUrl()
  },
  onPropsChange: {
    getDeps: ({ videoType }) => [videoType],
    // Clears the earlier check, so an empty address for the new type leaves the controls in place
    // instead of removing them.
    effects: ({ p }) => ({ currentVideoType: toValidVideoType(p.videoType), hasCheckVideoType: false }),
    sideEffects: ({ a }) => a.onGetVideoUrl(),
  },
  actions: {
    onReadVideoHide: {
      isErrorManaged: true,
      // A failed read counts as hidden. Otherwise only the text "true" hides the video.
      getPromise: () =>
        keyValueStore.read(HIDE_KEY).then(
          (text) => text === 'true',
          () => true,
        ),
      effects: ({ res }) => ({ videoHide: res }),
    },

    onSetVideoHide: {
      effects: ({ args: [videoHide] }) => ({ videoHide }),
      // A failed write is ignored: the choice still holds for this game but is not remembered.
      sideEffects: ({ args: [videoHide] }) => keyValueStore.write(HIDE_KEY, String(videoHide)).catch(noOp),
    },

    onGetVideoUrl: {
      isErrorManaged: true,
      // Passes the type as it is now, so a check has to store its result before it calls this.
      getPromise: ({ s, p, args: [broadcasterId] }) =>
        p.onLazyGetVideoUrl(p.gameFixtureId, s.currentVideoType, broadcasterId),
      // Another game's video, opened meanwhile, says nothing about this one.
      effects: ({ s, res }) => ({ hasNoVideoChecked: res !== undefined && !res && s.hasCheckVideoType }),
      sideEffects: tellWhenMissing,
    },

    onCheckVideoStatus: {
      getErrorMessage: () => translateScouting('game.error_checking_video'),
      // A type that can't be watched now becomes null and is treated as no video.
      getPromise: async ({ p }) => toValidVideoType(await p.onCheckFixtureVideo(p.gameFixtureId)),
      // With a live found, the type becomes Live and the request for the address follows. If that
      // comes back empty, the flag set here turns it into "no video". With null, that is settled
      // at once.
      effects: ({ res }) => ({ currentVideoType: res, hasCheckVideoType: true, hasNoVideoChecked: !res }),
      sideEffects: ({ s, a, res }) => (res ? a.onGetVideoUrl() : tellWhenMissing({ s })),
    },
  },
}
