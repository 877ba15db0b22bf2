/*
 * Small helpers without state that derive keys, gallery visuals, icons, titles, labels and orders
 * from documents. They accept the gaps that stored records may have, such as a missing address,
 * type or date, and put a neutral value in their place. Lists are copied before they are sorted,
 * so the caller's data stays as it is.
 */
import { DOCUMENT_UPLOAD_TITLE_SIZE } from '#/forms/uploadRules'
import { translateFileType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { AppFeature, FileType } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import type { DocumentEntity, DocumentRecord } from './documentRecords'

export const DocumentSortOption = { Date: 'date', Title: 'title' } as const
/**
 * The union of the object's values, 'date' | 'title', so a new option extends the type as well.
 */
export type DocumentSortOption = (typeof DocumentSortOption)[keyof typeof DocumentSortOption]

/** Under this key the documents store keeps an entity's list. */
export const getDocumentMapKey = ({ entityId, userId, type }: Pick<DocumentEntity, 'entityId' | 'userId' | 'type'>) =>
  [entityId || 'na', userId || 'na', type].join('-')

export const getDocumentVisual = ({ url, mimeType, title }: DocumentRecord): GalleryVisual => ({
  url: url ?? '',
  mimeType: mimeType ?? '',
  label: title,
})

/**
 * The keys are searched for within the MIME type in this order, and the first match wins:
 * 'video/mp4' gives 'movie'. Without a match the icon is 'file'.
 */
const iconNames = { pdf: 'file-pdf-box', video: 'movie', image: 'image', audio: 'music', link: 'link' }

export const getDocumentIconName = (mimeType: string | null | undefined): string =>
  Object.entries(iconNames).find(([kind]) => mimeType?.includes(kind))?.[1] ?? 'file'

export const truncateFilename = (title: string) => title.slice(0, DOCUMENT_UPLOAD_TITLE_SIZE)

/** The kinds of documents that a user can choose between. */
export const getFileTypeAvailable = ({ feature, medical, scouting }: AppConfiguration): FileType[] => {
  const types: [FileType, boolean][] = [
    [FileType.CalendarEvent, true],
    [FileType.Game, feature[AppFeature.Game] || feature[AppFeature.GameV2]],
    [FileType.Training, feature[AppFeature.Training]],
    [FileType.Medical, medical.manageDocuments],
    [FileType.Allergy, medical.manageDocuments],
    [FileType.Note, scouting.notes],
  ]
  return types.flatMap(([type, isAvailable]) => (isAvailable ? [type] : []))
}

/**
 * A missing or unreadable date parses to NaN and becomes 0, the start of 1970. NaN would make the
 * comparison below inconsistent.
 */
const getTime = ({ date }: DocumentRecord) => Date.parse(date ?? '') || 0

export const onSortDocuments = (
  documents: DocumentRecord[] | null | undefined,
  sortOption: DocumentSortOption,
): DocumentRecord[] => {
  const sorted = [...(documents ?? [])]
  if (sortOption === DocumentSortOption.Title) {
    return sorted.sort(compareBy(({ title }) => title))
  }
  if (sortOption === DocumentSortOption.Date) {
    // The newest come first, so documents without a usable date usually end up last.
    return sorted.sort((one, other) => getTime(other) - getTime(one))
  }
  return sorted
}

const medicalTypes: (FileType | undefined)[] = [FileType.Medical, FileType.Allergy]

export const getDocumentEntityLabel = ({ type, additionalData }: DocumentRecord): string => {
  const label = additionalData?.linkedEntityLabel
  // Without a label of its own, the document is named by its type.
  if (!label) return translateFileType(type)
  // For medical types the label is part of a translation key; for other types it is shown as it
  // stands.
  return medicalTypes.includes(type) ? translate(`medical.label.${label}`, undefined, translateFileType(type)) : label
}
