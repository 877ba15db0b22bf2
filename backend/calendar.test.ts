/*
 * Tests the calendar through its routes, and the generated season directly. Each `signIn` opens a
 * new back end on the same file, which is how the tests play a restart, and what one of them
 * enters is still there for the next. After a change they have to wait with `save` before they
 * start anew. The folder of the file is deleted at the end.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { formatDate } from '#/model/calendarDates'
import { calendarOf } from './calendarOf'
import { createSeasons } from './demo/season'
import { createMembers, type Member } from './members'
import { openRecords } from './records'
import { openClub } from './testClub'

const folder = mkdtempSync(join(tmpdir(), 'club-'))
afterAll(() => rmSync(folder, { recursive: true }))

const day = 24 * 60 * 60 * 1000
/**
 * Takes fractions too: 1.1 days from now is 2 hours and 24 minutes after 1 day from now.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString()

/** Starts the back end anew and signs somebody in. */
const signIn = (name: string) => openClub({ file: join(folder, 'club.json') })(name)
const searchMonth = { startDate: inDays(-15), endDate: inDays(15) }
/**
 * Gives the records time to reach the file before the next `signIn` reads it.
 */
const save = () => new Promise((resolve) => setTimeout(resolve, 60))

test("a month looks like a real club's", async () => {
  const ask = await signIn('coach')
  const eventTypes = ['game', 'gamev2', 'training', 'playersession', 'playermonitoring', 'event']
  const answer = await ask('POST', '/search/users/u-100', { ...searchMonth, eventTypes })
  const events: CalendarEvent[] = await answer.json()
  // Equal sets mean that each wanted type occurs and that no other one does.
  expect(new Set(events.map(({ type }) => type))).toEqual(new Set(eventTypes))
  expect(new Set(events.map(({ id }) => id)).size).toBe(events.length)
  // A missing end counts as '', which no start is smaller than, so the test fails for it.
  expect(events.every(({ startDate, endDate }) => startDate < (endDate ?? ''))).toBe(true)
  const guests = events.flatMap(({ additionalData }) => additionalData.invitedUsers ?? [])
  expect(new Set(guests.map(({ status }) => status))).toEqual(new Set(['CONFIRMED', 'DENIED', 'PENDING']))
})

test.each(['u-100', 'u-200', 'u-300', 'u-400'])(
  'on any day of two years, %s has something to do and a form',
  (userId) => {
    const member = createMembers(openRecords()).get(userId) as Member
    const season = createSeasons(new Date())
    const listDays = (events: { startDate: string }[]) => new Set(events.map(({ startDate }) => formatDate(startDate)))
    const own = calendarOf(member, season).filter(
      ({ type, additionalData }) =>
        ['training', 'game', 'gamev2', 'scoutingevent'].includes(type) && additionalData.questionnaires?.length,
    )
    // The right side holds the days on which anybody has something, so equal sets mean that this
    // person is missing on none of them.
    expect(listDays(own)).toEqual(listDays(season))
    // Two empty sets would be equal as well, and two years are about 730 days.
    expect(listDays(own).size).toBeGreaterThan(700)
  },
)

// New York is behind UTC and Kolkata five and a half hours ahead, so a birthday that ran from
// midnight in UTC would start at another hour in both.
test.each(['America/New_York', 'Asia/Kolkata'])('in %s a birthday is one whole day', async (timezone) => {
  const ask = await signIn('coach')
  const answer = await ask('POST', '/search/users/u-100', { ...searchMonth, eventTypes: ['birthday'], timezone })
  const birthdays: CalendarEvent[] = await answer.json()
  const times = birthdays.flatMap(({ startDate, endDate }) =>
    [startDate, endDate ?? ''].map((date) => new Date(date).toLocaleTimeString('en-GB', { timeZone: timezone })),
  )
  expect(new Set(times)).toEqual(new Set(['00:00:00', '23:59:00']))
})

test('what people enter is there after a restart, and only its owner changes it', async () => {
  const coach = await signIn('coach')
  const event = { title: 'Club evening', startDate: inDays(1), endDate: inDays(1.1), invitedUsers: ['u-200'] }
  const { id, invitedUsers } = await (await coach('POST', '/product/calendar-events', event)).json()
  // Only one guest was invited: whoever creates the event is put first and has already confirmed.
  expect(invitedUsers.map(({ status }: { status: string }) => status)).toEqual(['CONFIRMED', 'PENDING'])
  expect((await coach('POST', '/product/calendar-events', { title: 'No dates' })).status).toBe(400)
  await save()

  const player = await signIn('player')
  // The player may answer for himself, but not delete the event, answer for the coach or search
  // the coach's calendar.
  expect((await player('DELETE', `/product/calendar-events/${id}`)).status).toBe(403)
  expect((await player('POST', `/product/convocations/event/${id}/users/u-100`, { value: 'DENIED' })).status).toBe(403)
  expect((await player('POST', `/product/convocations/event/${id}/users/u-200`, { value: 'DENIED' })).status).toBe(204)
  expect((await player('POST', '/search/users/u-100', { ...searchMonth, eventTypes: ['event'] })).status).toBe(403)
  await save()

  const coachAgain = await signIn('coach')
  const saved = await (await coachAgain('GET', `/product/calendar-events/${id}`)).json()
  // The guest is at 1, behind the coach, and his answer has outlived the restart.
  expect(saved.invitedUsers[1]).toEqual({
    user: { id: 'u-200', firstName: 'Noah', lastName: 'Berger' },
    status: 'DENIED',
  })
  await coachAgain('DELETE', `/product/calendar-events/${id}`)
  expect((await coachAgain('GET', `/product/calendar-events/${id}`)).status).toBe(404)
})

test('a player finds in the calendar what he takes part in', async () => {
  const coach = await signIn('coach')
  const check = { title: 'Weighing', type: 'weight', date: inDays(1), duration: 10 }
  // Each check is named after its only player, so the labels tell whose checks the search has
  // found.
  for (const playerId of ['p-200', 'p-203']) {
    const input = { ...check, title: playerId, players: [playerId] }
    await coach('POST', '/product/teams/100/seasons/25/monitoring-events', input)
  }
  await save()
  const player = await signIn('player')
  const answer = await player('POST', '/search/users/u-200', { ...searchMonth, eventTypes: ['playermonitoring'] })
  const labels = (await answer.json()).map(({ label }: CalendarEvent) => label)
  expect(labels).toContain('p-200')
  expect(labels).not.toContain('p-203')
})
