/*
 * Tests who can be offered for sharing and how a save treats changes made elsewhere. The test
 * client records requests in `sent` and leaves them open until they are answered by hand, so each
 * test decides what the server says and when. The last test drives the real store through loading,
 * editing, a failed save and a second attempt.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { getSharingSections, loadSharingEntities, type SharingEntity } from '#/club/sharing/sharingEntities'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { configSharingEditor, getSharingMode, type SharingEditorProps } from './sharingEditorStore'

/**
 * A timer fires after the promise callbacks already waiting, so a request that follows some awaits
 * has been sent by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const withScouting = { ...defaultAppConfiguration, feature: { ...defaultAppConfiguration.feature, scouting: true } }

// Scouting widens the choice for a coach only: the player in the last row has it and still gets
// `hpt`.
test.each([
  ['note', 'coach', false, 'scouting'],
  ['snapshot-hpt', 'scout', false, 'scouting'],
  ['snapshot-hpt', 'coach', true, 'all'],
  ['snapshot-hpt', 'coach', false, 'hpt'],
  ['snapshot-scouting', 'player', true, 'hpt'],
] as const)('a %s of a %s, with scouting %s, is shared with %s', (entityType, user, hasScouting, mode) => {
  expect(getSharingMode(entityType, user, hasScouting ? withScouting : defaultAppConfiguration)).toBe(mode)
})

test('nobody shares with himself, and people come before groups', async () => {
  const { dao, sent } = createTestClient()
  const translateUser = (lastName: string) => lastName
  const loading = loadSharingEntities('all', { dao, accountSubscriptionId: 'a', connectedUserId: 'me', translateUser })
  // Both requests are out before either is answered: users first, groups second.
  sent[0].answer([
    { userId: 'z', lastName: 'Zola', firstName: '', type: 'player' },
    { userId: 'me', lastName: 'Moi', firstName: '', type: 'staff' },
    { userId: 'e', lastName: 'Éric', firstName: '', type: 'staff' },
  ])
  sent[1].answer({ groups: [{ id: 'g', name: 'Group' }] })
  const entities = await loading
  // Éric comes before Zola although he was answered last, and his accent doesn't push him behind
  // the Z.
  expect(entities.map(({ label }) => label)).toEqual(['Éric', 'Zola', 'Group'])
  const sections = (search: string) => getSharingSections(entities, search).map(({ title }) => title)
  // The search ignores the leading space, case and accents, so ` ERIC` finds Éric. Sections
  // without a match are left out.
  expect([sections(''), sections(' ERIC'), sections('nobody')]).toEqual([['users', 'players', 'groups'], ['users'], []])
})

/**
 * Those who can be chosen. `gone`, used below, is missing here on purpose.
 */
const entities: SharingEntity[] = ['ana', 'leo', 'mia'].map((id) => ({ type: 'user', id, label: id }))
entities.push({ type: 'group', id: 'staff', label: 'Staff' })

/**
 * Answers in the form of the folder request: one folder `f`, with the given users and with each
 * group as a viewer.
 */
const folder = (users: Record<string, string>, ...groups: string[]) => ({
  folders: [
    {
      id: 'f',
      sharing: {
        users: Object.entries(users).map(([id, role]) => ({ user: { id }, role })),
        groups: groups.map((id) => ({ group: { id, name: id }, role: 'viewer' })),
      },
    },
  ],
})

test('what colleagues shared or withdrew meanwhile stays, and a failure keeps the screen open', async () => {
  const { dao, sent } = createTestClient()
  // The first save fails and the second succeeds.
  const onUpdateFolderSharing = vi.fn().mockRejectedValueOnce(new Error('503')).mockResolvedValue({})
  const onDone = vi.fn()
  const store = createStore(configSharingEditor, {
    dao,
    accountSubscriptionId: 'a',
    entityId: 'f',
    entityType: 'shortlist-folder',
    featureAccess: defaultAppConfiguration,
    onLazyGetAllSharingEntities: async () => entities,
    onUpdateFolderSharing,
    onDone,
  } as unknown as SharingEditorProps)
  // The call has to be started before its request can be answered, hence the unawaited promise as
  // an argument. The latest request is answered, then the call is awaited to its end.
  const answer = async (call: Promise<unknown>, sharing: object) => {
    await settle()
    sent.at(-1)?.answer(sharing)
    await call
  }
  const { onInit, onSetUserRole, onUpdateSharing } = store.actions
  await answer(onInit(), folder({ ana: 'editor', leo: 'viewer', gone: 'viewer' }))
  // `gone` is dropped because no entity has that id.
  expect(store.getView().state.selectedUserIds).toEqual({ ana: 'editor', leo: 'viewer' })
  onSetUserRole('mia', 'viewer')
  onSetUserRole('ana', null)
  // Meanwhile a colleague has withdrawn leo and added the group `staff`; ana is still an editor
  // there.
  const present = folder({ ana: 'editor', gone: 'viewer' }, 'staff')
  await answer(onUpdateSharing(), present)
  expect(onDone).not.toHaveBeenCalled()
  await answer(onUpdateSharing(), present)
  // Opened with ana and leo, edited to leo and mia, found with ana and staff: ana goes by the
  // edit, leo stays withdrawn, mia and staff are kept. The failed attempt has lost none of the
  // edits.
  const share = { users: [{ userId: 'mia', role: 'viewer' }], groups: [{ groupId: 'staff', role: 'viewer' }] }
  expect(onUpdateFolderSharing).toHaveBeenLastCalledWith('f', { share })
  expect(onDone).toHaveBeenCalledOnce()
})
