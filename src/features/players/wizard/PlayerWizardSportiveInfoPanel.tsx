import { useContext } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { WizardContext } from '#/forms/WizardContext'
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

const panelIndex = 1

export const PlayerWizardSportiveInfoPanel = ({
  sportiveData,
  onSportiveFormChange,
  playerId,
  sportId,
  ...options
}: Props) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={getSportiveDescriptors(sportId, { ...options, isEditing: Boolean(playerId) })}
      data={sportiveData}
      onFormChange={onSportiveFormChange}
      onSetFormValidator={(validator) => onSetPanelValidatior(panelIndex, validator)}
    />
  )
}
