/*
 * Lays out the event as cards: the date, owner, place and video link, then a description if there
 * is one, then the guests. The heading's count, the summary of answers and the rows all come from
 * the same sorted list, so they agree with one another.
 */
import { StyleSheet, View } from 'react-native'
import { computeDateLabel } from '#/club/events/eventDateLabel'
import { VideoConferenceLink } from '#/club/events/VideoConferenceLink'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Stack } from '#/ui/components/Stack'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { ConvocationStatus } from './ConvocationStatus'
import { ExtraEventPlayer } from './ExtraEventPlayer'
import { getKnownGuests, sortInvitedUsers } from './extraEventGuests'
import type { ExtraEventRecord } from './extraEventRecords'

type Props = { event: ExtraEventRecord; connectedUserId: string | null }

export const ExtraEventInfoDetails = ({ event, connectedUserId }: Props) => {
  // The guests are narrowed down to the known ones before sorting, and nothing below goes back to
  // the event's own list.
  const guests = sortInvitedUsers(getKnownGuests(event), event.userId, connectedUserId)
  // The owner's name is taken from the guest list. If the owner isn't in it, the line with the
  // name is left out.
  const owner = guests.find(({ user }) => user.id === event.userId)
  // The optional texts are tested with a ternary because an empty string before && would itself be
  // rendered, and React Native takes strings only inside a text component.
  return (
    <Stack spacing={2} style={styles.cards}>
      <Card>
        <Stack spacing={1}>
          <TextWithIcon iconName="calendar-outline" text={computeDateLabel(event)} />
          {owner && <TextWithIcon iconName="account-supervisor-outline" text={translateUserName(owner.user)} />}
          {event.location ? <TextWithIcon iconName="map-marker-outline" text={event.location} /> : null}
          {event.visioUrl ? <VideoConferenceLink address={event.visioUrl} /> : null}
        </Stack>
      </Card>
      {event.desc ? (
        <Card>
          <Heading fontSize="sm">{translate('description')}</Heading>
          <Typography>{event.desc}</Typography>
        </Card>
      ) : null}
      <Card>
        <Heading fontSize="sm">{translate('event.x_guests', { x: guests.length })}</Heading>
        <ConvocationStatus invitedUsers={guests} />
        <View style={styles.guests}>
          {guests.map(({ user, status }) => (
            <ExtraEventPlayer
              key={user.id}
              user={user}
              status={status}
              isOwner={user.id === event.userId}
              connectedUserId={connectedUserId}
            />
          ))}
        </View>
      </Card>
    </Stack>
  )
}

const styles = StyleSheet.create({
  cards: { marginVertical: THEME_SPACING_2 },
  guests: { gap: THEME_SPACING_2, marginTop: THEME_SPACING_2 },
})
