/*
 * Joins the shared exercise library with the state of a single list and hands both to
 * ExerciseListView. Records and page counts are read from the library context, while filters,
 * selection and open panels live in a local store built from configExerciseList. The library's
 * search functions go into that store as inputs, so its actions can call them. The flags of
 * running and failed actions are folded into a few booleans for the view.
 */
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { MinorAppFeature } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useExercises } from '../ExerciseContext'
import { ExerciseListView } from './ExerciseListView'
import type { ExerciseListProps } from './exerciseListProps'
import { configExerciseList } from './exerciseListStore'

/** The library, the choice of exercises for a training, or a training's own. Needs an `ExerciseContextProvider`. */
export const ExerciseList = (props: ExerciseListProps) => {
  const library = useExercises((exercises) => exercises)
  const onLazyGetTaxonomies = useTaxonomies((taxonomies) => taxonomies.onLazyGetTaxonomies)
  const { connectedUserId, sportId, teamIds } = useSdk()
  const { reloadExercises } = useNavigatorContext()
  // A subscription that has no entry in the map gets the library's default configuration.
  const config = library.configAccountMap[props.accountSubscriptionId ?? ''] ?? library.defaultConfig
  // In the view below, state is spread after props, so the selectedExercises drawn are the store's
  // edited copy and not the list that the owner passed.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configExerciseList, {
    ...props,
    onSearchExercises: library.onSearchExercises,
    onLazySearchExercises: library.onLazySearchExercises,
    onLoadMoreExercises: library.onLoadMoreExercises,
    onSearchExerciseWithIds: library.onSearchExerciseWithIds,
    onLazySearchExerciseWithIds: library.onLazySearchExerciseWithIds,
    onUpdateTrainingExercises: library.onUpdateTrainingExercises,
    onLazyGetTaxonomies,
    config,
    connectedUserId,
    sportId,
    teamIds,
    reloadExercises,
  })
  return (
    <FeatureUpdater featureId={MinorAppFeature.Exercice} isPart={props.disabledScroll}>
      <ExerciseListView
        {...props}
        {...state}
        {...actions}
        config={config}
        exercises={library.exercises}
        exerciseMap={library.exerciseMap}
        totalExercises={library.totalExercises}
        currentPage={library.currentPage}
        totalPages={library.totalPages}
        loading={Boolean(loadingMap.onSearch || loadingMap.onGetExerciseByIds || props.loading)}
        loadingMore={Boolean(loadingMap.onLoadMore)}
        loadingParams={Boolean(loadingMap.onChangeExerciseParameters)}
        haveError={Boolean(errorMap.onSearch || errorMap.onRefresh || errorMap.onGetExerciseByIds)}
        haveErrorMore={Boolean(errorMap.onLoadMore)}
      />
    </FeatureUpdater>
  )
}
