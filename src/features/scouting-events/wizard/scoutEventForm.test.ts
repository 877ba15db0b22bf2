/*
 * Pins down how an assignment gets its dates, title, address and report type, and what is sent
 * when it is saved. The clock is passed in wherever the result depends on it, and dates are built
 * in local time, so the outcome doesn't hang on the day or the time zone of the run.
 */
import { expect, test } from 'vitest'
import type { GameV2 } from '#/club/games/gameRecords'
import {
  applyGameInformationsToScoutEvent,
  convertCalendarFixtureToInformation,
  convertWizardDataToInput,
  onStartDateChangeComputeEnd,
} from './scoutEventForm'

/**
 * Months count from 0, so this is 6 May 2026 at 14:20.
 */
const now = new Date(2026, 4, 6, 14, 20)
/**
 * The day comes from the calendar and the hour from now: 14:20 becomes 15:00 on 9 May, with the
 * end two hours later.
 */
const newEvent = convertCalendarFixtureToInformation(null, '2026-05-09', 'Derby', now)
const defaults = { isExisting: false, selectedPlayers: {}, gamePlayers: {}, suggestedTitle: 'Derby' }

/**
 * Lasts 5,400,000 ms, which is 90 minutes.
 */
const createGame = (startDate: Date): GameV2 => ({
  event: {
    id: 'g-1',
    title: 'Reds - Blues',
    startDate: startDate.toISOString(),
    endDate: new Date(startDate.getTime() + 5_400_000).toISOString(),
  },
  eventId: 'ge-1',
  context: 'scouting',
  teams: {},
  info: { location: { location: { address: '1 Park Lane', city: 'Leeds' } } },
})

test('a new event begins at the next full hour of the day that the calendar shows', () => {
  expect(newEvent).toMatchObject({
    startDate: new Date(2026, 4, 9, 15),
    endDate: new Date(2026, 4, 9, 17),
    reportType: 'stadium',
    validationStatus: 'pending',
  })
})

test('an assignment takes over when and where its game is played; a past game is watched on video', () => {
  const tomorrow = new Date(2026, 4, 7, 20)
  const player = { id: 'u-9', firstName: 'Ana', lastName: 'Reyes' }
  // The player's name, last name first, is put before the game's title.
  expect(applyGameInformationsToScoutEvent(newEvent, createGame(tomorrow), { ...defaults, player }, now)).toMatchObject(
    {
      title: 'Reyes Ana - Reds - Blues',
      startDate: tomorrow,
      addressStreetName: '1 Park Lane',
      reportType: 'stadium',
    },
  )
  const yesterday = new Date(2026, 4, 5, 20)
  const { startDate, reportType } = applyGameInformationsToScoutEvent(newEvent, createGame(yesterday), defaults, now)
  // For a past game the assignment keeps the start it had, and only the report type turns to
  // video.
  expect([startDate, reportType]).toEqual([newEvent.startDate, 'video'])

  const { event, ...game } = createGame(tomorrow)
  const withoutEnd = { ...game, event: { ...event, endDate: null } }
  // Without an end the game counts as two hours long: 20:00 gives 22:00.
  expect(applyGameInformationsToScoutEvent(newEvent, withoutEnd, defaults, now).endDate).toEqual(
    new Date(2026, 4, 7, 22),
  )

  const isExisting = { ...defaults, isExisting: true }
  // An existing assignment comes back as the same object, so nothing the user saved is overwritten
  // by the game.
  expect(applyGameInformationsToScoutEvent(newEvent, createGame(tomorrow), isExisting, now)).toBe(newEvent)
})

test('only who goes to the stadium sends an address, and only an assignment of a game follows its players', () => {
  const data = { ...newEvent, scoutId: 'u-1', addressCity: 'Leeds', playersAssignmentMode: 'all' as const }
  const players = { 'u-9': { id: 'u-9' } }
  // The city alone is enough for a location, and the missing street is sent as an empty text.
  expect(convertWizardDataToInput(data, players, null, 'ge-1')).toMatchObject({
    scoutingEventType: 'game',
    parentId: 'ge-1',
    playersAssignmentMode: 'all',
    scouts: ['u-1'],
    observedPlayers: ['u-9'],
    eventLocation: { address: '', city: 'Leeds' },
  })
  const video = convertWizardDataToInput({ ...data, reportType: 'video' }, {}, null)
  // Without a parent id the mode becomes custom, although the data still says all.
  expect(video).toMatchObject({ scoutingEventType: 'other', playersAssignmentMode: 'custom', observedPlayers: [] })
  expect(video).not.toHaveProperty('eventLocation')
  expect(video).not.toHaveProperty('travelInformations')
})

test('the end moves with the start where it has to', () => {
  const end = new Date(2026, 4, 9, 17)
  // The result is null when the end can stay as it is.
  const move = (start: Date, isOfGame: boolean) => onStartDateChangeComputeEnd(end, start, isOfGame)
  expect(move(new Date(2026, 4, 9, 16), false)).toBeNull()
  // A start at 18:00 lies after the end at 17:00, so the end moves to two hours after the start.
  expect(move(new Date(2026, 4, 9, 18), false)).toEqual(new Date(2026, 4, 9, 20))
  expect(move(new Date(2026, 4, 8, 16), false)).toBeNull()
  // One day earlier the old end is still later than the start, which is fine for a free event. For
  // a game the end has to follow to the same day.
  expect(move(new Date(2026, 4, 8, 16), true)).toEqual(new Date(2026, 4, 8, 18))
})
