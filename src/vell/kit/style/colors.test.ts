import { families } from '../Badge'
import { colorOf } from './colors'

const texts = '1 2 3 primary danger danger-2 warning warning-2 success tip caution-2 negative'.split(' ')
const grounds =
  'white fill-1 fill-2 fill-5 brand-5 danger-6 warning-6 success-6 tip-6 caution-6 light-grey'.split(' ')
const lights = 'primary danger warning success tip'.split(' ')

/** Of a colour word or of six hex digits, as the web's accessibility guidelines define it. */
function luminance(color: string) {
  const hex = colorOf(color) ?? color
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const part = parseInt(hex.slice(start, start + 2), 16) / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

function contrast(one: string, other: string) {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

test('every text can be read in sunlight, on whatever ground it stands', () => {
  const pairs = [
    ...texts.flatMap((text) => grounds.map((ground) => [text, ground] as const)),
    ...lights.map((ground) => ['white', ground] as const),
    ['2', 'fill-3'] as const, // a button that can't be pressed yet says what it will do
    ...Object.values(families).flatMap(({ text, fill }) => [[text, fill] as const, ['white', text] as const]),
  ]
  const weak = pairs.filter(([text, ground]) => !(contrast(text, ground) >= 4.5))
  expect(weak.map((pair) => `${pair.join(' on ')}: ${contrast(...pair).toFixed(2)}`)).toEqual([])
})
