const { getDefaultConfig } = require('expo/metro-config')
require('./scripts/metro/ownChunks')

const config = getDefaultConfig(__dirname)

// The environment's name is written into the code: builds for others must not share translated files.
config.cacheVersion = process.env.EXPO_PUBLIC_APP_ENV ?? ''

// The character tables of Chinese PDF documents are files of their own, loaded when a document needs one.
config.resolver.assetExts.push('bcmap')

module.exports = config
