/*
 * Renders the loaded games as a list between the header bar and the filter panel. The rows are
 * computed from all games, the filters and the sort order on each render, so a changed filter
 * needs no request. The same rows feed the hook that scrolls once to the present. State and
 * actions of the tab arrive as props and are handed on to header and filters, while the press
 * handlers of the rows come from the team context.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useReducedMotion } from '#/platform/reducedMotion'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { RecyclerList, type RecyclerListRef } from '#/ui/components/RecyclerList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { ScoutingCalendarFilters } from './ScoutingCalendarFilters'
import { ScoutingTeamCalendarHeader } from './ScoutingTeamCalendarHeader'
import type { TeamCalendarActions, TeamCalendarState } from './teamCalendarStore'
import { computeInitialScrollIndex, filterCalendarGames } from './teamSchedule'

type Props = TeamCalendarState &
  BoundActions<TeamCalendarActions> & {
    games: GameSearchItem[]
    teamId: string
    isOfficialTeam: boolean
    onRefresh: () => Promise<unknown>
  }

/**
 * Also the height of the loading rows, so both states of the screen have to agree on it.
 */
export const GAME_ROW_HEIGHT = 100
/** The rows above have their heights by then. */
const firstScrollDelay = 500

/** Shows once, when the list opens, the next game on top and the last played one under it. */
const useScrollToToday = (rows: GameSearchItem[]) => {
  const list = useRef<RecyclerListRef<GameSearchItem>>(null)
  const isMotionReduced = useReducedMotion()
  // The index is that of the newest played game in descending order, so the row before it is the
  // next game: with last, next, drawn, lost, won it is 2, and `rows[1]` is next. An index of 0
  // gives undefined, and the list stays where it is.
  const findTop = useEffectEvent(() => rows[computeInitialScrollIndex(rows) - 1])
  // Takes the game instead of its index, because filters or sort order may change during the
  // delay. As an effect event it reads the latest rows.
  const scrollTo = useEffectEvent((game: GameSearchItem) => {
    const index = rows.indexOf(game)
    // A filter may have removed it meanwhile.
    if (index >= 0) list.current?.scrollToIndex({ index, animated: !isMotionReduced })
  })
  // Empty dependencies keep later filter changes from moving the list under the user's finger.
  useEffect(() => {
    const top = findTop()
    if (!top) return
    const timer = setTimeout(() => scrollTo(top), firstScrollDelay)
    // Leaving the tab within the delay must not scroll a list that is gone.
    return () => clearTimeout(timer)
  }, [])
  return list
}

/**
 * `tab` gathers the state and actions of the local store, which header and filter panel share.
 */
export const ScoutingTeamCalendarView = ({ games, teamId, isOfficialTeam, onRefresh, ...tab }: Props) => {
  const { filters, sortDirection } = tab
  const isScout = useSdk().featureAccess.feature.scouting
  const { background } = useTheme()
  const handlers = useScoutingTeam((store) => ({
    onPressTeam: store.onPressTeamCalendar,
    onPressCompetition: store.onPressCompetition,
    onPressFixtureAction: store.onPressFixtureAction,
  }))
  const rows = filterCalendarGames(teamId, games, filters, sortDirection)
  const list = useScrollToToday(rows)
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  return (
    <View style={styles.body}>
      <ScoutingTeamCalendarHeader {...tab} />
      <RecyclerList
        ref={list}
        data={rows}
        keyExtractor={({ eventId }) => eventId}
        estimatedItemSize={GAME_ROW_HEIGHT}
        refreshing={refreshing}
        onRefresh={refresh}
        contentContainerStyle={styles.rows}
        ListEmptyComponent={EmptyComponent}
        renderItem={({ item }) => (
          <SearchGameRow
            gameData={item}
            ownTeamId={teamId}
            isScout={isScout}
            backgroundColor={background.default}
            {...handlers}
          />
        )}
      />
      <ScoutingCalendarFilters {...tab} isOfficialTeam={isOfficialTeam} />
    </View>
  )
}

const styles = StyleSheet.create({ body: { flex: 1 }, rows: { padding: VIEW_SPACING } })
