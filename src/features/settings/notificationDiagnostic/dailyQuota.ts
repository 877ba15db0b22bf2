/*
 * Keeps the number of test notifications sent today in local storage, so that one function can
 * check it against the limit and another can add to it.
 */
import dayjs from 'dayjs'
import { LocalStorage } from '#/session/storage/LocalStorage'

export const NOTIF_DIAG_MAX_COUNT_PER_DAY = 3
const storageKey = 'lastNotificationsDiagnostic'

/** How many test notifications were sent on the device's day `lastUpdate`. */
type SentTests = { count?: number; lastUpdate?: string }

const getToday = () => dayjs().format('YYYY-MM-DD')

/**
 * A count from another day reads as 0, so no reset is needed: 3 stored yesterday gives 0 today.
 */
const readCountOfToday = async () => {
  const sent = await LocalStorage.getJSON<SentTests>(storageKey)
  return sent?.lastUpdate === getToday() ? (sent.count ?? 0) : 0
}

export const onCheckNotifDiagAvailability = async () => (await readCountOfToday()) < NOTIF_DIAG_MAX_COUNT_PER_DAY

export const updateNotifDiagAvailability = async () => {
  const sent: SentTests = { count: (await readCountOfToday()) + 1, lastUpdate: getToday() }
  await LocalStorage.setJSON(storageKey, sent)
}
