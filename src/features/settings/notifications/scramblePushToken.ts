const wrapperStart = 'ExponentPushToken['

/** The character that many places further in the code table. There is none beyond the end of the token. */
const shift = (token: string, index: number, distance: number) =>
  String.fromCharCode(index < token.length ? token.charCodeAt(index) + distance : 0)

/** The form in which support reads a push token. It hides nothing: the whole token stands inside. */
export const scramblePushToken = (pushToken: string) => {
  const token = pushToken.replace(wrapperStart, '').replace(']', '')
  const start = [0, 1, 2, 3].map((index) => shift(token, index, index + 1))
  const end = [0, 1].map((index) => shift(token, index + 5, index + 1))
  return [...start, token, ...end].join('')
}
