import { addBreadcrumb, type Breadcrumb, captureException, type ErrorEvent, init, setUser } from '@sentry/react-native'
import { hideSecrets } from './hideSecrets'

const ignoredErrors = [
  'Error HTTP 503',
  'Error HTTP 504',
  'Error HTTP 502',
  'Network request failed',
  'Failed To Fetch',
  'Media control channel status code',
  // Colouring the system's bars fails on some devices, which nobody notices.
  'setBackgroundColorAsync',
]

/** At any depth of plain data. */
const hideSecretsIn = <Value>(value: Value): Value => {
  if (typeof value === 'string') return hideSecrets(value) as Value
  if (Array.isArray(value)) return value.map(hideSecretsIn) as Value
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, hideSecretsIn(entry)])) as Value
}

const cleanBreadcrumb = ({ data, ...breadcrumb }: Breadcrumb): Breadcrumb => ({
  ...hideSecretsIn(breadcrumb),
  // What was logged may be any record, which would go out whole.
  data: data && breadcrumb.category !== 'console' ? hideSecretsIn(data) : undefined,
})

/** Breadcrumbs of the native side come in here for the first time. */
const cleanEvent = (event: ErrorEvent): ErrorEvent => {
  const { message, exception, request, breadcrumbs } = event
  return {
    ...event,
    ...hideSecretsIn({ message, exception, request }),
    breadcrumbs: breadcrumbs?.map(cleanBreadcrumb),
  }
}

/** A native crash is sent without a chance to clean it, so no request may be noted there. */
const nativeOptions = { enableNetworkBreadcrumbs: false }

let isReporting = false

/** Without an endpoint nothing is reported. */
export const startCrashReporting = (endpoint: string | null) => {
  if (!endpoint) return
  init({
    dsn: endpoint,
    enabled: true,
    enableWatchdogTerminationTracking: false,
    enableAppHangTracking: false,
    debug: false,
    ignoreErrors: ignoredErrors,
    beforeBreadcrumb: cleanBreadcrumb,
    beforeSend: cleanEvent,
    ...nativeOptions,
  })
  isReporting = true
}

export const reportCrash = (error: unknown, tags: Record<string, string>) => {
  if (isReporting) captureException(error, { tags })
  else console.error(tags, error)
}

/** A step on the way to a crash. */
export const leaveBreadcrumb = (category: 'navigation' | 'notification' | 'deeplink', message: string) => {
  if (isReporting) addBreadcrumb({ category, message, level: 'info' })
}

export const setCrashReportUser = (user: { id: string | undefined; qlUsername?: string }) => {
  if (isReporting) setUser(user)
}
