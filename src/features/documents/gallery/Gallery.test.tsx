/*
 * Runs the gallery in a real browser, because scrolling and what is in view can't be judged
 * without a layout. It goes both ways: from a thumbnail to its page, and from a scrolled page back
 * to its thumbnail.
 */
import { View } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { SdkContext } from '#/session/SdkContext'
import { Gallery } from './Gallery'

const file = (label: string) => ({ label, mimeType: 'application/pdf', url: `https://files.example/${label}` })
const brokenPicture = { label: 'Team', mimeType: 'image/png', url: 'data:image/png;base64,AAAA' }
const visuals = [brokenPicture, file('Plan'), file('Menu'), file('Rules'), file('Map')]

test('a thumbnail leads to its page, however far, and a page that is swiped to marks its thumbnail', async () => {
  const screen = await render(
    <SdkContext value={{ dao: new APIClient('https://club.example', []) } as never}>
      <View style={{ height: 600 }}>
        <Gallery visuals={visuals} initialIndex={1} onClose={() => undefined} />
      </View>
    </SdkContext>,
  )
  const getThumbnail = (name: string) => screen.getByRole('button', { name })
  await expect.element(screen.getByText('Plan')).toBeInViewport()
  // From index 1 to 4 is more than one page, which takes the jump without animation.
  await getThumbnail('Map').click()
  await expect.element(screen.getByText('Map')).toBeInViewport()
  // Scrolls the page itself, with no thumbnail involved. Rules is next to Map and therefore
  // already drawn.
  screen.getByText('Rules').element().scrollIntoView()
  await expect.element(getThumbnail('Rules')).toHaveAttribute('aria-pressed', 'true')
  await getThumbnail('Team').click()
  await expect.element(screen.getByRole('img', { name: 'Team' })).toBeInViewport()
})
