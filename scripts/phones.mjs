// Plays the scripts of both phones' apps. Arguments go to Playwright: `npm run phones -- -g "android.*logs in"`.
import { installPackages } from './tools/install.mjs'
import { buildPhone, runJourneys } from './tools/journeys.mjs'
import { main, PlainError, temporaryFolder } from './tools/processes.mjs'

await main(async () => {
  await installPackages()
  const phones = temporaryFolder()
  console.log('Building the app for both phones ...')
  const builds = await Promise.all([buildPhone('android', phones), buildPhone('ios', phones)])
  for (const { code, output } of builds) {
    if (code !== 0) throw new PlainError(`${output}\nThe app could not be built.`)
  }
  const { failed } = await runJourneys({ phones, args: process.argv.slice(2) })
  return failed > 0 ? 1 : 0
})
