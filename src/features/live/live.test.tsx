/*
 * Runs the list of lives and the video screen together in a browser, against a client whose
 * requests the test answers by hand. The helper open renders both screens under the real video
 * context and returns take, which waits for a request, and onAction, which records presses. Each
 * step has to take its request before the next one, since take accepts only a single pending
 * request.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { HttpError } from '#/api/errors'
import { ScoutingVideoContextProvider } from '#/club/live/ScoutingVideoContextProvider'
import type { ScoutingFixtureData } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { initTranslator } from '#/i18n/toolkit'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { ScoutingLiveList } from './list/ScoutingLiveList'
import { ScoutingVideo } from './video/ScoutingVideo'

// The tests find elements by their English texts, so the language is set before anything renders.
initTranslator('en-GB')

const team = (name: string) => ({ id: name, name })
/**
 * Builds a fixture whose ids come from the first argument: "3" gives game-3 and fixture-3. The
 * league is the same for all of them, and the last argument overrides any field.
 */
const live = (id: string, home: string, more: object = {}) => ({
  id: '12',
  name: 'League',
  order: 1,
  date: new Date().toISOString(),
  homeTeam: team(home),
  awayTeam: team('Guests'),
  korvelOfficialGameId: `game-${id}`,
  tournamentFixtureId: `fixture-${id}`,
  broadcasters: [],
  ...more,
})
const broadcasters = [
  { id: 'b-1', name: 'Club TV', countryName: 'France' },
  { id: 'b-2', name: 'Stand Cam' },
]
/**
 * Only the Reds come with broadcasters, which is why just one button for a video is expected in
 * the list.
 */
const lists = { runnings: [live('1', 'Reds', { broadcasters }), live('2', 'Blues')], upcomings: [live('3', 'Greens')] }

const open = async () => {
  const { dao, sent } = createTestClient()
  const onAction = vi.fn()
  const Screens = () => {
    // Stands in for navigation: null shows the list, and a pressed video replaces it with the
    // video screen.
    const [video, setVideo] = useState<ScoutingFixtureData | null>(null)
    const act = (action: string, data: ScoutingFixtureData) => {
      // Records the id of the fixture with each action, which the first test compares with game-3.
      onAction(action, data.fixtureId)
      if (action === 'video') setVideo(data)
    }
    return video ? (
      <ScoutingVideo {...video} fixtureId={video.scoutingLiveFixtureId ?? undefined} label="League" />
    ) : (
      <ScoutingLiveList onPressTeam={onAction} onPressFixtureAction={act} />
    )
  }
  // Only the fields needed here are filled in, hence the cast.
  await render(
    <SdkContext value={{ dao, connectedUserId: 'scout', accountSubscriptionId: 'a' } as unknown as SdkContextValue}>
      <AppStateContextProvider>
        <ScoutingVideoContextProvider>
          <Screens />
        </ScoutingVideoContextProvider>
      </AppStateContextProvider>
    </SdkContext>,
  )
  /** The only request that waits for an answer. */
  const take = async (end: string | RegExp) => {
    // Compares the whole list, so a second pending request or one with another ending makes the
    // wait fail.
    await expect.poll(() => sent.map(({ request }) => request)).toEqual([expect.stringMatching(end)])
    // Empties the list as it takes the request, so the next call sees only what was sent later.
    return sent.splice(0)[0]
  }
  return { take, onAction }
}

const button = (name: string | RegExp) => page.getByRole('button', { name })

test('from the list to a live, to another broadcaster, past a dead address, and to a live that nobody shows yet', async () => {
  const { take, onAction } = await open()
  ;(await take('/lives')).answer(lists)
  // Opens the menu of a game that has not started, which leads to its details and not to a video.
  await button(/^Actions, Greens/).click()
  await button('See detail').click()
  await expect.poll(() => onAction.mock.calls).toEqual([['game', 'game-3']])

  expect(button(/^View game video/).elements()).toHaveLength(1)
  await button('View game video, Reds - Guests').click()
  ;(await take('/lives/b-1/link$')).answer({ videoLink: 'http://localhost:1/none.mp4' })
  // The request itself succeeded. It is the playback of the address that fails, so this covers the
  // overlay of the player.
  await expect.element(page.getByText('An error occurred while loading the video')).toBeVisible()
  await button('Retry').click()
  // Left unanswered for now, so that the state during loading can be observed: the other
  // broadcaster can't be chosen.
  const slow = await take('/lives/b-1/link$')
  await expect.element(button('Stand Cam')).toBeDisabled()
  // An answer without a link is not an error and has its own text.
  slow.answer({})
  await expect.element(page.getByText('No video available')).toBeVisible()
  await button('Stand Cam').click()
  ;(await take('/lives/b-2/link$')).refuse(new HttpError({ status: 404 }))

  // The Blues came with an empty list of broadcasters, so the request goes to the fixture and not
  // to a broadcaster. It is refused once to try the retry, then answered with an empty list.
  await button(/Blues/).click()
  ;(await take('/fixture-2/live$')).refuse()
  await button('Retry').click()
  ;(await take('/fixture-2/live$')).answer({ broadcasters: [] })
  await expect.element(page.getByText('No video found')).toBeVisible()
  await expect.element(page.getByText('No broadcaster available')).toBeVisible()
})

test('who may not watch videos is told whom to ask', async () => {
  const { take } = await open()
  ;(await take('/lives')).refuse(new HttpError({ status: 403 }))
  // The pattern ends in an at sign to make sure that the message contains an email address.
  await expect.element(page.getByText(/You do not have permission to view the videos.*@/)).toBeVisible()
  // The retry must ask for the lists again, and two empty ones must give a message each.
  await button('Retry').click()
  ;(await take('/lives')).answer({ runnings: [], upcomings: [] })
  await expect.element(page.getByText('No live in progress')).toBeVisible()
  await expect.element(page.getByText('No upcoming live')).toBeVisible()
})
