/*
 * Replays a double tap on the menu settings with the real menu rules and a small stateful parent.
 * Once the first tap has moved Dashboard out of the bar, the next tab slides up under the pointer,
 * and the second tap must not remove that one.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { getMenuConfiguration } from '#/club/menu/getMenuConfiguration'
import { initTranslator } from '#/i18n/toolkit'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { holdClock } from '#/testClock'
import { MenuConfigurationView } from './MenuConfiguration'

initTranslator('en-GB')

const featureAccess = {
  ...defaultAppConfiguration,
  feature: { ...defaultAppConfiguration.feature, dashboard: true, effectif: true },
}

/**
 * Feeds each change back as the next configuration, because the view keeps none itself; without
 * this the list would not move between the taps.
 */
const Settings = () => {
  const [menu, setMenu] = useState(() => getMenuConfiguration(featureAccess, 'football', false))
  return <MenuConfigurationView config={menu} onConfigChange={setMenu} onResetSortConfiguration={() => undefined} />
}

test('the second of two quick taps does not take the next tab out of the bar, too', async () => {
  await render(<Settings />)
  holdClock()
  await userEvent.dblClick(page.getByRole('button', { name: 'Remove Dashboard' }))
  await expect.element(page.getByRole('button', { name: 'Add Dashboard' })).toBeVisible()
  // Calendar is the neighbour at risk: it still offers Remove, so it has stayed in the bar.
  await expect.element(page.getByRole('button', { name: 'Remove Calendar' })).toBeVisible()
})
