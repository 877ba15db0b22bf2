/*
 * Lists ticket, accommodation and travel of an assignment in a collapsed section, each with its
 * status and its note. The field names are built from `kind`, so one loop serves all three: a
 * status is read, its loading flag looked up and its change reported under the same
 * `${kind}Status` key.
 */
import { StyleSheet, View } from 'react-native'
import { GameScoutAssignmentBookingStatus } from '#/club/scouting-events/GameScoutAssignmentBookingStatus'
import { translate } from '#/i18n/toolkit'
import { Collapse } from '#/ui/components/Collapse'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { AssignmentCardProps } from './GameScoutAssignmentCard'

/**
 * `as const` keeps each `kind` a literal type, which lets `${kind}Status` and
 * `${kind}Informations` be checked as field names. A new entry needs both fields on the travel
 * data and a `game.assignments` translation. Parking has no status and is shown under travel
 * instead.
 */
const kinds = [
  { kind: 'ticket', iconName: 'ticket' },
  { kind: 'accommodation', iconName: 'bed' },
  { kind: 'travel', iconName: 'airplane-takeoff' },
] as const

/** What is said about the ticket, the hotel and the way. Nothing while nothing is said. */
export const AssignmentBooking = ({
  assignment,
  canAdminEvent,
  loadingStatusMap,
  onStatusChange,
}: AssignmentCardProps) => {
  // The empty object lets an assignment without travel data run through the same lookups; they all
  // give undefined and the count is 0.
  const travel = assignment.travelInformations ?? {}
  const { ticketInformations, accommodationInformations, travelInformations, parking } = travel
  // Counts written notes, not statuses: a ticket note and a parking note give 2, while a status
  // without any note gives 0 and keeps the section away.
  const count = [ticketInformations, accommodationInformations, travelInformations, parking].filter(Boolean).length
  if (count === 0) return null
  return (
    <Collapse isCollapsed title={translate('game.assignments.booking')} count={count}>
      <View style={styles.kinds}>
        {kinds.map(({ kind, iconName }) => {
          // Serves as the heading and also as the label of the status control.
          const label = translate(`game.assignments.${kind}`)
          return (
            <View key={kind}>
              <View style={SB_ROW}>
                <Typography bold>{label}</Typography>
                <GameScoutAssignmentBookingStatus
                  iconName={iconName}
                  label={label}
                  status={travel[`${kind}Status`]}
                  loading={loadingStatusMap[`${kind}Status`]}
                  readOnly={!canAdminEvent}
                  onStatusChange={(status) => onStatusChange(`${kind}Status`, status)}
                />
              </View>
              <Details title={translate('informations')} text={travel[`${kind}Informations`]} />
              {kind === 'travel' && <Details title={translate('game.assignments.parking')} text={parking} />}
            </View>
          )
        })}
      </View>
    </Collapse>
  )
}

/**
 * Drops the title together with a missing text, so no heading stands over nothing.
 */
const Details = ({ title, text }: { title: string; text?: string | null }) =>
  text ? (
    <>
      <Typography sub>{title}</Typography>
      <Typography fontSize="xs">{text}</Typography>
    </>
  ) : null

const styles = StyleSheet.create({ kinds: { gap: THEME_SPACING_2 } })
