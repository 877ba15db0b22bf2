/*
 * Checks how recorded actions become timeline rows: what each row shows, how rows are ordered and
 * how minutes split into normal and extra time. The cases run the real functions on the small
 * sport and the two 45-minute halves of the test data, with 'home' as the home team.
 */
import { describe, expect, it } from 'vitest'
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import {
  AGAINST_COLOR,
  CROSS_SVG,
  computeTimeForTimelineItem,
  computeTimeline,
  transformRegularPeriodsMap,
} from './gameTimeline'
import { descriptors, headedGoal, periods, users } from './testEvents'

const compute = (actions: GenericEventAction[], locale = 'en-GB') =>
  computeTimeline(actions, descriptors, 'home', locale, users, periods)

describe('the timeline of a game', () => {
  it('shows an event with its people and details', () => {
    // The goal is at 2830 seconds in a half that ends at 2700, so 130 seconds are left over and
    // make 2 whole extra minutes.
    const [event] = compute([headedGoal], 'fr-FR')
    expect(event).toMatchObject({ label: 'But', side: 'home', time: 45, extraTime: 2, color: '#22c55e' })
    // The scorer has the fixed order -1. The body part is the fourth field of its section, index
    // 3, which gives 4. Time, period and comment belong to the event's head and are not repeated
    // as fields.
    expect(event.children.goal.map(({ name, value, order, isSub }) => [name, value, order, isSub])).toEqual([
      ['userId', 'Ana Reyes', -1, false],
      ['body_part', 'Tête', 4, true],
    ])
    expect(event.children.assist).toMatchObject([{ value: 'Kiki', user: users.kim }])
  })

  it('marks what went against the own team, and what failed', () => {
    // The new props replace the old ones, so the own goal has no body part left to show.
    const [ownGoal, shot] = compute([
      { ...headedGoal, props: { adv_player: 'true' } },
      { id: 's', type: 'shot', timeInSec: 3000, successful: false },
    ])
    expect(ownGoal.color).toBe(AGAINST_COLOR)
    expect(ownGoal.children.goal.map(({ value }) => value)).toEqual(['Ana Reyes', 'Own goal'])
    expect(shot.children.shot).toMatchObject([{ value: 'On target', iconSvg: CROSS_SVG }])
  })

  it('names a number without an icon', () => {
    const shotWithDelay = (delay: string) => ({
      id: 's',
      type: 'shot',
      children: [{ id: 'c', type: 'save', successful: true, props: { delay } }],
    })
    // The delay sorts after the catch flag, so it is the last field when it is shown: 150 seconds
    // give 2 minutes, 40 give 0 and leave the label alone, and '?' gives no field.
    const lastValue = (delay: string) => compute([shotWithDelay(delay)])[0].children.save.at(-1)?.value
    expect([lastValue('150'), lastValue('40'), lastValue('?')]).toEqual(['Delay: 2', 'Delay', 'Caught'])
  })

  it('orders by time, then the home team first, then by type and id', () => {
    const at = (id: string, timeInSec: number, teamId: string, type = 'card') => ({ id, timeInSec, teamId, type })
    const events = compute([
      at('late', 90, 'home'),
      at('away', 60, 'away'),
      at('9', 60, 'home'),
      at('10', 60, 'home'),
      at('goal', 60, 'home', 'goal'),
      at('unknown', 0, 'home', 'moon landing'),
    ])
    // Ids compare as text, which puts '10' before '9'. The type without a descriptor is dropped,
    // though its time of 0 would place it first.
    expect(events.map(({ id }) => id)).toEqual(['10', '9', 'goal', 'away', 'late'])
  })

  it('counts extra time from the end of the event’s own period', () => {
    const ends = transformRegularPeriodsMap(periods)
    expect(ends).toEqual({ first: 2700, second: 5400 })
    const minutes = (periodId: string | null, seconds: number | null) => {
      const { time, extraTime } = computeTimeForTimelineItem(periodId, seconds, ends)
      return `${time}+${extraTime}`
    }
    // Extra minutes are whole too: 59 seconds past the end are still 0, and 60 make 1. A period
    // without a known end gets no extra time, so 6000 seconds stay 100 minutes.
    expect([
      minutes('first', 2700),
      minutes('first', 2759),
      minutes('first', 2760),
      minutes('second', 5460),
      minutes('second', 3000),
      minutes('elsewhere', 6000),
      minutes(null, null),
    ]).toEqual(['45+0', '45+0', '45+1', '90+1', '50+0', '100+0', '0+0'])
  })
})
