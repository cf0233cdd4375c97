// Builds the app for a web server, into dist/: see DEPLOYMENT.md.
import { join } from 'node:path'
import { installPackages } from './tools/install.mjs'
import { buildApp } from './tools/journeys.mjs'
import { main, PlainError, root } from './tools/processes.mjs'
import { requireServers } from './tools/release.mjs'

await main(async () => {
  await installPackages()
  const environment = process.env.EXPO_PUBLIC_APP_ENV || 'pre'
  requireServers(environment, process.argv)
  console.log(`Building the app for "${environment}" ...`)
  const { code, output } = await buildApp('web', join(root, 'dist'), '', { EXPO_PUBLIC_APP_ENV: environment })
  if (code !== 0) throw new PlainError(`${output}\nThe app could not be built.`)
  console.log('It stands in dist/.')
})
