/** The device's IANA time zone, such as "Europe/Paris". Loaded on call: logic that runs outside a phone reads it too. */
export const getPhoneTimezone = (): string | undefined => {
  const { getCalendars } = require('expo-localization') as typeof import('expo-localization')
  return getCalendars()[0]?.timeZone ?? undefined
}
