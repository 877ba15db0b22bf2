/*
 * Holds the state of the wizard and carries out its saving. Mounting loads countries, seasons and
 * statuses, and the player when a userId was given; the panels then change editablePlayerInfos,
 * the team and the season. onDone updates an existing player, or creates one and puts him into the
 * chosen team's squad, and leaves only when its steps went through. successMap, rawPlayer and
 * savedPlayerInfos remember what has been done, so a second onDone goes on from there.
 */
import type { APIClient } from '#/api/APIClient'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import {
  onAssignUserToTeam,
  onCreateAccountPlayer,
  onGetAccountPlayerCareer,
  onUpdateAccountPlayer,
} from '#/api/services/scouting'
import type { UserDataValue } from '#/club/people/UserDataManagerContext'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { translateScouting } from '#/i18n/toolkit'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import type { StoreConfig } from '#/store/useLocalStore'
import { playerDoesNotExistCatch } from '../playerDoesNotExistCatch'
import {
  type EditableContract,
  type EditablePlayer,
  getEmptyPlayer,
  transformScoutingPlayerToEditable,
  transformScoutingPlayerToInput,
  transformScoutingPlayerToUpdate,
  validateScoutingContract,
} from './playerForm'

export type SelectedTeam = {
  id: string
  name?: string | null
  competitionType?: string | null
  ageCategory?: string | null
  gender?: string | null
  logoUrl?: string | null
}

export type PlayerWizardInputs = NonNullable<RouteParams['ScoutingPlayerWizard']> & { onLeave: () => void }

export type PlayerWizardProps = PlayerWizardInputs &
  Pick<ScoutingValue, 'defaultSeasonId' | 'onLazyGetSeasons' | 'onLazyGetCountries'> &
  Pick<PlayerStatusesValue, 'onLazyGetScoutingPlayerStatuses'> &
  Pick<UserDataValue, 'onGetUserAdditionalData'> &
  Pick<
    NavigatorContextValue,
    'onSetReloadScoutingPlayersManagement' | 'onSetReloadScoutingPlayers' | 'onSetReloadScoutingTeamId'
  > & { dao: APIClient; accountSubscriptionId: string | null }

export type PlayerWizardState = {
  /** As last received. */
  rawPlayer: ScoutingPlayerRecord | null
  /** The new player joins its squad. */
  selectedTeam: SelectedTeam | null
  selectedSeasonId: string | null
  /**
   * Replaced on each change and not altered in place: onDone tells by identity whether it still is
   * what was saved.
   */
  editablePlayerInfos: EditablePlayer
  /** As last saved. */
  savedPlayerInfos: EditablePlayer | null
  /** Steps that a retry leaves out. */
  successMap: { onCreatePlayer: boolean; onAssociatePlayerToTeam: boolean }
}

/** Saving rejects on failure. */
export type PlayerWizardActions = {
  onInit: (force?: boolean) => void
  onGetPlayer: () => ScoutingPlayerRecord
  /** Follows a creation that has begun, or begins one. */
  onCreatePlayer: (creation?: Promise<ScoutingPlayerRecord>) => ScoutingPlayerRecord
  onUpdatePlayer: () => unknown
  onAssociatePlayerToTeam: (userId: string, teamId: string) => unknown
  onDone: () => void
  onFormChange: (name: string, value: unknown) => void
  onSetSelectedTeam: (team: SelectedTeam | null) => void
  onSelectSeason: (seasonId: string | null) => void
  onAddNewContract: () => void
  onRemoveContract: (index: number) => void
  onUpdateContract: (index: number, contract: EditableContract) => void
}

/**
 * Steps reject on failure so that onDone, which awaits them, stops there and does not leave.
 */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

/**
 * The season given with the team wins; null or undefined falls back to the default.
 */
const getSeasonId = ({ fromTeam, defaultSeasonId }: PlayerWizardProps) => fromTeam?.seasonId ?? defaultSeasonId

