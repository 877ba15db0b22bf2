/*
 * Holds the state of the window where players are picked for a spot or a status. Changed props
 * drive it: a press on the pitch sets the team, rebuilds candidates and ticks from what is already
 * known, and then starts a lazy load; the answer is filed by team and the candidates are built
 * again. Ticks follow the press until the user changes one, and from then on they are kept until
 * the window opens or closes. The grouping outlives the store through the user's preferences.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetTeamSeasonPlayers } from '#/api/services/players'
import { onGetCurrentSquadForTeam } from '#/api/services/scouting'
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'
import type { UserAdditionalDataMap, UserDataActions } from '#/club/people/UserDataManagerContext'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { GameSide } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import { type CandidateFilters, emptyFilters } from './candidateFilters'
import { getDefaultDisplay, type SelectionDisplay } from './candidateSections'
import {
  type LineupCandidate,
  mapDBPlayerToGamePlayer,
  mapPerfPlayerToGamePlayer,
  type SquadPlayer,
  type TickedPlayers,
  updateAvailablePlayersEffect,
} from './lineupCandidates'

type Id = string | null | undefined

export type PitchPlayersModalState = {
  /** Several players for a status, in place of one for a spot. */
  isMultiSelect: boolean
  /** Somebody was ticked or unticked since the opening. */
  isDirty: boolean
  showFilters: boolean
  searchValue: string
  /** For whom the global search is open. */
  searchPlayerPosition: PositionPressInfo | null
  /**
   * The team of the last press made while open. It stays after closing, so the next opening can
   * tell whether the team changed and which filters still fit.
   */
  selectedTeamId: Id
  /** By team id, kept from opening to opening. */
  teamPlayersMap: Record<string, LineupCandidate[] | undefined>
  /**
   * Derived from props and teamPlayersMap, and replaced whole at each rebuild; filters and search
   * text don't shorten it.
   */
  availablePlayers: LineupCandidate[]
  selectedPosPlayersMap: TickedPlayers
  filters: CandidateFilters
  display: SelectionDisplay
}

export type PitchPlayersModalProps = {
  isOpen: boolean
  selectedPosition: PositionPressInfo | null
  sportId: Id
  homeTeamId: Id
  awayTeamId: Id
  homePlayers: GamePlayer[]
  awayPlayers: GamePlayer[]
  homePlayersPositions: GamePlayerPosition[]
  awayPlayersPositions: GamePlayerPosition[]
  /** The user's teams that play games. */
  gameTeamIds: string[]
  /** The user's teams of every season. */
  allTeamsMap: Record<string, unknown>
  dao: APIClient
  accountSubscriptionId: Id
  seasonId: Id
  userAdditionalDataMap: UserAdditionalDataMap
} & Pick<BoundActions<UserDataActions>, 'onLazyGetUsersAdditionnalData'>

/**
 * Carries its team along, since another team may be open by the time the answer arrives.
 */
type TeamPlayers = { teamId: string; players: LineupCandidate[] }

export type PitchPlayersModalActions = {
  onLoadGamePlayersAdditionnalData: () => void
  /** Rejects on failure. Asks again for a team that had nobody, or when forced. */
  onLazyGetTeamPlayers: (force?: boolean) => TeamPlayers | null
  onSearchChange: (text: string) => void
  /** Ticks or unticks. */
  onSetSelectedPosPlayersMap: (userId: string) => void
  onSetSearchPlayerPosition: () => void
  onClearSearchPlayerPosition: () => void
  onFiltersChange: (filters: CandidateFilters) => void
  onResetFilters: () => void
  onShowFilters: () => void
  onHideFilters: () => void
  onDisplayChange: (display: SelectionDisplay) => void
  onResetDisplay: () => void
}

type State = PitchPlayersModalState
type Props = PitchPlayersModalProps

/**
 * The key under which the grouping is stored; with another key, choices made so far would no
 * longer be found.
 */
const DISPLAY_PREFERENCE = 'mobile.app.game.composition_display'

/**
 * Runs as a side effect, once s holds the new display. A failed write is swallowed: the choice
 * still holds in this store, it just isn't remembered.
 */
const keepDisplay = ({ s }: { s: State }) => {
  userPreferences.set(DISPLAY_PREFERENCE, s.display).catch(noOp)
}

/**
 * A press with status 'convened' and no positionId picks several players; with a positionId it is
 * about one spot. No press gives false.
 */
