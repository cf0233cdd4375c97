const { readdirSync } = require('node:fs')
const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')
const compiled = require('./scripts/tools/compiledRule.cjs')
const styleNames = require('./scripts/tools/styleNamesRule.cjs')
const query = require('./scripts/tools/queryRule.cjs')

// From the top to the ground: a layer imports only what stands after it.
const layers = ['app', 'pages', 'components', 'kit', 'services', 'phone']

const upwards = layers.flatMap((layer, index) =>
  layers.slice(0, index).map((higher) => ({
    target: `./src/vell/${layer}`,
    from: `./src/vell/${higher}`,
    message: `${layer}/ stands below ${higher}/: raise an event or hand the part in.`,
  })),
)

// A page group opens another's screens by navigating; only its index.ts is there for others.
const sideways = readdirSync('src/vell/pages').map((group) => ({
  target: `./src/vell/pages/${group}`,
  from: './src/vell/pages',
  except: readdirSync('src/vell/pages').flatMap((other) =>
    other === group ? [`./${other}`] : [`./${other}/index.ts`],
  ),
  message: "Open the screen by its route, or export the part from the group's index.ts.",
}))

const tablesOfContents = ['@/kit', '@/kit/icons', '@/components/business'].map((name) => ({
  name,
  message: 'Import the part from its own file: the index would load them all.',
}))

module.exports = defineConfig([
  {
    ignores: ['dist*/**', '.expo/**', '.cache/**', '.gateway/**', 'android/**', 'ios/**', 'test-results/**'],
  },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      // Modules add to each other's interfaces, which needs empty ones.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': ['error', { zones: [...upwards, ...sideways] }],
      'no-restricted-imports': ['error', { paths: tablesOfContents }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    plugins: { app: { rules: { compiled, query, 'style-names': styleNames } } },
    rules: { 'app/compiled': 'error', 'app/query': 'error', 'app/style-names': 'error' },
  },
  {
    // The gateway plays the platform: it may know the catalogue and the signature, nothing of the screens.
    files: ['gateway/**/*.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        { patterns: ['@/app/*', '@/pages/*', '@/components/*', '@/kit/*', '@/phone/*'] },
      ],
    },
  },
  {
    files: ['gateway/{areas,pages}/**/*.ts'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: "CallExpression[callee.property.name='all'][arguments.length=0]",
          message: 'These are the records of all merchants: ask call.list(records) for those of the caller.',
        },
      ],
    },
  },
])
