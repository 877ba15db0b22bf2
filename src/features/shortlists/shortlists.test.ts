import { describe, expect, test } from 'vitest'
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
import { getOfferedShortlists, getShortlistsSearchResult } from './add/offeredShortlists'
import { countScreensToFolder } from './folders/folderNavigation'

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

const deep = shortlist('deep', 'Côte-Élan U19', { lastUpdateDate: '2026-03-01T10:00:00Z' })
const top = shortlist('top', 'TOP10', { creationDate: '2026-04-01T10:00:00Z' })
const root = createRootFolder({ folders: [folder('a', [], [folder('b', [deep])])], shortLists: [top] })
const map = getFlattenShortlistFoldersMap(root)

describe('the tree', () => {
  test('finds folders, their paths and what they hold at any depth', () => {
    expect(getCurrentFolder(root, 'b')?.label).toBe('Folder b')
    expect(getCurrentFolder(root, 'gone')).toBeNull()
    expect(getFolderShortlistsCount(root)).toBe(2)
    expect(getShortlistFolderMapping(root)).toEqual({ top: 'root', deep: 'b' })
    expect(getShortlistFolderBreadcrumbs(map, 'b').map(({ id }) => id)).toEqual(['a', 'b'])
    expect(getShortlistFolderBreadcrumbs(map, 'root')).toEqual([])
    expect(getShortlistPath(map.root)).toEqual([])
  })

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
    expect(deep.playerCount).toBeUndefined()
  })
})

test('somebody can be added where the user edits and there are categories, the latest change first', () => {
  const readOnly = shortlist('read', 'Read', { sharing: { connectedUserRole: SharingRole.Viewer } })
  const offered = getOfferedShortlists({
    ...root,
    shortLists: [top, readOnly, shortlist('no', 'No', { categories: [] })],
  })
  const list = (...sort: [string, 'asc' | 'desc', 'last_update' | 'label']) =>
    getShortlistsSearchResult(offered, ...sort).map(({ id }) => id)
  expect(list('', 'asc', 'last_update')).toEqual(['top', 'deep'])
  expect(list('', 'asc', 'label')).toEqual(['deep', 'top'])
  expect(list('', 'desc', 'label')).toEqual(['top', 'deep'])
  expect(list('coTE', 'asc', 'label')).toEqual(['deep'])
})

test('a folder that is open already is returned to, the top through the tab below', () => {
  const open = (folderId: string | null) => ({ name: 'ScoutingShortlistFolders', params: { folderId } })
  const fromTab = [{ name: 'Home' }, open('a'), open('b')]
  expect(countScreensToFolder(fromTab, null)).toBe(2)
  expect(countScreensToFolder(fromTab, 'a')).toBe(1)
  expect(countScreensToFolder(fromTab, 'b')).toBe(0)
  expect(countScreensToFolder(fromTab, 'c')).toBeNull()
  expect(countScreensToFolder([{ name: 'Home' }, open(null), open('a')], null)).toBe(1)
})
