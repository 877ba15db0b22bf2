/*
 * Adapts one lineup player to the shape that the pitch's jersey component takes, and adds the
 * theme's colours and a translated position label. Press handlers, the captain flag and the
 * disabled flag go through as they are.
 */
import { PitchPlayerJersey } from '#/club/pitch/PitchPlayerJersey'
import { translateSportPosition } from '#/i18n/labels'
import { useTheme } from '#/ui/theme/useTheme'
import type { LegacyLineupPlayer } from '../legacyComposition'

type Props = {
  player: LegacyLineupPlayer
  sportId: string | null
  isCaptain: boolean
  disabled?: boolean
  onPress?: () => void
  onLongPress?: () => void
}

const size = 44

/** A player on the pitch or on the bench. */
export const PlayerJersey = ({ player, sportId, ...props }: Props) => {
  const { isDark, primary } = useTheme()
  // The id is taken from the user info first and from the player's own userId only where that is
  // null or undefined. A player without a position gets no translated label.
  const { userInfo, userId, teamId, shirtNumber, positionId } = player
  return (
    <PitchPlayerJersey
      {...props}
      size={size}
      player={{
        participant: {
          userInfo: {
            id: userInfo.id ?? userId ?? '',
            firstName: userInfo.firstName ?? undefined,
            lastName: userInfo.lastName ?? undefined,
          },
        },
        teamId,
        shirtNumber,
      }}
      avatarBackgroundColor={primary}
      isDarkMode={isDark}
      positionLabel={positionId && translateSportPosition(sportId, positionId)}
    />
  )
}
