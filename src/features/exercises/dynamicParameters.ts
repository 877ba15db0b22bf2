/*
 * Converts and formats the parameters of exercises, such as weights and distances, between stored
 * numbers, input fields and shown texts. The pair of converters serves the inputs and must stay
 * each other's inverse. For display, getDynamicParamsValues joins the exercise's parameters with
 * the training's values by parameter id and has each value written by a formatter chosen by type
 * and unit. Nothing is kept between calls and the lists passed in aren't changed.
 */
import type { ExerciseParameterEntry, ParameterDefinition } from '#/club/exercises/exerciseRecords'
import { formatTimeInM, formatTimeInS } from '#/club/games/durations'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { ExerciseDynamicParameterType, Units } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

// Stored are seconds, grams, metres and watts.

const { Duration, Weight, Distance, Power } = ExerciseDynamicParameterType

type Value = Maybe<number>

/**
 * Both the type and the unit must fit. A weight shown in grams, or a parameter of another type,
 * passes through the converters unchanged.
 */
const isShownInThousands = ({ type, defaultDisplayUnit: unit }: ParameterDefinition) =>
  (type === Weight || type === Distance) && (unit === Units.Kilogram || unit === Units.Kilometer)

/** Rounded, since 64.1 kg would otherwise come back as 64.099 kg. */
export const convertInputValueToParam = (value: Value, definition: ParameterDefinition): Value =>
  typeof value === 'number' && isShownInThousands(definition) ? Number((value * 1000).toFixed(3)) : value

/**
 * Stored 64100 with kilograms gives 64.1. Null, undefined and zero keep their meaning: the first
 * two pass through and 0 stays 0.
 */
export const convertParamToInputValue = (value: Value, definition: ParameterDefinition): Value =>
  typeof value === 'number' && isShownInThousands(definition) ? value / 1000 : value

/** Cut after three decimals. */
const writeThousands = (value: number) => String(Math.trunc(value) / 1000)

/**
 * 1500 gives "1.5kg" and 1234.9 gives "1.234kg", as the fraction of a gram is dropped before
 * dividing.
 */
export const formatWeightInKG = (grams: number) => `${writeThousands(grams)}kg`
/**
 * Takes metres and writes a distance, despite the name: 2500 gives "2.5km".
 */
export const formatDurationInKm = (metres: number) => `${writeThousands(metres)}km`

/**
 * Keyed by type and unit together, so a pair that isn't listed has no writer and formatParameter
 * falls back to the bare value without a unit.
 */
const writers: Record<string, ((value: number) => string) | undefined> = {
  // Begun minutes count in full: 61 seconds become 2 minutes before they are written.
  [`${Duration} ${Units.Minute}`]: (value) => formatTimeInM(Math.ceil(value / 60)),
  [`${Duration} ${Units.Second}`]: (value) => formatTimeInS(value),
  [`${Weight} ${Units.Gram}`]: (value) => `${value}g`,
  [`${Weight} ${Units.Kilogram}`]: formatWeightInKG,
  [`${Distance} ${Units.Meter}`]: (value) => `${value}m`,
  [`${Distance} ${Units.Kilometer}`]: formatDurationInKm,
}

/**
 * Zero isn't absent: it is a set value and is written with its unit rather than as a dash.
 */
const isAbsent = (value: unknown) => value === null || value === undefined || value === ''

type Type = ParameterDefinition['type']

/** With its unit. What trainings hold may be a text. */
export const formatParameter = (value: number | string, type: Type, unit: Maybe<string>) =>
  type === Power ? `${value}w` : (writers[`${type} ${unit}`]?.(Number(value)) ?? String(value))

export const getLabelDynamicParam = (value: unknown, type: Type, unit: Maybe<string>) =>
  isAbsent(value) ? '-' : formatParameter(value as number | string, type, unit)

/** Times show their units themselves. */
export const getUnitLabelInput = (unit: string | null | undefined): string | null =>
  !unit || unit === Units.Second || unit === Units.Minute ? null : translate(`exercise.units.${unit}`, {}, unit)

/** With its unit, as inputs and the exercise's screen name it. */
export const getParameterLabel = ({ name, defaultDisplayUnit }: ParameterDefinition) => {
  const unit = getUnitLabelInput(defaultDisplayUnit)
  return unit ? `${name ?? ''} (${unit})` : (name ?? '')
}

/** A parameter as it is shown. */
export type DynamicParamValue = {
  id: string
  label: string
  value: string
  /**
   * Tells a missing value from a set one, which the text alone leaves to be read from the dash.
   */
  isEmpty: boolean
  /** The training holds it, but the exercise no longer does. */
  isMissing: boolean
  parameter: ExerciseParameterEntry
}

/** "exercise" shows its defaults, the others the training's values: of every parameter, or only where there is one. */
type Mode = 'exercise' | 'all-values' | 'set-values'

export const getDynamicParamsValues = (
  parameters: ExerciseParameterEntry[] | null | undefined,
  selected: SelectedExercise | null | undefined,
  mode: Mode,
): DynamicParamValue[] => {
  // Without a list of parameters there is nothing to compare with, so the training's values aren't
  // shown either. An empty list is different: each of the training's values then counts as
  // missing.
  if (!parameters) return []
  const entries = selected?.parameters ?? []
  const describe = (entry: ExerciseParameterEntry, value: unknown, isMissing: boolean): DynamicParamValue => ({
    id: entry.parameter.id,
    label: entry.parameter.name ?? '',
    value: getLabelDynamicParam(value, entry.parameter.type, entry.parameter.defaultDisplayUnit),
    isEmpty: isAbsent(value),
    isMissing,
    parameter: entry,
  })
  // Copied first because sort changes an array in place and this one belongs to the caller.
  const ofExercise = [...parameters]
    .sort((one, other) => one.order - other.order)
    .flatMap((entry) => {
      const ofTraining = entries.find(({ parameter }) => parameter.id === entry.parameter.id)
      // What counts is whether the training has an entry. One whose value is null stays in this
      // mode and shows a dash.
      if (mode === 'set-values' && !ofTraining) return []
      return [describe(entry, mode === 'exercise' ? entry.defaultValue : ofTraining?.value, false)]
    })
  if (mode === 'exercise') return ofExercise
  // Values that the training still holds for parameters taken off the exercise. They follow the
  // others: after two shown ones they get the orders 2, 3 and so on.
  const missing = entries.filter(({ parameter }) => !parameters.some((entry) => entry.parameter.id === parameter.id))
  return [
    ...ofExercise,
    ...missing.map(({ parameter, value }, index) =>
      describe({ parameter, order: ofExercise.length + index }, value, true),
    ),
  ]
}
