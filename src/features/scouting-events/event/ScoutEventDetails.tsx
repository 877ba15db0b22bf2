/*
 * Shows the main facts of a scouting event in one card and lets its statuses be changed. The event
 * comes in as a prop, but the running status changes and the action that saves them come from the
 * store of the scouting event, so the card must stand inside its provider. Facts that are missing,
 * such as a scout or an address, leave out their line.
 */
import { StyleSheet, View } from 'react-native'
import { computeDateLabel } from '#/club/events/eventDateLabel'
import { EventLocationWithMap } from '#/club/places/EventLocationWithMap'
import { GameScoutAssignmentStatuses } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { getAssignationData } from '#/club/scouting-events/getAssignationData'
import { getReportTypeValues } from '#/club/scouting-events/getReportTypeValues'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useScoutingEvent } from './ScoutingEventContext'

/** Who watches, when and where, and the statuses. */
export const ScoutEventDetails = ({ scoutEvent }: { scoutEvent: ScoutEvent }) => {
  // A location without an address isn't shown, even if it has other data.
  const { event, scouts, reportType, eventLocation } = scoutEvent
  // Status changes have their loading state in the parallel map, apart from the loading map that
  // the other cards read.
  const { loadingStatusMap, onPatchAssignmentStatus } = useScoutingEvent((store) => ({
    loadingStatusMap: store.loadingParallelMap.onPatchAssignmentStatus,
    onPatchAssignmentStatus: store.onPatchAssignmentStatus,
  }))
  // Only the first scout is shown. With an empty list this is undefined, and the row with the
  // avatar is left out.
  const [scout] = scouts
  // Gives the icon and the label of the report type; a type that isn't among the values finds
  // nothing and gets no line.
  const report = getReportTypeValues().find(({ value }) => value === reportType)
  return (
    <Card style={styles.card}>
      {scout && (
        <View style={[CENTER_ROW, styles.scout]}>
          <UserAvatar userId={scout.id} name={translatePlayer(scout)} avatarSize={150} avatarProps={{ size: 'md' }} />
          <Typography bold style={styles.name}>
            {translatePlayer(scout)}
          </Typography>
        </View>
      )}
      <TextWithIcon iconName="account-search" text={event.title} />
      <TextWithIcon iconName="calendar-outline" text={computeDateLabel(event)} />
      {report && <TextWithIcon CustomIcon={report.icon} text={report.label} />}
      {eventLocation?.address ? <EventLocationWithMap location={eventLocation} /> : null}
      <Heading fontSize="sm">{translate('status')}</Heading>
      <GameScoutAssignmentStatuses
        allowTaskStatus
        calendarData={getAssignationData(scoutEvent)}
        loadingStatusMap={loadingStatusMap}
        onStatusChange={onPatchAssignmentStatus}
      />
    </Card>
  )
}

/**
 * The name may shrink, so a long one wraps beside the avatar instead of running out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  scout: { gap: THEME_SPACING_2 },
  name: { flexShrink: 1 },
})
