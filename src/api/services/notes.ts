/*
 * Covers an account's notes and files, the media centre, consents and the signing of envelopes.
 * The functions take the client first, then ids and payload, name these for an operation and
 * return its promise. Two choices are made on the way: a file search goes to the account's files
 * or to the user's own, and a signature link opens for viewing unless an action is given. The
 * operations for consents and envelopes are declared here, while the others are imported.
 */
import type { APIClient } from '#/api/APIClient'
import { type Id, operation } from '#/api/operation'
import {
  addDocumentView,
  createFiles,
  createNote,
  deleteFiles,
  deleteNote,
  getCategoryDocument,
  getCategoryDocuments,
  getCategoryImportantDocuments,
  getCategoryLastAddedDocuments,
  getCategoryLastViewedDocuments,
  getCategoryMostViewedDocuments,
  getMainDocumentCategory,
  getNote,
  pinOrUnpinNote,
  searchFiles,
  searchFilesPlayer,
  searchNotes,
  searchTags,
  unlinkUserFromFile,
  updateFile,
  updateNote,
  updateNoteSharing,
} from '#/api/operations'
import {
  type Assignment,
  ESignatureProcedureEmbeddedViewAction,
  type ESignatureProcedureStatus,
  type FileContext,
  type FileRole,
  type FileType,
  type SharingRole,
  type VisibilityCalendarEventFile,
} from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/**
 * Paging goes by note and not by number. The first request has a `dateRange` and a null `refId`;
 * if its last note is 'n20', the next one has `refId` 'n20'. Both keys are required, so the unused
 * one is sent as null.
 */
export type NotesSearch = {
  /** Given for the first page; the following ones continue after the note `refId`. */
  dateRange: { endDate: string } | null
  refId: string | null
  limit: number
  tags?: string[]
  onlyPinned?: boolean
  owners?: string[] | null
  includeSharedNotes?: boolean
  link?: unknown
}
/**
 * Both lists are required, so sharing with users alone still means sending `groups` as an empty
 * list.
 */
export type SharingInput = {
  users: { userId: string; role: SharingRole }[]
  groups: { groupId: string; role: SharingRole }[]
}

/**
 * The same payload serves both searches behind searchDocument, so the caller need not know which
 * one runs. `offset` and `limit` have no default here.
 */
export type FileSearch = {
  userIds?: string[]
  types?: FileType[]
  startDate?: string | null
  endDate?: string | null
  offset: number
  limit: number
  linkedEntityId?: string | null
}
export type FileDetails = {
  title: string
  type?: FileType
  context?: FileContext
  role?: FileRole | null
  visibility?: VisibilityCalendarEventFile | null
  assignment?: Assignment | null
  userIds?: string[]
  userIdsWithVisibility?: { userId: string; canSee: boolean }[]
  linkedEntityId?: string | null
}
export type FileInput = FileDetails & {
  /** Where the file is stored, unless it is small enough to come along in base64. */
  url?: string
  /**
   * Takes the place of `url` for a small file. The compiler accepts a FileInput with neither, so
   * the caller has to see that one of them is given.
   */
  input?: { fileContent: string; name: string; mimeType: string }
}
export type StoredFile = FileDetails & {
  id: string
  url?: Maybe<string>
  mimeType?: Maybe<string>
  date?: string
  additionalData?: unknown
}
/**
 * `File` is a type parameter here and in the functions below, not the browser's File class.
 */
export type FoundFiles<File> = { files: File[]; total: number; count: number }

export type MediaDocument = {
  id: string
  title?: string
  file?: string | null
  fileMimeType?: string | null
  illustration?: string | null
  desc?: string | null
  createdAt?: string
  author?: string | null
  views?: number
  duration?: string | null
}
export type MediaDocuments = { documents: MediaDocument[] }
/**
 * Categories nest to any depth, and `children` may be missing, so code that walks the tree has to
 * be ready for undefined at each level.
 */
