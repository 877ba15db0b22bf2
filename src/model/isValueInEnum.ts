/** Whether a text, often a stored one, is a wire value of the table. */
export const isValueInEnum = <Value extends string>(
  table: Readonly<Record<string, Value | null>> | null | undefined,
  value: string | null | undefined,
): value is Value =>
  Boolean(value) &&
  typeof table === 'object' &&
  table !== null &&
  Object.values<string | null>(table).includes(value ?? null)
