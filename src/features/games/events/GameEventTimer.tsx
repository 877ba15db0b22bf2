/*
 * Shows a clock that counts up and can be paused, shifted, set, reset or put away. The time is
 * derived rather than counted: the store holds a start date and the seconds from before it, and a
 * tick once a second merely renews now for the display. Changes of the time go through set, which
 * writes both values together, while clear empties the store. Whether the clock runs, is shown or
 * has a window open is local state.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGameEvents } from '../GameEventsContext'
import { GameEventTimerSetModal } from './GameEventTimerSetModal'
import { moveTimer, onCalculateTimer, TIMER_CAP } from './gameTimer'
import { useBlinking } from './useBlinking'

type OpenWindow = 'options' | 'set_timer' | null

const tick = 1000

/** The clock of the game that is being played: its time goes into the events that are added. */
export const GameEventTimer = () => {
  const { timer, onSetTimer } = useGameEvents(({ timer, onSetTimer }) => ({ timer, onSetTimer }))
  const [isShown, setIsShown] = useState(false)
  const [isRunning, setIsRunning] = useState(false)
  const [openWindow, setOpenWindow] = useState<OpenWindow>(null)
  const [now, setNow] = useState(() => new Date())
  const opacity = useBlinking(isShown && !isRunning)

  const { seconds, minutesFormatted, secondsFormatted } = onCalculateTimer(timer, now)
  const time = `${minutesFormatted}:${secondsFormatted}`

  // now and the start date are the same instant, so the next render shows exactly pauseSeconds and
  // not a span reckoned from an older now.
  const set = (pauseSeconds: number, runs: boolean) => {
    const start = new Date()
    setNow(start)
    setIsRunning(runs)
    onSetTimer({ timerStartDate: runs ? start.toISOString() : null, pauseSeconds })
  }
  // The clock stays on the screen; as the timer is null, the next start counts from 0.
  const clear = () => {
    setIsRunning(false)
    onSetTimer(null)
  }
  // Reckoned at the moment of the call, whereas the seconds on display can be a tick old.
  const getSeconds = () => onCalculateTimer(timer).seconds
  // Pausing folds the time run so far into pauseSeconds, and starting counts on from there. Paused
  // at 75 s, the store holds 75 and no start date; a minute after the restart the clock says
  // 02:15.
  const toggle = () => (isRunning ? set(getSeconds(), false) : set(timer?.pauseSeconds ?? 0, true))
  // A running clock runs on, with a new start date and the shifted seconds as its base.
  const move = (change: number) => set(moveTimer(getSeconds(), change), isRunning)

  // An effect event sees the timer of the latest render, so the interval need not be set up anew
  // whenever the timer changes.
  const onTick = useEffectEvent(() => {
    if (getSeconds() >= TIMER_CAP) set(TIMER_CAP, false)
    else setNow(new Date())
  })
  useEffect(() => {
    if (!isRunning) return
    const interval = setInterval(() => onTick(), tick)
    return () => clearInterval(interval)
  }, [isRunning])

  if (!isShown) {
    return (
      <IconButton
        variant="ghost"
        iconName="timer-outline"
        accessibilityLabel={translate('play')}
        onPress={() => {
          setIsShown(true)
          set(0, true)
        }}
      />
    )
  }

  const playPause = isRunning ? 'pause' : 'play'
  const options = [
    { id: 'play_pause', iconName: playPause, text: translate(playPause), action: toggle },
    {
      id: 'set_timer',
      iconName: 'timer-sand',
      text: translate('game.timer.set_timer'),
      action: () => {
        // The clock has to stand still here: the form is keyed by these seconds, and a tick would
        // mount it anew and lose what is being typed.
        set(getSeconds(), false)
        setOpenWindow('set_timer')
      },
    },
    {
      id: 'add',
      iconName: 'plus',
      text: translate('game.timer.add_1_minute'),
      disabledCloseOnPress: true,
      action: () => move(60),
    },
    {
      id: 'remove',
      iconName: 'minus',
      text: translate('game.timer.remove_1_minute'),
      disabledCloseOnPress: true,
      action: () => move(-60),
    },
    { id: 'reset', iconName: 'refresh', text: translate('reset'), action: clear },
    {
      id: 'hide',
      iconName: 'stop',
      text: translate('stop'),
      action: () => {
        clear()
        setIsShown(false)
      },
    },
  ]
  return (
    <>
      <Touchable
        onPress={toggle}
        onLongPress={() => setOpenWindow('options')}
        aria-label={`${time}, ${translate(playPause)}`}
        style={styles.time}
      >
        <Animated.View style={{ opacity }}>
          <Typography bold fontSize="md" style={styles.digits}>
            {time}
          </Typography>
        </Animated.View>
      </Touchable>
      <SlideActions
        isOpen={openWindow === 'options'}
        onClose={() => setOpenWindow(null)}
        options={options}
        renderHeader={
          <Typography bold fontSize="2xl" textAlign="center" style={styles.digits}>
            {time}
          </Typography>
        }
      />
      <GameEventTimerSetModal
        isOpen={openWindow === 'set_timer'}
        onClose={() => setOpenWindow(null)}
        initialSeconds={seconds}
        onSetTimer={(chosen) => set(chosen, false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  time: { minWidth: 60, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  // A running clock must not shake.
  digits: { fontVariant: ['tabular-nums'] },
})
