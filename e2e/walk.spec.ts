// Presses whatever can be pressed, from each user's home on: every way leads somewhere and back, and whatever the
// replies are, no screen breaks, and every field takes what single keys write.
import { expect } from '@playwright/test'
import { appendFileSync } from 'node:fs'
import { test, type Kind } from './app'
import { paramsFor } from './records'
import { isWhole, type Reached } from './walk/report'
import { screensOf } from './walk/screens'
import { Walker } from './walk/Walker'

/** How many walks share a home with many tabs. */
const walks: Partial<Record<Kind, number>> = {
  manager: 5,
  excavator: 4,
  merchant: 4,
  sales: 1,
  warehouse: 1,
  repairer: 1,
  driver: 1,
  carrier: 1,
}

/**
 * WALK_PRESSES sets another length, and WALK_LOG names a folder in which each walk writes what it presses.
 */
const most = Number(process.env.WALK_PRESSES ?? (isWhole ? 6000 : 200))

const logFor = (name: string) => {
  const since = Date.now()
  return (line: string) => {
    const time = ((Date.now() - since) / 1000).toFixed(1)
    if (process.env.WALK_LOG) appendFileSync(`${process.env.WALK_LOG}/${name}.log`, `${time} ${line}\n`)
  }
}

for (const [kind, count] of Object.entries(walks) as [Kind, number][]) {
  for (let tab = 0; tab < count; tab++) {
    test(`the ${kind} finds his way everywhere from tab ${tab}`, async ({ page }, info) => {
      if (isWhole) test.setTimeout(0) // it ends once everything has been pressed
      const walker = new Walker(page, {
        kind,
        tab: count > 1 ? tab : undefined,
        isThorough: isWhole,
        // screens.spec.ts opens the screens of these two with spoilt replies already.
        spoils: isWhole || (kind !== 'manager' && kind !== 'excavator'),
        writes: true,
        log: logFor(`${kind}-${tab}`),
      })
      await walker.start()
      await walker.walk(most)
      const controls = [...walker.ways.controls.values()]
      const reached: Reached = {
        screens: [...walker.screens],
        pressed: controls.filter(Boolean).length,
        seen: controls.length,
      }
      info.annotations.push({ type: 'walk', description: JSON.stringify(reached) })
      expect(walker.faults).toEqual([])
    })
  }
}

const screensAtOnce = 25

for (const [kind, screens] of Object.entries(screensOf) as [keyof typeof screensOf, string[]][]) {
  for (let first = 0; first < screens.length; first += screensAtOnce) {
    const some = screens.slice(first, first + screensAtOnce)
    test(`the ${kind} writes into every field from ${some[0]} to ${some.at(-1)}`, async ({ page }) => {
      const log = logFor(`${kind}-fields-${first}`)
      const walker = new Walker(page, { kind, isThorough: false, spoils: false, writes: true, log })
      await walker.start()
      const paramsOf = await paramsFor(kind)
      for (const screen of some) {
        const params = paramsOf(screen)
        if (params) await walker.writeOn(screen, params)
      }
      expect(walker.faults).toEqual([])
    })
  }
}
