// Everything that a change has to pass. The quick checks run side by side, then the journeys on the built app.
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { browserPath, installPackages } from './tools/install.mjs'
import { buildApp, runJourneys } from './tools/journeys.mjs'
import { main, run, startTool, temporaryFolder } from './tools/processes.mjs'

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

await main(async () => {
  const since = Date.now()
  await installPackages()
  const browser = await browserPath()
  const folder = temporaryFolder()
  const app = join(folder, 'web')
  const unitReport = join(folder, 'unit.json')
  const unitTests = ['--ci', '--maxWorkers=3', '--json', '--outputFile', unitReport]

  console.log('Checking types, style, unit tests and the bundles of all platforms ...')
  const [isAppBuilt] = await Promise.all([
    check('browser bundle', buildApp('web', app)),
    check('Android bundle', buildApp('android', join(folder, 'android'))),
    check('iOS bundle', buildApp('ios', join(folder, 'ios'))),
    check('types', run(startTool('tsc', ['--noEmit']))),
    check(
      "types of the browser's variants",
      run(startTool('tsc', ['--noEmit', '-p', 'tsconfig.browser.json'])),
    ),
    check('lint', run(startTool('eslint', ['.']))),
    check('unit tests', run(startTool('jest', unitTests)), countUnitTests(unitReport)),
  ])

  if (isAppBuilt) {
    console.log('\nBrowser journeys on the built app:')
    const journeys = await runJourneys({ app, browser })
    add(journeys)
    if (journeys.flaky) console.log(`${journeys.flaky} passed only at the second try (flaky)`)
  } else {
    add({ failed: 1 })
    console.log('✗ browser journeys: not run, since there is no built app')
  }

  const skipped = totals.skipped ? `, ${totals.skipped} skipped` : ''
  console.log(`\nTook ${seconds(since)}`)
  console.log(`${totals.passed} passed, ${totals.failed} failed${skipped}`)
  return totals.failed > 0 ? 1 : 0
})
