/*
 * Runs the session store against the demo club's server within the test process, from launch to
 * sign-out. Two stores in memory and a fake phone stand in for the device; they and the server are
 * renewed before each test. A second launch in a test acts as a restart, since it builds a new
 * store over the same memory. Requests are recorded first and then offered to the test's own
 * intercept, which can refuse, delay or swallow them before the club answers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from '#/settings'
import { createStore } from '#/store/engine'
import { holdClock } from '#/testClock'
import { scoutingAccount } from '../../../backend/demo/club'
import { createServer } from '../../../backend/server'
import { appContextStore } from './appContextStore'

/**
 * The vi.mock calls are lifted above the imports, so the object that their factories use has to be
 * lifted with them.
 */
const device = vi.hoisted(() => ({
  alerts: [] as string[],
  answer: undefined as string | undefined,
  pushToken: null as string | null | Promise<string>,
}))

vi.mock('#/platform/alert', () => ({
  alert: (title: string, message: string, buttons: { text: string; onPress?: () => void }[] = []) => {
    // Keeps the message, or the title where the message is empty, for the tests to compare.
    device.alerts.push(message || title)
    // Presses the button whose text equals the prepared answer. With no answer set, no button is
    // pressed and the dialog stays unanswered.
    buttons.find(({ text }) => text === device.answer)?.onPress?.()
  },
}))
vi.mock('#/session/pushNotifications', () => ({
  registerForPushNotificationsAsync: async () => device.pushToken,
  // Fails in all tests, so a sign-out has to get by without the push service.
  unregisterForPushNotificationsAsync: async () => {
    throw new Error('The push service is not there')
  },
}))

type Answer = (request: Request) => Response | Promise<Response> | undefined
let club = createServer()
let requests: Request[] = []
/** Answers in place of the club, where it gives an answer. */
let intercept: Answer = () => undefined

const memory = () => {
  const values = new Map<string, string>()
  return {
    // Gives null for a missing key, as web storage does; the code under test compares with null.
    getItem: (key: string) => values.get(key) ?? null,
    setItem: (key: string, value: string) => void values.set(key, value),
    removeItem: (key: string) => void values.delete(key),
    values,
  }
}
let plain = memory()
let secure = memory()

beforeEach(() => {
  club = createServer()
  requests = []
  intercept = () => undefined
  // Changes the object in place, because the mocks hold on to this very one.
  Object.assign(device, { alerts: [], answer: undefined, pushToken: null })
  plain = memory()
  secure = memory()
  vi.stubGlobal('localStorage', plain)
  vi.stubGlobal('window', { localStorage: plain })
  // The session storage plays the secure store here, and the local storage plays the plain one.
  vi.stubGlobal('sessionStorage', secure)
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    const request = new Request(url, options)
    requests.push(request)
    // The clone lets an intercept read the body and leaves the original readable for the club.
    // Only a plain undefined falls through to the club: an async intercept returns a promise, so
    // it has to call club.fetch itself. One that throws rejects the fetch, as a lost network does.
    return intercept(request.clone()) ?? club.fetch(request)
  })
  vi.spyOn(console, 'warn').mockImplementation(() => undefined)
})

const pathOf = ({ url }: Request) => new URL(url).pathname
/**
 * Compares the beginning of the path, so '/sso/mobile-tokens' also finds requests for a single
 * registration below it.
 */
const requestsTo = (path: string) => requests.filter((request) => pathOf(request).startsWith(path))

/** The app as it is after its launch. */
const launch = () => {
  // The store is new, but modules are not loaded again: the session number in chain.ts runs on
  // across launches.
  const store = createStore(appContextStore, {
    onValidateAppVersion: async () => null,
    onInitParse: async () => undefined,
  })
  store.mount()
  const read = () => store.getView().state
  // Polls, because the chain of actions that leads to a status can outlast the call that began it.
  const reaches = (status: string) => expect.poll(() => read().accountStatus).toBe(status)
  const isLoading = () => store.getView().loading
  return { ...store.actions, read, reaches, isLoading, getErrors: () => store.getView().errorMap }
}

const signIn = async (principal: string) => {
  const app = launch()
  await app.onInitApplication()
  await app.reaches('logout')
  await app.onLogin(principal, 'demo-club')
  return app
}

