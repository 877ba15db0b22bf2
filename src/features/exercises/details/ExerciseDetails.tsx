/*
 * Connects the exercise screen to its data. It reads session values, navigation callbacks,
 * taxonomies and exercise actions from four contexts and feeds them into a local store built from
 * configExerciseDetails. The store's state and actions then go, together with the flags derived
 * here, to ExerciseDetailsView, which does the drawing.
 */
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { ExerciseSource, ExerciseVisibility } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useExercises } from '../ExerciseContext'
import { ExerciseDetailsView, type ExerciseDetailsViewProps } from './ExerciseDetailsView'
import { configExerciseDetails, type ExerciseDetailsInputs } from './exerciseDetailsStore'

type Props = Pick<
  ExerciseDetailsInputs,
  'exerciseIds' | 'defaultIndex' | 'parameters' | 'trainingInfo' | 'onCurrentExerciseChange' | 'onDelete'
> &
  Pick<ExerciseDetailsViewProps, 'disabledParamsEdition' | 'onNavigateVisuals' | 'onNavigateExerciseWizard'> & {
    accountSubscriptionId?: string | null
    /** The opener allows editing and deleting. */
    enabledEdition: boolean
  }

/**
 * Both named props are taken out here, so neither the store nor the view receives them through the
 * spread of props.
 */
export const ExerciseDetails = ({ accountSubscriptionId, enabledEdition, ...props }: Props) => {
  const { dao, sportId, product, locale, connectedUserId, accountSubscriptionOrganizationMap } = useSdk()
  const { reloadExercises, trainingNavigator, onSetTrainingViewState } = useNavigatorContext()
  const { onLazyGetTaxonomies, ...taxonomies } = useTaxonomies((context) => ({
    taxonomyMap: context.taxonomyMap,
    groupTranslations: context.groupTranslations,
    onLazyGetTaxonomies: context.onLazyGetTaxonomies,
    isLoading: context.loadingMap.onLazyGetTaxonomies,
  }))
  // An account without a configuration of its own gets defaultConfig, so the view can rely on
  // config being set.
  const { config, ...exerciseActions } = useExercises((context) => ({
    config: context.configAccountMap[accountSubscriptionId ?? ''] ?? context.defaultConfig,
    onUpdateTrainingExercises: context.onUpdateTrainingExercises,
    onDeleteExercise: context.onDeleteExercise,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configExerciseDetails, {
    ...props,
    ...exerciseActions,
    dao,
    sportId,
    locale,
    reloadExercises,
    trainingNavigator,
    onSetTrainingViewState,
    onLazyGetTaxonomies,
  })
  const { exercise } = state
  // The Boolean check on userId matters: without it, an exercise with no owner and a session with
  // no user would compare equal as undefined. Ownership alone is not enough either, since source
  // and visibility must match too.
  const canEdit =
    enabledEdition &&
    Boolean(exercise?.userId) &&
    exercise?.userId === connectedUserId &&
    exercise?.base.source === ExerciseSource.Premium &&
    exercise.base.visibility === ExerciseVisibility.Club
  // Spread order decides conflicts: store state replaces an opener's prop of the same name, and
  // the explicit props below replace both.
  return (
    <ExerciseDetailsView
      {...props}
      {...state}
      {...actions}
      taxonomyMap={taxonomies.taxonomyMap}
      groupTranslations={taxonomies.groupTranslations}
      sportId={sportId}
      product={product}
      organizationId={accountSubscriptionOrganizationMap[accountSubscriptionId ?? '']?.id}
      config={config}
      canEdit={canEdit}
      loading={Boolean(loadingMap.onGetExercise || taxonomies.isLoading)}
      haveError={Boolean(errorMap.onGetExercise || errorMap.onRefresh)}
      isRefreshing={Boolean(loadingMap.onRefresh)}
      loadingParams={Boolean(loadingMap.onUpdateExerciseParams)}
    />
  )
}
