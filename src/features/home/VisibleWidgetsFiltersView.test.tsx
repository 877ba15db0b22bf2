/*
 * Runs the widget sheet in a real browser page and follows one user through a refused and then an
 * accepted choice.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { VisibleWidgetsFiltersView } from './VisibleWidgetsFiltersView'

// The queries below look for English labels.
initTranslator('en-GB')

const allTypes = Object.values(DashboardWidgetType)

test('more than five widgets are refused, and what was moved and ticked stays to be corrected', async () => {
  const onWidgetsChange = vi.fn()
  // Five is the most that is allowed, so one more tick is too many.
  const shown = allTypes.slice(0, 5).map((id, order) => ({ id, order }))
  // Holds the open state as the real parent does, so that onClose really takes the sheet away.
  const Owner = () => {
    const [isOpen, setIsOpen] = useState(true)
    return (
      <VisibleWidgetsFiltersView
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        widgets={shown}
        accessibleWidgets={[...allTypes]}
        onWidgetsChange={onWidgetsChange}
      />
    )
  }
  await render(<Owner />)
  const validate = page.getByRole('button', { name: 'Validate' })
  await page
    .getByRole('button', { name: /Move up/ })
    .first()
    .click()
  await page.getByRole('checkbox', { name: 'Game list' }).click()
  await validate.click()
  await expect.element(page.getByText('Maximum 5 widgets')).toBeVisible()
  expect(onWidgetsChange).not.toHaveBeenCalled()

  // Unticking one brings six back to five. The earlier move and tick aren't repeated: they must
  // have outlived the refusal.
  await page.getByRole('checkbox', { name: 'Last documents' }).click()
  await validate.click()
  const chosen = onWidgetsChange.mock.calls[0][0] as { id: string; hide: boolean }[]
  // Hidden widgets are passed on too, so they are filtered out before the order is compared.
  expect(chosen.filter(({ hide }) => !hide).map(({ id }) => id)).toEqual([
    'session_template',
    'snapshots',
    'team_players_status',
    'scouting_entity_fixtures',
    'today_events',
  ])
  await expect.element(validate).not.toBeInTheDocument()
})
