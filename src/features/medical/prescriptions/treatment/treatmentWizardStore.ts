/*
 * Holds the form of the treatment wizard and connects it to the item shared through the navigator.
 * The form is filled from the item at the start and again when another unedited item arrives; the
 * actions then replace it with new forms. onDone converts it and hands it back marked as edited.
 */
import type { TreatmentPrefillOption } from '#/model/enums'
import type { EditableTreatment, NavigatorActions } from '#/navigation/navigatorStore'
import type { StoreConfig } from '#/store/useLocalStore'
import type { PrescriptionItem } from '../prescriptionRecords'
import {
  changeTreatment,
  prefillTreatment,
  setEditableTreatment,
  type TreatmentForm,
  updateEditableTreatment,
} from './treatmentForm'

type State = { selectedPrefillOption: TreatmentPrefillOption | null; editableTreatment: TreatmentForm }

type Props = {
  /** The item as the prescription hands it over, and takes it back once it is marked edited. */
  rawTreatmentInfo: EditableTreatment | null
  onSetEditableTreatment: NavigatorActions['onSetEditableTreatment']
  onLeave: () => void
}

type Actions = {
  onSetPrefillOption: (option: TreatmentPrefillOption) => void
  onFormChange: (key: string, value: unknown) => void
  onDone: () => void
}

/**
 * Without an item this gives an empty object, so callers can destructure it without a check.
 */
export const getHandedItem = (handOver: EditableTreatment | null): PrescriptionItem => handOver?.treatment ?? {}

/**
 * An item marked edited has already been handed back, so it gives an empty form instead of old
 * content.
 */
const getForm = ({ rawTreatmentInfo }: Props) =>
  setEditableTreatment(rawTreatmentInfo?.isEdited ? null : getHandedItem(rawTreatmentInfo).treatment)

export const treatmentWizardConfig: StoreConfig<State, Props, Actions> = {
  name: 'TreatmentWizard',
  getInitialState: (props) => ({ selectedPrefillOption: null, editableTreatment: getForm(props) }),
  onPropsChange: {
    getDeps: ({ rawTreatmentInfo }) => [rawTreatmentInfo],
    // onDone itself changes the shared item. Ignoring edited items keeps that from overwriting the
    // form.
    effects: ({ p }) => (p.rawTreatmentInfo && !p.rawTreatmentInfo.isEdited ? { editableTreatment: getForm(p) } : null),
  },
  actions: {
    onSetPrefillOption: ({ s, args: [option] }) => ({
      selectedPrefillOption: option,
      editableTreatment: prefillTreatment(s.editableTreatment, option),
    }),
    onFormChange: ({ s, args: [key, value] }) => ({
      editableTreatment: changeTreatment(s.editableTreatment, key, value),
    }),
    onDone: {
      sideEffects: ({ s, p: { rawTreatmentInfo, onSetEditableTreatment, onLeave } }) => {
        // The form does not carry the medication, so it is taken from the handed item; otherwise
        // the result would lose it.
        const { medication } = getHandedItem(rawTreatmentInfo)
        const treatment = updateEditableTreatment(s.editableTreatment)
        // The index goes back as it came, to tell which item changed. This happens before leaving,
        // so the result is in the context when the wizard closes.
        onSetEditableTreatment({ treatment, medication }, rawTreatmentInfo?.index, true)
        onLeave()
      },
    },
  },
}
