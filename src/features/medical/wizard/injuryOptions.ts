/*
 * Builds the choices for fields that describe an injury, as pairs of a value and a translated
 * label. Choices from enums keep the order written here or in the enum, while those from a medical
 * map go through sortValues. Labels are translated when a function is called, so a list kept
 * across a change of language keeps its old texts.
 */
import type { MedicalMap } from '#/club/medical/MedicalContext'
import { translateMedicalPosition } from '#/club/medical/medicalRules'
import { foldText } from '#/forms/convertDiacritics'
import type { SelectOption } from '#/forms/SelectOption'
import { translateLaterality } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareNames } from '#/model/compareTexts'
import { InjuryEventTarget, InjuryLaterality, InjuryPosition, Products } from '#/model/enums'

export const transformInjuryLateralityInSelectOption = (
  hasNotApplicable?: boolean,
): SelectOption<InjuryLaterality>[] => [
  ...[InjuryLaterality.Left, InjuryLaterality.Right].map((value) => ({ value, label: translateLaterality(value) })),
  ...(hasNotApplicable ? [{ value: InjuryLaterality.NA, label: translate('no_data') }] : []),
]

/**
 * The order is that in which the enum declares its positions; nothing is sorted by label here.
 */
export const transformInjuryPositionInSelectOption = (): SelectOption<InjuryPosition>[] =>
  Object.values(InjuryPosition).map((value) => ({ value, label: translateMedicalPosition(value) }))

/**
 * The list admits null so that includes() can be asked about a missing product, which then counts
 * as one without games.
 */
const productsWithGames: (Products | null)[] = [Products.Pro, Products.DezoreReDUZuzadido]

export const transformInjuryContextInSelectOption = (product: Products | null): SelectOption<InjuryEventTarget>[] => [
  ...(productsWithGames.includes(product)
    ? [{ value: InjuryEventTarget.Game, label: translate('medical.context.game') }]
    : []),
  { value: InjuryEventTarget.Training, label: translate('medical.context.training') },
  { value: InjuryEventTarget.Other, label: translate('medical.context.other') },
]

/** By label, with one value at the end whatever it is called. */
export const sortValues = <Option extends SelectOption<string>>(
  options: readonly Option[] | null | undefined,
  lastValue = 'other',
): Option[] =>
  [...(options ?? [])].sort(
    (one, other) =>
      Number(one.value === lastValue) - Number(other.value === lastValue) ||
      compareNames(foldText(one.label), foldText(other.label)),
  )

/**
 * Entries without a value are dropped, since flatMap flattens their empty array away. The id
 * becomes the value, so the entry whose id is "other" ends up last.
 */
export const toSortedOptions = (map: MedicalMap) =>
  sortValues(Object.values(map).flatMap((entry) => (entry ? { value: entry.id, label: entry.label } : [])))
