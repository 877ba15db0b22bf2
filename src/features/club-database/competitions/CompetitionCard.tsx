/*
 * Shows one competition as a search result row with a menu, using its logo or else a drawn icon.
 * It counts as official when it has at least one official link; a missing list and an empty one
 * both give false.
 */
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { getCompetitionDetails, getCompetitionTitle } from '#/club/competitions/competitionLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'

type Props = { competition: AccountCompetition; onPress: () => void }

export const CompetitionCard = ({ competition, onPress }: Props) => {
  // The map may lack the competition's country, and the flag is then undefined.
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  return (
    <ScoutingSearchGenericItem
      title={getCompetitionTitle(competition)}
      details={getCompetitionDetails(competition)}
      logoUrl={competition.logoUrl}
      renderFallback={(color) => <CompetitionIcon size={20} color={color} />}
      isOfficial={Boolean(competition.officialLinks?.length)}
      flag={countriesMap[competition.countryId ?? '']?.emoji}
      hasMenu
      onPress={onPress}
    />
  )
}
