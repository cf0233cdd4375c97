const { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs')
const path = require('node:path')

/** What becomes of a library's files, by their paths. Changes are [file, what stands there, what takes its place]. */
function changed(name, { version, ...changes }, platforms) {
  const manifest = require.resolve(`${name}/package.json`)
  const wanted = platforms.flatMap((platform) => changes[platform] ?? [])
  const installed = require(manifest).version
  if (wanted.length && installed !== version)
    throw new Error(`${name} is ${installed} now: see what withLibraries.js still has to change in it.`)
  const sources = new Map()
  for (const [place, old, young] of wanted) {
    const file = path.join(path.dirname(manifest), place)
    // Without an old text the whole file is ours.
    const source = old === null ? young : (sources.get(file) ?? readFileSync(file, 'utf8'))
    const isDone = source.includes(young)
    if (!isDone && !source.includes(old))
      throw new Error(`"${old}" is not in ${file}. If withLibraries.js is newer, install the packages anew.`)
    sources.set(file, isDone ? source : source.replace(old, () => young))
  }
  return sources
}

function write(text, file) {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return
  mkdirSync(path.dirname(file), { recursive: true })
  // A file of its own: other checkouts may share the old one, and other commands may be reading it.
  const draft = `${file}.${process.pid}`
  writeFileSync(draft, text)
  renameSync(draft, file)
}

/**
 * Mends libraries' native sources for the platforms whose projects are there. Every command of Expo sees to it, since the
 * packages may be installed anew meanwhile.
 */
function changeSources(libraries) {
  const project = path.dirname(require.resolve('../package.json'))
  const platforms = ['ios', 'android'].filter((platform) => existsSync(path.join(project, platform)))
  for (const [name, library] of Object.entries(libraries)) changed(name, library, platforms).forEach(write)
}

module.exports = { changed, changeSources }
