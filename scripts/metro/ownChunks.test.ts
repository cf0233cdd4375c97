type Module = { path: string; dependencies: Map<string, object>; output: { data: { code: string } }[] }
type Chunk = { name: string; deps: Set<Module> }
type Naming = { precomputeChunkFilenames: (files: object) => void }

const names = {
  start: 'index.ts',
  engine: 'src/vell/phone/shell/engine.ts',
  widgets: 'src/vell/app/start/widgets.ts',
  home: 'src/vell/pages/home/RootTabs.tsx',
}

test.each([
  ['win32', 'C:\\quarlo\\'],
  ['posix', '/quarlo/'],
] as const)('cuts the files by screen where paths are written as on %s', (system, root) => {
  const name = jest.fn()
  jest.resetModules()
  jest.doMock('node:path', () => jest.requireActual('node:path')[system])
  jest.doMock('@expo/metro-config/build/serializer/computeChunkFilenames', () => ({
    precomputeChunkFilenames: name,
  }))
  const naming: Naming = jest.requireMock('@expo/metro-config/build/serializer/computeChunkFilenames')
  const { Chunk } = jest.requireActual('@expo/metro-config/build/serializer/serializeChunks')
  jest.requireActual('./ownChunks')

  const { normalize } = jest.requireActual('node:path')[system]
  const at = (file: keyof typeof names) => root + normalize(names[file])
  const loads = (file: keyof typeof names, asyncType: 'async' | null) =>
    [names[file], { absolutePath: at(file), data: { data: { asyncType } } }] as const
  const module = (
    file: keyof typeof names,
    ...dependencies: (readonly [string, object])[]
  ): [string, Module] => [
    at(file),
    { path: at(file), dependencies: new Map(dependencies), output: [{ data: { code: '' } }] },
  ]
  const dependencies = new Map([
    module('start', loads('engine', null), loads('widgets', 'async'), loads('home', 'async')),
    module('engine'),
    module('widgets'),
    module('home'),
  ])
  const graph = { dependencies, transformOptions: { platform: 'web' } }
  const options = { serializerOptions: { splitChunks: true } }
  const chunks = new Set<Chunk>([
    new Chunk(at('start'), new Set([dependencies.get(at('start'))]), graph, options),
  ])
  naming.precomputeChunkFilenames({ chunks, chunksByPath: new Map() })

  expect([...chunks].map((chunk) => chunk.name)).toEqual(
    (['start', 'engine', 'widgets', 'home'] as const).map(at),
  )
  expect(name).toHaveBeenCalled()
})
