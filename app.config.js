const { existsSync } = require('node:fs')
const { join } = require('node:path')

// The slug tells which edition of the app is built.
const slug = process.env.EXPO_PUBLIC_SLUG ?? 'KorvelProHpt'
const applicationId = process.env.APPLICATION_ID ?? 'example.club.app'
// The stores refuse a number that they have seen before.
const buildNumber = process.env.BUILD_NUMBER || '1'

// Drawn by `tools/drawAssets.ts`; an edition without pictures of its own has those of the main one.
const edition = existsSync(join(__dirname, 'assets', slug)) ? slug : 'KorvelProHpt'
const pictures = `./assets/${edition}`
const { ground, accent } = require(`${pictures}/colors.json`)
const splash = `${pictures}/splash.png`

// Those of `src/i18n`, as the systems name them.
const languages = ['en', 'fr', 'es', 'it', 'de', 'pt-PT', 'pt-BR', 'zh-Hans', 'ja', 'ko']
const androidLanguages = languages.map((language) => (language === 'zh-Hans' ? 'zh-CN' : language))

module.exports = {
  name: 'Club',
  slug,
  scheme: process.env.EXPO_PUBLIC_APP_SCHEME ?? 'korvelpro',
  version: '1.0.0',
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
    // Only the development menu draws over other apps.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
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
    ['react-native-google-cast', { androidPlayServicesCastFrameworkVersion: '22.1.0' }],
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
  ],
  extra: {
    // While developing, the club's back end sends notifications to the browser.
    notificationEnabled: process.env.PUSH_PROJECT_ID !== undefined || process.env.NODE_ENV === 'development',
    eas: process.env.PUSH_PROJECT_ID ? { projectId: process.env.PUSH_PROJECT_ID } : undefined,
  },
}
