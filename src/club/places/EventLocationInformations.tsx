/*
 * Shows the places of an event as chips, with the margins of its booking below them. An effect
 * asks the account for its locations on mount and again when the account id changes; the account's
 * `locations` and loading flag then drive what is drawn. The names come from
 * `extractEventLocationsChipsName`, the margins from `extractBookingOffsets`. Once loading is over
 * and no name is left, nothing is shown, not even the margins.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { extractBookingOffsets } from '#/club/events/eventDates'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Chip } from '#/ui/components/Chip'
import { Skeleton } from '#/ui/components/Skeleton'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { extractEventLocationsChipsName } from './extractEventLocationsChipsName'
import type { EventBooking } from './placeRecords'

export type EventLocationInformationsProps = {
  /** A free text. */
  location?: string | null
  booking?: EventBooking | null
  eventDate?: string | null
  /** In minutes. */
  eventDuration: number
  /** Whose places these are; the session's account when absent. */
  accountSubscriptionId?: string | null
}

/** The places booked for an event, and how long before and after it they are held. */
export const EventLocationInformations = ({
  location,
  booking,
  eventDate,
  eventDuration,
  accountSubscriptionId,
}: EventLocationInformationsProps) => {
  const { locations, isLoading, onLazyGetLocations } = useAccount((account) => ({
    locations: account.locations,
    isLoading: Boolean(account.loadingMap.onLazyGetLocations),
    onLazyGetLocations: account.onLazyGetLocations,
  }))
  // A failed load is swallowed, as the free text can be shown without the account's places.
  useEffect(() => {
    onLazyGetLocations(false, accountSubscriptionId).catch(noOp)
  }, [onLazyGetLocations, accountSubscriptionId])

  const names = extractEventLocationsChipsName(location, booking, locations)
  // While loading, the block stays even without names, since the booked places may not be in the
  // map yet.
  if (!isLoading && names.length === 0) return null
  const { offsetBeforeInMin, offsetAfterInMin } = extractBookingOffsets(eventDate, eventDuration, booking)
  // The margins don't wait for the loading. They show as a pair: with 15 minutes before and 0
  // after, both rows appear, the second with its 0.
  return (
    <View style={styles.block}>
      <TextWithIcon iconName="map-marker-outline" text={translate('location')} />
      {isLoading ? (
        <Skeleton height={30} />
      ) : (
        <View style={styles.chips}>
          {names.map((name) => (
            <Chip key={name} variant="outlined">
              {name}
            </Chip>
          ))}
        </View>
      )}
      {(offsetBeforeInMin > 0 || offsetAfterInMin > 0) && (
        <View>
          <Margin title={translate('start_margin')} minutes={offsetBeforeInMin} />
          <Margin title={translate('end_margin')} minutes={offsetAfterInMin} />
        </View>
      )}
    </View>
  )
}

const Margin = ({ title, minutes }: { title: string; minutes: number }) => (
  <Typography>
    {title}: <Typography bold>{translate('x_minutes_short', { count: minutes })}</Typography>
  </Typography>
)

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING },
})
