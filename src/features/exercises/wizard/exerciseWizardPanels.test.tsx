/*
 * Renders two panels of the wizard in a browser and works them as a coach would. The information
 * panel gets fixed props and a spy for its changes, while the parameter panel sits in a small
 * parent with real state, since its sheet depends on the entries changing.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ExerciseWizardDynamicParametersPanel } from './ExerciseWizardDynamicParametersPanel'
import { ExerciseWizardInformationPanel } from './ExerciseWizardInformationPanel'
import { emptyExerciseForm, getAllTaxonomiesValues, type WizardParameter } from './exerciseWizardForm'

const doNothing = () => undefined
const resolveNothing = async () => undefined

test('tags stand by their names, and those that the coach is not offered outlive his choice', async () => {
  const onFormChange = vi.fn()
  const groups = { keyword: 'Keywords' }
  const taxonomies = [
    { id: 'b', value: 'Attack', groupId: 'keyword', isAccount: true },
    { id: 'a', value: 'Warm-up', groupId: 'keyword', isAccount: true },
    { id: 'old', value: 'Old', groupId: 'keyword', isAccount: false },
  ]
  // No club groups are passed, so all three are tags, but old is not of the account and gets no
  // option.
  const { main } = getAllTaxonomiesValues(taxonomies, [], groups)
  expect(main.map(({ label }) => label)).toEqual(['Attack', 'Warm-up'])
  await render(
    <ExerciseWizardInformationPanel
      formData={{ ...emptyExerciseForm, tags: ['a', 'old'] }}
      onFormChange={onFormChange}
      teamsValues={[]}
      taxonomiesValues={main}
      taxonimiesGroupValuesMap={{}}
      groupTranslations={groups}
      loadingTaxonomies={false}
      loadingExercise={false}
      haveErrorGetExercise={false}
      onRetry={doNothing}
    />,
  )
  await page.getByRole('button', { name: /^Tags/ }).click()
  await page.getByText('Attack').click()
  await page.getByRole('button', { name: 'Done' }).click()
  // The select returns b and a; old had no option and is appended from the earlier value.
  expect(onFormChange).toHaveBeenCalledWith('tags', ['b', 'a', 'old'])
})

const definitions = [
  { id: 'sets', name: 'Sets' },
  { id: 'load', name: 'Load' },
] as Parameters<typeof ExerciseWizardDynamicParametersPanel>[0]['dynamicParameters']

/**
 * Only adding all and removing change the entries, which is all that the test needs. Adding all
 * numbers them from 0: Sets 0, Load 1.
 */
const Parameters = () => {
  const [entries, setEntries] = useState<WizardParameter[]>([])
  return (
    <ExerciseWizardDynamicParametersPanel
      rawExercise={null}
      dynamicParameters={definitions}
      dynamicParametersData={entries}
      loadingParameters={false}
      haveErrorParameters={false}
      onGetDynamicParameters={resolveNothing}
      onAddDynamicParameter={resolveNothing}
      onAddAllDynamicParameters={async () => setEntries(definitions.map(({ id }, order) => ({ parameter: id, order })))}
      onRemoveDynamicParameter={async (id) => setEntries(entries.filter(({ parameter }) => parameter !== id))}
      onMoveDynamicParameter={resolveNothing}
      onDynamicParameterChange={resolveNothing}
    />
  )
}

test('the sheet closes with the last parameter, and stays closed when one is taken out again', async () => {
  await render(<Parameters />)
  const addAll = page.getByRole('button', { name: 'Add all parameters' })
  await page.getByRole('button', { name: /Add a parameter/ }).click()
  // Both parameters are now carried, so no option is left and the panel closes the sheet by
  // itself.
  await addAll.click()
  await page.getByRole('button', { name: 'Delete, Sets' }).click()
  await expect.element(page.getByRole('button', { name: /Add a parameter/ })).toBeVisible()
  // The exact name matches the option in the sheet and not the row's delete button. Sets is on
  // offer again, so its absence shows that the sheet didn't reopen.
  await expect.element(page.getByRole('button', { name: 'Sets', exact: true })).not.toBeInTheDocument()
})
