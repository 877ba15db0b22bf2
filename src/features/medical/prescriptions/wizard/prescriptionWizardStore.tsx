/*
 * Holds the state and actions of the prescription wizard: it starts or loads a prescription, edits
 * its form and items, and saves it. Saving an existing prescription merges three versions, the
 * loaded one, the edited one and the one stored at that moment, so the loaded one must stay
 * untouched while the form changes. Adding a treatment leads to another screen, whose result comes
 * back through the editableTreatment prop and is written into the item at its index.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type Medication,
  onCreatePrescription,
  onGetMedications,
  onGetPrescription,
  onUpdatePrescription,
  type PrescriptionInput,
} from '#/api/services/medical'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { DoseType } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { EditableTreatment, NavigatorActions } from '#/navigation/navigatorStore'
import type { StoreConfig } from '#/store/useLocalStore'
import { Image } from '#/ui/components/Image'
import type { Prescription, PrescriptionItem, Treatment } from '../prescriptionRecords'
import {
  convertPrescriptionToEditable,
  convertPrescriptionToInput,
  getNewPrescription,
  type PrescriptionForm,
} from './prescriptionForm'

export type PrescriptionWizardInputs = {
  userId: string
  /** Absent for a new prescription. */
  prescriptionId?: string
  onNavigateToTreatmentItemDetails: (item: PrescriptionItem, index: number) => void
  onLeave: () => void
}

type Props = PrescriptionWizardInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  /** Comes back from the treatment's own wizard marked as edited. */
  editableTreatment: EditableTreatment | null
  onSetEditableTreatment: NavigatorActions['onSetEditableTreatment']
  onSetReloadValue: NavigatorActions['onSetReloadValue']
}

type Actions = {
  onGetPrescription: () => Prescription | null
  onFormChange: (key: string, value: unknown) => void
  /** Rejects on failure. */
  onSearchMedications: (search: string) => SelectOption[]
  /** Goes on to how it is taken. */
  onAddTreatmentItem: (medication?: Medication) => void
  onDeleteTreatmentItem: (index: number) => void
  onUpdateTreatmentItem: (index: number, treatment: Treatment) => void
  onDone: () => void
}

/**
 * The limit of one search. The offset stays 0, so matches beyond these 30 are reached only by a
 * narrower search.
 */
const foundAtOnce = 30

/**
 * The value is the whole medication and not its id, since a new item keeps the medication itself.
 */
const getOption = (medication: Medication): SelectOption => ({
  value: medication,
  label: medication.name,
  icon: <Image source={{ uri: medication.image }} fallbackIcon="pill" iconSize={20} style={pictureStyle} />,
})
/**
 * May stand below getOption, because it is read only when that function runs, after the module has
 * loaded.
 */
const pictureStyle = { width: 24, height: 24, borderRadius: 4 }

/**
 * Tells the merge which list entries belong together: those with a medicationId by that id, others
 * by their text.
 */
const getMedicationId = (entry: unknown) => (entry as { medicationId?: string }).medicationId ?? String(entry)

/** A treatment counts as one value, since the doses of two people must not mix. */
const mergePrescriptions = (...versions: [PrescriptionInput, PrescriptionInput, PrescriptionInput]) => {
  // The order of the versions must match the names on the left. A missing treatment defaults to
  // null, because JSON.stringify(undefined) gives no text that JSON.parse could read back; null
  // becomes "null" and returns as null.
  const [opened, edited, present] = versions.map(({ items = [], ...input }) => ({
    ...input,
    items: items.map(({ medicationId, treatment = null }) => ({ medicationId, treatment: JSON.stringify(treatment) })),
  }))
  const { items, ...input } = mergeChanges({ opened, edited, present }, getMedicationId)
  // The merge has worked on text, so the treatments become objects again before they are sent.
  return { ...input, items: items.map((item) => ({ ...item, treatment: JSON.parse(item.treatment) })) }
}

type State = {
  prescription: PrescriptionForm
  /** As it was loaded: whatever differs from it is the user's own change. */
  loadedPrescription: PrescriptionForm | null
}