export type MediaCategory = { id: string; label?: string; image?: string | null; children?: MediaCategory[] }

export type Consent = {
  id: string
  title?: string
  markdown?: string
  acceptedAt?: string | null
  checkboxes?: { markdown: string }[] | null
}
export type SignatureProcedure = { id: string; subject?: string; createdAt: string; status: ESignatureProcedureStatus }
export type SignatureProcedures = {
  eSignatureProcedures: SignatureProcedure[]
  totalPages: number
  totalElements: number
  page: number
}

const listConsents = operation('getUserConsents', 'GET', '/product/consent', { query: ['locale', 'withAccepted'] })
/**
 * `body: false` declares a POST without a body. The consent's id in the path is all that
 * acceptUserConsent passes.
 */
const acceptConsent = operation('acceptUserConsent', 'POST', '/product/consent/{consentId}/accept', { body: false })
/**
 * These three become query parameters. Page 2 with offset 20 asks for the envelopes 21 to 40,
 * since the offset is a size and not a starting point.
 */
const listEnvelopes = operation('getMySignatureProcedures', 'GET', '/sign/envelopes', {
  query: ['page', 'signed', 'offset'],
})
/**
 * A POST that asks for a link to open, and the only operation declared here with `outdatesAnswers`
 * set to false. Its payload names the user, the callback address and the action.
 * getESignatureProcedureLink fills in View when no action is given, so a caller that wants another
 * action has to name it.
 */
const createEnvelopeView = operation(
  'getESignatureProcedureLink',
  'POST',
  '/sign/envelopes/{envelopeId}/views/recipient',
  { outdatesAnswers: false },
)

export const onGetNoteList = <Note = unknown>(dao: APIClient, accountSubscriptionId: Id, payload: NotesSearch) =>
  searchNotes<{ notes: Note[] }>(dao, { accountSubscriptionId, payload })

export const onGetNote = <Note = unknown>(dao: APIClient, accountSubscriptionId: Id, noteId: Id) =>
  getNote<Note>(dao, { accountSubscriptionId, noteId })

export const onCreateNote = <Note = unknown>(dao: APIClient, accountSubscriptionId: Id, payload: object) =>
  createNote<Note>(dao, { accountSubscriptionId, payload })

export const onUpdateNote = <Note = unknown>(dao: APIClient, accountSubscriptionId: Id, noteId: Id, payload: object) =>
  updateNote<Note>(dao, { accountSubscriptionId, noteId, payload })

export const onDeleteNote = (dao: APIClient, accountSubscriptionId: Id, noteId: Id) =>
  deleteNote(dao, { accountSubscriptionId, noteId })

/**
 * One operation serves both directions. The payload states the wanted result instead of toggling,
 * so the caller need not know the present state.
 */
export const onPinOrUnpinNote = (dao: APIClient, accountSubscriptionId: Id, noteId: Id, payload: { pinned: boolean }) =>
  pinOrUnpinNote(dao, { accountSubscriptionId, noteId, payload })

export const onUpdateNoteSharing = <Sharing = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  noteId: Id,
  payload: SharingInput,
) => updateNoteSharing<Sharing>(dao, { accountSubscriptionId, noteId, payload })

export const onSearchNotesTags = (dao: APIClient, accountSubscriptionId: Id, payload: { prefix: string }) =>
  searchTags<{ tags: string[] }>(dao, { accountSubscriptionId, payload })

/** The account's files, or without an account the user's own. */
export const searchDocument = <File = StoredFile>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: FileSearch,
): Promise<FoundFiles<File>> =>
  accountSubscriptionId ? searchFiles(dao, { accountSubscriptionId, payload }) : searchFilesPlayer(dao, { payload })

export const createDocument = <File = StoredFile>(dao: APIClient, accountSubscriptionId: Id, payload: FileInput) =>
  createFiles<File>(dao, { accountSubscriptionId, payload })

