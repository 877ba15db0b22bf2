/*
 * Draws a player's avatar with a round badge that holds the drawing of the session type, or the
 * sport's training icon if there is no drawing.
 */
import { StyleSheet, View } from 'react-native'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { getEventColor } from '#/club/events/eventPresentation'
import { CalendarEventTypes } from '#/model/enums'
import { Avatar } from '#/ui/components/Avatar'
import { TrainingIcon } from '#/ui/components/TrainingIcon'
import { useAvatarSource } from '#/ui/components/useAvatarSource'

type Props = {
  playerId?: string | null
  /**
   * Only its initial is used, as the avatar's child: " Silva" gives "S", and a blank name gives
   * undefined.
   */
  lastName?: string | null
  /** The drawing of the session type. */
  sessionTypeSvg?: string | null
  sportId?: string | null
  teamId?: string | null
  color?: string | null
}

/** The player of a session, with its kind in the corner. */
export const PlayerAvatar = ({ playerId, lastName, sessionTypeSvg, sportId, teamId, color }: Props) => {
  const source = useAvatarSource({ playerId, teamId, avatarSize: 150 })
  // With `||` an empty string falls back to the default as well as null. The badge is filled with
  // the same colour as the avatar.
  const backgroundColor = color || getEventColor(CalendarEventTypes.PlayerSession)
  return (
    <Avatar
      size="md"
      source={source}
      bgColor={backgroundColor}
      borderWidth={2}
      style={styles.avatar}
      disabledBackgroundBadge
      badge={
        <View style={[styles.badge, { backgroundColor }]}>
          {sessionTypeSvg ? (
            <EventTypesSvg svg={sessionTypeSvg} size={badgeSize} color="#ffffff" />
          ) : (
            <TrainingIcon sportId={sportId} size={badgeSize} color="#ffffff" />
          )}
        </View>
      }
    >
      {lastName?.trim()[0]}
    </Avatar>
  )
}

const badgeSize = 12
/** The drawing has corners, which must not stand out of the disc. */
const badgePadding = 2
/**
 * 12 + 2 * 2 = 16, and half of it as the radius, 8, makes the badge a circle.
 */
const discSize = badgeSize + 2 * badgePadding

const styles = StyleSheet.create({
  avatar: { marginRight: 8 },
  badge: {
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
