import type { NavTarget } from './apis/types'
import { context } from './context'
import { isRecord } from './isRecord'

/** Params come as a record, at times as its JSON; whatever else comes counts as none. */
function readParams(params: unknown): object {
  try {
    const value: unknown = typeof params === 'string' ? JSON.parse(params) : params
    return isRecord(value) ? value : {}
  } catch {
    return {}
  }
}

type Options = {
  /** Opens one more screen also when one of that name is open. */
  isNew?: boolean
  /** Handed to the screen as well; the target's own win. */
  params?: object
}

/**
 * Opens the screen that the server names, in a message, its buttons or a notification. False: it names none, or
 * one that this version of the app lacks.
 */
export async function openTarget(target: NavTarget | null | undefined, { isNew, params }: Options = {}) {
  const { navigation } = await context()
  const name = target?.pageName
  const known = navigation.getState()?.routeNames
  if (!name || known?.includes(name) === false) return false
  navigation[isNew ? 'push' : 'navigate'](name, { ...params, ...readParams(target.params) })
  return true
}
