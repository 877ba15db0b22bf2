/*
 * Runs the footer in a browser page and works it through its buttons, as a user would. The first
 * test plays the owner that keeps the attendance answer; the second replaces the server with a
 * test client, so that it can settle each request by hand. Both go through the `Footer` wrapper,
 * which fills in the props that a test leaves out.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import type { CalendarEvent, InvitationStatus } from '#/club/events/eventRecords'
import { PubSub } from '#/navigation/PubSub'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { createEvent } from '../testEvents'
import { UserCalendarEventFooter, type UserCalendarEventFooterProps } from './UserCalendarEventFooter'

/**
 * The default `now`. It must not fall after the event's day, or the attendance buttons would be
 * gone.
 */
const during = '2024-06-10T09:00:00.000Z'

/**
 * The other props are spread last, so a test can override each default, even `rawEvent`.
 */
const Footer = ({ event, ...props }: Partial<UserCalendarEventFooterProps> & { event: CalendarEvent }) => (
  <UserCalendarEventFooter
    rawEvent={{ event, eventId: event.id, target: event.target ? [event.target] : [], disabled: false }}
    now={during}
    loadingAttendance={false}
    disabled={false}
    connectedUserId="u-1"
    onClickQuestionnaires={() => undefined}
    onAnswerAttendance={() => undefined}
    {...props}
  />
)

/**
 * Without `exact` a part of a name would match too: "Done" would also find "Task status, Done".
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

test('a player answers a training and both of its questionnaires', async () => {
  const onClickQuestionnaires = vi.fn()
  const onAnswerAttendance = vi.fn()
  const questionnaires = [
    { id: 'q1', type: 'PRE', participation: false },
    { id: 'q1', type: 'POST', participation: false },
  ] as const
  // The footer doesn't keep the answer itself. This owner puts it in state and hands it back
  // inside the event, as a real caller has to.
  const Owner = () => {
    const [invitationStatus, setStatus] = useState<InvitationStatus>('PENDING')
    const data = { accountSubscriptionId: 'a-1', invitationStatus, questionnaires: [...questionnaires] }
    return (
      <Footer
        event={createEvent('training', '7', data, { target: 'player' })}
        onClickQuestionnaires={onClickQuestionnaires}
        onAnswerAttendance={(...answer) => {
          onAnswerAttendance(...answer)
          // The fourth argument is the answer, after the subscription, the event's id and its
          // type.
          setStatus(answer[3])
        }}
      />
    )
  }
  await render(<Owner />)
  await press('Absent')
  expect(onAnswerAttendance).toHaveBeenCalledWith('a-1', '7', 'training', 'DENIED')
  // Both questionnaires are unanswered, so the badge counts 2 and "Answer" asks for the phase
  // before it calls back.
  await expect.element(page.getByText('2', { exact: true })).toBeVisible()
  await press('Answer')
  await press('POST')
  expect(onClickQuestionnaires).toHaveBeenCalledWith(expect.objectContaining({ id: '7' }), 'POST')
  expect(page.getByRole('dialog').query()).toBeNull()
})

test('a scout changes the statuses of an assignment, and every copy of it hears of it', async () => {
  const { dao, sent } = createTestClient()
  const heard = vi.fn()
  PubSub.addListener('assignationStatus', 'test', heard)
  const event = createEvent('scoutingevent', 'sc-5', {
    assignationData: { reportType: 'video', taskStatus: 'todo', ticketStatus: 'booked' },
  })
  await render(
    <SdkContext value={{ dao, accountSubscriptionId: 'a-1' } as SdkContextValue}>
      <Footer event={event} />
    </SdkContext>,
  )
  await expect.element(page.getByText('Video')).toBeVisible()
  expect(page.getByRole('button', { name: /^Travel/ }).query()).toBeNull()

  await press('Task status, To do')
  await press('Done')
  await press('Game ticket, Booked')
  await press('No required')
  // Both requests are out before either is settled, so one status doesn't wait for the other. "No
  // required" is sent as null.
  expect(sent.map(({ request, body }) => [request, body])).toEqual([
    ['PATCH /scouting/account-subscriptions/a-1/events/sc-5/status', { taskStatus: { value: 'done' } }],
    ['PATCH /scouting/account-subscriptions/a-1/events/sc-5/status', { ticketStatus: { value: null } }],
  ])
  // One request succeeds and the other fails: the task moves on to "Done", while the ticket goes
  // back to "Booked".
  sent[0].answer(undefined)
  sent[1].refuse()
  await expect.element(page.getByRole('button', { name: 'Task status, Done' })).toBeEnabled()
  await expect.element(page.getByRole('button', { name: 'Game ticket, Booked' })).toBeEnabled()
  // Only the accepted change is published; the refused one must not reach the listeners.
  expect(heard.mock.calls).toEqual([[{ eventId: 'sc-5', key: 'taskStatus', value: 'done' }]])
})
