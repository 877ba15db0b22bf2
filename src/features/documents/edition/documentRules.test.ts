/*
 * Checks the pure rules behind the document screens: the way from a stored record to form data and
 * back, the input for new files, and the sorting, picking and moving of files. Records and picked
 * files are small literals spread from two shared ones, so each test spells out just the fields it
 * depends on. No store, network or screen takes part.
 */
import { expect, test } from 'vitest'
import {
  convertDocumentToUploaded,
  convertLocalFileToInput,
  convertUploadedDocumentToInput,
  getDocumentEditionExtraDescriptor,
  getExtraFormChangeReducer,
} from '#/club/documents/documentExtraData'
import { DocumentSortOption, onSortDocuments } from '#/club/documents/documentHelpers'
import type { DocumentEntity, DocumentRecord, FileExtraData } from '#/club/documents/documentRecords'
import type { PickedFile } from '#/forms/filePickers'
import { Assignment, FileContext, FileRole, FileType } from '#/model/enums'
import { addPickedFiles } from './addPickedFiles'
import { applyOrder, getOrderMap, moveFile } from './fileOrder'

const { Hpt, Scouting } = FileContext
const training = { type: FileType.Training, context: Hpt, entityId: 't1' }
const file: PickedFile = { id: 'f1', name: 'plan.pdf', uri: 'file:///plan.pdf', size: 10 }
const stored: DocumentRecord = { id: 'd1', title: 'Plan', url: 'https://files/1', type: FileType.Training }

/**
 * Sends a record through the form's shape and straight back, as a save without any change would.
 * The name is split off and joined again because the form data carries it beside the extra fields.
 * Both halves are returned, so a test can check what the form shows and what is saved.
 */
const editUnchanged = (document: DocumentRecord, entity: DocumentEntity = training) => {
  const { name, extraData } = convertDocumentToUploaded(document, entity)
  return { extraData, saved: convertUploadedDocumentToInput(document, { ...extraData, name }, entity) }
}

test('an edit that changes nothing keeps who is concerned and who can see the file', () => {
  const forAll = editUnchanged({ ...stored, assignment: Assignment.AssignedAndVisibleToAllPlayers })
  expect(forAll.extraData).toMatchObject({ automaticPlayersAssociation: true, usersVisibilityAsBool: true })
  expect(forAll.saved).toMatchObject({ assignment: Assignment.AssignedAndVisibleToAllPlayers, title: 'Plan' })

  // Both players are associated but b alone can see the file. The form splits this one list into
  // usersAssociation ['a', 'b'] and usersVisibility ['b'], and saving has to join them into the
  // same pairs again.
  const userIdsWithVisibility = [
    { userId: 'a', canSee: false },
    { userId: 'b', canSee: true },
  ]
  const forSome = { ...stored, assignment: Assignment.AssignedToSpecificPlayers, userIdsWithVisibility }
  const { extraData, saved } = editUnchanged(forSome)
  expect(extraData).toMatchObject({ usersAssociation: ['a', 'b'], usersVisibility: ['b'] })
  expect(saved).toMatchObject({ assignment: Assignment.AssignedToSpecificPlayers, userIdsWithVisibility })

  // Here the entity is a player, so the save has to keep that player's canSee, true in this case,
  // without an edit of it.
  const ofPlayer = { type: FileType.Player, context: Hpt, entityId: '', userId: 'a' }
  const seen = { ...stored, userIds: ['a'], userIdsWithVisibility: [{ userId: 'a', canSee: true }] }
  expect(editUnchanged(seen, ofPlayer).saved).toMatchObject({ userIdsWithVisibility: seen.userIdsWithVisibility })
})

test('in a player’s list the files of team mates stay theirs', () => {
  // The list belongs to b, while the file is shared with a. Whatever is saved from here may touch
  // b's entry alone.
  const ofPlayer = { type: FileType.Player, context: Hpt, entityId: '', userId: 'b' }
  const userIdsWithVisibility = [
    { userId: 'a', canSee: true },
    { userId: 'b', canSee: false },
  ]
  const shared = {
    ...stored,
    assignment: Assignment.AssignedToSpecificPlayers,
    userIds: ['a', 'b'],
    userIdsWithVisibility,
  }
  expect(editUnchanged(shared, ofPlayer).saved).toMatchObject({ userIdsWithVisibility })
  // Switching visibility on turns b from false to true. The entry of a is compared with the
  // original one, so a lost or altered team mate fails the test.
  const shown = convertUploadedDocumentToInput(shared, { name: 'New', usersVisibilityAsBool: true }, ofPlayer)
  expect(shown.userIdsWithVisibility).toEqual([userIdsWithVisibility[0], { userId: 'b', canSee: true }])

  // A file for all players has no entries per player, and saving it from one player's list must
  // not narrow it to that player: the assignment stays and the list remains empty.
  const forAll = { ...stored, assignment: Assignment.AssignedAndVisibleToAllPlayers, userIdsWithVisibility: [] }
  const { assignment } = forAll
  expect(editUnchanged(forAll, ofPlayer).saved).toMatchObject({ assignment, userIdsWithVisibility: [] })
})

