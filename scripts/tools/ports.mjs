import { createServer } from 'node:net'
import { PlainError } from './processes.mjs'

const canListen = (port, host) =>
  new Promise((resolve) => {
    const server = createServer()
    // Other errors mean that the machine lacks this address, so no program can hold the port there.
    server.once('error', (error) => resolve(!['EADDRINUSE', 'EACCES'].includes(error.code)))
    server.listen({ port, host, exclusive: true }, () => server.close(() => resolve(true)))
  })

export const isFree = async (port) => {
  for (const host of ['127.0.0.1', '::1', '0.0.0.0']) {
    if (!(await canListen(port, host))) return false
  }
  return true
}

export const requireFree = async (port, purpose) => {
  if (await isFree(port)) return
  throw new PlainError(
    `Port ${port} is taken, and ${purpose} needs it. Is this command already running in another window? ` +
      'End the program that holds the port, then try again.',
  )
}

let tried = 0

/**
 * A free port whose follower is free too, above all that browsers refuse. Each command begins elsewhere, since two that
 * start together would find the same ports free, and none is handed out twice.
 */
export const freePair = async () => {
  while (tried < 500) {
    const port = 10_102 + ((process.pid + tried++) % 500) * 2
    if ((await isFree(port)) && (await isFree(port + 1))) return port
  }
  throw new PlainError('There is no free port between 10102 and 11101.')
}

/** Waits until an address answers, or the program that should answer has ended. */
export const answers = async (url, job, seconds = 600) => {
  let hasEnded = false
  void job.done.then(() => (hasEnded = true))
  const end = Date.now() + seconds * 1000
  while (!hasEnded && Date.now() < end) {
    try {
      await (await fetch(url)).arrayBuffer()
      return true
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 100))
    }
  }
  return false
}
