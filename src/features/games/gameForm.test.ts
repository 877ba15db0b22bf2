/*
 * Checks how a game becomes form data and how the form becomes the body that is sent, including
 * times, booking margins and the fields that depend on the context. The last tests cover which
 * questionnaires are offered for a game and which questionnaire and team are chosen beforehand.
 */
import { expect, test, vi } from 'vitest'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { createGame } from '#/club/games/testGames'
import { findGameTargetTeamId, findValidQuestionnaireIdForTeam } from '#/club/questionnaires/gameQuestionnaires'
import { computeGameQuestionnaireOpts } from './computeGameQuestionnaireOpts'
import { convertFormDataToGameInput, convertGameOutputToFormData, type GameFormSelection } from './gameForm'

// Vitest lifts this call above the imports, so the modules under test already get the empty icon
// when they load.
vi.mock('#/ui/components/Icon', () => ({ Icon: () => null }))

const start = new Date('2024-06-16T13:00:00.000Z')
const selection: GameFormSelection = { hptTeamIds: ['guest', 'own'], seasonId: 's24', sportId: 'football' }

test('a new game has the length of its sport, a saved one its own', () => {
  const durations = ['rugby', 'baseball', 'tennis'].map(
    (sport) => convertGameOutputToFormData(sport, null, 'performance', start).duration,
  )
  expect(durations).toEqual([80, 180, 90])
  const game = createGame()
  // One second short of two hours gives 119, because minutes that aren't complete don't count. The
  // context passed in is scouting, yet the game's own performance wins.
  game.event = { ...game.event, endDate: '2024-06-16T14:59:59.000Z' }
  expect(convertGameOutputToFormData('football', game, 'scouting')).toMatchObject({
    start,
    duration: 119,
    context: 'performance',
    owningTeamId: 'own',
    mapsLink: '',
  })
})

test('a new game is sent whole', () => {
  const form = {
    ...convertGameOutputToFormData('football', null, 'performance', start),
    homeTeamId: 'own',
    awayTeamId: 'guest',
    questionnaireId: 'NO_DATA',
    playerInstructions: 'Be early',
    mapsLink: 'https://maps.example',
  }
  // The owning team is guest since neither the form nor a saved game names one and guest is the
  // first of hptTeamIds that plays. The missing away team leaves the title with an open end.
  const input = convertFormDataToGameInput(form, null, {
    ...selection,
    homeTeam: { name: 'First team' },
    competition: { id: '7', isCompetitionType: true },
  })
  expect(input).toMatchObject({
    commonGameData: {
      start: '2024-06-16T13:00:00.000Z',
      end: '2024-06-16T14:30:00.000Z',
      title: 'First team - ',
      questionnaireId: null,
      competitionId: undefined,
      competitionTypeId: '7',
      playerInstructions: 'Be early',
    },
    hptGameData: { owningTeamId: 'guest' },
    location: { mapsLink: 'https://maps.example', city: '' },
    booking: null,
  })
  // The same form as a scouting game loses its instructions and its owning team, and an address of
  // empty fields only is sent as null. The questionnaire is left out altogether, which differs
  // from sending null.
  const scouting = convertFormDataToGameInput({ ...form, context: 'scouting', mapsLink: '' }, null, selection)
  expect(scouting).toMatchObject({ commonGameData: { playerInstructions: '' }, hptGameData: null, location: null })
  expect(scouting.commonGameData).not.toHaveProperty('questionnaireId')
})

test('a booking keeps its margins', () => {
  const booking = {
    bookingId: 'b',
    locationIds: ['pitch'],
    startDate: '2024-06-16T12:30:00.000Z',
    endDate: '2024-06-16T14:45:00.000Z',
  }
  const game = createGame({ booking })
  const form = convertGameOutputToFormData('football', game, 'performance')
  // The game runs from 13:00 to 14:30 and the booking from 12:30 to 14:45, hence 30 minutes before
  // and 15 after.
  expect(convertFormDataToGameInput(form, game, selection).booking).toEqual({
    offsetBeforeInMin: 30,
    offsetAfterInMin: 15,
    locationIds: ['pitch'],
    bookingId: 'b',
  })
})

const questionnaires: AccountQuestionnaire[] = [
  { id: 'w', name: 'Wellness', audience: 'all', teamId: 'own', answerableBy: 'staff_only' },
  { id: 'a', name: 'After', audience: 'all', teamId: 'own', isDefault: true },
  { id: 'x', name: 'Other', audience: 'all', teamId: 'guest' },
]

test.each([
  ['performance', 'own', ['No form', 'After (Default)', 'Wellness']],
  ['scouting', null, ['No form', 'After (Default)', 'Other', 'Wellness']],
  ['performance', 'nobody', []],
  ['official', 'own', []],
] as const)('questionnaires offered for a %s game of %s', (context, teamId, labels) => {
  // The empty choice comes first and the default next. Without a team the questionnaires of both
  // teams are offered; an unknown team or an official game gets not even the empty choice.
  expect(computeGameQuestionnaireOpts(questionnaires, context, teamId).map(({ label }) => label)).toEqual(labels)
})

test('what is chosen beforehand', () => {
  // Only w belongs to the team; the one of another team and the empty choice both give way to the
  // default a.
  expect(['w', 'x', 'NO_DATA'].map((id) => findValidQuestionnaireIdForTeam(questionnaires, 'own', id))).toEqual([
    'w',
    'a',
    'a',
  ])
  // The guest team has a questionnaire but no default, so nothing is chosen.
  expect(findValidQuestionnaireIdForTeam(questionnaires, 'guest', null)).toBeNull()
  expect(findGameTargetTeamId('own', 'guest', null, ['own'])).toBe('own')
  // With both teams to choose from the answer is open, so it is null; a team named outright is
  // taken even if the list is empty.
  expect(findGameTargetTeamId('own', 'guest', null, ['own', 'guest'])).toBeNull()
  expect(findGameTargetTeamId('own', 'guest', 'guest', [])).toBe('guest')
})
