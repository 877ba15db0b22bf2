type Text = string | null | undefined

const withPoint = (text: string) => text.replace(',', '.')

/** The number that a text begins with. The first comma counts as a point. */
export const convertValueToNumber = (text: Text | number): number | null => {
  const number = Number.parseFloat(withPoint(String(text ?? '')))
  return Number.isFinite(number) ? number : null
}

export const countZerosOnStart = (text: string) => /^0*/.exec(text)?.[0].length ?? 0
export const countZerosOnEnd = (text: string) => text.length - text.replace(/0+$/, '').length

/** Nothing but zeros follows the separator. */
export const isValueEndWithDecimals = (text: string) => /[.,]0+$/.test(text)

/** The number as a text with the zeros at both ends that were typed, as on a shirt. */
export const addZerosToKeeps = (typed: string, number: number) => {
  const digits = String(Math.abs(number))
  const leading = countZerosOnStart(typed.replace('-', '')) - (digits.startsWith('0') ? 1 : 0)
  // A number that was rounded or limited would grow by the zeros of the typed one.
  const keepsEnd = /[.,]/.test(typed) && convertValueToNumber(typed) === number
  const trailing = keepsEnd ? '0'.repeat(countZerosOnEnd(typed)) : ''
  const point = trailing && isValueEndWithDecimals(typed) ? '.' : ''
  return `${number < 0 ? '-' : ''}${'0'.repeat(Math.max(0, leading))}${digits}${point}${trailing}`
}

const countDecimals = (step: number) => String(step).split('.')[1]?.length ?? 0

const round = (number: number, step: number) => {
  const factor = 10 ** countDecimals(step)
  return Math.round(number * factor) / factor
}

/** What the form holds for a typed text. The step sets the precision. */
export const convertValue = (
  text: Text,
  keepZeros?: boolean,
  min?: number | null,
  max?: number | null,
  step?: number | null,
): string | null => {
  const typed = convertValueToNumber(text)
  if (typed === null) return null
  const precise = step ? round(typed, step) : typed
  const number = Math.min(Math.max(precise, min ?? -Infinity), max ?? Infinity)
  return keepZeros ? addZerosToKeeps(text ?? '', number) : String(number)
}

/** The text may go on: "-", "12." or "1.50". */
export const isDirtyValue = (text: Text) => {
  const typed = withPoint(text ?? '')
  return typed === '-' || typed.endsWith('.') || (typed.includes('.') && typed.endsWith('0'))
}

/** The text is the number already, so there is nothing to wait for. */
export const isSettled = (text: string, converted: string | null) => converted === text || converted === withPoint(text)
