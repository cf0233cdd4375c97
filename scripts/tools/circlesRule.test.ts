import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findCircles } from './circlesRule.cjs'

const files = {
  'order.ts': "import { name } from './names'; import('./machine'); export const order = name",
  'machine.ts': "export * from './site'",
  'site.ts': "import { order } from './order'; export const site = order",
  'names.ts': "import type { order } from './order'; export const name: typeof order = ''",
  'camera.ts': 'export const camera = 1',
  'camera.web.ts': "import { scan } from './scan'; export const camera = scan",
  'scan.ts': "import { camera } from './camera'; export const scan = camera",
}

test('finds what leads back, on the phone or in the browser, but for types', () => {
  const folder = mkdtempSync(join(tmpdir(), 'circles-'))
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text)
  const circlesFrom = findCircles(folder, Object.keys(files))
  rmSync(folder, { recursive: true })
  expect(Object.keys(files).map((name) => [...circlesFrom(name)])).toEqual([
    ['./machine'],
    ['./site'],
    ['./order'],
    [],
    [],
    ['./scan'],
    ['./camera'],
  ])
})
