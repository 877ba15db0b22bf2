import { createContext, useContext } from 'react'
import type { APIClient, Tokens } from '#/api/APIClient'
import type { ApplicationUpdateStatus, ProductVariant, SportId } from '#/model/enums'
import type { PreferenceManager } from '#/session/PreferenceManager'
import type { PreferredAccount, UserAccount } from '#/session/profile/accounts'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ProcessedProfile, RawProfile } from '#/session/profile/processProfile'
import type { StoredTokens } from '#/session/storage/tokenHelpers'
import type { BoundActions, StoreView } from '#/store/protocol'

/** Which group of screens is shown; null until the stored tokens are read. */
export type AccountStatus = 'processing' | 'account-selection' | 'connected' | 'logout' | null

export type AppContextState = Omit<ProcessedProfile, 'profileUserType'> & {
  /** Absent until a profile was processed. */
  profileUserType?: ProcessedProfile['profileUserType']
  productVariant: ProductVariant | null
  /** The session's only client. It is there from the start, also while signed out; a sign-out brings a new one. */
  dao: APIClient
  isQA: boolean
  /** A sign-out happened since the last profile was processed. */
  isSignout: boolean
  /** Null while signed out. */
  connectedUserId: string | null
  connectedPlayerId: string | null
  /** The user coaches at least one team of the season. */
  isCoach?: boolean
  isRefereeAccount: boolean
  featureAccess: AppConfiguration
  lockerModeEnabled: boolean
  accountStatus: AccountStatus
  /** The profile as the back end gave it. */
  rawProfile: RawProfile | null
  accountAvailables: UserAccount[]
  isNetworkConnected: boolean
  /** The tab with which the signed-in screens open; null opens the first one. */
  initialHomeTab: 'Calendar' | 'Menu' | null
  /** Part of the address of every avatar picture: a new id fetches them anew. */
  sessionId: string | null
  /** A back-office user acts for this account. */
  isImpersonated: boolean
  isSwitchingSeason: boolean
  /** ISO 8601 time of the last profile fetch. */
  lastAppRefresh: string | null
}

type Id = string | null | undefined

/** What opening an account changes of the session. */
export type OpenedProfile = ProcessedProfile &
  Pick<
    AppContextState,
    | 'productVariant'
    | 'isRefereeAccount'
    | 'connectedUserId'
    | 'connectedPlayerId'
    | 'isSignout'
    | 'isCoach'
    | 'rawProfile'
  >

type AccountCheck = { accounts: UserAccount[]; preferred: PreferredAccount | null; mustChoose: boolean }

/** What each action takes and gives. A call that fails gives nothing, unless it says that it rejects. */
export type AppContextActions = {
  /** Rejects when the check fails. */
  onValidateAppVersion: () => ApplicationUpdateStatus | null | undefined
  onInitApplication: () => StoredTokens & { hasProfile: boolean }
  onInitProfile: () => PreferenceManager | undefined
  onGetProfile: (useHeldProfile?: boolean) => RawProfile | undefined
  onCheckMultiAccount: () => AccountCheck | undefined
  onProcessProfile: (accountSubscriptionId?: Id, clubId?: Id, sportId?: SportId | null) => OpenedProfile | undefined
  onProcessAfterProfile: () => Partial<AppContextState> | undefined
  /** Rejects with the sign-in error. */
  onLogin: (principal: string, credential: string) => Tokens
  /** Rejects when the session can't be started. */
  onLoginSso: (token: string, refreshToken?: string | null) => void
  /** Signs in with a token that somebody hands over; asks first when somebody is signed in. */
  onConnectMe: (token: string, refreshToken?: string | null, env?: string | null) => void
  onSeasonChange: (seasonId: string) => void
  onChangeAccount: () => void
  onSelectAccount: (accountSubscriptionId?: Id, clubId?: Id, sportId?: SportId | null) => void
  onCancelChangeAccount: () => void
  onChangeSport: (sportId: SportId) => void
  /** Rejects with the failure. */
  onRefreshProfile: () => Partial<AppContextState> | undefined
  onHandleAuthenticationError: (token: string, refreshToken: string) => void
  onSwitchEnv: (isQA: boolean) => void
  /** True once everything of the session is gone from the device; false when nobody was signed in. */
  onLogout: (tellUser?: boolean, isBackOfficeToken?: boolean) => boolean | undefined
  /** Gives the device's push token, or null. Rejects only when forced. */
  onRegisterNotification: (force?: boolean) => string | null
  onUnRegisterNotification: () => void
  onUnregisterUnregisteredNotifications: () => void
  onSetAccountStatus: (status: AccountStatus) => void
  onSetValues: (values: Partial<AppContextState>) => void
  onRefreshSessionId: () => string
  onNetworkStatusChange: (isReachable: boolean) => void
  onSetIsImpersonated: (isImpersonated: boolean) => void
  onChangeLocale: (locale?: string | null) => void
  onLockerModeChange: (isEnabled: boolean) => void
  /** Gives nothing when a sign-out overtakes it. */
  onReloadApplication: () => boolean | undefined
}

export type AppContextValue = AppContextState &
  BoundActions<AppContextActions> &
  Pick<StoreView<AppContextState, AppContextActions>, 'loading' | 'loadingMap' | 'errorMap'>

/** The session: its state and everything that changes it. To read the signed-in account, take `useSdk`. */
export const AppContext = createContext<AppContextValue>(null as never)

export const useAppContext = () => useContext(AppContext)
