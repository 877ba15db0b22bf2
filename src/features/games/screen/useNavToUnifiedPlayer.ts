/*
 * Returns a function that picks the club's page or the scouting page through hasClubPage and
 * navigates there with the user id and label. The team id only serves that choice and isn't passed
 * on.
 */
import { usePlayers } from '#/club/players/PlayersContext'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { hasClubPage } from './hasClubPage'

/** Gives what opens a player's page from a game. */
export const useNavToUnifiedPlayer = () => {
  const { profileUserType, featureAccess, allTeamsMap } = useSdk()
  const usersMap = usePlayers((players) => players.usersMap)
  return (userId: string, teamId: string | null | undefined, label: string) => {
    const isOwn = hasClubPage({ profileUserType, featureAccess, allTeamsMap }, usersMap, userId, teamId)
    Navigation.onNavigate(isOwn ? 'UserPlayerDetails' : 'ScoutingPlayer', { userId, label })
  }
}