const signInCoach = async () => {
  const app = await signIn('coach@demo.club')
  await app.reaches('connected')
  return app
}

test('a sign-in lasts over a restart and ends with the sign-out', async () => {
  const app = await signInCoach()
  expect(app.read()).toMatchObject({ connectedUserId: 'u-100', sportId: 'football', isCoach: true, locale: 'en-GB' })
  expect(app.read().featureAccess.feature.training).toBe(true)
  // The plain store must not contain the access token anywhere, whatever the key.
  expect([...plain.values.values()].join()).not.toContain(app.read().dao.token)

  const restarted = launch()
  await restarted.onInitApplication()
  await restarted.reaches('connected')
  // Still the one sign-in from before: the restart got by with the stored tokens.
  expect(requestsTo('/login')).toHaveLength(1)
  expect(restarted.read().sessionId).toBe(app.read().sessionId)

  // The push service fails in between, which may not keep the rest.
  await restarted.onLogout()
  expect(restarted.read()).toMatchObject({ accountStatus: 'logout', connectedUserId: null, teams: [], club: undefined })
  expect([...secure.values.values()].join('')).toBe('')
  // Only the environment outlives the sign-out; profile, preferred account and session id are
  // gone.
  expect([...plain.values.keys()]).toEqual(['kvtokenenv'])
  expect(device.alerts).toEqual([])

  const next = launch()
  await next.onInitApplication()
  await next.reaches('logout')
})

test('a wrong password is the screen’s to tell', async () => {
  const app = launch()
  await app.onInitApplication()
  await expect(app.onLogin('coach@demo.club', 'wrong')).rejects.toMatchObject({ status: 401 })
  expect(app.read().accountStatus).toBe('logout')
})

test('the chosen account opens again after a restart and a refresh', async () => {
  const app = await signIn('both@demo.club')
  await app.reaches('account-selection')
  const scout = app.read().accountAvailables.find(({ type }) => type === 'scout')
  // Passes the ids on as the selection screen would. They are remembered, and both the restart and
  // onRefreshProfile below have to find the scouting account with them rather than ask again.
  app.onSelectAccount(scout?.accountSubscriptionId, scout?.club.clubId, scout?.sportIds[0])
  await app.reaches('connected')

  const restarted = launch()
  await restarted.onInitApplication()
  await restarted.reaches('connected')
  await restarted.onRefreshProfile()
  expect(restarted.read()).toMatchObject({
    accountStatus: 'connected',
    profileUserType: 'scout',
    accountSubscriptionId: scoutingAccount,
    sportId: 'football',
  })
})

test('what a session has begun can’t go on in the name of the next one', async () => {
  const app = await signInCoach()
  // Held from before the sign-out. A later call with this client must fail, and its failure must
  // not sign out the player who is connected by then.
  const { dao } = app.read()
  await app.onLogout()
  await app.onLogin('player@demo.club', 'demo-club')
  await app.reaches('connected')
  await expect(dao.get(`${dao.baseUri}/sso/profile`)).rejects.toMatchObject({ status: 401 })
  expect(app.read()).toMatchObject({ accountStatus: 'connected', connectedUserId: 'u-200' })
})

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const refuseRefresh = (request: Request) =>
  pathOf(request) === '/sso/refresh-token' ? new Response('', { status: 401 }) : undefined

test('a refused refresh signs out once, with one alert', async () => {
  // Tokens this short-lived are refreshed before a request goes out, which is why the list of
  // requests below holds no '/sso/profile'.
  club = createServer({ tokenSeconds: 500 })
  const app = await signInCoach()
  requests = []
  intercept = refuseRefresh
  const { dao } = app.read()
  // Ten calls at once have to share one refresh. Separate ones would show up as further requests
  // and alerts.
  const answers = await Promise.allSettled(Array.from({ length: 10 }, () => dao.get(`${dao.baseUri}/sso/profile`)))
  expect(answers.every(({ status }) => status === 'rejected')).toBe(true)
  await app.reaches('logout')
  expect(requests.map(pathOf)).toEqual(['/sso/refresh-token'])
  expect(device.alerts).toEqual(['Your session has expired.'])
})

