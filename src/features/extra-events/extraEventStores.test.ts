/*
 * Runs the wizard store and the screen store against a test client whose requests stay open until
 * a test answers or refuses them. Each test starts an action, replies by position or address in
 * the list of sent requests, lets the promises settle and then checks state and callbacks. The
 * order of the replies therefore matters as much as their content.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { ViewState } from '#/navigation/navigatorStore'
import { createStore } from '#/store/engine'
import type { ExtraEventRecord } from './extraEventRecords'
import { configExtraEvent } from './extraEventStore'
import { configExtraEventWizard } from './extraEventWizardStore'

/**
 * The connected user owns this event. The guest 'gone' is missing from the contacts below, which
 * shows whether such guests survive an edit.
 */
const record: ExtraEventRecord = {
  id: 'ev-1',
  userId: 'me',
  title: 'Sponsor lunch',
  startDate: '2024-06-13T10:00:00.000Z',
  endDate: '2024-06-13T12:00:00.000Z',
  invitedUsers: [
    { user: { id: 'me' }, status: 'CONFIRMED' },
    { user: { id: 'gone' }, status: 'PENDING' },
  ],
}
/**
 * Unsorted on purpose and with an accent: Éluard has to come between Diaz and Faure, not after
 * them.
 */
const contacts = [
  { userId: 'b', lastName: 'Éluard', firstName: 'Ann' },
  { userId: 'me', lastName: 'Marin', firstName: 'Lou' },
  { userId: 'a', lastName: 'Faure', firstName: 'Bo' },
  { userId: 'c', lastName: 'Diaz', firstName: 'Cy' },
]
const handedOver: ViewState = { reload: false, data: record }
/**
 * Shared by all tests of the file, so the calls have to be cleared before each one.
 */
const calls = {
  onRefresh: vi.fn(),
  onSetEventViewState: vi.fn(),
  onCreateSideEffect: vi.fn(),
  onUpdateSideEffect: vi.fn(),
  onRemoveEventWithEventId: vi.fn(),
  onGoBack: vi.fn(),
}
beforeEach(() => vi.clearAllMocks())

/**
 * A timer fires after the promise callbacks that are already queued, so a reply has reached the
 * store by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Mounts a wizard for a new event unless an eventId is passed. Changes come last and override the
 * defaults.
 */
const open = (changes: { eventId?: string; preSelectedUserIds?: string[]; eventNavigator?: ViewState } = {}) => {
  const { dao, sent } = createTestClient()
  const store = createStore(configExtraEventWizard, {
    ...calls,
    dao,
    connectedUserId: 'me',
    eventNavigator: { reload: false },
    currentDate: '2024-06-13',
    calendarDisplay: 'week',
    ...changes,
  })
  store.mount()
  return { ...store, sent }
}

test('a new event invites who was chosen before, and keeps what was entered when saving fails', async () => {
  // Only 'a' can be preselected: 'me' is the connected user and 'stranger' is no contact.
  const { actions, getView, sent } = open({ preSelectedUserIds: ['a', 'me', 'stranger'] })
  sent[0].answer(contacts)
  await settle()
  // Sorted by last name: Diaz, Éluard, Faure. The connected user isn't offered.
  expect(getView().state.users.map(({ id }) => id)).toEqual(['c', 'b', 'a'])
  actions.onFormChange('title', 'Dinner')
  actions.onToggleSelectUser('b')

  actions.onCreateEvent()
  // The preselected 'a' and the toggled 'b' are sent as ids.
  expect(sent[1].body).toMatchObject({ title: 'Dinner', invitedUsers: ['a', 'b'] })
  sent[1].refuse()
  await settle()
  // A refused creation keeps the form and its edited mark, so the same action can be repeated
  // without typing again.
  expect(getView().state).toMatchObject({ event: { title: 'Dinner' }, isEdited: true })
  expect(calls.onCreateSideEffect).not.toHaveBeenCalled()

  actions.onCreateEvent()
  sent[2].answer(record)
  await settle()
  expect(calls.onRefresh).toHaveBeenCalledWith(record.startDate)
  // The saved record is handed to the navigator, where the detail screen picks it up without a
  // request.
  expect(calls.onSetEventViewState).toHaveBeenCalledWith(handedOver)
  expect(calls.onCreateSideEffect).toHaveBeenCalledWith(record)
})

