const { readdirSync } = require('node:fs')
const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')
const circles = require('./scripts/tools/circlesRule.cjs')
const styleNames = require('./scripts/tools/styleNamesRule.cjs')
const query = require('./scripts/tools/queryRule.cjs')

// From the top to the ground: a layer imports only what stands after it.
const layers = ['app', 'pages', 'components', 'kit', 'services', 'phone']

// The same for the folders of the business parts: what serves many kinds of record lies at the bottom.
const businessParts = [
  'fieldTypes',
  'repair',
  'inspection',
  'visit',
  'costs',
  'shop',
  'opportunity',
  'order',
  'notice',
  'project',
  'customer',
  'dispatch',
  'machine',
  'map',
  'fields',
  'filter',
  'viewers',
  'scanner',
  'hooks',
  'screen',
  'session',
]

/** A folder without a place in its list would be free to import anything. */
function placeAll(folder, names) {
  const lost = readdirSync(folder, { withFileTypes: true }).filter(
    (entry) => entry.isDirectory() && !names.includes(entry.name),
  )
  if (lost.length)
    throw new Error(`eslint.config.js: give ${lost.map(({ name }) => name).join(', ')} of ${folder} a place`)
}
placeAll('src/vell/components/business', businessParts)

const upwards = (folder, names) =>
  names.flatMap((name, index) =>
    names.slice(0, index).map((higher) => ({
      target: `${folder}/${name}`,
      from: `${folder}/${higher}`,
      message: `${name}/ stands below ${higher}/: raise an event or hand the part in.`,
    })),
  )

const layerZones = upwards('./src/vell', layers)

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
    plugins: { app: { rules: { circles, query, 'style-names': styleNames } } },
    rules: {
      // The type check tells these, and need not read every module again for it.
      'import/export': 'off',
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      // Modules add to each other's interfaces, which needs empty ones.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      'app/circles': 'error',
      'import/no-restricted-paths': ['error', { zones: [...layerZones, ...sideways] }],
      'no-restricted-imports': ['error', { paths: tablesOfContents }],
    },
  },
  {
    files: ['src/vell/components/business/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        { zones: [...layerZones, ...upwards('./src/vell/components/business', businessParts)] },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: {
      // Each of these keeps the React Compiler from a component, which then draws everything anew at every tap. Move what
      // they name into a function outside of the component.
      'react-hooks/invariant': 'error',
      'react-hooks/syntax': 'error',
      'react-hooks/todo': 'error',
      'react-hooks/unsupported-syntax': 'error',
      'app/query': 'error',
      'app/style-names': 'error',
      'no-restricted-syntax': [
        'error',
        {
          selector: 'MemberExpression[property.name=/^(toSorted|toReversed|toSpliced|with)$/]',
          message: 'Some phones and browsers do not know it: change a copy, as [...list].sort() does.',
        },
      ],
    },
  },
  {
    files: ['e2e/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: "CallExpression[callee.property.name='fill']:not([callee.object.callee.name='Array'])",
          message:
            'No thumb does it, and it hides a lost focus or reversed digits: write(field, text) taps and presses keys.',
        },
        ...[
          "CallExpression[callee.property.name=/^evaluate/] CallExpression[callee.property.name='click']",
          "CallExpression[callee.property.name='dispatchEvent'][arguments.0.value='click']",
          "Property[key.name='force'][value.value=true]",
        ].map((selector) => ({
          selector,
          message:
            'It presses also what something else lies over: click() or tap() it, write(field, text) into it.',
        })),
      ],
    },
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
