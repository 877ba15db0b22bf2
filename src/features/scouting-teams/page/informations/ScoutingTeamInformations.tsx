/*
 * Builds the information tab of a team from the scouting team store. ScoutingTeamInformations
 * looks up the chosen team and stops at an empty card if there is none. Otherwise it stacks the
 * header, the season with its ranking, and the calendar in one scroll view. The ranking reads the
 * store by itself, while the header and the calendar are given the team.
 */
import { StyleSheet, View } from 'react-native'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { ScrollView } from '#/ui/components/ScrollView'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import type { ClubTeam } from '../clubRecords'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { TeamLogo } from '../TeamLogo'
import { ScoutingTeamCalendarPreview } from './ScoutingTeamCalendarPreview'
import { ScoutingTeamRankingPreview } from './ScoutingTeamRankingPreview'

const TeamHeader = ({ team, countryCode }: { team: ClubTeam; countryCode?: string | null }) => {
  // The code may be null or undefined, so a string stands in for the lookup. The label is drawn
  // only if a country is found, and is left out for a national team.
  const country = useScouting(({ countriesMap }) => countriesMap[countryCode ?? ''])
  return (
    <View>
      <View style={styles.team}>
        <TeamLogo logoUrl={team.logoUrl} size={40} />
        <Heading style={styles.name}>{team.name}</Heading>
      </View>
      {country && !team.isNationalTeam && (
        <Typography textAlign="center">{getCountryLabelWithEmoji(country)}</Typography>
      )}
    </View>
  )
}

/** Sums the team up: its season, its place and its games around today. */
export const ScoutingTeamInformations = () => {
  const { club, team, seasonId } = useScoutingTeam((store) => ({
    club: store.rawClub,
    team: store.clubTeamsMap[store.clubTeamId],
    seasonId: store.seasonId,
  }))
  // clubTeamId may have no entry in clubTeamsMap, and everything below needs a team.
  if (!team) {
    return (
      <Card style={styles.empty}>
        <EmptyComponent subTitle={translateScouting('team.missing_season_data')} />
      </Card>
    )
  }
  // Stays undefined without a club or a matching season; the season card is then still shown, with
  // no name in it. Without a seasonId both that card and the ranking are left out, but the
  // calendar remains.
  const season = club?.seasons.find(({ id }) => id === seasonId)
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <TeamHeader team={team} countryCode={club?.countryCode} />
      {seasonId && (
        <>
          <Card>
            <Heading>{translateScouting('informations')}</Heading>
            <TextWithTitle title={translateScouting('season')} text={season?.name} />
          </Card>
          <ScoutingTeamRankingPreview />
        </>
      )}
      <ScoutingTeamCalendarPreview team={team} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  empty: { margin: VIEW_SPACING },
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: 4 * VIEW_SPACING },
  team: { ...CENTER_ROW, justifyContent: 'center', gap: THEME_SPACING_2 },
  name: { flexShrink: 1 },
})
