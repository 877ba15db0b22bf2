const REPORT_DELAY_IN_MS = 500

/** Reports the day in view about twice a second while a list scrolls, and the last one once it has come to rest. */
export const createDayReports = (report: (day: string) => void) => {
  let lastReport: ReturnType<typeof setTimeout> | undefined
  let nextReport: ReturnType<typeof setTimeout> | undefined
  return {
    see: (day: string) => {
      clearTimeout(lastReport)
      lastReport = setTimeout(() => report(day), REPORT_DELAY_IN_MS)
      nextReport ??= setTimeout(() => {
        nextReport = undefined
        report(day)
      }, REPORT_DELAY_IN_MS)
    },
    stop: () => {
      clearTimeout(lastReport)
      clearTimeout(nextReport)
      nextReport = undefined
    },
  }
}
