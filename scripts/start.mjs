// The app in the browser with its local gateway, until Ctrl-C.
import { spawn } from 'node:child_process'
import { installPackages } from './tools/install.mjs'
import { startGateway } from './tools/gateway.mjs'
import { answers, requireFree } from './tools/ports.mjs'
import { main, PlainError, startTool } from './tools/processes.mjs'

// The settings name these two; a phone's build looks for its code on 8081.
const gatewayPort = 4310
const appPort = 8081
const address = `http://localhost:${appPort}`

const follow = (job, listener) => {
  for (const stream of [job.child.stdout, job.child.stderr]) stream?.setEncoding('utf8').on('data', listener)
}

/** Has the app's code built now, so that the first page opens at once. */
const warmUp = async () => {
  const page = await (await fetch(address)).text()
  const script = page.match(/<script src="([^"]+)"/)?.[1].replaceAll('&amp;', '&')
  await (await fetch(new URL(script, address))).arrayBuffer()
}

/** The browser belongs to the user: it may be his only one, and stays when this command ends. */
const open = (program, ...args) =>
  spawn(program, [...args, address], { detached: true, stdio: 'ignore', windowsHide: true })
    .on('error', () => undefined) // the address stands above
    .unref()

const openBrowser = () => {
  if (!process.stdout.isTTY || process.env.CI) return
  if (process.platform === 'darwin') open('open')
  else if (process.platform === 'win32') open('cmd', '/c', 'start')
  else if (process.env.DISPLAY || process.env.WAYLAND_DISPLAY) open('xdg-open')
}

await main(async () => {
  await installPackages()
  await requireFree(gatewayPort, 'the local gateway')
  await requireFree(gatewayPort + 1, "the local gateway's web pages")
  await requireFree(appPort, 'the app')

  console.log('Starting the gateway and the app ...')
  const gateway = await startGateway(gatewayPort, undefined, { restarts: true })
  const app = startTool('expo', ['start', '--localhost', '--port', String(appPort)])
  follow(app, (text) => process.stdout.write(text))
  if (!(await answers(address, app))) throw new PlainError('The app did not start: the lines above say why.')
  await warmUp()

  console.log(`\n${gateway.output().trim()}\n\nThe app: ${address}\nCtrl-C ends it.\n`)
  follow(gateway, (text) => process.stdout.write(text))
  openBrowser()

  const ended = await Promise.race([
    gateway.done.then(() => 'The local gateway'),
    app.done.then(() => 'The app server'),
  ])
  throw new PlainError(`${ended} ended by itself: the lines above say why.`)
})
