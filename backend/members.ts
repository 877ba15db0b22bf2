/*
 * Merges the people who can sign in and the players of the squad into one kind of member. The list
 * is rebuilt from both collections at each call, so changes show at once, and looking somebody up
 * goes through that same list.
 */
import { type Person, people } from './demo/club'
import { type Player, players } from './demo/players'
import type { OpenCollection } from './records'

/** Somebody of the club, with or without a sign-in. */
export type Member = {
  userId: string
  /**
   * Its absence marks somebody without a player's role, which maySee relies on.
   */
  playerId?: string
  firstName: string
  lastName: string | null
  email?: string
  /** The teams that the person looks after. */
  coachedTeamIds: string[]
  playedTeamIds: string[]
  accountSubscriptionIds: string[]
}

/**
 * A player profile decides what the teams mean: with one they are played in, without one they are
 * coached. One of the two lists is therefore always empty.
 */
const toMember = ({ id, principal, firstName, lastName, teams, clubs, playerProfile }: Person): Member => ({
  userId: id,
  playerId: playerProfile?.playerId,
  firstName,
  lastName,
  email: principal,
  coachedTeamIds: playerProfile ? [] : teams.map(({ teamId }) => teamId),
  playedTeamIds: playerProfile ? teams.map(({ teamId }) => teamId) : [],
  accountSubscriptionIds: clubs.flatMap(({ accountSubscriptionIds }) => accountSubscriptionIds),
})

const fromSquad = ({ userId, playerId, firstName, lastName, teams, accountSubscriptionId }: Player): Member => ({
  userId,
  playerId,
  firstName,
  lastName,
  coachedTeamIds: [],
  playedTeamIds: teams.map(({ teamId }) => teamId),
  accountSubscriptionIds: [accountSubscriptionId],
})

export const createMembers = (open: OpenCollection) => {
  const persons = open('people', people)
  const squad = open('players', players)
  const all = () => {
    const signingIn = persons.all().map(toMember)
    // Somebody in both collections appears once, as the person who signs in, and so keeps the
    // email.
    const others = squad.all().filter(({ userId }) => !signingIn.some((member) => member.userId === userId))
    return [...signingIn, ...others.map(fromSquad)]
  }
  const get = (userId: string) => all().find((member) => member.userId === userId)

  return {
    all,
    get,
    /** Oneself, and whoever is in the same account as a person without a player's role. */
    maySee: (viewerId: string, userId: string) => {
      const [viewer, member] = [get(viewerId), get(userId)]
      if (viewerId === userId) return true
      return Boolean(
        viewer &&
          !viewer.playerId &&
          member?.accountSubscriptionIds.some((id) => viewer.accountSubscriptionIds.includes(id)),
      )
    },
  }
}
