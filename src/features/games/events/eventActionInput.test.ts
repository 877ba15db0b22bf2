/*
 * Checks the way from a stored event to form data and back to the input that saves it. Most cases
 * go through save, which opens the form, applies changes and converts the result, so both
 * directions are tested together. The fixtures are a goal with an assist and a shot with a save as
 * child actions.
 */
import { describe, expect, it } from 'vitest'
import type { EventActionDescriptor, GenericEventAction } from '#/club/games/gameEventRecords'
import { actionFormDataToInput, getEnabledActionTypeMap, getGameActionFormData } from './eventActionInput'
import { goal, headedGoal, shot } from './testEvents'

/** What is sent after the fields were changed as `[type, property, value]`. */
const save = (
  descriptor: EventActionDescriptor,
  action: GenericEventAction | null,
  changes: [type: string, name: string, value: unknown][],
) => {
  const formData = getGameActionFormData(descriptor, 'home', action)
  // Spreading the old fields keeps the untouched ones, as a form would submit them.
  for (const [type, name, value] of changes) formData[type] = { ...formData[type], [name]: value }
  return actionFormDataToInput(formData, descriptor, action)
}

describe('the form of an event', () => {
  it('opens with minutes and switches', () => {
    // The stored 2830 seconds show as minute 47, rounded down. The switch is false although
    // nothing is stored for it.
    expect(getGameActionFormData(goal, 'home', headedGoal)).toEqual({
      goal: {
        teamId: 'home',
        userId: 'ana',
        timeInSec: 47,
        periodId: 'first',
        comment: 'Corner',
        adv_player: false,
        body_part: 'head',
      },
      assist: { userId: 'kim' },
    })
    expect(getGameActionFormData(undefined, 'home')).toEqual({})
  })

  it('enables another player’s part once the player is chosen', () => {
    // The main action is enabled even when the form data has no entry for it.
    expect(getEnabledActionTypeMap({ assist: { userId: null } }, goal)).toEqual({ goal: true, assist: false })
    expect(getEnabledActionTypeMap({ assist: { userId: 'kim' } }, goal)).toEqual({ goal: true, assist: true })
  })

  it('saves a new event, with the other player where there is one', () => {
    // The minute is a text here, as an input field may deliver it; 47 × 60 gives the 2820 expected
    // below.
    const changes: [string, string, unknown][] = [
      ['goal', 'userId', 'ana'],
      ['goal', 'timeInSec', '47'],
      ['goal', 'periodId', 'first'],
      ['goal', 'adv_player', true],
    ]
    const event = { type: 'goal', teamId: 'home', periodId: 'first', timeInSec: 2820, userId: 'ana' }
    const input = save(goal, null, changes)
    expect(input).toMatchObject({ ...event, props: { adv_player: 'true' }, children: [] })
    // The assist supplies just its player; team, period and time come from the goal.
    expect(save(goal, null, [...changes, ['assist', 'userId', 'kim']]).children).toEqual([
      { type: 'assist', userId: 'kim', teamId: 'home', periodId: 'first', timeInSec: 2820, props: {} },
    ])
  })

  it('keeps the seconds of a minute that nobody changed', () => {
    // Minute 47 alone would give 2820, so 2830 proves that the stored seconds survived.
    const changed = save(goal, headedGoal, [['goal', 'comment', 'Free kick']])
    expect(changed).toMatchObject({ id: 'a1', timeInSec: 2830, comment: 'Free kick', children: [{ id: 'a2' }] })
    // A changed minute is converted anew, 50 × 60, and the stored child moves along with its
    // event.
    const moved = save(goal, headedGoal, [['goal', 'timeInSec', '50']])
    expect(moved).toMatchObject({ timeInSec: 3000, children: [{ timeInSec: 3000 }] })
  })

  it('removes what was cleared', () => {
    // A switch turned off and a value set to null both vanish from props, while the emptied time
    // is sent as null. The assist goes once its player is cleared.
    const cleared = save(goal, { ...headedGoal, props: { adv_player: 'true', body_part: 'head' } }, [
      ['goal', 'adv_player', false],
      ['goal', 'body_part', null],
      ['goal', 'timeInSec', ''],
      ['assist', 'userId', null],
    ])
    expect(cleared).toMatchObject({ props: {}, timeInSec: null, children: [] })
  })

  it('sends no untouched part, though its switch is off', () => {
    const stored = { id: 's', type: 'shot', children: [{ id: 'c', type: 'save', userId: 'kim', successful: true }] }
    // The untouched save has a switch that reads false, which must not create a child.
    expect(save(shot, null, [['shot', 'successful', true]])).toMatchObject({ successful: true, children: [] })
    expect(save(shot, stored, []).children).toMatchObject([{ id: 'c', userId: 'kim', successful: true }])
    const changes: [string, string, unknown][] = [
      ['save', 'userId', null],
      ['save', 'successful', false],
    ]
    // Without a player and with the switch off, even a stored child is removed.
    expect(save(shot, stored, changes).children).toEqual([])
    // A filled property is enough to send a child that has no player: 2 minutes become the text
    // 120.
    expect(save(shot, null, [['save', 'delay', 2]]).children).toMatchObject([{ props: { delay: '120' } }])
  })
})
