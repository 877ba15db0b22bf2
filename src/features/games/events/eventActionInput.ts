/*
 * Converts a stored event into form data and the edited form data back into the input that saves
 * it. Form data is grouped by action type, with the main action and its children side by side,
 * whereas the input nests the children. On the way back the stored action is copied first, the
 * main action's values are laid over it, and the children follow, because they take their period
 * and time from the finished main action. A child that adds nothing to its event is left out.
 */
import type { EventActionDescriptor, GenericEventAction } from '#/club/games/gameEventRecords'
import type { Maybe } from '#/model/Maybe'
import {
  convertValueFrom,
  convertValueTo,
  EVENT_SUCCESSFUL,
  findConverter,
  getStoredValue,
  listProperties,
  MAIN_ACTION_PROP,
} from './eventActionValues'

type Fields = Record<string, unknown>

/** The form of an event: by action type, the main one and its children, the values by property. */
export type ActionFormData = Record<string, Fields | undefined>

/** The body that saves an event. */
export type GenericEventActionInput = Omit<GenericEventAction, 'id' | 'children'> & {
  /** Of a stored event. */
  id?: string
  children?: GenericEventActionInput[]
}

/**
 * Finds the first child of a type, so of several with the same type just that one is shown and
 * edited.
 */
const findChild = <Child extends { type: string }>(children: Maybe<Child[]>, type: string) =>
  children?.find((child) => child.type === type)

/**
 * Without properties for the main action type the form is empty. Children get an entry even if the
 * event has none of that type, so their fields start from converted absent values, such as false
 * for a switch.
 */
export const getGameActionFormData = (
  descriptor: Maybe<EventActionDescriptor>,
  teamId: Maybe<string>,
  action?: Maybe<GenericEventAction>,
): ActionFormData => {
  if (!descriptor?.props?.[descriptor.type]) return {}
  const read = (type: string, part: Maybe<GenericEventAction>): Fields =>
    Object.fromEntries(
      listProperties(descriptor, type).map((property) => {
        const stored = getStoredValue(property, part)
        return [property.name, convertValueFrom(property, property.name === 'teamId' ? (stored ?? teamId) : stored)]
      }),
    )
  // The given team is the starting value; if the descriptor lists teamId as a property, the stored
  // team replaces it where there is one.
  return {
    [descriptor.type]: { teamId, ...read(descriptor.type, action) },
    ...Object.fromEntries(
      (descriptor.children ?? []).map(({ type }) => [type, read(type, findChild(action?.children, type))]),
    ),
  }
}

/** A player's part in the event can be filled in once the player is chosen. */
export const getEnabledActionTypeMap = (
  formData: Maybe<ActionFormData>,
  descriptor: Maybe<Pick<EventActionDescriptor, 'type' | 'children'>>,
): Record<string, boolean> => {
  if (!descriptor?.type) return {}
  const children = (descriptor.children ?? []).map(({ type }) => {
    const userId = formData?.[type]?.[MAIN_ACTION_PROP]
    return [type, userId !== null && userId !== undefined]
  })
  return { [descriptor.type]: true, ...Object.fromEntries(children) }
}

/**
 * Copies the named fields and no others; successful, for one, reaches the input through the form
 * values. Props are copied into a new object.
 */
export const actionOutputToIntput = (action: GenericEventAction): GenericEventActionInput => {
  const { id, type, periodId, timeInSec, userId, teamId, videoTime, coordinates, comment, props } = action
  return {
    ...{ id, type, periodId, timeInSec, userId, teamId, videoTime, coordinates, comment },
    props: { ...props },
    children: (action.children ?? []).map((child) => {
      // Children of children are dropped, and a child takes the period and time of its parent in
      // place of its own.
      const { children: _, ...input } = actionOutputToIntput(child)
      return { ...input, periodId, timeInSec }
    }),
  }
}

