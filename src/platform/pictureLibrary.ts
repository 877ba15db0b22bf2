/** Opens the device's pictures; in a browser its file dialog. */
export { launchImageLibraryAsync } from 'expo-image-picker'
