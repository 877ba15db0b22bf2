/*
 * Builds the football descriptor from one table of event kinds. Each row gives a type, a label and
 * details; small builders turn labels into translated, typed properties, and a describing step
 * adds minute, period and comment to each row. The lookup of properties and the form layouts are
 * then derived from the same list of parts, so they can't drift apart. It all runs once when the
 * module loads, so constants and builders must stand above the table that uses them.
 */
import type {
  EventActionDescriptor,
  EventActionPropDescriptor,
  FormLayoutPanel,
  SportGameDescriptor,
} from '#/club/games/gameEventRecords'
import {
  GenericEventActionPropConverterType,
  GenericEventActionPropEditor,
  GenericEventActionPropType,
  ValidatorType,
} from '#/model/enums'
import { listTranslations } from './translations'

const { String: Text, Bool, Int } = GenericEventActionPropType
const { Player, Period, TextArea } = GenericEventActionPropEditor

const labelled = (label: string) => ({ label, translations: listTranslations(label) })

type Property = EventActionPropDescriptor
/**
 * Details are spread last and so win over the defaults. The actions in games.ts follow the
 * `inProps` split: `body_part` sits in their `props`, while `userId` and `successful` sit on the
 * action itself.
 */
const property = (name: string, label: string, details: Partial<Property> = {}): Property => ({
  name,
  ...labelled(label),
  type: Text,
  inProps: true,
  isCore: true,
  ...details,
})
/**
 * The name is the same for each player field, so a part can hold just one: a second would replace
 * the first in the lookup by name. A second player, such as the assist, therefore needs a child
 * part.
 */
const player = (label: string, required = false) =>
  property('userId', label, { editor: Player, inProps: false, required })
/**
 * Options keep the order in which the keys are written. Keys that look like whole numbers would
 * break this, as JavaScript moves them to the front.
 */
const choice = (name: string, label: string, values: Record<string, string>) =>
  property(name, label, { values: Object.entries(values).map(([value, text]) => ({ value, ...labelled(text) })) })

const minute = property('timeInSec', 'Minute', {
  type: Int,
  converter: GenericEventActionPropConverterType.SecondsMinutes,
  inProps: false,
  required: true,
  validators: [{ type: ValidatorType.NumberRange, params: { min: '0', max: '130' } }],
})
/** An event without a period is on no timeline. */
const period = property('periodId', 'Period', { editor: Period, inProps: false, required: true })
const comment = property('comment', 'Comment', {
  editor: TextArea,
  inProps: false,
  isCore: false,
  validators: [{ type: ValidatorType.StrMaxLen, params: { max: '500' } }],
})
const bodyPart = choice('body_part', 'Body part', {
  left_foot: 'Left foot',
  right_foot: 'Right foot',
  head: 'Header',
})
/**
 * Each name maps to itself, since the stored value doubles as the label.
 */
const systems = Object.fromEntries(['4-3-3', '4-4-2', '4-2-3-1', '3-5-2', '3-4-3', '5-3-2'].map((name) => [name, name]))

type Part = { type: string; label: string; properties: Property[] }
type Details = { color: string; drawing: string; properties?: Property[]; child?: Part & { required?: boolean } }

/** Names need room. */
const getSpan = (name: string, editor: Property['editor'], colCount: number) => {
  // The comment takes a full row whatever the column count. A player takes two of three columns,
  // and the cap reduces that to one in the single-column layout.
  if (name === comment.name) return colCount
  return editor === Player ? Math.min(2, colCount) : 1
}

/**
 * Each part becomes a titled group. Its type goes into `id`, which keeps the `userId` of a goal
 * apart from the `userId` of its assist.
 */
const layOut = (parts: Part[], colCount: number): FormLayoutPanel[] => [
  {
    colCount,
    children: parts.map(({ type, label, properties }) => ({
      ...labelled(label),
      children: properties.map(({ name, editor }) => ({
        id: type,
        field: name,
        span: getSpan(name, editor, colCount),
      })),
    })),
  },
]

