/*
 * Gives documents an icon colour and a label, and filters them by kind. The two work differently:
 * colour and label come from the single icon name that getDocumentIconName returns, whereas the
 * filter looks for a word inside the MIME type, so one document can pass for several kinds. An
 * empty choice of kinds lets no document through.
 */
import type { MediaDocument } from '#/api/services/notes'
import { getDocumentIconName } from '#/club/documents/documentHelpers'
import { translate } from '#/i18n/toolkit'
import { kvColor } from '#/ui/theme/kvColor'

/** The kinds of document. Their values are the names of their icons. */
export const DocType = {
  Pdf: 'file-pdf-box',
  Movie: 'movie',
  Image: 'image',
  Music: 'music',
  File: 'file',
  Link: 'link',
} as const
export type DocType = (typeof DocType)[keyof typeof DocType]

type MimeType = string | null | undefined

/** `word`: what the MIME types have in common that the filter finds. */
const kinds: Record<DocType, { word: string; color: string; label: string; filterLabel: string }> = {
  [DocType.Pdf]: { word: 'pdf', color: kvColor.orange.dark, label: 'pdf', filterLabel: 'pdf' },
  [DocType.Movie]: { word: 'video', color: kvColor.green.main, label: 'tutorial_video', filterLabel: 'movie' },
  [DocType.Image]: { word: 'image', color: kvColor.blue.dark, label: 'tutorial', filterLabel: 'image' },
  [DocType.Music]: { word: 'music', color: kvColor.red.main, label: 'tutorial_auditory', filterLabel: 'music' },
  [DocType.File]: { word: 'file', color: kvColor.yellow.main, label: 'file', filterLabel: 'file' },
  [DocType.Link]: { word: 'link', color: kvColor.blueGrey.light, label: 'link', filterLabel: 'link' },
}

/**
 * The cast relies on getDocumentIconName returning one of the DocType values. Any other name would
 * give undefined here, and reading its colour or label would throw.
 */
const getKind = (mimeType: MimeType) => kinds[getDocumentIconName(mimeType) as DocType]

export const getIconColor = (mimeType: MimeType) => getKind(mimeType).color
export const getIconLabel = (mimeType: MimeType) => translate(`media-center.${getKind(mimeType).label}`)

/**
 * 'pdf-link' contains both 'pdf' and 'link' and so matches Pdf and Link. A document without a MIME
 * type matches nothing.
 */
export const isTypeDocument = ({ fileMimeType }: MediaDocument, type: DocType) =>
  Boolean(fileMimeType?.includes(kinds[type].word))

/** Those of one of the kinds. */
export const getFilteredDocuments = (documents: MediaDocument[], types: DocType[]) =>
  documents.filter((document) => types.some((type) => isTypeDocument(document, type)))

/**
 * The order in which the filters are offered. A kind left out of this array gets no option.
 */
const filterOrder = [DocType.File, DocType.Image, DocType.Link, DocType.Movie, DocType.Music, DocType.Pdf]

export const retrieveFiltersOptions = () =>
  filterOrder.map((value) => ({ value, label: translate(`media-center.${kinds[value].filterLabel}`) }))
