const { existsSync, readFileSync, renameSync, writeFileSync } = require('node:fs')
const path = require('node:path')

function change(file, old, young) {
  const source = readFileSync(file, 'utf8')
  if (source.includes(young)) return
  if (!source.includes(old)) throw new Error(`${file} has changed: "${old}" is not in it.`)
  // A file of its own: other checkouts may share the old one, and other commands may be reading it.
  const changed = `${file}.${process.pid}`
  writeFileSync(
    changed,
    source.replace(old, () => young),
  )
  renameSync(changed, file)
}

/**
 * Mends a library's native sources, by lists of [file, what stands there, what takes its place] for each platform. Every
 * command of Expo sees to it, since the packages may be installed anew when the project is there already.
 */
module.exports = (manifest, changes) => {
  const project = path.dirname(require.resolve('../package.json'))
  for (const [platform, parts] of Object.entries(changes)) {
    if (!existsSync(path.join(project, platform))) continue
    for (const [file, old, young] of parts) change(path.join(path.dirname(manifest), file), old, young)
  }
}
