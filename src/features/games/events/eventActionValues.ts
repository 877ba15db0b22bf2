import { isValidNumber } from '#/api/helpers/conversions'
import { convertNumberToString } from '#/club/games/durations'
import type {
  EventActionDescriptor,
  EventActionPropDescriptor,
  GenericEventAction,
} from '#/club/games/gameEventRecords'
import {
  GenericEventActionPropConverterType,
  GenericEventActionPropEditor,
  GenericEventActionPropType,
} from '#/model/enums'

/** The property with an action's main player. */
export const MAIN_ACTION_PROP = 'userId'
/** Set when the main player doesn't play for the team that the action counts for. */
export const AGAINST_OWN_TEAM = 'adv_player'
/** The one boolean that is stored as such: the others are texts, "true" or absent. */
export const EVENT_SUCCESSFUL = 'successful'

type Converter = { from: (stored: unknown) => unknown; to: (value: unknown) => unknown }

const converters: Record<string, Converter | undefined> = {
  [GenericEventActionPropConverterType.SecondsMinutes]: {
    from: (seconds) => (isValidNumber(seconds as string) ? Math.floor(Number(seconds) / 60) : null),
    to: (minutes) => Number(minutes) * 60,
  },
}

export const findConverter = ({ converter }: Pick<EventActionPropDescriptor, 'converter'>) =>
  converters[converter ?? '']

const isAbsent = (value: unknown) => value === null || value === undefined

export const isBooleanValueTruthy = (stored: unknown): boolean => stored === 'true'

export const isAgainstOwnTeam = ({ props }: Pick<GenericEventAction, 'props'>): boolean =>
  isBooleanValueTruthy(props?.[AGAINST_OWN_TEAM])

export const isUserRelatedDescriptor = ({ editor }: Pick<EventActionPropDescriptor, 'editor'>): boolean =>
  editor === GenericEventActionPropEditor.Player

/** What the action holds for a property. */
export const getStoredValue = (
  { inProps, name }: Pick<EventActionPropDescriptor, 'inProps' | 'name'>,
  action: Pick<GenericEventAction, 'props'> | null | undefined,
): unknown => (inProps ? action?.props?.[name] : (action as Record<string, unknown> | null | undefined)?.[name])

/** From the stored value to the form's. */
export const convertValueFrom = (descriptor: EventActionPropDescriptor, stored: unknown): unknown => {
  if (descriptor.type === GenericEventActionPropType.Bool)
    return descriptor.name === EVENT_SUCCESSFUL ? stored === true : isBooleanValueTruthy(stored)
  const converter = findConverter(descriptor)
  return converter ? converter.from(stored) : stored
}

/** From the form's value to the stored one. */
export const convertValueTo = (descriptor: EventActionPropDescriptor, value: unknown): unknown => {
  const { name, type, inProps } = descriptor
  const isSet = value === true
  if (isAbsent(value)) return null
  if (type === GenericEventActionPropType.Bool) {
    if (name === EVENT_SUCCESSFUL) return isSet
    return isSet ? 'true' : null
  }
  // An emptied number field isn't a zero.
  if (type === GenericEventActionPropType.Int && value === '') return null
  const converter = findConverter(descriptor)
  const stored = converter ? converter.to(value) : value
  return inProps && type === GenericEventActionPropType.Int ? convertNumberToString(stored as number) : stored
}

/** The properties of an action type, each under the name by which the descriptor files it. */
export const listProperties = (
  { props }: Pick<EventActionDescriptor, 'props'>,
  actionType: string,
): EventActionPropDescriptor[] =>
  Object.entries(props?.[actionType] ?? {}).flatMap(([name, property]) => (property ? [{ ...property, name }] : []))
