/*
 * Starts a diagnostic and counts down a lock after it. The elapsed milliseconds of a timer give
 * the seconds left, and when none are left the parent is told through onUnlock, so that it can
 * forget the date of the last run.
 */
import { useEffect, useEffectEvent } from 'react'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { useTimer } from './useTimer'

export const NOTIF_BUTTON_LOCK_SECONDS = 10
const tick = 500

type Props = { isBusy: boolean; lastDiagnosticDate: string | null; onLaunch: () => void; onUnlock: () => void }

/** Locked for some seconds after each run. */
export const LaunchButton = ({ isBusy, lastDiagnosticDate, onLaunch, onUnlock }: Props) => {
  const elapsed = useTimer(tick, !lastDiagnosticDate)
  // Without an elapsed time the value is -1, which is neither locked nor over. At 9500 ms the
  // floor gives 9 and 1 second remains; at 10000 ms it gives 10, and the lock is over.
  const remaining = elapsed === null ? -1 : NOTIF_BUTTON_LOCK_SECONDS - Math.floor(elapsed / 1000)
  const isOver = elapsed !== null && remaining <= 0
  const unlock = useEffectEvent(onUnlock)
  // Reacts to the end of the lock, not to each tick, so one lock is reported once.
  useEffect(() => {
    if (isOver) unlock()
  }, [isOver])

  const isLocked = remaining > 0
  const launch = `${translate('profile.diagnosis.launch_diagnostic')} ${isLocked ? ` (${remaining})` : ''}`
  return (
    <Button
      variant="half-contained"
      borderRadius="full"
      loading={isBusy}
      disabled={isLocked}
      onPress={() => onLaunch()}
    >
      {isBusy ? translate('profile.diagnosis.diagnostic_in_progress') : launch}
    </Button>
  )
}
