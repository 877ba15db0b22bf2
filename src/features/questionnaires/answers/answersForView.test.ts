/*
 * Checks the pure helpers behind the answers view: who is listed and in which order, which phase
 * counts as shown, and when an answer gives its cell a colour.
 */
import { expect, test } from 'vitest'
import type { AnsweredQuestion, UserAnswer } from '#/api/helpers/questionnaireAnswers'
import { extractUserAnswerColor, findShownPhase, selectPeople } from './answersForView'

const createdAt = '2024-06-11T06:10:00.000Z'
const question = (type: string, userAnswers: Record<string, UserAnswer[]>): AnsweredQuestion => ({ type, userAnswers })

test('people come by last name, and only those whose last answer has a date', () => {
  // The index serves as user id, which makes Ida number 4.
  const users = ['Zoe', undefined, 'Émile', 'Eva', 'Ida'].map((lastname, index) => ({ userId: `${index}`, lastname }))
  const answers = Object.fromEntries(users.map(({ userId }) => [userId, [{ createdAt }]]))
  // Ida has a dated answer first, then one without a date. The later question overwrites her date
  // with null, so she disappears when people without data are hidden.
  const questions = [question('LIST', answers), question('LIST', { 4: [{}] })]
  const select = (hidePlayerWithoutData: boolean) =>
    selectPeople(users, questions, { hidePlayerWithoutData }).map(({ lastname }) => lastname)
  expect(select(true)).toEqual(['Émile', 'Eva', 'Zoe', undefined])
  expect(select(false)).toEqual(['Émile', 'Eva', 'Ida', 'Zoe', undefined])
})

test('what is managed is the phase that is shown, or could be', () => {
  // A shown question decides first, even if the wanted phase exists; with none shown, the wanted
  // phase is looked up among all questions, then the first question's phase is taken.
  const [pre, post] = ['PRE', 'POST'].map((phase) => ({ ...question('LIST', {}), phase }))
  expect(findShownPhase([post], [post], 'PRE')).toBe('POST')
  expect(findShownPhase([post], [pre, post], 'PRE')).toBe('POST')
  expect(findShownPhase([], [post], 'PRE')).toBe('POST')
  expect(findShownPhase([], [pre, post], 'POST')).toBe('POST')
})

const red = { color: '#ff0000', alert: true }
const green = { color: '#00ff00' }
// Undefined stands for a cell without colour.
test.each([
  ['an alert', question('LIST', { me: [red] }), true, red.color],
  ['no alert', question('LIST', { me: [green] }), true, undefined],
  ['any answer', question('LIST', { me: [green] }), false, green.color],
  ['one of several options', question('MULTIPLE', { me: [green] }), false, green.color],
  ['several options', question('MULTIPLE', { me: [green, red] }), false, undefined],
  ['a comment', question('COMMENT', { me: [green] }), false, undefined],
])('the colour of %s', (_name, answered, onlyAlert, color) => {
  expect(extractUserAnswerColor('me', answered, onlyAlert).backgroundColor).toBe(color)
})
