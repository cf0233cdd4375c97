import type { Reporter, TestCase } from '@playwright/test/reporter'
import { routeTable } from '@/app/routeTable'
import type { RouteEntry } from '@/services/routes'

/** `npm run walk` goes on until everything has been pressed. */
export const isWhole = process.env.npm_lifecycle_event === 'walk'

/** What one walk has reached, screens by their routes or titles; it travels to the report as the test's annotation. */
export type Reached = { screens: string[]; pressed: number; seen: number }

/** Tells after the walks how much of the app they have reached, and which screens nobody found a way to. */
export default class WalkReport implements Reporter {
  private walks = new Map<string, Reached>()

  onTestEnd({ id }: TestCase, { annotations }: { annotations: { type: string; description?: string }[] }) {
    const reached = annotations.find(({ type }) => type === 'walk')?.description
    if (reached) this.walks.set(id, JSON.parse(reached) as Reached)
  }

  onEnd() {
    if (!this.walks.size) return
    const walks = [...this.walks.values()]
    const sum = (count: (walk: Reached) => number) => walks.reduce((all, walk) => all + count(walk), 0)
    const found = new Set(walks.flatMap(({ screens }) => screens))
    const screens = Object.entries<RouteEntry>(routeTable)
    const missed = screens
      .filter(([name, { title = name }]) => !found.has(name) && !found.has(title))
      .map(([name]) => name)
    console.log(
      `The walks opened ${screens.length - missed.length} of ${screens.length} screens and pressed ${sum(({ pressed }) => pressed)} of ${sum(({ seen }) => seen)} buttons.`,
    )
    // A short walk leaves out many; a whole one should not.
    if (isWhole && missed.length) console.log(`Nobody came to ${missed.join(', ')}`)
  }
}
