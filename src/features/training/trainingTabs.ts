import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ModuleFlags } from '#/session/profile/permissions'

/** The tabs of a session in their first order, by the names of their routes. */
export const trainingTabs = [
  'Informations',
  'Exercises',
  'Perfbi',
  'Snapshots',
  'Documents',
  'Attendances',
  'Comments',
] as const
export type TrainingTab = (typeof trainingTabs)[number]
export type TrainingTabMap = Record<TrainingTab, boolean>

export const isEventInPast = (date: string | null | undefined): boolean =>
  Boolean(date) && Date.parse(date as string) < Date.now()

export const getAvailableTrainingTabsMap = (
  isPlayerSession: boolean,
  isCoach: boolean,
  teamId: string,
  date: string | null | undefined,
  allTeamsPermissionsMap: Record<string, Partial<ModuleFlags> | undefined>,
  { feature }: Pick<AppConfiguration, 'feature'>,
  lockerModeEnabled: boolean,
): TrainingTabMap => {
  const isOpen = !lockerModeEnabled
  const isForCoach = isOpen && isCoach && !isPlayerSession
  return {
    Informations: true,
    Exercises: isOpen,
    Perfbi: isOpen && isEventInPast(date) && Boolean(allTeamsPermissionsMap[teamId]?.performance_bi),
    Snapshots: isOpen && feature.snapshot,
    Documents: isOpen,
    Attendances: isForCoach,
    Comments: isForCoach,
  }
}
