/** Jest runs no modern modules: with this mark, the module transform turns `import()` into a plain require too. */
const importAsRequire = () => ({
  name: 'import-as-require',
  pre(file) {
    file.set('@babel/plugin-proposal-dynamic-import', '7.0.0')
  },
})

module.exports = (api) => {
  api.cache(true)
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importAsRequire] } } }
}
