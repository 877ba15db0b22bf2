/*
 * Defines which tabs an event has, what they are called and when they can be seen. The tab bar and
 * the tiles on the first tab both draw on the same availability, so a tile can't lead to a tab
 * that is hidden. Availability depends on permissions, account features and locker mode. In locker
 * mode, Informations alone stays true.
 */
import { translate as translateApp } from '#/i18n/app'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { useSdk } from '#/session/SdkContext'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'

/** The tabs of a scouting event in their first order, by the names of their routes. */
export const scoutingEventTabs = ['Informations', 'Players', 'Perfbi', 'Snapshots', 'Activity', 'Notes'] as const
/**
 * Derived from the list above, so adding a name there makes the compiler ask for it in the records
 * of titles, availability and screens.
 */
export type ScoutingEventTab = (typeof scoutingEventTabs)[number]

/** The event itself decides nothing. */
export const getAvailableScoutingEventTabs = (
  permissions: { performance_bi?: boolean } | null,
  { feature, scouting }: Pick<AppConfiguration, 'feature' | 'scouting'>,
  lockerModeEnabled: boolean,
): Record<ScoutingEventTab, boolean> => ({
  Informations: true,
  Players: !lockerModeEnabled,
  Perfbi: Boolean(permissions?.performance_bi) && !lockerModeEnabled,
  Snapshots: feature.snapshot && !lockerModeEnabled,
  Activity: feature.activity && !lockerModeEnabled,
  Notes: scouting.notes && !lockerModeEnabled,
})

/**
 * Functions and not finished texts, because this module is loaded before a language need be set;
 * the lookup happens when a title is asked for.
 */
const titles: Record<ScoutingEventTab, () => string> = {
  Informations: () => translateApp('informations'),
  Players: () => translateApp('players'),
  Perfbi: () => translate('menu_configuration.labels.perfbi'),
  Snapshots: () => translate('menu_configuration.labels.perfbi-snapshots'),
  Activity: () => translate('activities'),
  Notes: () => translateScouting('notes.title'),
}
export const getScoutingEventTabTitle = (tab: ScoutingEventTab) => titles[tab]()

/**
 * Informations is missing because the tiles stand on that tab. The order here is the order of the
 * tiles.
 */
const tiles: [ScoutingEventTab, Shortcut['icon']][] = [
  ['Players', 'account-multiple-outline'],
  ['Perfbi', <PerfbiDashboardIcon key="icon" color="#ffffff" />],
  ['Snapshots', 'file-chart-outline'],
  ['Activity', 'timeline-text-outline'],
  ['Notes', <NotesIcon key="icon" />],
]

/**
 * Gathers the inputs of the rule from the session, so that callers need not know what it depends
 * on.
 */
export const useAvailableScoutingEventTabs = () => {
  const { permissions, featureAccess, lockerModeEnabled } = useSdk()
  return getAvailableScoutingEventTabs(permissions, featureAccess, lockerModeEnabled)
}

/** The tiles that lead to the other tabs. */
export const useScoutingEventShortcuts = (onJump: (tab: ScoutingEventTab) => void): Shortcut[] => {
  const availableTabs = useAvailableScoutingEventTabs()
  // Unavailable tiles stay in the list with a hidden flag: without the notes feature there are
  // still five entries, the last one hidden.
  return tiles.map(([tab, icon]) => ({
    title: getScoutingEventTabTitle(tab),
    icon,
    onPress: () => onJump(tab),
    hidden: !availableTabs[tab],
  }))
}
