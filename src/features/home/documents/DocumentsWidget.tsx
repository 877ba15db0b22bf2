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
  const { documents } = store.state
  return (
    <DocumentsWidgetView
      {...props}
      documents={documents ?? []}
      onGetDocuments={store.actions.onGetDocuments}
      // What is there stays while it loads anew.
      loading={Boolean(store.loadingMap.onGetDocuments) && !documents}
      haveError={Boolean(store.errorMap.onGetDocuments)}
      onPressVisual={(document) => props.onNavigateVisuals([getDocumentVisual(document, dao)], 0)}
    />
  )
}
