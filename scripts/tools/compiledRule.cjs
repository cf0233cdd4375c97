const { transformSync } = require('@babel/core')

const advice =
  'The React Compiler leaves this component out ({{reason}}): it draws everything anew at every tap. ' +
  'Move this into a function outside of the component.'

/** ESLint rule: reports each component and hook that the build's React Compiler cannot read. */
module.exports = {
  meta: { type: 'problem', schema: [], messages: { skipped: advice } },
  create: (context) => ({
    'Program:exit'() {
      const { text } = context.sourceCode
      // A file without hooks has no state for the compiler to keep.
      if (!/\buse[A-Z]/.test(text)) return
      const logEvent = (_, { kind, detail }) => {
        if (kind !== 'CompileError' && kind !== 'CompileSkip') return
        const { reason, loc } = detail?.options ?? detail ?? {}
        const start = loc?.start ?? { line: 1, column: 0 }
        context.report({ loc: start, messageId: 'skipped', data: { reason } })
      }
      transformSync(text, {
        filename: context.filename,
        babelrc: false,
        configFile: false,
        code: false,
        parserOpts: { plugins: ['typescript', 'jsx'] },
        plugins: [['babel-plugin-react-compiler', { logger: { logEvent } }]],
      })
    },
  }),
}
