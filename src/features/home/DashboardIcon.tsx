/*
 * Picks the icon in a widget's header by the widget's type. Three types have a drawing of their
 * own, the others a named glyph; size and colour pass through unchanged.
 */
import { DashboardWidgetType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import type { DrawingProps } from '#/ui/components/SvgIcon'
import { TrainingIcon } from '#/ui/components/TrainingIcon'
import { TeamPlayerStatusIcon } from './TeamPlayerStatusIcon'
import { TodayEventIcon } from './TodayEventIcon'

type Props = DrawingProps & { widgetType: DashboardWidgetType; sportId: string | null }

/**
 * Just the types that the switch leaves to its default. Under strict type checks, a new type needs
 * a case or an entry here.
 */
const glyphs = {
  [DashboardWidgetType.Documents]: 'file-document-outline',
  [DashboardWidgetType.Snapshots]: 'file-chart-outline',
  [DashboardWidgetType.ScoutingLive]: 'television-play',
  [DashboardWidgetType.ScoutingEntityFixtures]: 'stadium',
}

export const DashboardIcon = ({ widgetType, sportId, ...drawing }: Props) => {
  switch (widgetType) {
    case DashboardWidgetType.TodayEvents:
      return <TodayEventIcon {...drawing} />
    case DashboardWidgetType.SessionTemplate:
      // The one icon that depends on the sport.
      return <TrainingIcon sportId={sportId} {...drawing} />
    case DashboardWidgetType.TeamPlayersStatus:
      return <TeamPlayerStatusIcon {...drawing} />
    default:
      return <Icon name={glyphs[widgetType]} {...drawing} />
  }
}
