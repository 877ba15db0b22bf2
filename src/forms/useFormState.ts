import { useState } from 'react'

/** The values of a form, and what changes one of them. */
export const useFormState = <Values extends object>(initialValues: Values | (() => Values)) => {
  const [values, setValues] = useState(initialValues)
  const setValue = <Name extends keyof Values>(name: Name, value: Values[Name]) =>
    setValues((current) => ({ ...current, [name]: value }))
  return [values, setValue] as const
}
