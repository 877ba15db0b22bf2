/*
 * Runs the store of the wizard without a screen, against a client whose requests wait until a test
 * answers or refuses them. That lets a test choose what happens between a request and its answer:
 * another template, a second press or an unmount. A test opens the wizard, calls its actions,
 * answers the requests in the order the store sends them, then reads the state or counts the
 * requests.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { PerfDashboardMode, DashboardSnapshotEntityType as Types } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { CreateSnapshotconfig, type CreateSnapshotProps, LAST_USED_DASHBOARDS_PREFERENCE } from './createSnapshotStore'

vi.mock('#/platform/timeZone', () => ({ getPhoneTimezone: () => 'UTC' }))

const { dao, sent } = createTestClient()
const session = { dao, accountSubscriptionId: 'A', locale: 'en-GB' }
const training = { id: 't', type: Types.Training, label: 'Press' }
const onLeave = vi.fn()
const onSetReloadValue = vi.fn()

/**
 * Mounts a new store for a training. Tests read through read(), which fetches the current state
 * each time, as a state kept from earlier would not show later changes.
 */
const open = () => {
  const wizard = createStore(CreateSnapshotconfig, {
    ...session,
    mainLinkedEntity: training,
    otherLinkedEntities: [],
    onLazyGetAccountGenericStatuses: async () => undefined,
    onSetReloadValue,
    onLeave,
  } as unknown as CreateSnapshotProps)
  wizard.mount()
  return { ...wizard.actions, leave: wizard.unmount, read: () => wizard.getView().state }
}
/**
 * A timer runs after the promise callbacks that are already queued, so the store gets as far as it
 * can without another answer.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const findLast = (part: string) => sent.findLast(({ request }) => request.includes(part))
/**
 * Waits first, so that the store has sent the request, and afterwards, so that the answer has
 * taken effect. If no request matches, nothing is answered.
 */
const answer = async (part: string, value: unknown) => {
  await settle()
  findLast(part)?.answer(value)
  await settle()
}
/**
 * Ana has a speed and a load, Léo only a load of 0. Whether Léo has data therefore depends on
 * whether the load counts as computed.
 */
const results = { speed: { ana: { sessionValue: 31 } }, load: { ana: { sessionValue: 1 }, leo: { sessionValue: 0 } } }
const data = {
  allPlayers: [
    { userId: 'leo', firstName: 'Léo', lastName: 'Reyes' },
    { userId: 'ana', firstName: 'Ana', lastName: 'Okafor' },
  ],
  snapshotData: { results },
}
const dataSources = { speed: { id: 'speed', indicatorId: 'i' }, load: { id: 'load', indicatorId: 'computed' } }
const ui = { widgets: [{ dataSets: [{ dataSourceId: 'speed' }, { dataSourceId: 'load' }] }], dataSources }
/** Of the template that was asked for last. */
const answerAll = async (id: string) => {
  // The order is that of the store: the indicators are known from the template, and figures are
  // asked for once both are in.
  await answer(`/dashboard/${id}`, { id, type: 'snapshot', ui: JSON.stringify(ui) })
  await answer('search-indicators', { indicatorCategories: [{ id: 'computed', source: 'computed' }] })
  await answer('compute', data)
}
const count = (part: string) => sent.filter(({ request }) => request.includes(part)).length

// The list of requests is shared by all tests, so it is emptied in place, or the counts would
// include those of earlier tests.
beforeEach(() => {
  sent.length = 0
  vi.clearAllMocks()
  userPreferences.init()
})

// Template "b" is chosen while "a" is still loading. The answers for "a" change nothing and lead
// to no compute request, so the single one counted at the end belongs to "b". Choosing "b" again
// keeps its data.
test('the answer for a template that is no longer chosen is not shown as the data of another', async () => {
  const { onFormChange, onGetDashboardSnapshotData, read } = open()
  onFormChange('dashboardId', 'a')
  onGetDashboardSnapshotData(true)
  await settle()
  onFormChange('dashboardId', 'b')
  await answerAll('a')
  expect(read()).toMatchObject({ dashboardSnaphotData: null, visibleUsersMap: {} })
  onGetDashboardSnapshotData(true)
  await answerAll('b')
  expect(read()).toMatchObject({ loadedDataDashboardId: 'b', visibleUsersMap: { ana: true, leo: false } })
  onFormChange('dashboardId', 'b')
  onGetDashboardSnapshotData(true)
  await settle()
  expect(count('compute')).toBe(1)
})