test('a refused refresh at start leads to the sign-in screen, without an error of the profile', async () => {
  club = createServer({ tokenSeconds: 500 })
  await signInCoach()
  requests = []
  // What the chain still asks for is refused when the sign-out is over.
  intercept = async (request) => {
    // The request is recorded before it gets here, so the first refresh sees a length of 1 and is
    // refused at once. From the second one on, answers wait 50 ms and arrive after the sign-out.
    if (requestsTo('/sso/refresh-token').length > 1) await pause(50)
    return refuseRefresh(request) ?? club.fetch(request)
  }
  const app = launch()
  await app.onInitApplication()
  await app.reaches('logout')
  // Outlasts the delayed refusals, so that the checks below would notice a late change of status,
  // a second alert or an error.
  await pause(100)
  expect(app.read().accountStatus).toBe('logout')
  expect(Object.values(app.getErrors()).filter(Boolean)).toEqual([])
  expect(device.alerts).toEqual(['Your session has expired.'])
})

test('a refresh that ends after the sign-out saves nothing', async () => {
  const app = await signInCoach()
  let release = () => {}
  intercept = (request) =>
    pathOf(request) === '/sso/refresh-token'
      ? new Promise((resolve) => {
          // The request is kept open until release is called, which happens only after the
          // sign-out has finished.
          release = () => resolve(Response.json({ jwtToken: 'late', refreshToken: 'late' }))
        })
      : undefined
  const refresh = app.read().dao.onRefreshToken()
  await app.onLogout()
  release()
  await expect(refresh).rejects.toThrow()
  expect([...secure.values.values()].join('')).toBe('')
  expect(app.read().dao.token).toBe('')
})

test('a reload waits for the tokens of a refresh that has used up the stored ones', async () => {
  club = createServer({ tokenSeconds: 500 })
  const app = await signInCoach()
  const { dao } = app.read()
  // Makes each refresh token good for one use: a second attempt with the same one gets 401 and
  // would end the session.
  const used = new Set<string>()
  let release = () => {}
  const isReleased = new Promise<void>((resolve) => {
    release = resolve
  })
  intercept = async (request) => {
    if (pathOf(request) !== '/sso/refresh-token') return club.fetch(request)
    const { refreshToken } = await request.json()
    if (used.has(refreshToken)) return new Response('', { status: 401 })
    used.add(refreshToken)
    await isReleased
    return Response.json(await getTokens('coach@demo.club'))
  }
  const request = dao.get(`${dao.baseUri}/sso/profile`)
  // From here on the stored refresh token is used up and its successor hasn't arrived. A reload
  // that didn't wait would start with the old one and be refused.
  await expect.poll(() => used.size).toBe(1)
  app.onReloadApplication()
  expect(app.read().accountStatus).toBe('processing')
  release()
  await request
  await app.reaches('connected')
  // The reload brings a new client, started with the tokens that the old one received at the end.
  expect(app.read().dao).not.toBe(dao)
  expect(device.alerts).toEqual([])
})

test('where no request gets an answer the last profile opens after a while', async () => {
  await signInCoach()
  // Neither an answer nor a failure ever comes, so only the app's own time limits can move it on.
  intercept = () => new Promise(() => undefined)
  const advance = holdClock()
  requests = []
  const app = launch()
  await app.onInitApplication()
  await expect.poll(() => requestsTo('/sso/user-preferences')).toHaveLength(1)
  // The profile is asked for only once the wait for the preferences is given up; the second
  // advance then ends the wait for the profile, and the saved one opens.
  advance(15_000)
  await expect.poll(() => requestsTo('/sso/profile')).toHaveLength(1)
  advance(30_000)
  await app.reaches('connected')
})