/** The input with what the form holds for an action type. */
export const updateActionValue = (
  descriptor: EventActionDescriptor,
  type: string,
  formData: ActionFormData,
  input: GenericEventActionInput,
): GenericEventActionInput => {
  const values = formData[type]
  // Without a team in the form the input keeps the one it has.
  const fields: Fields = values?.teamId ? { teamId: values.teamId } : {}
  const props = { ...input.props }
  for (const property of listProperties(descriptor, type)) {
    const { name, inProps } = property
    const value = values?.[name]
    // Stored 2830 seconds show as 47, and a form value of 47 or "47" matches that, so 2830 is
    // kept; 50 doesn't match and becomes 3000. The comparison is made on texts because the field
    // may return either kind.
    const stored = getStoredValue(property, input)
    // The form shows whole minutes: an untouched field must not cut the seconds.
    const isUntouched = findConverter(property) && String(convertValueFrom(property, stored)) === String(value)
    const next = isUntouched ? stored : convertValueTo(property, value)
    // A cleared field outside props is written as null, while a cleared prop loses its key. A
    // listed property that the form data lacks is cleared in the same way.
    if (!inProps) fields[name] = next
    else if (next === null || next === undefined) delete props[name]
    else props[name] = next as string
  }
  return { ...input, ...fields, props }
}

/**
 * False, zero and an empty text aren't empty here, which is why a switch that is off needs
 * separate handling below.
 */
const isEmpty = (value: unknown) =>
  value === null || value === undefined || (typeof value === 'object' && Object.keys(value).length === 0)

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null

/** Whether the same fields are filled, whatever they hold. */
export const deepEqualKeys = (one: unknown, other: unknown): boolean => {
  // Goes one level deep: nested objects count as filled or empty, and the order of keys doesn't
  // matter.
  if (!isRecord(one) || !isRecord(other)) return false
  const [keys, otherKeys] = [one, other].map((record) =>
    Object.entries(record).flatMap(([key, value]) => (isEmpty(value) ? [] : key)),
  )
  return keys.length === otherKeys.length && keys.every((key) => otherKeys.includes(key))
}

/** Whether the child says more than that it belongs to its event. */
export const shouldPushChildAction = (child: GenericEventActionInput, template: GenericEventActionInput): boolean => {
  // A switch that is off says nothing of nobody.
  const content = child.userId || child.successful ? child : { ...child, [EVENT_SUCCESSFUL]: null }
  // Only which fields are filled is compared with the template, not their values. A child with a
  // player has userId as an extra key and is kept; one whose player was cleared has the template's
  // keys again and is dropped.
  return (
    !deepEqualKeys(content, template) ||
    Object.values(child.props ?? {}).some((value) => !isEmpty(value) && value !== '')
  )
}

export const actionFormDataToInput = (
  formData: ActionFormData,
  descriptor: EventActionDescriptor,
  action?: Maybe<GenericEventAction>,
): GenericEventActionInput => {
  const { type } = descriptor
  const start = action
    ? actionOutputToIntput(action)
    : { type, periodId: null, props: {}, timeInSec: 0, children: [] as GenericEventActionInput[] }
  // This has to come before the children, which use the resulting team, period and time.
  const main = updateActionValue(descriptor, type, formData, start)
  const { teamId, periodId, timeInSec } = main

  let children = main.children ?? []
  for (const { type: childType } of descriptor.children ?? []) {
    const existing = findChild(children, childType)
    // The template is the least a child can hold. It carries the id of a stored child, as
    // otherwise the id alone would count as content and the child could never be removed.
    const template = { ...(existing && { id: existing.id }), type: childType, teamId, periodId, timeInSec, props: {} }
    // Stored fields go over the template, so a comment or coordinates that the form doesn't list
    // are kept, and the form's values go over both.
    const filled = updateActionValue(descriptor, childType, formData, {
      ...template,
      ...existing,
      teamId: existing?.teamId ?? teamId,
    })
    // Set again after the form values, so that a child can't end up with a period or time
    // different from its event's.
    const child = { ...filled, periodId, timeInSec }
    const kept = shouldPushChildAction(child, template) ? [child] : []
    // A stored child is replaced or removed in its place, which keeps the order of the others, and
    // a new one goes to the end. Children of types that the descriptor doesn't list stay in the
    // list.
    children = existing ? children.flatMap((other) => (other === existing ? kept : other)) : [...children, ...kept]
  }
  return { ...main, children }
}
