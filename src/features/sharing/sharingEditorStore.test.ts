import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { getSharingSections, loadSharingEntities, type SharingEntity } from '#/club/sharing/sharingEntities'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { configSharingEditor, getSharingMode, type SharingEditorProps } from './sharingEditorStore'

const settle = () => new Promise((resolve) => setTimeout(resolve))
const withScouting = { ...defaultAppConfiguration, feature: { ...defaultAppConfiguration.feature, scouting: true } }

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
  sent[0].answer([
    { userId: 'z', lastName: 'Zola', firstName: '', type: 'player' },
    { userId: 'me', lastName: 'Moi', firstName: '', type: 'staff' },
    { userId: 'e', lastName: 'Éric', firstName: '', type: 'staff' },
  ])
  sent[1].answer({ groups: [{ id: 'g', name: 'Group' }] })
  const entities = await loading
  expect(entities.map(({ label }) => label)).toEqual(['Éric', 'Zola', 'Group'])
  const sections = (search: string) => getSharingSections(entities, search).map(({ title }) => title)
  expect([sections(''), sections(' ERIC'), sections('nobody')]).toEqual([['users', 'players', 'groups'], ['users'], []])
})

test('only those who can still be chosen are saved, and a failure keeps the screen open', async () => {
  const entities: SharingEntity[] = [
    { type: 'user', id: 'known', label: 'Known' },
    { type: 'group', id: 'g', label: 'Group' },
  ]
  const onUpdateFolderSharing = vi.fn().mockRejectedValueOnce(new Error('503')).mockResolvedValue({})
  const onDone = vi.fn()
  const store = createStore(configSharingEditor, {
    entityId: 'f',
    entityType: 'shortlist-folder',
    preSelectedUserIds: { known: 'editor', gone: 'viewer' },
    preSelectedGroupIds: { g: 'viewer' },
    featureAccess: defaultAppConfiguration,
    onLazyGetAllSharingEntities: async () => entities,
    onUpdateFolderSharing,
    onDone,
  } as unknown as SharingEditorProps)
  store.mount()
  await store.actions.onInit()
  store.actions.onSetGroupRole('g', null)
  await store.actions.onUpdateSharing()
  expect(onDone).not.toHaveBeenCalled()
  await store.actions.onUpdateSharing()
  await settle()
  const share = { users: [{ userId: 'known', role: 'editor' }], groups: [] }
  expect(onUpdateFolderSharing).toHaveBeenLastCalledWith('f', { share })
  expect(onDone).toHaveBeenCalledOnce()
})
