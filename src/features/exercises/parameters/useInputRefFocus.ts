import { useRef } from 'react'
import { Keyboard } from 'react-native'
import type { FieldHandle } from '#/forms/fieldProps'

type OnSubmit<Value> = (name: string, value: Value, isLast: boolean) => void

/** The return key goes from input to input, and from the last one on to whatever follows. */
export const useInputRefFocus = <Value>(count: number, onSubmit: OnSubmit<Value>) => {
  const inputRefs = useRef<(FieldHandle | null)[]>([])
  return {
    inputRefs,
    onSetRef: (handle: FieldHandle | null, index: number) => {
      inputRefs.current[index] = handle
    },
    onSubmitInput: (name: string, value: Value, index: number) => {
      const isLast = index + 1 >= count
      const next = isLast ? null : inputRefs.current[index + 1]
      if (next) next.focus()
      else Keyboard.dismiss()
      onSubmit(name, value, isLast)
    },
  }
}
