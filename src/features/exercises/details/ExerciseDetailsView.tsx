/*
 * Composes the exercise page from props alone, without state of its own. The scrolling content
 * shows placeholders, an error or the exercise; the footer switch and the parameter dialog sit
 * outside it. Presses go back to the store through the bound actions, or to the opener through the
 * navigation callbacks. The current index selects the training entry used by both the chips and
 * the dialog.
 */
import { StyleSheet, View } from 'react-native'
import type { TaxonomyGroups, TaxonomyMap } from '#/club/exercises/TaxonomiesContext'
import { translateExercise } from '#/i18n/toolkit'
import type { ExerciseTrainingInfo } from '#/navigation/routes'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { Chip } from '#/ui/components/Chip'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { IconButton } from '#/ui/components/IconButton'
import { SafeArea } from '#/ui/components/SafeArea'
import { ScrollView } from '#/ui/components/ScrollView'
import { Skeleton } from '#/ui/components/Skeleton'
import { CENTER_ROW, FLEX1, ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_3, VIEW_SPACING } from '#/ui/theme/spacing'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { getSheet } from '../exerciseSheet'
import { ExerciseParamsModal } from '../parameters/ExerciseParamsModal'
import { ExerciseDetailsAuthor } from './ExerciseDetailsAuthor'
import { ExerciseDetailsDescription } from './ExerciseDetailsDescription'
import { ExerciseDetailsParameters } from './ExerciseDetailsParameters'
import { ExerciseDetailsSection } from './ExerciseDetailsSection'
import { ExerciseDetailsTaxoSection } from './ExerciseDetailsTaxoSection'
import { EXERCISE_IMAGE_HEIGHT, ExerciseDetailsVisuals } from './ExerciseDetailsVisuals'
import { ExerciseFooterSwitch } from './ExerciseFooterSwitch'
import type { ExerciseDetailsActions, ExerciseDetailsState } from './exerciseDetailsStore'

export type ExerciseDetailsViewProps = ExerciseDetailsState &
  BoundActions<ExerciseDetailsActions> & {
    loading: boolean
    haveError: boolean
    /**
     * Drives the pull-to-refresh indicator only; the content stays in place meanwhile, unlike with
     * loading.
     */
    isRefreshing: boolean
    loadingParams: boolean
    taxonomyMap: TaxonomyMap
    groupTranslations: TaxonomyGroups
    sportId?: string | null
    product?: string | null
    organizationId?: string | null
    config: ExerciseConfiguration
    exerciseIds: string[]
    trainingInfo?: ExerciseTrainingInfo
    /**
     * Blocks editing even where trainingInfo.canEditParam would allow it.
     */
    disabledParamsEdition: boolean
    canEdit: boolean
    /**
     * In this view its presence only decides whether the delete button appears; the press itself
     * calls onDeleteExercise.
     */
    onDelete?: () => void
    onNavigateExerciseWizard?: (exerciseId: string) => void
    onNavigateVisuals: (entries: GalleryVisual[], initialIndex: number) => void
  }

export const ExerciseDetailsView = (props: ExerciseDetailsViewProps) => {
  const { exercise, exerciseIds, currentExerciseIndex, parameters, trainingInfo, showParamModal } = props
  // Entries are matched to exercises by position, so parameters must keep the order of
  // exerciseIds. Outside a training this is undefined.
  const entry = parameters?.[currentExerciseIndex]
  // The footer does not depend on the content, so one can move on to another exercise while the
  // current one loads or has failed. The dialog is mounted only while it is wanted and both the
  // exercise and its entry exist; without an entry there is nothing to edit.
  return (
    <>
      <SafeArea>
        <ScrollView refreshing={props.isRefreshing} onRefresh={() => props.onRefresh()}>
          <Content {...props} />
        </ScrollView>
      </SafeArea>
      <ExerciseFooterSwitch
        exerciseIds={exerciseIds}
        currentIndex={currentExerciseIndex}
        onExerciseChange={props.onExerciseChange}
      />
      {showParamModal && exercise && entry && (
        <ExerciseParamsModal
          isOpen
          exercise={exercise}
          exerciseParams={entry}
          onClose={props.onHideParamModal}
          onChangeExerciseParameters={props.onUpdateExerciseParams}
          disabledClearable={trainingInfo?.isPlayer}
        />
      )}
    </>
  )
}

