import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

const readme = readFileSync(join(__dirname, 'README.md'), 'utf8')
const rows = readme.split('\n').filter((line) => /^\| (Android|iPhone|both) /.test(line))

/** Paths begin in `src/vell/`, some in the repository. */
const find = (path: string) => [`src/vell/${path}`, path].find((place) => existsSync(place))

/** Somebody with a phone in his hand looks for a workaround by these names: after a move or a renaming they would lead nowhere. */
it('names files and code that are there', () => {
  const lost = rows.flatMap((row) => {
    const [, without, ours] = row.split(' | ').map((cell) => cell.trim())
    const names = [...(ours ?? '').matchAll(/`([^`]+)`/g)].map(([, name = '']) => name)
    const paths = names.filter((name) => /\.(tsx?|js|json|kt|java|swift)$/.test(name))
    const code = paths.map((path) => readFileSync(find(path) ?? '/dev/null', 'utf8')).join('\n')
    return names
      .filter((name) => !(paths.includes(name) ? find(name) : code.includes(name)))
      .map((name) => `${without}: ${name}`)
  })
  expect(rows.length).toBeGreaterThan(100)
  expect(lost).toEqual([])
})
