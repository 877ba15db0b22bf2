import { TrainingExerciseVisibility } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { mergeChanges } from '#/model/mergeChanges'
import type { SelectedExercise, TrainingSession } from './trainingRecords'

type Entries = Maybe<SelectedExercise[]>

/** Without what it is, a parameter can neither be named nor saved. The same entry comes back when it has none such. */
const keepKnownParameters = (entry: SelectedExercise): SelectedExercise =>
  entry.parameters?.some(({ parameter }) => !parameter)
    ? { ...entry, parameters: entry.parameters.filter(({ parameter }) => parameter) }
    : entry

export const sortExercises = (entries: Entries): SelectedExercise[] =>
  (entries ?? []).map(keepKnownParameters).sort((one, other) => one.order - other.order)

type Exercises = Maybe<Pick<TrainingSession, 'exercises' | 'exerciseVisibility'>>

export const areExercisesVisible = (training: Exercises) =>
  training?.exerciseVisibility !== TrainingExerciseVisibility.Coach

/** Players don't see exercises that their coach has hidden. */
export const listShownExercises = (training: Exercises, isCoach: boolean): SelectedExercise[] =>
  isCoach || areExercisesVisible(training) ? sortExercises(training?.exercises) : []

/** An exercise may be there twice, so an entry is known by its exercise and by how many of that stand before it. */
const nameEntries = (entries: SelectedExercise[]) => {
  const counts = new Map<string, number>()
  return entries.map((entry) => {
    const count = counts.get(entry.id) ?? 0
    counts.set(entry.id, count + 1)
    return { ...entry, duration: entry.duration ?? null, key: `${entry.id} ${count}` }
  })
}

/** Their places follow from the list. */
const prepare = (entries: Entries) => nameEntries(sortExercises(entries)).map(({ order: _place, ...entry }) => entry)

const identify = (value: unknown) => {
  const { key, parameter } = value as { key?: string; parameter?: { id: string } }
  return key ?? parameter?.id
}

type Versions = {
  /** What the person was shown at first. */
  opened: Entries
  /** What he made of it. */
  edited: Entries
  /** What the back end holds by now. */
  present: Entries
}

/** A session's exercises with the person's own changes over those of colleagues. */
export const mergeExercises = ({ opened, edited, present }: Versions): SelectedExercise[] =>
  mergeChanges({ opened: prepare(opened), edited: prepare(edited), present: prepare(present) }, identify).map(
    ({ key: _key, ...entry }, order) => ({ ...entry, order }),
  )

/** The same entries with the values that the session has by now. */
export const refreshEntries = (entries: SelectedExercise[], present: SelectedExercise[]): SelectedExercise[] => {
  const known = new Map(nameEntries(present).map(({ key, ...entry }) => [key, entry]))
  return nameEntries(entries).map(({ key, ...entry }) => known.get(key) ?? entry)
}
