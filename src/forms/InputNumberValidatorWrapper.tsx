import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { convertValue, isDirtyValue, isSettled } from './numberTyping'
import { holdTyping, releaseTyping } from './pendingTyping'

type Value = string | number | null | undefined

export type NumberRules = { min?: number; max?: number; step?: number }

type Props = NumberRules & {
  value?: Value
  allowKeepZeros?: boolean
  onChangeText?: (value: string | null) => void
  /** With it, what the field holds when it is left goes here and not to `onChangeText`. */
  onBlur?: (value: string | null) => void
  onSubmit?: (value: string | null) => void
  children: (
    shownText: string,
    onChange: (text: string | null) => void,
    onBlur: () => void,
    onClear: () => void,
    onSubmit: () => void,
    error: null,
  ) => ReactNode
}

type Typing = {
  shown: string
  /** The text on screen may go on, while the form holds the number so far. */
  isUnfinished?: boolean
  /** The form hasn't heard of the text yet. */
  isPending?: boolean
}

const checkDelay = 1000

const toText = (value: Value) => String(value ?? '')

/** Lets a person type a number in steps, and keeps it within its rules. */
export const InputNumberValidatorWrapper = ({
  value,
  min,
  max,
  step,
  allowKeepZeros,
  onChangeText,
  onBlur,
  onSubmit,
  children,
}: Props) => {
  const [typing, setTyping] = useState<Typing>({ shown: toText(value) })
  const [seenValue, setSeenValue] = useState(value)
  const convert = (text: string) => convertValue(text, allowKeepZeros, min, max, step)

  if (!Object.is(value, seenValue)) {
    setSeenValue(value)
    const isOwnAnswer = typing.isPending && toText(convert(typing.shown)) === toText(value)
    if (!typing.isUnfinished && !isOwnAnswer) setTyping({ shown: toText(value) })
  }

  const check = (text: string) => {
    const number = convert(text)
    setTyping(isDirtyValue(text) ? { shown: text, isUnfinished: true } : { shown: toText(number) })
    onChangeText?.(number)
  }
  const finish = (report?: (value: string | null) => void) => {
    const number = convert(typing.shown)
    setTyping({ shown: toText(number) })
    report?.(number)
  }

  const checkShown = useEffectEvent(() => check(typing.shown))
  useEffect(() => {
    if (!typing.isPending) return
    const report = () => checkShown()
    const timer = setTimeout(report, checkDelay)
    holdTyping(report)
    return () => {
      clearTimeout(timer)
      releaseTyping(report)
    }
  }, [typing])

  return children(
    typing.shown,
    (typed) => {
      const text = typed ?? ''
      if (isSettled(text, convert(text))) check(text)
      else setTyping({ shown: text, isPending: true })
    },
    () => finish(onBlur ?? onChangeText),
    () => {
      setTyping({ shown: '' })
      onChangeText?.(null)
    },
    () => finish(onSubmit ?? onChangeText),
    null,
  )
}
