/*
 * Shows one error as soon as any player of the list is flagged in the status error map, and
 * nothing otherwise. Retrying loads the whole list again, players who have a status included. The
 * request lifts their flags when it starts, so the message goes before the answer comes.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useScoutingUserData } from '../ScoutingUserDataManagerContext'

/** Above a list of players whose statuses didn't load: tries again for all of them. */
export const ErrorRetryUserStatus = ({ userIds, style }: { userIds: string[]; style?: StyleProp<ViewStyle> }) => {
  const { hasFailed, onGetUsersStatuses } = useScoutingUserData((data) => ({
    hasFailed: userIds.some((id) => data.userStatusErrorMap[id]),
    onGetUsersStatuses: data.onGetUsersStatuses,
  }))
  return hasFailed ? (
    <ErrorComponent
      isSmall
      message={translateScouting('player_status.e_get_players_status')}
      onReload={() => onGetUsersStatuses(userIds)}
      style={[{ marginBottom: THEME_SPACING_2 }, style]}
    />
  ) : null
}
