/** In bytes: 3 GiB. */
export const DOCUMENT_UPLOAD_MAX_SIZE = 3 * 2 ** 30
/** The longest title or file name, in characters. */
export const DOCUMENT_UPLOAD_TITLE_SIZE = 100

// "image/" and "video/" are the types of items whose name has no known extension.
const mediaTypes = {
  images: ['image/', 'image/gif', 'image/jpg', 'image/jpeg', 'image/png'],
  videos: ['video/', 'video/webm', 'video/mp4', 'video/ogg', 'video/quicktime'],
}

export const getDocumentsAllowedMimeTypes = () => [
  'text/calendar',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/vnd.ms-excel',
  'application/vnd.oasis.opendocument.spreadsheet',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/msword',
  'text/csv',
  'application/pdf',
  'text/plain',
  ...mediaTypes.images,
  'application/vnd.ms-outlook',
  'application/x-mspublisher',
  'application/x-mobipocket-ebook',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/postscript',
  ...mediaTypes.videos,
  'application/dicom',
  'application/zip',
]

export const getExerciseAllowedMimeTypes = () => ['application/pdf', ...mediaTypes.images, ...mediaTypes.videos]

export const isValidUploadMimeType = (
  mimeType: string | null | undefined,
  allowed: readonly string[] = getDocumentsAllowedMimeTypes(),
) => allowed.some((entry) => entry.toLowerCase() === mimeType?.toLowerCase())

type Limits = { maxSize?: number; allowedMimeTypes?: readonly string[] }

/** What the device doesn't tell of a file counts as acceptable. */
export const isFileAccepted = (
  { size, mimeType }: { size?: number | null; mimeType?: string | null },
  { maxSize, allowedMimeTypes }: Limits = {},
) =>
  (size ?? 0) <= (maxSize || DOCUMENT_UPLOAD_MAX_SIZE) &&
  (!mimeType || isValidUploadMimeType(mimeType, allowedMimeTypes))
