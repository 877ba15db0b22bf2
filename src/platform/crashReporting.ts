import { addBreadcrumb, type Breadcrumb, captureException, init, setUser } from '@sentry/react-native'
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

const hideSecretsIn = <Record extends object>(record: Record) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, typeof value === 'string' ? hideSecrets(value) : value]),
  ) as Record

const cleanBreadcrumb = ({ data, ...breadcrumb }: Breadcrumb): Breadcrumb => ({
  ...hideSecretsIn(breadcrumb),
  // What was logged may be any record, which would go out whole.
  data: data && breadcrumb.category !== 'console' ? hideSecretsIn(data) : undefined,
})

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
    beforeSend: (event) => {
      for (const exception of event.exception?.values ?? []) {
        exception.value = exception.value && hideSecrets(exception.value)
      }
      return event
    },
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
