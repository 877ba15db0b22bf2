/*
 * Checks that a mounted card moves through its states as time passes, without new props. A
 * training with only POST questions starts at 10:00: at 09:50 the card is closed, at 10:00 it
 * opens without an answer button, and at 10:01 the button appears.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { EventQuestionnaireInformations } from './EventQuestionnaireInformations'

afterEach(() => void vi.useRealTimers())

test('a card that stays open lets the player answer once the event has begun', async () => {
  // Only Date is faked, so real timers keep running for the awaited assertions.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-06-11T09:50') })
  const onClickAnswer = vi.fn()
  const screen = await render(
    <EventQuestionnaireInformations
      eventType="training"
      date="2024-06-11T10:00"
      isAdmin={false}
      questionnaire={{
        questionnaire: null,
        responseRate: null,
        users: [{ userId: 'me' }],
        questions: [{ phase: 'POST', userAnswers: {} }],
      }}
      connectedEntityParticipation={{ PRE: false, POST: false }}
      onClickAnswer={onClickAnswer}
      onClickSeeAnswers={vi.fn()}
    />,
  )
  await expect.element(screen.getByText('You cannot access this form yet')).toBeVisible()
  const wakeUp = (time: string) => {
    vi.setSystemTime(new Date(time))
    document.dispatchEvent(new Event('visibilitychange'))
  }
  // The start minute itself is visible but not answerable, as answering needs a strictly later
  // minute.
  wakeUp('2024-06-11T10:00')
  await expect.element(screen.getByText('You cannot answer this form yet')).toBeVisible()
  wakeUp('2024-06-11T10:01')
  await screen.getByRole('button', { name: 'Answer' }).click()
  expect(onClickAnswer).toHaveBeenCalledWith('POST')
})
