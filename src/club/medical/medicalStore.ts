/*
 * Configures the store behind the medical screens: its initial state, its owner key, a derived
 * list and the actions that talk to the API. An action's getPromise obtains a value, and its
 * effects turn that value into a partial state. Lazy actions look at the state first and go to the
 * server only when it holds nothing yet or, where they accept it, when forced. Fetching the synced
 * users and resyncing a consultation both ask for the provider's connection status first and send
 * nothing more unless it is connected.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import type { MedicalEntry } from '#/api/services/medical'
import * as service from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { AclModule, MedicalProviders, type SportId } from '#/model/enums'
import { getVisibleTeamsByAcl, type ProfileAcl } from '#/session/profile/permissions'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type MedicalActions,
  type MedicalDerivedState,
  type MedicalMap,
  MedicalProviderStatus,
  type MedicalState,
  type RehabCategory,
} from './MedicalContext'
import { ConsultationReasons, InjuryTypes } from './medicalRecords'
import { getMedicalReasonIconName } from './medicalRules'

export type MedicalProps = {
  dao: APIClient
  locale: string
  /** Whose texts are in place. */
  translateLocale: string | null
  sportId: SportId | null
  accountSubscriptionId: string | null
  connectedUserId: string | null
  acls: ProfileAcl[]
  visibleTeamIds: string[]
  havePartnerAccess: boolean
}

const provider = MedicalProviders.Askamon
/** The provider's clock may be behind. */
const clockTolerance = 10_000

/**
 * The label falls back to the name and then to an empty text: { id: 'x', name: 'Knee' } becomes x:
 * { id: 'x', label: 'Knee' }. A null list gives an empty map.
 */
export const initFetchedMedicalDataMap = (list: MedicalEntry[] | null | undefined): MedicalMap =>
  Object.fromEntries((list ?? []).map(({ id, label, name }) => [id, { id, label: label || name || '' }]))

/**
 * Labels are translated while the map is built, so they keep the language of that moment. With the
 * prefix 'medical.label' the key is 'medical.label.' plus the id; without a prefix the id itself
 * is the key.
 */
export const initStaticMedicalDataMap = (ids: readonly string[], keyPrefix?: string): MedicalMap =>
  Object.fromEntries(ids.map((id) => [id, { id, label: translate(keyPrefix ? `${keyPrefix}.${id}` : id) }]))

export const initReasonMedicalDataMap = (): MedicalMap =>
  Object.fromEntries(
    Object.values(ConsultationReasons).map((id) => [
      id,
      { id, label: translate(`medical.label.${id}`), icon: getMedicalReasonIconName(id) },
    ]),
  )

/**
 * Either right is enough. The Set drops a team found in both lists, and teams with the medical
 * right come first.
 */
const getMedicalTeamIds = ({ visibleTeamIds, acls, accountSubscriptionId }: MedicalProps) => {
  const listWith = (module: AclModule) => getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, module)
  return [...new Set([...listWith(AclModule.Medical), ...listWith(AclModule.Paramedical)])]
}

export const getInitialState = (props: MedicalProps): MedicalState => ({
  medicalTeamIds: getMedicalTeamIds(props),
  allAccountRehabCategories: [],
  medicalDataMap: {
    injuryTypesMap: initStaticMedicalDataMap(Object.values(InjuryTypes), 'medical.label'),
    consultationReasonsMap: initReasonMedicalDataMap(),
    diagnosisMap: {},
    localizationsMap: {},
    actionOcurrencesMap: {},
  },
  medicalOrchardData: { regions: [], typesMap: {}, diagnosisOsiics: [] },
  usersProviderSyncMap: {},
  providerStatus: MedicalProviderStatus.None,
  resynchConsultationDates: {},
  copyContent: null,
})

const isEmpty = (map: object) => Object.keys(map).length === 0

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

/**
 * Tells an account that has no provider from a request that failed. Without partner access the
 * answer is known and nothing is sent.
 */
