import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { startGateway } from './gateway.mjs'
import { freePair } from './ports.mjs'
import { keepFolder, root, run, startTool, stop, temporaryFolder } from './processes.mjs'

/** Builds the app, or another project of this repository, into a folder. */
export const buildApp = (platform, folder, project = '') =>
  run(
    startTool('expo', ['export', '--platform', platform, '--output-dir', folder, '--max-workers', '4'], {
      cwd: join(root, project),
      // Exports that are plain values, as in the browser none changes later, make its files a twelfth smaller.
      env: platform === 'web' && !project ? { EXPO_UNSTABLE_LIVE_BINDINGS: 'false' } : {},
    }),
  )

/** Runs the journeys on a built app with a gateway of their own, and counts how they ended. */
export const runJourneys = async ({ app, browser, args = [] }) => {
  const port = await freePair()
  const gateway = await startGateway(port, app)
  const folder = temporaryFolder()
  const report = join(folder, 'report.json')
  const journeys = startTool('playwright', ['test', '--output', join(folder, 'results'), ...args], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { APP_URL: `http://127.0.0.1:${port}`, CHROMIUM_PATH: browser, JOURNEYS_REPORT: report },
  })
  const { code } = await journeys.done
  const isGatewayUp = gateway.child.exitCode === null
  await stop(gateway)
  if (!isGatewayUp) console.log(`${gateway.output()}\nThe local gateway ended while the journeys ran.`)

  const stats = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')).stats : {}
  const { expected = 0, unexpected = 0, flaky = 0, skipped = 0 } = stats
  // A run that ended badly without a failed journey did not run as it should.
  const failed = Math.max(unexpected, code === 0 && isGatewayUp && expected + flaky > 0 ? 0 : 1)
  if (failed > 0) {
    keepFolder(folder)
    console.log(`Pictures and traces of failed journeys: ${join(folder, 'results')}`)
  }
  return { passed: expected + flaky, failed, skipped, flaky }
}
