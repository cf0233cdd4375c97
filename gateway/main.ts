import { serve } from '@hono/node-server'
import { parseArgs } from 'node:util'
import { serveApp } from './app'
import { begin } from './begin'
import { DEFAULT_PORT, deploymentOn } from './deployment'
import { gateway } from './gateway'
import { pages } from './pages'
import { accounts, SMS_CODE } from './records/accounts'

const usage = 'Usage: tsx gateway/main.ts [--port NUMBER] [--app FOLDER] [--resettable]'

function fail(message: string): never {
  console.error(message)
  process.exit(1)
}

function readOptions() {
  try {
    return parseArgs({
      options: { port: { type: 'string' }, app: { type: 'string' }, resettable: { type: 'boolean' } },
    }).values
  } catch {
    return fail(usage)
  }
}

const options = readOptions()
const port = Number(options.port ?? DEFAULT_PORT)
if (!Number.isInteger(port) || port < 1 || port > 65534) fail(usage)

// Each journey begins with the records of the seed.
if (options.resettable) {
  gateway.post('/reset', (context) => {
    begin()
    return context.body(null, 204)
  })
}

if (options.app) serveApp(gateway, options.app, deploymentOn(port))

const listen = (fetch: typeof gateway.fetch, at: number) =>
  new Promise<void>((resolve) => {
    // A busy machine hears late that an idle connection was closed, and would lose the call that it sends there.
    const serverOptions = { keepAliveTimeout: 600_000 }
    const server = serve({ fetch, port: at, hostname: '127.0.0.1', serverOptions }, () => resolve())
    server.on('error', (error: NodeJS.ErrnoException) => {
      const isTaken = error.code === 'EADDRINUSE'
      fail(isTaken ? `Port ${at} is taken: end its program or choose another with --port` : error.message)
    })
  })

async function start() {
  begin()
  await listen(gateway.fetch, port)
  await listen(pages.fetch, port + 1)
  console.log(`Local gateway: http://127.0.0.1:${port}   web pages: http://127.0.0.1:${port + 1}`)
  if (options.app) console.log(`App: http://127.0.0.1:${port}/`)
  console.log(`\nPhones that can log in, all with the SMS code ${SMS_CODE}:`)
  for (const { phone, name, note } of accounts.all()) {
    if (note) console.log(`  ${phone}  ${name}  ${note}`)
  }
  console.log('  any other    a new merchant who has still to settle in, after a picture code')
}

void start()
