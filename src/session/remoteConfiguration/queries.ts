/*
 * Turns the app's questions about its remote configuration into `findRecords` calls and shapes the
 * answers for the state. The getters that take an edition answer null or an empty list without
 * one, and send no request. Otherwise the connection must have been set by `onInitParseConnexion`,
 * or `findRecords` throws. The update check has a time limit and may also raise the alert for a
 * forced update.
 */
import { Platform } from 'react-native'
import { AppPlatform, type AppProducts, Products } from '#/model/enums'
import { AppIdentity } from '#/platform/appIdentity'
import type { AppLink, FeatureStatus, PlatformStatus, RitchTextSvg } from '#/session/ParseContext'
import { findRecords } from './client'
import { DEFAULT_RITCH_TXT_SVGS } from './ritchTextSvgs'
import { onSpawnApplicationUpdateAlert } from './updateAlert'
import { type AppUpdate, retrieveApplicationUpdateStatus } from './versions'

type Edition = AppProducts | null | undefined

const updateQueryTimeout = 5000
const platform = Platform.OS === 'ios' ? AppPlatform.IOS : AppPlatform.Android

/** The one on which this app doesn't run. */
const findReversePlatform = () => (platform === AppPlatform.IOS ? AppPlatform.Android : AppPlatform.IOS)
/** Announcements are made for all editions together. */
const findProductFromAppProduct = (_appProduct: AppProducts) => Products.Pro

/**
 * Returns `never`, so `.catch(failAs(...))` leaves the type of the promise as it was. The first
 * error is dropped: a timeout and an HTTP 500 reach the caller with the same message.
 */
const failAs = (message: string) => (): never => {
  throw new Error(`[PARSE ERRORED] ${message}`)
}

/** The start of the session waits for this answer, so it is given up after a while. */
const retrieveAppUpdates = async (appProduct: AppProducts) => {
  const query = new AbortController()
  const timer = setTimeout(() => {
    console.log(`[PARSE]: timeout (${updateQueryTimeout}ms) > cancel query`)
    query.abort()
  }, updateQueryTimeout)
  try {
    const where = { product: appProduct, platform }
    // Awaited here so that the timer also covers the reading of the body. Only the first record
    // counts; without one `update` is undefined, which leads to `NoUpdate`.
    const [update] = await findRecords<AppUpdate>('AppUpdater', 'app updates', where, query.signal)
    return update
  } finally {
    // Runs after a failure too. A timer left behind would log a timeout for a query that is
    // already over.
    clearTimeout(timer)
  }
}

export const onGetAppUpdaterStatus = async (appProduct: Edition) => {
  if (!appProduct) return null
  const update = await retrieveAppUpdates(appProduct).catch(failAs("Couldn't find app updates"))
  const status = retrieveApplicationUpdateStatus(AppIdentity.getVersion(), update)
  if (update?.storeUrl) onSpawnApplicationUpdateAlert(status, update.storeUrl)
  return status
}

const retrieveAppLinks = (appProduct: AppProducts) =>
  findRecords<{ links?: AppLink[] }>('AppLinks', 'app links', { product: appProduct })

export const onGetAppLinks = async (appProduct: Edition): Promise<AppLink[]> => {
  if (!appProduct) return []
  const [record] = await retrieveAppLinks(appProduct).catch(failAs("Couldn't find app links"))
  return record?.links ?? []
}

/**
 * `$ne` also lets through records that name no platform: on Android a switch for iOS is left out,
 * one without `platform` is kept.
 */
const retrieveFeatureUpdater = (appProduct: AppProducts) =>
  findRecords<FeatureStatus>('FeatureUpdater', 'feature updates', {
    product: appProduct,
    platform: { $ne: findReversePlatform() },
  })

export const onGetFeatureUpdater = async (appProduct: Edition): Promise<FeatureStatus[]> => {
  if (!appProduct) return []
  const records = await retrieveFeatureUpdater(appProduct).catch(failAs("Couldn't process feature updates"))
  // Copies the known fields alone, so whatever else a record holds stays out of the state.
  return records.map(({ featureId, isDisabled, minVersion, version, platform, product }) => ({
    featureId,
    isDisabled,
    minVersion,
    version,
    platform,
    product,
  }))
}

export const onGetPlatformStatus = async (appProduct: Edition): Promise<PlatformStatus | null> => {
  if (!appProduct) return null
  // An object can hold a single `$or` key, hence the `$and` around the two. A record without
  // `products` or `platforms` is meant for everybody; one with `platforms: ['ios']` doesn't match
  // on Android.
  const [record] = await findRecords<PlatformStatus>('PlatformStatus', 'platform status', {
    $and: [
      { $or: [{ products: findProductFromAppProduct(appProduct) }, { products: { $exists: false } }] },
      { $or: [{ platforms: platform }, { platforms: { $exists: false } }] },
    ],
    visible: true,
  })
  if (!record) return null
  const { status, message, platforms, products, visible, translations } = record
  return { status, message, platforms, products, visible, translations }
}

const retrieveRitchTxtSvgs = () => findRecords<{ key: string; svg: string }>('RitchTextSvg', 'ritch text svgs')

/** Never fails: notes can always be drawn. */
export const onGetRitchTxtSvgs = async (): Promise<RitchTextSvg[]> => {
  try {
    const records = await retrieveRitchTxtSvgs()
    return records.length > 0 ? records.map(({ key, svg }) => ({ id: key, svg })) : DEFAULT_RITCH_TXT_SVGS
  } catch {
    return DEFAULT_RITCH_TXT_SVGS
  }
}
