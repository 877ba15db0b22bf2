import { useDashboard } from './DashboardContext'
import { useAccessibleDashboardWidget } from './useAccessibleDashboardWidget'
import { VisibleWidgetsFiltersView } from './VisibleWidgetsFiltersView'

/** Where the user chooses the widgets of the home and their order. */
export const VisibleWidgetsFilters = (props: { isOpen: boolean; onClose: () => void }) => {
  const accessibleWidgets = useAccessibleDashboardWidget()
  const dashboard = useDashboard(({ widgets, onWidgetsChange }) => ({ widgets, onWidgetsChange }))
  return <VisibleWidgetsFiltersView {...props} {...dashboard} accessibleWidgets={accessibleWidgets} />
}
