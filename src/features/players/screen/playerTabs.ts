/*
 * Defines the tabs of a player, their titles and the rule for which of them are shown. The route
 * names in playerTabs are the source of the types, so the title table and the availability map
 * must both cover the same names. The availability rule is a plain function of its arguments,
 * which the hook useAvailablePlayerTabs fills from the session.
 */
import { translate as translateApp } from '#/i18n/app'
import { translateMenu } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { SportId } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { TeamPermissions } from './playerStore'

/** The tabs of a player in their first order, by the names of their routes. */
export const playerTabs = [
  'Informations',
  'Career',
  'GamesHistory',
  'Consultations',
  'Rtt',
  'Allergy',
  'Prescriptions',
  'Perfbi',
  'Snapshots',
  'Calendar',
  'Documents',
] as const
export type PlayerTab = (typeof playerTabs)[number]
export type PlayerTabMap = Record<PlayerTab, boolean>

/**
 * Titles are functions so that the translation happens when a title is asked for, not when the
 * module loads.
 */
const titles: Record<PlayerTab, () => string> = {
  Informations: () => translateApp('informations'),
  Career: () => translateScouting('player.career'),
  GamesHistory: () => translateScouting('player.history'),
  Consultations: () => translateMenu('medical'),
  Rtt: () => translateApp('medical.rtt_plan'),
  Allergy: () => translateApp('medical.allergies'),
  Prescriptions: () => translateApp('medical.prescriptions'),
  Perfbi: () => translateMenu('perfbi'),
  Snapshots: () => translateMenu('perfbi-snapshots'),
  Calendar: () => translateApp('menu.calendar'),
  Documents: () => translate('documents.title'),
}

export const getPlayerTabTitle = (tab: PlayerTab) => titles[tab]()

/**
 * One team with the right is enough. No teams at all gives false, as before the player has loaded.
 */
export const findPerfbiRightInPlayerTeams = (teamIds: string[], permissionsMap: TeamPermissions) =>
  teamIds.some((teamId) => permissionsMap[teamId]?.performance_bi)

export const getAvailablePlayerTabsMap = (
  teamIds: string[],
  sportId: SportId | null,
  hasSomeMedicalPermissions: boolean,
  hasMedicalPermissions: boolean,
  allTeamsPermissionsMap: TeamPermissions,
  { feature }: Pick<AppConfiguration, 'feature'>,
): PlayerTabMap => {
  // An unknown sport, null, counts as not football and hides the career and the games history.
  const isFootball = sportId === SportId.Football
  // Consultations, Rtt and Allergy open with a medical or a paramedical right, Prescriptions with
  // the medical one alone. Snapshots follows a feature flag and looks at no team right.
  return {
    Informations: true,
    Career: isFootball,
    GamesHistory: isFootball,
    Consultations: hasSomeMedicalPermissions,
    Rtt: hasSomeMedicalPermissions,
    Allergy: hasSomeMedicalPermissions,
    Prescriptions: hasMedicalPermissions,
    Perfbi: findPerfbiRightInPlayerTeams(teamIds, allTeamsPermissionsMap),
    Snapshots: feature.snapshot,
    Calendar: true,
    Documents: true,
  }
}
