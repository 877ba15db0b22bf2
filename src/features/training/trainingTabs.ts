/*
 * Decides which tabs of a session a viewer sees, from the kind of session, the viewer's role, the
 * team's permissions, the app's features and the locker mode. The rules read no outside state
 * except the clock, and that only when no time is passed in.
 */
import type { Maybe } from '#/model/Maybe'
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

/** Whether it has begun. */
export const isEventInPast = (date: Maybe<string>, now = Date.now()): boolean =>
  Boolean(date) && Date.parse(date as string) <= now

export const getAvailableTrainingTabsMap = (
  isPlayerSession: boolean,
  isCoach: boolean,
  teamId: string,
  date: Maybe<string>,
  allTeamsPermissionsMap: Record<string, Partial<ModuleFlags> | undefined>,
  { feature }: Pick<AppConfiguration, 'feature'>,
  lockerModeEnabled: boolean,
  now = Date.now(),
): TrainingTabMap => {
  const isOpen = !lockerModeEnabled
  const isForCoach = isOpen && isCoach && !isPlayerSession
  // With the locker mode on, Informations is the one tab left. Perfbi also needs a begun session:
  // for a start at 08:00 it is false at 07:59 and true at 08:00. A missing date or a team without
  // permissions gives false.
  return {
    Informations: true,
    Exercises: isOpen,
    Perfbi: isOpen && isEventInPast(date, now) && Boolean(allTeamsPermissionsMap[teamId]?.performance_bi),
    Snapshots: isOpen && feature.snapshot,
    Documents: isOpen,
    Attendances: isForCoach,
    Comments: isForCoach,
  }
}
