/*
 * Tests the filtering of licensees as a plain function and the wizard's store against a test
 * client. The client records requests in sent, and each test answers or refuses them by hand, so
 * the order of requests is part of what is checked. The store is mounted without a component, and
 * its actions are called directly.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { createStore } from '#/store/engine'
import { defaultLicenseeFilters, filterPlayersXRF, getPlayerTeamsMap, type LicenseeFilters } from './licensees'
import { actionsPlayerAddOfficialXRF, type LicenseesProps } from './licenseesStore'

const createLicensee = (id: string, lastName: string, rest: object = {}) => ({
  id,
  userId: null,
  firstName: 'José',
  lastName,
  gender: 'M',
  ...rest,
})
/**
 * Player 1 has a team and shares the id of the first licensee below; the other two licensees have
 * no counterpart here.
 */
const players = [{ playerId: '1', teams: [{ teamId: 'first', teamName: 'First team' }] }] as TeamSeasonPlayer[]

const licensees = [
  createLicensee('1', 'Dupont', { birthDate: '1985-03-01' }),
  createLicensee('2', 'Meyer', { birthDate: '2005-03-01', gender: 'F' }),
  createLicensee('3', 'Costa'),
]
/**
 * The given filters are laid over the defaults, so an empty object still hides those with a team.
 * The search "dupont jose " matches because it is trimmed and folded, then looked for in the first
 * name, last name and first name again: "jose dupont jose".
 */
const cases: [name: string, search: string, filters: Partial<LicenseeFilters>, ids: string[]][] = [
  ['nobody with a team', '', {}, ['2', '3']],
  ['everybody', '', { noTeamAssigned: false }, ['1', '2', '3']],
  ['the last name first, without accents', 'dupont jose ', { noTeamAssigned: false }, ['1']],
  ['the first name first', 'JOSÉ dup', { noTeamAssigned: false }, ['1']],
  ['a gender', '', { gender: 'F' }, ['2']],
  ['a decade, in which nobody without a birth date was born', '', { noTeamAssigned: false, searchYear: '198' }, ['1']],
]
test.each(cases)('licensees: %s', (_name, search, filters, ids) => {
  const found = filterPlayersXRF(licensees, getPlayerTeamsMap(players), search, {
    ...defaultLicenseeFilters,
    ...filters,
  })
  expect(found.map(({ id }) => id)).toEqual(ids)
})

/**
 * A timer fires only after the pending promise callbacks have run, so the store has sent its next
 * request by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * Mounts a store with working defaults, which a test can override one by one.
 */
const open = (props: Partial<LicenseesProps> = {}) => {
  const { dao, sent } = createTestClient()
  const onNavigateDone = vi.fn()
  const onGetPlayers = vi.fn(async () => players)
  const store = createStore(actionsPlayerAddOfficialXRF, {
    dao,
    clubId: '10',
    accountSubscriptionId: 'A',
    seasonId: '25',
    locale: 'en-GB',
    players,
    onGetPlayers,
    onLazyGetPlayers: async () => players,
    onNavigateDone,
    ...props,
  })
  store.mount()
  return {
    ...store.actions,
    sent,
    onGetPlayers,
    onNavigateDone,
    unmount: store.unmount,
    // Fetches the view anew on each call, so a test doesn't look at an outdated state.
    read: () => store.getView().state,
  }
}
/**
 * Shapes a licensee like a row of the server's answer, with just the id and the names that this
 * test needs.
 */
const toRow = ({ id, lastName }: { id: string; lastName: string }) => ({
  footballPlayerId: id,
  player: { in_prenom: 'José', in_nom: lastName },
})

test('only those whom the team lacks are added, and a refusal keeps what was chosen', async () => {
  // The first request asks for the modules and the second for the licensees, which are requested
  // only once the modules are there. As a single module is answered, it is selected without
  // onModulesChange and turns up in the body below.
  const { onInit, onSwitchPlayer, onTeamIdChange, onPositionGroupChange, onSave, sent, ...store } = open()
  onInit()
  await settle()
  sent[0].answer(['player_statistics'])
  await settle()
  sent[1].answer(licensees.map(toRow))
  await settle()
  expect(store.read().playersXRF.map(({ lastName }) => lastName)).toEqual(['Costa', 'Dupont', 'Meyer'])

  // Licensee 1 is already in the team "first", so only 2 may appear in the request.
  for (const id of ['1', '2']) onSwitchPlayer(id)
  onPositionGroupChange('2', '4')
  onTeamIdChange('first')
  const refused = onSave()
  const modules = ['player_statistics']
  expect(sent[2].body).toEqual({ players: [{ id: '2', groupId: '4', modules }] })
  sent[2].refuse()
  await expect(refused).rejects.toThrow()
  expect(store.onNavigateDone).not.toHaveBeenCalled()

  // Nothing is entered again before this second attempt, so it can only work if the refusal left
  // the state alone.
  const saved = onSave()
  sent[3].answer(null)
  await saved
  expect(store.onNavigateDone).toHaveBeenCalledOnce()
})

test('players added after the user has left the wizard are in the list', async () => {
  const { onTeamIdChange, onSave, unmount, sent, onGetPlayers, onNavigateDone } = open()
  onTeamIdChange('first')
  // Not awaited, because the store is unmounted while the request is still open.
  onSave()
  unmount()
  // Takes the latest request, whatever the initial load may have sent before. The player list is
  // then fetched again although the wizard is gone, while the navigation is left out.
  sent.at(-1)?.answer(null)
  await expect.poll(() => onGetPlayers).toHaveBeenCalledOnce()
  expect(onNavigateDone).not.toHaveBeenCalled()
})

test('thirty can be chosen at once, however quickly', () => {
  const { onSwitchPlayer, read } = open()
  // Tries 31 ids, 0 to 30, without waiting in between, so each call has to see the state that the
  // one before left. The last is turned away; dropping 0 afterwards makes room for 30.
  for (let id = 0; id < 31; id += 1) onSwitchPlayer(String(id))
  expect(Object.keys(read().selectedPlayerIds)).toHaveLength(30)
  onSwitchPlayer('0')
  onSwitchPlayer('30')
  expect(read().selectedPlayerIds).toMatchObject({ 30: true })
})
