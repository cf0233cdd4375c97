const { getDefaultConfig } = require('expo/metro-config')
require('./scripts/metro/ownChunks')

const config = getDefaultConfig(__dirname)

// In the browser a module runs when something of it is first used, so that the start runs only what its screen shows.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
})

// Translated files are kept for the next build, unless it is for another environment.
config.cacheVersion = process.env.EXPO_PUBLIC_APP_ENV

// The character tables of Chinese PDF documents, and what reads scanned ones, are files of their own, loaded when a document
// needs one.
config.resolver.assetExts.push('bcmap', 'wasm')

module.exports = config
