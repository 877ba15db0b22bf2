import { useState } from 'react'

/** What a filter sheet changes until the user validates it. It starts anew with other applied values. */
export const useWorkingCopy = <Values extends object>(applied: Values) => {
  const [copy, setCopy] = useState(applied)
  const [followed, setFollowed] = useState(applied)
  if (followed !== applied) {
    setFollowed(applied)
    setCopy(applied)
  }
  const change = (changes: Partial<Values>) => setCopy((current) => ({ ...current, ...changes }))
  return [copy, change] as const
}
