/** The choice that stands for a locale: the same one, or the first of its language. */
export const getPreferenceCurrentLocale = <Option extends { value: string }>(
  locale: string | null | undefined,
  options: readonly Option[],
): Option | undefined => {
  const wanted = locale?.toLowerCase().replace('_', '-')
  if (!wanted) return undefined
  const [language] = wanted.split('-')
  return (
    options.find(({ value }) => value.toLowerCase() === wanted) ??
    (language ? options.find(({ value }) => value.toLowerCase().startsWith(language)) : undefined)
  )
}
