/*
 * Puts the whole back end together as one Hono app. Records, tokens, seasons, push and storage are
 * created once per server and handed to the route groups, which share data through them. A request
 * passes through the cross-origin headers, then the adjustable delay and failures, then the open
 * routes, and beyond these the sign-in check that sets the user id for all the remaining groups.
 * The order of registration is therefore part of how it works.
 */
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { createMiddleware } from 'hono/factory'
import { accountRoutes } from './account'
import { activityRoutes } from './activities'
import { createAdministrativeDocuments } from './administrativeDocuments'
import { calendarRoutes } from './calendar'
import { clubDatabaseRoutes } from './clubDatabase'
import { dashboardPageRoutes, dashboardRoutes } from './dashboards'
import { createSeasons } from './demo/season'
import { documentRoutes } from './documents'
import { exerciseDiagramRoutes, exerciseRoutes } from './exercises'
import { gameAnalyticsRoutes } from './gameAnalytics'
import { gameSearchRoutes } from './gameSearch'
import { gameRoutes } from './games'
import { legacyGameRoutes } from './legacyGames'
import { licenseeRoutes } from './licensees'
import { liveRoutes } from './lives'
import { mediaCenterRoutes, mediaFileRoutes } from './mediaCenter'
import { medicalRoutes } from './medical'
import { monitoringRoutes } from './monitoring'
import { noteEditorRoutes, noteRoutes } from './notes'
import { notificationRoutes } from './notifications'
import { placesRoutes } from './places'
import { playerSessionRoutes } from './playerSessions'
import { playerStatusRoutes } from './playerStatuses'
import { pictureRoutes, playerRoutes } from './players'
import { playersManagementRoutes } from './playersManagement'
import { prescriptionRoutes } from './prescriptions'
import { createPushService } from './push'
import { questionnaireRoutes } from './questionnaires'
import { openRecords } from './records'
import { remoteConfigurationRoutes } from './remoteConfiguration'
import { returnPlanRoutes } from './returnPlans'
import { scoutingRoutes } from './scouting'
import { scoutingEventRoutes } from './scoutingEvents'
import { scoutingPlayerRoutes } from './scoutingPlayers'
import { scoutingReportRoutes } from './scoutingReports'
import { searchRoutes } from './search'
import { type SignedIn, sessionRoutes, signInRoutes } from './session'
import { createStorage } from './storage'
import { teamSeasonRoutes } from './teamSeasons'
import { templateRoutes } from './templates'
import { createTokens } from './tokens'
import { trainingRoutes } from './trainings'

/**
 * How the server pretends to be slow or broken, for trying out loading and error states.
 */
type Behaviour = {
  /** Milliseconds that every answer takes. */
  delay: number
  /** Requests whose path matches are refused with `status`. */
  failing: string | null
  /**
   * 503 unless something else is given; it has no effect while `failing` is null.
   */
  status: number
}

type Options = { file?: string; tokenSeconds?: number; behaviour?: Partial<Behaviour> }

/**
 * Each call has its own `behaviour`, so slowing down or breaking one server leaves another in the
 * same process alone.
 */
