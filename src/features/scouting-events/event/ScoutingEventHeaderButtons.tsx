/*
 * Turns the user's rights on an event into header buttons. The allowed options are gathered first,
 * and their number picks the layout: nothing for none, a single direct button for one, and a
 * pencil plus a menu for two. The callbacks come from outside; the only state kept here is whether
 * the menu is open.
 */
import type { ScoutingState } from '#/club/scouting/ScoutingContext'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { askToDelete } from '#/ui/components/askToDelete'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { canUserDeleteEvent, canUserEditEvent } from './scoutingEventRules'

type Props = {
  scoutEvent: ScoutEvent
  calendarUserPermissions: ScoutingState['calendarUserPermissions']
  /**
   * Greys the header buttons out but leaves them in place; rights, not this flag, decide which
   * ones exist.
   */
  disabled: boolean
  onEdit: () => void
  onDelete: () => void
}

const deleteColor = '#ff0000'

/**
 * The onDelete handed in is passed on to the dialog and not called here, so pressing delete first
 * leads to the question.
 */
const confirmDeletion = (onDelete: () => void) =>
  askToDelete({
    title: translateScouting('warning'),
    message: translateScouting('scouting_event.confirm_delete'),
    onDelete,
  })

/** What the user may do with the event: edit it, delete it, or both. */
export const ScoutingEventHeaderButtons = ({ scoutEvent, calendarUserPermissions, disabled, ...props }: Props) => {
  // The hook stands before the early returns below, because React needs the same hooks in the same
  // order on each render.
  const [isOpen, open, close] = useShowHideModal()
  // Rights are checked against the scouts of the event, not against the signed-in user directly.
  // The menu takes this list as it is, so edit comes before delete.
  const options = [
    {
      id: 'edit',
      iconName: 'pencil-outline',
      text: translate('edit'),
      action: props.onEdit,
      isAllowed: canUserEditEvent(scoutEvent.scouts, calendarUserPermissions),
    },
    {
      id: 'delete',
      iconName: 'delete-outline',
      text: translate('delete'),
      color: deleteColor,
      action: () => confirmDeletion(props.onDelete),
      isAllowed: canUserDeleteEvent(scoutEvent.scouts, calendarUserPermissions),
    },
  ].filter(({ isAllowed }) => isAllowed)
  // Undefined when the filter has left nothing, which is the case of a user without either right.
  const [only] = options
  if (!only) return null
  if (options.length === 1) {
    return (
      <NavigationHeaderWrapper numberMaxOfButtons={2}>
        <IconButton
          variant="ghost"
          iconName={only.iconName}
          color={only.color}
          disabled={disabled}
          accessibilityLabel={only.text}
          onPress={only.action}
        />
      </NavigationHeaderWrapper>
    )
  }
  // Here both options are left. Edit can be reached by the pencil and again in the menu, while
  // delete is in the menu alone.
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      <IconButton
        variant="ghost"
        iconName="pencil"
        disabled={disabled}
        accessibilityLabel={translate('edit')}
        onPress={props.onEdit}
      />
      <IconButton
        variant="ghost"
        iconName="dots-vertical"
        disabled={disabled}
        accessibilityLabel={translate('actions')}
        onPress={open}
      />
      <SlideActions isOpen={isOpen} onClose={close} options={options} />
    </NavigationHeaderWrapper>
  )
}
