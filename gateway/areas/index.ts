import { readdirSync } from 'node:fs'
import { createRequire } from 'node:module'

const load = createRequire(__filename)

// Each file of this folder answers one area of the catalogue: a new one needs no line here.
for (const file of readdirSync(__dirname)) {
  if (file !== 'index.ts' && !file.includes('.test.')) load(`./${file}`)
}
