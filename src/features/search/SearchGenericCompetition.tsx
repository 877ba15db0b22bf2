import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { useTheme } from '#/ui/theme/useTheme'
import { SearchExtraSection } from './SearchExtraSection'
import { renderCompetitionIcon } from './SearchItem'
import type { ExtraCollapse } from './useExtraCollapse'

type Props = ExtraCollapse & {
  competitionToDisplay: { value: string; label: string }[]
  onPressEntity: (entity: SearchEntity) => void
}

/** Kinds of competitions, for games that belong to no particular one. */
export const SearchGenericCompetition = ({ competitionToDisplay, onPressEntity, ...collapse }: Props) => {
  const { textColor } = useTheme()
  return (
    <SearchExtraSection
      icon={<CompetitionIcon color={textColor} />}
      title={translate('generic_competition')}
      {...collapse}
    >
      {competitionToDisplay.map(({ value: id, label }) => {
        const competitionData = { id, name: label, isOfficial: false }
        const entity = { id, type: FullTextUnifiedDataType.Competition, label, competitionData }
        return (
          <ScoutingSearchGenericItem
            key={id}
            title={label}
            renderFallback={renderCompetitionIcon}
            onPress={() => onPressEntity(entity)}
          />
        )
      })}
    </SearchExtraSection>
  )
}
