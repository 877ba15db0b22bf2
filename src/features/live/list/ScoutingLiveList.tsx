/*
 * Loads the lives and the countries, then shows a spinner, an error or the lists. The results are
 * read from the two scouting contexts, so the loading functions here return nothing that is used.
 * Presses on a fixture pass through this component, which stores the broadcasters before it hands
 * the press on.
 */
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import type { LiveLinks } from '#/club/live/CompetitionFixture'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { useLivesError } from '#/club/live/useLivesError'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingLiveListView } from './ScoutingLiveListView'

export const ScoutingLiveList = ({ onPressTeam, onPressFixtureAction }: LiveLinks) => {
  const { onGetLiveList, onSetBroadcasters, ...video } = useScoutingVideo((store) => ({
    liveRunnings: store.liveRunnings,
    liveUpcomings: store.liveUpcomings,
    isLoading: Boolean(store.loadingMap.onGetLiveList),
    onGetLiveList: store.onGetLiveList,
    onSetBroadcasters: store.onSetBroadcasters,
  }))
  const { areCountriesLoading, onLazyGetCountries } = useScouting((store) => ({
    areCountriesLoading: Boolean(store.loadingMap.onGetCountries),
    onLazyGetCountries: store.onLazyGetCountries,
  }))
  const error = useLivesError()
  // Serves the retry after an error and the pull to refresh. The rejection is dropped because the
  // error to show is taken from useLivesError.
  const load = () => onGetLiveList().catch(noOp)
  // Before the first picture, which would show the lists of last time.
  useLayoutEffect(() => {
    onGetLiveList().catch(noOp)
    onLazyGetCountries().catch(noOp)
  }, [onGetLiveList, onLazyGetCountries])

  // Wraps the action of the parent. Other actions than the video pass through unchanged.
  const act: PressFixtureAction = (action, data) => {
    // The id of the live fixture goes first, and the other one is used when it is missing or
    // empty.
    const fixtureId = data.scoutingLiveFixtureId || data.fixtureId
    if (action === ScoutingFixtureAction.Video && data.broadcasters && fixtureId) {
      // Has to come before the navigation, so the broadcasters are in the context when the video's
      // screen opens.
      onSetBroadcasters(fixtureId, data.broadcasters)
    }
    onPressFixtureAction(action, data)
  }

  // Checked before the error, so a retry shows the spinner instead of the old message.
  if (video.isLoading || areCountriesLoading) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  if (error) return <ErrorComponent {...error} onReload={load} style={styles.error} />
  return (
    <ScoutingLiveListView
      liveRunnings={video.liveRunnings}
      liveUpcomings={video.liveUpcomings}
      onGetLiveList={load}
      onPressTeam={onPressTeam}
      onPressFixtureAction={act}
    />
  )
}

const styles = StyleSheet.create({ error: { margin: VIEW_SPACING } })
