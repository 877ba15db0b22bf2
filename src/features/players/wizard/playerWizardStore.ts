/*
 * Holds the state of the wizard that creates or changes a player, and the actions that load, edit
 * and save it. On mount, and when `playerId` changes, `onInit` resets the state and loads the
 * player, positions and modules. The form actions record changes, and `onDone` saves in two steps:
 * first the player, by creating or editing, then his modules in the teams. `createdPlayerId`,
 * `createdOrEditedUserId` and `lostPrincipal` serve to take up a failed save where it stopped,
 * `savedForm` and `grantedModules` to keep what others have stored meanwhile.
 */
import type { APIClient } from '#/api/APIClient'
import { ConflictError, FailedToFetch, getError } from '#/api/errors'
import * as service from '#/api/services/players'
import { translateModule, translateSportPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { Products, SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import { isOtherPosition, isSubstitutePosition } from '#/model/positions'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import type { Player } from '../playerRecords'
import {
  convertStateToCreatePlayerInput,
  convertStateToUpdatePlayerInput,
  generatePrincipal,
  getPlayerWizardMainData,
  getPlayerWizardSportiveData,
  isPlayerWizardAvailable,
  type PlayerFormState,
  type PlayerMainData,
} from './playerForm'

export type PlayerWizardState = PlayerFormState & {
  /** The player as he was loaded. */
  rawPlayer: Player | null
  /** The form as it was loaded or last saved: whatever differs from it is the user's own change. */
  savedForm: PlayerFormState
  positionOptions: { value: string; label: string; groupId: string }[]
  moduleOptions: { value: string; label: string }[]
  /** By team. */
  selectedModules: Record<string, Record<string, true>>
  /** As they were loaded. */
  grantedModules: service.TeamModules[]
  /** Somebody else signs in with this name. */
  haveInvalidPrincipal: boolean
  /** Whose data is saved as it stands in the form, while his modules aren't. */
  createdOrEditedUserId: string | null
  /** The new player, once there is one. */
  createdPlayerId: string | null
  /** What a new player signs in with whose creation was sent without an answer: he may be there all the same. */
  lostPrincipal: string | null
  /** Loading anew would lose something. */
  isEdited: boolean
}

export type PlayerWizardInputs = {
  /** Absent for a new player. */
  playerId?: string
  onDone: () => void
  onLeave: () => void
}

export type PlayerWizardProps = PlayerWizardInputs & {
  /** Who was in the user's teams before. */
  knownPlayers: service.TeamSeasonPlayer[]
  /** Where the user may create players. */
  teamOptions: { value: string; label: string }[]
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  seasonId: string | null
  product: Products | null
  locale: string
  onSetReloadPlayer: (stamp: string) => unknown
}

export type PlayerWizardActions = {
  onInit: () => void
  onRefresh: () => void
  onSetInitialTeamId: (teamId?: string) => void
  onGetPlayer: () => Player | null
  onGetPlayerPositions: () => { positionId: string; groupId: string }[]
  onGetAvailablePlayerModules: () => string[]
  onGetPlayerModules: () => { teamAcls?: service.TeamModules[] | null }
  onMainFormChange: (name: string, value: unknown) => void
  onSportiveFormChange: (name: string, value: unknown) => void
  onModuleChange: (teamId: string, modules: string[]) => void
  /** The new player of a try whose answer was lost. */
  onFindCreatedPlayer: () => service.TeamSeasonPlayer | undefined
  /** These three reject on failure. `onSaved` is told of every success. */
  onUpdatePlayerModule: (userId: string) => unknown
  onCreatePlayer: (onSaved?: OnSaved) => SavedPlayer
  onEditPlayer: (onSaved?: OnSaved) => SavedPlayer
  onDone: () => void
}

type SavedPlayer = service.SavedPlayer & { playerId?: string }
type OnSaved = (userId: string) => void
type State = PlayerWizardState
type Props = PlayerWizardProps

const readForm = (
  { locale, dao, accountSubscriptionId, sportId }: Props,
  player: Player | null = null,
): PlayerFormState => ({
  mainData: getPlayerWizardMainData(locale, player, dao.baseUri, accountSubscriptionId),
  sportiveData: getPlayerWizardSportiveData(sportId, player),
})

const getInitialState = (props: Props): State => {
  const form = readForm(props)
  return {
    ...form,
    savedForm: form,
    rawPlayer: null,
    positionOptions: [],
    moduleOptions: [],
    selectedModules: {},
    grantedModules: [],
    haveInvalidPrincipal: false,
    createdOrEditedUserId: null,
    createdPlayerId: null,
    lostPrincipal: null,
    isEdited: false,
  }
}

/**
 * ['player_sessions'] becomes { player_sessions: true }; `Object.keys` turns it back before
 * saving. A team without modules keeps an empty record.
 */
const toFlags = (modules: string[]) => Object.fromEntries(modules.map((module) => [module, true as const]))

/** The name to sign in with follows the names of a new player until somebody types another. */
const changeMainData = (data: PlayerMainData, name: string, value: unknown, isEdition: boolean) => {
  if (name === 'principal')
    return {
      ...data,
      principal: String(value ?? '')
        .trim()
        .replace(/ +/g, '-'),
    }
  const changed = { ...data, [name]: value }
  const isName = name === 'firstname' || name === 'lastname'
  // Compared with the names before this change: for Ab Cd and Ef, 'ab-cd.ef' counts as generated,
  // and a new last name Gh makes it 'ab-cd.gh'. In an empty form both sides are '', so the first
  // name typed starts it off.
  const isGenerated = data.principal === generatePrincipal(data.firstname, data.lastname)
  return isName && isGenerated && !isEdition
    ? { ...changed, principal: generatePrincipal(changed.firstname, changed.lastname) }
    : changed
}

const refuseSport = () => Promise.reject(new Error('Sport or Product not supported'))
const isConflict = (error: unknown) => error instanceof ConflictError

const tell = (onSaved?: OnSaved) => (player: SavedPlayer) => {
  onSaved?.(player.userId)
  return player
}

/** Positions and modules have no id of their own. */
const identify = (entry: unknown) => {
  const { positionId, teamId } = entry as { positionId?: string; teamId?: string }
  return positionId ?? teamId ?? entry
}

const beforeSaving = () => ({ haveInvalidPrincipal: false, createdOrEditedUserId: null })
/**
 * The form as saved becomes the base that the next edit is compared with, and the user id marks
 * that only the modules are left to do.
 */
const afterSaving = ({ mainData, sportiveData }: State, { userId }: SavedPlayer) => ({
  // A password is never read back, and one that is taken out of the form again stays as it was saved.
  savedForm: { mainData: { ...mainData, password: '' }, sportiveData },
  createdOrEditedUserId: userId,
})
const afterFailure = ({ error }: { error: unknown }) => ({ haveInvalidPrincipal: isConflict(error) })

/**
 * The first three go out side by side. The modules wait for them because their request reads
 * `rawPlayer`, which the effects of `onGetPlayer` set.
 */
const load = (a: BoundActions<PlayerWizardActions>) =>
  Promise.all([a.onGetPlayer(), a.onGetPlayerPositions(), a.onGetAvailablePlayerModules()]).then(() =>
    // They are looked up by the player's user.
    a.onGetPlayerModules(),
  )

export const configPlayerWizard: StoreConfig<State, Props, PlayerWizardActions> = {
  name: 'PlayerWizard',
  getInitialState,
  initialActionsMarkedLoading: ['onGetPlayer'],
  onPropsChange: {
    getDeps: ({ playerId }) => [playerId],
    onMount: true,
    sideEffects: ({ a }) => a.onInit(),
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      // Drops everything of the player before, his edits included, so `onGetPlayer` finds
      // `isEdited` false and may fill the form.
      preEffects: ({ p }) => getInitialState(p),
      getPromise: ({ a }) => load(a),
      sideEffects: ({ p: { teamOptions }, a }) => {
        if (teamOptions.length === 1) a.onSetInitialTeamId(teamOptions[0].value)
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: () => ({ isEdited: false }),
      getPromise: ({ a }) => load(a),
      // The form is empty again, perhaps for somebody else.
      effects: ({ s }) => (s.isEdited ? null : { lostPrincipal: null }),
    },

    // Never replaces a team already chosen and leaves an existing player alone. `isEdited` stays
    // as it is, since the user has changed nothing.
    onSetInitialTeamId: ({ s: { mainData }, p, args: [teamId] }) =>
      teamId && !mainData.teamId && !p.playerId ? { mainData: { ...mainData, teamId } } : null,

    onGetPlayer: {
      isErrorManaged: true,
      getPromise: ({ s, p: { dao, accountSubscriptionId, playerId = s.createdPlayerId, sportId, seasonId } }) =>
        playerId
          ? service.onGetPlayer<Player>(dao, accountSubscriptionId, playerId, sportId, seasonId)
          : Promise.resolve(null),
      effects: ({ s, p, res }) => {
        // `onInit` and `onRefresh` set this to false before the request, so true means that
        // something was entered while it was under way. The answer is then dropped whole.
        if (s.isEdited) return null
        // Read once and used for both: a second reading would carry another guid in the picture's
        // address, and the form would differ from `savedForm` from the start.
        const form = readForm(p, res)
        return { rawPlayer: res, ...form, savedForm: form }
      },
    },

    onGetPlayerPositions: {
      isErrorManaged: true,
      getPromise: ({ p }) => service.getAvailablePlayerPositions(p.dao, p.accountSubscriptionId, p.sportId),
      effects: ({ p, res }) => ({
        positionOptions: res
          .filter(({ positionId }) => !isSubstitutePosition(positionId) && !isOtherPosition(positionId))
          .map(({ positionId, groupId }) => ({
            value: positionId,
            groupId,
            label: translateSportPosition(p.sportId, positionId),
          })),
      }),
    },

    onGetAvailablePlayerModules: {
      isErrorManaged: true,
      getPromise: ({ p }) => service.getPlayerModulesAvailable(p.dao, p.accountSubscriptionId),
      effects: ({ res }) => ({
        moduleOptions: res.map((module) => ({ value: module, label: translateModule(module) })),
      }),
    },

    onGetPlayerModules: {
      getPromise: ({ s: { rawPlayer }, p }) =>
        rawPlayer && service.getUserModules(p.dao, p.accountSubscriptionId, rawPlayer.userId),
      effects: ({ res }) => {
        const grantedModules = res.teamAcls ?? []
        const selected = grantedModules.map(({ teamId, modules }) => [teamId, toFlags(modules)])
        return { grantedModules, selectedModules: Object.fromEntries(selected) }
      },
    },

    onMainFormChange: ({ s, p, args: [name, value] }) => ({
      mainData: changeMainData(s.mainData, name, value, Boolean(p.playerId)),
      // What is changed now has to be saved too.
      createdOrEditedUserId: null,
      isEdited: true,
      ...(name === 'principal' && { haveInvalidPrincipal: false }),
      ...(name === 'teamId' && { selectedModules: {} }),
    }),

    onSportiveFormChange: ({ s, args: [name, value] }) => ({
      sportiveData: { ...s.sportiveData, [name]: value },
      createdOrEditedUserId: null,
      isEdited: true,
    }),

    // Unlike the form changes above, this keeps `createdOrEditedUserId`: the player needn't be
    // sent again because of his modules, so a retry goes straight to them.
    onModuleChange: ({ s, args: [teamId, modules] }) => ({
      selectedModules: { ...s.selectedModules, [teamId]: toFlags(modules) },
      isEdited: true,
    }),

    onUpdatePlayerModule: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('player.wizard.error_update_modules'),
      getPromise: async ({ s, p: { dao, accountSubscriptionId }, args: [userId] }) => {
        const edited = Object.entries(s.selectedModules).map(([teamId, modules]) => ({
          teamId,
          modules: Object.keys(modules),
        }))
        // Without any team in the selection no request is needed. A team whose last module was
        // taken away still counts, with an empty list, so the removal is sent.
        if (edited.length === 0) return null
        // Read again just before writing, since others may have changed the modules while the form
        // was open. Where no player was loaded, the merge starts from nothing.
        const present = s.rawPlayer ? (await service.getUserModules(dao, accountSubscriptionId, userId)).teamAcls : null
        // A team t7 that was opened and left with one module but now has two keeps the two, while
        // t1, which only the edit has, is added.
        const teamAcls = mergeChanges({ opened: s.grantedModules, edited, present: present ?? [] }, identify)
        return service.setPlayerModules(dao, accountSubscriptionId, userId, teamAcls)
      },
    },

    onFindCreatedPlayer: {
      isErrorManaged: true,
      getPromise: async ({ s, p: { dao, accountSubscriptionId, seasonId, teamOptions, knownPlayers } }) => {
        // Without them, a namesake could be taken for the new player.
        if (knownPlayers.length === 0) return
        const teamIds = teamOptions.map(({ value }) => value)
        const players = await service.onGetTeamSeasonPlayers(dao, accountSubscriptionId, seasonId, teamIds)
        const isNew = ({ playerId }: service.TeamSeasonPlayer) =>
          !knownPlayers.some((known) => known.playerId === playerId)
        // Compares with the name of the lost try, since the one in the form may have changed
        // meanwhile.
        return players.find((player) => player.principal === s.lostPrincipal && isNew(player))
      },
      // From here on the player counts as created, and `onEditPlayer` takes his id from the state.
      // If nobody is found, the name is kept for the next try.
      effects: ({ res }) => (res ? { createdPlayerId: res.playerId, lostPrincipal: null } : null),
    },

    onCreatePlayer: {
      rejectPromiseOnError: true,
      getErrorMessage: ({ error }) =>
        translate(isConflict(error) ? 'player.wizard.error_creating_conflict' : 'player.wizard.error_creating'),
      preEffects: beforeSaving,
      getPromise: ({ s, p, args: [onSaved] }) => {
        const { dao, accountSubscriptionId, seasonId, sportId, product } = p
        const input = convertStateToCreatePlayerInput(s, sportId, product)
        if (!input) return refuseSport()
        return service
          .createPlayerBySport(dao, input, accountSubscriptionId, s.mainData.teamId, seasonId, sportId, product)
          .then(tell(onSaved))
      },
      effects: ({ s, res }) => ({ ...afterSaving(s, res), createdPlayerId: res.playerId ?? null }),
      // After a fetch without an answer the player may exist, so the name is kept. Any other error
      // leaves an earlier lost name in place, as it tells nothing about that try.
      errorEffects: ({ s, error }) => ({
        ...afterFailure({ error }),
        lostPrincipal: getError(error) instanceof FailedToFetch ? s.mainData.principal : s.lostPrincipal,
      }),
    },

    onEditPlayer: {
      rejectPromiseOnError: true,
      getErrorMessage: ({ error }) =>
        translate(isConflict(error) ? 'player.wizard.error_editing_conflict' : 'player.wizard.error_editing'),
      preEffects: beforeSaving,
      getPromise: async ({ s, p, args: [onSaved] }) => {
        const { dao, accountSubscriptionId, playerId = s.createdPlayerId, seasonId, sportId, product } = p
        if (!isPlayerWizardAvailable(sportId, product)) return refuseSport()
        const player = await service.onGetPlayer<Player>(dao, accountSubscriptionId, playerId, sportId, seasonId)
        // All three forms go through the same conversion, so the merge sees differences in the
        // request's own shape. After the check above none of them is null; `{}` only satisfies the
        // types.
        const [opened, edited, present] = [s.savedForm, s, readForm(p, player)].map(
          (form): object => convertStateToUpdatePlayerInput(form, sportId, product) ?? {},
        )
        // `opened` against `edited` shows what the user changed; the rest comes from `present`.
        // With the city changed here and a nickname stored by a colleague, both are in the input.
        const input = mergeChanges({ opened, edited, present }, identify)
        return service
          .updatePlayerBySport(dao, playerId, input, accountSubscriptionId, sportId, product)
          .then(tell(onSaved))
      },
      effects: ({ s, res }) => afterSaving(s, res),
      errorEffects: afterFailure,
    },

    onDone: {
      isErrorManaged: true,
      getPromise: async ({ s, p, a }) => {
        // Asks the back end only if a creation went unanswered and no id is known. The search has
        // to finish first, as it puts the id into the state that `onEditPlayer` reads.
        const isThere = p.playerId || s.createdPlayerId || (s.lostPrincipal && (await a.onFindCreatedPlayer()))
        const save = isThere ? a.onEditPlayer : a.onCreatePlayer
        // Set when an earlier try saved the player and failed at the modules; he is then skipped,
        // unless the form has changed since.
        let userId = s.createdOrEditedUserId
        if (!userId) {
          // The id comes by callback from within the request's promise chain, and so arrives even
          // after the wizard was unmounted. A failed save rejects and ends the action here.
          await save((savedUserId) => {
            userId = savedUserId
          })
        }
        if (!userId) return
        try {
          // There is no catch: a failure still rejects and keeps the wizard open, but the reload
          // is asked for first.
          await a.onUpdatePlayerModule(userId)
        } finally {
          // The lists follow the player, whatever becomes of his modules and of the wizard.
          p.onSetReloadPlayer(new Date().toISOString())
        }
      },
      // Not reached when a step fails or the wizard has been left.
      sideEffects: ({ p }) => p.onDone(),
    },
  },
}