/** The lists that show players load anew. */
const announcePlayers = (p: PlayerWizardProps) => {
  const now = new Date().toISOString()
  p.onSetReloadScoutingPlayersManagement(now)
  p.onSetReloadScoutingPlayers(now)
}

/**
 * The lists are told only after the creation has succeeded.
 */
const createPlayer = async ({ editablePlayerInfos }: PlayerWizardState, p: PlayerWizardProps) => {
  const input = transformScoutingPlayerToInput(editablePlayerInfos)
  const player = await onCreateAccountPlayer<ScoutingPlayerRecord>(p.dao, p.accountSubscriptionId, input)
  announcePlayers(p)
  return player
}

/**
 * The change must return a new list, since the old one may be shared with the empty player. A
 * missing list counts as empty.
 */
const changeContracts = (
  { editablePlayerInfos: player }: PlayerWizardState,
  change: (contracts: EditableContract[]) => EditableContract[],
) => ({ editablePlayerInfos: { ...player, contractHistory: change(player.contractHistory ?? []) } })

export const scoutingPlayerWizardconfig: StoreConfig<PlayerWizardState, PlayerWizardProps, PlayerWizardActions> = {
  name: 'ScoutingPlayerWizard',
  // A team from the route is selected from the start, with only its id, name and logo known.
  getInitialState: (p) => ({
    rawPlayer: null,
    selectedTeam: p.fromTeam?.teamId
      ? { id: p.fromTeam.teamId, name: p.fromTeam.label, logoUrl: p.fromTeam.logoUrl }
      : null,
    selectedSeasonId: getSeasonId(p),
    editablePlayerInfos: getEmptyPlayer(),
    savedPlayerInfos: null,
    successMap: { onCreatePlayer: false, onAssociatePlayerToTeam: false },
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    // The id itself is watched, so a default season that arrives late is taken over, while other
    // prop changes leave the user's choice alone.
    getDeps: (p) => [getSeasonId(p)],
    effects: ({ p }) => ({ selectedSeasonId: getSeasonId(p) }),
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      // force reaches the three shared loads; the player is fetched on every run. One failure
      // fails the whole.
      getPromise: ({ p, a, args: [force] }) =>
        Promise.all([
          p.onLazyGetCountries(force),
          p.onLazyGetSeasons(force),
          p.onLazyGetScoutingPlayerStatuses(force),
          p.userId ? a.onGetPlayer() : null,
        ]),
    },
    onGetPlayer: {
      ...managed,
      getPromise: ({ p: { dao, accountSubscriptionId, userId, onLeave } }) =>
        onGetAccountPlayerCareer(dao, accountSubscriptionId, userId).catch((failure) =>
          playerDoesNotExistCatch(failure, onLeave),
        ),
      effects: ({ res }) => ({ rawPlayer: res, editablePlayerInfos: transformScoutingPlayerToEditable(res) }),
    },
    onCreatePlayer: {
      ...managed,
      // onDone passes a creation already under way, so no second request is sent; called without
      // one, the action starts its own.
      getPromise: ({ s, p, args: [creation] }) => creation ?? createPlayer(s, p),
      // savedPlayerInfos takes the very object from the state, which marks the form as unchanged
      // until the next edit.
      effects: ({ s, res }) => ({
        rawPlayer: res,
        savedPlayerInfos: s.editablePlayerInfos,
        successMap: { ...s.successMap, onCreatePlayer: true },
      }),
      getSuccessMessage: () => translateScouting('player.s_create'),
      getErrorMessage: () => translateScouting('player.e_create'),
    },
    onUpdatePlayer: {
      ...managed,
      getPromise: async ({ s, p }) => {
        // A player created in this wizard has no userId in the props, so the id he got on creation
        // is used.
        const { dao, accountSubscriptionId, userId = s.rawPlayer?.korvelUserId } = p
        const present = await onGetAccountPlayerCareer(dao, accountSubscriptionId, userId)
        // The base of the comparison is what was last saved here, or else the record as it was
        // loaded. After a creation the saved form counts, however few fields the server's answer
        // held.
        const opened = s.savedPlayerInfos ?? transformScoutingPlayerToEditable(s.rawPlayer)
        // The three versions pass through the same conversion, so formats and unfinished contracts
        // make no difference. With height empty in opened and edited but 181 in present, 181 is
        // what goes out.
        const versions = {
          opened: transformScoutingPlayerToUpdate(opened),
          edited: transformScoutingPlayerToUpdate(s.editablePlayerInfos),
          present: transformScoutingPlayerToUpdate(transformScoutingPlayerToEditable(present)),
        }
        // Contracts have no ids: one with another date or club is another one.
        const changes = mergeChanges(versions, (entry) => JSON.stringify(entry))
        await onUpdateAccountPlayer(dao, accountSubscriptionId, userId, changes)
        announcePlayers(p)
        // Line-ups and questionnaires show his number and position from there.
        if (p.userId) p.onGetUserAdditionalData(p.userId)
      },
      effects: ({ s }) => ({ savedPlayerInfos: s.editablePlayerInfos }),
      getSuccessMessage: () => translateScouting('player.s_edit'),
      getErrorMessage: () => translateScouting('player.e_edit'),
    },
    onAssociatePlayerToTeam: {
      ...managed,
      getPromise: async ({ s, p, args: [userId, teamId] }) => {
        await onAssignUserToTeam(p.dao, p.accountSubscriptionId, teamId, s.selectedSeasonId, [userId])
        p.onSetReloadScoutingTeamId(teamId)
        // The lists of players tell his team.
        announcePlayers(p)
      },
      effects: ({ s }) => ({ successMap: { ...s.successMap, onAssociatePlayerToTeam: true } }),
      // Saved from an earlier panel, there is no summary to tell it.
      getErrorMessage: () => translateScouting('player.error_player_team_association'),
    },
    onDone: {
      isErrorManaged: true,
      getPromise: async ({ s, p, a }) => {
        // An existing player is only updated; the team part below is for new ones.
        if (p.userId) return a.onUpdatePlayer()
        // Already set when an earlier try created the player; the retry needs his id for the
        // squad.
        let player = s.rawPlayer
        if (!s.successMap.onCreatePlayer) {
          const creation = createPlayer(s, p)
          await a.onCreatePlayer(creation)
          // Not from the action, which gives nothing once the wizard was left.
          player = await creation
        } else if (s.editablePlayerInfos !== s.savedPlayerInfos) {
          // Changed after a first try that only failed to put him into the squad.
          await a.onUpdatePlayer()
        }
        // Falsy without a team or once the association has succeeded, so a retry does not repeat
        // it.
        const mustJoin = s.selectedTeam && !s.successMap.onAssociatePlayerToTeam
        if (player && mustJoin) await a.onAssociatePlayerToTeam(player.korvelUserId, s.selectedTeam?.id ?? '')
      },
      // Runs on success only; a rejected step keeps the wizard open with what was entered.
      sideEffects: ({ p }) => p.onLeave(),
    },
    // name comes from the field descriptors and must be a key of EditablePlayer, which its string
    // type does not check.
    onFormChange: ({ s, args: [name, value] }) => ({
      editablePlayerInfos: { ...s.editablePlayerInfos, [name]: value },
    }),
    onSetSelectedTeam: ({ args: [selectedTeam] }) => ({ selectedTeam }),
    onSelectSeason: ({ args: [selectedSeasonId] }) => ({ selectedSeasonId }),
    // The new contract goes to the top, ending now. While its club name is blank it is not sent.
    onAddNewContract: ({ s }) =>
      changeContracts(s, (contracts) => [{ clubName: '', endDate: new Date().toISOString() }, ...contracts]),
    onRemoveContract: ({ s, args: [index] }) =>
      changeContracts(s, (contracts) => contracts.filter((_contract, place) => place !== index)),
    // The previous version goes along so that the check can tell which of the two dates was
    // changed.
    onUpdateContract: ({ s, args: [index, contract] }) =>
      changeContracts(s, (contracts) =>
        contracts.map((previous, place) => (place === index ? validateScoutingContract(contract, previous) : previous)),
      ),
  },
}
