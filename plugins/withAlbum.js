const { readFileSync, rmSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const { withDangerousMod } = require('expo/config-plugins')

const read = 'let assets = try await mediaHandler.handleMultipleMedia(selection)'
const readEach = `let assets = await asyncMap(selection) { item in
          (try? await mediaHandler.handleMultipleMedia([item]).first) ?? AssetInfo()
        }`

/**
 * On iPhones a photo may lie in the cloud alone. Without a network the picker would then refuse the whole choice; so that
 * one comes without an address, and the others as they are.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const picker = path.dirname(require.resolve('expo-image-picker/package.json'))
      const file = path.join(picker, 'ios/ImagePickerModule.swift')
      const source = readFileSync(file, 'utf8')
      if (source.includes(readEach)) return mod
      if (!source.includes(read)) throw new Error(`The picker has changed: "${read}" is not in it.`)
      rmSync(file) // other checkouts may share it
      writeFileSync(
        file,
        source.replace(read, () => readEach),
      )
      return mod
    },
  ])
