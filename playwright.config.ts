import { defineConfig } from '@playwright/test'

const appUrl = process.env.APP_URL
const report = process.env.JOURNEYS_REPORT

if (!appUrl)
  throw new Error('Start the journeys with `npm run journeys`: they need the built app and a gateway.')

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  retries: 1,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  forbidOnly: !!process.env.CI,
  reporter: [['list'], ...(report ? [['json', { outputFile: report }] as const] : [])],
  use: {
    baseURL: appUrl,
    actionTimeout: 10_000,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // Journeys about movement ask for it; the others need not wait for it.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
  },
})
