import { formatTimeInS } from '#/club/games/durations'

/** 3725 seconds read "1h 02min 05s". */
export const getDurationFormattedLabel = (
  seconds: number | null | undefined,
  format: 'short' | 'numerical' = 'short',
): string => (seconds === null || seconds === undefined ? '-' : formatTimeInS(seconds, format === 'numerical'))
