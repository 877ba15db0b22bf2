/*
 * Picks an icon by the dashboard's context and passes the caller's props on to it. Some contexts
 * have a component of their own, others use a named glyph.
 */
import { PerfDashboardContext } from '#/model/enums'
import { GameIcon } from './GameIcon'
import { GatheringIcon } from './GatheringIcon'
import { Icon } from './Icon'
import { NutritionIcon } from './NutritionIcon'
import { PhysicalTestIcon } from './PhysicalTestIcon'
import { PlayerIcon } from './PlayerIcon'
import { QuestionnaireIcon } from './QuestionnaireIcon'
import { ScoutingPlayerIcon } from './ScoutingPlayerIcon'
import { ScoutingUserIcon } from './ScoutingUserIcon'
import type { SportIconProps } from './SvgIcon'
import { TrainingIcon } from './TrainingIcon'

type Props = SportIconProps & { type?: string | null }

/** What a performance dashboard is about. */
export const PerfbiDashboardCtxIcon = ({ type, sportId, ...props }: Props) => {
  // `sportId` was split off above and goes only to the icons that vary by sport, which keeps it
  // away from the others.
  switch (type) {
    // `name` stands after the spread here and in the other glyph cases, so the caller's props
    // cannot change it.
    case PerfDashboardContext.Home:
      return <Icon {...props} name="view-dashboard-outline" />
    case PerfDashboardContext.Training:
      return <TrainingIcon {...props} sportId={sportId} />
    case PerfDashboardContext.Player:
      return <PlayerIcon {...props} sportId={sportId} />
    // Both kinds of game share one icon.
    case PerfDashboardContext.Game:
    case PerfDashboardContext.OfficialGame:
      return <GameIcon {...props} sportId={sportId} />
    case PerfDashboardContext.Nutrition:
      return <NutritionIcon {...props} />
    case PerfDashboardContext.Gathering:
      return <GatheringIcon {...props} />
    case PerfDashboardContext.PhysicalTests:
      return <PhysicalTestIcon {...props} />
    case PerfDashboardContext.Scouting:
      return <ScoutingUserIcon {...props} />
    case PerfDashboardContext.ScoutingPlayer:
      return <ScoutingPlayerIcon {...props} />
    case PerfDashboardContext.ScoutingShortlist:
      return <Icon {...props} name="format-list-bulleted" />
    case PerfDashboardContext.PlayerMonitoringEvent:
      return <QuestionnaireIcon {...props} />
    // Null, undefined and values without a case end here, so a new context shows a menu glyph
    // until it gets its own case.
    default:
      return <Icon {...props} name="menu" />
  }
}
