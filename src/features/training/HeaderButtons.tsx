/*
 * Puts the buttons to edit and to delete a training into the navigation header. Editing hands on
 * both ids at once, while deleting goes through the question in `DeleteRecurrentSession`. Whether
 * that question offers the rest of the series depends on `recurrentEventId`: null, undefined and
 * an empty text all count as a single training.
 */
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'
import { DeleteRecurrentSession } from './DeleteRecurrentSession'

export type HeaderButtonsProps = {
  trainingId: string
  teamId: string
  onEditTraining: (trainingId: string, teamId: string) => void
  onDeleteTraining: () => void
  /**
   * Called only with a series id that is present, as the press handler checks it first.
   */
  onDeleteFutureTrainings: (recurrentEventId: string) => void
  /** The series that the training belongs to. */
  recurrentEventId?: string | null
  /** It is being deleted. */
  isLoading?: boolean
}

/** What a coach can do with a training. */
export const HeaderButtons = ({
  trainingId,
  teamId,
  onEditTraining,
  onDeleteTraining,
  onDeleteFutureTrainings,
  recurrentEventId,
  isLoading,
}: HeaderButtonsProps) => (
  <NavigationHeaderWrapper numberMaxOfButtons={2}>
    <IconButton
      variant="ghost"
      iconName="pencil-outline"
      accessibilityLabel={translate('edit')}
      onPress={() => onEditTraining(trainingId, teamId)}
    />
    <DeleteRecurrentSession
      type={CalendarEventTypes.Training}
      isRecurrent={Boolean(recurrentEventId)}
      onDeleteOneSession={() => onDeleteTraining()}
      onDeleteFutureSession={() => recurrentEventId && onDeleteFutureTrainings(recurrentEventId)}
      isLoading={isLoading}
    />
  </NavigationHeaderWrapper>
)
