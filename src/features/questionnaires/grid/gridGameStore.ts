/*
 * Loads the game behind a scouted event and changes which players a scout observes. For a scouted
 * game the game is fetched directly; for a scouting event the assignment comes first and supplies
 * the game's id. Lineups follow once the game is in state, because their request is built from it.
 * The people in the form belong to the parent: additions and removals are merged with the stored
 * list, patched, and then reported through the callbacks.
 */
import type { APIClient } from '#/api/APIClient'
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import { onGetGameLineups, onGetGameWithGenericId } from '#/api/services/games'
import { onGetScoutingEvent, onPatchScoutingEventObservedPlayers } from '#/api/services/scouting'
import type { GameLineup, GameV2, LineupViewType } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import { isEventScoutingEvent, isEventScoutingGame } from '#/club/questionnaires/isEventScoutingGame'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate } from '#/i18n/toolkit'
import { AppFeature } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { EventInfo } from '#/navigation/routes'
import { AppIdentity } from '#/platform/appIdentity'
import type { FeatureStatus } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { isApplicationVersionUnderMinVersion } from '#/session/remoteConfiguration/versions'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

export type GridGameState = {
  game: GameV2 | null
  /** The assignment of a scout, and the game to which it belongs. */
  assignation: ScoutEvent | null
  /**
   * Null until lineups are loaded, and also when none of them belongs to the home team.
   */
  homeLineup: GameLineup | null
  awayLineup: GameLineup | null
  lineupViewType: LineupViewType
}

export type GridGameProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  /**
   * A change of this value runs onInit again.
   */
  eventInfo: EventInfo
  /** Who is in the form. */
  entities: Respondent[]
  /**
   * Gets the newcomer alone, whereas onUpdateEntities gets the complete new list.
   */
  onAddEntity: (person: Respondent) => void
  onUpdateEntities: (people: Respondent[]) => void
}

export type GridGameActions = {
  onInit: () => void
  onGetScoutingAssignation: () => ScoutEvent
  /**
   * Without an id no request is made and the game becomes null.
   */
  onGetGameInformations: (genericEventId?: string | null) => GameV2 | null
  onGetGameLineups: () => { gameLineups?: GameLineup[] }
  /** Rejects on failure. */
  onUpdateScoutingObservedPlayers: (people: Respondent[], added?: Respondent) => void
  onAddEntities: (users: UserInfo[]) => void
  onRemoveEntity: (userId: string) => void
  onSetLineupViewType: (viewType: LineupViewType) => void
}

/** Whether the remote configuration lets this version change whom a scout observes. */
export const checkIfFeatureIsEnabled = (features: FeatureStatus[] | null | undefined) => {
  const scouting = features?.find(({ featureId }) => featureId === AppFeature.Scouting)
  // An absent feature list means no, while a list without a scouting entry means yes, as nothing
  // in it restricts the feature.
  if (!features) return false
  return (
    !scouting ||
    !(scouting.isDisabled || isApplicationVersionUnderMinVersion(AppIdentity.getVersion(), scouting.minVersion))
  )
}

/**
 * Shared by the initial load and by each update, which needs a fresh copy to merge with.
 */
const readAssignation = ({ dao, accountSubscriptionId, eventInfo }: GridGameProps) =>
  onGetScoutingEvent<ScoutEvent>(dao, accountSubscriptionId, eventInfo.eventId)

const listUserIds = (people: Respondent[]) => people.map(({ userId }) => userId)

