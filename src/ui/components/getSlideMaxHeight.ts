import Constants from 'expo-constants'

const shareOfWindow = 0.8

/** A sheet leaves a part of the screen visible, except when the keyboard takes its room. */
export const getSlideMaxHeight = (windowHeight: number, keyboardHeight: number) =>
  keyboardHeight ? windowHeight - keyboardHeight - (Constants.statusBarHeight ?? 0) : windowHeight * shareOfWindow
