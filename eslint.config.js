const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')

// From the top to the ground: a layer imports only what stands after it.
const layers = ['app', 'pages', 'components', 'kit', 'services', 'device']

const upwards = layers.flatMap((layer, index) =>
  layers.slice(0, index).map((higher) => ({
    target: `./src/vell/${layer}`,
    from: `./src/vell/${higher}`,
    message: `${layer}/ stands below ${higher}/: raise an event or hand the part in.`,
  })),
)

module.exports = defineConfig([
  { ignores: ['dist*/**', '.expo/**', '.cache/**', '.gateway/**', 'android/**', 'ios/**', 'test-results/**'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': ['error', { zones: upwards }],
    },
  },
  {
    // The gateway plays the platform: it may know the catalogue and the signature, nothing of the screens.
    files: ['gateway/**/*.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        { patterns: ['@/app/*', '@/pages/*', '@/components/*', '@/kit/*', '@/device/*'] },
      ],
    },
  },
])
