// In a browser these open its file dialog.
export { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker'
export {
  getCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
export { launchImageLibraryAsync } from './pictureLibrary'
