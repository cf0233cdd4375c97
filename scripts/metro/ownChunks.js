/**
 * Expo puts every module that two screens share into one file, which the browser has to load before the first screen:
 * it grows with each new screen. Here the files are cut so that the start stays small, and each screen's own file too:
 *
 * - the engine, of which every screen is made, comes in a script before the start's: the browser reads the two side by
 *   side, and runs the first while it still reads the second;
 * - what many screens need comes in the widgets' file, once the first screen stands;
 * - what a few need and is heavy, such as the map, comes in a file of its own;
 * - everything else comes with each screen that needs it. A module that comes twice is defined once.
 *
 * A screen's file is loaded together with those that it shares (src/vell/phone/shell/loadTogether.ts).
 *
 * Expo has no setting for this, so its files are replaced by ours just before it names them. Another release of Expo may
 * do without what is used here: then its own files stay, the start is larger, and `npm test` tells by how much.
 */
const { normalize } = require('node:path')

const goOnWithout = (error) =>
  console.warn(
    `scripts/metro/ownChunks.js does not fit this Expo, and the start is larger without it: ${error}`,
  )

/** What is replaced; nothing where Expo no longer has it. */
function ofExpo() {
  try {
    const naming = require('@expo/metro-config/build/serializer/computeChunkFilenames')
    const { Chunk } = require('@expo/metro-config/build/serializer/serializeChunks')
    if (naming.precomputeChunkFilenames && Chunk) return { naming, Chunk }
    throw new Error('its files are named in another way')
  } catch (error) {
    goOnWithout(error)
    return { naming: {}, Chunk: class {} }
  }
}
const { naming, Chunk } = ofExpo()

const ENGINE = normalize('phone/shell/engine.ts')
const WIDGETS = normalize('app/start/widgets.ts')
/** The first screen after a login. Its share of the widgets gets a file of its own, so that it waits for no more. */
const HOME = normalize('pages/home/RootTabs.tsx')

/** A module that at least so many files need, or this part of all files, goes into the widgets' file. */
const MANY = 6
const MANY_OF_ALL = 1 / 20
/** The least characters of code for a file of its own. Compressed they weigh a third. */
const WORTH_A_FILE = 15_000

const { precomputeChunkFilenames } = naming
naming.precomputeChunkFilenames = (files) => {
  try {
    const [{ graph, options }] = files.chunks
    const isSplit = graph.transformOptions.platform === 'web' && options.serializerOptions?.splitChunks
    if (isSplit) cutByScreen(files.chunks, files.chunksByPath)
  } catch (error) {
    goOnWithout(error)
  }
  return precomputeChunkFilenames(files)
}

/** A file that others may have to be loaded with. */
class OwnChunk extends Chunk {
  shared = new Set()

  getAsyncChunkTargets(chunksByPath) {
    const targets = super.getAsyncChunkTargets(chunksByPath)
    for (const { shared } of [...targets]) for (const chunk of shared) targets.add(chunk)
    return targets
  }

  getComputedPathsForAsyncDependencies(chunksByPath, filenames) {
    const addresses = super.getComputedPathsForAsyncDependencies(chunksByPath, filenames)
    for (const path in addresses) {
      const chunk = chunksByPath.get(path)
      const addressOf = (other) => addresses[path].replace(filenames.get(chunk), filenames.get(other))
      if (chunk.shared.size) addresses[path] = [chunk, ...chunk.shared].map(addressOf)
    }
    return addresses
  }
}

const without = (modules, others) => new Set([...modules].filter((module) => !others.has(module)))

