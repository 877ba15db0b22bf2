/*
 * Keeps the remote configuration as state and decides when it is read. `onValidateAppVersion` is
 * the way in at the start: it connects, then waits for the update check, while the switches and
 * the platform status load on their own. When the app comes back to the foreground on a later day,
 * these three are read again. Links and icons are loaded only when their actions are called.
 */
import dayjs from 'dayjs'
import type { AppProducts } from '#/model/enums'
import type { AppLink, ParseContextActions, ParseContextState } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { settings } from '#/settings'
import { ConflictPolicy, type StoreConfig } from '#/store/protocol'
import { onInitParseConnexion } from './client'
import {
  onGetAppLinks,
  onGetAppUpdaterStatus,
  onGetFeatureUpdater,
  onGetPlatformStatus,
  onGetRitchTxtSvgs,
} from './queries'

export type ParseInputs = {
  appProduct: AppProducts | null
  /** The app is in the foreground. */
  isActive: boolean
}

/**
 * Shown from the start, and kept when the request for the links fails.
 */
const DEFAULT_APP_LINKS: AppLink[] = [
  { id: 'legalNotice', icon: 'file-document-outline', link: settings.legalPages.legalNotice },
  { id: 'privacy', icon: 'file-document-outline', link: settings.legalPages.privacy },
  { id: 'cgu', icon: 'account-details', link: settings.legalPages.termsOfUse },
]

const getToday = () => dayjs().format('YYYY-MM-DD')

export const parseStore: StoreConfig<ParseContextState, ParseInputs, ParseContextActions> = {
  name: 'ParseContext',
  isErrorManaged: true,
  initialActionsMarkedLoading: ['onGeAppLinks'],
  getInitialState: () => ({
    isParseInitialized: false,
    applicationStatus: null,
    appLinks: DEFAULT_APP_LINKS,
    ritchTextSvgs: [],
    featureUpdater: [],
    lastFeatureAccessRefreshDate: null,
    platformStatus: null,
  }),
  actions: {
    onInitParse: {
      rejectPromiseOnError: true,
      // Lowered first, so that a connection that fails, for example without an `applicationId`,
      // leaves it false.
      preEffects: () => ({ isParseInitialized: false }),
      getPromise: ({ args: [applicationId, baseUri] }) => onInitParseConnexion(applicationId, baseUri),
      effects: () => ({ isParseInitialized: true }),
      // Not a watch on the flag: it falls and rises within one tick, which no display would see.
      sideEffects: ({ a }) => {
        // Forced, since the list may still hold the switches from an earlier connection.
        a.onLazyGetFeatureUpdater(true)
        a.onGetPlatformStatus()
      },
    },

    onValidateAppVersion: {
      rejectPromiseOnError: true,
      getPromise: async ({ a, args: [applicationId, baseUri] }) => {
        // Must be awaited: the query throws as long as there is no connection. A failed connection
        // rejects here, and the update check is skipped.
        await a.onInitParse(applicationId, baseUri)
        return a.onGetAppUpdater()
      },
    },

    onGetAppUpdater: {
      rejectPromiseOnError: true,
      getPromise: ({ p }) => onGetAppUpdaterStatus(p.appProduct),
      effects: ({ res }) => ({ applicationStatus: res }),
    },

    onGeAppLinks: {
      getPromise: ({ p }) => onGetAppLinks(p.appProduct),
      effects: ({ res }) => ({ appLinks: res }),
    },

    onLazyGetFeatureUpdater: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // An edition without switches gives an empty list, so it is asked for again at the next
      // call, forced or not.
      getPromise: ({ s, p, args: [force] }) =>
        force === true || s.featureUpdater.length === 0 ? onGetFeatureUpdater(p.appProduct) : null,
      // The day is set together with the list, so after a failed refresh the next return to the
      // foreground tries again.
      effects: ({ res }) => ({ featureUpdater: res, lastFeatureAccessRefreshDate: getToday() }),
    },

    onLazyGetRitchTextSvgs: {
      rejectPromiseOnError: true,
      getPromise: ({ s, args: [force] }) =>
        force === true || s.ritchTextSvgs.length === 0 ? onGetRitchTxtSvgs() : null,
      effects: ({ res }) => ({ ritchTextSvgs: res }),
    },

    onGetPlatformStatus: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) => onGetPlatformStatus(p.appProduct),
      effects: ({ res }) => ({ platformStatus: res }),
    },
  },
  onPropsChange: {
    getDeps: ({ isActive }) => [isActive],
    // Once a day, when the user comes back.
    sideEffects: ({ s: { lastFeatureAccessRefreshDate }, p: { isActive }, a }) => {
      // Null means that no switches were ever loaded, so there is nothing to refresh yet. With
      // '2026-05-10' stored, a return on 11 May goes on, and a second one that day stops here once
      // the new day is stored.
      if (!isActive || !lastFeatureAccessRefreshDate || lastFeatureAccessRefreshDate === getToday()) return
      a.onLazyGetFeatureUpdater(true)
      // Set to reject on failure, unlike the other two, so it needs a handler here.
      a.onGetAppUpdater().catch(noOp)
      a.onGetPlatformStatus()
    },
  },
}
