/*
 * Plays the events tab and the event wizard in a browser against a test client, whose requests
 * wait in sent until a test answers them. The helper open renders a screen within the contexts it
 * needs and answers the first request, the one for the events. Screen ties the tab to the wizard
 * in place of the app's navigation, so that one test can follow an event from its entry to its
 * deletion.
 */
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { AccountContext, type AccountValue } from '#/club/account/AccountContext'
import type { GamePeriod } from '#/club/games/gameRecords'
import { createGame, createPlayer } from '#/club/games/testGames'
import { PlayersContext, type PlayersValue } from '#/club/players/PlayersContext'
import type { GameContext } from '#/model/enums'
import { ParseContext, type ParseContextValue } from '#/session/ParseContext'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameEventsContextProvider } from '../GameEventsContextProvider'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { tuktuk } from '../tuktuk'
import { GameEventRoot } from './GameEventRoot'
import { GameEvents } from './GameEvents'
import { descriptors, headedGoal, periods, users } from './testEvents'
import { GameEventsWizardContextProvider } from './wizard/GameEventsWizardContextProvider'
import { GameEventsWizardView } from './wizard/GameEventsWizardView'

type Form = Parameters<typeof GameEventsWizardContextProvider>[0]

const { dao, sent } = createTestClient()
const coach = { dao, accountSubscriptionId: 'A', locale: 'en-GB' } as unknown as SdkContextValue
const sportDescriptor = { sportId: 'football', events: descriptors }
const game = createGame({
  teams: {
    home: {
      team: { teamId: 'home', name: 'First team' },
      players: { players: [createPlayer('Costa', 'home', { shirtNumber: 9 }), createPlayer('Silva', 'home')] },
    },
    away: { team: { teamId: 'away', name: 'Visitors' }, players: { players: [createPlayer('Moss', 'away')] } },
  },
})

/**
 * Takes the oldest waiting request, checks that it is the expected one, answers it and gives back
 * its body. As it looks at the first entry alone, a request out of turn fails the test.
 */
const answerNext = async (request: string, result: unknown) => {
  // The request may not have been sent yet, hence the polling.
  await expect.poll(() => sent[0]?.request).toContain(request)
  const { body, answer } = sent.shift() as (typeof sent)[number]
  answer(result)
  return body
}

/** The tab, with the form over it while an event is entered. */
const Screen = ({ isEditable }: { isEditable: boolean }) => {
  // While there is a form, the tab is hidden but stays mounted, so its clock keeps running and its
  // list is still there when the form goes.
  const [form, setForm] = useState<Omit<Form, 'children'> | null>(null)
  return (
    <GameEventsContextProvider>
      <View style={{ height: 800, display: form ? 'none' : 'flex' }}>
        <GameEvents
          isEditable={isEditable}
          onNavigateToEventForm={(teamId, gameGenericId, eventType, eventId, timerInSeconds) =>
            setForm({
              ...{ teamId, gameGenericId, eventType, eventId, timerInSeconds, screenSize: 'md' },
              onLeave: () => setForm(null),
            })
          }
        />
      </View>
      {form && (
        <View style={{ height: 800 }}>
          <GameEventsWizardContextProvider {...form}>
            <GameEventsWizardView />
          </GameEventsWizardContextProvider>
        </View>
      )}
    </GameEventsContextProvider>
  )
}

type Options = { isEditable?: boolean; played?: GamePeriod[]; content?: ReactNode; contexts?: GameContext[] }

const open = async ({ isEditable = true, played = periods, content, contexts = [] }: Options = {}) => {
  // Without contexts both are 'performance'; a single one counts for the screen and the game
  // alike.
  const [openedIn = 'performance', context = openedIn] = contexts
  const actions = { onRefreshPeriods: vi.fn(), onShowPeriodModal: vi.fn(), onFork: vi.fn() }
  const gameValue = {
    ...actions,
    context: openedIn,
    game: { ...game, context, info: { periods: played } },
    sportDescriptor,
    gamePermissions: { canFork: false, canManagePeriods: true, edit: true },
    loadingMap: {},
    errorMap: {},
  }
  await render(
    <SdkContext value={coach}>
      <ParseContext value={{ featureUpdater: [], loadingMap: {} } as unknown as ParseContextValue}>
        <StoreProvider context={AccountContext} value={{ sportGameDescriptor: sportDescriptor } as AccountValue}>
          <StoreProvider context={GameV2Context} value={gameValue as unknown as GameV2Value}>
            {content ?? <Screen isEditable={isEditable} />}
          </StoreProvider>
        </StoreProvider>
      </ParseContext>
    </SdkContext>,
  )
  // The tab shows no more than a spinner until this is answered.
  await answerNext('/generic-events/E/cores', { actions: [headedGoal], users })
  return actions
}

beforeEach(() => {
  // The client and the browser's storage outlive a test: a leftover request would be taken for the
  // first one of the next test, and old counts would falsify the check of mostGameEventTypeUsed.
  sent.length = 0
  localStorage.clear()
})

const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

// The first context is the screen's, the second the game's own, and the number says how many add
// buttons the home team gets. The game's own context decides: an official game opened from a
// performance screen offers none.
test.each([
  ['a federation’s game may not be changed', ['performance', 'official'], 0],
  ['a copied game may be', ['official', 'scouting'], 1],
] as const)('whichever way the screen was opened, %s', async (_rule, contexts, buttons) => {
  const content = (
    <StoreProvider context={PlayersContext} value={{ usersMap: {} } as unknown as PlayersValue}>
      <GameEventsContextProvider>
        <GameEventRoot />
      </GameEventsContextProvider>
    </StoreProvider>
  )
  // The rows are read-only tuples, and the copy makes a plain array of them.
  await open({ content, contexts: [...contexts] })
  await expect.element(page.getByText("45'+2'")).toBeVisible()
  // An event was already on the screen, so loading is over and a count of 0 really means that no
  // button is offered.
  expect(page.getByRole('button', { name: 'Add a game event, First team' }).elements()).toHaveLength(buttons)
})

