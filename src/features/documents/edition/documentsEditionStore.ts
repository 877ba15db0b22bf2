/*
 * Holds the local files of the edition screen, turns them into documents and decides when the
 * screen may close. Uploading all files and retrying one both go through onUploadFile, which
 * records each created id in uploadedSuccessMap; that map keeps a file from being sent again by
 * the next upload of all. Once such a run ends, finish compares the map with the list. Stored
 * documents are edited and deleted directly, and what has changed is announced to the lists when
 * the screen unmounts.
 */
import type { DocumentsValue } from '#/club/documents/DocumentsContext'
import { convertLocalFileToInput, convertUploadedDocumentToInput } from '#/club/documents/documentExtraData'
import type { DocumentEntity, DocumentRecord, FileEdition, LocalFile } from '#/club/documents/documentRecords'
import { translate } from '#/i18n/toolkit'
import type { NavigatorActions } from '#/navigation/navigatorStore'
import { type BoundActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

type State = {
  documentsToUpload: LocalFile[]
  /** Local files whose document is created. */
  uploadedSuccessMap: Record<string, boolean>
  /** Something was created, edited or deleted here. */
  haveChanged: boolean
}

type Props = Pick<DocumentsValue, 'onUploadDocument' | 'onDeleteDocument' | 'onEditDocument' | 'onSetForceReloadUUID'> &
  Pick<BoundActions<NavigatorActions>, 'onSetReloadDocuments'> & {
    entity: DocumentEntity
    documents: DocumentRecord[]
    /** Further files are on their way from a picker. */
    isPicking: boolean
    /** Leaves the screen. */
    onDone: () => void
  }

type Actions = {
  onDocumentsChange: (files: LocalFile[]) => void
  onDocumentDataChange: (id: string, data: FileEdition | null | undefined) => void
  /** Whether the document is created. */
  onUploadFile: (file: LocalFile) => boolean
  onUploadFiles: () => void
  onRetryUpload: (id: string) => void
  onEditUploadedDocument: (id: string, data: FileEdition | null | undefined) => void
  onDeleteUploadedDocument: (id: string) => void
}

const now = () => new Date().toISOString()

/** The screen closes once every file is created, and none is on its way from a picker. */
const finish = ({ documentsToUpload, uploadedSuccessMap }: State, { isPicking, onDone }: Props) => {
  // With an empty list every holds, so an upload without any local file leaves the screen at once,
  // unless a picker is still open.
  if (!isPicking && documentsToUpload.every(({ id }) => uploadedSuccessMap[id])) onDone()
}

export const actionsDocumentsEdition: StoreConfig<State, Props, Actions> = {
  name: 'DocumentsEdition',
  getInitialState: () => ({
    documentsToUpload: [],
    uploadedSuccessMap: {},
    haveChanged: false,
  }),
  onUnmount: ({ s: { haveChanged, uploadedSuccessMap }, p }) => {
    // A created file sets haveChanged too, so uploads trigger both signals, while edits and
    // deletions trigger this one alone.
    if (haveChanged) p.onSetReloadDocuments(now())
    // Whether or not the other files came through: who doesn't find a file sends it twice.
    if (Object.keys(uploadedSuccessMap).length > 0) p.onSetForceReloadUUID(now())
  },
  actions: {
    // Replaces the whole list, so callers pass the files to keep along with the new ones. The
    // success map is left alone, and an id already created still counts as done.
    onDocumentsChange: ({ args: [documentsToUpload] }) => ({ documentsToUpload }),

    onDocumentDataChange: ({ s: { documentsToUpload }, args: [editedId, data] }) => {
      if (!data) return null
      // The name lies on the file itself, everything else in extraData, which is replaced as a
      // whole and not merged.
      const { name, ...extraData } = data
      return {
        documentsToUpload: documentsToUpload.map((file) =>
          file.id === editedId ? { ...file, name, extraData } : file,
        ),
      }
    },

    onUploadFile: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // The file's id tells parallel uploads apart.
      getPromiseId: ({ id }) => id,
      // A failure becomes false instead of a rejection. Otherwise the Promise.all in onUploadFiles
      // would reject at the first failed file without waiting for the others.
      getPromise: ({ p: { entity, onUploadDocument }, args: [file] }) =>
        onUploadDocument(convertLocalFileToInput(file, entity), entity.type, entity.context).then(
          // None for an upload that another one replaced, or that outlived its account.
          (document) => Boolean(document),
          () => false,
        ),
      // The map is copied from the current state with one id added, so files that were created in
      // the meantime keep their entries. A failed upload changes nothing and stays open for
      // another try.
      effects: ({ s: { uploadedSuccessMap }, res: isCreated, args: [{ id }] }) =>
        isCreated ? { uploadedSuccessMap: { ...uploadedSuccessMap, [id]: true }, haveChanged: true } : null,
    },

    onUploadFiles: {
      // Sends just the files that aren't created yet. With a failed and b created, a second call
      // uploads a alone.
      getPromise: ({ s: { documentsToUpload, uploadedSuccessMap }, a }) =>
        Promise.all(documentsToUpload.filter(({ id }) => !uploadedSuccessMap[id]).map((file) => a.onUploadFile(file))),
      // Runs after all uploads have settled; a failed file is missing from the map and so keeps
      // the screen open.
      sideEffects: ({ s, p }) => finish(s, p),
    },

    onRetryUpload: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (id) => id,
      getPromise: ({ s, a, args: [retriedId] }) => {
        // The file may have left the list since it failed. Then nothing is sent, and finish still
        // looks at the files that remain.
        const file = s.documentsToUpload.find(({ id }) => id === retriedId)
        return file && a.onUploadFile(file)
      },
      sideEffects: ({ s, p }) => finish(s, p),
    },

    onEditUploadedDocument: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (id) => id,
      getErrorMessage: () => translate('documents.errors.edit'),
      getSuccessMessage: () => translate('documents.success.edit'),
      getPromise: async ({ p: { documents, entity, onEditDocument }, args: [editedId, data] }) => {
        const document = documents.find(({ id }) => id === editedId)
        // Without a record or data there is nothing to convert, so the action fails before
        // onEditDocument is called.
        if (!document || !data) throw new Error('Document not found')
        await onEditDocument(editedId, convertUploadedDocumentToInput(document, data, entity), entity.type)
      },
      effects: () => ({ haveChanged: true }),
    },

    onDeleteUploadedDocument: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (id) => id,
      getErrorMessage: () => translate('documents.errors.delete'),
      getPromise: ({ p, args: [id] }) => p.onDeleteDocument(id),
      effects: () => ({ haveChanged: true }),
    },
  },
}
