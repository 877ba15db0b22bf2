/*
 * Runs the answering rules from end to end without a screen: startAnswering builds a state from a
 * few made-up questions, answers are fed in one after the other, and the expectations look at the
 * visible questions and at the input that would be sent. Each answer returns the state for the
 * next one, so the calls are nested and run from the inside out. The two tables at the end check
 * from what moment a questionnaire may be answered and its answers read, for an event at noon.
 */
import { expect, test } from 'vitest'
import type { Question } from '#/club/questionnaires/questionnaireRecords'
import { shouldAnswerQuestionnairePhase } from '#/club/questionnaires/shouldAnswerQuestionnairePhase'
import { shouldSeeQuestionnaireAnswers } from '#/club/questionnaires/shouldSeeQuestionnaireAnswers'
import { CalendarEventTypes, QuestionnairePhase, QuestionType } from '#/model/enums'
import { onManageNewQuestionAnswer } from './answerChanges'
import {
  computeGenericAnswersInput,
  computePlayerAnswersInput,
  isInlineQuestionnaireDoneDisabled,
} from './answerInputs'
import { mergeEarlierAnswers, startAnswering } from './answering/answeringStore'

const { Pre, Post } = QuestionnairePhase

/** The options of question "a" are "a1", "a2" ... Out of order, to show that the sequence counts. */
const ask = (id: string, type: QuestionType, sequence: number, more: Partial<Question> = {}, count = 2): Question => ({
  id,
  type,
  phase: Pre,
  sequence,
  mandatory: true,
  answers: Array.from({ length: count }, (_, index) => ({ id: `${id}${index + 1}`, sequence: index + 1 })).reverse(),
  ...more,
})
/**
 * Only questions of the Pre phase take part; one marked Post is there to be left out.
 */
const start = (...questions: Question[]) => startAnswering({ id: 'q', questions }, Pre, 'en-GB')
/**
 * The position is looked up in the state passed in, because earlier answers may have moved the
 * question. The question has to be visible, or indexOf gives -1.
 */
const answer = (state: ReturnType<typeof start>, id: string, ...given: [string | null, string?, boolean?]) =>
  onManageNewQuestionAnswer(state, state.visibleQuestionIds.indexOf(id), state.questionsMap[id] as Question, ...given)
/**
 * The order is that of the parameters of the two compute functions, and as const keeps it a tuple
 * that can be spread into them.
 */
const getInput = (state: ReturnType<typeof start>) =>
  [state.questionsAnswers, state.defaultQuestionsAnswerIdMap, state.visibleQuestionIds, state.questionsMap] as const

test('a slider that must be answered begins in its upper middle, and opens what hangs on that', () => {
  // Slider a has four options, so its default index is floor(4 / 2) = 2, which is a3 once they are
  // sorted. Slider o is optional and gets no default; y is mandatory, but a Boolean has none
  // worked out, so n stays hidden.
  const state = start(
    ask('c', QuestionType.Comment, 9, { phase: Post }),
    ask('b', QuestionType.List, 3, { parentAnswerId: 'a3' }),
    ask('a', QuestionType.Slider, 1, {}, 4),
    ask('o', QuestionType.Slider, 2, { mandatory: false }, 4),
    ask('y', QuestionType.Boolean, 4),
    ask('n', QuestionType.List, 5, { parentAnswerId: 'y1' }),
  )
  // By sequence o would come before b, yet b stands right behind the question that opens it.
  expect(state.visibleQuestionIds).toEqual(['a', 'b', 'o', 'y'])
  expect(state.questionsAnswers).toEqual({ a: [{ id: 'a3' }] })
  expect(computeGenericAnswersInput(...getInput(state)).fixedAnswers).toEqual(['a3'])
})

test('another answer swaps the questions that it opens; what was answered there is kept but not sent', () => {
  const state = start(
    ask('a', QuestionType.List, 1),
    ask('last', QuestionType.List, 2),
    ask('x', QuestionType.List, 3, { parentAnswerId: 'a1' }),
    ask('deep', QuestionType.List, 4, { parentAnswerId: 'x1' }),
    ask('z', QuestionType.List, 5, { parentAnswerId: 'a2' }),
  )
  // The list grows from a, last to a, x, last and then to a, x, deep, last.
  const deep = answer(answer(answer(state, 'a', 'a1'), 'x', 'x1'), 'deep', 'deep2')
  expect(deep.visibleQuestionIds).toEqual(['a', 'x', 'deep', 'last'])
  const changed = answer(deep, 'a', 'a2')
  // Only one level closes.
  expect(changed.visibleQuestionIds).toEqual(['a', 'z', 'deep', 'last'])
  // x1 is held back because x is hidden, whereas deep is still visible and its answer goes along.
  expect(computeGenericAnswersInput(...getInput(changed)).fixedAnswers).toEqual(['a2', 'deep2'])
  // Going back to a1 finds the old answer to x still in the state.
  expect(answer(changed, 'a', 'a1').questionsAnswers.x).toEqual([{ id: 'x1', text: undefined }])
})

test('the last option that is taken back leaves a question that must be answered open', () => {
  const state = start(ask('m', QuestionType.Multiple, 1))
  const isIncomplete = ({ visibleQuestionIds, questionsMap, questionsAnswers }: typeof state) =>
    isInlineQuestionnaireDoneDisabled(visibleQuestionIds, questionsMap, questionsAnswers)
  // The last argument marks a multiple choice: an option not yet chosen is added, and one that is
  // already chosen is taken out.
  const both = answer(answer(state, 'm', 'm1', undefined, true), 'm', 'm2', undefined, true)
  expect(getInput(both)[0].m?.map(({ id }) => id)).toEqual(['m1', 'm2'])
  const none = answer(answer(both, 'm', 'm1', undefined, true), 'm', 'm2', undefined, true)
  // Nothing chosen yet, both chosen, both taken back: the mandatory question blocks the first and
  // the last.
  expect([state, both, none].map(isIncomplete)).toEqual([true, false, true])
})

