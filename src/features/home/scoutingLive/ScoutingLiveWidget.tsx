/*
 * Takes the running games from the scouting video store, keeps the five latest and puts them on a
 * dashboard card. On mount it asks for the games and for the countries, and the card counts as
 * loading while either request runs. The wrapper receives the loading, error and empty flags
 * together with the content for them. The empty content and the footer under a longer list lead to
 * the same full list.
 */
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import type { LiveLinks } from '#/club/live/CompetitionFixture'
import { LiveSections } from '#/club/live/LiveSections'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { useLivesError } from '#/club/live/useLivesError'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { useTheme } from '#/ui/theme/useTheme'
import { retrieveWidgetTitle } from '../retrieveWidgetTitle'
import { WidgetWrapper } from '../WidgetWrapper'

type Props = LiveLinks & { onNavigateScoutingLives: () => void }

const SHOWN_LIVES = 5

/** The games that can be watched now. */
export const ScoutingLiveWidget = ({ onNavigateScoutingLives, ...links }: Props) => {
  const { textColor } = useTheme()
  const { lives, isLoading, onGetLiveList, onLazyGetLiveList } = useScoutingVideo((store) => ({
    lives: store.liveRunnings,
    isLoading: Boolean(store.loadingMap.onGetLiveList),
    onGetLiveList: store.onGetLiveList,
    onLazyGetLiveList: store.onLazyGetLiveList,
  }))
  const { areCountriesLoading, onLazyGetCountries } = useScouting((store) => ({
    areCountriesLoading: Boolean(store.loadingMap.onGetCountries),
    onLazyGetCountries: store.onLazyGetCountries,
  }))
  const error = useLivesError()
  // Starts both loads before the first paint, and again if a store hands over a different
  // function.
  useLayoutEffect(() => {
    // The rejection is dropped here because what the user sees of a failure comes from
    // useLivesError, not from this promise. Without the catch it would surface as an unhandled
    // rejection.
    onLazyGetLiveList().catch(noOp)
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetLiveList, onLazyGetCountries])
  // Serves both the reload of the error content and pull to refresh. The games are requested with
  // the plain call, the countries still with the lazy one.
  const refresh = () => {
    onGetLiveList().catch(noOp)
    onLazyGetCountries().catch(noOp)
  }

  // Sorts a copy, since sort works in place and the array belongs to the store. Comparing parsed
  // times puts the latest kick-off first, so the slice below drops the earliest games.
  const latest = [...lives].sort((one, other) => Date.parse(other.date) - Date.parse(one.date))
  // Seven games give 2, and the footer says so. Five give 0 and three give -2, and neither gets a
  // footer.
  const hiddenCount = lives.length - SHOWN_LIVES
  return (
    <WidgetWrapper
      type={DashboardWidgetType.ScoutingLive}
      loading={isLoading || areCountriesLoading}
      renderLoading={<Skeleton height={150} />}
      error={Boolean(error)}
      errorProps={{ ...error, onReload: refresh, widgetName: retrieveWidgetTitle(DashboardWidgetType.ScoutingLive) }}
      empty={lives.length === 0}
      renderEmpty={
        <EmptyComponent title={translateScouting('live.no_live_inprogress')}>
          <Button variant="outlined" borderRadius="full" color={textColor} onPress={onNavigateScoutingLives}>
            {translate('dashboard.scouting_live.access_lives_list')}
          </Button>
        </EmptyComponent>
      }
      onPullToRefresh={refresh}
    >
      <LiveSections
        {...links}
        isLive
        lives={latest.slice(0, SHOWN_LIVES)}
        footer={
          hiddenCount > 0 && (
            <Button isSmall variant="underline" onPress={onNavigateScoutingLives} style={styles.more}>
              {translate('dashboard.scouting_live.x_more_live', { count: hiddenCount })}
            </Button>
          )
        }
      />
    </WidgetWrapper>
  )
}

const styles = StyleSheet.create({ more: { alignSelf: 'center' } })
