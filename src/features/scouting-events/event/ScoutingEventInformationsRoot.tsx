/*
 * Lays out the details of the loaded event as a scrolling column of blocks, ending with tiles that
 * jump to the other tabs. The event and the refresh action come from the event store. Some blocks
 * are given the event as a prop, while the two for the linked fixture and game are given nothing.
 */
import { StyleSheet, View } from 'react-native'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutEventBookingDetails } from './ScoutEventBookingDetails'
import { ScoutEventDetails } from './ScoutEventDetails'
import { ScoutEventLinkedFixtureDetails } from './ScoutEventLinkedFixtureDetails'
import { ScoutEventLinkedGame } from './ScoutEventLinkedGame'
import { ScoutEventQuestionnaire } from './ScoutEventQuestionnaire'
import { useScoutingEvent } from './ScoutingEventContext'
import { useScoutingEventShortcuts } from './scoutingEventTabs'

/** The first tab of a scouting event: what there is to do, and how far it is. */
export const ScoutingEventInformationsRoot = () => {
  const { scoutEvent, onRefresh } = useScoutingEvent((store) => ({
    scoutEvent: store.scoutEvent,
    onRefresh: store.onRefresh,
  }))
  // Called before the null return below, so that the number of hooks stays the same when the event
  // arrives or goes.
  const shortcuts = useScoutingEventShortcuts(Navigation.onJumpToTab)
  if (!scoutEvent) return null
  // Pulling down runs the store's onRefresh. Its rejection is swallowed here, since nobody else
  // waits for this promise and it would otherwise end as an unhandled one.
  return (
    <ViewWrapper hasScrollView onRefresh={() => onRefresh().catch(noOp)}>
      <View style={styles.blocks}>
        <ScoutEventDetails scoutEvent={scoutEvent} />
        <ScoutEventLinkedFixtureDetails />
        <ScoutEventLinkedGame />
        <ScoutEventQuestionnaire scoutEvent={scoutEvent} />
        <ScoutEventBookingDetails scoutEvent={scoutEvent} />
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })
