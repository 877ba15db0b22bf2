/*
 * Lays out the notes on ticket, accommodation, travel and parking as a grid of cards, two in a row
 * on large screens and one below that.
 */
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate } from '#/i18n/toolkit'
import { ScoutingReportType } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'

/** What a scout who goes to the stadium has to know about the way. */
export const ScoutEventBookingDetails = ({ scoutEvent }: { scoutEvent: ScoutEvent }) => {
  const { reportType, travelInformations } = scoutEvent
  // The notes matter just for a report made at the stadium; for another type, or without travel
  // data, nothing is shown.
  if (reportType !== ScoutingReportType.Stadium || !travelInformations) return null
  // Each key is also the end of a translation key, such as game.assignments.ticket, so renaming
  // one needs a matching label. The order here is the order of the cards, and an empty text shows
  // "-" instead of removing its card.
  const texts = {
    ticket: travelInformations.ticketInformations,
    accommodation: travelInformations.accommodationInformations,
    travel: travelInformations.travelInformations,
    parking: travelInformations.parking,
  }
  return (
    <Grid container spacing={VIEW_SPACING}>
      {Object.entries(texts).map(([kind, text]) => (
        <Grid key={kind} item xs={12} lg={6}>
          <Card>
            <Heading fontSize="sm">{translate(`game.assignments.${kind}`)}</Heading>
            <Typography>{text || '-'}</Typography>
          </Card>
        </Grid>
      ))}
    </Grid>
  )
}
