const REPORT_DELAY_IN_MS = 500

/** Reports the day in view about twice a second while a list scrolls, and the last one once it has come to rest. */
export const createDayReports = (report: (day: string) => void) => {
  let lastReport: ReturnType<typeof setTimeout> | undefined
  let nextReport: ReturnType<typeof setTimeout> | undefined
  let daysInView: string[] = []
  let shownDay: string | null = null
  const stop = () => {
    clearTimeout(lastReport)
    clearTimeout(nextReport)
    nextReport = undefined
  }
  return {
    /** The day was brought into view but can't come to the top. Until it leaves, the user looks at it and not above. */
    show: (day: string) => {
      stop()
      shownDay = day
    },
    see: (days: string[]) => {
      const daysBefore = daysInView
      daysInView = days
      const [first] = days
      if (!first) return
      if (shownDay) {
        if (days.includes(shownDay) || !daysBefore.includes(shownDay)) return
        shownDay = null
      }
      clearTimeout(lastReport)
      lastReport = setTimeout(() => report(first), REPORT_DELAY_IN_MS)
      nextReport ??= setTimeout(() => {
        nextReport = undefined
        report(first)
      }, REPORT_DELAY_IN_MS)
    },
    stop,
  }
}
