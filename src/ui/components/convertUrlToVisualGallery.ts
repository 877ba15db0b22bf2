import type { GalleryVisual } from './GalleryContext'

/** Without the width that a thumbnail asks for, the gallery gets the picture in its full size. */
const removeWidth = (url: string) => {
  const [base, query] = url.split('?')
  if (!query) return url
  const parameters = new URLSearchParams(query)
  parameters.delete('width')
  return `${base}?${parameters}`
}

export const convertUrlToVisualGallery = (url: string): GalleryVisual => ({
  url: removeWidth(url),
  mimeType: 'image/jpeg',
  label: '',
})
