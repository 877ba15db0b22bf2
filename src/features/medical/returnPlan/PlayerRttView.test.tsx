/*
 * Checks that PlayerRttView tells a failed week from an empty one. The same view is rendered with
 * and then without hasFailed, over the same empty planning, so the flag alone makes the
 * difference.
 */
import dayjs from 'dayjs'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { MedicalContext } from '#/club/medical/MedicalContext'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { MedicalPlayerContext } from '../player/MedicalPlayerContext'
import { PlayerRttView } from './PlayerRttView'

/**
 * One category is enough: its name shows whether the boxes are drawn.
 */
const medical = { activeAccountRehabCategories: [{ id: 'gym', name: 'Gym' }], medicalDataMap: {} }

test('a week that couldn’t be loaded doesn’t look like one without a plan', async () => {
  // Stands in for every callback, so a single call also proves that the click set off none of the
  // others.
  const onRetry = vi.fn()
  const show = (hasFailed: boolean) => (
    <SdkContext value={{} as never}>
      <StoreProvider context={MedicalContext} value={medical as never}>
        <StoreProvider context={MedicalPlayerContext} value={{ allSeasonsInjuries: [] } as never}>
          <PlayerRttView
            userId="u"
            currentDate={dayjs()}
            rttPlanning={{}}
            isLoading={false}
            hasFailed={hasFailed}
            onRetry={onRetry}
            onRefresh={onRetry}
            onCurrentDateChange={onRetry}
            onNavigateToRttEditor={onRetry}
          />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>
  )
  const screen = await render(show(true))
  await screen.getByRole('button', { name: 'Retry' }).click()
  expect(onRetry).toHaveBeenCalledOnce()
  // The category is there in the context, yet its box must stay away, as it would look like a day
  // with nothing planned.
  await expect.element(screen.getByText('Gym')).not.toBeInTheDocument()
  // With the failure gone, the same empty planning has to show its category.
  await screen.rerender(show(false))
  await expect.element(screen.getByText('Gym')).toBeVisible()
})
