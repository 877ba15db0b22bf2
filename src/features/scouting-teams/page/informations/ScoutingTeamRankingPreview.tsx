/*
 * Shows a short extract of the ranking around the team, under the name of its competition.
 * ScoutingTeamRankingPreview reads the rankings and request flags from the scouting team store and
 * chooses between error, skeletons and rows. For the rows, findTeamGroupRanking picks the ranking
 * that concerns the team, and the view cuts it down with sliceCompetitionRanking. Nothing here
 * starts the first request; the store method is called only to reload after a failure.
 */
import { StyleSheet, View } from 'react-native'
import { findTeamGroupRanking, type RankingRow, sliceCompetitionRanking } from '#/club/competitions/rankings'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { TeamLogo } from '../TeamLogo'

type ViewProps = { ranking: RankingRow[]; teamId: string; onPressTeam: (teamId: string, label: string) => void }

/**
 * A component of its own because it calls useTheme. Inside renderRanking that hook would run in
 * some renders and not in others, which React forbids.
 */
const ScoutingTeamRankingPreviewView = ({ ranking, teamId, onPressTeam }: ViewProps) => {
  const { secondary } = useTheme()
  const rows = sliceCompetitionRanking(ranking, teamId)
  // An empty slice gives a message and also leaves out the button to the Ranking tab.
  if (rows.length === 0) return <EmptyComponent title={translateScouting('ranking.no_team_ranking_found')} />
  return (
    <>
      {rows.map(({ id, name, logoUrl, rank }) => {
        // The team's own row is highlighted and can't be pressed, since it would lead to the team
        // already on screen. Its text colour is derived from the highlight colour to stay
        // readable.
        const isOwn = id === teamId
        const text = isOwn ? { bold: true, color: getContrastColor(secondary) } : {}
        return (
          <Touchable
            key={id}
            disabled={isOwn}
            onPress={() => onPressTeam(id, name)}
            style={[styles.row, isOwn && { backgroundColor: secondary }]}
          >
            <Typography {...text} numberOfLines={1} width={20}>
              {`${rank}.`}
            </Typography>
            <TeamLogo logoUrl={logoUrl} size={20} />
            <Typography {...text} numberOfLines={2} flex={1}>
              {name}
            </Typography>
          </Touchable>
        )
      })}
      <Button
        variant="ghost"
        isSmall
        typographyProps={{ bold: true }}
        onPress={() => Navigation.onJumpToTab('Ranking')}
      >
        {translateScouting('see_more')}
      </Button>
    </>
  )
}

/** The team among its neighbours in its main competition. */
export const ScoutingTeamRankingPreview = () => {
  // The flags are found under the name of the store method that loads the ranking, so the keys and
  // the method must be renamed together.
  const { clubTeamId, competition, rankings, isLoading, hasFailed, onLazyGetTeamLeagueRanking, onPressTeamCalendar } =
    useScoutingTeam((store) => ({
      clubTeamId: store.clubTeamId,
      competition: store.competition,
      rankings: store.competitionRankings,
      isLoading: Boolean(store.loadingMap.onLazyGetTeamLeagueRanking),
      hasFailed: Boolean(store.errorMap.onLazyGetTeamLeagueRanking),
      onLazyGetTeamLeagueRanking: store.onLazyGetTeamLeagueRanking,
      onPressTeamCalendar: store.onPressTeamCalendar,
    }))

  // Failure is tested before loading, so the error stays visible during a reload for as long as
  // errorMap still holds it. The competition may be missing, in which case the reload passes
  // undefined as the tournament id.
  const renderRanking = () => {
    if (hasFailed) {
      return (
        <ErrorComponent
          message={translateScouting('ranking.e_get')}
          onReload={() => onLazyGetTeamLeagueRanking(true, competition?.tournamentId)}
        />
      )
    }
    // Three placeholder rows; the numbers serve only as keys.
    if (isLoading) return [1, 2, 3].map((row) => <Skeleton key={row} height={20} />)
    const ranking = findTeamGroupRanking(rankings, clubTeamId)
    return <ScoutingTeamRankingPreviewView ranking={ranking} teamId={clubTeamId} onPressTeam={onPressTeamCalendar} />
  }
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <Heading>{translateScouting('ranking.title')}</Heading>
        <Typography sub isTruncated style={styles.competition}>
          {competition?.name}
        </Typography>
      </View>
      {renderRanking()}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  title: { ...CENTER_ROW, justifyContent: 'space-between', gap: THEME_SPACING_2 },
  competition: { flexShrink: 1 },
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 36, paddingHorizontal: THEME_SPACING_2, borderRadius: 5 },
})
