/*
 * Turns the recorded actions of a game into sorted timeline rows. computeTimeline sorts the
 * actions, sums the regular periods into end times, and looks up the descriptor of each action by
 * type. For the action and its child actions it then builds fields from the descriptor's
 * properties, leaving out those with nothing to show. The position of a part, 0 for the action
 * itself and 1 for its first child, links it to the form panel that gives its fields their order.
 * The functions keep no state and leave the lists of actions and names they sort as they were.
 */
import { filterRegularPeriods } from '#/club/games/gameDurations'
import type {
  EventActionDescriptor,
  EventActionPropDescriptor,
  GameEventUserMap,
  GenericEventAction,
} from '#/club/games/gameEventRecords'
import type { GamePeriod } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import { compareNames, compareTexts } from '#/model/compareTexts'
import { GameSide, GenericEventActionPropType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import {
  AGAINST_OWN_TEAM,
  EVENT_SUCCESSFUL,
  findConverter,
  getStoredValue,
  isAgainstOwnTeam,
  isBooleanValueTruthy,
  isUserRelatedDescriptor,
  listProperties,
  MAIN_ACTION_PROP,
} from './eventActionValues'
import { extractItemTranslations, extractItemValuesTranslations } from './eventLabels'

/** One shown property of an action. */
export type TimelineField = {
  name: string
  label: string
  /** Smaller ones come first. */
  order: number
  /**
   * For a boolean this is the label itself, since the field appears only when the flag holds. The
   * success flag is the exception and appears either way.
   */
  value: string
  color?: string | null
  iconSvg?: string | null
  /** A detail. */
  isSub?: boolean
  user?: UserInfo | null
}

/** One event of a game, ready to be drawn. */
export type TimelineEvent = {
  id: string
  type: string
  label: string
  periodId?: string | null
  teamId?: string | null
  comment?: string | null
  /**
   * An event whose team is not the home team counts as away, also when it has no team id.
   */
  side: GameSide
  /** Whole minutes, no more than its period has. */
  time: number
  /** Whole minutes past the end of its period. */
  extraTime: number
  iconSvg?: string | null
  color?: string | null
  /** By action type, the main one first. */
  children: Record<string, TimelineField[]>
}

/** By period id, in seconds from the start of the game. */
export type RegularPeriodEnds = Record<string, number | undefined>

export const AGAINST_COLOR = '#dc2626'
const SUCCESS_COLOR = '#22c55e'

const drawGlyph = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${path}"/></svg>`
const CHECK_SVG = drawGlyph('M21,7L9,19L3.5,13.5L4.91,12.09L9,16.17L19.59,5.59L21,7Z')
export const CROSS_SVG = drawGlyph(
  'M19,6.41L17.59,5L12,10.59L6.41,5L5,6.41L10.59,12L5,17.59L6.41,19L12,13.41L17.59,19L19,17.59L13.41,12L19,6.41Z',
)

const flagNames: string[] = [AGAINST_OWN_TEAM, EVENT_SUCCESSFUL]
/**
 * The main property ranks 0, the two flags 1 and the others 2; compareNames decides among equals.
 */
const getNameRank = (name: string) => {
  if (name === MAIN_ACTION_PROP) return 0
  return flagNames.includes(name) ? 1 : 2
}

/** The player, then what marks the event as a whole, then the rest by name. */
export const sortProperties = (names: string[]): string[] =>
  [...names].sort((one, other) => getNameRank(one) - getNameRank(other) || compareNames(one, other))

/** The form's layout says in which order its fields are shown: by "panel_field". */
export const getTimelineFieldOrder = ({
  formLayout,
}: Pick<EventActionDescriptor, 'formLayout'>): Record<string, number | undefined> => {
  // Only the xs layout is read. The index restarts in each section, so fields of different
  // sections in a panel can share a rank. If a panel repeats a field, the later section's rank
  // wins.
  const entries = (formLayout?.xs ?? []).flatMap((panel, panelIndex) =>
    panel.children.flatMap((section) =>
      section.children.map(({ field }, index) => [`${panelIndex}_${field}`, getFieldRank(field, index)]),
    ),
  )
  return Object.fromEntries(entries)
}

/**
 * The main property gets -1 and the flags 0, so the others start at 1: a field at index 3 gets 4.
 */
const getFieldRank = (field: string, index: number) => {
  if (field === MAIN_ACTION_PROP) return -1
  return flagNames.includes(field) ? 0 : index + 1
}

export const extractUserInProps = (
  descriptor: EventActionPropDescriptor,
  action: GenericEventAction,
  users: Maybe<GameEventUserMap>,
): UserInfo | null => {
  // The user id is either among the action's props or on the action itself. A missing id becomes a
  // text key that finds nobody, which gives null.
  const userId = descriptor.inProps ? getStoredValue(descriptor, action) : action.userId
  return users?.[String(userId)] ?? null
}

const writePerson = ({ nickname, firstName, lastName }: UserInfo) =>
  nickname || [firstName, lastName].filter(Boolean).join(' ')

/** An empty text where there is nothing to show. */
export const extractTimelineItemValue = (
  locale: string,
  action: GenericEventAction,
  descriptor: Maybe<EventActionPropDescriptor>,
  users: Maybe<GameEventUserMap>,
  label: string,
): string => {
  if (!descriptor) return ''
  if (isUserRelatedDescriptor(descriptor)) {
    const user = extractUserInProps(descriptor, action, users)
    // A user id that is not in the map gives an empty text, and so the whole field is left out.
    return user ? writePerson(user) : ''
  }
  // From here on only values kept in the action's props are shown; the success flag is handled by
  // the caller.
  if (!descriptor.inProps) return ''
  const stored = action.props?.[descriptor.name]
  if (descriptor.type === GenericEventActionPropType.Bool) return isBooleanValueTruthy(stored) ? label : ''

  const converter = findConverter(descriptor)
  // Without a converter the stored value is looked up among the translated choices, and shown as
  // it is when it is not one of them.
  const value = converter
    ? converter.from(stored)
    : (extractItemValuesTranslations(descriptor, locale)[stored ?? ''] ?? stored)
  if (value === null || value === undefined || value === '') return ''
  // A zero is not written out. A bare number then shows its label alone, as a delay of 40 seconds
  // does at 0 minutes; in other cases the text is empty and the field is dropped.
  const text = value === 0 ? '' : String(value)
  // A number without an icon would mean nothing by itself, so its label goes in front: 150 seconds
  // with a minute converter read 'Delay: 2'.
  const isBareNumber = descriptor.type === GenericEventActionPropType.Int && !descriptor.iconSvg
  return isBareNumber ? [label, text].filter(Boolean).join(': ') : text
}

/** What an event shows apart from its fields. */
const headNames = ['timeInSec', 'periodId', 'comment']

export const computeTimelineItem = (
  locale: string,
  descriptor: Maybe<EventActionPropDescriptor>,
  action: GenericEventAction,
  users: Maybe<GameEventUserMap>,
  order: number,
): TimelineField | null => {
  if (!descriptor?.isCore || headNames.includes(descriptor.name)) return null
  const { name, iconSvg, color, inProps } = descriptor
  const label = extractItemTranslations(descriptor, locale)
  // Handled before the general case, which would hide a flag that is false. Here a failure is
  // shown too, with a cross, and a missing outcome counts as a failure.
  if (name === EVENT_SUCCESSFUL) {
    const outcome = action.successful
      ? { color: SUCCESS_COLOR, iconSvg: CHECK_SVG }
      : { color: AGAINST_COLOR, iconSvg: CROSS_SVG }
    return { name, label, order, value: label, ...outcome }
  }
  const value = extractTimelineItemValue(locale, action, descriptor, users, label)
  if (!value) return null
  const user = isUserRelatedDescriptor(descriptor) ? extractUserInProps(descriptor, action, users) : null
  return { name, label, order, value, iconSvg, color, isSub: Boolean(inProps), user }
}

export const transformRegularPeriodsMap = (periods: Maybe<GamePeriod[]>): RegularPeriodEnds => {
  const ends: RegularPeriodEnds = {}
  let end = 0
  // The sums depend on playing order, so the periods are sorted first. Halves of 2700 seconds
  // given as second and first still end at 5400 and 2700.
  for (const { generic } of filterRegularPeriods(periods).sort(
    (one, other) => one.generic.order - other.generic.order,
  )) {
    // A period without a duration adds nothing and ends where the one before it did.
    end += generic.duration ?? 0
    ends[generic.id] = end
  }
  return ends
}

const toMinutes = (seconds: number) => Math.floor(seconds / 60)

export const computeTimeForTimelineItem = (
  periodId: Maybe<string>,
  timeInSec: Maybe<number>,
  periodEnds: RegularPeriodEnds,
): { time: number; extraTime: number } => {
  const seconds = timeInSec ?? 0
  const end = periodEnds[periodId ?? '']
  // Compared with undefined because an end of 0 is a real end. With an end of 2700, 2830 seconds
  // become 45 and 2, while exactly 2700 stay 45 and 0.
  return end !== undefined && seconds > end
    ? { time: toMinutes(end), extraTime: toMinutes(seconds - end) }
    : { time: toMinutes(seconds), extraTime: 0 }
}

/** The rows of the timeline, in order of play. */
export const computeTimeline = (
  actions: Maybe<GenericEventAction[]>,
  descriptors: Maybe<EventActionDescriptor[]>,
  homeTeamId: Maybe<string>,
  locale: string,
  users: Maybe<GameEventUserMap>,
  periods: Maybe<GamePeriod[]>,
): TimelineEvent[] => {
  if (!actions?.length || !descriptors?.length) return []
  // A number, so that the sort can subtract it: home is 0 and comes first.
  const isAway = ({ teamId }: GenericEventAction) => Number(teamId !== homeTeamId)
  // Copied first, because sort works in place and the array belongs to the caller. A missing time
  // counts as 0.
  const inOrder = [...actions].sort(
    (one, other) =>
      (one.timeInSec ?? 0) - (other.timeInSec ?? 0) ||
      isAway(one) - isAway(other) ||
      compareTexts(one.type, other.type) ||
      compareTexts(one.id, other.id),
  )
  const periodEnds = transformRegularPeriodsMap(periods)
  // The field orders are worked out once per descriptor, not again for each action.
  const known = new Map(
    descriptors.map((descriptor) => [descriptor.type, { descriptor, orders: getTimelineFieldOrder(descriptor) }]),
  )

  return inOrder.flatMap((action) => {
    const found = known.get(action.type)
    // Actions of a type the sport does not describe get no row.
    if (!found) return []
    const { descriptor, orders } = found
    const children: TimelineEvent['children'] = {}
    // The position has to match the panel index in the order keys. A part skipped below still uses
    // up its position, so the later ones keep their own panels.
    for (const [position, part] of [action, ...(action.children ?? [])].entries()) {
      if (!descriptor.props?.[part.type]) continue
      const properties = new Map(listProperties(descriptor, part.type).map((property) => [property.name, property]))
      children[part.type] = sortProperties([...properties.keys()]).flatMap((name, index) => {
        // A field that the layout does not place falls back to its index among the sorted names.
        const order = orders[`${position}_${name}`] ?? index
        return computeTimelineItem(locale, properties.get(name), part, users, order) ?? []
      })
    }
    const { id, type, periodId, teamId, comment } = action
    return {
      ...computeTimeForTimelineItem(periodId, action.timeInSec, periodEnds),
      ...{ id, type, periodId, teamId, comment, children },
      label: extractItemTranslations(descriptor, locale),
      side: isAway(action) ? GameSide.Away : GameSide.Home,
      iconSvg: descriptor.iconSvg,
      color: isAgainstOwnTeam(action) ? AGAINST_COLOR : descriptor.color,
    }
  })
}
