import { translate, translateScouting } from '#/i18n/toolkit'
import { PlayerCareerGameVersion } from '#/model/enums'
import type { SlideActionOption } from '#/ui/components/SlideActions'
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

export const getGameCardActions = (
  game: CareerGame,
  { onNavigateToGame, onNavigateToScoutAssignation }: GamesHistoryNavigation,
): SlideActionOption[] => {
  const canScout = onNavigateToScoutAssignation && game.gameVersion === PlayerCareerGameVersion.V2
  const actions: SlideActionOption[] = [
    {
      id: 'see',
      text: translate('see_detail'),
      iconName: 'eye-outline',
      hidden: !onNavigateToGame,
      action: () => onNavigateToGame?.(game),
    },
    {
      id: 'report',
      text: translateScouting('start_report'),
      iconName: 'file-document-edit-outline',
      hidden: !canScout,
      action: () => onNavigateToScoutAssignation?.(game, true),
    },
    {
      id: 'add_scout',
      text: translateScouting('add_scout_assignation'),
      iconName: 'clipboard-account',
      hidden: !canScout,
      action: () => onNavigateToScoutAssignation?.(game, false),
    },
    {
      id: 'watch',
      text: translateScouting('view_game_videos'),
      iconName: 'play-circle-outline',
      hidden: !onNavigateToGame || !game.videoType,
      action: () => onNavigateToGame?.(game, true),
    },
  ]
  return actions.filter(({ hidden }) => !hidden)
}
