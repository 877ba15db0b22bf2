/*
 * Gives a function that opens the editor for a player, category and day. The label is looked up
 * among the active rehab categories and is undefined for a category outside them.
 */
import { useMedical } from '#/club/medical/MedicalContext'
import { Navigation } from '#/navigation/Navigation'
import type { PlayerRttProps } from './PlayerRtt'

/** The editor's title is the name of the category. */
export const useOpenRttEditor = (): PlayerRttProps['onNavigateToRttEditor'] => {
  const categories = useMedical((medical) => medical.activeAccountRehabCategories)
  return (userId, categoryId, date) => {
    const label = categories.find(({ id }) => id === categoryId)?.name
    Navigation.onNavigate('MedicalRttEditor', { categoryId, userId, date, label })
  }
}
