import type { GameTimerState } from '#/club/games/gameEventRecords'

/** Three hours, in seconds. */
export const TIMER_CAP = 10_800

/** The clock at an instant, as a match clock shows it: three hours are 180:00. */
export const onCalculateTimer = (timer: GameTimerState | null | undefined, now = new Date()) => {
  const start = timer?.timerStartDate
  const running = start ? Math.max(0, now.getTime() - Date.parse(start)) / 1000 : 0
  const seconds = Math.floor(running + (timer?.pauseSeconds ?? 0))
  const pad = (value: number) => String(value).padStart(2, '0')
  return { seconds, minutesFormatted: pad(Math.floor(seconds / 60)), secondsFormatted: pad(seconds % 60) }
}

/** The clock moved on or back. */
export const moveTimer = (seconds: number, change: number) => Math.max(0, Math.min(seconds + change, TIMER_CAP))
