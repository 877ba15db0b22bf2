/** Not everybody has a last name. */
export const joinNames = (...names: (string | null | undefined)[]) => names.filter(Boolean).join(' ')
