/*
 * Keeps the state of the file list's screen: which editor is open, whether a picker is, and which
 * names were refused. The files themselves belong to the parent; picks and moves are computed from
 * the props and handed back through its callbacks. A derived map gives stored and local files
 * common positions, which moving relies on.
 */
import type { PickedFile } from '#/forms/filePickers'
import type { StoreConfig } from '#/store/useLocalStore'
import { addPickedFiles } from './addPickedFiles'
import { applyOrder, getOrderMap, moveFile } from './fileOrder'
import type { UploadFileListProps } from './UploadFileList'

type State = {
  /** Whose editor is open: that of a local file, or of a stored one. */
  selectedLocalEditId: string | null
  /**
   * Closing the editor clears both ids, whichever was set.
   */
  selectedUploadedEditId: string | null
  /** A picker is open. */
  loadingSelection: boolean
  /** The names that the last pick had to refuse. */
  invalidFiles: string[]
}

type Props = Required<
  Pick<UploadFileListProps, 'documentsToUpload' | 'documentsUploaded' | 'onDocumentsChange' | 'maxFilesCount'>
> &
  Pick<UploadFileListProps, 'onDocumentUploadedChange' | 'allowedMimeTypes' | 'defaultExtraData'>

type Actions = {
  onSetSelectedLocalEditId: (id: string) => void
  onSetSelectedUploadedEditId: (id: string) => void
  onCloseModalEdit: () => void
  onSetLoadingSelection: (isLoading: boolean) => void
  onAddFiles: (picked: PickedFile[]) => void
  onSetInvalidFiles: (names: string[]) => void
  onClearInvalidFiles: () => void
  onMoveFile: (id: string, direction: 'left' | 'right') => void
}

export const configUploadFileList: StoreConfig<State, Props, Actions, { orderMap: Map<string, number> }> = {
  getInitialState: () => ({
    selectedLocalEditId: null,
    selectedUploadedEditId: null,
    loadingSelection: false,
    invalidFiles: [],
  }),
  derivedState: {
    orderMap: {
      // The positions are derived from both lists, so a change in either has to renumber them.
      getDeps: ({ p }) => [p.documentsUploaded, p.documentsToUpload],
      get: ({ p }) => getOrderMap(p.documentsUploaded, p.documentsToUpload),
    },
  },
  actions: {
    onSetSelectedLocalEditId: ({ args: [selectedLocalEditId] }) => ({ selectedLocalEditId }),
    onSetSelectedUploadedEditId: ({ args: [selectedUploadedEditId] }) => ({ selectedUploadedEditId }),
    onCloseModalEdit: () => ({ selectedLocalEditId: null, selectedUploadedEditId: null }),
    onSetLoadingSelection: ({ args: [loadingSelection] }) => ({ loadingSelection }),
    onAddFiles: {
      // Phones prepare pictures for seconds after their gallery has closed: the other files may be edited by now.
      sideEffects: ({ p, a, args: [picked] }) => {
        // The room is what stored files leave free, and waiting files are not subtracted because
        // addPickedFiles counts them itself: with a maximum of 5 and 2 stored files, 3 local ones
        // fit, including those already waiting. The shown count does include both lists, so that
        // new files line up behind everything on the screen.
        const { files, refusedNames } = addPickedFiles(p.documentsToUpload, picked, {
          room: p.maxFilesCount - p.documentsUploaded.length,
          shownCount: p.documentsToUpload.length + p.documentsUploaded.length,
          allowedMimeTypes: p.allowedMimeTypes,
          defaultExtraData: p.defaultExtraData,
        })
        p.onDocumentsChange(files)
        // Set after each pick, even to an empty list, so names refused earlier don't linger.
        a.onSetInvalidFiles(refusedNames)
      },
    },
    onSetInvalidFiles: ({ args: [invalidFiles] }) => ({ invalidFiles }),
    onClearInvalidFiles: () => ({ invalidFiles: [] }),
    onMoveFile: {
      sideEffects: ({ p, ds: { orderMap }, args: [id, direction] }) => {
        // The two files that swap may lie in different lists, one stored and one local. The new
        // map therefore goes to both lists, each of which picks out its own ids; an empty list has
        // nothing to report.
        const moved = moveFile(orderMap, id, direction)
        if (p.documentsToUpload.length > 0) p.onDocumentsChange(applyOrder(p.documentsToUpload, moved))
        if (p.documentsUploaded.length > 0) p.onDocumentUploadedChange?.(applyOrder(p.documentsUploaded, moved))
      },
    },
  },
}
