/*
 * Keeps the state of one shortlist screen and the actions that load it, add and remove players,
 * and switch slides and display options. Loading turns the categories of the answer into sections,
 * and later changes are made to these sections while rawShortlist keeps the players as they were
 * loaded. An added entry appears at once under a provisional id, which the answer replaces or a
 * failure takes out again. When the screen is left, the current number of players is compared with
 * the one known elsewhere, and a difference is passed on.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onAddPlayerToShortlist, onDeletePlayerToShortlist, onGetShortlist } from '#/api/services/scouting'
import type { AccountValue } from '#/club/account/AccountContext'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import type { ShortlistFoldersValue } from '#/club/shortlists/ShortlistFoldersContext'
import type { EntitySharing, Shortlist, ShortlistEntry } from '#/club/shortlists/shortlistRecords'
import { translateScouting } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { alert } from '#/platform/alert'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type CategorySection,
  changeSection,
  countPlayers,
  listUserIds,
  transformCategoryToSection,
} from './shortlistSections'

export type ScoutingShortlistDisplay = { isDisplayDense: boolean; useNickname: boolean; highlightRow: boolean }

export type ShortlistState = {
  /** Until the user's role is known. */
  isReadOnly: boolean
  /** As loaded. */
  rawShortlist: Shortlist | null
  /** How many players the rest of the app knows of; null until loaded. */
  knownPlayerCount: number | null
  /** With what was added and removed since. */
  sectionCategories: CategorySection[]
  /**
   * The section as it was when chosen. Changes to sectionCategories make new section objects, so
   * look up current players there by id and not in this one's data.
   */
  selectedCategory: CategorySection | null
  /**
   * Refers to the entry separately from the sections, so a change of the entry's id has to be made
   * here as well.
   */
  selectedPlayer: ShortlistEntry | null
  displayOptions: ScoutingShortlistDisplay
  showCategoryOptsSlide: boolean
  showPlayerOptsSlide: boolean
}

export type ShortlistProps = Pick<PlayerStatusesValue, 'onLazyGetScoutingPlayerStatuses'> &
  Pick<ScoutingUserDataValue, 'onLazyGetUsersStatuses' | 'onLazyGetEntitiesAdditionalsData'> &
  Pick<AccountValue, 'onLazyGetLineupDefinitons'> &
  Pick<ShortlistFoldersValue, 'onUpdateShortlistInformations'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    locale: string
    shortlistId: string
    onGoBack: () => void
    /** Changes after somebody was added to shortlists elsewhere. */
    reloadScoutingShortlist: string | null
  }

export type ShortlistActions = {
  /**
   * The force flag goes to the follow-up loads of statuses and additional data; the request for
   * the shortlist is the same with or without it.
   */
  onGetShortlist: (force?: boolean) => Shortlist
  onAddPlayerToCategory: (categoryId: string, entry: ShortlistEntry) => void
  onRemovePlayerFromCategory: (categoryId: string, entryId: string) => void
  onChangeDisplayOptions: (option: keyof ScoutingShortlistDisplay, value: boolean) => void
  onSetSelectedCategory: (category: CategorySection) => void
  onUpdateShortlistSharing: (sharing: EntitySharing) => void
  onShowCategoryOptsSlide: (category: CategorySection) => void
  /** The category stays chosen for the search that follows. */
  onHideCategoryOptsSlide: () => void
  onShowPlayerOptsSlide: (category: CategorySection, player: ShortlistEntry) => void
  onHidePlayerOptsSlide: () => void
}

/**
 * Typed as a Record, so a new display option does not compile until it has a key here.
 */
const preferences: Record<keyof ScoutingShortlistDisplay, string> = {
  isDisplayDense: 'mobile.app.scouting.shortlist.display_dense',
  useNickname: 'mobile.app.scouting.common.players.use_nickname',
  highlightRow: 'mobile.app.scouting.shortlist.highlight_row',
}

/**
 * A function, so that the preferences are read when the initial state is made and not when the
 * module is imported. The ?? falls back only on null or undefined: a stored false stays false,
 * where || would turn the first two options on again.
 */