/**
 * FileDetails has no `url` or `input`, so this is meant for what is recorded about a file and not
 * for its content.
 */
export const updateDocument = <File = StoredFile>(
  dao: APIClient,
  accountSubscriptionId: Id,
  fileId: Id,
  payload: FileDetails,
) => updateFile<File>(dao, { accountSubscriptionId, fileId, payload })

export const deleteDocument = (dao: APIClient, accountSubscriptionId: Id, fileId: Id) =>
  deleteFiles(dao, { accountSubscriptionId, fileId })

/**
 * Names one user besides the file, where deleteDocument names the file alone. The user comes
 * before the file, and as both are of type Id the compiler does not notice a swap.
 */
export const unlinkUserDocument = (dao: APIClient, accountSubscriptionId: Id, userId: Id, fileId: Id) =>
  unlinkUserFromFile(dao, { accountSubscriptionId, fileId, userId })

// The media centre. The main categories and the important, last and most viewed lists take its id.

export const onGetMainDocumentsCategories = (dao: APIClient, id: Id) =>
  getMainDocumentCategory<MediaCategory>(dao, { id })

/**
 * `with` is a reserved word and cannot name a parameter, so the value comes in as `withParts` and
 * is passed on under the key the operation expects.
 */
export const onGetCategoryDocuments = (dao: APIClient, id: Id, only?: Id, withParts?: Id) =>
  getCategoryDocuments<MediaDocuments>(dao, { id, only, with: withParts })

export const onGetCategoryDocument = (dao: APIClient, id: Id) => getCategoryDocument<MediaDocument>(dao, { id })

export const onGetCategoryImportantDocuments = (dao: APIClient, id: Id) =>
  getCategoryImportantDocuments<MediaDocuments>(dao, { id })

export const onGetCategoryLastAddedDocuments = (dao: APIClient, id: Id, count?: Maybe<number>) =>
  getCategoryLastAddedDocuments<MediaDocuments>(dao, { id, count })

/**
 * `user` comes after the optional `count`, so giving a user without a count means passing
 * undefined or null in between.
 */
export const onGetCategoryLastViewedDocuments = (dao: APIClient, id: Id, count?: Maybe<number>, user?: Id) =>
  getCategoryLastViewedDocuments<MediaDocuments>(dao, { id, count, user })

export const onGetCategoryMostViewedDocuments = (dao: APIClient, id: Id, count?: Maybe<number>, user?: Id) =>
  getCategoryMostViewedDocuments<MediaDocuments>(dao, { id, count, user })

/**
 * Both ids travel in the payload, so no media centre or category has to be known to record a view.
 */
export const onPostViewDocument = (dao: APIClient, documentId: string, userId: Id) =>
  addDocumentView(dao, { payload: { documentId, userId } })

export const getUserConsents = (dao: APIClient, locale: Id, withAccepted: boolean) =>
  listConsents<{ consents: Consent[] }>(dao, { locale, withAccepted })

/** A conflict means that the consent is accepted already. */
export const acceptUserConsent = (dao: APIClient, consentId: Id) => acceptConsent(dao, { consentId })

/** Pages count from 1; `offset` is the size of a page. */
export const getMySignatureProcedures = (dao: APIClient, page: number, signed: Maybe<boolean>, offset: number) =>
  listEnvelopes<SignatureProcedures>(dao, { page, signed, offset })

/** The page on which the user reads or signs the envelope. It ends at the callback address. */
export const getESignatureProcedureLink = (
  dao: APIClient,
  userId: Id,
  envelopeId: Id,
  action: Maybe<ESignatureProcedureEmbeddedViewAction>,
  callbackUrl: string,
) =>
  createEnvelopeView<{ url: string }>(dao, {
    envelopeId,
    payload: { userId, callbackUrl, action: action || ESignatureProcedureEmbeddedViewAction.View },
  })
