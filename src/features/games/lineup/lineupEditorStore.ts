/*
 * Holds the lineups of both teams while a coach edits them, and saves them on request. Props are
 * read into a flat state; an action gathers it into two sheets, lets lineupSheets compute new ones
 * and writes both back, which marks the state dirty. When the game or a lineup changes in the
 * props, followGame either takes the new state whole or merges it under the unsaved work. Saving
 * sends the composition as it stands and clears the dirty flag.
 */
import type { AccountActions, LineupDefinition } from '#/club/account/AccountContext'
import type { GameLineup, GamePlayer, GamePlayerPosition, GameV2 } from '#/club/games/gameRecords'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { GameContext, GameSide, PlayerCompositionStatus } from '#/model/enums'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import type { GameV2Actions } from '../GameV2Context'
import {
  type Composition,
  isSameComposition,
  listPositions,
  mapPositionsByUser,
  mergeCompositions,
  readComposition,
} from './compositions'
import {
  addPlayers,
  changeFormation,
  clearFormation,
  computeParticipantsForLineup,
  type LineupSheet,
  type LineupSheets,
  placePlayer,
  removePlayer,
  type SideTeamIds,
} from './lineupSheets'
import { mapPlayersByUser } from './lineupViewRules'

type Id = string | null

export type LineupEditorState = {
  /** The formations. */
  homeLineupId: Id
  awayLineupId: Id
  homePlayers: GamePlayer[]
  awayPlayers: GamePlayer[]
  /**
   * Decides who stands where when saving or merging: a positionId on the players themselves is
   * overwritten from this list by getComposition.
   */
  homePlayersPositions: GamePlayerPosition[]
  awayPlayersPositions: GamePlayerPosition[]
  /** The press for which somebody is chosen. */
  selectedPosition: PositionPressInfo | null
  showPositionModal: boolean
  /** There is something to save. */
  isDirty: boolean
  /** The copy of the game that is edited, as the back end held it when it was read. */
  context: GameContext | undefined
  /**
   * The base of the merge: what differs from it in the state counts as the coach's own change.
   */
  opened: Composition
}

type PlayersByUser = Record<string, GamePlayer | undefined>

export type LineupEditorDerivedState = {
  homePlayersMap: PlayersByUser
  awayPlayersMap: PlayersByUser
  /**
   * True for an edited lineup that the back end doesn't hold yet; a saved one can be exchanged but
   * not cleared.
   */
  canRemoveHomeLineup: boolean
  canRemoveAwayLineup: boolean
}

export type LineupEditorProps = {
  game: GameV2 | null
  owningTeamSide: GameSide | null
  homeLineup: GameLineup | null
  awayLineup: GameLineup | null
  lineupDefinitionMap: Record<string, LineupDefinition | undefined>
} & Pick<BoundActions<GameV2Actions>, 'onUpdateParticipantsAndLineups' | 'onFork'> &
  Pick<BoundActions<AccountActions>, 'onLazyGetLineupDefinitons'>

export type LineupEditorActions = {
  onInit: () => void
  /** Loads the formations anew; success takes back an earlier failure of `onInit`. */
  onReloadLineupDefinitions: () => void
  onOpenModalPosition: (press: PositionPressInfo) => void
  onCloseModal: () => void
  onAssignPosition: (player: GamePlayer, press: PositionPressInfo) => void
  /** "replace" first takes everybody with that status off the team. */
  onAssignMultiPlayers: (
    players: GamePlayer[],
    teamId: Id | undefined,
    status?: PlayerCompositionStatus | null,
    mode?: 'replace',
  ) => void
  onRemovePlayer: (userId: string) => void
  onHomeLineupChange: (lineupId: Id) => void
  onAwayLineupChange: (lineupId: Id) => void
  onForkForComposition: () => void
  onSave: () => void
}

type State = LineupEditorState
type Props = LineupEditorProps
type DerivedState = LineupEditorDerivedState

/**
 * Spread into the result of each edit made from the dialog. Forgetting the press matters too,
 * since its status would override the one passed to the next onAssignMultiPlayers.
 */
const closed = { showPositionModal: false, selectedPosition: null }

/**
 * Players come from the game and positions from the lineups. These are separate props and may
 * arrive one after the other, so a state read in between can hold just half of a save.
 */
