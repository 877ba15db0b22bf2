/**
 * For the action by which a screen deletes what it shows, and closes. Its request tells the lists. The screen hears
 * that too, and must not look for what is gone: `isDeleted` is set from the start.
 */
export const deletion = {
  rejectPromiseOnError: true,
  preEffects: () => ({ isDeleted: true }),
  errorEffects: () => ({ isDeleted: false }),
  sideEffects: ({ p }: { p: { onGoBack: () => void } }) => p.onGoBack(),
}
