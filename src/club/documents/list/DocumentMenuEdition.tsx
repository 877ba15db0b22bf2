/*
 * Joins the action sheet of one document with the dialog that edits it. The delete and edit
 * functions come from the documents context, pass as props into a local store and are called
 * there. The sheet and the dialog only start that store's actions and show its loading flags.
 */
import { translate } from '#/i18n/toolkit'
import { useLocalStore } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { SlideActions } from '#/ui/components/SlideActions'
import { kvColor } from '#/ui/theme/kvColor'
import { useDocuments } from '../DocumentsContext'
import { getDocumentEditionExtraDescriptor, getExtraFormChangeReducer } from '../documentExtraData'
import type { DocumentEntity, DocumentPlayer, DocumentRecord } from '../documentRecords'
import { UploadFileEditModal } from '../UploadFileEditModal'
import { configDocumentMenuEdition } from './documentMenuStore'

type Props = {
  isOpen: boolean
  onClose: () => void
  /**
   * Undefined before a menu was opened, and when the list no longer holds the document.
   */
  document: DocumentRecord | undefined
  entity: DocumentEntity
  users?: DocumentPlayer[]
}

/** What can be done with one document. */
export const DocumentMenuEdition = ({ isOpen, onClose, document, entity, users }: Props) => {
  const { onDeleteDocument, onEditDocument } = useDocuments((context) => ({
    onDeleteDocument: context.onDeleteDocument,
    onEditDocument: context.onEditDocument,
  }))
  // onClose goes in as well, because the store's delete and edit actions call it in their side
  // effects.
  const { state, actions, loadingMap } = useLocalStore(configDocumentMenuEdition, {
    onClose,
    document,
    entity,
    onDeleteDocument,
    onEditDocument,
  })
  // The question carries the document's title. An empty title counts as missing too, because of
  // ||, and the translated warning takes its place.
  const confirmDeletion = () =>
    askToDelete({
      title: document?.title || translate('warning'),
      message: translate('documents.delete_confirmation'),
      // Pressing the option only asks; the request starts from this callback.
      onDelete: () => actions.onDeleteCurrentDocument(),
    })
  // The dialog is mounted whenever the store has a file to edit, and modalEditOpen alone opens and
  // closes it. Its extra fields depend on the entity, on the data entered so far and on the users.
  return (
    <>
      <SlideActions
        isOpen={isOpen}
        onClose={onClose}
        options={[
          {
            id: 'edit',
            text: translate('edit'),
            iconName: 'pencil-outline',
            loading: loadingMap.onEditCurrentDocument,
            action: actions.onOpenModalEdit,
          },
          {
            id: 'delete',
            text: translate('delete'),
            iconName: 'delete-outline',
            color: kvColor.red.main,
            disabledCloseOnPress: true,
            loading: loadingMap.onDeleteCurrentDocument,
            action: confirmDeletion,
          },
        ]}
      />
      {state.fileEdit && (
        <UploadFileEditModal
          isOpen={state.modalEditOpen}
          onCloseModal={actions.onCloseModalEdit}
          document={state.fileEdit}
          loading={loadingMap.onEditCurrentDocument}
          onDone={actions.onEditCurrentDocument}
          getExtraDescriptors={(data) => getDocumentEditionExtraDescriptor(entity, data, users)}
          onExtraFormChangeReducer={getExtraFormChangeReducer}
        />
      )}
    </>
  )
}