test('without network the last profile opens; without one the splash screen can retry', async () => {
  // A profile needn't say whose it is.
  intercept = async (request) => {
    const answer = await club.fetch(request)
    if (pathOf(request) !== '/sso/profile') return answer
    const profile = await answer.json()
    // JSON leaves out undefined values, so the user id is missing altogether and the owner of the
    // saved profile has to come from the access token.
    return Response.json({ ...profile, userProfile: { ...profile.userProfile, userId: undefined } })
  }
  await signInCoach()
  const goOffline = () => {
    intercept = () => {
      throw new TypeError('Network request failed')
    }
  }
  goOffline()
  const app = launch()
  await app.onInitApplication()
  await app.reaches('connected')
  expect(app.read().teams.length).toBeGreaterThan(0)

  // Without the saved copy there is nothing to open offline: the error is shown and the status
  // stays at 'processing' until the retry.
  plain.removeItem('profile')
  const newcomer = launch()
  await newcomer.onInitApplication()
  await expect.poll(() => newcomer.getErrors().onGetProfile).toBeTruthy()
  expect(newcomer.read().accountStatus).toBe('processing')
  intercept = () => undefined
  await newcomer.onInitApplication()
  await newcomer.reaches('connected')
  expect(newcomer.getErrors().onGetProfile).toBeUndefined()
})

const getTokens = async (principal: string) => {
  const body = JSON.stringify({ principal, credential: 'demo-club' })
  // Asks the club directly and not through fetch, so this sign-in is neither recorded nor
  // intercepted.
  const answer = await club.request('/login', { method: 'POST', body })
  return (await answer.json()) as { jwtToken: string; refreshToken: string }
}

test('after a start without tokens nothing of the last user is left for the next one', async () => {
  await signInCoach()
  plain.setItem('lockerModeCode', 'locker-pin:1')
  // The tokens are lost while the plain store still holds the coach's profile and locker code,
  // which the next start has to clear away.
  secure.values.clear()
  const next = launch()
  await next.onInitApplication()
  await next.reaches('logout')
  expect([...plain.values.keys()]).toEqual(['kvtokenenv'])
})

test('without network nobody gets the profile of another user', async () => {
  await signInCoach()
  const { jwtToken, refreshToken } = await getTokens('player@demo.club')
  // The stored tokens now name the player, while the saved profile is still the coach's. Opening
  // it offline would show one user the data of another.
  secure.setItem('kvtoken', jwtToken)
  secure.setItem('kvrefreshtoken', refreshToken)
  intercept = () => {
    throw new TypeError('Network request failed')
  }
  const app = launch()
  await app.onInitApplication()
  await expect.poll(() => app.getErrors().onGetProfile).toBeTruthy()
  expect(app.read().rawProfile).toBeNull()
})

test('an app that was deleted comes back signed out, though the secure store outlived it', async () => {
  await signInCoach()
  secure.setItem('unregisteredNotificationToken', '[]')
  // Takes the environment word away with the rest. Its absence is what makes
  // getTokenFromLocalStorage delete the secure entries, the pending registrations included.
  plain.values.clear()
  const app = launch()
  await app.onInitApplication()
  await app.reaches('logout')
  expect([...secure.values.keys()]).toEqual([])
})

test('an account that can’t be opened is told on the splash screen, and can be left', async () => {
  // The request succeeds, but the profile has no team, so the failure belongs to onProcessProfile
  // and not to onGetProfile.
  intercept = (request) => (pathOf(request) === '/sso/profile' ? Response.json({ userProfile: {} }) : undefined)
  const app = await signIn('coach@demo.club')
  await expect.poll(() => app.getErrors().onProcessProfile).toMatchObject({ source: 'No Team' })
  await app.onLogout()
  expect(app.read().accountStatus).toBe('logout')
  expect(app.getErrors().onProcessProfile).toBeUndefined()
})

