import { useEffect, useState } from 'react'
import type { Maybe } from '#/model/Maybe'
import { useMemoFunction } from '#/ui/components/useMemoFunction'
import { convertDiacritics } from './convertDiacritics'

/** Case, accents and the spaces around don't matter. */
export const transformStringForSearch = (text = '') => convertDiacritics(text.toLocaleLowerCase()).trim()

type ToText<Item> = Maybe<(item: Item) => string>
type Predicate<Item> = Maybe<(item: Item) => boolean>

export const searchItems = <Item>(items: Item[], text: string, toText?: ToText<Item>, isKept?: Predicate<Item>) => {
  const query = transformStringForSearch(text)
  if (!query) return isKept ? items.filter(isKept) : items
  const getText = toText ?? String
  return items.filter((item) => transformStringForSearch(getText(item)).includes(query) && (!isKept || isKept(item)))
}

const pause = 250
const longestWait = 1000

/** Tells the last value once no other has come for a while; while they keep coming, once a second. */
export const createDelay = <Value>(report: (value: Value) => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let waitingSince: number | null = null
  const cancel = () => {
    clearTimeout(timer)
    waitingSince = null
  }
  const change = (value: Value) => {
    clearTimeout(timer)
    waitingSince ??= Date.now()
    const rest = waitingSince + longestWait - Date.now()
    timer = setTimeout(
      () => {
        waitingSince = null
        report(value)
      },
      Math.max(0, Math.min(pause, rest)),
    )
  }
  return { change, cancel }
}

/** The search in a list that is loaded already: the items that match, the typed text and its setter. */
export const useSearch = <Item, Items extends Maybe<Item[]>>(
  items: Items & Maybe<Item[]>,
  toText?: ToText<Item>,
  extraFilter?: Predicate<Item>,
  initialText = '',
) => {
  const [text, setTypedText] = useState(initialText)
  const [appliedText, setAppliedText] = useState(initialText)
  const [delay] = useState(() => createDelay(setAppliedText))
  useEffect(() => delay.cancel, [delay])
  const setText = (typed: string) => {
    setTypedText(typed)
    delay.change(typed)
  }
  const found = useMemoFunction(
    (all: Maybe<Item[]>, applied) => (all ? searchItems(all, applied, toText, extraFilter) : null),
    items as Maybe<Item[]>,
    appliedText,
  )
  return [found, text, setText] as const
}
