/*
 * Shows a game's events in a list with sections for the periods, which can be pulled down to
 * refresh. The scores and the line-up events are derived from the complete list here and then
 * shared: the sections and goal rows read the scores, and the line-up rows look back through the
 * line-up events. Presses in the rows are passed to the parent along with the event concerned.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { extractListItemId } from '#/ui/components/extractListItemId'
import { GroupedList } from '#/ui/components/GroupedList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { ListedGameEvent } from '../legacyGameRecords'
import { computeGameScoreByEvent } from '../legacyGameScore'
import type { EventDetailsProps } from './EventDetails'
import { GameEventRow } from './GameEventRow'
import { computeGameEventByPeriod, filterGameEventByLineupType } from './gameEventSections'
import { PeriodRow } from './PeriodRow'

/**
 * The two maps go unchanged to the rows, which resolve players and tactical systems with them.
 */
type Props = Pick<EventDetailsProps, 'gamePlayersMap' | 'lineupDefinitionMap'> & {
  isEditable: boolean
  gameEvents: ListedGameEvent[]
  teamId: string
  sportId: string | null
  gameSide: GameSide | null
  onRefresh: () => Promise<unknown>
  onPressEditEvent: (event: ListedGameEvent) => void
  onPressDeleteEvent: (event: ListedGameEvent) => void
}

/** The events of a game, period by period, with the score as it went. */
export const GameEventsList = (props: Props) => {
  const { gameEvents, teamId, sportId, gameSide, isEditable, onPressEditEvent, onPressDeleteEvent } = props
  // The returned flag drives the spinner, and the returned function wraps the parent's refresh.
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  // A running score depends on the goals of earlier periods, so it is computed before the events
  // are split into sections.
  const scoreMap = computeGameScoreByEvent(gameEvents, teamId, sportId)
  // Not limited to a section, because the system played before a change may have been set in an
  // earlier period.
  const lineupDefinitionEvents = filterGameEventByLineupType(gameEvents)
  // A section without a title gets no header, so its events stand without a band. The row's
  // callbacks are closures over the item, which lets GameEventRow call them without arguments.
  return (
    <GroupedList
      stickySectionHeadersEnabled
      sections={computeGameEventByPeriod(gameEvents, scoreMap)}
      keyExtractor={extractListItemId}
      renderSectionHeader={({ section }) =>
        section.title ? <PeriodRow section={section} gameSide={gameSide} istLastSection={section.isLast} /> : null
      }
      renderItem={({ item }) => (
        <GameEventRow
          event={item}
          isEditable={isEditable}
          teamId={teamId}
          scoreMap={scoreMap}
          gameSide={gameSide}
          gamePlayersMap={props.gamePlayersMap}
          lineupDefinitionMap={props.lineupDefinitionMap}
          lineupDefinitionEvents={lineupDefinitionEvents}
          onPressEditEvent={() => onPressEditEvent(item)}
          onPressDeleteEvent={() => onPressDeleteEvent(item)}
        />
      )}
      ListEmptyComponent={<EmptyComponent title={translate('game.no_game_events')} style={styles.empty} />}
      ListFooterComponent={<View style={styles.end} />}
      refreshing={refreshing}
      onRefresh={refresh}
    />
  )
}

const styles = StyleSheet.create({
  empty: { margin: VIEW_SPACING }, // The last score stays clear of the round button.
  end: { height: 60 },
})
