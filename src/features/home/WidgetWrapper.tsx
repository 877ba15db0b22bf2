import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { DashboardWidgetType } from '#/model/enums'
import { ScreenBoundary } from '#/navigation/views/ScreenBoundary'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useDashboard } from './DashboardContext'
import { DashboardIcon } from './DashboardIcon'
import { retrieveWidgetTitle } from './retrieveWidgetTitle'
import { SheetOnDemand } from './SheetOnDemand'
import { WidgetError, type WidgetErrorProps } from './WidgetError'

type Props = {
  type: DashboardWidgetType
  subtitle?: string
  children?: ReactNode
  /**
   * Comes before error and empty, and also disables the settings button.
   */
  loading?: boolean
  /**
   * Null or undefined falls back to the card with a spinner.
   */
  renderLoading?: ReactNode
  error?: boolean
  /**
   * Used only while error is set.
   */
  errorProps?: WidgetErrorProps
  empty?: boolean
  /**
   * Wins over emptyMessage, which is the title of the standard view.
   */
  renderEmpty?: ReactNode
  emptyMessage?: string
  /** The widget's settings, which a button of the frame opens. */
  renderFilters?: (isOpen: boolean, onClose: () => void) => ReactNode
  /** The settings differ from their defaults. */
  displayDotFilters?: boolean
  /** Loads the widget anew when the user refreshes the home. */
  onPullToRefresh?: () => void
  /** Those of the widget's choices that ask for another load when they change during a refresh. */
  refreshExtraDeps?: unknown[]
}

/** The frame of every widget: its title, its settings, and what stands in for a body that isn't there. */
export const WidgetWrapper = (props: Props) => {
  const { type, subtitle, loading, renderFilters, displayDotFilters, onPullToRefresh, refreshExtraDeps = [] } = props
  const { sportId } = useSdk()
  const [isFiltersOpen, openFilters, closeFilters] = useShowHideModal()

  const refreshing = useDashboard((dashboard) => dashboard.refreshing)
  // As an effect event it calls the latest onPullToRefresh, though that isn't a dependency: a
  // callback made anew at each render starts no further load.
  const refresh = useEffectEvent(() => {
    if (refreshing) onPullToRefresh?.()
  })
  // Runs on mount, when refreshing changes and when an extra dependency changes, but loads only
  // while refreshing is true. If a filter goes from 1 to 2 during a refresh, the widget loads a
  // second time, with 2; after the refresh the same change does nothing here. React wants the
  // number of dependencies to stay the same, so refreshExtraDeps must keep its length between
  // renders.
  useEffect(() => refresh(), [refreshing, ...refreshExtraDeps])

  return (
    <>
      <View style={styles.frame}>
        <View style={styles.header}>
          <DashboardIcon widgetType={type} sportId={sportId} size={iconSize} />
          <View style={styles.titles}>
            <Typography fontSize="lg" numberOfLines={2} textTransform="uppercase" role="heading">
              {retrieveWidgetTitle(type)}
            </Typography>
            {subtitle ? (
              <Typography fontSize="2xs" color="sub" isTruncated>
                {subtitle}
              </Typography>
            ) : null}
          </View>
          {renderFilters && (
            <IconButton
              isSmall
              variant="ghost"
              iconName="cog"
              accessibilityLabel={`${translate('settings')}, ${retrieveWidgetTitle(type)}`}
              disabled={loading}
              displayDot={displayDotFilters}
              onPress={openFilters}
            />
          )}
        </View>
        <ScreenBoundary isPart screenName={`Dashboard, ${type}`}>
          <Body {...props} />
        </ScreenBoundary>
      </View>
      {renderFilters && (
        <SheetOnDemand isOpen={isFiltersOpen} renderSheet={() => renderFilters(isFiltersOpen, closeFilters)} />
      )}
    </>
  )
}

/**
 * A component of its own, so it renders inside the ScreenBoundary, while the header and the
 * settings stay outside. The order of the checks matters: a widget that loads again after an error
 * shows the loading state, not the old error.
 */
const Body = ({ children, loading, error, errorProps, empty, emptyMessage, ...props }: Props) => {
  if (loading) {
    return (
      props.renderLoading ?? (
        <Card>
          <Spinner />
        </Card>
      )
    )
  }
  if (error) return <WidgetError {...errorProps} />
  if (empty) return props.renderEmpty ?? <EmptyComponent title={emptyMessage} />
  return children
}

/** Around each widget. */
export const FRAME_MARGIN = 10
const iconSize = 20

/**
 * The titles take the free width, which keeps the settings button at the far end.
 */
const styles = StyleSheet.create({
  frame: { margin: FRAME_MARGIN },
  header: { ...CENTER_ROW, marginBottom: THEME_SPACING_2 },
  titles: { flex: 1, marginLeft: 6, marginRight: THEME_SPACING },
})
