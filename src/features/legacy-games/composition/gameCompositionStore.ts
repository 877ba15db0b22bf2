/*
 * Keeps an editable copy of a game's lineup apart from the saved one that comes in through the
 * props. State is first built from the props; after that the actions return the fields they
 * change, with the rules of the lineup left to pure helpers. Saving hands the copy to the game's
 * own update function, and the new saved lineup comes back as changed props. Those are then taken
 * over as they are, or merged with the copy while it has unsaved changes. The split of players
 * into lists is derived from the copy and never set by an action.
 */
import type { AccountValue } from '#/club/account/AccountContext'
import { getDefaultNbOfPlayersOnLineupForSportId } from '#/club/games/compositionRules'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'
import type { LegacyGameValue } from '../LegacyGameContext'
import {
  dispatchPlayersFromPositionId,
  type LegacyLineupPlayer,
  mergeLineups,
  type PlayersRepartitions,
} from '../legacyComposition'
import {
  changeFormation,
  computeSwitchPitchPlayersPositionLineup,
  type PitchSpotData,
  removeFromPitch,
} from './lineupRules'

export type GameCompositionState = {
  /** The team has no formation yet. */
  isCreating: boolean
  /**
   * Decides what happens when the saved lineup changes meanwhile: true merges it with the edits,
   * false replaces the copy. Looking for another number of players doesn't set it, choosing a
   * formation does.
   */
  isDirty: boolean
  /** False while the saved composition is looked at. */
  isEditingLineup: boolean
  /** The spot for which a player is being chosen. */
  selectedPitchData: PitchSpotData | null
  /** On which the edited ones are based. */
  openedLineupPlayers: LegacyLineupPlayer[]
  /**
   * Holds everybody, not just the starters: whoever leaves the pitch remains in the list with
   * another status.
   */
  editedLineupPlayers: LegacyLineupPlayer[]
  /**
   * Stays null until a formation is chosen for a team that has none; saving needs one that the
   * definition map knows.
   */
  editedLineupDefinitionId: string | null
  /** Narrows the choice of formations. */
  numberOfPlayerOnLineup: number | undefined
}
export type GameCompositionDerivedState = { playersRepartitions: PlayersRepartitions }

export type GameCompositionProps = { sportId: string | null } & Pick<
  AccountValue,
  'onLazyGetLineupDefinitons' | 'lineupDefinitions' | 'lineupDefinitionMap'
> &
  Pick<LegacyGameValue, 'lineupDefinitionId' | 'lineupPlayers' | 'captainId' | 'onUpdateLineupPlayers'>

export type GameCompositionActions = {
  onInit: () => void
  onSaveLineup: () => void
  /** Puts the player on the selected spot. */
  onChangePitchPlayer: (player: LegacyLineupPlayer) => void
  onRemovePlayerFromPitch: (player: LegacyLineupPlayer) => void
  onShowPitchPlayerModal: (spot: PitchSpotData) => void
  onHidePitchPlayerModal: () => void
  onChangeLineupDefinitionId: (lineupDefinitionId: string) => void
  onChangeNumberOfPlayerOnLineup: (count: number) => void
  onToggleEditionMode: () => void
  onReset: () => void
}

/**
 * A known formation gives the count of its positions, so eleven positions give 11. An id that the
 * map doesn't know, or a formation without positions, gives undefined, and a team without a
 * formation gets the sport's default. The first rule of onPropsChange watches both values, so
 * definitions that arrive later can change the count from undefined to 11.
 */
const getFormation = ({ lineupDefinitionId, lineupDefinitionMap, sportId }: GameCompositionProps) => ({
  editedLineupDefinitionId: lineupDefinitionId,
  numberOfPlayerOnLineup: lineupDefinitionId
    ? lineupDefinitionMap[lineupDefinitionId]?.positions.length || undefined
    : getDefaultNbOfPlayersOnLineupForSportId(sportId),
})

/**
 * The opened and the edited list begin as the very array of the props. It must not be changed in
 * place; the lineup rules build new arrays instead.
 */
const getInitialState = (props: GameCompositionProps): GameCompositionState => ({
  isCreating: !props.lineupDefinitionId,
  isDirty: false,
  isEditingLineup: !props.lineupDefinitionId,
  selectedPitchData: null,
  openedLineupPlayers: props.lineupPlayers,
  editedLineupPlayers: props.lineupPlayers,
  ...getFormation(props),
})

