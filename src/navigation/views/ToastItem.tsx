/*
 * Shows one toast: it fades in on mount, waits, fades out and then hands its id to
 * `onRemoveToast`. The item doesn't take itself away; the owner of the list has to drop it.
 */
import { useEffect, useState } from 'react'
import { Animated, Platform, StyleSheet } from 'react-native'
import { useAnnouncement } from '#/platform/useAnnouncement'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { getToastColor, getToastDuration, type ToastRecord } from '../toastStore'

const fadeDuration = 300
const leastTextContrast = 2

type Props = { toast: ToastRecord; onRemoveToast: (id: string) => void }

export const ToastItem = ({ toast: { id, msg, type, duration }, onRemoveToast }: Props) => {
  const [opacity] = useState(() => new Animated.Value(0))
  const backgroundColor = getToastColor(type)

  useAnnouncement(msg)
  useEffect(() => {
    // `onEnd` runs only for a fade that came to its end, so an interrupted one doesn't remove the
    // toast.
    const fade = (toValue: number, onEnd?: () => void) =>
      Animated.timing(opacity, { toValue, duration: fadeDuration, useNativeDriver: Platform.OS !== 'web' }).start(
        ({ finished }) => finished && onEnd?.(),
      )
    fade(1)
    // The wait counts from the start of the fade-in, whose 300 ms are part of it. A duration of 0
    // counts as none and gives way to the type's own.
    const timer = setTimeout(() => fade(0, () => onRemoveToast(id)), duration || getToastDuration(type))
    return () => clearTimeout(timer)
  }, [id, type, duration, opacity, onRemoveToast])

  return (
    <Animated.View role="alert" style={[styles.toast, { backgroundColor, opacity }]}>
      <Typography fontSize={12} textAlign="center" color={getContrastColor(backgroundColor, leastTextContrast)}>
        {msg}
      </Typography>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  toast: { borderRadius: 8, padding: 8, marginBottom: 8 },
})
