/*
 * Asks the system for photos, videos or a document and turns its answers into one shape,
 * `PickedFile`. The three exported requests run through `pick`, which has the sizes completed and
 * turns an error into a toast. A caller gets an empty list after a failure, a refused camera or an
 * answer without assets, and needs no catch of its own.
 */
import { guid } from '#/api/guid'
import { translate } from '#/i18n/toolkit'
import { notifyError } from '#/navigation/toasts'
import { alert } from '#/platform/alert'
import { getFilesWithSize, getMimeTypeFromImage, getNameFromUri } from '#/platform/fileFacts'
import {
  type DocumentPickerOptions,
  getCameraPermissionsAsync,
  getDocumentAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from '#/platform/mediaPickers'
import { reportPicking } from './picking'
import { getSafeFileName } from './saveOrShareFile'
import { getDocumentsAllowedMimeTypes } from './uploadRules'

/** A file of the device that isn't uploaded yet. */
export type PickedFile = {
  /**
   * Made anew at each pick, so the same file picked twice has two ids.
   */
  id: string
  name: string
  uri: string
  /** In bytes; null when nobody knows. */
  size: number | null
  mimeType?: string
  base64?: string | null
}

/** Tells a failure. Without a file there is nothing to do for the caller, whatever the reason. */
const pick = async (request: () => Promise<PickedFile[]>): Promise<PickedFile[]> => {
  try {
    // The `await` is needed: a promise returned as it is would reject outside this `try`, and the
    // caller would get the error.
    return await reportPicking(async () => getFilesWithSize(await request()))
  } catch {
    notifyError(translate('document_upload.picker_error'))
    return []
  }
}

const toPickedMedia = ({ fileName, uri, type, fileSize, base64 }: ImagePickerAsset): PickedFile => {
  // The cleaned name also serves to find the MIME type, so it has to come first.
  const name = getSafeFileName(fileName || getNameFromUri(uri))
  return {
    id: guid(),
    name,
    uri,
    size: fileSize || null,
    mimeType: getMimeTypeFromImage(type, name),
    base64: base64 ?? undefined,
  }
}

const toPickedMedias = ({ assets }: ImagePickerResult) => (assets ?? []).map(toPickedMedia)

/**
 * The system's own question is used as long as it may still be asked. After that an alert points
 * to the settings, and the answer is false at once, without waiting for the user.
 */
const isCameraAllowed = async () => {
  const { granted, canAskAgain } = await getCameraPermissionsAsync()
  if (granted) return true
  if (canAskAgain) return (await requestCameraPermissionsAsync()).granted
  alert(
    translate('document_upload.permission'),
    translate('document_upload.permission_camera_settings'),
    [{ text: translate('cancel'), style: 'cancel' }, { text: translate('ok') }],
    { cancelable: true },
  )
  return false
}

/** Takes a photo or a video. */
export const onRequestCamera = (options: ImagePickerOptions) =>
  pick(async () => ((await isCameraAllowed()) ? toPickedMedias(await launchCameraAsync(options)) : []))

/**
 * The caller's options are spread last and win over the defaults, so `allowsMultipleSelection:
 * false` limits the pick to one photo.
 */
export const onRequestGallery = (options?: ImagePickerOptions) =>
  pick(async () =>
    toPickedMedias(
      await launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsMultipleSelection: true,
        base64: true,
        // Phones keep photos in a format that the back end doesn't take.
        preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
        ...options,
      }),
    ),
  )

export const onRequestLibraryDoc = (options?: DocumentPickerOptions) =>
  pick(async () => {
    // The type is taken out because it needs filtering; the remaining options can override the
    // copy to the cache.
    const { type = getDocumentsAllowedMimeTypes(), ...others } = options ?? {}
    const { assets } = await getDocumentAsync({
      copyToCacheDirectory: true,
      ...others,
      // "image/" and "video/" are no types to the system.
      type: [type].flat().filter((entry) => !entry.endsWith('/')),
    })
    // At most one document is returned, even if the system hands over several. A size of 0 counts
    // as unknown.
    return (assets ?? []).slice(0, 1).map(({ name, uri, size, mimeType }) => ({
      id: guid(),
      name: getSafeFileName(name),
      uri,
      size: size || null,
      mimeType,
      base64: null,
    }))
  })
