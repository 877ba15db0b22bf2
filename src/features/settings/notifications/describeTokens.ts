/*
 * Turns stored registrations into JSON text, one object for the current one and an array for the
 * old ones. The push token appears only in its scrambled form, as encryptedToken.
 */
import type { NotifTokensRecord, UnregisteredNotifToken } from '#/session/storage/pushTokens'
import { scramblePushToken } from './scramblePushToken'

/**
 * Without a push token this is undefined, and JSON.stringify then drops the encryptedToken key
 * altogether.
 */
const displayed = ({ pushToken }: NotifTokensRecord) => (pushToken ? scramblePushToken(pushToken) : undefined)
const isDefined = (token?: string | null) => (token ? '[Defined]' : '[None]')

/** What support needs to find the device's registration. */
export const describeCurrentToken = (record: NotifTokensRecord) => {
  const { kvToken, userId, version } = record
  return JSON.stringify({ kvToken, userId, version, encryptedToken: displayed(record) })
}

/** The tokens that signed the user in stay on the device. */
export const describeOldTokens = (records: UnregisteredNotifToken[]) =>
  JSON.stringify(
    records.map((record) => {
      // The fields are picked by name, so one added to the record later stays out of the text
      // until it is listed here.
      const { env, date, kvToken, userId, version, jwtToken, refreshJwtToken } = record
      return {
        env,
        date,
        kvToken,
        userId,
        version,
        encryptedToken: displayed(record),
        jwtToken: isDefined(jwtToken),
        refreshJwtToken: isDefined(refreshJwtToken),
      }
    }),
  )
