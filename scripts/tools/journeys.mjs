import { existsSync, readFileSync, renameSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { startGateway } from './gateway.mjs'
import { freePair } from './ports.mjs'
import { behindOthers, keepFolder, root, run, start, startTool, stop, temporaryFolder } from './processes.mjs'

/** Builds the app, or another project of this repository, into a folder. Journeys wait for the browser's files alone. */
export const buildApp = (platform, folder, project = '', env = {}) => {
  const options = ['--platform', platform, '--output-dir', folder, '--max-workers', '4']
  // A phone's script is played in Node, and tells where it fails.
  if (platform !== 'web') options.push('--no-bytecode', '--no-minify')
  const job = startTool('expo', ['export', ...options], {
    cwd: join(root, project),
    // No export changes after loading. Without code that allows for it, the browser's files are a twelfth smaller.
    env: platform === 'web' && !project ? { EXPO_UNSTABLE_LIVE_BINDINGS: 'false', ...env } : env,
  })
  return run(platform === 'web' ? job : behindOthers(job))
}

const compilers = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' }

/** Builds a phone's script as `folder/<platform>.js`, which the compiler of the phones' engine has to take too. */
export const buildPhone = async (platform, folder) => {
  const output = join(folder, platform)
  const build = await buildApp(platform, output)
  if (build.code !== 0) return build
  const { fileMetadata } = JSON.parse(readFileSync(join(output, 'metadata.json'), 'utf8'))
  const script = join(folder, `${platform}.js`)
  renameSync(join(output, fileMetadata[platform].bundle), script)
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', compilers[process.platform], 'hermesc')
  return run(behindOthers(start(compiler, ['-w', '-emit-binary', '-out', `${script}.hbc`, script])))
}

/** With more of them no run is quicker, and what a journey waits for comes late. */
const most = availableParallelism()

/** Runs the journeys on a built app and counts how they ended. Those that run side by side have a gateway each. */
export const runJourneys = async ({ app, browser, phones, args = [] }) => {
  const given = args.indexOf('--workers')
  const workers = given < 0 ? most : Number(args[given + 1])
  const ports = []
  while (ports.length < workers) ports.push(await freePair())
  const gateways = await Promise.all(ports.map((port) => startGateway(port, app, { resettable: true })))
  const addresses = ports.map((port) => `http://127.0.0.1:${port}`)
  const folder = temporaryFolder()
  const report = join(folder, 'report.json')
  const options = ['--workers', String(workers), '--output', join(folder, 'results')]
  const journeys = startTool('playwright', ['test', ...options, ...args], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: {
      APP_URLS: addresses.join(' '),
      CHROMIUM_PATH: browser,
      PHONE_SCRIPTS: phones,
      JOURNEYS_REPORT: report,
    },
  })
  const { code } = await journeys.done
  const ended = gateways.filter(({ child }) => child.exitCode !== null)
  for (const { output } of ended) console.log(`${output()}\nA local gateway ended while the journeys ran.`)
  await Promise.all(gateways.map(stop))

  const stats = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')).stats : {}
  const { expected = 0, unexpected = 0, flaky = 0, skipped = 0 } = stats
  // A run can fail without a failed journey, for example when a gateway has ended.
  const failed = Math.max(unexpected, code === 0 && !ended.length && expected + flaky > 0 ? 0 : 1)
  if (failed + flaky > 0) {
    keepFolder(folder)
    console.log(`Pictures and traces of failed journeys: ${join(folder, 'results')}`)
  }
  return { passed: expected + flaky, failed, skipped, flaky }
}
