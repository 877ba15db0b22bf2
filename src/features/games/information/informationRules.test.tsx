/*
 * Checks rules around the game information screens without rendering anything: pitch surfaces,
 * place names, user roles, report order, scout records and the fields of the assignment form. Most
 * tests build a small base case and change one or two values, so that a difference in the result
 * comes from that change. Lists are compared in full, which makes their order part of each rule.
 */
import { expect, test } from 'vitest'
import { buildLocationTree } from '#/club/account/buildLocationTree'
import { getDefaultPitchSurface, getGamePitchSurfaceOptions } from '#/club/games/gameConditions'
import { createGame, createPlayer } from '#/club/games/testGames'
import { extractEventLocationsChipsName } from '#/club/places/extractEventLocationsChipsName'
import { getPlayersModeOptions, shouldHideScoutInput } from '#/features/scouting-events/wizard/assignationOptions'
import {
  type AssignationForm,
  getAssignationInformationDescriptors,
} from '#/features/scouting-events/wizard/getAssignationInformationDescriptors'
import type { GameContext, LocationType } from '#/model/enums'
import { getGameRoles } from './gameRoles'
import { getLastSnapshots } from './perfbiLastSnapshotsStore'
import { toScoutInputs } from './ScoutAssignationEditBtn'

test('each sport has its surfaces', () => {
  // A missing sport gets the same default as rugby.
  expect(['volleyball', 'fieldhockey', 'rugby', null].map(getDefaultPitchSurface)).toEqual(['19', '11', '1', '1'])
  expect(getGamePitchSurfaceOptions('football').map(({ label }) => label)).toEqual([
    'Clay',
    'Grass',
    'Sand',
    'Synthetic grass',
  ])
})

test('booked places read as centre and pitch, then the locker rooms there', () => {
  const place = (id: string, type: LocationType, parentId: string | null, order = 1) => ({
    id,
    name: id,
    type,
    parentId,
    order,
  })
  const tree = buildLocationTree([
    place('Park', 'training_center', null),
    place('Hall', 'training_center', null),
    place('Pitch 1', 'pitch', 'Park'),
    place('Room B', 'locker_room', 'Park', 2),
    place('Room A', 'locker_room', 'Park', 1),
    place('Room X', 'locker_room', 'Hall'),
  ])
  const getNames = (...locationIds: string[]) => extractEventLocationsChipsName('Gate 3', { locationIds }, tree)
  // The free text stays first. The id gone matches no place and is left out, and Room X goes too,
  // because no pitch of Hall is booked. Room A comes before Room B by their order of 1 and 2,
  // although B was booked first.
  expect(getNames('Room B', 'gone', 'Pitch 1', 'Room X', 'Room A')).toEqual([
    'Gate 3',
    'Park - Pitch 1',
    'Room A',
    'Room B',
  ])
  // A locker room without a booked pitch in its centre adds no name, so only the free text is
  // left.
  expect(getNames('Room A')).toEqual(['Gate 3'])
})

// Each row holds the test's name, the game's context, what differs in the viewer, and the expected
// isPlayer, isQuestionnaireAdmin and canAnswer. The last row shows that being staff gives no
// rights in an official game.
test.each([
  ['a scout of a scouted game', 'scouting', { userId: 'scout' }, [false, true, true]],
  ['a player of the own game', 'performance', { userId: 'ana' }, [true, false, true]],
  ['staff of the own game', 'performance', { isStaff: true }, [false, true, true]],
  ['the locker room', 'performance', { lockerModeEnabled: true }, [false, true, true]],
  ['staff of an official game', 'official', { isStaff: true }, [false, false, false]],
] as const)('%s', (_who, context, viewer, expected) => {
  const game = createGame({ context: context as GameContext })
  // The row's viewer is spread last, so its values replace the defaults. Rows without a userId
  // stay with me, who is neither scout nor player.
  const roles = getGameRoles(game, { userId: 'me', isStaff: false, lockerModeEnabled: false, ...viewer })
  expect([roles.isPlayer, roles.isQuestionnaireAdmin, roles.canAnswer]).toEqual(expected)
})

