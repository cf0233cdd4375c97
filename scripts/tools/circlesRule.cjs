const { readdirSync } = require('node:fs')
const { join, relative, sep } = require('node:path')
const { buildSync } = require('esbuild')

const folders = ['src', 'gateway', 'e2e', 'scripts']
const code = ['.ts', '.tsx', '.mjs', '.js', '.cjs', '.json']
/** The file endings on a phone and in the browser, where a `.web` file replaces the common one. */
const platforms = [code, ['.web.ts', '.web.tsx', ...code]]

/** What each file imports when it runs, as `{ path, original }`: imported types are gone by then. */
function importsIn(folder, files, resolveExtensions) {
  const { metafile } = buildSync({
    stdin: { contents: files.map((file) => `import './${file}'`).join('\n'), resolveDir: folder },
    absWorkingDir: folder,
    bundle: true,
    write: false,
    metafile: true,
    outdir: 'out',
    packages: 'external',
    platform: 'node',
    format: 'esm',
    jsx: 'preserve',
    logLevel: 'error',
    loader: { '.png': 'empty', '.css': 'empty' },
    resolveExtensions,
  })
  return new Map(Object.entries(metafile.inputs).map(([file, { imports }]) => [file, imports]))
}

/** The files whose imports lead back to themselves; those of one circle share a mark. */
function circlesOf(imports) {
  const [reached, lowest, marks] = [new Map(), new Map(), new Map()]
  const way = []
  const visit = (file) => {
    reached.set(file, reached.size)
    lowest.set(file, reached.get(file))
    way.push(file)
    for (const { path } of imports.get(file) ?? []) {
      if (!imports.has(path) || marks.has(path)) continue
      if (!reached.has(path)) visit(path)
      lowest.set(file, Math.min(lowest.get(file), lowest.get(path)))
    }
    if (lowest.get(file) !== reached.get(file)) return
    for (const one of way.splice(way.indexOf(file))) marks.set(one, file)
  }
  for (const file of imports.keys()) if (!reached.has(file)) visit(file)
  return marks
}

/** Returns a function that tells which of a file's imports lead back to it. */
function findCircles(folder, files) {
  const graphs = platforms.map((extensions) => {
    const imports = importsIn(folder, files, extensions)
    return { imports, marks: circlesOf(imports) }
  })
  return (file) => {
    const back = graphs.flatMap(({ imports, marks }) =>
      (imports.get(file) ?? []).filter(({ path }) => marks.has(path) && marks.get(path) === marks.get(file)),
    )
    return new Set(back.map(({ original }) => original))
  }
}

function findOwnCircles(root) {
  const files = folders
    .flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: true }).map((name) => join(folder, name)),
    )
    .filter((file) => /\.tsx?$/.test(file))
  return findCircles(
    root,
    files.map((file) => file.replaceAll(sep, '/')),
  )
}

let circlesFrom

/**
 * ESLint rule: no module imports another that leads back to it. All files are read once, which takes a second.
 *
 * @type {import('eslint').Rule.RuleModule & { findCircles: typeof findCircles }}
 */
module.exports = {
  findCircles,
  meta: {
    type: 'problem',
    schema: [],
    messages: { circle: '"{{name}}" leads back here: move what both need into a module of its own.' },
  },
  create(context) {
    circlesFrom ??= findOwnCircles(context.cwd)
    const names = circlesFrom(relative(context.cwd, context.filename).replaceAll(sep, '/'))
    const check = ({ source }) => {
      if (names.has(source?.value))
        context.report({ node: source, messageId: 'circle', data: { name: source.value } })
    }
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    }
  },
}
