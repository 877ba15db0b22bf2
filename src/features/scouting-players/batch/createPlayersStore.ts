/*
 * Holds the rows of players to create and saves them in two requests: one creates the players, the
 * next puts them into the team's squad. The second can fail after the first succeeded, so created
 * players and their row ids stay in the state, and another try creates only the remaining rows
 * before sending everybody to the squad. Only a complete success clears the rows, tells the other
 * screens and leaves. The row helpers decide what counts as filled in, what may be sent and in
 * which form.
 */
import type { APIClient } from '#/api/APIClient'
import { guid } from '#/api/guid'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { onAssignUserToTeam, onCreateScoutingPlayersBatch } from '#/api/services/scouting'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { pubSubNotifyCreateGameSCPlayers } from '#/club/scouting-events/assignationMessages'
import { translate } from '#/i18n/toolkit'
import { formatDateOnly } from '#/model/calendarDates'
import type { RouteParams } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'

type ShortGender = 'M' | 'F'

export type PlayerToCreate = {
  /** Known to this device alone. */
  id: string
  firstName: string
  lastName: string
  gender: ShortGender
  /**
   * Reduced to a day without a time when it is sent.
   */
  birthDate: Date | string | null
  shirtNumber?: number | null
  nationalityCountryCode?: string | null
  positionGroupId?: string | null
}

export type CreatePlayersInputs = Partial<RouteParams['CreateScoutingPlayers']> & { onLeave: () => void }

export type CreatePlayersProps = CreatePlayersInputs &
  Pick<ScoutingValue, 'onLazyGetSeasons'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    /** Whose squad the players join. */
    defaultSeasonId: string | null | undefined
    onSetReloadScoutingTeamId: (teamId: string | null) => void
    onSetReloadScoutingPlayersManagement: (time: string) => void
  }

export type CreatePlayersState = {
  /**
   * Also given to rows added later, so they match the choice made for all.
   */
  defaultGender: ShortGender
  /** Created already, but not in the squad yet: another try only puts them there. */
  createdPlayers: ScoutingPlayerRecord[]
  /** What they were entered in. */
  createdRowIds: string[]
  playersToCreate: PlayerToCreate[]
}

type CreatedPlayers = { players: ScoutingPlayerRecord[] }

/** The requests reject on failure. */
export type CreatePlayersActions = {
  onDone: () => ScoutingPlayerRecord[]
  /** Follows a creation that has begun, or begins one. */
  onCreatePlayers: (creation?: Promise<CreatedPlayers>) => CreatedPlayers
  onAssociatePlayersToTeam: (userIds: string[]) => unknown
  onChangePlayerInfo: (id: string, field: string, value: unknown) => void
  onChangeAllPlayersGender: (gender: ShortGender | null | undefined) => void
  onAddPlayer: () => void
  onRemovePlayer: (id: string) => void
}

export const retrieveCreatePlayerPlaceholder = (gender: ShortGender = 'M'): PlayerToCreate => ({
  id: guid(),
  firstName: '',
  lastName: '',
  gender,
  birthDate: null,
})

/**
 * A count of 0, null or undefined gives one row, so the form doesn't open empty.
 */
export const generatePlaceholders = (count: number | null | undefined, gender?: ShortGender) =>
  Array.from({ length: count || 1 }, () => retrieveCreatePlayerPlaceholder(gender))

export const canPlayerBeSaved = ({ lastName }: PlayerToCreate) => Boolean(lastName?.trim())

/** An empty row is left out without a word; one that lacks only the name is not. */
export const hasEntries = (row: PlayerToCreate) => {
  // The gender is left out of the check because every row has one from the start; counting it
  // would make each blank row look filled in.
  const { firstName, birthDate, shirtNumber, nationalityCountryCode, positionGroupId } = row
  const others = [firstName?.trim(), birthDate, shirtNumber, nationalityCountryCode, positionGroupId]
  return canPlayerBeSaved(row) || others.some(Boolean)
}

/**
 * Leaving out the created rows is what keeps a retry from creating the same player twice.
 */
const listRowsToSend = ({ playersToCreate, createdRowIds }: CreatePlayersState) =>
  playersToCreate.filter((row) => canPlayerBeSaved(row) && !createdRowIds.includes(row.id))

/**
 * Created rows count here too, so Done stays enabled when only the squad request has to be
 * repeated.
 */
export const isSaveEnabled = (rows: PlayerToCreate[]) => rows.some(canPlayerBeSaved)

/**
 * Looks at the rows before one is added: 50 still gives true, 51 gives false.
 */
export const canAddNewPlayersPlaceholder = (rows: PlayerToCreate[]) => rows.length <= 50

/**
 * The id is taken out because it has no meaning outside this device. The remaining fields, such as
 * gender and shirt number, go out as they are.
 */
export const computePlayersToCreateInput = (rows: PlayerToCreate[]) => ({
  players: rows.filter(canPlayerBeSaved).map(({ id: _id, firstName, lastName, birthDate, ...fields }) => ({
    ...fields,
    lastName: lastName.trim(),
    firstName: firstName?.trim(),
    birthDate: formatDateOnly(birthDate),
  })),
})

