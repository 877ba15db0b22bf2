/*
 * Decides which display options of the grid apply, what their values are, and where they are kept.
 * Visibility follows from the kind of event and the account's configuration. Stored preferences
 * are laid over the defaults and then limited by that visibility, so an option that does not apply
 * is off whatever was saved. Reading and saving use the same key, which depends on the kind of
 * event.
 */
import { isEventScoutingEvent, isEventScoutingGame } from '#/club/questionnaires/isEventScoutingGame'
import type { EventInfo } from '#/navigation/routes'
import { userPreferences } from '#/session/PreferenceManager'
import type { AppConfiguration } from '#/session/profile/featureAccess'

export type GridDisplayOptions = {
  displayMode: string
  showNickname: boolean
  showScoutingStatus: boolean
  showPosition: boolean
  showPitch: boolean
  hidePlayerWithAnswer: boolean
  showAdditionalData: boolean
}
/** Which options mean something for an event and an account. */
export type VisibleDisplayOptions = Record<keyof GridDisplayOptions, boolean>

export const DEFAULT_QGRID_DISPLAY_OPTS: GridDisplayOptions = {
  displayMode: 'grid',
  showNickname: true,
  showScoutingStatus: true,
  showPosition: true,
  showPitch: false,
  hidePlayerWithAnswer: false,
  showAdditionalData: true,
}

type Event = Pick<EventInfo, 'type' | 'gameContext' | 'parent'>

export const computeVisibleDisplayOptions = (
  event: Event,
  { feature, scouting }: Pick<AppConfiguration, 'feature' | 'scouting'>,
): VisibleDisplayOptions => {
  const isGame = isEventScoutingGame(event)
  // A scouted game counts as scouting too, so the options tied to scouting hold for both kinds of
  // event.
  const isScouting = isGame || isEventScoutingEvent(event)
  const hasScouting = Boolean(feature.scouting)
  // The display mode and the answer filter apply to any event. The scouting status depends on its
  // own view permission rather than on the scouting feature, and the pitch needs an actual game.
  return {
    displayMode: true,
    hidePlayerWithAnswer: true,
    showNickname: hasScouting,
    showScoutingStatus: Boolean(scouting.view_status) && isScouting,
    showPosition: hasScouting && isScouting,
    showAdditionalData: hasScouting && isScouting,
    showPitch: hasScouting && isGame,
  }
}

export const computeDefaultDisplayOptions = (
  visible: VisibleDisplayOptions,
  stored?: Partial<GridDisplayOptions> | null,
): GridDisplayOptions => {
  // Stored values win over defaults, and keys absent from an older or partial record fall back to
  // the defaults. Spreading null adds nothing, so a first use yields the plain defaults.
  const { displayMode, ...options } = { ...DEFAULT_QGRID_DISPLAY_OPTS, ...stored }
  // A flag is on when it is both wanted and visible: a stored showPitch of true with
  // visible.showPitch false gives false. The display mode is a string and passes through unmasked.
  return {
    displayMode,
    showNickname: options.showNickname && visible.showNickname,
    showScoutingStatus: options.showScoutingStatus && visible.showScoutingStatus,
    showPosition: options.showPosition && visible.showPosition,
    showPitch: options.showPitch && visible.showPitch,
    hidePlayerWithAnswer: options.hidePlayerWithAnswer && visible.hidePlayerWithAnswer,
    showAdditionalData: options.showAdditionalData && visible.showAdditionalData,
  }
}

/**
 * Compares key by key over the defaults. If showNickname is true by default and false now, the
 * result is true; the identity of the objects does not matter.
 */
export const haveActiveOpts = (defaults: GridDisplayOptions, current: GridDisplayOptions) =>
  Object.entries(defaults).some(([key, value]) => current[key as keyof GridDisplayOptions] !== value)

/**
 * Scouted games, scouting events and other events each have their own key, so a choice made for
 * one kind does not alter another. The game check comes first and settles the key before the event
 * check runs.
 */
const getPreferenceKey = (event: Event) => {
  const key = 'mobile.app.questionnaire.grid.display_options'
  if (isEventScoutingGame(event)) return `${key}.gamev2`
  return isEventScoutingEvent(event) ? `${key}.scout_event` : key
}

export const readDisplayOptions = (event: Event) =>
  userPreferences.get<Partial<GridDisplayOptions> | null>(getPreferenceKey(event))
export const saveDisplayOptions = (event: Event, options: GridDisplayOptions) =>
  userPreferences.set(getPreferenceKey(event), options)
