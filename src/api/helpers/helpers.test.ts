import { describe, expect, test } from 'vitest'
import { initTranslator } from '#/i18n/toolkit'
import { GameLookup, QuestionnairePhase } from '#/model/enums'
import * as conversions from './conversions'
import * as events from './gameEvents'
import * as games from './games'
import * as answers from './questionnaireAnswers'

describe('games', () => {
  const game = {
    homeTeam: { teamId: 'a', teamName: 'Harbour', score: 0 },
    awayTeam: { teamId: 'b', teamName: 'Valley' },
    gameEvent: {
      goals: [{ teamId: 'a' }, { teamId: 'a', isOwnGoal: true }, { teamId: 'b', isOwnGoal: true }, { teamId: 'c' }],
    },
  }

  test('own goals count for the other side, in scores and titles', () => {
    expect(games.computeGameScore(game)).toEqual({ homeScore: 2, awayScore: 1 })
    expect(games.extractGameTitle(game)).toBe('Harbour 0 - 0 Valley')
    expect(games.extractGameTitle(game, false, true)).toBe('Harbour 2 - 1 Valley')
    expect(games.extractGameTitle(game, true)).toBe('Harbour - Valley')
    expect(games.extractGameSide('c', game)).toBe('home')
  })

  test('options of a sport', () => {
    expect(games.getCardReasonsValuesBySport('football')).toEqual(['1', '2', '3', '5', '4', '15'])
    expect(games.getCardReasonsValuesBySport('rugby')).toHaveLength(15)
    expect(games.getGoalAreaTypeOptionBySport('football', 'area', (key) => key, true)).toEqual([
      { label: 'area.Surface', value: '6' },
    ])
    expect(games.findDefaultCompetitionBySport([{ id: '9' }], 'football')).toBeUndefined()
    expect(games.findDefaultCompetitionBySport([{ id: '9' }], 'tennis')).toEqual({ id: '9' })
  })

  test('events become one list, named from the side of the team', () => {
    initTranslator('en-GB')
    const list = events.extractGameEvents(
      {
        goals: [{ minute: 30, teamId: 'b', isOwnGoal: true }],
        lineups: [{ minute: 0, teamId: 'b', type: 'default' }],
        cards: [
          { minute: 12, cardColorId: '4' },
          { minute: 13, cardColorId: '9' },
        ],
        facts: [{ minute: 1 }],
      },
      'a',
    )
    expect(list.map(({ minute, typeDefinition }) => [minute, typeDefinition])).toEqual([
      [0, 'opponent_lineups'],
      [12, 'white_card'],
      [13, null],
      [30, 'goals'],
    ])
    expect(list[0]).toMatchObject({ type: 'lineups', lineupType: 'default' })
    expect(events.removeStartingLineupFromEvents(list)).toHaveLength(3)
    expect(events.transformGameEventKeyToInputKey('decisiveStops')).toBe('decisive-stops')
    expect(events.transformGameEventKeyToInputKey('facts')).toBeNull()
    expect(events.findGameEventTypeFromGameEventDef('exclusions')).toBe('temporaryExclusions')
    expect(events.translateGameEventDefinition('opponent_lineups')).toBe('Opponent game system')
  })

  test('a game listed in several contexts stays once, as its official copy', () => {
    const copies = [{ context: 'official' }, { context: 'scouting' }].map((copy) => ({
      ...copy,
      contexts: ['official', 'scouting'],
    }))
    expect(conversions.filterMultiContextGames([...copies, { context: 'scouting' }])).toEqual([
      copies[0],
      { context: 'scouting' },
    ])
    expect(conversions.computeSearchGamesInput('7', 'team', GameLookup.Past, 0, 'now')).toEqual({
      contexts: ['official'],
      dateFilters: { limit: { lookup: 'past', refDate: 'now', limit: 0 } },
      participatingTeamIds: ['7'],
    })
  })
})

test.each([
  [conversions.convertSecondsToMinutes(125), 2.05],
  [conversions.convertSecondsToMinutes(125, true), 2],
  [conversions.convertSecondsToMinutes(null), null],
  [conversions.convertMinutesToSeconds('2.5'), 150],
  [conversions.convertMinutesToSeconds(1.999), 119],
  [conversions.convertMinutesToSeconds('45min'), null],
  [conversions.convertStringToNumber('2.5'), 2],
  [conversions.convertStringToNumber(2.5), 2.5],
  [conversions.convertStringToNumber('abc', 15), 15],
  [conversions.convertStringToNumber('abc'), 0],
  [conversions.convertStringToNumber(undefined), undefined],
  [conversions.roundNumber(-2.5, 0), -2],
  [conversions.roundNumber(1.005), 1],
  [conversions.roundNumber(1234.5, -2), 1200],
  [conversions.convertStepToPrecision('0,5'), 1],
  [conversions.convertStepToPrecision(1), 0],
])('conversion %#: %s', (actual, expected) => {
  expect(actual).toBe(expected)
})

describe('questionnaire answers', () => {
  test('a game keyed by player becomes a model keyed by user', () => {
    const model = answers.transformOldQuestionaireAnswersModel({
      players: [{ playerId: 'p1', userId: 'u1' }],
      questions: [
        { type: 'NUMERICAL', freePlayerAnswers: { p1: [{ text: '7,5' }], stranger: [{ text: '1' }] } },
        { type: 'LIST', answers: { o1: { shortText: 'Good' } }, playerAnswers: { p1: [{ id: 'o1' }] } },
        { type: 'COMMENT', playerAnswers: { p1: [{ text: 'Fine' }, { text: 'Second' }] } },
      ],
    })
    expect(model?.questions?.map(({ userAnswers }) => userAnswers)).toEqual([
      { u1: [{ text: '7,5', numericalValue: 7 }] },
      { u1: [{ id: 'o1', shortText: 'Good' }] },
      { u1: [{ text: 'Fine' }] },
    ])
  })

  test('a generic event: fixed, numerical and text answers', () => {
    const model = answers.transformQuestionaireAnswersModel({
      questions: [
        {
          type: 'MULTIPLE',
          answers: { o1: { shortText: 'Knee', alert: true } },
          fixedAnswers: { u1: [{ answerId: 'o1' }, { answerId: 'o2' }], u2: [] },
        },
        { type: 'NUMERICAL', numericalAnswers: { u1: { value: 7, createdAt: 'today' } } },
      ],
    })
    const [pains, weight] = model?.questions ?? []
    expect(pains?.userAnswers.u1).toEqual([{ id: 'o1', shortText: 'Knee', alert: true }, { id: 'o2' }])
    expect(weight?.userAnswers.u1).toEqual([{ createdAt: 'today', numericalValue: 7, text: '7' }])
    expect(answers.extractUserAnswerText('u1', pains)).toBe('Knee\n')
    expect(answers.hasValidAlertAnswer('u2', pains)).toBe(true)
    expect(answers.hasValidAlertAnswer('u2', pains, true)).toBe(false)
  })

  test('who answered without a readable answer is hidden, in phases with questions only', () => {
    const question = { phase: QuestionnairePhase.Pre, userAnswers: { u1: [] } }
    const model = { questionnaire: null, responseRate: null, users: [], questions: [question] }
    const participants = { pre: [{ userId: 'u1' }, { userId: 'u2' }], post: [{ userId: 'u2' }] }
    expect(answers.computeHiddenAnswerMap(participants, model)).toEqual({ PRE: { u2: true }, POST: {} })
    expect(answers.retrievePhasesWithQuestions(model)).toEqual(['PRE'])
  })
})
