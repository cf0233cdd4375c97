const { existsSync, readFileSync, renameSync, writeFileSync } = require('node:fs')
const path = require('node:path')

const read = 'let assets = try await mediaHandler.handleMultipleMedia(selection)'
const readEach = `let assets = await asyncMap(selection) { item in
          (try? await mediaHandler.handleMultipleMedia([item]).first) ?? AssetInfo()
        }`

/**
 * On iPhones a photo may lie in the cloud alone. Without a network the picker would then refuse the whole choice; so that
 * one comes without an address, and the others as they are. Every command of Expo sees to it, since the packages may be
 * installed anew when the project is there already.
 */
module.exports = (config) => {
  const project = path.dirname(require.resolve('../package.json'))
  if (!existsSync(path.join(project, 'ios'))) return config
  const picker = path.dirname(require.resolve('expo-image-picker/package.json'))
  const file = path.join(picker, 'ios/ImagePickerModule.swift')
  const source = readFileSync(file, 'utf8')
  if (source.includes(readEach)) return config
  if (!source.includes(read)) throw new Error(`The picker has changed: "${read}" is not in it.`)
  // A file of its own: other checkouts may share the old one, and other commands may be reading it.
  const changed = `${file}.${process.pid}`
  writeFileSync(
    changed,
    source.replace(read, () => readEach),
  )
  renameSync(changed, file)
  return config
}
