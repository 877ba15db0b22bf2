/*
 * Loads the player data for the report when the step opens and then hands the list to its view.
 * The wizard's store owns the data, the search and the selection, while this component picks what
 * is needed, derives the data source options and chooses between progress, error, spinner and
 * list. It also reports whether the user has changed the selection by hand, so that leaving can
 * take this into account.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { useReportEdited } from '#/forms/useReportEdited'
import { compareBy } from '#/model/compareTexts'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useCreateSnapshot } from './CreateSnapshotContext'
import { CreateSnapshotPlayersPanelView } from './CreateSnapshotPlayersPanelView'
import { CreationProgress } from './CreationProgress'
import { computeUserDataSourceMap } from './dashboardDefinition'

/** Who the report is about. What is known of the players is asked for here. */
export const CreateSnapshotPlayersPanel = () => {
  const { locale } = useSdk()
  const { error, isLoading, isSaving, onGetDashboardSnapshotData, ...store } = useCreateSnapshot(
    ({ errorMap, loadingMap, ...wizard }) => ({
      error: errorMap.onGetDashboardSnapshotData,
      isLoading: Boolean(loadingMap.onGetDashboardSnapshotData),
      isSaving: Boolean(loadingMap.onDone),
      onGetDashboardSnapshotData: wizard.onGetDashboardSnapshotData,
      selectedDashboard: wizard.selectedDashboard,
      dashboardSnaphotData: wizard.dashboardSnaphotData,
      filteredPlayers: wizard.filteredPlayers,
      dataSourceId: wizard.dataSourceId,
      formData: wizard.formData,
      visibleUsersMap: wizard.visibleUsersMap,
      usersWithData: wizard.usersWithData,
      isScouting: wizard.isScouting,
      searchValue: wizard.searchValue,
      onFormChange: wizard.onFormChange,
      onToggleVisibleUser: wizard.onToggleVisibleUser,
      onToggleAllVisibleUsers: wizard.onToggleAllVisibleUsers,
      onDataSourceChange: wizard.onDataSourceChange,
      onSearchChange: wizard.onSearchChange,
    }),
  )
  const { formData, usersWithData, visibleUsersMap } = store
  // Compares each entry with its default: everybody is selected while players without data are
  // kept, and only those with data once they are excluded. With exclusion on, a player without
  // data defaults to false, so ticking him makes this true; unticking him again makes it false.
  const isChosenByHand = Object.entries(visibleUsersMap).some(
    ([userId, isVisible]) => isVisible !== (!formData.excludeNoDataPlayer || usersWithData.has(userId)),
  )
  // This hook and the effect below have to stay above the early returns, since React needs the
  // same hooks in the same order on every render.
  useReportEdited(isChosenByHand)
  // Shared by the first load and the reload button. The rejection is dropped because the failure
  // is shown through errorMap.
  const load = () => onGetDashboardSnapshotData(true).catch(noOp)
  // An effect event sees the latest load without being a dependency, so the effect can keep an
  // empty list and run on mount only.
  const loadAtStart = useEffectEvent(load)
  // The void operator discards the promise; an effect may return nothing but a cleanup function.
  useEffect(() => void loadAtStart(), [])

  if (isSaving) return <CreationProgress />
  if (error) {
    return (
      <View style={styles.error}>
        <ErrorComponent onReload={load} />
      </View>
    )
  }
  // The data is also checked for itself, because before the effect has run there may be neither a
  // loading flag nor an error.
  if (isLoading || !store.dashboardSnaphotData) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // The dashboard groups its sources by key and a group can be missing; flatMap joins the groups
  // into one list and drops the gaps. Without a dashboard the list is empty.
  const dataSources = Object.values(store.selectedDashboard?.ui?.dataSources ?? {}).flatMap((source) => source ?? [])
  return (
    <CreateSnapshotPlayersPanelView
      {...store}
      players={store.filteredPlayers}
      usersDataSource={computeUserDataSourceMap(store.dashboardSnaphotData, store.dataSourceId)}
      dataSourceOptions={dataSources
        .map(({ id, label }) => ({ value: id, label: label ?? '' }))
        .sort(compareBy(({ label }) => label, locale))}
    />
  )
}

const styles = StyleSheet.create({ error: { padding: VIEW_SPACING } })
