import { expect, test } from 'vitest'
import type { GenericAnswersRecord } from '#/api/helpers/questionnaireAnswers'
import { createSeasons } from './demo/season'
import { openClub } from './testClub'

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
  expect([await send('u-200'), await send('u-200'), await send('u-202')]).toEqual([204, 409, 403])
  expect(await readSleep()).toEqual({ count: 19, answers: ['q-wellness.sleep.4'] })
  expect(await (await player('GET', `${path}/participation`)).json()).toEqual({ pre: [{ userId: 'u-200' }], post: [] })

  await coach('DELETE', path, { phase: 'PRE', usersToReset: ['u-200'] })
  expect((await readSleep()).answers).toBeUndefined()
})
