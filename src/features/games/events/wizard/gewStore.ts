/*
 * Holds the state of a form that enters or edits one event of a game. onInit loads the game, its
 * events and the descriptor and turns them into form data, which onFormChange then edits, keeping
 * the period and the opponent flag in step. onDone updates the event if one was loaded and creates
 * one otherwise; both ways announce the saved event through PubSub before the form is left. A
 * creation that got no answer is remembered in lostEvents, and the next attempt, or the unmount,
 * looks for it among the stored events so that it isn't entered twice.
 */
import type { APIClient } from '#/api/APIClient'
import { FailedToFetch, getError, ignoreRefusal } from '#/api/errors'
import { isValidNumber } from '#/api/helpers/conversions'
import { onCreateGenericGameEvent, onGetGameEvents, onUpdateGenericGameEvent } from '#/api/services/games'
import { filterRegularPeriods } from '#/club/games/gameDurations'
import type { EventActionDescriptor, GenericEventAction } from '#/club/games/gameEventRecords'
import type { GamePeriod, GamePlayer, GameTeamInfo } from '#/club/games/gameRecords'
import { getFormValue, setFormDataInDepths } from '#/forms/formValues'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { isSame, mergeChanges } from '#/model/mergeChanges'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import type { RouteParams } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import { type TukTukRequests, TukTukType, tuktuk } from '../../tuktuk'
import { computePlayersForForm, type EnabledActions } from '../eventActionForm'
import {
  type ActionFormData,
  actionFormDataToInput,
  type GenericEventActionInput,
  getEnabledActionTypeMap,
  getGameActionFormData,
} from '../eventActionInput'
import { AGAINST_OWN_TEAM, MAIN_ACTION_PROP } from '../eventActionValues'
import { findPeriodOfMinute, listPeriodMinutes, type PeriodMinutes } from './periodMinutes'

export type GewState = {
  formData: ActionFormData | null
  /** The event that is edited. */
  rawEvent: GenericEventAction | null
  eventActionDescriptor: EventActionDescriptor | null
  /** Of the team that the event is entered for. */
  players: GamePlayer[]
  otherPlayers: GamePlayer[]
  /** In order of play. */
  regularPeriods: GamePeriod[]
  teams: GameTeamInfo[]
  /** What the game had when the form was opened. */
  knownEventIds: string[]
  /** Sent without an answer: one of them may be there all the same. */
  lostEvents: ActionFormData[]
}

export type GewDerivedState = { periodMinutes: PeriodMinutes[]; enabledActionMap: EnabledActions }

export type GewProps = RouteParams['GameEventWizard'] & {
  dao: APIClient
  accountSubscriptionId: string | null | undefined
  onLeave: () => void
}

export type GewActions = {
  onInit: () => TukTukRequests['game-event']['answer']
  onFormChange: (name: string, value: unknown) => void
  onDone: () => void
  onCreateEvent: () => GenericEventAction
  onUpdateEvent: () => GenericEventAction
}

const getFieldName = ({ eventType }: GewProps, property: string) => `${eventType}.${property}`

/** Puts the event into the period of its minute. */
const followMinute = (p: GewProps, formData: ActionFormData, periods: PeriodMinutes[]): ActionFormData => {
  // The form keeps minutes in timeInSec. An empty or unreadable entry parses to NaN, which lies in
  // no period, so the form data comes back with its old period.
  const minute = Number.parseInt(String(getFormValue(formData, getFieldName(p, 'timeInSec'))), 10)
  const period = findPeriodOfMinute(periods, minute)
  return period ? setFormDataInDepths(formData, getFieldName(p, 'periodId'), period.id) : formData
}

/** The game's screen learns of it in any case. */
const tellGame = async ({ gameGenericId }: GewProps, saving: Promise<GenericEventAction>) => {
  // A failed save throws here, so only a stored event is announced and the error still reaches the
  // calling action.
  const event = await saving
  PubSub.notify(PubSubMessageType.GameEvent, { gameId: gameGenericId, event })
  return event
}

/** The whole event is sent, so what colleagues have saved meanwhile has to be among it. */
const updateEvent = async (
  formData: ActionFormData,
  descriptor: EventActionDescriptor,
  rawEvent: GenericEventAction | null,
  p: GewProps,
) => {
  const place = [p.dao, p.accountSubscriptionId, p.gameGenericId] as const
  const { actions } = await onGetGameEvents<GenericEventAction>(...place)
  const stored = actions?.find(({ id }) => id === rawEvent?.id) ?? rawEvent
  // Comparing opened with edited tells what the user changed, and present brings in what others
  // have saved since. The opened and present versions are read by the same function, so they
  // differ only where the event does.
  const merged = mergeChanges({
    opened: getGameActionFormData(descriptor, p.teamId, rawEvent),
    edited: formData,
    present: getGameActionFormData(descriptor, p.teamId, stored),
  })
  return onUpdateGenericGameEvent<GenericEventAction>(...place, actionFormDataToInput(merged, descriptor, stored))
}

