/*
 * Draws a row of icon buttons, each with the number of entries a player has in one of the other
 * tabs, and opens that tab on a press. The counts come from the shared scouting user data and the
 * feature flags decide which buttons appear. Nothing is loaded here.
 */
import { StyleSheet, View } from 'react-native'
import { getScoutingPlayerDataCount } from '#/club/scouting-players/card/scoutingPlayerCardRules'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { NavigateToPlayerTab } from './useNavigateToPlayerTab'

/** How much there is about a player in the other tabs. */
export const ScoutingPlayerDataCount = (props: { userId: string; onNavigateToTab: NavigateToPlayerTab }) => {
  const { feature, scouting } = useSdk().featureAccess
  // The fallback stands outside the selector, so a player without data doesn't make the selector
  // return a new object each time. All counts are then undefined.
  const counts = useScoutingUserData((data) => data.entityAdditionalDataMap.userData[props.userId]) ?? {}
  const { gameReportWithAnswersCount: gameReports, playerReportWithAnswersCount: playerReports } = counts
  // Reports on games and on players share one button, so their sum is shown only when both are
  // known: 2 and 3 give 5, 2 and null give no count. Zero is a number and counts as known.
  const hasReportCounts = typeof gameReports === 'number' && typeof playerReports === 'number'
  // Builds the props that the buttons have in common; icon or child is added where they are
  // spread.
  const button = (tab: Parameters<NavigateToPlayerTab>[0], accessibilityLabel: string, count?: number | null) => ({
    variant: 'ghost' as const,
    isSmall: true,
    displayNumberBackground: true,
    displayedNumber: getScoutingPlayerDataCount(count),
    accessibilityLabel,
    onPress: () => props.onNavigateToTab(tab),
  })
  // Shortlists need two flags, while Activity and Forms share one and appear together.
  return (
    <View style={styles.row}>
      {scouting.notes && (
        <IconButton {...button('Notes', translateScouting('notes.title'), counts.notesCount)}>
          <NotesIcon />
        </IconButton>
      )}
      {feature.snapshot && (
        <IconButton
          iconName="file-chart-outline"
          {...button('Snapshots', translate('menu_configuration.labels.perfbi-snapshots'), counts.reportsCount)}
        />
      )}
      {scouting.shortlist && feature.activity && (
        <IconButton
          iconName="format-list-bulleted"
          {...button('Shortlists', translateScouting('shortlist.title_plurial'), counts.shortlistsCount)}
        />
      )}
      {feature.activity && (
        <>
          <IconButton
            iconName="timeline-text-outline"
            {...button('Activity', translate('activities'), counts.activityLogsCount)}
          />
          <IconButton
            iconName="playlist-check"
            {...button(
              'Forms',
              translate('game.questionnaire.title'),
              hasReportCounts ? gameReports + playerReports : undefined,
            )}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...ROW_FLOW, justifyContent: 'center', gap: THEME_SPACING_2, paddingVertical: THEME_SPACING_2 },
})
