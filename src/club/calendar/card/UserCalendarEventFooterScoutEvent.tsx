/*
 * Shows an assignment's report type and statuses in one row and saves the changes that the scout
 * makes. The outer component sets up a local store with the event and the SDK's access to the
 * server, and the view draws the store's state. Both status controls end in the same action,
 * `onPatchAssignmentStatus`, told apart by the key of the status.
 */
import { StyleSheet, View } from 'react-native'
import type { AssignationData, CalendarEvent } from '#/club/events/eventRecords'
import {
  type AssignmentStatusKey,
  GameScoutAssignmentStatuses,
} from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { GameScoutAssignmentTaskStatus } from '#/club/scouting-events/GameScoutAssignmentTaskStatus'
import { getAssignationReportTypeIcon } from '#/club/scouting-events/reportIcons'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Chip } from '#/ui/components/Chip'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { configUserCalendarEventFooterScoutEvent } from './scoutEventFooterStore'

/** Lets the scout change the statuses of an assignment in the agenda. */
export const UserCalendarEventFooterScoutEvent = ({ event }: { event: CalendarEvent }) => {
  const { dao, accountSubscriptionId } = useSdk()
  // What is drawn is `state.data`, not the event's own data, so a change shows through the store
  // without the parent passing a new event.
  const { state, actions, loadingParallelMap } = useLocalStore(configUserCalendarEventFooterScoutEvent, {
    event,
    dao,
    accountSubscriptionId,
  })
  return (
    <UserCalendarEventFooterScoutEventView
      data={state.data}
      onPatchAssignmentStatus={actions.onPatchAssignmentStatus}
      loadingStatusMap={loadingParallelMap.onPatchAssignmentStatus}
    />
  )
}

type ViewProps = {
  data: AssignationData
  /**
   * A null status clears the value: "No required" for the ticket is sent as `{ ticketStatus: {
   * value: null } }`.
   */
  onPatchAssignmentStatus: (key: AssignmentStatusKey, status: string | null) => void
  /**
   * Has a flag for each status because several changes can be under way at once. A missing key or
   * map means that nothing is loading.
   */
  loadingStatusMap?: { readonly [Key in AssignmentStatusKey]?: boolean }
}

export const UserCalendarEventFooterScoutEventView = ({
  data,
  onPatchAssignmentStatus,
  loadingStatusMap,
}: ViewProps) => (
  <View style={styles.row}>
    {data.reportType && (
      <Chip startIcon={getAssignationReportTypeIcon(data.reportType) ?? undefined}>
        {translateScouting(`assignation.reportType.${data.reportType}`)}
      </Chip>
    )}
    <View style={styles.task}>
      <GameScoutAssignmentTaskStatus
        isDense
        status={data.taskStatus}
        loading={Boolean(loadingStatusMap?.taskStatus)}
        onStatusChange={(status) => onPatchAssignmentStatus('taskStatus', status)}
      />
    </View>
    <GameScoutAssignmentStatuses
      isDense
      calendarData={data}
      loadingStatusMap={loadingStatusMap}
      onStatusChange={onPatchAssignmentStatus}
    />
  </View>
)

/**
 * The task status takes the width that the chip and the other statuses leave, and is clipped if
 * that is too little.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  task: { flex: 1, alignItems: 'flex-start', overflow: 'hidden' },
})
