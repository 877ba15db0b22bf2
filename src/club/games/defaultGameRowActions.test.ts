/*
 * Checks which actions a game's row offers, depending on context, start time, the viewer's role
 * and video. Each case builds a minimal game, asks for the default actions at a fixed time and
 * compares the labels that are not hidden, in their order.
 */
import { expect, test, vi } from 'vitest'
import { initTranslator } from '#/i18n/toolkit'
import type { EventVideoType, GameContext } from '#/model/enums'
import { defaultGameRowActions } from './defaultGameRowActions'
import { isHidden } from './gameRowActions'

vi.mock('#/navigation/Navigation', () => ({ Navigation: {} }))
initTranslator('en-GB')

/**
 * A fixed clock, with one game a minute before it and one a minute after, makes the cases
 * independent of the day they run.
 */
const getNow = () => Date.parse('2026-10-10T15:00:00Z')
const aMinuteAgo = '2026-10-10T14:59:00Z'
const inAMinute = '2026-10-10T15:01:00Z'

test.each<[string, GameContext, string, boolean, EventVideoType | null, string[]]>([
  ['begun', 'official', aMinuteAgo, true, null, ['See detail', 'Start report', 'Add scout assignment']],
  ['to come', 'scouting', inAMinute, true, null, ['See detail', 'Add scout assignment']],
  ['of the own team', 'performance', aMinuteAgo, true, 'recording', ['See detail', 'View game video']],
  ['of an opponent', 'analysis', aMinuteAgo, true, null, ['See detail']],
  ['seen by a coach', 'official', aMinuteAgo, false, null, ['See detail']],
])('what is offered for a game %s (%s)', (_, context, date, isScout, videoType, expected) => {
  const game = { id: '1', context, date, videoType, homeScore: {}, awayScore: {} }
  // Hidden actions stay in the set and are only marked, so the labels have to be filtered with
  // `isHidden` before they are compared.
  const actions = defaultGameRowActions(game, isScout, () => undefined, getNow)?.sections[0].actions ?? []
  expect(actions.filter((action) => !isHidden(action)).map(({ label }) => label)).toEqual(expected)
})
