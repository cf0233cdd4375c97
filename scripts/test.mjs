// Everything that a change has to pass, side by side. The journeys begin as soon as their app is built.
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { browserPath, installPackages } from './tools/install.mjs'
import { buildApp, buildPhone, runJourneys } from './tools/journeys.mjs'
import { behindOthers, main, run, startTool, temporaryFolder } from './tools/processes.mjs'

const totals = { passed: 0, failed: 0, skipped: 0 }
const add = (counts) => {
  for (const name in totals) totals[name] += counts[name] ?? 0
}

const seconds = (since) => `${Math.round((Date.now() - since) / 1000)} s`

/** Runs one check, says at once how it went, and shows its output when it failed. */
const check = async (name, job, countResults) => {
  const since = Date.now()
  const { code, output } = await job
  const counts = countResults?.(code) ?? (code === 0 ? { passed: 1 } : { failed: 1 })
  const numbers = countResults ? `, ${counts.passed} passed, ${counts.failed} failed` : ''
  add(counts)
  if (counts.failed) console.log(`\n${output.trimEnd()}\n`)
  console.log(`${counts.failed ? '✗' : '✓'} ${name} (${seconds(since)}${numbers})`)
  return !counts.failed
}

const countUnitTests = (report) => (code) => {
  const results = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
  const { numPassedTests: passed = 0, numPendingTests: skipped = 0 } = results
  const failed = (results.numFailedTests ?? 0) + (results.numRuntimeErrorTestSuites ?? 0)
  return { passed, skipped, failed: failed || (code === 0 && passed > 0 ? 0 : 1) }
}

/** Builds the app for the browser. The script that it loads first may not grow with the screens. */
const buildForBrowser = async (folder) => {
  const build = await buildApp('web', folder)
  if (build.code !== 0) return build
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="(.+?)"/g)].map(([, path]) =>
    readFileSync(join(folder, path), 'utf8'),
  )
  const weight = Math.round(gzipSync(scripts.join('')).length / 1024)
  if (scripts.length && weight <= 350) return build
  const output = `The start loads ${weight} KB of script, at most 350 are fine: does scripts/metro/ownChunks.js still fit Expo?`
  return { code: 1, output }
}

await main(async () => {
  const since = Date.now()
  await installPackages()
  const browser = await browserPath()
  const folder = temporaryFolder()
  const app = join(folder, 'web')
  const phones = join(folder, 'phones')
  const unitReport = join(folder, 'unit.json')
  const unitTests = ['--ci', '--maxWorkers=3', '--json', '--outputFile', unitReport]

  const quick = (name, tool, args, countResults) =>
    check(name, run(behindOthers(startTool(tool, args))), countResults)
  /** Runs journeys once everything that they need has been built. */
  const journeys = async (name, bundles, options) => {
    if ((await Promise.all(bundles)).includes(false)) {
      return console.log(`✗ ${name}: not run, since a bundle has failed`)
    }
    const counts = await runJourneys(options)
    add(counts)
    if (counts.flaky) console.log(`${name}: ${counts.flaky} passed only at the second try (flaky)`)
  }

  console.log(
    'Checking types, format, style, unit tests, the bundles of all platforms, and journeys in the browser and on phones ...',
  )
  await Promise.all([
    journeys('browser journeys', [check('browser bundle', buildForBrowser(app))], { app, browser }),
    journeys(
      "phones' journeys",
      [
        check('Android bundle', buildPhone('android', phones)),
        check('iOS bundle', buildPhone('ios', phones)),
      ],
      { phones, args: ['--workers', '2'] },
    ),
    quick('types', 'tsc', ['--noEmit']),
    quick("types of the browser's variants", 'tsc', ['--noEmit', '-p', 'tsconfig.browser.json']),
    quick('format', 'prettier', ['--check', '--log-level', 'warn', '.']),
    quick('lint', 'eslint', ['--quiet', '.']),
    quick("the Android app's permissions", 'tsx', ['scripts/manifest.mjs']),
    quick('unit tests', 'jest', unitTests, countUnitTests(unitReport)),
  ])

  const skipped = totals.skipped ? `, ${totals.skipped} skipped` : ''
  console.log(`\nTook ${seconds(since)}`)
  console.log(`${totals.passed} passed, ${totals.failed} failed${skipped}`)
  return totals.failed > 0 ? 1 : 0
})
