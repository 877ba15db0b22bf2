import { playwright } from '@vitest/browser-playwright'
import { rnw } from 'vite-plugin-rnw'
import { defineConfig } from 'vitest/config'
import { chromiumPath } from './tools/browser'

export default defineConfig({
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: { tsconfigPaths: true },
  test: {
    projects: [
      {
        extends: true,
        test: { name: 'node', environment: 'node', include: ['src/**/*.test.ts', 'backend/**/*.test.ts'] },
      },
      {
        extends: true,
        plugins: [rnw({ babel: { plugins: ['babel-plugin-react-compiler', 'react-native-worklets/plugin'] } })],
        test: {
          name: 'browser',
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
