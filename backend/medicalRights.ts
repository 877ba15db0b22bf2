/*
 * Works out, for a viewer and a player, which health modules the viewer holds in the teams they
 * have in common.
 */
import { AclModule } from '#/model/enums'
import { people } from './demo/club'
import { players } from './demo/players'
import type { OpenCollection } from './records'

type TeamRights = { teams: { teamId: string; modules: string[] }[] }

/** Who looks after a player's health: the medical and paramedical staff of one of the player's teams. */
export const createMedicalRights = (open: OpenCollection) => {
  const persons = open('people', people)
  const squad = open('players', players)
  return (viewerId: string, userId: string | undefined) => {
    const player = squad.all().find((candidate) => candidate.userId === userId)
    const rights = (persons.get(viewerId)?.acls ?? []) as TeamRights[]
    // Modules of other teams are dropped first, so a doctor of team A has no rights over a player
    // of team B alone. An unknown viewer or player gets two false values.
    const modules = rights
      .flatMap(({ teams }) => teams)
      .filter(({ teamId }) => player?.teams.some((team) => team.teamId === teamId))
      .flatMap((team) => team.modules)
    return { isMedical: modules.includes(AclModule.Medical), isParamedical: modules.includes(AclModule.Paramedical) }
  }
}
