/*
 * Runs the consultation wizard: loads a record or starts a blank form, keeps the lists in step
 * with the choices made, and saves the result. On mount, onInit fetches the record and then the
 * lists it needs. Each change goes through changeConsultation first, and its side effects then
 * reload the lists that depend on the changed field. Submitting saves the consultation, then sets
 * the player's status, and at last tells the caller through onUpdate or onCreate. The form as
 * loaded stays in the state beside the edited one, because an update compares the two.
 */
import type { APIClient } from '#/api/APIClient'
import type { CalendarAccess } from '#/api/helpers/conversions'
import type { OrchardEntry, OsiicsCode } from '#/api/services/medical'
import { onCreateUserConsultation, onGetUserInjury, onUpdateUserConsultation } from '#/api/services/medical'
import type { MedicalValue } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import type { FormTypesValue } from '#/club/players/FormTypesContext'
import type { PlayersValue } from '#/club/players/PlayersContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { mergeChanges } from '#/model/mergeChanges'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type ConsultationWizardData,
  changeConsultation,
  convertInjuryToWizardData,
  convertWizardDataToInjuryInput,
  getConsultationFormType,
  getNewConsultation,
  getStatusToSend,
} from './consultationForm'
import { listInjuryEvents } from './injuryEvents'

export type ConsultationWizardInputs = {
  userId: string
  /** Without it the player's status stays. */
  playerId?: string | null
  /** Absent for a new consultation. */
  consultationId?: string
  /** The lists follow in any case. */
  onSaved: (consultation: Injury) => void
  /**
   * Unlike onSaved, this and onCreate are called from the side effects of onSubmit, so they are
   * not reached once the wizard has been left.
   */
  onUpdate: (consultation: Injury) => void
  onCreate: (consultation: Injury) => void
  onLeave: () => void
}

export type ConsultationWizardProps = ConsultationWizardInputs &
  Pick<
    MedicalValue,
    'onLazyGetMedicalData' | 'onLazyGetOrchardRegions' | 'onLazyGetOrchardTypes' | 'onGetOrchardDiagnosisOsiics'
  > &
  Pick<FormTypesValue, 'formTypesMap' | 'onLazyGetFormTypes'> &
  Pick<PlayersValue, 'onUpdatePlayerStatus'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    featureAccess: CalendarAccess
  }

/**
 * Kept as a type of its own so that the loaded, the edited and the freshly fetched form can all go
 * through getInput.
 */
type ConsultationForm = { consultationReasonId: string | null; data: ConsultationWizardData }

export type ConsultationWizardState = ConsultationForm & {
  /** As the consultation was loaded: whatever differs from it is the user's own change. */
  loadedForm: ConsultationForm | null
  /** In which the injury may have happened, grouped by day. */
  events: SelectOption<string>[]
}

/**
 * Results are declared unwrapped, although the actions run asynchronously and callers await them.
 */
export type ConsultationWizardActions = {
  onInit: () => void
  onGetUserInjury: () => Injury | null
  onSetConsultationReason: (reason: string) => void
  onFormChange: (key: string, value: unknown) => void
  onGetMedicalData: () => void
  onGetFormTypes: () => void
  onGetOrchardRegions: () => void
  onGetOrchardTypes: () => OrchardEntry[]
  onGetOrchardDiagnosis: () => OsiicsCode[]
  onGetEvents: () => SelectOption<string>[]
  onSubmit: () => Injury | undefined
  /** These three reject on failure. */
  onCreateConsultation: () => Injury
  onUpdateConsultation: () => Injury
  onUpdatePlayerStatus: (status: string) => void
}

type Props = ConsultationWizardProps

const NOMENCLATURE_PREFERENCE = 'web.medical.nomenclature'
/**
 * These strings are stored in the user's preferences. Only the first is compared when a form is
 * made, so a missing or unknown preference opens the app's own lists.
 */
const Nomenclature = { Osiics: 'orchard', Own: 'korvel' } as const

