/*
 * Loads a short list of documents for the connected user and keeps it as the widget's whole state.
 * Mounting starts the single action, whose result replaces the list, and the view calls the same
 * action to reload.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { searchDocument } from '#/api/services/notes'
import type { DocumentRecord } from '#/club/documents/documentRecords'
import type { StoreConfig } from '#/store/useLocalStore'

export const SHOWN_DOCUMENTS = 5

type DocumentsWidgetState = { documents: DocumentRecord[] }
type DocumentsWidgetProps = { dao: APIClient; accountSubscriptionId: string | null; connectedUserId: string | null }
export type DocumentsWidgetActions = { onGetDocuments: () => DocumentRecord[] }

const loadDocuments = async ({ dao, accountSubscriptionId, connectedUserId }: DocumentsWidgetProps) => {
  const search = {
    userIds: connectedUserId ? [connectedUserId] : [],
    types: [],
    offset: 0,
    // One more than is shown tells whether there are more.
    limit: SHOWN_DOCUMENTS + 1,
  }
  // The await has to stay inside the try, or a rejected search would bypass the catch.
  try {
    const { files } = await searchDocument<DocumentRecord>(dao, accountSubscriptionId, search)
    return files ?? []
  } catch (error) {
    // Not found counts as having no documents, so the list is empty; other errors go on to the
    // store.
    if (error instanceof NotFoundError) return []
    throw error
  }
}

export const actionsDocumentsWidget: StoreConfig<DocumentsWidgetState, DocumentsWidgetProps, DocumentsWidgetActions> = {
  name: 'DocumentsWidget',
  // The load is marked as running from the start, since this empty list would otherwise look like
  // a finished search without results.
  getInitialState: () => ({ documents: [] }),
  initialActionsMarkedLoading: ['onGetDocuments'],
  onMount: ({ a }) => a.onGetDocuments(),
  actions: {
    onGetDocuments: {
      isErrorManaged: true,
      getPromise: ({ p }) => loadDocuments(p),
      effects: ({ res }) => ({ documents: res }),
    },
  },
}