export const gameCompoActions: ConfigActions<
  GameCompositionState,
  GameCompositionProps,
  GameCompositionActions,
  GameCompositionDerivedState
> = {
  onInit: { isErrorManaged: true, getPromise: ({ p }) => p.onLazyGetLineupDefinitons() },
  onSaveLineup: {
    // The game's store tells of a failure.
    isErrorManaged: true,
    // The captain comes from the props because this store doesn't edit him.
    getPromise: async ({ s: { editedLineupPlayers, editedLineupDefinitionId }, p }) => {
      // Stops before anything is sent when the chosen id has no definition in the map.
      if (!p.lineupDefinitionMap[editedLineupDefinitionId ?? '']) throw new Error('Formation not found')
      await p.onUpdateLineupPlayers(editedLineupPlayers, p.captainId, undefined, editedLineupDefinitionId)
    },
    // The first save of a new lineup ends in the view mode, while a later one leaves the edition
    // mode on. With isCreating true, isEditingLineup becomes false.
    effects: ({ s }) => ({ isCreating: false, isDirty: false, isEditingLineup: !s.isCreating }),
  },
  // Without a selected spot there is nothing to fill and no new state is computed. Otherwise the
  // spot is cleared in the same step as the player is placed, so a second call can't fill it
  // again.
  onChangePitchPlayer: ({ s, args: [player] }) =>
    s.selectedPitchData && {
      isDirty: true,
      selectedPitchData: null,
      editedLineupPlayers: computeSwitchPitchPlayersPositionLineup(
        s.editedLineupPlayers,
        s.selectedPitchData.positionId,
        s.selectedPitchData.status,
        s.selectedPitchData.pitchPlayer,
        player,
      ),
    },
  onRemovePlayerFromPitch: ({ s, args: [player] }) => ({
    isDirty: true,
    selectedPitchData: null,
    editedLineupPlayers: removeFromPitch(s.editedLineupPlayers, player),
  }),
  onShowPitchPlayerModal: ({ args: [selectedPitchData] }) => ({ selectedPitchData }),
  onHidePitchPlayerModal: () => ({ selectedPitchData: null }),
  // Places are dealt out again at once, so a starter for whom the new formation has no room is
  // only called up afterwards. Going back to the former formation doesn't bring him back.
  onChangeLineupDefinitionId: ({ s, p, args: [editedLineupDefinitionId] }) => ({
    isDirty: true,
    editedLineupDefinitionId,
    editedLineupPlayers: changeFormation(s.editedLineupPlayers, p.lineupDefinitionMap[editedLineupDefinitionId]),
  }),
  onChangeNumberOfPlayerOnLineup: ({ args: [numberOfPlayerOnLineup] }) => ({ numberOfPlayerOnLineup }),
  // Edits are kept when the mode changes; only onReset drops them.
  onToggleEditionMode: ({ s }) => ({ isEditingLineup: !s.isEditingLineup }),
  // Goes back to the props of the moment, which may be newer than those the store began with.
  onReset: ({ p }) => getInitialState(p),
}

/** A copy of the composition, in which players get their places. */
export const configGameComposition: StoreConfig<
  GameCompositionState,
  GameCompositionProps,
  GameCompositionActions,
  GameCompositionDerivedState
> = {
  name: 'gameCompoCtx',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => {
    a.onInit()
  },
  // By content: a game that is only loaded anew takes back no change.
  onPropsChange: [
    { getDeps: (p) => Object.values(getFormation(p)), effects: ({ p }) => getFormation(p) },
    {
      getDeps: ({ lineupPlayers }) => [JSON.stringify(lineupPlayers)],
      // The merge needs three lists: what the edits were based on, the edits, and what is saved
      // now. The saved list then becomes the new base, so that the next merge compares with it and
      // not with the older one.
      effects: ({ s, p: { lineupPlayers: present, lineupDefinitionMap } }) => ({
        openedLineupPlayers: present,
        editedLineupPlayers: s.isDirty
          ? mergeLineups(
              { opened: s.openedLineupPlayers, edited: s.editedLineupPlayers, present },
              lineupDefinitionMap[s.editedLineupDefinitionId ?? ''],
            )
          : present,
      }),
    },
  ],
  derivedState: {
    playersRepartitions: {
      getDeps: ({ s, p }) => [s.editedLineupPlayers, p.sportId],
      get: ({ s, p }) => dispatchPlayersFromPositionId(s.editedLineupPlayers, p.sportId),
    },
  },
  actions: gameCompoActions,
}
