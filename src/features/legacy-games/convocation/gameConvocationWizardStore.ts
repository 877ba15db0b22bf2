/*
 * Holds the draft behind the call-up wizard: who is selected, each one's lineup entry, the captain
 * and the lineup the draft started from. Selecting and removing both pass through one function
 * that recomputes the list and the map together. When the game or the players map changes, an
 * unedited draft is rebuilt from the props, while an edited one is merged with them. The isEdited
 * flag decides between the two, so an action that changes the draft has to set it.
 */
import type { SelectedPlayerMap } from '#/club/convocations/convocationFilterRules'
import { filterPlayersByTeamIds } from '#/club/convocations/selectablePlayers'
import type { PlayersValue, TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { isSame, mergeChanges } from '#/model/mergeChanges'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'
import { type LegacyLineupPlayer, type LegacyLineupPlayersMap, mergeLineups } from '../legacyComposition'
import {
  computeLineupPlayersMapFromSelectedPlayers,
  computeSelectedPlayers,
  transformLineupPlayersIntoPlayers,
} from '../lineupPlayerMaps'

type State = {
  /** The player whose dialog is open. */
  selectedPlayerId: string | null
  captainId: string | null
  /** On which the edited composition is based. */
  opened: Pick<GameConvocationWizardProps, 'lineupPlayers' | 'captainId'>
  /** Who is called up: as the players' list shows them, and what they are in the game. */
  selectedPlayers: TeamSeasonPlayer[]
  lineupPlayersMap: LegacyLineupPlayersMap
  /**
   * Set by each change to the draft and cleared when a refresh begins or the state is rebuilt.
   * While it is false, new props may replace the draft.
   */
  isEdited: boolean
}
type DerivedState = {
  /** Who may be called up. */
  players: TeamSeasonPlayer[]
  /**
   * The ids of selectedPlayers as keys, so that membership is a lookup and not a search.
   */
  selectedPlayersMap: SelectedPlayerMap
}
export type GameConvocationWizardProps = Pick<PlayersValue, 'players' | 'playersMap' | 'onLazyGetPlayers'> & {
  sportId: string | null
  teamId: string
  gamePlayerTeamIds: string[]
  lineupPlayers: LegacyLineupPlayer[]
  captainId: string | null
}
type Props = GameConvocationWizardProps
type Actions = {
  onInit: () => void
  onRefresh: () => void
  onShowEditModal: (playerId: string) => void
  onHideEditModal: () => void
  onUpdateLineupPlayer: (player: LegacyLineupPlayer, captainId: string | null) => void
  /** The selection is then exactly these. */
  onSelectPlayers: (playerIds: string[]) => void
  onRemovePlayer: (playerId: string) => void
}

/**
 * Builds both views of a lineup from the same array, so they start out in step. Missing ids and
 * names become empty strings because TeamSeasonPlayer is the type the state holds.
 */
const takeLineup = (lineupPlayers: LegacyLineupPlayer[], { playersMap }: Props) => ({
  selectedPlayers: transformLineupPlayersIntoPlayers(lineupPlayers, playersMap).map((player) => ({
    ...player,
    userId: player.userId ?? '',
    firstName: player.firstName ?? '',
    lastName: player.lastName ?? '',
  })),
  lineupPlayersMap: Object.fromEntries(lineupPlayers.map((player) => [player.playerId, player])),
})

/**
 * opened keeps the props of this moment as the baseline. hasEntries compares the draft with it,
 * and followGame needs it to tell local changes from those saved elsewhere.
 */
const getInitialState = (props: Props): State => ({
  selectedPlayerId: null,
  captainId: props.captainId,
  opened: props,
  ...takeLineup(props.lineupPlayers, props),
  isEdited: false,
})

/** What was entered before a reload that failed is still there. */
const hasEntries = ({ opened, captainId, lineupPlayersMap }: Readonly<State>, props: Props) =>
  captainId !== opened.captainId || !isSame(lineupPlayersMap, takeLineup(opened.lineupPlayers, props).lineupPlayersMap)

/** The dialog may be open, with entries of its own. */
const openAnew = ({ selectedPlayerId }: Readonly<State>, props: Props): State => ({
  ...getInitialState(props),
  selectedPlayerId,
})

/** Whoever was called up here stays, and so does what others have saved meanwhile. */
const followGame = ({ opened, captainId, lineupPlayersMap }: Readonly<State>, props: Props): Partial<State> => {
  const edited = Object.values(lineupPlayersMap).filter((player) => player !== undefined)
  // Three versions go into each merge: the baseline, the draft and the present game. The present
  // props then become the new baseline, so the next merge does not count the same outside change a
  // second time. isEdited is not returned and stays true.
  return {
    opened: props,
    captainId: mergeChanges({ opened: opened.captainId, edited: captainId, present: props.captainId }),
    ...takeLineup(mergeLineups({ opened: opened.lineupPlayers, edited, present: props.lineupPlayers }), props),
  }
}

/**
 * The previous players and entries are passed in along with the new ids, and the map is computed
 * from the list just made. Setting only one of the two would let the panel show players whose row
 * finds no lineup entry.
 */
const select = (playerIds: string[], s: Readonly<State>, { playersMap, teamId, sportId }: Props): Partial<State> => {
  const selectedPlayers = computeSelectedPlayers(playerIds, s.selectedPlayers, playersMap)
  return {
    isEdited: true,
    selectedPlayers,
    lineupPlayersMap: computeLineupPlayersMapFromSelectedPlayers(
      selectedPlayers,
      s.lineupPlayersMap,
      playersMap,
      teamId,
      sportId,
    ),
  }
}

export const gameConvocationWizardActions: ConfigActions<State, Props, Actions, DerivedState> = {
  onInit: {
    isErrorManaged: true,
    // The wizard shows a failure if either onInit or onRefresh has an error, and its retry calls
    // onInit. Without clearing the refresh error here, a successful retry would still leave the
    // failure on screen.
    getPromise: ({ p, clearError }) => {
      clearError('onRefresh')
      return p.onLazyGetPlayers()
    },
  },
  onRefresh: {
    isErrorManaged: true,
    // What is entered from here on outlives the answer.
    preEffects: () => ({ isEdited: false }),
    getPromise: ({ p }) => p.onLazyGetPlayers(true),
    // If something was entered while the request ran, isEdited is true again and the draft is left
    // alone. Otherwise it is rebuilt from the props, and an open dialog stays open.
    effects: ({ s, p }) => (s.isEdited ? null : openAnew(s, p)),
    // The flag was cleared before the request although the draft was still there, so a failure has
    // to restore it. For example, if the captain went from 'a' to 'b' before the refresh, 'b'
    // differs from the opened 'a' and isEdited becomes true again. Otherwise the next change of
    // props would discard that entry.
    errorEffects: ({ s, p }) => ({ isEdited: s.isEdited || hasEntries(s, p) }),
  },
  onShowEditModal: ({ args: [selectedPlayerId] }) => ({ selectedPlayerId }),
  onHideEditModal: () => ({ selectedPlayerId: null }),
  // An entry is replaced only if the player is still in the map, so confirming the dialog cannot
  // bring back someone who has been removed meanwhile. The dialog closes in the same update.
  onUpdateLineupPlayer: ({ s, args: [player, captainId] }) => ({
    isEdited: true,
    selectedPlayerId: null,
    captainId,
    lineupPlayersMap: s.lineupPlayersMap[player.playerId]
      ? { ...s.lineupPlayersMap, [player.playerId]: player }
      : s.lineupPlayersMap,
  }),
  onSelectPlayers: ({ s, p, args: [playerIds] }) => select(playerIds, s, p),
  // Removal is a selection without that id: from a, b and c, removing b selects a and c. The list
  // and the map are therefore recomputed just as for any other selection.
  onRemovePlayer: ({ s, p, args: [playerId] }) =>
    select(
      s.selectedPlayers.flatMap((player) => (player.playerId === playerId ? [] : player.playerId)),
      s,
      p,
    ),
}

/** A copy of the game's composition, in which players are called up. Nothing is saved before the end. */
export const configGameConvocationWizard: StoreConfig<State, Props, Actions, DerivedState> = {
  name: 'GameConvocWizard',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  // onInit is already marked as loading in the initial state, so the wizard shows its loading
  // state from the first render and not only once this call has started.
  onMount: ({ a }) => {
    a.onInit()
  },
  onPropsChange: {
    // The list of selectable players is not among these: a change to it only recomputes the
    // derived state and leaves the draft as it is.
    getDeps: ({ lineupPlayers, playersMap, captainId }) => [lineupPlayers, playersMap, captainId],
    effects: ({ s, p }) => (s.isEdited ? followGame(s, p) : openAnew(s, p)),
  },
  derivedState: {
    players: {
      // The team ids are joined into a string so that a new array with the same ids does not
      // trigger the filter again: ['t1', 't2'] gives 't1,t2' each time.
      getDeps: ({ p }) => [p.players, p.gamePlayerTeamIds.join()],
      get: ({ p }) => filterPlayersByTeamIds(p.players, p.gamePlayerTeamIds),
    },
    selectedPlayersMap: {
      getDeps: ({ s }) => [s.selectedPlayers],
      get: ({ s }) => Object.fromEntries(s.selectedPlayers.map(({ playerId }) => [playerId, true])),
    },
  },
  actions: gameConvocationWizardActions,
}
