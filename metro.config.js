const { getDefaultConfig } = require('expo/metro-config')
require('./scripts/metro/ownChunks')

const config = getDefaultConfig(__dirname)

// In the browser a module runs when something of it is first used, so that the start runs only what its screen shows.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
})

// Translated files are kept for the next build, unless it is for another environment.
config.cacheVersion = process.env.EXPO_PUBLIC_APP_ENV

// The character tables of Chinese PDF documents are files of their own, loaded when a document needs one.
config.resolver.assetExts.push('bcmap')

// The phones' own pagers end the app when tabs or their screen go at a bad moment: tabs move there as in the browser.
config.resolver.resolveRequest = (context, name, platform) => {
  const isPager = name === './Pager' && context.originModulePath.includes('react-native-tab-view')
  return context.resolveRequest(context, name, isPager ? 'web' : platform)
}

module.exports = config