/** What is still on offer stays chosen; what is the only choice needn't be made. */
const keepOrTakeOnly = (ids: string[], current: string | null) => {
  // With 'a' and 'b' on offer, 'b' stays and 'c' becomes null. With 'a' alone, 'c' gives way to
  // 'a'. An empty list gives null.
  if (current && ids.includes(current)) return current
  return ids.length === 1 ? ids[0] : null
}

const readForm = (injury: Injury): ConsultationForm => ({
  consultationReasonId: injury.consultationReasonId ?? null,
  data: convertInjuryToWizardData(injury),
})

const getInput = ({ consultationReasonId, data }: ConsultationForm, { userId }: Props) =>
  convertWizardDataToInjuryInput(consultationReasonId, data, userId)

export const configConsultationWizard: StoreConfig<ConsultationWizardState, Props, ConsultationWizardActions> = {
  name: 'ConsultationWizard',
  isErrorManaged: true,
  // The preference matters only for a blank form. Loading a record replaces data, and then its own
  // OSIICS code decides.
  getInitialState: () => ({
    loadedForm: null,
    consultationReasonId: null,
    data: getNewConsultation(userPreferences.get(NOMENCLATURE_PREFERENCE) === Nomenclature.Osiics),
    events: [],
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      getPromise: async ({ a }) => {
        // This has to finish first: the loads below read region, type and target from the state
        // that it fills. If it rejects, none of them starts.
        const injury = await a.onGetUserInjury()
        const isInjury = injury?.consultationReasonId === ConsultationReasons.Injury
        // The rest runs side by side. Conditions that fail put a plain falsy value in the array,
        // which Promise.all lets through, so a new consultation loads only the form types.
        await Promise.all([
          a.onGetFormTypes(),
          isInjury && a.onGetMedicalData(),
          isInjury && a.onGetOrchardRegions(),
          isInjury && injury.orchardRegion && a.onGetOrchardTypes(),
          injury?.eventTarget && a.onGetEvents(),
        ])
      },
    },

    onGetUserInjury: {
      rejectPromiseOnError: true,
      getPromise: async ({ p: { dao, accountSubscriptionId, userId, consultationId } }) =>
        consultationId ? onGetUserInjury<Injury>(dao, accountSubscriptionId, userId, consultationId) : null,
      // A new consultation yields null here and keeps its blank form. A record fills the form and,
      // converted a second time, the copy that later serves as the base for the merge.
      effects: ({ res }) => res && { ...readForm(res), loadedForm: readForm(res) },
    },

    onSetConsultationReason: {
      // The suggested status is replaced with each reason, also by null, so none is left over from
      // an earlier choice.
      effects: ({ s, p, args: [reason] }) => ({
        consultationReasonId: reason,
        data: { ...s.data, newStatus: getConsultationFormType(reason, p.formTypesMap) },
      }),
      sideEffects: ({ a, args: [reason] }) => {
        // The other reasons send no injury fields, so they don't need these lists.
        if (reason !== ConsultationReasons.Injury) return
        a.onGetOrchardRegions()
        a.onGetMedicalData()
      },
    },

    onFormChange: {
      effects: ({ s, args: [key, value] }) => ({ data: changeConsultation(s.data, key, value) }),
      sideEffects: ({ a, args: [key, value] }) => {
        if (key === 'orchardRegionId') a.onGetOrchardTypes()
        // A new region asks for diagnoses while its type is still null. If onGetOrchardTypes then
        // settles on a type it asks again, and KEEP_LAST lets the later answer stand.
        if (key === 'orchardRegionId' || key === 'orchardTypeId') a.onGetOrchardDiagnosis()
        if (key === 'target' || key === 'startDate') a.onGetEvents()
        if (key === 'isOrchard') {
          // Saved in the background: a failure is swallowed, since the form itself has already
          // switched.
          userPreferences.set(NOMENCLATURE_PREFERENCE, value ? Nomenclature.Osiics : Nomenclature.Own).catch(noOp)
        }
      },
    },

    onGetMedicalData: { getPromise: ({ p }) => p.onLazyGetMedicalData() },
    onGetFormTypes: { getPromise: ({ p }) => p.onLazyGetFormTypes() },
    onGetOrchardRegions: { getPromise: ({ p }) => p.onLazyGetOrchardRegions() },

    onGetOrchardTypes: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // An answer without a list becomes an empty one, which effects can map over and which leaves
      // no type chosen.
      getPromise: async ({ s, p }) => (await p.onLazyGetOrchardTypes(s.data.orchardRegionId)) ?? [],
      effects: ({ s: { data }, res }) => {
        const ids = res.map(({ id }) => id)
        return { data: { ...data, orchardTypeId: keepOrTakeOnly(ids, data.orchardTypeId) } }
      },
      sideEffects: ({ s, a }) => {
        // Reads the type as effects has just left it, whether kept or taken as the only one.
        // Without a type, the diagnoses wait for the user's choice.
        if (s.data.orchardTypeId) a.onGetOrchardDiagnosis()
      },
    },

    onGetOrchardDiagnosis: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s: { data }, p }) =>
        (await p.onGetOrchardDiagnosisOsiics(data.orchardRegionId, data.orchardTypeId)) ?? [],
      effects: ({ s: { data }, res }) => {
        const ids = res.map(({ orchardOsiicsId }) => orchardOsiicsId)
        // A code that the new list still contains survives, so reopening a record doesn't lose its
        // diagnosis when the lists load.
        return { data: { ...data, orchardOsiicsId: keepOrTakeOnly(ids, data.orchardOsiicsId) } }
      },
    },

    onGetEvents: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s: { data }, p }) =>
        listInjuryEvents(p.dao, p.userId, data.target, data.startDate, p.featureAccess),
      // Only the list is replaced. The chosen event needs no check here, because
      // changeConsultation has already dropped it if the target or the day changed.
      effects: ({ res: events }) => ({ events }),
    },

    onSubmit: {
      getPromise: async ({ s, p, a }) => {
        // Both saves reject on failure, which skips the status and the callbacks below.
        const consultation = await (p.consultationId ? a.onUpdateConsultation() : a.onCreateConsultation())
        // Judged by the form at the time of saving: an injury whose end has passed gives null, and
        // the player's status is left as it is.
        const status = getStatusToSend(s.data, new Date())
        // The consultation is saved whatever becomes of the status.
        if (status) await a.onUpdatePlayerStatus(status).catch(noOp)
        return consultation
      },
      sideEffects: ({ p, res }) => {
        if (!res) return
        if (p.consultationId) p.onUpdate(res)
        else p.onCreate(res)
      },
    },

    onCreateConsultation: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('medical.wizard.errors.create'),
      getPromise: async ({ s, p }) => {
        const input = getInput(s, p)
        const created = await onCreateUserConsultation<Injury>(p.dao, p.accountSubscriptionId, p.userId, input)
        // Called here and not in side effects, so the lists learn of the consultation even if the
        // wizard is closed before the answer comes.
        p.onSaved(created)
        return created
      },
    },

    onUpdateConsultation: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('medical.wizard.errors.update'),
      getPromise: async ({ s, p }) => {
        const { dao, accountSubscriptionId, userId, consultationId = null } = p
        // The record is fetched again just before saving, so that the merge can take account of
        // changes made elsewhere since the wizard was opened.
        const present = await onGetUserInjury<Injury>(dao, accountSubscriptionId, userId, consultationId)
        // All three sides go through the same conversion, so they differ by their values and not
        // by how days or missing fields are written. Without a loaded form, opened equals edited,
        // and the merge sees no change of the user's own.
        const input = mergeChanges({
          opened: getInput(s.loadedForm ?? s, p),
          edited: getInput(s, p),
          present: getInput(readForm(present), p),
        })
        const updated = await onUpdateUserConsultation<Injury>(
          dao,
          accountSubscriptionId,
          userId,
          consultationId,
          input,
        )
        p.onSaved(updated)
        return updated
      },
    },

    onUpdatePlayerStatus: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('medical.wizard.errors.form_status'),
      // Without a player there is no request, and the action still succeeds with null.
      getPromise: ({ p: { playerId, onUpdatePlayerStatus }, args: [status] }) =>
        playerId ? onUpdatePlayerStatus(playerId, status) : null,
    },
  },
}
