type Route = { name: string; params?: object }

const name = 'ScoutingShortlistFolders'
const getFolderId = (route: Route) => (route.params as { folderId?: string | null } | undefined)?.folderId ?? null

/** How many screens to close to be at a folder; null when it is to be opened on top. */
export const countScreensToFolder = (history: Route[], folderId: string | null): number | null => {
  const index = history.findIndex((route) => route.name === name && getFolderId(route) === folderId)
  if (index >= 0) return history.length - 1 - index
  if (folderId) return null
  // The top is the tab below the chain of opened folders.
  const below = history.findLastIndex((route) => route.name !== name || !getFolderId(route))
  return Math.max(history.length - 1 - below, 1)
}