const describe = (
  type: string,
  label: string,
  { color, drawing, properties = [], child }: Details,
  index: number,
): EventActionDescriptor => {
  const players = properties.filter(({ editor }) => editor === Player)
  const others = properties.filter(({ editor }) => editor !== Player)
  // Players come first and the comment last, wherever the row lists its own properties. In three
  // columns, a goal thus opens with the scorer (2) and the minute (1) on one row. The child gets
  // none of these shared fields.
  const main = { type, label, properties: [...players, minute, period, ...others, comment] }
  const parts = child ? [main, child] : [main]
  return {
    type,
    ...labelled(label),
    iconSvg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill-rule="evenodd" d="${drawing}"/></svg>`,
    color,
    order: index + 1,
    archived: false,
    props: Object.fromEntries(
      parts.map((part) => [part.type, Object.fromEntries(part.properties.map((item) => [item.name, item]))]),
    ),
    children: child ? [{ type: child.type, required: child.required ?? false }] : [],
    formLayout: { xs: layOut(parts, 1), sm: layOut(parts, 2), lg: layOut(parts, 3) },
  }
}

const card = 'M6 3H18V21H6Z'

/**
 * The position in this list becomes the event's `order`, counted from 1. Some types are also
 * written out elsewhere, such as `goal` in `pointActions` below and in a filter of league.ts, so
 * they must be renamed together.
 */
const events: [type: string, label: string, details: Details][] = [
  [
    'goal',
    'Goal',
    {
      color: '#16a34a',
      drawing: 'M12 2A10 10 0 1 1 12 22A10 10 0 1 1 12 2ZM12 7.5 7.7 10.6 9.4 15.7H14.6L16.3 10.6Z',
      properties: [player('Scorer', true), property('adv_player', 'Own goal', { type: Bool }), bodyPart],
      child: { type: 'assist', label: 'Assist', properties: [player('Assist')] },
    },
  ],
  ['yellow_card', 'Yellow card', { color: '#eab308', drawing: card, properties: [player('Player', true)] }],
  ['red_card', 'Red card', { color: '#dc2626', drawing: card, properties: [player('Player', true)] }],
  [
    'substitution',
    'Substitution',
    {
      color: '#2563eb',
      drawing: 'M7 3 2 9H5.5V21H8.5V9H12ZM17 21 22 15H18.5V3H15.5V15H12Z',
      properties: [player('Player in', true)],
      child: {
        type: 'substituted',
        label: 'Player out',
        properties: [player('Player out', true)],
        required: true,
      },
    },
  ],
  [
    'shot',
    'Shot',
    {
      color: '#0d9488',
      drawing:
        'M12 2A10 10 0 1 1 12 22A10 10 0 1 1 12 2ZM12 5A7 7 0 1 0 12 19A7 7 0 1 0 12 5ZM12 9A3 3 0 1 1 12 15A3 3 0 1 1 12 9Z',
      properties: [player('Player'), property('successful', 'On target', { type: Bool, inProps: false }), bodyPart],
    },
  ],
  [
    'corner',
    'Corner',
    {
      color: '#ea580c',
      drawing: 'M5 2H7V22H5ZM8 3 19 8 8 13Z',
      properties: [player('Taken by'), choice('side', 'Side', { left: 'Left', right: 'Right' })],
    },
  ],
  [
    'save',
    'Save',
    {
      color: '#7c3aed',
      drawing: 'M12 2 20 5V11C20 16 16.6 20.3 12 22C7.4 20.3 4 16 4 11V5Z',
      properties: [player('Goalkeeper', true)],
    },
  ],
  [
    'lineup_switch',
    'Game system change',
    {
      color: '#475569',
      drawing: 'M4 4H9V9H4ZM15 4H20V9H15ZM4 15H9V20H4ZM15 15H20V20H15ZM10.5 9.5H13.5V14.5H10.5Z',
      properties: [
        choice('old_lineup', 'Previous game system', systems),
        choice('new_lineup', 'New game system', systems),
      ],
    },
  ],
]

/**
 * One object serves the four contexts, so a change here applies to each of them.
 */
const periods = { warmup: true, regular: true, penaltyShootOuts: true, compensation: true }

/** What can be recorded of a football game. */
export const footballDescriptor: SportGameDescriptor = {
  sportId: 'football',
  scoreType: 'lastSubPeriod',
  pointActions: { goal: true },
  allowedPeriods: { performance: periods, scouting: periods, analysis: periods, official: periods },
  events: events.map(([type, label, details], index) => describe(type, label, details, index)),
}