/** The game behind a scouted event, and who of it is in the form. */
export const qgadcConfig: StoreConfig<GridGameState, GridGameProps, GridGameActions> = {
  name: 'QuestionnaireGridGame',
  getInitialState: () => ({
    game: null,
    assignation: null,
    homeLineup: null,
    awayLineup: null,
    lineupViewType: 'all',
  }),
  onPropsChange: { getDeps: ({ eventInfo }) => [eventInfo], sideEffects: ({ a }) => a.onInit(), onMount: true },
  actions: {
    onInit: {
      isErrorManaged: true,
      // Events that are neither a scouted game nor a scouting event resolve to null and load
      // nothing.
      getPromise: ({ a, p: { eventInfo } }) => {
        if (isEventScoutingGame(eventInfo)) {
          // The parent's generic id is preferred, with the event's own questionnaire id as the
          // fallback.
          return a.onGetGameInformations(eventInfo.parent?.genericEventId || eventInfo.questionnaireEventId)
        }
        return isEventScoutingEvent(eventInfo) ? a.onGetScoutingAssignation() : null
      },
    },
    onGetScoutingAssignation: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // KEEP_LAST concerns overlapping calls, which can arise when the event changes while a
      // request is on its way.
      getPromise: ({ p }) => readAssignation(p),
      effects: ({ res }) => ({ assignation: res }),
      // An assignment without a parent game ends the chain here, leaving the game and lineups as
      // they are.
      sideEffects: ({ a, res }) => res.event?.parent?.id && a.onGetGameInformations(res.event.parent.id),
    },
    onGetGameInformations: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ p, args: [id] }) =>
        id ? onGetGameWithGenericId<GameV2>(p.dao, p.accountSubscriptionId, id) : null,
      effects: ({ res }) => ({ game: res }),
      // Started from here because the lineup request takes its context and event id from the game
      // just stored; asking for both at once would find no game.
      sideEffects: ({ a, res }) => res && a.onGetGameLineups(),
    },
    onGetGameLineups: {
      isErrorManaged: true,
      getPromise: ({ s: { game }, p }) =>
        game && onGetGameLineups<GameLineup>(p.dao, p.accountSubscriptionId, game.context, game.event.id),
      // Lineups are matched by team id, not by their position in the response.
      effects: ({ s, res }) => {
        const { home, away } = s.game?.teams ?? {}
        // The check on teamId keeps a team without an id from matching a lineup that has none
        // either.
        const find = (teamId?: string | null) =>
          res.gameLineups?.find((lineup) => teamId && lineup.teamId === teamId) ?? null
        return { homeLineup: find(home?.team?.teamId), awayLineup: find(away?.team?.teamId) }
      },
    },
    onUpdateScoutingObservedPlayers: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('questionnaire.s_add_players_to_form'),
      getErrorMessage: () => translate('questionnaire.e_add_players_to_form'),
      // The list is read again just before writing, so that a colleague's changes since the form
      // was opened survive. With ana and bea opened, new added here and dan added elsewhere, the
      // patch holds ana, bea, new and dan. Sending the edited list as it stands would drop dan.
      getPromise: async ({ p, args: [people] }) => {
        const stored = await readAssignation(p)
        const userIds = mergeChanges({
          opened: listUserIds(p.entities),
          edited: listUserIds(people),
          present: (stored.observedPlayers ?? []).map(({ id }) => id),
        })
        await onPatchScoutingEventObservedPlayers(p.dao, p.accountSubscriptionId, p.eventInfo.eventId, userIds)
      },
      // The two callbacks are kept apart because the grid store's onAddEntity also opens the
      // answering for the person, which makes sense for a single newcomer but not for several.
      sideEffects: ({ p, args: [people, added] }) => (added ? p.onAddEntity(added) : p.onUpdateEntities(people)),
    },
    onAddEntities: {
      sideEffects: ({ p, a, args: [users] }) => {
        // Converts user records to respondents, whose name fields are spelled differently and take
        // undefined in place of null.
        const added = users.map(({ id, firstName, lastName }) => ({
          userId: id,
          firstname: firstName ?? undefined,
          lastname: lastName ?? undefined,
        }))
        const only = added.length === 1 ? added[0] : undefined
        // The action rejects on failure and has its own error message, so the rejection is
        // swallowed here merely to keep it from going unhandled. The entities stay as they were in
        // that case.
        a.onUpdateScoutingObservedPlayers([...p.entities, ...added], only).catch(noOp)
      },
    },
    onRemoveEntity: {
      sideEffects: ({ p, a, args: [userId] }) => {
        // Passes the full remaining list; the merge works out the removal by comparing it with the
        // entities that were opened.
        const others = p.entities.filter((person) => person.userId !== userId)
        a.onUpdateScoutingObservedPlayers(others).catch(noOp)
      },
    },
    onSetLineupViewType: ({ args: [lineupViewType] }) => ({ lineupViewType }),
  },
}
