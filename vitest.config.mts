import { playwright } from '@vitest/browser-playwright'
import { rnw } from 'vite-plugin-rnw'
import { defineConfig } from 'vitest/config'
import { chromiumPath } from './tools/browser.mjs'

export default defineConfig({
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: { tsconfigPaths: true },
  test: {
    // What a person waits for comes late on a busy machine; a fault never comes.
    testTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    projects: [
      {
        extends: true,
        // Logic that reads a device or build fact gets it from the libraries' web versions.
        resolve: {
          alias: { 'react-native': 'react-native-web' },
          extensions: ['.web.tsx', '.web.ts', '.web.js', '.mjs', '.js', '.mts', '.ts', '.jsx', '.tsx', '.json'],
        },
        test: {
          name: 'node',
          sequence: { groupOrder: 0 },
          environment: 'node',
          include: ['src/**/*.test.ts', 'backend/**/*.test.ts'],
          server: { deps: { inline: [/expo/, /react-native/] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'app',
          sequence: { groupOrder: 2 },
          environment: 'node',
          // A whole way through the app, with more patience for each step.
          testTimeout: 300_000,
          hookTimeout: 300_000,
          include: ['e2e/**/*.test.ts'],
          globalSetup: './e2e/startApp.ts',
          // They share one back end, which some make fail.
          fileParallelism: false,
        },
      },
      {
        extends: true,
        plugins: [rnw({ babel: { plugins: ['babel-plugin-react-compiler', 'react-native-worklets/plugin'] } })],
        test: {
          name: 'browser',
          sequence: { groupOrder: 1 },
          setupFiles: ['./src/testSetup.ts'],
          globalSetup: './backend/testServer.ts',
          include: ['src/**/*.test.tsx'],
          browser: {
            enabled: true,
            headless: true,
            provider: playwright({ launchOptions: { executablePath: chromiumPath } }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
    ],
  },
})