const isForStatus = ({ selectedPosition }: Props) => Boolean(selectedPosition?.status && !selectedPosition.positionId)

/**
 * No press means no team; any side but away means the home team.
 */
const getSelectedTeamId = ({ selectedPosition, homeTeamId, awayTeamId }: Props): Id => {
  if (!selectedPosition) return null
  return selectedPosition.side === GameSide.Away ? awayTeamId : homeTeamId
}

/**
 * The order of the spreads matters: the first brings freshly computed ticks, the last puts the
 * user's own back over them once isDirty is set. While it is false, the last spread adds nothing.
 */
const getCandidates = (s: State, p: Props, teamPlayers: LineupCandidate[] | undefined) => ({
  ...updateAvailablePlayersEffect(
    p.selectedPosition,
    p.homePlayersPositions,
    p.awayPlayersPositions,
    p.homePlayers,
    p.awayPlayers,
    p.userAdditionalDataMap,
    teamPlayers,
  ),
  // What becomes known later takes back no tick.
  ...(s.isDirty && { selectedPosPlayersMap: s.selectedPosPlayersMap }),
})

/** Filters that only fit another team go. */
const followTeam = ({ filters, selectedTeamId }: State, teamId: Id, { allTeamsMap }: Props): CandidateFilters => ({
  status: filters.status,
  teamIds: teamId === selectedTeamId ? filters.teamIds : [],
  ...(allTeamsMap[teamId ?? '']
    ? { groupIds: filters.groupIds, formIds: filters.formIds }
    : { groupIds: [], formIds: [] }),
})

/** Those of all the account's teams that play games, since a player may help out. */
const onGetPerformancePlayers = async (s: State, p: Props, teamId: string) => {
  const { dao, accountSubscriptionId, seasonId, gameTeamIds } = p
  // A team filter narrows the request itself. The teamId argument doesn't: it only marks the
  // candidates with the team they were loaded for.
  const teamIds = s.filters.teamIds.length > 0 ? s.filters.teamIds : gameTeamIds
  const players = await onGetTeamSeasonPlayers(dao, accountSubscriptionId, seasonId, teamIds)
  // The mapper gives null for a missing player, and flatMap drops the empty array put in its
  // place.
  return players.flatMap((player) => mapPerfPlayerToGamePlayer(player, teamId, accountSubscriptionId) ?? [])
}

const onGetDatabasePlayers = async ({ dao, accountSubscriptionId }: Props, teamId: string) => {
  const { players } = await onGetCurrentSquadForTeam<SquadPlayer | null>(dao, accountSubscriptionId, teamId)
  return players.flatMap((player) => mapDBPlayerToGamePlayer(player, teamId) ?? [])
}

const loading = { isErrorManaged: true, rejectPromiseOnError: true }

