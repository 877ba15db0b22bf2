import { foldText } from '#/forms/convertDiacritics'
import { compareLabels } from '#/model/compareTexts'
import type { EntitySharing, ShortlistFolder, ShortlistSummary } from './shortlistRecords'

const ROOT_FOLDER_ID = 'root'

export type FolderStep = { id: string; title: string | null }
export type FlatFolder = ShortlistFolder & {
  /** From the root down to the folder that holds it. */
  parentFolders: FolderStep[]
}
export type FolderMap = Record<string, FlatFolder | undefined>

type Labelled = { label: string | null }

type Root = ShortlistFolder | null | undefined
type Answer = { folders?: ShortlistFolder[] | null; shortLists?: ShortlistSummary[] | null }

/** The service may leave out what is empty. */
const complete = (folder: ShortlistFolder): ShortlistFolder => ({
  ...folder,
  shortLists: folder.shortLists ?? [],
  subFolders: (folder.subFolders ?? []).map(complete),
})

export const createRootFolder = ({ folders, shortLists }: Answer): ShortlistFolder => ({
  id: ROOT_FOLDER_ID,
  label: null,
  sharing: null,
  shortLists: shortLists ?? [],
  subFolders: (folders ?? []).map(complete),
})

/** What a search compares: neither case nor accents nor blanks count. */
export const convertStringToSearchable = (text: string | null | undefined) => foldText(text).replace(/\s/g, '')

/** A folder and all below it, each before those that it holds. */
const walk = (folder: ShortlistFolder, parentFolders: FolderStep[] = []): FlatFolder[] => {
  const path = [...parentFolders, { id: folder.id, title: folder.label }]
  return [{ ...folder, parentFolders }, ...folder.subFolders.flatMap((child) => walk(child, path))]
}
const flatten = (root: Root) => (root ? walk(root) : [])
const shortlistsOf = ({ shortLists }: ShortlistFolder) => shortLists

export const getFlattenShortlistFoldersMap = (root: Root): FolderMap =>
  Object.fromEntries(flatten(root).map((folder) => [folder.id, folder]))

/** The folder of each shortlist. */
export const getShortlistFolderMapping = (root: Root): Record<string, string | undefined> =>
  Object.fromEntries(flatten(root).flatMap((folder) => shortlistsOf(folder).map(({ id }) => [id, folder.id])))

/** Without an id the root itself. */
export const getCurrentFolder = (root: Root, folderId: string | null | undefined): ShortlistFolder | null =>
  folderId ? (flatten(root).find(({ id }) => id === folderId) ?? null) : (root ?? null)

export const getAllShortlist = (root: Root): ShortlistSummary[] =>
  flatten(root).flatMap(shortlistsOf).sort(compareLabels)

export const getFolderShortlistsCount = (folder: Root) => flatten(folder).flatMap(shortlistsOf).length

/** Every folder and shortlist whose name contains the text, as if one folder held them. */
export const getFolderShortlistSearchResult = (root: ShortlistFolder, text: string): ShortlistFolder => {
  const wanted = convertStringToSearchable(text)
  const isFound = ({ label }: Labelled) => wanted !== '' && convertStringToSearchable(label).includes(wanted)
  const folders = flatten(root)
  return { ...root, subFolders: folders.filter(isFound), shortLists: folders.flatMap(shortlistsOf).filter(isFound) }
}

/** From the first level down to the folder itself. */
export const getShortlistFolderBreadcrumbs = (
  folders: FolderMap,
  folderId: string | null | undefined,
): FolderStep[] => {
  const folder = folders[folderId ?? '']
  return folder ? [...folder.parentFolders, { id: folder.id, title: folder.label }].slice(1) : []
}

/** The folders above a shortlist, its own included. One in the root has none to tell. */
export const getShortlistPath = (folder: FlatFolder | undefined): FolderStep[] =>
  folder?.parentFolders.length ? [...folder.parentFolders, { id: folder.id, title: folder.label }] : []

const changeFolders = (
  folder: ShortlistFolder,
  change: (folder: ShortlistFolder) => ShortlistFolder,
): ShortlistFolder => change({ ...folder, subFolders: folder.subFolders.map((child) => changeFolders(child, change)) })

const changeShortlist = (root: ShortlistFolder, shortlistId: string, changes: Partial<ShortlistSummary>) =>
  changeFolders(root, (folder) => ({
    ...folder,
    shortLists: shortlistsOf(folder).map((list) => (list.id === shortlistId ? { ...list, ...changes } : list)),
  }))

export const editShortlistInformations = (root: ShortlistFolder, shortlistId: string, playerCount: number) =>
  changeShortlist(root, shortlistId, { playerCount })

export const editShortlistSharing = (root: ShortlistFolder, { id, sharing }: Shared) =>
  changeShortlist(root, id, { sharing: sharing ?? {} })

export const updateShortlistSharingFolder = (root: ShortlistFolder, { id, sharing }: Shared) =>
  changeFolders(root, (folder) => (folder.id === id ? { ...folder, sharing: sharing ?? {} } : folder))

export type Shared = { id: string; sharing?: EntitySharing | null }
