/*
 * Holds the local state of the folder browser and loads the folder tree when it is first shown.
 * The loaded tree is not kept in this state, since the component reads it from the context.
 */
import type { ShortlistFoldersValue } from '#/club/shortlists/ShortlistFoldersContext'
import type { ShortlistFolder } from '#/club/shortlists/shortlistRecords'
import type { StoreConfig } from '#/store/useLocalStore'

type State = { searchValue: string; showSharingModal: boolean }
type Props = Pick<ShortlistFoldersValue, 'folders' | 'onGetFolders'>
type Actions = {
  /** Asks the service when there is no tree yet, or when forced. */
  onLazyGetFolders: (force?: boolean) => ShortlistFolder | null
  onSearchValueChange: (text: string) => void
  onSetShowSharingModal: (isOpen: boolean) => void
}

export const configScoutingShortlistListFolders: StoreConfig<State, Props, Actions> = {
  name: 'ScoutingShortlistListFolders',
  getInitialState: () => ({ searchValue: '', showSharingModal: false }),
  initialActionsMarkedLoading: ['onLazyGetFolders'],
  // onLazyGetFolders counts as loading from the start, which bridges the time until this deferred
  // call.
  onMountDeferred: ({ a }) => a.onLazyGetFolders(),
  actions: {
    onLazyGetFolders: {
      isErrorManaged: true,
      // An existing tree is returned without a request unless force is set; an undefined answer
      // becomes null.
      getPromise: async ({ p, args: [force] }) =>
        p.folders && !force ? p.folders : ((await p.onGetFolders()) ?? null),
    },
    onSearchValueChange: ({ args: [searchValue] }) => ({ searchValue }),
    onSetShowSharingModal: ({ args: [showSharingModal] }) => ({ showSharingModal }),
  },
}