/** Lives as long as the lineup editor; most of the time its window is closed. */
export const configPitchPlayersModal: StoreConfig<State, Props, PitchPlayersModalActions> = {
  name: 'pitchPlayersModal',
  // Candidates and ticks start empty even if the window is open at once; the watch that also runs
  // on mount fills them. Both loads count as running from the start, so an empty list isn't taken
  // for a finished one.
  getInitialState: (p) => ({
    isMultiSelect: isForStatus(p),
    isDirty: false,
    showFilters: false,
    searchValue: '',
    searchPlayerPosition: null,
    selectedTeamId: getSelectedTeamId(p),
    teamPlayersMap: {},
    availablePlayers: [],
    selectedPosPlayersMap: {},
    filters: emptyFilters,
    display: getDefaultDisplay(p.sportId, userPreferences.get<Partial<SelectionDisplay>>(DISPLAY_PREFERENCE)),
  }),
  initialActionsMarkedLoading: ['onLoadGamePlayersAdditionnalData', 'onLazyGetTeamPlayers'],
  onPropsChange: [
    { getDeps: ({ isOpen }) => [isOpen], effects: () => ({ isDirty: false }) },
    { getDeps: ({ selectedPosition }) => [selectedPosition], effects: ({ p }) => ({ isMultiSelect: isForStatus(p) }) },
    {
      // Independent of isOpen: additional data is requested on mount and whenever the players of
      // either side change, even while the window is closed.
      getDeps: ({ homePlayers, awayPlayers }) => [homePlayers, awayPlayers],
      onMount: true,
      sideEffects: ({ a }) => {
        a.onLoadGamePlayersAdditionnalData()
      },
    },
    {
      // These are the props that candidates, ticks and team are computed from. A prop newly used
      // in getCandidates belongs here too, or its changes won't show.
      getDeps: (p) => [
        p.selectedPosition,
        p.homeTeamId,
        p.awayTeamId,
        p.homePlayers,
        p.awayPlayers,
        p.homePlayersPositions,
        p.awayPlayersPositions,
        p.userAdditionalDataMap,
      ],
      onMount: true,
      effects: ({ s, p }) => {
        // While closed, changes to the lineup leave the state alone; the next press picks them up,
        // as it changes selectedPosition.
        if (!p.isOpen) return null
        const selectedTeamId = getSelectedTeamId(p)
        // s still holds the previous selectedTeamId here, which followTeam compares with the new
        // one. Players loaded earlier for the new team show up at once, without waiting for a
        // request.
        return {
          ...getCandidates(s, p, s.teamPlayersMap[selectedTeamId ?? '']),
          selectedTeamId,
          filters: followTeam(s, selectedTeamId, p),
        }
      },
      // Comes after the effects, because the load takes its team from s.selectedTeamId. It may run
      // at each change listed above, since the action itself stops where players are already
      // stored.
      sideEffects: ({ p, a }) => {
        if (p.isOpen) a.onLazyGetTeamPlayers()
      },
    },
  ],
  actions: {
    onLoadGamePlayersAdditionnalData: {
      ...loading,
      getPromise: ({ p }) => {
        const userIds = [...p.homePlayers, ...p.awayPlayers].map(({ participant }) => participant.userInfo.id)
        // With nobody on either side there is nothing to ask for, and null ends the action without
        // a request.
        return userIds.length > 0 ? p.onLazyGetUsersAdditionnalData(userIds) : null
      },
    },
    onLazyGetTeamPlayers: {
      ...loading,
      getPromise: ({ s, p, args: [force] }) => {
        const teamId = s.selectedTeamId
        // A stored empty list has length 0 and so is asked for again; a list of 20 stops here
        // unless force is set. Without a team nothing is loaded.
        if (!teamId || (s.teamPlayersMap[teamId]?.length && !force)) return null
        // Game teams of the user have season data with forms and groups; any other team, such as
        // an opponent, comes from the squad request, which brings neither.
        const players = p.gameTeamIds.includes(teamId)
          ? onGetPerformancePlayers(s, p, teamId)
          : onGetDatabasePlayers(p, teamId)
        return players.then((answer) => ({ teamId, players: answer }))
      },
      effects: ({ s, p, res }) => {
        if (!res) return null
        // Filed under the team that was asked for, while the candidates below are built for the
        // team open now. Using one id for both would show one team's players under another.
        const teamPlayersMap = { ...s.teamPlayersMap, [res.teamId]: res.players }
        return { teamPlayersMap, ...getCandidates(s, p, teamPlayersMap[s.selectedTeamId ?? '']) }
      },
    },

    onSearchChange: ({ args: [searchValue] }) => ({ searchValue }),
    // Flips the tick: no key becomes true, true becomes false. Setting isDirty in the same step is
    // what protects the tick from later rebuilds.
    onSetSelectedPosPlayersMap: ({ s, args: [userId] }) => ({
      selectedPosPlayersMap: { ...s.selectedPosPlayersMap, [userId]: !s.selectedPosPlayersMap[userId] },
      isDirty: true,
    }),
    // Copies the press, so the search keeps its target even if the selected position changes
    // meanwhile.
    onSetSearchPlayerPosition: ({ p }) => ({ searchPlayerPosition: p.selectedPosition }),
    onClearSearchPlayerPosition: () => ({ searchPlayerPosition: null }),
    // Applying and resetting both close the filter view; hiding it leaves the filters as they
    // were.
    onFiltersChange: ({ args: [filters] }) => ({ filters, showFilters: false }),
    onResetFilters: () => ({ filters: emptyFilters, showFilters: false }),
    onShowFilters: () => ({ showFilters: true }),
    onHideFilters: () => ({ showFilters: false }),
    onDisplayChange: { effects: ({ args: [display] }) => ({ display }), sideEffects: keepDisplay },
    onResetDisplay: { effects: ({ p }) => ({ display: getDefaultDisplay(p.sportId) }), sideEffects: keepDisplay },
  },
}
