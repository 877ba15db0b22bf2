// Everything that differs between installations. EXPO_PUBLIC_* variables are written into the bundle when it is built,
// so each one has to be named in full here.

type StorageUri = { uri: string; mimeTypes: string[] | null }
type StorePages = { android: string; ios: string }

const text = (value: string | undefined, fallback: string) => value || fallback
const list = (value: string | undefined) => (value ? value.split(',').map((entry) => entry.trim()) : [])

const localClub = 'http://localhost:8787'
const prodUri = text(process.env.EXPO_PUBLIC_CLUB_URL, localClub)
const qaUri = text(
  process.env.EXPO_PUBLIC_CLUB_QA_URL,
  text(process.env.EXPO_PUBLIC_CLUB_URL, localClub).replace('localhost', '127.0.0.1'),
)
const storageProdUri = text(process.env.EXPO_PUBLIC_STORAGE_URL, `${prodUri}/storage`)
const storageQaUri = text(process.env.EXPO_PUBLIC_STORAGE_QA_URL, `${qaUri}/storage`)

const storageUris = (general: string, video: string): StorageUri[] => [
  { uri: general, mimeTypes: null },
  { uri: video, mimeTypes: ['video/'] },
]

export const settings = {
  /** Main back end, scheme and host without a trailing "/". */
  baseUriProd: prodUri,
  baseUriQa: qaUri,
  storageUrisProd: storageUris(storageProdUri, text(process.env.EXPO_PUBLIC_VIDEO_STORAGE_URL, storageProdUri)),
  storageUrisQa: storageUris(storageQaUri, text(process.env.EXPO_PUBLIC_VIDEO_STORAGE_QA_URL, storageQaUri)),
  /** Serve the pages that screens show and talk with, such as the note editor. */
  webPagesUriProd: text(process.env.EXPO_PUBLIC_PAGES_URL, prodUri),
  webPagesUriQa: text(process.env.EXPO_PUBLIC_PAGES_QA_URL, qaUri),
  /** Serve the pages of dashboards and reports, the only ones that are told who is signed in; https outside development. */
  dashboardsUriProd: text(process.env.EXPO_PUBLIC_DASHBOARDS_URL, prodUri),
  dashboardsUriQa: text(process.env.EXPO_PUBLIC_DASHBOARDS_QA_URL, qaUri),
  /** Addresses of this app, as the system knows them by `app.config.js`; the single sign-on ends on one. */
  appScheme: `${text(process.env.EXPO_PUBLIC_APP_SCHEME, 'korvelpro')}://`,
  /** How the links begin with which the development tool starts the app. */
  developmentScheme: text(process.env.EXPO_PUBLIC_DEVELOPMENT_SCHEME, 'exp+'),
  /** Application ids of the remote-configuration service. */
  parseAppIdProd: text(process.env.EXPO_PUBLIC_PARSE_APP_ID, 'kv-app-000000000000'),
  parseAppIdQa: text(process.env.EXPO_PUBLIC_PARSE_APP_ID_QA, 'kv-parse-000000000000'),
  /** Account subscriptions whose users are referees: other texts, other position groups. */
  refereeAccountSubscriptionIds: list(process.env.EXPO_PUBLIC_REFEREE_ACCOUNTS),
  /** Slugs that tell the editions apart; any other slug is the main edition. */
  slugs: {
    main: text(process.env.EXPO_PUBLIC_SLUG_MAIN, 'KorvelProHpt'),
    federation: text(process.env.EXPO_PUBLIC_SLUG_FEDERATION, 'DizavoVuVED'),
    dataFirm: text(process.env.EXPO_PUBLIC_SLUG_DATA_FIRM, 'TallyxProHub'),
    development: text(process.env.EXPO_PUBLIC_SLUG_DEVELOPMENT, 'KorvelDev'),
  },
  /** Crash reporting is off for an edition without an endpoint. */
  crashReportEndpoints: {
    main: process.env.EXPO_PUBLIC_CRASH_REPORT_MAIN || null,
    federation: process.env.EXPO_PUBLIC_CRASH_REPORT_FEDERATION || null,
    dataFirm: process.env.EXPO_PUBLIC_CRASH_REPORT_DATA_FIRM || null,
  },
  storePages: {
    main: {
      android: text(process.env.EXPO_PUBLIC_STORE_ANDROID, 'https://store.example/android/club-app'),
      ios: text(process.env.EXPO_PUBLIC_STORE_IOS, 'https://store.example/ios/club-app'),
    },
    dataFirm: {
      android: text(process.env.EXPO_PUBLIC_STORE_DATA_FIRM_ANDROID, 'https://store.example/android/data-firm-app'),
      ios: text(process.env.EXPO_PUBLIC_STORE_DATA_FIRM_IOS, 'https://store.example/ios/data-firm-app'),
    },
  } satisfies Record<string, StorePages>,
  /** Tells those who are no customers yet about the product. */
  publicSiteUrl: text(process.env.EXPO_PUBLIC_SITE_URL, 'https://club.example'),
  /** Shown until the remote configuration gives its own links. */
  legalPages: {
    legalNotice: text(process.env.EXPO_PUBLIC_LEGAL_NOTICE_URL, 'https://club.example/legal-notice'),
    privacy: text(process.env.EXPO_PUBLIC_PRIVACY_URL, 'https://club.example/privacy'),
    termsOfUse: text(process.env.EXPO_PUBLIC_TERMS_URL, 'https://club.example/terms-of-use'),
  },
  /** Where users write for help; the data firm's edition has its own address and page. */
  supportEmail: text(process.env.EXPO_PUBLIC_SUPPORT_EMAIL, 'support@club.example'),
  dataFirmSupportEmail: text(process.env.EXPO_PUBLIC_SUPPORT_EMAIL_DATA_FIRM, 'support@data-firm.example'),
  dataFirmSupportUrl: text(process.env.EXPO_PUBLIC_SUPPORT_URL_DATA_FIRM, 'https://support.data-firm.example'),
  /** Four digits open the hidden debug panel; without them it stays shut. */
  debugAccessCode: process.env.EXPO_PUBLIC_DEBUG_CODE || null,
  /** Address search, https only. */
  placesUri: text(process.env.EXPO_PUBLIC_PLACES_URL, `${prodUri}/places`),
  /** The only site whose pages get the user's token: games' analytics, https only outside development. */
  analyticsUri: text(process.env.EXPO_PUBLIC_ANALYTICS_URL, prodUri),
  /** The name under which the back end knows the push service of the platform. */
  pushRelayProvider: text(process.env.EXPO_PUBLIC_PUSH_RELAY, 'platform-relay'),
} as const
