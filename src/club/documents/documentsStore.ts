/*
 * Configures a store that holds paged document lists, each under a string key, and sends the
 * requests that load and change them. Loading writes a page into one list, whereas deleting and
 * editing go through all lists, because a document may be in several. An upload sends small
 * content inline or stores the file first; both ways end in onCreateDocument. Creating doesn't
 * touch the lists, so a new document appears there only through a later load.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { createDocument, deleteDocument, searchDocument, updateDocument } from '#/api/services/notes'
import { translate } from '#/i18n/toolkit'
import { FileType, Visibilities } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { DocumentList, DocumentQuery, DocumentsActions, DocumentsState, EditedDocument } from './DocumentsContext'
import { truncateFilename } from './documentHelpers'
import type { DocumentInput, DocumentRecord } from './documentRecords'
import type { StorageUploadValue } from './storage/StorageUploadContext'
import { UPLOAD_CHUNK_SIZE } from './storage/uploadToStorageWithChunks'

/**
 * Offsets, limits, the number of pages and the position after a deletion are all computed from
 * this size, so they have to share it.
 */
export const DOCUMENTS_PAGE_SIZE = 12

export type DocumentsProps = Pick<StorageUploadValue, 'onUploadFile' | 'onSetDocumentProgressState'> & {
  dao: APIClient
  accountSubscriptionId: string | null
  featureAccess: AppConfiguration
}

/**
 * True only if Player is the sole type. Together with another type it is an ordinary filter.
 */
const isForPlayersOnly = ({ fileTypes = [] }: DocumentQuery) =>
  fileTypes.length === 1 && fileTypes[0] === FileType.Player

/** A player's documents are of every type, and a game's files may be filed under either kind of game. */
const getSearchedTypes = (query: DocumentQuery, { feature }: AppConfiguration): FileType[] => {
  const { fileTypes = [], entityId } = query
  if (isForPlayersOnly(query)) return []
  // The second game type is added only to searches without an entity. With an entityId the
  // requested types are sent unchanged.
  return !entityId && fileTypes.includes(FileType.Game) && feature.gameV2
    ? [...fileTypes, FileType.GameV2Perf]
    : fileTypes
}

/**
 * Applies a change to each list and keeps the keys. An undefined entry is passed through
 * untouched.
 */
const changeLists = (
  { documentsMap }: DocumentsState,
  change: (list: DocumentList) => DocumentList,
): Partial<DocumentsState> => ({
  documentsMap: Object.fromEntries(Object.entries(documentsMap).map(([key, list]) => [key, list && change(list)])),
})

/** The others move up: where further pages remain, the last one is no longer full and has to be loaded anew. */
const removeFrom = (list: DocumentList, removedId: string) => {
  const documents = list.documents.filter(({ id }) => id !== removedId)
  const removedCount = list.documents.length - documents.length
  // Returning the same object leaves lists that never held the document unchanged.
  if (removedCount === 0) return list
  const isWhole = list.documents.length >= list.totalDocuments
  // The page is set back to the last full one, so that loading the next page fills the gap. With
  // 24 of 25 loaded, a deletion leaves 23, and floor(23 / 12) - 1 is 0: page 1 comes next. With
  // only 12 loaded, 11 remain and the result is -1, so page 0 is next. A list that was loaded
  // completely has no gap and keeps its page.
  return {
    ...list,
    documents,
    currentPage: isWhole ? list.currentPage : Math.floor(documents.length / DOCUMENTS_PAGE_SIZE) - 1,
    totalDocuments: list.totalDocuments - removedCount,
  }
}

/**
 * Only the address falls back to the stored one. The other listed fields are overwritten even when
 * the edited value is undefined, and fields not listed here survive from the record.
 */
const edit = (document: DocumentRecord, edited: EditedDocument): DocumentRecord => ({
  ...document,
  title: edited.title,
  visibility: edited.visibility,
  role: edited.role,
  userIds: edited.userIds,
  userIdsWithVisibility: edited.userIdsWithVisibility,
  url: edited.url ?? document.url,
  type: edited.type,
  linkedEntityId: edited.linkedEntityId,
  assignment: edited.assignment,
  context: edited.context,
})

