/*
 * Keeps the document of the menu and runs its deletion and edition. The state follows the document
 * prop except when that is undefined, and the actions read the state, so a request still finds its
 * document after the list has dropped it. The requests themselves come from the props.
 */
import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'
import type { DocumentsValue } from '../DocumentsContext'
import { convertDocumentToUploaded, convertUploadedDocumentToInput } from '../documentExtraData'
import type { DocumentEntity, DocumentRecord, FileEdition, UploadedDocument } from '../documentRecords'

type State = {
  modalEditOpen: boolean
  /**
   * The document in the form the edit dialog takes; null without a document, and the dialog isn't
   * mounted then.
   */
  fileEdit: UploadedDocument | null
  /** As the list held it last. */
  document: DocumentRecord | undefined
}

type Props = Pick<DocumentsValue, 'onDeleteDocument' | 'onEditDocument'> & {
  onClose: () => void
  document: DocumentRecord | undefined
  entity: DocumentEntity
}

type Actions = {
  onDeleteCurrentDocument: () => void
  onEditCurrentDocument: (edited: FileEdition) => void
  onOpenModalEdit: () => void
  onCloseModalEdit: () => void
}

/**
 * Serves for the start and for each new record, so that document and fileEdit change together.
 */
const getInitialState = ({ document, entity }: Props): State => ({
  modalEditOpen: false,
  document,
  fileEdit: document ? convertDocumentToUploaded(document, entity) : null,
})

export const configDocumentMenuEdition: StoreConfig<State, Props, Actions> = {
  name: 'DocumentMenuEdition',
  getInitialState,
  onPropsChange: {
    // With the editor open on 'plan', a new record with that id renews fileEdit and leaves it
    // open, while 'menu' closes it. An undefined document yields no change at all.
    getDeps: ({ document }) => [document],
    // Each answer brings new records, and one that begins the list anew may leave this one to a later page.
    effects: ({ s, p }) =>
      p.document && { ...getInitialState(p), modalEditOpen: s.modalEditOpen && p.document.id === s.document?.id },
  },
  actions: {
    onDeleteCurrentDocument: {
      // A function, so the text is translated when it is needed and not when the module loads.
      getErrorMessage: () => translate('documents.errors.delete'),
      getSuccessMessage: () => translate('documents.success.delete'),
      getPromise: ({ s: { document }, p: { onDeleteDocument } }) => document && onDeleteDocument(document.id),
      sideEffects: ({ p }) => p.onClose(),
    },
    onEditCurrentDocument: {
      getErrorMessage: () => translate('documents.errors.edit'),
      getSuccessMessage: () => translate('documents.success.edit'),
      // The record, the edits and the entity are merged into one input first. Without a document
      // in the state no request is made.
      getPromise: ({ s: { document }, p: { entity, onEditDocument }, args: [edited] }) =>
        document && onEditDocument(document.id, convertUploadedDocumentToInput(document, edited, entity), entity.type),
      sideEffects: ({ p }) => p.onClose(),
    },
    onOpenModalEdit: () => ({ modalEditOpen: true }),
    onCloseModalEdit: () => ({ modalEditOpen: false }),
  },
}
