/*
 * Lays out the status pickers of one scouting assignment in a wrapping row. Each picker is bound
 * to one key of the assignment data, from which it takes its status and saving flag, and a change
 * is reported to the owner together with that key. The component holds no state, so a new status
 * appears once the owner passes new data.
 */
import { StyleSheet, View } from 'react-native'
import type { AssignationData } from '#/club/events/eventRecords'
import { translate } from '#/i18n/toolkit'
import { ScoutingReportType } from '#/model/enums'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { GameScoutAssignmentBookingStatus } from './GameScoutAssignmentBookingStatus'
import { GameScoutAssignmentEventStatus } from './GameScoutAssignmentEventStatus'
import { GameScoutAssignmentTaskStatus } from './GameScoutAssignmentTaskStatus'

/**
 * The report type is part of the same data but is no status: it only decides which pickers appear.
 */
export type AssignmentStatusKey = Exclude<keyof AssignationData, 'reportType'>

type Props = {
  calendarData: AssignationData
  allowTaskStatus?: boolean
  isDense?: boolean
  readOnly?: boolean
  /** Those that are being saved. */
  loadingStatusMap?: { readonly [Key in AssignmentStatusKey]?: boolean }
  onStatusChange: (key: AssignmentStatusKey, status: string | null) => void
}

/**
 * The constant assertion keeps each key a literal type, so that it fits AssignmentStatusKey.
 */
const bookings = [
  { key: 'ticketStatus', iconName: 'ticket', textKey: 'game.assignments.ticket' },
  { key: 'accommodationStatus', iconName: 'bed', textKey: 'game.assignments.accommodation' },
  { key: 'travelStatus', iconName: 'airplane-takeoff', textKey: 'game.assignments.travel' },
] as const

/** The statuses of a scouting assignment; only who goes to the stadium books anything. */
export const GameScoutAssignmentStatuses = ({
  calendarData,
  allowTaskStatus,
  isDense,
  readOnly,
  loadingStatusMap,
  onStatusChange,
}: Props) => {
  // A missing report type counts as a stadium visit. For other types a booking is still listed
  // while it has a status, so existing data stays visible; once that status is cleared, its picker
  // disappears.
  const needsBookings = !calendarData.reportType || calendarData.reportType === ScoutingReportType.Stadium
  // Ties the picker's callback, which knows only the status, to the key it belongs to.
  const getPickerProps = (key: AssignmentStatusKey) => ({
    isDense,
    readOnly,
    status: calendarData[key],
    loading: Boolean(loadingStatusMap?.[key]),
    onStatusChange: (status: string | null) => onStatusChange(key, status),
  })
  return (
    <View style={styles.row}>
      {allowTaskStatus && <GameScoutAssignmentTaskStatus {...getPickerProps('taskStatus')} />}
      <GameScoutAssignmentEventStatus {...getPickerProps('validationStatus')} />
      {bookings
        .filter(({ key }) => needsBookings || calendarData[key])
        .map(({ key, iconName, textKey }) => (
          <GameScoutAssignmentBookingStatus
            key={key}
            {...getPickerProps(key)}
            iconName={iconName}
            label={translate(textKey)}
          />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: THEME_SPACING },
})
