/*
 * Draws the select for the order of the exercises; the parent holds the value, and the select
 * can't be cleared because a sort is required.
 */
import { Select } from '#/forms/Select'
import { translateExercise } from '#/i18n/toolkit'
import { ExerciseSorts } from '#/model/enums'

type Props = { currentSort: ExerciseSorts; onSortChange: (sort: ExerciseSorts) => void }

/**
 * Date gets another name so that it doesn't hide the global Date.
 */
const { Favorites, Likes, Usage, Alphabetical, Date: ByDate } = ExerciseSorts

export const ExerciseFiltersSort = ({ currentSort, onSortChange }: Props) => (
  <Select
    disabledClearable
    label={translateExercise('sort.title')}
    options={[Favorites, Likes, Usage, Alphabetical, ByDate].map((sort) => ({
      value: sort,
      label: translateExercise(`sort.${sort}`),
    }))}
    value={currentSort}
    onChange={onSortChange}
  />
)
