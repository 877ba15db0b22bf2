import { getRandomValues } from '#/platform/randomValues'

const letters = 'abcdefghijklmnopqrstuvwxyz'
const digits = '0123456789'
const specialCharacters = '!@#$%^&*()_+{}:<>?|[];,~'
const byteCount = 256

/** Every number below the limit is as likely as the others: bytes that would favour the low ones are drawn again. */
const drawBelow = (limit: number): number => {
  const [byte] = getRandomValues(new Uint8Array(1))
  return byte < byteCount - (byteCount % limit) ? byte % limit : drawBelow(limit)
}

const draw = (characters: string) => characters[drawBelow(characters.length)]

const shuffle = (characters: string[]) => {
  const left = [...characters]
  return characters.map(() => left.splice(drawBelow(left.length), 1)[0])
}

/** Nine characters that meet every rule for passwords. */
export const generatePassword = () =>
  shuffle([
    ...Array.from({ length: 6 }, () => draw(letters)),
    draw(letters).toUpperCase(),
    draw(digits),
    draw(specialCharacters),
  ]).join('')