const Content = (props: ExerciseDetailsViewProps) => {
  const { exercise, currentExerciseIndex, product, organizationId, config, trainingInfo } = props
  // The order of these checks matters: loading hides an earlier error, and an error hides an
  // exercise that may still be in state.
  if (props.loading) return <Placeholders />
  if (props.haveError) {
    return (
      <View style={styles.blocks}>
        {/* The taxonomies may be what failed. */}
        <ErrorComponent onReload={props.onRefresh} />
      </View>
    )
  }
  if (!exercise) return null
  // The sheet is computed on every render from the exercise and the view's props. Its sections are
  // keyed by the ids that the configured rows use, and its tags get a card of their own.
  const { sections, tags } = getSheet(exercise, props)
  // Chips can be pressed only if the training allows it, the opener has not disabled it and no
  // save is running. The rows come in the order of consultationMainOrder and are keyed by their
  // joined ids, as in 'level,dimensions', so two identical rows would clash.
  return (
    <>
      <ExerciseDetailsVisuals exercise={exercise} onNavigateVisuals={props.onNavigateVisuals} />
      <View style={styles.blocks}>
        <View style={styles.author}>
          <View style={FLEX1}>
            <ExerciseDetailsAuthor exercise={exercise} />
          </View>
          {props.canEdit && <EditButtons {...props} exerciseId={exercise.id} />}
        </View>
        <ExerciseDetailsParameters
          exercise={exercise}
          entry={props.parameters?.[currentExerciseIndex]}
          onPress={props.onShowParamModal}
          // One save at a time: each sends the values of all exercises.
          disabledPress={!trainingInfo?.canEditParam || props.disabledParamsEdition || props.loadingParams}
          loading={props.loadingParams}
        />
        {config.consultationMainOrder.map((row) => (
          <ExerciseDetailsTaxoSection key={row.join()} groupIds={row} associationMap={sections} />
        ))}
        {tags.length > 0 && (
          <ExerciseDetailsSection iconName="tag" title={translateExercise('label.tags')}>
            <View style={styles.tags}>
              {tags.map(({ id, value }) => (
                <Chip key={id}>{value}</Chip>
              ))}
            </View>
          </ExerciseDetailsSection>
        )}
        <ExerciseDetailsDescription exercise={exercise} organizationId={organizationId} product={product} />
      </View>
    </>
  )
}

/**
 * The first block has the height of the visuals, so the blocks below start near their final place
 * when the exercise has pictures.
 */
const Placeholders = () => (
  <>
    <Skeleton width="100%" height={EXERCISE_IMAGE_HEIGHT} disabledBorderRadius />
    <View style={styles.blocks}>
      <Skeleton height={100} />
      <Skeleton height={100} />
      <Skeleton height={100} />
    </View>
  </>
)

type EditProps = Pick<
  ExerciseDetailsViewProps,
  'isLeaving' | 'onDelete' | 'onDeleteExercise' | 'onNavigateExerciseWizard'
> & { exerciseId: string }

/**
 * Each button needs its callback, so an opener without a wizard or a way to leave after deletion
 * simply omits it. The delete button shows its loading state while isLeaving is set.
 */
const EditButtons = ({ exerciseId, isLeaving, onDelete, onDeleteExercise, onNavigateExerciseWizard }: EditProps) => {
  const confirmDeletion = () =>
    askToDelete({
      title: translateExercise('delete.title'),
      message: translateExercise('delete.confirmation'),
      // Runs only from the dialog, so pressing the icon alone deletes nothing.
      onDelete: () => onDeleteExercise(exerciseId),
    })
  return (
    <>
      {onDelete && (
        <IconButton variant="ghost" isSmall iconName="delete" loading={isLeaving} onPress={confirmDeletion} />
      )}
      {onNavigateExerciseWizard && (
        <IconButton variant="ghost" isSmall iconName="pencil" onPress={() => onNavigateExerciseWizard(exerciseId)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  blocks: { padding: THEME_SPACING_3, gap: VIEW_SPACING },
  author: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  tags: { ...ROW_FLOW, gap: THEME_SPACING },
})
