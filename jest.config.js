const preset = require('jest-expo/jest-preset')

// Packages that ship only modern modules, so Jest has to translate them.
const modern = ['@noble/hashes', 'hono', '@hono', 'yoga-layout']

module.exports = {
  // It ends what hangs, also on a machine that builds and drives browsers meanwhile.
  testTimeout: 600_000,
  ...preset,
  setupFiles: [...preset.setupFiles, '<rootDir>/scripts/tools/calmTests.ts'],
  // With a folder before the braces, Windows finds none.
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/vell/$1', '^@common/(.*)$': '<rootDir>/src/common/$1' },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', `(?!${modern.join('|')}|`),
  ),
}