const getConnection = async ({ dao, accountSubscriptionId, havePartnerAccess }: MedicalProps) => {
  if (!havePartnerAccess) return MedicalProviderStatus.Disconnected
  try {
    await service.onCheckMedicalProviderStatus(dao, accountSubscriptionId, provider)
    return MedicalProviderStatus.Connected
  } catch (error) {
    // A 404 is an answer, and is stored as disconnected. Any other error is thrown on, so the
    // status stays None and the next lazy check asks again.
    if (error instanceof NotFoundError) return MedicalProviderStatus.Disconnected
    throw error
  }
}

export const medicalCtxActions: StoreConfig<MedicalState, MedicalProps, MedicalActions, MedicalDerivedState> = {
  name: 'medicalContext',
  getInitialState,
  // The state holds labels translated at its start and lists fetched for an account and a sport,
  // so all of these belong to the key beside the user.
  getOwner: ({ connectedUserId, accountSubscriptionId, translateLocale, sportId }) => [
    connectedUserId,
    accountSubscriptionId,
    translateLocale,
    sportId,
  ],
  onPropsChange: {
    getDeps: ({ visibleTeamIds }) => [visibleTeamIds],
    effects: ({ p }) => ({ medicalTeamIds: getMedicalTeamIds(p) }),
  },
  derivedState: {
    activeAccountRehabCategories: {
      // Filters without touching the full list, so inactive categories remain available in the
      // state.
      getDeps: ({ s }) => [s.allAccountRehabCategories],
      get: ({ s }) => s.allAccountRehabCategories.filter(({ activeInAccount }) => activeInAccount),
    },
  },
  actions: {
    onCopyContent: ({ args: [copyContent] }) => ({ copyContent }),

    onLazyGetAccountRehabCategories: {
      isErrorManaged: true,
      // An empty list counts as not loaded: an account without categories is asked for them on
      // each call, while one with categories is asked again only when forced.
      getPromise: async ({ s, p, args: [force] }) => {
        if (!force && s.allAccountRehabCategories.length > 0) return s.allAccountRehabCategories
        const { categories } = await service.onGetRTTCategories<RehabCategory>(p.dao, p.accountSubscriptionId, p.locale)
        return categories ?? []
      },
      // Sorts a copy, because sort works in place and res may be the very array that the state
      // holds, when the lazy path has returned it.
      effects: ({ res }) => ({ allAccountRehabCategories: [...res].sort((one, other) => one.order - other.order) }),
    },

    onLazyGetMedicalData: {
      ...common,
      // Nothing to load must not even count as loading: lists give way to placeholders, and lose their place.
      getPromise: ({ s, p, args: [force] }) =>
        force || isEmpty(s.medicalDataMap.actionOcurrencesMap)
          ? service.onGetMedicalDataMap(p.dao, p.sportId, p.locale)
          : null,
      // Replaces the three fetched maps in one step and keeps the static ones for injury types and
      // reasons. The action occurrences double as the sign that all three are loaded, so they must
      // not be stored without the others.
      effects: ({ s, res: [{ diagnostics }, { localizations }, { types }] }) => ({
        medicalDataMap: {
          ...s.medicalDataMap,
          diagnosisMap: initFetchedMedicalDataMap(diagnostics),
          localizationsMap: initFetchedMedicalDataMap(localizations),
          actionOcurrencesMap: initFetchedMedicalDataMap(types),
        },
      }),
    },

    onGetOrchardRegions: {
      ...common,
      getPromise: async ({ p }) => (await service.getMedicalOrchardRegion(p.dao, p.locale)).regions ?? [],
      effects: ({ s, res: regions }) => ({ medicalOrchardData: { ...s.medicalOrchardData, regions } }),
    },

    onLazyGetOrchardRegions: {
      ...common,
      // Has no effects of its own: the action it hands over to stores the regions. The same split
      // is used for the types and for the provider below.
      getPromise: async ({ s, a }) => {
        const { regions } = s.medicalOrchardData
        return regions.length > 0 ? regions : a.onGetOrchardRegions()
      },
    },

    onGetOrchardTypes: {
      ...common,
      // Without a region nothing is requested, and the effects return null so that the empty
      // result isn't filed under a missing key.
      getPromise: async ({ p, args: [regionId] }) =>
        regionId ? ((await service.getMedicalOrchardTypes(p.dao, regionId, p.locale)).types ?? []) : [],
      // Adds the types beside those of other regions, so going back to a region opened before
      // needs no new request.
      effects: ({ s: { medicalOrchardData }, res, args: [regionId] }) =>
        regionId
          ? {
              medicalOrchardData: {
                ...medicalOrchardData,
                typesMap: { ...medicalOrchardData.typesMap, [regionId]: res },
              },
            }
          : null,
    },

    onLazyGetOrchardTypes: {
      ...common,
      // A region whose stored list is empty is asked for again, just like one that was never
      // opened.
      getPromise: async ({ s, a, args: [regionId] }) => {
        const types = s.medicalOrchardData.typesMap[regionId ?? '']
        return types?.length ? types : a.onGetOrchardTypes(regionId)
      },
    },

    onGetOrchardDiagnosisOsiics: {
      ...common,
      // The list of a region left meanwhile would offer wrong diagnoses.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Both ids are needed for a request. If one is missing, the empty result still reaches the
      // effects and clears the list of the former choice.
      getPromise: async ({ p, args: [regionId, typeId] }) =>
        regionId && typeId
          ? ((await service.getMedicalDiagnosisOSIICS(p.dao, regionId, typeId, p.locale)).osiics ?? [])
          : [],
      effects: ({ s, res: diagnosisOsiics }) => ({ medicalOrchardData: { ...s.medicalOrchardData, diagnosisOsiics } }),
    },

    onCheckProviderConnection: {
      ...common,
      getPromise: ({ p }) => getConnection(p),
      effects: ({ res: providerStatus }) => ({ providerStatus }),
    },

    onLazyCheckProviderConnection: {
      ...common,
      // None stands for not yet asked, or asked without an answer. Connected and Disconnected are
      // both kept, so a provider that isn't there costs one request, not one per caller.
      getPromise: async ({ s: { providerStatus }, a }) =>
        providerStatus === MedicalProviderStatus.None ? a.onCheckProviderConnection() : providerStatus,
    },

    onGetProviderSync: {
      ...common,
      // Goes through the lazy check, which settles the status before the users are requested. Any
      // status but Connected yields an empty list, not an error.
      getPromise: async ({ p, a }) => {
        const status = await a.onLazyCheckProviderConnection()
        if (status !== MedicalProviderStatus.Connected) return []
        const { mappedUsers } = await service.onGetMedicalProviderMappedUsers(p.dao, p.accountSubscriptionId, provider)
        return mappedUsers ?? []
      },
      // Replaces the whole map, so a user who is no longer mapped disappears. Users without a
      // mapping are absent, not false.
      effects: ({ res }) => ({ usersProviderSyncMap: Object.fromEntries(res.map((userId) => [userId, true])) }),
    },

    onLazyGetProviderSync: {
      ...common,
      // The keys of the map are the user ids, so both branches return the same kind of list. An
      // empty map leads to another fetch, but a status already known isn't checked again.
      getPromise: async ({ s: { usersProviderSyncMap }, a }) =>
        isEmpty(usersProviderSyncMap) ? a.onGetProviderSync() : Object.keys(usersProviderSyncMap),
    },

    onResyncProviderConsultation: {
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Keeps parallel runs apart by consultation, so that the progress of one isn't mixed up with
      // that of another.
      getPromiseId: (consultationId) => consultationId,
      getErrorMessage: () => translate('medical.e_resync_provider'),
      // False means that nothing was sent, and the effects then leave the dates alone. A failed
      // request rejects instead.
      getPromise: async ({ p, a, args: [consultationId] }) => {
        const status = await a.onLazyCheckProviderConnection()
        if (status !== MedicalProviderStatus.Connected) return false
        await service.onResyncProviderConsultation(p.dao, p.accountSubscriptionId, consultationId)
        return true
      },
      // Records a moment 10 seconds before now: a resync that ends at 12:00:30 is stored as
      // 12:00:20. Dates of other consultations are kept.
      effects: ({ s, res, args: [consultationId] }) =>
        res
          ? {
              resynchConsultationDates: {
                ...s.resynchConsultationDates,
                [consultationId]: new Date(Date.now() - clockTolerance).toISOString(),
              },
            }
          : null,
    },
  },
}
