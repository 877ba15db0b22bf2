/*
 * Offers the given navigation function to everything below it as `onOpenGallery`, so that pictures
 * can open the gallery without knowing about navigation.
 */
import type { ReactNode } from 'react'
import { GalleryContext, type GalleryValue } from './GalleryContext'

export type { GalleryVisual } from './GalleryContext'

type Props = { onNavigateToGallery: GalleryValue['onOpenGallery']; children?: ReactNode }

export const GalleryContextProvider = ({ onNavigateToGallery, children }: Props) => (
  <GalleryContext.Provider value={{ onOpenGallery: onNavigateToGallery }}>{children}</GalleryContext.Provider>
)
