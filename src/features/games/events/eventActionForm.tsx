/*
 * Turns an event action's descriptor into form descriptors for a given window size. A layout is
 * picked for the breakpoint first, and its panels are tagged with the size they were written for;
 * that size, not the window's, then decides columns and field widths. A panel is built field by
 * field: the layout names an action type and a property, and the descriptor supplies the
 * property's type, editor, values and validators. The map of enabled actions decides which fields
 * of child actions are required or open. The players to choose from are split by side
 * independently of the layout.
 */
import { convertStringToNumber, isValidNumber } from '#/api/helpers/conversions'
import type {
  EventActionDescriptor,
  EventActionPropDescriptor,
  FormLayoutBreakpoint,
  FormLayoutField,
  FormLayoutPanel,
  GameEventUserMap,
} from '#/club/games/gameEventRecords'
import type { GamePlayer } from '#/club/games/gameRecords'
import type { FormDescriptor, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumberPositive, isTextInSize } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { GameSide, GenericEventActionPropEditor, GenericEventActionPropType, ValidatorType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { EventSvgIcon } from './EventSvgIcon'
import { MAIN_ACTION_PROP } from './eventActionValues'
import { translateFormLabel } from './eventLabels'

/** A panel with the breakpoint whose layout it is. */
export type SizedPanel = FormLayoutPanel & { size: FormLayoutBreakpoint }
/**
 * Keyed by action type; a missing key counts as not enabled.
 */
export type EnabledActions = Record<string, boolean | undefined>
export type EditorOptions = Record<'playerOptions' | 'periodOptions' | 'teamOptions', SelectOption[]>

/** An empty cell of the layout. */
export const PADDER = 'padder'

/** A window without a layout of its own takes one for a smaller window. */
const fallbacks: Record<FormLayoutBreakpoint, FormLayoutBreakpoint[]> = {
  xs: ['xs'],
  sm: ['sm', 'xs'],
  md: ['sm', 'xs'],
  lg: ['lg', 'sm', 'xs'],
  xl: ['lg', 'sm', 'xs'],
}

/**
 * Returns null when neither the wanted size nor its fallbacks have a layout. An unknown breakpoint
 * is treated as a phone.
 */
export const retrieveFormLayout = (
  breakpoint: Maybe<FormLayoutBreakpoint>,
  layouts: EventActionDescriptor['formLayout'],
): SizedPanel[] | null => {
  const wanted = breakpoint ?? 'xs'
  // The window's own size is tried before the smaller ones: an md window with layouts for lg and
  // xs gets the one for xs. An empty list of panels is still a layout and ends the search.
  const size = [wanted, ...fallbacks[wanted]].find((candidate) => layouts?.[candidate])
  return (size && layouts?.[size]?.map((panel) => ({ ...panel, size }))) ?? null
}

export const transformLayoutToWizardPanels = (
  breakpoint: Maybe<FormLayoutBreakpoint>,
  descriptor: Maybe<EventActionDescriptor>,
): SizedPanel[] | null => retrieveFormLayout(breakpoint, descriptor?.formLayout)

const selectEditors: string[] = [
  GenericEventActionPropEditor.Player,
  GenericEventActionPropEditor.Team,
  GenericEventActionPropEditor.Period,
]

/**
 * The order of the checks matters. The player, team and period editors give a select whatever the
 * type, a text area wins over a list of values, and a list of values wins over the type, so an Int
 * with allowed values is a select and not a number field.
 */
export const transformDescTypeToFormType = (
  type: Maybe<string>,
  editor: Maybe<GenericEventActionPropEditor>,
  hasValues: boolean,
) => {
  if (selectEditors.includes(editor ?? '')) return 'select'
  if (editor === GenericEventActionPropEditor.TextArea) return 'textarea'
  if (hasValues) return 'select'
  if (type === GenericEventActionPropType.Int) return 'number'
  return type === GenericEventActionPropType.Bool ? 'switch' : 'text'
}

const acceptAll: Validation = () => undefined

/**
 * Both bounds are inclusive, and one that isn't a valid number leaves its side open: a min of "1"
 * without a max accepts 1 and above, and the message shows ∞ for the max.
 */
const checkRange = (min: Maybe<string>, max: Maybe<string>): Validation => {
  const [from, to] = [min, max].map((bound) => (isValidNumber(bound) ? convertStringToNumber(bound) : undefined))
  if (from === undefined && to === undefined) return acceptAll
  return (value) =>
    Number(value) >= (from ?? -Infinity) && Number(value) <= (to ?? Infinity)
      ? undefined
      : translate('number_value', { min: from ?? '-∞', max: to ?? '∞' })
}

/**
 * The result has one validation per validator, in the same order. Types without a case here, and a
 * length limit without a usable max, accept everything instead of blocking the form.
 */
export const transformValidatorToFormValidator = (validators: EventActionPropDescriptor['validators']): Validation[] =>
  (validators ?? []).map(({ type, params }) => {
    switch (type) {
      case ValidatorType.NumberPositive:
        return isNumberPositive
      case ValidatorType.NumberRange:
        return checkRange(params?.min, params?.max)
      case ValidatorType.StrMaxLen: {
        const max = convertStringToNumber(params?.max)
        return max === undefined ? acceptAll : (text) => isTextInSize(text as string, max)
      }
      default:
        return acceptAll
    }
  })

/**
 * The result is a key into the widths table. A missing or zero count and the xs layout give one
 * column; 1 and 2 are kept; a count of 4 becomes 3 in an lg layout and 2 in an sm one.
 */
export const validateColCount = (colCount: Maybe<number>, size: Maybe<FormLayoutBreakpoint>): number => {
  if (!colCount || !size || size === 'xs') return 1
  if (colCount < 3) return colCount
  return size === 'lg' ? 3 : 2
}

/**
 * Spans of 1 and 2 are kept, and anything else, a missing span included, becomes 3. The widths
 * table has no entry for 3, so such a field takes the full row.
 */
export const validateFieldSpan = (span: Maybe<number>): number => (span && span >= 1 && span < 3 ? span : 3)

/** Widths out of 12, by the number of columns and the columns that the field covers. Phones have one column. */
const widths: Record<number, Record<number, { sm: number; lg: number }>> = {
  1: { 1: { sm: 12, lg: 12 }, 2: { sm: 12, lg: 12 } },
  2: { 1: { sm: 6, lg: 6 }, 2: { sm: 12, lg: 12 } },
  3: { 1: { sm: 6, lg: 4 }, 2: { sm: 6, lg: 6 } },
}

/**
 * With span 1 in a 3-column lg layout the field gets 6 of 12 on sm and 4 of 12 on lg, so two or
 * three fit in a row. The same field in an xs layout falls to one column and gets 12.
 */
export const computeFieldGrid = (
  { span }: Pick<FormLayoutField, 'span'>,
  size: Maybe<FormLayoutBreakpoint>,
  colCount: Maybe<number>,
): NonNullable<FormDescriptor['grid']> => ({
  xs: 12,
  ...(widths[validateColCount(colCount, size)]?.[validateFieldSpan(span)] ?? { sm: 12, lg: 12 }),
})

export const computeFormOptions = (values: EventActionPropDescriptor['values'], locale: string): SelectOption[] =>
  (values ?? []).map((item) => ({ value: item.value, label: translateFormLabel(item, locale) }))

/**
 * For the main action and for enabled children the property's own flag counts. While a child isn't
 * enabled, its player field alone can be required, and then because the child itself is; otherwise
 * its closed fields would hold up the form.
 */
export const isFieldRequired = (
  descriptor: Maybe<EventActionDescriptor>,
  enabledActions: Maybe<EnabledActions>,
  property: Maybe<EventActionPropDescriptor>,
  field: Maybe<FormLayoutField>,
): boolean => {
  if (!descriptor || !property || !field) return false
  if (field.id === descriptor.type || enabledActions?.[field.id]) return Boolean(property.required)
  const child = descriptor.children?.find(({ type }) => type === field.id)
  return property.name === MAIN_ACTION_PROP && Boolean(child?.required)
}

/** Another player's part opens with the choice of the player. */
export const isFieldDisabled = (
  descriptor: Maybe<EventActionDescriptor>,
  enabledActions: Maybe<EnabledActions>,
  property: Maybe<EventActionPropDescriptor>,
  field: Maybe<FormLayoutField>,
): boolean => {
  // Without any enabled actions nothing is disabled. The player field of a child stays usable in
  // every case, since choosing the player is what opens the rest.
  if (!field || !enabledActions || Object.keys(enabledActions).length === 0) return false
  const isOpen = field.id === descriptor?.type || enabledActions[field.id]
  return !isOpen && property?.name !== MAIN_ACTION_PROP
}

/**
 * Ten choices are shown without a search box, eleven with one.
 */
const searchableCount = 11

/**
 * Returns null for a field whose property the descriptor doesn't have or gives no type, and the
 * caller drops it. A padder is handled before that lookup, because it has no property to find.
 */
export const computeFormDescriptor = (
  field: FormLayoutField,
  descriptor: EventActionDescriptor,
  { size, colCount }: SizedPanel,
  editorOptions: EditorOptions,
  locale: string,
  enabledActions: Maybe<EnabledActions>,
): FormDescriptor | null => {
  if (field.field === PADDER) return { type: 'space' }
  const found = descriptor.props?.[field.id]?.[field.field]
  if (!found?.type) return null
  // The name comes from the layout's key, since the checks for required and disabled compare it
  // with the main player's property.
  const property = { ...found, name: field.field }
  const { type, editor, values, validators, iconSvg, color } = property

  const options: Partial<Record<string, SelectOption[]>> = {
    [GenericEventActionPropEditor.Player]: editorOptions.playerOptions,
    [GenericEventActionPropEditor.Period]: editorOptions.periodOptions,
    [GenericEventActionPropEditor.Team]: editorOptions.teamOptions,
  }
  // The three game-related editors take the caller's options even if the property lists values of
  // its own.
  const choices = options[editor ?? ''] ?? computeFormOptions(values, locale)
  const formType = transformDescTypeToFormType(type, editor, Boolean(values?.length))
  const startIcon = iconSvg ? <EventSvgIcon svg={iconSvg} color={color} /> : undefined
  // The field name joins action type and property, as in goal.userId, which follows the nesting of
  // the form data.
  return {
    ...(formType === 'select'
      ? { type: formType, props: { options: choices, enabledSearch: choices.length >= searchableCount, startIcon } }
      : { type: formType, props: { startIcon } }),
    name: `${field.id}.${field.field}`,
    label: translateFormLabel(property, locale),
    required: isFieldRequired(descriptor, enabledActions, property, field),
    disabled: isFieldDisabled(descriptor, enabledActions, property, field),
    grid: computeFieldGrid(field, size, colCount),
    validations: transformValidatorToFormValidator(validators),
  }
}

/** One panel of an event's form. */
export const transformEventActionDescritorToForm = (
  descriptor: EventActionDescriptor,
  panel: SizedPanel,
  editorOptions: EditorOptions,
  locale: string,
  enabledActions: Maybe<EnabledActions>,
): FormDescriptor[] => {
  // A translation that is present but empty still counts as a label, so that section keeps an
  // empty title. A section with neither a label nor a translation is numbered further down,
  // starting from 1.
  const sections = panel.children.map((section, index) => ({
    label: translateFormLabel(section, locale),
    hasLabel: Boolean(section.label) || section.translations?.[locale] !== undefined,
    id: String(index),
    descriptors: section.children.flatMap(
      (field) => computeFormDescriptor(field, descriptor, panel, editorOptions, locale, enabledActions) ?? [],
    ),
  }))
  // A single section is returned as plain fields without a collapsible frame. With two or more,
  // the first starts open and the others collapsed.
  if (sections.length < 2) return sections.flatMap(({ descriptors }) => descriptors)
  return sections.map(({ label, hasLabel, id, descriptors }, index) => ({
    type: 'section-collapse',
    label: hasLabel ? label : translate('form.x_section', { count: index + 1 }),
    id,
    isCollaspedByDefault: index > 0,
    descriptors,
  }))
}

/**
 * Event users come without team data, so the team and status are null and both flags are off.
 */
const toPlayer = ({ id, firstName, lastName, nickname }: NonNullable<GameEventUserMap[string]>): GamePlayer => ({
  teamId: null,
  status: null,
  isCaptain: false,
  collectAnswers: false,
  participant: { id, userInfo: { id, firstName, lastName, nickname } },
})

/** Those of the event's own side, and everybody else whom the game knows. */
export const computePlayersForForm = (
  side: GameSide,
  homePlayers: Maybe<GamePlayer[]>,
  awayPlayers: Maybe<GamePlayer[]>,
  eventUsers: Maybe<GameEventUserMap>,
): { players: GamePlayer[]; otherPlayers: GamePlayer[] } => {
  const [home, away] = [homePlayers ?? [], awayPlayers ?? []]
  // Users who are already on either team's list are left out of the extra ones, so nobody is
  // offered twice. The extra ones go to the end of the other players, whichever side the event
  // belongs to.
  const listed = new Set([...home, ...away].map(({ participant }) => participant.userInfo.id))
  const strangers = Object.values(eventUsers ?? {}).flatMap((user) =>
    user && !listed.has(user.id) ? toPlayer(user) : [],
  )
  return side === GameSide.Home
    ? { players: home, otherPlayers: [...away, ...strangers] }
    : { players: away, otherPlayers: [...home, ...strangers] }
}
