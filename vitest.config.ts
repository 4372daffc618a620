import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { chromiumPath } from './scripts/chromium.mjs'

/** Long enough for the slowest machine: only what hangs takes it. */
const patient = { testTimeout: 60_000, hookTimeout: 60_000, expect: { poll: { timeout: 30_000 } } }

/**
 * Plain logic (`*.test.ts`) runs in Node, everything with nodes (`*.browser.test.ts`) in headless Chromium, and whole
 * flows (`e2e/`) with real taps on the shell page.
 */
export default defineConfig({
  test: {
    // What a passing test logs would bury what a failing one says.
    silent: 'passed-only',
    projects: [
      {
        extends: './vite.config.ts',
        test: {
          name: 'logic',
          ...patient,
          environment: 'node',
          include: ['{src,sandbox,scripts}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts'],
        },
      },
      {
        extends: './vite.config.ts',
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          ...patient,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 1280, height: 720 },
            // Letters stand where they do on a tablet, not on whole pixels.
            provider: playwright({
              launchOptions: { executablePath: chromiumPath(), args: ['--font-render-hinting=none'] },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        test: {
          name: 'flows',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          // They draw whole stages, in software on most machines: by themselves and few at a time they are quickest.
          sequence: { groupOrder: 1 },
          maxWorkers: 6,
          ...patient,
          // On a machine that has never run them, the pictures of all pages on the way are drawn first.
          testTimeout: 180_000,
        },
      },
    ],
  },
})
