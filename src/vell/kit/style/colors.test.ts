/*
 * Checks the contrast of the text colours against the grounds they may stand on, including the
 * badges' own pairs. `contrast` resolves colour words before it measures.
 */
import { contrast as contrastOf, LEAST_CONTRAST } from '../../../../scripts/tools/contrast'
import { families } from '../Badge'
import { colorOf } from './colors'

const texts = '1 2 3 primary danger danger-2 warning warning-2 success tip caution-2 negative'.split(' ')
const grounds =
  'white fill-1 fill-2 fill-5 brand-5 danger-6 warning-6 success-6 tip-6 caution-6 light-grey'.split(' ')
const lights = 'primary danger warning success tip'.split(' ')

/** Of colour words, or of six hex digits. */
const contrast = (...colors: readonly [string, string]) => {
  const [one, other] = colors.map((color) => colorOf(color) ?? color)
  return contrastOf(one!, other!)
}

// Twelve texts on eleven grounds make 132 pairs, before white text, the waiting button and the
// badges. Comparing a list with an empty one names all weak pairs at once.
test('every text can be read in sunlight, on whatever ground it stands', () => {
  const pairs = [
    ...texts.flatMap((text) => grounds.map((ground) => [text, ground] as const)),
    ...lights.map((ground) => ['white', ground] as const),
    ['2', 'fill-3'] as const, // a button that can't be pressed yet says what it will do
    ...Object.values(families).flatMap(({ text, fill }) => [[text, fill] as const, ['white', text] as const]),
  ]
  // Written as "not at least", so that a contrast of NaN counts as weak too.
  const weak = pairs.filter(([text, ground]) => !(contrast(text, ground) >= LEAST_CONTRAST))
  expect(weak.map((pair) => `${pair.join(' on ')}: ${contrast(...pair).toFixed(2)}`)).toEqual([])
})
