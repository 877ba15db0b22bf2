import { createContext, useContext } from 'react'
import type { ApplicationUpdateStatus, AppProducts } from '#/model/enums'
import type { BoundActions, StoreView } from '#/store/protocol'

export type AppLink = { id: string; link: string; icon?: string }

/** Switches a feature off, or asks for a newer app before it is used. */
export type FeatureStatus = {
  /** An `AppFeature` or `MinorAppFeature` value. */
  featureId: string
  isDisabled?: boolean
  minVersion?: string
  /** Exactly this version has to be updated. */
  version?: string
  platform?: string
  product?: string
}

export type PlatformStatus = {
  /** "error", "info"; anything else is a warning. */
  status?: string
  message?: string
  platforms?: string[]
  products?: string[]
  visible?: boolean
  /** Texts by short locale. */
  translations?: Record<string, string>
}

/** A whole SVG document without colours. */
export type RitchTextSvg = { id: string; svg: string }

export type ParseContextState = {
  isParseInitialized: boolean
  applicationStatus: ApplicationUpdateStatus | null
  appLinks: AppLink[]
  ritchTextSvgs: RitchTextSvg[]
  featureUpdater: FeatureStatus[]
  /** Local day, "YYYY-MM-DD". */
  lastFeatureAccessRefreshDate: string | null
  platformStatus: PlatformStatus | null
}

/** What each action takes and gives; the first four reject when they fail, all others then give nothing. */
export type ParseContextActions = {
  onInitParse: (applicationId: string, baseUri: string) => void
  onValidateAppVersion: (applicationId: string, baseUri: string) => ApplicationUpdateStatus | null | undefined
  onGetAppUpdater: () => ApplicationUpdateStatus | null
  onLazyGetRitchTextSvgs: (force?: boolean) => RitchTextSvg[]
  onGeAppLinks: () => AppLink[]
  onLazyGetFeatureUpdater: (force?: boolean) => FeatureStatus[]
  onGetPlatformStatus: () => PlatformStatus | null
}

export type ParseContextValue = ParseContextState &
  BoundActions<ParseContextActions> &
  Pick<StoreView<ParseContextState, ParseContextActions>, 'loadingMap' | 'errorMap'> & {
    /** The feature records by their id. */
    featureUpdaterMap: Record<string, FeatureStatus>
    /** None for an edition without remote configuration. */
    appProduct: AppProducts | null
  }

/** What the remote configuration says: updates, switched-off features, links, announcements. */
export const ParseContext = createContext<ParseContextValue>(null as never)

export const useParseContext = () => useContext(ParseContext)
