/*
 * Puts the edit and delete buttons of a monitoring event into the navigation header. Deleting goes
 * through the component shared with other sessions, which is told whether the event is part of a
 * series and calls back for one event or for the future ones.
 */
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'
import { DeleteRecurrentSession } from '../DeleteRecurrentSession'

type Props = {
  onEdit: () => void
  onDeletePme: () => void
  /**
   * Called with the id of the series, and skipped when the event has none.
   */
  onDeleteFuturePme: (recurrentEventId: string) => void
  /** The series that the event belongs to. */
  recurrentEventId?: string | null
  /** It is being deleted. */
  isLoading?: boolean
}

/** What a coach can do with a monitoring event. */
export const HeaderButtons = ({ onEdit, onDeletePme, onDeleteFuturePme, recurrentEventId, isLoading }: Props) => (
  <NavigationHeaderWrapper numberMaxOfButtons={2}>
    <IconButton variant="ghost" iconName="pencil-outline" accessibilityLabel={translate('edit')} onPress={onEdit} />
    <DeleteRecurrentSession
      type={CalendarEventTypes.PlayerMonitoring}
      isRecurrent={Boolean(recurrentEventId)}
      onDeleteOneSession={() => onDeletePme()}
      onDeleteFutureSession={() => recurrentEventId && onDeleteFuturePme(recurrentEventId)}
      isLoading={isLoading}
    />
  </NavigationHeaderWrapper>
)
