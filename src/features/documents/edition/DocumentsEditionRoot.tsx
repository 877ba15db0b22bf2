/*
 * Connects the document edition screen to its data: the route params name the entity, the
 * documents context supplies its stored files and the calls that change them, and a local store
 * keeps the files waiting to be sent. The upload call is wrapped before the store gets it, so that
 * an upload ending after the screen was left still marks the documents for a reload. The close
 * button and the store's onDone share one way out.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useDocuments } from '#/club/documents/DocumentsContext'
import { convertDocumentsToUploaded } from '#/club/documents/documentExtraData'
import { getDocumentMapKey } from '#/club/documents/documentHelpers'
import type { DocumentEntity, DocumentPlayer, DocumentRecord } from '#/club/documents/documentRecords'
import { useIsPicking } from '#/forms/picking'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { useIsThere } from '#/forms/useIsThere'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { useCloseScreen } from '#/navigation/useCloseScreen'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useLocalStore } from '#/store/useLocalStore'
import { DocumentsEditionView } from './DocumentsEditionView'
import { actionsDocumentsEdition } from './documentsEditionStore'

/**
 * One shared array, since a new [] in the selector would be a different reference on each call and
 * look like a change.
 */
const noDocuments: DocumentRecord[] = []

type Params = { entity: DocumentEntity; users?: DocumentPlayer[]; disabledUploaded?: boolean }

/** Adds files to an entity and edits those that it has. */
export const DocumentsEditionRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'DocumentsEdition'>>()
  const { entity, users, disabledUploaded = false } = params as Params
  const { onSetReloadDocuments } = useNavigatorContext()
  const { documents, uploadProgressMap, isLoadingDocuments, ...changes } = useDocuments((context) => ({
    documents: context.documentsMap[getDocumentMapKey(entity)]?.documents ?? noDocuments,
    uploadProgressMap: context.uploadProgressMap,
    isLoadingDocuments: Boolean(context.loadingMap.onGetDocuments),
    onUploadDocument: context.onUploadDocument,
    onDeleteDocument: context.onDeleteDocument,
    onEditDocument: context.onEditDocument,
    onSetForceReloadUUID: context.onSetForceReloadUUID,
  }))
  const leave = useCloseScreen()
  const isThere = useIsThere()
  const isPicking = useIsPicking()
  const upload: typeof changes.onUploadDocument = async (...args) => {
    const document = await changes.onUploadDocument(...args)
    // Asked after the await, so it tells whether the screen is there when the upload ends, not
    // when it began. An upload that yields no document marks nothing for a reload.
    if (document && !isThere()) {
      // Whoever left meanwhile finds the file in the lists and in what counts files, too.
      const now = new Date().toISOString()
      onSetReloadDocuments(now)
      changes.onSetForceReloadUUID(now)
    }
    return document
  }
  // onUploadDocument has to come after the spread, so that the wrapper replaces the context's own
  // function.
  const { state, actions, loadingMap, loadingParallelMap } = useLocalStore(actionsDocumentsEdition, {
    ...changes,
    onUploadDocument: upload,
    onSetReloadDocuments,
    entity,
    documents,
    isPicking,
    onDone: leave,
  })
  const { documentsToUpload, uploadedSuccessMap } = state
  // Holds while files are being picked or a queued file has no success yet: with a and b queued
  // and only a uploaded, b is enough. An empty queue does not count.
  useAskBeforeLeaving(isPicking || documentsToUpload.some(({ id }) => !uploadedSuccessMap[id]))
  // With disabledUploaded the stored files get no cards, but documents is still passed whole, as
  // the view looks up visibility in it.
  return (
    <ScreenWrapper>
      <DocumentsEditionView
        entity={entity}
        users={users}
        documents={documents}
        documentsUploaded={disabledUploaded ? [] : convertDocumentsToUploaded(documents, entity)}
        documentsToUpload={documentsToUpload}
        uploadedSuccessMap={uploadedSuccessMap}
        uploadProgressMap={uploadProgressMap}
        isLoadingUploaded={!disabledUploaded && isLoadingDocuments}
        isLoadingUplading={Boolean(loadingMap.onUploadFiles || loadingMap.onUploadFile || loadingMap.onRetryUpload)}
        loadingUploadedMap={{
          ...loadingParallelMap.onDeleteUploadedDocument,
          ...loadingParallelMap.onEditUploadedDocument,
        }}
        onClose={leave}
        {...actions}
      />
    </ScreenWrapper>
  )
}
