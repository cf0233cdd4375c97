const { buildSync } = require('esbuild')

/** The app's own rules, for a phone whose size does not matter. */
function loadRules() {
  const entry = require.resolve('../../src/vell/kit/style/rules.ts')
  const phone = {
    'react-native': { Dimensions: { get: () => ({ width: 375 }) }, PixelRatio: { get: () => 2 } },
    'react-native-safe-area-context': {},
    '@/phone/platform': {},
  }
  const { outputFiles } = buildSync({
    entryPoints: [entry],
    bundle: true,
    write: false,
    format: 'cjs',
    external: Object.keys(phone),
  })
  const module = { exports: {} }
  new Function('module', 'exports', 'require', outputFiles[0].text)(
    module,
    module.exports,
    (name) => phone[name],
  )
  return module.exports
}

const { ruleOf } = loadRules()

// A placeholder may stand for a size, a colour or an alignment.
const samples = ['12', 'white', 'center']
const isKnown = (name) => samples.some((sample) => ruleOf(name.replaceAll('\0', sample)))

/** Names that end in "Style" but take no class names: properties of styles or of the phone's own widgets. */
const others = /^(bar|border|font|outline|statusBar|textDecoration)Style$/
const takesNames = (name) => /^(style|\w+Style)$/.test(name) && !others.test(name)

const nameOf = (key) => key.name ?? key.value

/**
 * ESLint rule: reports each class name for which the app's style rules have no meaning.
 *
 * @type {import('eslint').Rule.RuleModule}
 */
module.exports = {
  meta: {
    type: 'problem',
    schema: [],
    messages: { unknown: '"{{name}}" is no style name: it would change nothing. See kit/style/rules.ts.' },
  },
  create(context) {
    const checked = new Set()

    const checkText = (node, text) => {
      for (const name of text.split(/\s+/)) {
        if (name && name !== '\0' && !isKnown(name)) {
          context.report({ node, messageId: 'unknown', data: { name: name.replaceAll('\0', '…') } })
        }
      }
    }

    const definitionOf = (identifier) => {
      let scope = context.sourceCode.getScope(identifier)
      while (scope && !scope.set.has(identifier.name)) scope = scope.upper
      return scope?.set.get(identifier.name)?.defs[0]
    }

    /** What a constant of this file may be: also one that was taken out of a table. */
    const sourcesOf = (identifier) => {
      const definition = definitionOf(identifier)
      if (definition?.type !== 'Variable' || definition.parent.kind !== 'const') return []
      const { id, init } = definition.node
      if (id.type === 'Identifier') return [init]
      const entry = id.properties?.find(({ value }) => value === definition.name)
      return entry ? membersIn(init, nameOf(entry.key)) : []
    }

    /** The values under a name in what may be a table of this file; without a name, all of them. */
    const membersIn = (node, name) => {
      while (node?.type.startsWith('TS')) node = node.expression
      if (node?.type === 'Identifier') return sourcesOf(node).flatMap((source) => membersIn(source, name))
      if (node?.type === 'MemberExpression')
        return membersOf(node).flatMap((source) => membersIn(source, name))
      if (node?.type !== 'ObjectExpression') return []
      return node.properties
        .filter((entry) => entry.type === 'Property' && (!name || nameOf(entry.key) === name))
        .map(({ value }) => value)
    }
    const membersOf = ({ object, property, computed }) =>
      membersIn(object, computed ? property.value : property.name)

    const returnsIn = (node) => {
      if (node.type === 'ReturnStatement') return [node.argument]
      if (/Function/.test(node.type)) return []
      const parts = context.sourceCode.visitorKeys[node.type].flatMap((key) => node[key])
      return parts.filter(Boolean).flatMap(returnsIn)
    }

    /** What a function of this file may return. */
    const returnsOf = (callee) => {
      if (callee.type !== 'Identifier') return []
      const { node } = definitionOf(callee) ?? {}
      const made = node?.type === 'VariableDeclarator' ? node.init : node
      if (!/Function/.test(made?.type)) return []
      return made.body.type === 'BlockStatement' ? returnsIn(made.body) : [made.body]
    }

    /** Follows whatever the expression may come to, down to its texts. */
    const check = (node) => {
      if (!node || checked.has(node)) return
      checked.add(node)
      switch (node.type) {
        case 'Literal':
          return typeof node.value === 'string' && checkText(node, node.value)
        case 'TemplateLiteral': {
          const texts = node.quasis.map(({ value }) => value.cooked)
          checkText(node, texts.join('\0'))
          const isWholeName = (_, index) => /(^|\s)$/.test(texts[index]) && /^(\s|$)/.test(texts[index + 1])
          return node.expressions.filter(isWholeName).forEach(check)
        }
        case 'ConditionalExpression':
          return [node.consequent, node.alternate].forEach(check)
        case 'LogicalExpression':
          return (node.operator === '&&' ? [node.right] : [node.left, node.right]).forEach(check)
        case 'ArrayExpression':
          return node.elements.forEach(check)
        case 'JSXExpressionContainer':
        case 'TSAsExpression':
        case 'TSSatisfiesExpression':
        case 'TSNonNullExpression':
          return check(node.expression)
        case 'Identifier':
          return sourcesOf(node).forEach(check)
        case 'MemberExpression':
          return membersOf(node).forEach(check)
        case 'CallExpression':
          return returnsOf(node.callee).forEach(check)
      }
    }

    return {
      'CallExpression[callee.name="css"]': (node) => node.arguments.forEach(check),
      'CallExpression[callee.object.name="css"][callee.property.name="create"]'({ arguments: [sheet] }) {
        if (sheet?.type === 'ObjectExpression') sheet.properties.forEach(({ value }) => check(value))
      },
      'JSXOpeningElement:not([name.name="StatusBar"]) > JSXAttribute': ({ name, value }) =>
        takesNames(String(name.name)) && check(value),
      Property({ key, value, computed }) {
        if (computed || !takesNames(String(nameOf(key)))) return
        // `{ style = 'row' }` takes a property apart, with a value in reserve.
        check(value.type === 'AssignmentPattern' ? value.right : value)
      },
    }
  },
}
