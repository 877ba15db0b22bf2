/** The language that the person chose on the device, such as "fr-FR". Loaded on call: logic that runs outside a phone reads texts too. */
export const readDeviceLocale = (): string | undefined => {
  const { getLocales } = require('expo-localization') as typeof import('expo-localization')
  return getLocales()[0]?.languageTag
}
