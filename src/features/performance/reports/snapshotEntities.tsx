/*
 * Gives the type of thing a report is about its icon and its translated label. Both exported
 * functions go through one guarded lookup in a single table, so a type the app doesn't know yields
 * undefined instead of an error. Types that look alike to the user share one presentation.
 */
import { translate } from '#/i18n/toolkit'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import type { ColoredIcon } from '#/ui/components/Button'
import { GameIcon } from '#/ui/components/GameIcon'
import { PlayerIcon } from '#/ui/components/PlayerIcon'
import { QuestionnaireIcon } from '#/ui/components/QuestionnaireIcon'
import { TrainingIcon } from '#/ui/components/TrainingIcon'

/**
 * Holds the key rather than the text, so translation waits until a label is asked for.
 */
type Presentation = { textKey: string; getIcon: (sportId?: string | null) => string | ColoredIcon }

/**
 * Shared by five types, so a change here shows for all of them.
 */
const game: Presentation = { textKey: 'event_types.game', getIcon: (sportId) => <GameIcon sportId={sportId} /> }
const team: Presentation = { textKey: 'team', getIcon: () => 'account-group' }
const competition: Presentation = { textKey: 'game.competition', getIcon: () => 'trophy' }

/**
 * The Record type makes the compiler demand an entry for each new member of the enum.
 */
const presentations: Record<Types, Presentation> = {
  [Types.Team]: team,
  [Types.ScoutingTeam]: team,
  [Types.Game]: game,
  [Types.GameV2]: game,
  [Types.OpponentAnalysis]: game,
  [Types.ScoutingGame]: game,
  [Types.ScoutingGameV2]: game,
  [Types.Training]: { textKey: 'event_types.training', getIcon: (sportId) => <TrainingIcon sportId={sportId} /> },
  [Types.Player]: { textKey: 'player.title', getIcon: (sportId) => <PlayerIcon sportId={sportId} /> },
  [Types.ScoutingPlayer]: { textKey: 'player.title', getIcon: () => 'account' },
  [Types.ScoutingEvent]: { textKey: 'event_types.scoutingevent', getIcon: () => 'account-search' },
  [Types.ScoutingCompetition]: competition,
  [Types.ScoutingCompetitionV2]: competition,
  [Types.PlayerMonitoringEvent]: {
    textKey: 'perfbi.ctx.player_monitoring_event',
    getIcon: () => <QuestionnaireIcon />,
  },
}

/**
 * Checks own keys only, as a string such as "toString" would otherwise find an inherited function.
 */
const findPresentation = (type: string): Presentation | undefined =>
  Object.hasOwn(presentations, type) ? presentations[type as Types] : undefined

/** The name of a glyph, or a drawing. */
export const getPerfbiSnapshotEntityIcon = (type: string, sportId?: string | null) =>
  findPresentation(type)?.getIcon(sportId)

export const getPerfbiSnapshotEntityLabel = (type: string): string | undefined => {
  const presentation = findPresentation(type)
  return presentation && translate(presentation.textKey)
}
