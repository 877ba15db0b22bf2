/*
 * Checks the helpers for the shortlist tree, the choice of shortlists offered for adding, the way
 * back to a folder, and three stores. The helpers share one small tree: the root holds the
 * shortlist top and folder a, a holds folder b, and b holds the shortlist deep. The store tests
 * use a client that collects requests in sent; each test answers or refuses them by hand and lets
 * pending promises finish before it goes on, so the order of these steps matters.
 */
import { describe, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { shortlistFoldersConfig } from '#/club/shortlists/shortlistFoldersStore'
import type { ShortlistFolder, ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import {
  createRootFolder,
  editShortlistInformations,
  getCurrentFolder,
  getFlattenShortlistFoldersMap,
  getFolderShortlistSearchResult,
  getFolderShortlistsCount,
  getShortlistFolderBreadcrumbs,
  getShortlistFolderMapping,
  getShortlistPath,
} from '#/club/shortlists/shortlistTree'
import { SharingRole } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import { type AddToShortlistProps, configScoutingAddPlayerToShortlist } from './add/addToShortlistStore'
import { getOfferedShortlists, getShortlistsSearchResult } from './add/offeredShortlists'
import { countScreensToFolder } from './folders/folderNavigation'
import { config, type ShortlistProps } from './shortlist/shortlistStore'

/**
 * By default the user is an editor and there is one category, which is enough to be offered for
 * adding. The changes are spread last and replace these defaults.
 */
const shortlist = (id: string, label: string, changes: Partial<ShortlistSummary> = {}): ShortlistSummary => ({
  id,
  label,
  sharing: { connectedUserRole: SharingRole.Editor },
  categories: [{ id: `${id}-1`, label: 'First' }],
  ...changes,
})
const folder = (id: string, shortLists: ShortlistSummary[], subFolders: ShortlistFolder[] = []): ShortlistFolder => ({
  id,
  label: `Folder ${id}`,
  sharing: null,
  shortLists,
  subFolders,
})

/**
 * The accents and the hyphen serve the search cases below. This shortlist has only an update date
 * and top only a creation date, so sorting by the last update meets both kinds.
 */
const deep = shortlist('deep', 'Côte-Élan U19', { lastUpdateDate: '2026-03-01T10:00:00Z' })
const top = shortlist('top', 'TOP10', { creationDate: '2026-04-01T10:00:00Z' })
const root = createRootFolder({ folders: [folder('a', [], [folder('b', [deep])])], shortLists: [top] })
const map = getFlattenShortlistFoldersMap(root)

describe('the tree', () => {
  test('finds folders, their paths and what they hold at any depth', () => {
    expect(getCurrentFolder(root, 'b')?.label).toBe('Folder b')
    expect(getCurrentFolder(root, 'gone')).toBeNull()
    // Counts top at the root and deep two folders further down.
    expect(getFolderShortlistsCount(root)).toBe(2)
    expect(getShortlistFolderMapping(root)).toEqual({ top: 'root', deep: 'b' })
    // The path runs from the outermost folder inwards and leaves out the root, so the root's own
    // path is empty.
    expect(getShortlistFolderBreadcrumbs(map, 'b').map(({ id }) => id)).toEqual(['a', 'b'])
    expect(getShortlistFolderBreadcrumbs(map, 'root')).toEqual([])
    expect(getShortlistPath(map.root)).toEqual([])
  })

  test('is whole where the service leaves out what is empty', () => {
    // The cast is needed because both lists are left out on purpose; they are expected back as
    // empty arrays.
    const answer = { folders: [{ id: 'bare', label: 'Bare' } as ShortlistFolder] }
    expect(createRootFolder(answer).subFolders[0]).toMatchObject({ shortLists: [], subFolders: [] })
  })

  // Accents and case do not matter, so "elan" matches "Côte-Élan U19". A space in the text is no
  // obstacle for "TOP10", but it does not stand for a hyphen, so "cote elan" finds nothing. Blank
  // text finds no shortlists at all.
  test.each([
    ['elan', ['deep']],
    ['cote elan', []],
    ['top 10', ['top']],
    ['  ', []],
  ])('a search for "%s" finds %j', (text, ids) => {
    expect(getFolderShortlistSearchResult(root, text).shortLists.map(({ id }) => id)).toEqual(ids)
  })

  test('a new count changes a copy', () => {
    const changed = editShortlistInformations(root, 'deep', 7)
    expect(getCurrentFolder(changed, 'b')?.shortLists[0].playerCount).toBe(7)
    // The fixture is shared by the other tests, so the edit must not reach the original object.
    expect(deep.playerCount).toBeUndefined()
  })
})

test('somebody can be added where the user edits and there are categories, the latest change first', () => {
  const readOnly = shortlist('read', 'Read', { sharing: { connectedUserRole: SharingRole.Viewer } })
  // One of the added shortlists fails on the role and the other on its empty categories, which
  // leaves top and deep.
  const offered = getOfferedShortlists({
    ...root,
    shortLists: [top, readOnly, shortlist('no', 'No', { categories: [] })],
  })
  const list = (...sort: [string, 'asc' | 'desc', 'last_update' | 'label']) =>
    getShortlistsSearchResult(offered, ...sort).map(({ id }) => id)
  // April comes before March although the direction is 'asc': for this sort key, that puts the
  // latest first. By label, 'asc' is alphabetical.
  expect(list('', 'asc', 'last_update')).toEqual(['top', 'deep'])
  expect(list('', 'asc', 'label')).toEqual(['deep', 'top'])
  expect(list('', 'desc', 'label')).toEqual(['top', 'deep'])
  expect(list('coTE', 'asc', 'label')).toEqual(['deep'])
})

test('a folder that is open already is returned to, the top through the tab below', () => {
  const open = (folderId: string | null) => ({ name: 'ScoutingShortlistFolders', params: { folderId } })
  const fromTab = [{ name: 'Home' }, open('a'), open('b')]
  // Two screens, b and a, lie above the tab that shows the top.
  expect(countScreensToFolder(fromTab, null)).toBe(2)
  expect(countScreensToFolder(fromTab, 'a')).toBe(1)
  expect(countScreensToFolder(fromTab, 'b')).toBe(0)
  // Null means that the folder is not open anywhere, as opposed to 0 for the folder already in
  // front.
  expect(countScreensToFolder(fromTab, 'c')).toBeNull()
  // Here the top has a screen of its own, so the count stops there and does not go on to the tab.
  expect(countScreensToFolder([{ name: 'Home' }, open(null), open('a')], null)).toBe(1)
})

describe('what others hear', () => {
  test('a shortlist that was opened without the tree is shown with its new sharing', async () => {
    const { sent, ...props } = session()
    const { actions, getView } = createStore(shortlistFoldersConfig, props)
    const sharing = { users: [{ user: { id: 'u' }, role: SharingRole.Viewer }] }
    // No tree is loaded yet, so the first request saves the sharing and the second fetches the
    // tree. That tree still carries the fixture's sharing for top, and the saved one has to
    // prevail.
    const saving = actions.onUpdateShortlistSharing('top', {})
    sent[0].answer({ id: 'top', sharing })
    await settle()
    sent[1].answer({ shortLists: [top] })
    await saving
    expect(getView().state.folders?.shortLists[0].sharing).toEqual(sharing)
  })

  // A timeout runs after the promise callbacks that are already queued, so waiting for one lets
  // the store handle an answer.
  const settle = () => new Promise((resolve) => setTimeout(resolve))
  const listen = () => {
    const onUpdate = vi.fn()
    PubSub.addListener(PubSubMessageType.UpdateShortlist, 'test', onUpdate)
    return onUpdate
  }
  const session = () => ({ ...createTestClient(), accountSubscriptionId: 'acc', locale: 'en-GB' })

  test('a player who was added is counted on leaving, also after a refresh', async () => {
    const { sent, ...props } = session()
    const onUpdateShortlistInformations = vi.fn()
    const onUpdate = listen()
    const loadNothing = async () => undefined
    // The cast covers props that are left out, such as the loader for lineups; the answers here
    // name no lineup, so the store does not call it.
    const { actions, mount, unmount, getView } = createStore(config, {
      ...props,
      shortlistId: 'top',
      onUpdateShortlistInformations,
      onLazyGetScoutingPlayerStatuses: loadNothing,
      onLazyGetUsersStatuses: loadNothing,
      onLazyGetEntitiesAdditionalsData: loadNothing,
    } as unknown as ShortlistProps)
    // Answers the latest request, whichever it is. It also serves for adding a player, where only
    // the id 'top' is read: the entry 'new' takes that id.
    const answer = async (...userIds: string[]) => {
      const players = userIds.map((id) => ({ id, player: { korvelUserId: id } }))
      sent.at(-1)?.answer({ id: 'top', label: 'Top', categories: [{ id: 'c', label: 'C', players }] })
      await settle()
    }
    mount()
    await answer('a')
    const added = { id: 'new', player: { korvelUserId: 'b' } }
    // Adding comes before the slide is opened, so the selected player still has the provisional id
    // when the answer arrives.
    actions.onAddPlayerToCategory('c', added)
    actions.onShowPlayerOptsSlide(getView().state.sectionCategories[0], added)
    await answer()
    // Only by the service's id can he be removed again.
    expect(getView().state.selectedPlayer?.id).toBe('top')
    // The refresh brings both players, yet the count known elsewhere has to stay at 1.
    actions.onGetShortlist(true)
    await answer('a', 'b')
    // A failed refresh must leave the loaded sections in place, so that 2 players are still
    // counted on leaving.
    actions.onGetShortlist(true)
    sent.at(-1)?.refuse()
    await settle()
    expect(getView().errorMap.onGetShortlist).toBeDefined()
    unmount()
    await settle()
    expect(onUpdateShortlistInformations).toHaveBeenCalledWith('top', { playerCount: 2 })
    expect(onUpdate).toHaveBeenCalledWith({ shortlistId: 'top' })
  })

  test('the page of a player and the folders hear of his new shortlist after the screen was left', async () => {
    const { sent, ...props } = session()
    const onUpdate = listen()
    const onUpdateShortlistInformations = vi.fn()
    const store = createStore(configScoutingAddPlayerToShortlist, {
      ...props,
      userId: 'u',
      // The folders come from the fixture and not through the client, so the first request in sent
      // is the one that adds the player.
      onGetFolders: async () => root,
      onUpdateShortlistInformations,
      onSetReloadScoutingShortlist: vi.fn(),
    } as unknown as AddToShortlistProps)
    store.mount()
    await store.actions.onGetShortlists()
    store.actions.onPressShortlist('top', 'c')
    await settle()
    // The store is unmounted while that request is still open, and both notices are expected all
    // the same once it is answered.
    store.unmount()
    await settle()
    sent[0].answer(null)
    await settle()
    expect(onUpdate).toHaveBeenCalledWith({ userId: 'u', shortlistId: 'top' })
    expect(onUpdateShortlistInformations).toHaveBeenCalledWith('top', { playerCount: 1 })
  })
})
