import type { ViewStyle } from 'react-native'

/** The browser pages by itself. */
export const useSwipePaging = () => ({
  list: { style: { scrollSnapType: 'x mandatory' } as ViewStyle },
  pageStyle: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
})
