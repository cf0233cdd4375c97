// The screens that links open, from the route tables.
import { routeTable } from '@/app/routeTable'
import { isOpenToLinks } from '@/services/linkRules'
import type { RouteEntry } from '@/services/routes'

const all = Object.entries<RouteEntry>(routeTable)
  .map(([name, entry]) => ({ name, ...entry }))
  // The home is always open; opening it again starts nothing.
  .filter(({ name }) => !['/', '/init-screen'].includes(name) && isOpenToLinks({ route: name }, () => false))

export const screensOf = {
  manager: all.map(({ name }) => name),
  excavator: all.filter(({ excavator }) => excavator).map(({ name }) => name),
}

export const shopScreens = screensOf.manager.filter((name) => /^\/(merchant|overflow)\//.test(name))