const readGame = (props: Props) => {
  const { game, homeLineup, awayLineup } = props
  return {
    homeLineupId: homeLineup?.lineupDefinitionId ?? null,
    awayLineupId: awayLineup?.lineupDefinitionId ?? null,
    homePlayers: game?.teams.home?.players?.players ?? [],
    awayPlayers: game?.teams.away?.players?.players ?? [],
    homePlayersPositions: homeLineup?.playerPositions ?? [],
    awayPlayersPositions: awayLineup?.playerPositions ?? [],
    isDirty: false,
    context: game?.context,
    opened: readComposition(game, homeLineup, awayLineup),
  }
}

/**
 * Joins players and positions again. Saving passes the owning side, which sets who is asked; the
 * merge leaves it out, so collectAnswers stays as the players carry it.
 */
const getComposition = (s: State, owningSide?: GameSide | null): Composition => ({
  homePlayers: computeParticipantsForLineup(
    s.homePlayers,
    GameSide.Home,
    mapPositionsByUser(s.homePlayersPositions),
    owningSide,
  ),
  awayPlayers: computeParticipantsForLineup(
    s.awayPlayers,
    GameSide.Away,
    mapPositionsByUser(s.awayPlayersPositions),
    owningSide,
  ),
  homeLineupId: s.homeLineupId,
  awayLineupId: s.awayLineupId,
})

/** Unsaved work goes on over whatever was saved meanwhile, be it by a colleague or the half of an own save. */
const followGame = (s: State, p: Props): Partial<State> => {
  const latest = readGame(p)
  // Without unsaved work there is nothing to keep. Work on another copy of the game, such as the
  // scouting one, mustn't be carried into this one.
  if (!s.isDirty || s.context !== latest.context) return latest
  const { opened: present } = latest
  // If the coach put cleo on 2 and a colleague meanwhile put dora on 1, both are in the result.
  const merged = mergeCompositions({ opened: s.opened, edited: getComposition(s), present }, p.lineupDefinitionMap)
  // The flag is computed anew: if a save reached the back end although its answer was lost, the
  // merged work equals the saved state and nothing is left to save. The state just read becomes
  // the base, so that the next merge doesn't take the colleague's changes for own ones.
  return {
    ...merged,
    homePlayersPositions: listPositions(merged.homePlayers),
    awayPlayersPositions: listPositions(merged.awayPlayers),
    isDirty: !isSameComposition(merged, present),
    opened: present,
  }
}

const getSheets = (s: State): LineupSheets => ({
  home: { players: s.homePlayers, positions: s.homePlayersPositions },
  away: { players: s.awayPlayers, positions: s.awayPlayersPositions },
})

/**
 * Writes both sides, even after an edit on one, because placing or adding a player can take him
 * off the other team.
 */
const setSheets = ({ home, away }: LineupSheets) => ({
  homePlayers: home.players,
  awayPlayers: away.players,
  homePlayersPositions: home.positions,
  awayPlayersPositions: away.positions,
  isDirty: true,
})

const getTeamIds = ({ game }: Props): SideTeamIds => ({
  home: game?.teams.home?.team?.teamId,
  away: game?.teams.away?.team?.teamId,
})

/** Gives nothing when the formation stays as it is. */
const changeLineup = (
  sheet: LineupSheet,
  lineupId: Id,
  definition: LineupDefinition | undefined,
  canRemove: boolean,
): LineupSheet | null => {
  // A known formation can be chosen at any time. Clearing needs an empty id and a lineup that
  // isn't saved yet; an id without a definition changes nothing.
  if (definition) return changeFormation(sheet, definition)
  return !lineupId && canRemove ? clearFormation(sheet) : null
}

/**
 * The definitions have to be loaded before a formation can be chosen: an id that the map lacks
 * leaves sheet and homeLineupId as they were.
 */
export const onChangeHomeLineup = (s: State, ds: DerivedState, lineupId: Id, p: Props): Partial<State> => {
  const sheets = getSheets(s)
  const home = changeLineup(sheets.home, lineupId, p.lineupDefinitionMap[lineupId ?? ''], ds.canRemoveHomeLineup)
  return home ? { ...setSheets({ ...sheets, home }), homeLineupId: lineupId || null } : { isDirty: true }
}

/**
 * The same for the away team, with its own id and its own right to clear.
 */
export const onChangeAwayLineup = (s: State, ds: DerivedState, lineupId: Id, p: Props): Partial<State> => {
  const sheets = getSheets(s)
  const away = changeLineup(sheets.away, lineupId, p.lineupDefinitionMap[lineupId ?? ''], ds.canRemoveAwayLineup)
  return away ? { ...setSheets({ ...sheets, away }), awayLineupId: lineupId || null } : { isDirty: true }
}

