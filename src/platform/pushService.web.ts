/*
 * Stands in for push notifications with an event stream that getToken opens. Each message becomes
 * a banner and, while the page is visible, goes to the followers of received notifications; a
 * click on the banner goes to those of tapped ones. Both sets of followers and the one stream
 * belong to the module, so they outlast any component.
 */
import { settings } from '#/settings'
import type { PushNotification } from './pushService'

// A browser gets no push notifications. While developing, the club's back end sends some in their place (see
// backend/push.ts), which show as a banner over the page.

type Report = (notification: PushNotification) => void

const tokenKey = 'devicePushToken'
const address = `${settings.baseUriProd}/demo/push`

const receivedReports = new Set<Report>()
const tappedReports = new Set<Report>()
const follow = (reports: Set<Report>) => (report: Report) => {
  reports.add(report)
  // Without void, the cleanup function would return the boolean of delete.
  return () => void reports.delete(report)
}

const bannerStyle = `position: fixed; z-index: 2147483647; inset: 8px 8px auto; padding: 12px 16px; border: 0;
  border-radius: 16px; text-align: start; font: 15px/1.4 system-ui, sans-serif; color: #111; background: #f4f4f6;
  box-shadow: 0 4px 24px #0006; cursor: pointer;`

/** As long as a phone shows it. */
const bannerDuration = 8000

const showBanner = (notification: PushNotification) => {
  const { title, body } = notification.content
  const banner = document.createElement('button')
  const heading = document.createElement('strong')
  heading.textContent = title ?? ''
  banner.style.cssText = bannerStyle
  // Strings are appended as text nodes, so markup in a body is shown and not parsed.
  banner.append(heading, document.createElement('br'), body ?? '')
  banner.addEventListener('click', () => {
    banner.remove()
    for (const report of tappedReports) report(notification)
  })
  document.body.append(banner)
  setTimeout(() => banner.remove(), bannerDuration)
}

const receive = ({ data }: MessageEvent<string>) => {
  const notification: PushNotification = JSON.parse(data)
  showBanner(notification)
  // A phone wakes no app in the background for it.
  if (document.hidden) return
  for (const report of receivedReports) report(notification)
}

let delivery: EventSource | null = null

export const pushService = {
  isAvailable: () => __DEV__,
  prepareChannel: async () => null,
  isPermitted: async () => true,
  askPermission: async () => true,
  openSettings: async () => undefined,
  getToken: async (_projectId: string | undefined): Promise<string> => {
    const token = localStorage.getItem(tokenKey) ?? crypto.randomUUID()
    localStorage.setItem(tokenKey, token)
    // A repeated call gives the same token and opens no second stream, which would show each
    // banner twice. After stop, the next call connects again under the stored token.
    if (!delivery) {
      delivery = new EventSource(`${address}/devices/${token}`)
      delivery.addEventListener('message', receive)
    }
    return token
  },
  stop: async () => {
    delivery?.close()
    delivery = null
  },
  followReceived: follow(receivedReports),
  followTapped: follow(tappedReports),
  getOpening: async (): Promise<PushNotification | null> => {
    const id = new URLSearchParams(location.search).get('notification')
    if (!id) return null
    // Taken out of the address before the fetch, so that a reload doesn't open the same
    // notification again. The rest of the query and the hash go with it.
    history.replaceState(null, '', location.pathname)
    const answer = await fetch(`${address}/${encodeURIComponent(id)}`)
    return answer.ok ? answer.json() : null
  },
}
