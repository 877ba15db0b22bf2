/*
 * Connects the gallery provider to navigation, so that components below it can open the gallery
 * without knowing the route.
 */
import type { ReactNode } from 'react'
import { Navigation } from '#/navigation/Navigation'
import { GalleryContextProvider, type GalleryVisual } from '#/ui/components/GalleryContextProvider'

/**
 * Defined outside the component, so the provider gets the same function at each drawing.
 */
const openGallery = (visuals: GalleryVisual[], initialIndex?: number) =>
  Navigation.onNavigate('Gallery', { visuals, initialIndex })

/** Lets any picture inside the navigator open the full-screen gallery. */
export const CommonContextProviderNavigation = ({ children }: { children: ReactNode }) => (
  <GalleryContextProvider onNavigateToGallery={openGallery}>{children}</GalleryContextProvider>
)
