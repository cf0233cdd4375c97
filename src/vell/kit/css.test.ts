/*
 * Checks how class names turn into React Native styles, which part wins when several touch the
 * same property, and how sizes follow the screen width. The width is state shared by the whole
 * style module, so it is set again before each test.
 */
import { columnWidth, css, styleVariables, unit } from './css'

// At 375 wide a unit equals one point, so numbers in names come out unchanged.
beforeEach(() => css.init({ screen: { width: 375 } }))

test.each<[string, object]>([
  [
    'row items-center justify-between',
    { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  ],
  [
    'text-2 text-12 text-400 mr-8',
    { color: styleVariables.color2, fontSize: 12, fontWeight: '400', marginRight: 8 },
  ],
  ['text-Brand1', { color: styleVariables.colorBrand1 }],
  [
    'bg-fill-1 border-0.5 border-solid border-line1',
    {
      backgroundColor: styleVariables.colorFill1,
      borderWidth: 0.5,
      borderStyle: 'solid',
      borderColor: styleVariables.colorLine1,
    },
  ],
  [
    'border-bottom-1 border-bottom-brand-1',
    { borderBottomWidth: 1, borderBottomColor: styleVariables.colorBrand1 },
  ],
  [
    'rounded-top-left-8 min-width-18 top-50% z-99',
    { borderTopLeftRadius: 8, minWidth: 18, top: '50%', zIndex: 99 },
  ],
  [`width-${100 / 3}%`, { width: `${100 / 3}%` }],
  ['flex-1 height-auto opacity-0.5', { flex: 1, height: 'auto', opacity: 0.5 }],
  // Unknown names and broken numbers are silent, the rest applies.
  ['nonsense mt-x width- text-colour border-5px mt-4', { marginTop: 4 }],
  ['', {}],
])('%s', (text, style) => expect(css(text)).toEqual(style))

test('a later part wins, also when it is wider than the earlier one', () => {
  expect(css({ color: 'red' }, 'text-1').color).toBe(styleVariables.color1)
  expect(css('text-1', false, null, undefined, '', 'text-brand1').color).toBe(styleVariables.colorBrand1)
  // The wider padding removes paddingTop and paddingLeft, which React Native would otherwise
  // prefer. In the other order, as in the next line, both entries stay.
  expect(css('pt-12 pl-4', { padding: 0 })).toEqual({ padding: 0 })
  expect(css('ph-16', 'pl-0')).toEqual({ paddingHorizontal: 16, paddingLeft: 0 })
  expect(css('rounded-top-left-4', 'rounded-8')).toEqual({ borderRadius: 8 })
})

test('sizes grow with the phone, but not with a wide window, and small phones keep readable texts', () => {
  css.init({ screen: { width: 320 } })
  // Boxes shrink by 320 / 375, which would make a text of 10 about 8.5; texts shrink less and stop
  // at 9.4.
  expect(css('width-375 text-10')).toEqual({ width: 320, fontSize: 9.4 })
  for (const [width, column] of [
    [440, 440],
    [1920, 430],
  ] as const) {
    // Units stop growing at 430: a phone of 440 keeps its full column, yet 375 units fill only 430
    // of it.
    css.init({ screen: { width } })
    expect([columnWidth(), css('width-375').width]).toEqual([column, 430])
  }
  expect(unit(0.5)).toBeLessThanOrEqual(1)
})

// Appending two digits for the opacity works only on the six-digit form, not on short hex or
// rgb().
test('colours that callers extend by an opacity are six hex digits', () => {
  for (const color of [styleVariables.color1, styleVariables.colorDanger, css('text-danger').color]) {
    expect(color).toMatch(/^#[0-9A-F]{6}$/i)
  }
})
