import { PlainError, startTool } from './processes.mjs'

/**
 * Starts the local gateway and waits until it listens. Its web pages take the port after its own. With `restarts`, it
 * starts anew whenever its code changes; what keeps it from starting is shown at once, to be mended meanwhile. With
 * `resettable`, a call can reset its records to the first ones.
 */
export const startGateway = async (port, app, { restarts = false, resettable = false, env } = {}) => {
  const watch = restarts ? ['watch', '--clear-screen=false'] : []
  const options = [
    '--port',
    String(port),
    ...(app ? ['--app', app] : []),
    ...(resettable ? ['--resettable'] : []),
  ]
  const job = startTool('tsx', [...watch, 'gateway/main.ts', ...options], {
    stdio: ['ignore', 'pipe', restarts ? 'inherit' : 'pipe'],
    env,
  })
  let output = ''
  const isListening = await new Promise((resolve) => {
    for (const stream of [job.child.stdout, job.child.stderr]) {
      stream?.setEncoding('utf8').on('data', (text) => {
        output += text
        // Another program may answer on this port, so only the gateway's own word counts.
        if (output.includes(`http://127.0.0.1:${port}`)) resolve(true)
      })
    }
    void job.done.then(() => resolve(false))
  })
  if (!isListening)
    throw new PlainError(`${output}\nThe local gateway did not start: the lines above say why.`)
  return { ...job, output: () => output }
}