/** Replaces Expo's files, of which the first is the start. */
function cutByScreen(chunks, chunksByPath) {
  const standard = [...chunks]
  const [{ name: entryFile, graph, options }] = standard
  const create = (path, isAsync = true) =>
    new OwnChunk(path, new Set([graph.dependencies.get(path)]), graph, options, isAsync, false, !isAsync)
  const importsOf = (path) => withImports(graph.dependencies.get(path), graph)

  const loaded = importsOf(entryFile)
  const engine = create([...loaded].find(({ path }) => path.endsWith(ENGINE)).path, false)
  engine.deps = importsOf(engine.name)
  engine.preModules = new Set(standard.flatMap(({ preModules }) => [...preModules]))
  const start = create(entryFile, false)
  start.deps = without(loaded, engine.deps)
  start.requiredChunks.add(engine)

  const loadedLater = [...graph.dependencies.values()]
    .flatMap(({ dependencies }) => [...dependencies.values()])
    .filter(({ data }) => data.data.asyncType && data.data.asyncType !== 'worker')
    .map(({ absolutePath }) => graph.dependencies.get(absolutePath))
  const screens = [...without(new Set(loadedLater), loaded)].map(({ path }) => {
    const screen = create(path)
    screen.deps = without(importsOf(path), loaded)
    return screen
  })

  const files = [start, engine, ...screens, ...share(screens, create)]

  // Nothing of Expo's has changed up to here: what fails later than this fails for good.
  // A worker runs on its own and shares nothing with the page: Expo's file stays.
  const workers = standard.filter(({ sealed }) => sealed)
  for (const worker of workers) Object.assign(worker, { requiredChunks: new Set(), shared: new Set() })
  chunksByPath.clear()
  for (const { path } of loaded) chunksByPath.set(path, start)
  for (const chunk of [...workers, ...screens]) chunksByPath.set(chunk.name, chunk)
  chunks.clear()
  for (const chunk of [...files, ...workers]) chunks.add(chunk)
}

/** Moves what several screens need into files that they share, and hands back the new ones. */
function share(screens, create) {
  const users = new Map()
  for (const screen of screens) {
    for (const module of screen.deps) users.set(module, [...(users.get(module) ?? []), screen])
  }
  const [widgets, home] = [WIDGETS, HOME].map((end) => screens.find(({ name }) => name.endsWith(end)))
  const many = Math.max(MANY, screens.length * MANY_OF_ALL)
  const partFor = (some) => {
    if (some.length < many) return some.map(({ name }) => name).join()
    return some.includes(home) ? 'home' : 'widgets'
  }
  const parts = new Map()
  for (const [module, some] of users) {
    if (some.length > 1) parts.set(partFor(some), [...(parts.get(partFor(some)) ?? []), module])
  }

  const needsOf = new Map(screens.map(({ entries: [module], deps }) => [module, [...deps]]))
  const files = []
  for (const [part, wanted] of parts) {
    const modules = complete(wanted, needsOf)
    if (weigh(modules) < WORTH_A_FILE) continue
    const [heaviest] = modules.toSorted((one, other) => weigh([other]) - weigh([one]))
    const file = part === 'widgets' ? widgets : create(heaviest.path)
    for (const module of modules) file.deps.add(module)
    if (file !== widgets) files.push(file)
    if (part === 'home') widgets.shared.add(file)
    for (const screen of screens) {
      const needed = modules.filter((module) => screen.deps.has(module) && !screen.entries.has(module))
      // A screen that needs little of the shared code keeps its own copy.
      if (screen === file || weigh(needed) < WORTH_A_FILE) continue
      for (const module of needed) screen.deps.delete(module)
      screen.shared.add(file)
    }
  }
  return files
}

/**
 * What may stand in a file of its own. A module that is also loaded by itself counts as being there as soon as that file
 * is, so all that it is made of has to stand there: it brings what is little, and else stays out.
 */
function complete(modules, needsOf) {
  for (const module of modules) {
    const missing = (needsOf.get(module) ?? []).filter((one) => !modules.includes(one))
    if (!missing.length) continue
    const isLittle = weigh(missing) < weigh([module])
    return complete(
      isLittle ? [...modules, ...missing] : modules.filter((other) => other !== module),
      needsOf,
    )
  }
  return modules
}

/** A module with all that it imports at once, without what it loads later. */
function withImports(module, graph, found = new Set([module])) {
  for (const { absolutePath, data } of module.dependencies.values()) {
    const next = !data.data.asyncType && graph.dependencies.get(absolutePath)
    if (next && !found.has(next)) withImports(next, graph, found.add(next))
  }
  return found
}

const weigh = (modules) =>
  modules.flatMap(({ output }) => output).reduce((sum, { data }) => sum + data.code.length, 0)
