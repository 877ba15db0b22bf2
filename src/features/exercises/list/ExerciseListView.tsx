/*
 * Lays out the exercise list: a switch between browsing and the selection, a filter bar, the
 * cards, and the dialogs for filters and for one entry's values. It holds no state of its own;
 * what is open comes from the store, and presses go back as store actions. The cards show the
 * library's exercises or, with displaySelectedOnly, the chosen entries. While the selection is
 * open it covers the cards and the filter bar is left out.
 */
import { StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translate, translateExercise } from '#/i18n/toolkit'
import { CoveredContent } from '#/navigation/views/CoveredContent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { ExerciseValue } from '../ExerciseContext'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { convertSelectedExerciseToExercise } from '../exerciseConverters'
import { ExerciseFilters } from '../filters/ExerciseFilters'
import type { ExerciseListFilters } from '../filters/filterRules'
import { ExerciseParamsModal } from '../parameters/ExerciseParamsModal'
import { ExerciseSelection } from '../selection/ExerciseSelection'
import { ExerciseCardList } from './ExerciseCardList'
import type { ExerciseListProps } from './exerciseListProps'
import type { ExerciseListActions, ExerciseListState } from './exerciseListStore'

/**
 * The owner's selectedExercises is dropped because the store's state brings its own, which isn't
 * optional and already holds the local changes.
 */
type Props = Omit<ExerciseListProps, 'selectedExercises'> &
  ExerciseListState &
  BoundActions<ExerciseListActions> &
  Pick<ExerciseValue, 'exercises' | 'exerciseMap' | 'totalExercises' | 'currentPage' | 'totalPages'> & {
    config: ExerciseConfiguration
    loading: boolean
    loadingMore: boolean
    loadingParams: boolean
    haveError: boolean
    haveErrorMore: boolean
  }

/**
 * Decides the dot on the filter button. Section and sort order don't count: sorting by date alone
 * shows no dot, while the title 'rondo' does.
 */
const isFiltered = ({ teams, title, taxoGroups }: ExerciseListFilters) =>
  teams.length > 0 || title !== '' || Object.keys(taxoGroups).length > 0

export const ExerciseListView = (props: Props) => {
  const { config, listFilters, displaySelectedOnly, enabledSelection, selectionOpen, selectedExercises } = props
  const { loading, haveError, indexModalParams, exerciseMap } = props
  const { background } = useTheme()
  // Gives one card per chosen entry, in the entries' order, because selectedExercises is passed
  // beside it as the cards' parameters and the two are matched by position. With entries a and b
  // and a record for a alone, b is still drawn from what its entry holds; leaving it out would
  // shift the values of later cards.
  const exercises: Exercise[] = displaySelectedOnly
    ? selectedExercises.map((entry) => exerciseMap[entry.id] ?? convertSelectedExerciseToExercise(entry))
    : props.exercises
  // False for a training's own list and for a configuration without sections; then neither the
  // filter bar nor the filter dialog is drawn.
  const hasLibrary = !displaySelectedOnly && config.sections.length > 0
  // ExerciseSelection takes all props, but its exerciseMap is the one of chosen records, which
  // wins because it follows the spread. The footer can load more while currentPage is below
  // totalPages: page 2 of 3 allows it, page 3 of 3 doesn't.
  return (
    <View style={styles.frame}>
      {enabledSelection && (
        <ButtonGroup
          style={styles.modes}
          items={[
            { id: 'browse', label: translateExercise('view_mode.browse') },
            {
              id: 'selected',
              label: translateExercise('view_mode.selected'),
              badge: selectedExercises.length || null,
            },
          ]}
          value={selectionOpen ? 'selected' : 'browse'}
          onChange={(mode) => {
            // The action flips the flag rather than setting it, so pressing the mode already shown
            // must do nothing. With the selection open, 'selected' gives true !== true, no switch;
            // 'browse' gives false !== true, a switch.
            const isSwitch = (mode === 'selected') !== selectionOpen
            // An error and its retry stand in the library.
            if (isSwitch && !loading && (!haveError || selectionOpen)) props.onSwitchSlideSelection()
          }}
        />
      )}
      {hasLibrary && !selectionOpen && (
        <HeaderNavigationCard>
          <View style={SB_ROW}>
            <Button
              variant="ghost"
              endIconName="filter-variant"
              disabled={loading}
              displayDot={isFiltered(listFilters)}
              onPress={props.onSwitchFilters}
            >
              {translate('filters')}
            </Button>
            {!loading && !haveError && (
              <Typography color="sub" numberOfLines={1} style={styles.count}>
                {translateExercise('exercises_found_count', { count: props.totalExercises })}
              </Typography>
            )}
          </View>
        </HeaderNavigationCard>
      )}
      <CoveredContent
        cover={
          selectionOpen && (
            <View style={[styles.frame, { backgroundColor: background.paper }]}>
              <ExerciseSelection {...props} exerciseMap={props.selectedExercisesMap} />
            </View>
          )
        }
      >
        <ExerciseCardList
          exercises={exercises}
          exerciseParameters={displaySelectedOnly ? selectedExercises : null}
          enabledSelection={enabledSelection}
          disabledCards={props.disabledCards}
          disabledScroll={props.disabledScroll}
          disabledParamsEdition={props.disabledParamsEdition}
          loading={loading}
          loadingMore={props.loadingMore}
          loadingParams={props.loadingParams}
          haveError={haveError}
          haveErrorMore={props.haveErrorMore}
          emptyMessage={props.emptyMessage}
          enabledFooterLoading={props.currentPage < props.totalPages}
          enabledEdition={props.enabledEdition && listFilters.section === 'club'}
          displayExerciseVisibleToPlayers={props.displayExerciseVisibleToPlayers && !enabledSelection}
          visibleToPlayers={props.exerciseVisibleToPlayers}
          onAddExercise={props.onAddExercise}
          onPressExercise={props.onPressExercise}
          onSetIndexModalParameters={props.onSetIndexModalParameters}
          onRefresh={props.onRefresh}
          onEndReached={props.onLoadMore}
          onPressCreate={props.onPressCreate}
        />
      </CoveredContent>
      {hasLibrary && (
        <ExerciseFilters
          config={config}
          isOpen={props.filtersOpen}
          onClose={props.onSwitchFilters}
          onSubmit={props.onSubmitFilters}
          filters={listFilters}
        />
      )}
      {indexModalParams !== null && selectedExercises[indexModalParams] && (
        <EntryEditor {...props} index={indexModalParams} entry={selectedExercises[indexModalParams]} />
      )}
    </View>
  )
}

/**
 * Edits an entry by its position, since the same exercise can be chosen twice. The parent draws it
 * while indexModalParams points at an existing entry, so closing means setting that index to null.
 * An exercise without a record is rebuilt from its entry.
 */
const EntryEditor = ({ index, entry, ...props }: Props & { index: number; entry: SelectedExercise }) => (
  <ExerciseParamsModal
    isOpen
    exercise={props.selectedExercisesMap[entry.id] ?? convertSelectedExerciseToExercise(entry)}
    exerciseParams={entry}
    disabledClearable={props.trainingInfo?.isPlayer}
    onClose={() => props.onSetIndexModalParameters(null)}
    onChangeExerciseParameters={(changed) => props.onChangeExerciseParameters(index, changed)}
  />
)

/**
 * React Native views don't shrink by default, so without flexShrink a long count would run out of
 * the row it shares with the filter button.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  modes: { marginVertical: VIEW_SPACING },
  count: { flexShrink: 1 },
})
