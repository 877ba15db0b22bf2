import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'
import type { DocumentsValue } from '../DocumentsContext'
import { convertDocumentToUploaded, convertUploadedDocumentToInput } from '../documentExtraData'
import type { DocumentEntity, DocumentRecord, FileEdition, UploadedDocument } from '../documentRecords'

type State = { modalEditOpen: boolean; fileEdit: UploadedDocument | null }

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

const getInitialState = ({ document, entity }: Props): State => ({
  modalEditOpen: false,
  fileEdit: document ? convertDocumentToUploaded(document, entity) : null,
})

export const configDocumentMenuEdition: StoreConfig<State, Props, Actions> = {
  name: 'DocumentMenuEdition',
  getInitialState,
  onPropsChange: { getDeps: ({ document }) => [document], effects: ({ p }) => getInitialState(p) },
  actions: {
    onDeleteCurrentDocument: {
      getErrorMessage: () => translate('documents.errors.delete'),
      getSuccessMessage: () => translate('documents.success.delete'),
      getPromise: ({ p: { document, onDeleteDocument } }) => document && onDeleteDocument(document.id),
      sideEffects: ({ p }) => p.onClose(),
    },
    onEditCurrentDocument: {
      getErrorMessage: () => translate('documents.errors.edit'),
      getSuccessMessage: () => translate('documents.success.edit'),
      getPromise: ({ p: { document, entity, onEditDocument }, args: [edited] }) =>
        document && onEditDocument(document.id, convertUploadedDocumentToInput(document, edited, entity), entity.type),
      sideEffects: ({ p }) => p.onClose(),
    },
    onOpenModalEdit: () => ({ modalEditOpen: true }),
    onCloseModalEdit: () => ({ modalEditOpen: false }),
  },
}
