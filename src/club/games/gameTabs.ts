/*
 * Works out which tabs of a game may be shown, as a record with a boolean for each tab name. One
 * function starts from a whole game and its permissions, the other from loose values such as a
 * sport, a date and a team id. Both give way to locker mode first, then compare the game's date
 * with the clock, then fill in one literal record. Nothing is stored between calls, and `now` can
 * be passed in to fix the time.
 */
import { GameContext, OfficialSource, SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ModuleFlags } from '#/session/profile/permissions'
import type { GamePermissions, GameV2 } from './gameRecords'

/** The tabs of a game in their first order, by the names of their routes. */
export const gameTabs = [
  'Informations',
  'Assignments',
  'Convocations',
  'GameEvents',
  'Evaluation',
  'Perfbi',
  'Snapshots',
  'Statistics',
  'LegacyReports',
  'Documents',
  'Notes',
  'Activity',
] as const
export type GameTab = (typeof gameTabs)[number]
/**
 * Because this is a full record, a name added to `gameTabs` doesn't compile until
 * `getAvailableGameTabs` decides about it.
 */
export type GameTabMap = Record<GameTab, boolean>

const legacyGameTabs = [
  'Informations',
  'Convocations',
  'Compositions',
  'GameEvents',
  'Documents',
  'Evaluation',
  'Perfbi',
  'Snapshots',
] as const
export type LegacyGameTabMap = Record<(typeof legacyGameTabs)[number], boolean>

/** A locked phone shows no more than this. */
const hideAllButInformations = <Tab extends string>(tabs: readonly Tab[]) =>
  Object.fromEntries(tabs.map((tab) => [tab, tab === 'Informations'])) as Record<Tab, boolean>

/** Also in the minute in which the game begins. */
export const isGameIsInPast = (date: Maybe<string>, now = Date.now()): boolean =>
  Boolean(date) && Date.parse(date as string) <= now

/** The game in the feed of sports data. */
export const findTallyxFixtureId = (game: Maybe<GameV2>) =>
  game?.info.links?.find(({ source }) => source === OfficialSource.Tallyx)?.officialEventId || undefined

export const getAvailableGameTabs = (
  { isAdmin, perfbi, snapshots }: GamePermissions,
  { feature, scouting }: Pick<AppConfiguration, 'feature' | 'scouting'>,
  game: GameV2,
  hasSportDescriptor: boolean,
  lockerModeEnabled: boolean,
  now?: number,
): GameTabMap => {
  // Stands before the other conditions, so no permission, feature or date can open a second tab
  // while the phone is locked.
  if (lockerModeEnabled) return hideAllButInformations(gameTabs)
  // A missing date counts as not begun, and so does an unreadable one, since `Date.parse` gives
  // NaN and NaN is never `<=` a number. An undefined `now` falls back to the current time.
  const hasStarted = isGameIsInPast(game.event.startDate, now)
  const { context, info, sportId } = game
  const isPerformance = context === GameContext.Performance
  const isOfficial = context === GameContext.Official
  const isForScouts = isOfficial || context === GameContext.Scouting
  // Not the same as `isOfficial`: a game whose own context is performance can still list the
  // official one here, and that is what opens Statistics.
  const hasOfficialCopy = Boolean(info.contexts?.includes(GameContext.Official))
  return {
    Informations: true,
    Assignments: context === GameContext.Scouting,
    Convocations: isAdmin,
    GameEvents: hasStarted && hasSportDescriptor,
    Evaluation: hasStarted && isAdmin && isPerformance,
    Perfbi: perfbi,
    Snapshots: !isOfficial && snapshots,
    Statistics: hasStarted && isAdmin && hasOfficialCopy && sportId === SportId.Football,
    LegacyReports: isOfficial && scouting.old_reports && Boolean(findTallyxFixtureId(game)),
    Documents: isPerformance,
    Notes: isForScouts && scouting.notes,
    Activity: isForScouts && feature.activity,
  }
}

/** For a game that belongs to a single team. */
export const getAvailableGameTabsMap = (
  sportId: Maybe<string>,
  gameDate: Maybe<string>,
  isCoach: boolean,
  teamId: Maybe<string>,
  allTeamsPermissionsMap: Maybe<Record<string, Partial<ModuleFlags> | undefined>>,
  { feature }: Pick<AppConfiguration, 'feature'>,
  lockerModeEnabled: boolean,
  now?: number,
): LegacyGameTabMap => {
  if (lockerModeEnabled) return hideAllButInformations(legacyGameTabs)
  const isPast = isGameIsInPast(gameDate, now)
  const isFootball = sportId === SportId.Football
  // For a coach's football game that starts tomorrow, Convocations and Compositions are true,
  // while GameEvents, Evaluation and Perfbi wait for the start. Without a permissions map Perfbi
  // stays false.
  return {
    Informations: true,
    Convocations: isCoach,
    Compositions: isCoach && isFootball,
    GameEvents: isPast && isFootball && isCoach,
    Documents: true,
    Evaluation: isPast && isCoach,
    Perfbi: isPast && Boolean(allTeamsPermissionsMap?.[teamId ?? '']?.performance_bi),
    Snapshots: feature.snapshot,
  }
}
