/*
 * Test data for the event code: three event types with their form layouts, two halves, two people
 * and one recorded goal. Small builders return objects with a single property under its own name,
 * so that a descriptor's props can be put together by spreading. The pieces depend on each other
 * through plain ids, such as 'ana', 'first' and 'body_part', so renaming one means renaming it
 * wherever it is used.
 */
import type {
  EventActionDescriptor,
  EventActionPropDescriptor,
  GenericEventAction,
} from '#/club/games/gameEventRecords'
import type { GamePeriod } from '#/club/games/gameRecords'

// A small sport for tests: goals with assists, shots and cards.

const property = (name: string, label: string, rest: Partial<EventActionPropDescriptor> = {}) => ({
  [name]: { name, label, type: 'string', isCore: true, ...rest } as EventActionPropDescriptor,
})
/**
 * Describes the person behind an action. The name stays 'userId' whatever the label says, because
 * the action stores the person under that key.
 */
const player = (label: string, required = false) => property('userId', label, { editor: 'player', required })
/**
 * Spread into the main part of each event type but not into assists or saves, which have no time
 * of their own.
 */
const moment = {
  ...property('timeInSec', 'Minute', {
    type: 'int',
    converter: 'seconds_minutes',
    required: true,
    validators: [{ type: 'number_range', params: { min: '0', max: '130' } }],
  }),
  ...property('periodId', 'Period', { editor: 'period', required: true }),
}
const comment = property('comment', 'Comment', {
  editor: 'textarea',
  validators: [{ type: 'str_max_len', params: { max: '500' } }],
})

const circle = '<svg viewBox="0 0 20 20"><circle cx="10" cy="10" r="8"/></svg>'

/**
 * The order of the names matters: a field's index in its section becomes its rank in the timeline.
 */
const list = (id: string, fields: string[]) => fields.map((field) => ({ id, field, span: 1 }))

/**
 * The only type here with translations, a choice of values and an own-goal flag. Both sections sit
 * in one panel, so the assist has no panel of its own and its field falls back to its sorted
 * index.
 */
export const goal: EventActionDescriptor = {
  type: 'goal',
  label: 'Goal',
  translations: { 'fr-FR': 'But' },
  iconSvg: circle,
  color: '#22c55e',
  order: 1,
  props: {
    goal: {
      ...player('Scorer', true),
      ...moment,
      ...comment,
      ...property('adv_player', 'Own goal', { type: 'bool', inProps: true }),
      ...property('body_part', 'Body part', {
        inProps: true,
        values: [
          { value: 'left', label: 'Left foot' },
          { value: 'head', label: 'Head', translations: { 'fr-FR': 'Tête' } },
        ],
      }),
    },
    assist: player('Assist'),
  },
  children: [{ type: 'assist' }],
  formLayout: {
    xs: [
      {
        colCount: 1,
        children: [
          { label: 'Goal', children: list('goal', ['userId', 'timeInSec', 'periodId', 'body_part', 'comment']) },
          { label: 'Assist', children: list('assist', ['userId']) },
        ],
      },
    ],
  },
}

/** With a child that has a switch of its own. */
export const shot: EventActionDescriptor = {
  type: 'shot',
  label: 'Shot',
  iconSvg: circle,
  order: 2,
  props: {
    shot: { ...player('Shooter'), ...moment, ...property('successful', 'On target', { type: 'bool' }) },
    save: {
      ...player('Goalkeeper'),
      ...property('successful', 'Caught', { type: 'bool' }),
      ...property('delay', 'Delay', { type: 'int', inProps: true, converter: 'seconds_minutes' }),
    },
  },
  children: [{ type: 'save', required: true }],
  formLayout: {
    xs: [{ colCount: 1, children: [{ children: list('shot', ['userId', 'timeInSec', 'periodId', 'successful']) }] }],
  },
}

/**
 * Has nothing beyond the player and the moment, which suits tests that only look at order.
 */
export const card: EventActionDescriptor = {
  type: 'card',
  label: 'Card',
  iconSvg: circle,
  color: '#eab308',
  order: 3,
  props: { card: { ...player('Player'), ...moment } },
  formLayout: { xs: [{ colCount: 1, children: [{ children: list('card', ['userId', 'timeInSec', 'periodId']) }] }] },
}

export const descriptors = [goal, shot, card]

/**
 * 2700 seconds are 45 minutes, so the second half ends at 5400.
 */
const half = (id: string, order: number): GamePeriod => ({ type: 'regular', generic: { id, order, duration: 2700 } })

/**
 * The halves are nested in a full period and listed in reverse, so code that trusts the list order
 * or looks only at the top level gives wrong ends.
 */
export const periods: GamePeriod[] = [
  { type: 'full', generic: { id: 'full', order: 0 }, children: [half('second', 2), half('first', 1)] },
]

/**
 * Only one of them has a nickname, so both ways of writing a person are covered.
 */
export const users = {
  ana: { id: 'ana', firstName: 'Ana', lastName: 'Reyes' },
  kim: { id: 'kim', firstName: 'Kim', lastName: 'Doe', nickname: 'Kiki' },
}

/**
 * 2830 seconds lie 130 past the end of the first half, which shows as 45 and 2 extra minutes.
 */
export const headedGoal: GenericEventAction = {
  id: 'a1',
  type: 'goal',
  periodId: 'first',
  timeInSec: 2830,
  userId: 'ana',
  teamId: 'home',
  comment: 'Corner',
  props: { body_part: 'head' },
  children: [{ id: 'a2', type: 'assist', userId: 'kim', teamId: 'home', props: {} }],
}
