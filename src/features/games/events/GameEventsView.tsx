/*
 * Lays out the events of a game below the buttons for adding a period or copying the game. The
 * same content is used in two ways: bare in simple mode, or in a scroll view that can be pulled to
 * refresh, between a header and a footer. The event list takes two paths, since the current one
 * decides whether the game counts as empty while a deferred one feeds the timeline.
 */
import { type ReactNode, useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ScrollView } from '#/ui/components/ScrollView'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { TimelineEvent } from './gameTimeline'
import { Timeline } from './Timeline'

export type GameEventsViewProps = {
  game: GameV2
  events: TimelineEvent[]
  /** Part of a page that scrolls by itself. */
  simpleMode?: boolean
  isEditable?: boolean
  hideComments?: boolean
  /**
   * Disables both buttons while it lasts, so that neither acts on a game that is just being loaded
   * again.
   */
  isGameRefreshing: boolean
  /** Absent where the game needs no period, or none may be added. */
  onAddPeriod?: () => void
  /** Absent where the game can't be copied to record its events. */
  onFork?: () => void
  isForking: boolean
  onRefresh: () => Promise<unknown>
  onPressEvent: (event: TimelineEvent) => void
  onPressPeriod: () => void
  /**
   * Header and footer stand outside the scroll view and stay in place; simple mode draws neither.
   */
  renderHeader?: ReactNode
  renderFooter?: ReactNode
}

/** The events of a game with what can be done to have more of them. */
export const GameEventsView = ({ events, simpleMode, renderHeader, renderFooter, ...props }: GameEventsViewProps) => {
  // Long timelines are drawn bit by bit, while the screen goes on answering.
  const shown = useDeferredValue<TimelineEvent[] | null>(events, null)
  // Called before the return for simple mode although that has no use for it, because hooks must
  // run in the same order on every render.
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  const content = (
    <>
      {props.onAddPeriod && (
        <Button
          isSmall
          borderRadius="full"
          startIconName="plus"
          disabled={props.isGameRefreshing}
          onPress={props.onAddPeriod}
          style={styles.button}
        >
          {translate('game.add_period')}
        </Button>
      )}
      {props.onFork && (
        <Button
          isSmall
          borderRadius="full"
          startIconName="cards-outline"
          disabled={props.isGameRefreshing}
          loading={props.isForking}
          onPress={props.onFork}
          style={styles.button}
        >
          {translate('game.add_game_events')}
        </Button>
      )}
      {events.length === 0 ? (
        <EmptyComponent title={translate('game.no_game_events')} />
      ) : (
        shown && (
          <Timeline
            events={shown}
            periods={props.game.info.periods}
            forceSimpleMode={simpleMode}
            isEditable={props.isEditable}
            hideComments={props.hideComments}
            onPressEvent={props.onPressEvent}
            onPressPeriod={props.onPressPeriod}
          />
        )
      )}
    </>
  )
  // A scroll view here would be nested in the one of the page, so the content comes without it,
  // and without padding and pull to refresh. The deferred list is null on the first render, so a
  // game with events shows neither the timeline nor the empty message for that moment.
  if (simpleMode) return <View style={styles.content}>{content}</View>
  return (
    <View style={styles.screen}>
      {renderHeader}
      <ScrollView
        style={styles.screen}
        contentContainerStyle={[styles.content, styles.padded]}
        refreshing={refreshing}
        onRefresh={refresh}
      >
        {content}
      </ScrollView>
      {renderFooter}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: VIEW_SPACING },
  padded: { padding: VIEW_SPACING },
  button: { alignSelf: 'center' },
})
