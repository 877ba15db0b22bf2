/*
 * Renders the fixture row in a real browser page and checks what can be pressed and what is shown
 * before, or without, a result. The tests share one fixture and one locator for the menu button,
 * whose name contains the label of the fixture.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { initTranslator } from '#/i18n/toolkit'
import { EventVideoType } from '#/model/enums'
import { FixtureRow } from './FixtureRow'

// The tests look for English texts, so the language is set before the first render.
initTranslator('en-GB')

/**
 * One score is a text and the other a number, as the row accepts both. The home score of "0" also
 * shows that a zero counts as a result.
 */
const fixture = {
  id: 'fixture',
  label: 'Reds - Blues',
  videoType: EventVideoType.Upcoming,
  homeTeam: { id: 'reds', name: 'Reds', score: '0' },
  awayTeam: { id: 'blues', name: 'Blues', score: 1 },
}
/**
 * A locator is resolved when it is used, so it can be made before a row is rendered.
 */
const menu = page.getByRole('button', { name: 'Actions, Reds - Blues' })

test('the score opens the game, and the menu offers no video that is still to come', async () => {
  const onPress = vi.fn()
  await render(<FixtureRow fixture={fixture} onPressFixtureAction={onPress} />)
  await page.getByText('0', { exact: true }).click()
  expect(onPress).toHaveBeenCalledWith('game', { fixtureId: 'fixture', label: 'Reds - Blues' })
  await menu.click()
  await expect.element(page.getByText('See detail')).toBeVisible()
  // The entry's text is there but no button has its name, so the video is listed without being
  // something to press.
  await expect.element(page.getByRole('button', { name: 'View game video' })).not.toBeInTheDocument()
  await expect.element(page.getByText('View game video')).toBeVisible()
})

test('a game that has not been played has no result', async () => {
  // Number("") is 0, so empty texts would turn into a 0 - 0 result if they were converted without
  // a check.
  const toCome = { score: '', penaltyScore: '' }
  await render(
    <FixtureRow
      fixture={{ ...fixture, homeTeam: { name: 'Reds', ...toCome }, awayTeam: { name: 'Blues', ...toCome } }}
    />,
  )
  await expect.element(page.getByText('-', { exact: true })).toBeVisible()
  await expect.element(page.getByText('0')).not.toBeInTheDocument()
})

test('a row without the game has neither press on the score nor an empty menu', async () => {
  const onPress = vi.fn()
  const { Game, Video } = ScoutingFixtureAction
  await render(<FixtureRow fixture={fixture} onPressFixtureAction={onPress} hiddenActions={[Game, Video]} />)
  // The score is still shown, but clicking it must not reach the handler.
  await page.getByText('0', { exact: true }).click()
  expect(onPress).not.toHaveBeenCalled()
  await expect.element(menu).not.toBeInTheDocument()
})
