/*
 * Holds the state of the wizard and the requests behind it. Mounting triggers onInit, which loads
 * the club's players and the grantable modules, then the licensees; onRefresh repeats this with a
 * forced player list. The user's choices are kept as records by licensee id, and the lists needed
 * for saving are derived from them and from the players in the props. A save sends only those new
 * to the team, then has the player list fetched again and leaves the wizard.
 */
import type { APIClient } from '#/api/APIClient'
import {
  addOfficialPlayersToTeamPro,
  getPlayerModulesAvailable,
  getXRFPlayers,
  type LicensedPlayer,
} from '#/api/services/players'
import type { PlayersValue } from '#/club/players/PlayersContext'
import { translateUserName } from '#/i18n/labels'
import { compareBy } from '#/model/compareTexts'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  defaultLicenseeFilters,
  findNewLicensees,
  getPlayerTeamsMap,
  type LicenseeFilters,
  MAX_LICENSEES,
} from './licensees'

export type LicenseesState = {
  /** By name. */
  playersXRF: LicensedPlayer[]
  /** Those that can be granted. */
  playerModules: string[]
  /**
   * Holds a key only for those chosen, so the number of keys is the size of the selection.
   */
  selectedPlayerIds: Readonly<Record<string, true | undefined>>
  searchName: string
  filters: LicenseeFilters
  showFilters: boolean
  selectedTeamId: string | null
  selectedModules: string[]
  /** The position group of each licensee. */
  playerPositions: Readonly<Record<string, string | undefined>>
}

export type LicenseesProps = Pick<PlayersValue, 'players' | 'onGetPlayers' | 'onLazyGetPlayers'> & {
  dao: APIClient
  clubId: string | null | undefined
  accountSubscriptionId: string | null
  seasonId: string | null
  locale: string
  onNavigateDone: () => void
}

/**
 * These signatures tell what an action takes and what its request yields; the bound versions of
 * the asynchronous ones return promises, which is why callers can chain catch on onSave.
 */
export type LicenseesActions = {
  onInit: () => void
  onRefresh: () => void
  onGetXRFPlayers: () => LicensedPlayer[]
  onGetPlayerModules: () => string[]
  /** Tells a failure, and rejects. */
  onSave: () => void
  onSwitchPlayer: (licenseeId: string) => void
  onResetPlayers: () => void
  onSearchNameChange: (searchName: string) => void
  onFilterChange: (filters: LicenseeFilters) => void
  onShowFilters: () => void
  onCloseFilters: () => void
  onTeamIdChange: (teamId: string | null) => void
  onModulesChange: (modules: string[]) => void
  onPositionGroupChange: (licenseeId: string, groupId: string) => void
}

/**
 * Keeps the sorted order of the list, not the order of choosing. A chosen id that is no longer in
 * the list after a refresh yields nobody.
 */
export const getSelectedLicensees = ({
  playersXRF,
  selectedPlayerIds,
}: Pick<LicenseesState, 'playersXRF' | 'selectedPlayerIds'>) => playersXRF.filter(({ id }) => selectedPlayerIds[id])

type Config = StoreConfig<LicenseesState, LicenseesProps, LicenseesActions>

/**
 * Shared by the first load and the refresh, which differ only in the flag passed to the lazy
 * loader of the club's players.
 */
const loadAll = (isForced: boolean): Config['actions']['onInit'] => ({
  isErrorManaged: true,
  getPromise: async ({ p, a }) => {
    // These two don't depend on each other and run side by side. The licensees follow afterwards,
    // so the teams by which they are filtered have been loaded before they arrive. If one of the
    // two rejects, the licensees aren't requested.
    await Promise.all([p.onLazyGetPlayers(isForced), a.onGetPlayerModules()])
    await a.onGetXRFPlayers()
  },
})

