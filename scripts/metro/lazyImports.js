/**
 * In the browser a module runs when something of it is first used, not when it is imported: the start runs only what
 * its screen shows. Exports are plain values there, as they were when their module had run: none changes later.
 */
const worker = require('@expo/metro-config/build/transform-worker/transform-worker')

const asLazy = ({ customTransformOptions, ...options }) => ({
  ...options,
  inlineRequires: true,
  customTransformOptions: { ...customTransformOptions, liveBindings: 'false' },
})

exports.transform = (config, root, file, data, options) =>
  worker.transform(config, root, file, data, options.platform === 'web' ? asLazy(options) : options)