export const createServer = ({ file, tokenSeconds = 3600, behaviour: initial }: Options = {}) => {
  const open = openRecords(file)
  const tokens = createTokens(open, tokenSeconds)
  // Fixed when the server is created. The groups that need the season get this same value, and it
  // doesn't move on while the process runs.
  const season = createSeasons(new Date())
  const push = createPushService(open)
  const storage = createStorage(open, file)
  const administrativeDocuments = createAdministrativeDocuments(open)
  // Keys missing from the options keep these defaults. It is a `let` because the demo route
  // replaces it, and `misbehave` reads it anew for each request.
  let behaviour: Behaviour = { delay: 0, failing: null, status: 503, ...initial }

  // The delay comes before the refusal, so failing answers are slow as well. `failing` is a
  // regular expression tested against the path without its query: `/sso/profile` hits every path
  // that contains it, and `^/notes` would hit those that begin so. The cast satisfies Hono's type
  // for status codes; the number sent is the one that was set.
  const misbehave = createMiddleware(async (c, next) => {
    if (behaviour.delay > 0) await new Promise((resolve) => setTimeout(resolve, behaviour.delay))
    if (behaviour.failing && new RegExp(behaviour.failing).test(c.req.path)) {
      return c.json({ code: 'FAILING_ON_PURPOSE' }, behaviour.status as 503)
    }
    await next()
  })

  // Strips the `Bearer ` prefix and asks the tokens whose it is. A missing header becomes an empty
  // string and takes the same way to the 401. Route groups read the id set here as `c.var.userId`,
  // so one that uses it has to be mounted after this check.
  const signedIn = createMiddleware<SignedIn>(async (c, next) => {
    const userId = tokens.userOf((c.req.header('authorization') ?? '').replace(/^Bearer /, ''))
    if (!userId) return c.json({ code: 'UNAUTHORIZED' }, 401)
    c.set('userId', userId)
    await next()
  })

  // Hono runs what matches in the order of registration. `cors` comes first so that refusals carry
  // its headers too, and the behaviour route comes before `misbehave` so that a pattern matching
  // everything can still be undone. Groups above `signedIn` are reached without its check, and
  // some of them get `tokens.userOf` to look up a user themselves. As all groups are mounted at
  // the root, middleware that one adds with `use` also runs for matching paths of later groups.
  return (
    new Hono()
      .use(cors({ origin: '*', exposeHeaders: ['location', 'upload-offset', 'upload-length'] }))
      // To see loading and error states: curl -X PUT localhost:8787/demo/behaviour -d '{"delay":2000,"failing":"/sso/profile"}'
      .put('/demo/behaviour', async (c) => {
        // Starts from the defaults, not from the current state. Sending a delay and afterwards
        // just `failing` sets the delay back to 0, and an empty object ends all misbehaviour.
        behaviour = { delay: 0, failing: null, status: 503, ...(await c.req.json<Partial<Behaviour>>()) }
        return c.json(behaviour)
      })
      .use(misbehave)
      // The app asks here whether it is online.
      .get('/', (c) => c.body(null, 204))
      .route('/', remoteConfigurationRoutes(open))
      .route('/', signInRoutes(tokens))
      .route('/', push.deliveryRoutes)
      .route('/', storage.fileRoutes(tokens.userOf))
      .route('/', administrativeDocuments.providerRoutes)
      .route('/', mediaFileRoutes())
      .route('/', noteEditorRoutes())
      .route('/', dashboardPageRoutes())
      .route('/', exerciseDiagramRoutes(tokens.userOf))
      .route('/', pictureRoutes(open))
      .route('/', gameAnalyticsRoutes(open, season, tokens.userOf))
      .use(signedIn)
      .route('/', sessionRoutes(open))
      .route('/', placesRoutes())
      .route('/', calendarRoutes(open, season))
      .route('/', gameRoutes(open, season))
      .route('/', gameSearchRoutes(open))
      .route('/', legacyGameRoutes(open, season))
      .route('/', playerSessionRoutes(open, season))
      .route('/', trainingRoutes(open, season))
      .route('/', templateRoutes(open))
      .route('/', exerciseRoutes(open, storage))
      .route('/', monitoringRoutes(open, season))
      .route('/', questionnaireRoutes(open, season))
      .route('/', playerStatusRoutes(open))
      .route('/', medicalRoutes(open, season))
      .route('/', returnPlanRoutes(open))
      .route('/', prescriptionRoutes(open))
      .route('/', playerRoutes(open, season))
      .route('/', licenseeRoutes(open))
      .route('/', scoutingEventRoutes(open, season))
      .route('/', liveRoutes(open))
      .route('/', scoutingRoutes(open))
      .route('/', teamSeasonRoutes(open))
      .route('/', scoutingPlayerRoutes(open, season))
      .route('/', playersManagementRoutes(open, season))
      .route('/', scoutingReportRoutes(open))
      .route('/', clubDatabaseRoutes(open))
      .route('/', searchRoutes(open))
      .route('/', storage.uploadRoutes)
      .route('/', documentRoutes(open, storage, season))
      .route('/', dashboardRoutes(open, season, push.send))
      .route('/', noteRoutes(open, season))
      .route('/', activityRoutes(open, season))
      .route('/', administrativeDocuments.documentRoutes)
      .route('/', mediaCenterRoutes(open))
      .route('/', accountRoutes(open))
      .route('/', push.registrationRoutes)
      .route('/', notificationRoutes(open, push.send))
  )
}

/**
 * Created as soon as the module is loaded, with the default options: tokens set to 3600 seconds,
 * no delay and no failures. Importing `createServer` creates this one too.
 */
export const app = createServer()
