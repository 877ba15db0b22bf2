/*
 * Names the event at which a player got hurt, in a card of its own.
 */
import type { Injury } from '#/club/medical/medicalRecords'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { TitledCard } from '../TitledCard'

/** During which training or game a player got hurt. */
export const MedicalInjuryContext = ({ consultation }: { consultation: Injury }) => {
  // The training wins if both are set. With neither there is no card at all, rather than an empty
  // one.
  const event = consultation.training ?? consultation.game
  if (!event) return null
  return (
    <TitledCard title={translate('medical.label.injury_context')}>
      <Typography bold>{translate('medical.label.injury_context_event')}</Typography>
      <Typography>{event.label}</Typography>
    </TitledCard>
  )
}
