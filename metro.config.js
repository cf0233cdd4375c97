const { readFileSync } = require('node:fs')
const { getDefaultConfig } = require('expo/metro-config')
require('./scripts/metro/ownChunks')

const config = getDefaultConfig(__dirname)

config.transformerPath = require.resolve('./scripts/metro/lazyImports')

// Translated files are kept for the next build, unless it is for another environment or translates otherwise.
config.cacheVersion = `${process.env.EXPO_PUBLIC_APP_ENV} ${readFileSync(config.transformerPath)}`

// The character tables of Chinese PDF documents are files of their own, loaded when a document needs one.
config.resolver.assetExts.push('bcmap')

module.exports = config
