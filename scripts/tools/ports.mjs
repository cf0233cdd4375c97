import { createServer } from 'node:net'
import { PlainError } from './processes.mjs'

const canListen = (port, host) =>
  new Promise((resolve) => {
    const server = createServer()
    // An address that this machine does not have cannot be taken either.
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

/** The first of `count` free ports in a row, looked for from `from` on. */
export const freePorts = async (from, count) => {
  for (let first = from; first < from + 500; first += count) {
    const free = await Promise.all(Array.from({ length: count }, (_, index) => isFree(first + index)))
    if (free.every(Boolean)) return first
  }
  throw new PlainError(`No ${count} free ports in a row between ${from} and ${from + 500}.`)
}

/** Waits until an address answers, but no longer than the program that should answer lives. */
export const answers = async (url, job, seconds = 60) => {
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
