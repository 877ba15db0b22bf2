/*
 * Binds the tabs of an event to their screens. Small wrappers read the id or the event from the
 * store and pass it to general screens for activity, notes, dashboards and snapshots, which are
 * told by a type or a context that they deal with a scouting event. The last component joins these
 * screens with the tab names, titles and availability kept in scoutingEventTabs, or shows a lock
 * card in place of them all.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { extractScoutingEventLinkedEntities, type SnapshotCreateParams } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { ActivityCenterRootBase } from '#/features/activity/ActivityCenterRootBase'
import { ScoutingNotesBase } from '#/features/notes/list/ScoutingNotesBase'
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType, EntityType, NoteEntityType, PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { LockerModeCard } from '#/navigation/views/LockerModeCard'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useScoutingEvent } from './ScoutingEventContext'
import { ScoutingEventInformationsRoot } from './ScoutingEventInformationsRoot'
import { ScoutingEventPlayersRoot } from './ScoutingEventPlayersRoot'
import {
  getScoutingEventTabTitle,
  type ScoutingEventTab,
  scoutingEventTabs,
  useAvailableScoutingEventTabs,
} from './scoutingEventTabs'

/**
 * Needs just the id, which the store knows before the event itself has been loaded.
 */
const Activity = () => {
  const id = useScoutingEvent((store) => store.eventId)
  return <ActivityCenterRootBase parameters={{ id, type: EntityType.ScoutingEvent }} />
}

/**
 * The link carries the title as its label, so it can't be built without the event and stays empty
 * until then.
 */
const Notes = () => {
  const event = useScoutingEvent((store) => store.scoutEvent?.event)
  return <ScoutingNotesBase link={event && { id: event.id, label: event.title, type: NoteEntityType.ScoutingEvent }} />
}

/**
 * The same context goes to the list and to the dashboard opened from it. The event's id is passed
 * on as the sessionId and its start as the date, both undefined while there is no event.
 */
const ScoutingEventPerfbiRoot = () => {
  const event = useScoutingEvent((store) => store.scoutEvent?.event)
  const context = PerfDashboardContext.ScoutingPlayer
  return (
    <PerfbiDashboardEventListRoot
      context={context}
      onPressDashboard={(dashboardId, label) =>
        Navigation.onNavigate('PerfbiDashboard', {
          dashboardId,
          label,
          sessionId: event?.id,
          date: event?.startDate,
          context,
        })
      }
    />
  )
}

/** What a report about the open event is attached to. */
const useCreateParamsForScoutingEventSnapshot = (): SnapshotCreateParams => {
  // The team map goes into the extraction along with the event. Without an event the result is an
  // empty object, whose missing mainLinkedEntity then switches off the creation of snapshots.
  const { allTeamsMap } = useSdk()
  const scoutEvent = useScoutingEvent((store) => store.scoutEvent)
  return scoutEvent ? extractScoutingEventLinkedEntities(scoutEvent, allTeamsMap) : {}
}

const ScoutingEventPerfbiSnapshotsRoot = () => {
  const { id, scoutEvent } = useScoutingEvent(({ eventId, scoutEvent }) => ({ id: eventId, scoutEvent }))
  const createParams = useCreateParamsForScoutingEventSnapshot()
  const openWizard = useOpenSnapshotWizard()
  // The create handler is there only if the event gives a main linked entity and the hook returns
  // a wizard function; otherwise a falsy value is passed in place of the handler. The id comes
  // from the store's eventId, so the tab has its entity even when the label is still undefined.
  return (
    <PerfbiSnapshotsTab
      entity={{ id, label: scoutEvent?.event.title ?? undefined, type: DashboardSnapshotEntityType.ScoutingEvent }}
      onPressCreateSnapshot={createParams.mainLinkedEntity && openWizard && (() => openWizard(createParams))}
    />
  )
}

/**
 * Typed as a full record, so a new tab name in scoutingEventTabs does not compile until it has a
 * screen here. Names and screens must match in meaning, as the compiler can't tell one screen from
 * another.
 */
const tabScreens: Record<ScoutingEventTab, ComponentType<never>> = {
  Informations: ScoutingEventInformationsRoot,
  Players: ScoutingEventPlayersRoot,
  Perfbi: ScoutingEventPerfbiRoot,
  Snapshots: ScoutingEventPerfbiSnapshotsRoot,
  Activity,
  Notes,
}

export const ScoutingEventRootTabs = () => {
  const { lockerModeEnabled } = useSdk()
  const availableTabs = useAvailableScoutingEventTabs()
  // Checked after the hooks, so that switching the mode while the screen is open doesn't change
  // their order.
  if (lockerModeEnabled) {
    return (
      <View style={styles.locked}>
        <LockerModeCard forceEnabled />
      </View>
    )
  }
  // Unavailable tabs are marked as hidden and not left out, so NavigationTabs gets the complete
  // list in its fixed order each time. Titles are looked up on each render.
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.scouting.event"
      tabs={scoutingEventTabs.map((name) => ({
        name,
        title: getScoutingEventTabTitle(name),
        component: tabScreens[name],
        hide: !availableTabs[name],
      }))}
    />
  )
}

const styles = StyleSheet.create({ locked: { padding: VIEW_SPACING } })
