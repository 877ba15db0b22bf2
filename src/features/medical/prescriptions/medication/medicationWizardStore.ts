/*
 * Loads, edits and saves one medication. Without an id the form starts from defaults and saving
 * creates; with one, the medication is loaded twice over, as the data to edit and as the copy to
 * compare with. Saving then reads the stored medication again and merges the user's changes into
 * it, so the edit isn't built on old values. After success the wizard is left, and a new
 * medication is announced to others.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type Medication,
  type MedicationInput,
  onCreateMedication,
  onEditMedication,
  onGetMedication,
} from '#/api/services/medical'
import type { StoredFile } from '#/forms/FileInput'
import type { PickedFile } from '#/forms/filePickers'
import { translate } from '#/i18n/toolkit'
import { MedicationCategory, MedicationVisibility } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import type { StoreConfig } from '#/store/useLocalStore'

/** A medication in its form. */
export type MedicationForm = {
  visibility: MedicationVisibility[]
  category: MedicationCategory | null
  name: string
  reference: string | null
  image: PickedFile | StoredFile | null
}

type Props = {
  dao: APIClient
  accountSubscriptionId: string | null
  /** Absent for a new medication. */
  medicationId?: string
  onLeave: () => void
}

type Actions = {
  onGetMedication: () => Medication | null
  onFormChange: (key: string, value: unknown) => void
  /** Gives a new medication. */
  onDone: () => Medication | null
}

/**
 * Absent values get the form's empty ones, and the picture's address is wrapped to look like a
 * stored file, which `getImageInput` recognises by its `url`.
 */
const readMedication = ({ visibility, category, name, reference, image }: Medication): MedicationForm => ({
  visibility: visibility ?? [],
  category: category ?? null,
  name: name || '',
  reference: reference || '',
  image: image ? { url: image } : null,
})

/**
 * A newly picked picture is sent with its content, a stored one by its address, and anything else
 * gives null.
 */
const getImageInput = (image: MedicationForm['image']): MedicationInput['image'] => {
  if (image && 'base64' in image && image.base64) {
    return { attachment: { content: image.base64, mimeType: image.mimeType ?? '', filename: image.name ?? '' } }
  }
  return image && 'url' in image && image.url ? { attachmentUrl: image.url } : null
}

/** A new medication without a picture says nothing about one; null takes the stored picture away. */
const getMedicationInput = ({ image, ...form }: MedicationForm, isNew: boolean): MedicationInput => {
  const imageInput = getImageInput(image)
  // An edit always names the image, so a removed picture arrives as null and not as a missing key.
  return isNew && !imageInput ? form : { ...form, image: imageInput }
}

type State = {
  data: MedicationForm
  /** As the medication was loaded: whatever differs from it is the user's own change. */
  loadedData: MedicationForm | null
}

export const configMedicalMedicationWizard: StoreConfig<State, Props, Actions> = {
  name: 'MedicalMedicationWizard',
  getInitialState: () => ({
    loadedData: null,
    data: {
      visibility: [MedicationVisibility.Medical],
      category: MedicationCategory.Drug,
      name: '',
      reference: '',
      image: null,
    },
  }),
  onPropsChange: {
    getDeps: ({ medicationId }) => [medicationId],
    onMount: true,
    sideEffects: ({ a }) => a.onGetMedication(),
  },
  actions: {
    onGetMedication: {
      isErrorManaged: true,
      // A new medication has nothing to load. The null makes `effects` change nothing, and the
      // defaults stay.
      getPromise: ({ p: { dao, accountSubscriptionId, medicationId } }) =>
        medicationId ? onGetMedication(dao, accountSubscriptionId, medicationId) : null,
      effects: ({ res }) => res && { data: readMedication(res), loadedData: readMedication(res) },
    },

    // Replaces one field and leaves `loadedData` alone, which must stay as loaded for the
    // comparison on saving.
    onFormChange: ({ s, args: [key, value] }) => ({ data: { ...s.data, [key]: value } }),

    onDone: {
      getErrorMessage: ({ p }) =>
        translate(`medical.medications.${p.medicationId ? 'e_update_medication' : 'e_create_medication'}`),
      getPromise: async ({ s, p: { dao, accountSubscriptionId, medicationId } }) => {
        const edited = getMedicationInput(s.data, !medicationId)
        if (!medicationId) return onCreateMedication(dao, accountSubscriptionId, edited)
        const opened = getMedicationInput(s.loadedData ?? s.data, false)
        // Read at the moment of saving, because somebody else may have changed the medication
        // while the form was open.
        const stored = await onGetMedication(dao, accountSubscriptionId, medicationId)
        // All three go through `getMedicationInput` as existing medications, so they have the same
        // shape: a missing picture is null in each and doesn't look like a change.
        const input = mergeChanges({ opened, edited, present: getMedicationInput(readMedication(stored), false) })
        await onEditMedication(dao, accountSubscriptionId, medicationId, input)
        // Null tells `sideEffects` that nothing was created, so an edit sends no message.
        return null
      },
      // Runs with the result of a save. The wizard is left first, then a created medication is
      // announced.
      sideEffects: ({ p, res }) => {
        p.onLeave()
        if (res) PubSub.notify(PubSubMessageType.CreateMedication, res)
      },
    },
  },
}
