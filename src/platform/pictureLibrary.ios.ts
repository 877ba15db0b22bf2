import { File } from 'expo-file-system'
import { type ImagePickerAsset, launchImageLibraryAsync as openLibrary } from 'expo-image-picker'
import type { launchImageLibraryAsync as SharedFunction } from './pictureLibrary'

const addContent = async (asset: ImagePickerAsset) =>
  asset.type === 'image' ? { ...asset, base64: await new File(asset.uri).base64() } : asset

/** The system's own Base64 is always a JPEG: moving pictures would stand still, and logos get a background. */
export const launchImageLibraryAsync: typeof SharedFunction = async (options) => {
  const result = await openLibrary({ ...options, base64: false })
  if (!options?.base64 || result.canceled) return result
  return { ...result, assets: await Promise.all(result.assets.map(addContent)) }
}
