/*
 * Checks the questionnaire routes through a test club and signed-in users. The first test follows
 * one player's answers from sending to reading to removal; the second reads a past scouting report
 * as two different people.
 */
import { expect, test } from 'vitest'
import type { GenericAnswersRecord } from '#/api/helpers/questionnaireAnswers'
import { createSeasons } from './demo/season'
import { openClub } from './testClub'

/**
 * Events still to come, so the tests supply the answers themselves.
 */
const monitoring = createSeasons(new Date())
  .filter(({ type, startDate }) => type === 'playermonitoring' && startDate > new Date().toISOString())
  .map(({ id }) => `/product/generic-events/ge-${id}/questionnaires/q-wellness/answers`)

test('a player answers once, for nobody else, and the staff read it until they delete it', async () => {
  const signIn = openClub()
  const [player, coach] = [await signIn('player'), await signIn('coach')]
  const [path] = monitoring
  const send = async (userId: string) => {
    const answers = { fixedAnswers: ['q-wellness.sleep.4'], freeNumericalAnswers: [], freeTextAnswers: [] }
    return (await player('POST', path, { answers: { [userId]: answers } })).status
  }
  const readSleep = async () => {
    const { users = [], questions = [] }: GenericAnswersRecord = await (await coach('GET', path)).json()
    return { count: users.length, answers: questions[0].fixedAnswers?.['u-200']?.map(({ answerId }) => answerId) }
  }
  // The calls run one after another, and the order counts: the first answer is accepted, its
  // repeat conflicts, and answering for another player is forbidden.
  expect([await send('u-200'), await send('u-200'), await send('u-202')]).toEqual([204, 409, 403])
  expect(await readSleep()).toEqual({ count: 19, answers: ['q-wellness.sleep.4'] })
  expect(await (await player('GET', `${path}/participation`)).json()).toEqual({ pre: [{ userId: 'u-200' }], post: [] })

  // The staff's removal clears the player's entry altogether, so the lookup by user finds
  // undefined and not an empty list.
  await coach('DELETE', path, { phase: 'PRE', usersToReset: ['u-200'] })
  expect((await readSleep()).answers).toBeUndefined()
})

test('answers come in the language asked for, and a scout who reads his own alone still learns who has answered', async () => {
  const signIn = openClub()
  const [scout, other] = [await signIn('scout'), await signIn('both')]
  // Takes the latest listed observation by this scout that has already ended.
  const observation = createSeasons(new Date()).findLast(
    ({ assignment, endDate }) => assignment?.scoutId === 'u-300' && endDate < new Date().toISOString(),
  )
  const path = `/product/generic-events/ge-${observation?.id}/questionnaires/${observation?.questionnaire?.id}/answers`
  const readFirst = async (read: typeof scout) => {
    const { questions = [] }: GenericAnswersRecord = await (await read('GET', `${path}?locale=fr-FR`)).json()
    const [{ answers, fixedAnswers }] = questions
    // Pairs the text of the first option, which shows the language, with whether any chosen
    // answers were readable.
    return [Object.values(answers ?? {})[0]?.text, Object.keys(fixedAnswers ?? {}).length > 0]
  }
  expect(await readFirst(scout)).toEqual(['Exceptionnel', true])
  expect(await readFirst(other)).toEqual(['Exceptionnel', false])
  // Participation is not narrowed to the reader's own reports, so it is filled even where the
  // answers were withheld.
  expect((await (await other('GET', `${path}/participation`)).json()).post.length).toBeGreaterThan(0)
})
