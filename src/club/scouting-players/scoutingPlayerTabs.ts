/*
 * Fixes the order of a scouted player's tabs and decides which of them are available from the
 * account's features and the user's permissions. Without the scouting feature the result holds
 * Informations alone: the other keys are absent and not false, so a reader must take a missing key
 * as unavailable.
 */
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { PermissionMap } from '#/session/profile/permissions'

/** In the order in which the tabs first stand. */
export const scoutingPlayerTabs = [
  'Informations',
  'Career',
  'History',
  'Perfbi',
  'Snapshots',
  'Shortlists',
  'Activity',
  'Reports',
  'Notes',
] as const
/**
 * Derived from the list, so a tab added there becomes a valid key here too.
 */
export type ScoutingPlayerTab = (typeof scoutingPlayerTabs)[number]
export type AvailableTabs = Partial<Record<ScoutingPlayerTab, boolean>>

/** Without scouting there is only the player himself. */
export const getAvailableScoutingPlayerTabs = (
  permissions: PermissionMap | null | undefined,
  { feature, scouting }: AppConfiguration,
): AvailableTabs => ({
  Informations: true,
  ...(feature.scouting && {
    Career: true,
    History: true,
    Perfbi: Boolean(permissions?.performance_bi),
    Snapshots: feature.snapshot,
    Shortlists: true,
    Activity: feature.activity,
    Reports: scouting.old_reports,
    Notes: true,
  }),
})
