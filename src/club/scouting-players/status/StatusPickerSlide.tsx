/*
 * Lists the account's statuses in a sheet and reports the chosen one. The list and its loading
 * state come from the shared statuses store, while saving belongs to the parent, which also
 * decides when the sheet closes. In place of the list stands an error after a failed load, or an
 * explanation when there is nothing to choose.
 */
import { SelectItem } from '#/forms/SelectItem'
import { translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Slide } from '#/ui/components/Slide'
import { useScoutingPlayerStatuses } from '../ScoutingPlayerStatusesContext'
import { ScoutingPlayerStatusSlideEmpty } from './ScoutingPlayerStatusSlideEmpty'
import { useScoutingPlayerStatusOptions } from './useScoutingPlayerStatusOptions'

type Props = {
  /**
   * Missing for a player without a status; then no option is selected.
   */
  currentStatusId?: string
  isSaving: boolean
  onChoose: (statusId: string) => void
  onClose: () => void
}

/** The sheet that gives a player another status. */
export const StatusPickerSlide = ({ currentStatusId, isSaving, onChoose, onClose }: Props) => {
  const { featureAccess } = useSdk()
  const options = useScoutingPlayerStatusOptions()
  const { isLoading, hasFailed, onGetScoutingPlayerStatuses } = useScoutingPlayerStatuses((statuses) => ({
    isLoading: Boolean(statuses.loadingMap.onGetScoutingPlayerStatuses),
    hasFailed: Boolean(statuses.errorMap.onGetScoutingPlayerStatuses),
    onGetScoutingPlayerStatuses: statuses.onGetScoutingPlayerStatuses,
  }))
  // The failure already reaches the view through the store's error map, so the rejection is
  // dropped here.
  const reload = () => {
    onGetScoutingPlayerStatuses().catch(noOp)
  }

  const renderContent = () => {
    // Checked before the empty list, since a failed load may leave no options and would otherwise
    // read as an account without statuses.
    if (hasFailed) {
      return <ErrorComponent message={translateScouting('player_status.e_get_player_status_list')} onReload={reload} />
    }
    if (options.length === 0) {
      return (
        <ScoutingPlayerStatusSlideEmpty
          canCreateStatus={featureAccess.scouting.actions.create_status}
          isLoadingStatuses={isLoading}
          onGetScoutingPlayerStatuses={reload}
        />
      )
    }
    // All options are locked while one is being saved, so a second choice can't overtake the
    // first.
    return options.map((option) => (
      <SelectItem
        key={option.value}
        item={option}
        selected={option.value === currentStatusId}
        disabled={isSaving}
        onSelect={() => onChoose(option.value)}
      />
    ))
  }
  return (
    <Slide isOpen isLoading={isSaving} onClose={onClose} title={translateScouting('player.add_player_status')}>
      {renderContent()}
    </Slide>
  )
}
