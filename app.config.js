// The slug tells which edition of the app is built.
const slug = process.env.EXPO_PUBLIC_SLUG ?? 'KorvelProHpt'
const applicationId = process.env.APPLICATION_ID ?? 'example.club.app'

module.exports = {
  name: 'Club',
  slug,
  scheme: process.env.APP_SCHEME ?? 'korvelpro',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['ios', 'android', 'web'],
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single' },
  ios: { bundleIdentifier: applicationId, supportsTablet: true },
  android: {
    package: applicationId,
    versionCode: 1,
    // Android delivers push notifications only to apps that carry their own file of the messaging service.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // A restored copy would bring the profile and the push registration of one device to another.
    allowBackup: false,
  },
  // Libraries that need more of the native projects than expo gives them by itself.
  plugins: ['react-native-google-cast', ['expo-video', { supportsPictureInPicture: true }]],
  extra: {
    // While developing, the club's back end sends notifications to the browser.
    notificationEnabled: process.env.PUSH_PROJECT_ID !== undefined || process.env.NODE_ENV === 'development',
    eas: process.env.PUSH_PROJECT_ID ? { projectId: process.env.PUSH_PROJECT_ID } : undefined,
  },
}
