/*
 * Turns a list of team ids into pressable entries and reports the pressed team as a search entity.
 * The ids are looked up in the session's team map, and the club's logo stands for each of the
 * teams. With no team left after the lookup, nothing is drawn.
 */
import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { ProfileTeam } from '#/session/profile/processProfile'
import { useSdk } from '#/session/SdkContext'
import { Icon } from '#/ui/components/Icon'
import { SearchExtraSection } from './SearchExtraSection'
import type { ExpandCollapse } from './useExpandCollapse'

type Props = ExpandCollapse & {
  hptTeamIdsToDisplay: string[]
  onPressEntity: (entity: SearchEntity) => void
}

/**
 * A team counts as official as soon as it has an officialTeamId, but the entity's id remains
 * teamId.
 */
export const transformTeamToSearch = (
  { teamId: id, fullName, officialTeamId }: Pick<ProfileTeam, 'teamId' | 'fullName' | 'officialTeamId'>,
  logoUrl: Maybe<string>,
): SearchEntity => ({
  id,
  type: FullTextUnifiedDataType.Team,
  label: fullName,
  teamData: { id, name: fullName, isOfficial: Boolean(officialTeamId), logoUrl },
})

/** The account's own teams, which the search doesn't hold. */
export const SearchOwnTeam = ({ hptTeamIdsToDisplay, onPressEntity, ...collapse }: Props) => {
  const { teamsMap, club } = useSdk()
  const logoUrl = club?.logoUrl
  // An id without an entry in teamsMap becomes an empty array, which flatMap drops; the order of
  // the ids is kept. With ids ['a', 'b'] and only 'b' in the map, one team remains.
  const teams = hptTeamIdsToDisplay.flatMap((id) => teamsMap[id] ?? [])
  // Returning here also leaves out the results caption, which SearchExtraSection would draw even
  // around an empty grid.
  if (teams.length === 0) return null
  return (
    <SearchExtraSection icon={<Icon name="shield-account" size="md" />} title={translate('my_hpt_teams')} {...collapse}>
      {teams.map((team) => (
        <ScoutingSearchGenericItem
          key={team.teamId}
          title={team.fullName}
          logoUrl={logoUrl}
          onPress={() => onPressEntity(transformTeamToSearch(team, logoUrl))}
        />
      ))}
    </SearchExtraSection>
  )
}
