/**
 * Expo puts every module that two screens share into one file, which the browser has to load before the first screen:
 * it grows with each new screen. Here each screen's file brings along what the start has not loaded, so that the start
 * stays small. A module that comes twice is defined once. What every screen is made of comes in a script before the
 * start's: the browser reads the two side by side, and runs the first while it still reads the second.
 */
const { precomputeChunkFilenames } = require('@expo/metro-config/build/serializer/computeChunkFilenames')
const serializer = require('@expo/metro-config/build/serializer/serializeChunks')

const { Chunk, graphToSerialAssetsAsync } = serializer

const ENGINE = 'phone/shell/engine.ts'

/** A module with all that it imports at once, without what it loads later. */
function withImports(module, graph, found = new Set([module])) {
  for (const { absolutePath, data } of module.dependencies.values()) {
    const next = !data.data.asyncType && graph.dependencies.get(absolutePath)
    if (next && !found.has(next)) withImports(next, graph, found.add(next))
  }
  return found
}

function splitByScreen(entryFile, preModules, graph, options) {
  const create = (path, { isAsync, isEntry }) => {
    const module = graph.dependencies.get(path)
    const chunk = new Chunk(path, new Set([module]), graph, options, isAsync, false, isEntry)
    chunk.deps = withImports(module, graph)
    if (isEntry) chunk.preModules = new Set(preModules)
    return chunk
  }

  const start = create(entryFile, { isAsync: false, isEntry: true })
  const chunks = new Set([start])
  const chunksByPath = new Map([...start.deps].map(({ path }) => [path, start]))
  const loaded = new Set(start.deps)
  const engineModule = [...start.deps].find(({ path }) => path.endsWith(ENGINE))
  if (engineModule) {
    const engine = create(engineModule.path, { isAsync: false, isEntry: true })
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
    const chunk = create(path, { isAsync: true, isEntry: isWorker })
    if (isWorker) chunk.seal()
    else chunk.deps = new Set([...chunk.deps].filter((module) => !loaded.has(module)))
    chunksByPath.set(path, chunk)
    chunks.add(chunk)
  }
  return { chunks, chunksByPath }
}

serializer.graphToSerialAssetsAsync = async (config, chunkOptions, entryFile, preModules, graph, options) => {
  const standard = await graphToSerialAssetsAsync(config, chunkOptions, entryFile, preModules, graph, options)
  if (graph.transformOptions.platform !== 'web' || !chunkOptions.splitChunks) return standard

  const { chunks, chunksByPath } = splitByScreen(entryFile, preModules, graph, options)
  const filenames = precomputeChunkFilenames({
    chunks,
    chunksByPath,
    serializerConfig: config.serializer,
    recomputeChunkNames: Boolean(options.serializerOptions?.exporting),
  })
  const scripts = await Promise.all(
    [...chunks].map((chunk) =>
      chunk.serializeToAssetsAsync(config.serializer, chunksByPath, filenames, chunkOptions),
    ),
  )
  const others = standard.artifacts.filter(({ type }) => type !== 'js' && type !== 'map')
  return { ...standard, artifacts: [...scripts.flat(), ...others] }
}
