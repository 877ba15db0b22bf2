import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import type { Shortcut } from '#/ui/components/Shortcuts'
import { useCompetition } from './CompetitionContext'
import { type CompetitionTab, getAvailableCompetitionTabs } from './competitionTabs'

/** The tiles that lead to the other tabs. */
export const useCompetitionShortcuts = (): Shortcut[] => {
  const hasTournament = useCompetition(({ competition }) => Boolean(competition?.tournaments?.length))
  const available = getAvailableCompetitionTabs(useSdk().featureAccess, hasTournament)
  const toTab = (tab: CompetitionTab, title: string, icon: string): Shortcut => ({
    title,
    icon,
    onPress: () => Navigation.onJumpToTab(tab),
    hidden: !available[tab],
  })
  return [
    toTab('Ranking', translateScouting('ranking.title'), 'trophy-outline'),
    toTab('Schedule', translateScouting('calendar.title'), 'calendar-month'),
    toTab('Notes', translateScouting('notes.title'), 'note-text-outline'),
    toTab('Snapshots', translate('menu_configuration.labels.perfbi-snapshots'), 'file-chart-outline'),
  ]
}
