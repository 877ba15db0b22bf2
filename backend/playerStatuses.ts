/*
 * Serves status lists and form types, comments on users, and the playing times of a team's last
 * game. Comment requests pass the check for the account first. Reading and writing then depend on
 * the tags involved, while deleting depends on who wrote the comment. Playing times aren't stored
 * here: they are computed from the game on each request, and the games collection is opened only
 * then.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { UserCommentInput } from '#/api/services/players'
import { CommentType, GameContext } from '#/model/enums'
import { people } from './demo/club'
import type { GameCopy } from './demo/games'
import { attendanceStatuses, comments, formTypes, genericStatuses, type StoredComment } from './demo/playerStatuses'
import { players } from './demo/players'
import { translateLabels } from './demo/translations'
import { computePlayTimes } from './gamePlayTimes'
import { createMedicalRights } from './medicalRights'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const commentsOfUser = '/product/account-subscriptions/:account/users/:user/comments-v2'
const statuses = '/generic-status/account-subscriptions/:account'

/**
 * The first form type is the default, so the order of that list matters and it must not be empty.
 */
const describeFormTypes = (locale: string | undefined) => ({
  types: translateLabels(formTypes, locale),
  defaultStatusId: formTypes[0].id,
})

/** How fit the players are, and what an account calls that. */
export const playerStatusRoutes = (open: OpenCollection) => {
  const squad = open('players', players)
  const written = open('userComments', comments)
  const members = createMembers(open)
  const persons = open('people', people)
  const getMedicalRights = createMedicalRights(open)
  const forAccount = refuseStrangers(open)

  /** Medical comments are for those who look after the health of one of the player's teams. */
  const checkRight = (c: Context<SignedIn>, tagIds: string[]) => {
    // This applies whatever the tags are: who may not see the user gets no further. The medical
    // check comes on top, and either of the two medical rights is enough for it.
    if (!members.maySee(c.var.userId, c.req.param('user') ?? '')) throw refuse(403, 'FORBIDDEN')
    const { isMedical, isParamedical } = getMedicalRights(c.var.userId, c.req.param('user'))
    if (tagIds.includes(CommentType.MEDICAL) && !isMedical && !isParamedical) throw refuse(403, 'FORBIDDEN')
  }
  // The user id and the tags are split off so that they don't reach the response; the caller has
  // already named the user in the path.
  const describe = ({ userId, tagIds, ...comment }: StoredComment) => comment

  // Finds the team's latest performance game that ended strictly before the given date. The
  // comparisons work on ISO strings, and the sort runs from new to old so that the first entry is
  // the one wanted. Without a match the result is undefined.
  const findLastGame = (teamId: string, endDate: string) =>
    open<GameCopy>('games')
      .all()
      .filter(
        ({ game: { context, owningTeam, event } }) =>
          context === GameContext.Performance && owningTeam?.teamId === teamId && (event.endDate ?? '') < endDate,
      )
      .sort((one, other) => (other.game.event.endDate ?? '').localeCompare(one.game.event.endDate ?? ''))[0]

  return new Hono<SignedIn>()
    .use(`${statuses}/*`, forAccount)
    .use(`${commentsOfUser}/*`, forAccount)
    .get('/product/account-subscriptions/:account/form-types', forAccount, (c) =>
      c.json(describeFormTypes(c.req.query('locale'))),
    )
    .get('/product/form-types', (c) => c.json(describeFormTypes(c.req.query('locale'))))
    .get(`${statuses}/statuses`, (c) => {
      // The language here comes from the signed-in person's record, whereas the form types take it
      // from the query.
      const locale = persons.get(c.var.userId)?.locale
      const translated = Object.entries(genericStatuses).map(([type, list]) => [type, translateLabels(list, locale)])
      return c.json({ statuses: Object.fromEntries(translated) })
    })
    .get(`${statuses}/customer-attendance-statuses`, (c) =>
      c.json({ customerAttendanceStatuses: { attendance_status: { all: attendanceStatuses } } }),
    )

    .post(`${commentsOfUser}/filtered`, async (c) => {
      const tagIds = await readBody<string[]>(c, [])
      checkRight(c, tagIds)
      // One shared tag is enough: a request for two tags also finds comments that carry just one
      // of them. An empty list of tags finds nothing.
      const isWanted = (comment: StoredComment) =>
        comment.userId === c.req.param('user') && comment.tagIds.some((tagId) => tagIds.includes(tagId))
      return c.json(written.all().filter(isWanted).map(describe))
    })
    .post(commentsOfUser, async (c) => {
      const { content, tagIds } = await readBody<UserCommentInput>(c, ['content', 'tagIds', 'visibility'])
      checkRight(c, tagIds)
      // The author's name is copied into the comment, so a later change of name leaves comments
      // already written as they are.
      const { firstName = '', lastName } = members.get(c.var.userId) ?? {}
      const comment = written.put({
        id: randomUUID(),
        userId: c.req.param('user'),
        content,
        tagIds,
        date: new Date().toISOString(),
        authorUserId: c.var.userId,
        authorFirstName: firstName,
        authorLastName: lastName ?? '',
      })
      return c.json(describe(comment), 201)
    })
    .delete(`${commentsOfUser}/:comment`, (c) => {
      const comment = written.get(c.req.param('comment'))
      // An unknown comment gives undefined here, which differs from the user in the path, so it
      // gets the same 404 as a comment on somebody else. This has to come before the check of the
      // author, which needs an existing comment.
      if (comment?.userId !== c.req.param('user')) throw refuse(404, 'COMMENT_NOT_FOUND')
      if (comment.authorUserId !== c.var.userId) throw refuse(403, 'FORBIDDEN')
      written.remove(comment.id)
      return c.body(null, 204)
    })

    .get('/product/football-teams/:team/football-games', (c) => {
      // Without an end date in the query, the search goes back from the present moment.
      const game = findLastGame(c.req.param('team'), c.req.query('endDate') ?? new Date().toISOString())
      const href = `/product/football-games/${game?.id}`
      // The list holds one link or none. The game's id appears only inside the link, as its last
      // segment.
      return c.json({ _embedded: { 'kv:footballGame': game ? [{ _links: { self: { href } } }] : [] } })
    })
    .get('/product/games/:game/football/teams/:team/lineup', (c) => {
      const game = open<GameCopy>('games').get(c.req.param('game'))
      if (!game) throw refuse(404, 'GAME_NOT_FOUND')
      const seconds = computePlayTimes(game, new Date())
      // Testing for the key rather than the value keeps players whose time is 0 seconds. The
      // second condition drops those of the squad who belong to other teams.
      const lineup = squad
        .all()
        .filter(({ userId, teams }) => userId in seconds && teams.some(({ teamId }) => teamId === c.req.param('team')))
      // Seconds become whole minutes: 2,730 seconds are 45.5 minutes and are reported as 46.
      return c.json(
        lineup.map(({ playerId, userId }) => ({
          playerIdentity: { playerId },
          playedTime: Math.round(seconds[userId] / 60),
        })),
      )
    })
}
