import { findPermissionsInPlayerTeams } from '#/club/medical/medicalRules'
import { usePlayers } from '#/club/players/PlayersContext'
import { AclModule } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'

/** What the user may know of a player's health. */
export const useMedicalRights = (userId: string) => {
  const { allTeamsPermissionsMap, permissions } = useSdk()
  const player = usePlayers(({ usersMap }) => usersMap[userId])
  const hasRight = (module: AclModule) => findPermissionsInPlayerTeams(player?.teams, allTeamsPermissionsMap, module)
  const hasMedicalPermissions = hasRight(AclModule.Medical)
  const hasParamedicalPermissions = hasRight(AclModule.Paramedical)
  return {
    hasMedicalPermissions,
    hasParamedicalPermissions,
    /** Of a player who isn't in the list the back end knows more. */
    mayRead: player
      ? hasMedicalPermissions || hasParamedicalPermissions
      : Boolean(permissions?.medical || permissions?.paramedical),
    mayPrescribe: player ? hasMedicalPermissions : Boolean(permissions?.medical),
  }
}
