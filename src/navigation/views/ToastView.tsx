/*
 * Lays the toasts over the top of its container, one below the other in the order of the list. The
 * layer takes no touches, so what lies beneath can still be pressed while a toast is shown.
 */
import { StyleSheet, View } from 'react-native'
import type { ToastRecord } from '../toastStore'
import { ToastItem } from './ToastItem'

type Props = { toasts: ToastRecord[]; onRemoveToast: (id: string) => void }

export const ToastView = ({ toasts, onRemoveToast }: Props) => (
  <View style={styles.layer}>
    {toasts.map((toast) => (
      <ToastItem key={toast.id} toast={toast} onRemoveToast={onRemoveToast} />
    ))}
  </View>
)

const distanceFromTop = 50

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: distanceFromTop,
    left: 0,
    right: 0,
    // The content of modal windows has 1.
    zIndex: 2,
    alignItems: 'center',
    paddingHorizontal: 8,
    pointerEvents: 'none',
  },
})
