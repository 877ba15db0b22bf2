/*
 * Turns the wizard's sportive data into a form whose fields depend on the sport, the product and
 * whether a player is being edited.
 */
import { WizardForm } from '#/forms/WizardForm'
import type { Products, SportId } from '#/model/enums'
import type { PlayerWizardState } from './playerWizardStore'
import { getPlayerWizardDescriptors, type LoadingErrorSelects } from './sportiveDescriptors'

type Props = Pick<PlayerWizardState, 'sportiveData' | 'positionOptions'> & {
  playerId?: string
  sportId: SportId | null
  product: Products | null
  isOfficialPlayer: boolean
  isRefereeAccount: boolean
  loadingErrorSelects: LoadingErrorSelects
  onSportiveFormChange: (name: string, value: unknown) => void
}

/**
 * The rest object holds what the descriptors need under the same name, such as positionOptions and
 * loadingErrorSelects; sportId and playerId are taken out because they go in as sport and editing.
 */
export const PlayerWizardSportiveInfoPanel = ({
  sportiveData,
  onSportiveFormChange,
  playerId,
  sportId,
  ...options
}: Props) => {
  return (
    <WizardForm
      descriptors={getPlayerWizardDescriptors({ ...options, sport: sportId, editing: Boolean(playerId) })}
      data={sportiveData}
      onFormChange={onSportiveFormChange}
    />
  )
}
