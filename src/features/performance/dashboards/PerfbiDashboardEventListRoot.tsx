import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { PerfbiDashboardList, type PerfbiDashboardListProps } from './PerfbiDashboardList'

type Props = PerfbiDashboardListProps & Required<Pick<PerfbiDashboardListProps, 'context'>>

/** The tab of a screen with the dashboards that are offered there. */
export const PerfbiDashboardEventListRoot = (props: Props) => (
  <ViewWrapper disabledPadding>
    <PerfbiDashboardList {...props} />
  </ViewWrapper>
)