test('numbers and comments are sent as each kind of event wants them', () => {
  const state = start(
    ask('n', QuestionType.Numerical, 1, { answers: [] }),
    ask('c', QuestionType.Comment, 2, {}, 1),
    ask('gone', QuestionType.Numerical, 3, { answers: [], mandatory: false }),
  )
  // A number has no option, so its id is null and the text carries the value; the comment goes
  // with the id of its one option.
  const answered = answer(answer(answer(state, 'n', null, '7.5'), 'c', 'c1', 'Fine'), 'gone', null, '3')
  // An answer with neither id nor text takes the 3 back, so gone must not turn up in either input.
  const input = getInput(answer(answered, 'gone', null))
  // Here the number is sent as 7.5 and the comment under its question id. The player's input below
  // keeps the number as text and sends the comment under its option id.
  expect(computeGenericAnswersInput(...input)).toEqual({
    fixedAnswers: [],
    freeNumericalAnswers: [{ questionId: 'n', value: 7.5 }],
    freeTextAnswers: [{ questionId: 'c', value: 'Fine' }],
  })
  expect(computePlayerAnswersInput(...input)).toEqual({
    playerAnswers: [{ id: 'c1', text: 'Fine' }],
    freePlayerAnswers: [{ questionId: 'n', text: '7.5' }],
  })
})

test('earlier answers replace the defaults, but nothing that was changed since', () => {
  // With two options the default index is 1, so the scales begin at a2 and b2.
  const state = start(
    ask('a', QuestionType.Scale, 1),
    ask('b', QuestionType.Scale, 2),
    ask('x', QuestionType.List, 3, { parentAnswerId: 'a1' }),
  )
  // The second person's answer must not leak into the state of me.
  const userAnswers = (id: string) => ({ me: [{ id }], you: [{ id: 'other' }] })
  const merged = mergeEarlierAnswers(
    answer(state, 'b', 'b1'),
    {
      questionnaire: null,
      responseRate: null,
      users: [],
      questions: ['a1', 'b2'].map((id) => ({ id: id[0], userAnswers: userAnswers(id) })),
    },
    'me',
  )
  // The earlier a1 replaces the default a2 and opens x; the earlier b2 loses to b1, which was
  // given in this session.
  expect(computeGenericAnswersInput(...getInput(merged)).fixedAnswers).toEqual(['a1', 'b1'])
  expect(merged.visibleQuestionIds).toEqual(['a', 'x', 'b'])
})

test('texts are shown in the language of the person who answers', () => {
  // Of the three suggestions one is translated, one falls back to its default text, and the empty
  // one has to disappear.
  const question = ask('c', QuestionType.Comment, 1, {
    shortText: 'Comment',
    translations: { 'fr-FR': { shortText: 'Commentaire' } },
    additionalConfiguration: {
      suggestions: [{ defaultText: 'Good', translations: { 'fr-FR': 'Bien' } }, { defaultText: 'Ok' }, {}],
    },
  })
  const [{ shortText, additionalConfiguration }] = startAnswering(
    { id: 'q', questions: [question] },
    Pre,
    'fr-FR',
  ).questions
  expect(shortText).toBe('Commentaire')
  expect(additionalConfiguration?.suggestions?.map(({ defaultText }) => defaultText)).toEqual(['Bien', 'Ok'])
})

const { Training, PlayerMonitoring, ScoutingEvent } = CalendarEventTypes
const noon = '2024-06-11T12:00:00'

// Before a training, answering opens at midnight of its day. After it, 30 seconds past the start
// are too early and a full minute is enough. The other two types don't wait for the start.
test.each([
  [Training, Pre, '2024-06-10T23:59:59', false],
  [Training, Pre, '2024-06-11T00:00:00', true],
  [Training, Post, '2024-06-11T12:00:30', false],
  [Training, Post, '2024-06-11T12:01:00', true],
  [PlayerMonitoring, Post, '2024-06-11T00:00:00', true],
  [ScoutingEvent, Post, '2024-06-08T00:00:00', true],
])('%s, %s: answering at %s is allowed: %s', (type, phase, now, isAllowed) => {
  expect(shouldAnswerQuestionnairePhase(now, noon, phase, type)).toBe(isAllowed)
})

// With questions before a training the answers can be read from midnight, otherwise from noon,
// where 30 seconds past are already enough. A scouting event that asks nothing has nothing to read
// even at noon.
test.each([
  [Training, true, true, '2024-06-11T00:00:00', true],
  [Training, false, true, '2024-06-11T11:59:59', false],
  [Training, false, true, '2024-06-11T12:00:30', true],
  [PlayerMonitoring, false, true, '2024-06-11T00:00:00', true],
  [ScoutingEvent, true, false, '2024-06-08T00:00:00', true],
  [ScoutingEvent, false, false, noon, false],
])('%s asking before: %s, after: %s, at %s lets the answers be read: %s', (type, hasPre, hasPost, now, isAllowed) => {
  expect(shouldSeeQuestionnaireAnswers(now, noon, hasPre, hasPost, type)).toBe(isAllowed)
})
