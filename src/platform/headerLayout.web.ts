/** The browser's header reckons with one button at the right: a long title would run below the second. */
export const headerLayout = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto' },
}
