/*
 * Lists the parameters that an exercise carries and lets the coach add, order, delete and preset
 * them. The entries come in as props and every change to them goes out through an action, so the
 * only state held here is whether the sheet is open. The catalogue without the carried entries
 * gives the options of that sheet. The entries are also compared with the exercise as it was
 * loaded, and the result is reported as the edited state of this step.
 */
import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DynamicParameter } from '#/api/services/exercises'
import type { ParameterDefinition } from '#/club/exercises/exerciseRecords'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { finishTyping } from '#/forms/pendingTyping'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardContext } from '#/forms/WizardContext'
import { translate, translateExercise } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { SlideActions } from '#/ui/components/SlideActions'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { getParameterLabel } from '../dynamicParameters'
import { ExerciseParamInput } from '../parameters/ExerciseParamInput'
import { useInputRefFocus } from '../parameters/useInputRefFocus'
import type { ExerciseWizardState, WizardParameter } from './exerciseWizardForm'
import type { ExerciseWizardActions } from './exerciseWizardStore'

type Props = Pick<ExerciseWizardState, 'dynamicParametersData' | 'rawExercise'> & {
  dynamicParameters: DynamicParameter[]
  loadingParameters: boolean
  haveErrorParameters: boolean
} & Pick<
    BoundActions<ExerciseWizardActions>,
    | 'onGetDynamicParameters'
    | 'onAddDynamicParameter'
    | 'onAddAllDynamicParameters'
    | 'onRemoveDynamicParameter'
    | 'onMoveDynamicParameter'
    | 'onDynamicParameterChange'
  >

/** The parameters that the exercise carries, in order, each with its default value. */
export const ExerciseWizardDynamicParametersPanel = (props: Props) => {
  const { dynamicParameters, dynamicParametersData: entries, rawExercise } = props
  // Also set to false during a render, once the options have run out. React then renders again at
  // once with the sheet closed, and as the condition no longer holds, this can't loop.
  const [isOpen, setIsOpen] = useState(false)
  const { onNext } = useContext(WizardContext)
  // Worked out anew in each render, so an edit that is set back to the loaded value no longer
  // counts as one.
  useReportEdited(hasChanged(entries, rawExercise))
  // Inputs are registered by position, values are stored by parameter id. On the last input the
  // value is handed on before the wizard moves to its next step, so the step isn't left without
  // it.
  const { onSetRef, onSubmitInput } = useInputRefFocus<number | null>(entries.length, (id, value, isLast) => {
    props.onDynamicParameterChange(id, value)
    if (isLast) onNext()
  })

  // A parameter may be carried once, since its id is also the key of its row. With Sets and Load
  // in the catalogue and Sets carried, only Load is offered.
  const options = dynamicParameters
    .filter(({ id }) => !entries.some(({ parameter }) => parameter === id))
    .map((definition) => ({
      id: definition.id,
      text: getParameterLabel(definition),
      disabledCloseOnPress: true,
      // The sheet stays open on a press, so several parameters can be added in a row. It closes
      // through onClose, or when no option is left.
      action: () => props.onAddDynamicParameter(definition.id),
    }))
    .sort(compareBy(({ text }) => text))
  // Else the sheet would come back with the next parameter that is taken out.
  if (isOpen && options.length === 0) setIsOpen(false)

  /** While the catalogue can't be read, the exercise itself knows its parameters. */
  const findDefinition = (id: string): ParameterDefinition =>
    dynamicParameters.find((definition) => definition.id === id) ??
    rawExercise?.parameters.find(({ parameter }) => parameter.id === id)?.parameter ?? { id, name: id }

  // While the catalogue loads there is no add button, and after an error it is disabled if it
  // shows at all. The rows are drawn in either case, so the defaults that are there can still be
  // edited.
  return (
    <View style={styles.panel}>
      {options.length > 0 && !props.loadingParameters && (
        <Button
          borderRadius="full"
          startIconName="plus"
          disabled={props.haveErrorParameters}
          style={styles.add}
          onPress={() => setIsOpen(true)}
        >
          {translateExercise('wizard.add_dynamic_parameter')}
        </Button>
      )}
      {props.haveErrorParameters && <ErrorComponent onReload={props.onGetDynamicParameters} />}
      <FormKeyboardAwareScrollView>
        {entries.map(({ parameter: id, defaultValue, order }, index) => {
          // Falls back from the catalogue to the loaded exercise and then to the bare id, so a row
          // never lacks a definition.
          const definition = findDefinition(id)
          // Part of the labels of the icon buttons, which would otherwise sound the same in every
          // row.
          const name = definition.name ?? id
          const move = (position: number) => {
            // Typing is finished before the rows change places, because the inputs are registered
            // by index and the move gives this row another one.
            finishTyping()
            props.onMoveDynamicParameter(id, position)
          }
          // Keyed by id, so React moves a row together with its input instead of reusing it for
          // another parameter. The first row can't go up and the last can't go down, which keeps
          // the position between 0 and entries.length - 1.
          return (
            <View key={id} style={styles.row}>
              <View>
                <IconButton
                  isSmall
                  variant="ghost"
                  iconName="chevron-up"
                  accessibilityLabel={`${translate('move_up')}, ${name}`}
                  disabled={index === 0}
                  onPress={() => move(index - 1)}
                />
                <IconButton
                  isSmall
                  variant="ghost"
                  iconName="chevron-down"
                  accessibilityLabel={`${translate('move_down')}, ${name}`}
                  disabled={index === entries.length - 1}
                  onPress={() => move(index + 1)}
                />
              </View>
              <ExerciseParamInput
                ref={(handle) => onSetRef(handle, index)}
                parameter={{ parameter: definition, order }}
                value={defaultValue}
                onChangeParamters={(value) => props.onDynamicParameterChange(id, value)}
                onSubmit={(value) => onSubmitInput(id, value, index)}
                placeholder={translateExercise('wizard.set_default_value')}
                returnKeyType={index < entries.length - 1 ? 'next' : 'done'}
                style={styles.input}
              />
              <IconButton
                isSmall
                variant="ghost"
                iconName="delete"
                accessibilityLabel={`${translate('delete')}, ${name}`}
                onPress={() => removeOnce(() => props.onRemoveDynamicParameter(id))}
              />
            </View>
          )
        })}
      </FormKeyboardAwareScrollView>
      <SlideActions
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        options={options}
        renderFooter={
          options.length > 1 && (
            <Button flex={1} variant="outlined" borderRadius="full" onPress={() => props.onAddAllDynamicParameters()}>
              {translateExercise('wizard.add_all_parameters')}
            </Button>
          )
        }
      />
    </View>
  )
}

/**
 * A different count settles it; otherwise each entry is looked up by id and compared. For a new
 * exercise nothing was loaded, so a single entry is already a change.
 */
const hasChanged = (entries: WizardParameter[], rawExercise: ExerciseWizardState['rawExercise']) => {
  const loaded = rawExercise?.parameters ?? []
  return (
    entries.length !== loaded.length ||
    entries.some(({ parameter, order, defaultValue }) => {
      // An added entry isn't found, and undefined differs from its numeric order, so the second
      // comparison is reached only when there is something to compare with. There a missing
      // default equals null, while 0 against null is a change.
      const before = loaded.find((entry) => entry.parameter.id === parameter)
      return before?.order !== order || (before.defaultValue ?? null) !== (defaultValue ?? null)
    })
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, gap: THEME_SPACING_2, paddingHorizontal: VIEW_SPACING },
  add: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING, marginBottom: THEME_SPACING_2 },
  input: { flex: 1 },
})
