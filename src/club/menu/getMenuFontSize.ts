/** Of a menu's name below its icon, where five share a phone's width: a long word stays whole if it is written smaller. */
export const getMenuFontSize = (name: string) => {
  const longestWord = Math.max(...name.split(' ').map(({ length }) => length))
  if (longestWord > 14) return 8.5
  return longestWord > 12 ? 9.5 : 10
}
