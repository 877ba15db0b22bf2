/*
 * Builds the shortcut tiles that jump from the summary to the other tabs of a session. Trainings
 * and players' own sessions share one hook and differ in a flag passed to the check of available
 * tabs.
 */
import { Navigation } from '#/navigation/Navigation'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'
import type { TrainingTab } from '../trainingTabs'
import { getTrainingTabTitle } from '../trainingTabTitles'
import { useAvailableTrainingTabs } from '../useAvailableTrainingTabs'

/**
 * The order here is the order of the tiles.
 */
const tiles: [TrainingTab, Shortcut['icon']][] = [
  ['Exercises', 'file-document-multiple-outline'],
  ['Perfbi', <PerfbiDashboardIcon key="icon" color="#ffffff" />],
  ['Snapshots', 'file-chart-outline'],
  ['Documents', 'file-document-outline'],
  ['Attendances', 'account-multiple'],
  ['Comments', 'comment'],
]

/** The tiles that lead to the other tabs of the open session. */
const useSessionShortcuts = (isPlayerSession: boolean, isCoach: boolean, teamId: string, date: string): Shortcut[] => {
  // Tabs that are not available keep their tile but have it marked as hidden, so the list has the
  // same length and order for everybody.
  const availableTabs = useAvailableTrainingTabs(isPlayerSession, isCoach, teamId, date)
  return tiles.map(([name, icon]) => ({
    title: getTrainingTabTitle(name),
    icon,
    onPress: () => Navigation.onJumpToTab(name),
    hidden: !availableTabs[name],
  }))
}

export const useTrainingShortcuts = (isCoach: boolean, teamId: string, date: string) =>
  useSessionShortcuts(false, isCoach, teamId, date)

/**
 * The same tiles for a player's own session, with availability judged by that kind's rules.
 */
export const usePlayerSessionShortcuts = (isCoach: boolean, teamId: string, date: string) =>
  useSessionShortcuts(true, isCoach, teamId, date)
