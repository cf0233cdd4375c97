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
 * This reaches into Expo's own serializer. Where that has changed, the build takes Expo's files, and says so.
 */
const fallBack = (error) =>
  console.warn(
    `The browser's files are cut as Expo does it, so that the app starts later: scripts/metro/ownChunks.js no longer fits Expo's serializer. ${error.stack}`,
  )

const internal = (path) => {
  try {
    return require(`@expo/metro-config/build/serializer/${path}`)
  } catch (error) {
    fallBack(error)
    return {}
  }
}
const { precomputeChunkFilenames } = internal('computeChunkFilenames')
const serializer = internal('serializeChunks')

const { Chunk = Object, graphToSerialAssetsAsync } = serializer

const ENGINE = 'phone/shell/engine.ts'
const WIDGETS = 'app/start/widgets.ts'
/** The first screens after a login. Their share of the widgets gets a file of its own, so that they wait for no more. */
const HOMES = ['pages/home/RootTabs.tsx']

/** A module that at least so many files need, or this part of all files, goes into the widgets' file. */
const MANY = 6
const MANY_OF_ALL = 1 / 20
/** The least characters of code for a file of its own. Compressed they weigh a third. */
const WORTH_A_FILE = 15_000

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

/** A module with all that it imports at once, without what it loads later. */
function withImports(module, graph, found = new Set([module])) {
  for (const { absolutePath, data } of module.dependencies.values()) {
    const next = !data.data.asyncType && graph.dependencies.get(absolutePath)
    if (next && !found.has(next)) withImports(next, graph, found.add(next))
  }
  return found
}

const weigh = (modules) =>
  modules.reduce(
    (sum, { output }) => sum + output.reduce((length, { data }) => length + data.code.length, 0),
    0,
  )

/**
 * What may stand in a file of its own. A module that is also loaded by itself counts as being there as soon as that file
 * is, so all that it is made of has to stand there: it brings what is little, and else stays out.
 */
function complete(modules, entries, loaded, graph) {
  for (const module of modules) {
    if (!entries.has(module)) continue
    const missing = [...withImports(module, graph)].filter(
      (one) => !loaded.has(one) && !modules.includes(one),
    )
    if (!missing.length) continue
    const isLittle = weigh(missing) < weigh([module])
    const changed = isLittle ? [...modules, ...missing] : modules.filter((other) => other !== module)
    return complete(changed, entries, loaded, graph)
  }
  return modules
}

/** Moves what several files need into files that they share, and hands those back. */
function share(chunks, create, loaded, graph) {
  const users = new Map()
  for (const chunk of chunks) {
    for (const module of chunk.deps) users.set(module, [...(users.get(module) ?? []), chunk])
  }
  const homes = chunks.filter(({ name }) => HOMES.some((home) => name.endsWith(home)))
  const many = Math.max(MANY, chunks.length * MANY_OF_ALL)
  const partOf = (files) => {
    if (files.length < many) return files.map(({ name }) => name).join()
    return files.some((file) => homes.includes(file)) ? 'home' : 'widgets'
  }

  const parts = new Map()
  for (const [module, files] of users) {
    if (files.length > 1) parts.set(partOf(files), [...(parts.get(partOf(files)) ?? []), module])
  }
  const widgets = chunks.find(({ name }) => name.endsWith(WIDGETS))
  const entries = new Set(chunks.flatMap((chunk) => [...chunk.entries]))
  const files = []
  for (const [part, wanted] of parts) {
    const modules = complete(wanted, entries, loaded, graph)
    if (weigh(modules) < WORTH_A_FILE) continue
    const [heaviest] = modules.toSorted((one, other) => weigh([other]) - weigh([one]))
    const file = part === 'widgets' ? widgets : create(heaviest.path)
    for (const module of modules) file.deps.add(module)
    if (file !== widgets) files.push(file)
    if (part === 'home') widgets.shared.add(file)
    for (const chunk of chunks) {
      const needed = modules.filter((module) => chunk.deps.has(module) && !chunk.entries.has(module))
      // A file that needs little of the shared code keeps its own copy.
      if (chunk === file || weigh(needed) < WORTH_A_FILE) continue
      for (const module of needed) chunk.deps.delete(module)
      chunk.shared.add(file)
    }
  }
  return files
}

function splitByScreen(entryFile, preModules, graph, options) {
  const create = (path, { isAsync = true, isEntry = false } = {}) => {
    const chunk = new OwnChunk(
      path,
      new Set([graph.dependencies.get(path)]),
      graph,
      options,
      isAsync,
      false,
      isEntry,
    )
    if (isEntry) chunk.preModules = new Set(preModules)
    return chunk
  }
  const importsOf = (path) => withImports(graph.dependencies.get(path), graph)

  const start = create(entryFile, { isAsync: false, isEntry: true })
  start.deps = importsOf(entryFile)
  const chunks = new Set([start])
  const chunksByPath = new Map([...start.deps].map(({ path }) => [path, start]))
  const loaded = new Set(start.deps)
  const engineModule = [...start.deps].find(({ path }) => path.endsWith(ENGINE))
  if (engineModule) {
    const engine = create(engineModule.path, { isAsync: false, isEntry: true })
    engine.deps = importsOf(engineModule.path)
    for (const module of engine.deps) start.deps.delete(module)
    start.preModules = new Set()
    start.requiredChunks.add(engine)
    chunks.add(engine)
  }
  const loadedLater = [...graph.dependencies.values()]
    .flatMap(({ dependencies }) => [...dependencies.values()])
    .filter(({ absolutePath, data }) => data.data.asyncType && graph.dependencies.has(absolutePath))

  for (const { absolutePath: path, data } of loadedLater) {
    if (chunksByPath.has(path)) continue
    // A worker runs on its own and shares nothing with the page.
    const isWorker = data.data.asyncType === 'worker'
    const chunk = create(path, { isEntry: isWorker })
    chunk.deps = importsOf(path)
    if (isWorker) chunk.seal()
    else for (const module of loaded) chunk.deps.delete(module)
    chunksByPath.set(path, chunk)
    chunks.add(chunk)
  }
  const later = [...chunks].filter(({ isAsync, sealed }) => isAsync && !sealed)
  return { chunks: [...chunks, ...share(later, create, loaded, graph)], chunksByPath }
}

async function cutByScreen(standard, config, chunkOptions, entryFile, preModules, graph, options) {
  const { chunks, chunksByPath } = splitByScreen(entryFile, preModules, graph, options)
  const filenames = precomputeChunkFilenames({
    chunks,
    chunksByPath,
    serializerConfig: config.serializer,
    recomputeChunkNames: Boolean(options.serializerOptions?.exporting),
  })
  const scripts = await Promise.all(
    chunks.map((chunk) =>
      chunk.serializeToAssetsAsync(config.serializer, chunksByPath, filenames, chunkOptions),
    ),
  )
  const others = standard.artifacts.filter(({ type }) => type !== 'js' && type !== 'map')
  return { ...standard, artifacts: [...scripts.flat(), ...others] }
}

serializer.graphToSerialAssetsAsync = async (config, chunkOptions, ...rest) => {
  const standard = await graphToSerialAssetsAsync(config, chunkOptions, ...rest)
  const [, , graph] = rest
  if (graph.transformOptions.platform !== 'web' || !chunkOptions.splitChunks) return standard
  return cutByScreen(standard, config, chunkOptions, ...rest).catch((error) => {
    fallBack(error)
    return standard
  })
}
