/*
 * Offers the actions for one event in a sheet: its people first, if they can be opened, then edit
 * and delete. The sheet holds no state of its own; the owner opens it by passing an event and
 * closes it by passing null. A deletion has to be confirmed before onDelete is called.
 */
import type { UserInfo } from '#/club/people/personRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'
import { SlideActions } from '#/ui/components/SlideActions'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { kvColor } from '#/ui/theme/kvColor'
import { computeUserOfTimelineDescriptor } from '../gameEventUsers'
import type { TimelineEvent } from './gameTimeline'

type Props = {
  /** The sheet is open while there is one. */
  event: TimelineEvent | null
  isDeleting: boolean
  onClose: () => void
  onEdit: (event: TimelineEvent) => void
  onDelete: (event: TimelineEvent) => void
  /**
   * Without it the sheet lists neither people nor headings, just edit and delete.
   */
  onPressPlayer?: (player: UserInfo, event: TimelineEvent) => void
}

/** What can be done with an event of the timeline. */
export const GameEventSheet = ({ event, isDeleting, onClose, onEdit, onDelete, onPressPlayer }: Props) => (
  <SlideActions
    isOpen={Boolean(event)}
    onClose={onClose}
    title={event?.label}
    options={
      event && [
        ...(onPressPlayer ? getPlayerOptions(event, onPressPlayer) : []),
        { id: 'edit', iconName: 'pencil', text: translate('edit'), action: () => onEdit(event) },
        {
          id: 'delete',
          iconName: 'delete',
          color: kvColor.red.main,
          text: translate('delete'),
          loading: isDeleting,
          disabledCloseOnPress: true,
          // The sheet stays open behind the question, so that the option can show its spinner
          // while the deletion runs.
          action: () => confirmDeletion(() => onDelete(event)),
        },
      ]
    }
  />
)

/**
 * Puts the people under a heading and ends with a second one, which parts them from the actions on
 * the event itself. Without people both headings go, as there is nothing to part.
 */
const getPlayerOptions = (event: TimelineEvent, onPressPlayer: NonNullable<Props['onPressPlayer']>) => {
  const people = computeUserOfTimelineDescriptor(event)
  if (people.length === 0) return []
  return [
    { id: 'players', type: 'title' as const, text: translate(people.length > 1 ? 'players' : 'player.title') },
    ...people.map((person) => {
      const name = translatePlayer(person, true)
      return {
        id: person.id,
        icon: <UserAvatar userId={person.id} name={name} />,
        text: name,
        subText: person.label,
        action: () => onPressPlayer(person, event),
      }
    }),
    { id: 'event', type: 'title' as const, text: translate('game.game_event') },
  ]
}

const confirmDeletion = (onDelete: () => void) =>
  askToDelete({
    title: translate('warning'),
    message: translate('game.delete_event_confirmation'),
    answer: translate('delete'),
    onDelete,
  })
