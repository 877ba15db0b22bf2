/*
 * Draws one address after another through useSignedAddress while the client's token expires, is
 * renewed and changes, and checks which address appears.
 */
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { SdkContext } from './SdkContext'
import { useSignedAddress } from './useSignedAddress'

/**
 * `seconds` counts from now: -1 gives a token that has just expired, 3600 one for an hour. The
 * padding is cut off, as tokens of this kind carry none.
 */
const makeToken = (seconds: number) =>
  `e30.${btoa(JSON.stringify({ exp: Date.now() / 1000 + seconds })).replaceAll('=', '')}.`

const Address = ({ of }: { of: string }) => <Text>{useSignedAddress(of) ?? 'waits'}</Text>

test('an address waits for a valid token and keeps it', async () => {
  const dao = new APIClient('https://club.example', [], makeToken(-1))
  let renew: (token: string) => void = () => undefined
  // Holds the renewal back until the test calls `renew`, so that the waiting state can be seen
  // first.
  dao.preHandler = () =>
    new Promise((resolve) => {
      renew = (token) => {
        dao.setToken(token)
        resolve()
      }
    })
  const draw = (address: string) => (
    <SdkContext value={{ dao } as never}>
      <Address of={address} />
    </SdkContext>
  )
  const screen = await render(draw('https://club.example/film.mp4'))
  await expect.element(screen.getByText('waits')).toBeVisible()
  const valid = makeToken(3600)
  renew(valid)
  const film = screen.getByText(`https://club.example/film.mp4?jwt=${valid}`)
  await expect.element(film).toBeVisible()

  const later = makeToken(7200)
  // The same address must keep the earlier token; only another address picks up this one.
  dao.setToken(later)
  await screen.rerender(draw('https://club.example/film.mp4'))
  await expect.element(film).toBeVisible()
  await screen.rerender(draw('https://club.example/goal.mp4'))
  await expect.element(screen.getByText(`https://club.example/goal.mp4?jwt=${later}`)).toBeVisible()
  // Even an expired token causes no waiting here, because this address is left unsigned.
  dao.setToken(makeToken(-1))
  await screen.rerender(draw('https://partner.example/1.png'))
  await expect.element(screen.getByText('https://partner.example/1.png')).toBeVisible()
})
