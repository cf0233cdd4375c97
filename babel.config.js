/** Jest runs no modern modules: with this mark, the module transform turns `import()` into a plain require too. */
const importAsRequire = () => ({
  name: 'import-as-require',
  pre(file) {
    file.set('@babel/plugin-proposal-dynamic-import', '7.0.0')
  },
})

/**
 * Two fingers that touch an iPhone at once come by one event and go by two. React Native counts the events, soon counts
 * less than none, and takes no notice of the last finger: here it counts the fingers.
 */
const countFingers = ({ template, types }) => {
  const isCount = (node) => types.isIdentifier(node, { name: 'trackedTouchCount' })
  const count = (path, found) => {
    found.push(path.node.operator)
    path.replaceWith(template.expression.ast('trackedTouchCount = nativeEvent.touches.length'))
  }
  return {
    name: 'count-fingers',
    pre() {
      this.found = []
    },
    visitor: {
      AssignmentExpression(path) {
        if (path.node.operator === '+=' && isCount(path.node.left)) count(path, this.found)
      },
      UpdateExpression(path) {
        if (isCount(path.node.argument)) count(path, this.found)
      },
    },
    post() {
      if (this.found.join(' ') !== '+= --') throw new Error('React Native counts touches in another way now')
    },
  }
}

module.exports = (api) => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    env: { test: { plugins: [importAsRequire] } },
    // A function: to know whether this file has changed, Expo reads it for no file, which a mere pattern refuses.
    overrides: [{ test: (name) => /ReactFabric-\w+\.js$/.test(name), plugins: [countFingers] }],
  }
}
