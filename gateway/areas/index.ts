import { readdirSync } from 'node:fs'
import { createRequire } from 'node:module'

const load = createRequire(__filename)

// Each module of this folder answers one area of the catalogue: a new one needs no line here. Finder and editors put
// files of their own beside them.
for (const file of readdirSync(__dirname)) {
  if (/^\w+\.ts$/.test(file) && file !== 'index.ts') load(`./${file}`)
}
