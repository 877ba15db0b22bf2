import { WizardForm } from '#/forms/WizardForm'
import type { SportId } from '#/model/enums'
import type { PlayerWizardState } from './playerWizardStore'
import { getSportiveDescriptors, type LoadingPositions } from './sportiveDescriptors'

type Props = Pick<PlayerWizardState, 'sportiveData' | 'positionOptions'> & {
  playerId?: string
  sportId: SportId | null
  isOfficialPlayer: boolean
  isRefereeAccount: boolean
  loadingPositions: LoadingPositions
  onSportiveFormChange: (name: string, value: unknown) => void
}

export const PlayerWizardSportiveInfoPanel = ({
  sportiveData,
  onSportiveFormChange,
  playerId,
  sportId,
  ...options
}: Props) => {
  return (
    <WizardForm
      descriptors={getSportiveDescriptors(sportId, { ...options, isEditing: Boolean(playerId) })}
      data={sportiveData}
      onFormChange={onSportiveFormChange}
    />
  )
}
