import { RuleTester } from 'eslint'
import rule from './styleNamesRule.cjs'

const unknown = (...names: string[]) => names.map((name) => ({ messageId: 'unknown', data: { name } }))

new RuleTester({
  languageOptions: { parserOptions: { ecmaFeatures: { jsx: true } } },
}).run('style names', rule, {
  valid: [
    "css('row pa-12 text-fill-1', isOpen && 'shrink-1', { fontStyle: 'italic' }, style)",
    'css(`width-${width} text-${color} items-${place} ${names}`)',
    '<View style="flex-1 height-50%" {...{ barStyle: "light-content" }} />',
    '<StatusBar style="light" />',
    '<Text numberOfLines={1} title="shrink" />',
    "const sizes = { box: 'pa-4', label: 'big' }; css(sizes.box)",
    "const nameOf = () => 'big'; css(pick(() => nameOf()))",
  ],
  invalid: [
    { code: "css('row flex-shrink-1', isOpen ? 'pa12' : 'pa-12')", errors: unknown('flex-shrink-1', 'pa12') },
    { code: '<Button textStyle="text-12 text-primry" />', errors: unknown('text-primry') },
    { code: "<View style={css('grow') || ['hiden']} />", errors: unknown('grow', 'hiden') },
    { code: 'css(`widht-${width}`)', errors: unknown('widht-…') },
    { code: "css.create({ box: 'pa-4 bold', line: { width: 1 } })", errors: unknown('bold') },
    { code: "function Row({ style = 'rows' }) {}", errors: unknown('rows') },
    { code: "const rowProps = { titleStyle: size && 'big' }", errors: unknown('big') },
    { code: "const sizes = { a: 'pa-4', b: 'big' }; css(sizes[size])", errors: unknown('big') },
    { code: "const box = 'boxed'; css(`row ${box}`)", errors: unknown('boxed') },
    {
      code: "const looks = { a: { box: 'boxed' } }; const { box } = looks[a]; css(box)",
      errors: unknown('boxed'),
    },
    { code: "const tone = (ok) => (ok ? 'text-1' : 'red'); css(tone(true))", errors: unknown('red') },
    {
      code: "function place() { if (a) return 'up'; return { top: 1 } } <View style={place()} />",
      errors: unknown('up'),
    },
  ],
})
