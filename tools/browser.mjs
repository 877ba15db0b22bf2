import { existsSync } from 'node:fs'

/** The browser that tests and tools drive: Debian's, or the one that CHROMIUM names. */
export const chromiumPath = [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/google-chrome'].find(
  (path) => path && existsSync(path),
)
