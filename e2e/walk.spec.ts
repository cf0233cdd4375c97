// Presses whatever can be pressed, from each user's home on: every way leads somewhere and back, and whatever the
// replies are, no screen breaks.
import { expect } from '@playwright/test'
import { appendFileSync } from 'node:fs'
import { test, type Kind } from './app'
import { isWhole, type Reached } from './walk/report'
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

/** WALK_PRESSES sets another length, and WALK_LOG names a folder in which each walk writes what it presses. */
const most = Number(process.env.WALK_PRESSES ?? (isWhole ? 6000 : 250))

for (const [kind, count] of Object.entries(walks) as [Kind, number][]) {
  for (let tab = 0; tab < count; tab++) {
    test(`the ${kind} finds his way everywhere from tab ${tab}`, async ({ page }, info) => {
      test.setTimeout(60_000 + most * 1000)
      const since = Date.now()
      const walker = new Walker(page, {
        kind,
        tab: count > 1 ? tab : undefined,
        isThorough: isWhole,
        // Their screens bear poor records in screens.spec.ts.
        spoils: isWhole || (kind !== 'manager' && kind !== 'excavator'),
        log: (line) =>
          process.env.WALK_LOG &&
          appendFileSync(
            `${process.env.WALK_LOG}/${kind}-${tab}.log`,
            `${((Date.now() - since) / 1000).toFixed(1)} ${line}\n`,
          ),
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
