import type { APIClient } from '#/api/APIClient'
import type { Allergy } from '#/api/services/medical'
import { onCreateUserAllergy, onGetUserAllergy, onUpdateUserAllergy } from '#/api/services/medical'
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

type State = { allergy: EditableAllergy }

export type AllergyWizardActions = {
  onGetAllergy: () => Allergy
  onFormChange: (name: string, value: unknown) => void
  /** Gives a new allergy. */
  onDone: () => Allergy | null
}

export const awpConfig: StoreConfig<State, AllergyWizardProps, AllergyWizardActions> = {
  name: 'AllergyWizard',
  getInitialState: () => ({ allergy: computeEditableAllergy() }),
  onMount: ({ a }) => a.onGetAllergy(),
  actions: {
    onGetAllergy: {
      isErrorManaged: true,
      getPromise: ({ p: { dao, accountSubscriptionId, seasonId, userId, allergyId } }) =>
        allergyId ? onGetUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId) : null,
      effects: ({ res }) => ({ allergy: computeEditableAllergy(res) }),
    },

    onFormChange: ({ s, args: [name, value] }) => ({ allergy: { ...s.allergy, [name]: value } }),

    onDone: {
      getPromise: async ({ s, p: { dao, accountSubscriptionId, seasonId, userId, allergyId, onSetReloadValue } }) => {
        const input = computeAllergyInput(s.allergy)
        const created = allergyId
          ? await onUpdateUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId, input).then(() => null)
          : await onCreateUserAllergy(dao, accountSubscriptionId, seasonId, userId, input)
        // The lists follow even when the user has left the wizard meanwhile.
        onSetReloadValue('reloadAllergy')
        return created
      },
      sideEffects: ({ p, res }) => {
        if (res) p.onCreate(res.id, res.name)
        else p.onUpdate()
      },
    },
  },
}