const defaultScoutingShortlistDisplay = (): ScoutingShortlistDisplay => ({
  isDisplayDense: userPreferences.get<boolean | null>(preferences.isDisplayDense) ?? true,
  useNickname: userPreferences.get<boolean | null>(preferences.useNickname) ?? true,
  highlightRow: userPreferences.get<boolean | null>(preferences.highlightRow) ?? false,
})

/**
 * Only a missing shortlist brings up the alert, whose button leads back. Whatever the failure, it
 * is rejected again, since swallowing it here would make the load look successful with no
 * shortlist to show.
 */
const shortlistDoesNotExistCatch = (failure: unknown, onGoBack: () => void): Promise<never> => {
  if (failure instanceof NotFoundError) {
    const buttons = [{ text: translateScouting('ok'), onPress: onGoBack }]
    const message = translateScouting('shortlist.shortlist_does_not_exist')
    alert(translateScouting('warning'), message, buttons, { cancelable: true })
  }
  return Promise.reject(failure)
}

/**
 * Clears the selection and closes the player slide in one step, so the slide does not stay open
 * without an entry. The flag of the category slide is left alone.
 */
const noSelection = { selectedCategory: null, selectedPlayer: null, showPlayerOptsSlide: false }

export const config: StoreConfig<ShortlistState, ShortlistProps, ShortlistActions> = {
  name: 'ScoutingShortlist',
  getInitialState: () => ({
    isReadOnly: true,
    rawShortlist: null,
    knownPlayerCount: null,
    sectionCategories: [],
    selectedCategory: null,
    selectedPlayer: null,
    displayOptions: defaultScoutingShortlistDisplay(),
    showCategoryOptsSlide: false,
    showPlayerOptsSlide: false,
  }),
  initialActionsMarkedLoading: ['onGetShortlist'],
  onPropsChange: {
    // Besides the load on mount, a new value of this prop loads the shortlist again.
    getDeps: ({ reloadScoutingShortlist }) => [reloadScoutingShortlist],
    sideEffects: ({ a }) => a.onGetShortlist(),
    onMount: true,
  },
  // Before the first load the sections are merely empty, and reporting 0 would overwrite a real
  // count, hence the null check. With 1 known and 2 now present, 2 is reported. If one player was
  // added and another removed, the count is equal and nothing is sent.
  onUnmount: ({ s, p: { shortlistId, onUpdateShortlistInformations } }) => {
    const playerCount = countPlayers(s.sectionCategories)
    if (s.knownPlayerCount === null || playerCount === s.knownPlayerCount) return
    onUpdateShortlistInformations(shortlistId, { playerCount })
    PubSub.notify(PubSubMessageType.UpdateShortlist, { shortlistId })
  },
  actions: {
    onGetShortlist: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p: { dao, accountSubscriptionId, shortlistId, locale, onGoBack } }) =>
        onGetShortlist<Shortlist>(dao, accountSubscriptionId, shortlistId, locale).catch((failure) =>
          shortlistDoesNotExistCatch(failure, onGoBack),
        ),
      // The first count is kept over reloads. If 1 player was loaded, one was added and a refresh
      // then brings 2, knownPlayerCount stays 1; taking 2 instead would hide the difference on
      // leaving, and the others would keep the old number. A shortlist without sharing has no role
      // to compare and so remains read-only.
      effects: ({ s, res }) => {
        const sectionCategories = (res.categories ?? []).map(transformCategoryToSection)
        return {
          isReadOnly: res.sharing?.connectedUserRole !== SharingRole.Editor,
          rawShortlist: res,
          knownPlayerCount: s.knownPlayerCount ?? countPlayers(sectionCategories),
          sectionCategories,
        }
      },
      // Takes the user ids from the sections, so it depends on effects having stored the new ones
      // first. These loads are not awaited: the list can show before they end. A rejected load of
      // the player statuses is dropped here, and a shortlist without players asks for no user
      // data.
      sideEffects: ({ s, p, res, args: [force] }) => {
        if (res.lineupDefinitionId) p.onLazyGetLineupDefinitons()
        p.onLazyGetScoutingPlayerStatuses(force).catch(noOp)
        const userIds = listUserIds(s.sectionCategories)
        if (userIds.length === 0) return
        p.onLazyGetUsersStatuses(userIds, force)
        p.onLazyGetEntitiesAdditionalsData(userIds, [], force)
      },
    },
    onAddPlayerToCategory: {
      // The entry goes to the end of its category, and the category chosen for the search is
      // released. If no section has this id, the sections keep their contents.
      preEffects: ({ s, args: [categoryId, entry] }) => ({
        selectedCategory: null,
        sectionCategories: changeSection(s.sectionCategories, categoryId, (entries) => [...entries, entry]),
      }),
      // Only the user's id is sent; the provisional id of the entry stays on this side.
      getPromise: ({ p: { dao, accountSubscriptionId, shortlistId, locale }, args: [categoryId, { player }] }) =>
        onAddPlayerToShortlist(dao, accountSubscriptionId, shortlistId, categoryId, locale, {
          userId: player.korvelUserId,
        }),
      // Only with the service's own id can the entry be removed again.
      effects: ({ s, res, args: [categoryId, entry] }) => {
        // The answer may be empty or lack an id, in which case the entry keeps its provisional
        // one.
        const id = (res as { id?: string } | null | undefined)?.id
        // The entry is found by its provisional id and not by its position, as the list can change
        // while the request runs. With the provisional id 'new' and an answer with id 'top', that
        // entry becomes 'top' and the others are returned as they are.
        const takeId = (other: ShortlistEntry) => (other.id === entry.id && id ? { ...other, id } : other)
        return {
          sectionCategories: changeSection(s.sectionCategories, categoryId, (entries) => entries.map(takeId)),
          selectedPlayer: s.selectedPlayer && takeId(s.selectedPlayer),
        }
      },
      // Filters the sections as they are now instead of restoring an earlier copy, so that other
      // changes made during the request survive.
      errorEffects: ({ s, args: [categoryId, { id }] }) => ({
        sectionCategories: changeSection(s.sectionCategories, categoryId, (entries) =>
          entries.filter((entry) => entry.id !== id),
        ),
      }),
      getErrorMessage: () => translateScouting('shortlist.e_add_player'),
    },
    onRemovePlayerFromCategory: {
      // The failure brings the player back.
      optimisticEffects: ({ s, args: [categoryId, entryId] }) => ({
        ...noSelection,
        sectionCategories: changeSection(s.sectionCategories, categoryId, (entries) =>
          entries.filter(({ id }) => id !== entryId),
        ),
      }),
      // Expects the service's id for the entry, which is why the slide shows the removal as
      // loading while a player is still being added.
      getPromise: ({ p: { dao, accountSubscriptionId, shortlistId }, args: [categoryId, entryId] }) =>
        onDeletePlayerToShortlist(dao, accountSubscriptionId, shortlistId, categoryId, entryId),
      getErrorMessage: () => translateScouting('shortlist.e_remove_player'),
    },
    onChangeDisplayOptions: {
      effects: ({ s, args: [option, value] }) => ({ displayOptions: { ...s.displayOptions, [option]: value } }),
      // Stored under the option's own key, from which the next initial state reads it.
      sideEffects: ({ args: [option, value] }) => userPreferences.set(preferences[option], value),
    },
    onSetSelectedCategory: ({ args: [selectedCategory] }) => ({ selectedCategory }),
    // Gives null before anything is loaded, so that no shortlist consisting of sharing alone comes
    // about. The value of isReadOnly is derived on loading and does not change here.
    onUpdateShortlistSharing: ({ s: { rawShortlist }, args: [sharing] }) =>
      rawShortlist && { rawShortlist: { ...rawShortlist, sharing } },
    onShowCategoryOptsSlide: ({ args: [selectedCategory] }) => ({ selectedCategory, showCategoryOptsSlide: true }),
    onHideCategoryOptsSlide: () => ({ showCategoryOptsSlide: false }),
    // Closes the category slide in the same update, so the two slides are not open together.
    onShowPlayerOptsSlide: ({ args: [selectedCategory, selectedPlayer] }) => ({
      selectedCategory,
      selectedPlayer,
      showPlayerOptsSlide: true,
      showCategoryOptsSlide: false,
    }),
    onHidePlayerOptsSlide: () => noSelection,
  },
}