/** Small files whose content is at hand come along with the request that creates the document. */
const getInlineContent = ({ file }: DocumentInput) =>
  file.base64 && file.size && file.size < UPLOAD_CHUNK_SIZE ? file.base64 : null

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configDocuments: StoreConfig<DocumentsState, DocumentsProps, DocumentsActions> = {
  name: 'Documents',
  getInitialState: () => ({ forceReloadUUID: null, documentsMap: {}, documentMapIds: [] }),
  getOwner: ({ accountSubscriptionId }) => [accountSubscriptionId],
  actions: {
    onGetDocuments: {
      ...common,
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (key) => key,
      // The caller may name another account; otherwise the one in the props is used.
      getPromise: ({ p, args: [, page, query, accountSubscriptionId] }) =>
        searchDocument<DocumentRecord>(p.dao, accountSubscriptionId ?? p.accountSubscriptionId, {
          userIds: query.userIds,
          types: getSearchedTypes(query, p.featureAccess),
          startDate: query.startDate,
          endDate: query.endDate,
          offset: (page ?? 0) * DOCUMENTS_PAGE_SIZE,
          limit: DOCUMENTS_PAGE_SIZE,
          linkedEntityId: query.entityId,
        }).catch((error) => {
          // An unknown list counts as an empty one. The effects then run as usual and store one
          // page with no documents, as count and total are both 0. Other errors reject.
          if (error instanceof NotFoundError) return { files: [], total: 0, count: 0 }
          throw error
        }),
      // Keeps what comes before the requested page and puts the answer behind it. Page 1 keeps the
      // first 12 documents, so loading it twice makes no duplicates, while page 0 replaces the
      // whole list. Pages after the requested one are dropped. A total of 25 with 12 in the answer
      // gives ceil(25 / 12) = 3 pages.
      effects: ({ s: { documentsMap, documentMapIds }, res: { files, total, count }, args: [key, page, query] }) => ({
        documentsMap: {
          ...documentsMap,
          [key]: {
            currentPage: page ?? 0,
            currentEntityId: query.entityId,
            currentUserId: (isForPlayersOnly(query) && query.userIds?.[0]) || null,
            documents: [
              ...(documentsMap[key]?.documents ?? []).slice(0, (page ?? 0) * DOCUMENTS_PAGE_SIZE),
              ...(files ?? []),
            ],
            totalPages: count === total ? 1 : Math.ceil(total / DOCUMENTS_PAGE_SIZE),
            totalDocuments: total,
          },
        },
        documentMapIds: documentMapIds.includes(key) ? documentMapIds : [...documentMapIds, key],
      }),
    },

    onDeleteDocument: {
      ...common,
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (id) => id,
      getPromise: ({ p: { dao, accountSubscriptionId }, args: [id] }) => deleteDocument(dao, accountSubscriptionId, id),
      // Effects use the answer of a request, so the document leaves the lists only after the back
      // end has deleted it.
      effects: ({ s, args: [id] }) => changeLists(s, (list) => removeFrom(list, id)),
    },

    onEditDocument: {
      ...common,
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (id) => id,
      // For calendar events the list of users is left out of the request altogether: spreading
      // false adds no key. The title is cut to the permitted length before it is sent.
      getPromise: ({ p: { dao, accountSubscriptionId }, args: [id, document, fileType] }) => {
        const { userIdsWithVisibility, ...details } = document
        return updateDocument(dao, accountSubscriptionId, id, {
          ...details,
          ...(fileType !== FileType.CalendarEvent && { userIdsWithVisibility }),
          title: truncateFilename(document.title),
        })
      },
      effects: ({ s, args: [id, edited] }) =>
        changeLists(s, (list) => ({
          ...list,
          documents: list.documents.map((document) => (document.id === id ? edit(document, edited) : document)),
        })),
    },

    onUploadDocument: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('documents.errors.upload'),
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: ({ uid }) => uid,
      getPromise: async ({ p, a, args: [input, type, context] }) => {
        // Another one may be open when the file has arrived.
        const { accountSubscriptionId } = p
        // The uid identifies this upload for the promise and for its progress, and isn't part of
        // the created document.
        const { uid, file, visibility, userIdsWithVisibility, assignment, entityId } = input
        const title = truncateFilename(input.title)
        // These details are common to both ways of uploading. A visibility excludes a role, so the
        // role is sent as null when there is one.
        const details = {
          title,
          visibility,
          userIdsWithVisibility,
          assignment,
          type,
          context,
          role: visibility ? null : input.role,
        }
        // Stays undefined if the input has no list of users. The inline way sends an empty array
        // instead.
        const userIds = userIdsWithVisibility?.map(({ userId }) => userId)
        // Null if the content isn't at hand, the size is unknown or 0, or the file reaches the
        // chunk size. The file then goes to the storage first.
        const fileContent = getInlineContent(input)
        if (fileContent) {
          // This way doesn't pass through onUploadFile, so it reports its progress itself: pending
          // before the request and done after it.
          p.onSetDocumentProgressState(uid, 'pending', null)
          const document = {
            ...details,
            userIds: userIds ?? [],
            input: { fileContent, name: title, mimeType: file.mimeType ?? '' },
            linkedEntityId: entityId,
          }
          // The account from the start of the upload is passed on explicitly, since
          // onCreateDocument would otherwise take the one in its own props.
          const created = await a.onCreateDocument(document, accountSubscriptionId)
          p.onSetDocumentProgressState(uid, 'done', null)
          return created as DocumentRecord
        }
        const stored = await p.onUploadFile(file, {
          visibility: Visibilities.Authenticated,
          ownershipInformation: { accountSubscriptionId },
        })
        // An upload without a result is turned into an error, so no document is created without a
        // stored file, and the error state is reported.
        if (!stored) throw new Error('The upload has ended')
        const document = { ...details, userIds, url: stored.url, linkedEntityId: entityId }
        const created = await a.onCreateDocument(document, accountSubscriptionId)
        return created as DocumentRecord
      },
      // Covers both ways of uploading, including a failure of the creation after the file has been
      // stored.
      errorSideEffects: ({ p, args: [{ uid }] }) => p.onSetDocumentProgressState(uid, 'error', null),
    },

    onCreateDocument: {
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      // The default replaces only undefined. A null account passed by an upload stays null.
      getPromise: ({ p, args: [document, accountSubscriptionId = p.accountSubscriptionId] }) =>
        createDocument<DocumentRecord>(p.dao, accountSubscriptionId, document),
    },

    onSetForceReloadUUID: ({ args: [forceReloadUUID] }) => ({ forceReloadUUID }),

    // The key leaves the map and the list of ids together, because onGetDocuments adds it to both.
    // Clearing an unknown key changes no entries.
    onClearDocuments: ({ s: { documentsMap, documentMapIds }, args: [key] }) => {
      const { [key]: _cleared, ...others } = documentsMap
      return { documentsMap: others, documentMapIds: documentMapIds.filter((id) => id !== key) }
    },
  },
}
