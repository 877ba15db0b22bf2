/*
 * Maps what an activity entry is about to an icon and a colour. One table, keyed by entity type,
 * serves the bullet of an activity log row and has a neutral fallback for strings it doesn't hold.
 * The other, keyed by parameter type, serves the items within a message and leaves the colour to
 * the caller. Both tables are built once, when the module loads, and are only read afterwards.
 */
import { getEventColor } from '#/club/events/eventPresentation'
import { CalendarEventTypes, EntityType, ParameterType } from '#/model/enums'
import { AnyIcon } from '#/ui/components/AnyIcon'
import type { ColoredIcon } from '#/ui/components/Button'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { QuestionnaireIcon } from '#/ui/components/QuestionnaireIcon'
import { TrainingIcon } from '#/ui/components/TrainingIcon'
import { kvColor } from '#/ui/theme/kvColor'

/**
 * Either the name of an icon or a ready element, for the icons that have a component of their own.
 */
type AnyIconSource = string | ColoredIcon
type Bullet = { color: string; icon: AnyIconSource }

/**
 * One object shared by the three kinds of game below, so changing it in place would change all
 * three bullets.
 */
const game: Bullet = { color: kvColor.red.light, icon: 'soccer-field' }

/**
 * A full Record, not a Partial one: a new member of EntityType doesn't compile until it has a
 * bullet here.
 */
const bullets: Record<EntityType, Bullet> = {
  [EntityType.ScoutingEvent]: {
    color: getEventColor(CalendarEventTypes.ScoutingEvent) as string,
    icon: 'account-search-outline',
  },
  [EntityType.ScoutingUser]: { color: kvColor.blue.main, icon: 'account' },
  [EntityType.Shortlist]: { color: kvColor.green.main, icon: 'format-list-bulleted' },
  [EntityType.Questionnaire]: { color: kvColor.orange.main, icon: 'playlist-check' },
  [EntityType.NoteContext]: { color: kvColor.purple.dark, icon: <NotesIcon /> },
  [EntityType.Snapshot]: { color: '#FF5252', icon: 'file-chart-outline' },
  [EntityType.GameV2Scouting]: game,
  [EntityType.GameV2HptPerformance]: game,
  [EntityType.GameV2HptAnalysis]: game,
}

/** A newer back end may tell of types that this app doesn't know. */
export const retrieveActivityLogBulletDetails = (entityType: string): Bullet =>
  bullets[entityType as EntityType] ?? { color: kvColor.grey.main, icon: 'view-dashboard' }

/**
 * Partial, so a type may have no icon. HptTraining is left out on purpose: its icon depends on the
 * sport and is made for each call below.
 */
const messageIcons: Partial<Record<ParameterType, AnyIconSource>> = {
  [ParameterType.Shortlist]: 'format-list-bulleted',
  [ParameterType.StaffUser]: 'account-circle',
  [ParameterType.ScoutingPlayerUser]: 'account',
  [ParameterType.HptPlayerUser]: 'account',
  [ParameterType.ScoutingEvent]: 'account-search-outline',
  [ParameterType.ScoutingEventDate]: 'clock-time-eight-outline',
  [ParameterType.Questionnaire]: 'playlist-check',
  [ParameterType.Status]: 'flag',
  [ParameterType.Note]: <NotesIcon />,
  [ParameterType.HptGame]: 'soccer-field',
  [ParameterType.ScoutingGame]: 'soccer-field',
  [ParameterType.ScoutingCompetition]: 'trophy-outline',
  [ParameterType.Team]: 'account-group',
  [ParameterType.HptTeam]: 'account-group',
  [ParameterType.Snapshot]: 'file-chart-outline',
  [ParameterType.PlayerMonitoringEvent]: <QuestionnaireIcon />,
  [ParameterType.GameV2Scouting]: 'soccer-field',
  [ParameterType.GameV2HptPerformance]: 'soccer-field',
  [ParameterType.GameV2HptAnalysis]: 'soccer-field',
  [ParameterType.CompetitionV2]: <CompetitionIcon />,
}

/**
 * The sport matters for a training alone; other types ignore sportId. A type without an entry
 * hands undefined to AnyIcon.
 */
export const getMessageItemIcon = (type: ParameterType, sportId: string | null, color: string, size = 14) => {
  const icon = type === ParameterType.HptTraining ? <TrainingIcon sportId={sportId} /> : messageIcons[type]
  return <AnyIcon icon={icon} size={size} color={color} />
}
