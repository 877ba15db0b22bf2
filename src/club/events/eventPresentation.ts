/*
 * Decides how calendar events and teams appear: colour, title, type label and order. Scouting
 * events are the special case, as their colour and label depend on whether their parent is a game.
 * The sorting functions work on copies and take a missing list as empty.
 */
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareNames } from '#/model/compareTexts'
import { CalendarEventTypes, CalendarTarget } from '#/model/enums'
import type { CalendarEvent, CalendarEventData, CalendarTeam } from './eventRecords'

type Data = CalendarEventData | null | undefined

/**
 * The record type demands a colour for every event type, so a new type won't compile without one.
 */
const colors: Record<CalendarEventTypes, string> = {
  training: '#4541cc',
  playersession: '#625df5',
  game: '#FF0000',
  gamev2: '#bf242e',
  event: '#00D4A9',
  course: '#5BB1D7',
  birthday: '#8A44B9',
  userreview: '#D7C85B',
  playermonitoring: '#FF8383',
  performancetest: '#000000',
  busy: '#FF0000',
  gathering: '#0099FF',
  scoutingevent: '#FFA500',
}

/** The scout watches a game; otherwise a player. */
export const isScoutEventLinkedToGame = (additionalData: Data): boolean =>
  additionalData?.parent?.type === CalendarEventTypes.GameV2

/**
 * A scouting event at a game takes that game's #bf242e; one for a player keeps #FFA500.
 */
export const getEventColor = (type: CalendarEventTypes, additionalData?: Data): string | undefined =>
  type === CalendarEventTypes.ScoutingEvent && isScoutEventLinkedToGame(additionalData) ? colors.gamev2 : colors[type]

/** The session belongs to a player whom the user looks after. */
export const isCoachViewOfPlayerSession = (
  { type, target }: Pick<CalendarEvent, 'type' | 'target'>,
  targets: CalendarTarget[],
): boolean =>
  type === CalendarEventTypes.PlayerSession &&
  target !== CalendarTarget.Player &&
  !targets.includes(CalendarTarget.Player)

/**
 * A coach sees the player's name before the label, or alone when there is no label. In the other
 * view an empty label becomes null.
 */
export const getEventTitle = (
  { label, additionalData }: Pick<CalendarEvent, 'label' | 'additionalData'>,
  isCoachView = false,
): string | null => {
  if (!isCoachView) return label || null
  const player = translatePlayer(additionalData.playerSession)
  return label ? `${player} - ${label}` : player
}

export const getEventTypeLabel = (type: CalendarEventTypes, additionalData?: Data): string => {
  // Without its data a scouting event can't be told apart, so it gets the general label.
  if (type !== CalendarEventTypes.ScoutingEvent || !additionalData) return translate(`event_types.${type}`)
  return translate(`event_types.scoutingevent_${isScoutEventLinkedToGame(additionalData) ? 'game' : 'player'}`)
}

/**
 * Lower ranks come first. Types not listed get 1000 and follow in the order they came, as the sort
 * is stable.
 */
const ranks: Partial<Record<CalendarEventTypes, number>> = {
  gamev2: 0,
  game: 0,
  training: 5,
  playersession: 6,
  playermonitoring: 10,
  scoutingevent: 15,
  event: 25,
}
/**
 * `??` keeps the rank 0 of games; `||` would send them to the end.
 */
const getRank = (type: CalendarEventTypes) => ranks[type] ?? 1000

export const sortCalendarEventTypes = (types: CalendarEventTypes[] | null | undefined): CalendarEventTypes[] =>
  [...(types ?? [])].sort((one, other) => getRank(one) - getRank(other))

/**
 * The club decides first; the team's name counts only between teams whose club names compare as
 * equal.
 */
export const sortTeamsByNameAndClub = (teams: CalendarTeam[] | null | undefined): CalendarTeam[] =>
  [...(teams ?? [])].sort(
    (one, other) => compareNames(one.clubName, other.clubName) || compareNames(one.name, other.name),
  )

/**
 * A missing `clubId` counts as a club of its own: one team with a club and one without give true.
 * No teams give false.
 */
export const hasTeamsFromMultiClub = (teams: Pick<CalendarTeam, 'clubId'>[] | null | undefined): boolean =>
  new Set(teams?.map(({ clubId }) => clubId)).size > 1
