import { defineConfig } from '@playwright/test'

// Journeys that run side by side don't share their records.
const addresses = process.env.APP_URLS?.split(' ') ?? []
const appUrl = addresses[Number(process.env.TEST_PARALLEL_INDEX ?? 0) % addresses.length]
const report = process.env.JOURNEYS_REPORT

if (!appUrl)
  throw new Error('Start the journeys with `npm run journeys`: they need the built app and a gateway.')
process.env.APP_URL = appUrl
// As the gateway and the browsers have it.
process.env.TZ = 'Asia/Shanghai'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  retries: 1,
  // These end what hangs, on any machine: how quick the app is shows `npm run bench`.
  timeout: 1_800_000,
  expect: { timeout: 30_000, toPass: { timeout: 60_000 } },
  forbidOnly: !!process.env.CI,
  reporter: [
    ['list'],
    ['./e2e/walk/report.ts'],
    ...(report ? [['json', { outputFile: report }] as const] : []),
  ],
  // The longest begin, so that none is left over at the end. Walks mostly wait as a hand does: a few at a time leave
  // the processors to the others.
  projects: [
    { name: 'day', testMatch: 'day.spec.ts' },
    { name: 'walk', testMatch: 'walk.spec.ts', workers: '50%' },
    { name: 'screens', testMatch: 'screens.spec.ts' },
    { name: 'phones', testMatch: 'phones.spec.ts' },
    { name: 'others', testIgnore: /(day|walk|screens|phones)\.spec/ },
  ].filter(({ name }) => (name === 'phones') === Boolean(process.env.PHONE_SCRIPTS)),
  use: {
    baseURL: appUrl,
    actionTimeout: 30_000,
    navigationTimeout: 60_000,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // Journeys about movement ask for it; the others need not wait for it.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    // Debian's Chromium without windows refuses it to pages that have not asked.
    permissions: ['clipboard-write'],
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
  },
})
