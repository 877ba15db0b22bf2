/*
 * Renders the about page with a mixed list of links and checks which rows appear and which of them
 * act as links.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { AboutView } from './AboutView'

test('shows what the remote list holds, but opens web pages only', async () => {
  const links = [
    { id: 'privacy', link: 'https://club.example/privacy' },
    { id: 'unheardOf', link: 'https://club.example/new' },
    { id: 'cgu' },
    { id: 'legalNotice', link: 'tel:+3312345' },
    {},
  ]
  const screen = await render(<AboutView links={links} supportEmail={null} supportUrl={null} />)
  const rows = screen.getByRole('link').elements()
  // Only web addresses get the link role, so two rows remain. An id without a translation shows
  // its address as title too, hence the doubled text. Leading non-word characters are cut off
  // before comparing.
  expect(rows.map(({ textContent }) => textContent?.replace(/^\W+/, ''))).toEqual([
    'Privacy policyhttps://club.example/privacy',
    'https://club.example/newhttps://club.example/new',
  ])
  await expect.element(screen.getByText('Terms of use')).toBeVisible()
  await expect.element(screen.getByText('Legal notice')).toBeVisible()
  await expect.element(screen.getByText('Support contact')).not.toBeInTheDocument()
})