/**
 * A shirt number is kept between 1 and 99: 120 becomes 99 and -3 becomes 1. Zero, null and the
 * values of other fields pass through unchanged.
 */
const readField = (field: string, value: unknown) =>
  field === 'shirtNumber' && typeof value === 'number' && value !== 0 ? Math.min(Math.max(value, 1), 99) : value

const createPlayers = (s: CreatePlayersState, p: CreatePlayersProps): Promise<CreatedPlayers> =>
  onCreateScoutingPlayersBatch<ScoutingPlayerRecord>(
    p.dao,
    p.accountSubscriptionId,
    computePlayersToCreateInput(listRowsToSend(s)),
  )

/**
 * The save depends on the rejection: a failed creation has to stop onDone before the squad
 * request.
 */
const request = { isErrorManaged: true, rejectPromiseOnError: true }

export const cspConfig: StoreConfig<CreatePlayersState, CreatePlayersProps, CreatePlayersActions> = {
  name: 'CreateScoutingPlayers',
  getInitialState: ({ defaultGender = 'M', numberOfPlayersToCreate }) => ({
    defaultGender,
    createdPlayers: [],
    createdRowIds: [],
    playersToCreate: generatePlaceholders(numberOfPlayersToCreate, defaultGender),
  }),
  actions: {
    onDone: {
      ...request,
      getPromise: async ({ s, p, a }) => {
        // Without a season nobody can join the squad, so it has to be known first.
        await p.onLazyGetSeasons().catch(noOp)
        // A copy, since the players of this try are pushed onto it and the state's own array must
        // stay as it is.
        const players = [...s.createdPlayers]
        if (listRowsToSend(s).length > 0) {
          // The promise is started here and given to the action, so both wait for the same single
          // request. The action records the result in the state, and the line after it reads the
          // players directly.
          const creation = createPlayers(s, p)
          await a.onCreatePlayers(creation)
          // Not from the action, which gives nothing once the screen was left.
          players.push(...(await creation).players)
        }
        await a
          .onAssociatePlayersToTeam(players.map(({ korvelUserId }) => korvelUserId))
          // The list tells each player's team, and has those who couldn't join one, too.
          .finally(() => p.onSetReloadScoutingPlayersManagement(new Date().toISOString()))
        // Reached only if the squad request succeeded; a rejection above skips the messages, the
        // effects and the leaving. The game is notified only if there is both a game and a team.
        const teamId = p.fromTeam?.teamId ?? null
        if (p.gameId && teamId) pubSubNotifyCreateGameSCPlayers(p.gameId, teamId, players, p.status)
        p.onSetReloadScoutingTeamId(teamId)
        return players
      },
      // Forgets the created players, so that a later save can't send them to the squad again.
      effects: ({ s, p }) => ({
        createdPlayers: [],
        createdRowIds: [],
        playersToCreate: generatePlaceholders(p.numberOfPlayersToCreate, s.defaultGender),
      }),
      getSuccessMessage: () => translate('create_players.s_create_players'),
      // The caller's own callback gets the players before the screen closes.
      sideEffects: ({ p, res: players }) => {
        p.onDoneSideEffect?.(players)
        p.onLeave()
      },
    },

    onCreatePlayers: {
      ...request,
      getPromise: ({ s, p, args: [creation] }) => creation ?? createPlayers(s, p),
      // Adds to what earlier tries created. The row ids are worked out again from the state, so
      // the rows must still be those that were sent; the wizard takes no touches during a save.
      effects: ({ s, res }) => ({
        createdPlayers: [...s.createdPlayers, ...res.players],
        createdRowIds: [...s.createdRowIds, ...listRowsToSend(s).map(({ id }) => id)],
      }),
      getErrorMessage: () => translate('create_players.e_create_players'),
    },

    onAssociatePlayersToTeam: {
      ...request,
      getPromise: ({ p, args: [userIds] }) =>
        onAssignUserToTeam(p.dao, p.accountSubscriptionId, p.fromTeam?.teamId, p.defaultSeasonId, userIds),
      getErrorMessage: () => translate('create_players.e_associate_players_to_team'),
    },

    // Only the matching row becomes a new object. The others keep their identity, which lets a
    // memoized card see that its player is unchanged.
    onChangePlayerInfo: ({ s, args: [id, field, value] }) => ({
      playersToCreate: s.playersToCreate.map((row) =>
        row.id === id ? { ...row, [field]: readField(field, value) } : row,
      ),
    }),

    // Overwrites a gender chosen on a single card as well. An empty choice falls back to M.
    onChangeAllPlayersGender: ({ s, args: [gender] }) => ({
      defaultGender: gender || 'M',
      playersToCreate: s.playersToCreate.map((row) => ({ ...row, gender: gender || 'M' })),
    }),

    onAddPlayer: ({ s }) => ({
      playersToCreate: [...s.playersToCreate, retrieveCreatePlayerPlaceholder(s.defaultGender)],
    }),

    // An unknown id removes nothing.
    onRemovePlayer: ({ s, args: [id] }) => ({ playersToCreate: s.playersToCreate.filter((row) => row.id !== id) }),
  },
}
