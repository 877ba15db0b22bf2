/** The role of a button inside another pressable area. */
export const nestedButtonRole = 'button'
