/*
 * Decides which choices the assignment form offers and which of its fields are worth showing. The
 * functions are pure: they read the loaded game, the event and the options, and the optional now
 * is there so that a caller can fix the time.
 */
import dayjs, { type ConfigType } from 'dayjs'
import type { GameV2 } from '#/club/games/gameRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { translateScoutingEventLevel } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameContext, PlayersAssignmentMode, ScoutingEventLevel } from '#/model/enums'
import { computeShowToggleAllPlayerStatus } from './observedPlayers'
import type { LoadedOptions, ScoutEventWizardValue } from './ScoutEventWizardContext'

/**
 * A level without a translation is shown by its raw value rather than dropped.
 */
export const getLevelValues = (): SelectOption<ScoutingEventLevel>[] =>
  Object.values(ScoutingEventLevel).map((value) => ({ value, label: translateScoutingEventLevel(value) ?? value }))

/** Whoever can only choose himself needn't. */
export const shouldHideScoutInput = (
  scoutId: string | null | undefined,
  { options }: Pick<LoadedOptions, 'options'>,
  connectedUserId: string | null | undefined,
): boolean => Boolean(scoutId) && scoutId === connectedUserId && options.length <= 1

const isOfficialGame = (game: GameV2 | null) => Boolean(game?.info.contexts?.includes(GameContext.Official))

/** The players of an official game are still unknown before it. */
export const shouldDisplaySyncFlagHelpers = (game: GameV2 | null, now: ConfigType = new Date()): boolean =>
  isOfficialGame(game) && Boolean(game?.event.startDate) && dayjs(game?.event.startDate).isAfter(now)

type Wizard = Pick<ScoutEventWizardValue, 'isLinkedToGame' | 'rawGame' | 'rawEvent' | 'gamePlayersMap'> & {
  mode?: PlayersAssignmentMode | null
  hasAnswers: boolean
}

/** Which players of a game can be chosen to be watched; nothing where there is no choice. */
export const getPlayersModeOptions = ({
  isLinkedToGame,
  rawGame,
  rawEvent,
  gamePlayersMap,
  mode,
  hasAnswers,
}: Wizard): SelectOption<PlayersAssignmentMode>[] => {
  const isOfficial = isOfficialGame(rawGame)
  // An official game offers the modes even while its player map is empty. Any other game needs at
  // least one player and an event that is still new.
  if (!isLinkedToGame || !(isOfficial || computeShowToggleAllPlayerStatus(Boolean(rawEvent), gamePlayersMap))) return []
  // One player with more than 0 play time is enough, and a missing time counts as 0.
  const havePlayed = isOfficial || Object.values(gamePlayersMap).some((player) => (player?.computedPlayTime ?? 0) > 0)
  // Once there are answers, Played stays only if it is already the mode, so that the current value
  // keeps its option. With answers and mode All, the result is All and Custom.
  const canChoosePlayed = havePlayed && (!hasAnswers || mode === PlayersAssignmentMode.Played)
  return [
    PlayersAssignmentMode.All,
    ...(canChoosePlayed ? [PlayersAssignmentMode.Played] : []),
    PlayersAssignmentMode.Custom,
  ].map((value) => ({ value, label: translate(`game.assignments.${value}`) }))
}
