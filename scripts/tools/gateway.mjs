import { PlainError, startTool } from './processes.mjs'
import { answers } from './ports.mjs'

/** Starts the local gateway. Its web pages take the port after its own. */
export const startGateway = async (port, app) => {
  const job = startTool('tsx', ['gateway/main.ts', '--port', String(port), ...(app ? ['--app', app] : [])])
  let output = ''
  for (const stream of [job.child.stdout, job.child.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => (output += text))
  }
  if (!(await answers(`http://127.0.0.1:${port}/`, job))) {
    throw new PlainError(`${output}\nThe local gateway did not start: the lines above say why.`)
  }
  return { ...job, output: () => output }
}
