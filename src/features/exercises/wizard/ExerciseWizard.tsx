/*
 * Guides the user through creating or editing an exercise in three panels: information, dynamic
 * parameters and visuals. Session data, taxonomies and the upload function are gathered from
 * contexts and handed to a local store, which owns the form and its loading and saving. The
 * store's loading and error maps are turned into flags that lock the wizard or single buttons. The
 * panels work on the same store, and finishing from any of them starts the same save.
 */
import type { OnNavigateVisuals } from '#/club/documents/documentRecords'
import { useStorageUpload } from '#/club/documents/storage/StorageUploadContext'
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { useIsPicking } from '#/forms/picking'
import { Wizard } from '#/forms/Wizard'
import { translateExercise } from '#/i18n/toolkit'
import { AclModule } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { getExerciseConfiguration } from '../exerciseConfiguration'
import { ExerciseWizardDynamicParametersPanel } from './ExerciseWizardDynamicParametersPanel'
import { ExerciseWizardInformationPanel } from './ExerciseWizardInformationPanel'
import { ExerciseWizardVisualPanel } from './ExerciseWizardVisualPanel'
import { getAllTaxonomiesValues } from './exerciseWizardForm'
import { configExerciseWizard } from './exerciseWizardStore'

type Props = {
  exerciseId?: string
  /**
   * Goes to the store. The Wizard's own onDone only starts the save.
   */
  onDone: () => void
  /**
   * Goes straight to the Wizard and does not pass through the store.
   */
  onLeave: () => void
  onNavigateVisuals: OnNavigateVisuals
}

export const ExerciseWizard = ({ exerciseId, onDone, onLeave, onNavigateVisuals }: Props) => {
  const { dao, locale, accountSubscriptionId, sportId, platform, product, teams, allTeamsPermissionsMap } = useSdk()
  const { onSetReloadExercises } = useNavigatorContext()
  // The loading entry is reduced to a yes or no here, as that is what the panels work with.
  const { taxonomies, groupTranslations, onLazyGetTaxonomies, loadingTaxonomies } = useTaxonomies((store) => ({
    taxonomies: store.taxonomies,
    groupTranslations: store.groupTranslations,
    onLazyGetTaxonomies: store.onLazyGetTaxonomies,
    loadingTaxonomies: Boolean(store.loadingMap.onLazyGetTaxonomies),
  }))
  // The two part ways below: the upload function goes to the store, the progress to the visuals
  // panel.
  const { uploadProgressMap, onUploadFile } = useStorageUpload((store) => ({
    uploadProgressMap: store.uploadProgressMap,
    onUploadFile: store.onUploadFile,
  }))
  // Used twice: the store receives it whole, and its club group ids help to arrange the taxonomies
  // below.
  const exerciseConfiguration = getExerciseConfiguration(platform, product, sportId)
  const { state, actions, loadingMap, errorMap } = useLocalStore(configExerciseWizard, {
    exerciseId,
    onDone,
    dao,
    locale,
    accountSubscriptionId,
    sportId,
    exerciseConfiguration,
    onLazyGetTaxonomies,
    onUploadFile,
    onSetReloadExercises,
  })

  // Loading can fail in two actions, and either one blocks Done in all three panels. A form that
  // was not filled properly could otherwise be saved over the exercise.
  const haveErrorGetExercise = Boolean(errorMap.onGetExercise || errorMap.onInit)
  const loadingExercise = Boolean(loadingMap.onGetExercise || loadingMap.onInit)
  // While a save runs, the wizard shows as loading and cannot be left, and the visuals panel is
  // told that an upload is going on.
  const isSaving = Boolean(loadingMap.onCreateOrUpdateExercise)
  const isPicking = useIsPicking()
  // The group 'training-context' is taken out first, so the information panel does not offer it.
  // The result comes in two parts, main and groups, which the panel receives as separate props.
  const values = getAllTaxonomiesValues(
    taxonomies.filter(({ groupId }) => groupId !== 'training-context'),
    exerciseConfiguration.clubTaxoGroupIds,
    groupTranslations,
  )
  // Only these teams can be chosen in the information panel, listed by their full name with the id
  // as the value.
  const teamsValues = teams
    .filter(({ teamId }) => {
      // A team without an entry in the map is left out. Rights in one of the two modules are
      // enough, so a team with Training but no Exercise rights is offered.
      const rights = allTeamsPermissionsMap[teamId]
      return rights?.[AclModule.Training] || rights?.[AclModule.Exercise]
    })
    .map(({ teamId, fullName }) => ({ value: teamId, label: fullName }))

  // The first panel also waits for the taxonomies: until they are loaded, neither Next nor Done
  // works there. Its retry repeats the action that failed, onInit if that has an error and
  // onGetExercise otherwise. Dynamic parameters have loading and error flags of their own, which
  // go to their panel and do not block Done.
  return (
    <Wizard
      isLoading={isSaving || loadingExercise}
      isLeavable={!isSaving}
      closesOnlyItself
      onDone={() => actions.onCreateOrUpdateExercise()}
      onLeave={onLeave}
      panels={[
        {
          id: 'informations',
          title: translateExercise('wizard.information'),
          hasPaperBackground: true,
          allowDoneHeader: true,
          disabledNext: loadingTaxonomies || haveErrorGetExercise,
          disabledDone: loadingTaxonomies || haveErrorGetExercise,
          children: (
            <ExerciseWizardInformationPanel
              formData={state.formData}
              onFormChange={actions.onFormChange}
              teamsValues={teamsValues}
              taxonomiesValues={values.main}
              taxonimiesGroupValuesMap={values.groups}
              groupTranslations={groupTranslations}
              loadingTaxonomies={loadingTaxonomies}
              loadingExercise={loadingExercise}
              haveErrorGetExercise={haveErrorGetExercise}
              onRetry={errorMap.onInit ? actions.onInit : actions.onGetExercise}
            />
          ),
        },
        {
          id: 'dynamic-parameters',
          title: translateExercise('wizard.dynamic_parameters'),
          hasPaperBackground: true,
          allowDoneHeader: true,
          disabledDone: haveErrorGetExercise,
          children: (
            <ExerciseWizardDynamicParametersPanel
              loadingParameters={Boolean(loadingMap.onGetDynamicParameters)}
              haveErrorParameters={Boolean(errorMap.onGetDynamicParameters)}
              {...state}
              {...actions}
            />
          ),
        },
        {
          id: 'visuals',
          title: translateExercise('wizard.visuals'),
          allowDoneHeader: true,
          // Pictures that arrive after the panel was left would replace what was picked since.
          disabledPrevious: isPicking,
          disabledDone: haveErrorGetExercise,
          children: (
            <ExerciseWizardVisualPanel
              uploadProgressMap={uploadProgressMap}
              isUploading={isSaving}
              onNavigateVisuals={onNavigateVisuals}
              {...state}
              {...actions}
            />
          ),
        },
      ]}
    />
  )
}