const getNewEvent = (
  formData: ActionFormData,
  descriptor: EventActionDescriptor,
  { teamId }: GewProps,
): GenericEventActionInput => {
  const input = actionFormDataToInput(formData, descriptor)
  // An input that names no team gets the one of the route, because readEvent takes the team from
  // the event itself.
  return { ...input, teamId: input.teamId ?? teamId }
}

/** As the form would show it, for a comparison. */
const readEvent = (descriptor: EventActionDescriptor, event: GenericEventAction | GenericEventActionInput) =>
  getGameActionFormData(descriptor, event.teamId, event as GenericEventAction)

/**
 * A stored event counts as the lost one when it has the right type, wasn't there when the form was
 * opened and reads in the form just like one of lostEvents. Without the check of the ids, an equal
 * event entered earlier would be taken for it.
 */
const findLostEvent = async (
  { lostEvents, knownEventIds }: GewState,
  descriptor: EventActionDescriptor,
  p: GewProps,
) => {
  const place = [p.dao, p.accountSubscriptionId, p.gameGenericId] as const
  const present = await onGetGameEvents<GenericEventAction>(...place).catch(ignoreRefusal)
  return present?.actions?.find((action) => {
    const isNew = action.type === descriptor.type && !knownEventIds.includes(action.id)
    return isNew && lostEvents.some((lost) => isSame(lost, readEvent(descriptor, action)))
  })
}

/** Whoever gives up and misses the event in the list would enter it again. */
const tellOfLostEvent = async (s: GewState, p: GewProps) => {
  if (!s.eventActionDescriptor || s.lostEvents.length === 0) return
  const event = await findLostEvent(s, s.eventActionDescriptor, p)
  if (event) PubSub.notify(PubSubMessageType.GameEvent, { gameId: p.gameGenericId, event })
}

const createEvent = async (formData: ActionFormData, descriptor: EventActionDescriptor, s: GewState, p: GewProps) => {
  const place = [p.dao, p.accountSubscriptionId, p.gameGenericId] as const
  const event = getNewEvent(formData, descriptor, p)
  // The list is asked for only after a lost attempt, so an ordinary first save costs no further
  // request.
  const found = s.lostEvents.length > 0 && (await findLostEvent(s, descriptor, p))
  if (!found) return onCreateGenericGameEvent<GenericEventAction>(...place, event)
  // The form may have changed since the lost attempt. If minute 12 was sent without an answer and
  // the user then enters 13, the stored event matches the lost entry but not the new one, so it is
  // updated instead of created a second time. If nothing differs, it is returned as it is.
  const isCorrected = !isSame(readEvent(descriptor, event), readEvent(descriptor, found))
  return isCorrected ? updateEvent(formData, descriptor, found, p) : found
}

