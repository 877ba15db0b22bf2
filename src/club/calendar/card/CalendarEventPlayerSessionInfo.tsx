/*
 * Fills the avatar of a player session from the event's additional data, and takes the sport from
 * the SDK context instead of the event.
 */
import { View } from 'react-native'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { useSdk } from '#/session/SdkContext'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { PlayerAvatar } from './PlayerAvatar'

/**
 * Without a drawing the badge shows the sport's training icon, and without a colour the avatar
 * takes that of player sessions.
 */
type Props = { event: CalendarEvent; sessionTypeSvg?: string | null; color?: string | null }

/** Whose session it is, for the staff. */
export const CalendarEventPlayerSessionInfo = ({ event: { additionalData }, sessionTypeSvg, color }: Props) => {
  const { sportId } = useSdk()
  return (
    <View style={FULLY_CENTER}>
      <PlayerAvatar
        playerId={additionalData.playerId}
        teamId={additionalData.team?.id}
        lastName={additionalData.playerSession?.lastName}
        sportId={sportId}
        sessionTypeSvg={sessionTypeSvg}
        color={color}
      />
    </View>
  )
}
