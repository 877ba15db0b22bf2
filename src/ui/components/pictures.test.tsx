/*
 * Follows a picture from its address to the screen: how the address is put together, what is shown
 * when it can't be loaded, and what the gallery receives when it is pressed. Addresses are
 * compared as whole strings, so the order of their parameters matters too.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SdkContext } from '#/session/SdkContext'
import { convertUrlToVisualGallery } from './convertUrlToVisualGallery'
import { GalleryContextProvider } from './GalleryContextProvider'
import { Image } from './Image'
import { UserAvatar } from './UserAvatar'
import { type AvatarSourceOptions, useAvatarSource } from './useAvatarSource'

/**
 * Carries its own data, so it loads without a network.
 */
const dot = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

// Other parameters survive; when width was the only one, the question mark stays behind.
test.each([
  ['https://club.example/a?width=100&cache=1', 'https://club.example/a?cache=1'],
  ['https://club.example/a?width=100', 'https://club.example/a?'],
  ['https://club.example/a', 'https://club.example/a'],
])('the gallery shows %s in full size', (thumbnail, picture) => {
  expect(convertUrlToVisualGallery(thumbnail).url).toBe(picture)
})

test('a picture that fails is replaced, and the next address is tried', async () => {
  const onOpen = vi.fn()
  const onLoadEnd = vi.fn()
  const picture = (uri: string) => (
    <GalleryContextProvider onNavigateToGallery={onOpen}>
      <Image
        source={{ uri }}
        style={{ width: 40, height: 40 }}
        allowGalleryClick
        enabledLoading
        onLoadEnd={onLoadEnd}
        fallbackImage={<UserAvatar name="martin" />}
      />
    </GalleryContextProvider>
  )
  const screen = await render(picture('http://localhost:1/none.png'))
  await expect.element(screen.getByText('M')).toBeVisible()
  // A failed load also counts as an end of loading, and is reported once.
  expect(onLoadEnd).toHaveBeenCalledOnce()
  await screen.rerender(picture(dot))
  // The button becomes enabled only after the new source has loaded, so the earlier failure must
  // not stick to the component.
  const button = screen.getByRole('button')
  await expect.element(button).toBeEnabled()
  await button.click()
  expect(onOpen).toHaveBeenCalledWith([{ url: dot, mimeType: 'image/jpeg', label: '' }])
})

const sdk = {
  dao: { baseUri: 'https://club.example' },
  accountSubscriptionId: 'session',
  teamAccountSubscriptionMap: { t1: 'team' },
  acls: [],
  sessionId: 's1',
}
const service = 'https://club.example/images/account-subscriptions'

/**
 * A given address wins over the ids, and the user's id over the player's. A team in the map
 * replaces the session's subscription. The cache suffix joins the day and the session id; it is
 * left out when caching is disabled and for inline data, which has to stay unchanged.
 */
const addresses: [AvatarSourceOptions, boolean, string | null][] = [
  [{ userId: 'u', playerId: 'p' }, false, `${service}/session/users/u?width=100&cache=2026-03-04_s1`],
  [{ playerId: 'p', teamId: 't1', avatarSize: 150 }, true, `${service}/team/players/p?width=150`],
  [{ avatarUrl: 'https://x.example/p.png', userId: 'u' }, false, 'https://x.example/p.png?cache=2026-03-04_s1'],
  [{ avatarUrl: dot, userId: 'u' }, false, dot],
  [{ userId: 'u', hideAvatar: true }, false, null],
]

test.each(addresses)('the picture of %o', async (options, disabledCache, address) => {
  // Late evening in local time is already the next day in UTC for zones west of Greenwich, so the
  // suffix has to use the local day.
  vi.setSystemTime(new Date(2026, 2, 4, 23, 30))
  const Address = () => <p>{String(useAvatarSource(options, disabledCache).uri)}</p>
  const screen = await render(
    <SdkContext value={sdk as never}>
      <Address />
    </SdkContext>,
  )
  // Comes before the assertion, so that a failure doesn't leave the fixed time to later tests.
  vi.useRealTimers()
  expect(screen.container.textContent).toBe(String(address))
})

// A shirt number of 0 counts as none and gives way to the initial.
test.each([
  [{ name: 'martin', shirtNumber: 7 }, '7'],
  [{ name: 'martin', shirtNumber: 0 }, 'M'],
])('an avatar without a picture: %o', async (props, text) => {
  await render(<UserAvatar {...props} />)
  await expect.element(page.getByText(text)).toBeVisible()
})
