// Lists the endpoints that the app calls and the local gateway does not answer yet, with the places that call them.
import { readdirSync, readFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import '../gateway/areas'
import { unanswered } from '../gateway/endpoints'

const source = join(__dirname, '../src/vell')
const missing = new Set(unanswered())
const callers = new Map<string, string[]>()

const files = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path) && !/^services.apis/.test(path))
  .map((path) => join(source, path))

for (const file of files) {
  // Lines may break between the names, as Prettier does with long chains.
  for (const [, names = ''] of readFileSync(file, 'utf8').matchAll(/\bApis((?:\s*\.\s*\w+)+)/g)) {
    const trail = names.replace(/\s/g, '').slice(1).split('.')
    const key = trail.map((_, end) => trail.slice(0, end + 1).join('.')).find((name) => missing.has(name))
    if (key) callers.set(key, [...new Set([...(callers.get(key) ?? []), relative(source, file)])])
  }
}

for (const key of [...callers.keys()].sort()) console.log(`${key}  (${callers.get(key)?.join(', ')})`)
console.log(`${callers.size} endpoints that the app calls have no answer in the gateway yet.`)