export const mppConfig: StoreConfig<State, Props, Actions> = {
  name: 'MedicalPlayerPrescriptionWizard',
  // For a new prescription this form is the one the user fills in, and loadedPrescription stays
  // null.
  getInitialState: ({ userId }) => ({ prescription: getNewPrescription(userId), loadedPrescription: null }),
  initialActionsMarkedLoading: ['onGetPrescription'],
  // Runs for a new prescription too, where it yields null and leaves the initial form in place.
  onMount: ({ a }) => a.onGetPrescription(),
  onPropsChange: {
    // Clearing editableTreatment after an update changes this dependency as well; isEdited is then
    // undefined, so nothing is updated a second time.
    getDeps: ({ editableTreatment }) => [editableTreatment],
    sideEffects: ({ p: { editableTreatment }, a }) => {
      // With no index the fallback is -1, which matches no position, so the items keep their
      // values.
      const { isEdited, index, treatment } = editableTreatment ?? {}
      const item = treatment as PrescriptionItem | undefined
      if (isEdited && item?.treatment) a.onUpdateTreatmentItem(index ?? -1, item.treatment)
    },
  },
  actions: {
    onGetPrescription: {
      isErrorManaged: true,
      getPromise: ({ p: { dao, accountSubscriptionId, prescriptionId } }) =>
        prescriptionId ? onGetPrescription<Prescription>(dao, accountSubscriptionId, prescriptionId) : null,
      effects: ({ res, p }) => {
        if (!res) return null
        const prescription = convertPrescriptionToEditable(res, p.userId)
        // Both fields point to the same object. The actions below replace the form with a copy
        // instead of changing it, which keeps the loaded version as it was.
        return { prescription, loadedPrescription: prescription }
      },
    },

    // The key is a plain string that nothing checks here, so it must be the name of a form field,
    // such as "medicalComment"; another name would add a field that the input then carries along.
    onFormChange: ({ s, args: [key, value] }) => ({ prescription: { ...s.prescription, [key]: value } }),

    onSearchMedications: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // A response without a list counts as no matches.
      getPromise: async ({ p: { dao, accountSubscriptionId }, args: [search] }) => {
        const pagination = { offset: 0, limit: foundAtOnce }
        const { medications } = await onGetMedications(dao, accountSubscriptionId, pagination, search)
        return (medications ?? []).map(getOption)
      },
    },

    onAddTreatmentItem: {
      effects: ({ s: { prescription }, args: [medication] }) => {
        const schedule = { type: DoseType.Default, doses: [] }
        // A new item starts with no doses and an empty comment. Without a medication it holds
        // null, and the input then leaves out the id.
        const item: PrescriptionItem = { treatment: { schedule, medicalComment: '' }, medication: medication ?? null }
        return { prescription: { ...prescription, items: [...prescription.items, item] } }
      },
      // Needs the state that effects has produced, where the new item is the last one: with two
      // items before, the length is now 3 and the index 2.
      sideEffects: ({ s: { prescription }, p }) => {
        const index = prescription.items.length - 1
        p.onNavigateToTreatmentItemDetails(prescription.items[index], index)
      },
    },

    // Items are known by position alone. Deleting item 0 moves item 1 to 0, so an index kept from
    // before no longer fits.
    onDeleteTreatmentItem: ({ s: { prescription }, args: [index] }) => ({
      prescription: { ...prescription, items: prescription.items.filter((_, at) => at !== index) },
    }),

    onUpdateTreatmentItem: {
      // Only the treatment is replaced; the item keeps its medication. An index outside the list
      // changes no item.
      effects: ({ s: { prescription }, args: [index, treatment] }) => ({
        prescription: {
          ...prescription,
          items: prescription.items.map((item, at) => (at === index ? { ...item, treatment } : item)),
        },
      }),
      // Takes the returned treatment away once it has been written, so that it is not applied
      // again later.
      sideEffects: ({ p }) => p.onSetEditableTreatment(null, null),
    },

    onDone: {
      getErrorMessage: ({ p }) =>
        translate(p.prescriptionId ? 'medical.e_edit_prescription' : 'medical.e_create_prescription'),
      getSuccessMessage: ({ p }) =>
        translate(p.prescriptionId ? 'medical.s_edit_prescription' : 'medical.s_create_prescription'),
      // A rejected request ends this function before the lists are told to reload.
      getPromise: async ({ s, p: { dao, accountSubscriptionId, userId, prescriptionId, onSetReloadValue } }) => {
        const edited = convertPrescriptionToInput(s.prescription)
        if (prescriptionId) {
          const opened = convertPrescriptionToInput(s.loadedPrescription ?? s.prescription)
          // Fetched again right before saving, as the record may have changed since the wizard
          // loaded it.
          const stored = await onGetPrescription<Prescription>(dao, accountSubscriptionId, prescriptionId)
          // The stored record takes the same way through form and input as the other two versions,
          // so that defaults don't look like changes: a missing additionalComment is '' in all
          // three.
          const present = convertPrescriptionToInput(convertPrescriptionToEditable(stored, userId))
          const input = mergePrescriptions(opened, edited, present)
          await onUpdatePrescription(dao, accountSubscriptionId, prescriptionId, input)
        } else {
          await onCreatePrescription(dao, accountSubscriptionId, edited)
        }
        // The lists follow in any case.
        onSetReloadValue('reloadPrescriptions')
      },
      sideEffects: ({ p }) => p.onLeave(),
    },
  },
}
