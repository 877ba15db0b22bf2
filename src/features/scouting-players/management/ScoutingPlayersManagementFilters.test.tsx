/*
 * Checks how the filter sheet treats choices that aren't confirmed yet. They must survive new
 * filters arriving while the sheet is open, and be forgotten once it closes. The sheet is drawn in
 * a browser with just the contexts it needs.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import {
  type PlayerStatusesValue,
  ScoutingPlayerStatusesContext,
} from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { noFilters, type PlayersManagementFilters } from './playersManagementFilters'
import { ScoutingPlayersManagementFilters } from './ScoutingPlayersManagementFilters'

const sdk = { locale: 'en-GB', sportId: 'football', featureAccess: defaultAppConfiguration } as SdkContextValue
/**
 * No status is on offer, so the "watch" used below has no option to show and must still come back
 * on validation.
 */
const statuses = {
  availableScoutingStatusesOptions: [],
  loadingMap: {},
  errorMap: {},
} as unknown as PlayerStatusesValue

const onFiltersChange = vi.fn()

/**
 * Drawn again with other arguments, it plays the parent that changes the filters or closes the
 * sheet.
 */
const draw = (filters: PlayersManagementFilters, isOpen = true) => (
  <SdkContext value={sdk}>
    <StoreProvider context={ScoutingPlayerStatusesContext} value={statuses}>
      <ScoutingPlayersManagementFilters
        isOpen={isOpen}
        onClose={() => undefined}
        filters={filters}
        onFiltersChange={onFiltersChange}
      />
    </StoreProvider>
  </SdkContext>
)

const chooseWomen = async () => {
  await page.getByRole('button', { name: 'Gender' }).click()
  await page.getByText('Female').click()
}
const validate = () => page.getByRole('button', { name: 'Validate' }).click()

// Women are chosen before the filters with "watch" arrive, so the first result needs both. The
// mock never feeds the result back, so after closing and reopening only the parent's filters
// remain, without the gender.
test('choices outlive late filters and end with the sheet; hidden statuses are sent back', async () => {
  const screen = await render(draw(noFilters))
  await chooseWomen()
  const filters = { ...noFilters, statuses: ['watch'] }
  await screen.rerender(draw(filters))
  await validate()
  expect(onFiltersChange).toHaveBeenLastCalledWith({ ...filters, gender: 'F' })

  await screen.rerender(draw(filters, false))
  await screen.rerender(draw(filters))
  await validate()
  expect(onFiltersChange).toHaveBeenLastCalledWith(filters)
})
