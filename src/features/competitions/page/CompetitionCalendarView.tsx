/*
 * Shows the games of the selected phase in sections under sticky headers, with a header for moving
 * between phases. The header offers a select and two step buttons, and all three change the phase
 * through the same store action. The list follows because it looks up its sections by the phase id
 * held in the store. Nothing is loaded here; the schedule must already be in the store.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { Select } from '#/forms/Select'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { DeferredRender } from '#/ui/components/DeferredRender'
import { GroupedList } from '#/ui/components/GroupedList'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { useCompetition } from './CompetitionContext'
import type { ScheduleSection } from './competitionSchedule'
import { SearchGameRowItem } from './SearchGameRowItem'

const PhaseHeader = () => {
  const { schedule, phaseId, onSetTournamentPhase } = useCompetition((store) => ({
    schedule: store.scheduleSectionMap,
    phaseId: store.phaseId,
    onSetTournamentPhase: store.onSetTournamentPhase,
  }))
  // Object keys come in insertion order, except that integer-like keys come first in ascending
  // order. This sequence fixes both the options and what previous and next mean.
  const phases = Object.keys(schedule)
  // Gives -1 when the current phase is not in the schedule.
  const position = phases.indexOf(phaseId)
  // With three phases and position 1, step -1 selects phases[0] and step 1 selects phases[2]. The
  // position check in onPress matters when no phase is current: from -1, a step forward would
  // otherwise pick the first phase and a step back would pass undefined.
  const renderStep = (iconName: string, label: string, isEnd: boolean, step: number) => (
    <IconButton
      variant="ghost"
      size="sm"
      iconName={iconName}
      accessibilityLabel={translate(label)}
      disabled={phases.length === 0 || isEnd}
      onPress={() => position >= 0 && onSetTournamentPhase(phases[position + step])}
    />
  )
  // Clearing is disabled because the list needs a phase to show. A phase without a title appears
  // as a dash, so its option is still visible. At the first phase the left button is disabled, at
  // the last one the right button.
  return (
    <HeaderNavigationCard>
      <View style={CENTER_ROW}>
        <View style={styles.select}>
          <Select
            accessibilityLabel={translateScouting('calendar.title')}
            disabledClearable
            isDisabled={phases.length === 0}
            options={phases.map((value) => ({ value, label: schedule[value].title || '-' }))}
            value={phaseId}
            onChange={onSetTournamentPhase}
          />
        </View>
        {renderStep('chevron-left', 'previous', position === 0, -1)}
        {renderStep('chevron-right', 'next', position === phases.length - 1, 1)}
      </View>
    </HeaderNavigationCard>
  )
}

/** One phase at a time, its games grouped by their start. */
export const CompetitionCalendarView = () => {
  // The optional chaining covers a phase id with no entry in the map; the list then receives an
  // empty array. Selecting just the sections keeps this component independent of the rest of the
  // store.
  const sections = useCompetition((store) => store.scheduleSectionMap[store.phaseId]?.sections)
  const { isDark } = useTheme()
  // The text colour is computed from this same value, so changing a shade here keeps the header
  // legible in both themes.
  const band = isDark ? kvColor.grey.darker : kvColor.grey.light
  // Section titles are parsed by dayjs, so they must hold a date and not a display text. The 'LLL'
  // format belongs to dayjs's localizedFormat plugin, which has to be loaded before this renders.
  return (
    <>
      <PhaseHeader />
      <DeferredRender>
        <Card style={styles.card}>
          <GroupedList<GameSearchItem, ScheduleSection<GameSearchItem>>
            sections={sections ?? []}
            stickySectionHeadersEnabled
            keyExtractor={({ eventId }) => eventId}
            renderSectionHeader={({ section }) => (
              <View style={[styles.band, { backgroundColor: band }]}>
                <Typography bold numberOfLines={1} color={getContrastColor(band)}>
                  {dayjs(section.title).format('LLL')}
                </Typography>
              </View>
            )}
            renderItem={({ item }) => (
              <View style={styles.game}>
                <SearchGameRowItem gameData={item} />
              </View>
            )}
          />
        </Card>
      </DeferredRender>
    </>
  )
}

/**
 * The header band adds THEME_SPACING to the usual side padding, which sets its title slightly
 * further in than VIEW_SPACING.
 */
const styles = StyleSheet.create({
  select: { flex: 1 },
  card: { flex: 1, marginTop: VIEW_SPACING },
  band: { padding: THEME_SPACING, paddingHorizontal: VIEW_SPACING + THEME_SPACING, borderRadius: THEME_SPACING },
  game: { marginVertical: VIEW_SPACING },
})
