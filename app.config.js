const { existsSync } = require('node:fs')
const { join } = require('node:path')

// The slug tells which edition of the app is built.
const slug = process.env.EXPO_PUBLIC_SLUG ?? 'KorvelProHpt'
const applicationId = process.env.APPLICATION_ID ?? 'example.club.app'
// The stores refuse a number that they have seen before, and the App Store a version that is out.
const buildNumber = process.env.BUILD_NUMBER || '1'
const version = process.env.APP_VERSION || '1.0.0'

// Makes the traces of crashes readable. Without one of the three a release can't be built with it.
const { SENTRY_ORG, SENTRY_PROJECT, SENTRY_AUTH_TOKEN, SENTRY_URL } = process.env
const readableTraces =
  SENTRY_ORG && SENTRY_PROJECT && SENTRY_AUTH_TOKEN
    ? [['@sentry/react-native/expo', { organization: SENTRY_ORG, project: SENTRY_PROJECT, url: SENTRY_URL }]]
    : []

// Drawn by `tools/drawAssets.ts`; an edition without pictures of its own has those of the main one.
const edition = existsSync(join(__dirname, 'assets', slug)) ? slug : 'KorvelProHpt'
const pictures = `./assets/${edition}`
const { ground, accent } = require(`${pictures}/colors.json`)
const splash = `${pictures}/splash.png`

// Those of `src/i18n`, as the systems name them.
const languages = ['en', 'fr', 'es', 'it', 'de', 'pt-PT', 'pt-BR', 'zh-Hans', 'ja', 'ko']
const androidLanguages = languages.map((language) => (language === 'zh-Hans' ? 'zh-CN' : language))

module.exports = {
  name: process.env.APP_NAME || 'Club',
  slug,
  scheme: process.env.EXPO_PUBLIC_APP_SCHEME ?? 'korvelpro',
  version,
  icon: `${pictures}/icon.png`,
  locales: Object.fromEntries(languages.map((language) => [language, `./assets/permissions/${language}.json`])),
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['ios', 'android', 'web'],
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single' },
  ios: {
    bundleIdentifier: applicationId,
    buildNumber,
    supportsTablet: true,
    config: { usesNonExemptEncryption: false },
    // What the system asks with in all other languages.
    infoPlist: require('./assets/permissions/en.json').ios,
  },
  android: {
    package: applicationId,
    versionCode: Number(buildNumber),
    adaptiveIcon: { foregroundImage: `${pictures}/adaptive.png`, backgroundColor: ground },
    // Only the development menu draws over other apps, and the system's own camera app films.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW', 'android.permission.RECORD_AUDIO'],
    // Android delivers push notifications only to apps that carry their own file of the messaging service.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // A restored copy would bring the profile and the push registration of one device to another.
    allowBackup: false,
  },
  // Libraries that need more of the native projects than expo gives them by itself.
  plugins: [
    './plugins/withoutDeviceTransfer',
    // Its rules would allow what the ones above forbid.
    ['expo-secure-store', { configureAndroidBackup: false, faceIDPermission: false }],
    // The controls that open from its dialog are a screen of their own.
    ['react-native-google-cast', { androidPlayServicesCastFrameworkVersion: '22.1.0', expandedController: true }],
    ['expo-video', { supportsPictureInPicture: true }],
    // On the colours of the app's first screen, so that nothing flashes when it takes over.
    [
      'expo-splash-screen',
      {
        image: splash,
        imageWidth: 128,
        backgroundColor: '#f2f2f2',
        dark: { image: splash, backgroundColor: '#121212' },
      },
    ],
    ['expo-notifications', { icon: `${pictures}/notification.png`, color: accent }],
    // Without it, phones set to Arabic or Hebrew would mirror the pitches.
    ['expo-localization', { supportsRTL: false, supportedLocales: { ios: languages, android: androidLanguages } }],
    ...readableTraces,
  ],
  extra: {
    // While developing, the club's back end sends notifications to the browser.
    notificationEnabled: process.env.PUSH_PROJECT_ID !== undefined || process.env.NODE_ENV === 'development',
    eas: process.env.PUSH_PROJECT_ID ? { projectId: process.env.PUSH_PROJECT_ID } : undefined,
  },
}