test('a coach enters a goal while the clock runs, corrects it and deletes it', async () => {
  // Just the date stands still; polling and the clock's interval go on in real time.
  vi.useFakeTimers({ toFake: ['Date'] })
  await open()
  await expect.element(page.getByText("45'+2'")).toBeVisible()
  await press('Play')
  // 61 s lie in the second minute, so the form suggests 2, which is then saved as 120 s.
  vi.setSystemTime(Date.now() + 61_000)

  await press('Add a game event, First team')
  await press('Goal')
  await expect.element(page.getByLabelText('Minute')).toHaveValue('2')
  await press('Scorer')
  await page.getByRole('button', { name: 'Costa Ana' }).click()
  await page.getByRole('button', { name: 'Assist' }).click()
  await page.getByRole('button', { name: 'Assist' }).last().click()
  await page.getByRole('button', { name: 'Silva Ana' }).click()
  await expect.element(page.getByRole('button', { name: 'Period, Period 1' })).toBeVisible()
  await press('Done')

  // The assist is a child of the goal and repeats its team, period and time.
  const own = { teamId: 'home', periodId: 'first', timeInSec: 120 }
  const assist = { type: 'assist', ...own, userId: 'Silva', props: {} }
  const goal = { type: 'goal', ...own, userId: 'Costa', props: {}, children: [assist] }
  // The ids come with the answer, and the later requests have to use them.
  const saved = { ...goal, id: 'new', children: [{ ...assist, id: 'new-assist' }] }
  expect(await answerNext('POST /eventactions/account-subscriptions/A/generic-events/E/actions', saved)).toEqual(
    expect.objectContaining(goal),
  )
  await page.getByText('Silva Ana').click()
  await press('Edit')
  await page.getByLabelText('Comment').fill('Corner')
  await page.getByLabelText('Minute').fill('50')
  await press('Done')
  // A colleague has named another scorer since.
  await answerNext('GET ', { actions: [{ ...saved, userId: 'Kiki' }] })
  // The event is fetched again before it is saved, and what was changed in the form is laid over
  // it, so the colleague's scorer stays. The answer holds another comment than the typed one:
  // finding it on the tab shows that the list takes over the answer.
  const edited = await answerNext('PUT ', { ...saved, comment: 'Far post' })
  // 50 minutes are 3000 s, which moves the goal from the first period into the second, and the
  // assist has to move along.
  const later = { periodId: 'second', timeInSec: 3000 }
  expect(edited).toMatchObject({
    ...{ id: 'new', userId: 'Kiki', comment: 'Corner', ...later },
    children: [{ id: 'new-assist', ...later }],
  })

  await page.getByText('Far post').click()
  await press('Delete')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await answerNext('DELETE /eventactions/account-subscriptions/A/generic-events/E/actions/new', null)
  // The event leaves the list on that answer alone, with no fresh list supplied.
  await expect.poll(() => page.getByText('Far post').query()).toBeNull()
  // One goal was added; correcting and deleting it leave the count as it is.
  expect(JSON.parse(localStorage.getItem('mostGameEventTypeUsed') ?? '')).toEqual({ goal: 1 })
  vi.useRealTimers()
})

test('without periods the way to add one stands in place of the buttons', async () => {
  // The full period is there but has no parts, so the tab finds no regular period and leaves out
  // the bar with the clock.
  const { onShowPeriodModal } = await open({ played: [{ ...periods[0], children: [] }] })
  await press('Add a period')
  expect(onShowPeriodModal).toHaveBeenCalledOnce()
  expect(page.getByRole('button', { name: 'Play' }).query()).toBeNull()
})

test('whoever may only read cannot open an event', async () => {
  await open({ isEditable: false })
  await page.getByText('Kiki').click()
  expect(page.getByRole('dialog').query()).toBeNull()
  // The bar is missing too, although the game has periods.
  expect(page.getByRole('button', { name: 'Play' }).query()).toBeNull()
})

// A row holds the title, the game asked for, the event type and the start of the message. Just 'E'
// is registered: 'other game' finds nothing, while 'moon landing' finds the game but no descriptor
// of that type.
test.each([
  ['without the game below', 'other game', 'goal', /^An error occurred while loading the game event/],
  ['for an event that the sport lacks', 'E', 'moon landing', /^Unable to create this game event/],
])('%s there is a reason and a way out in place of the form', async (_, gameGenericId, eventType, reason) => {
  // The wizard is rendered here without the contexts of the tab, so this entry is its source for
  // the game and the descriptor.
  tuktuk.register('game-event', 'E', 'screen', () => ({ game, descriptor: sportDescriptor }))
  const onLeave = vi.fn()
  await render(
    <SdkContext value={coach}>
      <GameEventsWizardContextProvider {...{ gameGenericId, eventType, onLeave }} teamId="home" screenSize="md">
        <GameEventsWizardView />
      </GameEventsWizardContextProvider>
    </SdkContext>,
  )
  await expect.element(page.getByText(reason)).toBeVisible()
  await press('Leave')
  expect(onLeave).toHaveBeenCalledOnce()
  // The register outlives the test, so the entry has to be taken out again.
  tuktuk.unregister('screen')
})