test('players who are no longer associated lose sight of the file', () => {
  const data = { usersAssociation: ['a', 'b'], usersVisibility: ['b'], usersVisibilityAsBool: true }
  // Taking b out of the association also empties usersVisibility, which held b alone, and with
  // nobody left to see the file the overall switch falls to false.
  const changed = getExtraFormChangeReducer<FileExtraData>(data, 'usersAssociation', ['a'])
  expect(changed).toEqual({ usersAssociation: ['a'], usersVisibility: [], usersVisibilityAsBool: false })
  const fields = getDocumentEditionExtraDescriptor(training, changed, [{ userId: 'a', firstName: 'A', lastName: 'B' }])
  // A field that is hidden or absent shows up as false, so the list checks the order of the fields
  // as well as which are shown.
  expect(fields.map((field) => field && !field.hide && field.name)).toEqual([
    'automaticPlayersAssociation',
    false,
    'usersAssociation',
    'usersVisibility',
  ])
})

test.each([
  [
    { type: FileType.CalendarEvent, context: Hpt },
    { role: FileRole.Coach, visibility: 'owner' },
  ],
  [
    { type: FileType.Player, context: Hpt, userId: 'u' },
    { role: FileRole.Player, userIdsWithVisibility: [{ userId: 'u', canSee: false }] },
  ],
  [
    { type: FileType.Note, context: Scouting },
    { role: null, visibility: null, assignment: null, userIdsWithVisibility: [] },
  ],
])('a new file of %j is created with %j', (entity, expected) => {
  // All three cases get the same visibility, yet just the calendar event is expected to carry it
  // over. The player's file expresses sight per user instead, and the scouting note expects null.
  const extraData = { fileVisibility: 'owner' } as const
  expect(convertLocalFileToInput({ id: 'f1', name: 'plan.pdf', file, extraData }, entity)).toMatchObject(expected)
})

test('documents are sorted by title as people do, and newest first', () => {
  const documents = [
    { ...stored, id: '1', title: 'b', date: '2026-01-01' },
    { ...stored, id: '2', title: 'A', date: '2026-03-01' },
    { ...stored, id: '3', title: 'c', date: '2026-02-01' },
  ]
  // The same unsorted list serves both options, so neither expected order is simply the input
  // order 1, 2, 3.
  const getIds = (option: DocumentSortOption) => onSortDocuments(documents, option).map(({ id }) => id)
  expect(getIds(DocumentSortOption.Title)).toEqual(['2', '1', '3'])
  expect(getIds(DocumentSortOption.Date)).toEqual(['2', '3', '1'])
})

test('a pick takes what fits and names the rest', () => {
  const pick = (id: string, changes?: Partial<PickedFile>) => ({ ...file, id, name: id, ...changes })
  // The type of heic and the size of huge, one above 3 * 2^30, get them refused while there is
  // still room. The name c is refused for want of room alone.
  const picked = [
    pick('a'),
    pick('heic', { mimeType: 'image/heic' }),
    pick('huge', { size: 3 * 2 ** 30 + 1 }),
    pick('b'),
    pick('c'),
  ]
  const { files, refusedNames } = addPickedFiles([], picked, { room: 2, shownCount: 3 })
  // The order is shownCount plus the place within the pick, refused files included: a gets 3 + 0
  // and b gets 3 + 3. The gap does no harm, since orders are only compared.
  expect(files.map(({ id, order }) => [id, order])).toEqual([
    ['a', 3],
    ['b', 6],
  ])
  expect(refusedNames).toEqual(['heic', 'huge', 'c'])
})

test('files change places with their neighbours', () => {
  const files = [{ id: 'a' }, { id: 'b' }, { id: 'c' }]
  // None of the files has an order, so all count as 0 and the stable sort keeps them as listed: a
  // 0, b 1, c 2.
  const order = getOrderMap(files, [])
  const getIds = (...move: [string, 'left' | 'right']) =>
    applyOrder(files, moveFile(order, ...move)).map(({ id }) => id)
  expect(getIds('b', 'left')).toEqual(['b', 'a', 'c'])
  // There is no place -1 to the left of a, nor a place 3 to the right of c, so these moves leave
  // the order as it was.
  expect(getIds('a', 'left')).toEqual(['a', 'b', 'c'])
  expect(getIds('c', 'right')).toEqual(['a', 'b', 'c'])
})
