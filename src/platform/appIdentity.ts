/*
 * Reads the facts of the build and works out from them which edition of the app is running. The
 * getters look into `buildFacts` on each call, so nothing is remembered between calls. The slug
 * picks one record of `editions`, and the exported functions at the end each hand out one field of
 * it, so product, variant and crash endpoint always belong together.
 */
import { Products, ProductVariant } from '#/model/enums'
import { buildFacts } from '#/platform/buildFacts'
import { settings } from '#/settings'

/** Facts of the build. Each may be missing. */
export const AppIdentity = {
  getSlug: () => buildFacts.config?.slug,
  getScheme: () => {
    const scheme = buildFacts.config?.scheme
    return Array.isArray(scheme) ? scheme[0] : scheme
  },
  getVersion: () => buildFacts.config?.version,
  getBuildNumber: () => buildFacts.config?.android?.versionCode,
  getRuntimeVersion: () => {
    const version = buildFacts.config?.runtimeVersion ?? buildFacts.update.runtimeVersion
    // The version comes as a text or as an object with a policy: '7' stays '7', { policy:
    // 'appVersion' } gives 'appVersion'. `typeof null` is 'object' too, hence the `?.`.
    return typeof version === 'object' ? version?.policy : version
  },
  getChannel: () => buildFacts.update.channel,
  getUpdateId: () => buildFacts.update.id,
  /** Id of this app at the push and update service. */
  getProjectId: (): string | undefined => buildFacts.config?.extra?.eas?.projectId,
  /** Whether this build may register for push notifications. */
  getNotificationEnabled: (): boolean | undefined => buildFacts.config?.extra?.notificationEnabled,
  getApplicationPackage: () => buildFacts.applicationId,
}

type Edition = { product: Products; variant: ProductVariant | null; crashReportEndpoint: string | null }

const { slugs, crashReportEndpoints } = settings

/**
 * Has a name of its own because `getEdition` also falls back to it.
 */
const mainEdition: Edition = { product: Products.Pro, variant: null, crashReportEndpoint: crashReportEndpoints.main }

const editions: Record<string, Edition> = {
  [slugs.federation]: {
    product: Products.DizavoVuVED,
    variant: null,
    crashReportEndpoint: crashReportEndpoints.federation,
  },
  [slugs.dataFirm]: {
    product: Products.Pro,
    variant: ProductVariant.TallyxProHub,
    crashReportEndpoint: crashReportEndpoints.dataFirm,
  },
  [slugs.development]: { product: Products.Pro, variant: ProductVariant.Dev, crashReportEndpoint: null },
  [slugs.main]: mainEdition,
}

/**
 * A slug that is absent, or has no record, such as 'another', counts as the main edition.
 */
const getEdition = () => editions[AppIdentity.getSlug() ?? ''] ?? mainEdition

export const guessProductsFromContants = (): Products => getEdition().product

export const guessProductVariantFromConstants = (): ProductVariant | null => getEdition().variant

/** Where crashes are reported; none for the development build. */
export const retriveSentryDSNFromConstants = (): string | null => getEdition().crashReportEndpoint
