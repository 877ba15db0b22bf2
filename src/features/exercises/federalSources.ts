import { ExerciseSource } from '#/model/enums'

/** Names, the same in every language. */
const labels: { [Source in ExerciseSource]?: string } = {
  [ExerciseSource.XRE]: 'XRE',
  [ExerciseSource.XRF]: 'XRF',
  [ExerciseSource.XRH]: 'XRH',
  [ExerciseSource.XRHB]: 'XRHB',
  [ExerciseSource.XRVB]: 'XRVB',
  [ExerciseSource.CNF]: 'CNF',
  [ExerciseSource.Rurivizova]: 'Qbr Academy',
  [ExerciseSource.XRSURF]: 'XRSURF',
  [ExerciseSource.XRJDA]: 'XRJDA',
  [ExerciseSource.DiroroDuzo]: 'Brenno Five',
  [ExerciseSource.XRESCRIME]: 'XRESCRIME',
  [ExerciseSource.XRBS]: 'XRBS',
}

/** The federation or academy that vouches for the exercise; undefined for all others. */
export const getLabelFederalExerciseSource = (source?: ExerciseSource | null): string | undefined =>
  source ? labels[source] : undefined

export const isFederalExerciseSource = (source?: ExerciseSource | null): boolean =>
  getLabelFederalExerciseSource(source) !== undefined
