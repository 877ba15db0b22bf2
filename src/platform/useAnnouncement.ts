import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Phones' screen readers don't read by themselves what appears. */
export const useAnnouncement = (text: string) => {
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text])
}
