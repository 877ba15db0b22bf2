// A session starts in a chain of actions, each of which starts the next one. When a sign-out or a reload overtakes it,
// what is still on its way belongs to nobody.
let session = 0

export const endRunningChain = () => {
  session += 1
}

/** Returns a test of whether the session is still the same as now. */
export const followSession = () => {
  const begun = session
  return () => session === begun
}

/** Gives nothing, and no failure either, once the session is over. */
export const withinSession = async <Result>(
  work: (isCurrent: () => boolean) => Result | Promise<Result>,
): Promise<Result | undefined> => {
  const isCurrent = followSession()
  try {
    const result = await work(isCurrent)
    return isCurrent() ? result : undefined
  } catch (error) {
    if (isCurrent()) throw error
    return undefined
  }
}
