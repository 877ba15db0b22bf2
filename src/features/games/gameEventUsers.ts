import type { GameEventUserMap, GenericEventAction } from '#/club/games/gameEventRecords'
import type { GameV2 } from '#/club/games/gameRecords'
import { listPlayers } from '#/club/games/teamSheets'
import type { UserInfo } from '#/club/people/personRecords'
import type { Maybe } from '#/model/Maybe'

/** Whoever takes part several times is listed several times. */
export const extractUserIdsFromGameEvent = (action: Maybe<GenericEventAction>): string[] =>
  action
    ? [...(action.userId ? [action.userId] : []), ...(action.children ?? []).flatMap(extractUserIdsFromGameEvent)]
    : []

const pickNames = ({ id, firstName, lastName, nickname }: UserInfo): UserInfo => ({
  id,
  firstName,
  lastName,
  nickname,
})

/** Of the players of the game, those whom the event names. */
export const computeEventUsersFromGameEvent = (
  game: Maybe<GameV2>,
  action: Maybe<GenericEventAction>,
): GameEventUserMap => {
  const userIds = new Set(extractUserIdsFromGameEvent(action))
  const users = listPlayers(game?.teams)
    .map(({ participant }) => participant.userInfo)
    .filter(({ id }) => userIds.has(id))
  return Object.fromEntries(users.map((user) => [user.id, pickNames(user)]))
}

type TimelineLine = { user?: UserInfo | null; label?: string | null }

/** The people of one entry of the timeline, each with everything that the entry says of them. */
export const computeUserOfTimelineDescriptor = ({
  children,
}: {
  children?: Record<string, TimelineLine[] | undefined> | null
}): (UserInfo & { label: string })[] => {
  const labelled = new Map<string, { user: UserInfo; labels: string[] }>()
  for (const { user, label } of Object.values(children ?? {}).flatMap((lines) => lines ?? [])) {
    if (!user) continue
    const entry = labelled.get(user.id) ?? { user, labels: [] }
    if (label) entry.labels.push(label)
    labelled.set(user.id, entry)
  }
  return [...labelled.values()].map(({ user, labels }) => ({ ...pickNames(user), label: labels.join(' - ') }))
}
