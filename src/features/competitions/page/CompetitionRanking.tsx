/*
 * Loads and shows the standings of the selected tournament, one table per stage that has any rows.
 * Loading starts when a tournament is set or changed, and the results come back through the store
 * instead of the returned promise. A wrapper component receives the flags for loading, failure and
 * emptiness along with the tables.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { ScoutingCompetitionRankingTable } from '#/club/competitions/ScoutingCompetitionRankingTable'
import { translateScouting } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useCompetition } from './CompetitionContext'

/** A table for each group. */
export const CompetitionRanking = () => {
  const { rankings, tournament, isLoading, hasFailed, onGetCompetitionRanking, onPressTeam } = useCompetition(
    (store) => ({
      rankings: store.competitionRankings,
      tournament: store.tournament,
      isLoading: Boolean(store.loadingMap.onGetCompetitionRanking),
      hasFailed: Boolean(store.errorMap.onGetCompetitionRanking),
      onGetCompetitionRanking: store.onGetCompetitionRanking,
      onPressTeam: store.onPressTeam,
    }),
  )
  // The action rejects on failure, so the rejection is swallowed here. The user still sees the
  // error, because hasFailed is read from the store's errorMap.
  const load = () => onGetCompetitionRanking(true).catch(noOp)
  useEffect(() => {
    // Forced because the rankings already in the store may belong to the previously chosen
    // tournament, and an unforced call loads just what isn't there.
    if (tournament) onGetCompetitionRanking(true).catch(noOp)
  }, [tournament, onGetCompetitionRanking])

  // Stages with a null or empty ranking are dropped before counting. Three stages of which one is
  // empty leave two, so the wrapper scrolls; if all are empty, the notice appears.
  const stages = rankings.filter(({ ranking }) => ranking?.length)
  // The outer scroll view is requested for several tables but not for a single one, which handles
  // its own scrolling. A stage without a group name gets no heading and uses its index as key.
  return (
    <ViewWrapper
      isLoading={isLoading}
      showError={hasFailed}
      errorProps={{ message: translateScouting('competition.e_get_ranking'), onReload: load }}
      isEmpty={stages.length === 0}
      renderEmpty={
        <EmptyComponent hideTitle>
          <Typography bold>{translateScouting('competition.no_ranking_found')}</Typography>
        </EmptyComponent>
      }
      hasScrollView={stages.length > 1}
    >
      {stages.map(({ groupName, ranking }, index) => (
        <View key={groupName ?? index} style={styles.stage}>
          {groupName ? (
            <View style={styles.heading}>
              <Heading>{groupName}</Heading>
            </View>
          ) : null}
          <ScoutingCompetitionRankingTable ranking={ranking} onPressTeam={onPressTeam} />
        </View>
      ))}
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  /** A single table higher than the screen scrolls by itself. */
  stage: { flexShrink: 1, marginBottom: VIEW_SPACING },
  heading: { marginTop: THEME_SPACING, marginLeft: THEME_SPACING, marginBottom: 2 },
})
