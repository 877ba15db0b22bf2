/*
 * Builds the list of things a user can create from a calendar. Each possible entry is written down
 * with its condition, its event type and the screen it opens; entries whose condition fails are
 * then dropped, and the rest get the colour of their type. Nothing is navigated to until an
 * entry's action is called. The actions hold the ids given at the time of the call, so the list
 * must be built again when those change.
 */
import { getEventColor } from '#/club/events/eventPresentation'
import { translate as translateApp } from '#/i18n/app'
import { translateScouting } from '#/i18n/toolkit'
import { AclModule, AppFeature, CalendarEventTypes, GameContext, type SportId } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { PermissionMap } from '#/session/profile/permissions'
import type { ColoredIcon } from '#/ui/components/Button'
import { GameIcon } from '#/ui/components/GameIcon'
import { QuestionnaireIcon } from '#/ui/components/QuestionnaireIcon'
import { TrainingIcon } from '#/ui/components/TrainingIcon'

export type CalendarCreateAction = {
  id: string
  /**
   * Each entry below sets either this name or `icon`, not both.
   */
  iconName?: string
  /** Takes the action's colour. */
  icon?: ColoredIcon
  text: string
  action: () => void
  /**
   * Null in monochrome mode, where the colour moves to `iconColor`.
   */
  color?: string | null
  /** What `color` would be, where the action itself has none. */
  iconColor?: string
}

/**
 * An entry before it is filtered and coloured. `isOffered` and `type` serve only these two steps
 * and don't reach the caller.
 */
type Candidate = Omit<CalendarCreateAction, 'color' | 'iconColor'> & {
  isOffered: boolean | undefined
  type: CalendarEventTypes
}

const { Performance, Scouting } = GameContext

/** What the user may add to a calendar, in the order of the menus. The given people are invited from the start. */
export const getCalendarCreateAction = (
  permissions: PermissionMap | null,
  featureAccess: AppConfiguration,
  isCoach: boolean | undefined,
  sportId: SportId | null | undefined,
  preSelectedUserIds?: string[] | null,
  monochrome = false,
  preSelectedStaffIds?: string[] | null,
): CalendarCreateAction[] => {
  const { feature, game } = featureAccess
  const trainingIcon = <TrainingIcon sportId={sportId} />
  const gameIcon = <GameIcon sportId={sportId} />
  // The order here is the order of the result, since filtering and mapping keep it. The first game
  // entry requires that create_performance is off, so it never stands beside the performance
  // entry, which has the same text. Being a coach matters only for the extra event, the training
  // and that first game entry; the others depend on permissions, game actions or features alone.
  const candidates: Candidate[] = [
    {
      id: 'add-extra-event',
      isOffered: isCoach,
      type: CalendarEventTypes.Event,
      iconName: 'calendar',
      text: translateApp('calendar.add_extra_event'),
      action: () => Navigation.onNavigate('ExtraEventCrud', { preSelectedUserIds }),
    },
    {
      id: 'add-training',
      isOffered: feature[AppFeature.Training] && isCoach,
      type: CalendarEventTypes.Training,
      icon: trainingIcon,
      text: translateApp('calendar.add_session'),
      // The only entry that passes on the preselected staff.
      action: () => Navigation.onNavigate('TrainingCrud', { preSelectedUserIds, preSelectedStaffIds }),
    },
    {
      id: 'add-player-session',
      isOffered: permissions?.[AclModule.PlayerSession],
      type: CalendarEventTypes.PlayerSession,
      icon: trainingIcon,
      text: translateApp('calendar.add_player_session'),
      // Opens without any preselected people, as do the game and scouting entries below.
      action: () => Navigation.onNavigate('PlayerSessionCrud'),
    },
    {
      id: 'add-pme',
      isOffered: permissions?.[AclModule.MonitoringPlayer],
      type: CalendarEventTypes.PlayerMonitoring,
      icon: <QuestionnaireIcon />,
      text: translateApp('calendar.add_pme'),
      action: () => Navigation.onNavigate('PmeCrud', { preSelectedUserIds }),
    },
    {
      id: 'add-game',
      isOffered: game.actions.create_old && !game.actions.create_performance && isCoach,
      type: CalendarEventTypes.Game,
      icon: gameIcon,
      text: translateApp('calendar.add_game'),
      action: () => Navigation.onNavigate('LegacyGameWizard'),
    },
    {
      id: 'add-gamev2_perf',
      isOffered: game.actions.create_performance,
      type: CalendarEventTypes.Game,
      icon: gameIcon,
      text: translateApp('calendar.add_game'),
      action: () => Navigation.onNavigate('GameWizard', { injectedContext: Performance }),
    },
    {
      id: 'add-gamev2_scouting',
      isOffered: game.actions.create_scouting,
      type: CalendarEventTypes.Game,
      icon: gameIcon,
      text: translateApp('calendar.add_gamev2'),
      // Opens the same wizard as the performance entry; the injected context tells the two apart.
      action: () => Navigation.onNavigate('GameWizard', { injectedContext: Scouting }),
    },
    {
      id: 'add-scouting-event',
      isOffered: feature[AppFeature.Scouting],
      type: CalendarEventTypes.ScoutingEvent,
      iconName: 'account-search-outline',
      text: translateApp('calendar.add_scout_event'),
      action: () => Navigation.onNavigate('ScoutingEventWizard'),
    },
    {
      id: 'add-scouting-event-report',
      isOffered: feature[AppFeature.Scouting],
      type: CalendarEventTypes.ScoutingEvent,
      iconName: 'file-document-edit-outline',
      text: translateScouting('start_report'),
      action: () => Navigation.onNavigate('ScoutingEventWizard', { isReport: true }),
    },
  ]
  // An undefined condition, such as a permission looked up while `permissions` is null, drops the
  // entry just as false does.
  return candidates
    .filter(({ isOffered }) => isOffered)
    .map(({ isOffered, type, ...action }) => {
      const color = getEventColor(type)
      // With monochrome on, a training entry has a null `color` and its type's colour in
      // `iconColor`; otherwise that colour is in `color` and `iconColor` is absent.
      return monochrome ? { ...action, color: null, iconColor: color } : { ...action, color }
    })
}
