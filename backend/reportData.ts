/*
 * Gathers figures per player for one event and turns them into charts. `findEvent` looks up the
 * event, `compute` takes a snapshot of minutes and answers, and `draw` needs nothing but that
 * snapshot, so it never goes back to the event. The collections are opened by name and thus shared
 * with the routes that change them, which is why each `compute` sees the current records.
 */
import type { AnswersOfUser } from '#/api/services/questionnaires'
import type { SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import type { SnapshotData } from '#/features/performance/creation/snapshotData'
import { CalendarEventTypes, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import type { Chart } from './dashboardFigures'
import { type ClubEvent, getUsersOfTeam } from './demo/clubEvents'
import { computedFigures, figures } from './demo/dashboards'
import { computePlayedMinutes } from './demo/legacyGames'
import { scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { inventAnswers } from './demo/questionnaireAnswers'
import { forms } from './demo/questionnaires'
import { openGameCopies } from './gameCopies'
import { joinNames } from './joinNames'
import { openLegacyGames } from './legacyGames'
import { createMembers } from './members'
import type { OpenCollection } from './records'

type Figure = { sessionValue?: number; answerId?: string; text?: string }

/** What the club knows of each player at an event: time on the pitch and answers to the questionnaire. */
export const openReportData = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const copies = openGameCopies(open, season)
  const legacyGames = openLegacyGames(open)
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  // Keyed by event id, user id and phase, joined with slashes.
  const given = open<{ id: string; answers: AnswersOfUser }>('questionnaireAnswers')

  // Only the first link counts. An empty list finds nothing, and neither does an event of another
  // account.
  const findEvent = (account: string, links: Pick<SnapshotLinkedEntity, 'id'>[]) =>
    events.all().find(({ id, accountSubscriptionId }) => accountSubscriptionId === account && id === links[0]?.id)

  // The most specific source wins: the people a scout observes, then the single player the event
  // is for, then those with an entry in `answers`, and the whole team only when there is none.
  const listUsers = ({ assignment, playerId, teamId = '', answers }: ClubEvent): string[] => {
    if (assignment) return assignment.observedUserIds ?? []
    if (playerId) return squad.all().flatMap((player) => (player.playerId === playerId ? player.userId : []))
    const called = Object.keys(answers)
    return called.length > 0 ? called : getUsersOfTeam(teamId)
  }

  /** By user id. */
  const countMinutes = (event: ClubEvent, userIds: string[]): Record<string, number | undefined> => {
    const { accountSubscriptionId, id, game, type, answers } = event
    const copy = game && copies.find(accountSubscriptionId, id, game.context ?? '')
    const { home, away } = copy ? copies.describe(copy).teams : {}
    const onPitch = [home, away].flatMap((side) => side?.players?.players ?? [])
    // Play time is divided by 60 and rounded, so 5400 becomes 90. A time of 0 or none yields no
    // entry, which leaves a value from the legacy game in place.
    const ofGame = onPitch.flatMap(({ participant, computedPlayTime }) =>
      computedPlayTime ? [[participant.userInfo.id, Math.round(computedPlayTime / 60)]] : [],
    )
    const isSession = type === CalendarEventTypes.Training || type === CalendarEventTypes.PlayerSession
    // Whoever has not answered counts as present; only a refusal takes a player out.
    const present = isSession ? userIds.filter((userId) => answers[userId] !== PlayerConvocationStatus.Denined) : []
    // Milliseconds to minutes: a session from 10:00 to 11:30 lasts 90.
    const duration = (Date.parse(event.endDate) - Date.parse(event.startDate)) / 60_000
    const ofLegacyGame = type === CalendarEventTypes.Game ? computePlayedMinutes(legacyGames.describe(event)) : {}
    // Later entries replace earlier ones for the same user, so the order sets the priority: legacy
    // game, then game copy, then session length.
    return Object.fromEntries([
      ...squad.all().map(({ playerId, userId }) => [userId, ofLegacyGame[playerId]]),
      ...ofGame,
      ...present.map((userId) => [userId, duration]),
    ])
  }

  // Question ids are the form id, a dot and the key. There is no answer unless the event's form
  // has that question and the user took part in its phase; a question without a phase belongs to
  // the one after the event.
  const findAnswer = (event: ClubEvent, userId: string, key: string): Figure | undefined => {
    const form = forms.find(({ id }) => id === event.questionnaire?.id)
    const question = form?.questions.find(({ id }) => id === `${form.id}.${key}`)
    const phase = question?.phase ?? QuestionnairePhase.Post
    if (!form || !question || !event.participation[userId]?.includes(phase)) return undefined
    // Answers that were really given take precedence; invented ones fill in only when nothing is
    // stored for this event, user and phase.
    const { fixedAnswers, freeTextAnswers } =
      given.get([event.id, userId, phase].join('/'))?.answers ?? inventAnswers(form, phase, event.id, userId)
    const option = question.answers.find(({ id }) => fixedAnswers.includes(id))
    const text = freeTextAnswers.find(({ questionId }) => questionId === question.id)?.value
    // A chosen option goes before free text, and its sequence stands in when it has no numerical
    // value.
    if (option) return { sessionValue: option.numericalValue ?? option.sequence, answerId: option.id }
    return text ? { text } : undefined
  }

  // Load is minutes times the answer to `effort`: 90 minutes at 6 give 540. Without an effort
  // there is no load, but with an effort and no minutes the load is 0, whereas `minutes` itself is
  // left out when it is 0.
  const measure = (event: ClubEvent, userId: string, id: string, minutes = 0): Figure | undefined => {
    if (id === 'minutes') return minutes ? { sessionValue: minutes } : undefined
    if (id !== 'load') return findAnswer(event, userId, id)
    const effort = findAnswer(event, userId, 'effort')?.sessionValue
    return effort === undefined ? undefined : { sessionValue: minutes * effort }
  }

  /** Nothing while nobody has played or answered. */
  const compute = (event: ClubEvent, figureIds: string[]): SnapshotData | null => {
    const userIds = listUsers(event)
    const minutes = countMinutes(event, userIds)
    // Builds figure id, then user id, then value. Users without a value get no key at all, and the
    // check for emptiness below counts on that.
    const collect = <Value>(pick: (figure: Figure) => Value | undefined) =>
      Object.fromEntries(
        figureIds.map((id) => [
          id,
          Object.fromEntries(
            userIds.flatMap((userId) => {
              const figure = measure(event, userId, id, minutes[userId])
              const value = figure && pick(figure)
              return value === undefined ? [] : [[userId, value]]
            }),
          ),
        ]),
      )
    // Each figure ends up on one side only: those with text go to `textResults`, the others to
    // `results`.
    const results = collect(({ text, ...figure }) => (text ? undefined : figure))
    const textResults = collect(({ text }) => (text ? [{ text }] : undefined))
    const isEmpty = (id: string) => Object.keys({ ...results[id], ...textResults[id] }).length === 0
    // Figures listed in `computedFigures` don't justify a report by themselves: when no other
    // requested figure has a value, the result is null.
    if (figureIds.filter((id) => !computedFigures.includes(id)).every(isEmpty)) return null
    // Options of all forms, not just the event's own, so that any answer id can be looked up. A
    // leading number is cut from their texts below: "6 - Hard" becomes "Hard".
    const options = forms.flatMap(({ questions }) => questions).flatMap(({ answers }) => answers)
    const { id, label, startDate, endDate } = event
    return {
      allPlayers: userIds.map((userId) => {
        // Observed players may be no members, so their names come from the scouted players. A user
        // found in neither place keeps the row without a name.
        const { firstName, lastName } = members.get(userId) ?? scouted.get(userId) ?? {}
        return { userId, id: members.get(userId)?.playerId ?? userId, firstName, lastName }
      }),
      snapshotData: { results, textResults },
      longitudinalData: [],
      answerTextMap: Object.fromEntries(
        options.map((option) => [option.id, { text: option.shortText?.replace(/^\d+ - /, '') }]),
      ),
      userFormTypeMap: {},
      session: { id, label, startDate },
      sessions: [{ id, label, startDate }],
      dateRange: { startDate, endDate },
    }
  }

  /** The pages of a report, as they stay whatever happens to its event. */
  const draw = ({ allPlayers, snapshotData, answerTextMap }: SnapshotData): Chart[] =>
    Object.entries(figures).flatMap(([id, title]) => {
      const rows = allPlayers.flatMap(({ userId, firstName, lastName }) => {
        const { sessionValue, answerId } = snapshotData?.results?.[id]?.[userId ?? ''] ?? {}
        const text = snapshotData?.textResults?.[id]?.[userId ?? '']?.[0]?.text
        // A value of 0 is kept; a player is skipped only when both value and text are missing.
        if (sessionValue === undefined && !text) return []
        const label = joinNames(lastName, firstName)
        const shown = text ?? answerTextMap?.[answerId ?? '']?.text ?? undefined
        // An answer in free text has no number, so its row gets the value 0 beside the text.
        return [{ id: userId ?? '', label, value: Number(sessionValue ?? 0), text: shown, isPerson: true }]
      })
      // A figure nobody has a value for gets no chart.
      return rows.length > 0 ? [{ id, title, unit: id === 'minutes' ? 'min' : '', rows }] : []
    })

  return { findEvent, compute, draw }
}