export const gewStore: StoreConfig<GewState, GewProps, GewActions, GewDerivedState> = {
  name: 'GameEventWizard',
  getInitialState: () => ({
    formData: null,
    rawEvent: null,
    eventActionDescriptor: null,
    players: [],
    otherPlayers: [],
    regularPeriods: [],
    teams: [],
    knownEventIds: [],
    lostEvents: [],
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  // Runs when the form is already gone, so a failure of the search ends in noOp instead of an
  // error message.
  onUnmount: ({ s, p }) => tellOfLostEvent(s, p).catch(noOp),
  derivedState: {
    periodMinutes: {
      // The minutes add up from the first period on, which is why onInit sorts the periods by
      // order. Two of 2700 seconds become 0 to 45 and 45 to 90.
      getDeps: ({ s }) => [s.regularPeriods],
      get: ({ s }) => listPeriodMinutes(s.regularPeriods),
    },
    enabledActionMap: {
      // Typing changes the form data, but rarely what is enabled.
      getDeps: ({ s }) => [
        s.eventActionDescriptor,
        JSON.stringify(getEnabledActionTypeMap(s.formData, s.eventActionDescriptor)),
      ],
      get: ({ s }) => (s.formData ? getEnabledActionTypeMap(s.formData, s.eventActionDescriptor) : {}),
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: ({ p }) => tuktuk.request(TukTukType.GameEvent, p.gameGenericId),
      effects: ({ p, res: { game, descriptor, eventActions, eventUsers } }) => {
        const { home, away } = game?.teams ?? {}
        const side = home?.team?.teamId === p.teamId ? GameSide.Home : GameSide.Away
        const eventActionDescriptor = descriptor?.events.find(({ type }) => type === p.eventType) ?? null
        const rawEvent = (p.eventId && eventActions?.find(({ id }) => id === p.eventId)) || null
        return {
          ...computePlayersForForm(side, home?.players?.players, away?.players?.players, eventUsers),
          eventActionDescriptor,
          rawEvent,
          regularPeriods: filterRegularPeriods(game?.info.periods).sort(
            (one, other) => one.generic.order - other.generic.order,
          ),
          teams: [home, away].flatMap((sheet) => sheet?.team ?? []),
          formData: getGameActionFormData(eventActionDescriptor, p.teamId, rawEvent),
          knownEventIds: (eventActions ?? []).map(({ id }) => id),
        }
      },
      sideEffects: ({ s, p, a }) => {
        const { eventId, eventType, timerInSeconds } = p
        const hasTime = s.eventActionDescriptor?.props?.[eventType]?.timeInSec
        // The timer fills in the minute of a new event only, and only for a type whose descriptor
        // has a time. A timer at zero counts as none.
        if (eventId || !hasTime || !timerInSeconds || !isValidNumber(timerInSeconds)) return
        // Rounds up to the minute being played: 60 seconds give 1 and 61 give 2. Going through
        // onFormChange sets the period as well.
        a.onFormChange(getFieldName(p, 'timeInSec'), Math.ceil(timerInSeconds / 60))
      },
    },

    onFormChange: {
      effects: ({ s, p, ds, args: [name, value] }) => {
        const main = s.formData?.[p.eventType]
        if (!s.formData || !main) return null
        const isPlayer = name === getFieldName(p, MAIN_ACTION_PROP)
        const knowsOpponents = s.eventActionDescriptor?.props?.[p.eventType]?.[AGAINST_OWN_TEAM]
        // The old flag is taken out first, so that choosing a player of the own team after an
        // opponent clears it.
        const { [AGAINST_OWN_TEAM]: _, ...others } = main
        const isOpponent = s.otherPlayers.some(({ participant }) => participant.userInfo.id === value)
        // Only a change of the player touches the flag, which is left out rather than set to
        // false. For other fields it stays as it was.
        const formData =
          isPlayer && knowsOpponents
            ? { ...s.formData, [p.eventType]: isOpponent ? { ...others, [AGAINST_OWN_TEAM]: true } : others }
            : s.formData
        const changed = setFormDataInDepths(formData, name, value)
        // In the same step: whoever types the minute and is done at once must not send the old period.
        const isMinute = name === getFieldName(p, 'timeInSec')
        return { formData: isMinute ? followMinute(p, changed, ds.periodMinutes) : changed }
      },
    },

    onDone: {
      isErrorManaged: true,
      // The loaded event decides, not the eventId of the route.
      getPromise: ({ s, a }) => (s.rawEvent?.id ? a.onUpdateEvent() : a.onCreateEvent()),
    },

    onCreateEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_create_event'),
      getSuccessMessage: () => translate('game.event_created'),
      getPromise: ({ s, p }) =>
        s.formData && s.eventActionDescriptor && tellGame(p, createEvent(s.formData, s.eventActionDescriptor, s, p)),
      // Only FailedToFetch leaves open whether the event was stored; after another error nothing
      // is remembered. The entry is turned into an input and read back, which gives it the shape
      // in which findLostEvent compares the stored events.
      errorEffects: ({ s: { formData, eventActionDescriptor: descriptor, lostEvents }, p, error }) =>
        formData && descriptor && getError(error) instanceof FailedToFetch
          ? { lostEvents: [...lostEvents, readEvent(descriptor, getNewEvent(formData, descriptor, p))] }
          : null,
      // Has to be empty before the form unmounts, or tellOfLostEvent would search for an event
      // that has already been announced.
      effects: () => ({ lostEvents: [] }),
      sideEffects: ({ p }) => p.onLeave(),
    },

    onUpdateEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_event'),
      getSuccessMessage: () => translate('game.event_updated'),
      getPromise: ({ s: { formData, eventActionDescriptor, rawEvent }, p }) =>
        formData && eventActionDescriptor && tellGame(p, updateEvent(formData, eventActionDescriptor, rawEvent, p)),
      sideEffects: ({ p }) => p.onLeave(),
    },
  },
}
