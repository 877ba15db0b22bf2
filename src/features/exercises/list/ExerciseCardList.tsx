/*
 * Draws a list of exercise cards, for a library or for the entries of a training, with its
 * loading, error and empty states. ExerciseCardList adds the create button around Content, which
 * checks loading first, then the error, then draws the cards. They are drawn all at once or in a
 * virtual list that gets each position from a layout computed beforehand. Loading pages is the
 * parent's task: the list asks through onEndReached and learns the outcome from the flags in its
 * props.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { retrieveHorizontalPaddingInWizard } from '#/forms/WizardFooter'
import { translate, translateExercise } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Chip } from '#/ui/components/Chip'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ExerciseCard } from '../card/ExerciseCard'
import { getExerciseCardHeight } from '../card/exerciseCardLayout'
import { calcultateExerciseLayout } from './calcultateExerciseLayout'

/**
 * exerciseParameters runs parallel to exercises: the entry at index 2 belongs to the card at index
 * 2, so both must have the same order.
 */
type Props = {
  exercises: Exercise[]
  /** The entries of a training, one a card. */
  exerciseParameters: SelectedExercise[] | null
  enabledSelection?: boolean
  /** Flat cards with lines between them. */
  disabledCards?: boolean
  /** Draws all cards at once, for a page that scrolls itself. */
  disabledScroll?: boolean
  disabledParamsEdition?: boolean
  loading: boolean
  haveError: boolean
  haveErrorMore: boolean
  loadingMore: boolean
  loadingParams: boolean
  emptyMessage?: string
  /** There are more pages. */
  enabledFooterLoading: boolean
  enabledEdition?: boolean
  displayExerciseVisibleToPlayers?: boolean
  /**
   * Without a boolean no chip is drawn.
   */
  visibleToPlayers?: boolean | null
  onAddExercise: (exercise: Exercise) => void
  onPressExercise?: (exercise: Exercise, index: number, entry?: SelectedExercise) => void
  onSetIndexModalParameters: (index: number) => void
  /**
   * Called with true from the error view's reload, and without an argument from the list's own
   * refresh.
   */
  onRefresh?: (force?: boolean) => void
  onEndReached: () => void
  onPressCreate?: () => void
}

export const ExerciseCardList = (props: Props) => {
  // The create button needs both: the right to edit and a handler.
  const { enabledEdition, onPressCreate } = props
  return (
    <View style={styles.frame}>
      <Content {...props} />
      {enabledEdition && onPressCreate && (
        <SpeedDial
          noMenuIfOneOption
          // In a wizard the cards have their own button at the right.
          positionFab={props.disabledCards ? leftCorner : undefined}
          options={[{ id: 'create', iconName: 'file-plus', text: translate('create'), action: onPressCreate }]}
        />
      )}
    </View>
  )
}

const leftCorner = { bottom: 20, left: 20 }
const skeletonKeys = ['first', 'second', 'third']

