import { View } from 'react-native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { APIClient } from '#/api/APIClient'
import type { GameV2 } from '#/club/games/gameRecords'
import { createGame, createPlayer } from '#/club/games/testGames'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { GameEvaluation } from './GameEvaluation'
import { GameEvaluationWizardBody } from './wizard/GameEvaluationWizardBody'
import { GameEvaluationWizardContextProvider } from './wizard/GameEvaluationWizardContextProvider'

const { teams } = createGame()
/**
 * 4530 seconds are 75.5 minutes, which the list is expected to show as 75 min.
 */
const players = [
  createPlayer('Reyes', 'own', { status: 'starter', computedPlayTime: 4530 }),
  createPlayer('Stone', 'own', { status: 'starter', rating: 5 }),
]
const game: GameV2 = createGame({ teams: { ...teams, home: { ...teams.home, players: { players } } } })

test('a press on a player hands the game over to the wizard, whose last typed number is saved', async () => {
  const bodies: unknown[] = []
  // Records the body and resolves, so the save can go on to update the store.
  const dao = { baseUri: '', patch: async (_url: string, body: unknown) => bodies.push(body) }
  const reviews: unknown[] = []
  // The cast switches off the type check, so a store member that the components start to use must
  // be added here by hand.
  const store = {
    gameId: 'G',
    game,
    gamePermissions: { isAdmin: true },
    onLocallyUpdateTeamPlayersReview: (review: unknown) => reviews.push(review),
  } as unknown as GameV2Value
  await render(
    <SdkContext value={{ dao: dao as unknown as APIClient, accountSubscriptionId: 'A' } as SdkContextValue}>
      <NavigatorContextProvider>
        <StoreProvider context={GameV2Context} value={store}>
          <View style={{ height: 400 }}>
            <GameEvaluation />
          </View>
        </StoreProvider>
        <View style={{ height: 444 }}>
          <GameEvaluationWizardContextProvider userId="Reyes" onLeave={() => undefined}>
            <GameEvaluationWizardBody />
          </GameEvaluationWizardContextProvider>
        </View>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  await expect.element(page.getByText('No player to review')).toBeVisible()
  await expect.element(page.getByText('75 min')).toBeVisible()
  await page.getByRole('button', { name: 'Ana Reyes' }).click()
  await page.getByLabelText('Rating').fill('7.5')
  // Pressed straight after typing, with no step between that would commit the field.
  await page.getByRole('button', { name: 'Done' }).last().click()
  // Polled because the save goes on after the click. The check of the bodies below doesn't wait,
  // so the request must be out by the time the review arrives.
  await expect.poll(() => reviews).toEqual([{ Reyes: { rating: '7.5' } }])
  expect(bodies).toMatchObject([{ ratingUpdates: [{ userId: 'Reyes', rating: '7.5' }] }])
})
