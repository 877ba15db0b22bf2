/*
 * Decides what the calendar tab shows: placeholders while loading, an error with a reload button,
 * an empty notice, or the schedule itself. It also triggers the loading, reading all it needs from
 * the competition store. The schedule view reads the store by itself, so nothing is passed down to
 * it.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import { CompetitionCalendarView } from './CompetitionCalendarView'
import { useCompetition } from './CompetitionContext'

const LoadingSchedule = () => (
  <View style={styles.loading}>
    <Skeleton height={60} style={styles.header} />
    {['now', 'later'].map((section) => (
      <View key={section} style={styles.section}>
        <Skeleton />
        <Skeleton height={100} />
        <Skeleton height={100} />
      </View>
    ))}
  </View>
)

export const CompetitionCalendar = () => {
  // Emptiness is judged by the number of phases, so a phase without games still counts as a
  // schedule.
  const { competitionId, tournament, isLoading, hasFailed, isEmpty, onGetCompetitionCalendar } = useCompetition(
    (store) => ({
      competitionId: store.competitionId,
      tournament: store.tournament,
      isLoading: Boolean(store.loadingMap.onGetCompetitionCalendar),
      hasFailed: Boolean(store.errorMap.onGetCompetitionCalendar),
      isEmpty: Object.keys(store.scheduleSectionMap).length === 0,
      onGetCompetitionCalendar: store.onGetCompetitionCalendar,
    }),
  )
  // The tournament is not read in the effect but is listed as a dependency so that choosing
  // another season loads its calendar.
  useEffect(() => {
    if (competitionId) onGetCompetitionCalendar()
  }, [competitionId, tournament, onGetCompetitionCalendar])

  if (isLoading) return <LoadingSchedule />
  // Failure outranks old data: if a reload fails while a schedule is still in the store, the error
  // is shown in its place.
  if (!hasFailed && !isEmpty) return <CompetitionCalendarView />
  return (
    <CenterView style={styles.center}>
      {hasFailed ? <ErrorComponent onReload={() => onGetCompetitionCalendar()} /> : <EmptyComponent />}
    </CenterView>
  )
}

const styles = StyleSheet.create({
  loading: { padding: VIEW_SPACING, gap: VIEW_SPACING },
  header: { marginTop: THEME_SPACING_4 },
  section: { gap: VIEW_SPACING },
  center: { padding: VIEW_SPACING },
})