test('drafts come before the newest reports', () => {
  // Report 1 is the oldest but the only draft, so it leads. Then come 4 and 3, and 2 falls outside
  // the limit of three.
  const snapshots = ['1', '4', '2', '3'].map((id) => ({ id, createdAt: `2024-06-0${id}`, isDraft: id === '1' }))
  expect(getLastSnapshots(snapshots).map(({ id }) => id)).toEqual(['1', '4', '3'])
})

test('scouts who stay keep their kind of report', () => {
  const staffs = createGame().staffs?.staffs ?? []
  // The user new has no earlier record to take a kind from, while scout keeps stadium. The result
  // follows the order of the ids, not that of the staff.
  expect(toScoutInputs(['new', 'scout'], staffs)).toEqual([
    { userId: 'new', role: 'scout', reportType: undefined },
    { userId: 'scout', role: 'scout', reportType: 'stadium' },
  ])
})

test('players to watch are offered by what is known of the game', () => {
  const rawGame = createGame()
  const official = createGame({ info: { contexts: ['official', 'scouting'] } })
  const idle = { ana: createPlayer('ana', 'own') }
  const played = { ana: createPlayer('ana', 'own', { computedPlayTime: 60 }) }
  // Starts from a linked game with one known player who has no play time, no event and no answers.
  const base = { isLinkedToGame: true, rawGame, rawEvent: null, gamePlayersMap: idle, hasAnswers: false }
  const rawEvent = { event: { id: 'watch' }, scouts: [], observedPlayers: [] }
  const getModes = (changes: object) => getPlayersModeOptions({ ...base, ...changes }).map(({ value }) => value)
  expect(getModes({})).toEqual(['all', 'custom'])
  // Known play time adds the choice of those who played.
  expect(getModes({ gamePlayersMap: played })).toEqual(['all', 'played', 'custom'])
  // For an event on a game that is also official, the choice is there even with no players known.
  expect(getModes({ rawGame: official, rawEvent, gamePlayersMap: {} })).toEqual(['all', 'played', 'custom'])
  // Once there are answers, played is no longer offered, unless it is the mode already chosen, as
  // in the next case.
  expect(getModes({ gamePlayersMap: played, hasAnswers: true })).toEqual(['all', 'custom'])
  expect(getModes({ gamePlayersMap: played, hasAnswers: true, mode: 'played' })).toEqual(['all', 'played', 'custom'])
  // Each of these alone empties the list: an event on a game that isn't official, no known
  // players, or no link to a game.
  for (const nothing of [{ rawEvent }, { gamePlayersMap: {} }, { isLinkedToGame: false }])
    expect(getModes(nothing)).toEqual([])
})

test('an assignment asks only for what its kind of report needs', () => {
  const select = { options: [], loading: false, error: false, retryFunc: () => undefined }
  // The only scout on offer is the user, and the lists expected below have no entry for choosing
  // scouts.
  const form: AssignationForm = {
    isExistingAssignment: false,
    hideScout: shouldHideScoutInput('me', { options: [{ value: 'me', label: 'Me' }] }, 'me'),
    reportType: 'video',
    scoutsSelect: select,
    questionnaireSelect: { ...select, disabled: false },
    playersModeOptions: [],
    onViewAnswers: () => undefined,
    isGameLoading: false,
    isReport: false,
    isLinkedToGame: true,
    linkedDashboard: null,
    showSyncHelp: false,
  }
  // Lists the fields that aren't hidden, by id or, without one, by name.
  const getShown = (changes: Partial<AssignationForm>) =>
    getAssignationInformationDescriptors({ ...form, ...changes })
      .filter(({ hide }) => !hide)
      .map(({ id, name }) => id ?? name)
  const always = ['validationStatus', 'reportType']
  // A linked video assignment asks for the event but not for a place. Changing the kind to stadium
  // adds booking and location, and isReport then takes those two and the event away again.
  expect(getShown({})).toEqual(['title', ...always, 'event'])
  expect(getShown({ reportType: 'stadium' })).toEqual(['title', ...always, 'event', 'booking', 'location'])
  expect(getShown({ reportType: 'stadium', isReport: true })).toEqual(['title', ...always])
  // Without a linked game the title moves behind the fixed fields, and the form asks for dates and
  // level itself.
  expect(getShown({ isLinkedToGame: false, isReport: true })).toEqual([
    ...always,
    'title',
    'startDate',
    'endDate',
    'level',
  ])
})
