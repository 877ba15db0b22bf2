/*
 * Checks in a real browser page what a press on the chosen answer of an optional yes-or-no
 * question reports: a preset no is recorded by it, a recorded no is taken back.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { Question } from '#/club/questionnaires/questionnaireRecords'
import { QuestionnairePhase, QuestionType } from '#/model/enums'
import { BooleanQuestion } from './BooleanQuestion'

const question: Question = {
  id: 'pain',
  type: QuestionType.Boolean,
  phase: QuestionnairePhase.Pre,
  sequence: 1,
  defaultAnswerId: 'no',
  answers: [
    { id: 'yes', sequence: 1, shortText: 'Yes' },
    { id: 'no', sequence: 2, shortText: 'No' },
  ],
}

test.each([
  ['only preset', undefined, 'no'],
  ['recorded', { id: 'no' }, null],
])('a press on an answer that is %s', async (_, currentAnswer, told) => {
  const onAddAnswer = vi.fn()
  await render(<BooleanQuestion {...{ question, currentAnswer, onAddAnswer }} />)
  // The button is looked up as pressed, so this also fails if the preset answer isn't shown as
  // chosen.
  await page.getByRole('button', { name: 'No', pressed: true }).click()
  expect(onAddAnswer).toHaveBeenCalledExactlyOnceWith(told)
})
