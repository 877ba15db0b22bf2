/*
 * Checks through real requests to a demo club who sees which training templates: a coach, a player
 * and somebody from outside the account.
 */
import { expect, test } from 'vitest'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { footballAccount } from './demo/club'
import { openClub } from './testClub'

test('templates go to the people of their teams, with exercises that the library knows', async () => {
  // openClub is called once and its result is mapped over the names, so all three sign in to the
  // same club.
  const [coach, player, scout] = await Promise.all(['coach', 'player', 'scout'].map(openClub()))
  const address = `/product/account-subscriptions/${footballAccount}/training-templates`
  const list = async (read: typeof coach): Promise<SessionTemplateRecord[]> =>
    (await (await read('GET', address)).json()).templates

  const templates = await list(coach)
  // Makes sure that a team template exists, since the requests for a single template below need
  // its id.
  expect(templates.some(({ isPlayerSession }) => !isPlayerSession)).toBe(true)
  for (const { exercises, createdBy } of templates) {
    expect(createdBy?.lastName).toBeTruthy()
    expect(exercises?.length).toBeGreaterThan(0)
    expect(exercises?.every(({ base, parameters }) => base?.title && parameters?.[0]?.parameter.name)).toBe(true)
  }
  const own = await list(player)
  // On an empty list every would pass, so the length is checked first.
  expect(own.length).toBeGreaterThan(0)
  expect(own.every(({ isPlayerSession }) => isPlayerSession)).toBe(true)
  const forTeam = templates.find(({ isPlayerSession }) => !isPlayerSession)
  expect((await coach('GET', `${address}/${forTeam?.id}`)).status).toBe(200)
  // The player belongs to the account but the template isn't for him, hence 404; the scout is
  // already refused at the account, hence 403.
  expect((await player('GET', `${address}/${forTeam?.id}`)).status).toBe(404)
  expect((await scout('GET', address)).status).toBe(403)
})
