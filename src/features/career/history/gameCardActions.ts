/*
 * Builds the menu of a game card from the callbacks that a screen provides. Entries that lead
 * nowhere are marked hidden, not removed, so the list keeps its length and order.
 */
import type { GameRowAction } from '#/club/games/gameRowActions'
import { translate, translateScouting } from '#/i18n/toolkit'
import { PlayerCareerGameVersion } from '#/model/enums'
import type { CareerCompetition, CareerGame, CareerTeam } from '../careerRecords'

/** What a screen lets its user open from the history. Without a callback nothing leads there. */
export type GamesHistoryNavigation = {
  /** With the flag, its video. */
  onNavigateToGame?: (game: CareerGame, displayVideo?: boolean) => void
  /** For a report, or to send a scout. */
  onNavigateToScoutAssignation?: (game: CareerGame, isReport: boolean) => void
  onNavigateToTeam?: (team: CareerTeam) => void
  onNavigateToCompetition?: (competition: CareerCompetition) => void
}

/**
 * The optional calls in the handlers satisfy the types; a hidden entry has no callback behind it
 * or does not apply to the game.
 */
export const getGameCardActions = (
  game: CareerGame,
  { onNavigateToGame, onNavigateToScoutAssignation }: GamesHistoryNavigation,
): GameRowAction[] => {
  // Scouting needs the callback and a V2 game. The result may be undefined, which the negations
  // below turn into a proper boolean.
  const canScout = onNavigateToScoutAssignation && game.gameVersion === PlayerCareerGameVersion.V2
  return [
    {
      label: translate('see_detail'),
      startIconName: 'eye-outline',
      hide: !onNavigateToGame,
      onPress: () => onNavigateToGame?.(game),
    },
    {
      label: translateScouting('start_report'),
      startIconName: 'file-document-edit-outline',
      hide: !canScout,
      // The flag separates the two scouting entries: true starts a report, false assigns a scout.
      onPress: () => onNavigateToScoutAssignation?.(game, true),
    },
    {
      label: translateScouting('add_scout_assignation'),
      startIconName: 'clipboard-account',
      hide: !canScout,
      onPress: () => onNavigateToScoutAssignation?.(game, false),
    },
    {
      label: translateScouting('view_game_videos'),
      startIconName: 'play-circle-outline',
      hide: !onNavigateToGame || !game.videoType,
      // Shares its callback with the detail entry, and the flag asks for the video. A game without
      // a video type hides it.
      onPress: () => onNavigateToGame?.(game, true),
    },
  ]
}