// Three calls need the same figures: two loads and onDone. One compute request serves them all,
// and one report is saved. No indicator is computed here, so Léo's load of 0 counts as data and he
// is chosen too.
test('whoever goes back and forth while the figures are worked out waits for the same answer', async () => {
  const { onFormChange, onGetDashboardSnapshotData, onDone, read } = open()
  onFormChange('dashboardId', 'a')
  onGetDashboardSnapshotData(true)
  await answer('/dashboard/a', { id: 'a', type: 'snapshot', ui: JSON.stringify(ui) })
  await answer('search-indicators', { indicatorCategories: [] })
  onGetDashboardSnapshotData(true)
  onDone()
  await answer('compute', data)
  expect(count('compute')).toBe(1)
  expect(read().visibleUsersMap).toEqual({ ana: true, leo: true })
  expect(count('/snapshots')).toBe(1)
})

test('who is chosen follows the switch, and "all" means those whom the search shows', async () => {
  const { onFormChange, onGetDashboardSnapshotData, onToggleAllVisibleUsers, onSearchChange, read } = open()
  onFormChange('dashboardId', 'a')
  onGetDashboardSnapshotData()
  await answerAll('a')
  expect(read().filteredPlayers.map(({ userId }) => userId)).toEqual(['ana'])
  onFormChange('excludeNoDataPlayer', false)
  expect(read().visibleUsersMap).toEqual({ ana: true, leo: true })
  // The search has no accent and puts the last name first, yet finds Léo Reyes.
  onSearchChange('reyes leo')
  onToggleAllVisibleUsers()
  // Léo is the only one shown and is chosen, so the toggle leaves him out. Ana drops out of the
  // map because the search hides her.
  expect(read().visibleUsersMap).toEqual({ leo: false })
  onToggleAllVisibleUsers()
  expect(read().visibleUsersMap).toEqual({ leo: true })
  expect(read().linkedEntities).toEqual([training, { id: 'leo', type: Types.Player, label: 'Reyes Léo' }])
})

// The second onDone comes while the first is under way and does nothing. After the refusal the
// wizard stays open with its title and its figures, so the retry sends a second save but no second
// compute request. The template is remembered beside the one already stored for games.
test('a report can be tried again without new figures, and is made once', async () => {
  userPreferences.set(LAST_USED_DASHBOARDS_PREFERENCE, { game: 'g' })
  const { onFormChange, onDone, read } = open()
  onFormChange('dashboardId', 'a')
  const first = onDone()
  onDone()
  await answerAll('a')
  findLast('/snapshots')?.refuse()
  await first
  expect(onLeave).not.toHaveBeenCalled()
  expect(read().formData.title).toBe('Press')

  onDone()
  await answer('/snapshots', {})
  expect(onLeave).toHaveBeenCalledOnce()
  expect([count('compute'), count('/snapshots')]).toEqual([1, 2])
  expect(findLast('/snapshots')?.body).toMatchObject({ title: 'Okafor Ana - Press', links: [training, { id: 'ana' }] })
  expect(userPreferences.get(LAST_USED_DASHBOARDS_PREFERENCE)).toEqual({ game: 'g', training: 'a' })
})

// The reload value is set as part of the saving itself, so it is still set after the unmount,
// while onLeave is not called.
test('whoever leaves while a report is saved finds it in the lists', async () => {
  const { onFormChange, onDone, leave } = open()
  onFormChange('dashboardId', 'a')
  onDone()
  await answerAll('a')
  leave()
  await answer('/snapshots', {})
  expect(onSetReloadValue).toHaveBeenCalledWith('reloadSnapshotsView')
  expect(onLeave).not.toHaveBeenCalled()
})

// The longitudinal template is dropped and the others are sorted by label, so "b", labelled A,
// comes first. Going from an Hpt template to a Scouting one clears the status.
test('the template used last is chosen, and a status goes with the kind of report', async () => {
  userPreferences.set(LAST_USED_DASHBOARDS_PREFERENCE, { training: 'b' })
  const { onGetDashboardTemplates, onFormChange, read } = open()
  onGetDashboardTemplates()
  await answer('list/light?context=training', [
    { id: 'a', label: 'B', type: 'snapshot', mode: PerfDashboardMode.Scouting },
    { id: 'b', label: 'A', type: 'snapshot', mode: PerfDashboardMode.Hpt },
    { id: 'c', label: 'C', type: 'longitudinal' },
  ])
  expect(read().dashboardTemplates.map(({ id }) => id)).toEqual(['b', 'a'])
  expect(read().formData.dashboardId).toBe('b')
  onFormChange('statusId', 'validated')
  onFormChange('dashboardId', 'a')
  expect(read()).toMatchObject({ isScouting: true, formData: { statusId: null } })
})
