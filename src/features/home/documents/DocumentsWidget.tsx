/*
 * Connects the session and the documents store to the view. The API client and the two ids from
 * the session become the store's props, and the store's list, loading flag and error flag go down
 * as plain values. A press on a preview is turned here into a gallery of one visual.
 */
import { getDocumentVisual } from '#/club/documents/documentHelpers'
import type { DocumentRecord } from '#/club/documents/documentRecords'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { DocumentsWidgetView } from './DocumentsWidgetView'
import { actionsDocumentsWidget } from './documentsWidgetStore'

export type DocumentsWidgetProps = {
  onNavigateVisuals: (visuals: GalleryVisual[], initialIndex: number) => void
  /** Opens what a document belongs to. */
  onPressEntity: (document: DocumentRecord) => void
  onNavigateToDocuments: () => void
}

/** The newest documents that the staff share with a player. */
export const DocumentsWidget = (props: DocumentsWidgetProps) => {
  const { dao, accountSubscriptionId, connectedUserId } = useSdk()
  const store = useLocalStore(actionsDocumentsWidget, { dao, accountSubscriptionId, connectedUserId })
  // The caller's props are spread first, so the values set after them win over a prop of the same
  // name.
  return (
    <DocumentsWidgetView
      {...props}
      documents={store.state.documents}
      onGetDocuments={store.actions.onGetDocuments}
      loading={Boolean(store.loadingMap.onGetDocuments)}
      haveError={Boolean(store.errorMap.onGetDocuments)}
      onPressVisual={(document) => props.onNavigateVisuals([getDocumentVisual(document)], 0)}
    />
  )
}
