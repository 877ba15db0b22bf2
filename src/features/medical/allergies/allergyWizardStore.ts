/*
 * Backs the form that creates or changes an allergy. On mount it loads the allergy, or starts
 * blank without an id, and keeps that first version beside the one being edited. Saving an
 * existing allergy reads it again and merges three versions, so that changes made elsewhere in the
 * meantime can be told from the user's own.
 */
import type { APIClient } from '#/api/APIClient'
import type { Allergy } from '#/api/services/medical'
import { onCreateUserAllergy, onGetUserAllergy, onUpdateUserAllergy } from '#/api/services/medical'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorActions } from '#/navigation/navigatorStore'
import type { StoreConfig } from '#/store/useLocalStore'
import { computeAllergyInput, computeEditableAllergy, type EditableAllergy } from './allergyForm'

export type AllergyWizardInputs = {
  userId: string
  /** Absent for a new allergy. */
  allergyId?: string
  onUpdate: () => void
  onCreate: (allergyId: string, label?: string) => void
  onLeave: () => void
}

export type AllergyWizardProps = AllergyWizardInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  seasonId: string | null
  onSetReloadValue: NavigatorActions['onSetReloadValue']
}

type State = {
  allergy: EditableAllergy
  /** As it was loaded: whatever differs from it is the user's own change. */
  loadedAllergy: EditableAllergy | null
}

export type AllergyWizardActions = {
  onGetAllergy: () => Allergy
  onFormChange: (name: string, value: unknown) => void
  /** Gives a new allergy. */
  onDone: () => Allergy | null
}

export const awpConfig: StoreConfig<State, AllergyWizardProps, AllergyWizardActions> = {
  name: 'AllergyWizard',
  getInitialState: () => ({ allergy: computeEditableAllergy(), loadedAllergy: null }),
  // Also runs for a new allergy: getPromise then gives null and the effects build a blank form
  // from it.
  onMount: ({ a }) => a.onGetAllergy(),
  actions: {
    onGetAllergy: {
      isErrorManaged: true,
      getPromise: ({ p: { dao, accountSubscriptionId, seasonId, userId, allergyId } }) =>
        allergyId ? onGetUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId) : null,
      effects: ({ res }) => {
        const allergy = computeEditableAllergy(res)
        // Both point to the same object at first. That is sound because onFormChange builds a new
        // object for each edit and so leaves the loaded one as it was.
        return { allergy, loadedAllergy: allergy }
      },
    },

    onFormChange: ({ s, args: [name, value] }) => ({ allergy: { ...s.allergy, [name]: value } }),

    onDone: {
      // The requests run in sequence, and a rejection in one of them skips the rest, including the
      // reload stamp.
      getPromise: async ({ s, p: { dao, accountSubscriptionId, seasonId, userId, allergyId, onSetReloadValue } }) => {
        const edited = computeAllergyInput(s.allergy)
        let created: Allergy | null = null
        if (allergyId) {
          // Without a loaded version the edited one stands in, so no field would count as changed
          // by the user.
          const opened = computeAllergyInput(s.loadedAllergy ?? s.allergy)
          const stored = await onGetUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId)
          // All three go through the same conversion so that they compare field by field. If
          // opened and edited both say 'light' while present says 'severe', the severity was
          // changed elsewhere and not in this form.
          const input = mergeChanges({ opened, edited, present: computeAllergyInput(computeEditableAllergy(stored)) })
          await onUpdateUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId, input)
        } else {
          created = await onCreateUserAllergy(dao, accountSubscriptionId, seasonId, userId, edited)
        }
        // The lists follow in any case.
        onSetReloadValue('reloadAllergy')
        return created
      },
      // A result exists only after a creation, as an update returns null. Its id is what the
      // caller needs to open the new allergy.
      sideEffects: ({ p, res }) => {
        if (res) p.onCreate(res.id, res.name)
        else p.onUpdate()
      },
    },
  },
}
