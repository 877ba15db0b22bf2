/*
 * Puts the calendar of the open player together with a button for creating entries. User id and
 * teams come from the player's store, while what may be created follows from the session's
 * permissions, features, role and sport.
 */
import { View } from 'react-native'
import { getCalendarCreateAction } from '#/club/calendar/getCalendarCreateAction'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { PlayerCalendar } from '#/features/calendar/otherCalendars/PlayerCalendar'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { FLEX1 } from '#/ui/theme/layout'
import { usePlayer } from './PlayerContext'

/** The tab with a player's agenda. What is created here invites the player from the start. */
export const PlayerCalendarTab = () => {
  const { permissions, featureAccess, isCoach, sportId } = useSdk()
  // While no player is loaded the user id is undefined. The create action then gets null for the
  // invited users, not a list holding undefined.
  const { userId, playerTeamIds } = usePlayer(({ player, playerTeamIds }) => ({
    userId: player?.userId,
    playerTeamIds,
  }))
  return (
    <FeatureUpdater featureId={AppFeature.Calendar}>
      <View style={FLEX1}>
        <PlayerCalendar userId={userId} teamIds={playerTeamIds} onClickEvent={onNavigateEvent} />
        <SpeedDial
          iconName="calendar-plus"
          options={getCalendarCreateAction(permissions, featureAccess, isCoach, sportId, userId ? [userId] : null)}
        />
      </View>
    </FeatureUpdater>
  )
}
