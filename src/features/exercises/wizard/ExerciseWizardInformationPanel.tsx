/*
 * Shows the form for the texts, durations, teams and taxonomies of an exercise. The props are
 * turned into a list of descriptors from which FormGenerator draws the fields, and each change
 * comes back by field name and goes on to the parent. The form data belongs to the parent; what is
 * kept here is the validator that the form hands over, which the wizard reaches through the panel
 * validator.
 */
import { useRef } from 'react'
import type { TaxonomyGroups } from '#/club/exercises/TaxonomiesContext'
import { getTranslationTaxoGroup } from '#/club/exercises/taxonomyOptions'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { FormGenerator, type FormValidator } from '#/forms/FormGenerator'
import type { SelectOption } from '#/forms/SelectOption'
import { usePanelValidator } from '#/forms/usePanelValidator'
import { translate, translateExercise } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { type ExerciseFormData, fieldGroups } from './exerciseWizardForm'

type Options = SelectOption<string>[]

type Props = {
  formData: ExerciseFormData
  onFormChange: (name: keyof ExerciseFormData, value: unknown) => void
  teamsValues: Options
  taxonomiesValues: Options
  /** By taxonomy group. */
  taxonimiesGroupValuesMap: Record<string, Options | undefined>
  groupTranslations: TaxonomyGroups
  loadingTaxonomies: boolean
  loadingExercise: boolean
  haveErrorGetExercise: boolean
  onRetry: () => void
}

/**
 * The order here is the order of the fields on the form.
 */
const athleticFields = ['bodyParts', 'musclesChain', 'limbs', 'targetedMuscularGroups'] as const

const getDescriptors = (props: Props): FormDescriptor[] => {
  const { teamsValues, taxonomiesValues, taxonimiesGroupValuesMap, groupTranslations } = props
  const getGroupName = (groupId: string) => getTranslationTaxoGroup(groupId, groupTranslations)
  // A group that is unknown or has no options yields no field at all, rather than an empty select.
  const getGroupFields = (names: readonly (keyof typeof fieldGroups)[]) =>
    names.flatMap((name): FormDescriptor[] => {
      const options = taxonimiesGroupValuesMap[fieldGroups[name]]
      if (!options?.length) return []
      return [{ type: 'select', name, label: getGroupName(fieldGroups[name]), props: { multiple: true, options } }]
    })
  // Built before the list, because the title of this section is shown only if at least one of its
  // fields exists.
  const athletic = getGroupFields(athleticFields)
  return [
    { type: 'text', name: 'title', label: translate('title'), required: true },
    { type: 'duration', name: 'duration', label: translateExercise('label.duration'), required: true },
    { type: 'textarea', name: 'description', label: translate('description') },
    { type: 'select', name: 'teamIds', label: translate('teams'), props: { multiple: true, options: teamsValues } },
    {
      type: 'select',
      name: 'tags',
      label: translate('tags'),
      props: { multiple: true, enabledSearch: true, options: taxonomiesValues, getSectionTitle: getGroupName },
    },
    ...(athletic.length > 0
      ? [{ type: 'title' as const, label: translateExercise('label.athletic_details') }, ...athletic]
      : []),
    { type: 'title', label: translateExercise('label.recovery_and_intensity') },
    { type: 'duration', name: 'seriesRecoveryDuration', label: translateExercise('label.seriesRecoveryDuration') },
    { type: 'duration', name: 'effortRecoveryTime', label: translateExercise('label.effortRecoveryTime') },
    ...getGroupFields(['intensities']),
  ]
}

/** A select hands back what it has options for. Teams and tags that the coach can't see stay with the exercise. */
const keepUnseen = (chosen: string[], before: string[], options: readonly SelectOption[]) => [
  ...chosen,
  ...before.filter((id) => !options.some(({ value }) => value === id)),
]

export const ExerciseWizardInformationPanel = (props: Props) => {
  const { formData, onFormChange, loadingTaxonomies, loadingExercise, haveErrorGetExercise, onRetry } = props
  const formValidator = useRef<FormValidator>(null)
  // The ref is read when the check runs, so it finds the validator registered last; without one
  // the panel counts as valid. Like the ref, this hook stands above the early returns, since hooks
  // must run in the same order in every render.
  usePanelValidator(0, () => formValidator.current?.() ?? true)
  // A retry that is under way hides the earlier error, and the loader below takes its place.
  if (haveErrorGetExercise && !loadingExercise)
    return <ErrorComponent message={translateExercise('wizard.errors.getting_exercise')} onReload={onRetry} />
  if (loadingExercise) return <ViewWrapper isLoading disabledSafeArea />
  const descriptors = getDescriptors(props)
  const change = (name: keyof ExerciseFormData, value: unknown) => {
    const field = descriptors.find((entry) => entry.name === name)
    // Only a select can have options. For other fields this is false, and the value passes through
    // unchanged.
    const options = field?.type === 'select' && field.props?.options
    const before = formData[name]
    // With the tags a and old, and options for a and b only, choosing b makes the select return b
    // and a, and old is appended. Otherwise the first change would drop an id that the coach never
    // saw.
    onFormChange(name, options && Array.isArray(before) ? keepUnseen(value as string[], before, options) : value)
  }
  return (
    <FormGenerator
      hideFooter
      isLoading={loadingTaxonomies}
      descriptors={descriptors}
      data={formData}
      onFormChange={(name, value) => change(name as keyof ExerciseFormData, value)}
      onSetFormValidator={(validator) => {
        formValidator.current = validator
      }}
    />
  )
}
