import { showFailure } from '../overlays'
import { dataHandlers } from './handlers/data'
import { deviceHandlers } from './handlers/device'
import { navigationHandlers } from './handlers/navigation'
import type { Handler, Host } from './handlers/types'

const handlers = new Map<string, Handler>(
  Object.entries({ ...navigationHandlers, ...dataHandlers, ...deviceHandlers }),
)

/** Hands a page's request to its handler and does not wait for it. Types without a handler say nothing to the app. */
export async function dispatch(type: string, data: unknown, host: Omit<Host, 'answer'>) {
  try {
    await handlers.get(type)?.(data, { ...host, answer: (answer) => host.post(type, answer) })
  } catch (error) {
    showFailure(error)
  }
}
