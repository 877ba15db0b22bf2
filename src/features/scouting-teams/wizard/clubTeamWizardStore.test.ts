/*
 * Runs the wizard's store without a screen, against a test client whose requests are answered or
 * refused by hand. open mounts the store, lets the first loads finish and returns the actions, the
 * signals and the list of sent requests. The tests then cover creating a club, adding a team to a
 * picked club, and editing either one while the back end has changed.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { Club } from '#/api/services/clubDatabase'
import { createStore } from '#/store/engine'
import { clubTeamWizardConfig } from './clubTeamWizardStore'
import type { ClubTeamWizardInputs } from './ScoutingClubTeamWizardContext'

const clubs = '/game/account-subscriptions/a/clubs'
/**
 * A timer without delay fires after the pending promise callbacks, so the awaits inside the store
 * have moved on by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const countries = ['IE', 'FR'].map((code) => ({ code, kvCountryCode: code, name: code }))
const team = {
  name: 'Reserves',
  competitionType: 'club',
  ageCategory: 'pro',
  gender: 'M',
  sportId: 'football',
} as const
const pier: Club = { id: 'c', name: 'Pier', logo: 'https://club/logo.png?size=4', countryCode: 'IE', teams: [] }

const open = async (inputs: Partial<ClubTeamWizardInputs>, club?: Club) => {
  const { dao, sent } = createTestClient()
  const signals = {
    onSetCreatedTeamOrClubDatabase: vi.fn(),
    onSetReloadAccountClubs: vi.fn(),
    onSetReloadScoutingTeamId: vi.fn(),
  }
  const store = createStore(clubTeamWizardConfig, {
    ...inputs,
    ...signals,
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football',
    onLazyGetCountries: async () => countries,
    onNavigateToSearch: () => undefined,
  })
  store.mount()
  store.runDeferred()
  await settle()
  // Without a club id the first load sends nothing and there is nothing to shift; otherwise this
  // takes the club's request out, leaving sent empty for the test.
  sent.shift()?.answer(club)
  await settle()
  const { actions } = store
  const enterTeam = (position = 0) => {
    // The id is generated by the store, so it is looked up by position; 0 is the newest team.
    const { id } = store.getView().state.teams[position]
    for (const [field, value] of Object.entries(team)) actions.onTeamFormChange(id, field, value)
  }
  return { ...signals, ...actions, sent, enterTeam, getState: () => store.getView().state }
}

test('a new club is saved with its team, and handed to the screen that asked', async () => {
  const wizard = await open({ forceOneTeam: true, preSelectedCountryCode: 'IE' })
  wizard.enterTeam()
  wizard.onClubFormChange('name', 'Pier')
  const failing = wizard.onDone()
  wizard.sent[0].refuse()
  await expect(failing).rejects.toThrow()
  expect(wizard.onSetCreatedTeamOrClubDatabase).not.toHaveBeenCalled()

  // The refused request stays in sent, so the second attempt is at index 1; the form has kept what
  // was entered.
  const saving = wizard.onDone()
  expect(wizard.sent[1]).toMatchObject({
    request: `POST ${clubs}`,
    body: { name: 'Pier', countryCode: 'IE', logo: { attachment: null }, teams: [team] },
  })
  wizard.sent[1].answer({ ...pier, teams: [{ ...team, id: 't' }] })
  expect(await saving).toMatchObject({ type: 'club', clubId: 'c', teamIds: ['t'], logoUrl: pier.logo })
  expect(wizard.onSetCreatedTeamOrClubDatabase).toHaveBeenCalledOnce()
})

test('a picked club takes the newest team alone', async () => {
  const wizard = await open({})
  for (let count = 0; count < 11; count += 1) wizard.onAddTeam()
  expect(wizard.getState().teams).toHaveLength(10)
  wizard.enterTeam()
  // The club comes along with its id, so no load is sent and the team's request is the first.
  wizard.onSetSelectedClub('c', pier)
  const saving = wizard.onDone()
  expect(wizard.sent).toMatchObject([{ request: `POST ${clubs}/c/teams`, body: team }])
  wizard.sent[0].answer({ ...team, id: 't' })
  expect(await saving).toMatchObject({ type: 'team', clubId: null, teamIds: ['t'], logoUrl: pier.logo })
  // Letting go of the club doesn't bring back the nine dropped teams.
  wizard.onSetSelectedClub(null, null)
  expect(wizard.getState().teams).toMatchObject([team])
})

test('a club and a team of it are edited in place, without taking back what others have changed', async () => {
  const club = { ...pier, teams: ['t', 'u'].map((id) => ({ ...team, id })) }
  const answerPresent = async ({ sent }: Awaited<ReturnType<typeof open>>, present: Club) => {
    sent.shift()?.answer(present)
    await settle()
  }
  const teamWizard = await open({ forceOneTeam: true, editTeamId: 'u', preSelectedClubId: 'c' }, club)
  teamWizard.onTeamFormChange('u', 'name', 'Second team')
  const saving = teamWizard.onDone()
  // Gender was M when opened and still is in the entry, but is F at the back end, so F is sent;
  // the name was changed in the wizard, so the new one is sent.
  await answerPresent(teamWizard, { ...club, teams: [{ ...team, id: 'u', gender: 'F' }] })
  const body = { ...team, gender: 'F', name: 'Second team' }
  expect(teamWizard.sent).toMatchObject([{ request: `PUT ${clubs}/c/teams/u`, body }])
  teamWizard.sent[0].answer({ ...team, id: 'u' })
  await saving
  expect(teamWizard.onSetReloadScoutingTeamId).toHaveBeenCalledWith('u')
  expect(teamWizard.onSetCreatedTeamOrClubDatabase).not.toHaveBeenCalled()

  const clubWizard = await open({ editClubId: 'c' }, club)
  clubWizard.onClubFormChange('name', 'Pier Town')
  clubWizard.onDone()
  // The team added meanwhile must be in the body though the wizard never loaded it, and the logo
  // goes back as an address without its query.
  const teams = [...club.teams, { ...team, id: 'new' }]
  await answerPresent(clubWizard, { ...club, teams })
  expect(clubWizard.sent[0]).toMatchObject({
    request: `PUT ${clubs}/c`,
    body: { name: 'Pier Town', logo: { attachmentUrl: 'https://club/logo.png' }, teams },
  })
})
