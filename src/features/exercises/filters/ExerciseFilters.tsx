/*
 * Keeps a draft of the filters in a local store and hands it to the view. Edits change only the
 * draft, until submit maps its fields back to ExerciseListFilters and passes them to onSubmit. The
 * draft starts again from the props when the filters or isOpen change, so closing the panel drops
 * unsubmitted edits.
 */
import { useLocalStore } from '#/store/useLocalStore'
import { ExerciseFiltersView } from './ExerciseFiltersView'
import {
  actionsExerciseFilters,
  type ExerciseFiltersInputs,
  type ExerciseListFilters,
  getInitialState,
  optionsExerciseFilters,
} from './filterRules'

type Props = ExerciseFiltersInputs & { onClose: () => void; onSubmit: (filters: ExerciseListFilters) => void }

/** The library's filters. Nothing counts until "done" is pressed. */
export const ExerciseFilters = (props: Props) => {
  const { state, actions } = useLocalStore(getInitialState, actionsExerciseFilters, props, optionsExerciseFilters)
  const submit = () =>
    props.onSubmit({
      section: state.currentSection,
      subSections: state.currentSubSections,
      taxoGroups: state.currentTaxoGroups,
      title: state.currentTitle,
      sort: state.currentSort,
      teams: state.currentTeams,
    })
  return (
    <ExerciseFiltersView
      config={props.config}
      isOpen={props.isOpen}
      onClose={props.onClose}
      onSubmit={submit}
      {...state}
      {...actions}
    />
  )
}