test('a sign-in link asks before it replaces somebody, and an unreadable one changes nothing', async () => {
  device.pushToken = 'this-phone'
  const app = await signInCoach()
  await app.onRegisterNotification()
  const coachToken = app.read().dao.token
  const { jwtToken, refreshToken } = await getTokens('player@demo.club')

  // An unreadable token is turned down before the question is asked; hence the two alerts below,
  // in this order.
  await app.onConnectMe('garbage', null, 'qa')
  device.answer = 'Cancel'
  await app.onConnectMe(jwtToken, refreshToken, 'qa')
  const question = 'You opened a link that signs in with another account. Do you want to logout ?'
  expect(device.alerts).toEqual(['Invalid token', question])
  expect(app.read()).toMatchObject({ connectedUserId: 'u-100', accountStatus: 'connected', isQA: false })

  // The link may also be what starts the app: the phone is then still the coach's.
  const opened = launch()
  device.answer = 'Logout'
  // Called without onInitApplication, so the link itself has to find out from the device that the
  // coach is still signed in.
  await opened.onConnectMe(jwtToken, refreshToken, 'qa')
  await opened.reaches('connected')
  expect(opened.read()).toMatchObject({ connectedUserId: 'u-200', isQA: true })
  expect(opened.read().dao.baseUri).toBe(settings.baseUriQa)
  const [deletion] = requests.filter(({ method }) => method === 'DELETE')
  // The session is on QA by now, yet the deletion has to go to production with the coach's token,
  // where the registration was made.
  expect(deletion.url).toContain(`${settings.baseUriProd}/sso/mobile-tokens/`)
  expect(deletion.headers.get('authorization')).toBe(`Bearer ${coachToken}`)
})

test('a registration that could not be deleted at sign-out is deleted later, with its own tokens', async () => {
  device.pushToken = 'this-phone'
  const app = await signInCoach()
  expect(await app.onRegisterNotification()).toBe('this-phone')
  await app.onRegisterNotification()
  // The second call finds the same push token, user and version and sends nothing.
  expect(requestsTo('/sso/mobile-tokens')).toHaveLength(1)

  // A 500 isn't hopeless, unlike a 401 or 404, so the entry stays pending through the sign-out and
  // the first repeated attempt.
  intercept = ({ method }) => (method === 'DELETE' ? new Response('', { status: 500 }) : undefined)
  await app.onLogout()
  const pending = JSON.parse(secure.getItem('unregisteredNotificationToken') ?? '')
  expect(pending).toMatchObject([{ pushToken: 'this-phone', userId: 'u-100', env: 'prod' }])

  await app.onUnregisterUnregisteredNotifications()
  expect(JSON.parse(secure.getItem('unregisteredNotificationToken') ?? '')).toHaveLength(1)
  intercept = () => undefined
  await app.onUnregisterUnregisteredNotifications()
  // The list is empty although the user has signed out: the entry brought its own tokens for the
  // deletion.
  expect(JSON.parse(secure.getItem('unregisteredNotificationToken') ?? '')).toEqual([])
})

test('a silent push service doesn’t keep the session busy, and registers the device when it answers', async () => {
  let answer = (_token: string) => {}
  // A promise that stays open until the test answers, like a push service that is out of reach.
  device.pushToken = new Promise((resolve) => {
    answer = resolve
  })
  const app = await signInCoach()
  const advance = holdClock()
  const registration = app.onRegisterNotification()
  expect(app.isLoading()).toBe(true)
  // Passes the time limit: the action ends with null, although the registration behind it is still
  // waiting.
  advance(30_000)
  expect(await registration).toBeNull()
  expect(app.isLoading()).toBe(false)
  answer('this-phone')
  // The session hasn't changed meanwhile, so the late answer is registered and saved as usual.
  await expect.poll(() => plain.getItem('notificationTokens')).toContain('this-phone')
})

test('another season opens at once and is remembered; one that can’t be opened is passed over', async () => {
  const app = await signInCoach()
  await app.onSeasonChange('24')
  await app.reaches('connected')
  expect(app.read()).toMatchObject({ seasonId: '24', isSwitchingSeason: false, initialHomeTab: 'Calendar' })
  const restarted = launch()
  await restarted.onInitApplication()
  await restarted.reaches('connected')
  // The new store has no season in its state and takes the remembered one.
  expect(restarted.read().seasonId).toBe('24')

  // From now on that season is one of the future.
  intercept = async (request) => {
    if (pathOf(request) !== '/sso/profile') return club.fetch(request)
    const profile = await (await club.fetch(request)).json()
    // The remembered season '24' now starts in the far future and can't be opened. openAccount
    // catches that and tries again without a season, which gives '25'.
    for (const season of profile.seasons) if (season.id === '24') season.startDate = '2999-01-01T00:00:00.000Z'
    return Response.json(profile)
  }
  const later = launch()
  await later.onInitApplication()
  await later.reaches('connected')
  expect(later.read().seasonId).toBe('25')
})
