/*
 * Lets the user tick and sort widgets in a full-screen sheet. The sortable list keeps the moves as
 * a draft and hands over the whole list when the user confirms; validate then either refuses it
 * with a warning or passes it on and closes. Cancelling closes without passing anything on.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { DashboardWidgetType } from '#/model/enums'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { Icon } from '#/ui/components/Icon'
import { SafeArea } from '#/ui/components/SafeArea'
import { SortableItemsOrder } from '#/ui/components/SortableItemsOrder'
import { renumberSortableItems } from '#/ui/components/sortableItems'
import { Typography } from '#/ui/components/Typography'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { retrieveWidgetTitle } from './retrieveWidgetTitle'
import { LIMIT_DASHBOARD_WIDGETS, type WidgetEntry } from './widgetRules'

type Props = {
  isOpen: boolean
  onClose: () => void
  /** Those on the home. */
  widgets: WidgetEntry[]
  /**
   * Compared by content, through join(), so a new array with the same types doesn't rebuild the
   * items and lose the draft.
   */
  accessibleWidgets: DashboardWidgetType[]
  /**
   * Gets the hidden widgets as well as the shown ones, each with its hide flag.
   */
  onWidgetsChange: (entries: WidgetEntry[]) => void
}

/** Those on the home come first. */
const createItems = (accessibleWidgets: DashboardWidgetType[], widgets: WidgetEntry[]) =>
  renumberSortableItems(
    accessibleWidgets.map((id, index) => {
      // The list is built from the accessible types, so a widget that is on the home but no longer
      // accessible drops out here.
      const shown = widgets.find((widget) => widget.id === id)
      // Hidden widgets are numbered from widgets.length on. With three shown as 0, 1 and 2, a
      // hidden one at index 0 gets 3 and one at index 4 gets 7, so both land behind the shown
      // ones.
      return { id, title: retrieveWidgetTitle(id), hide: !shown, order: shown?.order ?? widgets.length + index }
    }),
  )

export const VisibleWidgetsFiltersView = ({ isOpen, onClose, widgets, accessibleWidgets, onWidgetsChange }: Props) => {
  const theme = useTheme()
  const warningColor = getReadableColor(theme.alert.warning, theme)
  // The list forgets the user's moves whenever it is given other items.
  const items = useMemo(() => createItems(accessibleWidgets, widgets), [accessibleWidgets.join(), widgets])
  const [hasTooMany, setHasTooMany] = useState(false)

  const validate = (chosen: typeof items) => {
    // Only ticked widgets count, and the limit itself is allowed: with a limit of 5, five pass and
    // six are refused.
    const isTooMany = chosen.filter(({ hide }) => !hide).length > LIMIT_DASHBOARD_WIDGETS
    setHasTooMany(isTooMany)
    // Leaves before anything is passed on or closed. The items stay the same objects, so the list
    // keeps the user's draft to be corrected.
    if (isTooMany) return
    // The title is left out, as it belongs to the display and not to the entry.
    onWidgetsChange(chosen.map(({ id, order, hide }) => ({ id, order, hide })))
    onClose()
  }
  const cancel = () => {
    // SheetOnDemand keeps this component mounted after it closes, so a warning left standing would
    // greet the user at the next opening.
    setHasTooMany(false)
    onClose()
  }
  return (
    <FullScreenModal
      isOpen={isOpen}
      onClose={cancel}
      avoidAndroidStatusBar
      viewStyle={styles.screen}
      modalProps={{ 'aria-label': translate('dashboard.manage_widgets') }}
    >
      <SafeArea isFullScreen>
        <Typography bold textAlign="center" marginBottom={THEME_SPACING_2} role="heading">
          {translate('dashboard.widgets_management_subtitle')}
        </Typography>
        {hasTooMany && (
          <View role="alert" style={styles.warning}>
            <Icon name="alert-box" color={warningColor} />
            <Typography color={warningColor}>
              {translate('dashboard.nb_max_visible_widgets', { nb: LIMIT_DASHBOARD_WIDGETS })}
            </Typography>
          </View>
        )}
        <SortableItemsOrder items={items} onItemsChange={validate} onCancel={cancel} />
      </SafeArea>
    </FullScreenModal>
  )
}

const styles = StyleSheet.create({
  screen: { padding: VIEW_SPACING },
  warning: { ...FULLY_CENTER, flexDirection: 'row', gap: THEME_SPACING, marginBottom: THEME_SPACING_2 },
})
