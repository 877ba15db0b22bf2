/**
 * Fills the given array in place and returns that same array.
 */
export const getRandomValues = <Values extends Uint8Array<ArrayBuffer>>(values: Values) =>
  crypto.getRandomValues(values)
