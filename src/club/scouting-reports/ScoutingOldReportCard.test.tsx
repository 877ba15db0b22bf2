/*
 * Renders the card in a real browser and checks which of its parts can be pressed and what each
 * press hands on. The handlers are mocks, so nothing is downloaded or opened.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { ScoutingOldReportCard } from './ScoutingOldReportCard'
import type { LegacyReport } from './scoutingOldReportsStore'

initTranslator('en-GB')

const report: LegacyReport = {
  id: 'lr-1',
  type: 'player',
  name: 'Adam at Riverside',
  groupingId: 'g-1',
  player: { id: 'u-1', firstName: 'Adam', lastName: 'Archer' },
  pdfUrl: 'https://club.example/1.pdf',
  xmlUrl: 'https://club.example/1.xml',
}

/**
 * Draws the base report with some fields changed and resolves to the mocks once the card is there.
 * No onNavigateToFixture is passed.
 */
const draw = (changes: Partial<LegacyReport> = {}, isXMLDisabled = false) => {
  const actions = { onDownloadXML: vi.fn(), onShowPDF: vi.fn(), onNavigateToPlayer: vi.fn() }
  const card = <ScoutingOldReportCard {...actions} report={{ ...report, ...changes }} isXMLDisabled={isXMLDisabled} />
  return render(card).then(() => actions)
}

test('a card opens its file and its player, and offers no game where nothing opens one', async () => {
  const { onShowPDF, onNavigateToPlayer } = await draw()
  await page.getByText('Adam at Riverside').click()
  await page.getByRole('button', { name: 'PDF' }).click()
  // Two equal calls: one from the press on the title, one from the PDF chip.
  expect(onShowPDF.mock.calls).toEqual(Array(2).fill([report.pdfUrl, report.name]))
  await page.getByRole('button', { name: 'Player' }).click()
  expect(onNavigateToPlayer).toHaveBeenCalledWith('u-1', 'Archer Adam')
  // The report has a groupingId, but the chip also needs a handler.
  expect(page.getByRole('button', { name: 'Event' }).query()).toBeNull()
})

// The second case keeps its xmlUrl, so there the XML chip is disabled by isXMLDisabled alone.
test.each([
  ['without files', { pdfUrl: null, xmlUrl: null }, false],
  ['while another file is on its way', { pdfUrl: null }, true],
])('%s there is nothing to open', async (_case, changes, isXMLDisabled) => {
  const { onShowPDF } = await draw(changes, isXMLDisabled)
  await expect.element(page.getByRole('button', { name: 'XML' })).toBeDisabled()
  await page.getByText('Adam at Riverside').click()
  expect(page.getByRole('button', { name: 'PDF' }).query()).toBeNull()
  expect(onShowPDF).not.toHaveBeenCalled()
})
