/*
 * Derives from the account's features which competition tabs are available; the ranking also needs
 * a tournament, while the information tab is there for everyone.
 */
import type { AppConfiguration } from '#/session/profile/featureAccess'

type Access = Pick<AppConfiguration, 'feature' | 'scouting'>
export type CompetitionTab = 'Informations' | 'Ranking' | 'Schedule' | 'Notes' | 'Snapshots'

export const getAvailableCompetitionTabs = (
  { feature, scouting }: Access,
  hasTournament: boolean,
): Record<CompetitionTab, boolean> => ({
  Informations: true,
  Ranking: feature.scouting && hasTournament,
  Schedule: feature.scouting,
  Notes: scouting.notes,
  Snapshots: feature.snapshot,
})
