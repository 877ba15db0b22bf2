/*
 * Serves the questionnaire of an event, its answers and who took part, in a generic form keyed by
 * user and a legacy form keyed by player. Requests first pass through `expectAsked`, which finds
 * event and form and settles which people the asker may deal with; the rest works on that result.
 * An event's `participation` decides whether somebody has answered, and the answer store holds
 * what was really sent. Where participation is marked but nothing is stored, answers are invented,
 * so both must change together.
 */
import { type Context, Hono } from 'hono'
import type { GenericQuestion, LegacyQuestion, Respondent } from '#/api/helpers/questionnaireAnswers'
import type {
  AnswersOfUser,
  GenericAnswers,
  GenericAnswersUpdate,
  LegacyAnswers,
  LegacyAnswersUpdate,
} from '#/api/services/questionnaires'
import type { Question, Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import { QuestionnairePhase } from '#/model/enums'
import { people } from './demo/club'
import { type ClubEvent, choose, getGenericId } from './demo/clubEvents'
import { scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { inventAnswers } from './demo/questionnaireAnswers'
import { forms } from './demo/questionnaires'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

/** What one person answered to one phase. */
type PhaseAnswers = { id: string; createdAt: string; createdBy: string; answers: AnswersOfUser }
type Asked = {
  event: ClubEvent
  form: Questionnaire
  people: Respondent[]
  /** Whose answers alone the asker may read; he still learns who has answered. */
  readableAuthor?: string
}

const generic = '/product/generic-events/:event/questionnaires/:questionnaire'
const legacyOfTeam = '/product/football-teams/:team/games/:event'
const legacyAnswers = '/product/games/:event/answers-v2'
const phases = Object.values(QuestionnairePhase)
/**
 * Stands in for somebody who has not answered, so that readers need no check for missing lists.
 */
const noAnswers: AnswersOfUser = { fixedAnswers: [], freeNumericalAnswers: [], freeTextAnswers: [] }

/**
 * An option's id is its question's id plus a last part: 'q-wellness.sleep.4' belongs to
 * 'q-wellness.sleep'.
 */
const getQuestionId = (optionId: string) => optionId.slice(0, optionId.lastIndexOf('.'))
const isAnswered = ({ id }: Question, { fixedAnswers, freeNumericalAnswers, freeTextAnswers }: AnswersOfUser) =>
  fixedAnswers.some((optionId) => getQuestionId(optionId) === id) ||
  [...freeNumericalAnswers, ...freeTextAnswers].some(({ questionId }) => questionId === id)

/** The questionnaires of events: what they ask, who has answered, and what. */
export const questionnaireRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const members = createMembers(open)
  const persons = open('people', people)
  const given = open<PhaseAnswers>('questionnaireAnswers')

  // Looks among the scouted players first, then among the members; someone found in neither keeps
  // his id and has no names.
  const describeScouted = (userId: string): Respondent => {
    const { firstName, lastName } = scouted.get(userId) ?? members.get(userId) ?? {}
    return { userId, firstname: firstName, lastname: lastName ?? undefined }
  }

  /** The event with its questionnaire, and whose answers the asker may see and give: players only their own. */
  const expectAsked = (c: Context<SignedIn>, eventId = c.req.param('event')): Asked => {
    const questionnaire = c.req.param('questionnaire')
    // An event can be asked for by its own id or by its generic one, as the different routes use
    // different forms.
    const event = events.all().find(({ id, game }) => id === eventId || getGenericId(id, game?.context) === eventId)
    const form = forms.find(({ id }) => id === event?.questionnaire?.id)
    const member = members.get(c.var.userId)
    const isOfTeam = [...(member?.coachedTeamIds ?? []), ...(member?.playedTeamIds ?? [])].includes(event?.teamId ?? '')
    // Scouting events open to members of the same account, but not to those who are players.
    const isScouting =
      event?.assignment && !member?.playerId && member?.accountSubscriptionIds.includes(event.accountSubscriptionId)
    // Each of these cases gives the same 404. The questionnaire is compared only on routes that
    // name one in their path.
    if (!event || !form || !(isOfTeam || isScouting) || (questionnaire && questionnaire !== form.id)) {
      throw refuse(404, 'QUESTIONNAIRE_NOT_FOUND')
    }
    if (event.assignment) {
      // A scout reports on each of the players to watch.
      const observed = (event.assignment.observedUserIds ?? []).map(describeScouted)
      // Reports remain listed for such a scout, but `collect` later drops those written by others.
      const readableAuthor = persons.get(c.var.userId)?.readsOwnReportsOnly ? c.var.userId : undefined
      return { event, form, people: observed, readableAuthor }
    }
    // The keys are the ids of the users called to the event. If there are none, the filter below
    // keeps the whole team.
    const called = Object.keys(event.answers)
    // Narrows step by step: the one player the event is about or else its team, then those called,
    // then, for a player who asks, himself alone.
    const people = squad
      .all()
      .filter(({ playerId, teams }) =>
        event.playerId ? playerId === event.playerId : teams.some(({ teamId }) => teamId === event.teamId),
      )
      .filter(({ userId }) => called.length === 0 || called.includes(userId))
      .filter(({ userId }) => !member?.playerId || userId === member.userId)
      .map(({ userId, playerId, firstName, lastName }) => ({
        userId,
        playerId,
        firstname: firstName,
        lastname: lastName ?? undefined,
      }))
    return { event, form, people }
  }

  // One entry per event, person and phase, such as '7/u-200/PRE'. Saving again under the same id
  // replaces the former answers.
  const getId = ({ id }: ClubEvent, userId: string, phase: QuestionnairePhase) => [id, userId, phase].join('/')
  const hasAnswered = ({ participation }: ClubEvent, userId: string, phase: QuestionnairePhase) =>
    participation[userId]?.includes(phase) ?? false
  const findAnswers = ({ event, form }: Asked, userId: string, phase: QuestionnairePhase): PhaseAnswers | undefined => {
    const id = getId(event, userId, phase)
    // Participation is asked before the store, so a phase that was reset shows nothing, and no
    // invented answers take its place.
    if (!hasAnswered(event, userId, phase)) return undefined
    const answers = inventAnswers(form, phase, event.id, userId)
    const createdAt = phase === QuestionnairePhase.Pre ? event.startDate : event.endDate
    // Answers really given win over the invented ones. For a scouting event the invented author is
    // the scout, which `collect` needs to tell whose report it is.
    return given.get(id) ?? { id, createdAt, createdBy: event.assignment?.scoutId ?? userId, answers }
  }
  const listParticipants = ({ event, people }: Asked, phase: QuestionnairePhase) =>
    people.filter(({ userId }) => hasAnswered(event, userId, phase))

  const setParticipation = ({ id }: ClubEvent, userId: string, phase: QuestionnairePhase, isAnswered: boolean) => {
    // The event is read afresh because the one passed in may be outdated. `remove` passes the same
    // event for each user, and resetting a second user from that copy would bring back the first
    // one's participation.
    const event = events.get(id) as ClubEvent
    // Taking the phase out first keeps it from being listed twice when answers are replaced.
    const others = (event.participation[userId] ?? []).filter((other) => other !== phase)
    const answered = isAnswered ? [...others, phase] : others
    events.put({ ...event, participation: { ...event.participation, [userId]: answered } })
  }
  /** Without a phase to replace, nobody may have answered the phase before. */
  const save = (c: Context<SignedIn>, asked: Asked, userId: string, answers: AnswersOfUser, replaced?: string) => {
    const { event, form, people } = asked
    // Also stops the empty id that `saveOfPlayer` passes when it finds no matching person.
    if (!people.some((person) => person.userId === userId)) throw refuse(403, 'NOT_YOURS')
    const answered = form.questions.find((question) => isAnswered(question, answers))
    // The phase is the one to replace, else that of the first question answered, else that of the
    // form's first question. A name outside the known phases finds nothing and gives a 400.
    const phase = phases.find((known) => known === (replaced ?? answered?.phase ?? form.questions[0].phase))
    if (!phase) throw refuse(400, 'UNKNOWN_PHASE')
    if (!replaced && hasAnswered(event, userId, phase)) throw refuse(409, 'ALREADY_ANSWERED')
    const createdAt = new Date().toISOString()
    given.put({ id: getId(event, userId, phase), createdAt, createdBy: c.var.userId, answers })
    // Without this mark the stored answers would stay unseen, since `findAnswers` looks at
    // participation first.
    setParticipation(event, userId, phase, true)
  }
  const remove = ({ event, people }: Asked, userIds: string[], phase: QuestionnairePhase) => {
    // Ids outside the people the asker may deal with are passed over without an error.
    for (const { userId } of people.filter((person) => userIds.includes(person.userId))) {
      given.remove(getId(event, userId, phase))
      setParticipation(event, userId, phase, false)
    }
  }

  const describe = (asked: Asked) => {
    // A whole percentage: 3 of 7 people give 43. With nobody asked the divisor becomes 1, and the
    // rate is 0 instead of NaN.
    const getRate = (phase: QuestionnairePhase) =>
      Math.round((100 * listParticipants(asked, phase).length) / (asked.people.length || 1))
    const { id, label, context } = asked.form
    return { questionnaire: { id, label, context }, responseRate: { pre: getRate('PRE'), post: getRate('POST') } }
  }
  const describeQuestion = ({ answers, translations, ...question }: Question, locale: string) => {
    // The translation is laid over the original, so fields it lacks, or a locale that is unknown,
    // leave the original wording.
    const translated = { ...question, ...translations?.[locale] }
    const options = answers.map((option) => ({ ...option, ...option.translations?.[locale] }))
    // `text` is taken after translating: the long text for the question, the short one for each
    // option. Options turn from a list into an object keyed by id.
    return {
      ...translated,
      text: translated.longText,
      answers: Object.fromEntries(options.map((option) => [option.id, { ...option, text: option.shortText }])),
    }
  }
  /** By person, what each has said to one question. */
  const collect = <Value>(
    asked: Asked,
    { phase }: Question,
    key: 'userId' | 'playerId',
    read: (answers: AnswersOfUser, author: { createdAt: string; createdBy: string }) => Value | undefined,
  ) =>
    Object.fromEntries(
      asked.people.flatMap((person) => {
        // Someone who has not answered gets empty lists and a blank author, so `read` can run on
        // him too.
        const { answers = noAnswers, createdAt = '', createdBy = '' } = findAnswers(asked, person.userId, phase) ?? {}
        // With a readable author set, this drops the reports of others and also those who have not
        // answered.
        if (asked.readableAuthor && asked.readableAuthor !== createdBy) return []
        const value = read(answers, { createdAt, createdBy })
        // Undefined means nothing was said to this question, and the person is then missing from
        // the result.
        return value === undefined ? [] : [[person[key] ?? '', value]]
      }),
    )
  const describeGenericAnswers = (asked: Asked, locale = '') => ({
    ...describe(asked),
    users: asked.people,
    questions: asked.form.questions.map((question): GenericQuestion => {
      const isOfQuestion = ({ questionId }: { questionId: string }) => questionId === question.id
      return {
        ...describeQuestion(question, locale),
        fixedAnswers: collect(asked, question, 'userId', ({ fixedAnswers }, author) => {
          // The stored answers cover a whole phase, so each question must pick out its own options
          // by the front part of their ids.
          const chosen = fixedAnswers.filter((id) => getQuestionId(id) === question.id)
          return chosen.length > 0 ? chosen.map((answerId) => ({ answerId, ...author })) : undefined
        }),
        numericalAnswers: collect(asked, question, 'userId', ({ freeNumericalAnswers }, author) => {
          const answer = freeNumericalAnswers.find(isOfQuestion)
          return answer && { value: answer.value, ...author }
        }),
        textAnswers: collect(asked, question, 'userId', ({ freeTextAnswers }, author) => {
          const answer = freeTextAnswers.find(isOfQuestion)
          return answer && { value: answer.value, ...author }
        }),
      }
    }),
  })

  /** How far each answer lies from what the person answers usually. */
  const compare = (asked: Asked) => {
    // Only questions in a category whose id starts with 'usual' are compared.
    const measured = asked.form.questions.filter(({ indicatorCategoryId }) => indicatorCategoryId?.startsWith('usual'))
    return asked.people.map(({ userId }) => ({
      userId,
      results: measured.flatMap(({ id, phase, indicatorCategoryId, answers }) => {
        const { fixedAnswers } = findAnswers(asked, userId, phase)?.answers ?? noAnswers
        const value = answers.find((option) => fixedAnswers.includes(option.id))?.numericalValue
        // The second option serves as the middle of the scale, so each measured question needs at
        // least two.
        const middle = answers[1].numericalValue ?? 0
        // The usual answer is the middle plus an offset chosen from person and question. With
        // value 4, middle 2 and a choice of 3, the difference is 4 - 2 - 0.3 = 1.7, which is above
        // 1 and shown in red.
        const difference = (value ?? 0) - middle - choose(userId + id, 10) / 10
        return value ? { id: indicatorCategoryId, difference, color: difference > 1 ? '#dc2626' : '#22c55e' } : []
      }),
    }))
  }

  // Games of a team know players where other events know users.
  const describeLegacyAnswers = (asked: Asked, locale = '') => ({
    ...describe(asked),
    players: asked.people,
    questions: asked.form.questions.map((question): LegacyQuestion => {
      const isOfQuestion = ({ questionId }: { questionId: string }) => questionId === question.id
      return {
        ...describeQuestion(question, locale),
        playerAnswers: collect(asked, question, 'playerId', ({ fixedAnswers, freeTextAnswers }, author) => {
          // Chosen options carry an `id` and comments a `text`, and both share one list.
          // `saveOfPlayer` tells them apart again by whether `text` is there.
          const chosen = fixedAnswers.filter((id) => getQuestionId(id) === question.id).map((id) => ({ id, ...author }))
          const comments = freeTextAnswers.filter(isOfQuestion).map(({ value }) => ({ text: value, ...author }))
          return chosen.length + comments.length > 0 ? [...chosen, ...comments] : undefined
        }),
        freePlayerAnswers: collect(asked, question, 'playerId', ({ freeNumericalAnswers }, author) => {
          // Numbers travel as text in the legacy form, and `saveOfPlayer` turns them back.
          const answer = freeNumericalAnswers.find(isOfQuestion)
          return answer && [{ text: String(answer.value), ...author }]
        }),
      }
    }),
  })
  const saveOfPlayer = (c: Context<SignedIn>, { playerId, ...input }: LegacyAnswers, replaced?: string) => {
    const asked = expectAsked(c)
    // Staff name the player they answer for; without a player id the asker himself is meant.
    const isOwn = (person: Respondent) => (playerId ? person.playerId === playerId : person.userId === c.var.userId)
    // Translates the legacy lists into the three generic ones, so that `save` serves both forms.
    // An entry with a text is a comment on the question its id belongs to, one without is a chosen
    // option.
    const answers = {
      fixedAnswers: input.playerAnswers.flatMap(({ id, text }) => (text === undefined ? id : [])),
      freeTextAnswers: input.playerAnswers.flatMap(({ id, text }) =>
        text === undefined ? [] : { questionId: getQuestionId(id), value: text },
      ),
      freeNumericalAnswers: input.freePlayerAnswers.map(({ questionId, text }) => ({
        questionId,
        value: Number(text),
      })),
    }
    save(c, asked, asked.people.find(isOwn)?.userId ?? '', answers, replaced)
    return c.body(null, 204)
  }
  const saveOfUsers = (c: Context<SignedIn>, answers: GenericAnswers['answers'], replaced?: string) => {
    // Each user is looked up, checked and saved in turn, and a refusal ends the loop at that user.
    for (const [userId, input] of Object.entries(answers)) save(c, expectAsked(c), userId, input, replaced)
    return c.body(null, 204)
  }

  return new Hono<SignedIn>()
    .get(generic, (c) => c.json(expectAsked(c).form))
    .get(`${generic}/answers`, (c) => c.json(describeGenericAnswers(expectAsked(c), c.req.query('locale'))))
    .get(`${generic}/answers/participation`, (c) => {
      const asked = expectAsked(c)
      const list = (phase: QuestionnairePhase) => listParticipants(asked, phase).map(({ userId }) => ({ userId }))
      return c.json({ pre: list('PRE'), post: list('POST') })
    })
    .post(`${generic}/answers`, async (c) => saveOfUsers(c, (await readBody<GenericAnswers>(c, ['answers'])).answers))
    .put(`${generic}/answers`, async (c) => {
      const { answers, phaseToReset } = await readBody<GenericAnswersUpdate>(c, ['answers', 'phaseToReset'])
      // Passing the phase to reset lets `save` overwrite answers already given, where a POST would
      // get a 409.
      return saveOfUsers(c, answers.answers, phaseToReset)
    })
    .delete(`${generic}/answers`, async (c) => {
      type Reset = { phase: QuestionnairePhase; usersToReset: string[] }
      const { phase, usersToReset } = await readBody<Reset>(c, ['phase', 'usersToReset'])
      remove(expectAsked(c), usersToReset, phase)
      return c.body(null, 204)
    })
    .post('/product/account-subscriptions/:account/performance/sessions', async (c) => {
      const { session } = await readBody<{ session: { id: string } }>(c, ['session'])
      // This path names no event, so the session's id from the body is used as the event's id.
      return c.json({ playerResults: compare(expectAsked(c, session.id)), indicators: [] })
    })

    .get('/product/questionnaires-v2/:questionnaire/games/:event', (c) => c.json(expectAsked(c).form))
    .get(`${legacyOfTeam}/answers`, (c) => c.json(describeLegacyAnswers(expectAsked(c), c.req.query('locale'))))
    .get(`${legacyOfTeam}/questionnaire-participation`, (c) => {
      const asked = expectAsked(c)
      // The same participants as on the generic route, but named by player id and as a plain list.
      const list = (phase: QuestionnairePhase) => listParticipants(asked, phase).map(({ playerId }) => playerId)
      return c.json({ pre: list('PRE'), post: list('POST') })
    })
    .post(legacyAnswers, async (c) => saveOfPlayer(c, await readBody<LegacyAnswers>(c, ['playerAnswers'])))
    .put(legacyAnswers, async (c) => {
      const { answers, phaseToReset } = await readBody<LegacyAnswersUpdate>(c, ['answers', 'phaseToReset'])
      return saveOfPlayer(c, answers, phaseToReset)
    })
    .delete(legacyAnswers, async (c) => {
      type Reset = { phase: QuestionnairePhase; playerId: string }
      const { phase, playerId } = await readBody<Reset>(c, ['phase', 'playerId'])
      const asked = expectAsked(c)
      // Answers are stored by user, so the player's id must be turned into user ids first. An
      // unknown player gives an empty list, and nothing is removed.
      const userIds = asked.people.filter((person) => person.playerId === playerId).map(({ userId }) => userId)
      remove(asked, userIds, phase)
      return c.body(null, 204)
    })
}
