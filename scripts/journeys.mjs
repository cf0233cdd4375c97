// The browser journeys on the built app, with `--weak-network` in a yard with a weak one. Other arguments go to
// Playwright: `npm run journeys -- e2e/login.spec.ts`.
import { browserPath, installPackages } from './tools/install.mjs'
import { buildApp, runJourneys } from './tools/journeys.mjs'
import { main, PlainError, temporaryFolder } from './tools/processes.mjs'

const WEAK = '--weak-network'

await main(async () => {
  await installPackages()
  const browser = await browserPath()
  const app = temporaryFolder()
  console.log('Building the app ...')
  const build = await buildApp('web', app)
  if (build.code !== 0) throw new PlainError(`${build.output}\nThe app could not be built.`)
  const args = process.argv.slice(2)
  if (args.includes(WEAK)) process.env.WEAK_NETWORK = 'yes'
  const { failed } = await runJourneys({ app, browser, args: args.filter((arg) => arg !== WEAK) })
  return failed > 0 ? 1 : 0
})
