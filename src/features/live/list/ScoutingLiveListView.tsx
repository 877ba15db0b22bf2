/*
 * Lays out the day's lives in one scrolling page: the date, the games in progress and the upcoming
 * ones. Each group has a chip as its heading and a message in place of an empty list. The data and
 * the handlers come from the parent, so nothing is loaded here except through the pull to refresh.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { LiveLinks } from '#/club/live/CompetitionFixture'
import { LiveSections } from '#/club/live/LiveSections'
import type { Live } from '#/club/live/lives'
import { translateScouting } from '#/i18n/toolkit'
import { useToday } from '#/session/useToday'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3, THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Both lists must be arrays, since their length is read without a check.
 */
type Props = LiveLinks & { liveRunnings: Live[]; liveUpcomings: Live[]; onGetLiveList: () => void }

/**
 * The refreshing flag can stay false because ScoutingLiveList replaces this whole view with a
 * spinner while it loads. The remaining props are the handlers for presses, passed to both
 * sections alike.
 */
export const ScoutingLiveListView = ({ liveRunnings, liveUpcomings, onGetLiveList, ...links }: Props) => (
  <ScrollView refreshing={false} onRefresh={onGetLiveList} contentContainerStyle={styles.content}>
    <Typography bold fontSize="lg" textAlign="center" role="heading">
      {dayjs(useToday()).format('LL')}
    </Typography>
    <LiveGamesChip />
    {liveRunnings.length > 0 ? (
      <LiveSections {...links} isLive lives={liveRunnings} />
    ) : (
      <EmptyComponent title={translateScouting('live.no_live_inprogress')} />
    )}
    <UpcomingGamesChip />
    {liveUpcomings.length > 0 ? (
      <LiveSections {...links} lives={liveUpcomings} />
    ) : (
      <EmptyComponent title={translateScouting('live.no_live_upcoming')} />
    )}
  </ScrollView>
)

/**
 * Goes with the fixed red of the chip, which doesn't follow the theme either.
 */
const white = '#ffffff'

const LiveGamesChip = () => (
  <View style={[styles.chip, styles.live]}>
    <Icon name="television-play" size="sm" color={white} />
    <Typography bold color={white}>
      {translateScouting('live.inprogress')}
    </Typography>
  </View>
)

/**
 * Takes its background from the theme, unlike the chip for games in progress, and so keeps the
 * default colours of icon and text.
 */
const UpcomingGamesChip = () => {
  const { background } = useTheme()
  return (
    <View style={[styles.chip, styles.upcoming, { backgroundColor: background.paper }]}>
      <Icon name="calendar-start" size="sm" />
      <Typography bold>{translateScouting('live.upcoming')}</Typography>
    </View>
  )
}

/**
 * The margin of the upcoming chip adds to the gap of the page: VIEW_SPACING plus THEME_SPACING_4
 * minus VIEW_SPACING leaves exactly THEME_SPACING_4 above it. A change of the gap alone therefore
 * doesn't move it.
 */
const styles = StyleSheet.create({
  content: { padding: VIEW_SPACING, gap: VIEW_SPACING },
  chip: {
    ...CENTER_ROW,
    alignSelf: 'center',
    gap: THEME_SPACING_2,
    paddingVertical: THEME_SPACING_2,
    paddingHorizontal: THEME_SPACING_3,
    borderRadius: 20,
  },
  live: { backgroundColor: '#ED1C24' },
  upcoming: { marginTop: THEME_SPACING_4 - VIEW_SPACING },
})