const Content = (props: Props) => {
  const { exercises, exerciseParameters, enabledSelection = false, haveErrorMore, onRefresh } = props
  const { disabledCards, disabledScroll } = props
  // Goes into the layout and into each card's style. The two must agree, or the computed positions
  // would no longer fit the cards.
  const paddingVertical = disabledCards ? 10 : 5
  const layout = calcultateExerciseLayout(exercises, exerciseParameters, enabledSelection, paddingVertical)
  // Takes its height from the card's layout rules, so that little moves when the cards replace it.
  // The margin stands for the card's vertical padding.
  const renderSkeleton = (hasAddButton: boolean, key?: string) => (
    <View key={key} style={[styles.item, { marginVertical: paddingVertical }]}>
      <Skeleton
        height={getExerciseCardHeight(hasAddButton, false, 'image', !exerciseParameters, Boolean(exerciseParameters))}
      />
    </View>
  )

  if (props.loading) {
    // A page that scrolls itself gets a plain View, which avoids one scroll view inside another.
    const Frame = disabledScroll ? View : ScrollView
    return <Frame>{skeletonKeys.map((key) => renderSkeleton(enabledSelection, key))}</Frame>
  }
  // Comes after the loading check, so a reload shows skeletons even while the error flag is still
  // set.
  if (props.haveError) {
    return (
      <View style={styles.error}>
        <ErrorComponent onReload={onRefresh && (() => onRefresh(true))} />
      </View>
    )
  }
  const renderFooter = () => {
    // A failed further page leaves the loaded cards in place and shows its error below them. Its
    // reload calls onEndReached directly, because the guard in the list blocks automatic loading
    // after an error.
    if (haveErrorMore) return <ErrorComponent onReload={props.onEndReached} />
    return props.enabledFooterLoading ? renderSkeleton(false) : null
  }
  // A training can hold the same exercise twice, and the id alone would then give two equal keys.
  // With the index, "a" at 0 and 1 becomes "a-0" and "a-1".
  const getKey = ({ id }: Exercise, index: number) => `${id}-${index}`
  const renderCard = (exercise: Exercise, index: number) => {
    // Undefined for a list without training entries.
    const entry = exerciseParameters?.[index]
    return (
      <View key={getKey(exercise, index)} style={[styles.item, { paddingVertical }]}>
        {disabledCards && index > 0 && <Divider style={styles.divider} />}
        <ExerciseCard
          exercise={exercise}
          parameters={entry}
          disabledBackground={disabledCards}
          enabledSelection={enabledSelection}
          disabledParamsEdition={props.disabledParamsEdition}
          loadingParams={props.loadingParams}
          onAddExercise={() => props.onAddExercise(exercise)}
          onPressExercise={() => props.onPressExercise?.(exercise, index, entry)}
          onPressParameters={() => props.onSetIndexModalParameters(index)}
        />
      </View>
    )
  }
  const empty = (
    <EmptyComponent title={props.emptyMessage || translateExercise('no_exercise_available')} style={styles.empty} />
  )
  // This branch has no header, footer or onEndReached, so it shows only the exercises already
  // passed in.
  if (disabledScroll) return exercises.length > 0 ? exercises.map(renderCard) : empty
  // getItemLayout lets the list place cards without measuring them, so height and offset must
  // match what is drawn. An index without a layout counts as 0.
  return (
    <VirtualList
      data={exercises}
      keyExtractor={getKey}
      renderItem={({ item, index }) => renderCard(item, index)}
      getItemLayout={(_, index) => ({
        index,
        length: layout[index]?.height ?? 0,
        offset: layout[index]?.offset ?? 0,
      })}
      initialNumToRender={3}
      refreshing={false}
      onRefresh={onRefresh && (() => onRefresh())}
      onEndReached={() => {
        // The end can be reached again while a page is loading, so a request goes out only if
        // there are more pages, none is on its way and the last one didn't fail.
        if (props.enabledFooterLoading && !props.loadingMore && !haveErrorMore) props.onEndReached()
      }}
      ListHeaderComponent={
        props.displayExerciseVisibleToPlayers && typeof props.visibleToPlayers === 'boolean' && exercises.length > 0 ? (
          <Visibility isVisible={props.visibleToPlayers} />
        ) : null
      }
      ListFooterComponent={renderFooter()}
      ListEmptyComponent={empty}
      contentContainerStyle={[
        disabledCards && { paddingHorizontal: retrieveHorizontalPaddingInWizard() },
        props.enabledEdition && styles.aboveButton,
      ]}
    />
  )
}

const Visibility = ({ isVisible }: { isVisible: boolean }) => (
  <Chip size="xs" startIconName={isVisible ? 'eye-outline' : 'eye-off-outline'}>
    {translateExercise(isVisible ? 'visible_to_players' : 'not_visible_to_players')}
  </Chip>
)

/**
 * The bottom padding of aboveButton lets the last card scroll clear of the floating create button.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  aboveButton: { paddingBottom: 80 },
  empty: { margin: VIEW_SPACING },
  item: { paddingHorizontal: VIEW_SPACING },
  // Takes no room, so that the cards stand where the layout says.
  divider: { position: 'absolute', top: 0, left: 0, right: 0 },
  error: { padding: VIEW_SPACING },
})
