import type { ViewProps } from 'react-native'

/** Keeps screen readers and keyboards out of a view that can't be seen. */
export const getInertProps = (isInert: boolean): ViewProps => ({
  accessibilityElementsHidden: isInert,
  importantForAccessibility: isInert ? 'no-hide-descendants' : 'auto',
})
