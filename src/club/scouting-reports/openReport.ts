/*
 * Opens what a report leads to: its game, its player, or its file as a gallery with a single
 * entry.
 */
import { Navigation } from '#/navigation/Navigation'
import type { GalleryVisual } from '#/ui/components/GalleryContext'

export const openReportGame = (gameId: string) => Navigation.onNavigate('Game', { gameId })

export const openReportPlayer = (userId: string, label: string) =>
  Navigation.onNavigate('ScoutingPlayer', { userId, label })

export const openReportFile = (visual: GalleryVisual) =>
  Navigation.onNavigate('Gallery', { visuals: [visual], initialIndex: 0 })
