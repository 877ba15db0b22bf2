/*
 * Maps a build's product and variant to one product id, that id to its store pages, and opens the
 * page that fits the platform.
 */
import { Platform } from 'react-native'
import { AppProducts, Products, ProductVariant } from '#/model/enums'
import { openAddress } from '#/platform/openAddress'
import { settings } from '#/settings'

/** The product under which the remote configuration knows this build; editions of other products have none. */
export const retrieveAppProducts = (product: string | null, productVariant: string | null): AppProducts | null => {
  // The variant counts only within Pro, so the product has to be checked first.
  if (product !== Products.Pro) return null
  if (productVariant === ProductVariant.Dev) return AppProducts.KorvelDev
  if (productVariant === ProductVariant.TallyxProHub) return AppProducts.TallyxProHub
  return AppProducts.KorvelProHpt
}

/**
 * Gives null for the development build as well as for a missing product.
 */
export const retriveProductStoreUrls = (appProduct: AppProducts | null | undefined) => {
  if (appProduct === AppProducts.KorvelProHpt) return settings.storePages.main
  if (appProduct === AppProducts.TallyxProHub) return settings.storePages.dataFirm
  return null
}

/**
 * A missing product falls back to the main one, while the development build has no pages and opens
 * nothing. A failure to open is logged and the promise still resolves.
 */
export const openStorePage = async (appProduct: AppProducts | null | undefined) => {
  const pages = retriveProductStoreUrls(appProduct ?? AppProducts.KorvelProHpt)
  if (!pages) return
  try {
    await openAddress(Platform.OS === 'ios' ? pages.ios : pages.android)
  } catch (error) {
    console.warn('The store page cannot be opened', error)
  }
}