test('an edited event keeps guests who are no contacts any more and what was saved elsewhere, and tells the calendar both days', async () => {
  const { actions, getView, sent } = open({ eventId: 'ev-1' })
  // Contacts and event are requested together, so each is found by its address and not by its
  // position.
  sent.find(({ request }) => request.endsWith('/ev-1'))?.answer(record)
  await settle()
  sent.find(({ request }) => request.endsWith('/contacts'))?.answer(contacts)
  await settle()
  // Loading alone marks nothing as edited, and 'gone' stays selected although the contacts don't
  // include it.
  expect(getView().state).toMatchObject({ selectedUserMap: { gone: true }, isEdited: false })

  actions.onFormChange('title', 'Dinner')
  actions.onToggleSelectUser('b')
  actions.onEditEvent()
  // Its owner has entered a place and a guest on another device.
  const invitedUsers = [...(record.invitedUsers ?? []), { user: { id: 'a' }, status: null }, { user: null }]
  // Two requests went out on opening, so this third one is the event that onEditEvent reads again
  // before it saves.
  sent[2].answer({ ...record, location: 'Harbour', invitedUsers })
  await settle()
  // The title and 'b' come from the form, the location and 'a' from the other device. The guest
  // without a user is dropped.
  expect(sent[3]).toMatchObject({
    request: 'PUT /product/calendar-events/ev-1',
    body: { title: 'Dinner', location: 'Harbour', invitedUsers: ['gone', 'a', 'b'] },
  })
  // The start in the answer differs from the stored one, so the calendar has to hear of 13 and 20
  // June.
  const moved = { ...record, startDate: '2024-06-20T10:00:00.000Z' }
  sent[3].answer(moved)
  await settle()
  expect(calls.onRefresh).toHaveBeenCalledWith(moved.startDate, record.startDate)
})

test('what is entered while everything is loaded anew stays', async () => {
  const answer = async ({ sent }: ReturnType<typeof open>) => {
    // Splice empties the list while handing out its requests, so the next call answers only newer
    // ones.
    for (const { request, answer } of sent.splice(0)) answer(request.endsWith('/contacts') ? contacts : record)
    await settle()
  }
  const edited = open({ eventId: 'ev-1' })
  await answer(edited)
  edited.actions.onRefresh()
  // Entered after the refresh began but before its answers, which must therefore not replace the
  // title.
  edited.actions.onFormChange('title', 'Dinner')
  await answer(edited)
  expect(edited.getView().state.event.title).toBe('Dinner')

  const created = open()
  await answer(created)
  created.actions.onRefresh()
  created.actions.onToggleSelectUser('b')
  await answer(created)
  // Nobody was preselected, so an answer that overwrote the selection would leave it empty.
  expect(created.getView().state.selectedUserMap).toEqual({ b: true })
})

test('after a failed refresh a retry shows the wizard again', async () => {
  const { actions, getView, sent } = open()
  sent[0].answer(contacts)
  await settle()
  actions.onRefresh()
  sent[1].refuse()
  await settle()
  expect(getView().errorMap.onRefresh).toBeTruthy()
  // The contacts are already there and there is no event to load, so this finishes without a
  // request and clears the error of the refresh.
  await actions.onInit()
  expect(getView().errorMap.onRefresh).toBeUndefined()
})

test('the screen takes the event that was just saved, and leaves once it is deleted', async () => {
  const { dao, sent } = createTestClient()
  const props = { ...calls, dao, eventId: 'ev-1', eventNavigator: handedOver }
  const { actions, getView, mount, setProps, runWatches } = createStore(configExtraEvent, props)
  mount()
  await settle()
  // No request was sent: the event came from the navigator.
  expect([getView().state.event, sent.length]).toEqual([record, 0])
  expect(calls.onSetEventViewState).toHaveBeenCalledWith({ reload: false, data: null })

  const renamed = { ...record, title: 'Dinner' }
  // A new navigator object with data makes the mounted screen take the renamed event, again
  // without a request.
  setProps({ ...props, eventNavigator: { reload: false, data: renamed } })
  runWatches()
  await settle()
  expect([getView().state.event, sent.length]).toEqual([renamed, 0])

  actions.onDeleteExtraEvent()
  sent[0].refuse()
  await settle()
  // A refused deletion keeps the screen open; the second attempt below succeeds and leaves it.
  expect(calls.onGoBack).not.toHaveBeenCalled()
  actions.onDeleteExtraEvent()
  sent[1].answer(null)
  await settle()
  expect(calls.onRemoveEventWithEventId).toHaveBeenCalledWith('ev-1')
  expect(calls.onGoBack).toHaveBeenCalled()
})
