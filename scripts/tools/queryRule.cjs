const isInside = (node, outer) => node.range[0] >= outer.range[0] && node.range[1] <= outer.range[1]
const isFunction = (node) => /^(Arrow)?Function/.test(node?.type)

const stale =
  '`{{name}}` decides what is loaded here, but is not in the `query`: what is in sight would stay when it changes.'
const endless =
  'A function made in a component may be another one at each drawing, and would load at each. Give the endpoint ' +
  'itself, or load by `useRequest` and hand over `options`.'

/**
 * ESLint rule: what the loader of a list or of `useRequest` reads from its component also stands in the `query`, and
 * what loads the options of a choice is not made in a component. A screen's route needs no mention: for other params
 * the screen is made anew.
 *
 * @type {import('eslint').Rule.RuleModule}
 */
module.exports = {
  meta: { type: 'problem', schema: [], messages: { stale, endless } },
  create({ sourceCode, report }) {
    /** What an expression reads from the component around it. */
    function readIn(node) {
      const found = []
      const look = (scope) => {
        for (const { identifier, resolved, isValueReference = true } of scope.references) {
          const name = resolved?.defs[0]?.name
          if (!name || !isValueReference || !isInside(identifier, node) || isInside(name, node)) continue
          if (!['module', 'global'].includes(resolved.scope.type))
            found.push({ identifier, variable: resolved })
        }
        scope.childScopes.forEach(look)
      }
      look(sourceCode.getScope(node))
      return found
    }
    const isFromHook = (node) => /\buse[A-Z]\w*[(<]/.test(sourceCode.getText(node))
    /** What a constant is worked out from; nothing for properties and what hooks give. */
    const sourceOf = ({ defs: [{ node }] }) =>
      node.type === 'VariableDeclarator' && node.init && !isFromHook(node.init) ? node.init : undefined

    /** The functions that a loader is made of. */
    function functionsOf(node) {
      if (isFunction(node)) return [node]
      if (node?.type === 'CallExpression') return node.arguments.flatMap(functionsOf)
      if (node?.type !== 'Identifier') return []
      return readIn(node).flatMap(({ variable }) => functionsOf(sourceOf(variable)))
    }

    function check(loader, query) {
      const known = new Set()
      const learn = (node) =>
        readIn(node).forEach(({ variable }) => {
          if (known.has(variable)) return
          known.add(variable)
          const source = sourceOf(variable)
          if (source) learn(source)
        })
      if (query) learn(query)

      const isHarmless = (identifier) =>
        identifier.parent.callee === identifier ||
        identifier.parent.property?.name === 'current' ||
        /^(set|on)[A-Z]|^(navigation|route)$/.test(identifier.name)
      const inspect = (node) =>
        readIn(node).forEach(({ identifier, variable }) => {
          const source = sourceOf(variable)
          if (known.has(variable)) return
          known.add(variable)
          if (source) inspect(source)
          else if (!isHarmless(identifier)) {
            report({ node: identifier, messageId: 'stale', data: { name: identifier.name } })
          }
        })
      functionsOf(loader).forEach(inspect)
    }

    return {
      CallExpression({ callee, arguments: [loader, options] }) {
        if (callee.name !== 'useRequest') return
        const member = (wanted) => options?.properties?.find(({ key }) => key?.name === wanted)?.value
        if (!member('manual')) check(loader, member('query'))
      },
      JSXOpeningElement({ name, attributes }) {
        const given = (wanted) =>
          attributes.find((attribute) => attribute.name?.name === wanted)?.value?.expression
        const [loader, query, request] = ['onRequest', 'query', 'request'].map(given)
        if (loader && query) check(loader, query)
        if (request && /^(Selector|Picker|CascadingPicker)$/.test(name.name) && functionsOf(request).length) {
          report({ node: request, messageId: 'endless' })
        }
      },
    }
  },
}
