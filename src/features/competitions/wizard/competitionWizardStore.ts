/*
 * Loads, edits and saves one competition, new or existing. Mounting starts `onInit`, which fetches
 * the competition and both option lists side by side; `onFormChange` then writes single fields and
 * fetches the countries of a chosen confederation. `onDone` creates or updates depending on
 * `competitionId`, passes the saved record on and leaves. `stored` keeps the record as loaded
 * beside the edited `data`, so that an update can tell the user's changes from those made
 * elsewhere in the meantime.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type AccountCompetition,
  onCreateCompetition,
  onGetCompetition,
  onUpdateCompetition,
} from '#/api/services/clubDatabase'
import { onGetConfederationCompetitions } from '#/api/services/scouting'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  type CompetitionData,
  fillWizardDataWithCompetitionOutput,
  getNewCompetition,
  onTransformCompetitionDataToInput,
  onTransformCompetitionDataToUpdate,
} from './competitionForm'

type State = {
  /** As loaded. */
  stored: AccountCompetition | null
  data: CompetitionData
  /** The countries' codes by confederation. */
  confederationCountryMap: Record<string, string[] | undefined>
}

type Props = Pick<ScoutingValue, 'onLazyGetCountries' | 'onLazyGetConfederations'> &
  Pick<NavigatorContextValue, 'onSetCreatedCompetition'> & {
    /** Absent for a new one. */
    competitionId?: string
    onLeave: () => void
    dao: APIClient
    locale: string
    accountSubscriptionId: string | null
    sportId: SportId | null
  }

type Actions = {
  onInit: () => void
  onRefresh: () => void
  onGetCompetition: () => AccountCompetition | null
  onGetConfedrations: (force?: boolean) => unknown
  onGetCountries: (force?: boolean) => unknown
  /** The countries of a confederation. */
  onGetConfedration: (confederation: string) => string[]
  onFormChange: (name: string, value: unknown) => void
  onDone: () => AccountCompetition | null
}

const managed = { isErrorManaged: true }

const create = ({ data }: State, { dao, accountSubscriptionId }: Props) =>
  onCreateCompetition(dao, accountSubscriptionId, onTransformCompetitionDataToInput(data))

/**
 * Reads the competition again just before writing and merges three versions of it, all converted
 * to the update's shape so that their fields compare like for like. If it was opened as "County
 * Cup", not friendly, the user turns friendly on and somebody renames it "County Shield", the
 * input has the new name and friendly on. With nothing loaded, `opened` is `edited` itself, so the
 * merge finds no difference between the two.
 */
const update = async ({ stored, data }: State, { dao, accountSubscriptionId, competitionId, sportId }: Props) => {
  const toInput = (competition: AccountCompetition) =>
    onTransformCompetitionDataToUpdate(fillWizardDataWithCompetitionOutput(competition, sportId))
  const edited = onTransformCompetitionDataToUpdate(data)
  const input = mergeChanges({
    opened: stored ? toInput(stored) : edited,
    edited,
    present: toInput(await onGetCompetition(dao, accountSubscriptionId, competitionId)),
  })
  return onUpdateCompetition(dao, accountSubscriptionId, competitionId, input)
}

export const configCompetitionWizard: StoreConfig<State, Props, Actions> = {
  name: 'CompetitionWizard',
  getInitialState: ({ sportId }) => ({ stored: null, data: getNewCompetition(sportId), confederationCountryMap: {} }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      ...managed,
      // Only a failed load of the competition fails this action, since `onGetCompetition` alone
      // rejects on error. A list that fails leaves its error under its own action.
      getPromise: ({ a }) => Promise.all([a.onGetCompetition(), a.onGetCountries(), a.onGetConfedrations()]),
    },

    onRefresh: {
      ...managed,
      getPromise: ({ a, clearError }) => {
        // The error of the first load is kept under `onInit`, and the success of this action would
        // not remove it.
        clearError('onInit')
        return Promise.all([a.onGetCompetition(), a.onGetCountries(true), a.onGetConfedrations(true)])
      },
    },

    onGetCompetition: {
      ...managed,
      rejectPromiseOnError: true,
      // A new competition has nothing to load: null resolves at once, the effect changes nothing
      // and the blank form data stays.
      getPromise: async ({ p }) =>
        p.competitionId ? onGetCompetition(p.dao, p.accountSubscriptionId, p.competitionId) : null,
      // Both are set from the same record, so whatever `data` differs in later was edited in the
      // form. A reload starts the form over from the loaded values.
      effects: ({ p, res }) => res && { stored: res, data: fillWizardDataWithCompetitionOutput(res, p.sportId) },
    },

    // Their fields show these failures, and the rest of the form stays of use.
    onGetConfedrations: { ...managed, getPromise: ({ p, args: [force] }) => p.onLazyGetConfederations(force) },
    onGetCountries: { ...managed, getPromise: ({ p, args: [force] }) => p.onLazyGetCountries(force) },

    onGetConfedration: {
      ...managed,
      getPromise: async ({ p, args: [confederation] }) => {
        const { countries } = await onGetConfederationCompetitions(p.dao, confederation, p.locale)
        // A reply without countries is stored as an empty list, which differs from undefined, the
        // mark of a confederation not yet fetched.
        return (countries ?? []).map(({ kvCountryCode }) => kvCountryCode)
      },
      // The answer is added to the map under the confederation that was asked for, so replies may
      // arrive in any order.
      effects: ({ s, args: [confederation], res }) => ({
        confederationCountryMap: { ...s.confederationCountryMap, [confederation]: res },
      }),
    },

    onFormChange: {
      effects: ({ s, args: [name, value] }) => ({ data: { ...s.data, [name]: value } }),
      // Clearing the field asks for nothing, as an empty value names no confederation.
      sideEffects: ({ a, args: [name, value] }) => {
        if (name === 'confederation' && value) a.onGetConfedration(value as string)
      },
    },

    onDone: {
      // The saved record is handed over for updates as well as new competitions, and before
      // `onLeave` runs. If the request fails, neither happens and the form stays open.
      getPromise: async ({ s, p }) => {
        const saved = await (p.competitionId ? update(s, p) : create(s, p))
        p.onSetCreatedCompetition(saved)
        return saved
      },
      sideEffects: ({ p }) => p.onLeave(),
      getSuccessMessage: () => translate('account_data.competition.s_save'),
      getErrorMessage: () => translate('account_data.competition.e_save'),
    },
  },
}