export const actionsPlayerAddOfficialXRF: Config = {
  name: 'PlayerAddOfficialXRF',
  getInitialState: () => ({
    playersXRF: [],
    playerModules: [],
    selectedPlayerIds: {},
    searchName: '',
    filters: defaultLicenseeFilters,
    showFilters: false,
    selectedTeamId: null,
    selectedModules: [],
    playerPositions: {},
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  actions: {
    onInit: loadAll(false),
    onRefresh: loadAll(true),
    onGetXRFPlayers: {
      isErrorManaged: true,
      getPromise: ({ p }) => getXRFPlayers(p.dao, p.clubId),
      // Ids are turned into strings, as they serve as list keys and are matched with the players'
      // ids. The map also makes a new array, so sorting in place leaves the response alone.
      effects: ({ p, res }) => ({
        playersXRF: res
          .map((licensee) => ({ ...licensee, id: String(licensee.id) }))
          .sort(compareBy(translateUserName, p.locale)),
      }),
    },
    onGetPlayerModules: {
      isErrorManaged: true,
      getPromise: ({ p }) => getPlayerModulesAvailable(p.dao, p.accountSubscriptionId),
      // A single module leaves nothing to choose and is selected at once. Otherwise the spread
      // adds nothing, and the modules selected so far stay, also after a refresh.
      effects: ({ res: playerModules }) => ({
        playerModules,
        ...(playerModules.length === 1 && { selectedModules: playerModules }),
      }),
    },
    onSave: {
      rejectPromiseOnError: true,
      getPromise: async ({ s, p: { players, dao, accountSubscriptionId, seasonId, onGetPlayers } }) => {
        // Works out the new ones again from the current props: with 1 and 2 chosen and 1 already
        // in the team, only 2 is sent. The fetch below sits here rather than in sideEffects
        // because this function runs to its end even after unmounting. It isn't awaited, so a slow
        // or failing list neither delays leaving nor turns a successful save into a failure.
        await addOfficialPlayersToTeamPro(dao, accountSubscriptionId, s.selectedTeamId, seasonId, {
          players: findNewLicensees(getSelectedLicensees(s), getPlayerTeamsMap(players), s.selectedTeamId).map(
            ({ id }) => ({ id, groupId: s.playerPositions[id] ?? '', modules: s.selectedModules }),
          ),
        })
        // The list follows in any case.
        onGetPlayers().catch(noOp)
      },
      // Runs after a successful save only, and not once the wizard has been unmounted.
      sideEffects: ({ p }) => p.onNavigateDone(),
    },
    onSwitchPlayer: ({ s: { selectedPlayerIds }, args: [id] }) => {
      // Taking the key out, instead of setting it to undefined, keeps the count of keys right.
      const { [id]: isSelected, ...others } = selectedPlayerIds
      if (isSelected) return { selectedPlayerIds: others }
      // With 29 others the new one becomes the 30th; with 30 the null leaves the selection as it
      // is. The check is needed besides the disabled rows, since quick presses can arrive before
      // they are rendered again.
      return Object.keys(others).length < MAX_LICENSEES ? { selectedPlayerIds: { ...others, [id]: true } } : null
    },
    // Clears the positions too. Deselecting a single licensee keeps theirs, so it is back if they
    // are chosen again, and it isn't sent meanwhile, because a save starts from the selection.
    onResetPlayers: () => ({ selectedPlayerIds: {}, playerPositions: {} }),
    onSearchNameChange: ({ args: [searchName] }) => ({ searchName }),
    onFilterChange: ({ args: [filters] }) => ({ filters }),
    onShowFilters: () => ({ showFilters: true }),
    onCloseFilters: () => ({ showFilters: false }),
    onTeamIdChange: ({ args: [selectedTeamId] }) => ({ selectedTeamId }),
    onModulesChange: ({ args: [selectedModules] }) => ({ selectedModules }),
    // Copies the record, so the positions of the others survive and the previous state isn't
    // changed.
    onPositionGroupChange: ({ s, args: [id, groupId] }) => ({
      playerPositions: { ...s.playerPositions, [id]: groupId },
    }),
  },
}
