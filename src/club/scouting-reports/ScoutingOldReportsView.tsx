/*
 * Shows the old reports as a list that loads further pages as it is scrolled and starts over when
 * pulled down. It only reads the store's state and calls its actions. The footer tells how loading
 * goes: placeholders during a request, an error card after a failure. The empty message waits
 * until neither is the case, so it doesn't flash up before the first answer.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingOldReportCard } from './ScoutingOldReportCard'
import type { OldReportsNavigation } from './ScoutingOldReports'
import type { OldReportsActions, OldReportsState } from './scoutingOldReportsStore'

type Props = OldReportsState &
  BoundActions<OldReportsActions> &
  Pick<OldReportsNavigation, 'onNavigateToFixture' | 'onNavigateToPlayer'> & {
    /** A page. */
    loading: boolean
    /**
     * The last page asked for failed; the reports loaded before it may still be listed.
     */
    haveError: boolean
    isRefreshing: boolean
    /**
     * Disables the XML chip of every card, so one file is fetched at a time.
     */
    loadingDownloadXML: boolean
    onShowPDF: (url: string, label: string) => void
  }

/**
 * The XML flag is also given as extraData, because the cards depend on it while the data stays the
 * same. Reloading from the error card begins at page 0, which empties the list first.
 */
export const ScoutingOldReportsView = (props: Props) => {
  // Pages count from 0, so the next one exists while currentPage + 1 is below totalPages. With 3
  // pages, page 1 leads on to page 2, and there 3 < 3 ends it. Before the first answer totalPages
  // is 0, so nothing is asked for.
  const { reports, currentPage, totalPages, loading, haveError, loadingDownloadXML } = props
  return (
    <VirtualList
      data={reports}
      extraData={loadingDownloadXML}
      keyExtractor={({ id }) => id}
      renderItem={({ item: report }) => (
        <ScoutingOldReportCard
          report={report}
          isXMLDisabled={loadingDownloadXML}
          onDownloadXML={props.onDownloadXML}
          onShowPDF={props.onShowPDF}
          onNavigateToFixture={props.onNavigateToFixture}
          onNavigateToPlayer={props.onNavigateToPlayer}
        />
      )}
      ListEmptyComponent={
        loading || haveError ? null : <EmptyComponent title={translateScouting('reports.no_reports_found')} />
      }
      ListFooterComponent={
        loading ? (
          <Placeholders />
        ) : haveError ? (
          <ErrorComponent message={translateScouting('e_get_data')} onReload={() => props.onGetReports(0)} />
        ) : null
      }
      refreshing={props.isRefreshing}
      onRefresh={props.onRefresh}
      onEndReachedThreshold={0.1}
      onEndReached={() => {
        // After a failure the error card, which moves the end of the list, waits for the person.
        if (!loading && !haveError && currentPage + 1 < totalPages) props.onGetReports(currentPage + 1)
      }}
      contentContainerStyle={styles.list}
    />
  )
}

const cardHeight = 100

/**
 * Stands below the cards already listed when a further page loads, and alone during the first
 * load.
 */
const Placeholders = () => (
  <View style={styles.gap} role="progressbar" aria-busy>
    {[1, 2, 3].map((card) => (
      <Skeleton key={card} height={cardHeight} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  gap: { gap: THEME_SPACING_2 },
  list: { gap: THEME_SPACING_2, padding: VIEW_SPACING },
})
