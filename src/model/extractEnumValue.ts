/** The name of the member with this wire value: texts and icons are filed under names. */
export const extractEnumValue = (
  table: Readonly<Record<string, string | null>> | null | undefined,
  value: string | null | undefined,
): string | undefined => (value && table ? Object.keys(table).find((name) => table[name] === value) : undefined)
