/*
 * Offers generic competitions as choices in a collapsible block and hands the pressed one on as a
 * search entity. The list arrives as plain value and label pairs; each press converts its pair, so
 * the receiver gets the same shape as for other entities. The collapse state belongs to the caller
 * and is passed straight through.
 */
import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { useTheme } from '#/ui/theme/useTheme'
import { renderCompetitionIcon } from './SeachItem'
import { SearchExtraSection } from './SearchExtraSection'
import type { ExpandCollapse } from './useExpandCollapse'

type GenericCompetition = { value: string; label: string }

type Props = ExpandCollapse & {
  competitionToDisplay: GenericCompetition[]
  onPressEntity: (entity: SearchEntity) => void
}

/**
 * The value serves as id both outside and inside competitionData, and isOfficial is fixed to
 * false. So { value: 'cup', label: 'Cup' } gives id 'cup', label 'Cup' and competitionData { id:
 * 'cup', name: 'Cup', isOfficial: false }.
 */
export const transformCompetitionToSearch = ({ value: id, label }: GenericCompetition): SearchEntity => ({
  id,
  type: FullTextUnifiedDataType.Competition,
  label,
  competitionData: { id, name: label, isOfficial: false },
})

/** Kinds of competitions, for games that belong to no particular one. */
export const SearchGenericCompetition = ({ competitionToDisplay, onPressEntity, ...collapse }: Props) => {
  const { textColor } = useTheme()
  return (
    <SearchExtraSection
      icon={<CompetitionIcon color={textColor} />}
      title={translate('generic_competition')}
      {...collapse}
    >
      {competitionToDisplay.map((competition) => (
        <ScoutingSearchGenericItem
          key={competition.value}
          title={competition.label}
          renderFallback={renderCompetitionIcon}
          onPress={() => onPressEntity(transformCompetitionToSearch(competition))}
        />
      ))}
    </SearchExtraSection>
  )
}
