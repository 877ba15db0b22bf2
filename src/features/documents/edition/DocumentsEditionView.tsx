/*
 * Lays out the edition screen, with the list of files above and the close and upload buttons
 * below. It holds no state: what happens in the list goes to the callbacks in the props. What
 * depends on the entity, such as the extra fields and the default data, is worked out here and
 * handed to the list. Each card's footer is found by file id among the stored documents or the
 * queue.
 */
import { StyleSheet, View } from 'react-native'
import { DocumentListCardVisibility } from '#/club/documents/DocumentListCardVisibility'
import {
  convertLocalFileToInput,
  getDefaultFileExtraData,
  getDocumentEditionExtraDescriptor,
  getExtraFormChangeReducer,
} from '#/club/documents/documentExtraData'
import type {
  DocumentEntity,
  DocumentPlayer,
  DocumentRecord,
  FileEdition,
  LocalFile,
  UploadedDocument,
} from '#/club/documents/documentRecords'
import type { UploadProgressMap } from '#/club/documents/storage/StorageUploadContext'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { Button } from '#/ui/components/Button'
import { SafeArea } from '#/ui/components/SafeArea'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { UploadFileList } from './UploadFileList'

type Props = {
  entity: DocumentEntity
  users?: DocumentPlayer[]
  /**
   * The records as stored. documentsUploaded is their converted form for the cards, and may be
   * empty while this is not.
   */
  documents: DocumentRecord[]
  documentsUploaded: UploadedDocument[]
  documentsToUpload: LocalFile[]
  /**
   * Keyed by the id of the local file; an id that is missing counts as not uploaded.
   */
  uploadedSuccessMap: Record<string, boolean>
  uploadProgressMap: UploadProgressMap
  isLoadingUploaded: boolean
  isLoadingUplading: boolean
  /**
   * Keyed by the id of the stored file, for cards with an edit or a deletion running.
   */
  loadingUploadedMap: Record<string, boolean | undefined>
  onDocumentsChange: (files: LocalFile[]) => void
  onDocumentDataChange: (id: string, data: FileEdition) => void
  onUploadFiles: () => void
  onRetryUpload: (id: string) => void
  onEditUploadedDocument: (id: string, data: FileEdition) => void
  onDeleteUploadedDocument: (id: string) => void
  onClose: () => void
}

export const DocumentsEditionView = (props: Props) => {
  const { entity, users, documents, documentsToUpload, uploadedSuccessMap, isLoadingUplading } = props
  // The list passes nothing but an id, which may be that of a stored or of a local file, so both
  // places are searched.
  const renderVisibility = (id: string) => {
    const local = documentsToUpload.find((file) => file.id === id)
    // The stored record wins. A local file is converted to a document input, so its visibility can
    // be shown before it is sent. An id found in neither place gives undefined and so no footer.
    const document = documents.find((stored) => stored.id === id) ?? (local && convertLocalFileToInput(local, entity))
    return document && <DocumentListCardVisibility document={document} users={users} />
  }
  // Upload is disabled once each queued file has succeeded, and for an empty queue too, as every
  // is true of an empty array. With a and b queued and only a marked as uploaded, the button stays
  // active, so the rest can be sent with another press. Close is disabled during an upload.
  return (
    <SafeArea safeAreaBottom>
      <UploadFileList
        documentsUploaded={props.documentsUploaded}
        documentsToUpload={documentsToUpload}
        onDocumentsChange={props.onDocumentsChange}
        uploadProgressMap={props.uploadProgressMap}
        onDocumentToUploadDataChange={props.onDocumentDataChange}
        isUploading={isLoadingUplading}
        onDeleteUploadedDocument={props.onDeleteUploadedDocument}
        onDocumentUploadedDataChange={props.onEditUploadedDocument}
        isLoadingUploaded={props.isLoadingUploaded}
        loadingUploadedMap={props.loadingUploadedMap}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onRetryUploadError={props.onRetryUpload}
        getExtraDescriptors={(data) => getDocumentEditionExtraDescriptor(entity, data, users)}
        defaultExtraData={getDefaultFileExtraData(entity)}
        onExtraFormChangeReducer={getExtraFormChangeReducer}
        renderCardFooter={renderVisibility}
      />
      <View style={styles.buttons}>
        <Button flex={1} variant="outlined" disabled={isLoadingUplading} onPress={props.onClose}>
          {translate('close')}
        </Button>
        <Button
          flex={2}
          startIconName="upload"
          disabled={documentsToUpload.every(({ id }) => uploadedSuccessMap[id])}
          loading={isLoadingUplading}
          onPress={props.onUploadFiles}
        >
          {translate('document_upload.upload')}
        </Button>
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: THEME_SPACING_2, padding: VIEW_SPACING },
})
