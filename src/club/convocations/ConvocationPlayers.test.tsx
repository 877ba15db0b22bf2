/*
 * Runs the selection of players in a real browser, inside a wizard and with the local stores at
 * work. A small owner component keeps the selection, so the tests see the full round: ticks in the
 * sheet, confirmation, the new list and the wizard's last step. The account and form types are
 * stubs.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { AccountContext, type AccountValue } from '#/club/account/AccountContext'
import { FormTypesContext, type FormTypesValue } from '#/club/players/FormTypesContext'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { Wizard } from '#/forms/Wizard'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { holdClock } from '#/testClock'
import { ConvocationPlayers } from './ConvocationPlayers'
import type { SelectedPlayerMap } from './convocationFilterRules'

// The tests look up elements by their English texts, so this has to run before anything is
// rendered.
initTranslator('en-GB')

const player = (lastName: string, ...teamIds: string[]): TeamSeasonPlayer => ({
  playerId: `p-${lastName}`,
  userId: `u-${lastName}`,
  firstName: 'Kim',
  lastName,
  teams: teamIds.map((teamId) => ({ teamId })),
})
/**
 * Compared by character code, "Éclair" would come after "Zidane"; the tests expect it before.
 * Adams belongs to another team and so is missing from what the sheet shows for "first".
 */
const players = [player('Zidane', 'first'), player('Éclair', 'first'), player('Adams', 'youth')]

const account = {
  accountFilters: { status: [], teams: [], groups: [], positionGroups: [] },
  // Must return a promise, as the component chains a catch to it.
  onGetAccountFilters: async () => undefined,
  loadingMap: {},
  errorMap: {},
} as unknown as AccountValue

/**
 * Renders the wizard with its last panel active and returns the spy that receives the saved ids.
 */
const openWizard = async (selected: SelectedPlayerMap = {}, isEditing = false) => {
  const saved = vi.fn()
  const Planner = () => {
    // Plays the owner's part: a confirmed selection replaces the map, and a removal drops one key.
    const [map, setMap] = useState(selected)
    const panel = (
      <ConvocationPlayers
        hasFilter
        isEditing={isEditing}
        teamId="first"
        players={players}
        selectedPlayerMap={map}
        onSelectPlayers={(ids) => setMap(Object.fromEntries(ids.map((id) => [id, true])))}
        onRemovePlayer={(id) => setMap(({ [id]: _removed, ...others }) => others)}
      />
    )
    // Saves from the current map, so a step taken too early would save the old selection.
    return (
      <Wizard
        panels={[{ id: 'informations' }, { id: 'convocations', children: panel }]}
        defaultActivePanelId="convocations"
        onDone={() => saved(Object.keys(map))}
      />
    )
  }
  await render(
    <SdkContext
      value={{ sportId: 'football', isRefereeAccount: false, teamAccountSubscriptionMap: {}, acls: [] } as never}
    >
      <StoreProvider context={AccountContext} value={account}>
        <StoreProvider context={FormTypesContext} value={{ formTypesMap: {} } as FormTypesValue}>
          <View style={{ height: 844 }}>
            <Planner />
          </View>
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
  return saved
}

/**
 * Exact, since other names may contain the same word.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const box = (name: string) => page.getByRole('checkbox', { name })
const sheet = page.getByRole('dialog', { name: 'Manage convocation' })

test("a new event begins with the choice of the team's players, and its last step saves them", async () => {
  const saved = await openWizard()
  // Nothing was pressed: with an empty selection the sheet opens by itself.
  await expect.element(sheet.getByText('None selected - 2 available')).toBeVisible()
  expect(
    sheet
      .getByText(/Kim$/)
      .elements()
      .map((name) => name.textContent),
  ).toEqual(['Éclair Kim', 'Zidane Kim'])
  await box('Éclair Kim').click()
  // The clock is held before the tap, so the delay before the wizard moves passes only on demand.
  const pass = holdClock()
  // The second tap meets the wizard's own button below the sheet.
  await sheet.getByRole('button', { name: 'Done' }).dblClick()
  // As long as the delay between sending and moving on.
  pass(200)
  // One call with one list: the double tap saved once, and the step already knew of the new
  // player.
  expect(saved.mock.calls).toEqual([[['p-Éclair']]])
})

test('the second of two quick taps does not send the next player home, too', async () => {
  await openWizard({ 'p-Zidane': true, 'p-Éclair': true, 'p-Adams': true }, true)
  const pass = holdClock()
  // The first row is Adams. Once it is gone, the next player moves up under the pointer, where the
  // second tap lands.
  await userEvent.dblClick(page.getByRole('button', { name: /^Remove, / }).first())
  // Two of three remain, so one tap counted.
  await expect.element(page.getByText('2 selected')).toBeVisible()
  pass(500)
})

test('ticks count once they are confirmed, and everybody can be sent home at once', async () => {
  await openWizard({ 'p-Adams': true }, true)
  await expect.element(page.getByText('1 selected')).toBeVisible()
  // With players already selected, the sheet waits for the button.
  await expect.element(sheet).not.toBeInTheDocument()
  await button('Manage convocation').click()
  await box('Select All').click()
  // Closing without confirming drops the ticks, so Adams is still the one called up.
  await userEvent.keyboard('{Escape}')
  await expect.element(sheet).not.toBeInTheDocument()
  await expect.element(page.getByText('Adams Kim')).toBeVisible()
  await button('Manage convocation').click()
  // All whom the filters show, in place of those ticked before.
  await button('Validate').click()
  // Confirming replaced the selection: Adams, hidden by the filters, is gone, and the two visible
  // players are in.
  await expect.element(page.getByText('Éclair Kim')).toBeVisible()
  await expect.element(page.getByText('Adams Kim')).not.toBeInTheDocument()

  await button('Remove, Éclair Kim').click()
  await expect.element(page.getByText('1 selected')).toBeVisible()
  // The bin in the header, which asks before it removes everybody.
  await button('Delete').click()
  await button('Confirm').click()
  await expect.element(page.getByText('No player', { exact: true })).toBeVisible()
})
