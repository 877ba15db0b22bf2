import { createContext } from 'react'

export type GalleryVisual = { url: string; mimeType: string; label: string }

export type GalleryValue = { onOpenGallery: (visuals: GalleryVisual[], initialIndex?: number) => void }

/** How a picture reaches the full-screen gallery; null where there is none. */
export const GalleryContext = createContext<GalleryValue | null>(null)
