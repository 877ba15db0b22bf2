import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Icon } from '#/ui/components/Icon'
import { SearchExtraSection } from './SearchExtraSection'
import type { ExtraCollapse } from './useExtraCollapse'

type Props = ExtraCollapse & {
  hptTeamIdsToDisplay: string[]
  onPressEntity: (entity: SearchEntity) => void
}

/** The account's own teams, which the search doesn't hold. */
export const SearchOwnTeam = ({ hptTeamIdsToDisplay, onPressEntity, ...collapse }: Props) => {
  const { teamsMap, club } = useSdk()
  const logoUrl = club?.logoUrl
  const teams = hptTeamIdsToDisplay.flatMap((id) => teamsMap[id] ?? [])
  if (teams.length === 0) return null
  return (
    <SearchExtraSection icon={<Icon name="shield-account" size="md" />} title={translate('my_hpt_teams')} {...collapse}>
      {teams.map(({ teamId: id, fullName, officialTeamId }) => {
        const teamData = { id, name: fullName, isOfficial: Boolean(officialTeamId), logoUrl }
        const entity = { id, type: FullTextUnifiedDataType.Team, label: fullName, teamData }
        return (
          <ScoutingSearchGenericItem
            key={id}
            title={fullName}
            logoUrl={logoUrl}
            onPress={() => onPressEntity(entity)}
          />
        )
      })}
    </SearchExtraSection>
  )
}
