/*
 * Lists the player's injuries for the shown day, above the plan itself. Consultations of all
 * seasons are narrowed to the current season and then worked out for the day. While loading, a
 * skeleton stands in for both the list and the word for none, so an unfinished load doesn't read
 * as no injuries.
 */
import dayjs from 'dayjs'
import { useMedical } from '#/club/medical/MedicalContext'
import { translate } from '#/i18n/toolkit'
import { formatDate } from '#/model/calendarDates'
import { useSdk } from '#/session/SdkContext'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { useMedicalPlayer } from '../player/MedicalPlayerContext'
import { TitledCard } from '../TitledCard'
import { InjuryDetails } from './InjuryDetails'
import { computeRttPlanningWithInjuries, filterInjuriesForCurrSeason } from './returnPlanRules'

/** The player's injuries on the shown day. */
export const RttContentInformationsHeader = ({ day, isLoading }: { day: string; isLoading: boolean }) => {
  const { season } = useSdk()
  const medicalDataMap = useMedical((medical) => medical.medicalDataMap)
  const consultations = useMedicalPlayer((file) => file.allSeasonsInjuries)
  // The range passed on ends one day later: for the 5th it goes from the 5th to the 6th, and only
  // the entry of the 5th is read.
  const nextDay = formatDate(dayjs(day).add(1, 'day'))
  const ofSeason = filterInjuriesForCurrSeason(consultations, season)
  // The result is looked up by the same day string that went in; a day without an entry counts as
  // one without injuries.
  const injuries = computeRttPlanningWithInjuries(day, nextDay, ofSeason, medicalDataMap)[day] ?? []
  return (
    <TitledCard title={translate('informations')}>
      <Typography bold>{translate('wounds')}</Typography>
      {isLoading && <Skeleton height={40} />}
      {!isLoading && injuries.map((injury) => <InjuryDetails key={injury.info.id} {...injury} />)}
      {!isLoading && injuries.length === 0 && <Typography>{translate('none')}</Typography>}
    </TitledCard>
  )
}
