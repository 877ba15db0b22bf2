/** Adds a choice, or takes it away. */
export const toggleValue = <Value>(values: readonly Value[], value: Value): Value[] => {
  const place = values.indexOf(value)
  return place < 0 ? [...values, value] : values.filter((_, index) => index !== place)
}
