/*
 * Builds the options of a slide menu for a scouted game: the game first, then its assignments from
 * newest to oldest. Options the user has no right to are kept in the list but marked hidden.
 * Choosing one calls onEdit, without arguments for the game and with the event id and type for an
 * assignment.
 */
import dayjs from 'dayjs'
import { getEventTypeLabel } from '#/club/events/eventPresentation'
import { getEventIcon } from '#/club/events/getEventIcon'
import type { GameAssignment, GameV2 } from '#/club/games/gameRecords'
import type { ScoutingState } from '#/club/scouting/ScoutingContext'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, GameContext } from '#/model/enums'
import type { ColoredIcon } from '#/ui/components/Button'
import type { SlideActionOption } from '#/ui/components/SlideActions'
import { UserAvatar } from '#/ui/components/UserAvatar'

type Rights = {
  canEdit: boolean
  connectedUserId?: string | null
  calendarUserPermissions?: ScoutingState['calendarUserPermissions']
}
/** Nothing stands for the game itself. */
type Edit = (eventId?: string, eventType?: CalendarEventTypes) => void

/**
 * Falsy parts go before joining, so an assignment without a scout shows its title alone, with no
 * leading dash.
 */
const joinParts = (parts: (string | null | undefined | false)[]) => parts.filter(Boolean).join(' - ')

/**
 * With one on the 8th and other on the 10th the result is positive, so the 10th comes first. A
 * missing date parses to NaN, which counts as a tie.
 */
const byNewest = (one: GameAssignment, other: GameAssignment) =>
  Date.parse(other.event.startDate ?? '') - Date.parse(one.event.startDate ?? '') || 0

/** What of a scouted game the user can edit: the game and the scouts' assignments to it. */
export const getEditChoices = (
  { context, sportId, event, children = [] }: GameV2,
  { canEdit, connectedUserId, calendarUserPermissions }: Rights,
  onEdit: Edit,
): SlideActionOption[] => {
  if (context !== GameContext.Scouting || children.length === 0) return []
  const editableUsers = calendarUserPermissions?.permissions.delete_event ?? []
  const game: SlideActionOption = {
    id: 'game',
    icon: getEventIcon(CalendarEventTypes.GameV2, sportId) as ColoredIcon,
    text: event.title,
    subText: getEventTypeLabel(CalendarEventTypes.GameV2),
    hidden: !canEdit,
    action: () => onEdit(),
  }
  // The copy matters because sort works in place and would reorder the game's own children.
  const assignments = [...children]
    .sort(byNewest)
    .map(({ event: { id, title, startDate }, scouts: [scout], ...rest }) => {
      const name = scout && translateUserName(scout)
      // An assignment that has no scout is never the user's own.
      const isOwn = Boolean(scout) && scout.id === connectedUserId
      return {
        id,
        icon: <UserAvatar userId={scout?.id} name={name} avatarProps={{ size: 'xs' }} />,
        text: joinParts([name, title]),
        subText: joinParts([
          translate('assignments', { count: 1 }),
          startDate && dayjs(startDate).format('lll'),
          rest.questionnaire?.label,
        ]),
        hidden: !isOwn && !editableUsers.some((user) => user.id === scout?.id),
        action: () => onEdit(id, CalendarEventTypes.ScoutingEvent),
      }
    })
  return [game, ...assignments]
}