/** The lineups of both teams as they are edited. Nothing reaches the back end before they are saved. */
export const configGameLineupEditor: StoreConfig<State, Props, LineupEditorActions, DerivedState> = {
  name: 'GameLineupEditor',
  // The dialog's fields are added here and not in readGame, so that new props don't close an open
  // dialog.
  getInitialState: (props) => ({ ...readGame(props), ...closed }),
  initialActionsMarkedLoading: ['onInit'],
  derivedState: {
    homePlayersMap: { getDeps: ({ s }) => [s.homePlayers], get: ({ s }) => mapPlayersByUser(s.homePlayers) },
    awayPlayersMap: { getDeps: ({ s }) => [s.awayPlayers], get: ({ s }) => mapPlayersByUser(s.awayPlayers) },
    canRemoveHomeLineup: {
      getDeps: ({ s, p }) => [p.homeLineup?.id, s.isDirty],
      // Both conditions count: choosing a formation for a game without a lineup makes the state
      // dirty, and from then on the choice can be taken back.
      get: ({ s, p }) => !p.homeLineup?.id && s.isDirty,
    },
    canRemoveAwayLineup: {
      getDeps: ({ s, p }) => [p.awayLineup?.id, s.isDirty],
      get: ({ s, p }) => !p.awayLineup?.id && s.isDirty,
    },
  },
  onMountDeferred: ({ a }) => a.onInit(),
  onPropsChange: {
    // Watches the teams and not the whole game, so a change elsewhere in the game doesn't start a
    // merge.
    getDeps: ({ homeLineup, awayLineup, game }) => [homeLineup, awayLineup, game?.teams],
    effects: ({ s, p }) => followGame(s, p),
  },
  actions: {
    onInit: { isErrorManaged: true, getPromise: ({ p }) => p.onLazyGetLineupDefinitons() },
    onReloadLineupDefinitions: {
      isErrorManaged: true,
      getPromise: ({ p }) => p.onLazyGetLineupDefinitons(true),
      // A failure of onInit is kept under its own name, so a successful reload has to remove it
      // explicitly.
      sideEffects: ({ clearError }) => clearError('onInit'),
    },

    onOpenModalPosition: ({ args: [selectedPosition] }) => ({ showPositionModal: true, selectedPosition }),
    onCloseModal: () => closed,

    onAssignPosition: ({ s, p, args: [player, press] }) => {
      const teamIds = getTeamIds(p)
      // Both team ids are needed because the placed player is given the id of his new side.
      // Without them, or without a user id to find him by, nothing is placed.
      if (!player.participant.userInfo.id || !teamIds.home || !teamIds.away) return null
      return { ...setSheets(placePlayer(getSheets(s), player, press, teamIds)), ...closed }
    },
    onAssignMultiPlayers: ({ s, p, args: [players, teamId, givenStatus, mode] }) => {
      // The open press comes first, then the argument, then convened: a press on the starters with
      // "convened" passed adds starters.
      const status = s.selectedPosition?.status || givenStatus || PlayerCompositionStatus.Convened
      const target = { teamId, status, isReplacing: mode === 'replace' }
      return { ...setSheets(addPlayers(getSheets(s), players, target, getTeamIds(p), p.game?.sportId)), ...closed }
    },
    // The side isn't needed, as removePlayer looks through both teams.
    onRemovePlayer: ({ s, args: [userId] }) => ({ ...setSheets(removePlayer(getSheets(s), userId)), ...closed }),

    onHomeLineupChange: ({ s, ds, p, args: [lineupId] }) => onChangeHomeLineup(s, ds, lineupId, p),
    onAwayLineupChange: ({ s, ds, p, args: [lineupId] }) => onChangeAwayLineup(s, ds, lineupId, p),

    onForkForComposition: { getPromise: ({ p }) => p.onFork(GameContext.Scouting, 'composition') },
    onSave: {
      getPromise: ({ s, p }) => p.onUpdateParticipantsAndLineups(getComposition(s, p.owningTeamSide)),
      // Players and positions stay as they are until the saved game arrives through the props. As
      // the state is no longer dirty, followGame then takes it whole. After a failed save the flag
      // remains and the work is merged instead.
      effects: () => ({ isDirty: false }),
    },
  },
}
